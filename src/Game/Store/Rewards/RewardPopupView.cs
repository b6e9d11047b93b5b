using Velmarin.Game.Foundation;
using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;
using Velmarin.Game.UiToolkit;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.Store;

/// <summary>Tells what the player has got: the amount counts up, and claiming closes every popup. Others have credited it.</summary>
public abstract class RewardPopupView : PopupView
{
    private const float GrowSeconds = 0.5f;
    private const float CountSeconds = 2;

    public required TextHelper RewardCreditsText { get; init; }
    public required Button ClaimButton { get; init; }

    /// <summary>Around the amount; not shown without one.</summary>
    public SceneObject? CreditsPanel { get; init; }
    public Label? Tittle { get; init; }

    /// <summary>Plays each time it is shown; none where no coins are won.</summary>
    public SceneObject? CoinsFall { get; init; }

    /// <summary>For what was bought; its template's own picture stays until then.</summary>
    public GoodsView? Goods { get; init; }

    /// <summary>Seconds until the amount stands.</summary>
    protected static float CountedAfter => GrowSeconds + CountSeconds;

    protected long Amount { get; private set; }

    public override string? OpeningSound => SoundIds.RewardOpens;

    /// <summary>To be called after the amount was set.</summary>
    public void SetProduct(GameProductVo product)
    {
        Goods!.ShowPicture(Store.Goods.GetPicture(product, isPaid: true));
        ShowTitle("Your pack for " + PurchaseHelper.GetLocalizedPriceString(product.PurchaseProductId));
    }

    public override void FadeIn()
    {
        base.FadeIn();
        Panel.LocalPosition = Vector3.Zero;
        Panel.PopIn(GrowSeconds).OnEnd(FadeInComplete);
    }

    public override void Close()
    {
        base.Close();
        Tweens.Kill(this);
        RewardCreditsText.StopTweeen();
    }

    /// <summary>Claiming closes it.</summary>
    public override bool CanClose() => false;

    public override void NavigationBackClicked() => ClaimButton.Click();

    protected override void HandleCreated()
    {
        base.HandleCreated();
        ClaimButton.OnClick(this, ClaimButtonClick);
    }

    protected void Show(long amount, string title = "", bool unlocksLate = true)
    {
        Amount = amount;
        RewardCreditsText.StopTweeen();
        RewardCreditsText.SetNumber(0);
        ClaimButton.Interactable = !unlocksLate;
        if (CreditsPanel is not null)
            CreditsPanel.Active = amount > 0;
        if (CoinsFall is not null)
            CoinsFall.Active = false;
        ShowTitle(title);
    }

    protected virtual void ClaimButtonClick() => ScreenHolder.Instance.CloseAllPopups();

    private void ShowTitle(string title)
    {
        if (Tittle is not null)
            (Tittle.Text, Tittle.Object.Active) = (title, title.Length > 0);
    }

    private void FadeInComplete()
    {
        if (Amount > 0)
        {
            RewardCreditsText.SetNumberWithAnimation(Amount, CountSeconds);
            if (CoinsFall is not null)
                CoinsFall.Active = true;
        }

        Tweens.Sequence().Target(this).CallAt(CountSeconds, () => ClaimButton.Interactable = true);
    }
}
