/*
 * Plays scripted spins against SpinBook and compares the player's coins with what each point of
 * the spin should leave. A script is an array of steps, and its coin array holds the balance
 * expected after each one. The scripts are cut off by ending the run, by stopping between two
 * writes or by closing the book early. Further tests cover a failing listener and wins that are
 * held down. Runs on one folder follow each other like starts of the game.
 */
using Velmarin.Rules.Player;
using Velmarin.Rules.Slots;
using Velmarin.Rules.Tests.Wallet;
using Velmarin.Rules.Wallet;

namespace Velmarin.Rules.Tests.Slots;

/// <summary>A player with 10,000 coins plays one spin for 100.</summary>
public sealed class SpinBookTests : IDisposable
{
    private const string Slot = "SlotDefBooks";

    /// <summary>
    /// A kill after Charge gives 10,000, as the bet comes back. Once Expect names the 400, the next
    /// start has 9,900 + 400 = 10,300, and counting, paying and closing don't change that sum.
    /// </summary>
    private static readonly Action<SpinBook>[] Collected =
        [book => book.Charge(100), book => book.Expect(400), book => book.Count(400, 4), book => book.Pay(), End];

    /// <summary>
    /// Gamble replaces the win instead of adding to it: 9,900 + 800 = 10,700, then 9,900 after the
    /// loss. The bet doesn't come back then, since a win was already known.
    /// </summary>
    private static readonly Action<SpinBook>[] Gambled =
        [book => book.Charge(100), book => book.Count(400, 4), book => book.Gamble(800), book => book.Gamble(0), book => book.Pay(), End];

    /// <summary>
    /// Raise sets the win to 500 and doesn't add 500 to it: 9,900 + 500 = 10,400.
    /// </summary>
    private static readonly Action<SpinBook>[] Raised =
        [book => book.Charge(100), book => book.Count(400, 4), book => book.Raise(500), book => book.Pay(), End];

    /// <summary>Two free spins are decided at the start: one pays 300 on lines, one 700 by the feature.</summary>
    private static readonly Action<SpinBook>[] Feature =
    [
        book => book.Charge(100),
        book => book.Count(200, 2),
        book => book.Promise(1_000),
        book =>
        {
            // Promise replaces the former promise, while Expect comes on top: 200 + 1,000 becomes
            // 200 + 700 + 300, so the balance stays at 11,100. If the 300 weren't named in the
            // same step, a kill would lose them.
            book.Promise(700);
            book.Expect(300);
        },
        book => book.Count(300, 3),
        book =>
        {
            book.Promise(0);
            book.Count(700, 7);
        },
        book => book.Pay(),
        End,
    ];

    /// <summary>
    /// The bet is 0, so the win comes on top of the full 10,000. The spin stays owed until its win
    /// is known.
    /// </summary>
    private static readonly Action<SpinBook>[] Owed =
        [book => book.UseOwedSpin(Slot), book => book.Charge(0), book => book.Expect(400), book => book.Count(400, 4), book => book.Pay(), End];

    private readonly TestFolder folder = new();

    public static TheoryData<Action<SpinBook>[], long[]> Spins => new()
    {
        { Collected, [10_000, 10_300, 10_300, 10_300, 10_300] },
        { Gambled, [10_000, 10_300, 10_700, 9_900, 9_900, 9_900] },
        { Raised, [10_000, 10_300, 10_400, 10_400, 10_400] },
        { Feature, [10_000, 10_100, 11_100, 11_100, 11_100, 11_100, 11_100, 11_100] },
        { Owed, [10_000, 10_000, 10_400, 10_400, 10_400, 10_400] },
    };

    public void Dispose() => folder.Dispose();

    /// <summary>Before a win is known the bet comes back; from then on the next start pays all of it, and never again.</summary>
    [Theory]
    [MemberData(nameof(Spins), DisableDiscoveryEnumeration = true)]
    public void A_kill_after_any_step_costs_nothing_and_pays_nothing_twice(Action<SpinBook>[] steps, long[] coins)
    {
        for (var last = 0; last < steps.Length; last++)
        {
            using (var run = new EconomyRun(folder))
            {
                SetCoins();
                // Scripts that don't use the owed spin get one too and must leave it untouched.
                ProfileHelper.FreeSpinsSet(Slot, spinsToSet: 1, bet: 100, totalWin: 0);
                PlayerProfile.Store();
                PlayerProfile.AutoSave = false; // a machine is open
                var book = new SpinBook();
                foreach (var step in steps[..(last + 1)])
                {
                    step(book);
                    run.Driver.Run();
                }
            }

            for (var start = 0; start < 2; start++)
            {
                using (new EconomyRun(folder))
                {
                    Assert.Equal((last, coins[last]), (last, ProfileHelper.GetSoftCurrency()));
                    var isSpinUsed = steps == Owed && coins[last] > 10_000;
                    Assert.Equal(isSpinUsed, !ProfileHelper.FreeSpinsHasAny(Slot)); // a win and its spin aren't both given
                    Assert.Equal(isSpinUsed ? 400 : 0, ProfileHelper.FreeSpinsGetTotalWin(Slot));
                }
            }
        }
    }

