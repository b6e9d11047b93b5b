/*
 * Builds the head of a tournament machine as one template for each rank, with the rank in the
 * template's name and in the emblem. Build lays out the panel from canvas coordinates, which Place
 * turns into the panel's own. The SocialFeatureGame is made last, since it takes the pool and time
 * texts that were added before it.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.Tournaments;

namespace Velmarin.Content;

/// <summary>What stands above the reels of a tournament machine: prize pool, time and ranking.</summary>
public static class TournamentHeadTemplate
{
    public static Template Of(string rank) => new($"Tournaments/Head{rank}", () => Build(rank));

    private const float Middle = 180;

    private static SceneObject Build(string rank)
    {
        var head = Boxes.NewPart("TournamentHead");
        var panel = head.AddCard("Panel", Canvas.At(270, Middle), new(520, 226));
        panel.AddImage(Ranks.Emblem(rank), Place(54, 107), new(50));
        var pool = panel.AddWell("Pool", Place(190, 107), new(176, 36)).AddText("", TextStyles.Gold, 22, new(10, 0), new(140, 30));
        panel.AddImage("icons/trophy", Place(107, 106), new(42));
        var time = panel.AddWell("Time", Place(408, 107), new(174, 36)).AddText("", TextStyles.Cream, 21, new(10, 0), new(140, 30));
        panel.AddImage("icons/clock", Place(325, 106), new(38));
        head.Add(new SocialFeatureGame
        {
            PrizePoolText = pool.Object.Add(new TextHelper { _prefix = "$" }),
            TimerText = time,
            Ranking = panel.AddRanking(Place(270, 204), new(476, 4 * RankingRows.NarrowStep), hasPrizes: false),
            LevelUpOffset = Canvas.At(107, 106) - Canvas.At(TopBarTemplate.LevelStar.X, TopBarTemplate.LevelStar.Y), // over the trophy and the pool
        });
        return head;

        // Counts from the panel's centre at (270, Middle) and turns y round, as it grows downwards
        // on the canvas: the trophy's (107, 106) becomes (-163, 74).
        static Vector2 Place(float x, float y) => new(x - 270, Middle - y);
    }
}
