using Velmarin.Game.UiToolkit;
using Velmarin.Rules.City;

namespace Velmarin.Game.City;

/// <summary>A building or decoration: in the city, where it can be pressed and moved, or as a picture in a popup.</summary>
public sealed class Building : Component
{
    private const float LiftedHeight = 30;
    private const float HoverHeight = 26;
    private const float MostTilt = 10;

    private readonly List<LitPicture> m_Pictures = [];
    private bool m_IsDraging;
    private float m_LocalTarget;
    private float m_RestHeight;

    /// <summary>Its drawing without shadow and lights; it stands on the middle of the lower edge.</summary>
    public required Vector2 Size { get; init; }

    /// <summary>The part that is lifted.</summary>
    public required SceneObject _MainContainer { get; init; }
    public required LitPicture _SpriteCore { get; init; }
    public required SaveMouseDown _SaveMouseDown { get; init; }

    /// <summary>What lies on the ground.</summary>
    public required SceneObject[] _Base { get; init; }

    public string _BuildingPrefabUrl { get; init; } = "";

    /// <summary>Its place in the city; none for a picture.</summary>
    public BuildingObject? Place { get; set; }

    public BuildingVO _BuildingVo => Place!._BuildingVo;
    public string UniqId => _BuildingVo.UniqId;

    public Signal<Building> CLICK_THIS { get; } = new();
    public Signal<Building> HOLD_THIS { get; } = new();
    public Signal<Building> UP_THIS { get; } = new();
    public Signal<Building> DOWN_THIS { get; } = new();

    public void SetCollidersEnabled(bool enabled) => _SaveMouseDown.Object.Get<ClickArea>()!.Enabled = enabled;

    /// <summary>Gives it the light of the street where it stands.</summary>
    public void SetLight(RowLight light)
    {
        if (m_Pictures.Count == 0)
            Object.GetAll(m_Pictures, inactiveToo: true);
        foreach (var picture in m_Pictures)
            picture.SetLight(light);
    }

    /// <summary>Puts it where its place is. Each frame.</summary>
    public void Follow()
    {
        var place = Place!;
        Object.LocalPosition = new(place.X, 0, place.OrderInLayer);
        if (!m_IsDraging)
            return;
        var before = m_LocalTarget;
        m_LocalTarget += (place.X - before) * MathF.Min(1, (float)World.Current.Clock.Delta * 15);
        _MainContainer.LocalAngle = Math.Clamp(before - place.X, -MostTilt, MostTilt);
    }

    /// <summary>Floats over its place while that isn't final.</summary>
    public void Hover(bool hovers)
    {
        m_RestHeight = hovers ? HoverHeight : 0;
        Tweens.Kill(_MainContainer);
        _MainContainer.LocalYTo(m_RestHeight, hovers ? 0.3f : 0.075f).Ease(hovers ? Ease.OutBack : Ease.InCubic);
    }

    /// <summary>Grows out of the dust and shines for a moment.</summary>
    public void AnimateUpgrade()
    {
        Tweens.Kill(_MainContainer);
        _MainContainer.LocalScale = new(1.1f, 0.6f, 1);
        _MainContainer.ScaleTo(1, 0.6f).Ease(Ease.OutBack, 2.5f);
        var color = _SpriteCore.Color;
        _SpriteCore.Color = new(2, 1.9f, 1.6f);
        _SpriteCore.ColorTo(color, 0.7f);
    }

    /// <summary>Lifts it, once a drag.</summary>
    public void AnimationBuildingStartDrag()
    {
        if (m_IsDraging)
            return;
        m_IsDraging = true;
        m_LocalTarget = Place!.X;
        Tweens.Kill(_MainContainer);
        _MainContainer.LocalScale = new(1.05f, 1.1f, 1);
        _MainContainer.ScaleXTo(1, 0.3f).Ease(Ease.OutSine);
        _MainContainer.ScaleYTo(1, 0.5f).Ease(Ease.OutSine);
        _MainContainer.LocalYTo(m_RestHeight + LiftedHeight, 0.2f).Ease(Ease.OutSine);
    }

    /// <summary>Sets it down: it gives a little, and stands.</summary>
    public void AnimationBuildingStopDrag()
    {
        if (!m_IsDraging)
            return;
        m_IsDraging = false;
        Tweens.Kill(_MainContainer);
        _MainContainer.LocalScale = Vector3.One;
        _MainContainer.ScaleXTo(1.05f, 0.15f).Ease(Ease.OutSine).Loops(2, backAndForth: true).Delay(0.05f);
        _MainContainer.ScaleYTo(0.9f, 0.15f).Ease(Ease.OutSine).Loops(2, backAndForth: true).Delay(0.05f);
        _MainContainer.LocalYTo(m_RestHeight, 0.075f).Ease(Ease.InCubic);
        _MainContainer.AngleTo(0, 0.1f);
    }

    protected override void HandleFirstActive()
    {
        base.HandleFirstActive();
        _SaveMouseDown.CLICK.Add(() => CLICK_THIS.Dispatch(this));
        _SaveMouseDown.HOLD.Add(() => HOLD_THIS.Dispatch(this));
        _SaveMouseDown.UP.Add(() => UP_THIS.Dispatch(this));
        _SaveMouseDown.DOWN.Add(() => DOWN_THIS.Dispatch(this));
    }
}
