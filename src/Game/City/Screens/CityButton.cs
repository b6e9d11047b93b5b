/*
 * Opens the city and counts what can be fetched there: a free turn of the lucky wheel and the
 * city's reward. Refresh works out badge and word when the button is enabled and then about once a
 * second, driven by the countdown in Step.
 */
using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;
using Velmarin.Rules.City;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Wheels;

namespace Velmarin.Game.City;

/// <summary>Leads to the city from the top bar, and tells what waits there.</summary>
public sealed class CityButton : Component
{
    private static readonly Rgba Waiting = Rgba.Hex("#FFDC5A");

    /// <summary>
    /// Seconds until the next Refresh, in real time.
    /// </summary>
    private double m_UpdateTime;

    public required Button _CityButton { get; init; }

    /// <summary>The badge with the count.</summary>
    public required SceneObject _Notification { get; init; }
    public required Label _NotificationCounterText { get; init; }

    /// <summary>Says whether the city's lucky wheel turns for free.</summary>
    public required Label Word { get; init; }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        _CityButton.OnClick(this, ShowCity);
    }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        Refresh();
    }

    protected override void Step()
    {
        base.Step();
        m_UpdateTime -= World.Current.Clock.RealDelta;
        if (m_UpdateTime <= 0)
            Refresh();
    }

    private static void ShowCity() => ScreenHolder.Instance.ShowScreen(ScreenPaths.City);

    private void Refresh()
    {
        // Set before the early return, so that a city which isn't ready is asked again after a
        // second and not at each step.
        m_UpdateTime = 1;
        if (!BuildingFactory.IsReady)
            return;
        var isWheelFree = LuckySpin.IsReady();
        var count = (isWheelFree ? 1 : 0) + (CityHelper.GetCityReadyForRewardTime() <= 0 ? 1 : 0);
        _Notification.Active = count > 0;
        // The count is 0, 1 or 2; at 0 this writes "2", but the badge is hidden.
        _NotificationCounterText.Text = count == 1 ? "1" : "2";
        (Word.Text, Word.Color) = isWheelFree ? ("COLLECT", Waiting) : ("CITY", Rgba.White);
    }
}
