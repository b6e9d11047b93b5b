/*
 * Builds the box with a building's income, timer, price and buttons and adds an
 * InfoBoxBuildingClassic to the screen that holds them. AddFrame makes the hidden box with its
 * title, info button and stack, and AddTo fills it with rows. The rows are given no place of their
 * own, because the Stack arranges them. AddFrame, AddSell and RowWidth are internal, so another
 * box can share the same look.
 */
using Velmarin.Game.City;

namespace Velmarin.Content;

/// <summary>The box beside the selected building.</summary>
public static class InfoBoxTemplate
{
    internal const float RowWidth = 180;

    public static InfoBoxBuildingClassic AddTo(SceneObject screen)
    {
        var frame = AddFrame(screen);
        var box = frame.Box;
        var (income, coins) = AddRow(box, "Income", "icons/coin", TextStyles.Gold);
        var usual = box.AddText("", TextStyles.Caption, 15, default, new(RowWidth, 20));
        var (timer, time) = AddRow(box, "Timer", "icons/clock", TextStyles.White);
        var (price, gems) = AddRow(box, "Price", "icons/gem", TextStyles.Cyan);
        var gain = box.AddText("", TextStyles.Green, 18, default, new(RowWidth, 24));
        var full = box.AddText("", TextStyles.Gold, 16, default, new(RowWidth, 26));
        var upgrade = box.AddBuyButton("Upgrade", "UPGRADE (15/15)", default, new(186, 54));
        // The initialiser also creates children: the NEED LEVEL and SELL buttons join the box
        // here, in the order written, after the upgrade button. Moving these lines would change
        // the order of the box's children. The notification is the parent of what AddBadge
        // returns, so the whole badge is switched and not just its mark.
        return screen.Add(new InfoBoxBuildingClassic
        {
            Box = box,
            _TittleText = frame.Title,
            _MoreInfoButton = frame.Info,
            _InComeContainer = income,
            IncomeWidget = income.Add(new InComeScript { _InComeRewardText = coins, _OldInComeRewardText = usual }),
            TimerContainer = timer,
            _TimerInfoText = time,
            PriceContainer = price,
            _PriceExtraCurrencyText = gems,
            _UpgradeInfoText = gain,
            _FullUpgradedText = full,
            _UpgradeButton = upgrade,
            _UpgradeNotification = upgrade.Object.AddBadge("!", new(86, 20)).Object.Parent!,
            _UpgradeNeedLevelButton = box.AddButton("NeedLevel", "NEED LEVEL", ButtonColor.Violet, default, new(186, 46)),
            _SellButton = AddSell(box),
            _FormaterVertical = frame.Rows,
        });
    }

    internal static (SceneObject Box, Stack Rows, Label Title, Button Info) AddFrame(SceneObject screen)
    {
        var box = screen.AddBox("InfoBox", default, new(AInfoBoxBuilding.Width, 260));
        // With the pivot in the middle of the upper edge, a change of height moves only the lower
        // edge, and the title stays where it is.
        box.Rect!.Pivot = new(0.5f, 1);
        box.FillWith("city/ui/info-box").StopsPointer = true;
        var stack = box.Add(new Stack { Spacing = 8, Padding = new(0, 44, 0, 24) });

        var head = box.Child("Head"); // no rectangle: it hangs on the upper edge
        var title = head.AddBox("Title", new(0, -4), new(190, 46));
        title.FillWith("city/ui/info-box-title");
        var name = title.AddText("", TextStyles.Ribbon, 23, new(-4, 1), new(150, 32));
        var info = head.AddRoundButton("Info", "icons/info-glyph", ButtonColor.Blue, new(96, -4), 32);
        box.Active = false;
        return (box, stack, name, info);
    }

    internal static Button AddSell(SceneObject box) => box.AddButton("Sell", "SELL", ButtonColor.Gold, default, new(186, 46), "icons/sell-tag");

    /// <summary>
    /// Icon and text both keep 8 from the ends of the row: with a width of 180 the icon runs from
    /// -82 to -50 and the text, 124 wide around 20, from -42 to 82.
    /// </summary>
    private static (SceneObject Row, Label Text) AddRow(SceneObject box, string name, string icon, TextStyle style)
    {
        var row = box.AddBox(name, default, new(RowWidth, 41));
        row.FillWith("city/ui/info-box-row");
        row.AddImage(icon, new(24 - RowWidth / 2, 0), new(32));
        return (row, row.AddText("", style, 23, new(20, 0), new(RowWidth - 56, 30)));
    }
}
