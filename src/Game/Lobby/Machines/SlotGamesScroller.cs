using Velmarin.Rules.Balance;
using Velmarin.Rules.Events;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.SlotFeatures;

namespace Velmarin.Game.Lobby;

/// <summary>
/// The lobby's machines: five tiles at fixed places and, when more machines are registered, one tile for each of those on a
/// grid below, all in one list that scrolls.
/// </summary>
public sealed class SlotGamesScroller : Component
{
    /// <summary>Between the cells of one list.</summary>
    public const float CellStep = 283 / 3f;

    /// <summary>Between two lists.</summary>
    public const float ListStep = 132.5f;

    private const float RoomBelow = 90; // the lobby's foot covers the end of the list

    // To the event's tile, once the lobby has arrived.
    private const float GlideDelay = 0.4f;
    private const float GlideSeconds = 0.9f;
    private const float RoomAbove = 20;

    private readonly List<SlotGameItem> m_SlotGamesView = [];
    private readonly List<SlotGameItem> m_CachcedCityShopItemsView = [];
    private string? m_selectSlot;
    private string? drawnEvent;
    private bool hasEvents;

    /// <summary>The tiles at fixed places.</summary>
    public required SlotGameItem[] predefinedSlotMachines { get; init; }

    // The grid alone has these: a kind of tile for each machine's id, in the order in which they stand.
    public PrefabDefinition[] _Definitions { get; init; } = [];
    public SceneObject? _ScrollContainer { get; init; }
    public ScrollView? _ScrollRect { get; init; }

    public bool isPredefined => _ScrollRect is null;

    public IReadOnlyList<SlotGameItem> Shown => m_SlotGamesView;

    private static string? CurrentEvent => GameModel.Instance._GameState.LiveOps.SlotID;

    /// <summary>None while the lobby is shown without the game.</summary>
    private static IServiceManager? Services => World.Current.Peek<IServiceManager>();

    /// <summary>At each opening of the lobby.</summary>
    public void Init(string? selectSlot)
    {
        m_selectSlot = selectSlot;
        BeginEvents();
        OpenCategory([ESlotCategory.Classic, ESlotCategory.Social], selectSlot);
    }

    public string? GetSelectedSlot() => m_selectSlot;

    public void OpenCategory(List<ESlotCategory> category, string? selectSlotId)
    {
        ClearView();
        DrawView(GetSlotsInCategory(category));
        SelectSlot(selectSlotId);
    }

    public List<SlotsDefinition> GetSlotsInCategory(List<ESlotCategory> categoryIDs) =>
        SlotsFactory.GetDefinitions().FindAll(machine => categoryIDs.Contains(machine._Category) && LiveOpsItems.HasTile(machine));

    /// <summary>Tiles wait for the next drawing.</summary>
    public void ClearView()
    {
        foreach (var tile in m_SlotGamesView.Except(predefinedSlotMachines))
        {
            tile.Object.Active = false;
            tile.Object.SetParent(Object);
            m_CachcedCityShopItemsView.Add(tile);
        }

        m_SlotGamesView.Clear();
    }

    public void DrawView(List<SlotsDefinition> defs)
    {
        drawnEvent = CurrentEvent;
        DrawFixed();
        if (!isPredefined)
            DrawPacked(defs.FindAll(machine => m_SlotGamesView.TrueForAll(tile => tile._SlotId != machine._SlotId)));
    }

    /// <summary>Scrolls to a machine's tile, when it is shown.</summary>
    public void SelectSlot(string? selectSlotId)
    {
        if (!isPredefined && selectSlotId is not null && m_SlotGamesView.Find(tile => tile._SlotId == selectSlotId) is { } found)
            _ScrollRect!.Content.Rect!.AnchoredPosition = new(0, GetHeight(found));
    }

    /// <summary>Glides to the event that runs now, when its tile is shown.</summary>
    public void ShowEvent()
    {
        if (isPredefined || m_SlotGamesView.Find(tile => SlotsFactory.GetDefinition(tile._SlotId) is { } machine && LiveOpsItems.IsEventMachine(machine)) is not { } found)
            return;
        var content = _ScrollRect!.Content.Rect!;
        _ScrollRect.StopMovement();
        var end = MathF.Max(0, content.Height - _ScrollRect.Object.Rect!.Height);
        content.AnchoredTo(new(0, Math.Clamp(GetHeight(found) - RoomAbove, 0, end)), GlideSeconds).Ease(Ease.InOutCubic).Delay(GlideDelay);
    }

