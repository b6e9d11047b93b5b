namespace Velmarin.Game.UiToolkit;

/// <summary>Tints the picture on its object and takes colour out of it. Without such a change the picture keeps its own material.</summary>
public sealed class DynamicMaterial : Component
{
    /// <summary>Draws a picture with more or less colour.</summary>
    public const string Shader = "DynamicMaterial/Saturation";

    private static readonly ShaderValue SaturationValue = "_Saturation";

    private Graphic? graphic;
    private Material? usual;
    private Material? own;
    private float offset;

    /// <summary>0 leaves the colours, -1 makes them grey.</summary>
    public float Saturation { get; private set; }

    public Rgba Color { get; private set; } = Rgba.White;

    /// <summary>The offset is a second value that is added to the first: effects move it without touching the look.</summary>
    public void SetSaturation(float saturation, bool offset)
    {
        if (offset)
            this.offset = saturation;
        else
            Saturation = saturation;
        Refresh();
    }

    public void SetColor(Rgba color)
    {
        Color = color;
        if (graphic is not null)
            graphic.Color = color;
    }

    public void SetAlpha(float alpha) => SetColor(Color.Fade(alpha));

    protected override void HandleCreated()
    {
        base.HandleCreated();
        graphic = Object.Get<Graphic>();
        if (graphic is null)
            return;
        usual = graphic.Material;
        Color = graphic.Color;
    }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        Refresh();
    }

    protected override void HandleDisabled()
    {
        if (graphic is not null)
            graphic.Material = usual;
        base.HandleDisabled();
    }

    protected override void HandleDestroyed()
    {
        own?.Dispose();
        base.HandleDestroyed();
    }

    private void Refresh()
    {
        if (graphic is null || !ActiveAndEnabled)
            return;
        var sum = Saturation + offset;
        if (sum == 0)
        {
            graphic.Material = usual;
            return;
        }

        own ??= new Material(Shader);
        own.Set(SaturationValue, sum);
        graphic.Material = own;
    }
}
