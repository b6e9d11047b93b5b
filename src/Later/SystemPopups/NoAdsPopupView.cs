using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;
using Velmarin.Game.UiToolkit;

namespace Velmarin.Later.SystemPopups;

/// <summary>Says that there is no advert at the moment. Nothing opens it yet.</summary>
[ScreenViewPath("NoAdsPopup")]
public sealed class NoAdsPopupView : PopupView
{
    private const float Below = -800;

    public required Button OkButton { get; init; }

    public override void FadeIn()
    {
        Panel.SlideIn(Below);
        base.FadeIn();
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        OkButton.OnClick(this, YesButtonClick);
    }

    private static void YesButtonClick() => ScreenHolder.Instance.CloseLastPopup();
}
