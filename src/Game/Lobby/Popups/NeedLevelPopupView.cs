/*
 * Shows a required level with a line of text under it, both filled in through SetParams, and
 * closes on its one button. The texts change only in SetParams, so a caller has to set them for
 * each new requirement.
 */
using System.Globalization;
using Velmarin.Game.App;
using Velmarin.Game.Services;
using Velmarin.Game.UiToolkit;

namespace Velmarin.Game.Lobby;

/// <summary>Tells the level that opens what the player tapped.</summary>
[ScreenViewPath("NeedLevelPopup")]
public sealed class NeedLevelPopupView : ScreenView
{
    public required SceneObject Panel { get; init; }
    public required Button ContinueButton { get; init; }
    public required Label LevelText { get; init; }
    public required Label MainText { get; init; }

    public void SetParams(int requiredLevel, string mainText)
    {
        LevelText.Text = requiredLevel.ToString(CultureInfo.InvariantCulture);
        // An empty text falls back to the wording for slots, so callers for anything else pass
        // their own; null would throw here.
        MainText.Text = mainText.Length > 0 ? mainText : "unlocks this slot.\nKeep playing!";
    }

    public override void FadeIn()
    {
        base.FadeIn();
        Panel.PopIn();
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        ContinueButton.Clicked.Add(Continue);
    }

    private void Continue()
    {
        SoundModelNew.Instance?.Play(SoundModelNew.Click);
        AnalyticsWrapper.TrackButtonClick($"{nameof(NeedLevelPopupView)}/{nameof(Continue)}");
        ScreenHolder.Instance.CloseLastPopup();
    }
}
