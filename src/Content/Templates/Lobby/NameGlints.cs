/*
 * Plays one name's sheen every 2.6 seconds, taking the tiles in turn and passing over those whose
 * lock is showing.
 */
using Velmarin.Game.Lobby;

namespace Velmarin.Content;

/// <summary>A sheen crosses the names of the open machines, one after another.</summary>
public sealed class NameGlints : Component
{
    private const float Interval = 2.6f;
    private double wait = Interval;
    private int last;

    public required (SlotGameItem Item, LightSweep Name)[] Tiles { get; init; }

    protected override void Step()
    {
        base.Step();
        wait -= World.Current.Clock.Delta;
        if (wait > 0)
            return;
        wait = Interval;
        // At most one round, so the search ends even when all tiles are locked; with no tiles the
        // remainder is never taken.
        for (var i = 0; i < Tiles.Length; i++)
        {
            last = (last + 1) % Tiles.Length;
            if (Tiles[last].Item._NeedLevel.Active)
                continue;
            Tiles[last].Name.Play();
            return;
        }
    }
}