    /// <summary>Settings that follow each other are one write, each file is one of its own.</summary>
    [Theory]
    [InlineData(nameof(Collected))]
    [InlineData(nameof(Gambled))]
    [InlineData(nameof(Feature))]
    [InlineData(nameof(Owed))]
    public void A_kill_between_two_writes_leaves_the_spin_as_before_the_step_or_after_it(string spin)
    {
        using var run = new EconomyRun(folder);
        SetCoins();
        ProfileHelper.FreeSpinsSet(Slot, spinsToSet: 1, bet: 100, totalWin: 0);
        PlayerProfile.Store();
        PlayerProfile.AutoSave = false;
        var storage = run.Driver.World.Storage;
        var book = new SpinBook();
        foreach (var step in spin switch { nameof(Collected) => Collected, nameof(Gambled) => Gambled, nameof(Feature) => Feature, _ => Owed })
        {
            // After the flush, Unwritten holds only what this step adds, and the copy is the disk
            // before it.
            storage.Flush();
            using var before = folder.Copy();
            // Experience is noted ahead of the step, so a cut between it and the charge is tested
            // too.
            if (!book.IsCharged)
                ProfileHelper.AddExperience(100, Slot);
            step(book);
            Change[] writes = [.. storage.Unwritten];
            var whole = new[] { AfterKill(before, []), AfterKill(before, writes) };
            for (var i = 1; i < writes.Length; i++)
            {
                // A cut between neighbouring settings is left out, as they go to disk together.
                // Any other cut must give one of the two whole states.
                if (!writes[i - 1].IsSetting || !writes[i].IsSetting)
                    Assert.Contains(AfterKill(before, writes[..i]), whole);
            }
        }

        static (long Coins, long Experience, bool IsSpinOwed, long Won) AfterKill(TestFolder disk, Change[] writes)
        {
            // A start can change its folder, so each cut is replayed on a copy of its own.
            using var folder = disk.Copy();
            using (var storage = new Storage(folder.Folders))
                Array.ForEach(writes, storage.Note);
            using var next = new EconomyRun(folder); // in a world of its own
            return (ProfileHelper.GetSoftCurrency(), EconomyRun.Profile.ExpTotal, ProfileHelper.FreeSpinsHasAny(Slot), ProfileHelper.FreeSpinsGetTotalWin(Slot));
        }
    }

    [Theory]
    [MemberData(nameof(Spins), DisableDiscoveryEnumeration = true)]
    public void Closing_after_any_step_pays_the_rest_once(Action<SpinBook>[] steps, long[] coins)
    {
        using var run = new EconomyRun(folder);
        for (var last = 0; last < steps.Length; last++)
        {
            SetCoins();
            var book = new SpinBook();
            foreach (var step in steps[..(last + 1)])
                step(book);
            book.Close();
            book.Close();

            // Closing in the running game doesn't return the bet: a spin without a win ends at
            // 9,900, where a kill gives 10,000. An owed spin cost nothing and stays at 10,000.
            var isLost = steps != Owed && coins[last] == 10_000; // nothing was won: the bet is spent
            Assert.Equal((last, isLost ? 9_900 : coins[last]), (last, ProfileHelper.GetSoftCurrency()));
            Assert.Equal((0, 0, 0, 0), (book.Unpaid, book.Current, book.Total, book.Multiplier));
        }
    }

    [Fact]
    public void A_win_is_paid_once_also_when_a_listener_fails()
    {
        using var run = new EconomyRun(folder);
        SetCoins();
        var book = new SpinBook();
        book.Count(400, 4);
        ProfileHelper.SIGNAL_SOFTCURRENCY_BALANCE_CHANGED.AddOnce((_, _, _, _) => throw new InvalidOperationException());

        Assert.Throws<InvalidOperationException>(() => book.Pay());
        // The failed Pay already took the 400 out of what is unpaid, so the second pays 0 while
        // Current still shows them. With the start check included, the balance may grow by 400
        // only once.
        Assert.Equal((0, 400), (book.Pay(), book.Current));
        book.Close();
        PlayerStart.CheckCrashProtection();
        Assert.Equal(10_400, ProfileHelper.GetSoftCurrency());
    }

    /// <summary>While cash rewards are open a great win is held down: nobody gets more for ending the game.</summary>
    [Theory]
    [InlineData(5, 100_000, 100_000, 100_000)]
    [InlineData(6, 80_000, 80_000, 80_000)]
    [InlineData(6, 100_000, 50_001, 69_999)]
    public void A_kill_pays_what_playing_on_would(int spins, long coins, long least, long most)
    {
        long before, paid;
        using (var run = new EconomyRun(folder))
        {
            run.Driver.World.Outside.StandIns!.RewardCash.IsAllowed = true;
            run.Driver.World.Outside.RewardCash.Open(new("", "", null), () => { }, _ => { });
            run.Driver.Run();
            for (var spin = 0; spin < spins; spin++)
                FirstSpins.Instance.CountSpin();
            before = ProfileHelper.GetSoftCurrency();
            var book = new SpinBook();
            book.Expect(coins);
            paid = book.Unpaid;
            // Counting must keep the amount fixed by Expect. Reducing the win anew could give
            // another sum than a kill would have paid.
            book.CountLines(coins, 1);
            Assert.Equal(paid, book.Current);
            book.Close();
            Assert.Equal(before + paid, ProfileHelper.GetSoftCurrency());
            // This second win stays open for the next start to pay, while the first is already in
            // the balance. Hence the doubled limits below.
            book.Expect(coins);
            paid += book.Unpaid;
        }

        using (new EconomyRun(folder))
            Assert.Equal(before + paid, ProfileHelper.GetSoftCurrency());
        Assert.InRange(paid, 2 * least, 2 * most);
    }

    private static void SetCoins() => ProfileHelper.AddSoftCurrency(10_000 - ProfileHelper.GetSoftCurrency());

    /// <summary>
    /// Closing comes first, so that the stored profile holds the settled book.
    /// </summary>
    private static void End(SpinBook book)
    {
        book.Close();
        PlayerProfile.Store();
    }
}
