using System.Globalization;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Slots;
using Velmarin.Rules.Wallet;

namespace Velmarin.Rules.Store;

/// <summary>Why a purchase brought nothing, or nothing yet.</summary>
public enum PurchaseTrouble
{
    /// <summary>The player said no.</summary>
    Cancelled,

    /// <summary>The store refused the payment.</summary>
    Declined,
    Failed,

    /// <summary>The store doesn't sell it now.</summary>
    Unavailable,

    /// <summary>The payment is being checked; the purchase comes later.</summary>
    Pending,

    /// <summary>The store isn't open yet.</summary>
    Closed,

    /// <summary>The store doesn't answer. What it sold still comes.</summary>
    Silent,
}

/// <summary>
/// Buys from the store, one product at a time. What was paid is granted whenever the store tells it: to the buyer who waits
/// for it, else from what the store says about it.
/// </summary>
public sealed class StoreClient
{
    private const float RetrySeconds = 10;

    private readonly IStore store = World.Current.Outside.Store;
    private Request? pending;
    private int attempts;
    private double attemptTime;
    private bool isOpen;

    public StoreClient()
    {
        store.Completed = ProcessPurchase;
        store.Failed = OnPurchaseFailed;
        PurchaseHelper.SIGNAL_COINS_BOUGHT.Add(coins => BrainScript.Instance.TrackRealPaymentAddCredit(coins));
    }

    public static StoreClient Instance => World.Current.Get<StoreClient>();

    /// <summary>The store was asked for something and hasn't answered.</summary>
    public bool IsBuying => pending is not null;

    /// <summary>For the player to read. The buyer hears only of failures that the store reports.</summary>
    public Signal<PurchaseTrouble> SIGNAL_TROUBLE { get; } = new();

    /// <summary>Of the opening: "tries", "success" or "failed", the attempts, the seconds since the last one began, and the reason.</summary>
    public Signal<string, int, float, string> SIGNAL_OPENING { get; } = new();

    /// <summary>A store product wasn't paid: its id, the game's product, and the reason.</summary>
    public Signal<string, string, string> SIGNAL_PURCHASE_FAILED { get; } = new();

    public bool IsInitialized() => isOpen;

    /// <summary>Opens the store, trying again and again until it succeeds.</summary>
    public void Open()
    {
        InitializePurchasing();
        TellOpening("tries", "");
        if (!isOpen)
            CallBackManager.Instance.AddCallBack(RetrySeconds, Open);
    }

    /// <summary>
    /// Sells a product of the game. The callback gets its id, and whether it was paid and granted. A purchase that can't begin
    /// calls nobody, as does one that the store never answers: don't wait for it.
    /// </summary>
    public void BuyProductById(string gameProductId, VipModificator? modifier, Action<string, bool>? callback)
    {
        if (PurchaseHelper.GetGameProductById(gameProductId) is not { } product)
            Refuse(PurchaseTrouble.Unavailable, "Produkt kotry chces kupit nie je spravne definovany v AllDefinitions.GetAllGameProducts().");
        else if (!isOpen)
            Refuse(PurchaseTrouble.Closed, "Not initialized.");
        else if (store.Find(product.PurchaseProductId) is not { Available: true })
            Refuse(PurchaseTrouble.Unavailable, "Produkt nie je difinovany v PurchaseProductFactory alebo v developer console alebo nie je available for purchase.");
        else if (!IsBuying)
        {
            pending = new(product, modifier, callback);
            if (product.CategoryId == ProductCategoryIds.CATEGORY_OFFER_BEST_DEAL)
                PurchaseHelper.KeepBestDeal();
            store.Buy(product.PurchaseProductId, GetPayloadToSend(modifier, gameProductId));
        }

        void Refuse(PurchaseTrouble trouble, string reason)
        {
            Reports.Fail($"PurchaseScript/{nameof(BuyProductById)}/ error: {reason} gameProductId: {gameProductId}");
            SIGNAL_TROUBLE.Dispatch(trouble);
        }
    }

    /// <summary>Nobody waits for the store any more: another purchase may begin. Should this one be paid after all, it is still granted.</summary>
    public void GiveUp()
    {
        if (!IsBuying)
            return;
        pending = null;
        SIGNAL_TROUBLE.Dispatch(PurchaseTrouble.Silent);
    }

