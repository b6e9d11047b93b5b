/*
 * Mirrors the first timed offer of SpecialOfferManager on a button. A callback four times a second
 * runs RefreshSpecialOffer, which hides the button without an offer and otherwise updates
 * countdown, glow and light. The signal for a new offer takes the same path with particles added.
 * Colour and picture change only with the offer's id, through ShowKind.
 */
using Velmarin.Game.Sounds;
using Velmarin.Game.UiToolkit;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Store;

namespace Velmarin.Game.TopBar;

/// <summary>Shows the running offer with its countdown in the top bar, and opens it again.</summary>
public sealed class SpecialOfferButtonComponent : Component
{
    private const float RefreshSeconds = 0.25f;
    private const float LastSeconds = 60;
    private const float defaultHue = -0.05f;
    private const float extraCurrencyHue = -0.6f;
    private const float Speed = -0.09f;
    private const float LastSpeed = -0.2f;

    /// <summary>
    /// Offer whose look the button has. It stays when the offer ends, because the look stays too
    /// and still fits if the same id returns.
    /// </summary>
    private string? m_ShownId;

    public required Button offerButton { get; init; }
    public required Label timerTextButton { get; init; }

    /// <summary>Colours the button by the kind of offer.</summary>
    public required DynamicMaterial offerButtonBg { get; init; }

    /// <summary>A light that crosses the button, faster in the last minute.</summary>
    public required InfiniteMove offerInfiniteMove { get; init; }

    /// <summary>Warns in the last minute.</summary>
    public required SceneObject aletGlow { get; init; }

    // One of them shows what kind of offer it is.
    public required SceneObject offerType1Default { get; init; }
    public required SceneObject offerType2Wheel { get; init; }
    public required SceneObject offerType3ExtraCurrency { get; init; }

    public void SetInteractable(bool interactable) => offerButton.Interactable = interactable;

    public void RefreshSpecialOffer(bool newCreation)
    {
        if (newCreation)
            EffectHelper.Instance?.ShowParticlesSpecialOfferActivated(offerButton.Object.Position);
        var offer = SpecialOfferManager.Instance.GetFirstSpecialOfferTimed();
        // Set on every refresh, so an offer that ends takes the button away within about a quarter
        // of a second.
        offerButton.Object.Active = offer is not null;
        if (offer is null)
            return;
        var id = offer._SpecialOfferId;
        if (id != m_ShownId)
            ShowKind(m_ShownId = id);
        // With 45 seconds left the glow is on and the light moves at LastSpeed; with 90 it is off
        // and moves at Speed.
        aletGlow.Active = SpecialOfferManager.Instance.GetTimeLeftTimeOfferFloat(id) <= LastSeconds;
        offerInfiniteMove._OffsetXSpeed = aletGlow.Active ? LastSpeed : Speed;
        timerTextButton.Text = SpecialOfferManager.Instance.GetTimeLeftTimeOffer(id);
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        offerButton.OnClick(this, SpecialOfferButtonClick);
        SpecialOfferManager.Instance.SIGNAL_NEW_TIME_OFFER_AFTER_CLOSE_POPUP.Add(CreateNewTimeSpecialOffer);
    }

    protected override void HandleFirstActive()
    {
        base.HandleFirstActive();
        // Polled because the countdown and the end of an offer are read here rather than
        // signalled. The call after it fills the button without waiting for the first interval.
        CallBackManager.Instance.AddUpdate(Refresh, RefreshSeconds);
        Refresh();
    }

    protected override void HandleDestroyed()
    {
        SpecialOfferManager.Instance.SIGNAL_NEW_TIME_OFFER_AFTER_CLOSE_POPUP.Remove(CreateNewTimeSpecialOffer);
        // Has to name the same method that AddUpdate was given, which is why Refresh is a method
        // and not a lambda.
        CallBackManager.Instance.RemoveUpdate(Refresh);
        base.HandleDestroyed();
    }

    private void Refresh() => RefreshSpecialOffer(newCreation: false);

    private void CreateNewTimeSpecialOffer() => RefreshSpecialOffer(newCreation: true);

    private void ShowKind(string id)
    {
        // A building offer shares the hue of the extra currency but not its picture: it falls
        // through to the default one below.
        offerButtonBg.SetHue(id is OfferIds.OFFER_EXTRA_CURRENCY or OfferIds.OFFER_BUILDING ? extraCurrencyHue : defaultHue, offset: false);
        offerType2Wheel.Active = id == OfferIds.DEAL_OF_FUN;
        offerType3ExtraCurrency.Active = id == OfferIds.OFFER_EXTRA_CURRENCY;
        // Derived from the other two, so it must come last; an unknown id ends up here as well.
        offerType1Default.Active = !offerType2Wheel.Active && !offerType3ExtraCurrency.Active;
    }

    private void SpecialOfferButtonClick()
    {
        SpecialOfferManager.Instance.ShowOfferIfRuning();
        // The spins would otherwise go on behind the offer. Without a top bar there is nothing to
        // stop.
        ListaTopScript.Instace?.StopAutoSpin();
    }
}
