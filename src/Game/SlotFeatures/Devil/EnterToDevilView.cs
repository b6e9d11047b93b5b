/*
 * Shows the popup that DevilFeatureGame opens from its rules button; one button closes it and the
 * other opens the pay table.
 */
using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;
using Velmarin.Game.UiToolkit;

namespace Velmarin.Game.SlotFeatures;

/// <summary>Tells the rules of the duel.</summary>
[ScreenViewPath("EnterToDevilPopup")]
public sealed class EnterToDevilView : PopupView
{
    private const uint Tint = 0x4F0000FF;

    public required Button OkeyButton { get; init; }
    public required Button InfoButton { get; init; }

    /// <summary>
    /// The colour that the caller passes is ignored, so the backdrop has the same tint each time.
    /// </summary>
    public override void RenderBackground(bool normal, uint color) => base.RenderBackground(normal, Tint);

    public override void FadeIn()
    {
        Panel.DropIn();
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        CloseOn(OkeyButton);
        InfoButton.OnClick(this, PaytableButtonClick);
    }

    private static void PaytableButtonClick() => ScreenHolder.Instance.ShowScreen<PayTablePopupView>();
}
