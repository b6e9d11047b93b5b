using Velmarin.Game.Sounds;
using Velmarin.Game.UiToolkit;
using Velmarin.Game.Wheels;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;

namespace Velmarin.Game.Lobby;

/// <summary>The wheel of the lucky spin and of the deal of fun: flames rise around it while it turns.</summary>
public sealed class LuckyWheel : WheelEngine
{
    // A tenth of the way is left behind with each frame.
    private const int FlameFrames = 10;

    private float m_GoalAlpha;
    private float m_CurrentAlpha;

    public required DynamicMaterial _Fire1 { get; init; }
    public required DynamicMaterial _Fire2 { get; init; }
    public required DynamicMaterial _Fire3 { get; init; }
    public required DynamicMaterial _Fire4 { get; init; }

    /// <summary>Grows and turns in when the wheel appears.</summary>
    public required SceneObject WheelContainer { get; init; }

    public override void Spin()
    {
        SoundModelNew.Instance?.Play(SoundIds.WheelStarts);
        (m_GoalAlpha, m_CurrentAlpha) = (1, 0);
        base.Spin();
    }

    /// <summary>A new player's first spins are settled; then all fields are alike.</summary>
    public override int GetRandomId() => Randomizer.RandomWithProbability(
        [.. AllDefinitions.InAppPurchases.GetLuckyWheelDefinitionList(PlayerProfile.Current.SpinCollected)
            .Select(field => new ProbabilityItem<int>(field._Probability, field._Id))]).Value;

    public override void SpinCompleted()
    {
        base.SpinCompleted();
        m_GoalAlpha = 0;
    }

    public void OpenAnimation(Action? onComplete)
    {
        const float Turns = -1000;
        Tweens.Kill(WheelContainer);
        WheelContainer.LocalScale = Vector3.Zero;
        WheelContainer.LocalAngle = 0;
        WheelContainer.AngleTo(Turns, 1).From().Ease(Ease.OutSine).Delay(0.7f).OnEnd(() => onComplete?.Invoke());
        WheelContainer.ScaleTo(1, 0.65f).Ease(Ease.OutSine).Delay(0.6f);
    }

    protected override void HandleFirstActive()
    {
        base.HandleFirstActive();
        m_GoalAlpha = m_CurrentAlpha = 0;
        ShowFlames();
    }

    protected override void Step()
    {
        base.Step();
        if (m_CurrentAlpha == m_GoalAlpha)
            return;
        m_CurrentAlpha += (m_GoalAlpha - m_CurrentAlpha) / FlameFrames;
        if (MathF.Abs(m_GoalAlpha - m_CurrentAlpha) < 0.002f)
            m_CurrentAlpha = m_GoalAlpha;
        ShowFlames();
    }

    private void ShowFlames()
    {
        _Fire1.SetAlpha(m_CurrentAlpha);
        _Fire2.SetAlpha(m_CurrentAlpha);
        _Fire3.SetAlpha(m_CurrentAlpha);
        _Fire4.SetAlpha(m_CurrentAlpha);
    }
}
