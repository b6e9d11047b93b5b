using System.Globalization;

namespace Velmarin.Rules.Player;

/// <summary>Names of invented players. Each is given once before any comes again.</summary>
public sealed class OpponentNames
{
    public const string DEFAULT_PLAYER_NAME = "PLAYER";

    private static readonly string[] Known =
    [
        "Marina_77", "Coral Queen", "LuckyOtis", "Bella D.", "Captain Finn", "Rosalind", "TigerLily", "Old Barnaby", "MoonRunner", "Petra K.",
        "Sunny Joe", "Azura", "GrannySpins", "Theo_the_3rd", "Clementine", "SaltyPete", "NightOwl88", "Violet M.", "BigHank", "Pearl Diver",
        "Juno", "MisterWilds", "Ottilie", "SeaBreeze", "Rufus", "Golden Gus", "Mirabel", "Zack_Attack", "Cherry Pie", "Florentina",
        "IronMaggie", "Dario", "Lady Luna", "SpinDoctor5", "Winifred", "Koi", "Uncle Bruno", "StarlightSue", "Nico V.", "HarborCat",
        "Thelma L.", "JackOfReels", "Saffron", "Big Tuna", "Isolde", "PocketAce", "Ramona", "Wildflower", "Gideon", "Lighthouse Lou",
        "Tallulah", "CoinFox", "Bertie W.", "Sapphire", "MadameBlue", "Hugo_on_tour", "Cordelia", "Driftwood", "Esme", "RedBalloon",
    ];

    private readonly HashSet<string> used = [];

    public static OpponentNames Instance => World.Current.Get<OpponentNames>();

    /// <summary>With the given chance a name, else a number.</summary>
    public string GetRandomName(float trueNameProbability) => trueNameProbability > World.Current.Random.Value()
        ? GetTrueRandomName()
        : string.Create(CultureInfo.InvariantCulture, $"Anonymous_{World.Current.Random.Int(1, 9999):0000}");

    public string GetTrueRandomName()
    {
        if (used.Count == Known.Length)
            used.Clear();
        var free = Array.FindAll(Known, name => !used.Contains(name));
        var name = free[World.Current.Random.Int(0, free.Length)];
        used.Add(name);
        return name;
    }

    public static bool IsTrueName(string name) => !name.Contains("Anonymous", StringComparison.Ordinal);

    /// <summary>The name under which the player himself appears.</summary>
    public static string GetPlayerName() => DEFAULT_PLAYER_NAME;
}
