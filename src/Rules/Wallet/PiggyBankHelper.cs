using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;

namespace Velmarin.Rules.Wallet;

/// <summary>
/// Every paid spin puts a share of its bet into the piggy bank; who buys the piggy or watches an advert gets all that is
/// inside. A full one that rests for hours grows to its next size.
/// </summary>
public static class PiggyBankHelper
{
    public const string PIGGY_LEVEL_UP_TIMER_ID = "PIGGY_LEVEL_UP_TIMER_ID";

    /// <summary>The piggy was full after a spin; the machine clears it when it shows the offer.</summary>
    public static bool _isWaitingToShowOffer
    {
        get => Run.IsWaitingToShowOffer;
        set => Run.IsWaitingToShowOffer = value;
    }

    /// <summary>A spin has put something in, or a new piggy has begun.</summary>
    public static Signal SIGNAL_FILLED => Run.Filled;
    public static Signal SIGNAL_FULL => Run.Full;

    /// <summary>Its coins are paid: how many, and which piggy it was.</summary>
    public static Signal<long, int> SIGNAL_BROKEN => Run.Broken;

    private static UserProfileVo Profile => PlayerProfile.Current;
    private static State Run => World.Current.Get<State>();

    /// <summary>The coins that one unit of a piggy's size stands for.</summary>
    private static long Unit =>
        LevelProgressIntervalVo.GetIntervalValueByPlayerLevel(Profile.PlayerLevel, AllDefinitions.Economy.GetPiggyLevelIntervals());

    /// <summary>The present size. A piggy that has rested long enough grows here.</summary>
    public static PiggyDefinition GetCurrentPiggyDefinition()
    {
        if (Profile.CurrentPiggydefinition?.IsDefinedCorrectly() != true)
            RegenPiggyDefinition();
        if (TimeManager.Instance.IsExpired(PIGGY_LEVEL_UP_TIMER_ID))
        {
            TimeManager.Instance.RemoveTimer(PIGGY_LEVEL_UP_TIMER_ID);
            PiggyLevelUp();
        }

        return Profile.CurrentPiggydefinition!;
    }

    /// <summary>A new piggy in its smallest size, of the product that the player is offered.</summary>
    public static void RegenPiggyDefinition()
    {
        var product = PurchaseHelper.GetActualPiggyProducts()[0].GameProductId;
        Profile.CurrentPiggydefinition = GetSizes(product).First();
        PlayerProfile.MarkChanged();
    }

    /// <summary>The largest size stays.</summary>
    public static void PiggyLevelUp()
    {
        var current = Profile.CurrentPiggydefinition!;
        if (GetSizes(current.GameProductId).FirstOrDefault(size => size.PiggyLevel > current.PiggyLevel) is not { } next)
            return;
        Profile.CurrentPiggydefinition = next;
        PlayerProfile.MarkChanged();
    }

    /// <summary>The coins inside, at least what its size starts with; for who breaks it with the booster.</summary>
    public static long GetCreditsInPiggy(bool isPurchase)
    {
        var start = GetCurrentPiggyDefinition().StartCredits * Unit;
        if (Profile.CreditsInPiggyBank < start)
        {
            Profile.CreditsInPiggyBank = start;
            PlayerProfile.MarkChanged();
        }

        var credits = Profile.CreditsInPiggyBank;
        if (isPurchase)
            CaclulateModificator(ref credits);
        return credits;
    }

    public static void CaclulateModificator(ref long credits) => ProfileHelper.GetBooster<PiggyDoubleCollectModificator>()?.Calculate(ref credits);

    public static bool IsPiggyBankFull() => GetCreditsInPiggy(isPurchase: false) >= GetCurrentPiggyDefinition().CapCredits * Unit;

    /// <summary>Puts a spin's share in; the bet of a free spin is 0.</summary>
    public static void AddCreditsToPiggy(long betCredits)
    {
        var fill = GetFill(GetCurrentPiggyDefinition(), Unit, GetCreditsInPiggy(isPurchase: false), betCredits);
        ProfileHelper.GetBooster<PiggyFasterFillModificator>()?.Calculate(ref fill); // may pass the cap
        if (fill >= 1)
        {
            StopRest();
            Profile.CreditsInPiggyBank += fill;
            Profile.CreditsInPiggyBankCount++;
            PlayerProfile.MarkChanged();
            SIGNAL_FILLED.Dispatch();
            if (!IsPiggyBankFull())
                return;
            _isWaitingToShowOffer = true;
        }

        if (IsPiggyBankFull())
            ActivateSleepingPig();
    }

