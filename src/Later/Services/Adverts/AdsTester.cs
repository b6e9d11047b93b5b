/*
 * Draws the testers' overlay and holds the timings of placeholder adverts, which the dummy card
 * reads. The frame calls Draw while its DebugGui setting is on, and a button's result tells in the
 * same call whether it was pressed, so drawing and handling go together. The first four cells act
 * on the whole frame, and the rest stand for one active unit each. The overlay's only state of its
 * own is whether it is unfolded.
 */
using Velmarin.Game.Services;
using Velmarin.Rules.Balance;

namespace Velmarin.Later.Services;

/// <summary>Shows testers the advert frame at work: a button for each unit, coloured by its state.</summary>
public sealed class AdsTester(AdsFrame controller)
{
    // Placeholder adverts, in seconds.
    public const float INTEREST_DURATION = 2;
    public const float REWARDED_DURATION = 4;
    public const float BANNER_DURATION = 30;
    public const float LOAD_TIME_MIN = 0;
    public const float LOAD_TIME_MAX = 8;
    public const float LOAD_SUCC_PROBABILITY = 0.7f;

    private const float ButtonWidth = Screen.Width * 0.3f;
    private const float ButtonHeight = Screen.Height * 0.05f;
    private const float Edge = 10;

    private static readonly Rgba Grey = new(0.35f, 0.35f, 0.4f, 0.9f);
    private static readonly Rgba Green = new(0.1f, 0.5f, 0.15f, 0.9f);
    private static readonly Rgba Yellow = new(0.6f, 0.5f, 0.05f, 0.9f);
    private static readonly Rgba Red = new(0.6f, 0.12f, 0.12f, 0.9f);

    private bool ShowGui;

    /// <summary>
    /// Both banner types fall to the last case.
    /// </summary>
    public static float GetDuration(EAdType type) => type switch
    {
        EAdType.Rewarded => REWARDED_DURATION,
        EAdType.Intersticial => INTEREST_DURATION,
        _ => BANNER_DURATION,
    };

    public void Draw(DebugGui gui)
    {
        gui.TextSize = Screen.Width / 40;
        // Drawn before the check below, so that a folded overlay can be opened again.
        if (gui.Button(new(Edge, Edge, ButtonHeight, ButtonHeight), ShowGui ? "^" : "v"))
            ShowGui = !ShowGui;
        if (!ShowGui)
            return;

        // Buttons that do nothing: their plates make the numbers readable.
        var helpers = controller.Helpers;
        var elapsed = helpers.SafeZoneElapsed(AdsFrame.SAFE_ZONE_TIMER_ID);
        gui.Button(new(ButtonHeight + Edge + 5, Edge, ButtonWidth + 30, ButtonHeight), $"NextReload: {controller.TimerRemaining():0.0} ({controller.ReloadInterval:0})");
        gui.Button(new(ButtonWidth + ButtonHeight + Edge + 40, Edge, ButtonWidth + 30, ButtonHeight), $"SafeZone: {elapsed:0.0} {ReadySafeZones()}");

        // Loads nothing itself: it moves the next round to one second from now. It works while
        // grey too, when the units aren't all set up yet.
        if (gui.Button(Place(0), "Invoke Reload", controller.IsInitialized ? Green : Grey))
            controller.ResetTimer(1);
        if (gui.Button(Place(1), "Show Intersticial", Grey))
            AdsController.ShowIntersticial(AdsController.ZONE_EXITGAME);
        if (gui.Button(Place(2), "Show Rewarded", Grey))
            AdsController.ShowRewarded(() => helpers.DebugMessage("MY CALLBACK HIT"));
        if (gui.Button(Place(3), controller.BannerUsed ? "Hide Banner" : "Show Banner", controller.BannerUsed ? Green : Grey))
            controller.SwitchBanner();
        for (var i = 0; i < controller.ActiveUnits.Count; i++)
        {
            var unit = controller.ActiveUnits[i];
            // Calls the unit directly, so the gate and quiet time that the frame's own Show tests
            // don't apply. A null placement reaches the events as an empty string. Cells 0 to 3
            // are taken, hence the offset of 4.
            if (gui.Button(Place(i + 4), NameOf(unit.Settings), ColorOf(unit)))
                unit.Show(unit.Settings.Kind == EAdType.Intersticial ? AdsController.ZONE_EXITGAME : null);
        }
    }

    /// <summary>A stroke for each placement that may show adverts again.</summary>
    public string ReadySafeZones()
    {
        var elapsed = controller.Helpers.SafeZoneElapsed(AdsFrame.SAFE_ZONE_TIMER_ID);
        // With quiet times listed as 70, 30 and 15, and 40 seconds elapsed, this gives "[ ||]".
        return $"[{string.Concat(controller.Config.SafeZones.Values.Select(seconds => elapsed > seconds ? '|' : ' '))}]";
    }

    // Down the screen, then on in the next column.
    private static RectF Place(int index)
    {
        // Four rows fewer than fit the screen. With 16 rows, index 17 falls in column 1, row 1,
        // and is drawn 3 button heights down because the top two stay free.
        const int Rows = (int)(Screen.Height / ButtonHeight) - 4;
        return new(ButtonWidth * (index / Rows) + Edge, ButtonHeight * (index % Rows + 2), ButtonWidth, ButtonHeight);
    }

    private static string NameOf(AdUnitSettings unit) =>
        $"{unit.Priority} {unit.NetworkType} {$"{unit.Kind}"[0]} {(unit.Id.Length == 0 ? "dummy" : unit.Id[Math.Max(0, unit.Id.Length - 4)..])}";

    private Rgba ColorOf(AdUnit unit)
    {
        if (unit.IsLoaded || unit.IsVisible)
            return Green;
        // Yellow marks the priority whose turn it is to load, red the units that wait behind or
        // were passed over.
        return unit.Settings.Priority == controller.CurrentIndex(unit.Settings.Kind) ? Yellow : Red;
    }
}
