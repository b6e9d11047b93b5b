namespace Velmarin.Game.UiToolkit;

/// <summary>
/// Gives the picture on its object a colour effect: tint, hue, saturation, brightness, contrast, blend mode. Every number
/// is 0 when it changes nothing; each has an offset that effects may move without touching the look.
/// </summary>
public partial class DynamicMaterial : Component
{
    private const int Effects = 5;

    private readonly List<Graphic> graphics = [];
    private readonly float[] values = new float[Effects];
    private readonly float[] offsets = new float[Effects];
    private Material?[] usual = [];
    private Rgba[] usualColors = [];
    private readonly List<Material> own = []; // one for each way to blend
    private bool isChanged = true;
    private bool hasColor;
    private bool isShiny;
    private BlendModeFast.BlendMode? mode;

    /// <summary>None: as the picture's own material does it.</summary>
    public BlendModeFast.BlendMode? BlendMode
    {
        get => mode;
        set => (mode, FastBlendModes, isChanged) = (value, true, true);
    }

    /// <summary>The layered mode, which counts from the moment it is set until another <see cref="BlendMode"/> is.</summary>
    public BlendModeFast._BlendMode _BlendMode
    {
        get;
        set => (field, FastBlendModes, isChanged) = (value, false, true);
    } = BlendModeFast._BlendMode.Screen;

    /// <summary>False while the layered mode counts.</summary>
    public bool FastBlendModes { get; private set; } = true;

    public Rgba Color { get; private set; } = Rgba.White;

    /// <summary>-1 is grey.</summary>
    public float Saturation => values[(int)Effect.Saturation];

    /// <summary>1 is half a turn.</summary>
    public float Hue => values[(int)Effect.Hue];
    public float BrightnessAddictive => values[(int)Effect.BrightnessAdditive];
    public float BrightnessMultiply => values[(int)Effect.BrightnessMultiply];
    public float Contrast => values[(int)Effect.Contrast];

    private protected enum Effect { Saturation, Hue, BrightnessAdditive, BrightnessMultiply, Contrast }

    public void SetSaturation(float saturation, bool offset) => Set(Effect.Saturation, saturation, offset);
    public void SetHue(float hue, bool offset) => Set(Effect.Hue, hue, offset);
    public void SetBrightnessAddictive(float brightnesssAdictive, bool offset) => Set(Effect.BrightnessAdditive, brightnesssAdictive, offset);
    public void SetBrightnessMultiply(float brightnessMultiply, bool offset) => Set(Effect.BrightnessMultiply, brightnessMultiply, offset);
    public void SetContrast(float contrast, bool offset) => Set(Effect.Contrast, contrast, offset);

    /// <summary>Lets a <see cref="ShinyAnimator"/> run its light over the picture.</summary>
    public void SetShiny(bool shiny)
    {
        if (shiny == isShiny)
            return;
        (isShiny, isChanged) = (shiny, true);
    }

    /// <summary>The effect's own materials as they are now, one for each way in which its pictures blend; none while shared ones will do.</summary>
    public IReadOnlyList<Material> GetMaterials()
    {
        if (isChanged && ActiveAndEnabled)
            Refresh();
        return own;
    }

    internal void ClearOffsets()
    {
        for (var i = 0; i < Effects; i++)
            Set((Effect)i, 0, offset: true);
    }

    public void SetColor(Rgba color)
    {
        (Color, hasColor) = (color, true);
        if (!LendsColor || ActiveAndEnabled)
            Tint();
    }

    public void SetAlpha(float alpha) => SetColor(Color.Fade(alpha));

    /// <summary>A running colour tween gives way.</summary>
    public Tween DoColor(Rgba color, float duration, float delay)
    {
        Tweens.Kill(this);
        return Tweens.To(() => Color, SetColor, color, duration).Delay(delay).Target(this);
    }

    public Tween DoAlpha(float alpha, float duration, float delay) => DoColor(Color.Fade(alpha), duration, delay);

    /// <summary>The tint goes with the effect; else it stays as the picture's own colour.</summary>
    private protected virtual bool LendsColor => false;

