/*
 * Places the children that count one after the other along one axis and aligns them across it.
 * Items adds up their sizes with the gaps between them; Wanted passes that sum on with the
 * borders, and Arrange takes it from Room to learn what is spare. Both loops must skip the same
 * children, or the line would be aligned by a wrong length.
 */
namespace Kiln;

/// <summary>One after the other, each with its own size: from the left, or from above.</summary>
public class LineLayout : Layout
{
    public bool Vertical { get; set; }
    public float Spacing { get; set; }

    internal override Vector2 Wanted => Borders + Items;

    internal override int Signature => HashCode.Combine(base.Signature, Vertical, Spacing);

    Vector2 Items
    {
        get
        {
            var (all, children) = (Vector2.Zero, Transform.Children);
            for (var i = 0; i < children.Count; i++)
            {
                if (!Counts(children[i].Object))
                    continue;
                var size = SizeOf(children[i].Object);
                all = Vertical ? new(Math.Max(all.X, size.X), all.Y + size.Y + Spacing)
                    : new(all.X + size.X + Spacing, Math.Max(all.Y, size.Y));
            }
            // The loop adds a gap after the last item too: 30 and 50 with Spacing 10 give 100, so
            // 10 comes off. With nothing counted there is none to remove.
            var last = all == default ? 0 : Spacing;
            return Vertical ? all - new Vector2(0, last) : all - new Vector2(last, 0);
        }
    }

    internal override void Arrange()
    {
        var (spare, children) = (Room - Items, Transform.Children);
        // Align.Y counts from below but the places run from above, hence 1 - Align.Y.
        var along = Vertical ? spare.Y * (1 - Align.Y) : spare.X * Align.X;
        for (var i = 0; i < children.Count; i++)
        {
            if (!Counts(children[i].Object))
                continue;
            var size = SizeOf(children[i].Object);
            Put(children[i].Object, Vertical
                ? new((Room.X - size.X) * Align.X, along)
                : new(along, (Room.Y - size.Y) * (1 - Align.Y)), size);
            along += Spacing + (Vertical ? size.Y : size.X);
        }
    }
}
