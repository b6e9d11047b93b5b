/*
 * Keeps the bet text and the bet buttons in line with the engine's bet, the limits in
 * ProfileHelper.BetInfo and the free spins still owed. RefreshBet sets text and style, while
 * SetButtonsInteractable decides what can be pressed. A new bet goes to Engine.SelectBet first and
 * is then shown by RefreshBet, which reads it back from the engine.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.SlotEngine;

// The bet and its buttons.
public sealed partial class ListaBotScript
{
    private bool OwesFreeSpins => ProfileHelper.FreeSpinsHasAny(Engine.SlotStatsInfo.SlotId!);

    public void RefreshBet()
    {
        if (OwesFreeSpins)
        {
            // Owed free spins carry a bet of their own, so that one is shown and not Engine.Bet.
            BetText.Text = StringHelper.FormatCurrency(Engine.SlotStatsInfo.FreeSpinsData.Bet, false);
            BetPlusButton.SetBetButtonStyle(BetPlusButtonScript.TYPE_NORMAL_BET);
            return;
        }

        BetText.Text = StringHelper.FormatCurrency(Engine.Bet, true);
        BetPlusButton.SetBetButtonStyle(GetBetStyle(Engine.Bet));
    }

    /// <summary>While free spins are owed, the bet buttons stay off whatever is asked.</summary>
    public void SetButtonsInteractable(bool interactable, long bet)
    {
        if (interactable)
            RefreshBet();
        var info = ProfileHelper.BetInfo;
        var canBet = interactable && !OwesFreeSpins;
        // Plus is measured against MaxSuperBet but the max button against MaxBet, so at the
        // level's largest bet plus can stay on while max goes off.
        BetPlusButton.SetInteractable(canBet && bet < info.MaxSuperBet);
        BetMax.Interactable = canBet && bet < info.MaxBet;
        BetMinusButton.Interactable = canBet && bet > info.MinBet;
        InfoButton.Interactable = interactable;
    }

    /// <summary>After a level-up's reward: small bets rise by themselves, for others there is a notice.</summary>
    public void SetMaxBet()
    {
        var info = ProfileHelper.BetInfo;
        // With a limit of 1000, a MaxBet of 500 and a bet of 200, the bet becomes 500; with a
        // MaxBet of 2000 it stays at 200 and the notice is considered.
        if (AllDefinitions.Onboarding.AUTOSET_MAX_BET_LITMIT >= info.MaxBet && Engine.Bet < info.MaxBet)
        {
            Engine.SelectBet(info.MaxBet);
            RefreshBet();
        }
        else
        {
            ShowNewBetNotice();
        }
    }

    /// <summary>The max-bet button.</summary>
    private void _BtnBetMaxClick()
    {
        var largest = ProfileHelper.BetInfo.MaxBet;
        if (Engine.Bet >= largest)
            return;
        Engine.SelectBet(largest);
        RefreshBet();
        BetPlusButton.SetInteractable(false);
        BetMax.Interactable = false;
        BetMinusButton.Interactable = true;
    }

    private void ShowNewBetNotice()
    {
        var machine = Engine.SlotsDefinition;
        // The cast keeps the fraction: a bet of 200 with 10000 credits gives 0.02. Zero credits
        // give infinity for a positive bet, hence no notice.
        var isSmall = (float)Engine.Bet / ProfileHelper.GetSoftCurrency() <= AllDefinitions.Economy.BET_RECOMEDATION;
        if (Engine.Bet < ProfileHelper.BetInfo.MaxBet && isSmall && machine._LevelPrefabId != "SizzlingJackpotNew"
            && machine._SlotId != "SlotDefAngelNew" && !machine._SlotId.Contains("Social", StringComparison.Ordinal))
            BetPlusButton.ShowNewBetUnlocked(ProfileHelper.HasNewMaxBet(machine._SlotId));
    }

    private static int GetBetStyle(long bet)
    {
        var info = ProfileHelper.BetInfo;
        if (info.BetListSuperBet.Count == 0)
            return BetPlusButtonScript.TYPE_NORMAL_BET;
        // With level bets 100, 200 and 500 and some super bets, 1000 is active, 500 is enable and
        // 200 is normal. Contains has succeeded before [^1] is read, so the list can't be empty
        // there.
        if (!info.BetListByLevel.Contains(bet))
            return BetPlusButtonScript.TYPE_OVER_BET_ACTIVE;
        return bet == info.BetListByLevel[^1] ? BetPlusButtonScript.TYPE_OVER_BET_ENABLE : BetPlusButtonScript.TYPE_NORMAL_BET;
    }
}
