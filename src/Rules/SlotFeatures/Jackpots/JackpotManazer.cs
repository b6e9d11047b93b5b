using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;

namespace Velmarin.Rules.SlotFeatures;

/// <summary>
/// The progressive jackpots. They grow with the wall clock, also while the game is closed; no bet fills them. It pays nothing
/// itself: whoever pays a jackpot tells <see cref="JackpotWin"/>.
/// </summary>
public sealed class JackpotManazer
{
    public const string JACKPOT_MINOR = "JackpotMinor";
    public const string JACKPOT_MAJOR = "JackpotMajor";
    public const string JACKPOT_GRAND = "JackpotGrand";
    public const string JackpotAphrodite = "JackpotAphrodite";
    public const int TYPE_MINOR = 0;
    public const int TYPE_MAJOR = 1;
    public const int TYPE_GRAND = 2;

    // Where each of them begins and ends.
    private const double MinStart = 72;
    private const double MaxStart = 82;
    private const double MinEnd = 100;
    private const double MaxEnd = 146;

    private static readonly string[] SymbolMachines =
    [
        SlotsFactory.SlotDefSizzlingJackpotSmallNew, SlotsFactory.SlotDefSizzlingJackpotBigNew,
        SlotsFactory.SlotDefAztecJackpotSmallNew, SlotsFactory.SlotDefAztecJackpotBigNew,
    ];

    private static readonly string[] AphroditeMachines = [SlotsFactory.SlotDefAphrodite, SlotsFactory.SlotDefAphroditeMega, SlotsFactory.SlotDefAphroditeHuge];

    /// <summary>By jackpot, for the bets that open it.</summary>
    private static readonly (int Bet, double Multiplier)[][] SymbolMultipliers = [[(0, 3), (1, 2), (2, 1.1)], [(1, 5), (2, 2.5)], [(2, 14)]];

    private const double AphroditeMultiplier = 7;

    private readonly List<JackpotDefinition> m_Definition =
    [
        Make(JACKPOT_MINOR, TYPE_MINOR, 540, SymbolMachines, SymbolMultipliers[TYPE_MINOR]),
        Make(JACKPOT_MAJOR, TYPE_MAJOR, 2160, SymbolMachines, SymbolMultipliers[TYPE_MAJOR]),
        Make(JACKPOT_GRAND, TYPE_GRAND, 28800, SymbolMachines, SymbolMultipliers[TYPE_GRAND]),
        Make(JackpotAphrodite, TYPE_GRAND, 28800, AphroditeMachines, (3, AphroditeMultiplier)),
    ];

    private bool m_Pause;

    public JackpotManazer()
    {
        foreach (var definition in m_Definition)
        {
            if (definition._JackpotSlotBetMultiplierList.Exists(entry => GetJackpotVO(definition._JackpotId, entry.SlotDefinitionId) is null))
                CreateJackPot(definition);
            UpdateCurrenJackPot(definition, initUpdate: true);
        }

        CallBackManager.Instance.AddUpdate(Update, 1);
    }

    /// <summary>Made when it is first asked for; the profile is complete then.</summary>
    public static JackpotManazer Instance => World.Current.Get<JackpotManazer>();

    /// <summary>A jackpot was won, or has reached its end: told before it starts anew.</summary>
    public static Signal<JackpotRestart> Restarts => World.Current.Get<Signals>().Restarts;

    private static List<JackpotVO> Records => PlayerProfile.Current.Jackpots;

    /// <summary>What some player finds in a jackpot at one of the three bets that open it, in bets.</summary>
    public static double DrawWorth(int jackpotType, int tier, RandomSource random) =>
        DrawWorth(random) * Array.Find(SymbolMultipliers[jackpotType], entry => entry.Bet == tier).Multiplier;

    /// <summary>The same in that of the Aphrodite machines, in highest bets.</summary>
    public static double DrawAphroditeWorth(RandomSource random) => DrawWorth(random) * AphroditeMultiplier;

    /// <summary>What a jackpot pays now at a machine and a bet; 0 where it isn't shown.</summary>
    public double GetJackpot(string jackpotId, string slotId, long bet) =>
        GetJackpotVO(jackpotId, slotId) is { } record ? record.CurrentJackpot * GetMultiplier(jackpotId, slotId, bet) * bet : 0;

    // PERF: plain loops, as counters ask in each second of a resting machine.

    /// <summary>An unlisted bet counts as the machine's highest.</summary>
    public double GetMultiplier(string jackpotId, string slotId, long bet)
    {
        JackpotSlotBetMultiplier? highest = null;
        foreach (var entry in GetJackpotDefinition(jackpotId)._JackpotSlotBetMultiplierList)
        {
            if (entry.SlotDefinitionId != slotId)
                continue;
            if (entry.Bet == bet)
                return entry.Multiplier;
            if (highest is null || entry.Bet > highest.Bet)
                highest = entry;
        }

        return highest?.Multiplier ?? 1;
    }

