namespace Velmarin.Rules.Balance;

/// <summary>The balance of the angel machine, which collects lines.</summary>
public class AngelSlot
{
    /// <summary>Symbols that make the jackpot.</summary>
    public int ANGEL_SYMBOLS_MAX = 8;

    /// <summary>The share of each bet that goes into the jackpot.</summary>
    public float ANGEL_SLOT_KOEF_Z_BETU_DO_JACKPOTU = 0.08f;

    // The mystery box multiplies its coins by a chance between these.
    public float ANGEL_BOX_OFFER_RANDOM_MIN_MULTIPLIER = 1.1f;
    public float ANGEL_BOX_OFFER_RANDOM_MAX_MULTIPLIER = 1.4f;

    // Without effect at present.
    public float ANGEL_SLOT_MAX_TIME = 8_640_000;
    public float ANGEL_SLOT_TUTORIAL_SPINS = 200;
    public float ANGEL_SLOT_TUTORIAL_LIMIT_COUNT = 3;

    public virtual AngelSlot Init() => this;
}