    public PrefabDefinition GetTypePredab(string type) =>
        Array.Find(_Definitions, kind => kind._Id == type) ?? throw new InvalidOperationException($"The machine {type} has no tile for the lobby.");

    protected override void HandleCreated()
    {
        base.HandleCreated();
        BeginEvents();
    }

    protected override void Step()
    {
        base.Step();
        if (World.Current.Input.Down && !isPredefined)
            Tweens.Kill(_ScrollRect!.Content.Rect!); // the player scrolls by himself
    }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        if (Services is null)
            return;
        LiveOpsService.NewEventSignal.Add(OnNewLiveOps);
        Services.Get<LiveOpsService>().ChooseEvent();
        Services.Get<GameEventService>().Reset();
        if (m_SlotGamesView.Count > 0 && drawnEvent != CurrentEvent) // it changed while a popup hid the lobby
            OnNewLiveOps();
    }

    protected override void HandleDisabled()
    {
        LiveOpsService.NewEventSignal.Remove(OnNewLiveOps);
        base.HandleDisabled();
    }

    /// <summary>The calendar has to know the event machines before the first tile is drawn.</summary>
    private void BeginEvents()
    {
        if (hasEvents || Services is not { } services)
            return;
        hasEvents = true;
        services.Get<LiveOpsService>().Init(LiveOpsItems.Create());
        services.Get<LiveOpsService>().ChooseEvent();
    }

    private void OnNewLiveOps() => Init(m_selectSlot);

    /// <summary>How far the list is scrolled when a tile stands at its upper end.</summary>
    private float GetHeight(SlotGameItem found)
    {
        var tile = found.Object;
        return -_ScrollRect!.Content.ToLocal(tile.ToWorld(new(0, tile.Rect!.Area.Top, 0))).Y;
    }

    private void DrawFixed()
    {
        var machines = SlotsFactory.LobbyDefinitions();
        for (var i = 0; i < predefinedSlotMachines.Length; i++)
        {
            var tile = predefinedSlotMachines[i];
            tile.Initialize(Services!);
            tile.SetDefinition(machines[i], predefined: true);
            tile.Redraw();
            m_SlotGamesView.Add(tile);
        }
    }

    private void DrawPacked(List<SlotsDefinition> machines)
    {
        var grid = new TileGrid();
        var end = 0; // of the longest list
        machines = [.. machines.OrderBy(machine => Array.IndexOf(_Definitions, GetTypePredab(machine._SlotId)))];
        foreach (var machine in machines)
        {
            var size = GetTypePredab(machine._SlotId);
            var (list, cell) = grid.Place(size);
            var tile = TakeTile(machine, size);
            tile.Object.SetParent(_ScrollContainer);
            var standsAlone = machine == machines[^1] && cell == end;
            var middle = standsAlone ? TileGrid.Lists / 2f : list + size.Lists / 2f;
            tile.Object.LocalPosition = new(middle * ListStep, MathF.Round(-(cell + size.Cells / 2f) * CellStep), 0);
            tile.Object.Active = true;
            tile.Redraw();
            m_SlotGamesView.Add(tile);
            end = Math.Max(end, cell + size.Cells);
        }

        var content = _ScrollRect!.Content.Rect!;
        var height = end == 0 ? _ScrollRect.Object.Rect!.Height : end * CellStep - _ScrollContainer!.LocalPosition.Y + RoomBelow;
        content.SetSize(content.Width, height);
    }

    private SlotGameItem TakeTile(SlotsDefinition machine, PrefabDefinition size)
    {
        if (m_CachcedCityShopItemsView.Find(tile => tile._SlotId == machine._SlotId) is { } known)
        {
            m_CachcedCityShopItemsView.Remove(known);
            return known;
        }

        var made = size._Prefab.Create<SlotGameItem>();
        made.Initialize(Services!);
        made.SetDefinition(machine, predefined: true);
        return made;
    }
}
