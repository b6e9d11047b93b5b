/*
 * Builds the testers' screen: a card with two calendar rows and the spin controls, and a button
 * beside it that opens from the root. AddCalendar makes one row and returns its four controls as a
 * named tuple, which Build spreads over the matching fields of one DebugMenu script.
 */
using Velmarin.Game.SlotEngine;

namespace Velmarin.Content;

/// <summary>The testers' menu at the left edge.</summary>
public static class DebugMenuTemplate
{
    public static SceneObject Build()
    {
        var root = Boxes.NewScreen("DebugMenu");
        root.Get<SortGroup>()!.Order = 400; // above every popup, below adverts
        var panel = root.AddCard("Menu", Canvas.At(270, 420), new(464, 520));
        // Rows are placed from the card's middle with y upward: 198 puts this one at canvas y 420
        // - 198 = 222, and 46 puts the next at 374.
        var live = AddCalendar(panel, "LIVE EVENT", 198);
        var mini = AddCalendar(panel, "MINI EVENT", 46);
        panel.AddText("SPIN", TextStyles.Caption, 18, new(0, -74));
        // The Debug button hangs on the root and not on the card, so hiding the card leaves it in
        // place.
        root.Add(new DebugMenu
        {
            m_DebugButton = root.AddRoundButton("Debug", "icons/tester-console", ButtonColor.Blue, Canvas.At(28, 140)),
            m_DebugMenu = panel,
            m_LiveOpsLeft = live.Previous,
            m_LiveOpsRight = live.Next,
            m_DurationInput = live.Minutes,
            m_DurationSet = live.Set,
            m_EventsPrevious = mini.Previous,
            m_EventsNext = mini.Next,
            m_EventsDurationInput = mini.Minutes,
            m_EventsDurationSet = mini.Set,
            m_MultiplierValue = panel.AddInput("Bets", "Win in bets", new(-92, -116), 220),
            m_MultiplierButton = panel.AddButton("Win", "WIN", ButtonColor.Blue, new(118, -116), new(180, 56)),
            m_FeatureButton = panel.AddButton("Feature", "FEATURE", ButtonColor.Blue, new(0, -190), new(404, 58)),
        });
        return root;
    }

    private static (Button Previous, Button Next, InputField Minutes, Button Set) AddCalendar(SceneObject panel, string title, float y)
    {
        // The row's controls are placed from this box, so y alone moves the whole row.
        var box = panel.AddBox(title, new(0, y), default);
        box.AddText(title, TextStyles.Caption, 18, new(0, 28));
        return (
            box.AddRoundButton("Previous", "icons/arrow-left-glyph", ButtonColor.Violet, new(-180, -16)),
            box.AddRoundButton("Next", "icons/arrow-right-glyph", ButtonColor.Violet, new(-128, -16)),
            box.AddInput("Minutes", "Minutes", new(-8, -16), 170),
            box.AddButton("Set", "SET", ButtonColor.Blue, new(144, -16), new(120, 56)));
    }
}
