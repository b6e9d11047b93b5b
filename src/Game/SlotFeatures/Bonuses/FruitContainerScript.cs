using Velmarin.Game.SlotEngine;
using Velmarin.Game.Sounds;
using Velmarin.Rules.Foundation;

namespace Velmarin.Game.SlotFeatures;

/// <summary>Gathers the fruits of one kind, with the prize for three of them.</summary>
public sealed class FruitContainerScript : Component
{
    private const float Rise = 78;
    private const float RiseSeconds = 0.4f;
    private const float Leaves = 0.6f;
    private const float FlightSeconds = 1;
    private const int InFront = 10; // of the other containers
    private const float FirstBeat = 0.7f;
    private const float BeatSeconds = 0.3f;
    private const int Beats = 9;

    private static readonly Rgba Shade = new(0.6f, 0.6f, 0.6f, 1);

    private readonly List<Graphic> graphics = [];

    /// <summary>Large, each at home in its slot.</summary>
    public required List<SceneObject> FruitImages { get; init; }

    /// <summary>Their size in the slots.</summary>
    public required float SlotScale { get; init; }
    public required Label WinCreditsText { get; init; }

    /// <summary>Frames the winner.</summary>
    public required SceneObject Ramcek { get; init; }

    public int FruitCount { get; private set; }
    public long WinCredits { get; private set; }

    public void Init(long winCredits)
    {
        Tweens.Kill(this);
        WinCredits = winCredits;
        WinCreditsText.Text = StringHelper.FormatCurrency(winCredits, true);
        FruitCount = 0;
        foreach (var fruit in FruitImages)
            fruit.Active = false;
        Ramcek.Active = false;
        Dim(false);
    }

    /// <summary>A fruit rises at a place of the world and flies to the next free slot. A full container takes no more.</summary>
    public void AddFruit(Vector3 from)
    {
        if (FruitCount >= FruitImages.Count)
            return;
        var fruit = FruitImages[FruitCount++];
        fruit.Active = true;
        fruit.Position = from;
        fruit.LocalScale = new(0.3f, 0.3f, 1);
        SetOrder(fruit, InFront);
        Tweens.Sequence().Target(this).Id(MasterEngine.TweensId)
            .Insert(0, fruit.ScaleTo(1, RiseSeconds).Ease(Ease.OutBack))
            .Insert(0, fruit.MoveYTo(from.Y + Rise, RiseSeconds).Ease(Ease.OutBack))
            .Insert(Leaves, fruit.LocalXTo(0, FlightSeconds).Ease(Ease.InOutQuad))
            .Insert(Leaves, fruit.LocalYTo(0, FlightSeconds).Ease(Ease.InOutCubic))
            .Insert(Leaves, fruit.ScaleTo(SlotScale, FlightSeconds).Ease(Ease.InQuad))
            .CallAt(Leaves + FlightSeconds, () => Land(fruit));
    }

    /// <summary>It leaps, then its fruits beat one after another until the prize is told.</summary>
    public void Win()
    {
        Ramcek.Active = true;
        Object.ScaleTo(1.06f, 0.18f).Loops(4, backAndForth: true).Target(this).Id(MasterEngine.TweensId);
        var beats = Tweens.Sequence().Target(this).Id(MasterEngine.TweensId);
        for (var beat = 0; beat < Beats; beat++)
            beats.Insert(FirstBeat + beat * BeatSeconds, FruitImages[beat % FruitImages.Count].ScaleTo(SlotScale * 1.3f, BeatSeconds / 2).Loops(2, backAndForth: true));
    }

    /// <summary>Steps back behind the winner.</summary>
    public void Dim(bool isDim)
    {
        foreach (var graphic in Graphics(Object))
        {
            if (isDim)
                graphic.ColorTo(Shade, 0.4f).Target(this).Id(MasterEngine.TweensId);
            else
                graphic.Color = Rgba.White;
        }
    }

    private void Land(SceneObject fruit)
    {
        SetOrder(fruit, 0);
        SoundModelNew.Instance?.Play(SoundIds.CardLands);
        Object.LocalScale = new(1.05f, 0.96f, 1);
        Object.ScaleTo(1, 0.3f).Ease(Ease.OutBack, 3).Target(this).Id(MasterEngine.TweensId);
    }

    private void SetOrder(SceneObject fruit, int order)
    {
        foreach (var graphic in Graphics(fruit))
            graphic.Order = order;
    }

    private List<Graphic> Graphics(SceneObject of)
    {
        graphics.Clear();
        of.GetAll(graphics, inactiveToo: true);
        return graphics;
    }
}
