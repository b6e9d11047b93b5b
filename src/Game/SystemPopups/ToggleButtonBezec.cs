using Velmarin.Game.Sounds;

namespace Velmarin.Game.SystemPopups;

/// <summary>Shows the state of a switch; whoever owns the button beside it decides the state.</summary>
public sealed class ToggleButtonBezec : Component
{
    public const bool STATE_ON = true;
    public const bool STATE_OFF = false;
    private const float SlideSeconds = 0.1f;
    private bool _state;

    /// <summary>The knob.</summary>
    public required SceneObject Bezec { get; init; }
    public required SceneObject BezecPositionOn { get; init; }
    public required SceneObject BezecPositionOff { get; init; }
    public required ImageGraphic _imaBtnChange { get; init; }
    public required Sprite _spOn { get; init; }
    public required Sprite _spOff { get; init; }

    /// <summary>Word and knob of each state.</summary>
    public SceneObject[] ShownOn { get; init; } = [];
    public SceneObject[] ShownOff { get; init; } = [];

    public bool State => _state;

    /// <summary>With its motion and sound when the player has switched it.</summary>
    public void SetState(bool state, bool animationEnabeld)
    {
        _state = state;
        _imaBtnChange.Sprite = state ? _spOn : _spOff;
        foreach (var part in ShownOn)
            part.Active = state;
        foreach (var part in ShownOff)
            part.Active = !state;
        var place = (state ? BezecPositionOn : BezecPositionOff).Position;
        Tweens.Kill(Bezec);
        if (!animationEnabeld)
        {
            Bezec.Position = place;
            return;
        }

        Bezec.MoveTo(place, SlideSeconds);
        SoundModelNew.Instance?.Play(state ? UiSounds.SwitchOn : UiSounds.SwitchOff);
    }
}
