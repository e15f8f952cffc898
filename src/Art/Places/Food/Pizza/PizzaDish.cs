/*
 * Writes what the pizza needs: raw dough with a surface for sauce, cheese in heaps, six baked
 * pieces, one slice in three stages of being eaten, and the brush and pictures for painting.
 * Shapes and colours come from PizzaForm, so raw dough and baked pieces share one rim. PizzaPiece
 * builds the wedges, and PizzaToppings and PizzaTools add their own models to the same pack.
 */
using SkiaSharp;
using SnowTown.Art.Places.Food.Basics;
using SnowTown.Art.Places.Modelling;
using SnowTown.Look.Light;
using static SnowTown.Art.Places.Food.Basics.Kitchen;
using static SnowTown.Art.Places.Food.Pizza.PizzaForm;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Food.Pizza;

/// <summary>Raw dough to spread sauce on, grated cheese that falls in heaps, six baked pieces, and one to eat.</summary>
static class PizzaDish
{
    /// <summary>
    /// Six pieces go with the 60 degrees written out in Write; another number alone would leave a
    /// gap or make pieces overlap.
    /// </summary>
    const int Heaps = 8, Shreds = 52, Pieces = 6;
    const float Painted = 122;   // units that the sauce's picture covers

    /// <summary>
    /// The icon lays twelve toppings on the six pieces, at most 37.5 from the middle, where the
    /// cheese reaches at least 44.5. The second topping is asked for as Pizza_002_1, so it gets its
    /// own case here and in the list below.
    /// </summary>
    public static FoodPhoto[] Photos =>
    [
        new("kitchen_icon_pizza", new(0, 1.1f, 1),
        [
            .. Enumerable.Range(1, Pieces).Select(i => new Serving($"PizzaPiece{i}")),
            .. Enumerable.Range(0, 12).Select(i =>
                (Kind: i % 3, At: SolidMesh.Around(i * Turns.Golden, 11 * MathF.Sqrt(i + 0.6f), 0)))
                .Select(t => new Serving(t.Kind switch { 0 => "Pizza_001", 1 => "Pizza_003", _ => "Pizza_002_1" },
                    t.At with { Y = Top(t.At.X, t.At.Z) }, t.At.X * 9)),
        ]),
        .. Enumerable.Range(1, PizzaToppings.Count)
        .Select(i => new FoodPhoto($"Food/Pizza_{i:D3}", new(0, 1.3f, 1), new Serving(i == 2 ? "Pizza_002_1" : $"Pizza_{i:D3}"))),
    ];

    public static void Write(PackWriter pack)
    {
        WriteRaw(pack);
        WriteCheese(pack);
        for (var i = 0; i < Pieces; i++)
            new PizzaPiece(i * 60, i * 60 + 60).Write(pack, $"PizzaPiece{i + 1}");
        // The same wedge three times, turned towards who looks: whole, then bitten off to about 15
        // and 30 from the middle.
        for (var bites = 0; bites < 3; bites++)
            new PizzaPiece(-30, 30, bites * 15).Write(pack, $"PizzaSlice{bites + 1}");
        PizzaToppings.Write(pack);
        PizzaTools.Write(pack);
        pack.Add("brush/Pizza_brush", Brush());
        pack.Add("texture/pizza/dough", Paint(Raw, Dough, 0.35f));
        pack.Add("texture/pizza/tomato", Paint(Sauce, new(0xFFB02410), 0.6f));
    }

    static void WriteRaw(PackWriter pack)
    {
        var raw = new DishModel("PizzaRaw");
        var crust = raw.Add("Crust", FoodStuff.Crust);
        crust.With(Raw, new Finish(0.12f)).Paint = p => RimColor(p, 0.12f);
        // The same rim as on the baked pieces, pressed to 0.85 of its height and coloured only
        // 0.12 of the way to baked.
        crust.Surface(120, 22, (u, v) => Rim(u * MathF.Tau, v) * new Vector3(1, 0.85f, 1), wrap: true);
        var pasta = raw.Add("Pasta", FoodStuff.Spread);
        pasta.With(White, new Finish(0.4f, 0, 0, 1)).Surface(72, 24, (u, v) =>
        {
            var p = SolidMesh.Around(u * MathF.Tau, 53.5f * v, 0);
            return p with { Y = 5.4f + 0.9f * Noise.At(p.X * 0.2f + 60, p.Z * 0.2f + 60) };
        }, wrap: true, facing: Vector3.UnitY);
        // Lays the picture flat from above, its middle on the pizza's middle. The edge at 53.5
        // comes to 0.5 + 53.5 / 122, about 0.94, so the spread stays within the picture. It needs
        // the points that Surface has just added.
        pasta.MapUv(0, v => new(0.5f + v.Place.X / Painted, 0.5f + v.Place.Z / Painted));
        raw.Write(pack);
    }

    /// <summary>Each heap is a part of its own: they grow one after the other.</summary>
    static void WriteCheese(PackWriter pack)
    {
        var cheese = new DishModel("PizzaCheese");
        // A fixed seed gives the same cheese on each run. One more or one less draw in the loops
        // changes the shreds after it.
        var chance = new Random(5);
        for (var heap = 0; heap < Heaps; heap++)
        {
            var mesh = cheese.Add($"Heap{heap + 1}", FoodStuff.Cheese);
            for (var i = 0; i < Shreds; i++)
            {
                // The angle counts on from heap to heap, so each heap is scattered over the whole
                // pizza. The root keeps the middle from getting too many: a draw of 0.25 lands at
                // 23.5, half of 47.
                var at = SolidMesh.Around((heap * Shreds + i) * Turns.Golden, 47 * MathF.Sqrt(chance.NextSingle()),
                    6.6f + 2.2f * chance.NextSingle());
                var way = SolidMesh.Around(chance.NextSingle() * 7, 3 + 2 * chance.NextSingle(), chance.NextSingle() - 0.5f);
                mesh.With(Melted.Mix(Milk, chance.NextSingle()), new Finish(0.3f))
                    .Tube([at - way, at + new Vector3(0, 0.9f, 0), at + way], 0.85f, 5);
            }
        }
        cheese.Write(pack);
    }

    /// <summary>Covers whole, with a ragged edge.</summary>
    static Texture Brush()
    {
        const int side = 80;
        var brush = new Texture(side, side);
        for (var i = 0; i < side * side; i++)
        {
            var way = new Vector2(i % side + 0.5f, i / side + 0.5f) / (side / 2f) - Vector2.One;
            // The edge lies between 0.76 and 1 of half the side, so the ragged shape fits in the
            // square. Whole multiples of the angle make it close.
            var ragged = 0.88f + 0.08f * MathF.Sin(7 * MathF.Atan2(way.X, way.Y)) + 0.04f
                * MathF.Sin(16 * MathF.Atan2(way.X, way.Y));
            brush.Pixels()[i] = new(255, 255, 255, (byte)(way.Length() < ragged ? 255 : 0));
        }
        return brush;
    }

    static Texture Paint(SKColor ground, SKColor spots, float strength)
    {
        const int side = 512;
        using var picture = new SKBitmap(side, side);
        for (var y = 0; y < side; y++)
            for (var x = 0; x < side; x++)
                picture.SetPixel(x, y, ground.Mix(spots, strength * Smooth(0.45f, 0.8f, Noise.Layers(x * 0.03f, y * 0.03f))));
        return Texture.From(picture, smaller: true);
    }
}
