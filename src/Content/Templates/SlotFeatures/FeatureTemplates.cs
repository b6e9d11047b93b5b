/*
 * Gathers the registration of the shared windows and the feature games behind one call on a
 * catalogue. Templates with several entries register themselves; a single window is entered here
 * under its popup type.
 */
using Velmarin.Game.Lobby;
using Velmarin.Game.Screens;
using Velmarin.Game.SlotFeatures;

namespace Velmarin.Content;

/// <summary>Windows that all machines share: celebrations, the gamble and the pay tables.</summary>
public static class FeatureTemplates
{
    public static void Register(Catalogue catalogue)
    {
        CelebrationTemplate.Register(catalogue);
        // The type argument is the key and the method goes in uncalled, so this line builds no
        // window.
        catalogue.Screen<DoubleWinCardsPopup>(GambleTemplate.Build);
        catalogue.Screen<PayTablePopupView>(PayTableTemplate.BuildPopup);
        JackpotNoticeTemplate.Register(catalogue);
        BooksFeatureTemplate.Register(catalogue);
        TigersFeatureTemplate.Register(catalogue);
        TigersCollectingTemplate.Register(catalogue);
        JackpotTemplates.Register(catalogue);
        catalogue.Screen<AphroditeEnterPopup>(AphroditeEntryTemplate.Build);
        FreeSpinsTemplate.Register(catalogue);
        MegaJokerTemplate.Register(catalogue);
        ChipRunnerTemplate.Register(catalogue);
        DevilTemplate.Register(catalogue);
        AngelTemplate.Register(catalogue);
    }
}
