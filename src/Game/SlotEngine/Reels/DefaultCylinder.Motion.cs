using SoundType = Velmarin.Game.SlotEngine.CylinderItemSoundData.SoundType;

namespace Velmarin.Game.SlotEngine;

// How a reel moves: it draws back, gathers speed, runs, hits its place and springs.
public sealed partial class DefaultCylinder
{
    private const float MostPerFrame = 70;
    private const float SettleSeconds = 0.3f;
    private const float Tolerance = 1e-4f; // sums of frame times
    private const float DrawBack = 0.14f; // seconds until it runs forward
    private const float Spring = 0.045f; // seconds to the farthest point past the place

    // Parts of the speed over the first moments.
    private static readonly Curve Start = new(new CurveKey(0, 0), new CurveKey(0.07f, -0.24f), new CurveKey(DrawBack, 0, 5, 5), new CurveKey(0.3f, 1));
    private static readonly Comparison<DefaultCylinderItem> ByHeight = (a, b) => a.Object.LocalPosition.Y.CompareTo(b.Object.LocalPosition.Y);

    private float runTime;
    private float settled;
    private float settleSeconds;
    private float impact; // seconds of settling until it is in its place for the first time
    private float offset; // from its place
    private bool isSettling;

    /// <summary>Seconds by which it sets off later than its neighbours.</summary>
    public float StartDelay { get; init; }

    /// <summary>Units that it ran in this frame; 0 from the moment it hits its place.</summary>
    public float Moved { get; private set; }

    public bool IsMoving => _canRotate || IsFinnishingRotation;

    /// <summary>Each symbol that has landed sounds once.</summary>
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
        var delta = (float)World.Current.Clock.SmoothDelta;
        if (isSettling)
            PlaceSettling(delta);
        if (!IsMoving)
            return;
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
        SpinCompleted = isSettling = true;
        offset = _valecItems[0].Object.LocalPosition.Y - RestHeight(0);
        settled = 0;
        impact = offset / (_speed * _itemHeight);
        settleSeconds = MathF.Max(SettleSeconds, impact * 2);
    }

    /// <summary>The column runs into its place at full speed, a little past it, and springs back.</summary>
    private void PlaceSettling(float delta)
    {
        var wasUnderWay = settled < impact;
        settled = MathF.Min(settled + delta, settleSeconds);
        var speed = _speed * _itemHeight;
        var after = settled - impact;
        var place = after < 0 ? -speed * after : -speed * after * MathF.Exp(-after / Spring) * (1 - after / (settleSeconds - impact));
        Moved = after < 0 ? offset - place : 0;
        offset = place;
        for (var i = 0; i < _valecItems.Count; i++)
            _valecItems[i].Object.LocalPosition = new(0, RestHeight(i) + offset, 0);
        if (wasUnderWay && after >= 0)
            Land();
        if (settled + Tolerance >= settleSeconds)
            Rest();
    }

    private void Land()
    {
        SignalLanded.Dispatch(this);
        PlayOnStopAudios();
    }

    private void Rest()
    {
        isSettling = false;
        SignalRotationFinished.Dispatch(this);
    }
}
