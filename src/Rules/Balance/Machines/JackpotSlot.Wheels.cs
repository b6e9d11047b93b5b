/*
 * Builds the segment lists of the three jackpot wheels. Each wheel is a fixed row of 24 prizes,
 * and Wheel turns such a row into new JackpotWheelDefinition objects, taking the id from the
 * position and setting the chance. The plain lists give all segments the same chance; the Tutorial
 * lists keep all 24 segments but leave a chance only to the few ids they name. Callers get objects
 * of their own, so changing a list leaves the shared rows as they are.
 */
namespace Velmarin.Rules.Balance;

/// <summary>One segment of a jackpot wheel: coins, free spins or a jackpot.</summary>
public sealed class JackpotWheelDefinition
{
    /// <summary>From 1, in the wheel's order.</summary>
    public int _Id;
    /// <summary>
    /// From 0 to 1; in a list built by Wheel the chances add up to 1, apart from rounding. With 0 a
    /// segment keeps its place and id but has no chance.
    /// </summary>
    public float _Probability;

    /// <summary>Coins in bets.</summary>
    public float _BaseCreditsMultiplicator;
    public int _FreeSpin;
    public string? _JackpotId;

    public JackpotWheelDefinition()
    {
    }

    public JackpotWheelDefinition(int id, float probability, float baseCreditsMultiplicator, int freeSpin, string? jackpotId)
    {
        _Id = id;
        _Probability = probability;
        _BaseCreditsMultiplicator = baseCreditsMultiplicator;
        _FreeSpin = freeSpin;
        _JackpotId = jackpotId;
    }
}

// The wheels of the jackpots. Each answer is a new list.
public partial class JackpotSlot
{
    /// <summary>
    /// The position gives the id, so inserting or moving a prize also changes what the Tutorial
    /// list points at: here 15 and 21, which are 35 and 45 free spins.
    /// </summary>
    private static readonly Prize[] MinorWheel =
    [
        Bets(20), Bets(40), FreeSpins(15), Bets(30), Bets(15), Jackpot("JackpotMinor"),
        Bets(15), Bets(50), FreeSpins(25), Bets(40), Bets(20), Bets(80),
        Bets(20), Bets(60), FreeSpins(35), Bets(25), Bets(15), Jackpot("JackpotMinor"),
        Bets(15), Bets(25), FreeSpins(45), Bets(30), Bets(20), Bets(70),
    ];

    private static readonly Prize[] MajorWheel =
    [
        Bets(30), Bets(60), Bets(35), FreeSpins(25), Bets(15), Jackpot("JackpotMajor"),
        Bets(20), FreeSpins(15), Bets(35), Bets(80), Bets(25), FreeSpins(45),
        Bets(25), Jackpot("JackpotMinor"), Bets(20), FreeSpins(65), Bets(30), Bets(100),
        Bets(25), FreeSpins(55), Bets(15), Jackpot("JackpotMinor"), Bets(25), FreeSpins(35),
    ];

    private static readonly Prize[] GrandWheel =
    [
        Bets(30), FreeSpins(35), Bets(40), Bets(80), Bets(40), FreeSpins(55),
        Bets(35), Jackpot("JackpotMajor"), Bets(30), FreeSpins(75), Bets(35), Bets(100),
        Bets(35), FreeSpins(65), Bets(25), Jackpot("JackpotMajor"), Bets(35), FreeSpins(45),
        Bets(40), Bets(60), Bets(40), FreeSpins(25), Bets(25), Jackpot("JackpotGrand"),
    ];

    /// <summary>
    /// No ids are named, so each segment gets 1/24, about 0.042.
    /// </summary>
    public List<JackpotWheelDefinition> GetJackpotMinorDefinitionList() => Wheel(MinorWheel);

    public List<JackpotWheelDefinition> GetJackpotMajorDefinitionList() => Wheel(MajorWheel);

    public List<JackpotWheelDefinition> GetJackpotGrantDefinitionList() => Wheel(GrandWheel);

    // A player's first spins of each wheel stop at one of these segments.
    public List<JackpotWheelDefinition> GetJackpotMinorDefinitionListTutorial() => Wheel(MinorWheel, 15, 21);

    /// <summary>
    /// Segments 14 and 22 both hold JackpotMinor, so with 1/2 each this list leads to that jackpot.
    /// </summary>
    public List<JackpotWheelDefinition> GetJackpotMajorDefinitionListTutorial() => Wheel(MajorWheel, 14, 22);

    /// <summary>
    /// Four coin segments at 1/4 each, worth 35, 30, 25 and 35 bets; they lie on either side of the
    /// JackpotMajor segments 8 and 16.
    /// </summary>
    public List<JackpotWheelDefinition> GetJackpotGrantDefinitionListTutorial() => Wheel(GrandWheel, 7, 9, 15, 17);

    /// <summary>The same chance for each of the segments named, or for all.</summary>
    private static List<JackpotWheelDefinition> Wheel(Prize[] prizes, params int[] only) =>
    [
        .. prizes.Select((prize, index) => new JackpotWheelDefinition(
            index + 1,
            only.Length == 0 ? 1f / prizes.Length : only.Contains(index + 1) ? 1f / only.Length : 0,
            prize.Bets,
            prize.FreeSpins,
            prize.Jackpot)),
    ];

    private static Prize Bets(int bets) => new(bets, 0, null);

    private static Prize FreeSpins(int spins) => new(0, spins, null);

    private static Prize Jackpot(string id) => new(0, 0, id);

    /// <summary>
    /// Made through Bets, FreeSpins or Jackpot, which fill one field and leave the other two at 0
    /// or null, so a segment carries a single kind of prize.
    /// </summary>
    private sealed record Prize(float Bets, int FreeSpins, string? Jackpot);
}
