namespace Velmarin.Game.City;

/// <summary>The two buttons below a building that is being placed.</summary>
public sealed class AcceptBuilding : Component
{
    private const float Below = 62;
    private const float LowestY = -Screen.Height / 2 + 60;
    private const float MostX = Screen.Width / 2 - 112;

    public required SceneObject Buttons { get; init; }
    public required Button _AcceptNewBuilding { get; init; }
    public required Button _CancelNewBuilding { get; init; }

    /// <summary>Stands at this building; none hides it.</summary>
    public void Follow(Building? building)
    {
        Buttons.Active = building is not null;
        if (building is null)
            return;
        var feet = building.Object.Position;
        Buttons.Position = new(Math.Clamp(feet.X, -MostX, MostX), MathF.Max(feet.Y - Below, LowestY), Buttons.Position.Z);
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        _AcceptNewBuilding.Clicked.Add(World.Current.Input.IgnoreEcho); // the city's own buttons come back
        _CancelNewBuilding.Clicked.Add(World.Current.Input.IgnoreEcho);
    }
}
