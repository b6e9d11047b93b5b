/*
 * Builds the object trees of three popups: the level lock, the question before leaving, and the
 * options. Each method makes a screen, puts a panel on it, and adds a view component to the screen
 * that is handed the parts it works with. No press is handled here and no state is kept, so each
 * call gives a new tree.
 */
using Velmarin.Game.Lobby;

namespace Velmarin.Content;

/// <summary>Small popups of the whole game.</summary>
public static class SystemPopupTemplates
{
    public static SceneObject BuildNeedLevel()
    {
        var popup = Boxes.NewScreen("NeedLevel");
        var panel = popup.AddPanel("LOCKED", 440);
        // The glow is moved to (0, 72), the middle of the level star added next, so that it shines
        // around the star; move both together.
        Effects.Glow(panel.Child("Glow"), Rgba.Hex("#FFB52A"), 1.1f, 0.35f, 0.55f).Object.LocalPosition = new(0, 72, 0);
        var level = panel.AddLevelStar("10", new(0, 72), 150);
        panel.AddSprite("ui/lock", new(58, 28), 1.2f);
        popup.Add(new NeedLevelPopupView
        {
            Panel = panel,
            LevelText = level,
            MainText = panel.AddParagraph("", 26, new(0, -52), new(Panels.Inner, 76), TextStyles.White),
            ContinueButton = panel.AddButton("Continue", "CONTINUE", ButtonColor.Green, new(0, -146), new(260, 68)),
        });
        return popup;
    }

    public static SceneObject BuildExitGame()
    {
        var popup = Boxes.NewScreen("ExitGame");
        var panel = popup.AddPanel("LEAVING?", 310);
        panel.AddParagraph("Do you really want to leave the game?\nEverything is kept.", 24, new(0, 36), new(Panels.Inner, 80), TextStyles.White);
        popup.Add(new ExitGamePopupView
        {
            Panel = panel,
            YesButton = panel.AddButton("Yes", "LEAVE", ButtonColor.Red, new(-105, -74), new(194, 68)),
            NoButton = panel.AddButton("No", "PLAY ON", ButtonColor.Green, new(105, -74), new(194, 68)),
            CloseButton = panel.AddCloseButton(),
        });
        return popup;
    }

    public static SceneObject BuildOptions()
    {
        var popup = Boxes.NewScreen("Options");
        var panel = popup.AddPanel("OPTIONS", 420);
        var sound = panel.AddRow("Sound", "icons/sound-on", "SOUND", new(0, 104)).AddSwitch("Switch", new(138, 0));
        var exit = panel.AddButton("Exit", "EXIT GAME", ButtonColor.Red, new(0, 18), new(Panels.Inner, 58));
        var id = panel.AddWell("Id", new(0, -68), new(Panels.Inner, 56));
        // The label's right edge is at -42 + (Inner - 122) / 2 = Inner / 2 - 103 and the copy
        // button begins at Inner / 2 - 90, which leaves 13 between them whatever the inner width.
        var known = id.AddParagraph("", 15, new(-42, 0), new(Panels.Inner - 122, 46), anchor: TextAnchor.MiddleLeft);
        // SoundSwitch and SoundButton are two components of one object. The ! checks nothing at
        // run time, so the object made by AddSwitch has to carry a Button.
        popup.Add(new OptionsPopupView
        {
            Panel = panel,
            SoundSwitch = sound,
            SoundButton = sound.Object.Get<Button>()!,
            ExitButton = exit,
            GUIDText = known,
            CopyGuidButton = id.AddButton("Copy", "COPY", ButtonColor.Violet, new(Panels.Inner / 2 - 50, 0), new(80, 40)),
            SuccessCopyText = panel.AddText("Copied", TextStyles.Green, 20, new(0, -116)),
            VersionText = panel.AddText("", TextStyles.Quiet, 17, new(0, -148)),
            CloseButton = panel.AddCloseButton(),
        });
        return popup;
    }
}
