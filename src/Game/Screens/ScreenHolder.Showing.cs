using Velmarin.Game.Foundation;
using Velmarin.Game.Sounds;
using Velmarin.Game.UiToolkit;
using Velmarin.Rules.Foundation;

namespace Velmarin.Game.Screens;

// How screens and popups open.
public sealed partial class ScreenHolder
{
    /// <summary>Opens the view of a path; the callback gets it before it is shown. A popup that is on top already stays as it is.</summary>
    public ScreenView? ShowScreen(string path, Action<ScreenView>? callback = null)
    {
        if (Top is { } top && top.GetPathId() == path)
            return top.Screen;
        var item = Find(path);
        if (item is null)
            _screens.Add(item = new ScreenItem(path));
        if (item.Screen.IsNullOrDestroyed() && item.FirstTimePreloader)
        {
            ShowLoading();
            CallBackManager.Instance.AddCallBack(PreloaderDelay, () =>
            {
                HideLoading();
                CreateAndShow(item, callback);
            });
            return null;
        }

        CreateAndShow(item, callback);
        return item.Screen;
    }

    public T? ShowScreen<T>(Action<T>? callback = null)
        where T : ScreenView => ShowScreen(GetPathId<T>(), callback is null ? null : view => callback((T)view)) as T;

    /// <summary>Opens a popup from a template that the caller holds.</summary>
    public void ShowScreen<T>(Template template, Action<T?>? callback = null)
        where T : ScreenView
    {
        if (Top is { } top && top.IsPrefab(template))
            return;
        var item = _screens.Find(item => item.IsPrefab(template));
        if (item is null)
        {
            item = new ScreenItem(Make(template), isPopup: true);
            item.SetPrefab(template);
            _screens.Add(item);
        }

        Push(item);
        Show(item, callback is null ? null : view => callback(view as T));
    }

    // A popup that is open below the top comes up; its entry is never there twice, so one close closes it.
    private void Push(ScreenItem item)
    {
        if (item.IsPopup)
        {
            _openedPopups.Remove(item);
            _openedPopups.Add(item);
        }

        SIGNAL_SCREEN_ALOCATED.Dispatch(item);
    }

    private void CreateAndShow(ScreenItem item, Action<ScreenView>? callback)
    {
        if (item.Screen.IsNullOrDestroyed())
            item.Screen = Make(item.GetPathId()); // first: a view that can't be made must not count as open
        Push(item);
        Show(item, callback);
    }

    private void Show(ScreenItem item, Action<ScreenView>? callback)
    {
        if (item.InitPreloader)
        {
            ShowLoading();
            ScreenCurtain.Instance?.Wait(2 * PreloaderDelay); // what was closed for it is seen until it comes, also when that is late
            CallBackManager.Instance.AddCallBack(0.01f, item.Screen!.Prepare); // once the overlay is seen
            CallBackManager.Instance.AddCallBack(PreloaderDelay, () => OpenWhenLoaded(item, callback, LongestLoading));
        }
        else
        {
            Open(item, callback);
        }
    }

    // The overlay moves on while pictures come.
    private void OpenWhenLoaded(ScreenItem item, Action<ScreenView>? callback, int frames)
    {
        if (frames == 0 || !item.Screen!.IsLoading)
        {
            Open(item, callback);
            return;
        }

        ScreenCurtain.Instance?.Wait(PreloaderDelay);
        CallBackManager.Instance.AddCallBack(0.01f, () => OpenWhenLoaded(item, callback, frames - 1));
    }

    private void Open(ScreenItem item, Action<ScreenView>? callback)
    {
        if (item.IsPopup || item == currentScreenItem)
            Blend();
        else
            Blend(ScreenFade, ScreenGrowth);
        HideLoading();
        World.Current.Input.IgnoreEcho();
        if (item.IsPopup)
            OpenPopup(item, callback);
        else
            OpenFullScreen(item, callback);
    }

    // Each step may close the popup again or open another one above it.
    private void OpenPopup(ScreenItem item, Action<ScreenView>? callback)
    {
        if (!_openedPopups.Contains(item))
            return;
        var view = item.Screen!;
        try
        {
            view.RenderBackground(normal: false, BackgroundTint);
            view.Init();
            callback?.Invoke(view);
        }
        catch
        {
            ClosePopUp(item, closeAll: false); // else it would count as open for ever
            ShowTopAgain();
            throw;
        }

        if (!_openedPopups.Contains(item))
            return;

        view.Object.Active = true;
        view.Object.ToFront();
        if (Top == item && view.Arriving is { } panel)
            ScreenCurtain.Instance?.HangBehind(panel);
        view.FadeIn();
        SoundModelNew.Instance?.Play(view.OpeningSound);
        if (!_openedPopups.Contains(item))
            return;

        World.Current.Jobs.Deliver(() => World.Current.Graphics.PrepareHidden(view.Object)); // no part waits when it comes
        HideUnder(item);
        if (Top != item)
            Arrange();
        SIGNAL_POP_UP_CHANGED.Dispatch(item);
    }

    private void OpenFullScreen(ScreenItem item, Action<ScreenView>? callback)
    {
        var before = currentScreenItem;
        if (before?.Screen is { IsDestroyed: false } old)
        {
            old.FadeOut();
            old.Object.Active = false;
        }

        currentScreenItem = item;
        var view = item.Screen!;
        view.Init();
        callback?.Invoke(view);
        if (currentScreenItem != item)
            return; // it sent the player on
        view.Object.ToBack(); // open popups stay above
        view.Object.Active = true;
        view.FadeIn();
        if (item != before && currentScreenItem == item)
            SIGNAL_SCREEN_CHANGED.Dispatch(item);
    }

    /// <summary>Hides the screen and all popups below the given one.</summary>
    private void HideUnder(ScreenItem item)
    {
        if (!item.HideScreensUnder)
            return;
        currentScreenItem?.Screen?.Object.Deactivate();
        foreach (var other in _openedPopups)
        {
            if (other == item)
                break;
            other.Screen?.Object.Deactivate();
        }
    }

    /// <summary>A popup opened another one while it was opening itself: the newer one stays in front.</summary>
    private void Arrange()
    {
        if (Top?.Screen is not { Object.Active: true } top)
            return; // still to be opened
        top.Object.ToFront();
        HideUnder(Top);
    }
}
