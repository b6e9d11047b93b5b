using Velmarin.Game.Screens;
using Velmarin.Game.Services;
using Velmarin.Game.Sounds;
using Velmarin.Game.Store;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Wallet;
using Velmarin.Rules.Wheels;

namespace Velmarin.Game.Lobby;

/// <summary>What the popups of the two prize wheels share: the table beside the wheel, the paid spin and the way to the win.</summary>
public abstract class WheelPopUpView : PopupView
{
    public const int SPIN = 0;
    public const int RESPIN = 1;
    public const int DEAL_OF_FUN = 2;

    internal const uint Tint = 0x5A3838CE;
    private const string Music = "wheel";
    private const float RollInFrom = -600;

    private AudioData? musicBefore;
    private bool isPressedEarly;
    private (long Coins, int TypeOfWheel) turning; // the popup may be opened anew before its win is shown

    public required WheelPopupParts Parts { get; init; }
    public LuckyWheel _WheelEngine => Parts._WheelEngine;
    protected WheelTable Table => Parts.Table;

    public int m_TypeOfWheel { get; protected set; }
    public string m_GameProductId { get; protected set; } = "";

    /// <summary>Without the VIP bonus.</summary>
    public long _WinCredits { get; private set; }
    public bool m_LockedClick { get; protected set; }
    protected bool m_AllowedArrow { get; set; } = true;

    public override SceneObject Arriving => Parts.Content;
    public override string? OpeningSound => UiSounds.WindowOpens;

    /// <summary>Raises the prizes by the player's VIP tier.</summary>
    protected abstract VipModificator Modificator { get; }
    protected abstract string AnalyticsId { get; }
    protected bool IsPaid => m_TypeOfWheel != SPIN;

    /// <summary>A spin was paid that the player hasn't had.</summary>
    private bool IsSpinOwed => IsPaid && PurchaseHelper.IsPurchaseOwed(m_GameProductId);

    public override void RenderBackground(bool normal, uint color) => base.RenderBackground(normal, Tint);

    public override void Init()
    {
        m_LockedClick = isPressedEarly = false;
        _WinCredits = 0;
        m_TypeOfWheel = ChooseType();
        if (IsPaid)
            ProfileHelper.AddImpressionBuySomething(); // first: what is sold follows from it
        SetSettings();
        AnalyticsWrapper.TrackOfferConversion(AnalyticsId, m_GameProductId, "show");
        var costs = IsPaid && !IsSpinOwed;
        Parts.SpinButton.TakesKeys = !costs;
        Parts._SpinText.Text = costs ? $"<size=50>SPIN</size>\n{PurchaseHelper.GetLocalizedPriceStringByGameProcutId(m_GameProductId).Price}" : "<size=50>SPIN</size>";
        Parts.VipPointsholder.Active = Parts.CloseButton.Object.Active = IsPaid;
        if (IsPaid)
            Parts.VipPointsText.Text = "+" + StringHelper.FormatCurrency(PurchaseHelper.GetVipPoints(m_GameProductId), prefix: false);
        Parts.SpinButton.Object.Active = true;
        Parts._ArrowAnimation.Active = Parts.FieldLight.Active = false;
        base.Init();
    }

    public override void FadeIn()
    {
        base.FadeIn();
        musicBefore ??= SoundModelNew.Instance?.MusicAskedFor;
        SoundModelNew.Instance?.Play(Music);
        Panel.LocalPosition = Vector3.Zero;
        Panel.LocalYTo(RollInFrom, 0.65f).From().Ease(Ease.OutBack, 0.9f).Delay(0.2f).OnEnd(() => Parts._ArrowAnimation.Active = m_AllowedArrow && Parts.SpinButton.Object.Active);
    }

    public override void Close()
    {
        base.Close();
        isPressedEarly = false; // who leaves buys nothing
        if (!IsPaid)
            LuckySpin.GiveBack(); // closed from outside
        SoundModelNew.Instance?.Play(musicBefore);
        musicBefore = null;
    }

    public override bool CanClose() => IsPaid && !_WheelEngine.m_isSpining;

    /// <summary>The coins of a field, without the VIP bonus.</summary>
    protected abstract long GetCurrencyById(int id, bool previousStatus = false);

    /// <summary>The wheel turns to this field: its coins are the player's.</summary>
    protected abstract long Owe(int id);

    /// <summary>All fields, the greatest prize first.</summary>
    protected abstract List<int> SortedIdsByMultyplicator();

