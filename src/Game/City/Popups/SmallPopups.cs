/*
 * Runs four small popups of the city: confirming a sale, sending a player short of gems to the
 * lobby, explaining a building, and telling a player short of coins what helps. They work apart
 * from one another. The sale and the explanation are filled by SetParams, while the coin popup
 * picks its words in Init and its destination when pressed. Buttons are wired in HandleCreated,
 * and those leading to another screen close the open popups first.
 */
using System.Globalization;
using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;
using Velmarin.Game.UiToolkit;
using Velmarin.Rules.City;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Gifts;

namespace Velmarin.Game.City;

/// <summary>Asks before a building is sold.</summary>
[ScreenViewPath("Prefabs/CityPrefabs/SellBuildingPopUp")]
public sealed class SellBuildingPopUpView : GrowingPopupView
{
    /// <summary>
    /// Set by SetParams and read when the player agrees, so SetParams must run before the popup can
    /// sell anything.
    /// </summary>
    private string m_BuildingUniqId = "";

    public required Button _YesButton { get; init; }
    public required Button _NoButton { get; init; }
    public required Label _DescriptionText { get; init; }
    public required Label _SellText { get; init; }
    public required AlignFormater _Formater { get; init; }

    public void SetParams(string buildingUniqId)
    {
        m_BuildingUniqId = buildingUniqId;
        // The building must still be known by its id here; a missing definition would throw.
        _DescriptionText.Text = $"ARE YOU SURE TO SELL {BuildingFactory.GetDefinitionByUniqId<BuildingDefinition>(buildingUniqId)!._Tittle.Trim().ToUpperInvariant()}?";
        _SellText.Text = StringHelper.FormatCurrency(CityHelper.GetSellValue(buildingUniqId), prefix: false);
        // Comes after both texts are set, since the layout has to follow their new content.
        _Formater.RefreshPosition();
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        CloseOn(_NoButton);
        _YesButton.Clicked.Add(SellBuilding);
    }

    private void SellBuilding()
    {
        SoundModelNew.Instance?.Play(SoundIds.BuildingSold);
        CityBuilderGameLogic.Instance?.SellBuilding(m_BuildingUniqId);
        ScreenHolder.Instance.CloseLastPopup();
    }
}

/// <summary>The gems don't suffice: they are earned at the machines.</summary>
[ScreenViewPath("Prefabs/CityPrefabs/NoExtraCurrencyPopUp")]
public sealed class NoExtraCurrencyView : GrowingPopupView
{
    public required Button _CloseButton { get; init; }
    public required Button _GoToSlotsButton { get; init; }

    public override string? OpeningSound => UiSounds.Refused;

    public static void Show() => ScreenHolder.Instance.ShowScreen<NoExtraCurrencyView>();

    protected override void HandleCreated()
    {
        base.HandleCreated();
        CloseOn(_CloseButton);
        _GoToSlotsButton.OnClick(this, GoToSlots);
    }

    private static void GoToSlots()
    {
        // Popups are closed before the lobby is shown, so none is left lying over it.
        ScreenHolder.Instance.CloseAllPopups();
        ScreenHolder.Instance.ShowScreen(ScreenPaths.Lobby);
    }
}

/// <summary>What a building is good for.</summary>
[ScreenViewPath("Prefabs/CityPrefabs/MoreInfoBuildingPopUp")]
public sealed class MoreInfoBuildingPopUpView : GrowingPopupView
{
    private const string Decoration = "Makes your city a nicer place. You can sell it for what you paid.";

    public required Label _TittleText { get; init; }
    public required Label _DescriptionText { get; init; }
    public required BuildingStage Stage { get; init; }
    public required Button _CloseButton { get; init; }

