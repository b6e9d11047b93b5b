using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;
using Velmarin.Game.UiToolkit;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Wheels;

namespace Velmarin.Game.Lobby;

/// <summary>Offers the joker friend as a gift for some days.</summary>
[ScreenViewPath(ScreenPaths.JokerFriendFree)]
public sealed class JokerFriendFreeActionView : PopupView
{
    public required Button CloseButton { get; init; }
    public required Button ActiveButton { get; init; }

    public override void FadeIn()
    {
        base.FadeIn();
        Panel.SlideIn(800, 0.4f).Delay(0.2f);
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        CloseOn(CloseButton);
        ActiveButton.OnClick(this, ActiveButtonClick);
    }

    // Twice in one frame counts once: the first closes it.
    private void ActiveButtonClick()
    {
        if (!IsOpened)
            return;
        ScreenHolder.Instance.CloseLastPopup();
        JokerFriend.FreeActivation();
    }
}
