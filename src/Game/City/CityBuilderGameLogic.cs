using Velmarin.Game.Foundation;
using Velmarin.Game.Lobby;
using Velmarin.Game.Sounds;
using Velmarin.Game.TopBar;
using Velmarin.Game.Tutorial;
using Velmarin.Rules.City;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.City;

/// <summary>What the player does with the city: the rules decide and pay, the scene shows it.</summary>
public sealed class CityBuilderGameLogic : Component
{
    private const string AcceptPath = "Prefabs/CityBuilder/ParticlesBuildingAccept";

    private readonly Dictionary<BuildingDefinition.InfoboxType, AInfoBoxBuilding> m_InicializedInfoboxes = [];
    private CityBuilderStorageVO? m_Own;
    private AInfoBoxBuilding? m_CurrentInfoBox;
    private Building? m_Selected;

    /// <summary>None before the city was first opened.</summary>
    public static CityBuilderGameLogic? Instance => World.Current.Peek<CityBuilderGameLogic>();

    public required CityBuilderScene _CityBuilderScene { get; init; }
    public required AcceptBuilding _AcceptBuilding { get; init; }
    public required InfoBoxBuildingClassic InfoBox { get; init; }
    public required CityStatusProgress Status { get; init; }

    /// <summary>The coins of collections fly here.</summary>
    public required CurrencyPanelAnimator Coins { get; init; }
    public BuildingOperations m_BuildingOperations { get; private set; } = null!;
    public BuildingNotificationManazer Notices { get; private set; } = null!;

    /// <summary>A bought building waits for its place.</summary>
    public bool IsPreviewMode() => _CityBuilderScene.GetViewMode() == CityBuilderScene.ViewModeType.PREVIEW_BUILDING;

    /// <summary>Brings the player's city onto the screen, once, with a place of it in the middle.</summary>
    public void Load(float x)
    {
        if (m_Own is not null)
            return;
        m_Own = BuildingFactory.GetStorage();
        Load(m_Own, CityBuilderScene.ViewModeType.NORMAL);
        _CityBuilderScene.SetViewPort(x);
    }

    /// <summary>Shows a city: to build in it, or another player's to look at.</summary>
    public void Load(CityBuilderStorageVO city, CityBuilderScene.ViewModeType viewMode)
    {
        CancelPreview();
        Notices.Clear();
        m_BuildingOperations.ClearView();
        BuildingDefinitionManazer.Instance.ClearView();
        BuildingFactory.SetStorage(city);
        BuildingDefinitionManazer.Instance.ViewMode(viewMode == CityBuilderScene.ViewModeType.VIEW); // first: it earns nothing here
        m_BuildingOperations.LoadView(city._BuildingVOs);
        _CityBuilderScene.ViewMode(viewMode);
        foreach (var building in city._BuildingVOs)
            BuildingDefinitionManazer.Instance.Load(building.UniqId);
    }

    /// <summary>Back to the player's own.</summary>
    public void LoadOwn() => Load(m_Own!, CityBuilderScene.ViewModeType.NORMAL);

    public void SelectBuilding(string uniqId)
    {
        if (m_BuildingOperations.GetBuilding(uniqId) is { } building)
            _CityBuilderScene.SelectBuilding(building);
    }

    /// <summary>Lets the player place a new building, which is paid when he accepts it. False when the gems don't suffice.</summary>
    public bool TryToBuyBuilding(string definitionId)
    {
        if (!CityRules.CanBuy(definitionId))
        {
            NoExtraCurrencyView.Show();
            return false;
        }

        SoundModelNew.Instance?.Play(SoundIds.BuildingBought);
        BuyBuilding(definitionId);
        return true;
    }

    /// <summary>The same without a look at the gems; answers the new building's id.</summary>
    public string BuyBuilding(string definitionId)
    {
        CancelPreview();
        var bought = CityRules.BuyBuilding(definitionId);
        _CityBuilderScene.ViewMode(CityBuilderScene.ViewModeType.PREVIEW_BUILDING);
        m_BuildingOperations.CreateNewBuilding(bought).Hover(true);
        return bought.UniqId;
    }

    /// <summary>Sets up a building that was bought in the store.</summary>
    public void PlacePaidBuilding(string definitionId)
    {
        BuyBuilding(definitionId);
        CityRules.GivePrice();
        BuildingAccepted();
    }

