/*
 * Builds a chalet, sets two crossed skis on its roof and stands a rack with four more beside it.
 * The large skis are computed as a bent surface, while the rack reuses one flat outline in four
 * colours. Build and AddRack open a mesh scope for each placed piece, so tilts do not add up from
 * one ski to the next.
 */
using SkiaSharp;
using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Houses;

/// <summary>Crossed skis on the roof, a rack beside the door.</summary>
static class SkiShop
{
    static readonly Vector2[] RackSki = [new(-0.17f, 0), new(0.17f, 0), new(0.17f, 2.1f), new(0.1f, 2.32f), new(0, 2.4f),
        new(-0.1f, 2.32f), new(-0.17f, 2.1f)];

    public static void Build(Thing house)
    {
        new Chalet(Sky.Tint(0.5f), WoodDark, Blue, Sky, "skis", 11).Build(house);
        // The side also shifts z by 0.1 each way, so one ski passes in front of the other where
        // they cross.
        foreach (var (side, color) in new[] { (-1f, Rose), (1f, Yellow) })
            using (house.Mesh.Tilted(0, 7.7f, 1.6f + side * 0.1f, 0, side * 34))
                AddSki(house.Mesh, color);
        using (house.Mesh.At(5, 0, 3.2f))
            AddRack(house.Mesh);
    }

    static void AddSki(SolidMesh mesh, SKColor color)
    {
        mesh.With(color, Finish.Shiny).Surface(4, 14, (u, v) =>
        {
            // Stays 0 up to v = 0.86 and grows to 1 at the end. The width then shrinks to 0 along
            // a quarter circle while the tip bends forward by up to 0.3.
            var tip = Math.Max(0, v - 0.86f) / 0.14f;
            var wide = 0.34f * (1 - 0.18f * MathF.Sin(v * MathF.PI)) * MathF.Sqrt(Math.Max(0, 1 - tip * tip))
                * (v < 0.02f ? 0.8f : 1);
            // The eighth of a turn puts the four steps of u on the diagonals, so the signs of
            // cosine and sine pick the corners of a rectangle.
            var (sin, cos) = MathF.SinCos(u * MathF.Tau + MathF.PI / 4);
            return new Vector3(wide * MathF.Sign(cos), (v - 0.5f) * 5.4f, 0.07f * MathF.Sign(sin) + tip * tip * 0.3f);
        }, wrap: true);
        mesh.With(White).Box(0, 0.6f, 0, 0.62f, 0.3f, 0.2f, 0.04f);
    }

    static void AddRack(SolidMesh mesh)
    {
        SKColor[] colors = [Rose, Mint, Yellow, Violet];
        mesh.With(Wood).Box(0, 0, 0, 2.6f, 0.2f, 0.5f, 0.05f);
        mesh.Box(0, 1.3f, 0, 2.6f, 0.14f, 0.16f, 0.05f);
        // Four skis centred at -0.95, -0.33, 0.29 and 0.91 fit the 2.6 wide bars; more colours
        // would need a wider rack or smaller steps.
        for (var i = 0; i < colors.Length; i++)
            using (mesh.Tilted(-0.95f + i * 0.62f, 0.2f, 0.25f, -9))
                mesh.With(colors[i], Finish.Shiny).Extrude(RackSki, 0.09f, 0.03f);
    }
}
