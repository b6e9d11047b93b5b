/*
 * Ties the names of eleven popups to the methods that build them. Register passes the methods on
 * and calls none of them itself.
 */
namespace Velmarin.Content;

/// <summary>Options, consent and the small questions and notes.</summary>
public static class SystemPopupTemplates
{
    public static void Register(Catalogue catalogue)
    {
        // The text is the key of the popup, so keep its spelling letter for letter, as in
        // "AllwaysOnlinePopup" and "CrossPromoPopUp".
        catalogue.Template("OptionsPopup", OptionsTemplate.Build);
        catalogue.Template("GDPRScreenView", ConsentTemplate.Build);
        catalogue.Template("NeedLevelPopup", NoteTemplates.BuildNeedLevel);
        catalogue.Template("ExitGamePopup", QuestionTemplates.BuildExit);
        catalogue.Template("LogOutPopup", QuestionTemplates.BuildLogOut);
        catalogue.Template("NoInternetPopup", NoteTemplates.BuildNoInternet);
        catalogue.Template("AllwaysOnlinePopup", NoteTemplates.BuildAlwaysOnline);
        catalogue.Template("UpdateVersionPopup", QuestionTemplates.BuildUpdate);
        catalogue.Template("CrossPromoPopUp", QuestionTemplates.BuildCrossPromotion);
        catalogue.Template("CreditsPopup", CreditsTemplate.Build);
        catalogue.Template("ServiceKeyPopup", NoteTemplates.BuildCode);
    }
}
