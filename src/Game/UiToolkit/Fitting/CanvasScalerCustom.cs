namespace Velmarin.Game.UiToolkit;

/// <summary>
/// The screen's measures for game code, and the block of all input while a sequence runs. The presenter fits the screen
/// to the window, so one canvas unit is one unit of the world, and both factors stay 1.
/// </summary>
public sealed class CanvasScalerCustom : Component
{
    public const float DEFAULT_WIDTH = Screen.Width;
    public const float DEFAULT_HEIGHT = Screen.Height;

    // Bands at the edges that stay free, in units.
    public float _ShiftYTop;
    public float _ShiftYBottom;

    /// <summary>None before it is made.</summary>
    public static CanvasScalerCustom? Instance => World.Current.Peek<CanvasScalerCustom>();

    /// <summary>What the free bands leave of the screen, for those who fit into it.</summary>
    public Vector3 _CanvasScale
    {
        get
        {
            var height = (Screen.Height - _ShiftYTop - _ShiftYBottom) / Screen.Height;
            return new(1, height, height);
        }
    }

    public bool IsDisableMouseEvents { get; private set; }

    /// <summary>A plain switch, not a counter: one release ends any number of blocks.</summary>
    public void DisableMouseEvents(bool disable)
    {
        IsDisableMouseEvents = disable;
        if (disable)
            World.Current.Input.Block(this);
        else
            World.Current.Input.Unblock(this);
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        World.Current.Set(this);
    }
}
