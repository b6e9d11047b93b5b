namespace Velmarin.Later.UiToolkit;

/// <summary>Tells whether the pointer is over an interface element.</summary>
public sealed class MyUIHoverListener : Component
{
    public bool isUIOverride { get; private set; }

    protected override void StepLate() => isUIOverride = World.Current.Input.OverInterface;
}