    public static JackpotVO? GetJackpotVO(string jackpotId, string slotId)
    {
        foreach (var record in Records)
        {
            if (record.JackpotId is { } id && id.Length == jackpotId.Length + slotId.Length
                && id.StartsWith(jackpotId, StringComparison.Ordinal) && id.EndsWith(slotId, StringComparison.Ordinal))
                return record;
        }

        return null;
    }

    public JackpotDefinition GetJackpotDefinition(string jackpotId)
    {
        foreach (var definition in m_Definition)
        {
            if (definition._JackpotId == jackpotId)
                return definition;
        }

        throw new KeyNotFoundException($"There is no jackpot {jackpotId}.");
    }

    /// <summary>Starts a jackpot anew on the machine on which it was won.</summary>
    public void JackpotWin(string jackpotId, string slotId, bool withNotification)
    {
        var definition = GetJackpotDefinition(jackpotId);
        if (withNotification)
            QueueNotification(definition, slotId, isExpired: false);
        CreateJackPot(jackpotId, slotId);
    }

    /// <summary>Holds all values, as long as a wheel shows them.</summary>
    public void Pause() => m_Pause = true;

    /// <summary>What they missed comes with the next step.</summary>
    public void Continue() => m_Pause = false;

    private static double DrawWorth(RandomSource random)
    {
        var (start, end) = (MinStart + (MaxStart - MinStart) * random.Double(), MinEnd + (MaxEnd - MinEnd) * random.Double());
        return start + (end - start) * random.Double();
    }

    private void Update()
    {
        if (m_Pause || Records.Count == 0)
            return;
        foreach (var definition in m_Definition)
            UpdateCurrenJackPot(definition, initUpdate: false);
    }

    private void UpdateCurrenJackPot(JackpotDefinition definition, bool initUpdate)
    {
        var now = TimeManager.Instance.GetCurrentTime();
        foreach (var entry in definition._JackpotSlotBetMultiplierList)
        {
            if (GetJackpotVO(definition._JackpotId, entry.SlotDefinitionId) is not { } record)
                continue; // the player began anew
            var elapsed = (now - record.UpdateTimeJackpotNew).TotalSeconds;
            if (elapsed > definition._UpdateTime)
            {
                record.UpdateTimeJackpotNew = new(now);
                record.CurrentJackpot += elapsed / definition._UpdateTime * definition._UpdateValue;
            }
            else if (elapsed < 0)
            {
                record.UpdateTimeJackpotNew = new(now); // the clock was set back: else it would stand until then
            }

            if (record.CurrentJackpot < record.EndJackpot)
                continue;
            if (!initUpdate)
                QueueNotification(definition, entry.SlotDefinitionId, isExpired: true);
            CreateJackPot(definition);
        }
    }

    private void CreateJackPot(JackpotDefinition definition)
    {
        foreach (var entry in definition._JackpotSlotBetMultiplierList)
            CreateJackPot(definition._JackpotId, entry.SlotDefinitionId);
    }

    private void CreateJackPot(string jackpotId, string slotId)
    {
        var definition = GetJackpotDefinition(jackpotId);
        if (GetJackpotVO(jackpotId, slotId) is not { } record)
            Records.Add(record = new() { JackpotId = jackpotId + slotId });
        record.CurrentJackpot = Randomizer.DoubleRandom(definition._MinCurrentCredit, definition._MaxCurrentCredit);
        record.EndJackpot = Randomizer.DoubleRandom(definition._MinEndCredit, definition._MaxEndCredit);
        record.UpdateTimeJackpotNew = new(TimeManager.Instance.GetCurrentTime());
        PlayerProfile.MarkChanged();
    }

    private static void QueueNotification(JackpotDefinition definition, string slotId, bool isExpired) =>
        Restarts.Dispatch(new(definition._JackpotId, GetJackpotVO(definition._JackpotId, slotId)!.CurrentJackpot, isExpired));

    private static JackpotDefinition Make(string id, int type, float longestSeconds, string[] machines, params (int Bet, double Multiplier)[] bets) => new(
        id, MinStart, MaxStart, MinEnd, MaxEnd, longestSeconds, type,
        [.. machines.SelectMany(machine => bets.Select(bet => new JackpotSlotBetMultiplier(machine, bet.Bet, bet.Multiplier)))]);

    private sealed class Signals
    {
        public Signal<JackpotRestart> Restarts { get; } = new();
    }
}

/// <summary>A jackpot starts anew.</summary>
/// <param name="WinBase">Its value before, without bet and multiplier.</param>
/// <param name="IsExpired">It has reached its end: an invented player has won it.</param>
public readonly record struct JackpotRestart(string JackpotId, double WinBase, bool IsExpired);
