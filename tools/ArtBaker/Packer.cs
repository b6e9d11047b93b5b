namespace Velmarin.ArtBaker;

/// <summary>Where each picture of a folder lies: large ones and those that ask for it alone, the others on shelves, tallest first.</summary>
internal static class Packer
{
    // The smallest level's pixel is a block of so many. It blends in what lies up to half a block beside a picture, so each
    // picture begins with a block and has every block around it that is touched then: no neighbour shines through.
    private const int Block = 4;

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
        var small = order.FindAll(i => !drawings[i].Entry.Alone && drawings[i].PixelWidth * drawings[i].PixelHeight < OwnPage);
        foreach (var i in order.Except(small))
        {
            var (width, height) = (drawings[i].PixelWidth, drawings[i].PixelHeight);
            places[i] = new Place(pages.Count, 0, 0, new Room(0, 0, width, height));
            pages.Add(new Page(width, height));
        }

        if (small.Count == 0)
            return (pages, places);

        var sizes = small.ConvertAll(i => (Width: WithBorder(drawings[i].PixelWidth), Height: WithBorder(drawings[i].PixelHeight)));
        var widest = sizes.Max(size => size.Width);
        var (shelves, rooms) = Enumerable.Range(0, Math.Max(0, LargestPage - widest) / Block + 1)
            .Select(i => FillShelves(sizes, widest + i * Block))
            .MinBy(filled => (filled.Pages.Count, filled.Pages.Sum(page => page.Width * page.Height)));
        for (var i = 0; i < small.Count; i++)
        {
            var (page, room) = rooms[i];
            places[small[i]] = new Place(pages.Count + page, room.X + Block, room.Y + Block, room);
        }

        pages.AddRange(shelves);
        return (pages, places);
    }

    private static int WithBorder(int length) => Block + (length + Block / 2 + Block - 1) / Block * Block;

    private static (List<Page> Pages, List<(int Page, Room Room)> Rooms) FillShelves(List<(int Width, int Height)> sizes, int width)
    {
        var pages = new List<Page>();
        var rooms = new List<(int, Room)>();
        int x = 0, y = 0, shelf = 0;
        foreach (var (w, h) in sizes)
        {
            if (x + w > width)
                (x, y, shelf) = (0, y + shelf, 0);
            if (y + h > LargestPage)
            {
                pages.Add(new Page(width, y + shelf));
                (x, y, shelf) = (0, 0, 0);
            }

            rooms.Add((pages.Count, new Room(x, y, w, h)));
            x += w;
            shelf = Math.Max(shelf, h);
        }

        pages.Add(new Page(width, y + shelf));
        return (pages, rooms);
    }
}

internal readonly record struct Page(int Width, int Height);

/// <summary>A rectangle from its lower left corner.</summary>
internal readonly record struct Room(int X, int Y, int Width, int Height);

/// <summary>The lower left corner on a page, and the room that the picture's edge fills around it.</summary>
internal readonly record struct Place(int Page, int X, int Y, Room Room);
