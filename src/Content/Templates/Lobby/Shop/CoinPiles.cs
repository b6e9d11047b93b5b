/*
 * Builds the picture of a shop pack in two forms: a finished image, and a pile of loose coins with
 * optional pictures behind and before it. Add picks the pictures and the coin table by the pack's
 * number and hands both forms to a CoinShowAnimation. Layers are added from back to front, so the
 * order of the calls decides what covers what.
 */
using Velmarin.Game.Lobby;

namespace Velmarin.Content;

/// <summary>The packs' goods in the shop, whose coins come one by one. The tables repeat what the finished pictures show.</summary>
internal static class CoinPiles
{
    /// <summary>
    /// The side of the square that a pack's pictures fill in the shop.
    /// </summary>
    private const float Size = 108;
    /// <summary>
    /// The side of the square for which the coin tables are written; Add scales them from this to
    /// Size.
    /// </summary>
    private const float DrawnSize = 168;

    /// <summary>
    /// One row for each pack, with the cheapest first. A row must change along with its finished
    /// picture, or the loose pile will not match it.
    /// </summary>
    private static readonly PileCoin[][] Coins =
    [
        [
            new(-35, -25, 24, 51, 51), new(35, -25, -24, 51, 51), new(0, -12, 0, 55, 66), new(-22, -41, 8, 53, 46), new(24, -41, -8, 53, 46), new(0, -49, 0, 55, 43),
        ],
        [
            new(-31, -36, 0, 63, 63), new(-31, -27, 0, 63, 63), new(-32, -17, 0, 63, 63), new(-31, -8, 0, 63, 63), new(-31, 2, 0, 63, 63), new(-33, 11, 0, 63, 63),
            new(35, -40, 0, 63, 63), new(35, -31, 0, 63, 63), new(38, -21, 0, 63, 63), new(35, -12, 0, 63, 63), new(38, -2, 0, 63, 63), new(36, 7, 0, 63, 63),
            new(37, 17, 0, 63, 63), new(35, 26, 0, 63, 63), new(1, -58, 0, 67, 67), new(-2, -48, 0, 67, 67), new(0, -37, 0, 67, 67), new(0, -27, 0, 67, 67),
            new(-61, -60, 14, 42, 51), new(65, -61, -16, 40, 48), new(4, 4, 20, 44, 104),
        ],
        [
            new(-2, 42, -4, 29, 32), new(-17, 30, 12, 29, 23), new(17, 32, -24, 30, 33), new(0, 35, 11, 29, 31), new(-27, 20, 27, 29, 34), new(28, 22, -38, 30, 27),
            new(-11, 23, 9, 29, 33), new(9, 25, 0, 31, 23), new(-36, 10, 16, 31, 24), new(37, 10, -31, 29, 27), new(-18, 14, 15, 29, 32), new(15, 16, -18, 31, 29),
            new(-1, 16, 13, 31, 35), new(-42, 1, 13, 30, 33), new(41, 2, -34, 29, 26), new(24, 4, -26, 29, 33), new(-23, 7, 23, 30, 26), new(-8, 4, 4, 29, 26),
            new(6, 4, -7, 31, 30), new(-46, -9, 36, 30, 27), new(49, -8, -17, 31, 33), new(27, -4, -7, 29, 25), new(-30, -4, 1, 31, 28), new(-9, -2, 9, 30, 28),
            new(10, -1, -5, 29, 34), new(-56, -17, 23, 31, 33), new(53, -15, -12, 29, 25), new(-37, -14, 23, 30, 29), new(34, -12, -22, 29, 26), new(-18, -11, -6, 29, 26),
            new(19, -12, 4, 30, 28), new(-1, -13, -9, 29, 30),
        ],
        [
            new(-1, 67, 5, 30, 32), new(-20, 57, 11, 33, 27), new(20, 54, -35, 32, 36), new(2, 58, 13, 32, 32), new(-31, 45, 15, 30, 31), new(29, 44, -11, 33, 26),
            new(-10, 50, 9, 33, 29), new(11, 50, -21, 31, 32), new(-37, 37, 36, 33, 32), new(37, 37, -11, 31, 34), new(-18, 42, 18, 31, 35), new(21, 38, 1, 31, 28),
            new(2, 40, -14, 30, 34), new(-45, 28, 16, 33, 30), new(44, 27, -28, 31, 24), new(24, 28, -17, 31, 33), new(-26, 29, 23, 31, 25), new(-7, 32, 18, 31, 35),
            new(11, 32, -14, 32, 24), new(-50, 18, 31, 29, 28), new(49, 18, -32, 33, 28), new(32, 22, -3, 33, 38), new(-31, 20, 9, 29, 28), new(-9, 21, -3, 32, 30),
            new(9, 24, -10, 32, 28), new(-58, 10, 32, 30, 24), new(57, 8, -29, 31, 24), new(-35, 11, 19, 30, 28), new(38, 12, -29, 32, 35), new(-21, 10, 16, 31, 33),
            new(18, 12, -14, 31, 27), new(0, 14, 13, 32, 34), new(-63, 1, 25, 32, 29), new(60, -2, -33, 33, 29), new(-42, 0, 13, 33, 29), new(43, -1, -11, 31, 34),
            new(-20, 2, 1, 33, 35), new(19, 2, -19, 33, 34), new(-1, 4, 1, 33, 36),
        ],
        [
            new(-24, -38, 9, 27, 26), new(-51, -53, 14, 28, 28), new(1, -53, -35, 25, 24), new(-35, -47, 15, 26, 30), new(-17, -48, -9, 27, 26), new(-64, -62, 32, 26, 23),
            new(12, -64, -21, 27, 20), new(-1, -60, -9, 25, 19), new(-46, -60, 22, 28, 29), new(-34, -59, 7, 27, 29), new(-18, -59, -19, 28, 26), new(-72, -72, 27, 25, 27),
            new(22, -72, -17, 25, 24), new(-55, -70, 30, 28, 28), new(7, -70, -22, 26, 24), new(-40, -69, -4, 27, 27), new(-9, -70, -9, 27, 21), new(-26, -70, -13, 26, 29),
        ],
    ];

