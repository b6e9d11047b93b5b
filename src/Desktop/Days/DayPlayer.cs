using Velmarin.Content;
using Velmarin.Game.Lobby;
using Velmarin.Game.Screens;
using Velmarin.Game.SlotEngine;
using Velmarin.Game.SlotFeatures;
using Velmarin.Game.Store;
using Velmarin.Game.Tutorial;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Desktop.Days;

/// <summary>What a person does with the game in one sitting.</summary>
internal sealed partial class DayPlayer(PlayedGame game, CoinBook book, RandomSource chance, SortedDictionary<string, (int Spins, double Return)> machines)
{
    /// <summary>In the window before a machine of two sizes.</summary>
    private const string SmallMachine = "Classic/Play";
    private const int LongestSpin = 900; // seconds, with all its windows and free spins that bring free spins

    /// <summary>What leads on in a window, in this order; everything else is left with the back key.</summary>
    private static readonly string[] Onward =
    [
        "AdvertCard/Close", "Consent/Panel/Accept", "ClickAbleArea",
        "JackpotWin/Panel/Claim", "JackpotWheel/Panel/Spin", "Panel/Collect", "Claim/Collect", "Collect", "Claim", "Later",
    ];

    /// <summary>How many bets the player wants to have left: a careful day or a bold one, and at times one on which all goes.</summary>
    private readonly int betsLeft = chance.Int(0, 5) == 0 ? 1 : chance.Int(15, 150);

    /// <summary>Offers that this sitting's player would still buy.</summary>
    private int wishes = chance.Int(0, 4) == 0 ? chance.Int(1, 4) : 0;
    private readonly List<Button> buttons = [];

    public int Spins { get; private set; }
    public bool WasBroke { get; private set; }

    private static MasterEngine? Machine => MasterEngine.Instance;
    private static long Coins => ProfileHelper.GetSoftCurrency();

    /// <summary>The machine waits for the next spin, and nothing lies over it.</summary>
    private static bool IsIdle => Machine is null or { State: SpinState.Start, IsFeatureSpin: false, IsSpinning: false } && PlayedGame.Popups.Count == 0 && !TutorialController.IsRunning
        && !ScreenHolder.Instance.m_DisableBackButton; // by an advert, or the question whether to buy

    /// <summary>Plays for a while. False when the process is to end where it stands, mostly in the middle of a spin.</summary>
    public bool Play(int spins, bool crashes)
    {
        GoOn();
        CollectGifts();
        if (chance.Int(0, 3) > 0)
            VisitCity();
        if (chance.Int(0, 4) == 0)
            PlayTournament();
        if (chance.Int(0, 3) == 0)
            Fidget();
        while (spins > 0)
        {
            var part = Math.Min(spins, chance.Int(20, 60));
            spins -= part;
            if (!OpenMachine())
                break;
            for (; part > 0 && Spin(); part--)
            {
                if (crashes && spins <= 0 && part == 1)
                {
                    book.BeginSpin();
                    game.Tap("Spin");
                    game.Run(chance.Float(0, 12));
                    return false;
                }
            }

            LeaveMachine();
            if (part > 0 && !FindCoins())
                break;
        }

        game.Run(1.5); // by then the profile is stored
        return !crashes;
    }

    /// <summary>Answers all windows until none is left.</summary>
    public void GoOn(double atMost = LongestSpin)
    {
        game.Run(0.5);
        for (; !IsIdle; atMost -= 0.5)
        {
            if (atMost <= 0)
            {
                book.Fault($"{game.Now:MM-dd HH:mm}: the player is held up in {Where()}");
                ScreenHolder.Instance.CloseAllPopups();
                return;
            }

            Answer();
            game.Run(0.4);
        }
    }

    private void Answer()
    {
        if (chance.Int(0, 10) == 0)
        {
            game.Back(); // what is looked for below may lie under the window
            return;
        }

        if (chance.Int(0, 2) == 0 && (game.Tap("LuckyWheelPopup/Content/Spin") || game.Tap("Free")))
            return; // a wheel's spin may be a paid one, and the full piggy wants an advert: the player leaves them sooner or later
        if (game.Find("PurchaseDialog/Panel") is not null)
        {
            game.Tap(wishes-- > 0 ? "PurchaseDialog/Panel/Buy" : "PurchaseDialog/Panel/Cancel");
            return;
        }

        if (wishes > 0 && PlayedGame.Popups is [.., { Screen: { } offer }] && chance.Int(0, 2) == 0 && FindOffer(offer) is { } buy && game.Tap(buy))
            return;
        foreach (var name in Onward)
        {
            if (game.Find(name) is { } found && found.Get<Button>() is not { Interactable: false } && game.Tap(found))
                return;
        }

        if (Machine is { } machine && PlayedGame.Popups.Count == 0)
        {
            if (FeatureWindows.FindOpen(machine) is { } open)
            {
                if (open.PickButton(chance) is { } button)
                    game.Tap(button.Object);
            }
            else if (machine.State == SpinState.Claim || machine is { State: SpinState.Start, IsFeatureSpin: true })
            {
                game.Tap("Spin");
            }
        }
        else if (PlayedGame.Popups is [.., var top])
        {
            buttons.Clear();
            top.Screen?.Object.GetAll(buttons);
            buttons.RemoveAll(button => !button.Interactable);
            if (Machine is { State: not SpinState.Start } && buttons.Count > 0 && chance.Int(0, 2) == 0)
                game.Tap(buttons[chance.Int(0, buttons.Count)].Object); // a game within the spin
            else
                game.Back();
        }
    }

