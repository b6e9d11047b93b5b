using Velmarin.Game.Cashout;
using Velmarin.Game.Foundation;
using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;
using Velmarin.Game.TopBar;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Store;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.Lobby;

/// <summary>The lobby: the first screen, to which every other one returns.</summary>
[ScreenViewPath(ScreenPaths.Lobby)]
public sealed class MainMenuScreenView : ScreenView
{
    /// <summary>Coins for watching an advert.</summary>
    public const long AdvertReward = 5000;

    /// <summary>None before it is made.</summary>
    public static MainMenuScreenView? Instance => World.Current.Peek<MainMenuScreenView>();

    private RewardLobbyItems? rewardItems;

    public SlotGamesScroller _SlotGamesScroller { get; private set; } = null!;

    /// <summary>The machines stand here, behind the lobby's foot.</summary>
    public required SceneObject MachinesPlace { get; init; }

    // Two ways to the same reward; their coins fly from the buttons' pictures.
    public required Button _CreditsButton { get; init; }
    public required Button _AdButton { get; init; }
    public required SceneObject button { get; init; }
    public required SceneObject button2 { get; init; }

    /// <summary>Stands in the top bar, with the badge of the player's tier.</summary>
    public required Button VipButton { get; init; }
    public required ImageGraphic VipBadge { get; init; }

    public override void Init()
    {
        base.Init();
        ScreenHolder.Instance.GetListTop().SetupOrderForLobby(Object);
        VipButton.Object.ToFront();
        RefreshVipButton();
        _SlotGamesScroller.Init(null);
        UpdateAfterVexoCheck();
    }

    public override void FadeIn()
    {
        base.FadeIn();
        SoundModelNew.Instance?.Play(SoundModelNew.LobbyMusic);
        CallBackManager.Instance.AddCallBack(1, KeepMusic);
    }

    /// <summary>The reward layer opened or closed: its extras take the place of the adverts.</summary>
    public void UpdateAfterVexoCheck()
    {
        var isOpen = World.Current.Outside.RewardCash.Status == RewardStatus.Open;
        _CreditsButton.Object.Active = !isOpen;
        _AdButton.Object.Active = !isOpen;
        if (isOpen)
            rewardItems ??= LoadResourcesCache.Instance.LoadAndInit<RewardLobbyItems>(RewardLobbyItems.Path, Object)!;
        rewardItems?.Object.Active = isOpen;
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        World.Current.Set(this);
        VipButton.OnClick(this, ShowVipProfile);
        Messages.Subscribe(ChannelID.VIP_TIER_CHANGED, RefreshVipButton);
        _SlotGamesScroller = LoadResourcesCache.Instance.LoadAndInit<SlotGamesScroller>("Prefabs/SlotGamesScroller", MachinesPlace)!;
        _SlotGamesScroller.Object.LocalPosition = new(0, 12, 0);
        CashoutController.Instance.VexoChecked.Add(UpdateAfterVexoCheck);
        _CreditsButton.OnClick(this, () => WatchFor(button2), "ShowCreditsPopUp");
        _AdButton.OnClick(this, () => WatchFor(button), "ShowGift");
    }

    // The player has the coins as soon as the advert rewards; they are seen flying once it is gone.
    private static void WatchFor(SceneObject from)
    {
        var isPaid = false;
        CashoutController.Instance.ShowRewardAd(
            () =>
            {
                isPaid = true;
                ProfileHelper.AddSoftCurrency(AdvertReward, CurrencyDispatcher.ADVERT, onlyRealCurrency: true);
            },
            () =>
            {
                if (isPaid && ScreenHolder.Instance.GetListTop() is { } topBar)
                    EffectHelper.Instance?.FlyCoins(AdvertReward, from.Position, topBar.GetCoinPosition());
            });
    }

    private void RefreshVipButton() => VipBadge.Sprite = World.Current.Resources.Sprite(VipService.Instance!.GetCurrentTier().Icon);

    private static void ShowVipProfile() => ScreenHolder.Instance.ShowScreen<VipProfileScreenView>(view => view.SetParams(VipService.Instance!));

    private void KeepMusic()
    {
        if (Object.ActiveInScene && SoundModelNew.Instance is { } sounds && !sounds.IsPlaying(SoundModelNew.LobbyMusic))
            sounds.Play(SoundModelNew.LobbyMusic);
    }
}