    /// <summary>Adds the goods of a pack, 0 being the cheapest.</summary>
    public static CoinShowAnimation Add(SceneObject parent, int pack)
    {
        // An empty name means that the pack has no such picture: the second pack has neither, the
        // third has both. The last case would take any other number, but the tables have just five
        // rows, so a pack outside 0 to 4 fails at the look-up below.
        var (behind, coin, before) = pack switch
        {
            0 => ("shop/pile-1-behind", "high", ""),
            1 => ("", "flat", ""),
            2 => ("shop/pile-3-behind", "small", "shop/pile-3-before"),
            3 => ("", "small", "shop/pile-4-before"),
            _ => ("shop/pile-5-behind", "small", ""),
        };
        // Collects the pictures that belong to the loose pile, so that the animation can treat
        // them apart from the finished one. It stays empty for the second pack.
        var holders = new List<SceneObject>();
        AddHolder(behind);
        var coins = parent.Child("Coins");
        // Scaling the holder by 108 / 168, about 0.64, lets the tables keep their own units: a
        // coin at 35 lands at 22.5. The other pictures hang on the parent and are given the final
        // size directly.
        coins.LocalScale = new(Size / DrawnSize, Size / DrawnSize, 1);
        // Has to come after the coins' holder, since this picture lies in front of them.
        AddHolder(before);
        return coins.Add(new CoinShowAnimation
        {
            Sprite = World.Current.Resources.Sprite("shop/pile-coin-" + coin),
            Coins = Coins[pack],
            Pause = Coins[pack].Length > 20 ? 0.05f : 0.1f, // the great ones are soon full too
            Holders = [.. holders],
            Finished = parent.AddImage($"shop/coins-{pack + 1}", default, new(Size)).Object,
        });

        void AddHolder(string picture)
        {
            if (picture.Length > 0)
                holders.Add(parent.AddImage(picture, default, new(Size)).Object);
        }
    }
}
