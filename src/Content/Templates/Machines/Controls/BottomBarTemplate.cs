/*
 * Builds the control strip of a machine in code: Build creates the root object, hangs the win
 * field, the bet controls and the gamble and spin buttons on it, and returns it. The private
 * helpers each make one composite control and hand back the graphic or script that drives it.
 * Build passes these references to one ListaBotScript, which is therefore added last. Some parts
 * start disabled, inactive or transparent and wait to be switched on.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.SlotEngine;
using Velmarin.Game.UiToolkit;

namespace Velmarin.Content;

/// <summary>The control strip that every machine gets.</summary>
public static class BottomBarTemplate
{
    public const string Path = "Prefabs/ListaBot";

    private const float WinY = 662;
    private const float BoardY = 661; // the tag on its edge is part of the picture

    public static SceneObject Build()
    {
        var bar = new SceneObject("ListaBot");
        bar.AddRect().Fill();
        var (fireLeft, fireRight) = (AddFire(bar, 46), AddFire(bar, 494));
        var win = bar.AddBox("Win", Canvas.At(270, WinY), new(372, 76));
        var board = AddBoard(win, "win-field");
        var lit = AddBoard(win, "win-field-lit");
        var mark = win.AddImage("ui/crest-engraved", new(0, -3));
        var winText = win.AddText("", TextStyles.Gold, 60, new(0, -3), new(336, 66)).Object.Add<TextHelper>();

        var plate = bar.AddBottomPlate();
        var bet = bar.AddBetField();
        var minus = bar.AddRoundButton("BetMinus", "icons/minus-glyph", ButtonColor.Violet, Canvas.At(50, 882), 70, OffLook.Dim);
        var plus = AddPlus(bar);
        var max = bar.AddButton("MaxBet", "MAX BET", ButtonColor.Gold, Canvas.At(448, 803), new(156, 56), off: OffLook.Dim);
        var info = bar.AddRoundButton("Info", "icons/info-glyph", ButtonColor.Blue, Canvas.At(406, 882), 70, OffLook.Dim);
        bar.AddSprite("ui/socket-double", Canvas.At(490, 882));
        var freeSpins = bar.AddBox("FreeSpinsPanel", Canvas.At(490, 882), new(84, 66));
        var freeSpinsLeft = freeSpins.AddFreeSpinsField(default);
        // Shares its place at (490, 882) with the free spins panel, over the same socket; the
        // button starts inactive.
        var gamble = AddGamble(bar);
        var spin = AddSpin(bar);

        // Both beats sit on the win box and scale it, and they start disabled because enabling one
        // is what plays it. Only the stronger one, 1.16 against 1.1, gets the lit board to fade
        // in.
        bar.Add(new ListaBotScript
        {
            Background = plate,
            _imaBoardWin = board,
            _imaBoardWinLit = lit,
            _imaBoardWinMark = mark,
            WinText = winText,
            WiningPanel = win,
            BetText = bet,
            WinAnimManager = win.Add(new WinAnimationManager
            {
                NormalAnimationTransform = win.Add(new WinBeat { Scale = 1.1f, Enabled = false }),
                BetterAnimationTransform = win.Add(new WinBeat { Scale = 1.16f, Lit = lit, Enabled = false }),
                FireLeft = fireLeft,
                FireRight = fireRight,
            }),
            SpinButtonScript = spin,
            BetPlusButton = plus,
            BetMinusButton = minus,
            BetMax = max,
            RiskButton = gamble,
            InfoButton = info,
            _freeSpinsHolder = freeSpins,
            _freeSpinsLeftValue = freeSpinsLeft,
        });
        return bar;
    }

    private static ImageGraphic AddBoard(SceneObject win, string name)
    {
        // Canvas y grows downward but local y grows upward, so 662 - 661 = 1 lifts the board one
        // unit above the box's middle, to canvas y 661.
        var board = win.AddImage($"machines/sizzling/{name}", new(0, WinY - BoardY));
        // The name chooses the start: "win-field-lit" ends in "lit" and begins with alpha 0, ready
        // for a WinBeat to fade it in, while "win-field" shows at once.
        board.Color = name.EndsWith("lit", StringComparison.Ordinal) ? Rgba.White.Fade(0) : Rgba.White;
        return board;
    }

    /// <summary>Three tongues of fire that flicker beside the win.</summary>
    private static Particles AddFire(SceneObject bar, float x)
    {
        // With an infinite duration the fire doesn't burn out by itself, and with PlayOnEnable off
        // it waits to be started through the returned reference.
        var fire = bar.AddBox("Fire", Canvas.At(x, 676), default).Add(new Particles
        {
            PlayOnEnable = false,
            Setup = new()
            {
                Frames = [.. new[] { "a", "b", "c" }.Select(name => World.Current.Resources.Sprite($"machines/sizzling/flame-{name}"))],
                RandomFrame = true,
                Rate = 11,
                Duration = float.PositiveInfinity,
                Life = (0.4f, 0.7f),
                Speed = (6, 22),
                Direction = (85, 95),
                Size = (48, 68),
                Angle = (-8, 8),
                SizeOverLife = new(new CurveKey(0, 0.5f, 0, 4), new CurveKey(0.3f, 1), new CurveKey(1, 0.75f)),
                ColorOverLife = [(0, Rgba.White.Fade(0)), (0.2f, Rgba.White), (0.75f, Rgba.White), (1, Rgba.White.Fade(0))],
                Most = 16,
            },
        });
        fire.ShapeSize = new(22, 6);
        return fire;
    }

    private static BetPlusButtonScript AddPlus(SceneObject bar)
    {
        var plus = bar.AddBox("BetPlus", Canvas.At(134, 882), new(70));
        var normal = plus.AddRoundButton("Normal", "icons/plus-glyph", ButtonColor.Violet, default, 70, OffLook.Dim);
        var special = plus.AddRoundButton("Super", "icons/plus-glyph", ButtonColor.Gold, default, 70, OffLook.Dim);
        var glow = special.Object.Child("Glow");
        Effects.Glow(glow, Rgba.Hex("#FFC928"), 0.62f, 0.5f, 0.9f);
        glow.ToBack();
        // Relies on how AddRoundButton builds its object: a child named Face that has at least one
        // child of its own. Without either, this line throws while the bar is being built.
        var light = special.Object.Find("Face")!.Children[0].Add(new LightSweep { Every = 2 });
        var active = special.Object.AddSprite("icons/lightning", new(22, 24), 0.14f).Object;
        special.Object.Active = false;

        // Placed from the plus button's middle: 134 - 42 and 882 - 147 give (92, 735) on the
        // canvas.
        var notice = plus.AddBox("NewBet", new(-42, 147), new(160, 42)); // above the word BET
        var blink = notice.FillWith("ui/tooltip").Object;
        blink.Add<DynamicMaterial>();
        var words = notice.AddText("", TextStyles.Gold, 18, default, new(144, 28));
        notice.Active = false;
        return plus.Add(new BetPlusButtonScript
        {
            BlusBetBonusButton = normal,
            BlusSpecialBetButton = special,
            SpecialBetGlow = glow,
            SpecialBetLight = light,
            SpecialBetActive = active,
            InfoBoxBet = plus.Add(new InfoBoxBetPlusScript
            {
                InfoBox = notice,
                Words = words,
                _DynamicAnimator = blink.Add(new DynamicMaterialAnimator { FromTo = new(0, 0.12f) }),
            }),
        });
    }

    private static GambleButtonScript AddGamble(SceneObject bar)
    {
        var button = bar.AddDoubleButton("Gamble", Canvas.At(490, 882));
        // Off at first, since enabling it starts an endless swelling; disabling it also sets the
        // button's scale back to one.
        var blink = button.Object.Add(new Blinking { Enabled = false });
        var script = button.Object.Add(new GambleButtonScript { RiskButton = button, _animator = blink });
        button.Object.Active = false;
        return script;
    }

    private static SpinButtonScript AddSpin(SceneObject bar)
    {
        var look = bar.AddSpinButton("Spin", Canvas.At(270, 848));
        var button = look.Button.Object;
        var area = button.Add(new ClickArea { Enabled = false });
        // One press tracker serves both the hint's light and the spin script, so both read the
        // same hold.
        var presses = button.Add<SaveMouseDown>();
        button.Add(new ButtonPresses { Button = look.Button, Area = area });
        // At a hold progress of 0.625 the light aims at (0.625 - 0.25) / 0.75 = 0.5, which makes
        // the hint's scale 1 + 0.16 * 0.25 = 1.04.
        button.Add(new HoldLight { Presses = presses, Hint = look.Hint });
        return button.Add(new SpinButtonScript { SpinButton = look.Button, Presses = presses, _spinButton = look.Spin, _stop = look.Stop, _collect = look.Collect });
    }
}
