/*
 * Plays random sequences of coin, currency, piggy and offer operations on a fresh game and checks
 * the same rules after each step. CsCheck draws up to 40 pairs of an operation and a number of
 * frames, run in order. Two listeners keep separate books from the signals alone, and these must
 * match the profile each time. At the end, level and rewards are worked out again from the total
 * experience.
 */
using CsCheck;
using Velmarin.Rules.Wallet;
using static Velmarin.Rules.Tests.Wallet.EconomyRun;

namespace Velmarin.Rules.Tests.Wallet;

public sealed class EconomyPropertyTests
{
    /// <summary>
    /// Each operation reads the profile only when it is called, so it can be drawn before a run
    /// exists.
    /// </summary>
    private static readonly Gen<Action> Operation = Gen.OneOf<Action>(
        Gen.Long[0, 300_000].Select<long, Action>(bet => () => Spin(bet)),
        Gen.Long[-1_000_000, 1_000_000].Select<long, Action>(coins => () => ProfileHelper.AddSoftCurrency(coins)),
        Gen.Select(Gen.Int[0, 3], Gen.Long[-5_000, 5_000]).Select<(int Id, long Change), Action>(x => () => ProfileHelper.AddCurrencyById(x.Id, x.Change)),
        Gen.Const<Action>(() => ProfileHelper.AddSoftCurrency(ProfileHelper.TakeLevelUpReward())),
        Gen.Const<Action>(() => PiggyBankHelper.BreakPiggy(PiggyBankHelper.GetCreditsInPiggy(isPurchase: true))),
        Gen.Const<Action>(ProfileHelper.AddImpressionBuySomething),
        Gen.Const<Action>(() => ProfileHelper.ReportOpenSlot("SlotDefBooks")));

    /// <summary>Whatever happens: no coin comes or goes untold, each change marks the profile, and a second later it is stored.</summary>
    [Fact]
    public void Balances_version_and_stored_profile_agree() => Gen.Select(Operation, Gen.Int[0, 70]).Array[1, 40].Sample(
        steps =>
        {
            using var run = new EconomyRun();
            var (coins, spent, best, rewards) = (Profile.SoftCurrency, 0L, Profile.CreditBestDealMaxAchieved, 0L);
            ProfileHelper.SIGNAL_LEVEL_UP.Add(info => rewards += info.LevelUpReward);
            ProfileHelper.SIGNAL_SOFTCURRENCY_BALANCE_CHANGED.Add((change, _, _, _) =>
            {
                coins += change;
                spent += Math.Max(0, -change);
                best = Math.Max(best, coins);
            });
            foreach (var (operation, frames) in steps)
            {
                var version = Profile.Version;
                operation();
                // Must hold even for an operation that moves nothing, such as a bet of 0.
                Assert.True(Profile.Version > version);
                Assert.Equal((coins, spent, best), (Profile.SoftCurrency, Profile.SoftCurrencySpent, Profile.CreditBestDealMaxAchieved));
                Assert.InRange(Profile.ExpCurLevel, 0, ProfileHelper.GetExperienceNeedForNextLevel(Profile.PlayerLevel) - 1);
                run.Driver.Run(frames);
                // Shorter waits may end before the profile is stored, so nothing is checked after
                // them.
                if (frames > 61)
                    Assert.Equal(SavedJson.Write(Profile), World.Current.Storage.Settings.Text("UserProfileVo"));
            }

            // Levels gained in many small steps must come out as if all the experience had arrived
            // at once at level 1.
            var gained = ProfileHelper.GetExperienceInfo(1, Profile.ExpTotal);
            Assert.Equal((Profile.PlayerLevel, rewards), (gained._MaxLevel, gained._RewardFromLevelUps));
        },
        iter: 200);
}
