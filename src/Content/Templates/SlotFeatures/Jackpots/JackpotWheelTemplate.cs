/*
 * Builds the popup of a jackpot wheel for the kind and jackpot number it is given. Build sets up
 * rays, card, wheel and a late spin button, then asks JackpotWheelPrizes for the fields and lets
 * AddField put a label on the disc for each. The labels go to the view through Parts in the order
 * of those fields, so the view can match label and prize by index. Most of them start empty, and
 * the view receives them to be filled.
 */
using Velmarin.Game.SlotFeatures;
using Velmarin.Rules.Balance;
using Velmarin.Rules.SlotFeatures;

namespace Velmarin.Content;

/// <summary>A jackpot's wheel on its card.</summary>
internal static class JackpotWheelTemplate
{
    private const int Fields = 24;
    private const float Inwards = -90;

    private static readonly TextStyle Coins = TextStyles.White with { Outline = Rgba.Hex("#4A1203"), Lip = Rgba.Hex("#2A0A02") };

    /// <summary>
    /// What Build hands to makeView, so that one builder serves view types with different classes.
    /// </summary>
    public sealed record Parts(SceneObject Panel, SceneObject Light, Button Spin, JackpotWheel Engine, Label[] Fields);

    public static SceneObject Build(string kind, int jackpot, Func<Parts, AJackpotPopUpView> makeView)
    {
        var popup = Boxes.NewScreen("JackpotWheel");
        Effects.Rays(popup.AddBox("Rays", Canvas.At(270, 466), default), "celebrations/rays-gold", 1.9f, 0.6f);
        var panel = popup.AddCover("Panel");
        var card = panel.AddBox("Card", default, default);
        card.AddSprite("jackpot/wheel-card-" + kind, Canvas.At(270, 504));
        Effects.Twinkles(card.AddBox("Twinkles", Canvas.At(270, 148), default), new(420, 80), 1.5f);
        card.Add(new DroppingIn());
        var wheel = panel.AddWheel(
            "Wheel", Canvas.At(270, 466), new($"wheel/jackpot-disc-{kind}", $"wheel/jackpot-frame-{kind}", $"wheel/jackpot-hub-{kind}") { Fields = Fields, Selector = "wheel/jackpot-selector" });
        wheel.AddWonField("wheel/jackpot-selector", "wheel/jackpot-shade");
        // The card drops in at once and the wheel follows 0.4 seconds later, growing in from its
        // own parent object so that the turning disc is left alone.
        wheel.Container.Parent!.Add(new PoppingIn { Delay = 0.4f, Seconds = 0.4f });
        var spin = panel.AddButton("Spin", "SPIN", ButtonColor.Green, Canvas.At(270, 818), new(290, 84), off: OffLook.Late);
        spin.Text().MaxSize = 46;
        // Keeps the button at scale zero until it becomes interactable, so it is not seen while
        // the card and the wheel arrive.
        spin.Object.Add(new LateButton { Button = spin });
        popup.Add(makeView(new(
            panel, wheel.Selector, spin,
            wheel.Container.Parent!.Add(new JackpotWheel { BodyWheel = wheel.Disc }),
            [.. JackpotWheelPrizes.GetFields(new JackpotSlot().Init(), jackpot, isFirst: false).Select(field => AddField(wheel, field, jackpot))])));
        return popup;
    }

    /// <summary>The last field stands at the top, the first one left of it. All is read below the pointer.</summary>
    private static Label AddField(WheelParts wheel, JackpotWheelDefinition field, int jackpot)
    {
        // Turns ids into places from 0 to 23: field 24 becomes 0, the top, while fields 1 to 23
        // keep their number.
        var place = field._Id % Fields;
        if (field._JackpotId is { } id)
        {
            // The index in JackpotSymbols.Ids is compared with the jackpot numbers below, so that
            // array has to keep the order of the TYPE constants.
            var won = Array.IndexOf(JackpotSymbols.Ids, id);
            var style = won switch { 0 => TextStyles.Green, 1 => TextStyles.Cyan, _ => TextStyles.GoldName };
            // The wheel's own jackpot is written larger: on the major wheel the major field gets
            // 32 and the other jackpots 27.
            return wheel.AddLabel(place, "", style, won == jackpot ? 32 : 27, radius: 124, room: won == JackpotManazer.TYPE_GRAND ? 116 : 100, Inwards);
        }

        if (field._FreeSpin == 0)
            return ShortSum.Before(wheel.AddLabel(place, "", Coins, 30, radius: 140, room: 84, Inwards), full: 3, decimals: 1);
        // The word is fixed and stands nearer the hub, at radius 104. Just the number further out,
        // at 150, is answered, because that is the label the view has to fill.
        wheel.AddLabel(place, "SPINS", TextStyles.Green, 17, radius: 104, room: 50, Inwards);
        return wheel.AddLabel(place, "", TextStyles.Green, 29, radius: 150, room: 40, Inwards);
    }
}
