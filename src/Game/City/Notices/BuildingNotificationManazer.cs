/*
 * Keeps the signs over buildings, in one list per category and with at most one sign per category
 * and building. Income updates reach RefreshIncome, which adds or removes coin signs; a tap on one
 * runs Collect. Update, called each frame, first settles the upgrade signs, then limits the coin
 * signs in view and shows or hides everything when isSeen changes. Signs are made through
 * CreateButtonIfNotExist, which keeps them unique, and found again by building id.
 */
using Velmarin.Game.Foundation;
using Velmarin.Rules.Balance;
using Velmarin.Rules.City;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.City;

/// <summary>The signs over buildings: coins to collect, hints for a young player, and what can be repaired or upgraded.</summary>
public sealed partial class BuildingNotificationManazer
{
    private const float NotificationShowSpeed = 0.75f;

    private readonly CityBuilderGameLogic m_Logic;
    private readonly Dictionary<Category, List<InGameButton>> m_InGameButtons = [];
    /// <summary>
    /// The last state given to Update. New signs start with it, so one made while a building is
    /// selected stays hidden.
    /// </summary>
    private bool m_IsSeen = true;

    public BuildingNotificationManazer(CityBuilderGameLogic logic)
    {
        m_Logic = logic;
        // Each category gets its list now, so later lookups by category need no check.
        foreach (var category in Enum.GetValues<Category>())
            m_InGameButtons[category] = [];
        // The controller must exist by now; without it nothing is subscribed.
        IncomeControler.Instance?.Updated.Add(RefreshIncome);
    }

    public enum Category
    {
        INCOME_READY = 0,
        RECOMEND_POINTER = 1,
        RECOMEND_UPGRADE = 2,
        INCOME_READY_COLLECT = 3,
        REMINING_TIME_COLLECT_INFO = 4,
    }

    public InGameButton? GetButton(Category category, string buildingUniqId)
    {
        foreach (var button in m_InGameButtons[category])
        {
            if (button._UniqId == buildingUniqId)
                return button;
        }

        return null;
    }

    /// <summary>None when it is there already, or the building isn't.</summary>
    public InGameButton? CreateButtonIfNotExist(Category category, string buildingUniqId, Action action)
    {
        if (GetButton(category, buildingUniqId) is not null || m_Logic.m_BuildingOperations.GetBuilding(buildingUniqId) is not { } building)
            return null;
        var button = LoadResourcesCache.Instance.LoadAndInit<InGameButton>(GetTemplate(category))!;
        button._UniqId = buildingUniqId;
        button._Button.Clicked.Add(action);
        button.Object.Active = m_IsSeen;
        m_InGameButtons[category].Add(button);
        m_Logic._CityBuilderScene.AddGraphicsGuiLayer(button.Object);
        button.SetTarget(building);
        return button;
    }

    public bool Remove(Category category, string buildingUniqId)
    {
        if (GetButton(category, buildingUniqId) is not { } button)
            return false;
        // Out of the list before it leaves, so a new sign for the same building can be made at
        // once.
        m_InGameButtons[category].Remove(button);
        button.Leave();
        return true;
    }

    /// <summary>The building is gone.</summary>
    public void RemoveBuilding(string uniqId)
    {
        // Remove changes the lists but not the dictionary, so walking its keys stays valid.
        foreach (var category in m_InGameButtons.Keys)
            Remove(category, uniqId);
    }

    /// <summary>All signs go: another city comes.</summary>
    public void Clear()
    {
        foreach (var buttons in m_InGameButtons.Values)
        {
            // Destroys directly: Remove would change the list during this loop.
            foreach (var button in buttons)
                button.Object.Destroy();
            buttons.Clear();
        }

        _AllRecomendUpgrades.Clear();
    }

    /// <summary>The building has a new look.</summary>
    public void SetTarget(Building building)
    {
        foreach (var category in m_InGameButtons.Keys)
            GetButton(category, building.UniqId)?.SetTarget(building);
    }

