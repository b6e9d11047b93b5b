/*
 * Checks the places TileGrid gives to tiles, where Lists is a tile's width and Cells its height.
 */
using Velmarin.Game.Lobby;

namespace Velmarin.Game.Tests.Lobby;

public sealed class TileGridTests
{
    private static readonly Template None = new("", () => new SceneObject(""));
    private static readonly PrefabDefinition Small = new("Small", None, Lists: 2, Cells: 2);
    private static readonly PrefabDefinition Large = new("Large", None, Lists: 2, Cells: 4);
    private static readonly PrefabDefinition Broad = new("Broad", None, Lists: 3, Cells: 4);

    [Fact]
    public void Each_tile_takes_the_highest_free_place()
    {
        var grid = new TileGrid();
        // The second Large goes under the Small at (2, 0), filling cells 2 to 5 there, and the
        // next Small fits under the first Large at (0, 4).
        Assert.Equal([(0, 0), (2, 0), (2, 2), (0, 4), (0, 6)], new[] { Large, Small, Large, Small, Large }.Select(grid.Place));
    }

    [Fact]
    public void No_tile_leaves_the_grid()
    {
        var grid = new TileGrid();
        var places = Enumerable.Range(0, 40).Select(_ => grid.Place(Broad)).ToList();

        // 150 / 4 leaves room for 37 tiles, so the last three of the 40 calls repeat earlier
        // places.
        Assert.Equal(37, places.Distinct().Count()); // 150 cells in one row of broad tiles
        Assert.All(places, place => Assert.Equal(0, place.List));
    }
}
