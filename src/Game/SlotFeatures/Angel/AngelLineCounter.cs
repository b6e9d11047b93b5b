using Velmarin.Rules.SlotFeatures;

namespace Velmarin.Game.SlotFeatures;

/// <summary>Shows for each symbol which of its lines are won, and whether it is lit for the jackpot.</summary>
public sealed class AngelLineCounter : Component
{
    /// <summary>By symbol.</summary>
    public required IReadOnlyList<AngelLineCouterItem> ItemList { get; init; }

    /// <summary>Frames the symbol that gets a line.</summary>
    public required SceneObject SelectorGameObject { get; init; }

    public void Init(AngelLines lines, List<int> lit)
    {
        for (var symbol = 1; symbol <= ItemList.Count; symbol++)
            ItemList[symbol - 1].Init(lines.GetLines(symbol), lit.Contains(symbol));
        SelectorGameObject.Active = false;
    }

    public void Select(int symbol)
    {
        SelectorGameObject.Active = true;
        SelectorGameObject.LocalPosition = ItemList[symbol - 1].Object.LocalPosition;
    }
}

/// <summary>One symbol's place in the counter.</summary>
public sealed class AngelLineCouterItem : Component
{
    private const float BlinksAfter = 3;
    private const float BlinkSeconds = 0.2f;
    private const int Blinks = 18;

    /// <summary>By line.</summary>
    public required IReadOnlyList<Graphic> LineList { get; init; }
    public required SceneObject ItemImage { get; init; }

    /// <summary>The gold ground of a lit symbol.</summary>
    public required SceneObject Lit { get; init; }

    public void Init(IReadOnlyList<int> lines, bool isLit)
    {
        Tweens.Kill(this);
        for (var line = 0; line < LineList.Count; line++)
            LineList[line].Color = Rgba.White.Fade(lines.Contains(line) ? 1 : 0);
        Lit.Active = isLit;
    }

    /// <summary>Its light flickers as the line arrives, then it stays.</summary>
    public void CollectLine(int line)
    {
        var mark = LineList[line];
        mark.Color = Rgba.White.Fade(0);
        mark.FadeTo(1, BlinkSeconds).Delay(BlinksAfter).Loops(Blinks, backAndForth: true).Target(this).OnEnd(() => mark.Color = Rgba.White);
    }

    public void ShowCollect()
    {
        Tweens.Kill(this);
        foreach (var mark in LineList)
            mark.Color = Rgba.White;
    }

    protected override void HandleDestroyed()
    {
        Tweens.Kill(this);
        base.HandleDestroyed();
    }
}
