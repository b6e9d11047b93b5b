/*
 * Lists the tournament types in rising order with their shown names, and derives emblem pictures
 * from those names. Types serve as dictionary keys, so a duplicate would throw.
 */
using Velmarin.Rules.Balance;

namespace Velmarin.Content;

/// <summary>The tournaments as the player sees them, from the lowest up: name and emblem.</summary>
public static class Ranks
{
    public static IReadOnlyList<(string Type, string Name)> All { get; } =
    [
        (SlotsFactory.SlotDefSocialJunior, "JUNIOR"),
        (SlotsFactory.SlotDefSocialNovice, "NOVICE"),
        (SlotsFactory.SlotDefSocialVeteran, "VETERAN"),
        (SlotsFactory.SlotDefSocialExpert, "EXPERT"),
        (SlotsFactory.SlotDefSocialMaster, "MASTER"),
        (SlotsFactory.SlotDefSocialGrandmaster, "GRANDMASTER"),
    ];

    public static string Emblem(string name) => "tournaments/emblem-" + name.ToLowerInvariant();

    public static Dictionary<string, Sprite> Emblems() => All.ToDictionary(rank => rank.Type, rank => World.Current.Resources.Sprite(Emblem(rank.Name)));
}
