namespace Velmarin.Game.Foundation;

/// <summary>Begins anew in the first frame after each time it was enabled.</summary>
public abstract class BeginningComponent : Component
{
    /// <summary>False from its enabling to that frame.</summary>
    protected bool HasBegun { get; private set; }

    protected abstract void Begin();

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        HasBegun = false;
    }

    protected override void Step()
    {
        base.Step();
        if (HasBegun)
            return;
        HasBegun = true;
        Begin();
    }
}