    public void BuildingAccepted()
    {
        if (CityRules.Preview is not { } bought || m_BuildingOperations.GetBuilding(bought.UniqId) is not { } building)
            return;
        _CityBuilderScene.ViewMode(CityBuilderScene.ViewModeType.NORMAL); // ends a drag: the place is final
        _CityBuilderScene.Layers.UpdateView();
        CityRules.BuildingAccepted();
        SoundModelNew.Instance?.Play(SoundIds.BuildingPlaced);
        building.Hover(false);
        _CityBuilderScene.SelectBuilding(building);
        _CityBuilderScene.ShowBeside(building);
        _CityBuilderScene.AnimateBuilding(building);
        _CityBuilderScene.PlayAt(AcceptPath, building);
        Notices.RefreshRecomendUpgrade();
        Status.SetTrackingBuilding(building.Object, building.Size.Y / 2);
        FollowStatus();
    }

    /// <summary>Nothing was paid, nothing comes back: the price that stays with the player rises from the place.</summary>
    public void CancelPreview()
    {
        if (CityRules.Preview is not { } bought)
            return;
        SoundModelNew.Instance?.Play(SoundIds.Cancelled);
        _CityBuilderScene.ViewMode(CityBuilderScene.ViewModeType.NORMAL);
        if (m_BuildingOperations.GetBuilding(bought.UniqId) is { } building)
        {
            var price = BuildingFactory.GetDefinition<BuildingDefinition>(bought.BuildingDefinitionId)!.GetBuildingPrice();
            AnimateCurrencyInfo(price.CurrencyGetValue(CurrencyID.EXTRA_CURRENCY_1), bonus: 0, CurrencyID.EXTRA_CURRENCY_1, GetAmountPlace(building), isGain: false);
            m_BuildingOperations.RemoveBuilding(building);
        }

        CityRules.CancelPreview();
    }

    /// <summary>Takes a building away for the gems that were paid for it.</summary>
    public void SellBuilding(string uniqId)
    {
        if (m_BuildingOperations.GetBuilding(uniqId) is not { } building)
            return;
        var place = GetAmountPlace(building);
        var gems = CityRules.SellBuilding(uniqId);
        m_BuildingOperations.RemoveBuilding(building);
        Notices.RemoveBuilding(uniqId);
        AnimateCurrencyInfo(gems, bonus: 0, CurrencyID.EXTRA_CURRENCY_1, place);
    }

    /// <summary>The next level, or the repair of a ruin. False when it can't be paid.</summary>
    public bool TryToUpgradeBuilding(string uniqId)
    {
        var wasDestroyed = BuildingFactory.GetVO<BuildingVO>(uniqId) is { IsDestoroyed: true };
        if (!CityRules.TryToUpgradeBuilding(uniqId))
            return false;
        SoundModelNew.Instance?.Play(SoundIds.BuildingUpgraded);
        var building = m_BuildingOperations.UpgradeBuilding(uniqId, wasDestroyed);
        Notices.SetTarget(building);
        Notices.RefreshRecomendUpgrade();
        Status.SetTrackingBuilding(building.Object, building.Size.Y / 2);
        return true;
    }

    /// <summary>Lets the status follow the gems that were spent. Whoever has left the city meanwhile sees it when he comes back.</summary>
    public void FollowStatus()
    {
        if (Object.ActiveInScene)
            Status.AnimateBuildingCollect();
    }

