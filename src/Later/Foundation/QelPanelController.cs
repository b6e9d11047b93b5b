namespace Velmarin.Later.Foundation;

/// <summary>Marks the main panel: the first one made stays the instance.</summary>
public sealed class QelPanelController : Component
{
    public static QelPanelController? Instance => World.Current.Peek<QelPanelController>();

    protected override void HandleCreated()
    {
        base.HandleCreated();
        if (Instance is null)
            World.Current.Set(this);
    }
}
