/*
 * Plays one timed show for a symbol whose prize is already granted. CollectSymbol sets the
 * starting state at once, then one sequence scales up the frame, brings the symbol to its middle,
 * counts up the sum, sends the coins off and returns the symbol to where it came from.
 * IsCollecting stays true from the call until the frame is hidden. The sequence and both moves
 * target this component, so destroying it stops them.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.TopBar;

namespace Velmarin.Game.SlotFeatures;

/// <summary>A full symbol comes out of the counter, pays, and goes back to shine there.</summary>
public sealed class AngelMiniWinSymbolPopUp : Component
{
    private static readonly float[] Speeds = [2, 2.5f, 3, 3.5f, 4, 5, 6, 8];

    /// <summary>By symbol.</summary>
    public required SceneObject[] Symbols { get; init; }
    public required SceneObject SymbolContainer { get; init; }
    public required SceneObject MiniWin { get; init; }
    public required TextHelper ConisText { get; init; }

    /// <summary>A mini win is being shown.</summary>
    public bool IsCollecting { get; private set; }

    /// <summary>Shows a prize that the player has already; the calls come as the coins fly and as the symbol is back.</summary>
    public void CollectSymbol(int symbol, long reward, Vector3 place, Action paid, Action lit)
    {
        IsCollecting = true;
        for (var i = 0; i < Symbols.Length; i++)
            Symbols[i].Active = i + 1 == symbol;
        // Symbols count from 1, so symbol 3 takes Speeds[2], 3 seconds of counting; a number
        // outside the table gets 1 second. The later steps shift with it: here the coins leave at
        // 5.8 and the frame goes at 6.9.
        var seconds = symbol > 0 && symbol <= Speeds.Length ? Speeds[symbol - 1] : 1;
        ConisText.SetPrefix("$");
        ConisText._clearZero = true;
        ConisText.SetNumber(0);
        SymbolContainer.Position = place;
        SymbolContainer.LocalScale = new(0.5f, 0.5f, 1);
        // Read after the world position is set: this is the same place in local terms, which the
        // way back needs.
        var home = SymbolContainer.LocalPosition;
        MiniWin.Active = true;
        MiniWin.LocalScale = Vector3.Zero;

        Tweens.Sequence().Target(this)
            .Insert(0, MiniWin.ScaleTo(1, 0.4f).Ease(Ease.OutBack))
            .CallAt(0.5f, () => SymbolContainer.LocalTo(Vector3.Zero, 1.2f).Ease(Ease.InOutQuad).Target(this))
            .Insert(0.5f, SymbolContainer.ScaleTo(1, 1.2f).Ease(Ease.OutBack))
            .CallAt(1.8f, () => ConisText.SetNumberWithAnimation(reward, seconds))
            .CallAt(seconds + 2.8f, () =>
            {
                var from = ConisText.Object.Position;
                EffectHelper.Instance?.FlyToBalance(reward, from);
                ConisText.SetNumberWithAnimation(0, 0.3f);
                paid();
            })
            .Insert(seconds + 3, SymbolContainer.ScaleTo(0.4f, 0.8f))
            .CallAt(seconds + 3, () => SymbolContainer.LocalTo(home, 0.8f).Ease(Ease.InQuad).Target(this))
            .CallAt(seconds + 3.9f, () =>
            {
                // Cleared before lit runs, so that the callback finds the show over.
                MiniWin.Active = IsCollecting = false;
                lit();
            });
    }

    protected override void HandleDestroyed()
    {
        Tweens.Kill(this);
        base.HandleDestroyed();
    }
}
