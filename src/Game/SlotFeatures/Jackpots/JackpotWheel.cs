using Velmarin.Game.Sounds;
using Velmarin.Game.Wheels;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;

namespace Velmarin.Game.SlotFeatures;

/// <summary>A jackpot's wheel of 24 fields.</summary>
public sealed class JackpotWheel : WheelEngine
{
    /// <summary>The fields in use, by rising id.</summary>
    public List<JackpotWheelDefinition> _DefitionList { get; set; } = [];

    /// <summary>The field that an earlier start of this wheel has drawn; 0 leaves it to chance.</summary>
    public int SettledId { get; set; }

    public override void Spin()
    {
        SoundModelNew.Instance?.Play(SoundIds.WheelStarts);
        base.Spin();
    }

    public override int GetRandomId() => SettledId > 0
        ? SettledId
        : Randomizer.RandomWithProbability([.. _DefitionList.Select(field => new ProbabilityItem<int>(field._Probability, field._Id))]).Value;
}
