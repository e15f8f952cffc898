/*
 * Makes the eight toppings, each a model with a single part, and a photo of each. Write and Photos
 * both number them by their place in All, so the names agree as long as both count from 1. The
 * shapes stand round the origin and several reach a little below y = 0, so that they sit in the
 * porridge when OatmealDish places them at its surface height.
 */
using SkiaSharp;
using SnowTown.Art.Places.Food.Basics;
using SnowTown.Art.Places.Modelling;
using SnowTown.Look.Light;
using static SnowTown.Art.Places.Food.Basics.Kitchen;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Food.Oatmeal;

/// <summary>What a child puts on the porridge. Each sits in it a little, and grows along y.</summary>
static class Toppings
{
    static readonly SKColor Raspberry = new(0xFFE8355C), Blueberry = new(0xFF3D4AA0), Strawberry = new(0xFFE8283C),
        Almond = new(0xFFC98A4E), Kiwi = new(0xFF9BD34A);

    /// <summary>
    /// The order gives the numbers. OatmealDish.Served uses 1 to 4 for its menu photo, so something
    /// new belongs at the end.
    /// </summary>
    static readonly (string Stuff, Action<SolidMesh> Build)[] All =
    [
        (FoodStuff.Berry, AddRaspberry),
        (FoodStuff.Berry, AddBlueberry),
        (FoodStuff.Banana, mesh => mesh.AddBananaSlice(8.4f, 3.6f)),
        (FoodStuff.Berry, AddStrawberry),
        (FoodStuff.Fruit, AddKiwi),
        (FoodStuff.Nut, AddAlmond),
        (FoodStuff.Chocolate, AddHeart),
        (FoodStuff.Fruit, AddStar),
    ];

    public static IEnumerable<FoodPhoto> Photos =>
        Enumerable.Range(1, All.Length)
            .Select(i => new FoodPhoto($"Food/Oatmeal_{i:D3}", new(0, 1.3f, 1), new Serving($"Oatmeal_{i:D3}")));

    public static void Write(PackWriter pack)
    {
        for (var i = 0; i < All.Length; i++)
            DishModel.Write(pack, $"Oatmeal_{i + 1:D3}", "Body", All[i].Stuff, All[i].Build, reach: 14);
    }

    static void AddRaspberry(SolidMesh berry)
    {
        const int beads = 46;
        for (var i = 0; i < beads; i++)
        {
            // Runs from about 0.99 down to -0.34, so the beads cover the top and sides of a ball
            // and leave out its underside. It stays between -1 and 1, which the root below needs.
            var height = 1 - (i + 0.5f) / beads * 1.35f;
            var p = SolidMesh.Around(i * Turns.Golden, 5.2f * MathF.Sqrt(1 - height * height), 6 * height + 3.4f);
            berry.With(Raspberry.Mix(new(0xFFC0203E), (i % 4) / 4f), new Finish(0.7f)).Ball(p.X, p.Y, p.Z, 1.75f, 1, 8);
        }
    }

    /// <summary>With its crown, a little aslant.</summary>
    static void AddBlueberry(SolidMesh berry)
    {
        using var lying = berry.Tilted(0, 3.2f, 0, 26, 10);
        berry.With(Blueberry, new Finish(0.35f)).Paint = p => Blueberry
            .Mix(new(0xFF8C9BE0), 0.6f * Smooth(0.3f, 0.8f, Noise.At(p.X * 0.5f + 90, p.Z * 0.5f + 90)))
            .Mix(new(0xFF232A5C), Smooth(1.9f, 1.2f, MathF.Sqrt(p.X * p.X + p.Z * p.Z)) * Smooth(2, 4, p.Y));
        berry.Surface(30, 22, (u, v) =>
        {
            var (sin, cos) = MathF.SinCos(v * MathF.PI);
            var r = 4.9f * sin;
            // Only the upper half has a crown: a ring near radius 2.2, raised by 0.28 to 1.12 in
            // five points, and a hollow 1.2 deep inside it. The lower half has the same radii, so
            // without the test on cos it would be dented too.
            var crown = cos > 0 ? 0 : 0.7f * Smooth(2.9f, 2.3f, r) * Smooth(1.5f, 2.1f, r)
                * (1 + 0.6f * MathF.Cos(5 * u * MathF.Tau)) - 1.2f * Smooth(2.3f, 1.7f, r);
            return SolidMesh.Around(u * MathF.Tau, r, -4.5f * cos + crown);
        }, wrap: true);
    }

