using Velmarin.Game.Foundation;
using Velmarin.Game.Sounds;
using Velmarin.Game.UiToolkit;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Events;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.Lobby;

/// <summary>One pack of coins in the shop. It unfolds when the shop opens, and counts up what it brings.</summary>
public sealed class ShopItemScript : Component
{
    private const float FoldedWidth = 276;
    private const float FoldedPriceX = 64;
    private const float BelowBadge = -6;
    private const float WithoutBonus = 7;
    private const int SlowestCount = 3;
    private const float VipPointsPause = 0.5f;

    private int m_productIndex;
    private long m_CreditsTotalValue;
    private float openWidth;
    private float openPriceX;
    private bool hasBonus;
    private bool m_AnimateVipPoints;
    private bool m_WasAnimated;

    /// <summary>The card's plate, and its looks: of the best pack, of the one tapped last, and of the others.</summary>
    public required ImageGraphic MainImage { get; init; }
    public required Sprite NormalSprite { get; init; }
    public required Sprite SelectedSprite { get; init; }
    public required Sprite BestSprite { get; init; }

    public required Label CoinsText { get; init; }
    public required Label BonusText { get; init; }

    /// <summary>Holds all texts but the price.</summary>
    public required SceneObject Texts { get; init; }
    public required SceneObject Total { get; init; }

    /// <summary>Stands before the total.</summary>
    public required SceneObject TotalCoin { get; init; }
    public required TextHelper TotalText { get; init; }
    public required Label VipPointsText { get; init; }
    public required Label PriceText { get; init; }

    /// <summary>The whole card buys too.</summary>
    public required Button Card { get; init; }
    public required Button Button { get; init; }
    public required SceneObject Pile { get; init; }
    public required CoinShowAnimation coinsAnimation { get; init; }
    public required SceneObject BestDeal { get; init; }
    public required SceneObject Popular { get; init; }

    public string GameProductId { get; private set; } = "";

    /// <summary>The player wants this pack.</summary>
    public Signal<ShopItemScript> SignalButtonClick { get; } = new();

    /// <summary>Raises what the pack brings, and travels with its purchase.</summary>
    public ShopVipModificator? ShopModifier => ModificatorService.Instance?.Get<ShopVipModificator>();

    private SceneObject? Badge { get; set; }

    /// <summary>Sets the pack up, folded.</summary>
    /// <param name="product">What it sells.</param>
    /// <param name="index">0 is the cheapest.</param>
    /// <param name="isBest">No other brings so much for its price.</param>
    /// <param name="isPopular">The one to look at beside the best.</param>
    public void InitProduct(GameProductVo product, int index, bool isBest, bool isPopular)
    {
        (GameProductId, m_productIndex) = (product.GameProductId, index);
        Badge = isBest ? BestDeal : isPopular ? Popular : null;
        VipPointsText.Text = "VIP " + StringHelper.FormatCurrency(PurchaseHelper.GetVipPoints(GameProductId), prefix: false);
        PriceText.Text = PurchaseHelper.GetLocalizedPriceString(product.PurchaseProductId);

        var coins = PurchaseHelper.GetCreditsValueByGameProductId(product, getOnlyBaseIntervalValue: true);
        m_CreditsTotalValue = PurchaseHelper.GetCreditsValueByGameProductId(product);
        ShopModifier?.Calculate(ref coins);
        ShopModifier?.Calculate(ref m_CreditsTotalValue);
        CoinsText.Text = StringHelper.FormatCurrency(coins, prefix: false);
        var bonus = (long)MathF.Round(product.PercBonus * 100);
        hasBonus = bonus > 0;
        BonusText.Text = $"+{StringHelper.FormatCurrency(bonus, prefix: false)}%";
        Place();
        Fold();
    }

    public void SetIsSelected(bool isSelected) => MainImage.Sprite = Badge == BestDeal ? BestSprite : isSelected ? SelectedSprite : NormalSprite;

    /// <summary>Shows the card as it is after its motion.</summary>
    public void Unfold()
    {
        Stop();
        MainImage.Object.Rect!.SetSize(openWidth, MainImage.Object.Rect.Height);
        Button.Object.LocalPosition = Button.Object.LocalPosition with { X = openPriceX };
        CoinsText.Object.Active = BonusText.Object.Active = hasBonus;
        Total.Active = VipPointsText.Object.Active = Pile.Active = true;
        BonusText.Object.LocalScale = Pile.LocalScale = Vector3.One;
        coinsAnimation.Finish();
        if (Badge is { } badge)
            (badge.Active, badge.LocalScale) = (true, Vector3.One);
        m_WasAnimated = true;
    }

