namespace Velmarin.Rules.City;

public sealed partial class BuildingPositionEngine
{
    /// <summary>How much nearer two neighbours may come. Nothing asks for it at present.</summary>
    public float GetSpace2(BuildingObject selected, BuildingObject next) =>
        MathF.Abs(selected.PositionX() - next.PositionX()) - GetSpace(selected, next);
}
