/*
 * Ties each popup's view type to the method that builds its scene object. The methods are passed
 * as delegates, not called here. The type argument has to match the view that the method adds, as
 * BuildExit adds ExitGamePopupView; the names are no sure guide, since ServiceKeyView goes with
 * BuildCode.
 */
using Velmarin.Game.Screens;
using Velmarin.Game.SystemPopups;

namespace Velmarin.Content;

/// <summary>Options, consent and the small questions and notes.</summary>
public static class SystemPopupTemplates
{
    public static void Register(Catalogue catalogue)
    {
        catalogue.Screen<OptionsPopupView>(OptionsTemplate.Build);
        catalogue.Screen<GDPRScreenView>(ConsentTemplate.Build);
        catalogue.Screen<GoodToKnowView>(GoodToKnowTemplate.Build);
        catalogue.Screen<NeedLevelPopupView>(NoteTemplates.BuildNeedLevel);
        catalogue.Screen<ExitGamePopupView>(QuestionTemplates.BuildExit);
        catalogue.Screen<LogOutPopupView>(QuestionTemplates.BuildLogOut);
        catalogue.Screen<NoInternetPopupView>(NoteTemplates.BuildNoInternet);
        catalogue.Screen<AllwaysOnlinePopupView>(NoteTemplates.BuildAlwaysOnline);
        catalogue.Screen<UpdateVersionPopupView>(QuestionTemplates.BuildUpdate);
        catalogue.Screen<CrossPromoPopupView>(QuestionTemplates.BuildCrossPromotion);
        catalogue.Screen<CreditsPopupView>(CreditsTemplate.Build);
        catalogue.Screen<ServiceKeyView>(NoteTemplates.BuildCode);
    }
}
