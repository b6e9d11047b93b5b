using Velmarin.Game.Sounds;
using Velmarin.Game.UiToolkit;

namespace Velmarin.Game.Cashout;

/// <summary>Lets small items pop out at a point, drift apart and fly to a place that counts them. They are used again.</summary>
public sealed class CollectingEffectController : Component
{
    private readonly List<CollectingAnimation> _itemList = [];

    public CollectingAnimation.PLAY_SOUND_MODE _playSoundMode { get; init; } = CollectingAnimation.PLAY_SOUND_MODE.AT_THE_END;
    public CollectingAnimation.EXPANSION_MODE _expansionMode { get; init; }

    /// <summary>Where they begin, and their parent.</summary>
    public required SceneObject _popPosition { get; init; }
    public required ItemDisplayer _itemDisplayer { get; init; }
    public required Template _itemPrefab { get; init; }

    /// <summary>Seconds between two items.</summary>
    public float _emissionRate { get; init; } = 0.2f;

    public void CollectItem(int quantity) => Run(PopItems(quantity));

    protected override void HandleDisabled()
    {
        foreach (var item in _itemList)
            item.Stop();
        base.HandleDisabled();
    }

    private IEnumerator<Wait> PopItems(int quantity)
    {
        for (var i = 0; i < quantity; i++)
        {
            if (i >= _itemList.Count || _itemList[i].IsRunning)
                _itemList.Add(_itemPrefab.Create<CollectingAnimation>(_popPosition));
            var item = i < _itemList.Count && !_itemList[i].IsRunning ? _itemList[i] : _itemList[^1];
            item.StartAnimation(_itemDisplayer, _playSoundMode, _expansionMode);
            yield return Wait.Seconds(_emissionRate);
        }
    }
}

/// <summary>One flying item: it slows down while it drifts off, then flies to the target and shrinks.</summary>
public sealed class CollectingAnimation : Component
{
    private const float StepSeconds = 0.02f;

    private ItemDisplayer target = null!;
    private PLAY_SOUND_MODE sound;
    private EXPANSION_MODE expansion;
    private Vector3 direction;
    private Vector3 start;
    private float time;
    private bool isFlying;

    public enum PLAY_SOUND_MODE { NONE, AT_BEGINNING, AT_THE_END, BOTH }

    /// <summary>All rise and part a little, or they scatter to all sides.</summary>
    public enum EXPANSION_MODE { UPWARD, EXPLOSION }

    public float _moveUpFactor { get; init; } = 8;
    public float _moveHorizontalFactor { get; init; } = 3;
    public float _scaleDiminutionFactor { get; init; } = 2;
    public float _expansionDuration { get; init; } = 1;
    public float _animationSpeed { get; init; } = 2;

    public required ImageGraphic Image { get; init; }

    public bool IsRunning => Image.Enabled;

    public void StartAnimation(ItemDisplayer to, PLAY_SOUND_MODE playSoundMode, EXPANSION_MODE expansionMode)
    {
        (target, sound, expansion) = (to, playSoundMode, expansionMode);
        (time, isFlying, Image.Enabled) = (0, false, true);
        var random = World.Current.EffectRandom;
        var sideways = (random.Value() - 0.5f) * _moveHorizontalFactor;
        direction = new(sideways, expansion == EXPANSION_MODE.UPWARD ? _moveUpFactor : (random.Value() - 0.5f) * _moveUpFactor, 0);
        (Object.LocalPosition, Object.LocalScale) = (Vector3.Zero, Vector3.One);
        if (sound is PLAY_SOUND_MODE.AT_BEGINNING or PLAY_SOUND_MODE.BOTH)
            QelSoundController.PlayFillDotSound();
    }

    public void Stop() => Image.Enabled = false;

    protected override void HandleCreated()
    {
        base.HandleCreated();
        Image.Enabled = false;
    }

    // It moves by steps, not by frames: all items take the same way on any machine.
    protected override void StepFixed()
    {
        base.StepFixed();
        if (!IsRunning)
            return;
        if (isFlying)
            Fly();
        else
            Expand();
    }

    private void Expand()
    {
        var speed = MathF.Exp(-4 * time / _expansionDuration);
        Object.LocalPosition += new Vector3(expansion == EXPANSION_MODE.UPWARD ? direction.X : direction.X * speed, direction.Y * speed, 0);
        time += StepSeconds * _animationSpeed;
        if (time >= _expansionDuration)
            (isFlying, time, start) = (true, 0, Object.Position);
    }

    private void Fly()
    {
        time += StepSeconds * _animationSpeed;
        var part = MathF.Min(time, 1);
        Object.Position = Vector3.Lerp(start, target.Object.Position, part); // the target may move
        var scale = 1 + (1 / _scaleDiminutionFactor - 1) * part;
        Object.LocalScale = new(scale, scale, 1);
        if (part < 1)
            return;
        Stop();
        if (sound is PLAY_SOUND_MODE.AT_THE_END or PLAY_SOUND_MODE.BOTH)
            QelSoundController.PlayFillDotSound();
        target.AddItem(1);
    }
}

/// <summary>Where the items arrive: counts them.</summary>
public sealed class ItemDisplayer : Component
{
    private int _itemQuantity;

    public required Label _itemDisplay { get; init; }

    /// <summary>Springs at each arrival; unseen before the first.</summary>
    public required SceneObject Badge { get; init; }

    public void AddItem(int quantity)
    {
        _itemQuantity += quantity;
        _itemDisplay.Text = $"{_itemQuantity}";
        Badge.Active = true;
        Badge.Land();
    }

    /// <summary>Counts from the beginning.</summary>
    public void Clear() => (_itemQuantity, Badge.Active) = (0, false);
}
