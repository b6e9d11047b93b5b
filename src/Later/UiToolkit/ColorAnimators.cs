using Velmarin.Game.Foundation;

namespace Velmarin.Later.UiToolkit;

/// <summary>Fades or colours the picture on its object, without a colour effect. While it rests a faded picture can't be seen.</summary>
public sealed class ColorBasicAnimator : TimeAnimatorEngine
{
    public enum Transition { Alpha = 1, Color = 2 }

    public Transition _Transition { get; init; } = Transition.Alpha;

    /// <summary>The alpha at the start and at the end.</summary>
    public Vector2 FromTo { get; init; } = new(0, 1);

    /// <summary>For <see cref="Transition.Color"/>: the colours over time.</summary>
    public IReadOnlyList<(float Time, Rgba Color)> Color { get; init; } = [(0, Rgba.White)];

    private Graphic? Picture => field ??= Object.Get<Graphic>();

    protected override void UpdateProgress(float progressValue, bool turnOff)
    {
        if (Picture is not { } picture)
            return;
        var progress = Math.Clamp(progressValue, 0, 1);
        picture.Color = _Transition == Transition.Color
            ? Gradient.At(Color, progress)
            : picture.Color.Fade(turnOff ? 0 : FromTo.X + (FromTo.Y - FromTo.X) * progress);
    }
}

/// <summary>Gives all pictures and texts that stood on and below its object at the start one alpha.</summary>
public sealed class AlphaGroup : UpdateInEditorCore
{
    private readonly List<Graphic> graphics = [];
    private float m_LastAlphaValue = -1;

    public float Alpha { get; set; } = 1;

    protected override void HandleCreated()
    {
        base.HandleCreated();
        Object.GetAll(graphics);
    }

    protected override void OnUpdate()
    {
        if (Alpha == m_LastAlphaValue)
            return;
        m_LastAlphaValue = Alpha;
        foreach (var graphic in graphics)
            graphic.Color = graphic.Color.Fade(Alpha);
    }
}
