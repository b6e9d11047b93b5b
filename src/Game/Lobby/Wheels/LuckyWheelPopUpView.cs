using Velmarin.Game.Screens;
using Velmarin.Game.UiToolkit;
using Velmarin.Rules.Balance;
using Velmarin.Rules.City;
using Velmarin.Rules.Events;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;
using Velmarin.Rules.Wheels;

namespace Velmarin.Game.Lobby;

/// <summary>The lucky wheel: its look and its prizes grow with the city. Free when its button was ready, else paid.</summary>
[ScreenViewPath(ScreenPaths.LuckyWheel)]
public sealed class LuckyWheelPopUpView : WheelPopUpView
{
    private const float BurnSeconds = 3;
    private const float BurntAfter = 2;

    /// <summary>What the popup tells after it has opened.</summary>
    public enum EPostAnim { None = 0, CityUpgraded = 1, WheelUpgraded = 2 }

    public required CityStatusProgressDefinition Skins { get; init; }
    public required CityStatusProgress _CityStatusProgress { get; init; }
    public required SpriteGraphic Card { get; init; }

    /// <summary>The wheel before, which burns away from the new one: disc and frame.</summary>
    public required SceneObject _OldWheelImage { get; init; }
    public required ImageGraphic[] OldWheel { get; init; }

    /// <summary>The tier's bonus as a text.</summary>
    public required Label BonusText { get; init; }
    public required ImageGraphic BonusBadge { get; init; }

    /// <summary>One for each look; away while the wheel turns.</summary>
    public required SceneObject[] EffectsPerWheelLvl { get; init; }

    // The city's status and the wheel's look at the last opening.
    public int CityLvl { get; private set; }
    public int WheelSpriteLvl { get; private set; }

    protected override VipModificator Modificator => ModificatorService.Instance!.Get<WheelMultiplierVipModificator>()!;
    protected override string AnalyticsId => IsPaid ? "LuckyWheelPopUpView_Respin" : "LuckyWheelPopUpView";

    private static List<WheelDefinition> Fields => AllDefinitions.InAppPurchases.GetLuckyWheelDefinitionList(PlayerProfile.Current.SpinCollected);
    private static CityBuilderStorageVO City => BuildingFactory.GetStorage();

    public override void Init()
    {
        base.Init();
        m_AllowedArrow = IsPaid || PlayerProfile.Current.SpinCollected == 0;
        BonusText.Text = "VIP " + Modificator.DisplayValueUI();
        BonusBadge.Sprite = World.Current.Resources.Sprite(Modificator.CurrentTier.Icon);
        RedrawStatus();
    }

    /// <summary>Also while it rolls in, but not between the spin and its win.</summary>
    public override bool CanClose() => base.CanClose() && Parts.SpinButton.Object.Active;

    protected override long GetCurrencyById(int id, bool previousStatus = false) => ProfileHelper.GetIncomeCreditsLuckyWheelById(id, previousStatus);

    protected override long Owe(int id) => WheelWins.OweLucky(id, isFree: !IsPaid);

    protected override List<int> SortedIdsByMultyplicator() => SortIds(Fields);

    // A free spin is used up before the wheel opens, and its button still shows it as ready.
    protected override int ChooseType() =>
        LuckyWheelButtonScript.Instance is { m_LastState: LuckyWheelButtonScript.STATE_SPIN } && !LuckySpin.IsReady() ? SPIN : RESPIN;

    protected override void SetSettings() => m_GameProductId = GameProductIds.LUCKY_WHEEL_RESPIN_1;

    protected override void StartSpin()
    {
        base.StartSpin();
        ShowEffect(-1);
    }

    protected override void SpinCompleted(int id)
    {
        base.SpinCompleted(id);
        ShowEffect(WheelSpriteLvl);
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        (CityLvl, WheelSpriteLvl) = (City.LastCityLvl, City.LastWheelLvl);
    }

    /// <summary>Opens with the wheel as the player knows it; what has changed since then is shown once it stands there.</summary>
    private void RedrawStatus()
    {
        var status = ProfileHelper.GetCityStatus()._Status;
        var look = Skins.GetLayoutIndex(status);
        var post = status < 2 || status <= CityLvl ? EPostAnim.None : look > WheelSpriteLvl ? EPostAnim.WheelUpgraded : EPostAnim.CityUpgraded;
        UpdateSprites(post == EPostAnim.WheelUpgraded ? WheelSpriteLvl : look);
        Open(post, status, look);
        if ((CityLvl, WheelSpriteLvl) == (status, look))
            return;
        (CityLvl, WheelSpriteLvl) = (status, look);
        (City.LastCityLvl, City.LastWheelLvl) = (status, look);
        City.MarkChanged();
    }

    internal void Open(EPostAnim post, int status, int look)
    {
        var isOld = post != EPostAnim.None;
        ShowPrizes(rollIn: true, isOld);
        Table.SetFont(Skins.GetDefaultFontMaterial(), Skins.GetFontMaterial(look));
        _CityStatusProgress.m_LastCityStatus = isOld ? CityLvl : status;
        _CityStatusProgress.ShowBadge(_CityStatusProgress.m_LastCityStatus);
        _CityStatusProgress.Notice = post == EPostAnim.WheelUpgraded ? "WHEEL UPGRADED" : "CITY STATUS UPGRADED";
        _CityStatusProgress.RefreshUpgrade(fastAnimation: false);
        m_LockedClick = true;
        _OldWheelImage.Active = false;
        _WheelEngine.OpenAnimation(() =>
        {
            if (post == EPostAnim.WheelUpgraded)
            {
                AnimateBurnWheel(look);
                return;
            }

            if (post == EPostAnim.CityUpgraded)
                ShowPrizes(rollIn: false);
            Unlock();
        });
    }

    internal void UpdateSprites(int look)
    {
        var wheel = Skins.GetWheel(look);
        (Parts.Pictures.Disc.Sprite, Parts.Pictures.Frame.Sprite, Parts.Pictures.Hub.Sprite, Card.Sprite) = (wheel.spriteBg, wheel.spriteFrame, wheel.spriteSpin, wheel.spriteCard);
        ShowEffect(look);
    }

    private void ShowEffect(int look)
    {
        for (var i = 0; i < EffectsPerWheelLvl.Length; i++)
            EffectsPerWheelLvl[i].Active = i == look;
    }

    private void AnimateBurnWheel(int look)
    {
        (OldWheel[0].Sprite, OldWheel[1].Sprite) = (Parts.Pictures.Disc.Sprite, Parts.Pictures.Frame.Sprite);
        OldWheel[0].Object.LocalAngle = Parts.Pictures.Disc.Object.LocalAngle;
        _OldWheelImage.Active = true;
        UpdateSprites(look);
        foreach (var picture in OldWheel)
            picture.Object.Get<DissolveEdgeFxOld>()!.AnimateProgress(1, 0, BurnSeconds, 0);
        Invoke(ShowNewPrizes, BurntAfter);
    }

    private void ShowNewPrizes()
    {
        ShowPrizes(rollIn: false);
        Unlock();
    }
}
