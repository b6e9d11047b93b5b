/*
 * Builds two separate screens for the rewards: the lobby's tiles with a news line, and three round
 * buttons for the top bar. In the lobby, AddTile and AddMissions both start from AddPlate, which
 * gives them the same height, row and look, and then put their own content on its face. Each
 * screen ends in a component, RewardLobbyItems or TopBarRewards, that holds the buttons and labels
 * to work with.
 */
using Velmarin.Game.Cashout;
using Velmarin.Game.TopBar;
using Velmarin.Rules.Cashout;

namespace Velmarin.Content;

/// <summary>Tiles on the lobby's foot, and the news below its head.</summary>
internal static class RewardLobbyTemplate
{
    /// <summary>
    /// Shared centre line of the tiles, in the coordinates that Canvas.At takes.
    /// </summary>
    private const float FootY = 916;

    public static SceneObject Build()
    {
        var root = Boxes.NewScreen("RewardItems");
        root.AddSmallDemonstration(Canvas.At(114, 139));
        var news = root.AddBox("News", Canvas.At(374, 139), new(312, 42));
        news.FillWith("rewards/ticker");
        // Tiles are 86 wide, so centres at 56 and 148 leave a gap of 6 between them.
        var (paypal, cash) = AddTile(root, "PlayCash", "rewards/wallet-card-violet", 56);
        var (amazon, cards) = AddTile(root, "GiftCards", "rewards/gift-card-ruby", 148);
        var (missions, days) = AddMissions(root);
        root.Add(new RewardLobbyItems
        {
            PaypalButton = paypal,
            PaypalAmount = cash,
            AmazonButton = amazon,
            AmazonAmount = cards,
            MissionButton = missions,
            DaysCompleted = days,
            ReminderText = news.AddText("", TextStyles.White, 15, new(22, 0), new(230, 24)),
        });
        return root;
    }

    /// <summary>In the top bar, in one row with its own.</summary>
    public static SceneObject BuildTopBar()
    {
        // The three buttons stand 51 apart, at 257, 308 and 359, and take their height from
        // TopBarTemplate, so they follow if that row moves.
        var root = Boxes.NewScreen("Rewards");
        root.Add(new TopBarRewards
        {
            dailyLoginButton = root.AddRoundButton("DailyRewards", "icons/calendar", ButtonColor.Violet, Canvas.At(257, TopBarTemplate.ButtonsY), off: OffLook.Dim),
            giftButton = root.AddRoundButton("CoinGift", "icons/coins-video", ButtonColor.Green, Canvas.At(308, TopBarTemplate.ButtonsY), off: OffLook.Dim),
            missionButton = root.AddRoundButton("DailyMissions", "icons/missions-target", ButtonColor.Violet, Canvas.At(359, TopBarTemplate.ButtonsY), off: OffLook.Dim),
        });
        return root;
    }

    private static (Button Button, SceneObject[] Days) AddMissions(SceneObject root)
    {
        var (button, face) = AddPlate(root, "Missions", 438, 178);
        face.AddImage("icons/missions-target", new(-60, 0), new(46));
        face.AddText("MISSIONS", TextStyles.Cream, 19, new(22, 17), new(118, 24));
        // The day count comes from the rules, but the plate's width does not grow with it: marks
        // stand 36 apart from x -14, so three reach x 58 on a plate that ends at 89.
        var days = new SceneObject[MissionDays.Count];
        for (var i = 0; i < days.Length; i++)
        {
            var at = new Vector2(-14 + 36 * i, -12);
            face.AddImage("ui/round-grey-32", at, new(30));
            face.AddText($"{i + 1}", TextStyles.White, 16, at, new(24, 22));
            // The check is 42 wide over a 30 wide disc and is added last, so it covers the day's
            // number; index 0 is day 1.
            days[i] = face.AddImage("rewards/track-done", at, new(42)).Object;
        }

        return (button, days);
    }

    private static (Button Button, Label Text) AddTile(SceneObject root, string name, string picture, float x)
    {
        var (button, face) = AddPlate(root, name, x, 86);
        face.AddImage(picture, new(0, 13), new(60, 40));
        return (button, face.AddText("", TextStyles.Cream, 17, new(0, -17), new(76, 24)));
    }

    private static (Button Button, SceneObject Face) AddPlate(SceneObject root, string name, float x, float width)
    {
        var (button, face) = root.AddPlainButton(name, Canvas.At(x, FootY), new(width, 68));
        // AddPlainButton has to supply a ButtonLook, or this line throws. The list is replaced as
        // a whole, leaving the look with this single plate in violet and grey.
        button.Object.Get<ButtonLook>()!.Plates = [Buttons.AddPlate(face, "ui/button-violet-68", "ui/button-grey-68")];
        return (button, face);
    }
}
