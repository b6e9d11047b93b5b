/*
 * Builds the options popup: switches for sound and notices, a block of four buttons, and a row
 * with the player's id that can be copied. All controls go to OptionsPopupView, which also gets
 * the empty labels for id and version.
 */
using Velmarin.Game.SystemPopups;

namespace Velmarin.Content;

public static class OptionsTemplate
{
    public static SceneObject Build()
    {
        var popup = Boxes.NewScreen("Options");
        var panel = popup.AddPanel("OPTIONS", 540, new(0, -17));
        var sound = panel.AddRow("Sound", "icons/sound-on", "SOUND", new(0, 170));
        var notices = panel.AddRow("Notices", "icons/bell", "NOTIFICATIONS", new(0, 92));
        // Made ahead of the view, which needs both the button and its label.
        var connect = panel.AddButton("Connect", "CONNECT", ButtonColor.Violet, new(-104.5f, -70), new(195, 58));

        var id = panel.AddWell("Id", new(0, -152), new(Panels.Inner, 56));
        // Added before the id's text, so the light lies behind it. Neither it nor "Copied!" is
        // hidden here.
        var light = id.AddCover("Light").FillWith("ui/input-focus");
        // The text, 290 wide around -43, ends at 102; the copy button begins at 118.
        var guid = id.AddParagraph("", 17, new(-43, 0), new(290, 44), anchor: TextAnchor.MiddleLeft);
        popup.Add(new OptionsPopupView
        {
            Panel = panel,
            SoundButton = sound.AddSwitch("SoundSwitch", new(138, 0)).Object.Get<Button>()!,
            NotifButton = notices.AddSwitch("NoticesSwitch", new(138, 0)).Object.Get<Button>()!,
            FacebookButton = connect,
            FacebookButtonText = connect.Text(),
            InsertCodeButton = panel.AddButton("InsertCode", "ENTER CODE", ButtonColor.Blue, new(-104.5f, 4), new(195, 58)),
            TermsAndCoindtionButton = panel.AddButton("Terms", "TERMS", ButtonColor.Blue, new(104.5f, 4), new(195, 58)),
            ExitButton = panel.AddButton("ExitGame", "EXIT GAME", ButtonColor.Red, new(104.5f, -70), new(195, 58)),
            CopyGuidButton = id.AddButton("Copy", "COPY", ButtonColor.Violet, new(156, 0), new(76, 40)),
            GUIDText = guid,
            SuccessCopyBar = light,
            SuccessCopyText = panel.AddText("Copied!", TextStyles.Green, 20, new(150, -207)),
            VersionText = panel.AddText("", TextStyles.Quiet, 17, new(0, -213)),
            CloseButton = panel.AddCloseButton(),
        });
        return popup;
    }
}
