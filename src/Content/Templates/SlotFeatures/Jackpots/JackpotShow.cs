/*
 * Connects the events of a SizzlingJackpotCollecting to the shade over the reels and to two
 * sounds, once, when the component first becomes active.
 */
using Velmarin.Game.SlotEngine;
using Velmarin.Game.SlotFeatures;
using Velmarin.Game.Sounds;

namespace Velmarin.Content;

/// <summary>Darkens the reels around a jackpot symbol, and lets it and its container be heard.</summary>
public sealed class JackpotShow : Component
{
    public const string SymbolSound = "jackpot-symbol";
    public const string BreakSound = "jackpot-breaks";

    public required SizzlingJackpotCollecting Collecting { get; init; }

    protected override void HandleFirstActive()
    {
        base.HandleFirstActive();
        // Looked up a single time and kept by the handler below: without an engine or a shade at
        // this moment, lighting up later changes nothing.
        var shade = MasterEngine.Instance?.Object.GetInChildren<WinShade>();
        Collecting.OnLit.Add(isLit => shade?.IsForced = isLit);
        Collecting.OnBreak.Add(() => SoundModelNew.Instance?.Play(BreakSound));
        foreach (var container in (ReadOnlySpan<JackpotContainer>)[Collecting._JackpotMinorContainer, Collecting._JackpotMajorContainer, Collecting._JackpotGrandContainer])
            container.Filled.Add(() => SoundModelNew.Instance?.Play(SymbolSound));
    }
}
