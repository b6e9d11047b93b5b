using Velmarin.Rules.Balance;
using Velmarin.Rules.Events;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;

namespace Velmarin.Rules.Store;

/// <summary>
/// The VIP programme: all that a player ever spent decides his tier, the tier multiplies his rewards, and each tier that he
/// reaches brings a reward once.
/// </summary>
public sealed class VipService : IService
{
    /// <summary>None before the services start.</summary>
    public static VipService? Instance => World.Current.Peek<VipService>();

    /// <summary>In the order in which they are shown.</summary>
    public VipModificator[] BonusModificators { get; } =
    [
        new ShopVipModificator(), new BuildingsVipModificator(), new LevelUpVipModificator(), new OneTimeVipModificator(), new WheelMultiplierVipModificator(),
    ];

    /// <summary>From the lowest.</summary>
    public VipTier[] VipTiers { get; } = [.. VipTierTable.All];

    public int SelectedTierIndex { get; private set; }

    /// <summary>In whole units of currency: each price counts rounded up.</summary>
    public int TotalSpend { get; private set; }

    /// <summary>The reward of a reached tier is to be shown, after so many seconds.</summary>
    public Signal<float> SIGNAL_TIER_UP { get; } = new();

    private static VipDataVO Data => PlayerProfile.Current.VipServiceData ??= new();

    /// <summary>The last tier whose reward was taken; a damaged record may name one that isn't there.</summary>
    private int LastClaimedIndex => Math.Clamp(Data.LastClaimedIndex, 0, VipTiers.Length - 1);

    public void Initialize(IGameContext context)
    {
        World.Current.Set(this);
        _ = Data; // a new player's record
        var modificators = context.Services.Get<ModificatorService>();
        modificators.Register(new VipPointsModificator());
        Messages<BoughtGameProductVO>.Subscribe(ChannelID.IAP_PURCHASE, OnProductPurchase);
        foreach (var modificator in BonusModificators)
            modificators.Register(modificator);
        RecountAndSetStats();
    }

    /// <summary>Finds the tier from the purchases, and lets the bonuses follow it.</summary>
    public int RecountAndSetStats()
    {
        TotalSpend = 0;
        foreach (var bought in PlayerProfile.Current.ProductsOwnedList)
            TotalSpend += (int)MathF.Ceiling((float)bought.BasePrice);
        SelectedTierIndex = 0;
        while (SelectedTierIndex < VipTiers.Length - 1 && TotalSpend >= VipTiers[SelectedTierIndex + 1].PriceCumulative)
            SelectedTierIndex++;
        foreach (var modificator in BonusModificators)
            modificator.Init(GetCurrentTier());
        return SelectedTierIndex;
    }

    public VipTier GetCurrentTier() => VipTiers[SelectedTierIndex];

    /// <summary>The last tier is followed by itself.</summary>
    public VipTier GetNextTier() => VipTiers[Math.Min(SelectedTierIndex + 1, VipTiers.Length - 1)];

    public int GetVipStatusIndex() => IndexOf(GetCurrentTier());

    /// <summary>-1 for a tier that isn't there.</summary>
    public int IndexOf(VipTier tier) => Array.IndexOf(VipTiers, tier);

    /// <summary>Where a strip that has room for so many tiers begins, so that the player's own and some higher ones are in it.</summary>
    public int GetFirstTierOfStrip(int places) => GetFirstTierOfStrip(places, VipTiers.Length, SelectedTierIndex);

    internal static int GetFirstTierOfStrip(int places, int tiers, int own)
    {
        var last = Math.Max(0, tiers - places);
        var first = Math.Min(own, last);
        return first <= MathF.Ceiling(last / 1.5f) ? Math.Max(0, first - 2) : first;
    }

    public bool CanClaimNewTierReward() => LastClaimedIndex < SelectedTierIndex;

    /// <summary>The tier whose reward was taken last.</summary>
    public VipTier GetTierToClaimReward() => VipTiers[LastClaimedIndex];

    /// <summary>The tier whose reward comes next.</summary>
    public VipTier GetTierAfterClaim() => VipTiers[Math.Min(LastClaimedIndex + 1, VipTiers.Length - 1)];

    /// <summary>The coins of the tier whose reward comes next.</summary>
    public long GetNewTierReward()
    {
        var oneTime = BonusModificators.OfType<OneTimeVipModificator>().First();
        var credits = oneTime.Credits5UsdIAPValue;
        oneTime.Calculate(ref credits, GetTierAfterClaim());
        return credits;
    }

    /// <summary>The next tier's reward is taken: whoever pays it asks <see cref="CanClaimNewTierReward"/> first.</summary>
    public void ClaimNewTierReward()
    {
        Data.LastClaimedIndex = Math.Min(LastClaimedIndex + 1, VipTiers.Length - 1);
        PlayerProfile.MarkChanged();
    }

    /// <summary>The table of tiers was opened: reports of purchases tell how long ago.</summary>
    public void RecordTableOpened()
    {
        Data.LastOpenVipTablePopupTicks = World.Current.Clock.LocalNow.Ticks;
        PlayerProfile.MarkChanged();
    }

    public void ShowTierUpPopup(float delay) => SIGNAL_TIER_UP.Dispatch(delay);

    // The purchase is in the profile already. Rewards that wait to be taken go on waiting.
    private void OnProductPurchase(BoughtGameProductVO bought)
    {
        var before = SelectedTierIndex;
        if (RecountAndSetStats() != before)
            Messages.Publish(ChannelID.VIP_TIER_CHANGED);
    }
}