    /// <summary>Unfolds the card, counts its coins and sets its badge.</summary>
    public void StartAnimation()
    {
        Fold();
        var rect = MainImage.Object.Rect!;
        var countSeconds = 0.3f * m_productIndex + 0.3f + (m_productIndex == SlowestCount ? 0.6f : 0);
        Tweens.Sequence().Target(this)
            .Insert(0.5f, rect.SizeTo(new(openWidth, rect.Height), 0.5f).Ease(Ease.OutBack, 1.5f))
            .Insert(0.5f, Button.Object.LocalXTo(openPriceX, 0.5f).Ease(Ease.OutBack, 1.5f))
            .CallAt(1.1f, () =>
            {
                CoinsText.Object.Active = BonusText.Object.Active = hasBonus; // without one the total says it all
                BonusText.Object.LocalScale = new(1, 0, 1);
                VipPointsText.Object.Active = Pile.Active = true;
                Pile.PopIn();
                coinsAnimation.Hide();
            })
            .Insert(1.1f, BonusText.Object.ScaleYTo(1, 0.2f))
            .CallAt(1.5f, () =>
            {
                coinsAnimation.Show();
                Total.Active = true;
                TotalText.SetNumber(0);
                TotalText.SetNumberWithAnimation(m_CreditsTotalValue, countSeconds);
            })
            .CallAt(3.5f, ShowBadge)
            .CallAt(4, () =>
            {
                m_WasAnimated = true;
                if (m_AnimateVipPoints)
                    StartVipPointAnimation();
            });
    }

    /// <summary>Draws the eye to the VIP points, once: soon, or as soon as the card has unfolded.</summary>
    public void SetVipAnimOnce()
    {
        m_AnimateVipPoints = true;
        if (m_WasAnimated)
            Tweens.Sequence().Target(this).CallAt(VipPointsPause, StartVipPointAnimation);
    }

    /// <summary>The motion ends; the next opening begins anew.</summary>
    public void Close()
    {
        Stop();
        m_AnimateVipPoints = m_WasAnimated = false;
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        (openWidth, openPriceX) = (MainImage.Object.Rect!.Width, Button.Object.LocalPosition.X);
        Button.Clicked.Add(OnButtonClick);
        Card.Clicked.Add(OnButtonClick);
    }

    private void StartVipPointAnimation()
    {
        m_AnimateVipPoints = false;
        VipPointsText.Object.PopIn();
    }

    private void OnButtonClick() => SignalButtonClick.Dispatch(this);

    private void Stop()
    {
        Tweens.Kill(this);
        TotalText.StopTweeen();
    }

    private void Fold()
    {
        Stop();
        MainImage.Object.Rect!.SetSize(FoldedWidth, MainImage.Object.Rect.Height);
        Button.Object.LocalPosition = Button.Object.LocalPosition with { X = FoldedPriceX };
        CoinsText.Object.Active = true;
        foreach (var later in (ReadOnlySpan<SceneObject>)[BonusText.Object, Total, VipPointsText.Object, Pile, BestDeal, Popular])
            later.Active = false;
    }

    // The texts make room for a badge, or take the place of a missing bonus; the coin stands close to the final total.
    private void Place()
    {
        Texts.LocalPosition = Texts.LocalPosition with { Y = Badge is not null ? BelowBadge : hasBonus ? 0 : WithoutBonus };
        TotalText.SetNumber(m_CreditsTotalValue);
        var text = TotalText.Text!;
        TotalCoin.LocalPosition = new(text.Object.LocalPosition.X - text.TextWidth / 2 - 20, 0, 0);
    }

    private void ShowBadge()
    {
        if (Badge is not { } badge)
            return;
        badge.Active = true;
        badge.LocalScale = new(1, 0, 1);
        badge.ScaleYTo(1, 0.4f).Ease(Ease.OutBack, 1.6f);
        SoundModelNew.Instance?.Play(UiSounds.CardTurns);
    }
}
