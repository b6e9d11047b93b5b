/*
 * Builds the popup that presents a play cash reward, with the amount, a card picture, a progress
 * bar and a button to collect. The card and the title come from the caller, while RewardPopup
 * receives the labels, the bar and both collect buttons to fill and switch.
 */
using Velmarin.Game.Cashout;

namespace Velmarin.Content;

/// <summary>Play cash for something that happened in the game.</summary>
internal static class RewardPopupTemplate
{
    public static SceneObject Build(string card, string title)
    {
        var popup = Boxes.NewScreen("RewardPopup");
        // The light goes on the popup before the panel does, so it comes first among the children
        // and sits behind it.
        var light = popup.AddBox("Light", new(0, 130), default);
        Effects.Rays(light, "celebrations/rays-gold", 1.5f, 0.7f);
        var panel = popup.AddPanel(title, 640, new(0, -10));
        panel.AddText("YOU GET", TextStyles.Caption, 22, new(0, 232));
        var amount = panel.AddText("$0.00", TextStyles.Gold, 76, new(0, 178), new(380, 96));
        panel.AddImage(card, new(0, 54), new(202, 134));
        Effects.Twinkles(panel.AddBox("Twinkles", new(0, 62), default), new(230, 140), 3);
        var description = panel.AddParagraph("", 18, new(0, -46), new(Panels.Inner - 20, 56));
        var fill = panel.AddBar("Progress", new(0, -98), new(Panels.Inner, 36), "green");
        var progress = panel.AddText("", TextStyles.White, 19, new(0, -97));
        // Both collect buttons have the same place, size and word, and differ in the advert icon;
        // RewardPopup gets the two so that one can stand in for the other.
        var get = panel.AddButton("GetWithAd", "COLLECT", ButtonColor.Green, new(0, -176), new(Panels.Inner, 84), "icons/advert-clapper");
        var direct = panel.AddButton("Get", "COLLECT", ButtonColor.Green, new(0, -176), new(Panels.Inner, 84));
        panel.AddDemonstration(new(0, -258));

        var loading = panel.AddCard("AdLoading", new(0, 62), new(340, 210));
        loading.AddLoadingRing(new(0, 24), 1);
        // Kept as an object of its own, so the notice can be switched without hiding the ring
        // beside it.
        var notice = loading.AddParagraph("There is no video right now", 20, new(0, -66), new(300, 40)).Object;
        popup.Add(new RewardPopup
        {
            Panel = panel,
            CloseButton = panel.AddCloseButton(),
            CardDescription = description,
            Reward = amount,
            ProgressText = progress,
            Progress = fill,
            BtnGet = get,
            BtnDirectGet = direct,
            AdLoading = loading,
            LoadingText = notice,
        });
        return popup;
    }
}
