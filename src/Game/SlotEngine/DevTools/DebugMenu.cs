/*
 * Gives testers a panel that drives the live-ops service, the game event service and the
 * developer's switches of the open machine. Init registers Make, which waits until debug mode goes
 * on, stops listening and loads the prefab. From then on the created component follows the same
 * signal to show or hide its button. Typed values pass through ReadHours or ReadNumber, and on
 * null the handlers change nothing.
 */
using System.Globalization;
using Velmarin.Game.Foundation;
using Velmarin.Game.Screens;
using Velmarin.Rules.Events;
using Velmarin.Rules.Player;

namespace Velmarin.Game.SlotEngine;

/// <summary>
/// For testers: moves the calendars of events on and asks for a spin's outcome. It is made when debug mode is switched on,
/// which no player can do.
/// </summary>
public sealed class DebugMenu : Component
{
    public const string Path = "Prefabs/DebugMenu";

    /// <summary>
    /// Whether the panel is open. It is assigned together with m_DebugMenu.Active, so that the two
    /// stay equal.
    /// </summary>
    private bool m_Enabled;

    /// <summary>Opens and closes the menu.</summary>
    public required Button m_DebugButton { get; init; }
    public required SceneObject m_DebugMenu { get; init; }

    // Lengths are given in minutes; an empty field brings the events' own back.
    public required Button m_LiveOpsLeft { get; init; }
    public required Button m_LiveOpsRight { get; init; }
    public required InputField m_DurationInput { get; init; }
    public required Button m_DurationSet { get; init; }
    public required Button m_EventsPrevious { get; init; }
    public required Button m_EventsNext { get; init; }
    public required InputField m_EventsDurationInput { get; init; }
    public required Button m_EventsDurationSet { get; init; }

    /// <summary>In bets.</summary>
    public required InputField m_MultiplierValue { get; init; }
    public required Button m_MultiplierButton { get; init; }
    public required Button m_FeatureButton { get; init; }

    private static GameEventService Events => GameEventService.Instance!;
    private static LiveOpsService LiveOps => LiveOpsService.Instance;

    public static void Init() => GameModel.Instance.DEBUG_MODE_CHANGE.Add(Make);

    protected override void HandleCreated()
    {
        base.HandleCreated();
        m_DebugButton.Clicked.Add(OnDebugButtonClicked);
        m_LiveOpsLeft.Clicked.Add(() => LiveOps.PreviousDebugEvent());
        m_LiveOpsRight.Clicked.Add(() => LiveOps.NextDebugEvent());
        m_DurationSet.Clicked.Add(OnDurationSet);
        m_EventsPrevious.Clicked.Add(() => Events.Debug_PreviousEvent());
        m_EventsNext.Clicked.Add(() => Events.Debug_NextEvent());
        m_EventsDurationSet.Clicked.Add(OnEventDurationSet);
        m_MultiplierButton.Clicked.Add(OnMultiplierClicked);
        m_FeatureButton.Clicked.Add(() => LevelEngineBoss.Instance?.ZadelFeatureHru());
        GameModel.Instance.DEBUG_MODE_CHANGE.Add(OnDebugChanged);
    }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        // Each enabling starts with a closed panel. The mode is then read directly, because the
        // signal reports only changes and this menu is itself loaded during one.
        m_DebugMenu.Active = m_Enabled = false;
        OnDebugChanged(GameModel.Instance.IsDebugMode());
    }

    protected override void HandleDestroyed()
    {
        // The signal belongs to GameModel and not to this menu: a handler left there would be
        // called on a destroyed component.
        GameModel.Instance.DEBUG_MODE_CHANGE.Remove(OnDebugChanged);
        base.HandleDestroyed();
    }

    private static void Make(bool isDebug)
    {
        if (!isDebug)
            return;
        // Removed before loading, so that switching debug mode off and on again doesn't make a
        // second menu.
        GameModel.Instance.DEBUG_MODE_CHANGE.Remove(Make);
        LoadResourcesCache.Instance.LoadAndInit(Path, ScreenHolder.Instance.Object.Parent);
    }

    /// <summary>
    /// Turns minutes into hours: "90" gives 1.5. An empty field gives 0, which is a valid answer,
    /// while null means unusable text.
    /// </summary>
    private static float? ReadHours(InputField input, string what)
    {
        if (input.Text.Length == 0)
            return 0;
        if (ReadNumber(input, what) is { } minutes)
            return minutes / 60;
        return null;
    }

    private static float? ReadNumber(InputField input, string what)
    {
        // The invariant culture makes the point the decimal mark on every device. Parsing alone
        // would let "NaN" or "Infinity" through, hence the check for finite numbers.
        if (float.TryParse(input.Text, CultureInfo.InvariantCulture, out var number) && float.IsFinite(number) && number >= 0)
            return number;
        World.Current.Log.Error($"{what} - Invalid input = {input.Text}");
        return null;
    }

    private void OnDebugChanged(bool isDebug)
    {
        m_DebugButton.Object.Active = isDebug;
        // The &= can only close: leaving debug mode shuts an open panel, entering it never opens
        // one.
        m_DebugMenu.Active = m_Enabled &= isDebug;
    }

    private void OnDebugButtonClicked() => m_DebugMenu.Active = m_Enabled = !m_Enabled;

    private void OnDurationSet()
    {
        if (ReadHours(m_DurationInput, "LIVEOPS Debug duration") is not { } hours)
            return;
        // Stored first, so that the choice below already finds the new duration.
        LiveOps.DebugDuration = hours;
        LiveOps.ChooseEvent();
    }

    private void OnEventDurationSet()
    {
        if (ReadHours(m_EventsDurationInput, "Events Debug duration") is { } hours)
            Events.Debug_SetDuration(hours);
    }

    private void OnMultiplierClicked()
    {
        if (LevelEngineBoss.Instance is not { } boss || ReadNumber(m_MultiplierValue, "Slot: multiplier") is not { } multiplier)
            return;
        // Must be set before the call: ZadelNasobok raises its flag only while it presses the spin
        // button. A field of "2.5" asks for a win of 2.5 bets.
        boss._testNasobok = multiplier;
        boss.ZadelNasobok();
    }
}
