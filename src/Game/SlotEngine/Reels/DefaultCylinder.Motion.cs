using SoundType = Velmarin.Game.SlotEngine.CylinderItemSoundData.SoundType;

namespace Velmarin.Game.SlotEngine;

// How a reel moves: it draws back, gathers speed, runs, sinks past its place and springs back.
public sealed partial class DefaultCylinder
{
    private const float MostPerFrame = 70;
    private const float SettleSeconds = 0.3f;
    private const float SinkPart = 0.17f; // of a cell

    // Parts of the speed over the first moments.
    private static readonly Curve Start = new(new CurveKey(0, 0), new CurveKey(0.07f, -0.24f), new CurveKey(0.14f, 0, 5, 5), new CurveKey(0.3f, 1));
    private static readonly Comparison<DefaultCylinderItem> ByHeight = (a, b) => a.Object.LocalPosition.Y.CompareTo(b.Object.LocalPosition.Y);

    private float runTime;
    private float settled;
    private float settleFrom;

    /// <summary>Seconds by which it sets off later than its neighbours.</summary>
    public float StartDelay { get; init; }

    /// <summary>Units that it moved in this frame; 0 at rest.</summary>
    public float Moved { get; private set; }

    public bool IsMoving => _canRotate || IsFinnishingRotation;

    /// <summary>Each symbol that came to rest sounds once.</summary>
    public void PlayOnStopAudios()
    {
        for (var i = 1; i <= _valecHeight; i++)
        {
            var type = _valecItems[i].Type;
            var (isFirst, count) = (true, 0);
            for (var other = 1; other <= _valecHeight; other++)
            {
                if (_valecItems[other].Type != type)
                    continue;
                isFirst &= other >= i;
                count++;
            }

            if (isFirst)
                _valecItems[i].PlayAudio(count, type, SoundType.OnCylinderStop);
        }
    }

    protected override void Step()
    {
        base.Step();
        Moved = 0;
        if (!IsMoving)
            return;
        var delta = (float)World.Current.Clock.SmoothDelta;
        runTime += delta;
        Moved = Math.Clamp(_speed * delta * _itemHeight, -MostPerFrame, MostPerFrame) * Start.Evaluate(runTime - StartDelay);
        foreach (var item in _valecItems)
            item.Object.LocalPosition -= new Vector3(0, Moved, 0);
        Wrap();
    }

    private void Wrap()
    {
        var column = (_valecHeight + 2) * _itemHeight;
        for (var i = 0; i < _valecItems.Count; i++) // the last cell of a stop brings the list into its new order
        {
            var item = _valecItems[i];
            var height = item.Object.LocalPosition.Y;
            var shift = _speed > 0 && height < -_itemHeight ? column : _speed < 0 && height > _valecHeight * _itemHeight ? -column : 0;
            if (shift == 0)
                continue;
            item.Object.LocalPosition += new Vector3(0, shift, 0);
            var setting = GetNextItem();
            item.SetType(setting.ItemType, setting.ModuleType);
            if (!IsMoving)
                return;
        }
    }

    /// <summary>What the next cell shows that leaves the window; the outcome's last one starts the settling.</summary>
    public CylinderItemSetting GetNextItem()
    {
        if (!IsFinnishingRotation)
        {
            if (_currentRotateTypeIndex >= _rotateItemsTypes.Count)
                _currentRotateTypeIndex = 0;
            return _rotateItemsTypes[_currentRotateTypeIndex++];
        }

        var next = _lastItemsTypes[_currentLastItemTypeIndex++];
        if (_currentLastItemTypeIndex >= _lastItemsTypes.Count)
            Settle();
        return next;
    }

    private void Settle()
    {
        _currentLastItemTypeIndex = 0;
        _valecItems.Sort(ByHeight);
        IsFinnishingRotation = false;
        SpinCompleted = true;
        settled = 0;
        settleFrom = _valecItems[0].Object.LocalPosition.Y - RestHeight(0);
        Tweens.To(getSettled ??= () => settled, setSettled ??= PlaceSettling, 1, SettleSeconds)
            .Ease(Ease.Linear).Id(MasterEngine.TweensId).Target(Object).OnEnd(settleEnd ??= Rest);
    }

    // Made once: a reel stops in every spin.
    private Func<float>? getSettled;
    private Action<float>? setSettled;
    private Action? settleEnd;

    /// <summary>The column sinks on by its own weight, springs back a little too far, and rests.</summary>
    private void PlaceSettling(float part)
    {
        settled = part;
        var left = 1 - part;
        var sink = MathF.Sin(part * MathF.Tau) * MathF.Sqrt(left) * left * SinkPart * _itemHeight * MathF.Sign(_speed);
        var offset = settleFrom * left * left - sink;
        for (var i = 0; i < _valecItems.Count; i++)
            _valecItems[i].Object.LocalPosition = new(0, RestHeight(i) + offset, 0);
    }

    private void Rest()
    {
        SignalRotationFinished.Dispatch(this);
        PlayOnStopAudios();
    }
}
