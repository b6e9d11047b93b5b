/*
 * Builds the collecting part above the reels: a row of reel lights, a bar for each gift, a layer
 * for flying symbols and the prize window. CollectableItem receives the fill of a bar, GiftCount
 * reads that same fill to write the number, and ItemAnswer listens to the item to make the bar
 * leap. AphroditeCollecting gets the items, the lights and the window.
 */
using Velmarin.Game.Foundation;
using Velmarin.Game.SlotFeatures;

namespace Velmarin.Content;

/// <summary>The four bars above the reels of an Aphrodite machine, and the pearls that tell which reels bring gifts.</summary>
public static class AphroditeCollectingTemplate
{
    private const string Art = AphroditeFeatureTemplate.Art;
    private const float BarsAt = 192;
    private const float Step = 122;
    private const float ReelStep = 122;
    private const int Gifts = 10; // that fill a bar
    private const float FlyingSize = 76; // leaves the reels as large as it stood there

    /// <param name="gifts">What is collected, in the order of the bars.</param>
    public static SceneObject Build(IReadOnlyList<(int Symbol, string Name)> gifts)
    {
        var root = Boxes.NewPart("AphroditeItems");
        var reels = new List<SceneObject>();
        for (var reel = 0; reel < 4; reel++)
        {
            // The four reels are centred on 270, at x = 87, 209, 331 and 453. The dark picture
            // stays below, and the lit one goes into the list.
            var at = Canvas.At(270 + ReelStep * (reel - 1.5f), 217.5f);
            root.AddImage(Art + "reel-off", at);
            reels.Add(root.AddImage(Art + "reel-on", at).Object);
        }

        // The name matters: AphroditeStage looks this layer up by it to hide the bars during the
        // free spins. The flights lie outside it.
        var bars = root.AddCover(AphroditeStage.Items);
        var flights = root.AddCover("Flights");
        flights.Add(new SortGroup { Order = CellTemplate.InFront });
        // ToList builds the bars once, here. A bare Select would build them again at every pass
        // through the items.
        var items = gifts.Select((gift, index) => AddItem(bars, flights, gift.Symbol, gift.Name, 270 + Step * (index - 1.5f))).ToList();
        root.Add(new AphroditeCollecting
        {
            CollectableItems = items,
            collectingCylinderIndicator = reels,
            jackpotPopup = AphroditeFeatureTemplate.AddPrize(root),
        });
        return root;
    }

    private static CollectableItem AddItem(SceneObject bars, SceneObject flights, int symbol, string name, float x)
    {
        var bar = bars.AddBox($"Item-{name}", Canvas.At(x, BarsAt), default);
        bar.AddImage(Art + "item-bar");
        var fill = bar.AddImage($"{Art}fill-{name}", new(14, 1));
        (fill.Mode, fill.FillMethod, fill.FillAmount) = (ImageMode.Filled, FillMethod.Horizontal, 0);
        bar.AddImage($"{Art}s{symbol}", new(-40, 0), new(32));
        var count = bar.AddText("", TextStyles.White, 17, new(15, 0.5f), new(64, 24)).Object.Add(new TextHelper { _suffix = $"/{Gifts}" });
        // The number follows the fill, not a counter of its own: a fill of 0.3 gives 3 - 0.01,
        // rounded up to 3, and 0.31 already gives 4.
        bar.Add(new GiftCount { Fill = fill, Count = count, Most = Gifts });
        var sparks = Effects.Sparks(bar.AddBox("Sparks", new(14, 0), default), 22, 90);
        // Sparks wait for ItemAnswer, which plays them when the item reports Filled.
        sparks.PlayOnEnable = false;
        var done = bar.AddImage(Art + "item-done", new(-27, -11), new(22)).Object;
        done.Add<PoppingIn>();
        done.Active = false;

        // Lies over the small picture in the bar, 40 left of its middle, but in the flights layer,
        // so it sorts in front of the cells.
        var flying = flights.AddImage($"{Art}s{symbol}", Canvas.At(x - 40, BarsAt), new(FlyingSize)).Object;
        flying.Active = false;
        var item = bar.Add(new CollectableItem { SymbolType = symbol, ProgressImgae = fill, EnableOnComplete = flying, EnableTopItem = done });
        bar.Add(new ItemAnswer { Item = item, Sparks = sparks });
        return item;
    }
}
