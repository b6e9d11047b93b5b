using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;

namespace Velmarin.Game.SlotFeatures;

/// <summary>The tigers machine's pays, its jackpot and how far the eyes for it are collected.</summary>
public sealed class PayTableTigers : PayTable
{
    private const string SlotId = "SlotDefTigersNew";

    public required Label JackPotText { get; init; }
    public required Label JackPotCounterText { get; init; }

    public override void Init(string levelId)
    {
        base.Init(levelId);
        var record = PlayerProfile.Current.TigersCollectings.Find(record => record.SlotId == SlotId); // none before the machine's first opening
        JackPotText.Text = StringHelper.FormatCurrency(record?.Jackpot ?? 0, true);
        JackPotCounterText.Text = $"{record?.JackpotCounter ?? 0}/20";
    }
}
