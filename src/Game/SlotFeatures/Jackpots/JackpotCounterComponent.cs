using Velmarin.Game.Foundation;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.SlotFeatures;

namespace Velmarin.Game.SlotFeatures;

/// <summary>Shows what a progressive jackpot is worth at a machine and a bet, and counts along with it.</summary>
public sealed class JackpotCounterComponent : Component
{
    private const float UPDATE_TIME = 1;
    private const int StepsBehind = 10; // a counter that appears begins so far below, and catches up
    private const double GreatChange = 0.1;

    private string? m_JackpotId;
    private string m_slotId = "";
    private long m_bet;
    private float m_CurrentTime = UPDATE_TIME;

    public required TextHelper _JackPotText { get; init; }

    private double Amount => JackpotManazer.Instance.GetJackpot(m_JackpotId!, m_slotId, m_bet);

    /// <summary>Until then it shows nothing.</summary>
    public void SetJackpotId(string jackpotId, string slotId, long bet)
    {
        var isFirst = m_JackpotId is null;
        (m_JackpotId, m_slotId, m_bet) = (jackpotId, slotId, bet);
        if (isFirst && ActiveAndEnabled)
            Begin(); // else it would count up from nothing
    }

    /// <summary>Catches up after a great change, which another bet brings; true when it was one.</summary>
    public bool TrySpeedRefresh()
    {
        var amount = (long)Amount;
        if (Math.Abs(1 - (double)_JackPotText._currentNumber / amount) < GreatChange)
            return false;
        _JackPotText._OverrideDurationUpdate = false;
        _JackPotText.SetNumberWithAnimation(amount, UPDATE_TIME);
        CallBackManager.Instance.AddCallBack(2 * UPDATE_TIME, Calm);
        return true;
    }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        if (m_JackpotId is not null)
            Begin();
    }

    protected override void Step()
    {
        base.Step();
        if (m_JackpotId is null)
            return;
        m_CurrentTime -= (float)World.Current.Clock.Delta;
        if (m_CurrentTime >= 0)
            return;
        m_CurrentTime = UPDATE_TIME;
        _JackPotText.SetNumberWithAnimation((long)Amount, UPDATE_TIME);
    }

    private void Begin()
    {
        var definition = JackpotManazer.Instance.GetJackpotDefinition(m_JackpotId!);
        _JackPotText.SetNumber((long)(Amount - StepsBehind * definition._UpdateValue * m_bet));
        _JackPotText.SetNumberWithAnimation((long)Amount, 2 * definition._UpdateTime);
    }

    private void Calm() => _JackPotText._OverrideDurationUpdate = true;
}
