namespace Velmarin.Game.UiToolkit;

/// <summary>Marks what covers the screen between two scenes: pictures of the screen show what is behind it.</summary>
public sealed class ScreenCurtain : Component
{
    /// <summary>None while nothing covers the screen.</summary>
    public static ScreenCurtain? Instance => World.Current.Peek<ScreenCurtain>();

    protected override void HandleCreated()
    {
        base.HandleCreated();
        World.Current.Set(this);
    }
}
