using Velmarin.Rules.Foundation;

namespace Velmarin.Rules.Player;

/// <summary>All that a player owns and has done. Fields are stored in this order, under these names.</summary>
public sealed class UserProfileVo
{
    public MigrationStatus UserProfileMigration = MigrationStatus.CanMigrate;
    public bool GDPRShown;
    public bool CBMigration;
    public string? UserId;
    public string? CountryCode;
    public string? AdvertisingId;

    /// <summary>Counts changes: only a higher version is written.</summary>
    public long Version;
    public bool ForceOverrideVersion;
    public bool IsAnonymous = true;

    public long SoftCurrency;
    public double ExtraCurrency1;
    public double ExtraCurrency2;
    public long SoftCurrencySpent;
    public double ExtraCurrency1Spent;
    public double ExtraCurrency2Spent;

    public int SessionCounter;
    public int CrossPromoLastEndSession;
    public long ExpCurLevel;
    public long ExpTotal;
    public int PlayerLevel = 1;
    public int RateUsDialogShowCount;
    public int RateUsDialogRated;
    public int TutorialListaTopStep;

    /// <summary>Older layout.</summary>
    public DateTime FirstTimeStart;
    public SerializableDateTime FirstTimeStartNew;

    public List<BoughtGameProductVO> ProductsOwnedList = [];
    public List<SpecialOfferVO> SpecialOffers = [];
    public List<SlotsStatsVO> SlotsStats = [];
    public List<JackpotVO> Jackpots = [];
    public TimeManagerVO TimeManagerState = new();
    public int PlayerPurchaseTier;
    public int SpinCollected;
    public int WelcomeBonusCollected;
    public int ShopBonusCollected;

    /// <summary>The highest balance ever held.</summary>
    public long CreditBestDealMaxAchieved;
    public long CreditsInPiggyBank;
    public bool CreditsInPiggyBankPaypal = true;
    public PiggyDefinition? CurrentPiggydefinition;
    public long ImpressionBuySomethingCounter;
    public long ImpressionsToDecreasePurchaseTier;
    public int SpinsAfterPurchaseCounter;
    public int JokerFriendFreeActivations;
    public PlayerRideVO PlayerRideVO = new();
    public List<TournamentHistoryDataVO> SocialHistory = [];
    public int TournamentsPlayedPerLiveOps;

    /// <summary>-1 until one is drawn.</summary>
    public int TestGroup = -1;

    public bool TutorialShowRepair;
    public bool TutorialShowRepairSaloon;
    public bool TutorialShowRepairChurch;
    public bool TutorialShowRepairStore;
    public bool TutorialCollectBuildingCoins;
    public bool TutorialBuyBuilding;
    public bool TutorialFirstSpin;

    public long UpdateCanBeRewardedVersion = long.MaxValue;
    public int UpdateStartVersion;
    public int ClearLocalProfileCounter;
    public long ApplicationStartupTimeSeconds;

    // The special machines: lists by slot id, beside the single fields of an older layout.
    public List<AphroditeCollectingVo> AphroditeCollectings = [];
    public List<AphroditeFeatureGameVo> AphroditeFeatureGames = [];
    public float JackpotMinorCounter;
    public float JackpotMajorCounter;
    public float JackpotGrandCounter;
    public int JackpotMinorTotalCollectedCount;
    public int JackpotMajorTotalCollectedCount;
    public int JackpotGrandTotalCollectedCount;
    public int JackpotMinorSpinIndexSiceLastJackpot;
    public int JackpotMajorSpinIndexSiceLastJackpot;
    public int JackpotGrandSpinIndexSiceLastJackpot;
    public long JackpotLastBet = -1;
    public int JackpotFreeSpins;
    public List<SizzlingJackpotCollectingVo> JackpotCollectings = [];
    public long TigersJackpot;
    public int TigersJackpotCounter;
    public int TigersEyeNextCounter;
    public List<TigersCollectingVo> TigersCollectings = [];
    public long AngelJackpot;
    public List<AngelLineVo> AngelCollectedLines = [];
    public List<int> AngelJackpotCollectedSymbols = [];
    public List<AngelCollectingVo> AngelCollectings = [];
    public long DevilJackpot;
    public int DevilHPCurrent;
    public long DevilTotalBetCoins;
    public long DevilTotalBankrotCoins;
    public bool DevilBankrotMiniGame;
    public long DevilBankrotBet;
    public int DevilMiniGameDevilNumber;
    public int DevilMiniGamePlayerNumber;
    public int DevilBalanceWinNumber;
    public int DevilDevilTotalWins;
    public int DevilPlayerTotalWins;
    public List<DevilFeatureGameVo> DevilFeatureGames = [];

    public VipDataVO? VipServiceData;

    /// <summary>Rewards of reached levels, VIP bonus included, that aren't in the balance yet.</summary>
    public long UnpaidLevelUpReward;

    /// <summary>Coins that came and went beside the spins: the record of a pending win tells by it what happened later.</summary>
    public long CoinsBesideSpins;

    /// <summary>Paid products that bring something else than coins and haven't brought it yet.</summary>
    public List<string> OwedPurchases = [];

    /// <summary>The highest balance when a best deal was asked for last. It is paid by that, also when the balance began anew meanwhile.</summary>
    public long CreditBestDealAsked;

    /// <summary>Wins of wheel spins that aren't in the balance yet.</summary>
    public long UnpaidWheelWins;

    /// <summary>The free wheel spin was taken, but its wheel hasn't turned yet.</summary>
    public bool IsFreeWheelSpinOwed;

    /// <summary>Spent gems with which the city reached the status that it keeps, whatever was sold since.</summary>
    public double CityStatusGems;

    /// <summary>Levels whose scripted win was given.</summary>
    public List<int> ScriptedWins = [];

    /// <summary>The city status that was celebrated last; 0 before the city was first opened.</summary>
    public int CelebratedCityStatus;

    public UserProfileVo()
    {
    }

    public UserProfileVo(string userId) => UserId = userId;

    /// <summary>Fills since the last break of the piggy bank; not stored.</summary>
    public int CreditsInPiggyBankCount { get; set; }

    /// <summary>Settled name of <see cref="PlayerProfile.MarkChanged"/>.</summary>
    public void Save() => Version++;
}
