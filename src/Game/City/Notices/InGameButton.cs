using Velmarin.Game.Sounds;
using Velmarin.Rules.City;
using Velmarin.Rules.Foundation;

namespace Velmarin.Game.City;

/// <summary>A sign that stands on a building's roof and can be pressed.</summary>
public sealed class InGameButton : Component
{
    private const float OverRoof = 17;
    private const float FarScale = 0.62f;
    private const float NearScale = 0.9f;
    private const float Streets = 3;

    private float m_Scale = 1;

    /// <summary>Seen while not too many others are.</summary>
    public bool IsShown
    {
        get => Sign.Active;
        set
        {
            if (value == Sign.Active)
                return;
            Sign.Active = value;
            if (value)
                Grow(0.3f);
        }
    }

    public int Street { get; private set; }
    public string _UniqId { get; set; } = "";
    public required Button _Button { get; init; }
    public required MovingWithObject _MovingWithObject { get; init; }

    /// <summary>The part that grows and shrinks.</summary>
    public required SceneObject Sign { get; init; }

    /// <summary>Stands in place of the usual picture over a ruin.</summary>
    public SceneObject? Upgrade { get; init; }
    public SceneObject? Repair { get; init; }

    public void SetTarget(Building building)
    {
        Street = building.Place!.LayerIndex;
        m_Scale = float.Lerp(NearScale, FarScale, Street / Streets);
        Object.LocalScale = new(m_Scale, m_Scale, 1);
        _MovingWithObject._Target = building.Object;
        _MovingWithObject.OffsetY = building.Size.Y + OverRoof;
        _MovingWithObject.Refresh();
    }

    public void ShowRepair(bool isRuin)
    {
        Upgrade?.Active = !isRuin;
        Repair?.Active = isRuin;
    }

    public void Grow(float seconds)
    {
        Sign.LocalScale = Vector3.Zero;
        Sign.ScaleTo(1, seconds).Ease(Ease.OutBack);
    }

    /// <summary>Takes no more presses, shrinks and is gone.</summary>
    public void Leave()
    {
        const float Seconds = 0.375f;
        _Button.Interactable = false;
        Tweens.Kill(Sign);
        Sign.ScaleTo(0, Seconds).Ease(Ease.OutQuart);
        Object.Destroy(after: Seconds);
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        _Button.OnClick(World.Current.Input.IgnoreEcho); // another sign may take its place
    }
}

/// <summary>Tells for a moment when a building will pay again.</summary>
public sealed class ReminingTimeInfoBuildingNotification : Component
{
    private const float TimeOut = 5;

    private IncomeBuildingVO? _incomeVo;
    private int m_Shown = -1;

    public required Label _counterText { get; init; }

    public void Init(IncomeBuildingVO incomeVo, Action onTimeOut)
    {
        _incomeVo = incomeVo;
        Invoke(onTimeOut, TimeOut);
    }

    protected override void Step()
    {
        base.Step();
        if (_incomeVo is null || TimeManager.Instance.GetTimerInfo(_incomeVo.TimerUniqId) is not { } timer)
            return;
        var seconds = (int)TimeManager.Instance.GetTimerInfoExpireteTime(timer);
        if (seconds == m_Shown)
            return;
        m_Shown = seconds;
        _counterText.Text = "Collect in " + DateTimeHelper.FormatDigital(seconds);
    }
}
