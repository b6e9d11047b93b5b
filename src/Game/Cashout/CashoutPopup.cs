using Velmarin.Game.Sounds;
using Velmarin.Game.UiToolkit;

namespace Velmarin.Game.Cashout;

/// <summary>A panel of the reward layer. It stands outside the screen manager, and one at a time.</summary>
public abstract class CashoutPopup : Component
{
    public required SceneObject Panel { get; init; }
    public required Button CloseButton { get; init; }

    protected static CashoutController Controller => CashoutController.Instance;

    /// <summary>Each time it opens, and again when balances or orders have changed.</summary>
    public abstract void Refresh();

    public void Close() => Controller.Layer?.Hide(this);

    internal virtual void Open()
    {
        QelSoundController.PlayPopup();
        Panel.PopIn();
        Refresh();
    }

    /// <summary>It was closed, or another panel took its place.</summary>
    internal virtual void Gone()
    {
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        CloseButton.OnClick(this, ClosePopup);
    }

    /// <summary>The player leaves it.</summary>
    protected virtual void ClosePopup() => Close();
}
