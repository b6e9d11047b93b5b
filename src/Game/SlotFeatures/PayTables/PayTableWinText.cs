using Velmarin.Rules.Foundation;
using Velmarin.Rules.Slots;

namespace Velmarin.Game.SlotFeatures;

/// <summary>One pay of a pay table.</summary>
public sealed class PayTableWinText : Component
{
    public required Label CoinsText { get; init; }

    /// <summary>What the machine pays, in bets.</summary>
    public required float Multiplier { get; init; }

    public void SetValues(long bet, float multiplier) => CoinsText.Text = StringHelper.FormatCurrency(BetShare.Coins(bet, multiplier), true);
}
