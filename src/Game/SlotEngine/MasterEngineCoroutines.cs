namespace Velmarin.Game.SlotEngine;

/// <summary>Carries every waiting routine of a machine: they end with its object when the machine closes.</summary>
public sealed class MasterEngineCoroutines : Component;
