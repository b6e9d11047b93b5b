/*
 * Swaps between two buttons for raising the bet and merges their clicks into one SIGNAL_CLICK, so
 * that a listener needn't know which of them is visible. The control strip sets the look through
 * SetBetButtonStyle and, independently of it, whether a press is possible through SetInteractable.
 * The notice about larger bets is passed on to InfoBoxBet.
 */
using Velmarin.Game.Foundation;

namespace Velmarin.Game.SlotEngine;

/// <summary>The button of the next larger bet; rich players get one of its own that leads beyond their level's bets.</summary>
public sealed class BetPlusButtonScript : Component
{
    public const int TYPE_NORMAL_BET = 0;

    /// <summary>The next press leads beyond the level's bets.</summary>
    public const int TYPE_OVER_BET_ENABLE = 1;
    public const int TYPE_OVER_BET_ACTIVE = 2;

    /// <summary>
    /// Starts outside the three styles, so that the first SetBetButtonStyle gets past its equality
    /// check and brings both buttons into a defined state.
    /// </summary>
    private int m_typeOverbet = -1;

    public required Button BlusBetBonusButton { get; init; }
    public required Button BlusSpecialBetButton { get; init; }

    // What makes the second button shine.
    public SceneObject? SpecialBetGlow { get; init; }
    public Component? SpecialBetLight { get; init; }
    public SceneObject? SpecialBetMovingTexture { get; init; }
    public SceneObject? SpecialBetActive { get; init; }
    public SceneObject? SpecialBetParticle { get; init; }
    public required InfoBoxBetPlusScript InfoBoxBet { get; init; }

    public Signal SIGNAL_CLICK { get; } = new();

    public bool IsInteractable => BlusBetBonusButton.Interactable;

    public void ShowNewBetUnlocked(bool isNew) => InfoBoxBet.ShowNewBetUnlocked(isNew);
    public void HideNewBetUnlocked() => InfoBoxBet.HideNewBetUnlocked();

    public void SetInteractable(bool interactable)
    {
        // The hidden button is set too, so a later change of style uncovers one that already has
        // the right state.
        BlusBetBonusButton.Interactable = BlusSpecialBetButton.Interactable = interactable;
        SpecialBetGlow.SetActive(interactable);
        SpecialBetMovingTexture.SetActive(interactable);
        SpecialBetParticle.SetActive(interactable);
        if (SpecialBetLight is not null)
            SpecialBetLight.Enabled = interactable;
    }

    public void SetBetButtonStyle(int type)
    {
        if (type == m_typeOverbet)
            return;
        m_typeOverbet = type;
        BlusBetBonusButton.Object.Active = type == TYPE_NORMAL_BET;
        // Both over-bet styles share this button, and only SpecialBetActive tells them apart:
        // hidden for 1, shown for 2.
        BlusSpecialBetButton.Object.Active = type != TYPE_NORMAL_BET;
        SpecialBetActive.SetActive(type == TYPE_OVER_BET_ACTIVE);
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        BlusBetBonusButton.Clicked.Add(SIGNAL_CLICK.Dispatch);
        BlusSpecialBetButton.Clicked.Add(SIGNAL_CLICK.Dispatch);
    }
}
