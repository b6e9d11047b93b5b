using Velmarin.Game.Screens;
using Velmarin.Game.UiToolkit;

namespace Velmarin.Later.SlotEngine;

/// <summary>
/// The base of windows that belong to a machine and not to the screen manager. A plug-in runs <see cref="Show"/> and waits
/// for its end: the window has been closed then.
/// </summary>
public abstract class SlotPopup : Component
{
    public const float FadeInDelay = 0.5f;
    private static readonly Rgba Grey = new(0.5f, 0.5f, 0.5f, 1);

    private SceneObject? ownParent;
    private Vector3 startlocalPos;
    private ImageGraphic? background;
    private bool isMade;

    public required SceneObject PopupPanel { get; init; }

    /// <summary>A plain colour behind the window in place of a picture of the screen.</summary>
    public bool UseColor { get; init; }
    public Rgba DesiredColor { get; init; }
    public bool IsOpenned { get; set; }

    public IEnumerator<Wait> Show()
    {
        Make();
        IsOpenned = true;
        Object.SetParent(ScreenHolder.Instance.Object);
        Object.ToFront();
        foreach (var opening in (IEnumerator<Wait>[])[FadeIn(), OnShow()])
        {
            while (opening.MoveNext())
                yield return opening.Current; // as part of the caller's routine: closing the machine ends it too
        }

        yield return Wait.While(() => IsOpenned && !IsDestroyed);
        IsOpenned = false;
    }

    public IEnumerator<Wait> FadeIn()
    {
        PopupPanel.LocalPosition = startlocalPos;
        DisplayBackground();
        Object.Active = true;
        PopupPanel.PopIn(FadeInDelay);
        yield return Wait.Seconds(FadeInDelay);
    }

    public void ClosePopup()
    {
        IsOpenned = false;
        Object.Active = false;
        Object.SetParent(ownParent, keepWorld: true);
        Object.ToFront();
        FreePicture();
    }

    /// <summary>Makes or refreshes what lies behind the window.</summary>
    public void DisplayBackground()
    {
        if (background is null)
        {
            var behind = Object.Child("~DynamicBackground");
            behind.ToBack();
            behind.AddRect().Fill();
            background = behind.Add(new ImageGraphic { StopsPointer = true });
        }

        FreePicture();
        if (UseColor)
        {
            background.Color = DesiredColor;
            return;
        }

        background.Sprite = ScreenshotHelper.TakeScreenshotFullScreen();
        background.Material = SharedMSTOld.Instance.MATERIAL_BASIC_TINT;
        background.Color = Grey;
    }

    /// <summary>Overrides call it first.</summary>
    protected virtual void OnCreate()
    {
        ownParent = Object.Parent;
        startlocalPos = PopupPanel.LocalPosition;
    }

    /// <summary>The window's own opening, once it stands.</summary>
    protected virtual IEnumerator<Wait> OnShow()
    {
        yield return Wait.Frame;
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        Make();
    }

    protected override void HandleDestroyed()
    {
        FreePicture();
        base.HandleDestroyed();
    }

    // Windows wait inactive in their machine: their creation hook would come only after they have moved.
    private void Make()
    {
        if (isMade)
            return;
        isMade = true;
        OnCreate();
    }

    private void FreePicture()
    {
        if (background?.Sprite is not { } picture)
            return;
        picture.Texture.Dispose();
        background.Sprite = null;
    }
}
