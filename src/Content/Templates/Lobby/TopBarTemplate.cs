/*
 * Assembles the bar with the coins, the gems, the level and the menu button. The fields are made
 * first, because TopBarNumbers on the root is handed the labels and the fill they return.
 * ListaTopScript joins the same root without references.
 */
using Velmarin.Game.Lobby;

namespace Velmarin.Content;

/// <summary>The bar across the top of the lobby and of the machines.</summary>
public static class TopBarTemplate
{
    public const string Path = "Prefabs/ListaTop";

    public static SceneObject Build()
    {
        var root = Boxes.NewScreen("TopBar");
        root.AddTopPlate();
        var coins = root.AddCoinField();
        var gems = root.AddGemField();
        var level = root.AddLevelBar(Canvas.At(27, 88));
        root.AddRoundButton("Menu", "icons/menu-glyph", ButtonColor.Violet, Canvas.At(511, 28));
        root.Add<ListaTopScript>();
        root.Add(new TopBarNumbers
        {
            CoinsText = coins.Amount,
            GemsText = gems.Amount,
            LevelText = level.Level,
            ExperienceText = level.Percent,
            ProgressBar = level.Fill,
        });
        return root;
    }
}
