using Velmarin.Game.App;

namespace Velmarin.Game.City;

/// <summary>The player's city.</summary>
[ScreenViewPath("Prefabs/CityPrefabs/CityBuilderScreen")]
public sealed class CityBuilderScreenView : ScreenView;
