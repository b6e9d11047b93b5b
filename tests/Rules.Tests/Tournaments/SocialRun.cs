/*
 * Sets up the tournament rules over an EconomyRun and plays the part of their screens. SocialLogic
 * calls the screen methods, which merely set properties, and tests read those. In the other
 * direction, tests move the clock through Driver, which updates the logic each frame, or act as
 * the player with Join, Spin, Leave and the Close methods. The constructor sets level, machines
 * and event before it initialises the logic, which depends on them.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.Events;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Tests.Wallet;
using Velmarin.Rules.Tournaments;

namespace Velmarin.Rules.Tests.Tournaments;

/// <summary>A player before the tournaments, with screens that only remember what is on them.</summary>
internal sealed class SocialRun : IDisposable, ISocialScreens
{
    public const string Junior = SlotsFactory.SlotDefSocialJunior;
    public const string Novice = SlotsFactory.SlotDefSocialNovice;
    public const string Veteran = SlotsFactory.SlotDefSocialVeteran;
    public const string Expert = SlotsFactory.SlotDefSocialExpert;
    public const string Master = SlotsFactory.SlotDefSocialMaster;
    public const string Grandmaster = SlotsFactory.SlotDefSocialGrandmaster;

    private readonly EconomyRun economy;

    public SocialRun(TestFolder? folder = null, DateTime? now = null, bool isEventOn = true, int level = 0)
    {
        // A fixed time, so that runs start alike. A second run on the same folder should be given
        // a later one.
        economy = new(folder, now: now ?? new(2026, 3, 2, 12, 0, 0));
        if (level > 0)
            Profile.PlayerLevel = level;
        // The number is the level that opens the type: at level 50 Expert is open and Master isn't
        // yet.
        foreach (var (type, need) in new[] { (Grandmaster, 500), (Master, 200), (Expert, 50), (Veteran, 1), (Novice, 1), (Junior, 1) })
        {
            SlotsFactory.DefinitionsList.Add(new(
                type, type, "", "", "", "", need, SlotsDefinition.SIZE_2x4, CurrencyID.EXTRA_CURRENCY_1, ESlotCategory.Social, canPromo: false));
        }

        Event.Initialize(null!);
        Event.Init([]);
        SetEvent(isEventOn);
        Logic = new(this);
        Logic.Init();
        Driver.World.EachFrame.Add(Logic.Update);
    }

    public Driver Driver => economy.Driver;
    public LiveOpsService Event { get; } = new();
    public SocialLogic Logic { get; }
    public SocialData Data => Logic.Data;

    public TournamentClaim? Result { get; private set; }
    public bool IsSelectionOpen { get; private set; }
    public int OtherPopups { get; set; }
    /// <summary>
    /// The screens shown here count too, so a result over the choice makes two.
    /// </summary>
    public int OpenPopups => OtherPopups + (Result is null ? 0 : 1) + (IsSelectionOpen ? 1 : 0);
    public string? ShownMachine { get; set; }
    public bool IsIdle { get; set; } = true;

    private static UserProfileVo Profile => PlayerProfile.Current;

    /// <summary>
    /// Looks the type up each time. Once a tournament is replaced this gives the new one, so keep
    /// the returned controller to examine the old.
    /// </summary>
    public TournamentController this[string type] => Data.Find(type)!;

    public void SetEvent(bool isOn)
    {
        Event.DebugIndex = isOn ? 2 : 0;
        Event.ChooseEvent();
    }

    /// <summary>Waits until the tournament can be joined, and joins it.</summary>
    public TournamentController Join(string type)
    {
        // Leaves the test over a minute to play in; if the present tournament is too near its end,
        // the next one is awaited.
        Driver.RunUntil(() => SocialJob.GetRemainingTime(this[type]) > 60);
        Logic.ShowTournament(type);
        Assert.Equal((type, ESocialState.RUNNING), (ShownMachine, Logic.State));
        return this[type];
    }

    /// <summary>One spin, without its coins.</summary>
    public void Spin(long bet, long win)
    {
        Assert.True(Logic.CanSpin);
        Logic.AddPlayerBet(bet);
        // Promise first and value second: between the two the win is already recorded but not yet
        // counted.
        Logic.PromisePlayerValue(win);
        Logic.AddPlayerValue(win);
        Logic.Save(Logic.CurrentTournament);
    }

    /// <summary>Lets a tournament's time run out.</summary>
    public void End(string type)
    {
        // Expires the timer at once, then gives the logic three seconds to play the remaining
        // steps and, if nothing holds it back, to show the result.
        TimeManager.Instance.SetExpiredIfRunning(this[type].GetTimerId());
        Driver.RunSeconds(3);
    }

    /// <summary>
    /// Leads to the choice of tournaments; a test that wants the bare lobby calls CloseSelection
    /// afterwards.
    /// </summary>
    public void Leave()
    {
        ShownMachine = null;
        Logic.LobbyShown();
    }

    public void CloseSelection()
    {
        IsSelectionOpen = false;
        Logic.SelectionClosed();
    }

    public void CloseResult()
    {
        var claim = Result!;
        // Cleared before the logic hears of it, because it may show another result, and ShowResult
        // fails while one is still there.
        Result = null;
        claim.Close();
        Logic.ResultClosed(claim);
    }

    public void ShowSelection() => IsSelectionOpen = true;

    public void ShowMachine(SlotsDefinition machine) => (IsSelectionOpen, ShownMachine) = (false, machine._SlotId);

    public void ShowLobby()
    {
        ShownMachine = null;
        Logic.LobbyShown();
    }

    public void ShowResult(TournamentClaim claim)
    {
        Assert.Null(Result);
        Result = claim;
    }

    public void Dispose() => economy.Dispose();
}
