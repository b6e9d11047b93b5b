/*
 * Gives the three-reel vampire machine its lobby tile, the look of its screen and a mist that
 * drifts in the scenery.
 */
using Velmarin.Rules.Balance;

namespace Velmarin.Content;

public sealed partial class VampireMachine
{
    public override IReadOnlyList<TileLook> Tiles =>
        [TileLook.InLobby("vampire", SlotsFactory.SlotDefVampire, TileSize.Small, at: new(137.5f, 590), nameAt: new(0, -52))];

    /// <summary>
    /// Three cells of 150 take 450 of the width, and symbols of 126 leave 24 between neighbours.
    /// MachineSounds adds pitched copies of the win sounds for looks whose WinPitch is not 1; 1.189
    /// is about three semitones up.
    /// </summary>
    protected override MachineLook CreateLook() => new(this, "vampire")
    {
        NameAt = new(270, 160),
        NameScale = 0.88f,
        CellWidth = 150,
        SymbolSize = 126,
        HasRestPlates = true,
        WinFaces = [8],
        Scenery = AddMist,
        WinPitch = 1.189f,
        PayTable = new(
            new PayCard(8),
            new PayCard(7),
            new PayCard(6),
            new PayCard(5),
            new PayCard(4),
            new PayCard(3),
            new PayCard(2),
            new PayCard(1)),
        Advert = new("Stay up late tonight!", Rgba.Hex("#D40F2C"), "s1", "s8", "s7"),
    };

    private static void AddMist(SceneObject screen)
    {
        // It continues sideways.
        var mist = screen.AddBox("Mist", Canvas.At(270, 690), default);
        mist.AddImage("machines/vampire/mist", new(-270, 0));
        mist.AddImage("machines/vampire/mist", new(270, 0));
        // It sits on the box and not on the images, so the two keep their distance of 540.
        mist.Add(new Drifting { Way = 120, Seconds = 24 });
    }
}
