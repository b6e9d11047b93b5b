namespace Velmarin.Rules.Cashout;

/// <summary>Rewards for the time in the game: one every five minutes, shown four at a time.</summary>
public sealed class OnlineTime
{
    public const int Tiles = 4;
    private const int Step = 5;
    private const int Cycle = Step * Tiles;
    private const string TimeKey = "online_time";
    private const string CollectedKey = "oa_";

    private double onlineTime;
    private DateTime? openTimestamp;

    public static OnlineTime Instance => World.Current.Get<OnlineTime>();

    /// <summary>Only a known time is measured.</summary>
    public bool IsMeasured => openTimestamp is not null;

    public double Seconds => onlineTime + (openTimestamp is { } start ? Math.Max(0, (CashoutClock.Now - start).TotalSeconds) : 0);

    /// <summary>To the next reward; a second that has begun counts, so it is never 0.</summary>
    public int SecondsLeft => (int)Math.Ceiling((Math.Floor(Seconds / (Step * 60)) + 1) * Step * 60 - Seconds);

    /// <summary>How far the bar between the tiles reaches.</summary>
    public float Progress => (float)Math.Clamp((Reached - Step) / (Cycle - Step), 0, 1);

    private static SecretSettings Secret => World.Current.Storage.Secret;

    private double Minutes => Seconds / 60;

    /// <summary>The minutes before the first tile. The last tile can still be had while the next one isn't reached.</summary>
    private int Base
    {
        get
        {
            var whole = Cycle * (int)(Minutes / Cycle);
            return whole > 0 && Minutes - whole < Step ? whole - Cycle : whole;
        }
    }

    private double Reached => Minutes - Base;

    /// <summary>The server's time has come; once a run.</summary>
    public void Begin()
    {
        if (IsMeasured)
            return;
        onlineTime = Secret.Real(TimeKey);
        openTimestamp = CashoutClock.Now;
    }

    /// <summary>Keeps what has passed so far.</summary>
    public void Save()
    {
        if (!IsMeasured)
            return;
        (onlineTime, openTimestamp) = (Seconds, CashoutClock.Now);
        Secret.Set(TimeKey, onlineTime);
    }

    /// <summary>The minutes at which a tile's reward can be had; tiles from 0.</summary>
    public int MinutesOf(int tile) => Base + Step * (tile + 1);

    public bool IsCollected(int tile) => Secret.Int(CollectedKey + MinutesOf(tile)) == 1;

    public bool IsReady(int tile) => IsMeasured && Reached >= Step * (tile + 1) && !IsCollected(tile);

    /// <summary>Collects the first reward that is ready; false when there is none.</summary>
    public bool Collect()
    {
        for (var tile = 0; tile < Tiles; tile++)
        {
            if (!IsReady(tile))
                continue;
            Secret.Set(CollectedKey + MinutesOf(tile), 1);
            return true;
        }

        return false;
    }
}
