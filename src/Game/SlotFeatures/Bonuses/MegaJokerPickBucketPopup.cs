/*
 * Leads the player through a fruit bonus whose winning kind is settled on the board beforehand.
 * Show fills the containers and opens the start window, whose button calls ShowBoard; each click
 * on a basket then takes the next fruit from the board and sends it to its container. When the
 * board is won, ShowFinalAnimation reveals the remaining baskets and schedules the winner and the
 * end window on one timeline. Kinds of fruit count from 1 on the board but from 0 in the lists
 * here, hence the shifts by one. The board is shared by these steps and must be a new one for each
 * Show.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.SlotEngine;
using Velmarin.Game.Sounds;
using Velmarin.Rules.SlotFeatures;

namespace Velmarin.Game.SlotFeatures;

/// <summary>The windows of the fruit bonus: its announcement, the baskets to pick from, and the prize.</summary>
public sealed class MegaJokerPickBucketPopup : FeatureWindows
{
    private const float StartUnlocks = 0.6f;
    private const float CollectUnlocks = 3;
    private const float FadeSeconds = 0.4f;

    // The rest of the board after the last pick.
    private const float RevealsAfter = 1;
    private const float BetweenReveals = 0.1f;
    private const float WinsAfter = 0.5f;
    private const float TellsAfter = 3.5f;

    private BasketBoard board = null!;

    public required SceneObject PanelStart { get; init; }
    public required Button ButtonStart { get; init; }

    /// <summary>Baskets and containers.</summary>
    public required SceneObject PanelPick { get; init; }

    /// <summary>Covers the machine behind them.</summary>
    public required SceneObject Ground { get; init; }

    /// <summary>Over the whole board: after the last pick a tap hurries.</summary>
    public required ClickArea HurryArea { get; init; }

    /// <summary>Asks to pick.</summary>
    public required SceneObject Request { get; init; }
    public required List<Basket> BasketList { get; init; }

    /// <summary>One for each kind of fruit.</summary>
    public required List<FruitContainerScript> FruitContainers { get; init; }

    /// <summary>Of each kind.</summary>
    public required List<Sprite> FruitSprites { get; init; }
    public required SceneObject PanelEnd { get; init; }

    /// <summary>The fruit that has won.</summary>
    public required ImageGraphic Winner { get; init; }
    public required TextHelper WinCreditText { get; init; }
    public required Button WinClaimButton { get; init; }

    private static bool IsTest => LevelEngineBoss.Instance is { IS_AUTO_TEST_MODE: true };

    /// <summary>Opens the first window; the others follow until the player has collected.</summary>
    public void Show(BasketBoard board, long bet)
    {
        this.board = board;
        // Container i stands for kind i + 1, and its prize is worked out now for the whole round.
        // ShowFinalWinWindow later reads the winner's sum back from its container.
        for (var i = 0; i < FruitContainers.Count; i++)
            FruitContainers[i].Init(bet * BasketBoard.Prize(i + 1));
        var opening = Open(PanelStart, StartUnlocks);
        if (IsTest)
            opening.CallAt(StartUnlocks + 2, ButtonStart.Click);
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        WinCreditText.SetPrefix("$");
        Add(PanelStart, ButtonStart, ShowBoard);
        // Has no button to leave by: the timeline of ShowFinalAnimation opens the end window.
        Add(PanelPick);
        HurryArea.Pressed.Add(() => MasterEngine.Instance?.RefreshTimeScale(true));
        Add(PanelEnd, WinClaimButton, () => { });
        // Done once at creation, not in Show, or a second bonus would handle each click twice.
        // Each handler keeps its own basket, as the loop variable is new in each round.
        foreach (var basket in BasketList)
            basket.Button.OnClick(() => BasketClick(basket));
    }

    private void ShowBoard()
    {
        foreach (var basket in BasketList)
        {
            // The fades of the last bonus have the basket as their target. One still running would
            // go on changing the colours that are reset here.
            Tweens.Kill(basket);
            basket.Button.Interactable = basket.Closed.Enabled = true;
            basket.Open.Enabled = basket.Fruit.Enabled = false;
            // Fading has left these at alpha 0. The fruit needs no reset, as it is hidden now and
            // gets its colour when it is revealed.
            basket.Closed.Color = basket.Open.Color = Rgba.White;
        }

        Request.Active = Ground.Active = true;
        HurryArea.Enabled = false;
        var opening = Open(PanelPick);
        // In the test mode no basket is picked: all are revealed after 2 seconds. The winner can
        // still be shown, because the board knows its winning symbol from the start.
        if (IsTest)
            opening.CallAt(2, ShowFinalAnimation);
    }

    private void BasketClick(Basket basket)
    {
        // Once the board is won no further fruit may be taken from it by a pick; the rest goes to
        // the reveal.
        if (board.IsWon)
            return;
        // Locking the button also marks the basket as picked, which ShowFinalAnimation relies on.
        basket.Button.Interactable = basket.Closed.Enabled = false;
        basket.Open.Enabled = true;
        // The open basket stays for 0.4 seconds and fades during the next 0.4.
        basket.Open.FadeTo(0, FadeSeconds).Ease(Ease.InQuad).Delay(FadeSeconds).Target(basket).Id(MasterEngine.TweensId);
        // Pick can win the board, so IsWon has to be asked again after it.
        FruitContainers[board.Pick() - 1].AddFruit(basket.Button.Object.Position);
        if (board.IsWon)
            ShowFinalAnimation();
    }

    /// <summary>Shows what the other baskets held, then the winner.</summary>
    private void ShowFinalAnimation()
    {
        Request.Active = false;
        HurryArea.Enabled = true;
        var show = Tweens.Sequence().Target(Object).Id(MasterEngine.TweensId);
        // With five baskets left, they open at 1.1, 1.2, 1.3, 1.4 and 1.5 seconds, the winner is
        // shown at 2.0 and the end window opens at 5.5. The fewer are left, the sooner the end
        // comes.
        var time = RevealsAfter;
        foreach (var basket in BasketList)
        {
            // A locked button means that the player has picked this basket. It must be read before
            // the lock below, which stops clicks while the reveal is waiting.
            if (!basket.Button.Interactable)
                continue;
            basket.Button.Interactable = false;
            basket.Fruit.Sprite = FruitSprites[board.Reveal() - 1];
            // Transparent before it is enabled, or the fruit would be seen on the closed basket
            // before its turn.
            basket.Fruit.Color = Rgba.White.Fade(0);
            basket.Fruit.Enabled = true;
            time += BetweenReveals;
            show.CallAt(time, () =>
            {
                SoundModelNew.Instance?.Play(UiSounds.BasketOpens);
                basket.Closed.FadeTo(0, FadeSeconds).Target(basket).Id(MasterEngine.TweensId);
                basket.Fruit.FadeTo(1, FadeSeconds).Target(basket).Id(MasterEngine.TweensId);
            });
        }

        time += WinsAfter;
        show.CallAt(time, ShowWinner).CallAt(time + TellsAfter, ShowFinalWinWindow);
    }

    private void ShowWinner()
    {
        SoundModelNew.Instance?.Play(SoundIds.FeatureEnds);
        for (var i = 0; i < FruitContainers.Count; i++)
        {
            // The losers are shaded until Init of the next bonus makes them white again.
            if (i + 1 == board.WinSymbol)
                FruitContainers[i].Win();
            else
                FruitContainers[i].Dim(true);
        }
    }

    private void ShowFinalWinWindow()
    {
        // A tap may have hurried the time during the reveal. It is set back here so that the count
        // and the wait for the claim button run at normal speed.
        MasterEngine.Instance?.RefreshTimeScale(false);
        Winner.Sprite = FruitSprites[board.WinSymbol - 1];
        var opening = CountUp(Open(PanelEnd, CollectUnlocks), WinCreditText, FruitContainers[board.WinSymbol - 1].WinCredits);
        Ground.Active = false; // the picture behind the window has it
        if (IsTest)
            opening.CallAt(CollectUnlocks, WinClaimButton.Click);
    }

    /// <summary>A basket in its states, and what it hid.</summary>
    public sealed record Basket(Button Button, SpriteGraphic Closed, SpriteGraphic Open, ImageGraphic Fruit);
}
