/*
 * Shares out a square texture in rows, called shelves, stacked from 0 up to _top. Take cuts a box
 * from a free span of a shelf or opens a new shelf, and GiveBack returns the span, joins it with
 * its neighbours and lowers _top when the last shelves are empty. GiveBack needs the box just as
 * Take returned it, because its Y identifies the shelf.
 */
namespace Kiln;

/// <summary>A rectangle of pixels on a page.</summary>
readonly record struct PixelBox(int X, int Y, int Width, int Height);

/// <summary>
/// A large texture shared by many small pictures. They stand on shelves, each as high as its first picture; places given back
/// are used again.
/// </summary>
sealed class AtlasPage(int size)
{
    const int ShelfStep = 8;

    sealed record Shelf(int Y, int Height)
    {
        public List<(int From, int To)> Free { get; } = [];
    }

    readonly List<Shelf> _shelves = [];
    int _top;

    public GpuTexture Texture { get; } = new(size, size);

    public PixelBox? Take(int width, int height)
    {
        if (width > size || height > size)
            return null;
        // A close fit comes first, to waste little height: 30 pixels accept shelves up to 30 + 10
        // + 8 = 48. Any taller shelf is used only when no new one fits.
        return TakeFromShelf(width, height, height + height / 3 + ShelfStep) ?? TakeNewShelf(width, height)
            ?? TakeFromShelf(width, height, size);
    }

    public void GiveBack(PixelBox box)
    {
        // The shelf must still exist, as one with a box taken is never dropped.
        var shelf = _shelves.Find(s => s.Y == box.Y)!;
        var (from, to) = (box.X, box.X + box.Width);
        // Backwards, so that removing doesn't skip a span. With (0, 40) and (100, 2048) free,
        // giving back 40 to 100 leaves the single span (0, 2048).
        for (var i = shelf.Free.Count - 1; i >= 0; i--)
        {
            var free = shelf.Free[i];
            if (free.To != from && free.From != to)
                continue;
            (from, to) = (Math.Min(from, free.From), Math.Max(to, free.To));
            shelf.Free.RemoveAt(i);
        }
        shelf.Free.Add((from, to));
        DropEmptyShelves();
    }

    PixelBox? TakeFromShelf(int width, int height, int highest)
    {
        foreach (var shelf in _shelves)
        {
            if (shelf.Height < height || shelf.Height > highest)
                continue;
            for (var i = 0; i < shelf.Free.Count; i++)
            {
                var (from, to) = shelf.Free[i];
                if (to - from < width)
                    continue;
                if (to - from == width)
                    shelf.Free.RemoveAt(i);
                else
                    shelf.Free[i] = (from + width, to);
                return new PixelBox(from, shelf.Y, width, height);
            }
        }
        return null;
    }

    PixelBox? TakeNewShelf(int width, int height)
    {
        // Rounded up to a multiple of 8, so 30 becomes 32 and later pictures of slightly different
        // height fit too.
        var high = (height + ShelfStep - 1) / ShelfStep * ShelfStep;
        if (_top + high > size)
            return null;
        var shelf = new Shelf(_top, high);
        shelf.Free.Add((width, size));
        _shelves.Add(shelf);
        _top += high;
        return new PixelBox(0, shelf.Y, width, height);
    }

    void DropEmptyShelves()
    {
        // Only the last shelf can go, since those below _top keep their place; an empty one
        // further down waits until all after it are gone.
        while (_shelves.Count > 0 && _shelves[^1].Free is [(0, var to)] && to == size)
        {
            _top = _shelves[^1].Y;
            _shelves.RemoveAt(_shelves.Count - 1);
        }
    }
}
