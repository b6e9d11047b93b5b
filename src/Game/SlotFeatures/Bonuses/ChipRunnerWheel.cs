using Velmarin.Game.Wheels;
using Velmarin.Rules.SlotFeatures;

namespace Velmarin.Game.SlotFeatures;

/// <summary>Turns to a field that is known before. Its ids are the places of the prizes.</summary>
public sealed class ChipRunnerWheel : WheelEngine
{
    private const int Turns = 4;
    private const float SecondsOfField = 0.1f;

    public int Field { get; set; }

    public override int GetRandomId() => Field;

    protected override void HandleCreated()
    {
        base.HandleCreated();
        var count = BonusWheel.Multipliers.Count;
        SetSettings([.. Enumerable.Range(0, count)], Turns, SecondsOfField * count / 360, Ease.OutCubic);
    }
}
