/*
 * Shows the prize of the claim that the tournament logic holds open, and collects it when the base
 * view calls Pay. Init has to find such a claim, as the amount shown is read from it.
 */
using Velmarin.Game.Screens;
using Velmarin.Game.SlotFeatures;
using Velmarin.Game.TopBar;
using Velmarin.Rules.Tournaments;

namespace Velmarin.Game.Tournaments;

/// <summary>Celebrates the prize of a tournament, and pays it.</summary>
[ScreenViewPath("SocialPrizePopup")]
public sealed class SocialPrizePopupView : WinCelebrationView
{
    private TournamentClaim claim = null!;

    /// <summary>The tournament's, on the frame of the amount.</summary>
    public ImageGraphic Emblem { get; set; } = null!;
    public Dictionary<string, Sprite> Emblems { get; set; } = [];

    protected override float m_TotalTime => 4;
    protected override float EndScale => 1.4f;
    protected override uint Tint => SocialSelectionPopupView.Tint;
    protected override float DoubleFactor => 1;
    protected override bool CanDouble => false;
    protected override long Amount => claim.Prize;

    public override void Init()
    {
        // Set before base.Init, because Amount reads claim and would fail on null.
        claim = SocialManager.Instance!.Logic.Job.OpenClaim!;
        Emblem.Sprite = Emblems[claim.Tournament.Data.Type];
        base.Init();
    }

    protected override void Pay()
    {
        var from = CollectButton.Object.Position;
        // Collect returns the coins to animate; with zero or less none fly to the balance.
        if (claim.Collect() is > 0 and var coins)
            EffectHelper.Instance?.FlyToBalance(coins, from);
    }

    protected override void OnReward()
    {
    }
}
