/*
 * Builds two tables once from fixed word lists: Rounds, the names in the groups in which they are
 * given out, and FaceByName, a face number for each of them. Both spell the varied names through
 * Vary, so a name drawn from Rounds is found in FaceByName. OpponentNames uses up one round before
 * it takes the next, while AINamesGenerator reads the given and family names directly. Static
 * initializers run in the order of the text, so both tables must stay below the arrays that they
 * read.
 */
namespace Velmarin.Rules.Player;

/// <summary>Names that belong to nobody, each with the number of a drawn face that suits it.</summary>
internal static class InventedPlayers
{
    /// <summary>
    /// Face numbers run from 1 to this. The three face lists below share them out without overlap,
    /// 19 + 19 + 10.
    /// </summary>
    public const int Faces = 48;

    /// <summary>Given names, which make four players each.</summary>
    public static readonly string[] Women =
    [
        "Adelia", "Amara", "Annika", "Beatrix", "Bianca", "Briony", "Carmen", "Celeste", "Chiara", "Dahlia", "Daphne", "Delphine", "Elodie",
        "Estella", "Fabia", "Felicity", "Freya", "Giselle", "Greta", "Harriet", "Hazel", "Imogen", "Ingrid", "Jasmin", "Kamala", "Leilani",
        "Linnea", "Lucinda", "Maribel", "Matilda", "Minerva", "Nadia", "Noemi", "Odette", "Olympia", "Paloma", "Philippa", "Renata", "Rosita",
        "Selma", "Sunniva", "Tabitha", "Thalia", "Ursula", "Valeria", "Verona", "Willa", "Yasmina", "Yukiko", "Zelda",
    ];

    public static readonly string[] Men =
    [
        "Alaric", "Ambrose", "Anton", "Balthazar", "Bastian", "Benno", "Caspian", "Cedric", "Cosmo", "Damian", "Desmond", "Edmund", "Emilio",
        "Enzo", "Fabian", "Ferdinand", "Florian", "Gaspard", "Giorgio", "Hamish", "Hector", "Horatio", "Ignacio", "Jasper", "Joaquin", "Kasimir",
        "Kenji", "Leander", "Leopold", "Lorenzo", "Magnus", "Malik", "Matteo", "Neville", "Octavio", "Orlando", "Osman", "Percival", "Quentin",
        "Ramiro", "Raoul", "Roland", "Sancho", "Sigmund", "Silvio", "Tobias", "Ulrich", "Valentin", "Wendell", "Zoltan",
    ];

    public static readonly string[] Families =
    [
        "Amberley", "Brightwater", "Coralline", "Dunmore", "Eastwind", "Fairhaven", "Goldhurst", "Harborne", "Ivorson", "Juniper", "Kestrel",
        "Larkspur", "Moonfield", "Northcote", "Oakhollow", "Pearlman", "Quillfeather", "Ravenport", "Silverlake", "Tidewell", "Underhill", "Vellacott", "Wavecrest",
    ];

    private static readonly string[] WomensTitles = ["Lady", "Miss", "Aunt", "Queen", "Madame"];
    private static readonly string[] MensTitles = ["Captain", "Uncle", "King", "Mister", "Doctor"];

    private static readonly int[] WomensFaces = [1, 3, 4, 7, 8, 10, 12, 13, 17, 20, 21, 22, 23, 26, 27, 30, 33, 35, 37];
    private static readonly int[] MensFaces = [2, 5, 6, 9, 11, 14, 15, 16, 18, 19, 24, 25, 28, 29, 31, 32, 34, 38, 40];
    /// <summary>
    /// Must hold at least two different numbers: when a name's face equals the player's own,
    /// OpponentNames takes the first one here that differs.
    /// </summary>
    public static readonly int[] AnybodysFaces = [36, 39, 41, 42, 43, 44, 45, 46, 47, 48];

