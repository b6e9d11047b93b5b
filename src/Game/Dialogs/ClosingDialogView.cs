using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;
using Velmarin.Game.UiToolkit;

namespace Velmarin.Game.Dialogs;

/// <summary>
/// Asks a player who closes the window while nothing can be saved. It stands above everything and stops nothing: the game may
/// be in the middle of anything.
/// </summary>
public sealed class ClosingDialogView : Component
{
    private const float ArrivalSeconds = 0.5f;
    private double echoEnds = World.Current.Clock.RealTime + ArrivalSeconds;

    public required SceneObject Panel { get; init; }
    public required Button ExitButton { get; init; }
    public required Button StayButton { get; init; }

    /// <summary>The window is closed again. True for the second half of a double click, when nobody can have read the question yet.</summary>
    public bool TakeEcho()
    {
        var isEcho = World.Current.Clock.RealTime < echoEnds;
        echoEnds = 0;
        return isEcho;
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        World.Current.Set(this);
        ExitButton.OnClick(World.Current.Quit);
        StayButton.OnClick(Leave);
        ScreenHolder.Instance?.DisableBackButton(this, true);
        Panel.SlideIn(-800, ArrivalSeconds);
        SoundModelNew.Instance?.Play(UiSounds.WindowOpens);
    }

    protected override void HandleDestroyed()
    {
        ScreenHolder.Instance?.DisableBackButton(this, false);
        base.HandleDestroyed();
    }

    protected override void Step()
    {
        base.Step();
        if (World.Current.Input.BackPressed)
            StayButton.Click();
        else if (!World.Current.Storage.IsRefused)
            Leave(); // nothing is lost any more
    }

    private void Leave()
    {
        SoundModelNew.Instance?.Play(UiSounds.WindowCloses);
        ScreenHolder.Instance?.Blend();
        World.Current.Input.IgnoreEcho();
        Object.Destroy();
    }
}
