/*
 * Advises a player who is short of coins and offers the way to the lobby. Init builds the text
 * from two answers of CoinHelp: whether the bet can be lowered, and which coins are waiting. One
 * button closes just this popup, the other closes all popups and shows the main menu.
 */
using Velmarin.Game.Screens;
using Velmarin.Game.Services;
using Velmarin.Game.Sounds;
using Velmarin.Game.UiToolkit;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Gifts;

namespace Velmarin.Game.Lobby;

/// <summary>Tells a player whose coins are too few what helps, and sends him to the free ones in the lobby.</summary>
[ScreenViewPath(ScreenPaths.FreeCoins)]
public sealed class CollectFreeCoinsView : PopupView
{
    public required Label Advice { get; init; }
    public required Button CollectFreeButton { get; init; }
    public required Button CloseFreeButton { get; init; }

    public override string? OpeningSound => UiSounds.Refused;

    public override void Init()
    {
        base.Init();
        AnalyticsWrapper.TrackTutorialStep("show_free_coins");
        // The first sentence is optional, the second is not: with a bet that can be lowered and a
        // free spin waiting, the label shows two lines, the bet's above the wheel's. The last case
        // catches whatever else Waiting answers.
        Advice.Text = (CoinHelp.CanLowerBet() ? "Lower your bet to play on.\n" : "") + CoinHelp.Waiting switch
        {
            WaitingCoins.FullPiggy => "Your full piggy bank is waiting in the lobby.",
            WaitingCoins.WheelSpin => "A free wheel spin is waiting in the lobby.",
            WaitingCoins.ShopBonus => "Your daily bonus is waiting in the shop.",
            _ => "There are free coins in the lobby.",
        };
    }

    public override void FadeIn()
    {
        base.FadeIn();
        Panel.DropIn();
    }

    public override bool CanClose() => false;

    public override void NavigationBackClicked() => CloseFreeButton.Click();

    protected override void HandleCreated()
    {
        base.HandleCreated();
        CollectFreeButton.OnClick(GoToLobby);
        CloseFreeButton.OnClick(Leave);
    }

    private static void Leave()
    {
        // Forced, since CanClose says no.
        ScreenHolder.Instance.CloseLastPopup(forceClose: true);
    }

    private static void GoToLobby()
    {
        AnalyticsWrapper.TrackTutorialStep("click_free_coins");
        ScreenHolder.Instance.CloseAllPopups();
        ScreenHolder.Instance.ShowScreen<MainMenuScreenView>();
    }
}
