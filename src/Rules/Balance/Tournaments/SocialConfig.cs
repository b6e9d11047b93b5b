using Velmarin.Rules.Foundation;

namespace Velmarin.Rules.Balance;

/// <summary>The balance of the tournaments. Each table is made anew when it is asked for.</summary>
public sealed class SocialConfig
{
    /// <summary>In the order of their rank.</summary>
    private static readonly string[] Types =
    [
        "SlotDefSocialJunior", "SlotDefSocialNovice", "SlotDefSocialVeteran",
        "SlotDefSocialExpert", "SlotDefSocialMaster", "SlotDefSocialGrandmaster",
    ];

    /// <summary>Seconds between two spins of an opponent.</summary>
    public float JACKPOT_SOCIAL_PLAYER_UPDATE = 2.3f;

    /// <summary>Points for winning the minimum bet.</summary>
    public int MINBET_CREDIT_TO_POINT = 10;
    public int SOCIAL_MAX_HISTORY_PER_TOURNAMENT = 10;

    /// <summary>The lower end of the chance that varies the place aimed at.</summary>
    public float SOCIAL_DIFFICULTY_RANDOM_COEF = 0.5f;
    public int MAX_AVAILABLE_TOURNAMENTS = 3;
    public float INIT_POOL_CONST = 8;

    /// <summary>The share of each bet that goes into the prize pool.</summary>
    public float JACKPOT_PERCENT_PER_PLAYER = 0.017f;

    /// <summary>Seconds after the start without a result.</summary>
    public float WIN_POPUP_SAFE_ZONE = 4;

    public SocialConfig Init() => this;

    public List<TournamentSetup> Tournaments() =>
        [.. Types.Select(type => new TournamentSetup(type, PlayersMin: 30, PlayersMax: 101, BetRateConst: 0.789f, Duration: 1800, AvgDifficulty: 0.35f))];

    /// <summary>The places that a new player's first tournaments aim at.</summary>
    public Dictionary<string, List<float>> OnBoardingDifficulties() => Types.ToDictionary(type => type, _ => new List<float> { 0.1f, 0, 0.15f });

    /// <summary>Shares of the prize pool, by place from 0.</summary>
    public Dictionary<int, float> JackpotTable() => new()
    {
        [0] = 0.5f,
        [1] = 0.2f,
        [2] = 0.1f,
        [3] = 0.04f,
        [4] = 0.04f,
        [5] = 0.024f,
        [6] = 0.024f,
        [7] = 0.024f,
        [8] = 0.024f,
        [9] = 0.024f,
    };

    /// <summary>What the opponents win, in bets, with the chance of each win.</summary>
    public Dictionary<EAiTypes, ProbabilityItem<float>[]> AiBrain()
    {
        WinChances[] rows =
        [
            new(0, 0.797f, 0.85f, 0.7495f, 0.67f),
            new(1, 0.04f, 0.04f, 0.04f, 0.04f),
            new(2, 0.04f, 0.035f, 0.04f, 0.04f),
            new(3, 0.04f, 0.03f, 0.04f, 0.04f),
            new(4, 0.04f, 0.025f, 0.04f, 0.04f),
            new(5, 0.004f, 0.0025f, 0.0075f, 0.015f),
            new(6, 0.0045f, 0.0025f, 0.0075f, 0.015f),
            new(7, 0.0045f, 0.0025f, 0.0075f, 0.015f),
            new(8, 0.0045f, 0.0025f, 0.0075f, 0.015f),
            new(9, 0.0045f, 0.0025f, 0.0075f, 0.015f),
            new(10, 0.0045f, 0.0025f, 0.0075f, 0.02f),
            new(15, 0.0045f, 0.0025f, 0.0075f, 0.02f),
            new(20, 0.0065f, 0.0025f, 0.015f, 0.02f),
            new(25, 0.0015f, 0, 0.005f, 0.01f),
            new(30, 0.001f, 0, 0.005f, 0.01f),
            new(35, 0.001f, 0, 0.005f, 0.005f),
            new(40, 0.001f, 0, 0.004f, 0.005f),
            new(60, 0.001f, 0, 0.004f, 0.005f),
        ];
        return new()
        {
            [EAiTypes.PLAYER] = [.. rows.Select(row => new ProbabilityItem<float>(row.Normal, row.Win))],
            [EAiTypes.EASY] = [.. rows.Select(row => new ProbabilityItem<float>(row.Easy, row.Win))],
            [EAiTypes.NORMAL] = [.. rows.Select(row => new ProbabilityItem<float>(row.Normal, row.Win))],
            [EAiTypes.HARD] = [.. rows.Select(row => new ProbabilityItem<float>(row.Hard, row.Win))],
            [EAiTypes.INSANE] = [.. rows.Select(row => new ProbabilityItem<float>(row.Insane, row.Win))],
        };
    }

    /// <summary>Templates of the opponents.</summary>
    public Dictionary<EPlayerGroup, List<PlayerSettingsVo>> AiPlayerGroups()
    {
        const float Free = -1; // the start is a matter of chance, or the end is the tournament's
        EAiTypes[] strong = [EAiTypes.NORMAL, EAiTypes.HARD, EAiTypes.INSANE];
        EAiTypes[] weak = [EAiTypes.EASY, EAiTypes.EASY, EAiTypes.EASY, EAiTypes.EASY, EAiTypes.EASY, EAiTypes.EASY];
        return new()
        {
            [EPlayerGroup.SOLID] =
            [
                .. Opponents(strong, difficulty: 0.5f, bet: 1, start: 0, end: Free),
                .. Opponents(strong, difficulty: 0.5f, bet: 1, start: 0, end: Free),
                .. Opponents(strong, difficulty: 1, bet: 1, start: 0, end: 0.6f),
                .. Opponents(strong, difficulty: 1, bet: 1, start: 0, end: 0.7f),
                .. Opponents(weak, difficulty: 1, bet: 1, start: 0, end: Free),
            ],
            [EPlayerGroup.COMPETITION] =
            [
                .. Opponents(strong, difficulty: 0.5f, bet: 1.5f, start: Free, end: Free),
                .. Opponents(strong, difficulty: 0.5f, bet: 2.5f, start: Free, end: Free),
                .. Opponents(strong, difficulty: 0.5f, bet: 3.5f, start: Free, end: Free),
                .. Opponents(strong, difficulty: 0.5f, bet: 5, start: Free, end: Free),
            ],
            [EPlayerGroup.AFK] =
            [
                .. Opponents(strong, difficulty: 1, bet: 1, start: Free, end: 0.6f),
                .. Opponents(strong, difficulty: 1, bet: 1, start: Free, end: 0.7f),
            ],
            [EPlayerGroup.VATA] = [.. Opponents(weak, difficulty: 1, bet: 1, start: Free, end: Free)],
        };

        static IEnumerable<PlayerSettingsVo> Opponents(EAiTypes[] types, float difficulty, float bet, float start, float end)
        {
            foreach (var type in types)
                yield return new(difficulty, bet, type, start, end);
        }
    }

    private sealed record WinChances(int Win, float Normal, float Easy, float Hard, float Insane);
}
