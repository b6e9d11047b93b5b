using Velmarin.Game.UiToolkit;

namespace Velmarin.Game.Screens;

/// <summary>A popup whose panel grows out of nothing, as most do.</summary>
public abstract class GrowingPopupView : PopupView
{
    public override void FadeIn()
    {
        Panel.PopIn();
        base.FadeIn();
    }
}
