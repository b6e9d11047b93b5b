namespace Velmarin.Later.UiToolkit;

/// <summary>Lets the pointer stop at all pictures and texts on and below its object, or pass through them.</summary>
public sealed class RaycastHelper : Component
{
    public bool _RaycastTargetValue { get; init; } = true;

    public void OffRayCast()
    {
        var graphics = new List<Graphic>();
        Object.GetAll(graphics, inactiveToo: true);
        foreach (var graphic in graphics)
            graphic.StopsPointer = _RaycastTargetValue;
    }
}
