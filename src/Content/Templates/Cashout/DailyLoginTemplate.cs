/*
 * Builds the popup with the sign-in days above and the rewards for time in the game below. Build
 * makes one tile per day and one clock per online step, with the counts taken from the rules, and
 * hands both arrays to DailyLogin in their order. The hourly reward is a row with a component of
 * its own and isn't passed to DailyLogin.
 */
using Velmarin.Game.Cashout;
using Velmarin.Game.TopBar;
using Velmarin.Rules.Cashout;

namespace Velmarin.Content;

/// <summary>The week's tiles, and the clocks of the time in the game.</summary>
internal static class DailyLoginTemplate
{
    /// <summary>
    /// One picture for each day but the last, which has its own background instead. More sign-in
    /// days need more entries, or AddDay runs past the end.
    /// </summary>
    private static readonly string[] Pictures = ["coin", "coin-stack", "gift", "coin-pile", "gem", "mystery-box"];

    public static SceneObject Build()
    {
        var popup = Boxes.NewScreen("DailyLogin");
        var panel = popup.AddPanel("DAILY REWARDS", 850, new(0, -25));
        var days = new DailyItem[SignInDays.Count];
        for (var day = 0; day < days.Length; day++)
            days[day] = AddDay(panel, day);

        var sign = panel.AddButton("Sign", "SIGN IN", ButtonColor.Green, new(0, 46), new(Panels.Inner, 74));
        panel.AddText("TIME IN THE GAME", TextStyles.Caption, 20, new(0, -19));
        var field = panel.AddBox("Online", new(0, -104), new(Panels.Inner, 136));
        field.FillWith("ui/row");
        // The bar is 309 long, three steps of 103, so it runs from the middle of the first clock
        // at -154.5 to where a fourth stands at 154.5. It is added before the clocks, which lie
        // over it.
        var bar = field.AddBar("Progress", new(0, 12), new(309, 26), "gold");
        var clocks = new OnlineItem[OnlineTime.Tiles];
        for (var i = 0; i < clocks.Length; i++)
            clocks[i] = AddClock(field, i);

        // The label of this button is also the countdown that DailyLogin receives.
        var claim = panel.AddButton("Claim", "CLAIM", ButtonColor.Green, new(0, -218), new(Panels.Inner, 62));
        claim.TakesKeys = false;
        AddHourReward(panel);
        panel.AddDemonstration(new(0, -374));
        popup.Add(new DailyLogin
        {
            Panel = panel,
            CloseButton = panel.AddCloseButton(),
            BtnSign = sign,
            BtnClaim = claim,
            DayItems = days,
            OnlineItems = clocks,
            Progress = bar,
            OnlineCountdown = claim.Text(),
        });
        return popup;
    }

    private static DailyItem AddDay(SceneObject panel, int day)
    {
        var isLast = day == SignInDays.Count - 1;
        // Four tiles to a row, 101 apart: day 0 stands at -151.5, day 3 at 151.5, and day 4 starts
        // the second row at -151.5 again. The last tile is centred at 101, midway between the
        // third and fourth columns, as it takes the room of both.
        var at = new Vector2(isLast ? 101 : -151.5f + day % 4 * 101, day < 4 ? 283 : 155);
        var kind = isLast ? "rewards/day-7" : "rewards/day";
        var sprites = World.Current.Resources;
        var tile = panel.AddBox($"Day{day + 1}", at, default);
        var background = tile.AddImage($"{kind}-future");
        if (!isLast)
            tile.AddImage("icons/" + Pictures[day], new(0, 0), new(58));
        tile.AddText($"DAY {day + 1}", TextStyles.White, 16, new(0, 43), new(84, 24));
        // The stars become a child of this text, so switching StarEffect on or off takes both
        // along. Their offset of 44 cancels the text's -44 and puts them at the tile's centre.
        var today = tile.AddText("TODAY", TextStyles.White, 15, new(0, -44), new(84, 24)).Object;
        if (!isLast)
            Effects.Twinkles(today.AddBox("Star", new(0, 44), default), new(70, 70), 2);
        var tick = tile.AddImage("rewards/track-done", new(isLast ? 88 : 39, 44), new(36)).Object;
        return tile.Add(new DailyItem
        {
            Background = background,
            DoneSprite = sprites.Sprite($"{kind}-done"),
            ActiveSprite = sprites.Sprite($"{kind}-today"),
            NotyetSprite = sprites.Sprite($"{kind}-future"),
            StarEffect = today,
            Tick = tick,
        });
    }

    private static void AddHourReward(SceneObject panel)
    {
        var row = panel.AddBox("HourReward", new(0, -300), new(Panels.Inner, 66));
        row.FillWith("ui/row");
        // Added before the coins at the same spot, so the glow lies behind them.
        var glow = row.AddBox("Ready", new(-160, 0), default);
        Effects.Glow(glow, Rgba.Hex("#FFC62E"), 0.42f, 0.6f, 1);
        row.AddImage("icons/coin-stack", new(-160, 0), new(54));
        row.AddText($"{QelDataManager.COINS_REWARD:N0}", TextStyles.Gold, 26, new(-62, 12), new(130, 32));
        var time = row.AddText("", TextStyles.White, 17, new(-62, -15), new(130, 22));
        var button = row.AddButton("Collect", "COLLECT", ButtonColor.Green, new(102, 0), new(176, 50));
        button.TakesKeys = false;
        row.Add(new QelHourReward { _txtTime = time, _checkReward = glow, _button = button });
    }

    private static OnlineItem AddClock(SceneObject field, int index)
    {
        var clock = field.AddBox($"Time{index + 1}", new(-154.5f + index * 103, 12), default);
        var glow = clock.AddBox("Ready", default, default);
        Effects.Glow(glow, Rgba.Hex("#FFC62E"), 0.62f, 0.6f, 1);
        // Pictures are numbered from 1, so each clock up to OnlineTime.Tiles needs its own
        // "rewards/time-" picture.
        clock.AddImage($"rewards/time-{index + 1}", new(0, 3), new(88));
        var tick = clock.AddImage("rewards/track-done", new(26, -22), new(42)).Object;
        return clock.Add(new OnlineItem { Text = clock.AddText("", TextStyles.White, 16, new(0, -56), new(96, 24)), Effect = glow, Check = tick });
    }
}
