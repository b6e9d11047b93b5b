/*
 * Builds scene trees for three city screens, a fireworks info box and a console text. Register
 * hands the builders to the catalogue, the screens under the type of their view and the other two
 * under a prefab path. A screen builder makes a popup, fills its panel, then adds the view
 * component with references to the parts the view works with. A new part that a view uses must
 * therefore be both created and assigned in the same builder.
 */
using Velmarin.Content;
using Velmarin.Game.Screens;
using Velmarin.Game.UiToolkit;

namespace Velmarin.Later.City;

/// <summary>City windows that nothing opens at present.</summary>
public static class LaterCityTemplates
{
    /// <summary>
    /// Must run before any of these windows is asked for from the same catalogue. The builders are
    /// passed as methods, not called here. The path strings are lookup keys, so changing one means
    /// changing whoever asks for it.
    /// </summary>
    public static void Register(Catalogue catalogue)
    {
        catalogue.Screen<LevelUpUnlockBuildingView>(BuildNewBuildings);
        catalogue.Screen<LevelUpTooMuchExtraCurrencyView>(BuildManyGems);
        catalogue.Screen<RepairBankCityPopupView>(BuildRepairBank);
        catalogue.Template("Prefabs/CityBuilder/InfoBoxes/InfoBoxBuildingFireworks", BuildFireworks);
        catalogue.Template("Prefabs/CityBuilder/ConsoleText", BuildConsoleText);
    }

    private static SceneObject BuildNewBuildings()
    {
        // Decides how many stages exist, named Building1 to Building3. Three stages of 126 take
        // 378 of the row's width before any spacing, so a higher number needs narrower stages or a
        // wider row.
        const int Most = 3;
        var popup = Boxes.NewScreen("NewBuildings");
        var panel = popup.AddPanel("NEW BUILDINGS", 440);
        panel.AddRays(new(0, 40), 0.9f);
        var row = panel.AddBox("Buildings", new(0, 42), new(Panels.Inner, 180));
        // The view gets this box as ArrowTutorial, not the hand inside it, so the hand can be
        // moved or hidden through its box.
        var hand = panel.AddBox("Hand", new(60, -122), default);
        TutorialTemplates.AddHand(hand, default);
        popup.Add(new LevelUpUnlockBuildingView
        {
            Panel = panel,
            Stages = [.. Enumerable.Range(1, Most).Select(i => BuildingPopups.AddStage(row, $"Building{i}", default, new(126, 170)))],
            _AlignFormater = row.Add(new AlignFormater { _Space = 8 }),
            GoToCityButton = panel.AddButton("City", "GO TO CITY", ButtonColor.Green, new(0, -136), new(Panels.Inner, 84)),
            CloseButton = panel.AddCloseButton(),
            ArrowTutorial = hand,
        });
        return popup;
    }

    private static SceneObject BuildManyGems()
    {
        var popup = Boxes.NewScreen("ManyGems");
        var panel = popup.AddPanel("SO MANY GEMS", 600);
        panel.AddRays(new(0, 70), 0.9f);
        var gems = panel.AddWell("Gems", new(0, 226), new(190, 36));
        gems.AddImage("icons/gem", new(-88, 0), new(42));
        popup.Add(new LevelUpTooMuchExtraCurrencyView
        {
            Panel = panel,
            earnedCrystalsText = gems.AddText("", TextStyles.Cyan, 22, new(12, 0), new(140, 30)),
            _PreviewBuilding = BuildingPopups.AddStage(panel, "Building", new(0, 70), new(300, 240)),
            titleText = panel.AddText("", TextStyles.Gold, 28, new(0, -98), new(Panels.Inner, 40)),
            ContinueButton = panel.AddButton("Continue", "SHOW ME", ButtonColor.Green, new(0, -216), new(Panels.Inner, 84)),
        });
        return popup;
    }

    private static SceneObject BuildRepairBank()
    {
        var popup = Boxes.NewScreen("RepairBank");
        var panel = popup.AddPanel("YOUR BANK", 540);
        panel.AddImage("city/ui/header-repair", new(0, 112));
        // The 3 hours are fixed text and are not read from a building definition, so a change of
        // the cycle's length has to be made here too.
        panel.AddParagraph("Repair it, and it pays you\ncoins every 3 hours.", 24, new(0, -56), new(Panels.Inner, 80), TextStyles.White);
        popup.Add(new RepairBankCityPopupView
        {
            Panel = panel,
            CollectFreeButton = panel.AddButton("Repair", "REPAIR", ButtonColor.Green, new(0, -186), new(Panels.Inner, 84)),
            CloseFreeButton = panel.AddCloseButton(),
        });
        return popup;
    }

    private static SceneObject BuildConsoleText()
    {
        // No view component goes with this one: whoever takes the template has to find the text
        // below the root.
        var root = new SceneObject("ConsoleText");
        root.AddText("", TextStyles.White, 24, default, new(500, 60));
        return root;
    }

    /// <summary>The box of fireworks, with the sliders of their beat.</summary>
    private static SceneObject BuildFireworks()
    {
        // The upper end of the interval slider only; both sliders begin at 1.
        const float Longest = 10;
        var screen = new SceneObject("Fireworks");
        screen.AddRect().Fill();
        var frame = InfoBoxTemplate.AddFrame(screen);
        // Each call adds a text and then its slider to the frame's box, so the order of the two
        // calls is the order of the parts. "Delay" feeds the view's _FireworksSlider and "Speed"
        // its _FireworksTimeSlider.
        var delay = AddSlider("Delay");
        var interval = AddSlider("Speed");
        (delay.Slider.Min, interval.Slider.Min, interval.Slider.Max) = (1, 1, Longest);
        screen.Add(new InfoBoxFireworks
        {
            Box = frame.Box,
            _TittleText = frame.Title,
            _MoreInfoButton = frame.Info,
            _FireworksSlider = delay.Slider,
            _FireworksSliderText = delay.Text,
            _FireworksTimeSlider = interval.Slider,
            _FireworksTimeSliderText = interval.Text,
            _SellButton = InfoBoxTemplate.AddSell(frame.Box),
            _FormaterVertical = frame.Rows,
        });
        return screen;

        (Label Text, Slider Slider) AddSlider(string name) =>
            (frame.Box.AddText("", TextStyles.White, 18, default, new(InfoBoxTemplate.RowWidth, 26)), frame.Box.AddSlider(name, default, InfoBoxTemplate.RowWidth - 10));
    }
}
