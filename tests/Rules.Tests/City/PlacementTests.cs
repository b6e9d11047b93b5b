/*
 * Tests the placing of buildings at two levels: BuildingPositionEngine works on one row between
 * two limits, while CityLayers chooses among streets and stores the result in the building's VO. A
 * move is a session: it is started, then stepped frame by frame while the neighbours give way,
 * then stopped, which settles the places.
 */
using Velmarin.Rules.City;

namespace Velmarin.Rules.Tests.City;

/// <summary>Where buildings find room, and how they make it.</summary>
public sealed class PlacementTests
{
    private readonly BuildingPositionEngine engine = new();

    // Buildings as "middle:width" on a layer from -500 to 500.
    [Theory]
    [InlineData("", 200, 0f)]
    [InlineData("0:200", 200, -200f)] // both sides are as near: the left one comes first
    [InlineData("50:200", 200, -150f)]
    [InlineData("-300:400 300:400", 200, 0f)] // exactly
    [InlineData("-300:400 300:400", 220, 0f)] // reaches into both
    [InlineData("-250:500 250:500", 100, -450f)] // a layer without any gap takes it at its end, before the others
    [InlineData("-275:450 325:350", 400, null)] // would be covered by more than 40 %
    [InlineData("-50:900", 120, 440f)] // the end of the layer gives no way, so its neighbour does
    public void A_new_building_takes_the_free_place_nearest_to_the_middle(string buildings, float width, float? x)
    {
        // "50:200" covers -50 to 150, so a width of 200 fits at -150 or 250, and -150 is nearer.
        // In the last case the gap from 400 to 500 is 20 too narrow: the place at 440 ends at 500
        // and overlaps the neighbour by 20.
        var place = engine.BestPositionToBuild(width, -500, 500, Make(buildings));
        Assert.Equal(x, place._CanBuild ? place._PositionX : null);
    }

    [Fact]
    public void A_dragged_building_pushes_its_neighbours_who_come_back()
    {
        var row = Make("-200:100 0:100 90:100 400:100");
        var dragged = row[0];
        engine.StartSmartMove(-500, 500, dragged, row);

        DragTo(-60);
        // -60 + 80 = 20 and 20 + 80 = 100; the one at 400 is far enough away to stay.
        Assert.Equal([20, 100, 400], Places()); // at least 80 apart; the second one is pushed by the first
        DragTo(-200);
        // They return to where they stood at the start, not to where they were pushed.
        Assert.Equal([0, 90, 400], Places());

        DragTo(1_000);
        Assert.Equal(500, dragged.X); // not beyond the layer's end
        DragTo(-10);
        engine.StopSmartMove();
        DragTo(-400);
        Assert.Equal([70, 150, 400], Places()); // let go: everybody stays

        void DragTo(float x)
        {
            dragged.SetPositionX(x, tweening: false);
            for (var i = 0; i < 200; i++)
            {
                engine.Step();
                row.ForEach(building => building.Step());
            }
        }

        IEnumerable<float> Places() => row.Skip(1).Select(building => MathF.Round(building.X));
    }

    [Fact]
    public void To_and_fro_between_two_streets_leaves_everybody_in_place()
    {
        using var run = new CityRun();
        var city = new CityLayers([new(-500, 500), new(-500, 500)]);
        var dragged = Add(street: 0, x: 0);
        BuildingObject[] neighbours = [Add(street: 0, x: 120), Add(street: 1, x: 30), Add(street: 1, x: -120)];
        city.SetSmartMoving(dragged, setToLastDefaults: false);
        for (var frame = 0; frame < 60; frame++)
        {
            if (frame % 5 == 0) // sooner than they glide back
            {
                dragged.LayerIndex = 1 - dragged.LayerIndex;
                city.SetSmartMoving(dragged, setToLastDefaults: true);
            }

            dragged.SetPositionX(60, tweening: false);
            city.Step();
        }

        // Twelve changes have brought it back to the first street. Here it is out of everyone's
        // way, and the stop must store the old places after a single step.
        dragged.SetPositionX(-300, tweening: false);
        city.Step();
        city.StopMoving(dragged);
        Assert.Equal([120, 30, -120], neighbours.Select(building => building._BuildingVo.LocalPositionX));

        BuildingObject Add(int street, float x)
        {
            var building = new BuildingObject(100, 100, LayerDimension.LayerID.BUILDING, new() { LayerIndex = street, LocalPositionX = x });
            city.AddBuilding(building);
            return building;
        }
    }

