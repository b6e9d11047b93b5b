/*
 * Moves one hand between two buttons and remembers in the profile how far the player has got.
 * TutorialListaTopStep goes from 0 to OfferShown to PiggyShown, so the piggy's hint can't come
 * before the offer's, and neither repeats.
 */
using Velmarin.Game.Screens;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.TopBar;

// A hand points once at the first running offer, and once at the first full piggy bank.
public partial class ListaTopScript
{
    private const int OfferShown = 1;
    private const int PiggyShown = 2;
    private const float HintSeconds = 6;

    private void CreateNewTimeSpecialOffer()
    {
        if (Profile.TutorialListaTopStep == 0)
            ShowTutorialInfo(specialOfferComponent.offerButton.Object, OfferShown);
    }

    private void CloseLastPopUp(ScreenItem screenItem, bool actionCloseAll)
    {
        // Closing a popup of whatever kind ends the current hint; a closed piggy screen may then
        // bring the next.
        HideTutorialInfo();
        var isPiggy = screenItem.GetPathId() is ScreenPaths.PiggyEmpty or ScreenPaths.PiggyFull;
        if (isPiggy && Profile.TutorialListaTopStep == OfferShown && PiggyBankHelper.IsPiggyBankFull())
            ShowTutorialInfo(PigyButton.Object, PiggyShown);
    }

    private void ShowTutorialInfo(SceneObject at, int step)
    {
        _TutorialInfo.Active = true;
        _TutorialInfo.Position = _TutorialInfo.Position with { X = at.Position.X };
        // Drops the hide of an earlier hint, which would cut this one short.
        CancelInvoke(HideTutorialInfo);
        Invoke(HideTutorialInfo, HintSeconds);
        Profile.TutorialListaTopStep = step;
        PlayerProfile.MarkChanged();
    }

    private void HideTutorialInfo() => _TutorialInfo.Active = false;
}
