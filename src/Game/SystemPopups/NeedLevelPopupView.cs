using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;

namespace Velmarin.Game.SystemPopups;

/// <summary>Says from which level on something opens.</summary>
[ScreenViewPath("NeedLevelPopup")]
public sealed class NeedLevelPopupView : GrowingPopupView
{
    private const string SlotText = "unlocks this slot.\nKeep playing!";

    public required Button ContinueButton { get; init; }
    public required Label LevelText { get; init; }
    public required Label MainText { get; init; }

    public override string? OpeningSound => UiSounds.Refused;

    /// <summary>Called by the opener. An empty text stands for a locked machine.</summary>
    public void SetParams(int requiredLevel, string mainText)
    {
        LevelText.Text = $"{requiredLevel}";
        MainText.Text = mainText.Length > 0 ? mainText : SlotText;
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        CloseOn(ContinueButton);
    }
}
