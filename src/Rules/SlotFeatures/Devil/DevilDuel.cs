using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Rules.SlotFeatures;

/// <summary>
/// The player's duel with the devil of a machine. Each step is stored at once: a duel that was left goes on with the throw
/// that was drawn, and is settled once.
/// </summary>
public sealed class DevilDuel
{
    /// <summary>Seconds in which the shown balance sinks.</summary>
    private const float Sinks = 3.5f;

    private readonly DevilDice dice;
    private readonly DevilSums sums;

    public DevilDuel(string slotId)
    {
        Record = Find(slotId);
        dice = new(Record, AllDefinitions.DevilSlot, World.Current.Random);
        sums = new(Record, AllDefinitions.DevilSlot, World.Current.Random);
        sums.Begin(ProfileHelper.BetInfo.MinBet);
        PlayerProfile.MarkChanged();
    }

    public DevilFeatureGameVo Record { get; }

    /// <summary>Began, and isn't settled.</summary>
    public bool IsPending => Record.BankrotMiniGame;

    /// <summary>None before the first throw and after a level one.</summary>
    public DuelWinner Winner => dice.Winner;

    /// <summary>A throw was drawn in this duel.</summary>
    public bool IsThrown => Record.MiniGamePlayerNumber > 0;

    /// <summary>What the devil takes when his win is settled; 0 if he hasn't won.</summary>
    public long Loss => DevilSums.GetTaken(Record.MiniGameLoss, ProfileHelper.GetSoftCurrency());

    /// <summary>What the player has against the devil of a machine.</summary>
    public static DevilFeatureGameVo Find(string slotId) => PlayerProfile.Current.DevilFeatureGames.FindOrAdd(slotId);

    /// <summary>An ordinary spin: it feeds the jackpot. Written with the spin.</summary>
    public void AddSpin(long bet)
    {
        sums.AddSpin(bet);
        PlayerProfile.MarkChanged();
    }

    public void Start(long bet)
    {
        (Record.BankrotMiniGame, Record.BankrotBet) = (true, bet);
        (Record.MiniGamePlayerNumber, Record.MiniGameDevilNumber, Record.MiniGameLoss) = (0, 0, 0); // else a restart would play the last duel again
        PlayerProfile.Store();
    }

    /// <summary>Draws the dice, and what the devil takes if he has won.</summary>
    public DuelWinner Throw()
    {
        var winner = dice.Throw();
        Record.MiniGameLoss = winner == DuelWinner.Devil ? sums.GetBankrotCreditsFromBet(Record.BankrotBet, ProfileHelper.BetInfo.MinBet) : 0;
        PlayerProfile.Store();
        return winner;
    }

    /// <summary>The player has won: answers the jackpot, paid already, when it was the devil's last life; else 0.</summary>
    public long Win()
    {
        Record.BankrotMiniGame = false;
        var jackpot = sums.Win();
        ProfileHelper.SettleCoins(jackpot, CurrencyDispatcher.DEVIL_JACKPOT);
        return jackpot;
    }

    /// <summary>The devil has won and takes his coins.</summary>
    public DevilLoss Lose()
    {
        Record.BankrotMiniGame = false;
        var loss = sums.Lose(Record.MiniGameLoss, ProfileHelper.GetSoftCurrency());
        ProfileHelper.SettleCoins(-loss.Taken, "", coinsFly: false, Sinks);
        return loss;
    }
}
