/*
 * Sets up a player over StoreRun and plays the screens for SpecialOfferManager. The manager learns
 * from the switches whether something is in the way and opens popups through Show, which records
 * them in Shown; Close hands the player's answer back. Tests fix the chances with Draw before a
 * moment and read the resulting pauses from Timers.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.City;
using Velmarin.Rules.Events;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Store;
using Velmarin.Rules.Wheels;

namespace Velmarin.Rules.Tests.Store;

/// <summary>A player before screens that only note what they are to show. The free wheel was turned, the day's event is known.</summary>
internal sealed class OfferRun : IOfferScreens, IGameContext, IDisposable
{
    private readonly StoreRun run = new();

    public OfferRun()
    {
        Services = new ServiceManager(this);
        Services.Initialize([new GameEventService(), new LiveOpsService(), new ModificatorService(), new VipService()]);
        // The day's event and the free wheel would otherwise bring popups of their own; tests that
        // need them bring them back.
        GameEventService.Instance!.SetEventAsAnnounced(GameEventService.Instance.GetUnannouncedEvent()!.EventID);
        CityRecord.Start();
        LuckySpin.Start();
        LuckySpin.Take();
        // Comes by signal rather than through Show, so it leaves IsPopupOpen as it is.
        VipService.Instance!.SIGNAL_TIER_UP.Add(_ => Shown.Add(ScreenPaths.VipTierUp));
        Profile.SessionCounter = 5;
        Offers.Screens = this;
    }

    public Driver Driver => run.Driver;
    public IServiceManager Services { get; }
    public List<string> Shown { get; } = [];
    public static SpecialOfferManager Offers => SpecialOfferManager.Instance;
    public static UserProfileVo Profile => PlayerProfile.Current;

    public string? Screen { get; set; } = ScreenPaths.Lobby;
    public bool IsTutorialRunning { get; set; }
    public bool IsPopupOpen { get; set; }
    public bool AreReelsTurning { get; set; }
    public bool HasPromo { get; set; }
    public bool HasUpdate { get; set; }
    public bool HasUpdateReward { get; set; }

    /// <summary>Chances drawn next are met, or missed; those after so many draws the other way round.</summary>
    public void Draw(bool isLucky, int draws = 6)
    {
        var random = Driver.World.Random;
        // Searches for the first seed whose six draws fit; values from 0.33 to 0.5 fit neither
        // way. With isLucky and draws 1, the first is below 0.33 and the other five are above 0.5.
        for (ulong seed = 0; ; seed++)
        {
            random.Reseed(seed);
            if (Enumerable.Range(0, 6).All(draw => random.Value() is var value && (isLucky == draw < draws ? value < 0.33 : value > 0.5)))
            {
                // The search has used up draws, so the seed is set again to start from its first.
                random.Reseed(seed);
                return;
            }
        }
    }

    /// <summary>The pauses and countdowns that run, with their hours: "specialOffer 12".</summary>
    public static string Timers() => string.Join(", ", TimeManager.Instance.GetRunningIds()
        .Where(timer => timer._Id!.StartsWith("SpecialOffer", StringComparison.Ordinal) || timer._Id.StartsWith("liveOp_", StringComparison.Ordinal))
        .Select(timer => FormattableString.Invariant(
            $"{timer._Id!.Replace("SpecialOfferSaveTimeID_", "").Replace("SpecialOfferTimeGroupID_", "group ").Replace("SpecialOfferTimerID_", "countdown ")} {timer._Duration / 3600:0.##}")));

    public void Close(string path, bool all = false)
    {
        // Cleared first, because closing can bring the next popup, and Show refuses to open over
        // another.
        IsPopupOpen = false;
        Offers.ClosePopUp(path, all);
    }

    public bool Exists(string path) => true;

    public void Show(string path)
    {
        Assert.False(IsPopupOpen, $"{path} over another popup");
        Assert.False(AreReelsTurning, $"{path} over turning reels");
        IsPopupOpen = true;
        Shown.Add(path);
    }

    public void ShowNewMachines(List<SlotsDefinition> machines) => Show(ScreenPaths.NewMachine);

    public void StopAutoSpin()
    {
    }

    public bool CanShowCrossPromo() => HasPromo;

    public bool TryToGetPromoReward() => false;

    public bool TryToShowUpdate() => HasUpdate;

    public bool TryToShowUpdateReward() => HasUpdateReward;

    public bool IsJokerFriendFree() => false;

    public void Dispose() => run.Dispose();
}
