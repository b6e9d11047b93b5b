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
