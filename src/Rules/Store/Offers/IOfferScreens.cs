using Velmarin.Rules.Balance;

namespace Velmarin.Rules.Store;

/// <summary>What the offers ask of the game around them.</summary>
public interface IOfferScreens
{
    /// <summary>The path of the current full screen; none before the first.</summary>
    string? Screen { get; }
    bool IsTutorialRunning { get; }
    bool IsPopupOpen { get; }

    /// <summary>The open machine spins, or shows a win.</summary>
    bool AreReelsTurning { get; }

    /// <summary>The popup has a template.</summary>
    bool Exists(string path);
    void Show(string path);
    void ShowNewMachines(List<SlotsDefinition> machines);
    void StopAutoSpin();

    // The server's configuration decides about these.
    bool CanShowCrossPromo();
    bool TryToGetPromoReward();
    bool TryToShowUpdate();
    bool TryToShowUpdateReward();
    bool IsJokerFriendFree();
}
