using Velmarin.Rules.Slots;

namespace Velmarin.Game.SlotEngine;

/// <summary>The base of what a machine collects over many spins: symbols, lines, jackpots.</summary>
public abstract class Collecting : Component
{
    /// <summary>Set before <see cref="OnInit"/>.</summary>
    protected MasterEngine engine { get; private set; } = null!;

    /// <summary>The cycle goes on once it is set; cleared before each <see cref="OnEnter"/>.</summary>
    public bool CanContinue { get; set; }

    public void Init(MasterEngine masterEngine)
    {
        engine = masterEngine;
        OnInit();
    }

    public void Enter()
    {
        CanContinue = false;
        OnEnter();
    }

    public void Exit() => OnExit();
    public void Deinit() => OnDeinit();

    /// <summary>Once, before the first spin and before the feature game.</summary>
    public virtual void OnInit()
    {
    }

    /// <summary>The reels have stopped, the wins aren't counted yet: shows what the spin has collected.</summary>
    public virtual void OnEnter()
    {
    }

    public virtual void OnExit()
    {
    }

    public virtual void OnSpinPressed()
    {
    }

    /// <summary>The machine closes: undoes what <see cref="OnInit"/> did.</summary>
    public virtual void OnDeinit()
    {
    }

    /// <summary>Something was won and left behind.</summary>
    public virtual bool IsOwing => false;

    /// <summary>Gives what is owed. The machine has just opened, and no spin begins before it ends.</summary>
    public virtual IEnumerator<Wait> Resume()
    {
        yield break;
    }

    /// <summary>The next spin's outcome; none leaves it to the machine's tables.</summary>
    public virtual WinPrototypeVo? GetPrototype() => null;

    /// <summary>
    /// The spin will show this outcome. What it collects belongs to the player from now on and is recorded here, in the frame of
    /// the bet and the expected win: whichever way the game ends, the whole spin counts or none of it.
    /// </summary>
    public virtual void OnDrawn(WinPrototypeVo outcome)
    {
    }

    /// <summary>May rewrite what the reels show in this spin; the answer is used from then on.</summary>
    public virtual CylinderSetup[] SolveCylinderSetup(CylinderSetup[] setups) => setups;
}
