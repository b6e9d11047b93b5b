/*
 * Builds the daily mission popup: a panel with three day tabs, a column of task rows, a reward
 * button, a news line and a card for a missed day. Build lays these out, leaving the composite
 * parts to AddTask and AddRestore, and passes the references to a DailyMission component on the
 * popup. Task, progress and reminder labels start empty and are handed over to be filled.
 */
using Velmarin.Game.Cashout;

namespace Velmarin.Content;

/// <summary>Three days with three tasks each.</summary>
internal static class DailyMissionTemplate
{
    /// <summary>
    /// The length sets the number of task rows, and each entry goes into the row's name and its
    /// picture path: "piggy" gives Task-piggy and rewards/mission-piggy.
    /// </summary>
    private static readonly string[] Pictures = ["level", "big-win", "piggy"];

    public static SceneObject Build()
    {
        var popup = Boxes.NewScreen("DailyMission");
        var panel = popup.AddPanel("3 DAY MISSIONS", 800, new(0, -9));
        var tabs = new Toggle[3];
        // The tabs stand at x -136, 0 and 136, and just the first starts switched on.
        for (var day = 0; day < tabs.Length; day++)
            tabs[day] = panel.AddTab($"Day{day + 1}", $"DAY {day + 1}", new(-136 + day * 136, 302), new(128, 48), on: day == 0);

        var tasks = new MissionTask[Pictures.Length];
        // Rows step down from y 202 to 76 and -50; at 118 high in steps of 126, they leave gaps of
        // 8.
        for (var i = 0; i < tasks.Length; i++)
            tasks[i] = AddTask(panel, Pictures[i], new(0, 202 - i * 126));

        var withdraw = panel.AddButton("Withdraw", "COLLECT REWARD", ButtonColor.Green, new(0, -192), new(Panels.Inner, 74));
        var done = panel.AddText("All done, your reward is collected!", TextStyles.Green, 22, new(0, -131), new(Panels.Inner, 30)).Object;
        var news = panel.AddBox("News", new(0, -272), new(Panels.Inner, 52));
        news.FillWith("rewards/ticker");
        var reminder = news.AddText("", TextStyles.White, 18, new(22, 0), new(Panels.Inner - 84, 28));
        panel.AddDemonstration(new(0, -340));

        // The card is 392 high around y 64 and so shares its area with the task rows; it is
        // returned as an object so that it can be shown or hidden apart from them.
        var (restore, button) = AddRestore(panel);
        popup.Add(new DailyMission
        {
            Panel = panel,
            CloseButton = panel.AddCloseButton(),
            ListTabButtons = tabs,
            Tasks = tasks,
            RestoreUI = restore,
            BtnRestore = button,
            WithdrawBtn = withdraw,
            WithdrawText = withdraw.Text(),
            DoneText = done,
            ReminderText = reminder,
        });
        return popup;
    }

    private static MissionTask AddTask(SceneObject panel, string picture, Vector2 at)
    {
        var row = panel.AddBox($"Task-{picture}", at, new(Panels.Inner, 118));
        row.FillWith("ui/row");
        row.AddImage($"rewards/mission-{picture}", new(-146, 0), new(86, 113));
        var text = row.AddText("", TextStyles.White, 24, new(46, 24), new(208, 34)); // beside the check
        var fill = row.AddBar("Progress", new(46, -20), new(256, 36), "green");
        var count = row.AddText("", TextStyles.White, 19, new(46, -19));
        var check = row.AddImage("rewards/track-done", new(180, 40), new(54)).Object;
        return row.Add(new MissionTask { Text = text, Progress = fill, ProgressText = count, Check = check });
    }

    private static (SceneObject Card, Button Button) AddRestore(SceneObject panel)
    {
        var card = panel.AddCard("Restore", new(0, 64), new(Panels.Inner, 392));
        card.AddImage("icons/calendar", new(0, 94), new(130));
        card.AddText("You missed a day!", TextStyles.Cream, 32, new(0, 0), new(350, 44));
        card.AddParagraph("Watch a short video, and the day's tasks start over today.", 20, new(0, -50), new(340, 60));
        return (card, card.AddButton("RestoreDay", "BRING IT BACK", ButtonColor.Green, new(0, -130), new(340, 68), "icons/advert-clapper"));
    }
}
