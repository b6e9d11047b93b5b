/*
 * Wraps the gamble button so that changes of its visibility and of its interactability are
 * announced through one signal. The control strip switches it on for the Collect state and off for
 * the others, and the free-spins panel listens in order to make room for it.
 */
namespace Velmarin.Game.SlotEngine;

/// <summary>Offers to double a win while it waits to be collected.</summary>
public sealed class GambleButtonScript : Component
{
    public required Button RiskButton { get; init; }

    /// <summary>Lets the button blink while it is on.</summary>
    public required Component _animator { get; init; }

    public Signal<ButtonState> OnRiskButtonChangeState { get; } = new();

    public bool CanBlink
    {
        set => _animator.Enabled = value;
    }

    public void AddListenerOnClick(Action? action)
    {
        if (action is not null)
            RiskButton.Clicked.Add(action);
    }

    public void RemoveListenerOnClick(Action? action)
    {
        if (action is not null)
            RiskButton.Clicked.Remove(action);
    }

    public void SetActiveRiskButton(bool enable)
    {
        // Sent before the object changes, so listeners must go by the argument: Object.Active
        // still holds the old value while they run.
        OnRiskButtonChangeState.Dispatch(enable ? ButtonState.Enable : ButtonState.Disable);
        Object.Active = enable;
    }

    public void SetInteractableRiskButton(bool interactable)
    {
        OnRiskButtonChangeState.Dispatch(interactable ? ButtonState.Interactable : ButtonState.NonInteractable);
        RiskButton.Interactable = interactable;
    }

    public enum ButtonState
    {
        Enable = 0,
        Disable = 1,
        Interactable = 2,
        NonInteractable = 3,
    }
}
