using Velmarin.Game.UiToolkit;
using Velmarin.Later.Foundation;

namespace Velmarin.Later.UiToolkit;

/// <summary>The screen's measures for those who fit things by themselves.</summary>
public static class ScreenSizeHelper
{
    /// <summary>What is left of the screen beside the free bands, as a scale; 1 before the fitter is made.</summary>
    public static Vector3 GetCanvasScale() => CanvasScalerCustom.Instance?._CanvasScale ?? Vector3.One;

    public static float GetDpi() => DPIHelper.GetDPI();

    /// <summary>The part of a width that was measured on a reference screen, in units that look equally large everywhere.</summary>
    public static float GetDPIWitdth(float width, float screenWidhtReference) =>
        width / screenWidhtReference * (World.Current.Screen.PixelWidth / DPIHelper.GetScale());

    public static float GetDPIHeight(float height, float screenHeightReference) =>
        height / screenHeightReference * (World.Current.Screen.PixelHeight / DPIHelper.GetScale());

    /// <summary>Which size of pictures suits the screen's density.</summary>
    public static double GetDevicePixelRatio() => GetDpi() switch
    {
        > 640 => 4,
        > 480 => 3,
        > 320 => 2,
        > 240 => 1.5,
        > 160 => 1,
        > 120 => 0.75,
        _ => 1,
    };
}

/// <summary>Shrinks its object once, so that it fits between the bands that stay free.</summary>
public sealed class ScaleCustomByCanvas : Component
{
    protected override void HandleFirstActive()
    {
        base.HandleFirstActive();
        Object.LocalScale *= ScreenSizeHelper.GetCanvasScale();
    }
}

/// <summary>Keeps its object's shape below one that was fitted by <see cref="ScaleCustomByCanvas"/>.</summary>
public sealed class ScaleConstantRatio : Component
{
    protected override void Step()
    {
        base.Step();
        var scale = ScreenSizeHelper.GetCanvasScale();
        Object.LocalScale = scale.X > scale.Y ? new(scale.Y / scale.X, 1, 1) : new(1, scale.X / scale.Y, 1);
    }

    protected override void HandleDisabled()
    {
        Object.LocalScale = Vector3.One;
        base.HandleDisabled();
    }
}

/// <summary>Brings a figure that was drawn in units of its own to the size of a popup.</summary>
public sealed class ScaleSkeletonPopup : Component
{
    private const float Size = 45;

    public required SceneObject Skeleton { get; init; }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        Skeleton.LocalScale = new(Size, Size, 1);
    }
}
