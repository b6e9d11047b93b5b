using Velmarin.Game.Foundation;
using Velmarin.Game.Lobby;
using Velmarin.Game.Sounds;

namespace Velmarin.Content;

/// <summary>A new level: its star in a laurel, turning rays, confetti, the counted reward and the highest bet.</summary>
public static class LevelUpTemplate
{
    private static readonly Vector2 Star = new(0, 206);

    public static SceneObject Build()
    {
        var popup = Boxes.NewScreen("LevelUp");
        var panel = popup.AddCover("Panel");
        var rays = panel.Child("Rays");
        rays.LocalPosition = new(Star, 0);
        Effects.Rays(rays, "celebrations/rays-gold", 1.7f);
        var glow = panel.Child("Glow");
        glow.LocalPosition = new(Star, 0);
        Effects.Glow(glow, Rgba.Hex("#FF5AE0"), 2.6f, 0.35f, 0.55f);

        var paper = panel.Child("Confetti");
        paper.LocalPosition = new(0, 520, 0);
        Effects.Confetti(paper);

        var place = panel.AddBox("Place", Star, default);
        place.LocalScale = new(0.72f);
        var star = place.AddBox("Star", default, new(320, 284));
        star.AddImage("celebrations/laurel", new(0, -6));
        var level = star.AddLevelStar("1", new(0, 10), 216, "popups/level-star");
        level.MaxSize = 106;
        Effects.Twinkles(star.Child("Twinkles"), new(260, 220), 4);
        var title = panel.AddBox("Title", new(0, 372), default);
        title.LocalScale = new(0.8f);
        title.AddImage("celebrations/level-up").Object.Add(new LightSweep { Every = 3 });

        var reward = panel.AddBox("Reward", new(0, 30), new(400, 112));
        reward.FillWith("celebrations/amount-frame");
        reward.AddSprite("celebrations/amount-jewel", new(0, 56));
        var coin = reward.AddImage("icons/coin", new(-140, 0), new(76)).Object;
        var credits = reward.AddText("0", TextStyles.Gold, 62, new(34, 0), new(250, 76)).Object.Add<TextHelper>();
        credits.Object.Add<LandingNumber>();

        var bet = panel.AddBox("Bet", new(0, -302), new(330, 52));
        bet.FillWith("ui/row");
        bet.AddText("MAX BET", TextStyles.Caption, 22, new(-88, 0), new(120, 30));
        var maxBet = bet.AddText("0", TextStyles.Cream, 32, new(42, 0), new(150, 42));
        var isNew = bet.AddBox("New", new(182, 2), default);
        isNew.AddNewRibbon(default);

        var buttons = panel.AddBox("Claim", new(0, -396), default);
        var claim = buttons.AddButton("Collect", "COLLECT", ButtonColor.Green, default, new(300, 84));
        var choice = buttons.AddBox("Choice", default, default);
        var plain = choice.AddButton("CollectOnce", "COLLECT", ButtonColor.Violet, new(-140, 0), new(196, 78));
        var twice = choice.AddButton("Double", "DOUBLE", ButtonColor.Gold, new(104, 0), new(276, 84), "icons/coins-video");
        var vip = panel.AddBox("VipPlace", new(0, -150), default).AddVipPanel(default, claim, (plain, twice));
        popup.Add(new SoundEffect { _OnActivateSounds = ["level-up"] });
        popup.Add(new LevelUpPopupView
        {
            Panel = panel,
            LevelText = level,
            CreditsText = credits,
            MaxBetText = maxBet,
            NewBet = isNew,
            PositionNormalCoin = coin,
            Buttons = buttons,
            VipPopupIntegrationUI = vip,
            AnimationBasic = panel.Add(new AnimationBasic { Animations = [Arrive()] }),
        });
        return popup;
    }

    /// <summary>One part after another: title, star, reward, bet, button.</summary>
    private static Clip Arrive() => new()
    {
        Name = "Arrive",
        Length = 1.5f,
        Tracks =
        [
            Track.Scale("Title/level-up", Pop(0.15f)),
            Track.Scale("Place/Star", Pop(0.35f)),
            Track.Scale("Reward", Pop(0.6f)),
            Track.Scale("VipPlace", Pop(0.75f)),
            Track.Scale("Bet", Pop(0.9f)),
            Track.Scale("Claim", Pop(1.0f)),
        ],
    };

    private static Curve Pop(float at) => new(
        new CurveKey(at, 0, 0, 5), new CurveKey(at + 0.25f, 1.14f), new CurveKey(at + 0.4f, 0.97f), new CurveKey(at + 0.5f, 1));
}
