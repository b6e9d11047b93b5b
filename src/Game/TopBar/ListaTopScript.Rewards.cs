using Velmarin.Game.Cashout;
using Velmarin.Game.Foundation;
using Velmarin.Game.Sounds;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.TopBar;

// What the reward layer adds to the bar, and the coins for an advert.
public partial class ListaTopScript
{
    /// <summary>Coins for watching an advert.</summary>
    public const long AdvertReward = 5000;

    private TopBarRewards? rewards;

    /// <summary>The player has the coins as soon as the advert rewards; they are seen flying once it is gone.</summary>
    public static void WatchFor(SceneObject from)
    {
        var isPaid = false;
        CashoutController.Instance.ShowRewardAd(
            () =>
            {
                isPaid = true;
                ProfileHelper.AddSoftCurrency(AdvertReward, CurrencyDispatcher.ADVERT, onlyRealCurrency: true);
                PlayerProfile.Save(); // nobody gives him the advert's time back
            },
            () =>
            {
                if (isPaid && Instace is { } topBar)
                    EffectHelper.Instance?.FlyCoins(AdvertReward, from.Position, topBar.GetCoinPosition());
            });
    }

    /// <summary>The reward layer opened or closed.</summary>
    public void UpdateAfterVexoCheck()
    {
        var isOpen = CashoutController.IsOpen;
        if (isOpen)
            rewards ??= LoadResourcesCache.Instance.LoadAndInit<TopBarRewards>(TopBarRewards.Path, Lower)!;
        rewards?.Object.Active = isOpen;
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
