/*
 * Builds the popup in which a player picks one of three sizes of the machine. Build lays the rays,
 * the panel and the title, then calls AddCard three times and gives the resulting settings to
 * AphroditeEnterPopup. A setting holds references to a card's sums, play button, level and lock,
 * through which the popup can reach them. What is added later lies above what came before, so the
 * order of the calls matters.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.Lobby;
using Velmarin.Game.SlotFeatures;

namespace Velmarin.Content;

/// <summary>The choice between the three sizes of the Aphrodite machine.</summary>
internal static class AphroditeEntryTemplate
{
    private const string Art = AphroditeFeatureTemplate.Art;
    private const float Width = 424;
    private const float Height = 142;

    public static SceneObject Build()
    {
        var popup = Boxes.NewScreen("AphroditeEntry");
        Effects.Rays(popup.AddBox("Rays", Canvas.At(270, 260), default), "celebrations/rays-magenta", 1.9f, 0.5f);
        var panel = popup.AddCover("Panel");
        panel.AddPanel("", 632, Canvas.At(270, 532), crest: false);
        panel.AddSprite(Art + "goddess", Canvas.At(270, 190), 1.05f);
        panel.AddSprite(Art + "tile-name", Canvas.At(270, 316), 1.3f).Object.Add(new LightSweep { Every = 5 });
        Effects.Twinkles(panel.AddBox("Twinkles", Canvas.At(270, 220), default), new(400, 240), 2);
        popup.Add(new AphroditeEnterPopup
        {
            Panel = panel,
            normalJackpot = AddCard(panel, "Classic", 442),
            megaJackpot = AddCard(panel, "Mega", 592),
            hugeJackpot = AddCard(panel, "Huge", 742),
            CloseButton = panel.AddRoundButton("Close", "icons/close-glyph", ButtonColor.Red, Canvas.At(490, 232), 58),
        });
        return popup;
    }

    /// <summary>
    /// The name serves as the object's name and, in capitals, as the heading.
    /// </summary>
    private static JackpotEntryView.SlotPanelSetting AddCard(SceneObject panel, string name, float y)
    {
        var card = panel.AddCard(name, Canvas.At(270, y), new(Width, Height));
        card.AddText(name.ToUpperInvariant(), TextStyles.GoldName, 28, new(128, 34), new(150, 38));
        var sign = card.AddBox("Jackpot", new(-82, 30), default);
        sign.AddImage(Art + "jackpot");
        var sum = sign.AddShortSum(TextStyles.Gold, 21, new(0, -1), new(160, 28), full: 12).Object.Add(new TextHelper { _prefix = "$" });
        // The wells reach from -199 to -85 and from -79 to 35, and the play button starts at 55,
        // so a wider well or a larger shift would run into its neighbour.
        var (least, most) = (AddBet("LOWEST BET", -142), AddBet("HIGHEST BET", -22));
        var buttonAt = new Vector2(128, -26);
        var play = card.AddButton("Play", "PLAY", ButtonColor.Green, buttonAt, new(146, 62));
        // The lock is as large as the card and comes after the bets and the button, so its shade
        // covers them. The level plaque is added after it and stays readable above the shade.
        var (locked, shade) = card.AddPlainButton("Locked", default, new(Width, Height));
        shade.AddImage("ui/row", default, new(Width, Height)).Color = Rgba.White.Fade(0.78f);
        var level = card.AddLevelPlaque(1, buttonAt + new Vector2(60, 0));
        return new()
        {
            JackpotCounter = sign.Add(new JackpotCounterComponent { _JackPotText = sum }),
            MinBet = least,
            MaxBet = most,
            PlayButton = play,
            NeedLevel = level,
            LockedButton = locked,
        };

        TextHelper AddBet(string caption, float x)
        {
            card.AddText(caption, TextStyles.Caption, 15.5f, new(x, -20), new(114, 20));
            return card.AddWell("Bet", new(x, -45), new(114, 30)).AddShortSum(TextStyles.Cream, 19, default, new(104, 24)).Object.Add<TextHelper>();
        }
    }
}
