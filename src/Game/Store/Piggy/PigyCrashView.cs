using Velmarin.Game.Foundation;
using Velmarin.Game.Screens;

namespace Velmarin.Game.Store;

/// <summary>The piggy bank breaks before the player's eyes. Only the end of its clip leads on, to the coins that it held.</summary>
[ScreenViewPath("PiggyCrashPopup")]
public sealed class PigyCrashView : ScreenView
{
    private long m_Credits;
    private int m_index;

    /// <summary>By the piggy's size. Each plays by itself when it is shown.</summary>
    public required AnimationBasic[] _PiggyListSprites { get; init; }

    public override string? OpeningSound => null;
    public override string? ClosingSound => null;

    /// <summary>The coins paid, and which piggy it was.</summary>
    public void SetParams(long credits, int index)
    {
        (m_Credits, m_index) = (credits, Math.Min(index, _PiggyListSprites.Length - 1));
        for (var i = 0; i < _PiggyListSprites.Length; i++)
            _PiggyListSprites[i].Object.Active = i == m_index;
    }

    public override bool CanClose() => false;

    protected override void HandleCreated()
    {
        base.HandleCreated();
        foreach (var clip in _PiggyListSprites)
            clip.SIGNAL_ANIMATION_COMPLETED += AnimationCompleted;
    }

    private void AnimationCompleted(object? sender, EventArgs e)
    {
        ScreenHolder.Instance.CloseAllPopups();
        ScreenHolder.Instance.ShowScreen<PurchaseRewardPopupView>(view =>
        {
            view.SetParams(m_Credits, "");
            view.Goods!.ShowPicture(Goods.GetPig(m_index));
        });
    }
}