    /// <summary>A ruin is shown as it will be.</summary>
    public void SetParams(BuildingVO building)
    {
        var definition = BuildingFactory.GetDefinition<BuildingDefinition>(building.BuildingDefinitionId)!;
        _TittleText.Text = definition._Tittle.Trim().ToUpperInvariant();
        // SetView runs first, as the argument: it makes the building current and answers the scale
        // that fits it, which SetScale then applies to that same building.
        Stage.SetScale(Stage.SetView(definition, building.CurrentBuildingLevel, isDestroyed: false));
        // A definition that isn't an income building gives null here, and that alone decides for
        // the decoration text.
        var income = BuildingFactory.GetDefinition<InComeBuildingDefinition>(definition._BuildingDefinitionId);
        if (income is null)
        {
            _DescriptionText.Text = Decoration;
            return;
        }

        // A ruin gets the figure the shop shows for its definition, to match the intact picture; a
        // standing building gets its own income.
        var coins = building.IsDestoroyed ? CityHelper.GetIncomeInShop(definition, daily: false) : CityHelper.GetIncomeBuilding(building.UniqId, daily: false).Income;
        // The definition's description is a format string: {0} takes the time between payments,
        // {1} the coins.
        _DescriptionText.Text = string.Format(
            CultureInfo.CurrentCulture, definition._Description, DateTimeHelper.FormatDigital(income._Time), StringHelper.FormatCurrency(coins, prefix: true));
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        CloseOn(_CloseButton);
    }
}

/// <summary>A player whose coins are too few at a machine is told what helps, and of the city's income.</summary>
[ScreenViewPath(ScreenPaths.RepairCity)]
public sealed class RepairBuildingCityPopup : PopupView
{
    /// <summary>
    /// Set in Init and read by GoToCity, where it keeps the repair popup from opening over the
    /// wheel.
    /// </summary>
    private bool isForWheel; // it turns in the city too

    public required Label Headline { get; init; }
    public required Label Advice { get; init; }

    /// <summary>Leads to the first ruin.</summary>
    public required Button CollectFreeButton { get; init; }
    public required Button CloseFreeButton { get; init; }

    public override string? OpeningSound => UiSounds.Refused;

    /// <summary>
    /// Searched afresh at each reading, so the text and the later press may see different ruins;
    /// null when nothing is destroyed.
    /// </summary>
    private static BuildingVO? Ruin => BuildingFactory.GetBuildingVo().Find(building => building.IsDestoroyed);

    public override void Init()
    {
        base.Init();
        // The first help that applies wins: a lower bet, then the wheel, then the piggy bank. If
        // the bet can be lowered while a spin waits, the headline speaks of the bet and isForWheel
        // stays false.
        var (canLowerBet, waiting) = (CoinHelp.CanLowerBet(), CoinHelp.Waiting);
        isForWheel = !canLowerBet && waiting == WaitingCoins.WheelSpin;
        var better = canLowerBet ? "Lower your bet"
            : isForWheel ? "A free wheel spin is waiting"
            : waiting == WaitingCoins.FullPiggy ? "Your piggy bank is full"
            : null;
        // With no better help the city's coins are the headline themselves, and the advice drops
        // its ", too".
        Headline.Text = better ?? "Coins every 3 hours";
        var also = better is null ? "" : ", too";
        Advice.Text = $"Your city earns you coins{also}:\n{(Ruin is null ? "go and collect them!" : "repair its buildings!")}";
    }

    public override void FadeIn()
    {
        Panel.DropIn();
        base.FadeIn();
    }

    /// <summary>
    /// CanClose refuses, so the back key is passed on to the close button below and takes the same
    /// way out as a press.
    /// </summary>
    public override bool CanClose() => false;

    public override void NavigationBackClicked() => CloseFreeButton.Click();

    protected override void HandleCreated()
    {
        base.HandleCreated();
        CollectFreeButton.OnClick(this, GoToCity);
        CloseFreeButton.OnClick(this, CloseButtonClick);
    }

    private void GoToCity()
    {
        const float Arrival = 0.6f; // he sees his city first
        ScreenHolder.Instance.CloseAllPopups();
        ScreenHolder.Instance.ShowScreen(ScreenPaths.City);
        // The ruin is fixed at the press, and its repair popup follows 0.6 seconds later. Without
        // a ruin, or when the wheel was the advice, the player is just left in the city.
        if (Ruin is { } ruin && !isForWheel)
            CallBackManager.Instance.AddCallBack(Arrival, () => ShowRepair(ruin.UniqId));
    }

    private static void ShowRepair(string ruin)
    {
        // The delayed call may find another screen open, and the repair popup belongs to the city
        // alone.
        if (ScreenHolder.Instance.currentScreenItem?.GetPathId() == ScreenPaths.City) // else he has left it
            UpgradeBuildingPopUpView.Show(ruin);
    }

    private static void CloseButtonClick() => ScreenHolder.Instance.CloseAllPopups();
}
