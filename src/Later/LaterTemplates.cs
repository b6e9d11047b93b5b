using Velmarin.Later.City;
using Velmarin.Later.Gallery;
using Velmarin.Later.Lobby;
using Velmarin.Later.Services;

namespace Velmarin.Later;

/// <summary>Templates of what nothing uses yet. Register them before the game's own, which close the catalogue.</summary>
public static class LaterTemplates
{
    public static void Register(Catalogue catalogue)
    {
        LaterLobbyTemplates.Register(catalogue);
        LaterCityTemplates.Register(catalogue);
        catalogue.Template(AdDummyTemplate.Path, AdDummyTemplate.Build);
        catalogue.Template(MovingPage.Path, MovingPage.Build);
        catalogue.Template(LinesPage.Path, LinesPage.Build);
    }
}
