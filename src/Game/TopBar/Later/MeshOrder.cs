namespace Velmarin.Game.TopBar;

/// <summary>Holds its object's picture at one place in the order of drawing, whoever moves it.</summary>
public sealed class MeshOrder : Component
{
    private Graphic? graphic;

    public int SortLayer { get; init; }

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
