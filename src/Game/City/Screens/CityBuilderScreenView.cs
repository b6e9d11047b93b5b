/*
 * Joins the city's logic with the buttons around it, the music and the move between the own city
 * and another player's. Prepare loads the city and collects the textures for the first sight, Init
 * fills in the figures, and FadeIn starts the music and notes whether a new status is to be
 * celebrated. HandleCreated wires buttons and status events. FadeOut undoes what may be open: a
 * preview, a selection or another player's city.
 */
using Velmarin.Game.Screens;
using Velmarin.Game.Services;
using Velmarin.Game.Sounds;
using Velmarin.Game.Store;
using Velmarin.Game.TopBar;
using Velmarin.Rules.City;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.City;

/// <summary>The city's screen.</summary>
[ScreenViewPath(ScreenPaths.City)]
public sealed class CityBuilderScreenView : ScreenView
{
    /// <summary>
    /// Looks 0 and 1 have the small city's music, those from 2 on the rich one's.
    /// </summary>
    private const int LastSmallLook = 1;

    /// <summary>
    /// Filled by Prepare; while it is empty, IsLoading is false.
    /// </summary>
    private IReadOnlyList<Texture> firstSight = [];
    private bool isArriving;

    /// <summary>None before the city was first opened.</summary>
    public static CityBuilderScreenView? Instance => World.Current.Peek<CityBuilderScreenView>();

    public required CityBuilderGameLogic CityBuilderGameLogic { get; init; }

    /// <summary>The place that is seen first.</summary>
    public float StartX { get; init; }

    /// <summary>Everything but the city itself; hidden while a building is placed.</summary>
    public required SceneObject _NormalContainer { get; init; }

    /// <summary>Shown with another player's city.</summary>
    public required SceneObject _FriendsContainer { get; init; }
    public required Button _GoHomeFromLeaderboard { get; init; }
    public required Button _ShopButton { get; init; }

    /// <summary>How much is new in the shop, on its badge.</summary>
    public required Label ShopNews { get; init; }
    public required Button _BackButton { get; init; }
    public required Button _SlotsButton { get; init; }
    public required Button MenuButton { get; init; }
    public required Button BuyCreditsButton { get; init; }
    public required BackSlotsButtonInfo BackButtonInfo { get; init; }

    /// <summary>The coins of collections fly here.</summary>
    public required CurrencyPanelAnimator _CurrencyPanelAnimator { get; init; }

    /// <summary>While a status that the player hasn't seen yet is celebrated.</summary>
    public override bool IsArriving => isArriving;

    public override bool IsLoading => firstSight.Any(texture => !texture.IsReady);

    public override void Prepare()
    {
        base.Prepare();
        CityBuilderGameLogic.Load(StartX);
        // IsNear decides which pictures the screen waits for; FadeIn prepares the rest.
        firstSight = World.Current.Graphics.PrepareFirst(Object, IsNear);
    }

    public override void Init()
    {
        base.Init();
        CityBuilderGameLogic.Load(StartX);
        CityBuilderGameLogic.Notices.RefreshRecomendUpgrade();
        // The badge is hidden at zero, though its text is written all the same.
        var news = BuildingFactory.GetStorage()._NewPointerShiftDefinition.Count;
        (ShopNews.Object.Parent!.Active, ShopNews.Text) = (news > 0, $"{news}");
        _CurrencyPanelAnimator.SetVirtualCurrency(ProfileHelper.GetSoftCurrency(), add: false, 0);
    }

    /// <summary>Another player's city, or with none the own one again.</summary>
    public void ShowFriendsView(CityBuilderStorageVO? city)
    {
        // This container's active state also tells FadeOut whose city is open, so it has to change
        // together with the loaded city.
        _FriendsContainer.Active = city is not null;
        if (city is null)
            CityBuilderGameLogic.LoadOwn();
        else
            CityBuilderGameLogic.Load(city, CityBuilderScene.ViewModeType.VIEW);
    }

    public override void FadeIn()
    {
        base.FadeIn();
        // Stays true until LEVEL_UP_END calls Arrive, or until the screen fades out.
        isArriving = CityBuilderGameLogic.Status.HasNewStatus;
        World.Current.Graphics.PreparePictures(Object); // the rest comes while the player looks at this part
        PlayMusic();
    }

