using System.Buffers.Binary;
using System.Globalization;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;

namespace Velmarin.Rules.Wallet;

/// <summary>The balance before each spin of a game session, in a small file for the session's report.</summary>
public static class UserSpinCreditHistory
{
    private const string FileName = "playerCreditHistory.dat";

    /// <summary>Simulations switch it off.</summary>
    public static bool ENABLE
    {
        get => Current.Enabled;
        set => Current.Enabled = value;
    }

    private static State Current => World.Current.Get<State>();
    private static RecordFiles Files => World.Current.Storage.Files;

    public static void AddCreditBeforeSpin(long creditHistory)
    {
        if (!ENABLE)
            return;
        WriteToHistory(creditHistory, updateLastValue: !Current.EndsWithSpin);
        Current.EndsWithSpin = true;
    }

    /// <summary>The player stops spinning; the next spin overwrites this balance.</summary>
    public static void ActionSpinEnd()
    {
        if (!ENABLE || !Current.EndsWithSpin)
            return;
        WriteToHistory(PlayerProfile.Current.SoftCurrency, updateLastValue: false);
        Current.EndsWithSpin = false;
    }

    public static void WriteToHistory(long creditHistory, bool updateLastValue)
    {
        if (!ENABLE)
            return;
        Span<byte> bytes = stackalloc byte[sizeof(long)];
        BinaryPrimitives.WriteInt64LittleEndian(bytes, creditHistory);
        Files.Append(FileName, bytes, updateLastValue ? sizeof(long) : 0);
    }

    public static void Clear()
    {
        if (ENABLE)
            Files.Delete(FileName);
    }

    public static HistoryCreditInfo LoadCreditHistory()
    {
        var data = ENABLE ? Files.ReadBytes(FileName) : [];
        return new(data, ReadBalances(data));
    }

    /// <summary>A session's report as lines: number, level, balance, and sum and count of the coins that were bought and given before that spin.</summary>
    public static List<string> GenerateLogFromAnalytics(string input)
    {
        var parts = input.Split("extra_credit");
        var extras = parts.Length > 1 ? SavedJson.Read<List<CreditExtraVo>>(ZipHelper.UncompressString(parts[1])) ?? [] : [];
        return [.. ReadBalances(ZipHelper.UncompressBytes(parts[0])).Select((balance, index) => Line(balance, index + 1))];

        string Line(long balance, int number)
        {
            var here = extras.FindAll(extra => extra.Index == number);
            var (paid, free) = (here.FindAll(extra => extra.IsPayment), here.FindAll(extra => !extra.IsPayment));
            var level = (free.FirstOrDefault() ?? paid.FirstOrDefault())?.Level.ToString(CultureInfo.InvariantCulture) ?? " ";
            return $"{number}-{level}-{balance}-{Sum(paid)}-{Sum(free)}";
        }

        static string Sum(List<CreditExtraVo> group) => group.Count == 0 ? " - " : $"{group.Sum(extra => extra.Credit)}-{group.Count}";
    }

    private static List<long> ReadBalances(byte[] data)
    {
        var balances = new List<long>(data.Length / sizeof(long));
        for (var i = 0; i + sizeof(long) <= data.Length; i += sizeof(long))
            balances.Add(BinaryPrimitives.ReadInt64LittleEndian(data.AsSpan(i)));
        return balances;
    }

    private sealed class State
    {
        public bool Enabled { get; set; } = true;

        /// <summary>The file's last balance is one before a spin.</summary>
        public bool EndsWithSpin { get; set; } = true;
    }
}

/// <summary>The whole file and the balances in it.</summary>
public readonly record struct HistoryCreditInfo(byte[] Data, List<long> CreditHistory)
{
    /// <summary>The file as text, packed anew at each call; any thread may ask.</summary>
    public string CompressedData => Data.Length == 0 ? "" : ZipHelper.Compress(Data, 9);
}
