using Velmarin.Game.Foundation;
using Velmarin.Game.Sounds;
using Velmarin.Game.UiToolkit;

namespace Velmarin.Content;

/// <summary>
/// Lets coins pour while the number on its object rises, and ends each count with a hit. Before the count there is no number.
/// </summary>
public sealed class LandingNumber : Component
{
    private const string Coins = "coins-loop";

    private TextHelper number = null!;
    private long last;
    private bool isPouring;

    /// <summary>Else it only lands: it counts no money.</summary>
    public bool Pours { get; init; } = true;

    /// <summary>Called when the last number stands there; a hit if nothing else is said.</summary>
    public Action Landed { get; init; } = RewardSounds.PlayHit;

    protected override void HandleCreated()
    {
        base.HandleCreated();
        number = Object.Get<TextHelper>()!;
        number.StartsEmpty = true;
        number.SIGNAL_ANIMATION_TEXT_COMPLETED.Add(Land);
    }

    protected override void HandleDisabled()
    {
        Pour(false);
        Tweens.Kill(Object);
        Object.LocalScale = Vector3.One;
        base.HandleDisabled();
    }

    // A count may wait before it begins.
    protected override void Step()
    {
        base.Step();
        Pour(Pours && number.IsCounting && (isPouring || number._currentNumber > last));
        last = number._currentNumber;
    }

    private void Land()
    {
        Pour(false);
        if (number._currentNumber > 0) // else it was paid out
            Landed();
        Object.Land();
    }

    private void Pour(bool pours)
    {
        if (pours == isPouring)
            return;
        isPouring = pours;
        if (pours)
            SoundModelNew.Instance?.Play(Coins);
        else
            SoundModelNew.Instance?.StopSfx(Coins);
    }
}
