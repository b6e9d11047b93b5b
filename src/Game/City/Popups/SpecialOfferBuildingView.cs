/*
 * Offers one of two buildings for real money and places it once it is paid. FindProduct picks the
 * building on first use and maps it to a store product, ShowGoods fills in its name, picture and
 * income, and OnBought turns the owed purchase into a building, provided the city is open.
 */
using Velmarin.Game.Screens;
using Velmarin.Game.Store;
using Velmarin.Rules.Balance;
using Velmarin.Rules.City;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.City;

/// <summary>Sells a castle or an airport, which then stands in the city at once.</summary>
[ScreenViewPath(ScreenPaths.Building)]
public sealed class SpecialOfferBuildingView : OfferView
{
    private const string Castle = "BuildingCastle";
    private const string Airport = "BuildingAirport";

    private string? currentBuildingType; // stays for the whole run

    public required Label NameText { get; init; }
    public required InComeScript Income { get; init; }

    protected override VipModificator? Vip => null;
    protected override string ReportId => $"{nameof(SpecialOfferBuildingView)}/{Product?.GameProductId}";

    /// <summary>What is sold. One that was paid earlier may come before the chosen one.</summary>
    private string Sold => CityHelper.GetSoldBuilding(Product!.GameProductId);

    protected override GameProductVo? FindProduct()
    {
        // Chosen once and then kept, so that later calls don't draw again and change the product
        // under an open offer.
        currentBuildingType ??= Choose();
        return PurchaseHelper.GetGameProductById(currentBuildingType == Castle ? GameProductIds.OFFER_BUILDING_0 : GameProductIds.OFFER_BUILDING_1);
    }

    protected override void ShowGoods(long coins)
    {
        var building = BuildingFactory.GetDefinition<BuildingDefinition>(Sold)!;
        Parts.Head.Sprite = World.Current.Resources.Sprite(Goods.GetPicture(Product!));
        NameText.Text = building._Tittle.Trim().ToUpperInvariant();
        Income.SetShopInComeDefinition(BuildingFactory.GetDefinition<InComeBuildingDefinition>(Sold));
        // Already paid for, so the button asks for building instead of showing a price.
        if (IsOwed)
            Parts._PriceText.Text = "BUILD IT";
    }

    // Who has left the city meanwhile is asked again when he comes back.
    protected override void OnBought()
    {
        // Returning here leaves the purchase owed, so it isn't lost when the city isn't there to
        // take the building.
        if (ScreenHolder.Instance.currentScreenItem?.GetPathId() != ScreenPaths.City || CityBuilderGameLogic.Instance is not { } city)
            return;
        ScreenHolder.Instance.ClosePopup<SpecialOfferBuildingView>();
        // Only a purchase that was really taken places a building, so a repeated call with nothing
        // owed builds nothing.
        if (PurchaseHelper.TakeOwedPurchase(Product!.GameProductId))
            city.PlacePaidBuilding(Sold);
    }

    private static string Choose()
    {
        // A castle at its limit leaves the airport without a draw, whatever the airport's own
        // count.
        if (!CanBuild(Castle))
            return Airport;
        return CanBuild(Airport) && World.Current.Random.Double() < AllDefinitions.InAppPurchases.ChanceToShowCastleBuilding ? Airport : Castle;

        static bool CanBuild(string id) => CityHelper.GetCount(id) < BuildingFactory.GetDefinition<BuildingDefinition>(id)!._TimesBuy;
    }
}
