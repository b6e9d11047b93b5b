using Velmarin.Game.Foundation;
using Velmarin.Game.TopBar;
using Velmarin.Rules.SlotFeatures;

namespace Velmarin.Game.SlotFeatures;

/// <summary>The devil's jackpot: its counter, and the coins that fly to it and out of it.</summary>
public sealed class DevilJackpotComponentScript : Component
{
    private const float OpeningSeconds = 2;
    private const float GrowthSeconds = 20;
    private const float TakingSeconds = 3.5f;
    private const float PayingSeconds = 8;
    private const float SumAfter = 0.9f;
    private const float SumSeconds = 1.1f;
    private const float CoinSeconds = 0.8f;
    private const float ShownSeconds = 0.4f;
    private const float FlownPart = 0.7f;

    /// <summary>The player's end of all flights.</summary>
    public required SceneObject PointA { get; init; }

    /// <summary>The jackpot's end.</summary>
    public required SceneObject PointB { get; init; }
    public required TextHelper Text { get; init; }
    public required DevilCharacterAnimation _DevilCharacterAnimation { get; init; }

    /// <summary>Tells that the devil is beaten; its length is given beside it.</summary>
    public required SceneObject Beaten { get; init; }
    public required float BeatenSeconds { get; init; }

    /// <summary>In it: what the player has won.</summary>
    public required TextHelper BeatenSum { get; init; }
    public required SceneObject BackgroundDuringJackpotCounting { get; init; }

    public void Init(long jackpot)
    {
        BackgroundDuringJackpotCounting.Active = Beaten.Active = false;
        Text.SetPrefix("$");
        RefreshText(jackpot, OpeningSeconds);
    }

    public void ReportSpin(long jackpot) => RefreshText(jackpot, GrowthSeconds);

    /// <summary>The devil takes his coins, which the balance has lost already.</summary>
    public void ReportBankrot(DevilLoss loss, Action completed)
    {
        _DevilCharacterAnimation.ShowDevil();
        Fly((long)(loss.ToJackpot * FlownPart), TakingSeconds, randomType: false, PointA, PointB, (total, _) =>
        {
            if (!IsDestroyed)
                RefreshText(loss.JackpotBefore + total, CoinSeconds);
        }, () =>
        {
            _DevilCharacterAnimation.HideDevil();
            RefreshText(loss.JackpotBefore + loss.ToJackpot, GrowthSeconds);
            completed();
        });
    }

    /// <summary>Shows how the jackpot comes to the player. He has it already: the shown balance follows the coins.</summary>
    public void ShowJackpotAnimation(long devilJackpot, Action AnimationCompleted)
    {
        _DevilCharacterAnimation.HideFace();
        Text.StopTweeen();
        Text.SetNumber(devilJackpot);
        BackgroundDuringJackpotCounting.Active = Beaten.Active = true;
        BeatenSum.SetNumber(0);
        BeatenSum.SetNumberWithAnimation(devilJackpot, SumSeconds, delay: SumAfter);
        Invoke(Pay, BeatenSeconds);

        void Pay()
        {
            RefreshText(0, PayingSeconds);
            Fly(devilJackpot, PayingSeconds, randomType: true, PointB, PointA, (_, share) => ListaTopScript.Instace?.AddSoftVirutalCurrency(share, ShownSeconds), () =>
                _DevilCharacterAnimation.ShowFinalAnimation(AnimationCompleted));
        }
    }

    private void RefreshText(long value, float duration) => Text.SetNumberWithAnimation(value, duration);

    // The coins outlive the machine, and so does what they bring; the rest ends with it.
    private void Fly(long coins, float seconds, bool randomType, SceneObject from, SceneObject to, Action<long, long> landed, Action completed) =>
        EffectHelper.Instance?.ReplaceSoftCurrency(coins, seconds, randomType, from.Position, to.Position, landed, () =>
        {
            if (!IsDestroyed)
                completed();
        });
}
