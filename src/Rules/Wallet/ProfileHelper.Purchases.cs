using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;

namespace Velmarin.Rules.Wallet;

// The purchase tier: how dear the offers are that a player sees.
public static partial class ProfileHelper
{
    public static int GetCurrentPurchaseTier() => Profile.PlayerPurchaseTier;

    /// <summary>The player saw an offer. Many in a row without a purchase make the next ones cheaper.</summary>
    public static void AddImpressionBuySomething()
    {
        var catalogue = AllDefinitions.InAppPurchases;
        var pause = catalogue.IMPRESSSIONS_PURCHASE_TIER_DECREASE;
        Profile.ImpressionBuySomethingCounter++;
        Profile.ImpressionsToDecreasePurchaseTier--;
        var atLastPurchase = Profile.ProductsOwnedList.LastOrDefault()?.ImpressionBuySomethingNumber ?? 0;
        if (Profile.ImpressionBuySomethingCounter - atLastPurchase >= pause && Profile.ImpressionsToDecreasePurchaseTier < 1)
        {
            Profile.ImpressionsToDecreasePurchaseTier = pause;
            Profile.PlayerPurchaseTier = (int)MathF.Round(catalogue.PURCHASE_TIER_DECREASE_PERCENT_MAX * Profile.PlayerPurchaseTier);
        }

        PlayerProfile.MarkChanged();
    }
}
