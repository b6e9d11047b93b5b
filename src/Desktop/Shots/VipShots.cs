/*
 * Stages the VIP windows as coroutines that yield their waits to the stage. A scene waits for the
 * lobby, puts a purchase into the profile with Spend, and then opens a window or waits for the
 * game to bring one. Spend comes before the window, so that the view meets a VipService that has
 * heard of the purchase.
 */
using Velmarin.Game.Lobby;
using Velmarin.Game.Screens;
using Velmarin.Game.TopBar;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Store;
using Velmarin.Rules.Wallet;

namespace Velmarin.Desktop.Shots;

/// <summary>The VIP programme for a player who has spent something.</summary>
internal static class VipShots
{
    /// <summary>
    /// The lambdas read VipService.Instance only when a scene runs, so the list itself can be built
    /// before there is a game.
    /// </summary>
    public static IReadOnlyList<Shot> All { get; } =
    [
        new Shot("vip-level-up", LevelUp).AtLevel(24),
        new Shot("vip-profile", stage => Present<VipProfileScreenView>(stage, view => view.SetParams(VipService.Instance!), spent: 830)).AtLevel(24),
        new Shot("vip-table", stage => Present<VipTableScreenView>(stage, view => view.SetParams(VipService.Instance!, ""), spent: 830)).AtLevel(24),
        new Shot("vip-table-new-player", stage => Present<VipTableScreenView>(stage, view => view.SetParams(VipService.Instance!, ""), spent: 0)).AtLevel(3),
        new Shot("vip-tier-up", TierUp).AtLevel(24),
        new Shot("vip-reward", Reward).AtLevel(24),
        new Shot("vip-quiet-level-up", QuietLevelUp).AtLevel(24),
    ];

    private static IEnumerator<Wait> Present<T>(Stage stage, Action<T> setUp, double spent)
        where T : ScreenView
    {
        yield return stage.Appears("Lobby");
        Spend(spent);
        yield return Wait.For(stage.Run(stage.Show(1.6, setUp)));
    }

    private static IEnumerator<Wait> TierUp(Stage stage)
    {
        yield return stage.Appears("Lobby");
        stage.Record(5);
        // Index 4 is kept as the last one claimed, whatever tier 830 reaches, so a celebration is
        // still due and VipTierUp comes without being opened here.
        Spend(830, celebrated: 4);
        yield return stage.Appears("VipTierUp");
        yield return Wait.Seconds(5);
    }

    private static IEnumerator<Wait> Reward(Stage stage)
    {
        // Plays TierUp to its end, its five seconds included, as the Claim button is in the window
        // it leaves open.
        yield return Wait.For(stage.Run(TierUp(stage)));
        stage.Record(3);
        yield return stage.Tap("VipTierUp/Panel/Claim");
        yield return Wait.Seconds(2.9);
    }

    private static IEnumerator<Wait> LevelUp(Stage stage)
    {
        yield return stage.Appears("Lobby");
        Spend(830);
        // The 24 is the level that All gives this scene; change both together.
        ProfileHelper.AddExperience(ProfileHelper.GetExperienceNeedForNextLevel(24), "Books");
        yield return Wait.For(stage.Run(stage.Show<LevelUpPopupView>(2.4)));
    }

    private static IEnumerator<Wait> QuietLevelUp(Stage stage)
    {
        yield return stage.Appears("Lobby");
        Spend(830);
        yield return Wait.Seconds(1);
        ProfileHelper.AddExperience(ProfileHelper.GetExperienceNeedForNextLevel(24), "Books");
        // Called directly: this scene opens no LevelUpPopupView.
        ListaTopScript.Instace!.AnimateLevelUpReward();
        yield return Wait.Seconds(2.6);
    }

    /// <summary>The tiers reached so have been celebrated, unless something else is told.</summary>
    internal static void Spend(double price, int? celebrated = null)
    {
        var bought = new BoughtGameProductVO { BasePrice = price };
        PlayerProfile.Current.ProductsOwnedList.Add(bought);
        Messages<BoughtGameProductVO>.Publish(ChannelID.IAP_PURCHASE, bought);
        // Read after the purchase is published, so that the tier already counts this price.
        PlayerProfile.Current.VipServiceData!.LastClaimedIndex = celebrated ?? VipService.Instance!.SelectedTierIndex;
    }
}