    [Fact]
    public void A_side_without_room_pushes_the_other_one()
    {
        var row = Make("0:100 -420:100 -340:100 200:100");
        row[0].SetPositionX(-300, tweening: false);
        // The two on the left would need -380 and -460, but a width of 100 ends at -450, so one of
        // them has to go to the right.
        engine.StartSmartMove(-500, 500, row[0], row);
        engine.Step();
        Assert.All(row.Skip(1), building => Assert.InRange(building.RestX, -450, 450));
        // Step runs once a frame, so it must not allocate.
        Assert.Equal(0, Allocations.In(engine.Step));
    }

    [Fact]
    public void Layers_fill_from_the_front_and_keep_their_depths()
    {
        using var run = new CityRun();
        var city = new CityLayers([new(-500, 500), new(-500, 500)]);
        var layers = new List<int>();
        for (var i = 0; i < 8; i++)
        {
            // After three in a row, 630 wide, 185 are free at each end, too little for 210. So the
            // second street is filled before the first takes a fourth with some overlap.
            var place = city.GetNewPositionToDeplDeploy(LayerDimension.LayerID.BUILDING, 210);
            Assert.True(place._CanDeploy);
            layers.Add(place._LayerIndex);
            var building = new BuildingObject(210, 100, LayerDimension.LayerID.BUILDING, new() { LayerIndex = place._LayerIndex, LocalPositionX = place._LocalPositionX });
            city.AddBuilding(building);
            city.SetTopOrdering(building);
            Assert.Equal(DeployState.ALLOWED, city.CanDeploy(building));
        }

        Assert.Equal([0, 0, 0, 1, 1, 1, 0, 1], layers);
        var front = city.GetBuildingsByLayerIndex(0);
        Assert.Equal(front.OrderByDescending(building => building.OrderInLayer), front); // the last one is nearest
        Assert.All(front, building => Assert.InRange(building.OrderInLayer, 2.25f, 2.75f));

        front[0].SetPositionX(470, tweening: false);
        city.StopMoving(front[0]);
        // 500 - 210 / 2 = 395: the stop brings a building that stands out back inside the layer.
        Assert.Equal(395, front[0]._BuildingVo.LocalPositionX);
    }

    [Fact]
    public void A_crowded_city_still_uses_its_gaps()
    {
        var city = new CityLayers([new(-500, 500)]);
        for (var i = 0; i < 9; i++)
        {
            Add(LayerDimension.LayerID.BUILDING, -450 + i * 100);
            if (i != 6)
                Add(LayerDimension.LayerID.DECORATION, -450 + i * 100);
        }

        // The decoration left out at i = 6 would stand at -450 + 600 = 150, nearer to the middle
        // than the free end at 450. The building there is in another band and does not block it.
        Assert.Equal(new(true, 0, 0, 150), city.GetNewPositionToDeplDeploy(LayerDimension.LayerID.DECORATION, 100));

        void Add(LayerDimension.LayerID band, float x) => city.AddBuilding(new(100, 100, band, new() { LocalPositionX = x }));
    }

    /// <summary>
    /// Reads "middle:width" pairs; an empty text gives an empty row, as empty entries are removed
    /// before parsing.
    /// </summary>
    private static List<BuildingObject> Make(string buildings) =>
    [
        .. buildings.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(text => Array.ConvertAll(text.Split(':'), float.Parse))
            .Select(numbers => new BuildingObject(numbers[1], 100, LayerDimension.LayerID.BUILDING, new() { LocalPositionX = numbers[0] })),
    ];
}
