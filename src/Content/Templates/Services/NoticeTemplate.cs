/*
 * Builds the notice card: one screen with a tappable button whose face carries a title, a text and
 * a picture for each notice category. The parts go to a NoticeView together with the heights for
 * the shown and the hidden card.
 */
using Velmarin.Game.Dialogs;
using Velmarin.Game.UiToolkit;

namespace Velmarin.Content;

/// <summary>The card of notices, above everything else.</summary>
public static class NoticeTemplate
{
    public const string Path = "Services/Notices";

    public static SceneObject Build()
    {
        var root = Boxes.NewScreen("Notices");
        root.Get<SortGroup>()!.Order = 1000;
        var (button, face) = root.AddPlainButton("Notice", default, new(500, 112));
        face.FillWith("ui/panel-small");
        button.Object.Add<PassingBy>();
        (string Category, string Icon)[] pictures = [("default", "bell"), ("alert", "clock"), ("wheel", "wheel"), ("coin", "coin-pile")];
        // The four pictures lie on the same spot and are keyed by category, so a category missing
        // from the list above has no entry in Pictures.
        root.Add(new NoticeView
        {
            Card = button.Object,
            Tap = button,
            Title = face.AddText("", TextStyles.Gold, 24, new(42, 20), new(370, 32), TextAnchor.MiddleLeft),
            Text = face.AddParagraph("", 17, new(42, -16), new(370, 40), anchor: TextAnchor.MiddleLeft),
            Pictures = pictures.ToDictionary(picture => picture.Category, picture => face.AddImage("icons/" + picture.Icon, new(-194, 0), new(68)).Object),
            ShownY = 400,
            HiddenY = 560,
        });
        return root;
    }
}
