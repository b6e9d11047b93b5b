/*
 * Runs tester commands as typed lines and checks their effect on profile, buildings and timers.
 * The local Run splits a line into key and parameter, and the key picks the function whose answer
 * it returns. Definitions, timers and city must be set up before the first command.
 */
using Velmarin.Later.SystemPopups;
using Velmarin.Rules.Balance;
using Velmarin.Rules.City;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;

namespace Velmarin.Later.Tests.SystemPopups;

public sealed class TesterCommandTests
{
    [Fact]
    public void Commands_change_the_player_and_his_timers()
    {
        using var driver = new Driver();
        AllDefinitions.Init();
        var profile = PlayerProfile.Current;
        TimeManager.Init(profile.TimeManagerState, null);
        TimeManager.Instance.CreateTimer("bonus", 100);
        BuildingFactory.Init(StartingCity.DEFAULT_CITY);

        Assert.Equal("Set Level 15", Run("setlevel 15"));
        Assert.Contains(BuildingFactory.AllAvaibaleSpending, info => info._Id == "BuildingSheriff");
        Run("setcoins 500");
        // Raises the coins as well: 500 + 70 gives the 570 below, while ExtraCurrency1 ends at 70.
        Run("setcurrencies 70");
        Run("addtime 40");
        Assert.Equal((15, 570, 70), (profile.PlayerLevel, profile.SoftCurrency, profile.ExtraCurrency1));
        // 100 seconds less the 40 skipped, with a second of tolerance.
        Assert.Equal(60, TimeManager.Instance.GetTimerInfoExpireteTimeFormatFloat("bonus"), 1.0);
        Assert.Equal("Success! Debug mode = True", Run("setdebug"));

        static string Run(string line) => TesterCommands.All[TesterCommands.GetKey(line)](TesterCommands.GetParameter(line));
    }
}
