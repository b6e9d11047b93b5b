using Velmarin.Game.Lobby;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Desktop.Shots;

/// <summary>The VIP programme for a player who has spent something.</summary>
internal static class VipShots
{
    public static IReadOnlyList<Shot> All { get; } =
    [
        new Shot("vip-level-up", LevelUp).AtLevel(24),
    ];

    private static IEnumerator<Wait> LevelUp(Stage stage)
    {
        yield return stage.Appears("Lobby");
        Spend(830);
        ProfileHelper.AddExperience(ProfileHelper.GetExperienceNeedForNextLevel(24), "Books");
        yield return Wait.For(stage.Run(stage.Show<LevelUpPopupView>(2.4)));
    }

    internal static void Spend(double price)
    {
        var bought = new BoughtGameProductVO { BasePrice = price };
        PlayerProfile.Current.ProductsOwnedList.Add(bought);
        Messages<BoughtGameProductVO>.Publish(ChannelID.IAP_PURCHASE, bought);
    }
}