    private static readonly string[] WomensAliases =
    [
        "Marina_77", "Coral Queen", "Bella D.", "Rosalind", "TigerLily", "Petra K.", "Azura", "GrannySpins", "Clementine", "Violet M.",
        "Juno", "Ottilie", "Mirabel", "Cherry Pie", "Florentina", "IronMaggie", "Lady Luna", "Winifred", "StarlightSue", "Thelma L.",
        "Saffron", "Isolde", "Ramona", "Tallulah", "Sapphire", "MadameBlue", "Cordelia", "Esme",
    ];

    private static readonly string[] MensAliases =
    [
        "LuckyOtis", "Captain Finn", "Old Barnaby", "Sunny Joe", "Theo_the_3rd", "SaltyPete", "BigHank", "MisterWilds", "Rufus", "Golden Gus",
        "Zack_Attack", "Dario", "SpinDoctor5", "Uncle Bruno", "Nico V.", "JackOfReels", "Big Tuna", "Gideon", "Lighthouse Lou", "Bertie W.",
        "Hugo_on_tour",
    ];

    private static readonly string[] AnybodysAliases =
    [
        "MoonRunner", "Pearl Diver", "NightOwl88", "SeaBreeze", "Koi", "HarborCat", "PocketAce", "Wildflower", "CoinFox", "Driftwood", "RedBalloon",
    ];

    private const int Kinds = 4; // of names made from a given one

    /// <summary>Names to be given out together: none in a round sounds like another.</summary>
    public static string[][] Rounds { get; } = MakeRounds();

    public static Dictionary<string, int> FaceByName { get; } = MakeFaces();

    private static string[][] MakeRounds()
    {
        return
        [
            [.. WomensAliases, .. MensAliases, .. AnybodysAliases, .. Round(0)],
            .. Enumerable.Range(1, Kinds - 1).Select(round => Round(round).ToArray()),
        ];

        // The kind moves on by one with each round, so a given name comes once per round, in
        // another form each time: Adelia, at index 0, is plain in round 0 and "Adelia A." in round
        // 1. With the aliases the first round has 160 names, the others 100.
        static IEnumerable<string> Round(int round) =>
        [
            .. Women.Select((name, i) => Vary(name, i, (i + round) % Kinds, WomensTitles)),
            .. Men.Select((name, i) => Vary(name, i, (i + round) % Kinds, MensTitles)),
        ];
    }

    private static Dictionary<string, int> MakeFaces()
    {
        var players = new Dictionary<string, int>();
        Add([.. WomensAliases, .. AllKinds(Women, WomensTitles)], WomensFaces);
        Add([.. MensAliases, .. AllKinds(Men, MensTitles)], MensFaces);
        Add(AnybodysAliases, AnybodysFaces);
        return players;

        // A name that is already there makes Add throw, and the class then fails to initialize: an
        // alias must differ from the other aliases and from all varied names. Faces go by
        // position, so a new alias shifts those after it. Among the women, index 4 gets
        // AnybodysFaces[0], 36, and Adelia, at index 28 after the aliases, gets WomensFaces[9],
        // 20.
        void Add(string[] names, int[] faces)
        {
            // Every fifth prefers an animal.
            for (var i = 0; i < names.Length; i++)
                players.Add(names[i], i % 5 == 4 ? AnybodysFaces[i / 5 % AnybodysFaces.Length] : faces[i % faces.Length]);
        }

        static IEnumerable<string> AllKinds(string[] names, string[] titles) =>
            Enumerable.Range(0, Kinds).SelectMany(kind => names.Select((name, i) => Vary(name, i, kind, titles)));
    }

    /// <summary>
    /// Uses no chance, so that both tables get the same spelling. Beatrix, number 3, becomes
    /// "Beatrix V." (21 % 23 is 21), "Beatrix_31" (10 + 111 % 90) and "Queen Beatrix".
    /// </summary>
    private static string Vary(string name, int number, int kind, string[] titles) => kind switch
    {
        0 => name,
        1 => $"{name} {Families[number * 7 % Families.Length][0]}.",
        2 => $"{name}_{10 + number * 37 % 90}",
        _ => $"{titles[number % titles.Length]} {name}",
    };
}
