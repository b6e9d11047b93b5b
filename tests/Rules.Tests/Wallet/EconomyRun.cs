/*
 * Starts the game on a test driver, gives shortcuts for spins and machines, and ends it as a quit
 * or a crash. The constructor goes through the start in order: device state, storing hooks,
 * cookie, choice of profile, set-up. Runs given the same folder find what earlier ones stored, so
 * tests end one before they start the next.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Rules.Tests.Wallet;

/// <summary>One run of the game with its player and no screens. Disposing it is a crash; <see cref="Quit"/> is an orderly end.</summary>
internal sealed class EconomyRun : IDisposable
{
    public EconomyRun(TestFolder? folder = null, int? level = null, DateTime? now = null)
    {
        Driver = new Driver(seams => seams with { Data = folder?.Folders });
        Driver.Now = now ?? Driver.Now;
        Driver.World.Set(new StartOptions { Level = level, HasCoinsOfLevel = true });
        _ = GameModel.Instance; // reads the device's state
        // Stores changes while frames run; the next line covers an orderly end. A bare Dispose
        // counts on neither, so late changes are lost.
        Driver.World.EachFrame.Add(PlayerProfile.StoreInTime);
        Driver.World.Ending.Add(PlayerProfile.Store);

        var (start, userId) = (PlayerStart.Instance, Driver.World.Outside.Desktop.DeviceId);
        start.ReadCookie();
        PlayerStart.Choose(PlayerProfile.Read(), userId);
        start.Complete(userId);
        start.SetUp(serverTime: null);
        PlayerProfile.MarkChanged();
    }

    public Driver Driver { get; }

    public static UserProfileVo Profile => PlayerProfile.Current;

    /// <summary>Charges a bet as a machine does.</summary>
    public static void Spin(long bet, string slotId = "SlotDefBooks", int currencyId = CurrencyID.EXTRA_CURRENCY_1)
    {
        // Gives the machine's currency for the bet but takes no coins; those go two steps later.
        ProfileHelper.ConvertSoftCurrency(bet, currencyId);
        ProfileHelper.AddExperience(ProfileHelper.GetRewardExperienceByBet(bet), slotId);
        ProfileHelper.AddSoftCurrency(-bet, CurrencyDispatcher.SLOT_SPIN);
        ProfileHelper.ReportSpin(slotId);
    }

    public static void OpenMachine(string slotId, bool superBets = true) => SlotsFactory.ChosenMachine =
        new SlotsDefinition(slotId, "", "", "", "", "", 1, SlotsDefinition.SIZE_2x2, CurrencyID.EXTRA_CURRENCY_1, ESlotCategory.Classic, canPromo: true).SuperBet(superBets);

    public void Quit()
    {
        Driver.World.Quit();
        Driver.Run();
        Dispose();
    }

    public void Dispose() => Driver.Dispose();
}
