/*
 * Runs the rounds of the gamble: Deal lays a card face down, a press on a colour draws its value
 * and settles the prize, and only then is the card turned. When the turn ends, PridajKartu deals
 * the next card, ends the gamble after a wrong guess, or celebrates when the ladder is done.
 * _isTweening blocks guesses from the press until the next card has landed, and _pokusNumber,
 * raised by each guess, picks both card and prize.
 */
using Velmarin.Game.SlotEngine;
using Velmarin.Game.Sounds;
using Velmarin.Rules.Player;
using Velmarin.Rules.SlotFeatures;

namespace Velmarin.Game.SlotFeatures;

// Dealing and turning the cards.
public sealed partial class DoubleWinCardsPopup
{
    private const float HalfTurn = 0.3f;
    private const float DealSeconds = 0.3f;

    private static readonly Vector3 Deck = new(160, 400, 0);

    /// <summary>
    /// Where the cards lie in the layout, in the order of CardsList; filled once, before the first
    /// deal moves a card.
    /// </summary>
    private readonly List<Vector3> places = [];
    private int m_CounterDoubleUp;

    /// <summary>For the first right guess, the second, and so on.</summary>
    public IReadOnlyList<string> RightSounds { get; init; } = [SoundIds.GambleWon];

    public void RedButtonClick() => Guess(CardItemScript.RED1);

    public void BlackButtonClick() => Guess(CardItemScript.BLACK1);

    public void SkovajKarty()
    {
        foreach (var card in CardsList)
        {
            card.Object.Active = false;
            card.SetItemType(CardItemScript.BACK);
            card.ClearBlinking();
        }
    }

    /// <summary>
    /// The upper bound is exclusive, hence the + 1: the draw gives 1 to 4, two reds and two blacks.
    /// </summary>
    public static int GetRandomCard() => World.Current.Random.Int(CardItemScript.RED1, CardItemScript.BLACK2 + 1);

    private static bool IsRed(int card) => card is CardItemScript.RED1 or CardItemScript.RED2;

    private void Guess(int type)
    {
        if (_vyhra <= 0 || _isTweening || isOver)
            return;
        // Set before anything else, so that a second press can't draw again; PridajKartuComplete
        // clears it.
        _isTweening = true;
        var card = VylosujKartu(type);
        // Compares colours, not cards: a guess of BLACK1 is right for BLACK2 too, as neither is
        // red.
        SpocitajVyhru(IsRed(card) == IsRed(type));
    }

    /// <summary>The card is known at once; it is only turned afterwards.</summary>
    private int VylosujKartu(int type)
    {
        SoundModelNew.Instance?.Play(SoundIds.CardDrawn);
        _pokusNumber++;
        var drawn = GetRandomCard();
        // With this switch on, the card comes from the guessed pair: RED1 gives 1 or 2, BLACK1
        // gives 3 or 4.
        if (LevelEngineBoss.Instance is { RISK_ALWAYS_WIN: true })
            drawn = World.Current.Random.Int(type, type + 2);
        CountGuess();

        // The number was raised above: the first guess makes it 2 and turns card 0.
        var card = CardsList[_pokusNumber - 2];
        card._cardType = drawn;
        card.ClearBlinking();
        var turn = Tweens.Sequence().Target(card.Object);
        turn.Append(card.Object.TiltTo(new(0, 90), HalfTurn).Ease(Ease.InCubic));
        // The picture changes at 90 degrees, when the card stands edge-on and the swap can't be
        // seen.
        turn.Call(() => LosujSequenceOtocPolovica(card, drawn));
        turn.Append(card.Object.TiltTo(Vector2.Zero, HalfTurn).Ease(Ease.OutBack, 1.2f));
        turn.OnEnd(LosujSequenceComplete);
        return drawn;
    }

    private static void LosujSequenceOtocPolovica(CardItemScript card, int drawn)
    {
        SoundModelNew.Instance?.Play(UiSounds.CardTurns);
        card.SetItemType(drawn);
    }

    private void CountGuess()
    {
        if (m_CounterDoubleUp++ > 0)
            return;
        GameModel.Instance._GameState.DoubleUpCounter++;
        GameModel.Instance.MarkChanged();
    }

    private void SpocitajVyhru(bool isRight)
    {
        _isWrongTyp = !isRight;
        if (isRight)
        {
            var step = _pokusNumber - 2;
            _vyhra = prizes[step];
            WinItemList[step].SetIsActive(true);
        }
        else
        {
            _vyhra = 0;
            foreach (var item in WinItemList)
                item.SetIsActive(false);
        }

        Engine.Book.Gamble(_vyhra); // decided: should the game end before the card is turned, this is what counts
        Engine.ListaBot.RefreshWin(withAnimation: false, 0);
        RedrawSipky();
    }

    private void LosujSequenceComplete()
    {
        // Guesses beyond the end of the list repeat its last sound: with two sounds, the fourth
        // guess takes index min(3, 1) = 1.
        var right = RightSounds[Math.Min(_pokusNumber - 2, RightSounds.Count - 1)];
        SoundModelNew.Instance?.Play(_isWrongTyp ? SoundIds.GambleLost : right);
        RedrawText();
        PridajKartu();
    }

    /// <summary>Deals the next card, or ends the gamble.</summary>
    private void PridajKartu()
    {
        _isTweening = true;
        if (_isWrongTyp)
        {
            Report();
            Finish();
        }
        else if (_pokusNumber > GambleLadder.Steps)
        {
            VybuchaneNaMax();
        }
        else
        {
            // The number is that of the coming guess: 1 after the fade-in deals card 0, 2 after a
            // right guess deals card 1.
            Deal(_pokusNumber - 1);
        }
    }

    private void Deal(int index)
    {
        RememberPlaces();
        SoundModelNew.Instance?.Play(SoundIds.CardLands);
        var card = CardsList[index];
        card.Object.Active = true;
        // Stops a movement left on this card, which would otherwise work against the tilt and
        // position set next.
        Tweens.Kill(card.Object);
        card.Object.LocalTilt = Vector2.Zero;
        card.Object.LocalPosition = Deck;
        card.Object.LocalAngle = -180;
        card.Object.AngleTo(0, DealSeconds);
        card.Object.LocalTo(places[index], DealSeconds).OnEnd(() => PridajKartuComplete(card));
    }

    private void PridajKartuComplete(CardItemScript card)
    {
        card._isBlinking = true;
        _isTweening = false;
    }

    private void RememberPlaces()
    {
        if (places.Count > 0)
            return;
        foreach (var card in CardsList)
            places.Add(card.Object.LocalPosition);
    }
}
