namespace Velmarin.Rules.Player;

/// <summary>The saved record of a completed purchase.</summary>
public sealed class BoughtGameProductVO
{
    public string? GameProductId;
    public string? PurchaseProductId;
    public string? CategoryId;

    /// <summary>In euros.</summary>
    public double BasePrice;
    public int PurchaseTier;
    public int Session;

    /// <summary>Offers that the player had seen by then.</summary>
    public long ImpressionBuySomethingNumber;

    /// <summary>The store's id of the transaction: what was granted once isn't granted again.</summary>
    public string? Token;
}
