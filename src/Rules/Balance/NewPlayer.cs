/*
 * Writes the starting stamp, balances and purchase tier into a profile and fills the hit points of
 * one feature game. The values come from AllDefinitions, and a second call would overwrite what
 * the player has gathered.
 */
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;

namespace Velmarin.Rules.Balance;

/// <summary>What a player begins with.</summary>
public static class NewPlayer
{
    public static void FirstTimeSetup(this UserProfileVo profile)
    {
        profile.FirstTimeStartNew = new SerializableDateTime(World.Current.Clock.LocalNow);
        profile.ExtraCurrency1 = AllDefinitions.Onboarding.START_GEMS;
        profile.SoftCurrency = AllDefinitions.Onboarding.START_CREDIT;
        profile.ImpressionsToDecreasePurchaseTier = AllDefinitions.InAppPurchases.IMPRESSSIONS_PURCHASE_TIER_DECREASE;
        profile.PlayerPurchaseTier = AllDefinitions.InAppPurchases.DEFAULT_PURCHASE_TIER;
        // Find gives null when the list lacks this machine; the pattern then fails and no entry is
        // added.
        if (profile.DevilFeatureGames.Find(game => game.SlotId == "SlotDefDevilNew") is { } duel)
            duel.HPCurrent = AllDefinitions.DevilSlot.DEVIL_SLOT_DEVIL_HP_MAX;
    }
}
