/*
 * Builds the profile, tier-up and one-time reward popups and registers them, with the table of
 * tiers, under the types of their views. Common parts come from VipParts, and the reward's screen
 * from RewardTemplates. Each view component is handed references to the badges, labels and buttons
 * it works with. The badges begin with the same picture and the tier names without text.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.Lobby;
using Velmarin.Game.Screens;

namespace Velmarin.Content;

/// <summary>The popups of the VIP programme; the table of tiers has a file of its own.</summary>
public static class VipTemplates
{
    public static void Register(Catalogue catalogue)
    {
        catalogue.Screen<VipProfileScreenView>(BuildProfile);
        catalogue.Screen<VipTableScreenView>(VipTableTemplate.Build);
        catalogue.Screen<VipTierUpScreenView>(BuildTierUp);
        catalogue.Screen<VipOneTimeRewardScreenView>(BuildReward);
    }

    private static SceneObject BuildProfile()
    {
        var popup = Boxes.NewScreen("VipProfile");
        var panel = popup.AddPanel("", 798, new(0, -19), crest: false);
        var badge = VipParts.AddBadge(panel, new(0, 212), 206);
        VipParts.AddHead(panel);
        var name = VipParts.AddRibbon(panel, new(0, 107));
        // The next tier's badge begins at 166 - 42 = 124. The progress bar below, 310 wide around
        // -42, ends at 113 and so stays clear of it.
        var next = panel.AddImage("vip/tier-1-pearl", new(166, 62), new(84));
        var nextName = panel.AddText("", TextStyles.White, 16, new(166, 19), new(90, 22));
        popup.Add(new VipProfileScreenView
        {
            Panel = panel,
            moduleUIs = VipParts.AddRows(panel, -25, TextStyles.Green),
            VipTableViewButton = panel.AddButton("AllTiers", "ALL TIERS", ButtonColor.Green, new(0, -330), new(Panels.Inner, 78)),
            CloseButton = panel.AddCloseButton(),
            Progress = VipParts.AddProgress(panel, (badge, name), (next, nextName), new(-42, 38), 310, keepsStyle: true),
        });
        return popup;
    }

    private static SceneObject BuildTierUp()
    {
        var popup = Boxes.NewScreen("VipTierUp");
        var rays = popup.Child("Rays");
        rays.LocalPosition = new(0, 190, 0);
        Effects.Rays(rays, "celebrations/rays-gold", 1.8f);
        var paper = popup.Child("Confetti");
        paper.LocalPosition = new(0, 520, 0);
        Effects.Confetti(paper);

        var panel = popup.AddPanel("", 798, new(0, -19), crest: false);
        // Old, New, Sparks and Ribbon are the names used by the tracks of ChangeBadge, so rename
        // them in both places. Each is a box of its own, so a track can scale one without the
        // others; New takes the badge's rays along.
        var old = panel.AddBox("Old", new(0, 205), default).AddImage("vip/tier-1-pearl", default, new(200));
        var fresh = VipParts.AddBadge(panel.AddBox("New", new(0, 205), default), default, 226);
        var sparks = panel.AddBox("Sparks", new(0, 205), default);
        Effects.Sparks(sparks, 40, 190);
        VipParts.AddHead(panel);
        var ribbon = panel.AddBox("Ribbon", new(0, 92), default);
        var name = VipParts.AddRibbon(ribbon, default);
        panel.AddText("YOUR NEW VIP TIER", TextStyles.Caption, 19, new(0, 44));
        // There is no separate close button: the view gets this one as its CloseButton.
        var claim = panel.AddButton("Claim", "GET REWARD", ButtonColor.Green, new(0, -320), new(Panels.Inner, 84));
        claim.CallEachTime();
        // In the clip the old badge swells to 1.18 at 0.95 s and is gone at 1.05 s. The new one
        // starts at 1 s, so they overlap briefly while the sparks come on at 1.02 s. The ribbon
        // waits until 1.2 s, when the new badge is largest. The last key is at 1.65 s, within the
        // length of 1.9 s; a longer movement needs a longer clip.
        popup.Add(new VipTierUpScreenView
        {
            Panel = panel,
            CloseButton = claim,
            CurrentVipStatusText = name,
            OldBadge = old,
            NewBadge = fresh,
            moduleUIs = VipParts.AddRows(panel, 2, TextStyles.White), // it turns green
            AnimationBasic = panel.Add(new AnimationBasic { Animations = [ChangeBadge()] }),
        });
        return popup;
    }

    private static SceneObject BuildReward()
    {
        var (popup, parts) = RewardTemplates.Build("VipReward", "vip/tier-1-pearl", "gold");
        // RewardTemplates.Build has already made the picture; here it gets the size and place of a
        // badge. Its lower edge, 280 + 132 = 412, reaches the ribbon, whose middle is at 402.
        parts.Picture.Object.Rect!.SetSize(264, 264);
        parts.Picture.Object.Rect.AnchoredPosition = Canvas.At(270, 280);
        popup.Add(new VipOneTimeRewardScreenView
        {
            Panel = parts.Panel,
            StatusText = VipParts.AddRibbon(parts.Panel, Canvas.At(270, 402)),
            Badge = parts.Picture,
            CoinsFall = parts.Coins,
            RewardCreditsText = parts.Amount,
            ClaimButton = RewardTemplates.AddClaim(parts.Panel, 740),
        });
        return popup;
    }

    /// <summary>The old badge trembles and goes, the new one bursts out of it, and its name unrolls.</summary>
    private static Clip ChangeBadge() => new()
    {
        Name = "ChangeBadge",
        Length = 1.9f,
        Tracks =
        [
            Track.Scale("Old", new Curve(new CurveKey(0, 1), new CurveKey(0.7f, 1), new CurveKey(0.95f, 1.18f), new CurveKey(1.05f, 0))),
            Track.Active("Sparks", (0, false), (1.02f, true)),
            Track.Scale("New", new Curve(new CurveKey(1, 0, 0, 6), new CurveKey(1.2f, 1.22f), new CurveKey(1.4f, 0.95f), new CurveKey(1.55f, 1))),
            Track.Scale("Ribbon", new Curve(new CurveKey(1.2f, 0, 0, 5), new CurveKey(1.45f, 1.1f), new CurveKey(1.65f, 1))),
        ],
    };
}
