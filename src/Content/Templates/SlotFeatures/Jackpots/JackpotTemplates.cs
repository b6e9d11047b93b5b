/*
 * Registers the scenes of the jackpot machines: the collecting and free spins parts, two entry
 * popups, three wheels and five win popups. The parts register themselves through their own
 * classes, while the popups come from shared builders in JackpotEntryTemplate,
 * JackpotWheelTemplate and JackpotWinTemplate. Such a builder makes the objects and calls back
 * with them, and the lambda here puts them into the view type under which the screen is
 * registered.
 */
using Velmarin.Game.Lobby;
using Velmarin.Game.Screens;
using Velmarin.Game.SlotFeatures;
using Velmarin.Rules.SlotFeatures;

namespace Velmarin.Content;

/// <summary>All that belongs to the jackpot machines beside their reels.</summary>
public static class JackpotTemplates
{
    public static void Register(Catalogue catalogue)
    {
        JackpotCollectingTemplate.Register(catalogue);
        JackpotSpinsTemplate.Register(catalogue);
        catalogue.Screen<EnterToJackpotPopupViewNew>(() => JackpotEntryTemplate.Build("sizzling", (panel, small, big, close) =>
            new EnterToJackpotPopupViewNew { Panel = panel, m_JackoptSmall = small, m_JackoptBig = big, CloseButton = close }));
        catalogue.Screen<EnterToAztecJackpotPopupView>(() => JackpotEntryTemplate.Build("aztec", (panel, small, big, close) =>
            new EnterToAztecJackpotPopupView { Panel = panel, m_JackoptSmall = small, m_JackoptBig = big, CloseButton = close }));

        // The name picks the pictures and the TYPE constant picks the prizes on the fields. The
        // two must name the same jackpot, or the wheel would show one card and pay by another;
        // this holds for the three wheels alike.
        catalogue.Screen<JackpotMinorWheelPopUpView>(() => JackpotWheelTemplate.Build("minor", JackpotManazer.TYPE_MINOR, parts => new JackpotMinorWheelPopUpView
        {
            Panel = parts.Panel, WinAnimation = parts.Light, SpinButton = parts.Spin, _WheelEngine = parts.Engine, _JackpotItemOnWheel = parts.Fields,
        }));
        catalogue.Screen<JackpotMajorWheelPopUpView>(() => JackpotWheelTemplate.Build("major", JackpotManazer.TYPE_MAJOR, parts => new JackpotMajorWheelPopUpView
        {
            Panel = parts.Panel, WinAnimation = parts.Light, SpinButton = parts.Spin, _WheelEngine = parts.Engine, _JackpotItemOnWheel = parts.Fields,
        }));
        catalogue.Screen<JackpotGrantWheelPopUpView>(() => JackpotWheelTemplate.Build("grand", JackpotManazer.TYPE_GRAND, parts => new JackpotGrantWheelPopUpView
        {
            Panel = parts.Panel, WinAnimation = parts.Light, SpinButton = parts.Spin, _WheelEngine = parts.Engine, _JackpotItemOnWheel = parts.Fields,
        }));

        // The first word picks the title picture and the second the heap of coins, which grows
        // from low through middle to high with minor, major and grand.
        catalogue.Screen<JackpotMinorWinPopUp>(() => JackpotWinTemplate.Build("minor", "low", (panel, sum, collect) =>
            new JackpotMinorWinPopUp { Panel = panel, CoinsText = sum, _Collect = collect }));
        catalogue.Screen<JackpotMajorWinPopUp>(() => JackpotWinTemplate.Build("major", "middle", (panel, sum, collect) =>
            new JackpotMajorWinPopUp { Panel = panel, CoinsText = sum, _Collect = collect }));
        catalogue.Screen<JackpotGrandWinPopUp>(() => JackpotWinTemplate.Build("grand", "high", (panel, sum, collect) =>
            new JackpotGrandWinPopUp { Panel = panel, CoinsText = sum, _Collect = collect }));
        // Free games are a number and no money: isMoney false drops the "$" and the pouring of the
        // number, and isJackpot false ends it with a plain hit sound in place of a Celebration.
        catalogue.Screen<JackpotFreeGanesWinPopUpView>(() => JackpotWinTemplate.Build("free-games", "low", (panel, sum, collect) =>
            new JackpotFreeGanesWinPopUpView { Panel = panel, CoinsText = sum, _Collect = collect }, isMoney: false, isJackpot: false));
        // Coins keep the "$" and the pouring, since isMoney stays true, but they get no
        // Celebration.
        catalogue.Screen<JackpotCoinsWinPopView>(() => JackpotWinTemplate.Build("coins", "middle", (panel, sum, collect) =>
            new JackpotCoinsWinPopView { Panel = panel, CoinsText = sum, _Collect = collect }, isJackpot: false));
    }
}