    /// <summary>What the effect is for.</summary>
    private protected virtual void FindGraphics(List<Graphic> into)
    {
        if (Object.Get<Graphic>() is { } graphic)
            into.Add(graphic);
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        FindGraphics(graphics);
        usual = [.. graphics.Select(graphic => graphic.Material)];
        usualColors = [.. graphics.Select(graphic => graphic.Color)];
        if (hasColor)
            SetColor(Color);
        else if (graphics.Count > 0)
            Color = graphics[0].Color;
    }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        if (LendsColor && hasColor)
            Tint();
        isChanged = true;
        Refresh();
    }

    protected override void HandleDisabled()
    {
        for (var i = 0; i < graphics.Count; i++)
        {
            graphics[i].Material = usual[i];
            if (LendsColor)
                graphics[i].Color = usualColors[i];
        }

        base.HandleDisabled();
    }

    protected override void HandleDestroyed()
    {
        own.ForEach(material => material.Dispose());
        layered?.Dispose();
        base.HandleDestroyed();
    }

    protected override void Step()
    {
        base.Step();
        if (graphics.Count == 1 && graphics[0].Color != Color)
            Color = graphics[0].Color; // somebody else fades the picture
        if (isChanged)
            Refresh();
    }

    private void Tint()
    {
        foreach (var graphic in graphics)
            graphic.Color = Color;
    }

    private void Set(Effect effect, float value, bool offset)
    {
        var layer = offset ? offsets : values;
        if (layer[(int)effect] == value)
            return;
        layer[(int)effect] = value;
        isChanged = true;
    }

    private float Sum(Effect effect) => values[(int)effect] + offsets[(int)effect];

    /// <summary>Pictures without colour operations share their materials, so that they are drawn together.</summary>
    private void Refresh()
    {
        isChanged = false;
        if (!FastBlendModes)
        {
            ShowLayered();
            return;
        }

        var isPlain = !isShiny;
        for (var i = 0; i < Effects; i++)
            isPlain &= values[i] + offsets[i] == 0;
        var shared = mode is { } known ? SharedMaterial.Instance.GetFast(known) : null;
        for (var i = 0; i < graphics.Count; i++)
        {
            if (graphics[i] is Label)
                continue;
            var material = shared ?? usual[i];
            graphics[i].Material = isPlain ? material : BlendingAs(material);
        }

        if (isPlain)
            return;
        foreach (var material in own)
            Fill(material);
    }

    private void Fill(Material material)
    {
        material.Keyword(Shiny, isShiny);
        FillColors(material);
    }

    private void FillColors(Material material)
    {
        var (saturation, contrast, multiply) = (Sum(Effect.Saturation), Sum(Effect.Contrast), Sum(Effect.BrightnessMultiply));
        material.Set(SaturationValue, saturation < 0 ? -saturation : -3 * saturation);
        material.Set(HueValue, Sum(Effect.Hue) * MathF.PI);
        material.Set(ContrastValue, contrast > 0 ? 10 * contrast + 1 : contrast + 1);
        material.Set(BrightnessAdditiveValue, Sum(Effect.BrightnessAdditive));
        material.Set(BrightnessMultiplyValue, multiply > 0 ? 5 * multiply + 1 : multiply + 1);
    }

    /// <summary>The effect's material that mixes with what lies behind it as another one does; none is the usual way.</summary>
    private Material BlendingAs(Material? other)
    {
        var blend = other is null ? (5, 10) : GetBlend(other);
        foreach (var known in own)
        {
            if (GetBlend(known) == blend)
                return known;
        }

        var made = new Material(Shader);
        made.Set(BlendModeFast.MySrcMode, blend.Item1);
        made.Set(BlendModeFast.MyDstMode, blend.Item2);
        made.Keyword(Multiply, blend == (2, 0));
        made.Keyword(Overlay, blend == (2, 3));
        own.Add(made);
        return made;
    }

    private static (int Source, int Destination) GetBlend(Material material) =>
        (material.GetInt(BlendModeFast.MySrcMode), material.GetInt(BlendModeFast.MyDstMode));
}
