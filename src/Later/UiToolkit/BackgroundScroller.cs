using Velmarin.Game.UiToolkit;

namespace Velmarin.Later.UiToolkit;

/// <summary>Gives a list of equally long pages a living background: its layers drift with the list and change their pictures with the page.</summary>
public sealed class BackgroundScroller : Component
{
    private ScrollView? scroll;

    public bool _HorizontalScroll { get; init; }
    public bool _VerticalScroll { get; init; }

    /// <summary>The layers drift while the list moves between two pages.</summary>
    public bool _MoveBackgorunds { get; init; }

    /// <summary>A page counts from the moment it comes into sight.</summary>
    public bool _ContainerSizeShift { get; init; }
    public IReadOnlyList<ScrollableMonoBackground> _Backgrounds { get; init; } = [];

    /// <summary>The number of pages, and the length of each.</summary>
    public required int _Count { get; init; }
    public required int _ItemSize { get; init; }

    public int _CurrentIndex { get; private set; }

    /// <summary>The last change: 1 forward, -1 back, 0 beyond an end.</summary>
    public int _MoveDirection { get; private set; }

    /// <summary>The part of the way from end to end that one page takes.</summary>
    public float _Step { get; private set; }

    /// <summary>The part of that way which is in sight.</summary>
    public float shift { get; private set; }

    public void OnIndexChanged(Vector2 index)
    {
        if ((_HorizontalScroll && !Turn(index.X)) || (_VerticalScroll && !Turn(index.Y)) || !_MoveBackgorunds)
            return;
        var start = GetSliderInterval().X;
        var slide = new Vector2(_HorizontalScroll ? index.X - start : 0, _VerticalScroll ? index.Y - start : 0) / _Step;
        foreach (var background in _Backgrounds)
            background.Move(slide, shift);
    }

    /// <summary>Where the page begins and ends on the way from 0 to 1.</summary>
    public Vector2 GetSliderInterval()
    {
        var start = _Step * _CurrentIndex;
        var end = start + _Step;
        return _ContainerSizeShift ? new(MathF.Max(0, start - shift), end - shift) : new(start, end);
    }

    protected override void HandleFirstActive()
    {
        base.HandleFirstActive();
        scroll = Object.Get<ScrollView>();
        if (scroll is null)
            return;
        var (all, seen) = (scroll.Content.Rect!.Size, Object.Rect!.Size);
        var (length, frame) = _HorizontalScroll ? (all.X, seen.X) : (all.Y, seen.Y);
        _Step = length > frame ? _ItemSize / (length - frame) : 1; // all in sight: a single page
        shift = _Step * frame / _ItemSize;
        foreach (var background in _Backgrounds)
            background.SetVisbleIndex(_CurrentIndex);
        scroll.Moved.Add(OnIndexChanged);
    }

    protected override void HandleDestroyed()
    {
        scroll?.Moved.Remove(OnIndexChanged);
        base.HandleDestroyed();
    }

    // False beyond the ends, where nothing moves.
    private bool Turn(float place)
    {
        if (place is < 0 or > 1)
        {
            _MoveDirection = 0;
            return false;
        }

        if (place >= GetSliderInterval().Y)
            Show(_CurrentIndex + 1, 1);
        if (place < GetSliderInterval().X)
            Show(_CurrentIndex - 1, -1);
        return true;
    }

    private void Show(int index, int direction)
    {
        _MoveDirection = direction;
        if (index < 0 || index >= _Count)
            return; // the last page stays as it is
        _CurrentIndex = index;
        foreach (var background in _Backgrounds)
        {
            background.SetHiddenIndex(index);
            background.FadeSwitch();
        }
    }
}

/// <summary>One layer behind a paged list: of its two pictures one fades out while the other comes.</summary>
public sealed class ScrollableMonoBackground : Component
{
    public required MoveableGraphic _BackgroundFront { get; init; }
    public required MoveableGraphic _BackgroundBack { get; init; }

    /// <summary>For each page the pictures to choose from. Further pages begin anew.</summary>
    public required IReadOnlyList<IReadOnlyList<Sprite>> _ScrollSprites { get; init; }
    public float _MoveSpeed { get; init; } = 1;
    public float _FadeTime { get; init; } = 1;
    public float _Opacity { get; init; } = 1;

    /// <summary>Which of the two is seen.</summary>
    public bool _Front { get; private set; } = true;

