namespace Velmarin.Game.SlotEngine;

/// <summary>The base of a part whose tweens carry its id: they pause while a window in front hides it, go on where they stood, and end with it.</summary>
public abstract class TweenOwner(string tweensId) : Component
{
    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        Tweens.Resume(tweensId);
    }

    protected override void HandleDisabled()
    {
        Tweens.Pause(tweensId);
        base.HandleDisabled();
    }

    protected override void HandleDestroyed()
    {
        Tweens.Kill(tweensId);
        base.HandleDestroyed();
    }
}
