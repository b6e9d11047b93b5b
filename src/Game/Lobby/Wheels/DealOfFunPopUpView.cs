/*
 * Runs a wheel whose prizes depend on one shop product. SetSettings picks that product and must
 * run before a prize is asked for, since GetCurrencyById and Owe both read it. Init then shows the
 * prizes and turns the wheel in, and the lights follow the start and the end of the spin.
 */
using Velmarin.Game.Screens;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Events;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Wallet;
using Velmarin.Rules.Wheels;

namespace Velmarin.Game.Lobby;

/// <summary>A bought wheel: its prizes are parts and multiples of what its price gives in the shop.</summary>
[ScreenViewPath(ScreenPaths.DealOfFun)]
public sealed class DealOfFunPopUpView : WheelPopUpView
{
    private GameProductVo product = null!;

    public required SCityLevelFont Font { get; init; }

    /// <summary>Shown until the wheel has stopped.</summary>
    public required SceneObject _LightOnStart { get; init; }
    public SceneObject? _LightInSpinning { get; init; }
    public SceneObject? _LightOnEndSpin { get; init; }

    /// <summary>
    /// The shop's modificator applies here. The service must exist by the time this is read.
    /// </summary>
    protected override VipModificator Modificator => ModificatorService.Instance!.Get<ShopVipModificator>()!;
    protected override string AnalyticsId => nameof(DealOfFunPopUpView);

    public override void Init()
    {
        base.Init();
        Light(start: true, spinning: false, end: false);
        ShowPrizes(rollIn: true);
        Table.SetFont(Font, Font);
        _WheelEngine.OpenAnimation(null);
    }

    /// <summary>
    /// The prize depends on the id and the product alone; previousStatus changes nothing.
    /// </summary>
    protected override long GetCurrencyById(int id, bool previousStatus = false) => ProfileHelper.GetIncomeCreditsDealOfFunById(id, product);

    /// <summary>
    /// Uses the same product as the prizes on show, so what is owed and what is seen rest on one
    /// price.
    /// </summary>
    protected override long Owe(int id) => WheelWins.OweDealOfFun(id, product);

    protected override List<int> SortedIdsByMultyplicator() => SortIds(AllDefinitions.InAppPurchases.GetWheelDealOfFunDefinitionList());

    protected override int ChooseType() => DEAL_OF_FUN;

    protected override void SetSettings()
    {
        // Holds each id from 1 to 10 once, but out of order: a place in this list is not an id.
        _WheelEngine._Ids = [1, 7, 3, 9, 5, 2, 8, 6, 4, 10];
        // An owed purchase goes before the current offer. Without one the first current product is
        // taken, so that list must not be empty.
        product = PurchaseHelper.FindOwedPurchase(ProductCategoryIds.CATEGORY_OFFER_DEAL_OF_FUN) ?? PurchaseHelper.GetActualDealOfFunProducts()[0];
        m_GameProductId = product.GameProductId;
    }

    protected override void StartSpin()
    {
        base.StartSpin();
        Light(start: true, spinning: true, end: false);
    }

    protected override void SpinCompleted(int id)
    {
        base.SpinCompleted(id);
        Light(start: false, spinning: false, end: true);
    }

    /// <summary>
    /// The spinning and end lights may be missing and are then skipped; the start light is
    /// required.
    /// </summary>
    private void Light(bool start, bool spinning, bool end)
    {
        _LightOnStart.Active = start;
        _LightInSpinning?.Active = spinning;
        _LightOnEndSpin?.Active = end;
    }
}
