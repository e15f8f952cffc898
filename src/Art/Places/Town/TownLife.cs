/*
 * Fills the town with walkers, pairs in talk, skaters, lift chairs, flags and street lamps. Add
 * runs once on a place that already holds the ski slope, because chairs and flags take their
 * positions from its frame. Things that stay put share one set of copies; walkers, skaters, chairs
 * and flag cloths get a numbered thing each, with the copy placed relative to it.
 */
using SkiaSharp;
using SnowTown.Art.Places.Houses;
using SnowTown.Art.Places.Modelling;
using SnowTown.Art.Places.Winter;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Town;

/// <summary>People, lamps and the chair lift. Who moves in the game is a thing of its own.</summary>
static class TownLife
{
    /// <summary>
    /// AddChairs has six colours and takes one by the chair's number, so more chairs need more
    /// colours.
    /// </summary>
    const int Walkers = 8, Chairs = 6;

    /// <summary>
    /// The list of clothes must hold at least 8 colours, as the indexes run from 0 to 7.
    /// </summary>
    public static void Add(Place place, SKColor[] clothes)
    {
        AddWalkers(place, clothes);
        AddSkaters(place, clothes);
        AddChairs(place);
        AddFlags(place);
        var lamps = place.AddCopies("Lamps", Roadside.StreetLamp());
        for (var x = -90f; x < 95; x += 12)
        {
            lamps.Put(x, 0, TownStreets.LongStreet(x) + 2.4f);
            lamps.Glow(x, 3.3f, TownStreets.LongStreet(x) + 2.4f, 0.9f, Lamplight, 0.3f);
        }
    }

    /// <summary>They look along the street; those with odd numbers come from the right.</summary>
    static void AddWalkers(Place place, SKColor[] clothes)
    {
        var villager = Villager.Walking();
        for (var i = 0; i < Walkers; i++)
        {
            var x = -84 + i * 23.5f;
            // Even numbers walk half a metre on one side of the street's middle line, odd ones
            // half a metre on the other, so those who meet pass each other.
            place.AddCopies($"Walker{i + 1}", villager, x, 0, TownStreets.LongStreet(x) + (i % 2 - 0.5f), i % 2 == 0 ? 90 : -90)
                .Put(0, 0, 0, 0, 1, 1, clothes[i % 8]);
        }
        // Two by two before the doors, in talk.
        var standing = place.AddCopies("Villagers", villager);
        // Starts at 1 to leave out the long street, where the walkers are.
        for (var i = 1; i < TownStreets.All.Length; i++)
        {
            var (from, to) = (TownStreets.All[i][0], TownStreets.All[i][1]);
            var spot = Vector2.Lerp(from, to, 0.3f + 0.13f * (i % 4));
            // The two never take the same index: 3i and 5i + 1 differ by 2i + 1, which is odd and
            // so no multiple of 8. For i = 1 they are 3 and 6.
            standing.Put(spot.X - 0.62f, 0, spot.Y, 62, 0.95f, 1, clothes[i * 3 % 8]);
            standing.Put(spot.X + 0.62f, 0, spot.Y + 0.2f, -55, 0.9f, 1, clothes[(i * 5 + 1) % 8]);
        }
    }

    /// <summary>Turned about the middle of their ice, they circle.</summary>
    static void AddSkaters(Place place, SKColor[] clothes)
    {
        var skater = Villager.Skating();
        // The centres repeat Pond and Square from TownPlace; change them together. The radius goes
        // into the copy, not the thing, so turning the thing carries the skater round.
        foreach (var (number, x, z, radius) in new[] { (1, -72f, 4f, 5.4f), (2, -72f, 4f, 3.4f), (3, 23f, 27f, 3.9f),
            (4, 23f, 27f, 4.1f) })
            place.AddCopies($"Skater{number}", skater, x, 0.12f, z, number * 130)
                .Put(0, 0, radius, 90, 0.95f, 1, clothes[number * 3 % 8]);
    }

    static void AddChairs(Place place)
    {
        // Single throws unless exactly one thing has this name, so the buildings must be added
        // first and the slope keep its name.
        var slope = place.Things.Single(t => t.Name == "FreeStyleSkiing").Frame;
        SKColor[] colors = [Yellow, Rose, Mint, Sky, Coral, Lilac];
        var chair = new SolidMesh();
        FreeSlope.BuildChair(chair);
        for (var i = 0; i < Chairs; i++)
        {
            var rope = new Vector3(i % 2 == 0 ? -0.8f : 0.8f, 0.1f, 0);
            // The half step keeps chairs off the ends of the lift: the shares run from 0.083 to
            // 0.917. The sideways offset is added before the transform, so it turns and shrinks
            // with the slope.
            var p = Vector3.Transform(Vector3.Lerp(FreeSlope.LiftFoot, FreeSlope.LiftTop, (i + 0.5f) / Chairs) + rope, slope);
            place.AddCopies($"Chair{i + 1}", chair, p.X, p.Y, p.Z).Put(0, 0, 0, 0, 0.85f, 1, colors[i]);
        }
        foreach (var (name, end) in new[] { ("LiftFoot", FreeSlope.LiftFoot), ("LiftTop", FreeSlope.LiftTop) })
        {
            var p = Vector3.Transform(end, slope);
            place.Mark(name, p.X, p.Y, p.Z);
        }
    }

    /// <summary>Along both sides of the slope. The cloths are things of their own, so that they can be raised.</summary>
    static void AddFlags(Place place)
    {
        const float size = 1.5f;
        var slope = place.Things.Single(t => t.Name == "FreeStyleSkiing").Frame;
        SKColor[] colors = [Rose, Yellow, Sky, Coral, Mint, Violet];
        var poles = place.AddCopies("SlopePoles", Roadside.FlagPole());
        var cloth = Roadside.Flag();
        for (var i = 0; i < colors.Length; i++)
        {
            var side = i % 2 == 0 ? -1 : 1;
            // Halving i as a whole number puts two flags at each of three shares, 0.42, 0.62 and
            // 0.82, one on either side.
            var p = Vector3.Transform(FreeSlope.Beside(0.42f + 0.2f * (i / 2), side), slope);
            poles.Put(p.X, p.Y, p.Z, 0, size);
            place.AddCopies($"SlopeFlag{i + 1}", cloth, p.X, p.Y, p.Z).Put(0, 0, 0, side < 0 ? 170 : 10, size, 1, colors[i]);
        }
    }
}
