using Velmarin.Game.Cashout;

namespace Velmarin.Content;

/// <summary>Four tiles on the lobby's foot, and the label in its head.</summary>
internal static class RewardLobbyTemplate
{
    public static SceneObject Build()
    {
        var root = Boxes.NewScreen("RewardItems");
        var plate = root.AddBox("Demonstration", Canvas.At(280, 98), new(196, 42));
        plate.FillWith("rewards/demonstration-plate");
        plate.AddText("Demonstration:", TextStyles.White, 14, new(0, 9), new(124, 18));
        plate.AddText("no real payouts", TextStyles.White, 14, new(0, -7), new(124, 18));
        var (paypal, cash) = AddTile(root, "PlayCash", "rewards/wallet-card-violet", 56);
        var (amazon, cards) = AddTile(root, "GiftCards", "rewards/gift-card-ruby", 148);
        var (login, loginWord) = AddTile(root, "DailyRewards", "icons/calendar", 392);
        var (missions, missionWord) = AddTile(root, "Missions", "icons/missions-target", 484);
        (loginWord.Text, missionWord.Text) = ("DAILY", "MISSIONS");
        root.Add(new RewardLobbyItems
        {
            PaypalButton = paypal,
            PaypalAmount = cash,
            AmazonButton = amazon,
            AmazonAmount = cards,
            LoginButton = login,
            MissionButton = missions,
        });
        return root;
    }

    private static (Button Button, Label Text) AddTile(SceneObject root, string name, string picture, float x)
    {
        var (button, face) = root.AddPlainButton(name, Canvas.At(x, 916), new(86, 68));
        button.Object.Get<ButtonLook>()!.Plates = [Buttons.AddPlate(face, "ui/button-violet-68", "ui/button-grey-68")];
        face.AddImage(picture, new(0, 13), picture.StartsWith("icons", StringComparison.Ordinal) ? new(42) : new(60, 40));
        return (button, face.AddText("", TextStyles.Cream, 17, new(0, -17), new(76, 24)));
    }
}
