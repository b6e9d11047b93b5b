using Velmarin.Game.Foundation;
using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;
using Velmarin.Game.UiToolkit;
using Velmarin.Rules.Cashout;

namespace Velmarin.Game.Cashout;

/// <summary>
/// Shows the panels of the reward layer over the screen, which rests meanwhile, and gives the screen back as soon as none is
/// left. It is made when the layer opens.
/// </summary>
public sealed class CashoutLayer : Component
{
    public const string Path = "Prefabs/Cashout/Layer";

    private readonly Dictionary<string, CashoutPopup> panels = [];
    private Sprite? picture;

    /// <summary>Shows the screen as it was, and keeps the pointer from it.</summary>
    public required ImageGraphic Backdrop { get; init; }
    public required CashAnimation Cash { get; init; }

    /// <summary>None while the screen is free.</summary>
    public CashoutPopup? Current { get; private set; }

    /// <summary>The screen is free again.</summary>
    public Signal Left { get; } = new();

    /// <summary>Opens a panel in place of the one that shows.</summary>
    public void Show<T>(string path, Action<T>? setUp = null)
        where T : CashoutPopup
    {
        var panel = (T)Get(path);
        var before = Current;
        if (before == panel)
            return;
        if (before is null)
            Cover();
        else
            ScreenHolder.Instance.Blend();
        before?.Object.Deactivate();
        Current = panel;
        setUp?.Invoke(panel);
        panel.Object.ToFront();
        Cash.Object.ToFront();
        panel.Object.Active = true;
        ScreenCurtain.Instance?.HangBehind(panel.Panel);
        panel.Open();
        before?.Gone();
    }

    /// <summary>Closes the panel if it is the one that shows.</summary>
    public void Hide(CashoutPopup panel)
    {
        if (Current != panel)
            return;
        ScreenHolder.Instance.Blend();
        panel.Object.Active = false;
        Current = null;
        Uncover();
        panel.Gone();
    }

    public void ShowCashAnimation(CashoutCurrency currency)
    {
        Cash.Object.ToFront();
        Cash.Play(currency);
    }

    /// <summary>Balances or orders have changed.</summary>
    public void Refresh() => Current?.Refresh();

    /// <summary>The service has closed.</summary>
    public void Leave()
    {
        if (Current is { } panel)
            Hide(panel);
        Object.Destroy();
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        Backdrop.Object.Active = false;
        ScreenHolder.Instance?.BackOfCover = PressBack;
        CashedOut.Instance.Grown.Add(QelSoundController.PlayWow);
    }

    // A popup below may go by itself and bring the screen back: it rests on until the last panel has gone.
    protected override void Step()
    {
        base.Step();
        if (Current is not null)
            ScreenHolder.Instance.KeepCovered();
    }

    protected override void HandlePause(bool paused)
    {
        base.HandlePause(paused);
        if (paused)
            OnlineTime.Instance.Save();
    }

    protected override void HandleQuit()
    {
        OnlineTime.Instance.Save();
        base.HandleQuit();
    }

    protected override void HandleDestroyed()
    {
        picture?.Texture.Dispose();
        ScreenHolder.Instance?.BackOfCover = null;
        CashedOut.Instance.Grown.Remove(QelSoundController.PlayWow);
        base.HandleDestroyed();
    }

    private CashoutPopup Get(string path)
    {
        if (panels.TryGetValue(path, out var panel))
            return panel;
        panel = LoadResourcesCache.Instance.LoadAndInit<CashoutPopup>(path, Object)!;
        panel.Object.Active = false;
        return panels[path] = panel;
    }

    private bool PressBack()
    {
        if (Current is not { } panel)
            return false;
        panel.CloseButton.Click();
        return true;
    }

    private void Cover()
    {
        picture?.Texture.Dispose();
        Backdrop.Sprite = picture = ScreenshotHelper.TakeScreenshot();
        Backdrop.Object.Active = true;
        ScreenHolder.Instance.ActiveCashout();
    }

    private void Uncover()
    {
        Backdrop.Object.Active = false;
        ScreenHolder.Instance.CloseCashout();
        CashoutController.Instance.PopRating();
        Left.Dispatch();
    }
}
