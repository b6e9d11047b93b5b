namespace Velmarin.Platform;

// Answers come on the game's thread at the start of a later frame, never inside the call. A service may never answer.

/// <summary>Everything that lives outside the program.</summary>
public sealed record OutsideServices
{
    public required IStore Store { get; init; }
    public required IAdverts Adverts { get; init; }
    public required INotifications Notifications { get; init; }
    public required IAnalytics Analytics { get; init; }
    public required IBackend Backend { get; init; }
    public required IRewardCash RewardCash { get; init; }
    public required IReview Review { get; init; }
    public required IDesktop Desktop { get; init; }

    /// <summary>The local stand-ins behind, for views and the developer's commands; none with real services.</summary>
    public StandIns? StandIns { get; init; }
}

/// <summary>Something to be sold, at its price in the store's currency.</summary>
public readonly record struct StoreItem(string Id, double Price);

public sealed record StoreProduct(string Id, bool Available, string PriceText, string Currency, double Price);

public sealed record StoreOpened(bool Success, string Error);

public sealed record Purchase(string ProductId, string Payload, string TransactionId, string Receipt);

public enum StoreFailure { Unavailable, Cancelled, Declined, Pending, Unknown }

public interface IStore
{
    /// <summary>May be asked again after a failure.</summary>
    void Open(IReadOnlyList<StoreItem> items, Action<StoreOpened> done);
    StoreProduct? Find(string id);
    void Buy(string id, string payload);

    /// <summary>Answering true finishes the purchase; an unfinished one is delivered again at the next start.</summary>
    Func<Purchase, bool>? Completed { get; set; }
    Action<Purchase, StoreFailure>? Failed { get; set; }
}

public enum AdvertKind { Banner, Interstitial, Rewarded }

public enum AdvertEvent { Shown, Clicked, Rewarded, Closed, Failed }

public sealed record Attribution(string Network, string Campaign, string Creative, string Source);

public interface IAdverts
{
    bool IsReady(AdvertKind kind);
    void Show(AdvertKind kind, string placement);
    void RemoveBanner();
    Action<AdvertKind, AdvertEvent>? Happened { get; set; }
    Action<Attribution>? Attributed { get; set; }
}

public sealed record Notice(int Id, string Title, string Text, string Category);

public interface INotifications
{
    /// <summary>After seconds of the wall clock, in a later run too. The same id replaces the one before.</summary>
    void Schedule(int id, double after, string title, string text, string category);
    void Cancel(int id);

    /// <summary>The player's own switch, kept between runs: while it is off, what comes due is not shown.</summary>
    bool Enabled { get; set; }

    /// <summary>A notice is due: a view shows it in the window.</summary>
    Action<Notice>? Due { get; set; }
}

/// <summary>A named value of an analytics event: whole number, number or text.</summary>
public readonly record struct EventValue
{
    public EventValue(string name, long value) => (Name, Int) = (name, value);
    public EventValue(string name, double value) => (Name, Real) = (name, value);
    public EventValue(string name, string value) => (Name, Text) = (name, value);
    public string Name { get; }
    public long? Int { get; }
    public double? Real { get; }
    public string? Text { get; }
}

public interface IAnalytics
{
    void Log(string name, ReadOnlySpan<EventValue> values);
}

public sealed record Answer(bool Success, string? Text, string? Error);

/// <summary>Records by paths of two parts, as "users/ID"; a part with one of / . # $ [ ] is refused.</summary>
public interface IBackend
{
    /// <summary>Answers the user's id; without a token an anonymous one.</summary>
    void SignIn(string? token, Action<Answer> done);
    void SignOut();

    /// <summary>Answers the remote configuration, or no text when there is none.</summary>
    void FetchConfig(Action<Answer> done);

    /// <summary>Answers no text for a missing entry.</summary>
    void Read(string path, Action<Answer> done);

    /// <summary>No text removes the entry.</summary>
    void Write(string path, string? json, Action<Answer> done);
}

public enum RewardStatus { NotOpened = 0, Opening = 1, Open = 2, Closed = 3 }

public sealed record RewardInfo(string DeviceId, string AppVersion, Attribution? Attribution);

/// <summary>A gift to be had for cash, once so many rewarded adverts were watched.</summary>
public sealed record RewardItem(string Id, string Currency, string Name, float Price, int Adverts);

/// <summary>How a reward is collected: after an advert, by a button, or at once without a popup.</summary>
public enum RewardPick { Advert = 0, Direct = 1, DoubleRule = 2, NoPopup = 3 }

public sealed record RewardDecision(string Currency, string EventName, bool Granted, RewardPick Pick, float Amount, string Reason);

/// <summary>A request for one item, or for the whole balance when there is none. Asked again under the same id it is the same payout.</summary>
public sealed record Payout(string Id, string Currency, string Account, float Amount, string? ItemId);

public interface IRewardCash
{
    RewardStatus Status { get; }
    void Open(RewardInfo info, Action opened, Action<string> closed);

    /// <summary>The balance, kept between runs.</summary>
    float Cash(string currency);
    IReadOnlyList<RewardItem> Items(string currency);

    /// <summary>Uses up a chance: ask once for each event.</summary>
    RewardDecision Decide(string currency, string eventName);
    void Collect(RewardDecision decision);
    void CountAdvert();

    /// <summary>
    /// Accepted gets a text and the time in seconds since 1970, refused a code and a text. What was accepted before is
    /// accepted again and costs nothing more.
    /// </summary>
    void RequestPayout(Payout payout, Action<string, int> accepted, Action<long, string> refused);
    void ServerTime(Action<long> milliseconds, Action failed);
}

public enum ReviewError { None = 0, RequestFailed = 1, LaunchFailed = 2, StoreNotFound = 3 }

public interface IReview
{
    void Request(Action<ReviewError> done);
    void Launch(Action<ReviewError> done);
}

public interface IDesktop
{
    /// <summary>Absolute https addresses only.</summary>
    bool OpenUrl(string url);
    string Clipboard { get; set; }
    string DeviceId { get; }
    string AppVersion { get; }

    /// <summary>Whether any network is there.</summary>
    bool IsOnline { get; }
}