    private SceneObject? FindOffer(ScreenView popup) => popup switch
    {
        OfferView offer => offer.Parts.BuyButton.Object,
        Choose3View packs => packs.Choices[chance.Int(0, packs.Choices.Length)].BuyButton.Object,
        WheelPopUpView wheel => wheel.Parts.SpinButton.Object,
        _ => null,
    };

    private bool OpenMachine()
    {
        var shown = MainMenuScreenView.Instance!._SlotGamesScroller.Shown; // a live event's machine has no tile of its own
        var open = Machines.All.Where(machine => machine is not SocialMachine).SelectMany(machine => machine.Tiles)
            .Where(tile => shown.Any(item => item._SlotId == tile.SlotId && item.Object.Name == tile.Name)
                && SlotsFactory.GetDefinition(tile.SlotId) is { } definition && definition._LevelNeed <= ProfileHelper.GetPlayerLevel()
                && Coins >= 20 * ProfileHelper.GetMinBetByPlayerLevel(ProfileHelper.GetPlayerLevel(), tile.SlotId)).ToList();
        if (open.Count == 0)
        {
            FindCoins();
            return false;
        }

        var tile = open[chance.Int(0, open.Count)];
        MainMenuScreenView.Instance!._SlotGamesScroller.SelectSlot(tile.SlotId);
        game.Run(1);
        for (var tries = 0; tries < 2 && !IsOpening(); tries++)
        {
            GoOn(); // a gift may have come over the lobby meanwhile
            game.Tap(tile.Name);
            game.RunUntil(IsOpening, 5);
        }

        game.Run(0.5);
        if (game.Tap(SmallMachine))
            game.RunUntil(() => Machine is { State: SpinState.Start }, 10);
        if (Machine is null)
            book.Fault($"{game.Now:MM-dd HH:mm}: the machine {tile.Name} didn't open, there is {Where()}");
        GoOn(); // which may lead out again
        return Machine is not null;

        bool IsOpening() => Machine is { State: SpinState.Start } || game.Find(SmallMachine) is not null;
    }

    /// <summary>False without the coins for it, or when the player was led out of the machine.</summary>
    private bool Spin()
    {
        if (Machine is not { } machine)
            return false;
        ChooseBet(machine);
        if (Coins < machine.Bet)
        {
            WasBroke = true;
            game.Tap("Spin"); // the game answers with its offers
            GoOn();
            if (Machine != machine || Coins < machine.Bet)
                return false;
        }

        book.BeginSpin();
        var (won, bet) = (book.Sum(CurrencyDispatcher.SLOT_WIN), machine.Bet);
        game.Tap("Spin");
        GoOn();
        Count(machine.SlotsDefinition._LevelPrefabId, (double)(book.Sum(CurrencyDispatcher.SLOT_WIN) - won) / bet);
        book.Check($"{game.Now:MM-dd HH:mm} {machine.SlotsDefinition._SlotId}");
        return Machine is not null;
    }

    /// <summary>A bet that leaves enough for others, as far as there is one.</summary>
    private void ChooseBet(MasterEngine machine)
    {
        if (Coins < machine.Bet && chance.Int(0, 2) == 0)
            return; // not noticed: the game will tell
        var steps = ProfileHelper.BetInfo.BetListAll.Count;
        while (steps > 0 && machine.Bet > Coins / betsLeft && machine.Bet > ProfileHelper.BetInfo.MinBet && game.Tap("BetMinus"))
            steps--;
        if (machine.Bet < Coins / betsLeft / 4 && machine.Bet < ProfileHelper.BetInfo.MaxBet)
            game.Tap("BetPlus");
    }

    private void LeaveMachine()
    {
        for (var i = 0; i < 5 && Machine is not null; i++)
        {
            game.Tap("Back");
            game.RunUntil(() => Machine is null, 4);
            GoOn();
        }

        game.Run(1);
        GoOn();
    }

    private void Count(string machine, double bets)
    {
        Spins++;
        var known = machines.GetValueOrDefault(machine);
        machines[machine] = (known.Spins + 1, known.Return + bets);
    }

    private static string Where() => PlayedGame.Popups is [.., var top] ? top.GetPathId()
        : $"{ScreenHolder.Instance.currentScreenItem?.GetPathId()} {Machine?.SlotsDefinition._SlotId} {Machine?.State}";
}
