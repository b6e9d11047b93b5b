using Velmarin.Game.Sounds;
using Velmarin.Rules.Foundation;

namespace Velmarin.Game.Screens;

/// <summary>What the small popups share: the click of a button, and the plain way to close.</summary>
public abstract class PopupView : ScreenView
{
    public required SceneObject Panel { get; init; }
    public override SceneObject Arriving => Panel;

    protected static void PlayClick() => SoundModelNew.Instance?.Play(SoundModelNew.Click);

    protected void ReportClick(string handler) => Reports.ButtonClicked.Dispatch($"{GetType().Name}/{handler}");

    /// <summary>Every button's handler begins so.</summary>
    protected void Clicked(string handler) => ButtonClicks.Report(this, handler);

    protected void CloseButtonClick()
    {
        Clicked(nameof(CloseButtonClick));
        ScreenHolder.Instance.CloseLastPopup();
    }
}