    public override void FadeOut()
    {
        // Cleared first, so that a celebration which ends after this no longer reports the
        // arrival.
        isArriving = false;
        CityBuilderGameLogic.CancelPreview();
        CityBuilderGameLogic._CityBuilderScene.UnSelectCurrentBuilding();
        // Brings the own city back, or the next visit would open on the other player's.
        if (_FriendsContainer.Active)
            GoHome();
        base.FadeOut();
    }

    /// <summary>The back key, while no popup is open.</summary>
    public override void NavigationBackClicked()
    {
        // The first press only gives up the preview; without one the key does the same as the back
        // button.
        if (CityBuilderGameLogic.IsPreviewMode())
            CityBuilderGameLogic.CancelPreview();
        else
            _BackButton.Click();
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        // Instance finds the screen through this entry.
        World.Current.Set(this);
        _BackButton.OnClick(this, GoToMainMenu);
        _SlotsButton.OnClick(this, GoToMainMenu);
        MenuButton.OnClick(this, ShowMenu);
        _ShopButton.OnClick(ShowShop);
        _GoHomeFromLeaderboard.OnClick(this, GoHome);
        BuyCreditsButton.Clicked.Add(ScreenHolder.Instance.GetListTop().BuyCreditsButton.Click); // it clicks and reports
        CityBuilderGameLogic.Status.LEVEL_UP_START.Add(FollowStatus);
        CityBuilderGameLogic.Status.LEVEL_UP_END.Add(Arrive);
        EffectHelper.Instance?.Landed.Add(AddCoins);
    }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        Invoke(CityBuilderGameLogic.FollowStatus, after: 0.5f); // where the popup in which the gems were spent didn't
    }

    protected override void HandleDestroyed()
    {
        // Takes back the entry made in HandleCreated, or landing coins would still call a
        // destroyed screen.
        EffectHelper.Instance?.Landed.Remove(AddCoins);
        base.HandleDestroyed();
    }

    protected override void Step()
    {
        base.Step();
        // Asked at each step, so no change of the view mode has to be reported here.
        _NormalContainer.Active = CityBuilderGameLogic._CityBuilderScene.GetViewMode() == CityBuilderScene.ViewModeType.NORMAL;
    }

    private void GoHome() => ShowFriendsView(city: null);

    private static void GoToMainMenu()
    {
        ScreenHolder.Instance.ShowScreen(ScreenPaths.Lobby);
        AdsController.ShowIntersticial(AdsController.ZONE_BACKBUTTON);
    }

    private static void ShowMenu() => ScreenHolder.Instance.ShowScreen(ScreenPaths.Options);

    private static void ShowShop()
    {
        AnalyticsWrapper.TrackBuildingsOpenButton();
        ScreenHolder.Instance.ShowScreen<CityShopPopUpView>(shop => shop.SetParams(selectBuildingDefinition: null));
    }

    private void Arrive()
    {
        // A level-up that ends while no new status was noted at FadeIn, or after FadeOut, isn't
        // reported.
        if (!isArriving)
            return;
        isArriving = false;
        GameActionListenerManager.Instance.ActionEnterToCityScreen();
    }

    // Another hour begins, with its music.
    private void FollowStatus()
    {
        // Searches inactive objects too, since the container around the look may be hidden at this
        // moment.
        var look = Object.GetInChildren<CityStatusGraphics>(inactiveToo: true)!;
        // Has to be asked before RefreshCityStatus, which makes the look current and IsOld false.
        // Without a change of look there is nothing to blend.
        if (look.IsOld)
            ScreenHolder.Instance.Blend();
        look.RefreshCityStatus();
        PlayMusic();
    }

    private static void PlayMusic() => SoundModelNew.Instance?.Play(
        CityStatusGraphics.GetLayoutIndex(ProfileHelper.GetCityStatus()._Status) > LastSmallLook ? SoundIds.RichCityMusic : SoundIds.SmallCityMusic);

    /// <summary>
    /// Strips repeat sideways and other graphics aren't placed by the city, so both count as near.
    /// A picture is near if it reaches into a screen centred on X = 0: with a screen 1000 wide and
    /// a picture 200 wide, up to a distance of 600. This takes the pivot to be in the middle.
    /// </summary>
    private static bool IsNear(Graphic graphic) =>
        graphic is not LitPicture picture || graphic is LitStrip || MathF.Abs(picture.Object.Position.X) < (Screen.Width + picture.Sprite.Size.X) / 2;

    private void AddCoins(long coins) => _CurrencyPanelAnimator.AddSoftVirutalCurrency(coins, 0.4f);
}
