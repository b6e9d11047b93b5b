using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;

namespace Velmarin.Rules.Tournaments;

/// <summary>The tournaments that go on, one of a type at most: loads them, makes new ones, and lets go of those that nobody is offered.</summary>
public sealed class SocialData
{
    /// <summary>What the user's record holds as a bet; his real ones are counted.</summary>
    private const long UnusedBet = 10_000;
    private const float LeavingShare = 0.5f;

    private readonly SocialLogic logic;

    internal SocialData(SocialLogic logic) => this.logic = logic;

    public Dictionary<EAiTypes, ProbabilityItem<float>[]> GloabalAi { get; } = AllDefinitions.Social.AiBrain();
    public Dictionary<EPlayerGroup, List<PlayerSettingsVo>> PlayerGroups { get; } = AllDefinitions.Social.AiPlayerGroups();

    /// <summary>Shares of the prize pool, by place from 0.</summary>
    public Dictionary<int, float> JackpotWinTables { get; } = AllDefinitions.Social.JackpotTable();

    public List<TournamentController> Tournaments { get; private set; } = [];

    /// <summary>The catalogue's tournament machines.</summary>
    public static List<string> TournamentTypes() =>
        [.. SlotsFactory.GetDefinitions().Where(machine => machine._Category == ESlotCategory.Social).Select(machine => machine._SlotId)];

    public TournamentController? Find(string? type) => Tournaments.Find(tournament => tournament.Data.Type == type);

    public void Init()
    {
        SocialEvents.ON_DATA_CORRUPTION.Add(OnDataCorruption);
        SocialEvents.ON_PLAYER_LEFT.Add(tournament => tournament.Save());
        Load();
        Regenerate();
        foreach (var (type, positions) in AllDefinitions.Social.OnBoardingDifficulties())
            TrySetupOnboarding(type, positions);
    }

    public void Load()
    {
        Tournaments = [];
        var isSound = true;
        foreach (var type in TournamentTypes())
        {
            if (LocalStorage.Load<TournamentDataVo>(SocialHelper.JACKPOT_SOCIAL_SAVEID + type) is not { } data)
                continue;
            if (!TournamentController.IsValid(data, type))
            {
                isSound = false;
                continue;
            }

            var tournament = new TournamentController(data, this);
            tournament.TimeLeft = SocialJob.GetRemainingTime(tournament);
            tournament.GetPlayer().Value += data.Promised;
            data.Promised = 0;
            if (TournamentPrize.IsPaid(data))
                data.CurrentState = ETournamentState.CLAIMED; // the game was killed before the file could tell, or the disk refused it
            data.Rank();
            Tournaments.Add(tournament);
        }

        if (!isSound)
            SocialEvents.ON_DATA_CORRUPTION.Dispatch();
    }

    /// <summary>Brings the list up to date with the player's level.</summary>
    public void Regenerate() => RegenerateTournaments(Tournaments);

    /// <summary>The first types that the player's level opens have a tournament; a further one keeps its own while he has points in it.</summary>
    public List<TournamentController> RegenerateTournaments(List<TournamentController> tournaments)
    {
        var setups = AllDefinitions.Social.Tournaments();
        var types = TournamentTypes();
        types.RemoveAll(type => SlotsFactory.GetDefinition(type)!._LevelNeed > PlayerProfile.Current.PlayerLevel);
        var position = 0;
        foreach (var type in types.ToList())
        {
            if (tournaments.Find(each => each.Data.Type == type) is not { } tournament)
            {
                if (setups.Find(each => each.TournamentType == type) is not { } setup)
                {
                    position++;
                    continue;
                }

                tournaments.Add(tournament = GenerateTournament(setup));
            }

            if (position < AllDefinitions.Social.MAX_AVAILABLE_TOURNAMENTS || tournament.IsUserPlaying())
                position++;
            else
                types.Remove(type);
        }

        return FilterInactive(types, tournaments);
    }

