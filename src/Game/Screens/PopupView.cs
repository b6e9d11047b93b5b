using Velmarin.Game.Sounds;

namespace Velmarin.Game.Screens;

/// <summary>What the small popups share: the click of a button, and the plain way to close.</summary>
public abstract class PopupView : ScreenView
{
    public required SceneObject Panel { get; init; }
    public override SceneObject Arriving => Panel;

    /// <summary>The plain way to close.</summary>
    protected void CloseOn(Button button) => button.OnClick(this, CloseButtonClick);

    private static void CloseButtonClick() => ScreenHolder.Instance.CloseLastPopup();
}
