/*
 * Answers the Filled event of an item with a sound, a burst of sparks and a short leap of the bar
 * it sits on.
 */
using Velmarin.Game.SlotEngine;
using Velmarin.Game.SlotFeatures;
using Velmarin.Game.Sounds;

namespace Velmarin.Content;

/// <summary>A bar leaps up when its gift arrives.</summary>
public sealed class ItemAnswer : Component
{
    public required CollectableItem Item { get; init; }
    public required Particles Sparks { get; init; }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        Item.Filled.Add(Answer);
    }

    private void Answer()
    {
        SoundModelNew.Instance?.Play(JackpotShow.SymbolSound);
        Sparks.Play();
        // Ends a leap still running, so gifts in quick succession start again from 1.16 and settle
        // at 1.
        Tweens.Kill(Object);
        Object.LocalScale = new(1.16f, 1.16f, 1);
        Object.ScaleTo(1, 0.4f).Ease(Ease.OutBack, 3).Id(MasterEngine.TweensId);
    }
}
