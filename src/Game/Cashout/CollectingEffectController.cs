using Velmarin.Game.Sounds;

namespace Velmarin.Game.Cashout;

/// <summary>Lets small items pop out at a point, drift apart and fly to a place that counts them. They are used again.</summary>
public sealed class CollectingEffectController : Component
{
    private readonly List<CollectingAnimation> _itemList = [];

    /// <summary>Where they begin, and their parent.</summary>
    public required SceneObject _popPosition { get; init; }
    public required SceneObject _itemDisplayer { get; init; }
    public required Template _itemPrefab { get; init; }

    /// <summary>Seconds between two items.</summary>
    public float _emissionRate { get; init; } = 0.08f;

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
            item.StartAnimation(_itemDisplayer);
            yield return Wait.Seconds(_emissionRate);
        }
    }
}

/// <summary>One flying item: it slows down while it drifts off, then flies to the target and shrinks.</summary>
public sealed class CollectingAnimation : Component
{
    private const float Up = 8;
    private const float Sideways = 12;
    private const float Speed = 2;
    private const float StepSeconds = 0.02f;

    private SceneObject? target;
    private Vector3 direction;
    private Vector3 start;
    private float time;
    private bool isFlying;

    public required ImageGraphic Image { get; init; }

    public bool IsRunning => Image.Enabled;

    public void StartAnimation(SceneObject to)
    {
        var random = World.Current.EffectRandom;
        (target, time, isFlying, Image.Enabled) = (to, 0, false, true);
        direction = new((random.Value() - 0.5f) * Sideways, (random.Value() - 0.3f) * Up * 2, 0);
        (Object.LocalPosition, Object.LocalScale) = (Vector3.Zero, Vector3.One);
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
        time += StepSeconds * Speed;
        if (!isFlying)
        {
            Object.LocalPosition += direction * MathF.Exp(-4 * time);
            if (time >= 1)
                (isFlying, time, start) = (true, 0, Object.Position);
            return;
        }

        var part = MathF.Min(time, 1);
        Object.Position = Vector3.Lerp(start, target!.Position, part);
        Object.LocalScale = new(1 - part / 2, 1 - part / 2, 1);
        if (part < 1)
            return;
        Stop();
        QelSoundController.PlayFillDotSound();
    }
}
