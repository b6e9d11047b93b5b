/*
 * Builds the exit, closing, log-out, update and cross-promotion dialogs as trees of scene objects.
 * MakeQuestion lays out the shared panel with title, optional picture, question and note, and the
 * small Add helpers put notes, buttons, reward and web picture at fixed places around the panel's
 * middle. Each Build method then adds one view component that receives the finished parts, so the
 * look is set here and the behaviour belongs to the view. Nothing is kept between calls: each one
 * makes a new tree.
 */
using Velmarin.Game.Dialogs;
using Velmarin.Game.Foundation;
using Velmarin.Game.SystemPopups;

namespace Velmarin.Content;

/// <summary>A picture, a question and two buttons.</summary>
public static class QuestionTemplates
{
    public const string ClosingPath = "Services/Closing";

    private const string NothingSaved = "Nothing is being saved: the disk seems to be full. If you leave now, your latest wins are lost.";

    public static SceneObject BuildExit()
    {
        // MakeExit leaves the note out, because two notes share the space below the question: one
        // at -75, the other moved by -10 to -85. ExitGamePopupView gets both objects and can
        // switch between them.
        var (popup, panel) = MakeExit("Exit");
        popup.Add(new ExitGamePopupView
        {
            Panel = panel,
            SafeNote = AddNote(panel, "Your coins are safe, and will be waiting for you."),
            UnsafeNote = AddNote(panel, NothingSaved, lift: -10),
            YesButton = AddLeft(panel, "Yes", "EXIT", ButtonColor.Red),
            NoButton = AddRight(panel, "No", "STAY", ButtonColor.Green),
        });
        return popup;
    }

    /// <summary>The same outside the screen manager, for the window's own X.</summary>
    public static SceneObject BuildClosing()
    {
        var (dialog, panel) = MakeExit("Closing");
        // Relies on Boxes.NewScreen giving its object a SortGroup; without one this line throws.
        dialog.Get<SortGroup>()!.Order = 1; // above purchases and adverts, also those that come later
        Backdrop.AddTo(dialog);
        AddNote(panel, NothingSaved, lift: -10);
        dialog.Add(new ClosingDialogView
        {
            Panel = panel,
            ExitButton = AddLeft(panel, "Yes", "EXIT", ButtonColor.Red),
            StayButton = AddRight(panel, "No", "STAY", ButtonColor.Green),
        });
        return dialog;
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
        // No picture goes to MakeQuestion, since this one comes from AddWebPicture, with its own
        // loader and scale.
        var (popup, panel) = MakeQuestion("Update", "NEW VERSION", picture: null, "There is a new version!", "Update now for the latest fun.");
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
        const float Room = 24; // between the reward and the buttons
        var (popup, panel) = MakeQuestion("CrossPromotion", "MORE FUN", picture: null, "Try our other game!", "Install it and get", Room);
        // Made before the frame and kept in a variable: inside the initializer below it would be
        // added after the frame and lie over it. Both are centred at 92 + 12 = 104.
        var picture = AddWebPicture(panel, "popups/new-machine", Room / 2);
        panel.AddImage("popups/cross-promotion-frame", new(0, 92 + Room / 2));
        popup.Add(new CrossPromoPopupView
        {
            Panel = panel,
            Picture = picture,
            RewardText = AddReward(panel, Room / 2).Coins,
            InstallButton = AddRight(panel, "Install", "INSTALL", ButtonColor.Green, -Room / 2),
            LaterButton = AddLeft(panel, "Later", "LATER", ButtonColor.Blue, -Room / 2),
        });
        return popup;
    }

    internal static (SceneObject Popup, SceneObject Panel) MakeQuestion(string name, string title, string? picture, string question, string? note, float room = 0)
    {
        var popup = Boxes.NewScreen(name);
        var panel = popup.AddPanel(title, 500 + room);
        // The room is split evenly: with 24 the panel is 524 high, picture and texts rise by 12,
        // and the caller must raise its reward and lower its buttons by 12 as well. Reward and
        // buttons then stand 86 apart instead of 62.
        var lift = room / 2;
        if (picture is not null)
            panel.AddImage(picture, new(0, 92 + lift));
        panel.AddText(question, TextStyles.Cream, 30, new(0, -42 + lift), new(Panels.Inner, 40));
        if (note is not null)
            AddNote(panel, note, lift);
        return (popup, panel);
    }

    private static (SceneObject Popup, SceneObject Panel) MakeExit(string name) => MakeQuestion(name, "EXIT GAME", "popups/exit", "Leaving so soon?", note: null);

    private static SceneObject AddNote(SceneObject panel, string note, float lift = 0) =>
        panel.AddParagraph(note, 19, new(0, -75 + lift), new(Panels.Inner, 50), anchor: TextAnchor.MiddleCenter).Object;

    private static (SceneObject Reward, Label Coins) AddReward(SceneObject panel, float lift = 0)
    {
        // Coin and amount are children of one box, so switching the box off hides both.
        var reward = panel.AddBox("Reward", new(0, -110 + lift), default);
        reward.AddImage("icons/coin", new(-84, 0), new(38));
        return (reward, reward.AddText("", TextStyles.Gold, 36, new(20, 0), new(160, 44)));
    }

    /// <summary>
    /// Forms a pair with AddRight, with a gap of 14: each button is 195 wide and its middle 104.5
    /// from the centre, so its inner edge is at 104.5 - 97.5 = 7.
    /// </summary>
    private static Button AddLeft(SceneObject panel, string name, string text, ButtonColor color, float lift = 0) =>
        panel.AddButton(name, text, color, new(-104.5f, -172 + lift), new(195, 68));

    private static Button AddRight(SceneObject panel, string name, string text, ButtonColor color, float lift = 0) =>
        panel.AddButton(name, text, color, new(104.5f, -172 + lift), new(195, 68));

    // Pictures from the web are shown a unit for each pixel.
    private static LoadExternalTexture AddWebPicture(SceneObject panel, string otherwise, float lift = 0)
    {
        // The same resource serves twice: as the image from the start and as the loader's
        // SpriteDefault.
        var picture = panel.AddImage(otherwise, new(0, 92 + lift)).Object;
        picture.LocalScale = new(0.5f, 0.5f, 1);
        return picture.Add(new LoadExternalTexture { SpriteDefault = World.Current.Resources.Sprite(otherwise) });
    }
}
