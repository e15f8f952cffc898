using SkiaSharp;
using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Run;

/// <summary>A deep crack in the ice over all lanes. A bridge of 10 metres reaches just over it.</summary>
sealed class Crevasse(Course.Sides sides, int seed)
{
    const float Middle = -62, Half = 4.8f, Reach = 10.5f, Depth = 14;

    public static bool Takes(float x, float z) => Math.Abs(x) < Reach + 1 && Math.Abs(z - Middle) < Half + 2;

    /// <summary>Ground before and behind it, walls of ice that fade into the dark.</summary>
    public void Build(Place place)
    {
        Course.AddGround(place.Add("Ground", material: Album.Ground).Mesh, sides, _ => 0, x => Edge(x, 1), 20);
        Course.AddGround(place.Add("GroundBeyond", material: Album.Ground).Mesh, sides, x =>
            Edge(x, -1), _ => -Course.Length, 14);
        var mesh = place.Add("Crevasse").Mesh;
        mesh.With(Ice, new Finish(0.7f, 0.25f)).Paint = Colour;
        foreach (var side in new[] { -1f, 1f })
            mesh.Surface(26, 6, (u, v) => Wall(side, Reach * (2 * u - 1), v * v), facing: new(0, 0, -side));
        mesh.With(Deep).Surface(1, 1, (u, v) =>
            new Vector3(Reach * (2 * u - 1), 0.5f - Depth, Middle + Half * (2 * v - 1)), facing: Vector3.UnitY);
    }

    static SKColor Deep => Blue.Mix(Violet, 0.5f).Shade(0.5f);

    /// <summary>Layers of old ice, pale at the edge and dark below: so a child sees from afar that there is no ground.</summary>
    static SKColor Colour(Vector3 p)
    {
        var ice = Sky.Mix(Blue, 0.35f + 0.5f * Noise.At(p.X * 0.25f, p.Y * 1.7f + p.X * 0.3f));
        return ice.Mix(Ice.Tint(0.4f), Math.Clamp(1 + p.Y * 3, 0, 1)).Mix(Deep, Math.Clamp((-p.Y - 0.25f) / 2.6f, 0, 1));
    }

    /// <summary>Where the ground breaks off: on the near side (1) or the far one (-1).</summary>
    float Edge(float x, float side)
    {
        var open = Ease.Smooth.At((Reach - Math.Abs(x)) / 4.5f);
        return Middle + side * (Half - 0.8f * Noise.At(x * 0.8f + seed, side * 7)) * open;
    }

    Vector3 Wall(float side, float x, float down)
    {
        var edge = Edge(x, side);
        var crag = 1.1f * (Noise.At(x * 0.5f + seed, down * 5 + side * 3) - 0.3f) * MathF.Sin(down * MathF.PI);
        return new(x, float.Lerp(Course.Height(sides, x, edge), -Depth, down), edge - side * crag);
    }
}
