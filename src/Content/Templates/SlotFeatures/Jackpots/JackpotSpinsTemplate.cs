/*
 * Builds the free spins part of a jackpot machine, once for each of two skins that differ in art
 * folder and window tint. Build makes the counter panel and the window layer, fills the end
 * window, and last hands these pieces to SizzlingJackpotFeatureGame, which holds the panel and the
 * window script. Templates are made with the class, but their scenes only when a builder is run.
 */
using Velmarin.Game.SlotEngine;
using Velmarin.Game.SlotFeatures;

namespace Velmarin.Content;

/// <summary>The free spins of a jackpot wheel: their counter, and the window with their win.</summary>
public static class JackpotSpinsTemplate
{
    // Made with their machines.
    private static readonly Dictionary<string, Template> Made = new[] { ("sizzling-jackpot", "#8A4A3A"), ("aztec-jackpot", "#3A7A78") }.ToDictionary(
        skin => skin.Item1, skin => new Template("Features/Spins-" + skin.Item1, () => Build($"machines/{skin.Item1}/", skin.Item2)));

    /// <summary>
    /// Takes the same art names as JackpotCollectingTemplate.Of and throws KeyNotFoundException for
    /// others.
    /// </summary>
    public static Template Of(string art) => Made[art];

    public static void Register(Catalogue catalogue)
    {
        foreach (var template in Made.Values)
            catalogue.Template(template.Path, template.Build);
    }

    private static SceneObject Build(string art, string tint)
    {
        var feature = Boxes.NewPart("JackpotSpins");
        var (panel, _, count) = feature.AddSpinsPanel(art + "free-spins", new(452, 798), 0.9f, new(0, -7));
        var (windows, background) = feature.AddWindows(Rgba.Hex(tint));
        var end = windows.AddWindow("JackpotSpinsWin", raysAt: 330);
        end.AddSprite("jackpot/win-free-games", Canvas.At(270, 330), 1.08f).Object.Add<Swelling>();
        var words = end.AddText("BETTER LUCK NEXT TIME!", TextStyles.White, 26, Canvas.At(270, 707), new(420, 36)).Object;
        // The consolation line is the opposite of a win: it is shown when hasWon is false and
        // hidden when it is true.
        end.Add(new WinOrNothing { Show = hasWon => words.Active = !hasWon });
        feature.Add(new SizzlingJackpotFeatureGame
        {
            FreeSpinsPanel = panel.Add(new FreeSpinUI { Text = count }),
            FGWindow = windows.Add(new SizzlingJackpotFGWindowScript
            {
                Background = background,
                Grows = true,
                PanelEnd = end,
                WinCreditText = end.AddAmount(),
                CollectButton = end.AddCollect(776),
            }),
        });
        return feature;
    }
}