    /// <summary>Half a fruit, the cut side up.</summary>
    static void AddStrawberry(SolidMesh berry)
    {
        berry.With(Strawberry, new Finish(0.6f)).Paint = p =>
        {
            var far = MathF.Sqrt(p.X * p.X + p.Z * p.Z * 0.7f) / 8;
            // The cut face lies at 4.4, so a height below 3.8 means skin. Above that the colour
            // goes from nearly white through pink to red at the edge.
            return p.Y < 3.8f ? Strawberry : new SKColor(0xFFFFF0EA).Mix(new(0xFFFF7A7E), Smooth(0.10f, 0.45f, far))
                .Mix(Strawberry, Smooth(0.66f, 0.92f, far));
        };
        berry.Surface(40, 16, (u, v) =>
        {
            var a = u * MathF.Tau;
            // A bulge round angle 0. IEEERemainder makes angles just below a full turn count as
            // near 0, so both sides of the tip are alike.
            var tip = MathF.Exp(-MathF.Pow(MathF.IEEERemainder(a, MathF.Tau) / 0.5f, 2));
            var r = 8.6f * (0.82f + 0.20f * MathF.Pow(MathF.Abs(MathF.Cos((a - MathF.PI) / 2)), 0.9f)) * (1 + 0.22f * tip);
            var (sin, cos) = MathF.SinCos(MathF.Min(v / 0.4f, 1) * MathF.PI / 2);
            // The first 0.4 of v is the round underside, from -0.3 up to 4.3; the rest is the flat
            // cut, which closes towards the middle at 4.4.
            return SolidMesh.Around(a, v < 0.4f ? r * sin : r * (1 - (v - 0.4f) / 0.6f), v < 0.4f ? 4.3f - 4.6f * cos : 4.4f);
        }, wrap: true);
    }

    static void AddKiwi(SolidMesh slice)
    {
        slice.With(Kiwi, new Finish(0.5f)).Paint = p =>
        {
            var (far, angle) = (MathF.Sqrt(p.X * p.X + p.Z * p.Z) / 8.4f, MathF.Atan2(p.X, p.Z));
            // The cosine is above 0 in twelve places round the slice, and the second factor keeps
            // only a narrow ring at 0.40 of the radius: twelve seeds.
            var seed = MathF.Max(0, MathF.Cos(12 * angle)) * Smooth(0.12f, 0.04f, MathF.Abs(far - 0.40f));
            return new SKColor(0xFFF4F7C8).Mix(Kiwi, Smooth(0.20f, 0.36f, far)).Mix(new(0xFF5FA22E), Smooth(0.75f, 0.98f, far))
                .Mix(new(0xFF2C2A22), Smooth(0.3f, 0.7f, seed));
        };
        // The flat top is split into 20 rings 0.4 apart, so that there are points near the seeds'
        // ring at radius 3.4 and not just an edge and a middle.
        slice.Dish(48, [(7.6f, 0), (8.4f, 1), (8.4f, 2.4f), (8, 3),
            .. Enumerable.Range(1, 20).Select(i => (8f * (1 - i / 20f), 3f))]);
    }

    static void AddAlmond(SolidMesh nut)
    {
        using var lying = nut.Tilted(0, 1.6f, 0, 8, 6);
        nut.With(Almond, new Finish(0.2f)).Paint = p => Almond.Mix(new(0xFF9A5F2E), 0.6f * MathF.Abs(MathF.Sin(p.X * 2.4f)));
        nut.Surface(24, 16, (u, v) =>
        {
            var (sin, cos) = MathF.SinCos(v * MathF.PI);
            var p = SolidMesh.Around(u * MathF.Tau, sin, -cos);
            // A ball stretched to a half length of 7 along z and flattened to 2.3. The factor on x
            // narrows it towards positive z, which makes one end more pointed.
            return new(4.3f * p.X * (1 - 0.35f * p.Z), 2.3f * p.Y, 7 * p.Z);
        }, wrap: true);
    }

    /// <summary>
    /// An SVG path. Its y runs downwards, so the point at 88 is the heart's tip.
    /// </summary>
    const string Heart = "M50 88 C18 64 8 48 8 32 C8 17 19 9 30 9 C40 9 47 15 50 24 C53 15 60 9 70 9 C81 9 92 17 92 32 C92 48 82 64 50 88 Z";

    /// <summary>Cut out of a plate of chocolate, and laid down.</summary>
    static void AddHeart(SolidMesh piece)
    {
        // The quarter turn lays the plate flat and must be in force before Extrude adds it.
        using var lying = piece.Tilted(0, 1.6f, 0, -90);
        piece.With(Chocolate.Tint(0.05f), new Finish(0.6f)).Extrude(Heart, 15, 3.4f, 48, 1.1f);
    }

    /// <summary>A crisp one with soft points.</summary>
    static void AddStar(SolidMesh piece)
    {
        (float Radius, float Height)[] profile =
            [(0.92f, 0), (1, 0.8f), (1, 2.2f), (0.9f, 3.2f), (0.7f, 3.5f), (0.4f, 3.6f), (0, 3.6f)];
        piece.With(Yellow, new Finish(0.6f)).Surface(60, profile.Length - 1, (u, v) =>
        {
            var (radius, height) = profile[(int)MathF.Round(v * (profile.Length - 1))];
            // The cosine is first brought into 0 to 1, because a negative number to the power 1.4
            // is not a number. The radius then runs from 5 between the points to 9 at them.
            var ray = MathF.Pow(0.5f + 0.5f * MathF.Cos(5 * u * MathF.Tau), 1.4f);
            return SolidMesh.Around(u * MathF.Tau, radius * (5 + 4 * ray), height);
        }, wrap: true);
    }
}
