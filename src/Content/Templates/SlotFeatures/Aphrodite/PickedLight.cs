using Velmarin.Game.SlotEngine;
using Velmarin.Game.SlotFeatures;

namespace Velmarin.Content;

/// <summary>Golden light between the picked card and the others.</summary>
public sealed class PickedLight : Component
{
    private const float Rest = 0.3f;

    public required AphroditePickOneWindow Window { get; init; }
    public required Graphic Light { get; init; }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        Window.OnSelected.Add(card =>
        {
            Light.Object.Position = card.Position;
            Light.Object.ToFront();
            card.ToFront();
            Tweens.Sequence().Target(this).Id(MasterEngine.TweensId)
                .Append(Light.FadeTo(1, 0.6f))
                .Append(Light.FadeTo(Rest, 0.6f)); // the other cards show their faces, and stay in the shade
        });
    }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        Tweens.Kill(this);
        Light.Color = Light.Color.Fade(0);
    }
}

/// <summary>The number of a share beats once when it is reached.</summary>
public sealed class RungBeat : Component
{
    public required SceneObject Number { get; init; }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        Tweens.Kill(Number);
        Number.LocalScale = new(1.25f, 1.25f, 1);
        Number.ScaleTo(1, 0.4f).Ease(Ease.OutBack, 3).Id(MasterEngine.TweensId);
    }
}

/// <summary>Lets one thing of a row grow and shrink after the other.</summary>
public sealed class Breath : Component
{
    private const float Growth = 1.05f;
    private const float HalfSeconds = 0.3f;

    /// <summary>When its turn comes.</summary>
    public required float Delay { get; init; }

    /// <summary>Until it comes again.</summary>
    public required float Seconds { get; init; }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        Tweens.Kill(this);
        Object.LocalScale = Vector3.One;
        Next(1 + Delay);
    }

    protected override void HandleDisabled()
    {
        Tweens.Kill(this);
        base.HandleDisabled();
    }

    private void Next(float after) => Tweens.Sequence().Target(this).Id(MasterEngine.TweensId).Delay(after)
        .Append(Object.ScaleTo(Growth, HalfSeconds).Ease(Ease.InOutSine))
        .Append(Object.ScaleTo(1, HalfSeconds).Ease(Ease.InOutSine))
        .OnEnd(() => Next(Seconds));
}
