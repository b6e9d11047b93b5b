/*
 * Builds the consent popup: a welcome panel with a short privacy text, three buttons to read more,
 * one to accept and one to close, all handed to a GDPRScreenView.
 */
using Velmarin.Game.SystemPopups;

namespace Velmarin.Content;

/// <summary>What the player agrees to at the first start.</summary>
public static class ConsentTemplate
{
    public static SceneObject Build()
    {
        var popup = Boxes.NewScreen("Consent");
        var panel = popup.AddPanel("WELCOME", 690, new(0, -10));
        panel.AddImage("popups/consent", new(0, 186));
        panel.AddText("Your privacy matters", TextStyles.Cream, 30, new(0, 52), new(Panels.Inner, 40));
        // These promises repeat those of GoodToKnowTemplate; change them together.
        panel.AddParagraph(
            "Your game is kept on this computer and nowhere else. Play coins have no value outside the game. By accepting you agree to our terms and our privacy policy.",
            20, new(0, -30), new(Panels.Inner - 16, 110));
        // Terms and Privacy share a row: 195 wide and centred at -104.5 and 104.5, they leave a
        // gap of 14.
        popup.Add(new GDPRScreenView
        {
            TermsOfServiceByutton = panel.AddButton("Terms", "TERMS OF SERVICE", ButtonColor.Blue, new(-104.5f, -126), new(195, 48)),
            PrivacyPolicyButton = panel.AddButton("Privacy", "PRIVACY POLICY", ButtonColor.Blue, new(104.5f, -126), new(195, 48)),
            GDPRButton = panel.AddButton("Data", "HOW WE USE YOUR DATA", ButtonColor.Violet, new(0, -184), new(Panels.Inner, 48)),
            AcceptButton = panel.AddButton("Accept", "ACCEPT", ButtonColor.Green, new(0, -264), new(Panels.Inner, 84)),
            CloseButton = panel.AddCloseButton(),
        });
        return popup;
    }
}
