using Velmarin.Game.Screens;
using Velmarin.Game.Services;
using Velmarin.Game.Sounds;
using Velmarin.Game.UiToolkit;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.Lobby;

/// <summary>The bar of the city's status: it fills after each purchase, and celebrates a new status while nothing else can be tapped.</summary>
public sealed class CityStatusProgress : Component
{
    private const string SmallCityMusic = "bd40bd16-9581-45c8-ba1c-97c0b9821799";
    private const string RichCityMusic = "84b913f6-6c6d-4882-9ff1-fa2eb76230d8";
    private const string FullSound = "4edb95c9-c59b-49bd-a758-9c023fcee089";
    private const string StatusUpSound = "17991833-df78-44bb-87a7-6754d7ef5ab3";
    private const string NotificationId = "CityStatusProgressNotification";
    private const string InfoPath = "Prefabs/CityPrefabs/CityStatusInfoPopup";
    private const float NoticeFrom = -55;
    private const float NoticeTo = 34;

    public required CityStatusProgressDefinition Graphics { get; init; }
    public required ImageGraphic Arrow { get; init; }

    /// <summary>Runs ahead of the fill.</summary>
    public required ImageGraphic ArrowLight { get; init; }

    /// <summary>Beats when the bar fills.</summary>
    public required SceneObject Flare { get; init; }
    public required Label CityStatusText { get; init; }

    /// <summary>On the badge.</summary>
    public required Label StatusNumber { get; init; }

    /// <summary>Flies from a building to the bar; none where no building is seen.</summary>
    public SceneObject? MovingFlare { get; init; }

    /// <summary>Slides in with a new status.</summary>
    public required SceneObject CityStatusNotification { get; init; }
    public required ImageGraphic _StatusIcon { get; init; }
    public required ImageGraphic _StatusLayout { get; init; }
    public Button? InfoButton { get; init; }

    /// <summary>The music follows the city's wealth.</summary>
    public bool PlaysMusic { get; init; }

    /// <summary>The next light flies from here.</summary>
    public SceneObject? m_Building { get; set; }

    /// <summary>The status that is shown.</summary>
    public int m_LastCityStatus { get; set; }

    /// <summary>A new status is being celebrated.</summary>
    public bool m_LevelUp { get; private set; }
    public bool disableRedrawStatusOnEnable { get; set; }

    /// <summary>The bar has filled and the status is the same.</summary>
    public Signal COMPLETED { get; } = new();
    public Signal LEVEL_UP_START { get; } = new();
    public Signal LEVEL_UP_END { get; } = new();

    public void InitProgressBar(float current)
    {
        Object.LocalScale = Vector3.One;
        Flare.Active = ArrowLight.Object.Active = false;
        Arrow.FillAmount = ArrowLight.FillAmount = current;
    }

    public void RedrawStatus(ProfileHelper.CityStatusInfo info)
    {
        CityStatusText.Text = $"CITY STATUS {info._Status}";
        StatusNumber.Text = $"{info._Status}";
        _StatusIcon.Sprite = Graphics.GetBadge(info._Status);
        _StatusLayout.Sprite = Graphics.GetLayout(info._Status);
        if (PlaysMusic)
            SoundModelNew.Instance?.Play(Graphics.GetLayoutIndex(info._Status) > 1 ? RichCityMusic : SmallCityMusic);
    }

    /// <summary>After something was bought for the city: a light flies from the building, then the bar fills.</summary>
    public void AnimateBuildingCollect()
    {
        if (ProfileHelper.GetCityStatus()._Status != m_LastCityStatus)
        {
            LEVEL_UP_START.Dispatch();
            LockNewCityStatus();
        }

        if (m_Building is not { } building)
            return;
        m_Building = null;
        if (MovingFlare is not { } light)
        {
            RefreshUpgrade(fastAnimation: false);
            return;
        }

        Tweens.Kill(light);
        light.Active = true;
        light.Position = building.Position;
        light.MoveTo(Object.Position, 1).Delay(0.8f).OnEnd(() =>
        {
            light.Active = false;
            RefreshUpgrade(fastAnimation: false);
            SoundModelNew.Instance?.Play(FullSound);
        });
    }

    /// <summary>Fills to the present status; a new one fills the bar first and is celebrated once, however many were jumped over.</summary>
    public void RefreshUpgrade(bool fastAnimation)
    {
        var info = ProfileHelper.GetCityStatus();
        var goal = info._Progress;
        if (info._Status != m_LastCityStatus)
        {
            goal = 1;
            m_LevelUp = true;
            LockNewCityStatus();
        }

        if (!fastAnimation)
        {
            Tweens.Kill(Flare, finish: true);
            Flare.Active = true;
            Flare.LocalScale = new(0, 0, 1);
            Flare.ScaleTo(1, 0.4f).Loops(2, backAndForth: true);
        }

        Tweens.Kill(ArrowLight.Object);
        Tweens.Kill(Arrow.Object);
        ArrowLight.Object.Active = true;
        ArrowLight.FillTo(goal, 0.3f).Delay(fastAnimation ? 0 : 0.5f).Target(ArrowLight.Object);
        Arrow.FillTo(goal, 0.3f).Delay(fastAnimation ? 0.3f : 0.8f).Target(Arrow.Object).OnEnd(HasFilled);
    }

    /// <summary>Nothing can be tapped until the celebration is over.</summary>
    public void LockNewCityStatus()
    {
        AnalyticsWrapper.TrackNewCityStatus();
        Lock(true);
    }

    public void UnlockItems() => Lock(false);

    protected override void HandleCreated()
    {
        base.HandleCreated();
        var info = ProfileHelper.GetCityStatus();
        m_LastCityStatus = info._Status;
        InitProgressBar(info._Progress);
        CityStatusNotification.Active = false;
        InfoButton?.OnClick(this, () => ScreenHolder.Instance.ShowScreen(InfoPath), "InfoButton");
    }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        if (!disableRedrawStatusOnEnable)
            RedrawStatus(ProfileHelper.GetCityStatus());
    }

    // A bar that goes in the middle of its celebration must not leave the game locked.
    protected override void HandleDestroyed()
    {
        if (m_LevelUp)
            UnlockItems();
        base.HandleDestroyed();
    }

    private static void Lock(bool isLocked)
    {
        ScreenHolder.Instance.m_DisableBackButton = isLocked;
        CanvasScalerCustom.Instance?.DisableMouseEvents(isLocked);
    }

    private void HasFilled()
    {
        ArrowLight.Object.Active = false;
        var info = ProfileHelper.GetCityStatus();
        RedrawStatus(info);
        if (info._Status != m_LastCityStatus)
        {
            m_LastCityStatus = info._Status;
            Arrow.FillAmount = ArrowLight.FillAmount = 0;
            RefreshUpgrade(fastAnimation: true);
            if (m_LevelUp)
                ShowNotification();
            return;
        }

        COMPLETED.Dispatch();
        if (!m_LevelUp)
            return;
        m_LevelUp = false;
        UnlockItems();
        LEVEL_UP_END.Dispatch();
    }

    private void ShowNotification()
    {
        var notice = CityStatusNotification;
        Tweens.Kill(NotificationId);
        notice.Active = true;
        notice.LocalPosition = new(0, NoticeFrom, 0);
        Tweens.Sequence().Id(NotificationId).Target(notice).Append(notice.LocalYTo(NoticeTo, 0.5f)).Wait(5).Call(() => notice.Active = false);
        SoundModelNew.Instance?.Play(StatusUpSound);
    }
}
