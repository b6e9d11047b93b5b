/*
 * Leads from a closed box to the coins on the balance. SetParams stores the sum and resets the
 * parts, FadeIn brings the panel in, OpenBoxClick plays the opening and reveals the sum with the
 * collect button, and CollectClick sends the coins off and closes the view. isCollected decides
 * how the shown balance gets the sum: by the coin flight after a click, or by Close when the view
 * goes away without one.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;
using Velmarin.Game.TopBar;
using Velmarin.Game.UiToolkit;

namespace Velmarin.Game.SlotFeatures;

/// <summary>The box of light with the angel's jackpot. The player has it already: collecting lets the coins fly.</summary>
[ScreenViewPath("AngelMysticBoxPopup")]
public sealed class AngelMysticBoxView : ScreenView
{
    private const string Opens = "angel-box";
    private const float RisesAfter = 0.1f;
    private const float RiseSeconds = 0.4f;
    private const float TrembleSeconds = 0.4f;
    private const float FlashSeconds = 0.1f;
    private const float TellsAfter = 0.6f;
    private const float CountSeconds = 10.05f;

    private long m_AddCurrency;
    private bool isCollected;

    public required SceneObject Panel { get; init; }
    public required SceneObject Head { get; init; }

    /// <summary>Invites to open the box.</summary>
    public required SceneObject PointsMove { get; init; }
    public required Button OpenBoxButton { get; init; }
    public required Button CollectButton { get; init; }
    public required TextHelper _TextHelper { get; init; }
    public required SceneObject Closed { get; init; }
    public required SceneObject Opened { get; init; }
    public required Graphic Flash { get; init; }

    /// <summary>The sum in its frame.</summary>
    public required SceneObject Amount { get; init; }

    public override SceneObject Arriving => Panel;

    public void SetParams(long addCurrency)
    {
        (m_AddCurrency, isCollected) = (addCurrency, false);
        Tweens.Kill(this);
        // The count is stopped before the zero is set, or it could go on writing its own numbers
        // over it.
        _TextHelper.StopTweeen();
        _TextHelper.SetPrefix("$");
        _TextHelper.SetNumber(0);
        Flash.Color = Rgba.White.Fade(0);
        // A tremble cut short may have left the box off its middle.
        Closed.LocalPosition = Closed.LocalPosition with { X = 0 };
        OpenBoxButton.Object.Active = PointsMove.Active = Closed.Active = true;
        CollectButton.Object.Active = Amount.Active = Opened.Active = false;
    }

    /// <summary>
    /// Refuses an ordinary close, which is why CollectClick has to force it.
    /// </summary>
    public override bool CanClose() => false;

    public override void FadeIn()
    {
        Panel.LocalPosition = Vector3.Zero;
        Panel.SlideIn(-250, RiseSeconds).Delay(RisesAfter).Target(this);
        Head.PopIn(RiseSeconds).Delay(RisesAfter);
        Closed.PopIn(RiseSeconds).Delay(RisesAfter);
    }

    public override void Close()
    {
        base.Close();
        // After a click the flight brings the sum to the balance, and adding it here too would
        // show it twice.
        if (!isCollected) // closed from outside
            ListaTopScript.Instace?.AddSoftVirutalCurrency(m_AddCurrency, 0.4f);
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        OpenBoxButton.OnClick(this, OpenBoxClick);
        CollectButton.OnClick(this, CollectClick);
    }

    protected override void HandleDisabled()
    {
        // Stops the opening, so that none of its later steps changes a view that is gone.
        Tweens.Kill(this);
        base.HandleDisabled();
    }

    private void OpenBoxClick()
    {
        OpenBoxButton.Object.Active = PointsMove.Active = false;
        SoundModelNew.Instance?.Play(Opens);
        // Eight swings of 0.05 seconds make up the 0.4 of trembling, and their even number brings
        // the box back to X 0. The flash is fullest at 0.5 seconds, which hides the change from
        // closed to opened. The sum and its button come at 1.1.
        Tweens.Sequence().Target(this)
            .Insert(0, Closed.LocalXTo(6, TrembleSeconds / 8).Loops(8, backAndForth: true))
            .Insert(TrembleSeconds, Flash.FadeTo(1, FlashSeconds))
            .CallAt(TrembleSeconds + FlashSeconds, () => (Closed.Active, Opened.Active) = (false, true))
            .Insert(TrembleSeconds + FlashSeconds, Flash.FadeTo(0, 0.35f))
            .CallAt(TrembleSeconds + FlashSeconds + TellsAfter, () =>
            {
                CollectButton.Object.Active = Amount.Active = true;
                _TextHelper.SetNumberWithAnimation(m_AddCurrency, CountSeconds);
            });
    }

    private void CollectClick()
    {
        if (isCollected)
            return;
        // Set before the popup is closed, since Close reads it.
        isCollected = true;
        _TextHelper.StopTweeen();
        _TextHelper.SetNumber(m_AddCurrency); // the whole sum fades out, however far it had counted
        var from = _TextHelper.Object.Position;
        if (m_AddCurrency > 0)
            EffectHelper.Instance?.FlyToBalance(m_AddCurrency, from);
        ScreenHolder.Instance.CloseLastPopup(forceClose: true);
    }
}
