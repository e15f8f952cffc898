using SkiaSharp;

namespace SnowTown.Art.Places.Modelling;

/// <summary>Drawn pictures on a mesh. Rectangles come from a <see cref="PictureAtlas"/>.</summary>
sealed partial class SolidMesh
{
    /// <summary>A flat picture that looks towards +z, centred on (x, y).</summary>
    public void Picture(SKRect uv, float x, float y, float z, float width, float height, float glow = 0, float shine = 0)
    {
        With(SKColors.White, new Finish(shine, glow, 0, 1));
        var (l, r, b, t) = (x - width / 2, x + width / 2, y - height / 2, y + height / 2);
        var first = Add(new(l, b, z), Vector3.UnitZ, new(uv.Left, uv.Bottom));
        Add(new(r, b, z), Vector3.UnitZ, new(uv.Right, uv.Bottom));
        Add(new(l, t, z), Vector3.UnitZ, new(uv.Left, uv.Top));
        Add(new(r, t, z), Vector3.UnitZ, new(uv.Right, uv.Top));
        Grid(first, 2, 2);
    }

    /// <summary>A round cut of a picture that looks towards +z.</summary>
    public void RoundPicture(SKRect uv, float x, float y, float z, float radius, Finish finish)
    {
        With(SKColors.White, finish with { Picture = 1 });
        var first = Vertices.Count;
        Surface(20, 1, (u, v) => new Vector3(x + radius * v * MathF.Sin(u * MathF.Tau), y + radius * v * MathF.Cos(u * MathF.Tau),
            z),
            facing: Vector3.UnitZ, withUv: true);
        MapUv(first, v =>
        {
            var (sin, cos) = MathF.SinCos(v.Uv.X * MathF.Tau);
            return new Vector2(uv.MidX + uv.Width * 0.49f * v.Uv.Y * sin, uv.MidY - uv.Height * 0.49f * v.Uv.Y * cos);
        });
    }
}
