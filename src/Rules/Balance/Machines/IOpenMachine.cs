namespace Velmarin.Rules.Balance;

/// <summary>The open machine for whoever stands below the slot engine; all others ask the engine itself.</summary>
public interface IOpenMachine
{
    /// <summary>None in the lobby.</summary>
    static IOpenMachine? Instance => World.Current.Peek<IOpenMachine>();

    SlotsDefinition SlotsDefinition { get; }
    long Bet { get; }

    /// <summary>The player has pressed minus or plus.</summary>
    Signal OnBetStep { get; }

    /// <summary>A press of the spin button, or of whatever stands for it.</summary>
    void SpinButtonClick();
    void StopAutoSpin();

    /// <summary>The reels turn, or a win is shown.</summary>
    bool IsBusy();
}
