/*
 * Maps command names to functions that take one text and return a message. GetKey and GetParameter
 * split a line into the name to look up in All and the text to pass on. The level, currency and
 * time commands go through Change, which runs the change and then stores the profile; the others
 * use their own helper or only answer. What they change lives in the profile, the game model, the
 * timers and local storage, not here.
 */
using System.Globalization;
using Velmarin.Game.Player;
using Velmarin.Game.SystemPopups;
using Velmarin.Later.Foundation;
using Velmarin.Later.Services;
using Velmarin.Rules.Balance;
using Velmarin.Rules.City;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Gifts;
using Velmarin.Rules.Player;
using Velmarin.Rules.Services;
using Velmarin.Rules.Slots;
using Velmarin.Rules.Wallet;
using Velmarin.Rules.Wheels;

namespace Velmarin.Later.SystemPopups;

/// <summary>
/// What testers may do to their own player, by name. Each command takes one text and answers a message. Nothing in the
/// game calls them: a code that a player types must never reach this table.
/// </summary>
public static class TesterCommands
{
    /// <summary>
    /// Names must match exactly, case included, as the dictionary has its default comparer. Entries
    /// that ignore their text call it _. The codes entry reads All only when it is run, and by then
    /// the property has been set.
    /// </summary>
    public static IReadOnlyDictionary<string, Func<string, string>> All { get; } = new Dictionary<string, Func<string, string>>
    {
        ["setlevel"] = text => SetLevel(int.Parse(text, CultureInfo.InvariantCulture)),
        ["setcoins"] = text => Change($"Set Coins {text}", () => ProfileHelper.SetSoftCurrency(Number(text))),
        ["setcurrencies"] = text => Change($"Set Currencies {text}", () => AddCurrencies(Number(text))),
        ["showbrain"] = _ => $"Last Brain type: {(BrainScript.Instance.LastBrainType is >= 0 and var type ? type : "n/a")}",
        ["settime"] = text => Change($"Set Time {text}", () => TimeManager.Instance.SetAllRuningToTime(Number(text))),
        ["addtime"] = text => Change($"Set Time {text}", () => AddTime(Number(text))),
        ["clearme"] = _ => ClearMe(),
        ["removeme"] = _ => "Error - Implemented but need to be tester first!",
        ["notifme"] = _ => Notify(),
        ["debugads"] = _ => SwitchAdverts(),
        ["settester"] = _ => "settester!",
        ["adid"] = _ => $"AdvertisingId:{Profile.AdvertisingId}",
        ["setdebug"] = _ => SetDebug(),
        ["codes"] = _ => string.Join(' ', All!.Keys),
        [RewardLayerCode.Name] = RewardLayerCode.Run,
        ["showtestgroup"] = _ => $"Test Group: {Profile.TestGroup}",
    };

    private static UserProfileVo Profile => PlayerProfile.Current;

    /// <summary>The first word of a line.</summary>
    public static string GetKey(string key) => key.Split(' ')[0];

    /// <summary>The second word of a line.</summary>
    public static string GetParameter(string key) => key.Split(' ') is [_, var parameter, ..] ? parameter : "";

    /// <summary>
    /// The invariant culture makes the reading independent of the device's language. Empty text, as
    /// GetParameter gives for a missing word, throws, as do separators and values beyond a long.
    /// </summary>
    private static long Number(string text) => long.Parse(text, CultureInfo.InvariantCulture);

    /// <summary>
    /// If the change throws, nothing is stored and no message comes back. The message is built
    /// before the change runs, so it repeats the input and does not report the result.
    /// </summary>
    private static string Change(string message, Action change)
    {
        change();
        PlayerProfile.Store();
        return message;
    }

    /// <summary>
    /// The level goes into the profile and under its own key in local storage; the buildings are
    /// recounted last, when the new level is in place.
    /// </summary>
    private static string SetLevel(int level) => Change($"Set Level {level}", () =>
    {
        Profile.PlayerLevel = level;
        LocalStorage.Save(level, AllDefinitions.FACEBOOK_LOGIN_SKIP_LEVEL_ID);
        BuildingFactory.RecountCourcesBuilding();
    });

    private static void AddCurrencies(long value)
    {
        GiftBook.GiveToTester(1, value);
        GiftBook.GiveToTester(2, value);
        GiftBook.GiveToTester(0, value);
    }

    private static void AddTime(long seconds)
    {
        foreach (var timer in TimeManager.Instance.GetRunningIds())
            TimeManager.Instance.UpdateTimerIfRunning(timer._Id, seconds);
    }

    /// <summary>
    /// Does not go through Change, which would store the profile again right after it was cleared.
    /// Quitting comes last, so that storage and profile are cleared before it is asked for.
    /// </summary>
    private static string ClearMe()
    {
        LuckySpin.CancelNotification(); // their ids go with the state
        LocalStorage.ClearAllREFACTORING();
        UserModel.Instance.ClearProfile();
        World.Current.Quit();
        return "Profile Cleaning Completed";
    }

    private static string Notify()
    {
        var state = GameModel.Instance._GameState;
        var type = (NotificationWrapper.Types)World.Current.Random.Int(0, 4);
        // The counter is raised before it is used, so each test notification takes a new id. It is
        // part of the game state, hence the MarkChanged that follows.
        NotificationWrapper.Notification(10, "VELMARIN Slots", "Test!", ++state.LastNotificationDailyBonusId, type);
        GameModel.Instance.MarkChanged();
        return "test notification sent";
    }

    private static string SwitchAdverts()
    {
        // Without an AdsFrame nothing is switched and only the answer is given.
        AdsFrame.Instance?.Helpers.SwitchDebug();
        return "debug ads";
    }

    private static string SetDebug()
    {
        // Flips the mode and then reads it back, so the message shows what the model now holds.
        GameModel.Instance.SetDebugMode(!GameModel.Instance.IsDebugMode());
        return $"Success! Debug mode = {GameModel.Instance.IsDebugMode()}";
    }
}
