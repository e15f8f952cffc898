using SkiaSharp;
using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Diner;

/// <summary>A sideboard behind her, with all that is for afterwards: cakes on stands, and a lamp that makes them shine.</summary>
static class CakeBuffet
{
    const string Heart = "M50 86 C20 66 8 50 8 33 C8 18 19 10 30 10 C40 10 47 16 50 24 C53 16 60 10 70 10 C81 10 92 18 92 33 C92 50 80 66 50 86 Z";
    const float Wide = 2.5f, Deep = 0.40f, Top = 0.58f;
    const int Doors = 5;

    static readonly SKColor Paint = Mint.Mix(Sky, 0.35f).Tint(0.45f), Porcelain = Cream.Tint(0.4f);

    public static void Build(Place place, float x, float z)
    {
        var buffet = place.Add("Buffet", x, 0, z);
        AddCupboard(buffet.Mesh);
        AddLamp(buffet, -1.02f);
        using (buffet.Mesh.At(-0.56f, Top, 0.02f))
            AddCake(buffet.Mesh, 0.15f, Pink.Tint(0.35f), Rose, Red);
        using (buffet.Mesh.At(-0.06f, Top, 0))
            AddCupcakes(buffet.Mesh);
        using (buffet.Mesh.At(0.46f, Top, 0.02f))
            AddCake(buffet.Mesh, 0.14f, Chocolate.Tint(0.12f), Cream, Yellow);
    }

    static void AddCupboard(SolidMesh wood)
    {
        wood.With(Paint, Finish.Satin).Box(0, 0.05f, 0, Wide, Top - 0.09f, Deep, 0.03f, 8);
        wood.With(Paint.Shade(0.12f)).Box(0, 0, -0.02f, Wide - 0.1f, 0.06f, Deep - 0.08f, 0.01f);
        wood.With(WoodLight, Finish.Satin).Box(0, Top - 0.045f, 0.01f, Wide + 0.06f, 0.045f, Deep + 0.06f, 0.018f, 8);
        var each = Wide / Doors;
        for (var i = 0; i < Doors; i++)
        {
            var x = (i + 0.5f - Doors / 2f) * each;
            wood.With(Paint.Tint(0.35f), Finish.Satin).Box(x, 0.11f, Deep / 2, each - 0.08f, Top - 0.23f, 0.03f, 0.013f, 2);
            using var carved = wood.At(x, 0.30f, Deep / 2 + 0.02f);
            wood.With(Coral.Mix(Pink, 0.4f).Tint(0.15f), Finish.Satin).Extrude(Heart, 0.15f, 0.02f, round: 0.006f);
        }
    }

    static void AddLamp(Thing buffet, float x)
    {
        using var place = buffet.Mesh.At(x, Top, 0);
        buffet.Mesh.With(Coral, Finish.Shiny)
            .Lathe(28, (0, 0), (0.075f, 0), (0.08f, 0.015f), (0.03f, 0.04f), (0.055f, 0.10f), (0.062f, 0.14f), (0.02f, 0.20f),
            (0.014f, 0.27f), (0, 0.27f));
        buffet.Mesh.With(Lamplight.Tint(0.25f), Finish.Lit)
            .Lathe(32, (0.135f, 0.24f), (0.138f, 0.245f), (0.088f, 0.42f), (0.084f, 0.42f), (0.130f, 0.25f));
        buffet.Glow(0, 0.33f, 0.14f, 0.62f, Lamplight, 0.42f);
    }

    static void AddStand(SolidMesh mesh, float radius, float height) => mesh.With(Porcelain, Finish.Shiny)
        .Lathe(40, (0, 0), (0.07f, 0), (0.072f, 0.01f), (0.02f, 0.03f), (0.018f, height - 0.03f), (0.05f, height - 0.012f),
            (radius, height - 0.006f), (radius + 0.004f, height + 0.006f), (radius - 0.01f, height), (0, height));

    /// <summary>Icing runs down its side; berries lie on top.</summary>
    static void AddCake(SolidMesh mesh, float radius, SKColor body, SKColor icing, SKColor berries)
    {
        const float foot = 0.10f, tall = 0.15f;
        AddStand(mesh, radius + 0.045f, foot);
        using var cake = mesh.At(0, foot, 0);
        mesh.With(body, Finish.Satin)
            .Lathe(40, (0, 0), (radius, 0), (radius, tall * 0.45f), (radius * 0.985f, tall * 0.47f),
            (radius * 0.985f, tall * 0.53f), (radius, tall * 0.55f), (radius, tall), (0, tall));
        mesh.With(icing, Finish.Shiny).Surface(72, 8, (u, v) =>
        {
            var runs = 0.030f + 0.022f * MathF.Sin(u * MathF.Tau * 9) + 0.010f * MathF.Sin(u * MathF.Tau * 4 + 1);
            var down = MathF.Max(0, v - 0.5f) * 2;
            return SolidMesh.Around(u * MathF.Tau, (radius + 0.009f) * MathF.Min(1, v * 2) - 0.004f * down,
                tall + 0.010f * (1 - down) - runs * down);
        }, wrap: true);
        for (var i = 0; i < 8; i++)
        {
            var at = SolidMesh.Around(i * MathF.Tau / 8, radius * 0.72f, tall + 0.022f);
            mesh.With(berries, Finish.Shiny).Ball(at.X, at.Y, at.Z, 0.022f, 1, 10);
        }
    }

    /// <summary>Two plates of them, one above the other.</summary>
    static void AddCupcakes(SolidMesh mesh)
    {
        AddStand(mesh, 0.19f, 0.09f);
        using (mesh.At(0, 0.09f, 0))
            AddStand(mesh, 0.115f, 0.17f);
        SKColor[] creams = [Pink, Cream, Mint.Tint(0.2f), Lilac.Tint(0.2f), Yellow.Tint(0.25f)];
        for (var i = 0; i < 13; i++)
        {
            var (at, up) = i < 8 ? (SolidMesh.Around(i * MathF.Tau / 8, 0.145f, 0), 0.09f)
                : (SolidMesh.Around(i * MathF.Tau / 5, 0.070f, 0), 0.26f);
            using var cupcake = mesh.At(at.X, up, at.Z);
            mesh.With(Coral.Tint(0.25f)).Lathe(14, (0, 0), (0.024f, 0), (0.033f, 0.036f), (0, 0.036f));
            mesh.With(creams[i % creams.Length], Finish.Satin)
                .Lathe(14, (0.034f, 0.034f), (0.037f, 0.044f), (0.030f, 0.054f), (0.029f, 0.060f), (0.016f, 0.074f), (0, 0.088f));
            mesh.With(Red, Finish.Shiny).Ball(0, 0.090f, 0, 0.010f, 1, 8);
        }
    }
}
