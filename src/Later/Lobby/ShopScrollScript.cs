namespace Velmarin.Later.Lobby;

/// <summary>Turns the pages of a long shop: by its buttons, and to the nearest page when the player lets the list go.</summary>
public sealed class ShopScrollScript : Component
{
    private const float TurnSeconds = 0.3f;

    /// <summary>A list that moves faster isn't stopped yet.</summary>
    private const float SlowEnough = 20;

    private float m_LastPosition;
    private Tween turning;

    /// <summary>Its content is as wide as all pages.</summary>
    public required ScrollView ScrollView { get; init; }
    public required Button NextButton { get; init; }
    public required Button PreviousButton { get; init; }

    /// <summary>The number of pages.</summary>
    public int ScreenSize { get; init; } = 9;
    public int Page { get; private set; }

    private float Value => ScrollView.Normalized.X;

    /// <summary>Beyond the ends the nearest page is shown.</summary>
    public void ShowPage(int page)
    {
        Page = Math.Clamp(page, 0, ScreenSize - 1);
        turning.Kill();
        turning = Tweens.To(() => Value, value => ScrollView.Normalized = new(value, 0), ValueOf(Page), TurnSeconds).Ease(Ease.Linear).Target(this);
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        NextButton.Clicked.Add(() => ShowPage(Page + 1));
        PreviousButton.Clicked.Add(() => ShowPage(Page - 1));
    }

    protected override void Step()
    {
        base.Step();
        (PreviousButton.Object.Active, NextButton.Object.Active) = (Page > 0, Page < ScreenSize - 1);
        var position = ScrollView.Content.LocalPosition.X;
        var isSlow = MathF.Abs(position - m_LastPosition) <= SlowEnough;
        m_LastPosition = position;
        if (World.Current.Input.Down)
            turning.Kill();
        else if (isSlow && !turning.IsAlive && (Page != NearestPage() || MathF.Abs(Value - ValueOf(Page)) > 0.0001f))
            ShowPage(NearestPage());
    }

    private float ValueOf(int page) => page / (ScreenSize - 1f);

    /// <summary>Half way between two pages it is the later one.</summary>
    private int NearestPage() => (int)MathF.Floor(Value * (ScreenSize - 1) + 0.5f);
}
