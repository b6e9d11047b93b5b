using Velmarin.Game.Foundation;

namespace Velmarin.Game.SlotFeatures;

/// <summary>Shows a number of lives: a lost one burns out.</summary>
public sealed class LifeComponentScript : Component
{
    private const float FadeSeconds = 1.5f;
    private const float CallsAfter = 3.3f;

    /// <summary>The first goes last.</summary>
    public required IReadOnlyList<Graphic> LivesList { get; init; }

    /// <summary>Plays where a life goes out; may be none.</summary>
    public SceneObject? Burning { get; init; }

    /// <param name="FirstSet">The display has just opened: lost lives go at once.</param>
    public void RefreshLife(int value, bool FirstSet)
    {
        Tweens.Kill(this);
        for (var i = 0; i < LivesList.Count; i++)
        {
            var life = LivesList[i];
            var isSeen = life.Object.Active && life.Color.A > 0;
            if (i < value)
            {
                life.Object.Active = true;
                if (!isSeen)
                    life.ColorTo(Rgba.White, FadeSeconds).Target(this);
                else
                    life.Color = Rgba.White;
            }
            else if (isSeen && !FirstSet)
            {
                Burn(life);
            }
            else
            {
                life.Color = Rgba.White.Fade(0);
                life.Object.Active = false;
            }
        }
    }

    /// <summary>Shows the lives and calls when the player has seen it.</summary>
    public void Set(int value, Action? AnimationCompleted)
    {
        RefreshLife(value, FirstSet: false);
        if (AnimationCompleted is not null)
            Invoke(AnimationCompleted, CallsAfter);
    }

    protected override void HandleDestroyed()
    {
        Tweens.Kill(this);
        base.HandleDestroyed();
    }

    private void Burn(Graphic life)
    {
        const float After = 1;
        if (Burning is not null)
        {
            Burning.Position = life.Object.Position;
            Burning.Active = false;
        }

        Tweens.Sequence().Target(this).CallAt(After, () => Burning.Activate())
            .Insert(After, life.FadeTo(0, FadeSeconds))
            .OnEnd(() => life.Object.Active = false);
    }
}
