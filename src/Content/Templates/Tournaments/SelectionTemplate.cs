/*
 * Builds the screen for choosing a tournament: a header, one tile for each entry of Ranks.All, and
 * a card for when there is nothing to choose. AddTile makes each tile with its own
 * TournamentItemScript, and SocialSelectionPopupView receives them all in the order of Ranks.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.Tournaments;

namespace Velmarin.Content;

/// <summary>The tournaments to choose from, under the cup.</summary>
public static class SelectionTemplate
{
    /// <summary>
    /// A tile is 202 high, so a step of 212 leaves a gap of 10.
    /// </summary>
    private const float Step = 212;
    private static readonly Vector2 Tile = new(516, 202);

    public static SceneObject Build()
    {
        var popup = Boxes.NewScreen("Tournaments");
        var panel = popup.AddCover("Panel");
        panel.AddImage("tournaments/header", Canvas.At(270, 125));
        Effects.Confetti(panel.AddBox("Confetti", Canvas.At(270, -20), default), 2);
        panel.AddImage("tournaments/title", Canvas.At(270, 238)).Object.Add(new LightSweep { Every = 4 });

        // Only as large as one tile. AddTile puts each tile at this box's middle, so they lie on
        // top of each other until something spreads them; the view gets TileStep for that.
        var list = panel.AddBox("List", Canvas.At(270, 384), Tile);
        var empty = panel.AddCard("Empty", Canvas.At(270, 470), new(440, 150));
        empty.AddParagraph("New tournaments start soon.", 24, default, new(360, 90));
        popup.Add(new SocialSelectionPopupView
        {
            Panel = panel,
            Tournaments = [.. Ranks.All.Select(rank => AddTile(list, rank.Type, rank.Name))],
            TileStep = Step,
            CloseListButton = panel.AddRoundButton("Close", "icons/close-glyph", ButtonColor.Red, Canvas.At(506, 36), 58),
            Empty = empty,
        });
        return popup;
    }

    private static TournamentItemScript AddTile(SceneObject list, string type, string name)
    {
        const float Right = 110; // the middle of the texts
        var tile = list.AddCard(type, default, Tile);
        var picture = new Vector2(-136, 0);
        // The picture's file name comes from the shown name, so renaming a rank calls for a new
        // picture too. The frame is 14 larger both ways, which leaves a border of 7.
        tile.AddImage("tournaments/tile-" + name.ToLowerInvariant(), picture, new(190, 140));
        tile.AddFrame(6, picture, new(204, 154));
        tile.AddText(name, TextStyles.White, 23, new(Right, 66), new(240, 32));
        var pool = tile.AddText("", TextStyles.Gold, 33, new(Right, 31), new(246, 42));
        tile.AddImage("icons/clock", new(-2, -8), new(28));
        var time = tile.AddText("", TextStyles.Cream, 17, new(47, -8), new(66, 26));
        var bets = tile.AddText("", TextStyles.Quiet, 17, new(161, -8), new(156, 44));
        // JOIN and PLAY share one place, so only one may be visible at a time. The type stored
        // here tells the tiles apart.
        return tile.Add(new TournamentItemScript
        {
            MyTournamentType = type,
            SelectorButton = tile.AddButton("Join", "JOIN", ButtonColor.Blue, new(Right, -58), new(246, 52)),
            PlayButton = tile.AddButton("Play", "PLAY", ButtonColor.Green, new(Right, -58), new(246, 52)),
            TimerText = time,
            JackpotText = pool.Object.Add(new TextHelper { _prefix = "$", _clearZero = true }),
            DescriptionText = bets,
        });
    }
}
