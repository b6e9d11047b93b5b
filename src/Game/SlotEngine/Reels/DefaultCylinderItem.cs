/*
 * Shows one symbol in a cell and remembers which one it is. HandleCreated gathers the cell's
 * effects and may swap reward pictures into the list; SetType then makes the changes of symbol: it
 * stops the animation, lets Shown replace the type, and sets the picture and the extra objects
 * that FindDisplay picks. The module of the last call is kept, and the shorter SetType reuses it.
 */
namespace Velmarin.Game.SlotEngine;

/// <summary>One symbol cell of a reel. Everything it shows and plays is data of its template.</summary>
public sealed partial class DefaultCylinderItem : Component
{
    public const float DefaultJokerMultiplier = 1;

    /// <summary>In settings: for every symbol.</summary>
    public const int AllSymbolType = -1;

    private const int LeastImagesWithRewards = 4;

    private IAnimToolCylinder[] configurable = [];
    private Vector3 startScale;
    private ModuleType currentModuleType;
    private bool showsRewards;

    public required ImageGraphic DefaultImage { get; init; }
    public required List<SymbolGraphics> DefaultImages { get; set; }

    // In place of the first two symbols while cash rewards are open.
    public SymbolGraphics paypalImage { get; init; }
    public SymbolGraphics amazonImage { get; init; }
    public List<CylinderItemAnimData> AnimObjects { get; init; } = [];
    public List<CylinderItemDisplayData> DisplayObjects { get; init; } = [];
    public List<SpriteGraphic> ChangeColorByLineSpriteRenderers { get; init; } = [];
    public List<ImageGraphic> ChangeColorByLineImages { get; init; } = [];
    public List<CylinderItemSoundData> AllSoundData { get; init; } = [];

    /// <summary>The symbol that is shown.</summary>
    public int Type { get; private set; }

    /// <summary>Pinned over the moving cells.</summary>
    public bool IsStatic { get; private set; }

    public void SetType(int type) => SetType(type, currentModuleType);

    public void SetType(int type, ModuleType module)
    {
        // Stored first, because Shown and FindDisplay read it. Type may differ from the argument
        // afterwards.
        currentModuleType = module;
        StopAnimation();
        Type = Shown(type);
        DefaultImage.Sprite = GetDefaultSprite(Type);
        var display = FindDisplay(Type);
        // Set on each call, so a picture that the entry of an earlier symbol turned off comes back
        // for a symbol without an entry.
        DefaultImage.Enabled = display?.DefaultImageEnabled ?? true;
        if (display is not null)
            Show(display.Displays, true);
    }

    public void SetActive(bool active) => Object.Active = active;

    /// <summary>
    /// SetType reads this when it is called, so a cell has to be pinned before it is given a symbol
    /// that must not be swapped.
    /// </summary>
    public void SetIsStatic(bool isStatic) => IsStatic = isStatic;

    /// <summary>None for a symbol without a picture.</summary>
    public Sprite? GetDefaultSprite(int type)
    {
        foreach (var image in DefaultImages)
        {
            if (image.Type == type)
                return image.Sprite;
        }

        return null;
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        var effects = new List<IAnimToolCylinder>();
        Object.GetAll(effects, inactiveToo: true);
        configurable = [.. effects];
        startScale = Object.LocalScale;
        // The status is read when the cell is created; a later change does not by itself reach a
        // cell that exists.
        if (World.Current.Outside.RewardCash.Status == RewardStatus.Open && DefaultImages.Count >= LeastImagesWithRewards)
            TakeRewardImages();
    }

    private void TakeRewardImages()
    {
        showsRewards = true;
        DefaultImages = [.. DefaultImages]; // the cells of a machine share the list
        // The entry brings its own Type, and GetDefaultSprite searches by Type, not by place: to
        // be found for Shown's results, the two must carry 1 and 2. A reward without a sprite
        // leaves the ordinary picture where it is.
        if (paypalImage.Sprite is not null)
            DefaultImages[0] = paypalImage;
        if (amazonImage.Sprite is not null)
            DefaultImages[1] = amazonImage;
    }

    /// <summary>While cash rewards are open, about half of the cells show a reward. What a plug-in has set stays.</summary>
    private int Shown(int type)
    {
        if (!showsRewards || IsStatic || currentModuleType != ModuleType.Non)
            return type;
        var random = World.Current.EffectRandom;
        var (first, second) = (random.Value(), random.Value());
        // With even draws from 0 to 1, 30 % of the cells become 1, 30 % of the remaining 70 %,
        // that is 21 %, become 2, and 49 % keep their type.
        return second < 0.3f ? 1 : first > 0.7f ? 2 : type;
    }

    private CylinderItemDisplayData? FindDisplay(int symbol)
    {
        // An entry for the symbol itself ends the search wherever it stands; the first general one
        // is only kept in case none comes. Entries of other modules do not count, so a module
        // without its own gets null.
        CylinderItemDisplayData? general = null;
        foreach (var display in DisplayObjects)
        {
            if (display.Module != currentModuleType)
                continue;
            if (display.SymbolType == symbol)
                return display;
            if (display.SymbolType == AllSymbolType)
                general ??= display;
        }

        return general;
    }

    private static void Show(List<ActivateObjectData> objects, bool active)
    {
        foreach (var entry in objects)
        {
            if (entry.ActivateObject is { IsDestroyed: false } shown)
                shown.Active = active;
        }
    }

    public readonly record struct SymbolGraphics(int Type, Sprite? Sprite);
}
