/*
 * Moves the cards for as long as the component is enabled. HandleEnabled lowers them and starts
 * their staggered rise, then Call swells them one by one and starts itself again after each round.
 * The rounds have no end of their own; HandleDisabled stops them by killing the tweens that target
 * this component.
 */
using Velmarin.Game.SlotEngine;

namespace Velmarin.Content;

/// <summary>Three cards to pick from: they rise one after another, and call in turn until one is picked.</summary>
public sealed class TigerCards : Component
{
    private const float Rise = 40;
    private const float Between = 0.1f;
    /// <summary>
    /// Comes after the rise: the last of three cards sets off at 0.3 and stands at 0.7 seconds.
    /// </summary>
    private const float FirstCall = 1.6f;
    private const float CallSeconds = 0.5f;

    /// <summary>In the order of the bonus games.</summary>
    public required SceneObject[] Cards { get; init; }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        Tweens.Kill(this);
        for (var i = 0; i < Cards.Length; i++)
        {
            var card = Cards[i];
            card.LocalPosition = new(0, -Rise, 0);
            card.LocalScale = Vector3.One;
            card.LocalYTo(0, 0.4f).Ease(Ease.OutBack).Delay(Between * (i + 1)).Target(this).Id(MasterEngine.TweensId);
        }

        Call(FirstCall);
    }

    protected override void HandleDisabled()
    {
        Tweens.Kill(this);
        base.HandleDisabled();
    }

    private void Call(float after)
    {
        var calls = Tweens.Sequence().Target(this).Id(MasterEngine.TweensId).Delay(after);
        foreach (var card in Cards)
        {
            calls.Append(card.ScaleTo(1.03f, CallSeconds / 2).Ease(Ease.InOutSine));
            calls.Append(card.ScaleTo(1, CallSeconds / 2).Ease(Ease.InOutSine));
        }

        // A round of three cards takes 3 x 0.5 = 1.5 seconds, and the next one waits another 0.5.
        calls.OnEnd(() => Call(CallSeconds));
    }
}
