namespace Velmarin.Game.SlotEngine;

/// <summary>The states of a machine, in the order in which a spin passes them.</summary>
public enum SpinState
{
    Start,
    Spinning,
    Collecting,
    WinProcessing,
    FeatureGame,
    Claim,
    End,
}
