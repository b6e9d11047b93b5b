/*
 * Shows the step from the old tier to the new one: the badges change, the module rows count up in
 * turn, and the button appears last. SetParams starts all of this. Each way out that the player
 * has here runs through CloseClick, which closes this popup and opens the reward with the same
 * service.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Store;

namespace Velmarin.Game.Lobby;

/// <summary>Celebrates a new VIP tier: all that it gives rises before the player's eyes. Its reward follows.</summary>
[ScreenViewPath(ScreenPaths.VipTierUp)]
public sealed class VipTierUpScreenView : GrowingPopupView
{
    private const float RowAfterRow = 0.25f;
    private const float ButtonAfter = 4;

    private VipService vipService = null!;

    /// <summary>Leads to the reward.</summary>
    public required Button CloseButton { get; init; }
    public required Label CurrentVipStatusText { get; init; }
    public required ImageGraphic OldBadge { get; init; }
    public required ImageGraphic NewBadge { get; init; }

    /// <summary>A row for each of the service's modules.</summary>
    public required ModuleValueDisplayUI[] moduleUIs { get; init; }

    /// <summary>Lets the new badge take the old one's place.</summary>
    public required AnimationBasic AnimationBasic { get; init; }

    public override string? OpeningSound => RewardSounds.NewLevel;

    public void SetParams(VipService service)
    {
        vipService = service;
        // Both are asked for before the reward is claimed, while the service still tells the old
        // tier from the new.
        var (prev, next) = (service.GetTierToClaimReward(), service.GetTierAfterClaim());
        OldBadge.Sprite = World.Current.Resources.Sprite(prev.Icon);
        NewBadge.Sprite = World.Current.Resources.Sprite(next.Icon);
        CurrentVipStatusText.Text = next.Name.ToUpperInvariant();
        for (var i = 0; i < moduleUIs.Length; i++)
        {
            var module = service.BonusModificators[i];
            moduleUIs[i].Init(module.Name, "");
            // Even rows go first, then the odd ones. With six rows, rows 0, 2 and 4 get delays of
            // 0, 0.5 and 1 s, and rows 1, 3 and 5 get 1.75, 2.25 and 2.75 s. ShowValue adds its
            // own wait to each.
            moduleUIs[i].ShowValue(module, prev, next, RowAfterRow * (i % 2 == 0 ? i : i + moduleUIs.Length));
        }

        CloseButton.Object.Active = false;
        // A timer left from an earlier call would bring the button back too soon.
        Tweens.Kill(this);
        Tweens.Sequence().Target(this).CallAt(ButtonAfter, () => CloseButton.Object.Active = true);
        AnimationBasic.PlayOnIndex(0, forcePlay: true);
    }

    public override void Close()
    {
        base.Close();
        // Stops the timer if the popup goes before the button has appeared.
        Tweens.Kill(this);
    }

    /// <summary>The reward comes first.</summary>
    public override bool CanClose() => false;

    public override void NavigationBackClicked() => CloseClick();

    protected override void HandleCreated()
    {
        base.HandleCreated();
        CloseButton.OnClick(this, CloseClick);
    }

    private void CloseClick()
    {
        // Forced, because CanClose refuses. It comes before the reward is shown, since it closes
        // the last popup, which would then be the reward itself.
        ScreenHolder.Instance.CloseLastPopup(forceClose: true);
        ScreenHolder.Instance.ShowScreen<VipOneTimeRewardScreenView>(view => view.SetParams(vipService));
    }
}
