using System.Globalization;
using Velmarin.Game.Foundation;
using Velmarin.Rules.Tournaments;

namespace Velmarin.Game.Tournaments;

/// <summary>One row of a ranking: place, face, name and points, and where there is room the prize.</summary>
public sealed class PlayerDataItemScript : Component
{
    private const float CountSeconds = 1;

    private PlayerData? shown;
    private int shownPosition = -1;
    private long lastPoints;

    public required Label NumText { get; init; }
    public required ImageGraphic IconImage { get; init; }
    public required Label NickText { get; init; }
    public required TextHelper PtsText { get; init; }
    public TextHelper? ValueText { get; init; }
    public required ImageGraphic Background { get; init; }

    public required Sprite DefaultBackround { get; init; }
    public required Sprite HighlightBackround { get; init; }

    /// <summary>A light that passes over the player's own row.</summary>
    public Component? Highlight { get; init; }

    /// <summary>Of the first places, in place of the default one.</summary>
    public Sprite[] LeaderBackgrounds { get; init; } = [];

    /// <summary>Shown over the number of the first places, which have their own.</summary>
    public ImageGraphic? Badge { get; init; }
    public Sprite[] Badges { get; init; } = [];

    /// <summary>Around the face: of others, of the player, and of the leader.</summary>
    public ImageGraphic? Frame { get; init; }
    public Sprite[] Frames { get; init; } = [];

    /// <summary>The same row goes on with its count; another player's points stand there at once.</summary>
    public void Set(int position, PlayerData player)
    {
        if (player != shown)
            ShowPlayer(player);
        if (position != shownPosition)
            ShowPosition(position);

        var points = player.GetPoints();
        if (points != lastPoints && !PtsText.IsCounting)
        {
            PtsText.SetNumberWithAnimation(points, CountSeconds);
            lastPoints = points;
        }

        if (ValueText is not null && player.GetJackpotWin() is var prize && prize != ValueText._currentNumber)
            ValueText.SetNumber(prize);
    }

    private void ShowPlayer(PlayerData player)
    {
        shown = player;
        shownPosition = -1;
        ShowName(player.IsRealPlayer() ? "YOU" : player.Nick);
        OponentsHelper.GetPlayerIcon(player.Nick, IconImage);
        PtsText.StopTweeen();
        PtsText.SetNumber(lastPoints = player.GetPoints());
    }

    // PERF: rows change while the player scrolls, so no text is made for them.
    private void ShowName(string name)
    {
        Span<char> capitals = stackalloc char[name.Length];
        name.AsSpan().ToUpperInvariant(capitals);
        NickText.SetText(capitals);
    }

    private void ShowPosition(int position)
    {
        shownPosition = position;
        var isOwn = shown!.IsRealPlayer();
        if (Highlight is not null)
            Highlight.Enabled = isOwn;
        Background.Sprite = isOwn ? HighlightBackround : position < LeaderBackgrounds.Length ? LeaderBackgrounds[position] : DefaultBackround;
        Span<char> place = stackalloc char[8];
        place.TryWrite(CultureInfo.InvariantCulture, $"{position + 1}.", out var length);
        NumText.SetText(place[..length]);
        NumText.Object.Active = position >= Badges.Length;
        if (Badge is not null)
        {
            Badge.Object.Active = position < Badges.Length;
            Badge.Sprite = position < Badges.Length ? Badges[position] : Badge.Sprite;
        }

        if (Frame is not null)
            Frame.Sprite = Frames[isOwn ? 1 : position == 0 ? 2 : 0];
    }
}
