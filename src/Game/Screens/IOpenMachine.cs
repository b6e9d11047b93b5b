namespace Velmarin.Game.Screens;

/// <summary>The open machine for bars and windows that don't know the slot engine.</summary>
public interface IOpenMachine
{
    string SlotId { get; }
    long Bet { get; }

    /// <summary>The player has pressed minus or plus.</summary>
    Signal OnBetStep { get; }

    /// <summary>A press of the spin button, or of whatever stands for it.</summary>
    void SpinButtonClick();
    void StartAutoSpin();
    void StopAutoSpin();

    /// <summary>The reels turn, or a win is shown.</summary>
    bool IsBusy();
}

public static class OpenMachine
{
    /// <summary>None in the lobby.</summary>
    public static IOpenMachine? Instance => World.Current.Peek<IOpenMachine>();
}
