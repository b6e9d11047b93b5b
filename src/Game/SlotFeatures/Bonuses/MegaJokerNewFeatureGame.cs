using Velmarin.Rules.SlotFeatures;
using Velmarin.Rules.Slots;

namespace Velmarin.Game.SlotFeatures;

/// <summary>The mega joker's fruit bonus: the player picks baskets until three fruits of a kind win its prize.</summary>
public sealed class MegaJokerNewFeatureGame : PrizeBonus
{
    private BasketBoard board = null!;

    public required MegaJokerPickBucketPopup PickBucketPopup { get; init; }

    public override void OnInit()
    {
        base.OnInit();
        PickBucketPopup.Object.ToFront();
    }

    protected override int Settle(WinPrototypeVo start)
    {
        board = new(start, World.Current.EffectRandom);
        return BasketBoard.Prize(board.WinSymbol);
    }

    protected override IEnumerator<Wait> Process()
    {
        PickBucketPopup.Show(board, engine.Bet);
        return WaitFor(PickBucketPopup);
    }
}