    /// <summary>What travels with the payment, and tells later what it was for: "1;SHOP_ITEM_2", or the product alone.</summary>
    public static string GetPayloadToSend(VipModificator? modificator, string gameProductId) =>
        modificator is null ? gameProductId : $"{(int)modificator.ModuleType};{gameProductId}";

    /// <summary>The same, read again; none when it names nothing that the game sells.</summary>
    public static (GameProductVo Product, VipModificator? Modifier)? ReadPayload(string payload)
    {
        var parts = payload.Split(';');
        if (parts.Length > 2 || PurchaseHelper.GetGameProductById(parts[^1]) is not { } product)
            return null;
        var module = parts.Length == 2 && int.TryParse(parts[0], CultureInfo.InvariantCulture, out var number) ? (VipModuleType)number : VipModuleType.Non;
        return (product, VipService.Instance?.BonusModificators.FirstOrDefault(vip => vip.ModuleType == module));
    }

    private void InitializePurchasing()
    {
        if (isOpen)
            return;
        attempts++;
        attemptTime = World.Current.Clock.RealTime;
        store.Open([.. PurchaseProductFactory.Instance.ProductList.Select(product => new StoreItem(product.ProductId, product.BasePriceDynamic))], OnOpened);
    }

    private void OnOpened(StoreOpened answer)
    {
        if (!answer.Success)
        {
            World.Current.Log.Info($"error: {answer.Error}");
            TellOpening("failed", answer.Error);
            return;
        }

        isOpen = true;
        TellOpening("success", "");
        foreach (var product in PurchaseProductFactory.Instance.ProductList)
            product.StoreProduct = store.Find(product.ProductId);
    }

    private void TellOpening(string info, string reason) =>
        SIGNAL_OPENING.Dispatch(info, attempts, (float)(World.Current.Clock.RealTime - attemptTime), reason);

    /// <summary>Answers whether the store may forget the purchase.</summary>
    private bool ProcessPurchase(Purchase purchase)
    {
        if (PurchaseHelper.IsGranted(purchase.TransactionId))
            return true;
        if ((TakePending(purchase) ?? Read(purchase)) is not { } request)
        {
            Reports.Fail($"PurchaseScript/{nameof(ProcessPurchase)}/ error: unknown purchase {purchase.ProductId}, {purchase.Payload}");
            return false; // kept by the store, for a version of the game that knows it
        }

        PurchaseHelper.ProcessValidPurchase(request.Product, request.Modifier, request.Callback, purchase.TransactionId);
        return true;
    }

    private void OnPurchaseFailed(Purchase purchase, StoreFailure reason)
    {
        World.Current.Log.Info($"product: {purchase.ProductId}, reason: {reason}");
        var request = TakePending(purchase);
        SIGNAL_PURCHASE_FAILED.Dispatch(purchase.ProductId, request?.Product.GameProductId ?? "", $"{reason}");
        if (request is null)
            return;
        SIGNAL_TROUBLE.Dispatch(reason switch
        {
            StoreFailure.Cancelled => PurchaseTrouble.Cancelled,
            StoreFailure.Declined => PurchaseTrouble.Declined,
            StoreFailure.Unavailable => PurchaseTrouble.Unavailable,
            StoreFailure.Pending => PurchaseTrouble.Pending,
            _ => PurchaseTrouble.Failed,
        });
        PurchaseHelper.ProcessFailedPurchase(request.Product, request.Callback);
    }

    /// <summary>The request that the store answers; none when it speaks of another one.</summary>
    private Request? TakePending(Purchase purchase)
    {
        if (pending is not { } request || request.Product.PurchaseProductId != purchase.ProductId
            || GetPayloadToSend(request.Modifier, request.Product.GameProductId) != purchase.Payload)
            return null;
        pending = null;
        return request;
    }

    /// <summary>What was paid, from the payload. It must name a product that is sold for just this store product.</summary>
    private static Request? Read(Purchase purchase) =>
        ReadPayload(purchase.Payload) is var (product, modifier) && product.PurchaseProductId == purchase.ProductId ? new(product, modifier, null) : null;

    private sealed record Request(GameProductVo Product, VipModificator? Modifier, Action<string, bool>? Callback);
}
