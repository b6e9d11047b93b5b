/*
 * Scrolls a list upwards, frame by frame, after a short pause. Init sets the pause and the start
 * height, Step uses up the pause first and then moves the list, and MoveTo changes nothing but Y.
 */
using Velmarin.Game.Screens;

namespace Velmarin.Game.SystemPopups;

/// <summary>Names those who made the game, in a list that rises without end.</summary>
[ScreenViewPath("CreditsPopup")]
public sealed class CreditsPopupView : GrowingPopupView
{
    private const float StartY = -750;
    private const float EndY = 231.47f;
    private const float UnitsPerSecond = 50;
    private const double StartDelay = 1.5;
    private double delay;

    public required Button CloseButton { get; init; }
    public required SceneObject List { get; init; }

    public override void Init()
    {
        base.Init();
        delay = StartDelay;
        MoveTo(StartY);
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        CloseOn(CloseButton);
    }

    protected override void Step()
    {
        base.Step();
        var delta = World.Current.Clock.Delta;
        if (delay > 0)
        {
            delay -= delta;
            return;
        }

        var y = List.LocalPosition.Y + UnitsPerSecond * (float)delta;
        // One pass covers 981.47 units, about 19.6 seconds at 50 a second; the restart has no
        // pause, as only Init sets one.
        MoveTo(y > EndY ? StartY : y);
    }

    private void MoveTo(float y) => List.LocalPosition = List.LocalPosition with { Y = y };
}
