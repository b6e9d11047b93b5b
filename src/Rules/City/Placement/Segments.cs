namespace Velmarin.Rules.City;

/// <summary>A stretch of a layer.</summary>
public readonly record struct Line(float _LeftX, float _RightX)
{
    public float GetLength() => MathF.Abs(_LeftX - _RightX);
}

/// <summary>A stretch of a layer, divided into what is free and what isn't, from left to right.</summary>
public sealed class DimensionInfo
{
    public List<Line> _EmptyPlaces { get; } = [];
    public List<Line> _FullPlace { get; } = [];

    /// <summary>From 0 to 1.</summary>
    public float _FullPlacePercent { get; set; }
}

/// <summary>Where a new building can stand.</summary>
public readonly record struct PositionToBuilding(bool _CanBuild, float _PositionX);

/// <summary>How far other buildings cover each building.</summary>
public sealed class BuildingCollisionInfo
{
    public Dictionary<BuildingObject, Info> _CollisionInfo { get; } = [];

    /// <summary>The covered share of a stretch, from 0 to 1.</summary>
    public readonly record struct Info(float _Percent, float _LeftX, float _RightX)
    {
        public float GetWidth() => MathF.Abs(_RightX - _LeftX);
        public float GetAvaibleWidth() => GetWidth() * Math.Clamp(1 - _Percent, 0, 1);
        public float GetPositionX() => (_LeftX + _RightX) / 2;
    }
}
