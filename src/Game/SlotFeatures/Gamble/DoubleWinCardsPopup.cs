using Velmarin.Game.Screens;
using Velmarin.Game.Services;
using Velmarin.Game.SlotEngine;
using Velmarin.Game.Sounds;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.SlotFeatures;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.SlotFeatures;

/// <summary>
/// Gambles the open machine's win on the colour of cards, up to five times in a row. What comes of it is written into the
/// engine's win, which the engine then collects: no coin moves here.
/// </summary>
[ScreenViewPath(ScreenPaths.Gamble)]
public sealed partial class DoubleWinCardsPopup : ScreenView
{
    private const float AboveScreen = 800;
    private const float AllWonSeconds = 6;

    /// <summary>The prize at stake; 0 after a wrong guess.</summary>
    private long _vyhra;
    private long stake; // the win before the first guess

    /// <summary>1 before the first guess.</summary>
    private int _pokusNumber;

    /// <summary>Something moves: presses are ignored.</summary>
    private bool _isTweening;
    private bool _isWrongTyp;
    private bool isOver;
    private long[] prizes = [];

    public required SceneObject Panel { get; init; }
    public override SceneObject Arriving => Panel;
    public required Button RedButton { get; init; }
    public required Button BlackButton { get; init; }
    public required Button CollectButton { get; init; }
    public required Label CollectButtonText { get; init; }
    public required Label CreditText { get; init; }
    public required Label WinCreditText { get; init; }

    /// <summary>From the smallest prize to the largest.</summary>
    public required List<GambleItemScript> WinItemList { get; init; }

    /// <summary>One for each guess.</summary>
    public required List<CardItemScript> CardsList { get; init; }

    /// <summary>Shown when every guess was right.</summary>
    public required SceneObject _DoPlnaAnimacia { get; init; }
    public required Particles _ParticleDoPlna { get; init; }

    private static MasterEngine Engine => MasterEngine.Instance!;

    public override string? ClosingSound => null; // its panel leaves before

    public override void Init()
    {
        _isWrongTyp = isOver = false;
        _isTweening = true; // until the first card lies there
        _pokusNumber = 1;
        _vyhra = stake = Engine.CurrentWin;
        RedrawSipky();
        RedrawWinItems();
        RedrawText();
        SetInteractable(false);
        SkovajKarty();
        _DoPlnaAnimacia.Active = false;
        base.Init();
    }

    public override void FadeIn()
    {
        base.FadeIn();
        Tweens.Kill(Panel);
        Panel.LocalPosition = new(0, AboveScreen, 0);
        Panel.LocalYTo(0, 0.4f).Ease(Ease.OutCubic).OnEnd(FadeInComplete);
    }

    /// <summary>Only the end of the gamble closes it: the result must reach the engine.</summary>
    public override bool CanClose() => false;

    public override void NavigationBackClicked() => CollectButtonClick();

    /// <summary>Takes the prize at stake.</summary>
    public void CollectButtonClick()
    {
        if (_isTweening || isOver || _isWrongTyp || _pokusNumber > GambleLadder.Steps)
            return;
        SoundModelNew.Instance?.Play(SoundIds.Click);
        if (_pokusNumber != 1)
            Report();
        StopGuessing();
        ClosePopup();
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        CollectButton.Clicked.Add(CollectButtonClick);
        RedButton.Clicked.Add(RedButtonClick);
        BlackButton.Clicked.Add(BlackButtonClick);
    }

    private void FadeInComplete()
    {
        PridajKartu();
        SetInteractable(true);
        RedrawSipky();
    }

    private void VybuchaneNaMax()
    {
        StopGuessing();
        ScreenHolder.Instance.Blend();
        _DoPlnaAnimacia.Active = true;
        _ParticleDoPlna.Clear();
        _ParticleDoPlna.Play();
        SoundModelNew.Instance?.Play(SoundIds.GambleAtMaximum);
        AnalyticsWrapper.TrackDoubleRewardMax(prizes[^1]);
        Report();
        Tweens.Sequence().Target(Object).CallAt(AllWonSeconds, Finish);
    }

    private void Finish()
    {
        StopGuessing();
        ClosePopup();
    }

    private void StopGuessing()
    {
        isOver = true;
        SetInteractable(false);
    }

    private void ClosePopup()
    {
        var sequence = Tweens.Sequence().Target(Object);
        sequence.Insert(1, Panel.LocalYTo(AboveScreen, 0.8f).Ease(Ease.Linear));
        sequence.CallAt(1, () => SoundModelNew.Instance?.Play(UiSounds.WindowCloses));
        sequence.OnEnd(Exit);
    }

    private static void Exit() => ScreenHolder.Instance.CloseLastPopup(forceClose: true);

    private void Report() => AnalyticsWrapper.ReportRisk(ProfileHelper.GetSoftCurrency(), stake, _vyhra, _pokusNumber);

    private void RedrawWinItems()
    {
        prizes = GambleLadder.Prizes(_vyhra);
        for (var i = 0; i < WinItemList.Count; i++)
        {
            WinItemList[i].SetIsActive(false);
            WinItemList[i].CoinsText.Text = Dollars(prizes[i]);
        }
    }

    /// <summary>Marks the prize of the next guess.</summary>
    private void RedrawSipky()
    {
        for (var i = 0; i < WinItemList.Count; i++)
            WinItemList[i].PreviewMode(!_isWrongTyp && i == _pokusNumber - 1);
    }

    private void RedrawText()
    {
        CreditText.Text = Dollars(ProfileHelper.GetSoftCurrency());
        WinCreditText.Text = Dollars(_vyhra);
        CollectButtonText.Text = _isWrongTyp ? "EXIT" : "TAKE";
        RedButton.Interactable = BlackButton.Interactable = !_isWrongTyp && _pokusNumber <= GambleLadder.Steps;
    }

    private void SetInteractable(bool interactable) =>
        RedButton.Interactable = BlackButton.Interactable = CollectButton.Interactable = interactable;

    private static string Dollars(long amount) => StringHelper.FormatCurrency(amount, true);
}