    public MoveableGraphic GetVisibleBack() => _Front ? _BackgroundFront : _BackgroundBack;
    public MoveableGraphic GetHiddenBack() => _Front ? _BackgroundBack : _BackgroundFront;

    public void SetVisbleIndex(int index) => GetVisibleBack().SetSprites(_ScrollSprites[TrimIndex(index)]);
    public void SetHiddenIndex(int index) => GetHiddenBack().SetSprites(_ScrollSprites[TrimIndex(index)]);
    public int TrimIndex(int index) => (index % _ScrollSprites.Count + _ScrollSprites.Count) % _ScrollSprites.Count;

    public void FadeSwitch()
    {
        GetVisibleBack().DOFade(0, _FadeTime);
        GetHiddenBack().DOFade(_Opacity, _FadeTime);
        _Front = !_Front;
    }

    public void Move(Vector2 slide, float shift)
    {
        _BackgroundFront.MoveGraphic(slide, _MoveSpeed, shift);
        _BackgroundBack.MoveGraphic(slide, _MoveSpeed, shift);
    }

    protected override void HandleFirstActive()
    {
        base.HandleFirstActive();
        _BackgroundFront.DOFade(_Opacity, 0);
        _BackgroundBack.DOFade(0, 0);
    }
}

/// <summary>A picture of a layer, with all that stand below it.</summary>
public abstract class MoveableGraphic : Component
{
    private readonly List<ImageGraphic> images = [];

    /// <summary>Each picture takes one of them by chance.</summary>
    public void SetSprites(IReadOnlyList<Sprite> array)
    {
        foreach (var image in Images())
            image.Sprite = array[World.Current.EffectRandom.Int(0, array.Count)];
    }

    public void DOFade(float value, float time)
    {
        foreach (var image in Images())
        {
            Tweens.Kill(image);
            if (time > 0)
                image.FadeTo(value, time).Target(image);
            else
                image.Color = image.Color.Fade(value);
        }
    }

    /// <summary>Shows how far the list is between two pages, in parts of a page.</summary>
    public abstract void MoveGraphic(Vector2 moveInterval, float speed, float shift);

    private List<ImageGraphic> Images()
    {
        images.Clear();
        Object.GetAll(images);
        return images;
    }
}

/// <summary>Moves its rectangle, as far as it is larger than the screen.</summary>
public sealed class RectTransformMoveableGraphic : MoveableGraphic
{
    public override void MoveGraphic(Vector2 moveInterval, float speed, float shift)
    {
        if (Object.Rect is not { } rect)
            return;
        var (own, screen) = moveInterval.Y > 0 ? (rect.Height, Screen.Height) : (rect.Width, Screen.Width);
        rect.AnchoredPosition = -moveInterval * (own - own * shift - screen);
    }
}

/// <summary>Lets the picture run through its own frame.</summary>
public sealed class TextureOffsetMoveableGraphic : MoveableGraphic
{
    private ScrollingUVs? running;

    public override void MoveGraphic(Vector2 moveInterval, float speed, float shift)
    {
        if (moveInterval == Vector2.Zero)
            return;
        running ??= Object.Get<ScrollingUVs>() ?? Object.Add(new ScrollingUVs { uvAnimationRate = default });
        running.SetOffset(moveInterval * speed + new Vector2(speed * shift));
    }
}

/// <summary>Shows one of several pages, with buttons to both sides where there is another.</summary>
public sealed class PageBrowser : Component
{
    public required Button PrevButton { get; init; }
    public required Button NextButton { get; init; }
    public required IReadOnlyList<SceneObject> Pages { get; init; }
    public int StartPage { get; init; }
    public int currentPageIndex { get; private set; }

    public void NextPage() => ShowPage(Math.Min(currentPageIndex + 1, Pages.Count - 1));
    public void PrevPage() => ShowPage(Math.Max(currentPageIndex - 1, 0));

    public void ShowPage(int pageIndex)
    {
        currentPageIndex = pageIndex;
        PrevButton.Object.Active = pageIndex != 0;
        NextButton.Object.Active = pageIndex + 1 != Pages.Count;
        for (var i = 0; i < Pages.Count; i++)
            Pages[i].Active = i == pageIndex;
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        NextButton.Clicked.Add(NextPage);
        PrevButton.Clicked.Add(PrevPage);
        ShowPage(StartPage);
    }
}
