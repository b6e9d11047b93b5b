/*
 * Builds the credits: a clipped window holds a list with two lines of text per craft, and
 * CreditsPopupView gets that list to move.
 */
using Velmarin.Game.SystemPopups;

namespace Velmarin.Content;

/// <summary>The people behind the game, seen through a window in which the list rises.</summary>
public static class CreditsTemplate
{
    private static readonly (string Craft, string Words)[] Crafts =
    [
        ("GAME DESIGN", "The VELMARIN team"), ("PROGRAMMING", "The VELMARIN team"), ("ART", "The VELMARIN team"),
        ("MUSIC AND SOUND", "The VELMARIN team"), ("TESTING", "Many patient friends"), ("THANK YOU", "for playing with us!"),
    ];

    public static SceneObject Build()
    {
        const float Step = 84;
        var popup = Boxes.NewScreen("Credits");
        var panel = popup.AddPanel("CREDITS", 640);
        panel.AddImage("popups/credits", new(0, 160));
        var window = panel.AddBox("Window", new(0, -112), new(Panels.Inner, 310));
        window.Add<ClipRect>();
        var list = window.AddBox("List", default, default);
        // Each craft takes 84, with its words 32 below its name: the first pair stands at 500 and
        // 468, the sixth at 80 and 48.
        for (var i = 0; i < Crafts.Length; i++)
        {
            list.AddText(Crafts[i].Craft, TextStyles.Gold, 26, new(0, 500 - i * Step), new(Panels.Inner, 34));
            list.AddText(Crafts[i].Words, TextStyles.Quiet, 20, new(0, 500 - i * Step - 32), new(Panels.Inner, 28));
        }

        // Collected once, so it must follow the loop; each child of the list has to carry a Label.
        window.Add(new SoftEdges { Texts = [.. list.Children.ToArray().Select(text => text.Get<Label>()!)] });
        popup.Add(new CreditsPopupView { Panel = panel, List = list, CloseButton = panel.AddCloseButton() });
        return popup;
    }
}
