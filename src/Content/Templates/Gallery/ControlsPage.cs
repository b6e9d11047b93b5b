/*
 * Shows the controls in four captioned sections, each with the states worth comparing side by
 * side. Build writes the captions, and AddButtons, AddSpin, AddTags and AddFields place the
 * controls below them. Places are fixed on the canvas and not measured from the caption, so moving
 * a section means changing both. Values are samples, and no actions are connected.
 */
namespace Velmarin.Content;

/// <summary>Buttons, tags, switches and fields in their states.</summary>
public static class ControlsPage
{
    public const string Path = "Gallery/Controls";

    public static SceneObject Build()
    {
        var page = GalleryTemplate.NewPage("Controls");

        page.AddCaption("BUTTONS; GREYED, RESTING, OPENING LATE", 76);
        AddButtons(page);

        page.AddCaption("SPIN BUTTON, DOUBLE UP, FREE SPINS", 302);
        AddSpin(page, 66, spin => spin.Spin);
        AddSpin(page, 178, spin => spin.Stop);
        AddSpin(page, 290, spin => spin.Collect);
        page.AddDoubleButton("Double", Canvas.At(388, 376));
        page.AddFreeSpinsField(Canvas.At(481, 376), "12");

        page.AddCaption("TAGS, LEVEL, BARS, SWITCHES", 446);
        AddTags(page);

        page.AddCaption("TABS, PAGES, FIELDS, SLIDER, LIST", 610);
        AddFields(page);
        return page;
    }

    /// <summary>
    /// The five colours wrap after four, so the fifth stands alone at (75, 184). The three buttons
    /// that can't be pressed take the other places of that row, at 205, 335 and 465; a sixth colour
    /// would land on the first of them.
    /// </summary>
    private static void AddButtons(SceneObject page)
    {
        var size = new Vector2(122, 50);
        (ButtonColor Color, string Word)[] looks =
        [
            (ButtonColor.Green, "COLLECT"), (ButtonColor.Blue, "TERMS"), (ButtonColor.Gold, "MAX BET"), (ButtonColor.Violet, "COPY"), (ButtonColor.Red, "EXIT"),
        ];
        for (var i = 0; i < looks.Length; i++)
            page.AddButton(looks[i].Word, looks[i].Word, looks[i].Color, Canvas.At(75 + i % 4 * 130, 122 + i / 4 * 62), size);
        // Being off is set after building, because the off look is chosen when the button is made.
        // This one keeps the default look.
        page.AddButton("Greyed", "COLLECT", ButtonColor.Green, Canvas.At(205, 184), size).Interactable = false;
        page.AddButton("Resting", "MAX BET", ButtonColor.Gold, Canvas.At(335, 184), size, off: OffLook.Dim).Interactable = false;
        page.AddButton("Late", "LATE", ButtonColor.Green, Canvas.At(465, 184), size, off: OffLook.Late).Interactable = false;
        page.AddButton("Offer", "WATCH", ButtonColor.Green, Canvas.At(107, 250), new(186, 58), "icons/coins-video");

        (string Icon, ButtonColor Color, float Diameter)[] rounds =
        [
            ("menu-glyph", ButtonColor.Violet, 44), ("plus-glyph", ButtonColor.Green, 38), ("close-glyph", ButtonColor.Red, 58),
            ("info-glyph", ButtonColor.Blue, 32), ("gift", ButtonColor.Red, 44), ("piggy", ButtonColor.Violet, 44), ("city-castle", ButtonColor.Blue, 44),
        ];
        // One word gives both the object's name and the picture. Centres are 47 apart whatever the
        // diameter, so the seven reach from 228 to 510.
        for (var i = 0; i < rounds.Length; i++)
            page.AddRoundButton(rounds[i].Icon, "icons/" + rounds[i].Icon, rounds[i].Color, Canvas.At(228 + i * 47, 250), rounds[i].Diameter);
    }

    /// <summary>
    /// Shows one face of the spin button. The face for spinning is switched off first and the
    /// chosen one on afterwards; the other way round, choosing the spinning face itself would leave
    /// it hidden.
    /// </summary>
    private static void AddSpin(SceneObject page, float x, Func<SpinButton, SceneObject> look)
    {
        var spin = page.AddSpinButton("Spin", Canvas.At(x, 376), recess: false);
        // Only width and height shrink; depth keeps its scale of 1.
        spin.Button.Object.LocalScale = new(0.58f, 0.58f, 1);
        spin.Spin.Active = false;
        look(spin).Active = true;
    }

    private static void AddTags(SceneObject page)
    {
        page.AddPriceTag("Gems", "icons/gem", "20,000", Canvas.At(82, 490));
        page.AddPriceTag("Coins", "icons/coin", "1.5M", Canvas.At(218, 490));
        page.AddSaleStar("−30%", Canvas.At(324, 490));
        page.AddBadge("3", Canvas.At(374, 490));
        page.AddBadge("12", Canvas.At(408, 490));
        page.AddNewRibbon(Canvas.At(468, 490));

        // Fill and percentage are set apart from each other and must be kept equal by hand.
        var (level, fill, percent) = page.AddLevelBar(Canvas.At(34, 548));
        (level.Text, fill.FillAmount, percent.Text) = ("24", 0.63f, "63.00%");
        page.AddSwitch("On", Canvas.At(254, 548), on: true);
        page.AddSwitch("Off", Canvas.At(360, 548));
        page.AddLevelPlaque(30, Canvas.At(530, 548));
        string[] colors = ["blue", "green", "gold", "red"];
        // The fills rise by quarters, from 0.25 for blue to a full bar for red. The colour's name
        // is also the name of the object.
        for (var i = 0; i < colors.Length; i++)
            page.AddBar(colors[i], Canvas.At(76 + i * 129, 588), new(118, 26), colors[i]).FillAmount = 0.25f * (i + 1);
    }

    /// <summary>
    /// Fills the lowest section: small controls in a row, then inputs, slider and a large button on
    /// the left, with the list beside them.
    /// </summary>
    private static void AddFields(SceneObject page)
    {
        page.AddTab("Coins", "COINS", Canvas.At(70, 656), new(112, 50), on: true);
        page.AddTab("Gems", "GEMS", Canvas.At(184, 656), new(112, 50));
        page.AddDots("Pages", Canvas.At(304, 656), 4, lit: 1);
        page.AddCheckBox("Ticked", Canvas.At(390, 656), on: true);
        page.AddCheckBox("Open", Canvas.At(438, 656));
        page.AddLoadingRing(Canvas.At(498, 656), 0.6f);
        page.AddInput("Code", "Enter a code", Canvas.At(135, 722), 242);
        // This input has a text, while the one above it is left empty to show its hint.
        page.AddInput("Name", "Your name", Canvas.At(135, 788), 242).Text = "Captain Scallop";
        page.AddSlider("Volume", Canvas.At(135, 844), 230).Value = 0.7f;
        page.AddButton("Great", "COLLECT", ButtonColor.Green, Canvas.At(135, 906), new(242, 84));

        var list = page.AddList("List", Canvas.At(400, 822), new(256, 252));
        // Each word serves as row name, picture and, in capitals, as label, so "sound-on" reads
        // SOUND-ON. The rows are 232 wide in a list of 256.
        string[] icons = ["sound-on", "bell", "gift", "trophy", "wheel", "calendar"];
        foreach (var icon in icons)
            list.Content.AddRow(icon, "icons/" + icon, icon.ToUpperInvariant(), default, 232);
    }
}
