/*
 * Builds the rating popup: five star buttons in a row, each with an empty star under a lit one,
 * and the buttons to send, postpone or close. The view gets the buttons and the lit stars as two
 * lists in the same order, so one index serves both.
 */
using Velmarin.Game.Lobby;

namespace Velmarin.Content;

/// <summary>Asks how the player likes the game.</summary>
public static class RatingTemplate
{
    public static SceneObject Build()
    {
        const float Step = 74;
        var popup = Boxes.NewScreen("RateUs");
        var panel = popup.AddPanel("ENJOYING IT?", 560);
        panel.AddImage("popups/rate-us", new(0, 116));
        panel.AddText("How do you like the game?", TextStyles.White, 26, new(0, -18), new(Panels.Inner, 36));
        // The middle star, i = 2, stands at 0 and the others at -148, -74, 74 and 148. ToArray is
        // needed because the stars are read twice below; without it each reading would build five
        // more.
        var stars = Enumerable.Range(0, 5).Select(i =>
        {
            var (button, face) = panel.AddPlainButton($"Star{i + 1}", new((i - 2) * Step, -78), new(Step, 76));
            face.AddImage("icons/star-empty", default, new(66));
            return (Button: button, Lit: face.AddImage("icons/star", default, new(66)));
        }).ToArray();
        popup.Add(new RateUsPopupView
        {
            Panel = panel,
            StarButtons = [.. stars.Select(star => star.Button)],
            Stars = [.. stars.Select(star => star.Lit)],
            SubmitButton = panel.AddButton("Submit", "RATE", ButtonColor.Green, new(105, -200), new(194, 68)),
            LaterButton = panel.AddButton("Later", "LATER", ButtonColor.Violet, new(-105, -200), new(194, 68)),
            CloseButton = panel.AddCloseButton(),
        });
        return popup;
    }
}
