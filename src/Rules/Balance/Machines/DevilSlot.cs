using Velmarin.Rules.Foundation;

namespace Velmarin.Rules.Balance;

/// <summary>The balance of the devil machine and its duel with dice.</summary>
public class DevilSlot
{
    /// <summary>Lives of the devil.</summary>
    public int DEVIL_SLOT_DEVIL_HP_MAX = 9;

    // The duel: a new player wins the first ones, then wins and losses keep near each other.
    public int DEVIL_ONBOARDING_WINS = 2;
    public int DEVIL_BALANCE_WINS_NUMBER = 3;

    // The jackpot.
    /// <summary>In minimum bets.</summary>
    public float DEVIL_JACKPOT_START_CREDIT_MINBET_MULTIPLICATOR = 25.0025f;
    public float DEVIL_KOEF_Z_BETU_DO_JACKPOTU = 0.02f;
    public float DEVIL_KOEF_NELINEARNEHO_ZBIERANIA = 1.5f;

    // What a lost duel costs.
    public float DEVIL_KOEF_Z_BANKROTU_DO_JACKPOTU = 0.25f;
    public float DEVIL_RTP_ROZDIEL = 0.22f;
    public float DEVIL_ROZPTYL_BANKROTU = 1.8f;
    public float DEVIL_MIN_BANKROT_BET_MULTIPLIER = 1;
    public float DEVIL_MAX_BANKROT_BET_MULTIPLIER = 100;

    /// <summary>Without effect at present.</summary>
    public List<int> DEVIL_FEATURE_GAME_SPIN_INDEX_LIST = [5, 15, 30];

    // The devil's offer multiplies its coins.
    public float DEVIL_OFFER_DEFAULT_MULTIPLIER = 1;

    /// <summary>As (chance, multiplier).</summary>
    public ProbabilityItem<float>[] DEVIL_OFFER_RANDOM_MULTIPLIER =
    [
        new(0.2f, 1.1f), new(0.2f, 1.2f), new(0.3f, 1.3f), new(0.16f, 1.4f), new(0.03f, 2),
        new(0.03f, 3), new(0.03f, 4), new(0.03f, 5), new(0.01f, 10), new(0.01f, 20),
    ];

    public virtual DevilSlot Init() => this;
}
