using Velmarin.Game.Foundation;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Events;
using Velmarin.Rules.Foundation;

namespace Velmarin.Game.TopBar;

/// <summary>Shows a badge exactly while a booster is on.</summary>
public sealed class BoosterBadge : Component
{
    private readonly List<TransformAnimatorUltimate> m_Animators = [];

    public required SceneObject Badge { get; init; }

    /// <summary>Asks for the booster; none while it is off.</summary>
    public required Func<ModificatorService, IModificator?> Find { get; init; }

    /// <summary>Lets the badge's motions begin anew.</summary>
    public void Animate()
    {
        foreach (var animator in m_Animators)
            animator.ResetTimers();
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        Messages<IModificator>.Subscribe(ChannelID.NEW_MODIFICATOR, Refresh);
        Messages<IModificator>.Subscribe(ChannelID.END_MODIFICATOR, Refresh);
        Badge.GetAll(m_Animators, inactiveToo: true);
        Refresh(null);
    }

    protected override void HandleDestroyed()
    {
        Messages<IModificator>.Unsubscribe(ChannelID.NEW_MODIFICATOR, Refresh);
        Messages<IModificator>.Unsubscribe(ChannelID.END_MODIFICATOR, Refresh);
        base.HandleDestroyed();
    }

    // The register is up to date before either message.
    private void Refresh(IModificator? changed) => Badge.Active = ModificatorService.Instance is { } boosters && Find(boosters) is not null;
}
