using SkiaSharp;

namespace SnowTown.Art.Places.Modelling;

/// <summary>A soft disc of this radius that always faces the camera: a lamp's glow (adds light) or steam (covers).</summary>
readonly record struct Puff(Vector3 Place, float Size, SKColor Color, bool IsGlow);

/// <summary>A named object of a place with a mesh of its own, so that the game can find, move, tint or hide it.</summary>
sealed class Thing(string name, Matrix4x4 frame, PictureAtlas pictures)
{
    public string Name => name;
    public Matrix4x4 Frame => frame;
    public SolidMesh Mesh { get; init; } = new();
    public PictureAtlas Pictures => pictures;
    public List<Puff> Puffs { get; } = [];

    /// <summary>Where the mesh stands many times; empty: once.</summary>
    public List<(Matrix4x4 Place, SKColor Tint)> Copies { get; } = [];

    /// <summary>Which material of the place it wears.</summary>
    public string Material { get; init; } = Album.Pictures;

    /// <summary>It keeps no light away, neither the sun's nor the sky's.</summary>
    public bool LetsLightThrough => Material is Album.Shell or Album.Glass;

    public void Put(float x, float y, float z, float turn = 0, float scale = 1, float stretch = 1, SKColor? tint = null) =>
        Copies.Add((Matrix4x4.CreateScale(scale, scale * stretch, scale) * Matrix4x4.CreateRotationY(turn * MathF.PI / 180) *
            Matrix4x4.CreateTranslation(x, y, z), tint ?? SKColors.White));

    public void Glow(float x, float y, float z, float size, SKColor color, float strength = 0.5f) =>
        Puffs.Add(new Puff(Vector3.Transform(new Vector3(x, y, z), Mesh.Place), size, color.WithAlpha((byte)(255 * strength)),
            true));
}
