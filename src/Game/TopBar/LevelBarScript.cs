using System.Globalization;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.TopBar;

/// <summary>The player's level and how much of the next one is done.</summary>
public sealed class LevelBarScript : ProgressBarScript
{
    private const float BeatScale = 1.3f;
    private const float BeatSeconds = 0.35f;

    private int m_ShownLevel;

    public required Label LevelText { get; init; }

    /// <summary>Carries the level; beats when it changes.</summary>
    public required SceneObject LevelStar { get; init; }

    /// <summary>Shown while bets bring more experience.</summary>
    public required BoosterBadge XPBoostIcon { get; init; }

    public void ShowLevel(int level)
    {
        if (level == m_ShownLevel)
            return;
        if (m_ShownLevel > 0)
            Beat();
        m_ShownLevel = level;
        Span<char> text = stackalloc char[12];
        level.TryFormat(text, out var length, default, CultureInfo.InvariantCulture);
        LevelText.SetText(text[..length]);
    }

    /// <summary>Moves the bar to the player's progress; full while a level-up waits to be celebrated.</summary>
    public void Refresh(bool animateFromZero) =>
        MoveTo(ProfileHelper.LastLevelUpInfo.IsLevelUp ? 1 : ProfileHelper.GetLevelProgress(), animateFromZero);

    public void AnimateXPEventBadge() => XPBoostIcon.Animate();

    protected override void HandleCreated()
    {
        base.HandleCreated();
        Messages<GameEventDefinition>.Subscribe(ChannelID.XP_BOOSTER, OnMessage);
    }

    protected override void HandleDestroyed()
    {
        Messages<GameEventDefinition>.Unsubscribe(ChannelID.XP_BOOSTER, OnMessage);
        base.HandleDestroyed();
    }

    private void Beat()
    {
        Tweens.Kill(LevelStar);
        LevelStar.LocalScale = new(BeatScale, BeatScale, 1);
        LevelStar.ScaleTo(1, BeatSeconds).Ease(Ease.OutBack, 3);
    }

    private void OnMessage(GameEventDefinition gameEvent) => AnimateXPEventBadge();
}
