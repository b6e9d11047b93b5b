namespace Velmarin.Content;

/// <summary>How a button shows that it cannot be used.</summary>
public enum OffLook
{
    /// <summary>Grey: not to be had now.</summary>
    Grey,

    /// <summary>Its own colour, darker: back in a moment, as while the reels spin.</summary>
    Dim,

    /// <summary>As always: it only opens up a little late, so that nobody taps it by mistake.</summary>
    Late,
}

/// <summary>A picture of a button in its three states.</summary>
public sealed record ButtonPlate(ImageGraphic Image, Sprite Up, Sprite Down, Sprite Off);

/// <summary>Shows the state of a button: it sinks in while held, springs back, and is greyed while it is off.</summary>
public sealed class ButtonLook : ControlLook
{
    private const float HeldScale = 0.94f;
    private const float HeldDrop = 3;

    // How everything springs back that was held.
    internal const float SpringSeconds = 0.25f;
    internal const float SpringStrength = 5;

    private readonly List<Graphic> graphics = [];
    private bool isHeld;
    private Material? covering;

    public required Button Button { get; init; }

    /// <summary>Everything that moves with the press.</summary>
    public required SceneObject Face { get; init; }
    public required ButtonPlate[] Plates { get; set; }
    public OffLook Off { get; set; }

    protected override Widget Control => Button;

    protected override void HandleDisabled()
    {
        Tweens.Kill(Face);
        isHeld = false;
        (Face.LocalScale, Face.LocalPosition) = (Vector3.One, Vector3.Zero);
        base.HandleDisabled();
    }

    protected override void Refresh()
    {
        var isOff = !Button.Interactable;
        foreach (var (image, up, down, off) in Plates)
            image.Sprite = isOff && Off == OffLook.Grey ? off : Button.IsHeld ? down : up;
        Cover(!isOff || Off == OffLook.Late ? null : Off == OffLook.Grey ? KitMaterials.Greyed : KitMaterials.Dimmed);
        if (isHeld == Button.IsHeld)
            return;
        isHeld = Button.IsHeld;
        Tweens.Kill(Face);
        if (isHeld)
        {
            Face.ScaleTo(HeldScale, 0.06f).Unscaled();
            Face.LocalYTo(-HeldDrop, 0.06f).Unscaled();
        }
        else
        {
            Face.ScaleTo(1, SpringSeconds).Ease(Ease.OutBack, SpringStrength).Unscaled();
            Face.LocalYTo(0, SpringSeconds).Ease(Ease.OutBack, SpringStrength).Unscaled();
        }
    }

    // Parts with a material of their own, such as lights, keep it.
    private void Cover(Material? material)
    {
        if (material == covering)
            return;
        Face.GetAll(graphics, inactiveToo: true);
        foreach (var graphic in graphics)
        {
            graphic.Object.Get<LightSweep>()?.End(); // else it would give back the look from before
            if (graphic.Material == covering && !IsOffPlate(graphic))
                graphic.Material = material;
        }

        graphics.Clear();
        covering = material;
    }

    // The grey plates are drawn grey.
    private bool IsOffPlate(Graphic graphic)
    {
        if (Off != OffLook.Grey)
            return false;
        foreach (var plate in Plates)
        {
            if (plate.Image == graphic)
                return true;
        }

        return false;
    }
}
