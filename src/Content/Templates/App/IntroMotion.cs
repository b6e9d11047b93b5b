namespace Velmarin.Content;

/// <summary>The picture wakes: heroes and treasure rise, and the bar fills.</summary>
public sealed class IntroRise : Component
{
    private const float Filling = 3.25f; // full as the lobby opens
    private const float Beginning = 0.03f; // the first picture is out, which needs the whole machine for itself

    // What the lobby shows at once, loaded one after another while the logo stands still.
    private static readonly string[] NeededNext = ["lobby", "icons", "ui", "vip"];

    public required SceneObject Company { get; init; }
    public required SceneObject Coins { get; init; }
    public required Particles Bubbles { get; init; }

    /// <summary>Grows from its left end.</summary>
    public required ImageGraphic Fill { get; init; }

    protected override void HandleFirstActive()
    {
        base.HandleFirstActive();
        Rise(Company, 200, 0.75f);
        Rise(Coins, 130, 0.6f);

        var bar = Fill.Object.Rect!;
        var full = bar.SizeDelta;
        bar.SizeDelta = full with { X = full.Y + 6 }; // both its round ends
        bar.SizeTo(full, Filling).Ease(Ease.InOutSine);

        var resources = World.Current.Resources;
        var steps = Tweens.Sequence().Target(Object)
            .CallAt(Beginning, () =>
            {
                resources.Sprite("ui/bokeh").Texture.Preload();
                resources.Preload("intro"); // parts that aren't shown yet
            })
            .CallAt(0.3f, () => Bubbles.Object.Active = true); // the second picture would wait for their large page
        for (var i = 0; i < NeededNext.Length; i++)
        {
            var folder = NeededNext[i];
            steps.CallAt(0.3f + i * 0.3f, () => resources.Preload(folder));
            steps.CallAt(2.2f + i * 0.2f, () => resources.Preload(folder, wait: true));
        }
    }

    private static void Rise(SceneObject thing, float way, float seconds)
    {
        var place = thing.LocalPosition;
        thing.LocalPosition = place with { Y = place.Y - way };
        thing.LocalYTo(place.Y, seconds).Ease(Ease.OutBack, 1.1f).Delay(0.05f);
    }
}

/// <summary>Builds the logo up: the shell opens over its pearl, then both words drop in.</summary>
public sealed class IntroShow : Component
{
    private const float DropSeconds = 0.2f;

    public required SceneObject HalfShell { get; init; }
    public required SceneObject Shell { get; init; }
    public required SceneObject Pearl { get; init; }
    public required SceneObject Words { get; init; }
    public required SceneObject Name { get; init; }
    public required SceneObject Slots { get; init; }

    protected override void HandleFirstActive()
    {
        base.HandleFirstActive();
        Shell.Active = Pearl.Active = Name.Active = Slots.Active = false;
        Words.Active = true;
        HalfShell.LocalScale = new(0.3f, 0.3f, 1);
        HalfShell.ScaleTo(1, 0.4f).Ease(Ease.OutBack);
        Tweens.Sequence().Target(Object)
            .CallAt(0.42f, Open)
            .CallAt(0.85f, () => Drop(Name))
            .CallAt(0.85f + DropSeconds, () => Land(Name, 420))
            .CallAt(1.2f, () => Drop(Slots))
            .CallAt(1.2f + DropSeconds, () => Land(Slots, 230))
            .CallAt(1.9f, () => Name.Get<LightSweep>()!.Play())
            .CallAt(2.1f, () => Slots.Get<LightSweep>()!.Play());
    }

    private void Open()
    {
        HalfShell.Active = false;
        Shell.Active = Pearl.Active = true;
        Punch(Shell, 1.12f);
        Pearl.LocalScale = new(0, 0, 1);
        Pearl.ScaleTo(1, 0.45f).Ease(Ease.OutBack, 2.4f);
        Effects.Sparks(Child(Object, Pearl), count: 34, reach: 190);
    }

    private static void Drop(SceneObject word)
    {
        word.Active = true;
        word.LocalScale = new(2.4f, 2.4f, 1);
        word.ScaleTo(1, DropSeconds).Ease(Ease.InCubic);
        var picture = word.Get<SpriteGraphic>()!;
        picture.Color = picture.Color.Fade(0);
        picture.FadeTo(1, DropSeconds * 0.7f);
    }

    // All that stands gives way a little under the weight.
    private void Land(SceneObject word, float width)
    {
        Punch(Shell, 0.95f);
        Punch(word, 0.94f);
        var sparks = Effects.Sparks(Child(Words, word), count: 40, reach: 120);
        sparks.ShapeSize = new(width, 40);
        Effects.Twinkles(Child(Words, word), new(width, 70), perSecond: 2.5f);
    }

    private static void Punch(SceneObject thing, float scale)
    {
        thing.LocalScale = new(scale, scale, 1);
        thing.ScaleTo(1, 0.35f).Ease(Ease.OutBack, 3);
    }

    private static SceneObject Child(SceneObject parent, SceneObject at)
    {
        var child = parent.Child("Light");
        child.LocalPosition = at.LocalPosition;
        return child;
    }
}
