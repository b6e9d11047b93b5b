/*
 * Plays out one duel whose numbers all come from DevilDuel; the dice and counters only show them.
 * SetParams must come first, as the other methods read the feature and the duel. PlayerPlay throws
 * and rolls the player's dice, PlayerFinish rolls the devil's, and DevilFinish leads to ShowScore.
 * A draw offers another throw, while a decided duel goes through GameCompletedClick to
 * DevilFeatureGame.DevilGameComplete. The steps are chained by die signals and by tweens aimed at
 * this view, so Tweens.Kill(this) stops the delayed ones.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.Screens;
using Velmarin.Game.Services;
using Velmarin.Game.Sounds;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.SlotFeatures;

namespace Velmarin.Game.SlotFeatures;

/// <summary>The duel: the player and then the devil throw three dice, and the higher sum wins. The sums are drawn before the dice roll.</summary>
[ScreenViewPath("DevilPlayPopUp")]
public sealed class DevilPlayView : ScreenView
{
    private const float ShortestRoll = 3;
    private const float RollSpread = 4;
    private const float Thrown = 3.2f;
    private const float Parked = 0.3f;
    private const float ParkedX = 280;
    private const float ParkedY = 230;
    private const float ResultScale = 1.06f;

    private DevilFeatureGame featureGame = null!;
    private DevilDuel duel = null!;
    /// <summary>
    /// True when the view opens on a duel that was thrown already. The first PlayerPlay then rolls
    /// the recorded sums instead of drawing new ones, and clears the flag so that a throw after a
    /// draw is a real one.
    /// </summary>
    private bool m_LoadGame;
    /// <summary>
    /// Dice of the player that lie still in this throw. Clear must reset it: after a draw it would
    /// otherwise count on from 3 to 4 and never equal the number of dice again.
    /// </summary>
    private int m_CountPlayerFinish;
    private int m_CountDevilFinish;

    /// <summary>For those who are in a hurry: takes the result as soon as it is known.</summary>
    public required Button CloseButton { get; init; }
    public required Button PlayButton { get; init; }
    public required Button AgainButton { get; init; }
    public required Button OkButton { get; init; }
    public required Label OkText { get; init; }
    public required DiceMicroEngine[] _DicesPlayer { get; init; }
    public required DiceMicroEngine[] _DicesDevil { get; init; }
    public required SceneObject PlayerDices { get; init; }
    public required SceneObject DevilDices { get; init; }
    public required SceneObject FightPanel { get; init; }
    public required SceneObject PlayerWinAnimation { get; init; }
    public required SceneObject DevilWinAnimation { get; init; }
    public required SceneObject DrawAnimation { get; init; }
    public required TextHelper PlayerScoreText { get; init; }
    public required TextHelper DevilScoreText { get; init; }

    public required LifeComponentScript Lives { get; init; }

    /// <summary>Before the first throw: what can be won and lost.</summary>
    public required SceneObject Stakes { get; init; }

    // What the duel has brought, with its picture.
    public required SceneObject Outcome { get; init; }
    public required Label OutcomeText { get; init; }
    public required SceneObject LostLife { get; init; }
    public required SceneObject TakenCoins { get; init; }

    // The devil in his moods, and the light of a won duel.
    public required SceneObject DevilFace { get; init; }
    public required SceneObject DevilHit { get; init; }
    public required SceneObject DevilMocking { get; init; }
    public required SceneObject WinLight { get; init; }

    public override string? OpeningSound => null; // the duel has its own

    public void SetParams(DevilFeatureGame feature, DevilDuel duel)
    {
        (featureGame, this.duel) = (feature, duel);
        m_LoadGame = duel.IsThrown;
        // Reads the lives from the duel, so the fields must be set before.
        SetToDefault();
    }

    public override bool CanClose() => false;

    /// <summary>Only what was read can be left: a loss that nobody saw would look like stolen coins.</summary>
    public override void NavigationBackClicked()
    {
        // The button appears only after ShowScore has found a winner, so going back does nothing
        // earlier or after a draw.
        if (OkButton.Object.Active)
            OkButton.Click();
    }

    public override void FadeIn()
    {
        base.FadeIn();
        SoundModelNew.Instance?.Play(featureGame.Sounds.SoundtrackMusic.Id);
        SoundModelNew.Instance?.Play(featureGame.Sounds.FeatureGame.Id);
    }

    /// <summary>
    /// Handlers are added here once, not at each throw. The sound handlers look up featureGame only
    /// when they run, so SetParams may come later.
    /// </summary>
    protected override void HandleCreated()
    {
        base.HandleCreated();
        foreach (var die in _DicesPlayer)
            die.SIGNAL_COMPLETED.Add(PlayerFinish);
        foreach (var die in _DicesDevil)
            die.SIGNAL_COMPLETED.Add(DevilFinish);
        foreach (var die in _DicesPlayer.Concat(_DicesDevil))
            die.Touched.Add(() => SoundModelNew.Instance?.Play(featureGame.Sounds.DiceLanding.Id));
        PlayerScoreText._clearZero = DevilScoreText._clearZero = true;
        PlayerScoreText.SIGNAL_ANIMATION_TEXT_COMPLETED.Add(PlayCount);
        DevilScoreText.SIGNAL_ANIMATION_TEXT_COMPLETED.Add(PlayCount);
        PlayButton.OnClick(this, PlayerPlay);
        AgainButton.OnClick(this, PlayerPlay);
        OkButton.OnClick(this, GameCompletedClick);
        CloseButton.OnClick(this, GameCompletedClick);
    }

    protected override void HandleDisabled()
    {
        // Otherwise a delayed roll or score could still start on a view that is no longer shown.
        Tweens.Kill(this);
        base.HandleDisabled();
    }

    /// <summary>
    /// The state before the first throw. PlayerDices is hidden here and not in Clear, because
    /// PlayerPlay shows it again right after clearing.
    /// </summary>
    private void SetToDefault()
    {
        Clear();
        PlayerDices.Active = false;
        PlayButton.Object.Active = Stakes.Active = true;
        Lives.RefreshLife(duel.Record.HPCurrent, FirstSet: true);
        foreach (var die in _DicesPlayer)
            die.SetToDefault();
        foreach (var die in _DicesDevil)
            die.SetToDefault();
    }

    private void Clear()
    {
        // Comes first, so that no delayed call of the previous throw shows again what is hidden
        // below.
        Tweens.Kill(this);
        (m_CountPlayerFinish, m_CountDevilFinish) = (0, 0);
        foreach (var hidden in (ReadOnlySpan<SceneObject>)
        [
            PlayButton.Object, AgainButton.Object, OkButton.Object, CloseButton.Object, DevilDices, FightPanel,
            PlayerWinAnimation, DevilWinAnimation, DrawAnimation, WinLight, Stakes, Outcome,
        ])
            hidden.Active = false;
        foreach (var score in (ReadOnlySpan<TextHelper>)[PlayerScoreText, DevilScoreText])
        {
            // A count still running would overwrite the zero.
            score.StopTweeen();
            score.SetNumber(0);
        }

        ShowDevil(DevilFace);
    }

    private void PlayerPlay()
    {
        if (!duel.IsPending)
            return;
        Clear();
        // Must run before the lines below, which read the winner and the sum that the throw leaves
        // in the duel.
        if (!m_LoadGame)
            Throw();
        m_LoadGame = false;
        // A decided duel can be left while the dice still roll. A draw can't, because it needs
        // another throw.
        CloseButton.Object.Active = duel.Winner != DuelWinner.None;
        Roll(PlayerDices, _DicesPlayer, duel.Record.MiniGamePlayerNumber);
    }

    private void Throw()
    {
        // Read before the throw, while the totals below are read after it.
        var lives = duel.Record.HPCurrent;
        var winner = duel.Throw() switch { DuelWinner.Player => "player", DuelWinner.Devil => "devil", _ => "draw" };
        AnalyticsWrapper.TrackDevilFeatureGame(duel.Record.DevilTotalWins, duel.Record.PlayerTotalWins, winner, lives);
    }

    private void Roll(SceneObject group, DiceMicroEngine[] dice, int sum)
    {
        group.Active = true;
        // Also undoes the parking of the previous throw: the dice start below the centre at 3.2
        // times their size, then rise and shrink as if thrown in.
        group.LocalPosition = new(0, -600, 0);
        group.LocalScale = new Vector3(Thrown);
        group.LocalYTo(40, 1).Ease(Ease.OutQuad).Target(this);
        group.ScaleTo(1, 0.8f).Ease(Ease.OutQuad).Target(this);
        var faces = Randomizer.Random3Split(sum);
        // Each die gets its own length, so they stop one after another: a random value of 0.5
        // gives 3 + 4 * 0.5 = 5 seconds.
        for (var i = 0; i < dice.Length; i++)
            dice[i].RotateNow(faces[i], ShortestRoll + RollSpread * World.Current.EffectRandom.Value());
        SoundModelNew.Instance?.Play(featureGame.Sounds.DiceAnimation.Id);
    }

    private void PlayerFinish()
    {
        // Each die calls this, and only the last one to stop goes on.
        if (++m_CountPlayerFinish != _DicesPlayer.Length)
            return;
        FightPanel.Active = true;
        FightPanel.LocalPosition = new(0, 340, 0);
        FightPanel.LocalYTo(220, 0.5f).Delay(0.5f).Ease(Ease.OutBack).Target(this);
        Park(PlayerDices, -ParkedX);
        PlayerScoreText.SetNumberWithAnimation(duel.Record.MiniGamePlayerNumber, 0.5f, delay: 2);
        // The player's dice are parked from second 1 to second 2, so the devil's roll finds the
        // middle free.
        Tweens.Sequence().Target(this).CallAt(2, () => Roll(DevilDices, _DicesDevil, duel.Record.MiniGameDevilNumber));
    }

    private void DevilFinish()
    {
        if (++m_CountDevilFinish != _DicesDevil.Length)
            return;
        Park(DevilDices, ParkedX);
        DevilScoreText.SetNumberWithAnimation(duel.Record.MiniGameDevilNumber, 0.5f, delay: 2);
        // The devil's sum counts from second 2 to 2.5, which leaves it readable for a second
        // before the result.
        Tweens.Sequence().Target(this).CallAt(3.5f, ShowScore);
    }

    /// <summary>
    /// Waits a second so that the faces can be read, then takes a second to move the group aside
    /// and shrink it to 0.3.
    /// </summary>
    private void Park(SceneObject group, float x)
    {
        group.LocalXTo(x, 1).Delay(1).Ease(Ease.InOutQuad).Target(this);
        group.LocalYTo(ParkedY, 1).Delay(1).Ease(Ease.InOutQuad).Target(this);
        group.ScaleTo(Parked, 1).Delay(1).Ease(Ease.InOutQuad).Target(this);
    }

    private void ShowScore()
    {
        var (sound, result, devil) = duel.Winner switch
        {
            DuelWinner.Player => (featureGame.Sounds.DiceWin, PlayerWinAnimation, DevilHit),
            DuelWinner.Devil => (featureGame.Sounds.DiceLoose, DevilWinAnimation, DevilMocking),
            _ => (featureGame.Sounds.DiceDraw, DrawAnimation, DevilFace),
        };
        SoundModelNew.Instance?.Play(sound.Id);
        OkText.Text = duel.Winner == DuelWinner.Player ? "GREAT!" : "OH NO!";
        WinLight.Active = duel.Winner == DuelWinner.Player;
        CloseButton.Object.Active = duel.Winner != DuelWinner.None;
        ShowDevil(devil);
        // Must follow ShowDevil, which puts the figure back to X 0, where the shaking starts.
        devil.LocalXTo(8, 0.05f).Loops(8, backAndForth: true).Target(this);

        result.Active = true;
        result.LocalScale = new Vector3(2.4f);
        result.ScaleTo(ResultScale, 0.25f).Ease(Ease.InQuad).Target(this);
        // The result lands after 0.25 seconds, the outcome follows at 0.3 and the button at 0.55,
        // so it can't be clicked before the outcome is there.
        var button = duel.Winner == DuelWinner.None ? AgainButton : OkButton;
        Tweens.Sequence().Target(this).CallAt(0.55f, () => button.Object.Active = true);
        if (duel.Winner != DuelWinner.None)
            ShowOutcome(duel.Winner == DuelWinner.Player);
    }

    private void ShowOutcome(bool isWin)
    {
        // The duel is settled only when the player confirms, so the record still counts the life
        // just lost. HPCurrent 3 gives "2 LEFT", and 1 gives 0, which announces the jackpot.
        var livesLeft = duel.Record.HPCurrent - 1;
        if (isWin)
            Lives.RefreshLife(livesLeft, FirstSet: false);
        (LostLife.Active, TakenCoins.Active) = (isWin, !isWin);
        // The first case catches each loss, so the number of lives matters only after a win.
        OutcomeText.Text = (isWin, livesLeft) switch
        {
            (false, _) => "HE TAKES " + StringHelper.FormatCurrency(duel.Loss, prefix: true),
            (_, > 0) => $"HE LOSES A LIFE, {livesLeft} LEFT",
            _ => "HIS JACKPOT IS YOURS!",
        };
        Tweens.Sequence().Target(this).CallAt(0.3f, () => Outcome.Active = true);
    }

    private void ShowDevil(SceneObject shown)
    {
        foreach (var devil in (ReadOnlySpan<SceneObject>)[DevilFace, DevilHit, DevilMocking])
        {
            devil.Active = devil == shown;
            // A shake that was killed midway may have left the figure off its place.
            devil.LocalPosition = devil.LocalPosition with { X = 0 };
        }
    }

    private void PlayCount()
    {
        // A counter that completes while the view is disabled stays silent.
        if (ActiveAndEnabled)
            SoundModelNew.Instance?.Play(featureGame.Sounds.DiceCount.Id);
    }

    /// <summary>
    /// Serves both the OK and the close button. It refuses a throw without a winner and a duel that
    /// is settled already, then closes the view before the machine shows the consequences.
    /// </summary>
    private void GameCompletedClick()
    {
        var winner = duel.Winner;
        if (winner == DuelWinner.None || !duel.IsPending)
            return;
        ScreenHolder.Instance.ClosePopup<DevilPlayView>();
        featureGame.DevilGameComplete(winner == DuelWinner.Player);
    }
}
