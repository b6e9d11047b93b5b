using System.Globalization;

namespace Velmarin.Game.Foundation;

/// <summary>Shows a number with its prefix and suffix, and counts to a new one in real time.</summary>
public sealed class TextHelper : Component
{
    public long _currentNumber;
    public string _suffix = "";
    public string _prefix = "";

    /// <summary>Shows nothing in place of a zero.</summary>
    public bool _clearZero;

    /// <summary>Shows a zero only as the end of a count: before, the sum is still to come.</summary>
    public bool StartsEmpty;

    /// <summary>A plain label, which may show a total.</summary>
    public Label? Text;
    public Label? RichTextLabel;
    public Label? WorldTextLabel;

    /// <summary>A running count stays in real time when the game's time scale changes.</summary>
    public bool _UnScaledTime;

    /// <summary>With <see cref="_UpdateDuration"/>: a count writes its text only every so many real seconds.</summary>
    public bool _OverrideDurationUpdate;
    public float _UpdateDuration;

    private Tween m_LastTweener;
    private float m_Timeout = 1;

    public bool IsCounting => m_LastTweener.IsAlive;

    /// <summary>Raised when a count reaches its number.</summary>
    public Signal SIGNAL_ANIMATION_TEXT_COMPLETED { get; } = new();

    public void SetPrefix(string text) => _prefix = text;
    public void SetSuffix(string text) => _suffix = text;

    /// <summary>Shows a number at once; a running count goes on.</summary>
    public void SetNumber(long number, bool updateTotal = false)
    {
        _currentNumber = number;
        ShowNumber(updateTotal);
    }

    /// <summary>
    /// Counts to a number in real seconds. Each change of the shown number calls the action. Without a time the number
    /// is set at once and no signal comes.
    /// </summary>
    public void SetNumberWithAnimation(long number, float animationTime, float delay = 0, Action? onTickCompleted = null, bool updateTotal = false)
    {
        StopTweeen();
        if (!(animationTime > 0))
        {
            SetNumber(number, updateTotal);
            return;
        }

        m_Timeout = _UpdateDuration;
        m_LastTweener = Tweens.To(() => _currentNumber, Show, number, animationTime)
            .Ease(Ease.Linear).Delay(delay).Target(this).OnEnd(() => SetNumberWithAnimationUpdate(true, updateTotal));
        var scale = World.Current.Clock.Scale;
        if (_UnScaledTime || scale <= 0)
            m_LastTweener.Unscaled();
        else
            m_LastTweener.TimeScale((float)(1 / scale));

        void Show(long value)
        {
            if (value != _currentNumber)
                onTickCompleted?.Invoke();
            _currentNumber = value;
            SetNumberWithAnimationUpdate(false, updateTotal);
        }
    }

    /// <summary>Refreshes the text of a running count.</summary>
    public void SetNumberWithAnimationUpdate(bool onCompleted, bool updateTotal)
    {
        if (_UpdateDuration != 0 && _OverrideDurationUpdate && !onCompleted)
        {
            m_Timeout -= (float)World.Current.Clock.RealDelta;
            if (m_Timeout > 0)
                return;
            m_Timeout = _UpdateDuration;
        }

        ShowNumber(updateTotal, onCompleted);
        if (onCompleted)
            SIGNAL_ANIMATION_TEXT_COMPLETED.Dispatch(); // also at a hidden zero: views wait for it
    }

    /// <summary>Stops a running count where it is, without a signal.</summary>
    public void StopTweeen() => Tweens.Kill(this);

    public void SetText(string text, bool updateTotal = false) => Write(text, updateTotal);

    public void TryToInicialize() => Text ??= Object.Get<Label>();

    public bool isInicialized() => Text is not null || RichTextLabel is not null || WorldTextLabel is not null;

    protected override void HandleCreated()
    {
        base.HandleCreated();
        if (!isInicialized())
            TryToInicialize();
    }

    protected override void HandleDestroyed()
    {
        StopTweeen();
        base.HandleDestroyed();
    }

    private void ShowNumber(bool updateTotal, bool isCounted = false)
    {
        if (_currentNumber == 0 && (_clearZero || (StartsEmpty && !isCounted)))
        {
            Write("", updateTotal: false);
            return;
        }

        // PERF: a count writes in every frame, so the text is built without a string. "#,##0" would allocate above 15 digits.
        Span<char> text = stackalloc char[64 + _prefix.Length + _suffix.Length];
        _prefix.CopyTo(text);
        _currentNumber.TryFormat(text[_prefix.Length..], out var digits, "N0", CultureInfo.CurrentCulture);
        _suffix.CopyTo(text[(_prefix.Length + digits)..]);
        Write(text[..(_prefix.Length + digits + _suffix.Length)], updateTotal);
    }

    private void Write(ReadOnlySpan<char> text, bool updateTotal)
    {
        if (!isInicialized())
            TryToInicialize();
        if (updateTotal)
            Text?.SetText($"TOTAL: {text}");
        else
            Text?.SetText(text);
        RichTextLabel?.SetText(text);
        WorldTextLabel?.SetText(text);
    }
}
