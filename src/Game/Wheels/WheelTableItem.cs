using Velmarin.Game.Foundation;
using Velmarin.Game.UiToolkit;

namespace Velmarin.Game.Wheels;

/// <summary>One row of the prizes shown beside a wheel; the popup fills and moves it.</summary>
public sealed class WheelTableItem : Component
{
    public float _height { get; init; } = 50;
    public required TextHelper _TextHelper { get; init; }
    public required DynamicMaterialAnimator _IconDynamicMaterialAnimator { get; init; }

    /// <summary>The row's number.</summary>
    public required Label _TextNumberLeft { get; init; }

    /// <summary>The field whose prize it shows.</summary>
    public int _Id { get; set; }

    /// <summary>What the field pays, without the player's bonus.</summary>
    public long _Currency { get; set; }
}
