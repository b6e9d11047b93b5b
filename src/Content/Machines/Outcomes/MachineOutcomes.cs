/*
 * Holds a machine's outcomes split by result and by time, and joins them on demand: Wins and
 * Losers chain the opening list before the later one without copying, while Files pairs each list
 * with its stored name so that a check can say where a bad outcome lies.
 */
using Velmarin.Rules.Slots;

namespace Velmarin.Content;

/// <summary>The four stored lists of a machine: two for its opening, two that follow.</summary>
public sealed record MachineOutcomes(
    List<WinPrototypeVo> WinData, List<WinPrototypeVo> LoseData, List<WinPrototypeVo> WinDataToLoad, List<WinPrototypeVo> LoseDataToLoad)
{
    public IEnumerable<WinPrototypeVo> Wins => WinData.Concat(WinDataToLoad);
    public IEnumerable<WinPrototypeVo> Losers => LoseData.Concat(LoseDataToLoad);

    public IEnumerable<(string File, List<WinPrototypeVo> Outcomes)> Files =>
    [
        (WinPrototypes.WinData, WinData),
        (WinPrototypes.LoseData, LoseData),
        (WinPrototypes.WinDataToLoad, WinDataToLoad),
        (WinPrototypes.LoseDataToLoad, LoseDataToLoad),
    ];
}
