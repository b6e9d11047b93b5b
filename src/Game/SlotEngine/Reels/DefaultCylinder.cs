namespace Velmarin.Game.SlotEngine;

/// <summary>
/// One reel: a short column of cells that scrolls, hands its cells new symbols as they leave the window, and comes to rest
/// on the spin's outcome. At rest cell 0 is hidden below the window, cell row + 1 shows a row, and the last is hidden above.
/// </summary>
public sealed partial class DefaultCylinder : Component
{
    private readonly List<CylinderItemSetting> _lastItemsTypes = [];
    private float _speed = 1;
    private int _itemHeight;
    private int _valecHeight;
    private int _currentRotateTypeIndex;
    private int _currentLastItemTypeIndex;
    private bool _canRotate;

    /// <summary>The moving cells.</summary>
    public readonly List<DefaultCylinderItem> _valecItems = [];

    private readonly List<DefaultCylinderItem> staticItems = [];
    private Template? staticTemplate; // until the first one is asked for: most machines never pin a symbol

    public required SceneObject StaticItemsHolder { get; init; }

    /// <summary>One for each row, hidden until a plug-in pins a symbol there.</summary>
    public List<DefaultCylinderItem> _staticItems
    {
        get
        {
            if (staticTemplate is { } template)
                CreateStaticItems(template);
            return staticItems;
        }
    }

    /// <summary>The reel has hit its place at full speed; it still springs.</summary>
    public Signal<DefaultCylinder> SignalLanded { get; } = new();

    /// <summary>The reel is at rest.</summary>
    public Signal<DefaultCylinder> SignalRotationFinished { get; } = new();

    /// <summary>What passes by in this spin.</summary>
    public List<CylinderItemSetting> _rotateItemsTypes { get; } = [];

    /// <summary>Told to stop; the outcome scrolls in.</summary>
    public bool IsFinnishingRotation { get; private set; }

    /// <summary>The outcome stands, or settles.</summary>
    public bool SpinCompleted { get; private set; }

    public void Init(Template cylinderPrefab, int itemHeight, int valecHeight, bool createStaticItems)
    {
        _itemHeight = itemHeight;
        _valecHeight = valecHeight;
        Clear();
        for (var i = 0; i < valecHeight + 2; i++)
            _valecItems.Add(CreateItem(cylinderPrefab, Object, RestHeight(i)));
        staticTemplate = createStaticItems ? cylinderPrefab : null;
    }

    public void Clear()
    {
        Release(_valecItems);
        Release(staticItems);
        staticTemplate = null;
    }

    /// <summary>Ignored while it turns.</summary>
    public void Rotate(float speed)
    {
        if (IsMoving || isSettling)
            return;
        _speed = speed;
        _canRotate = true;
        SpinCompleted = false;
        runTime = 0;
    }

    /// <summary>Keeps its speed until the outcome has scrolled in. One that still waits for its start sets off at once.</summary>
    public void Stop()
    {
        if (IsFinnishingRotation)
            return;
        _canRotate = false;
        IsFinnishingRotation = true;
        runTime = MathF.Max(runTime, StartDelay + DrawBack);
    }

    public void SetRotateItems(List<CylinderItemSetting> items)
    {
        _rotateItemsTypes.Clear();
        _rotateItemsTypes.AddRange(items);
    }

    public void SetFinalItems(List<CylinderItemSetting> finalItems, CylinderItemSetting lastItem)
    {
        _lastItemsTypes.Clear();
        _lastItemsTypes.AddRange(finalItems);
        _lastItemsTypes.Add(lastItem);
    }

    /// <param name="includeLast">One of the symbols that pass by comes to rest above them.</param>
    public void SetLastItems(List<int> types, bool includeLast)
    {
        _lastItemsTypes.Clear();
        _lastItemsTypes.AddRange(types.ConvertAll(type => new CylinderItemSetting(type)));
        if (includeLast)
            _lastItemsTypes.Add(_rotateItemsTypes[World.Current.EffectRandom.Int(0, _rotateItemsTypes.Count)]);
    }

    /// <summary>Pins the symbol that a moving cell shows; none for a hidden cell or one of another reel.</summary>
    public DefaultCylinderItem? PinItemToStatic(DefaultCylinderItem cell)
    {
        var index = _valecItems.IndexOf(cell);
        if (index < 1 || index > _valecHeight)
            return null;
        var pinned = _staticItems[index - 1];
        pinned.SetType(cell.Type);
        pinned.SetActive(true);
        return pinned;
    }

    public void ClearStaticItems()
    {
        foreach (var item in _staticItems)
        {
            item.SetType(0);
            item.SetActive(false);
        }
    }

    private void CreateStaticItems(Template template)
    {
        staticTemplate = null;
        for (var row = 0; row < _valecHeight; row++)
        {
            var item = CreateItem(template, StaticItemsHolder, row * _itemHeight);
            item.SetIsStatic(true);
            item.SetType(0);
            item.SetActive(false);
            staticItems.Add(item);
        }

        StaticItemsHolder.ToFront();
    }

    private float RestHeight(int index) => index * _itemHeight - _itemHeight;

    private static DefaultCylinderItem CreateItem(Template template, SceneObject parent, float height)
    {
        var item = template.Create<DefaultCylinderItem>(parent);
        item.Object.LocalPosition = new(0, height, 0);
        return item;
    }

    private static void Release(List<DefaultCylinderItem> items)
    {
        for (var i = items.Count - 1; i >= 0; i--)
            items[i].Object.Get<Foundation.PoolableItemGO>()!._destroy();
        items.Clear();
    }

    /// <summary>A symbol on a reel, and the plug-in that has marked it.</summary>
    public sealed class CylinderItemSetting(int itemType, ModuleType moduleType = ModuleType.Non)
    {
        public int ItemType = itemType;
        public ModuleType ModuleType = moduleType;

        public CylinderItemSetting()
            : this(0)
        {
        }
    }
}
