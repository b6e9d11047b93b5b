/*
 * Builds four popups with a question: exit, log out, update and a promotion of another game. Each
 * builder starts with MakeQuestion, which returns the screen and its panel with title, question
 * and note, then adds buttons and hands them to a view component on the screen. Exit and log out
 * give MakeQuestion a picture; the other two pass null and fill the same place through
 * AddWebPicture. No press is handled here.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.Lobby;

namespace Velmarin.Content;

/// <summary>A picture, a question and two buttons.</summary>
public static class QuestionTemplates
{
    public static SceneObject BuildExit()
    {
        var (popup, panel) = MakeQuestion("Exit", "EXIT GAME", "popups/exit", "Leaving so soon?", "Your coins are safe and wait for you here.");
        popup.Add(new ExitGamePopupView
        {
            Panel = panel,
            YesButton = AddLeft(panel, "Yes", "EXIT", ButtonColor.Red),
            NoButton = AddRight(panel, "No", "STAY", ButtonColor.Green),
        });
        return popup;
    }

    public static SceneObject BuildLogOut()
    {
        var (popup, panel) = MakeQuestion("LogOut", "LOG OUT", "popups/exit", "Do you want to log out?", "Your progress stays with your account.");
        popup.Add(new LogOutPopupView
        {
            Panel = panel,
            YesButton = AddLeft(panel, "Yes", "LOG OUT", ButtonColor.Red),
            NoButton = AddRight(panel, "No", "STAY", ButtonColor.Green),
        });
        return popup;
    }

    public static SceneObject BuildUpdate()
    {
        var (popup, panel) = MakeQuestion("Update", "NEW VERSION", picture: null, "There is a new version!", "Update now for the latest fun.");
        // The view gets the whole reward box beside its label, so the coin and the amount can be
        // shown or hidden as one.
        var (reward, coins) = AddReward(panel);
        popup.Add(new UpdateVersionPopupView
        {
            Panel = panel,
            Picture = AddWebPicture(panel, "popups/update"),
            Reward = reward,
            RewardText = coins,
            UpdateButton = panel.AddButton("Update", "UPDATE", ButtonColor.Green, new(0, -180), new(Panels.Inner, 68)),
            CloseButton = panel.AddCloseButton(),
        });
        return popup;
    }

    public static SceneObject BuildCrossPromotion()
    {
        var (popup, panel) = MakeQuestion("CrossPromotion", "MORE FUN", picture: null, "Try our other game!", "Install it and get");
        // Made here and not in the initializer below, so that the frame is added after the picture
        // and lies over it.
        var picture = AddWebPicture(panel, "popups/new-machine");
        panel.AddImage("popups/cross-promotion-frame", new(0, 92));
        popup.Add(new CrossPromoPopupView
        {
            Panel = panel,
            Picture = picture,
            RewardText = AddReward(panel).Coins,
            InstallButton = AddRight(panel, "Install", "INSTALL", ButtonColor.Green),
            LaterButton = AddLeft(panel, "Later", "LATER", ButtonColor.Blue),
        });
        return popup;
    }

    internal static (SceneObject Popup, SceneObject Panel) MakeQuestion(string name, string title, string? picture, string question, string note)
    {
        var popup = Boxes.NewScreen(name);
        var panel = popup.AddPanel(title, 500);
        // With null the place around (0, 92) stays empty for the caller to fill.
        if (picture is not null)
            panel.AddImage(picture, new(0, 92));
        panel.AddText(question, TextStyles.Cream, 30, new(0, -42), new(Panels.Inner, 40));
        panel.AddParagraph(note, 19, new(0, -75), new(Panels.Inner, 50), anchor: TextAnchor.MiddleCenter);
        return (popup, panel);
    }

    private static (SceneObject Reward, Label Coins) AddReward(SceneObject panel)
    {
        // The box only serves as the origin of both parts. The coin reaches from -103 to -65 and
        // the label from -60 to 100, so they don't touch.
        var reward = panel.AddBox("Reward", new(0, -110), default);
        reward.AddImage("icons/coin", new(-84, 0), new(38));
        return (reward, reward.AddText("", TextStyles.Gold, 36, new(20, 0), new(160, 44)));
    }

    /// <summary>
    /// The button reaches from -202 to -7 and AddRight mirrors it from 7 to 202, so a pair leaves a
    /// gap of 14.
    /// </summary>
    private static Button AddLeft(SceneObject panel, string name, string text, ButtonColor color) =>
        panel.AddButton(name, text, color, new(-104.5f, -172), new(195, 68));

    private static Button AddRight(SceneObject panel, string name, string text, ButtonColor color) =>
        panel.AddButton(name, text, color, new(104.5f, -172), new(195, 68));

    // Pictures from the web are shown a unit for each pixel.
    private static LoadExternalTexture AddWebPicture(SceneObject panel, string otherwise)
    {
        var picture = panel.AddImage(otherwise, new(0, 92)).Object;
        // At half scale a loaded picture of 400 by 300 pixels covers 200 by 150 units. The
        // built-in picture sits on the same object and is halved as well.
        picture.LocalScale = new(0.5f, 0.5f, 1);
        return picture.Add(new LoadExternalTexture { SpriteDefault = World.Current.Resources.Sprite(otherwise) });
    }
}
