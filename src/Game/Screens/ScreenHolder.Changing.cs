using Velmarin.Game.UiToolkit;

namespace Velmarin.Game.Screens;

// The soft way from one view to the next.
public sealed partial class ScreenHolder
{
    private const float PopupFade = 0.15f;
    private const float ScreenFade = 0.25f;
    private const float ScreenGrowth = 1.12f;

    /// <summary>
    /// To be called before something that covers much of the screen comes or goes: what is seen now fades over what the
    /// player gets instead. All changes of one frame share one picture.
    /// </summary>
    public void Blend() => Blend(PopupFade, growth: 1);

    private void Blend(float seconds, float growth)
    {
        if (currentScreenItem is null)
            return; // the window was empty
        var canvas = Object.Root;
        var curtain = ScreenCurtain.Instance;
        if (curtain?.Frame == World.Current.Clock.FrameNumber)
            curtain.HangOver(canvas); // it may hang in a popup that goes now
        else
            curtain = ScreenCurtain.Draw(canvas);
        (curtain.Seconds, curtain.Growth) = (MathF.Max(curtain.Seconds, seconds), MathF.Max(curtain.Growth, growth));
    }
}
