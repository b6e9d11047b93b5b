using Velmarin.Rules.Foundation;
using Velmarin.Rules.SlotFeatures;

namespace Velmarin.Game.SlotFeatures;

/// <summary>The chip runner's pays, and the prizes of its wheel.</summary>
public sealed class PayTableChipRunner : PayTable
{
    /// <summary>One for each field of the wheel.</summary>
    public required Label[] KolesoTexts { get; init; }

    public override void Init(string levelId)
    {
        base.Init(levelId);
        for (var i = 0; i < KolesoTexts.Length; i++)
            KolesoTexts[i].Text = "$" + StringHelper.FormatNumberToShortString(Bet * BonusWheel.Multipliers[i]);
    }
}
