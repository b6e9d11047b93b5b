using Velmarin.Game.Cashout;
using Velmarin.Game.Foundation;
using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Store;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.TopBar;

/// <summary>Looks of the top bar that machines ask for; all look the same.</summary>
public enum TopBarSkin
{
    Non = 0,
    Purple = 1,
    Golden = 2,
    Red = 3,
}

/// <summary>
/// The bar with the player's coins, gems and level. There is one in a run: lobby and machine screen take it over in turn.
/// </summary>
public partial class ListaTopScript : Component
{
    /// <summary>None before it is made.</summary>
    public static ListaTopScript? Instace => World.Current.Peek<ListaTopScript>();

    /// <summary>Back waits for the end of a spin; else it presses the spin button, which stops the reels.</summary>
    public bool DisableSpinOnBackButtonClick { get; init; }
    public required LevelBarScript LevelBarScrip { get; init; }

    /// <summary>What hangs below the plate: piggy bank, offer and city on the right, the level on the left.</summary>
    public required SceneObject Lower { get; init; }
    public required SceneObject LevelRow { get; init; }
    public required Button MenuButton { get; init; }
    public required Button BackButton { get; init; }

    /// <summary>Over the gems: tells how much a bet earns.</summary>
    public required Button CityButton { get; init; }

    /// <summary>Opens the city.</summary>
    public required Button ToCity { get; init; }
    public required Button BuyCreditsButton { get; init; }
    public required Button PigyButton { get; init; }
    public required CurrencyPanelAnimator Coins { get; init; }
    public required TextHelper _ExtraCurrencyText { get; init; }
    public required ImageGraphic _ExtraCurrencyIcon { get; init; }
    public Sprite? _ExtraCurrency1Sprite { get; init; }
    public Sprite? _ExtraCurrency2Sprite { get; init; }

    /// <summary>Shown while bets earn more gems.</summary>
    public required BoosterBadge ExtraCurrencyEventIcon { get; init; }
    public required ExtraCurrencyInfoPanel extraCurInfoPanel { get; init; }
    public required PiggyTopListaComponent _PiggyTopListaComponent { get; init; }
    public required SpecialOfferButtonComponent specialOfferComponent { get; init; }

    /// <summary>Points at what is new.</summary>
    public required SceneObject _TutorialInfo { get; init; }
    public required SceneObject piggySpinNote { get; init; }
    public required Label piggySpinNoteText { get; init; }
    public required SceneObject LevelUpHeader { get; init; }

    /// <summary>The strip for rewards of quiet level-ups, and its part that slides.</summary>
    public required SceneObject LevelUpInfo { get; init; }
    public required SceneObject LevelUpMask { get; init; }
    public required Label LevelUpCoinReward { get; init; }

    /// <summary>What the VIP tier adds, and its badge.</summary>
    public required Label LevelUpCoinRewardBonus { get; init; }
    public required ImageGraphic VipSmallBadgeIcon { get; init; }

    private static UserProfileVo Profile => PlayerProfile.Current;

    /// <summary>Puts the bar above the machine screen.</summary>
    public void SetupOrderForLevelScreen(SceneObject levelScreenTransform) => MoveTo(levelScreenTransform, canGoBack: true);

    /// <summary>Puts the bar above the lobby, which has its own button in place of the way back.</summary>
    public void SetupOrderForLobby(SceneObject lobby)
    {
        HideExtraCurrency();
        MoveTo(lobby, canGoBack: false);
    }

    /// <summary>Makes room for what a machine has there. The reward of a new level still comes, so far from its usual place.</summary>
    public void HideLower(Vector2 rewardOffset)
    {
        LevelRow.Rect!.AnchoredPosition = rewardOffset;
        Lower.Active = LevelRow.Active = false;
    }

    public void ShowLower()
    {
        LevelRow.Rect!.AnchoredPosition = Vector2.Zero;
        Lower.Active = LevelRow.Active = true;
    }

    // All skins look the same.
    public void SetSkin(TopBarSkin skin)
    {
    }

    public void AnimateGemEventBadge() => ExtraCurrencyEventIcon.Animate();

    /// <summary>The machine switches the bar's buttons off while it spins.</summary>
    public virtual void SetButtonsInteractable(bool interactable)
    {
        foreach (var button in (ReadOnlySpan<Button>)[BackButton, MenuButton, CityButton, ToCity, PigyButton])
            button.Interactable = interactable;
        BuyCreditsButton.Interactable = interactable && !CashoutController.IsOpen;
        specialOfferComponent.SetInteractable(interactable);
        rewards?.SetInteractable(interactable);
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        World.Current.Set(this);
        MenuButton.OnClick(this, MenuButtonClick);
        BackButton.OnClick(this, BackButtonClick);
        BuyCreditsButton.Clicked.Add(BuyCreditsButtonClick);
        PigyButton.Clicked.Add(PigyButtonClick);
        CityButton.OnClick(OnExtraCurrencyClick);
        SpecialOfferManager.Instance.SIGNAL_NEW_TIME_OFFER_AFTER_CLOSE_POPUP.Add(CreateNewTimeSpecialOffer);
        ScreenHolder.Instance?.SIGNAL_CLOSE_POPUP.Add(CloseLastPopUp);
        Messages<GameEventDefinition>.Subscribe(ChannelID.GEM_BOOSTER, OnGemMessage);
    }

    protected override void HandleFirstActive()
    {
        base.HandleFirstActive();
        ShowBalanceOf(CurrencyID.EXTRA_CURRENCY_1);
        ProfileHelper.SIGNAL_EXTRA_CURRENCY_CHANGE.Add(OnExtraCurrencyChanged);
        ProfileHelper.SIGNAL_USER_PROFILE_CHANGED.Add(RefreshLevelUp);
        RefreshLevelUp();
        CashoutController.Instance.VexoChecked.Add(UpdateAfterVexoCheck);
        UpdateAfterVexoCheck();
    }

    protected override void HandleDestroyed()
    {
        CashoutController.Instance.VexoChecked.Remove(UpdateAfterVexoCheck);
        SpecialOfferManager.Instance.SIGNAL_NEW_TIME_OFFER_AFTER_CLOSE_POPUP.Remove(CreateNewTimeSpecialOffer);
        ScreenHolder.Instance?.SIGNAL_CLOSE_POPUP.Remove(CloseLastPopUp);
        Messages<GameEventDefinition>.Unsubscribe(ChannelID.GEM_BOOSTER, OnGemMessage);
        ProfileHelper.SIGNAL_EXTRA_CURRENCY_CHANGE.Remove(OnExtraCurrencyChanged);
        ProfileHelper.SIGNAL_USER_PROFILE_CHANGED.Remove(RefreshLevelUp);
        base.HandleDestroyed();
    }

    private void MoveTo(SceneObject screen, bool canGoBack)
    {
        BackButton.Object.Active = canGoBack;
        Object.SetParent(screen);
        Object.ToFront();
    }

    private void OnGemMessage(GameEventDefinition gameEvent) => AnimateGemEventBadge();
}
