/*
 * Builds the free-spin features of three machines from one recipe. A Skin holds what differs in
 * art, colours and an optional rule plate; Build makes the hidden counter, AddWindows the start
 * and end windows, and a callback joins both in the machine's own game component. Register enters
 * each feature in the catalogue under the path its template carries.
 */
using Velmarin.Game.SlotEngine;
using Velmarin.Game.SlotFeatures;

namespace Velmarin.Content;

/// <summary>The free spins of the lucky, the deep sea and the jewellery machine: two windows with the machine's treasure, and the counter.</summary>
public static class FreeSpinsTemplate
{
    /// <summary>
    /// Shared by both windows' buttons and the glow that marks the place of the first, so they move
    /// together.
    /// </summary>
    private const float ButtonAt = 738;

    // Made with their machines.
    public static Template DeepSea { get; } = new("Features/DeepSea", () => Build(new("deep-sea", "chest", "rays-cyan", "#4A78B0", AddDoubled), (popup, count) =>
        new DeepSeaFeatureGame { FeaturePopup = popup, FreeSpinScript = count }));

    /// <summary>
    /// No rule is passed, so Skin.AddRule stays null and the start window's treasure and number
    /// move down into the free room.
    /// </summary>
    public static Template Jewellery { get; } = new("Features/Jewellery", () => Build(new("jewellery", "box", "rays-magenta", "#7A4E96"), (popup, count) =>
        new JewelleryNewFeatureGame { FeaturePopup = popup, FreeSpinScript = count }));

    public static Template Lucky { get; } = new("Features/Lucky", () => Build(new("lucky", "pot", "rays-gold", "#4E8A5A", AddStaying), (popup, count) =>
        new LuckyFeatureGame { FeaturePopup = popup, FreeSpinScript = count }));

    public static void Register(Catalogue catalogue)
    {
        foreach (var template in (ReadOnlySpan<Template>)[DeepSea, Jewellery, Lucky])
            catalogue.Template(template.Path, template.Build);
    }

    /// <summary>
    /// The counter has to exist before makeGame runs, and the windows are built while its arguments
    /// are evaluated; the game component therefore joins the feature last, with both references
    /// complete.
    /// </summary>
    private static SceneObject Build(Skin skin, Func<FreeSpinsPopup, FreeSpinUI, FreeSpinsFeature> makeGame)
    {
        var feature = Boxes.NewPart("FreeSpins");
        var (panel, _, count) = feature.AddSpinsPanel(skin.Art + "free-spins", new(452, 798), 0.9f, new(32, -13));
        var counter = panel.Add(new FreeSpinUI { Text = count });
        feature.Add(makeGame(AddWindows(feature, skin), counter));
        return feature;
    }

    private static FreeSpinsPopup AddWindows(SceneObject feature, Skin skin)
    {
        // This is the extension method of FeatureWindow that takes a colour, not a call of this
        // method itself.
        var (windows, background) = feature.AddWindows(Rgba.Hex(skin.Tint));
        // Without a rule plate at 604 the treasure goes from 464 to 488 and the number from 456 to
        // 480.
        var lower = skin.AddRule is null ? 24 : 0; // in the middle of the window
        var start = windows.AddFramedWindow("FreeSpinsWon", skin.Art, "banner-start", skin.Rays);
        start.AddImage(skin.Art + skin.Hero, Canvas.At(166, 464 + lower)).Object.LocalScale = new(1.15f, 1.15f, 1);
        var number = start.AddBox("Number", Canvas.At(376, 456 + lower), default);
        number.Add(new Swelling { Growth = 1.08f, Seconds = 1.2f });
        var spins = number.AddText("", TextStyles.BigWin, 170, default, new(240, 200));
        spins.Object.Add(new PoppingIn { Delay = 0.3f });
        // The start window shows no sum, so it needs its own RewardWindow; the end window gets one
        // from AddSum.
        start.Add<RewardWindow>();
        skin.AddRule?.Invoke(start);
        Effects.Glow(start.AddBox("Glow", Canvas.At(270, ButtonAt), default), Rgba.Hex("#7CFF4A"), 1.4f, 0.4f, 0.9f); // the button is still to come

        var end = windows.AddFramedWindow("FreeSpinsWin", skin.Art, "banner-end", skin.Rays);
        end.AddImage(skin.Art + skin.Hero, Canvas.At(270, 436)); // clear of the banner
        // The initialisers run from top to bottom, so the sum and its well join the end window
        // before the collect button does.
        return windows.Add(new FreeSpinsPopup
        {
            Background = background,
            Grows = true,
            PanelStart = start,
            PanelEnd = end,
            WinSpinsText = spins,
            WinCreditText = end.AddSum(end.AddWell("Sum", Canvas.At(270, 590), new(440, 102)), 72, default, new(400, 96)),
            ButtonCollectSpin = start.AddClaim("START", ButtonAt),
            ButtonCollectWin = end.AddCollect(ButtonAt),
        });
    }

    private static void AddDoubled(SceneObject window) => AddRule(window, "EVERY WIN").AddSprite("machines/deep-sea/x2", new(84, 0));

    /// <summary>
    /// Two lines need the smaller size: 2 × 19 is 38 and fits the text's height of 48, while 2 × 25
    /// would not.
    /// </summary>
    private static void AddStaying(SceneObject window) => AddRule(window, "ONLY CLOVERS PAY,\nAND THEY STAY", 19).AddImage("machines/lucky/leaf", new(82, 0));

    private static SceneObject AddRule(SceneObject window, string text, float size = 25)
    {
        var well = window.AddWell("Rule", Canvas.At(270, 604), new(270, 56));
        // The text reaches from -125 to 61 in a well that ends at 135, which leaves the right end
        // for the picture its callers add to the returned well.
        well.AddText(text, TextStyles.White, size, new(-32, 0), new(186, 48));
        return well;
    }

    /// <param name="Folder">Of the machine's art.</param>
    /// <param name="Hero">The treasure in both windows.</param>
    /// <param name="Tint">Of the blurred machine behind them.</param>
    /// <param name="AddRule">What the free spins have of their own.</param>
    private sealed record Skin(string Folder, string Hero, string Rays, string Tint, Action<SceneObject>? AddRule = null)
    {
        /// <summary>
        /// Ends in a slash, so a picture's name can follow directly, as in "machines/lucky/pot".
        /// </summary>
        public string Art => $"machines/{Folder}/";
    }
}
