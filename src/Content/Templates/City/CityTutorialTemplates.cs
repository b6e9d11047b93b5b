/*
 * Builds the overlays of the city's tutorial: a lit spot, a line of speech and a hand that points
 * at the spot. Register turns each row of Steps into a template named after its step, and Build
 * works out where hand and words go from the spot's place and size. The wheel's step has its own
 * builder, because it adds a hostess and uses fixed places.
 */
using Velmarin.Game.Tutorial;

namespace Velmarin.Content;

/// <summary>The steps that lead through the city. The wheel's comes by itself; nothing begins the others at present.</summary>
public static class CityTutorialTemplates
{
    // Step, place and size of the lit spot, words.
    private static readonly (string Step, float X, float Y, float Width, float Height, string Words)[] Steps =
    [
        ("GoToCity", 512, TopBarTemplate.ButtonsY, 60, 60, "Your city is waiting for you."),
        ("RepairBankScene", 365, 720, 190, 170, "Your bank needs a hand. Tap it!"),
        ("RepairSaloonScene", 80, 720, 180, 170, "The saloon is next."),
        ("RepairChurchScene", 208, 580, 150, 170, "Now the church."),
        ("RepairStoreScene", 484, 600, 120, 150, "And the store."),
        ("RepairBankInfobox", 168, 780, 200, 80, "Repair it, and it'll earn you coins."),
        ("RepairSaloonInfobox", 290, 780, 200, 80, "Repair it, and it'll earn you coins."),
        ("RepairChurchInfobox", 390, 660, 200, 80, "Repair it, and it'll earn you coins."),
        ("RepairStoreInfobox", 320, 660, 200, 80, "Repair it, and it'll earn you coins."),
        ("FirstCollectBankScene", 365, 720, 190, 170, "Your first coins are ready!"),
        ("BuyBuildingButton", 432, 912, 196, 80, "There's room for more."),
        ("BuyBuildingShop", 150, 714, 136, 64, "The sheriff would like it here."),
        ("BuyBuildingAccept", 328, 852, 96, 96, "A good spot. Keep it!"),
    ];

    public static void Register(Catalogue catalogue)
    {
        // The loop variables are new in each round, so each builder keeps the values of its own
        // row.
        foreach (var (step, x, y, width, height, words) in Steps)
            catalogue.Template("Prefabs/Tutorial/Tutorial" + step, () => Build(step, Canvas.At(x, y), new(width, height), words));
        catalogue.Template(TutorialController.SpinWheel, BuildSpinWheel);
    }

    private static SceneObject Build(string step, Vector2 at, Vector2 size, string words)
    {
        var overlay = TutorialTemplates.MakeSpot(step, at, size);
        const float Inside = 6;
        var edge = size.Y / 2 - Inside;
        // A hand below a very low spot would leave the screen, so there it comes from above and
        // touches the upper edge.
        var isHandAbove = at.Y < TutorialTemplates.LowestHand;
        // The hand touches 6 inside the edge. A spot 170 high has its edge at 79, so around 100
        // the tap is at 21, or at LowestHand if that is higher.
        var tap = isHandAbove ? at.Y + edge : MathF.Max(at.Y - edge, TutorialTemplates.LowestHand);
        // For the same height of 170, a spot in the upper half puts the words 265 below its
        // centre. In the lower half they go 175 above it, or 275 if the hand is there as well.
        var beyond = at.Y > 0 ? -size.Y / 2 - 180 : size.Y / 2 + (isHandAbove ? 190 : 90); // behind the hand, or on the other side
        TutorialTemplates.AddSpeech(overlay, words, 26, new(0, at.Y + beyond), new(440, 90));
        TutorialTemplates.AddHand(overlay, at with { Y = tap }, isHandAbove);
        return overlay;
    }

    private static SceneObject BuildSpinWheel()
    {
        var place = Canvas.At(253, 898);
        var overlay = TutorialTemplates.MakeSpot("SpinWheel", place, new(156, 122));
        TutorialTemplates.AddHostess(overlay, "host-explain", new(0, -206), 1.08f);
        TutorialTemplates.AddSpeech(overlay, "A free spin of the lucky wheel!", 28, new(0, -194), new(480, 92));
        TutorialTemplates.AddHand(overlay, place + new Vector2(20, 22));
        return overlay;
    }
}
