/*
 * Binds the view type of each tournament popup to the function that builds its screen; Register
 * hands the functions over without calling them.
 */
using Velmarin.Game.Screens;
using Velmarin.Game.Tournaments;

namespace Velmarin.Content;

/// <summary>The screens of the tournaments.</summary>
public static class TournamentTemplates
{
    public static void Register(Catalogue catalogue)
    {
        catalogue.Screen<SocialSelectionPopupView>(SelectionTemplate.Build);
        catalogue.Screen<SocialWinPopupView>(ResultTemplate.Build);
        catalogue.Screen<SocialPrizePopupView>(CelebrationTemplate.BuildPrize);
    }
}
