namespace Velmarin.Platform;

/// <summary>A component that moves between the steps and the routines of a frame: clips first, then particles.</summary>
internal interface IAnimatedComponent
{
    bool IsParticles { get; }
    void Animate(GameClock clock);
}

/// <summary>A component that places things in the layout phase, parents before children.</summary>
internal interface ILayoutComponent
{
    void PlaceChildren();
}

/// <summary>One entry of the drawing order: a graphic, a widget or a click area.</summary>
internal readonly record struct Drawn(Component Item, int Clip);

/// <summary>Everything active that is drawn or can be pressed, from the back to the front; for drawing and for the pointer alike.</summary>
internal sealed class DrawOrder
{
    /// <summary>The order as the scene is now.</summary>
    public ReadOnlySpan<Drawn> Update(Scene scene) => throw new NotImplementedException();

    /// <summary>A clip's rectangle in world units; 0 = none.</summary>
    public RectF Clip(int index) => throw new NotImplementedException();
}
