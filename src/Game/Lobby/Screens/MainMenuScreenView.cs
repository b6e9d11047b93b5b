using Velmarin.Game.Cashout;
using Velmarin.Game.Foundation;
using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;
using Velmarin.Game.TopBar;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Store;

namespace Velmarin.Game.Lobby;

/// <summary>The lobby: the first screen, to which every other one returns.</summary>
[ScreenViewPath(ScreenPaths.Lobby)]
public sealed class MainMenuScreenView : ScreenView
{
    /// <summary>None before it is made.</summary>
    public static MainMenuScreenView? Instance => World.Current.Peek<MainMenuScreenView>();

    // The reward layer's news stand between top bar and machines.
    private const float NewsRoom = 42;
    private const float MachinesBelowNews = 0.94f;

    private RewardLobbyItems? rewardItems;

    public SlotGamesScroller _SlotGamesScroller { get; private set; } = null!;

    /// <summary>Between the top bar's buttons, where the reward layer puts more of them.</summary>
    public required SceneObject HouseName { get; init; }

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
        SoundModelNew.Instance?.Play(SoundIds.LobbyMusic);
        CallBackManager.Instance.AddCallBack(1, KeepMusic);
    }

    /// <summary>The reward layer opened or closed: its extras take the place of the adverts.</summary>
    public void UpdateAfterVexoCheck()
    {
        var isOpen = CashoutController.IsOpen;
        _CreditsButton.Object.Active = !isOpen;
        _AdButton.Object.Active = !isOpen;
        if (isOpen && rewardItems is null)
        {
            rewardItems = LoadResourcesCache.Instance.LoadAndInit<RewardLobbyItems>(RewardLobbyItems.Path, Object)!;
            if (ScreenHolder.Instance.GetListTop().Object is var bar && bar.Parent == Object)
                rewardItems.Object.SiblingIndex = bar.SiblingIndex;
        }

        rewardItems?.Object.Active = isOpen;
        HouseName.Active = !isOpen;
        MachinesPlace.LocalScale = isOpen ? new(MachinesBelowNews, MachinesBelowNews, 1) : Vector3.One;
        MachinesPlace.LocalPosition = new(0, isOpen ? -NewsRoom / 2 : 0, 0);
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
        _CreditsButton.OnClick(this, () => ListaTopScript.WatchFor(button2), "ShowCreditsPopUp");
        _AdButton.OnClick(this, () => ListaTopScript.WatchFor(button), "ShowGift");
    }

    private void RefreshVipButton() => VipBadge.Sprite = World.Current.Resources.Sprite(VipService.Instance!.GetCurrentTier().Icon);

    private static void ShowVipProfile() => ScreenHolder.Instance.ShowScreen<VipProfileScreenView>(view => view.SetParams(VipService.Instance!));

    private void KeepMusic()
    {
        if (Object.ActiveInScene)
            SoundModelNew.Instance?.Play(SoundIds.LobbyMusic); // what plays already goes on
    }
}