    /// <summary>Free, or one of the paid ones.</summary>
    protected abstract int ChooseType();

    /// <summary>What is sold.</summary>
    protected abstract void SetSettings();

    protected static List<int> SortIds(IEnumerable<WheelDefinition> fields) =>
        [.. fields.OrderByDescending(field => field._BaseCreditsMultiplicator).Select(field => field._Id)];

    /// <summary>Puts the prizes into the table and on the wheel.</summary>
    protected void ShowPrizes(bool rollIn, bool previousStatus = false)
    {
        Table.Fill(SortedIdsByMultyplicator(), id => GetCurrencyById(id, previousStatus), Modificator.CalculateReturn, rollIn);
        ShowFields();
    }

    /// <summary>The field is drawn; the win belongs to the player from now on.</summary>
    protected virtual void StartSpin()
    {
        m_LockedClick = true;
        Table.Refresh(Modificator.CalculateReturn); // the payment may have raised the bonus
        ShowFields();
        _WheelEngine.Spin();
        turning = (Owe(_WheelEngine.SelectedId), m_TypeOfWheel);
        Parts.FieldLight.Active = Parts._ArrowAnimation.Active = Parts.SpinButton.Object.Active = Parts.CloseButton.Object.Active = Parts.VipPointsholder.Active = false;
    }

    protected virtual void SpinCompleted(int id)
    {
        Parts.FieldLight.Active = true;
        Table.Select(id);
        _WinCredits = Table.GetCurrency(id);
        var (coins, type) = turning;
        if (type != SPIN)
        {
            AnalyticsWrapper.AddPaidWheelWin(_WinCredits, id);
            AnalyticsWrapper.TrackOfferConversion(AnalyticsId, m_GameProductId, "buy");
        }
        else
        {
            AnalyticsWrapper.TrackSpinCompleted(_WinCredits, id);
        }

        Invoke(() => ShowWin(id, coins, type), 2.5f);
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        CloseOn(Parts.CloseButton);
        Parts.SpinButton.OnClick(this, SpinButtonClick);
        _WheelEngine._SIGNAL_COMPLETED.Add(SpinCompleted);
    }

    // As the player gets them.
    private void ShowFields()
    {
        for (var i = 0; i < Parts.FieldTexts.Length; i++)
            Parts.FieldTexts[i].Text = StringHelper.FormatNumberToShortString(Modificator.CalculateReturn(Table.GetCurrency(_WheelEngine._Ids[i])));
    }

    private void ShowWin(int id, long coins, int type) => ScreenHolder.Instance.ShowScreen<WheelWinPopUpView>(win =>
    {
        win.ShowWheel(Parts.Pictures, Parts.FieldTexts, _WheelEngine._Ids.IndexOf(id));
        win.SetParams(coins, type, Modificator);
    });

    /// <summary>The wheel stands there: a press that came too early counts now.</summary>
    protected void Unlock()
    {
        m_LockedClick = false;
        if (isPressedEarly)
            SpinButtonClick();
    }

    private void SpinButtonClick()
    {
        isPressedEarly = m_LockedClick;
        if (m_LockedClick || _WheelEngine.m_isSpining)
            return;
        if (!IsPaid)
        {
            StartSpin();
            return;
        }

        if (IsSpinOwed)
        {
            TakeSpin(m_GameProductId, success: true);
            return;
        }

        AnalyticsWrapper.TrackOfferConversion(AnalyticsId, m_GameProductId, "click");
        PurchaseScript.Instance?.BuyProductById(m_GameProductId, Modificator, (id, success) =>
            CallBackManager.Instance.AddCallBack(0, () => TakeSpin(id, success))); // the VIP tier that it reaches counts for it
    }

    private void TakeSpin(string gameProductId, bool success)
    {
        if (!success || _WheelEngine.m_isSpining)
            return;
        if (!IsOpened) // left during the payment: the wheel comes back for it, if not now then later
        {
            if (ScreenHolder.Instance.currentScreenItem?.GetPathId() == ScreenPaths.Lobby)
                GameActionListenerManager.Instance.ActionEnterToMainScreen();
            return;
        }

        if (!PurchaseHelper.TakeOwedPurchase(gameProductId))
            return;
        TimeManager.Instance.CreateTimer(LuckyWheelButtonScript.DEAL_OF_FUN_TIMER_ID, LuckySpin.GetLuckyTimerFloat());
        StartSpin();
    }
}
