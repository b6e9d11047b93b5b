using Velmarin.Game.Screens;
using Velmarin.Rules.Foundation;

namespace Velmarin.Game.Tournaments;

/// <summary>The player chooses a tournament.</summary>
[ScreenViewPath(ScreenPaths.Tournaments)]
public sealed class SocialSelectionPopupView : GrowingPopupView
{
    internal const uint Tint = 0x51005AFF;
    private const int Offered = 3;

    /// <summary>One for each type, by rank.</summary>
    public required TournamentItemScript[] Tournaments { get; init; }

    /// <summary>From the top of the list to the next one, from tile to tile.</summary>
    public required float TileStep { get; init; }
    public required Button CloseListButton { get; init; }

    /// <summary>Told where there is none to choose.</summary>
    public required SceneObject Empty { get; init; }

    public override void RenderBackground(bool normal, uint color) => base.RenderBackground(normal, Tint);

    public override void Init()
    {
        base.Init();
        var offered = SocialManager.Instance!.Logic.Data.Tournaments.Take(Offered).Select(tournament => tournament.Data.Type).ToList();
        var count = 0;
        foreach (var tile in Tournaments)
        {
            var isOffered = offered.Contains(tile.MyTournamentType);
            tile.Object.Active = isOffered;
            if (!isOffered)
                continue;
            tile.Object.Rect!.AnchoredPosition = new(0, -TileStep * count++);
            tile.Init();
        }

        Empty.Active = count == 0;
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        CloseOn(CloseListButton);
    }
}
