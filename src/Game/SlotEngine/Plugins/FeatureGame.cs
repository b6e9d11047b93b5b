using Velmarin.Rules.Slots;

namespace Velmarin.Game.SlotEngine;

/// <summary>
/// The base of a machine's feature game: free spins, bonuses, duels. The engine makes it from the machine's template and
/// calls its hooks once in each spin cycle, whether the feature runs or not.
/// </summary>
public abstract class FeatureGame : Component
{
    /// <summary>Set before <see cref="OnInit"/>.</summary>
    protected MasterEngine engine { get; private set; } = null!;

    /// <summary>Replaces the machine's sounds while the feature is active.</summary>
    public FeatureAudioData? Audio { get; set; }

    /// <summary>The cycle goes on once it is set. The engine never clears it: a feature that needs time does so in <see cref="OnEnter"/>.</summary>
    public bool CanContinue { get; set; }

    /// <summary>A feature runs: its <see cref="GetPrototype"/> decides the spins.</summary>
    public bool IsActive { get; set; }

    /// <summary>Asked before a bet is charged: false refuses the spin.</summary>
    public virtual bool CanSpin => true;

    /// <summary>Whether a bet that the player chooses here counts for other machines too.</summary>
    public virtual bool KeepsChosenBet => true;

    /// <inheritdoc cref="Collecting.IsOwing"/>
    public virtual bool IsOwing => false;

    public void Init(MasterEngine masterEngine)
    {
        engine = masterEngine;
        OnInit();
    }

    public void Enter() => OnEnter();
    public void Exit() => OnExit();
    public void Deinit() => OnDeinit();
    public void SpinPressed() => OnSpinPressed();

    /// <summary>Once, before the first spin.</summary>
    public virtual void OnInit()
    {
    }

    /// <inheritdoc cref="Collecting.Resume"/>
    public virtual IEnumerator<Wait> Resume()
    {
        yield break;
    }

    /// <summary>After the spin's wins were shown.</summary>
    public virtual void OnEnter()
    {
    }

    public virtual void OnExit()
    {
    }

    /// <summary>The machine closes: undoes what <see cref="OnInit"/> did.</summary>
    public virtual void OnDeinit()
    {
    }

    /// <summary>The spin button, between <see cref="OnEnter"/> and <see cref="OnExit"/>.</summary>
    public virtual void OnSpinPressed()
    {
    }

    /// <summary>The outcome that starts the feature, for a negative draw of the machine's tables; none plays a losing spin.</summary>
    public virtual WinPrototypeVo? GetStartPrototype(float multiplier)
    {
        World.Current.Log.Warning($"{GetType().Name} starts with {multiplier}");
        var outcomes = engine.SlotData.WinPrototypes.FindAll(outcome => WinMultiplier.Same(outcome.BetWinMultiplier, multiplier));
        return outcomes.Count > 0 ? outcomes[World.Current.Random.Int(0, outcomes.Count)] : null;
    }

    /// <inheritdoc cref="Collecting.OnDrawn"/>
    /// <remarks>A feature that stored outcomes start decides here what it brings, and promises it.</remarks>
    public virtual void OnDrawn(WinPrototypeVo outcome)
    {
    }

    /// <summary>May rewrite what the reels show in this spin; the answer is used from then on.</summary>
    public virtual CylinderSetup[] SolveCylinderSetups(CylinderSetup[] setups) => setups;

    /// <summary>The next spin's outcome, asked only while the feature is active.</summary>
    public virtual WinPrototypeVo? GetPrototype() => null;
}
