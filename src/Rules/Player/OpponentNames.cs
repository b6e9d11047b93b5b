using System.Globalization;

namespace Velmarin.Rules.Player;

/// <summary>Names and faces of invented players. Each name is given once before any comes again.</summary>
public sealed class OpponentNames
{
    public const string DEFAULT_PLAYER_NAME = "PLAYER";

    public const int Faces = InventedPlayers.Faces;

    private readonly List<string> free = [];
    private int round;

    public static OpponentNames Instance => World.Current.Get<OpponentNames>();

    /// <summary>With the given chance a name, else a number.</summary>
    public string GetRandomName(float trueNameProbability) => trueNameProbability > World.Current.EffectRandom.Value()
        ? GetTrueRandomName()
        : string.Create(CultureInfo.InvariantCulture, $"Anonymous_{World.Current.EffectRandom.Int(1, 9999):0000}");

    public string GetTrueRandomName()
    {
        if (free.Count == 0)
            free.AddRange(InventedPlayers.Rounds[round++ % InventedPlayers.Rounds.Length]);
        var place = World.Current.EffectRandom.Int(0, free.Count);
        var name = free[place];
        free[place] = free[^1];
        free.RemoveAt(free.Count - 1);
        return name;
    }

    public static bool IsTrueName(string name) => !name.Contains("Anonymous", StringComparison.Ordinal);

    /// <summary>The name under which the player himself appears.</summary>
    public static string GetPlayerName() => DEFAULT_PLAYER_NAME;

    /// <summary>The number of a drawn face, from 1: always the same for a name, and for the player one of his own.</summary>
    public static int GetFace(string name)
    {
        var own = Draw(PlayerProfile.Current.UserId ?? GetPlayerName());
        if (name == GetPlayerName())
            return own;
        var face = InventedPlayers.FaceByName.TryGetValue(name, out var suitable) ? suitable : Draw(name);
        return face == own ? Array.Find(InventedPlayers.AnybodysFaces, other => other != own) : face;

        static int Draw(string name)
        {
            var sum = 0;
            foreach (var letter in name)
                sum = (sum * 31 + letter) % 1_000_003;
            return 1 + sum % InventedPlayers.Faces;
        }
    }
}

/// <summary>Full names for those who are only told about.</summary>
public static class AINamesGenerator
{
    public static string GetRandomName()
    {
        var random = World.Current.EffectRandom;
        var given = random.Int(0, 2) == 0 ? InventedPlayers.Women : InventedPlayers.Men;
        return $"{given[random.Int(0, given.Length)]} {InventedPlayers.Families[random.Int(0, InventedPlayers.Families.Length)]}";
    }
}
