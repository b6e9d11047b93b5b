/*
 * Sells a mystery box and plays its opening. ShowGoods lays out the closed box with its price;
 * OnBought has PurchaseHelper open it, then runs a timed sequence that trembles, swaps the picture
 * and counts up the coins. From then until the next ShowGoods the view refuses an ordinary close,
 * so the player leaves through the Collect button, which forces it.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.Store;

/// <summary>A box that shows what it holds once it is bought. Its coins are the player's from the payment on.</summary>
[ScreenViewPath(ScreenPaths.AngelBox)]
public sealed class SpecialOfferAngelBoxView : OfferView
{
    private const string Opens = "angel-box";
    private const float OpensAfter = 1;
    private const float TrembleSeconds = 0.4f;
    private const float OpenedScale = 1.06f;
    /// <summary>
    /// Collect appears when the count ends, 1 + 7 = 8 seconds after the sequence starts.
    /// </summary>
    private const float CountSeconds = 7;

    private bool m_AnimationInProgress;

    public required Button CollectButton { get; init; }
    public required TextHelper _CoinInfoText { get; init; }

    /// <summary>From closed to open.</summary>
    public required SceneObject[] Boxes { get; init; }

    /// <summary>In place of the coins, until they are shown.</summary>
    public required SceneObject Riddle { get; init; }

    /// <summary>Around the open box.</summary>
    public required SceneObject CoinsFall { get; init; }

    public override bool CanClose() => !m_AnimationInProgress;

    public override void NavigationBackClicked()
    {
        // Back works only once Collect is shown; before that it does nothing, even on an unpaid
        // box.
        if (CollectButton.Object.Active)
            CollectButton.Click();
    }

    protected override void ShowGoods(long coins)
    {
        Tweens.Kill(this); // the last box may have been closed from outside
        Panel.LocalScale = Vector3.One;
        m_AnimationInProgress = false;
        // Wraps the text already in the label, so the bare price must stand there before each
        // call.
        Parts._PriceText.Text = IsOwed ? "OPEN" : "for " + Parts._PriceText.Text;
        Parts.CloseButton.Object.Active = Parts.BuyButton.Object.Active = Riddle.Active = true;
        CollectButton.Object.Active = CoinsFall.Active = _CoinInfoText.Object.Active = false;
        ShowBox(0);
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        CollectButton.OnClick(this, CollectClick);
    }

    protected override void OnBought()
    {
        // The amount is fixed before any animation, so leaving early changes only how it is shown.
        var coins = PurchaseHelper.OpenMysteryBox(Product!, Vip!);
        if (coins == 0)
            return;
        if (!IsOpened) // left during the payment
        {
            PurchaseScript.ShowReward(new(Product!, coins, Gems: 0, Vip));
            return;
        }

        m_AnimationInProgress = true;
        Parts.CloseButton.Object.Active = Parts.BuyButton.Object.Active = Riddle.Active = false;
        _CoinInfoText.Object.Active = true;
        _CoinInfoText.SetNumber(0);
        ShowBox(1);
        // The tremble starts at 1 - 0.4 = 0.6 seconds, and its eight moves of 0.05 seconds end
        // just as the box opens at 1. With this view as target, Tweens.Kill(this) in ShowGoods can
        // stop the sequence.
        Tweens.Sequence().Target(this)
            .CallAt(OpensAfter - TrembleSeconds, () => SoundModelNew.Instance?.Play(Opens))
            .Insert(OpensAfter - TrembleSeconds, Panel.LocalXTo(6, TrembleSeconds / 8).Loops(8, backAndForth: true))
            .CallAt(OpensAfter, () =>
            {
                ShowBox(2);
                Panel.LocalScale = new(OpenedScale, OpenedScale, 1); // the whole card: the pictures fill its head to the rim
                Panel.ScaleTo(1, 0.4f).Ease(Ease.OutBack, 3).Target(this);
                _CoinInfoText.SetNumberWithAnimation(coins, CountSeconds);
            })
            .CallAt(OpensAfter + CountSeconds, () => CollectButton.Object.Active = CoinsFall.Active = true);
    }

    private void ShowBox(int shown)
    {
        for (var i = 0; i < Boxes.Length; i++)
            Boxes[i].Active = i == shown;
    }

    /// <summary>
    /// Forced, because CanClose still answers false at this point.
    /// </summary>
    private static void CollectClick() => ScreenHolder.Instance.CloseLastPopup(forceClose: true);
}
