using Velmarin.Game.App;

namespace Velmarin.Game.City;

/// <summary>Sells buildings.</summary>
[ScreenViewPath("Prefabs/CityPrefabs/CityShopPopUp")]
public sealed class CityShopPopUpView : ScreenView;
