/*
 * Builds the controls page again and lets a sample popup open over it. PopupOpener waits half a
 * second after the page first becomes active, creates the popup as a child of the page and lets
 * its panel grow; the popup's own buttons close it.
 */
using Velmarin.Game.UiToolkit;

namespace Velmarin.Content;

/// <summary>A panel over the blurred, darkened page.</summary>
public static class PopupPage
{
    public const string Path = "Gallery/Popup";

    public static SceneObject Build()
    {
        var page = ControlsPage.Build();
        page.Add<PopupOpener>();
        return page;
    }

    internal static SceneObject BuildPopup()
    {
        var popup = Boxes.NewScreen("Sample");
        // The popup has no parent yet, so the picture taken here shows the page without it.
        Backdrop.AddTo(popup);
        var panel = popup.AddPanel("POPUP", 560);
        panel.AddRow("Sound", "icons/sound-on", "SOUND", new(0, 180)).AddSwitch("Switch", new(138, 0), on: true);
        panel.AddRow("Notices", "icons/bell", "NOTICES", new(0, 102)).AddSwitch("Switch", new(138, 0));
        panel.AddParagraph("It grows out of nothing, and what is below stays behind it, blurred and darkened.", 19, new(0, 26), new(Panels.Inner - 20, 60));
        panel.AddInput("Code", "Enter a code", new(0, -40), Panels.Inner);
        panel.AddButton("Collect", "COLLECT", ButtonColor.Green, new(0, -118), new(Panels.Inner, 68));
        panel.AddButton("Info", "INFO", ButtonColor.Blue, new(-104.5f, -198), new(195, 58));
        panel.AddButton("Leave", "LEAVE", ButtonColor.Red, new(104.5f, -198), new(195, 58)).Clicked.Add(Leave);
        panel.AddCloseButton().Clicked.Add(Leave);
        return popup;

        // Destroys the popup only after the panel has shrunk; the backdrop goes with it and frees
        // its texture.
        void Leave() => panel.PopOut(() => popup.Destroy());
    }
}

/// <summary>Opens the sample popup once its page has been seen.</summary>
public sealed class PopupOpener : Component
{
    private static readonly Template Popup = new("Gallery/Popup/Panel", PopupPage.BuildPopup);
    private SceneObject? popup;

    protected override void HandleFirstActive()
    {
        base.HandleFirstActive();
        // The delay lets the page be drawn before Backdrop takes its picture of the screen.
        Invoke(Open, 0.5f);
    }

    private void Open()
    {
        // As a child of the page, the popup also goes when the page is destroyed.
        popup = Popup.Create(Object);
        popup.Find("Panel")!.PopIn();
    }
}
