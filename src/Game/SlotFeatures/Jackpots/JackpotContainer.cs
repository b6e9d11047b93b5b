using Velmarin.Game.SlotEngine;
using Velmarin.Rules.Foundation;

namespace Velmarin.Game.SlotFeatures;

/// <summary>A glass on the machine: its liquid shows how full a jackpot is. Full it burns, and when the jackpot is won it breaks.</summary>
public sealed class JackpotContainer : Component
{
    private const float ResizeSeconds = 0.5f;
    private const float AfterArrival = 0.4f;
    private const float GlowSeconds = 2;
    private const float BreakSeconds = 1;
    private const float PiecesSeconds = 3;
    private const float Gone = 3; // an element that has arrived leaves its sparks behind

    // The glass as it is reckoned, in units of its own.
    private const int _HeightSize = 260;
    private const int _StartOffset = 18;

    private float _SizeOverride = 1;
    private float _Total = 3;
    private float _TotalOverride;
    private float _Current;
    private float _Count;

    /// <summary>Its place is the liquid's surface.</summary>
    public required SceneObject _WaterMask { get; init; }

    /// <summary>Of the drawn glass, from its ground; the same at every bet.</summary>
    public required float GlassHeight { get; init; }

    /// <summary>Burns over a full glass.</summary>
    public required Graphic _Fire { get; init; }

    /// <summary>Flashes with each change of the level.</summary>
    public required Graphic _Flare { get; init; }

    /// <summary>Symbols fly to it.</summary>
    public required SceneObject _Badge { get; init; }
    public required SceneObject[] _Lockgraphics { get; init; }
    public required SceneObject[] _BreakParticles { get; init; }

    /// <summary>The bet has grown.</summary>
    public required SceneObject GrowAnimation { get; init; }

    /// <summary>With a <see cref="FlyJacpotElement"/>.</summary>
    public required Template CollectElement { get; init; }

    /// <summary>In front of the reels and of all containers.</summary>
    public required SceneObject Flights { get; init; }

    public bool m_locked { get; private set; }

    /// <summary>A symbol has arrived.</summary>
    public Signal Filled { get; } = new();

    public bool IsFull => _Current >= _TotalOverride;

    /// <summary>The place of the surface above the ground.</summary>
    public float Level
    {
        get
        {
            var height = _SizeOverride * _HeightSize;
            var current = MathF.Min(_Current, _TotalOverride);
            return (current / _TotalOverride * (height - _StartOffset) + _StartOffset) / height * GlassHeight;
        }
    }

    /// <summary>Shows a counter against its capacity. A symbol is worth the count; the last one that fits fills it.</summary>
    public void SetSize(float current, float total, float sizeOverride, float count, bool animate, bool delay)
    {
        (_Current, _SizeOverride, _Count, _Total) = (current, sizeOverride, count, total);
        _TotalOverride = MathF.Truncate(total / count) * count;
        if (MathF.Abs(total - _TotalOverride) < 0.0001f)
            _TotalOverride = total - count;
        RefreshView(animate, delay);
    }

    /// <summary>A gem flies here from a place on the reels.</summary>
    public void CollectElementWithAnimation(Vector3 start)
    {
        var element = CollectElement.Create<FlyJacpotElement>(Flights);
        element.SIGNAL_COMPLETED.AddOnce(() =>
        {
            AddNewItem();
            foreach (var child in element.Object.Children)
                child.Active = false;
            CallBackManager.Instance.AddCallBack(Gone, () => element.Object.Destroy());
        });
        element.Init(start, GetLastItemPosition(), 1);
    }

    public void AddNewItem()
    {
        SetSize(_Current + _Count, _Total, _SizeOverride, _Count, animate: true, delay: true);
        Filled.Dispatch();
    }

    public void AnimationBreak()
    {
        _Current = 0;
        Jump();
        Tweens.Kill(_WaterMask);
        _WaterMask.LocalYTo(0, BreakSeconds).Ease(Ease.InQuad).Id(MasterEngine.TweensId);
        Tweens.Kill(_Fire);
        Fade(_Fire, 0, BreakSeconds).OnEnd(() => _Fire.Object.Active = false);
        foreach (var particles in _BreakParticles)
            particles.Active = true;
        Invoke(HidePieces, PiecesSeconds);
    }

    public void SetIsGraphicsLocked(bool visible)
    {
        m_locked = visible;
        foreach (var graphics in _Lockgraphics)
            graphics.Active = visible;
    }

    public void AnimateGrowing()
    {
        GrowAnimation.Active = false; // it plays anew
        GrowAnimation.Active = true;
    }

    public Vector3 GetLastItemPosition() => _Badge.Position;

    public void OnDeinit()
    {
        foreach (var moving in (ReadOnlySpan<object>)[_WaterMask, _Badge, _Fire, _Flare])
            Tweens.Kill(moving);
    }

    private void RefreshView(bool animate, bool delay)
    {
        Burn(IsFull);
        Tweens.Kill(_Flare);
        _Flare.Color = _Flare.Color.Fade(1);
        Fade(_Flare, 0, AfterArrival);
        Tweens.Kill(_WaterMask);
        if (animate)
        {
            if (delay)
                Jump();
            _WaterMask.LocalYTo(Level, ResizeSeconds).Ease(Ease.OutSine).Delay(delay ? AfterArrival : 0).Id(MasterEngine.TweensId);
        }
        else
        {
            _WaterMask.LocalPosition = _WaterMask.LocalPosition with { Y = Level };
        }
    }

    private void Burn(bool isFull)
    {
        if (_Fire.Object.Active == isFull)
            return;
        Tweens.Kill(_Fire);
        _Fire.Object.Active = isFull;
        _Fire.Color = _Fire.Color.Fade(0);
        if (isFull)
            Fade(_Fire, 1, GlowSeconds);
    }

    private void Jump()
    {
        Tweens.Kill(_Badge);
        _Badge.LocalScale = new(1.25f, 1.25f, 1);
        _Badge.ScaleTo(1, 0.4f).Ease(Ease.OutBack).Id(MasterEngine.TweensId);
    }

    private void HidePieces()
    {
        foreach (var particles in _BreakParticles)
            particles.Active = false;
    }

    private static Tween Fade(Graphic picture, float alpha, float seconds) => picture.FadeTo(alpha, seconds).Target(picture).Id(MasterEngine.TweensId);
}
