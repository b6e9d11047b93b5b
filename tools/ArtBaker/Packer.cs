namespace Velmarin.ArtBaker;

/// <summary>Where each picture of a folder lies: large ones alone, the others on shelves, tallest first.</summary>
internal static class Packer
{
    /// <summary>Clear of the neighbour on each side, filled with the picture's own edge, so that smaller mip levels stay clean.</summary>
    public const int Border = 2;

    private const int LargestPage = 2048;

    // A picture of this many pixels gets a page of its own: one sky is loaded without the other five.
    private const int OwnPage = 400 * 400;

    public static (List<Page> Pages, Place[] Places) Pack(IReadOnlyList<Drawing> drawings)
    {
        var pages = new List<Page>();
        var places = new Place[drawings.Count];
        var order = Enumerable.Range(0, drawings.Count)
            .OrderByDescending(i => drawings[i].PixelHeight)
            .ThenByDescending(i => drawings[i].PixelWidth)
            .ToList();
        var small = order.FindAll(i => drawings[i].PixelWidth * drawings[i].PixelHeight < OwnPage);
        foreach (var i in order.Except(small))
        {
            places[i] = new Place(pages.Count, 0, 0, 0);
            pages.Add(new Page(drawings[i].PixelWidth, drawings[i].PixelHeight));
        }

        if (small.Count == 0)
            return (pages, places);

        var width = ShelfWidth(small.ConvertAll(i => drawings[i]));
        int x = 0, y = 0, shelf = 0, used = 0;
        foreach (var i in small)
        {
            var w = drawings[i].PixelWidth + Border * 2;
            var h = drawings[i].PixelHeight + Border * 2;
            if (x + w > width)
                (x, y, shelf) = (0, y + shelf, 0);
            if (y + h > LargestPage)
            {
                pages.Add(new Page(width, used));
                (x, y, shelf, used) = (0, 0, 0, 0);
            }

            places[i] = new Place(pages.Count, x + Border, y + Border, Border);
            x += w;
            shelf = Math.Max(shelf, h);
            used = y + shelf;
        }

        pages.Add(new Page(width, used));
        return (pages, places);
    }

    /// <summary>Near a square for a few pictures, the largest page for many.</summary>
    private static int ShelfWidth(List<Drawing> drawings)
    {
        double area = drawings.Sum(drawing => (drawing.PixelWidth + Border * 2) * (drawing.PixelHeight + Border * 2));
        var widest = drawings.Max(drawing => drawing.PixelWidth + Border * 2);
        return Math.Clamp((int)Math.Sqrt(area * 1.1), widest, Math.Max(LargestPage, widest));
    }
}

internal readonly record struct Page(int Width, int Height);

/// <summary>The lower left corner on a page, and how far the edge goes on around the picture.</summary>
internal readonly record struct Place(int Page, int X, int Y, int Border);