    /// <summary>Lets go of all other types, and has results shown again that were cut off.</summary>
    public List<TournamentController> FilterInactive(List<string> filter, List<TournamentController> tournaments)
    {
        foreach (var tournament in tournaments.FindAll(tournament => !filter.Contains(tournament.Data.Type)))
        {
            LocalStorage.Clear(SocialHelper.JACKPOT_SOCIAL_SAVEID + tournament.Data.Type);
            tournaments.Remove(tournament);
        }

        foreach (var tournament in tournaments)
        {
            if (tournament.Data.CurrentState == ETournamentState.CLAIMING && logic.Job.OpenClaim?.Tournament != tournament)
                tournament.Data.CurrentState = ETournamentState.FINISHED;
        }

        return tournaments;
    }

    /// <summary>A new tournament without a timer.</summary>
    public TournamentController GenerateTournament(TournamentSetup setup)
    {
        var social = AllDefinitions.Social;
        var players = SocialHelper.Chance.Int(setup.PlayersMin, setup.PlayersMax);
        var minBet = SocialHelper.GetMinBet(setup.TournamentType);
        var target = SocialHelper.GetTournamentDifficulty(setup.TournamentType, setup.AvgDifficulty);
        return new(new()
        {
            Players = GeneratePlayers(target, players, minBet),
            InitialJackpot = GetInitialJackpot(setup.BetRateConst, players, minBet),
            TimerLength = setup.Duration,
            CreditsToPTs = social.MINBET_CREDIT_TO_POINT / (float)minBet,
            Difficulty = target,
            Type = setup.TournamentType,
            PrizesBefore = TournamentPrize.Count(setup.TournamentType),
        }, this);
    }

    public long GetInitialJackpot(float betRate, int players, long minBet)
    {
        var bets = (betRate * players + (PlayerGroups[EPlayerGroup.SOLID].Count + 1)) * AllDefinitions.Social.INIT_POOL_CONST;
        return (long)(minBet * bets);
    }

    /// <summary>The opponents by their groups, and the player at the end.</summary>
    public List<PlayerData> GeneratePlayers(float difficulty, int totalPlayers, long bet)
    {
        var opponents = totalPlayers - 1;
        var solid = PlayerGroups[EPlayerGroup.SOLID].Count;
        var competition = Round(Math.Clamp(difficulty, 0, 1) * (opponents - solid));
        var afk = Round((opponents - competition - solid) * LeavingShare);
        var players = new List<PlayerData>(totalPlayers);
        AddGroup(EPlayerGroup.SOLID, solid);
        AddGroup(EPlayerGroup.COMPETITION, competition);
        AddGroup(EPlayerGroup.AFK, afk);
        AddGroup(EPlayerGroup.VATA, opponents - solid - competition - afk);
        players.Add(new() { CurrentEAi = EAiTypes.PLAYER, CurrentBet = UnusedBet, ActiveTime = 1, Nick = OpponentNames.GetPlayerName() });
        return players;

        void AddGroup(EPlayerGroup group, int count)
        {
            var templates = PlayerGroups[group];
            for (var i = 0; i < count; i++)
                players.Add(GenerateOpponent(templates[i % templates.Count], bet));
        }

        static int Round(float count) => (int)MathF.Round(count);
    }

    /// <summary>A type without a past begins with places that please a new player.</summary>
    public static void TrySetupOnboarding(string tournamentType, List<float> onBoardingTargetPosList)
    {
        if (SocialHelper.FindHistory(tournamentType) is not null)
            return;
        PlayerProfile.Current.SocialHistory.Add(new() { TournamentType = tournamentType, OnBoardingPositions = onBoardingTargetPosList });
        PlayerProfile.MarkChanged();
    }

    private static PlayerData GenerateOpponent(PlayerSettingsVo template, long bet) => new()
    {
        CurrentEAi = template.AiType,
        Difficulty = template.InitDifficulty,
        CurrentBet = (long)(template.BetCoef * bet),
        FromTime = template.StartTime is >= 0 and <= 1 ? template.StartTime : SocialHelper.GetRegistrationCurve(template.StartTime),
        ActiveTime = template.EndTime is >= 0 and <= 1 ? template.EndTime : SocialHelper.GetExpirationCurve(template.EndTime),
    };

    // What is sound stays: the player may have a prize in it.
    private void OnDataCorruption()
    {
        World.Current.Log.Warning("[SOCIAL]: OnDataCorruption!");
        Regenerate();
    }
}
