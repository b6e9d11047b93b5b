namespace Velmarin.Rules.Player;

/// <summary>The account of a player's current game session and the return aimed at in it. It changes no outcome.</summary>
public sealed class PlayerRideVO
{
    public ActivityStatsVO Stats = new();

    /// <summary>Seconds from the first to the last spin of the previous session.</summary>
    public long SessionDuration;

    /// <summary>Coins that came outside of spins, in order.</summary>
    public List<CreditExtraVo> CreditExtra = [];
    public long CreditPaymentSum;

    /// <summary>Purchased since the last spin.</summary>
    public long CreditPayment;
    public long CreditFreeSum;

    /// <summary>Got for free since the last spin.</summary>
    public long CreditFree;
    public long CreditMax;
    public long CreditStart;

    /// <summary>The balance that limits refer to: the first one, raised by added coins.</summary>
    public long CreditStartTotal;

    /// <summary>The balance before the spin, as a relative change to <see cref="CreditStartTotal"/>.</summary>
    public double CreditBalance;

    /// <summary>Why the session aims at its return.</summary>
    public string ConditionForRTP = "";
    public int PaymentCountGlobal;
    public int PaymentCount;

    /// <summary>Spins of at least a hundredth of the balance; <see cref="SpinIndexReal"/> counts all.</summary>
    public int SpinIndex;
    public int SpinIndexReal;
    public double SpinIndexRate;
    public double SpinIndexCorr;

    /// <summary>Spins that the balance should last.</summary>
    public double SpinCountTeor;
    public double SpinCountIncomeSum;

    /// <summary>Bet by balance.</summary>
    public double BetRelative;
    public long BetSumExceptLast;
    public double BetRelativeSum;
    public long BetPrevious;
    public double BetRelativeAvg;

    /// <summary>The return aimed at.</summary>
    public double RTP = 0.9;

    /// <summary>The return so far; -1 for none yet.</summary>
    public double RealRTP = -1;
    public double LimitExtreme = -0.5;
    public double LimitLower = -1;
    public double LimitUpper;
    public bool SuperRide;
    public bool LimitDowngrade;
    public bool LimitDowngradeEver;
    public bool LimitUpgrade;
    public bool LimitMegaUpgrade;
    public bool LimitUpgradeEver = true;
}

/// <summary>Coins that came outside of spins.</summary>
public sealed class CreditExtraVo
{
    public bool IsPayment;

    /// <summary>The spin that follows.</summary>
    public int Index;

    /// <summary>With the progress in the level as its decimals.</summary>
    public float Level;
    public long Credit;
}
