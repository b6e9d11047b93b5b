using Velmarin.Game.UiToolkit;
using Velmarin.Rules.Tournaments;

namespace Velmarin.Game.Tournaments;

/// <summary>A ranking that scrolls. The player's own row waits at the edge while it is out of sight.</summary>
public sealed class RankingList : Component
{
    private const float RowsPerSecond = 20;
    private const float Hair = 2;
    private const float RisenScale = 1.05f;

    private IReadOnlyList<PlayerData> players = [];
    private int own = -1;
    private bool hasRisen;

    public required InfinityScrollView InfiniteScroller { get; init; }

    /// <summary>A second row of the player.</summary>
    public required PlayerDataItemScript ListItemPlayer { get; init; }

    private float ViewHeight => InfiniteScroller.scrollRect.Object.Rect!.Height;

    /// <summary>Shows them, the best first; true when the player has overtaken somebody.</summary>
    public bool Show(IReadOnlyList<PlayerData> ranked)
    {
        var isNew = ranked.Count != players.Count;
        var before = isNew ? -1 : own;
        players = ranked;
        own = -1;
        for (var i = 0; i < ranked.Count; i++)
        {
            if (ranked[i].IsRealPlayer())
                own = i;
        }

        if (isNew)
            InfiniteScroller.Setup(players.Count);
        Redraw();
        return own >= 0 && own < before;
    }

    /// <summary>Lets the player's row stand out for a moment, after a long way once it is in sight.</summary>
    public void BeatPlayer()
    {
        hasRisen = true;
        Beat(ListItemPlayer);
    }

    /// <summary>Brings the rows in sight up to date.</summary>
    public void Redraw()
    {
        var first = Math.Max(0, InfiniteScroller.GetCurrentIndex());
        for (var i = first; i < Math.Min(first + InfiniteScroller.itemGenerate, players.Count); i++)
            InfiniteScroller.GetItem<PlayerDataItemScript>(i)?.Set(i, players[i]);
        if (own >= 0)
            ListItemPlayer.Set(own, players[own]);
    }

    /// <summary>Slides to the player's row, with those above him in sight; not while the player scrolls himself.</summary>
    public void FollowPlayer(int rowsAbove)
    {
        if (own < 0 || InfiniteScroller.scrollRect.Velocity != Vector2.Zero)
            return;
        var first = Math.Max(0, own - rowsAbove);
        var way = MathF.Abs(InfiniteScroller.Offset / InfiniteScroller.itemSize - first);
        if (GetSide() != 0)
            InfiniteScroller.SlideTo(first, MathF.Max(0.2f, way / RowsPerSecond));
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        InfiniteScroller.Reloaded.Add((row, index) => row.Get<PlayerDataItemScript>()!.Set(index, players[index]));
    }

    protected override void StepLate()
    {
        base.StepLate();
        var side = GetSide();
        var row = ListItemPlayer.Object;
        row.Active = side != 0;
        if (hasRisen && side == 0 && InfiniteScroller.GetItem<PlayerDataItemScript>(own) is { } risen)
        {
            hasRisen = false;
            Beat(risen);
        }

        if (side != 0)
            row.Rect!.AnchoredPosition = new(0, side * (ViewHeight - row.Rect.Height) / 2);
    }

    private static void Beat(PlayerDataItemScript row)
    {
        Tweens.Kill(row.Object);
        row.Object.LocalScale = new(RisenScale, RisenScale, 1);
        row.Object.ScaleTo(1, 0.4f).Ease(Ease.OutBack, 3);
    }

    /// <summary>1 while the player's row is above the list's upper edge, -1 below the lower one, 0 in sight.</summary>
    private int GetSide()
    {
        if (own < 0)
            return 0;
        var top = own * InfiniteScroller.itemSize - InfiniteScroller.Offset;
        return top < -Hair ? 1 : top + ListItemPlayer.Object.Rect!.Height > ViewHeight + Hair ? -1 : 0;
    }
}
