/*
 * Turns events of an object into calls of Act, which derived classes fill in. The first enabling
 * with a condition and a sound runs SetUp, which collects only the sprites, images or buttons that
 * the chosen event needs. Step, the button handlers and HandleDisabled then hand their events to
 * Fire, which lets through the one that the condition names.
 */
using Velmarin.Game.Screens;

namespace Velmarin.Later.Screens;

/// <summary>What sets a sound component off, and where it may.</summary>
public sealed class SoundCondition
{
    public enum EPlayEvent
    {
        OnActivate = 0,
        OnDeactivate = 1,
        OnClick = 2,
        OnImageChanged = 3,
        OnSpriteChanged = 4,
    }

    public EPlayEvent PlayEvent { get; init; }
    public IReadOnlyList<NotifCondition> PlayConditions { get; init; } = [];

    /// <summary>
    /// The event must match and every condition must hold; an empty list leaves the event alone to
    /// decide.
    /// </summary>
    public bool IsTrue(EPlayEvent inputEvent)
    {
        if (inputEvent != PlayEvent)
            return false;
        foreach (var condition in PlayConditions)
        {
            if (!condition.IsTrue())
                return false;
        }

        return true;
    }
}

/// <summary>Acts when its object is enabled, disabled or clicked, or when a picture on it changes; never because it was merely made.</summary>
public abstract class SoundTrigger : Component
{
    private readonly List<SpriteGraphic> Sprites = [];
    private readonly List<ImageGraphic> Images = [];
    /// <summary>
    /// Runs parallel to Sprites by index; null means that no picture has been seen yet.
    /// </summary>
    private Sprite?[] LastSprites = [];
    private Sprite?[] LastImages = [];
    private bool Initialized;
    /// <summary>
    /// True from enabling to the next Step. An object disabled before that Step fires neither
    /// OnActivate nor OnDeactivate.
    /// </summary>
    private bool isNew;

    public SoundCondition? Condition { get; init; }

    private protected abstract bool HasSound { get; }

    private protected abstract void Act();

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        // Once is enough: a second run would add OnClick to the buttons again, and one click would
        // act twice.
        if (!Initialized)
            SetUp();
        isNew = true;
    }

    protected override void HandleDisabled()
    {
        if (!isNew)
            Fire(SoundCondition.EPlayEvent.OnDeactivate);
        base.HandleDisabled();
    }

    protected override void Step()
    {
        if (isNew)
        {
            isNew = false;
            Fire(SoundCondition.EPlayEvent.OnActivate);
        }

        for (var i = 0; i < Sprites.Count; i++)
            Watch(Sprites[i].Sprite, ref LastSprites[i], SoundCondition.EPlayEvent.OnSpriteChanged);
        for (var i = 0; i < Images.Count; i++)
            Watch(Images[i].Sprite, ref LastImages[i], SoundCondition.EPlayEvent.OnImageChanged);
    }

    private void SetUp()
    {
        // Initialized stays false here, so the next enabling tries again.
        if (Condition is null || !HasSound)
            return;
        Initialized = true;
        switch (Condition.PlayEvent)
        {
            case SoundCondition.EPlayEvent.OnSpriteChanged:
                Object.GetOwn(Sprites);
                // Sized only after the list is filled, because Step uses one index for both.
                LastSprites = new Sprite?[Sprites.Count];
                break;
            case SoundCondition.EPlayEvent.OnImageChanged:
                Object.GetOwn(Images);
                LastImages = new Sprite?[Images.Count];
                break;
            case SoundCondition.EPlayEvent.OnClick:
                var buttons = new List<Button>();
                Object.GetOwn(buttons);
                foreach (var button in buttons)
                    button.Clicked.Add(OnClick);
                break;
        }
    }

    private void OnClick() => Fire(SoundCondition.EPlayEvent.OnClick);

    private void Watch(Sprite? now, ref Sprite? last, SoundCondition.EPlayEvent change)
    {
        if (ReferenceEquals(now, last))
            return;
        // The first picture only sets the baseline: null, A, A, B fires once, at B. A change to
        // null fires as well, and the picture after it counts as a first one again.
        var isFirst = last is null;
        last = now;
        if (!isFirst)
            Fire(change);
    }

    private void Fire(SoundCondition.EPlayEvent inputEvent)
    {
        // HasSound is asked before Act, so the derived classes can rely on having a sound there.
        if (HasSound && Condition is not null && Condition.IsTrue(inputEvent))
            Act();
    }
}
