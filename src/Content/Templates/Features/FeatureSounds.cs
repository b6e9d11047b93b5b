/*
 * Lists the audio groups for celebrations, gamble wins and the book feature, using Sound from
 * MachineSounds.
 */
using Velmarin.Game.App;
using static Velmarin.Content.MachineSounds;

namespace Velmarin.Content;

/// <summary>Music and sounds of features and celebrations. Their ids are the names of their files.</summary>
public static class FeatureSounds
{
    /// <summary>
    /// The list is built anew at each reading. In the gamble group the second argument of Range is
    /// a count, so the guesses are 2, 3, 4 and 5, from gamble-win-2 to gamble-win-5.
    /// </summary>
    public static IEnumerable<GroupSetup> Groups =>
    [
        new() { Id = "celebration-music", Name = "Celebrations", Type = EAudioGroupType.Music, Audios = [Sound("big-win")] },
        new()
        {
            Id = "celebrations",
            Name = "Counting and fireworks",
            Audios = [Sound("coins-loop", looping: true), Sound("firework-1"), Sound("firework-2"), Sound("firework-3"), Sound("fireball-whoosh"), Sound("fireball-hit")],
        },
        new()
        {
            Id = "gamble",
            Name = "Right guesses",
            Audios = [.. Enumerable.Range(2, 4).Select(guess => Sound($"gamble-win-{guess}"))],
        },
        new()
        {
            Id = "books-feature-sounds",
            Name = "Book feature",
            Audios = [Sound("book-page"), Sound("book-chosen"), Sound("symbol-expand"), Sound("free-spins-won")],
        },
    ];
}
