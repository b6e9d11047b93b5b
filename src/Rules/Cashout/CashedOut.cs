namespace Velmarin.Rules.Cashout;

/// <summary>All play cash that was ever delivered.</summary>
public sealed class CashedOut
{
    private const string Key = "mycash";

    public static CashedOut Instance => World.Current.Get<CashedOut>();

    /// <summary>Rewarded adverts of an order's second step; testers lower it.</summary>
    public int SecondAdCount { get; set; } = 80;

    public Signal Grown { get; } = new();

    public float Total => (float)World.Current.Storage.Secret.Real(Key);

    public void Add(float amount)
    {
        World.Current.Storage.Secret.Set(Key, Math.Round(Total + amount, 2));
        Grown.Dispatch();
    }
}
