/*
 * Holds the type of a card and shows the picture that belongs to it. While _isBlinking is set,
 * Step switches the picture between normal and paler colour; ClearBlinking ends that and restores
 * the colour.
 */
using Velmarin.Game.UiToolkit;

namespace Velmarin.Game.SlotFeatures;

/// <summary>One card of the gamble. The one that waits to be turned blinks.</summary>
public sealed class CardItemScript : Component
{
    public const int BACK = 0;
    /// <summary>
    /// The order matters: a random card is drawn from the range RED1 to BLACK2, and a guess passes
    /// RED1 or BLACK1 as the first of two neighbours of one colour.
    /// </summary>
    public const int RED1 = 1;
    public const int RED2 = 2;
    public const int BLACK1 = 3;
    public const int BLACK2 = 4;

    private const float BlinkSeconds = 0.2f;
    private const float BlinkSaturation = -0.2f;

    private bool blinkState;
    private float blinkTimer;

    public required ImageGraphic Image { get; init; }
    public required Sprite CardBackSprite { get; init; }
    public required Sprite CardRed1Sprite { get; init; }
    public required Sprite CardRed2Sprite { get; init; }
    public required Sprite CardBlack1Sprite { get; init; }
    public required Sprite CardBlack2Sprite { get; init; }
    public required DynamicMaterial GrayScale { get; init; }

    public int _cardType { get; set; }
    public bool _isBlinking { get; set; }

    public void SetItemType(int itemType)
    {
        _cardType = itemType;
        // A type outside the five keeps the picture that is there, though _cardType has changed.
        Image.Sprite = itemType switch
        {
            BACK => CardBackSprite,
            RED1 => CardRed1Sprite,
            RED2 => CardRed2Sprite,
            BLACK1 => CardBlack1Sprite,
            BLACK2 => CardBlack2Sprite,
            _ => Image.Sprite,
        };
    }

    public void ClearBlinking()
    {
        _isBlinking = false;
        GrayScale.SetSaturation(0, false);
    }

    protected override void Step()
    {
        base.Step();
        if (!_isBlinking)
            return;
        // Counts down the clock's time; only a step that finds the timer used up switches the
        // colour and starts the next 0.2 seconds.
        if (blinkTimer > 0)
        {
            blinkTimer -= (float)World.Current.Clock.Delta;
            return;
        }

        blinkTimer = BlinkSeconds;
        GrayScale.SetSaturation(blinkState ? 0 : BlinkSaturation, false);
        blinkState = !blinkState;
    }
}
