using Velmarin.Game.Screens;
using Velmarin.Game.Services;
using Velmarin.Game.Sounds;
using Velmarin.Game.UiToolkit;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.Lobby;

/// <summary>
/// How far the city is on its way to the next status. What was just paid for sends a light to the bar, which fills then; a new
/// status is celebrated.
/// </summary>
public sealed class CityStatusProgress : Component
{
    private const float FlyDelay = 0.8f;
    private const float NoticeSeconds = 5;
    private const float NoticeHidden = 34;
    private const float NoticeSeen = -55;

    private bool m_LevelUp;
    private SceneObject? m_Building;
    private float lightHeight;

    public required ImageGraphic Arrow { get; init; }

    /// <summary>Runs ahead of it.</summary>
    public required ImageGraphic ArrowLight { get; init; }
    public required SceneObject Flare { get; init; }

    /// <summary>Flies from a building to the bar; none where no building is seen.</summary>
    public SceneObject? MovingFlare { get; init; }
    public required SceneObject CityStatusNotification { get; init; }

    /// <summary>None where the notice says all by itself.</summary>
    public Label? CityStatusText { get; init; }
    public Button? InfoButton { get; init; }

    /// <summary>Shows the badge of a status.</summary>
    public required Action<int> ShowBadge { get; init; }

    /// <summary>What the notice says; without it the new status.</summary>
    public string? Notice { get; set; }

    /// <summary>The status that is shown; 0 before the first.</summary>
    public int m_LastCityStatus { get; set; }

    /// <summary>The city has a status that the bar hasn't celebrated yet.</summary>
    public bool HasNewStatus => m_LastCityStatus > 0 && ProfileHelper.GetCityStatus()._Status != m_LastCityStatus;

    /// <summary>Gems were spent that the bar has not shown yet, and nothing is on its way.</summary>
    private bool IsBehind => !m_LevelUp && m_LastCityStatus > 0 && (m_Building is not null || HasNewStatus);

    /// <summary>The bar has come to rest at the same status.</summary>
    public Signal COMPLETED { get; } = new();
    public Signal LEVEL_UP_START { get; } = new();
    public Signal LEVEL_UP_END { get; } = new();

    /// <summary>What was paid for last: the light starts there, so far above its foot.</summary>
    public void SetTrackingBuilding(SceneObject building, float height) => (m_Building, lightHeight) = (building, height);

    /// <summary>If gems were spent, the bar follows: from the building if there is one.</summary>
    public void AnimateBuildingCollect()
    {
        if (!IsBehind)
            return;
        if (ProfileHelper.GetCityStatus()._Status != m_LastCityStatus)
            LockNewCityStatus();
        if (MovingFlare is null || m_Building is not { IsDestroyed: false } building)
        {
            m_Building = null;
            RefreshUpgrade(fastAnimation: false);
            return;
        }

        m_Building = null;
        Tweens.Kill(MovingFlare);
        MovingFlare.Position = building.ToWorld(new(0, lightHeight, 0)) with { Z = MovingFlare.Position.Z };
        MovingFlare.MoveTo(Arrow.Object.Position with { Z = MovingFlare.Position.Z }, 1).Delay(FlyDelay).Ease(Ease.InOutQuad).OnStart(() => MovingFlare.Active = true).OnEnd(() =>
        {
            MovingFlare.Active = false;
            SoundModelNew.Instance?.Play(SoundIds.ProgressFull);
            RefreshUpgrade(fastAnimation: false);
        });
    }

    public void RefreshUpgrade(bool fastAnimation)
    {
        var status = ProfileHelper.GetCityStatus();
        var isNew = status._Status != m_LastCityStatus;
        if (isNew)
            LockNewCityStatus();
        var target = isNew ? 1 : status._Progress;
        if (!fastAnimation)
        {
            Tweens.Kill(Flare, finish: true);
            Flare.Active = true;
            Flare.LocalScale = Vector3.Zero;
            Flare.ScaleTo(1, 0.4f).Loops(2, backAndForth: true);
        }

        Tweens.Kill(Arrow);
        Tweens.Kill(ArrowLight);
        ArrowLight.Object.Active = true;
        ArrowLight.FillTo(target, 0.3f).Delay(fastAnimation ? 0 : 0.5f);
        Arrow.FillTo(target, 0.3f).Delay(fastAnimation ? 0.3f : 0.8f).OnEnd(FillCompleted);
    }

    /// <summary>Slides a text out and back in.</summary>
    public void ShowNotice(string text)
    {
        SoundModelNew.Instance?.Play(SoundIds.CityStatusRises);
        CityStatusText?.Text = text;
        Tweens.Kill(CityStatusNotification);
        CityStatusNotification.Active = true;
        CityStatusNotification.LocalPosition = CityStatusNotification.LocalPosition with { Y = NoticeHidden };
        CityStatusNotification.LocalYTo(NoticeSeen, 0.5f).Ease(Ease.OutBack);
        CityStatusNotification.LocalYTo(NoticeHidden, 0.4f).Delay(NoticeSeconds).Ease(Ease.InBack).OnEnd(() => CityStatusNotification.Active = false);
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        InfoButton?.OnClick(this, ShowInfo);
    }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        if (m_LevelUp)
            return;
        var status = ProfileHelper.GetCityStatus();
        if (m_LastCityStatus == 0)
            m_LastCityStatus = status._Status;
        ShowBadge(m_LastCityStatus);
        if (m_LastCityStatus != status._Status || m_Building is not null)
            return; // that is celebrated
        Arrow.FillAmount = ArrowLight.FillAmount = status._Progress;
        ArrowLight.Object.Active = Flare.Active = false;
    }

    private static void ShowInfo() => ScreenHolder.Instance.ShowScreen(ScreenPaths.CityStatus);

    private void FillCompleted()
    {
        ArrowLight.Object.Active = false;
        var status = ProfileHelper.GetCityStatus();
        ShowBadge(status._Status);
        if (status._Status == m_LastCityStatus)
        {
            COMPLETED.Dispatch();
            if (m_LevelUp)
                UnlockItems();
            return;
        }

        m_LastCityStatus = status._Status;
        Arrow.FillAmount = ArrowLight.FillAmount = 0;
        ShowNotice(Notice ?? $"CITY STATUS {status._Status}");
        RefreshUpgrade(fastAnimation: true);
    }

    // Once for each rise, however many statuses it takes.
    private void LockNewCityStatus()
    {
        if (m_LevelUp)
            return;
        m_LevelUp = true;
        AnalyticsWrapper.TrackNewCityStatus();
        ScreenHolder.Instance.DisableBackButton(this, true);
        CanvasScalerCustom.Instance?.DisableMouseEvents(true);
        LEVEL_UP_START.Dispatch();
    }

    private void UnlockItems()
    {
        m_LevelUp = false;
        ScreenHolder.Instance.DisableBackButton(this, false);
        CanvasScalerCustom.Instance?.DisableMouseEvents(false);
        LEVEL_UP_END.Dispatch();
    }
}
