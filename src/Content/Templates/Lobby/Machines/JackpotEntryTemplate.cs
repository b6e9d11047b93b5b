/*
 * Builds the two-card popup shared by jackpot machines. The machine's name picks the title
 * picture, and makeView turns the panel, the two cards' settings and the close button into the
 * view that fits the machine. AddCard builds both cards alike, measuring heights from the card's
 * top through Down. The sums are left for the view to fill through the settings.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.Lobby;
using Velmarin.Game.SlotFeatures;

namespace Velmarin.Content;

/// <summary>The choice between the small and the big size of a jackpot machine.</summary>
internal static class JackpotEntryTemplate
{
    private const float CardHeight = 402;

    public static SceneObject Build(
        string machine, Func<SceneObject, JackpotEntryView.SlotPanelSetting, JackpotEntryView.SlotPanelSetting, Button, JackpotEntryView> makeView)
    {
        // The caller's makeView gets the classic card first and the high roller second; both have
        // the same type, so the compiler would not notice a swap.
        var popup = Boxes.NewScreen("JackpotEntry");
        Effects.Rays(popup.AddBox("Rays", Canvas.At(270, 300), default), "celebrations/rays-gold", 1.9f, 0.4f);
        var panel = popup.AddCover("Panel");
        panel.AddPanel("", 660, Canvas.At(270, 490), crest: false);
        panel.AddSprite("jackpot/entry-" + machine, Canvas.At(266, 220), 0.95f).Object.Add(new LightSweep { Every = 5 });
        Effects.Twinkles(panel.AddBox("Twinkles", Canvas.At(266, 210), default), new(380, 220), 2);
        // The cards are 194 wide and centred at 166 and 374, so they cover 69 to 263 and 277 to
        // 471, with 14 between them.
        popup.Add(makeView(
            panel, AddCard(panel, "Classic", 166), AddCard(panel, "High roller", 374), panel.AddRoundButton("Close", "icons/close-glyph", ButtonColor.Red, Canvas.At(490, 172), 58)));
        return popup;
    }

    private static JackpotEntryView.SlotPanelSetting AddCard(SceneObject panel, string name, float x)
    {
        var card = panel.AddCard(name, Canvas.At(x, 587), new(194, CardHeight));
        card.AddText(name.ToUpperInvariant(), TextStyles.Fire, 26, Down(30), new(170, 36));
        var plaque = card.AddImage("jackpot/plaque-grand", Down(98)).Object;
        plaque.LocalScale = new(0.64f, 0.64f, 1);
        // The sum hangs on the card and not on the plaque, so the plaque's scale of 0.64 does not
        // shrink it.
        var sum = card.AddShortSum(TextStyles.Cream, 20, Down(116.5f), new(140, 26)).Object.Add(new TextHelper { _prefix = "$" });
        var (least, most) = (AddBet("LOWEST BET", 193), AddBet("HIGHEST BET", 261));
        var play = card.AddButton("Play", "PLAY", ButtonColor.Green, Down(347), new(168, 68));
        // Added after the bets and the play button so that its shade covers them, and before the
        // level plaque so that this stays on top.
        var (locked, shade) = card.AddPlainButton("Locked", default, new(194, CardHeight));
        shade.AddImage("ui/row", default, new(194, CardHeight)).Color = Rgba.White.Fade(0.78f);
        var level = card.AddLevelPlaque(1, Down(347) + new Vector2(74, 0));
        // Scales the parent of the level's text, so the text and what it stands on grow together.
        level.Object.Parent!.LocalScale = new(1.16f, 1.16f, 1);
        return new()
        {
            JackpotCounter = card.Add(new JackpotCounterComponent { _JackPotText = sum }),
            MinBet = least,
            MaxBet = most,
            PlayButton = play,
            NeedLevel = level,
            LockedButton = locked,
        };

        // Turns a distance from the card's top into a height from its middle: 30 gives 201 - 30 =
        // 171, and 347 gives -146.
        static Vector2 Down(float y) => new(0, CardHeight / 2 - y);

        TextHelper AddBet(string caption, float y)
        {
            card.AddText(caption, TextStyles.Caption, 15, Down(y - 30), new(160, 20));
            var well = card.AddWell("Bet", Down(y), new(168, 36));
            well.AddImage("icons/coin", new(-69, 0), new(32));
            return well.AddShortSum(TextStyles.Cream, 20, new(14, 0), new(124, 26)).Object.Add<TextHelper>();
        }
    }
}
