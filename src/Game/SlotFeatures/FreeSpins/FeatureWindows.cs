using Velmarin.Game.Foundation;
using Velmarin.Game.Screens;
using Velmarin.Game.SlotEngine;
using Velmarin.Game.Sounds;
using Velmarin.Game.UiToolkit;
using Velmarin.Rules.Balance;

namespace Velmarin.Game.SlotFeatures;

/// <summary>
/// The windows of a feature game, inside the machine's own template. One shows at a time, over a blurred picture of the
/// machine; its buttons unlock late, so that nobody taps the show away. The feature waits while <see cref="IsOpen"/>.
/// </summary>
public abstract class FeatureWindows : Component
{
    private const float AboveScreen = 800;
    private const float FallSeconds = 0.4f;

    private readonly List<SceneObject> all = [];
    private readonly List<(SceneObject Window, Button Button)> buttons = [];

    public required ImageGraphic Background { get; init; }
    public Material? m_ShaderedMaterial { get; set; }

    /// <summary>Windows grow out of nothing; else they fall in from above.</summary>
    public bool Grows { get; init; }
    public bool IsOpen { get; private set; }

    /// <summary>The open window tells a sum for which a spin would open a celebration.</summary>
    public bool IsSumGreat { get; private set; }

    /// <summary>The open window tells that nothing was won.</summary>
    public bool IsSumZero { get; private set; }

    /// <summary>The windows that are open in a machine; none when none is.</summary>
    public static FeatureWindows? FindOpen(MasterEngine engine)
    {
        var windows = new List<FeatureWindows>();
        engine.Object.GetAll(windows);
        return windows.Find(window => window.IsOpen);
    }

    /// <summary>
    /// Plays a machine without looking, one press a call: leaves the popup above it, answers the open window as soon as it can
    /// be, else spins and collects.
    /// </summary>
    /// <param name="hurries">Presses while the reels turn, too.</param>
    /// <param name="chance">Chooses among several buttons; none takes the first.</param>
    public static void PressOn(MasterEngine engine, bool hurries = false, RandomSource? chance = null)
    {
        if (ScreenHolder.Instance.openedPopups.Count > 0)
            ScreenHolder.Instance.NavigationBackClicked();
        else if (FindOpen(engine) is { } open)
            open.PickButton(chance)?.Click();
        else if (engine.ListaBot.Object.Active && (hurries || engine.State is SpinState.Start or SpinState.Claim))
            engine.SpinButtonClick();
    }

    /// <summary>A button of the open window that can be pressed now; none before they unlock.</summary>
    /// <param name="chance">Chooses among several; none takes the first.</param>
    public Button? PickButton(RandomSource? chance = null)
    {
        var usable = new List<Button>();
        Object.GetAll(usable);
        usable.RemoveAll(button => !button.Interactable);
        return usable.Count > 0 ? usable[chance?.Int(0, usable.Count) ?? 0] : null;
    }

    /// <summary>Makes a window known.</summary>
    protected void Add(SceneObject window)
    {
        all.Add(window);
        window.Active = false;
    }

    /// <summary>Makes a button of a window known, for each that there is: it closes the window and then calls the action.</summary>
    protected void Add(SceneObject window, Button button, Action onPressed)
    {
        Add(window);
        buttons.Add((window, button));
        button.Clicked.Add(() =>
        {
            if (!IsOpen)
                return; // pressed twice in one frame
            SoundModelNew.Instance?.Play(SoundIds.Click);
            HideAll();
            onPressed();
        });
    }

    /// <inheritdoc cref="Open(SceneObject)"/>
    protected Sequence Open(SceneObject window, float unlocksAfter) => Open(window).CallAt(unlocksAfter, () => SetInteractable(window, true));

    /// <summary>Lets a window come, its buttons locked. The sequence belongs to the machine: the caller adds what happens in the window.</summary>
    protected Sequence Open(SceneObject window)
    {
        (IsOpen, IsSumGreat, IsSumZero) = (true, false, false);
        ScreenHolder.Instance.Blend();
        RenderBackground();
        Object.Active = true;
        foreach (var other in all)
            other.Active = other == window;
        ScreenCurtain.Instance?.HangBehind(window);
        SetInteractable(window, false);
        return Tweens.Sequence().Target(Object).Id(MasterEngine.TweensId)
            .Insert(0, Grows ? window.PopIn() : window.MoveYTo(AboveScreen, FallSeconds).From());
    }

    /// <summary>An amount of 0 that counts to its sum in the course of an opening.</summary>
    protected Sequence CountUp(Sequence opening, TextHelper amount, long sum, float at = 0.5f)
    {
        var bet = MasterEngine.Instance?.Bet ?? 0;
        IsSumGreat = bet > 0 && AllDefinitions.Economy.GetWinPopup(slot: null, (int)Math.Min(int.MaxValue, sum / bet)) is not null;
        IsSumZero = sum == 0;
        amount.StopTweeen();
        amount.StartsEmpty = true; // its window may come later than this
        amount.SetNumber(0);
        return opening.CallAt(at, () => amount.SetNumberWithAnimation(sum, 1));
    }

    protected virtual void RenderBackground()
    {
        ReleaseBackground();
        Background.Sprite = ScreenshotHelper.TakeScreenshot();
        Background.Material = m_ShaderedMaterial ??= SharedMSTOld.Instance.MATERIAL_BASIC_TINT;
        Background.Object.Active = true;
    }

    protected void HideAll()
    {
        if (IsOpen)
        {
            ScreenHolder.Instance.Blend();
            World.Current.Input.IgnoreEcho(); // SPIN may lie below the button
        }

        IsOpen = false;
        foreach (var window in all)
            window.Active = false;
        ReleaseBackground();
    }

    protected override void HandleDestroyed()
    {
        ReleaseBackground();
        base.HandleDestroyed();
    }

    protected void SetInteractable(SceneObject window, bool interactable)
    {
        foreach (var (owner, button) in buttons)
        {
            if (owner == window)
                button.Interactable = interactable;
        }
    }

    private void ReleaseBackground()
    {
        Background.Sprite?.Texture.Dispose();
        Background.Sprite = null;
        Background.Object.Active = false;
    }
}
