namespace Velmarin.Later.UiToolkit;

/// <summary>Holds its object's picture at one place in the order of drawing, whoever moves it.</summary>
public class RendererSortingLayer : Component
{
    private Graphic? graphic;

    public int SortLayer { get; init; }

    /// <summary>The place of the particles on and below its object.</summary>
    public int _OrterLayerParticle { get; init; }

    /// <summary>Sets the particles' place once.</summary>
    public void SetOrderLayer()
    {
        var particles = new List<Particles>();
        Object.GetAll(particles, inactiveToo: true);
        foreach (var system in particles)
            system.Order = _OrterLayerParticle;
    }

    protected override void HandleFirstActive()
    {
        base.HandleFirstActive();
        graphic = Object.Get<Graphic>();
        Hold();
    }

    protected override void Step()
    {
        base.Step();
        Hold();
    }

    private void Hold()
    {
        if (graphic is not null)
            graphic.Order = SortLayer;
    }
}
