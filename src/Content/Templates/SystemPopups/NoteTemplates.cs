/*
 * Builds small popups with a single main button: a level that is still locked, two notes about the
 * connection, and the entry of a code. The connection notes take popup and panel from
 * QuestionTemplates.MakeQuestion and add a button through AddWide; the other two lay out their own
 * panels. Each method ends by handing the controls to its view.
 */
using Velmarin.Game.SystemPopups;

namespace Velmarin.Content;

/// <summary>Notes with one button.</summary>
public static class NoteTemplates
{
    public static SceneObject BuildNeedLevel()
    {
        var popup = Boxes.NewScreen("NeedLevel");
        var panel = popup.AddPanel("LOCKED", 560);
        panel.AddImage("popups/need-level", new(0, 118));
        panel.AddText("LEVEL", TextStyles.Caption, 22, new(0, -14));
        // The level and the sentence below it start empty, so the view has to fill them before the
        // note says anything.
        popup.Add(new NeedLevelPopupView
        {
            Panel = panel,
            LevelText = panel.AddText("", TextStyles.Gold, 72, new(0, -60), new(Panels.Inner, 84)),
            MainText = panel.AddParagraph("", 22, new(0, -128), new(Panels.Inner, 64)),
            ContinueButton = panel.AddButton("Continue", "CONTINUE", ButtonColor.Green, new(0, -206), new(Panels.Inner, 68)),
        });
        return popup;
    }

    public static SceneObject BuildNoInternet()
    {
        var (popup, panel) = QuestionTemplates.MakeQuestion("NoInternet", "OFFLINE", "popups/no-connection", "No connection", "Please check your network.");
        popup.Add(new NoInternetPopupView { Panel = panel, OkButton = AddWide(panel, "Ok", "OK") });
        return popup;
    }

    public static SceneObject BuildAlwaysOnline()
    {
        // Differs from the note above in its words and its view, whose button tries again.
        var (popup, panel) = QuestionTemplates.MakeQuestion("AlwaysOnline", "OFFLINE", "popups/no-connection", "Connection lost", "You can play on once you're back online.");
        popup.Add(new AllwaysOnlinePopupView { Panel = panel, TryAgainButton = AddWide(panel, "TryAgain", "TRY AGAIN") });
        return popup;
    }

    public static SceneObject BuildCode()
    {
        var popup = Boxes.NewScreen("Code");
        var panel = popup.AddPanel("ENTER CODE", 330);
        // MessageText starts empty between input and button, which keeps a place for an answer
        // without moving either.
        popup.Add(new ServiceKeyView
        {
            Panel = panel,
            Inputfield = panel.AddInput("Input", "Enter a code", new(0, 60), Panels.Inner),
            MessageText = panel.AddParagraph("", 18, new(0, 0), new(Panels.Inner, 44)),
            SendButton = panel.AddButton("Send", "SEND", ButtonColor.Green, new(0, -84), new(Panels.Inner, 68)),
            CloseButton = panel.AddCloseButton(),
        });
        return popup;
    }

    /// <summary>
    /// The height of -172 suits the panels from MakeQuestion; the LOCKED panel sets its own at
    /// -206.
    /// </summary>
    internal static Button AddWide(SceneObject panel, string name, string text) =>
        panel.AddButton(name, text, ButtonColor.Green, new(0, -172), new(Panels.Inner, 68));
}
