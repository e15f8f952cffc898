/*
 * Builds the numbered forest parts of the run. Make lays the ground from one height function and
 * gives the same function to a Border, which then sets the pines, fences and bushes and tells the
 * ground height wherever a hut, woodpile or lantern is put down. The part number shifts the noise,
 * picks the sides of the track and moves things along it, so the parts differ without data of
 * their own. Woodpiles and lanterns are modelled once and placed as copies.
 */
using SnowTown.Art.Places.Houses;
using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Run;

/// <summary>Deep woods: pines close to the track, woodpiles, lanterns, now and then a hut with smoke.</summary>
static class ForestParts
{
    /// <summary>
    /// RunPlaces asks for the numbers 1 to Count; Make leaves the hut out from number 3 on.
    /// </summary>
    public const int Count = 3;

    public static Place Make(int number, Album album)
    {
        var place = new Place($"Run/Forest{number}", album) { Middle = new(0, 4, -50), Reach = 62, GlowStrength = 0.5f };
        Course.Sides sides = (x, z) => 2.4f * Noise.Layers(x * 0.08f + number * 13, z * 0.08f);
        var border = new Border(place, sides, number * 7);
        Course.AddGround(place, sides);
        // Even numbers have the hut on the right, odd ones on the left, and 7 farther on with each
        // number: 1 gives (-15.5, -45), 2 gives (15.5, -52).
        var hut = (X: number % 2 == 0 ? 15.5f : -15.5f, Z: -38f - number * 7);
        // Pines keep 7.5 away from the middle of the hut; part 3 has none, so nothing is held free
        // there.
        border.AddPines(74, Course.HalfTrack + 2.6f, isFree: (x, z) =>
            number == 3 || Vector2.Distance(new(x, z), new(hut.X, hut.Z)) > 7.5f);
        border.AddFences((-1, -12), (1, -58 - number * 4), (-1, -80));
        border.AddBushes(18);
        AddWoodpiles(place, border, number);
        AddLanterns(place, border, number);
        if (number < 3)
            new Chalet(number == 1 ? Cream : Mint.Tint(0.5f), WoodDark, number == 1 ? Coral : Violet, Pink,
                number == 1 ? "hot chocolate" : "goggles", number)
                .Build(place.Add("Hut", hut.X, border.Ground(hut.X, hut.Z) - 0.3f, hut.Z, -MathF.Sign(hut.X) * 42, 0.9f));
        return place;
    }

    static void AddWoodpiles(Place place, Border border, int number)
    {
        var pile = new SolidMesh();
        // Rows of 3, 2 and 1 logs, each centred: the lowest lie at -0.5, 0 and 0.5, the next at
        // -0.25 and 0.25, over the gaps.
        for (var row = 0; row < 3; row++)
            for (var i = 0; i < 3 - row; i++)
                using (pile.Tilted(0, 0.24f + row * 0.4f, (i - (2 - row) / 2f) * 0.5f, 0, 90))
                {
                    pile.With(Wood).Lathe(7, (0.24f, -0.9f), (0.24f, 0.9f));
                    pile.With(WoodLight).Lathe(7, (0, 0.905f), (0.24f, 0.9f));
                    pile.Lathe(7, (0.24f, -0.9f), (0, -0.905f));
                }
        pile.With(Snow, Finish.Snow).Box(0, 1.2f, 0, 1.75f, 0.2f, 0.55f, 0.09f);
        var piles = place.AddCopies("Woodpiles", pile);
        foreach (var (side, z) in new[] { (1f, -22f - number * 5), (-1f, -64f + number * 3) })
            piles.Put(side * 7.6f, border.Ground(side * 7.6f, z) - 0.05f, z, 80 + side * 14, 1.1f);
    }

    /// <summary>A lamp on a crooked stake, warm in the shade of the trees.</summary>
    static void AddLanterns(Place place, Border border, int number)
    {
        var lantern = new SolidMesh().With(WoodDark);
        lantern.Tube([new(0, -0.3f, 0), new(0.05f, 1.6f, 0), new(0.28f, 2.0f, 0), new(0.5f, 1.95f, 0)], 0.07f, 5, 0.05f);
        using (lantern.At(0.5f, 0, 0))
        {
            lantern.With(Lamplight, Finish.Lit).Lathe(6, (0.12f, 1.42f), (0.17f, 1.6f), (0.12f, 1.78f));
            lantern.With(Violet.Shade(0.25f), Finish.Satin).Lathe(6, (0.2f, 1.76f), (0.08f, 1.9f), (0, 1.92f));
            lantern.With(Snow, Finish.Snow).Lathe(6, (0.21f, 1.79f), (0.12f, 1.92f), (0, 1.96f));
        }
        var lanterns = place.AddCopies("Lanterns", lantern);
        for (var i = 0; i < 4; i++)
        {
            var (side, z) = ((i + number) % 2 == 0 ? 1f : -1f, -10f - i * 25);
            var x = side * (Course.HalfTrack + 1.5f);
            // The stake bends towards its own +x, so on the right side it is turned half round to
            // reach over the track.
            lanterns.Put(x, border.Ground(x, z), z, side > 0 ? 180 : 0, 1.25f);
            // The lamp sits 0.5 out and 1.6 up in the model; at scale 1.25 that is about 0.6 and
            // 2, where the glow goes.
            lanterns.Glow(x - side * 0.6f, border.Ground(x, z) + 2, z, 1.1f, Lamplight.Mix(Amber, 0.3f));
        }
    }
}
