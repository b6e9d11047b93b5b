using Velmarin.Game.Screens;
using Velmarin.Game.Services;
using Velmarin.Game.Sounds;
using Velmarin.Game.TopBar;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.City;

/// <summary>The city's screen.</summary>
[ScreenViewPath(ScreenPaths.City)]
public sealed class CityBuilderScreenView : ScreenView
{
    private const int LastSmallLook = 1;

    /// <summary>None before the city was first opened.</summary>
    public static CityBuilderScreenView? Instance => World.Current.Peek<CityBuilderScreenView>();

    public required CityBuilderGameLogic CityBuilderGameLogic { get; init; }

    /// <summary>The place that is seen first.</summary>
    public float StartX { get; init; }

    /// <summary>Everything but the city itself; hidden while a building is placed.</summary>
    public required SceneObject _NormalContainer { get; init; }
    public required Button _ShopButton { get; init; }
    public required Button _BackButton { get; init; }
    public required Button _SlotsButton { get; init; }
    public required Button MenuButton { get; init; }
    public required Button BuyCreditsButton { get; init; }
    public required BackSlotsButtonInfo BackButtonInfo { get; init; }

    /// <summary>The coins of collections fly here.</summary>
    public required CurrencyPanelAnimator _CurrencyPanelAnimator { get; init; }

    public override void Prepare()
    {
        base.Prepare();
        CityBuilderGameLogic.Load(StartX);
        var pictures = new List<LitPicture>();
        Object.GetAll(pictures, inactiveToo: true);
        foreach (var picture in pictures)
            picture.Sprite.Texture.Preload();
    }

    public override void Init()
    {
        base.Init();
        CityBuilderGameLogic.Load(StartX);
        CityBuilderGameLogic.Notices.RefreshRecomendUpgrade();
        _CurrencyPanelAnimator.SetVirtualCurrency(ProfileHelper.GetSoftCurrency(), add: false, 0);
    }

    public override void FadeIn()
    {
        base.FadeIn();
        PlayMusic();
    }

    public override void FadeOut()
    {
        CityBuilderGameLogic.CancelPreview();
        base.FadeOut();
    }

    /// <summary>The back key, while no popup is open.</summary>
    public override void NavigationBackClicked()
    {
        if (CityBuilderGameLogic.IsPreviewMode())
            CityBuilderGameLogic.CancelPreview();
        else
            _BackButton.Click();
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        World.Current.Set(this);
        _BackButton.OnClick(this, GoToMainMenu);
        _SlotsButton.OnClick(this, GoToMainMenu);
        MenuButton.OnClick(this, ShowMenu);
        _ShopButton.OnClick(ShowShop);
        BuyCreditsButton.Clicked.Add(ScreenHolder.Instance.GetListTop().BuyCreditsButton.Click); // it clicks and reports
        CityBuilderGameLogic.Status.LEVEL_UP_START.Add(FollowStatus);
        EffectHelper.Instance?.Landed.Add(AddCoins);
    }

    protected override void HandleDestroyed()
    {
        EffectHelper.Instance?.Landed.Remove(AddCoins);
        base.HandleDestroyed();
    }

    protected override void Step()
    {
        base.Step();
        _NormalContainer.Active = !CityBuilderGameLogic.IsPreviewMode();
    }

    private static void GoToMainMenu() => ScreenHolder.Instance.ShowScreen(ScreenPaths.Lobby);

    private static void ShowMenu() => ScreenHolder.Instance.ShowScreen(ScreenPaths.Options);

    private static void ShowShop()
    {
        AnalyticsWrapper.TrackBuildingsOpenButton();
        ScreenHolder.Instance.ShowScreen<CityShopPopUpView>(shop => shop.SetParams(selectBuildingDefinition: null));
    }

    // Another hour begins, with its music.
    private void FollowStatus()
    {
        var look = Object.GetInChildren<CityStatusGraphics>(inactiveToo: true)!;
        if (look.IsOld)
            ScreenHolder.Instance.Blend();
        look.RefreshCityStatus();
        PlayMusic();
    }

    private static void PlayMusic() => SoundModelNew.Instance?.Play(
        CityStatusGraphics.GetLayoutIndex(ProfileHelper.GetCityStatus()._Status) > LastSmallLook ? CitySounds.RichCity : CitySounds.SmallCity);

    private void AddCoins(long coins) => _CurrencyPanelAnimator.AddSoftVirutalCurrency(coins, 0.4f);
}
