/*
 * Shows buildings for sale as a scrolling strip of cards, one kind at a time under a row of tabs.
 * SetParams, a tab press and a FadeIn that got no parameters lead to OpenCategory, which rebuilds
 * the strip when the kind changes, redraws its cards, widens the open tab and scrolls to a chosen
 * card. Cards are made once per definition and kept with their click handlers, so a change of kind
 * hides and shows them. Presses on a card go on to the city's logic, the repair popup or the level
 * notice.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;
using Velmarin.Game.Tutorial;
using Velmarin.Rules.City;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.City;

/// <summary>The shop of buildings and decorations, by kind.</summary>
[ScreenViewPath(ScreenPaths.CityShop)]
public sealed class CityShopPopUpView : GrowingPopupView
{
    public const float ITEM_SIZE_WIDTH = 150;
    private const float RoomAtEnd = 20;

    /// <summary>
    /// An index here is also the index of the tab in Menu and the value of m_Category, so both
    /// orders must agree, and a further tab needs a further kind.
    /// </summary>
    private static readonly BuildingDefinition.Category[] Categories =
    [
        BuildingDefinition.Category.BuildingWestern, BuildingDefinition.Category.BuildingAmusement, BuildingDefinition.Category.BuildingChinatown,
        BuildingDefinition.Category.BuildingFuturistic, BuildingDefinition.Category.BestOf, BuildingDefinition.Category.DecorationDefault,
    ];

    private readonly List<CityShopItem> m_ShopItemsView = [];
    private readonly Dictionary<string, CityShopItem> m_CachcedCityShopItemsView = [];
    /// <summary>
    /// -1 until a kind has been opened, so that the first OpenCategory draws the strip.
    /// </summary>
    private int m_Category = -1;
    private bool m_HasShownCheapest;
    private bool m_IsSet;
    private bool _unlockTutorialController;

    public required Button CloseButton { get; init; }
    public required TextHelper SoftCurrencyText { get; init; }
    public required TextHelper ExtraCurrency1Text { get; init; }
    public required ScrollView _ScrollRect { get; init; }

    /// <summary>In the order of the kinds.</summary>
    public required MenuButton[] Menu { get; init; }

    /// <summary>Makes the card of a definition in the strip.</summary>
    public required Func<SceneObject, BuildingDefinition, CityShopItem> MakeItem { get; init; }

    /// <summary>Points at the chosen card.</summary>
    public required MovingWithObject tutorialArrow { get; init; }

    /// <summary>Shows one definition first; with none the first opening shows the cheapest that can be bought or repaired.</summary>
    /// <param name="selectBuildingDefinition">Its id.</param>
    /// <param name="showTutorialArrow">Points at its card.</param>
    /// <param name="unlockTutorialController">The popup's end is the end of the step that is running.</param>
    public void SetParams(string? selectBuildingDefinition, bool showTutorialArrow = false, bool unlockTutorialController = false)
    {
        _unlockTutorialController = unlockTutorialController;
        SoftCurrencyText.SetNumber(ProfileHelper.GetSoftCurrency());
        ExtraCurrency1Text.SetNumber((long)ProfileHelper.GetCurrencyById(CurrencyID.EXTRA_CURRENCY_1));
        m_IsSet = true;
        if (selectBuildingDefinition is null && !m_HasShownCheapest)
        {
            m_HasShownCheapest = true;
            selectBuildingDefinition = FindCheapest();
        }

        // Without a chosen building the kind that was open last stays. Both m_Category and
        // FindCategory may give -1, which the next line turns into the first tab.
        var category = selectBuildingDefinition is null ? m_Category : FindCategory(selectBuildingDefinition);
        OpenCategory(Math.Max(category, 0), selectBuildingDefinition);
        // Must follow OpenCategory, which hides the arrow and fills the list searched here. A
        // building without a card in the strip gets no arrow.
        if (showTutorialArrow && m_ShopItemsView.Find(item => item._BuildingDefinitionId == selectBuildingDefinition) is { } chosen)
        {
            tutorialArrow._Target = chosen._BuyButton.Object;
            tutorialArrow.Object.Active = true;
        }
    }

    public override void Init()
    {
        base.Init();
        // Cleared on Init so that FadeIn can tell whether SetParams has run since, and fill the
        // shop itself if not.
        m_IsSet = false;
    }

    public override void FadeIn()
    {
        if (!m_IsSet)
            SetParams(selectBuildingDefinition: null); // opened by its name alone
        base.FadeIn();
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        CloseOn(CloseButton);
        _ScrollRect.Moved.Add(_ =>
        {
            // Moves made by code, such as those of MoveTo, leave the arrow standing as long as
            // nothing is pressed.
            if (World.Current.Input.Down)
                tutorialArrow.Object.Active = false; // the player looks around
        });
        for (var i = 0; i < Menu.Length; i++)
        {
            // The handler needs its own copy: the loop variable is shared, and by the time of a
            // press it would equal Menu.Length.
            var category = i;
            Menu[i]._Button.OnClick(() => OpenCategory(category, buildingDefinitionId: null));
        }
    }

    protected override void HandleDisabled()
    {
        // Ends the tutorial step only if SetParams was asked to, and clears the request so that
        // being disabled again doesn't end a later step.
        if (_unlockTutorialController)
            _unlockTutorialController = TutorialController.IsRunning = false;
        base.HandleDisabled();
    }

    private static int FindCategory(string id) => BuildingFactory.GetDefinition<BuildingDefinition>(id) is { } definition ? Array.IndexOf(Categories, definition._Category) : -1;

    /// <summary>
    /// Compares prices in EXTRA_CURRENCY_1 alone. With no fitting building MinBy gives null, and
    /// the shop opens without a chosen card.
    /// </summary>
    private static string? FindCheapest() => BuildingFactory.GetDefinitions<BuildingDefinition>()
        .Where(definition => !definition.IsDecoration && definition._ShowInShop && CanBeHad(definition))
        .MinBy(definition => definition.GetBuildingPrice().CurrencyGetValue(CurrencyID.EXTRA_CURRENCY_1))?._BuildingDefinitionId;

    /// <summary>
    /// A ruin passes even when the limit is reached, since it can be repaired: a count of 1 with a
    /// limit of 1 fails when intact and passes as a ruin. The level is required in both cases.
    /// </summary>
    private static bool CanBeHad(BuildingDefinition definition) =>
        (CityHelper.GetCount(definition._BuildingDefinitionId) < definition._TimesBuy || CityHelper.GetRuin(definition._BuildingDefinitionId) is not null)
        && ProfileHelper.GetPlayerLevel() >= definition._UnlockOnPlayerLevel;

    private void OpenCategory(int category, string? buildingDefinitionId)
    {
        tutorialArrow.Object.Active = false;
        // Opening the same kind again keeps its cards and scroll position; they are still redrawn
        // below, as counts, prices and ruins may have changed.
        if (category != m_Category)
        {
            m_Category = category;
            DrawDefinitions(Categories[category]);
        }

        foreach (var item in m_ShopItemsView)
            item.Redraw();
        // SetSelected answers a tab's width, so x adds up to the left edge of the next one and the
        // tabs close up around the wide one.
        var x = 0f;
        for (var i = 0; i < Menu.Length; i++)
            x += Menu[i].SetSelected(i == category, x);
        // FindIndex gives -1 for null or for a building not in this strip, and then the strip
        // stays where it is.
        if (m_ShopItemsView.FindIndex(item => item._BuildingDefinitionId == buildingDefinitionId) is var index and >= 0)
            MoveTo(index);
    }

    private void DrawDefinitions(BuildingDefinition.Category category)
    {
        foreach (var item in m_ShopItemsView)
            item.Object.Active = false;
        m_ShopItemsView.Clear();
        foreach (var definition in BuildingFactory.GetDefinitions<BuildingDefinition>()
            .Where(definition => definition._Category == category && definition._ShowInShop).OrderBy(definition => definition._UnlockOnPlayerLevel))
        {
            var id = definition._BuildingDefinitionId;
            // Handlers are attached only when a card is made. Attaching them to a kept card would
            // add them again with each change of kind.
            if (!m_CachcedCityShopItemsView.TryGetValue(id, out var item))
            {
                m_CachcedCityShopItemsView[id] = item = MakeItem(_ScrollRect.Content, definition);
                item._BuyButton.OnClick(() => Buy(definition));
                // The ruin is looked up at the press, not when the card is made, because a kept
                // card outlives the ruin of that moment.
                item.RepairButton.OnClick(() => Repair(CityHelper.GetRuin(id)!));
                item._NeedLevelButton.OnClick(() => ShowLevel(definition));
            }

            item.Object.Active = true;
            // Centres the card in its slot, with half of the spare room to the left: card 0 stands
            // at 85, card 1 at 235. The count is read before the card is added, so it is the
            // card's index.
            item.Object.Rect!.AnchoredPosition = new((m_ShopItemsView.Count + 0.5f) * ITEM_SIZE_WIDTH + RoomAtEnd / 2, 0);
            m_ShopItemsView.Add(item);
        }

        var strip = _ScrollRect.Content.Rect!;
        strip.SetSize(m_ShopItemsView.Count * ITEM_SIZE_WIDTH + RoomAtEnd, strip.Height);
        MoveTo(0);
    }

    private void MoveTo(int index)
    {
        _ScrollRect.StopMovement();
        var strip = _ScrollRect.Content.Rect!;
        // The furthest the strip can go without leaving a gap at its end; 0 when all cards fit.
        var hidden = MathF.Max(0, strip.Width - _ScrollRect.Object.Rect!.Width);
        // Ten cards make a strip 1520 wide; in a view of 600, 920 are hidden. Card 3 moves it to
        // -460, card 8 would need 1210 and stops at -920. Card 0 goes to 0 to keep its left margin
        // in sight.
        strip.AnchoredPosition = new(-MathF.Min(index == 0 ? 0 : index * ITEM_SIZE_WIDTH + RoomAtEnd / 2, hidden), 0);
    }

    private static void Buy(BuildingDefinition definition)
    {
        // The shop stays open when the purchase is turned down or no city is running.
        if (CityBuilderGameLogic.Instance?.TryToBuyBuilding(definition._BuildingDefinitionId) ?? false)
            ScreenHolder.Instance.ClosePopup<CityShopPopUpView>();
    }

    private static void Repair(BuildingVO ruin)
    {
        ScreenHolder.Instance.ClosePopup<CityShopPopUpView>();
        UpgradeBuildingPopUpView.Show(ruin.UniqId);
    }

    private static void ShowLevel(BuildingDefinition definition) =>
        ScreenHolder.Instance.ShowScreen<SystemPopups.NeedLevelPopupView>(popup => popup.SetParams(
            definition._UnlockOnPlayerLevel, $"You need Level {definition._UnlockOnPlayerLevel}.\n Keep playing!"));
}
