/*
 * Runs the player's economy on a quiet world, so that tests can charge bets and read the profile
 * without opening screens. The constructor builds the world, then the models, and last initialises
 * the player; the static helpers reach these through singletons, so a run must exist before they
 * are called.
 */
using Velmarin.Game.App;
using Velmarin.Game.Lobby;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.Tests.App;

/// <summary>One run of the game with its player and no screens. Disposing it is a crash; <see cref="Quit"/> is an orderly end.</summary>
internal sealed class EconomyRun : IDisposable
{
    public EconomyRun(TestFolder? folder = null, string? expect = null)
    {
        // Without a folder, Data is set to null, whatever the quiet seams held.
        Driver = new Driver(seams => seams with { Data = folder?.Folders });
        if (expect is not null)
            Driver.Expect(expect);
        _ = GameModel.Instance; // reads the device's state
        var context = new SceneObject("Context");
        context.Add(new UserModel());
        context.Add(new LevelScreenView());
        Driver.World.Scene.Join(context);
        UserModel.Instance.Init();
    }

    public Driver Driver { get; }

    public static UserProfileVo Profile => UserModel.Instance.UserProfileVo;

    /// <summary>Charges a bet as a machine does.</summary>
    public static void Spin(long bet, string slotId = "SlotDefBooks", int currencyId = CurrencyID.EXTRA_CURRENCY_1)
    {
        // The bet is converted first, while its currency is known; the charge itself is an
        // addition of the negative amount.
        ProfileHelper.ConvertSoftCurrency(bet, currencyId);
        ProfileHelper.AddExperience(ProfileHelper.GetRewardExperienceByBet(bet), slotId);
        ProfileHelper.AddSoftCurrency(-bet, CurrencyDispatcher.SLOT_SPIN);
        ProfileHelper.ReportSpin(slotId);
    }

    public static void OpenMachine(string slotId, bool superBets = true) => LevelScreenView.Instance!._CurrentSlotsDefinition =
        new SlotsDefinition(slotId, "", "", "", "", "", 1, SlotsDefinition.SIZE_2x2, CurrencyID.EXTRA_CURRENCY_1, ESlotCategory.Classic, canPromo: true).SuperBet(superBets);

    public void Quit()
    {
        // One frame runs between the request to quit and the disposal; Dispose alone skips both.
        Driver.World.Quit();
        Driver.Run();
        Dispose();
    }

    public void Dispose() => Driver.Dispose();
}
