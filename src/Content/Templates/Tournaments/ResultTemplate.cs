/*
 * Builds the tournament's result popup: banner, emblem, caption, prize pool and a ranking with
 * prizes. All parts go to SocialWinPopupView, along with a dictionary that gives the name and
 * emblem for each tournament type.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.Tournaments;

namespace Velmarin.Content;

/// <summary>The final table of a tournament.</summary>
public static class ResultTemplate
{
    public static SceneObject Build()
    {
        const float Middle = 494;
        var popup = Boxes.NewScreen("TournamentResult");
        var panel = popup.AddBox("Panel", Canvas.At(270, Middle), new(472, 816));
        panel.FillWith("ui/panel").StopsPointer = true;
        panel.AddScales(new(438, 782));
        var banner = panel.AddImage("tournaments/banner-final", At(101)).Object;
        banner.Add(new LightSweep { Every = 4 });

        var emblem = panel.AddImage(Ranks.Emblem("junior"), At(212, -166), new(78));
        var caption = panel.AddText("", TextStyles.White, 26, At(197, -52), new(136, 34), TextAnchor.MiddleLeft);
        panel.AddText("FINAL PRIZE POOL", TextStyles.Caption, 14, At(223, -52), new(136, 22), TextAnchor.MiddleLeft);
        var pool = panel.AddWell("Pool", At(212, 114), new(172, 50)).AddText("", TextStyles.Gold, 24, default, new(150, 34));

        // The height is exactly seven high rows, 7 * 73 = 511, so no row is cut while the list
        // rests at its top.
        var ranking = panel.AddRanking(At(511), new(418, 7 * RankingRows.HighStep), hasPrizes: true);
        // COLLECT and CLOSE have the same place and size, so the view must show one at a time.
        popup.Add(new SocialWinPopupView
        {
            Panel = panel,
            Caption = caption,
            BadgeImage = emblem,
            PrizePool = pool.Object.Add(new TextHelper { _prefix = "$" }),
            Ranking = ranking,
            CollectButton = panel.AddButton("Collect", "COLLECT", ButtonColor.Green, At(828), new(404, 82)),
            CloseListButton = panel.AddButton("Done", "CLOSE", ButtonColor.Blue, At(828), new(404, 82)),
            Badges = Ranks.All.ToDictionary(rank => rank.Type, rank => (rank.Name, World.Current.Resources.Sprite(Ranks.Emblem(rank.Name)))),
        });
        return popup;

        // Turns a height on the canvas into a place in the panel, whose middle is at 494: At(511)
        // gives (0, -17). Note that y comes first.
        static Vector2 At(float y, float x = 0) => new(x, Middle - y);
    }
}
