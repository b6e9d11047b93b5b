/*
 * Shows the joker friend's multiplier and remaining time in a panel that slides in, and closes on
 * either button. Both texts are written in Init, so the time does not run down while the popup is
 * open.
 */
using System.Globalization;
using Velmarin.Game.Screens;
using Velmarin.Game.UiToolkit;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Wheels;

namespace Velmarin.Game.Lobby;

/// <summary>What the joker friend does, and how long he stays.</summary>
[ScreenViewPath("JokerFriendInfoPopup")]
public sealed class JokerFriendInfoView : PopupView
{
    public required Button CloseButton { get; init; }
    public required Button OkeyButton { get; init; }
    public required Label _MultiplierInfoText { get; init; }
    public required Label _JokerFriedTimeText { get; init; }

    public override void Init()
    {
        base.Init();
        // The definition holds just the extra share; the 1 stands for the win itself, so 0.5 reads
        // x1.5.
        var multiplier = 1 + AllDefinitions.InAppPurchases.GetJokerFriendDefinition()._CollectMultiplier;
        // The invariant culture keeps a point as decimal sign in any language.
        _MultiplierInfoText.Text = "x" + Math.Round(multiplier, 2).ToString(CultureInfo.InvariantCulture);
        _JokerFriedTimeText.Text = JokerFriend.GetTimeLeft() + " left";
    }

    public override void FadeIn()
    {
        base.FadeIn();
        Panel.SlideIn(800, 0.4f).Delay(0.2f);
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        CloseOn(CloseButton);
        CloseOn(OkeyButton);
    }
}
