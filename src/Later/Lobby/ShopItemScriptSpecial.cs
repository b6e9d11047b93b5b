namespace Velmarin.Later.Lobby;

/// <summary>A shop row for something that is bought only once.</summary>
public sealed class ShopItemScriptSpecial : Component
{
    public required string ItemId { get; init; }
    public required Button Button { get; init; }
    public required Label ButtonText { get; init; }

    /// <summary>Struck out.</summary>
    public required Label OldPriceText { get; init; }
    public required ImageGraphic MainImage { get; init; }

    /// <summary>Shown over a row that the player owns.</summary>
    public required SceneObject OwnedOverlay { get; init; }
    public Signal<string> SignalButtonClick { get; } = new();

    public void SetButtonText(string text) => ButtonText.Text = text;
    public void SetOldPrice(string text) => OldPriceText.Text = text;
    public void SetOwned() => (OwnedOverlay.Active, MainImage.Enabled) = (true, false);

    protected override void HandleCreated()
    {
        base.HandleCreated();
        Button.Clicked.Add(() => SignalButtonClick.Dispatch(ItemId));
    }
}
