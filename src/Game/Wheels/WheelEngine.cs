using Velmarin.Game.Sounds;
using Velmarin.Rules.Foundation;

namespace Velmarin.Game.Wheels;

/// <summary>
/// Turns a wheel of equal fields to one that is drawn before anything moves, and tells its id once the wheel stands.
/// Field k is drawn k field angles counterclockwise from the pointer. What a field pays is its owner's affair.
/// </summary>
public class WheelEngine : Component
{
    private const float BackSwingSeconds = 0.7f;

    /// <summary>A heavy wheel needs this long to reach its speed.</summary>
    private const float PushSeconds = 0.35f;

    /// <summary>Degrees between two frames at which the early stop calls it a standstill.</summary>
    private const float Standstill = 0.0025f;

    private readonly ProbabilityItem<int>[] plainChances = [.. Enumerable.Range(1, 10).Select(id => new ProbabilityItem<int>(0.1, id))];
    private Sequence turning;
    private int m_SelectedIdByIndex;
    private float m_last;
    private bool m_DisplatchCompleted = true;
    private float m_MinimalTimeDispatch;

    /// <summary>What turns.</summary>
    public required SceneObject BodyWheel { get; init; }

    /// <summary>The id of the field under the pointer, once for each spin.</summary>
    public Signal<int> _SIGNAL_COMPLETED { get; } = new();

    /// <summary>The ids around the wheel.</summary>
    public List<int> _Ids { get; set; } = [1, 5, 2, 8, 9, 3, 6, 7, 4, 10];
    public bool m_isSpining { get; private set; }

    /// <summary>The field of the last spin, known from its start; 0 before the first.</summary>
    public int SelectedId { get; private set; }

    /// <summary>Seconds of the main turn for each degree.</summary>
    public float m_RotationTimeCoef { get; set; } = 0.0025f;

    /// <summary>Whole turns before the field comes.</summary>
    public int m_timesRotation { get; set; } = 6;
    public Ease m_Ease { get; set; } = Ease.OutCubic;

    /// <summary>Stops anywhere in the field, not only in its middle.</summary>
    public bool ShiftCount { get; set; }

    /// <summary>Ends a spin as soon as the wheel practically stands.</summary>
    public bool CheckMinimalSpeedWheel { get; set; }

    private float FieldAngle => 360f / _Ids.Count;

    /// <summary>The list itself is kept.</summary>
    public void SetSettings(List<int> ids, int timesRotation, float rotationTimeCoef, Ease ease)
    {
        (_Ids, m_timesRotation, m_RotationTimeCoef, m_Ease) = (ids, timesRotation, rotationTimeCoef, ease);
        m_isSpining = false;
    }

    public bool IsSpining() => m_isSpining;

    /// <summary>Owners lock their buttons meanwhile: a second call begins anew.</summary>
    public virtual void Spin()
    {
        turning.Kill();
        m_isSpining = true;
        SelectedId = GetRandomId();
        m_SelectedIdByIndex = _Ids.IndexOf(SelectedId);
        var target = FieldAngle * m_SelectedIdByIndex + 360f * m_timesRotation;
        if (ShiftCount)
            target += World.Current.EffectRandom.Float(-FieldAngle / 2.5f, FieldAngle / 2.5f);
        (m_DisplatchCompleted, m_MinimalTimeDispatch) = (false, 3);
        BodyWheel.LocalAngle = Angles.To360(BodyWheel.LocalAngle); // the last spin's turns would count
        turning = Tweens.Sequence().Target(BodyWheel)
            .Append(BodyWheel.AngleBy(FieldAngle / 2, BackSwingSeconds))
            .Append(TurnTo(-target, m_RotationTimeCoef * target))
            .OnStep(CheckMinimalSpeed)
            .OnEnd(SpinCompleted);
    }

    /// <summary>Draws the field to land on: one of the ids.</summary>
    public virtual int GetRandomId() => Randomizer.RandomWithProbability(plainChances).Value;

    /// <summary>Ends the spin; does nothing when it is called again.</summary>
    public virtual void SpinCompleted()
    {
        if (m_DisplatchCompleted)
            return;
        m_DisplatchCompleted = true;
        SoundModelNew.Instance?.StopSfx(SoundIds.WheelStops);
        SoundModelNew.Instance?.Play(SoundIds.WheelStops);
        m_isSpining = false;
        if ((uint)m_SelectedIdByIndex < _Ids.Count)
            _SIGNAL_COMPLETED.Dispatch(_Ids[m_SelectedIdByIndex]);
    }

    // Follows the ease, but for the first moment: no weight has its full speed at once.
    private Tween TurnTo(float angle, float seconds)
    {
        var from = 0f;
        var push = seconds > 0 ? MathF.Min(PushSeconds / seconds, 0.5f) : 0;
        return Tweens.To(() => 0f, Turn, 1f, seconds).Ease(Ease.Linear).Target(BodyWheel).OnStart(() => from = BodyWheel.LocalAngle);

        void Turn(float time)
        {
            var pushed = time < push ? time * time / (2 * push) : time - push / 2;
            BodyWheel.LocalAngle = time >= 1 ? angle : from + (angle - from) * Tweens.Evaluate(m_Ease, pushed / (1 - push / 2));
        }
    }

    private void CheckMinimalSpeed()
    {
        if (!CheckMinimalSpeedWheel)
            return;
        var (angle, last) = (BodyWheel.LocalAngle, m_last);
        m_last = angle;
        if (m_MinimalTimeDispatch >= 0)
        {
            m_MinimalTimeDispatch -= (float)World.Current.Clock.RealDelta;
        }
        else if (MathHelper.AnleDiff(last, angle) <= Standstill)
        {
            Tweens.Kill(BodyWheel);
            SpinCompleted();
        }
    }
}
