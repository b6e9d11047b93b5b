/*
 * Builds the full-screen advert for a machine from its look and its AdvertPicture. The
 * parameterless Build takes the first of Advertised, the other any machine that has an Advert.
 * Parts are added from back to front: background, glows, symbols, texts and buttons.
 * AdvertCardView then receives the ones that change while the advert runs.
 */
using Velmarin.Game.Dialogs;

namespace Velmarin.Content;

/// <summary>What an advert shows: three symbols of one of our own machines.</summary>
public sealed record AdvertPicture(string Slogan, Rgba Accent, string Left, string Hero, string Right);

/// <summary>A full-screen advert with a countdown.</summary>
public static class AdvertCardTemplate
{
    public const string Path = "Services/AdvertCard";

    /// <summary>They take turns. The first machine comes last: a new player knows it already.</summary>
    public static IReadOnlyList<MachineLook> Advertised =>
        [.. IMachine.All.Skip(1).Append(IMachine.All[0]).Select(machine => machine.Look).Where(look => look.Advert is not null)];

    /// <summary>
    /// With machines A, B and C, Advertised gives B, C, A, so B is shown unless it has no Advert.
    /// At least one machine must have one, or the index fails.
    /// </summary>
    public static SceneObject Build() => Build(Advertised[0]);

    public static SceneObject Build(MachineLook machine)
    {
        // The look must have an Advert; Advertised leaves out those that don't.
        var advert = machine.Advert!;
        var card = Boxes.NewScreen("AdvertCard");
        // The background takes the pointer, so that touches don't reach what lies under the card.
        card.AddLobbyBackground().Get<ImageGraphic>()!.StopsPointer = true;
        Effects.Glow(card.Child("Accent"), advert.Accent, 4.4f, 0.8f, 1).Object.LocalPosition = new(0, 40, 0);
        Effects.Rays(card.Child("Rays"), "celebrations/rays-gold", 1.7f, 0.7f).Object.LocalPosition = new(0, 40, 0);
        Effects.Glow(card.Child("Glow"), Rgba.Hex("#FFB52A"), 2.2f, 0.5f, 0.8f).Object.LocalPosition = new(0, 40, 0);
        card.AddSprite(machine.Picture("name"), Canvas.At(270, 190));
        AddSymbol(card, machine.Picture(advert.Left), new(-150, -10), 170, 10);
        AddSymbol(card, machine.Picture(advert.Right), new(150, -10), 170, -10);
        // Comes after its neighbours to stand in front: it reaches 135 to either side, while
        // theirs begin at 150 - 85 = 65.
        AddSymbol(card, machine.Picture(advert.Hero), new(0, 40), 270, 0);
        Effects.Twinkles(card.Child("Twinkles"), new(460, 420), 4);
        card.AddText(advert.Slogan, TextStyles.White, 38, Canvas.At(270, 664), new(490, 50));
        var goOn = card.AddButton("Continue", "GET REWARD", ButtonColor.Green, Canvas.At(270, 752), new(330, 84));
        // Begins empty and is handed to the view as RewardText.
        var reward = card.AddText("", TextStyles.White, 22, Canvas.At(270, 838), new(490, 30));
        card.AddText("ADVERT", TextStyles.Caption, 16, Canvas.At(46, 40), default, TextAnchor.MiddleCenter);

        // Has the same place and size as the Close button below; the view holds both.
        var countdown = card.AddBox("Countdown", Canvas.At(496, 46), new(58));
        countdown.AddImage("ui/loading-track", default, new(58));
        // Filled radially, so that the ring can be drawn in part as the time runs.
        var ring = countdown.AddImage("ui/round-gold-44", default, new(48));
        (ring.Mode, ring.FillMethod) = (ImageMode.Filled, FillMethod.Radial);
        card.Add(new AdvertCardView
        {
            ContinueButton = goOn,
            ContinueText = goOn.Text(),
            CloseButton = card.AddRoundButton("Close", "icons/close-glyph", ButtonColor.Red, Canvas.At(496, 46), 58),
            Countdown = countdown,
            CountdownRing = ring,
            CountdownText = countdown.AddText("5", TextStyles.White, 26),
            RewardText = reward,
        });
        return card;
    }

    private static void AddSymbol(SceneObject card, string picture, Vector2 at, float size, float angle)
    {
        // The shadow is added first to lie under the symbol, and isn't turned with it. For a size
        // of 270 it sits 124.2 below the centre and measures 243 by 81.
        card.AddImage("ui/shadow-blob", at - new Vector2(0, size * 0.46f), new(size * 0.9f, size * 0.3f));
        card.AddImage(picture, at, new(size)).Object.LocalAngle = angle;
    }
}