    /// <summary>Each frame. The signs rest while a building is selected.</summary>
    public void Update(bool isSeen)
    {
        // Runs while the signs are hidden too, so they are up to date when they come back.
        UpdateRecomendUpgrade();
        if (isSeen)
            LimitCoins();
        if (isSeen == m_IsSeen)
            return;
        m_IsSeen = isSeen;
        foreach (var buttons in m_InGameButtons.Values)
        {
            foreach (var button in buttons)
            {
                button.Object.Active = isSeen;
                if (isSeen && m_Logic.m_BuildingOperations.GetBuilding(button._UniqId) is { } building)
                    button.SetTarget(building); // it may have moved to another street
            }
        }
    }

    /// <summary>A building has paid: its sign goes at once.</summary>
    public void Collected(string uniqId)
    {
        Remove(Category.INCOME_READY_COLLECT, uniqId);
        // Only a coin sign that was really there frees the roof, and the upgrade sign may then
        // return.
        m_HasChanged |= Remove(Category.INCOME_READY, uniqId);
    }

    // One tap collects for all: five signs in view are enough, the nearest first.
    private void LimitCoins()
    {
        const int Most = 5;
        var buttons = m_InGameButtons[Category.INCOME_READY];
        var seen = 0;
        // Street by street from 0, with one count for all. With three signs in view on street 0
        // and four on street 1, all three and the first two of the four are shown.
        for (var street = 0; street < m_Logic._CityBuilderScene._Layers.Length; street++)
        {
            foreach (var button in buttons)
            {
                // A sign outside the view isn't counted and keeps its IsShown as it was.
                if (button.Street == street && MathF.Abs(button.Object.Position.X) < Screen.Width / 2)
                    button.IsShown = seen++ < Most;
            }
        }
    }

    /// <summary>
    /// The last arm takes any category not named above, so a new one needs its own arm or gets the
    /// time info's template.
    /// </summary>
    private static string GetTemplate(Category category) => "Prefabs/CityBuilder/" + category switch
    {
        Category.INCOME_READY => "InGameButtonCoin",
        Category.RECOMEND_POINTER => "InGameButtonRecomendPointer",
        Category.RECOMEND_UPGRADE => "InGameButtonUpgrade",
        Category.INCOME_READY_COLLECT => "InGameCollectFreeCoins",
        _ => "InGameReminingTimeInfo",
    };

    private static bool IsYoung => ProfileHelper.GetPlayerLevel() <= AllDefinitions.Onboarding.ONBOARDING_COLLECT;

    // Coins over every building that can pay, and one hint at a time.
    private void RefreshIncome()
    {
        var isHinted = false;
        foreach (var income in BuildingFactory.GetStorage()._IncomeBuildingVOs)
        {
            var id = income.UniqId;
            var isReady = CityHelper.IsRewardReady(id);
            // True when the sign already matches the state: ready with a sign, or not ready
            // without one.
            if (isReady == GetButton(Category.INCOME_READY, id) is not null)
                continue;
            if (!isReady)
            {
                Collected(id);
                continue;
            }

            CreateButtonIfNotExist(Category.INCOME_READY, id, () => Collect(id));
            // An upgrade sign over this building has to give way to the coins.
            m_HasChanged = true;
            // Only the first building to get its coin sign in this pass can get a hint, and only
            // for a player up to and including the ONBOARDING_COLLECT level.
            if (!isHinted && IsYoung)
                CreateButtonIfNotExist(Category.INCOME_READY_COLLECT, id, () => Remove(Category.INCOME_READY_COLLECT, id))?.Grow(NotificationShowSpeed);
            isHinted = true;
        }
    }

    private void Collect(string uniqId)
    {
        // The coin sign isn't removed here; that is left to Collected.
        IncomeControler.Instance!.TryToGetReward(uniqId);
        if (!IsYoung || BuildingFactory.GetVO<IncomeBuildingVO>(uniqId) is not { } income)
            return;
        if (CreateButtonIfNotExist(Category.REMINING_TIME_COLLECT_INFO, uniqId, RemoveReady) is not { } note)
            return;
        note.Object.Get<ReminingTimeInfoBuildingNotification>()!.Init(income, RemoveReady);
        note.Grow(NotificationShowSpeed);

        // Serves both as the tap and as the callback given to Init. A second call finds no sign
        // and does nothing.
        void RemoveReady() => Remove(Category.REMINING_TIME_COLLECT_INFO, uniqId);
    }
}
