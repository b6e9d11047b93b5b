using Velmarin.Game.Cashout;
using Velmarin.Game.Foundation;
using Velmarin.Game.Sounds;
using Velmarin.Rules.Gifts;

namespace Velmarin.Game.TopBar;

// What the reward layer adds to the bar, and the coins for an advert.
public partial class ListaTopScript
{
    private TopBarRewards? rewards;

    /// <summary>The player has the coins as soon as the advert rewards; they are seen flying once it is gone.</summary>
    public static void WatchFor(SceneObject from)
    {
        var coins = 0L;
        CashoutController.Instance.ShowRewardAd(
            () => coins = GiftBook.TakeAdvert(),
            () => EffectHelper.Instance?.FlyToBalance(coins, from.Position));
    }

    /// <summary>The reward layer opened or closed.</summary>
    public void UpdateAfterVexoCheck()
    {
        var isOpen = CashoutController.IsOpen;
        if (isOpen)
            rewards ??= LoadResourcesCache.Instance.LoadAndInit<TopBarRewards>(TopBarRewards.Path, Lower)!;
        rewards?.Object.Active = isOpen;
        BuyCreditsButton.Interactable = !isOpen && MenuButton.Interactable; // nothing is sold meanwhile
    }
}

/// <summary>Three more buttons in the bar. They are made when the reward layer opens.</summary>
public sealed class TopBarRewards : Component
{
    public const string Path = "Prefabs/TopBarRewards";

    public required Button dailyLoginButton { get; init; }
    public required Button giftButton { get; init; }
    public required Button missionButton { get; init; }

    public void SetInteractable(bool interactable) =>
        dailyLoginButton.Interactable = giftButton.Interactable = missionButton.Interactable = interactable;

    protected override void HandleCreated()
    {
        base.HandleCreated();
        dailyLoginButton.OnClick(this, CashoutController.Instance.ShowDailyLogin);
        giftButton.OnClick(this, () => ListaTopScript.WatchFor(giftButton.Object), "ShowGift");
        missionButton.OnClick(this, CashoutController.Instance.ShowDailyMission);
    }
}
