using Velmarin.Game.SlotEngine;
using Velmarin.Rules.Foundation;

namespace Velmarin.Content;

/// <summary>A symbol wins: it beats, perhaps with another face.</summary>
public sealed record WinLook(Sprite? Face = null) : ScriptableData
{
    /// <summary>Faces fill their picture, so they shrink where plain symbols grow.</summary>
    public float BeatScale => Face is null ? 1.07f : 0.93f;
}

/// <summary>Others win: a cell steps back into the dark.</summary>
public sealed record DimLook(Rgba Color) : ScriptableData;

/// <summary>What brings the symbol of a cell to life, as the cell's animation settings ask.</summary>
public sealed class SymbolLife : Component, IAnimToolCylinder
{
    private const float DimSeconds = 0.15f;
    private const float BeatSeconds = 0.4f;
    private const int AboveLines = 1001;

    private ScriptableData? asked;
    private Sprite? usual;
    private bool beats;
    private bool isDim;
    private Rgba plateTint; // the machine's

    public required ImageGraphic Symbol { get; init; }

    /// <summary>The plate that the symbol rests on; none on most machines.</summary>
    public ImageGraphic? Plate { get; init; }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        plateTint = Plate?.Color ?? Rgba.White;
    }

    public bool SetConfig(ScriptableData config)
    {
        if (config is not (WinLook or DimLook))
            return false;
        asked = config;
        return true;
    }

    public void Enable(bool on)
    {
        if (!on)
            Rest();
        else if (asked is WinLook win)
            Beat(win);
        else if (asked is DimLook dim)
            Dim(dim.Color);
    }

    private void Beat(WinLook win)
    {
        Rest();
        beats = true;
        Symbol.Order = AboveLines;
        if (win.Face is not null)
            (usual, Symbol.Sprite) = (Symbol.Sprite, win.Face);
        Symbol.Object.ScaleTo(win.BeatScale, BeatSeconds).Ease(Ease.InOutSine).Loops(-1, backAndForth: true).Id(MasterEngine.TweensId);
    }

    private void Dim(Rgba color)
    {
        isDim = true;
        Shade(color);
    }

    // Called for each symbol that passes by: mostly there is nothing to end.
    private void Rest()
    {
        if (beats)
        {
            beats = false;
            Tweens.Kill(Symbol.Object);
            Symbol.Object.LocalScale = Vector3.One;
            Symbol.Order = 0;
            if (usual is not null)
                (Symbol.Sprite, usual) = (usual, null);
        }

        if (isDim)
        {
            isDim = false;
            Shade(Rgba.White);
        }
    }

    private void Shade(Rgba color)
    {
        Tweens.Kill(this);
        Symbol.ColorTo(color, DimSeconds).Target(this);
        Plate?.ColorTo(color * plateTint, DimSeconds).Target(this);
    }
}
