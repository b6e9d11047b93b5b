using Velmarin.Game.App;
using Velmarin.Game.Definitions;

namespace Velmarin.Game.Lobby;

/// <summary>
/// The lobby's machines: five tiles at fixed places, or, when more machines are registered, one tile for each on a grid that
/// scrolls.
/// </summary>
public sealed class SlotGamesScroller : Component
{
    /// <summary>Between the cells of one list.</summary>
    public const float CellStep = 105;

    /// <summary>Between two lists.</summary>
    public const float ListStep = 290;

    private readonly List<SlotGameItem> m_SlotGamesView = [];
    private readonly List<SlotGameItem> m_CachcedCityShopItemsView = [];
    private string? m_selectSlot;

    /// <summary>None: the grid.</summary>
    public SlotGameItem[] predefinedSlotMachines { get; init; } = [];

    // The grid alone has these. The first size serves every one that isn't known.
    public PrefabDefinition[] _Definitions { get; init; } = [];
    public SceneObject? _ScrollContainer { get; init; }
    public ScrollView? _ScrollRect { get; init; }

    public bool isPredefined => predefinedSlotMachines.Length > 0;

    public IReadOnlyList<SlotGameItem> Shown => m_SlotGamesView;

    private static IServiceManager Services => MainContextBootstrap.Instance.Services;

    /// <summary>At each opening of the lobby.</summary>
    public void Init(string? selectSlot)
    {
        m_selectSlot = selectSlot;
        OpenCategory([ESlotCategory.Classic], selectSlot);
    }

    public string? GetSelectedSlot() => m_selectSlot;

    public static void RedrawItem(SlotGameItem item) => item.Redraw();

    public void OpenCategory(List<ESlotCategory> category, string? selectSlotId)
    {
        ClearView();
        DrawView(GetSlotsInCategory(category));
        SelectSlot(selectSlotId);
    }

    public List<SlotsDefinition> GetSlotsInCategory(List<ESlotCategory> categoryIDs) =>
        SlotsFactory.GetDefinitions().FindAll(machine => categoryIDs.Contains(machine._Category));

    /// <summary>Tiles wait for the next drawing.</summary>
    public void ClearView()
    {
        if (isPredefined)
            return;
        foreach (var tile in m_SlotGamesView)
        {
            tile.Object.Active = false;
            tile.Object.SetParent(Object);
        }

        m_CachcedCityShopItemsView.AddRange(m_SlotGamesView);
        m_SlotGamesView.Clear();
    }

    public void DrawView(List<SlotsDefinition> defs)
    {
        if (isPredefined)
            DrawFixed();
        else
            DrawPacked(defs);
    }

    /// <summary>Scrolls to a machine's tile, when it is shown.</summary>
    public void SelectSlot(string? selectSlotId)
    {
        if (isPredefined || selectSlotId is null || m_SlotGamesView.Find(tile => tile._SlotId == selectSlotId) is not { } found)
            return;
        _ScrollRect!.Content.Rect!.AnchoredPosition = new(0, -found.Object.LocalPosition.Y * _ScrollContainer!.LocalScale.Y);
    }

    public PrefabDefinition GetTypePredab(string type) => Array.Find(_Definitions, size => size._Id == type) ?? _Definitions[0];

    protected override void HandleCreated()
    {
        base.HandleCreated();
        if (MainContextBootstrap.Instance is not null)
            Services.Get<LiveOpsService>().Init([]); // no machine of a live event has a tile here
    }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        if (MainContextBootstrap.Instance is null)
            return;
        Services.Get<LiveOpsService>().ChooseEvent();
        Services.Get<GameEventService>().Reset();
    }

    private void DrawFixed()
    {
        var machines = SlotsFactory.LobbyDefinitions();
        m_SlotGamesView.Clear();
        for (var i = 0; i < predefinedSlotMachines.Length; i++)
        {
            var tile = predefinedSlotMachines[i];
            tile.Initialize(Services);
            tile.SetDefinition(machines[i], predefined: true);
            tile.Redraw();
            m_SlotGamesView.Add(tile);
        }
    }

    private void DrawPacked(List<SlotsDefinition> machines)
    {
        var grid = new TileGrid();
        var lowest = 0f;
        foreach (var machine in machines)
        {
            var size = GetTypePredab(machine._Size);
            var (list, cell) = grid.Place(size);
            var tile = TakeTile(machine, size);
            tile.Object.SetParent(_ScrollContainer);
            tile.Object.LocalPosition = new((list + size.Lists / 2f) * ListStep, -(cell + size.Cells / 2f) * CellStep, 0);
            tile.Object.Active = true;
            tile.Redraw();
            m_SlotGamesView.Add(tile);
            lowest = MathF.Max(lowest, (cell + size.Cells) * CellStep);
        }

        var content = _ScrollRect!.Content.Rect!;
        content.SetSize(content.Width, lowest * _ScrollContainer!.LocalScale.Y);
    }

    private SlotGameItem TakeTile(SlotsDefinition machine, PrefabDefinition size)
    {
        if (m_CachcedCityShopItemsView.Find(tile => tile._SlotId == machine._SlotId) is { } known)
        {
            m_CachcedCityShopItemsView.Remove(known);
            return known;
        }

        var made = size._Prefab.Create<SlotGameItem>();
        made.Initialize(Services);
        made.SetDefinition(machine, predefined: false);
        return made;
    }
}
