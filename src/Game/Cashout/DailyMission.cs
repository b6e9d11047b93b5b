/*
 * Shows the tasks of one chosen day and leads to the reward for completing them all. The field day
 * decides what is drawn: Open, the tabs and a restore set it, and Refresh redraws the page from it
 * and from MissionDays. Withdraw makes sure there is an account before AskReward turns to the
 * controller.
 */
using Velmarin.Game.Sounds;
using Velmarin.Rules.Cashout;
using Velmarin.Rules.Player;

namespace Velmarin.Game.Cashout;

/// <summary>The tasks of the first three days. A day that was missed comes back for an advert.</summary>
public sealed class DailyMission : CashoutPopup
{
    public const string Path = "Prefabs/Cashout/DailyMission";

    /// <summary>
    /// Counts from 1, while the tabs are indexed from 0; hence the day - 1 in Refresh and the i + 1
    /// in HandleCreated.
    /// </summary>
    private int day = 1;

    /// <summary>One for each day.</summary>
    public required Toggle[] ListTabButtons { get; init; }

    /// <summary>Level, wins and piggy banks.</summary>
    public required MissionTask[] Tasks { get; init; }

    /// <summary>In front of the tasks while a day is missed.</summary>
    public required SceneObject RestoreUI { get; init; }
    public required Button BtnRestore { get; init; }
    public required Button WithdrawBtn { get; init; }
    public required Label WithdrawText { get; init; }
    public required SceneObject DoneText { get; init; }
    public required Label ReminderText { get; init; }

    /// <summary>News that are made up; the page says so.</summary>
    public static string MakeReminder()
    {
        var random = World.Current.EffectRandom;
        // Only the first word of the name is used. Minutes start at 10, so they have two digits
        // without padding.
        return $"{AINamesGenerator.GetRandomName().Split(' ')[0]} cashouts 1000$ at {random.Int(0, 23)}:{random.Int(10, 59)}";
    }

    public override void Refresh()
    {
        for (var i = 0; i < ListTabButtons.Length; i++)
        {
            // The index of a tab equals the number of the day before it: tab 1, the second day,
            // opens once day 1 is completed. The first is open from the start.
            ListTabButtons[i].Interactable = i == 0 || MissionDays.IsCompleted(i);
            ListTabButtons[i].On = i == day - 1;
        }

        // A level is reached or not, so it is shown as 0/1 or 1/1 instead of a running count.
        Tasks[0].Show($"REACH LEVEL {MissionDays.LevelNeeded(day)}", MissionDays.IsLevelReached(day) ? 1 : 0, 1);
        Tasks[1].Show(day switch { 1 => "BIG WINS", 2 => "HUGE WINS", _ => "MEGA WINS" }, MissionDays.Wins(day), MissionDays.WinsNeeded);
        Tasks[2].Show("BREAK PIGGY BANKS", MissionDays.Piggies(day), MissionDays.PiggiesNeeded(day));
        RestoreUI.Active = MissionDays.IsMissed;
        DoneText.Active = MissionDays.IsWithdrawn;
        WithdrawBtn.Interactable = MissionDays.AreAllCompleted && !MissionDays.IsWithdrawn;
        WithdrawText.Text = MissionDays.IsWithdrawn ? "0" : "COLLECT REWARD"; // nothing is left to collect
    }

    internal override void Open()
    {
        // Set before base.Open, which calls Refresh and would otherwise draw the day chosen last
        // time.
        day = MissionDays.GetPiggyValue();
        ReminderText.Text = MakeReminder();
        base.Open();
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        BtnRestore.OnClick(this, Restore);
        WithdrawBtn.OnClick(this, Withdraw);
        for (var i = 0; i < ListTabButtons.Length; i++)
        {
            // A copy for each pass: handlers that captured i itself would all see its final value
            // and choose the same wrong day.
            var chosen = i + 1;
            ListTabButtons[i].Changed.Add(_ => SwitchTab(chosen));
        }
    }

    private void SwitchTab(int chosen)
    {
        QelSoundController.PlayButtonSound();
        day = chosen;
        Refresh();
    }

    // Without an advert it comes back for nothing.
    private void Restore()
    {
        if (!Controller.ShowRewardAd(RestoreMission, Refresh))
            RestoreMission();
    }

    private void RestoreMission()
    {
        MissionDays.RestoreMission();
        // Read again, as in Open, so that the page follows the day MissionDays gives after the
        // restore.
        day = MissionDays.GetPiggyValue();
        Refresh();
    }

    private void Withdraw()
    {
        if (CashoutCurrency.PayPal.HasAccount)
            AskReward();
        else
            Controller.ShowPayPalAccount(CashoutCurrency.PayPal, AskReward);
    }

    private void AskReward()
    {
        // Withdraw is handed over and not called here, so nothing is marked as withdrawn unless
        // the controller runs it.
        Controller.PaypalReward("FixTaskPP", MissionDays.Withdraw);
        // The sound plays only while this panel still shows; if another has taken its place, the
        // player is left alone.
        if (Controller.Layer?.Current == this && !MissionDays.IsWithdrawn)
            SoundModelNew.Instance?.Play(UiSounds.Refused); // nothing this time
    }
}

/// <summary>A task with what is done of it.</summary>
public sealed class MissionTask : Component
{
    public required Label Text { get; init; }
    public required Label ProgressText { get; init; }
    public required ImageGraphic Progress { get; init; }
    public required SceneObject Check { get; init; }

    public void Show(string text, int done, int needed)
    {
        // Capped, so 7 done of 5 shows 5/5 with a full bar, and the equality test for the tick
        // holds. The bar divides by needed, which must be above zero.
        done = Math.Min(done, needed);
        (Text.Text, ProgressText.Text) = (text, $"{done}/{needed}");
        Progress.FillAmount = done / (float)needed;
        Check.Active = done == needed;
    }
}
