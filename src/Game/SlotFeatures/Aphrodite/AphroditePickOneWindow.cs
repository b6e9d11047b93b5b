using System.Globalization;
using Velmarin.Game.SlotEngine;
using Velmarin.Game.Sounds;

namespace Velmarin.Game.SlotFeatures;

/// <summary>The player turns one of several cards; each hides a number of free spins. Whichever he picks holds the number that he has won.</summary>
public sealed class AphroditePickOneWindow : FeatureWindows
{
    private const float Unlocks = 0.6f;
    private const float HalfTurn = 0.3f;
    private const float OthersAfter = 0.6f;
    private const float ChosenScale = 1.1f;

    private static readonly Rgba Others = Rgba.Hex("#C0A8DC");

    private readonly List<int> numberOfSpins = [];
    private bool isSelected;
    private int won;

    public required SceneObject Panel { get; init; }
    public required List<SpinSelector> Choices { get; init; }

    /// <summary>Appears with the chosen card: goes on.</summary>
    public required Button ContinueButton { get; init; }
    public required Label WonText { get; init; }

    /// <summary>A card is turned.</summary>
    public Signal<SceneObject> OnSelected { get; } = new();

    /// <param name="spinsIndex">The number that was won.</param>
    /// <param name="numberOfSpins">All that may be won; more than there are cards.</param>
    public void Init(int spinsIndex, List<int> numberOfSpins)
    {
        this.numberOfSpins.Clear();
        this.numberOfSpins.AddRange(numberOfSpins);
        won = numberOfSpins[spinsIndex];
        this.numberOfSpins.RemoveAt(spinsIndex);
        isSelected = false;
        foreach (var choice in Choices)
            choice.Lay();
        ContinueButton.Object.Active = WonText.Object.Active = false;
    }

    public void Show() => Open(Panel, Unlocks);

    protected override void HandleCreated()
    {
        base.HandleCreated();
        Add(Panel, ContinueButton, () => { });
        foreach (var choice in Choices)
            choice.SelectButton.OnClick(() => Select(choice));
    }

    private void Select(SpinSelector chosen)
    {
        if (isSelected)
            return;
        isSelected = true;
        World.Current.EffectRandom.Shuffle(numberOfSpins);
        var next = 0;
        var show = Tweens.Sequence().Target(Object).Id(MasterEngine.TweensId);
        foreach (var choice in Choices)
        {
            choice.SelectButton.Interactable = false;
            var isChosen = choice == chosen;
            choice.Turn(show, isChosen ? 0 : OthersAfter, isChosen ? won : numberOfSpins[next++], isChosen ? ChosenScale : 1, isChosen ? Rgba.White : Others);
        }

        OnSelected.Dispatch(chosen.SelectButton.Object);
        WonText.Text = string.Create(CultureInfo.CurrentCulture, $"{won} FREE SPINS");
        show.CallAt(2 * HalfTurn, () =>
        {
            ContinueButton.Object.Active = WonText.Object.Active = ContinueButton.Interactable = true;
        });
    }

    /// <summary>One card.</summary>
    /// <param name="Card">Turns, with all that is on it.</param>
    /// <param name="WildSprite">Its face.</param>
    /// <param name="SpinsInfoPanel">The face with the number.</param>
    public sealed record SpinSelector(
        Button SelectButton, SceneObject Card, ImageGraphic Back, ImageGraphic WildSprite, SceneObject SpinsInfoPanel, Label DisplaySpinsText)
    {
        /// <summary>Face down, to be picked.</summary>
        internal void Lay()
        {
            Card.LocalScale = Vector3.One;
            SelectButton.Interactable = Back.Enabled = true;
            SpinsInfoPanel.Active = false;
        }

        internal void Turn(Sequence show, float at, int spins, float scale, Rgba color)
        {
            show.Insert(at, Card.ScaleXTo(0, HalfTurn).Ease(Ease.InSine)).CallAt(at + HalfTurn, () =>
            {
                SoundModelNew.Instance?.Play(UiSounds.CardTurns);
                DisplaySpinsText.Text = spins.ToString(CultureInfo.CurrentCulture);
                Back.Enabled = false;
                SpinsInfoPanel.Active = true;
                WildSprite.Color = color;
            }).Insert(at + HalfTurn, Card.ScaleTo(new Vector3(scale, scale, 1), HalfTurn).Ease(Ease.OutBack));
        }
    }
}
