/*
 * Builds the popup that compares the city's present status with the next one and hands it to a
 * CityStatusInfoPopup. Both sides have a badge and a wheel from AddBadge and AddWheel, made with
 * the pictures of the first status. The popup gets ShowCurrent and ShowNext, which call Show to
 * swap in the pictures for a status number. Three lists tell it what to hide, show and centre once
 * the highest status is reached.
 */
using Velmarin.Game.City;

namespace Velmarin.Content;

/// <summary>The city's status now and next, with the wheel that comes with it.</summary>
public static class CityStatusTemplate
{
    /// <summary>
    /// Centres of the two wheels. The next badge and its rays also use Right, so they move along
    /// with their wheel.
    /// </summary>
    private const float Left = -110;
    private const float Right = 114;

    public static SceneObject Build()
    {
        var popup = Boxes.NewScreen("CityStatus");
        var panel = popup.AddPanel("CITY STATUS", 698, new(0, -9));
        var rays = panel.AddRays(new(Right, 226), 0.72f);
        var arrow = panel.AddImage("city/ui/arrow", new(-3, 228), new(54, 46));
        var nowBadge = AddBadge(panel, new(-120, 226), new(112, 99));
        var nextBadge = AddBadge(panel, new(Right, 230), new(146, 129));

        var bar = panel.AddBar("Gems", new(12, 139), new(326, 40), "green");
        // Four larger than the bar on every side, so the frame surrounds the filling instead of
        // covering it.
        panel.AddImage("ui/frame-t5", new(12, 139), new(334, 48));
        panel.AddImage("icons/gem", new(-160, 139), new(52));
        var needed = panel.AddText("", TextStyles.White, 20, new(22, 139), new(280, 28));

        var now = AddWheel(panel, "NOW", TextStyles.White, Left, 138);
        var next = AddWheel(panel, "NEXT", TextStyles.Gold, Right, 150);
        var wheelArrow = panel.AddImage("city/ui/arrow", new(0, -7), new(44, 38));

        var income = panel.AddBox("Income", new(0, -183), new(Panels.Inner, 68));
        income.FillWith("ui/row");
        income.AddImage("icons/coin-stack", new(-164, 1), new(46));
        income.AddText("DAILY INCOME", TextStyles.White, 20, new(-66, 0), new(136, 30));
        // At the height of the wheels' captions, which sit 89 above the centre of boxes placed at
        // 0. This is why the NOW caption is among the things to hide at the highest level: the
        // centred wheel would otherwise have both texts in one place.
        var top = panel.AddText("The greatest city of all!", TextStyles.Gold, 24, new(0, 89), new(Panels.Inner, 34));
        popup.Add(new CityStatusInfoPopup
        {
            Panel = panel,
            CloseButton = panel.AddCloseButton(),
            Progress = bar,
            RequiredExtraCurrencyText = needed,
            CurrentWheelReward = now.Reward,
            NextWheelReward = next.Reward,
            TotalIncome = income.AddText("", TextStyles.Gold, 27, new(96, 0), new(180, 38)),
            NumberOfBuildings = AddCount(panel, "icons/city-castle", "BUILDINGS", -104),
            NumberOfUpgrades = AddCount(panel, "icons/hammer-wrench", "UPGRADES", 104),
            ShowCurrent = status => Show(status, nowBadge, now.Parts),
            ShowNext = status => Show(status, nextBadge, next.Parts),
            disableOnMaxLevelReached = [rays, arrow.Object, nextBadge.Object, next.Box, wheelArrow.Object, now.Caption],
            enableOnMaxLevelReached = [top.Object],
            setToCenterOnMaxLevelReached = [nowBadge.Object, now.Box],
        });
        return popup;
    }

    /// <summary>
    /// The layout index counts from 0 and the picture files from 1, so index 0 loads
    /// wheel/disc-skin1.
    /// </summary>
    private static void Show(int status, ImageGraphic badge, ImageGraphic[] wheel)
    {
        badge.Sprite = CityScreenTemplate.GetBadge(status);
        var skin = CityStatusGraphics.GetLayoutIndex(status) + 1;
        // Must keep the order of the array made in AddWheel, as the pictures are matched by
        // position alone.
        string[] parts = ["disc", "frame", "hub"];
        for (var i = 0; i < parts.Length; i++)
            wheel[i].Sprite = World.Current.Resources.Sprite($"wheel/{parts[i]}-skin{skin}");
    }

    private static ImageGraphic AddBadge(SceneObject panel, Vector2 at, Vector2 size)
    {
        var badge = panel.AddImage("city/ui/status-badge-1", at, size);
        // Show later puts other pictures into this same rectangle, and this keeps them from being
        // stretched to its shape.
        badge.KeepAspect = true;
        return badge;
    }

    private static (SceneObject Box, SceneObject Caption, ImageGraphic[] Parts, Label Reward) AddWheel(SceneObject panel, string caption, TextStyle style, float x, float size)
    {
        // The size passed in is that of the frame, and the other parts shrink in proportion. At
        // 138 the disc becomes 138 * 420 / 536, about 108, and the hub about 27.
        const float Frame = 536; // of which the pictures of the wheel are parts
        var box = panel.AddBox(caption, new(x, 0), new(200, 230));
        var word = box.AddText(caption, style, 20, new(0, 89), new(120, 28));
        ImageGraphic[] parts = [AddPart("disc", 420), AddPart("frame", Frame), AddPart("hub", 104)];
        var well = box.AddWell("Reward", new(4, -113), new(176, 36));
        well.AddImage("icons/coin", new(-84, 0), new(38));
        return (box, word.Object, parts, well.AddText("", TextStyles.Cream, 20, new(8, 0), new(136, 28)));

        ImageGraphic AddPart(string name, float part) => box.AddImage($"wheel/{name}-skin1", new(0, -7), new(size * part / Frame));
    }

    /// <summary>
    /// Returns only the label for the number. With centres at -104 and 104 and a width of 196, the
    /// two boxes leave 12 between them.
    /// </summary>
    private static Label AddCount(SceneObject panel, string icon, string caption, float x)
    {
        var box = panel.AddBox(caption, new(x, -266), new(196, 76));
        box.FillWith("ui/row");
        box.AddImage(icon, new(-60, 0), new(52));
        box.AddText(caption, TextStyles.Caption, 15, new(28, 19), new(120, 22));
        return box.AddText("", TextStyles.Cream, 30, new(28, -11), new(110, 38));
    }
}
