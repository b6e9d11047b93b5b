/*
 * Puts one question about a product to the player and passes the reply to the callback given to
 * Ask. The buttons and the back key go through Leave, which does nothing before Ask has stored
 * that callback. The stored callback is also the mark of an open question: IsOpen reads it, and
 * once Answer has cleared it, the no from HandleDestroyed reaches nobody.
 */
using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;
using Velmarin.Game.UiToolkit;

namespace Velmarin.Game.Dialogs;

/// <summary>Asks whether to buy. It answers once, however it goes: whoever destroys it has said no.</summary>
public sealed class PurchaseDialogView : Component
{
    private Action<bool>? answer;

    /// <summary>The player is being asked.</summary>
    public static bool IsOpen => World.Current.Peek<PurchaseDialogView>()?.answer is not null;

    public required SceneObject Panel { get; init; }
    public required Label Question { get; init; }
    public required Button BuyButton { get; init; }
    public required Button CancelButton { get; init; }
    public required Button CloseButton { get; init; }

    public void Ask(StoreProduct product, Action<bool> answered)
    {
        Question.Text = $"Buy for {product.PriceText}?";
        answer = answered;
        SoundModelNew.Instance?.Play(UiSounds.WindowOpens);
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        World.Current.Set(this);
        BuyButton.Clicked.Add(OnBuy);
        CancelButton.Clicked.Add(OnCancel);
        CloseButton.Clicked.Add(OnCancel);
        ScreenHolder.Instance?.DisableBackButton(this, true); // the key is for this dialog, not for the popup below
        Panel.PopIn(0.4f);
    }

    protected override void HandleDestroyed()
    {
        ScreenHolder.Instance?.DisableBackButton(this, false);
        // Counts as a no only if no choice was made; after Leave the callback is already gone.
        Answer(false);
        base.HandleDestroyed();
    }

    protected override void Step()
    {
        base.Step();
        if (World.Current.Input.BackPressed)
            Leave(buys: false);
    }

    private void OnBuy() => Leave(buys: true);
    private void OnCancel() => Leave(buys: false);

    private void Leave(bool buys)
    {
        if (answer is null)
            return;
        SoundModelNew.Instance?.Play(SoundIds.Click);
        SoundModelNew.Instance?.Play(UiSounds.WindowCloses);
        ScreenHolder.Instance?.Blend();
        World.Current.Input.IgnoreEcho();
        // Has to come before Destroy, whose clean-up answers no and would otherwise turn a
        // purchase into a refusal.
        Answer(buys);
        Object.Destroy(); // at once: the thanks come next
    }

    private void Answer(bool buys)
    {
        var waiting = answer;
        // Cleared before the call, so a callback that destroys this dialog or looks at IsOpen
        // finds the question settled.
        answer = null;
        waiting?.Invoke(buys);
    }
}