    /// <summary>A full piggy begins its rest.</summary>
    public static void ActivateSleepingPig()
    {
        var rest = GetCurrentPiggyDefinition().TimeToLevelUpAfterCapSecs;
        if (rest > 0 && !TimeManager.Instance.IsExist(PIGGY_LEVEL_UP_TIMER_ID))
            TimeManager.Instance.CreateTimer(PIGGY_LEVEL_UP_TIMER_ID, rest);
        SIGNAL_FULL.Dispatch();
    }

    /// <summary>From 0 on, which piggy the player has: it decides the looks.</summary>
    public static int GetPiggyIndexDefinition() => GetCurrentPiggyDefinition().GameProductId switch
    {
        GameProductIds.PIGGY_BANK_BREAK2 => 1,
        GameProductIds.PIGGY_BANK_BREAK3 => 2,
        GameProductIds.PIGGY_BANK_BREAK4 => 3,
        _ => 0,
    };

    /// <summary>Pays the piggy out, and begins a new one. The buyer stores it together with his purchase.</summary>
    public static void BreakPiggy(long totalCredits)
    {
        var index = Empty();
        ProfileHelper.AddSoftCurrency(totalCredits, CurrencyDispatcher.SHOP_CREDITS);
        TellBroken(totalCredits, index);
    }

    /// <summary>Answers what breaking it brings now. An advert brings that, whatever booster ends while it is watched.</summary>
    public static long Promise() => Run.Promised = GetCreditsInPiggy(isPurchase: true);

    /// <summary>Pays what was promised last, for a watched advert: it is stored before anything is seen of it.</summary>
    public static void BreakPiggyFree()
    {
        var totalCredits = Run.Promised;
        if (totalCredits == 0)
            return; // that piggy was bought meanwhile
        var index = Empty();
        ProfileHelper.SettleCoins(totalCredits, CurrencyDispatcher.SHOP_CREDITS, coinsFly: false);
        TellBroken(totalCredits, index);
    }

    // Before the coins come: whoever hears of them may store the profile, and then both must have happened.
    private static int Empty()
    {
        var index = GetPiggyIndexDefinition();
        StopRest();
        Profile.CreditsInPiggyBank = 0;
        Profile.CreditsInPiggyBankCount = 0;
        Run.Promised = 0;
        RegenPiggyDefinition();
        _isWaitingToShowOffer = false;
        return index;
    }

    private static void TellBroken(long totalCredits, int index)
    {
        SIGNAL_FILLED.Dispatch();
        SIGNAL_BROKEN.Dispatch(totalCredits, index);
        Messages.Publish(ChannelID.PIGGY_BREAK);
    }

    private static void StopRest()
    {
        if (TimeManager.Instance.IsExist(PIGGY_LEVEL_UP_TIMER_ID))
            TimeManager.Instance.RemoveTimer(PIGGY_LEVEL_UP_TIMER_ID);
    }

    private static IEnumerable<PiggyDefinition> GetSizes(string? gameProductId) =>
        AllDefinitions.InAppPurchases.GetPiggyDefinitions().Where(size => size.GameProductId == gameProductId).OrderBy(size => size.PiggyLevel);

    /// <summary>The share falls evenly from the empty to the full piggy. Each step is rounded to single precision.</summary>
    internal static long GetFill(PiggyDefinition size, long unit, long inside, long bet)
    {
        float distance = (size.CapCredits - size.StartCredits) * unit;
        var intercept = (size.StartPercent * size.CapCredits * unit - size.CapPercent * size.StartCredits * unit) / distance;
        var slope = (size.CapPercent - size.StartPercent) / distance;
        return Math.Min((long)((slope * inside + intercept) * bet), size.CapCredits * unit - inside);
    }

    private sealed class State
    {
        public bool IsWaitingToShowOffer { get; set; }
        public long Promised { get; set; }
        public Signal Filled { get; } = new();
        public Signal Full { get; } = new();
        public Signal<long, int> Broken { get; } = new();
    }
}