    /// <summary>An amount rises from a place and fades.</summary>
    /// <param name="value">Without the bonus.</param>
    /// <param name="bonus">Stands beside it; 0 for none.</param>
    /// <param name="currencyId">Coins or gems.</param>
    /// <param name="position">In the scene.</param>
    /// <param name="isGain">The player has got it.</param>
    public void AnimateCurrencyInfo(long value, long bonus, int currencyId, Vector3 position, bool isGain = true)
    {
        var text = LoadResourcesCache.Instance.LoadAndInit<CurrencyText>("Prefabs/CityBuilder/CurrencyText")!;
        text.SetCurrency(value, currencyId, bonus, isGain);
        _CityBuilderScene.AddGraphicsGuiLayer(text.Object);
        text.Object.Position = position with { Z = 0 };
        text.Object.LocalScale = Vector3.One;
        text.Rise();
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        World.Current.Set(this);
        m_BuildingOperations = new(_CityBuilderScene);
        Notices = new(this);
        m_InicializedInfoboxes[BuildingDefinition.InfoboxType.CLASSIC] = InfoBox;
        _AcceptBuilding._AcceptNewBuilding.Clicked.Add(BuildingAccepted);
        _AcceptBuilding._CancelNewBuilding.Clicked.Add(CancelPreview);
        CityEvents.Collected.Add(OnCollected);
        BuildingDefinitionManazer.Instance.GetControler<FireworksControler>()?.Fired.Add(ShowFireworks);
        Status.LEVEL_UP_END.Add(RememberStatus);
        Status.LEVEL_UP_END.Add(TutorialManager.Instance.RecallCurrentScreen);
        Status.m_LastCityStatus = PlayerProfile.Current.CelebratedCityStatus; // the last run may have ended before
        if (Status.m_LastCityStatus == 0)
            RememberStatus();
    }

    protected override void HandleDestroyed()
    {
        CityEvents.Collected.Remove(OnCollected);
        BuildingDefinitionManazer.Instance.GetControler<FireworksControler>()?.Fired.Remove(ShowFireworks);
        base.HandleDestroyed();
    }

    // Over a building that has any. None has at present.
    private void ShowFireworks(string uniqId)
    {
        if (m_BuildingOperations.GetBuilding(uniqId) is { } building)
            _CityBuilderScene.PlayAt("Prefabs/CityBuilder/Fireworks2", building);
    }

    private static Vector3 GetAmountPlace(Building building) => building.Object.ToWorld(new(0, 0.2f * building.Size.Y, 0));

    private static void RememberStatus()
    {
        PlayerProfile.Current.CelebratedCityStatus = ProfileHelper.GetCityStatus()._Status;
        PlayerProfile.MarkChanged();
    }

    protected override void Step()
    {
        base.Step();
        BuildingDefinitionManazer.Instance.Update();
        var scene = _CityBuilderScene;
        _AcceptBuilding.Follow(IsPreviewMode() ? scene.CurrentSelected : null);
        FollowSelected(IsPreviewMode() || scene.IsMoving ? null : scene.CurrentSelected);
        Notices.Update(isSeen: scene.CurrentSelected is null);
    }

    // Each kind of building has its box, made when it is first needed.
    private void FollowSelected(Building? building)
    {
        if (building != m_Selected && building is not null)
        {
            var type = BuildingFactory.GetDefinition<BuildingDefinition>(building._BuildingVo.BuildingDefinitionId)!._InfoboxType;
            if (!m_InicializedInfoboxes.TryGetValue(type, out var box))
                m_InicializedInfoboxes[type] = box = LoadResourcesCache.Instance.LoadAndInit<AInfoBoxBuilding>("Prefabs/CityBuilder/InfoBoxes/InfoBoxBuildingFireworks", Object)!;
            if (box != m_CurrentInfoBox)
                m_CurrentInfoBox?.Follow(null);
            m_CurrentInfoBox = box;
        }

        m_Selected = building;
        m_CurrentInfoBox?.Follow(building, building is not null && _CityBuilderScene.IsLeft(building));
    }

    // The balance has the coins already: they are only seen flying, from each building that has paid.
    private void OnCollected(IReadOnlyList<IncomeControler.RewardCache> paid)
    {
        if (EffectHelper.Instance is not { } effects)
            return;
        var counts = IncomeControler.LimitSprites([.. paid.Select(share => effects.GetTotalCoins(share.Reward))]);
        var (total, bonus) = (0L, 0L);
        for (var i = 0; i < paid.Count; i++)
        {
            var share = paid[i];
            total += share.Reward;
            bonus += share.Paid - share.Reward;
            Notices.Collected(share.UniqId);
            var from = m_BuildingOperations.GetBuilding(share.UniqId)?.Object.Position ?? default;
            effects.FlyCoins(share.Paid, new(from.X, from.Y + 100, 0), Coins.GetCoinPosition(), 1, counts[i], playSound: i == 0);
        }

        AnimateCurrencyInfo(total, bonus, CurrencyID.CURRENCY_COINS, new(0, 40, 0));
    }
}
