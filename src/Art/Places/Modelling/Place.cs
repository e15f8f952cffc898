using SkiaSharp;

namespace SnowTown.Art.Places.Modelling;

/// <summary>A scene's surroundings: named things, drawn pictures, marked spots. <see cref="PlaceWriter"/> puts it into the pack.</summary>
sealed class Place(string name, int atlasSide = 1024)
{
    // Its materials. A shell is what closes a room for the eye, but not for light: ceilings and walls behind the camera.
    public const string Pictures = "Pictures", Ground = "Ground", Shell = "Shell", Glass = "Glass";

    /// <summary>Resource path of the model; meshes, materials and textures lie below it.</summary>
    public string Name => name;
    public PictureAtlas Atlas { get; } = new(atlasSide);
    public List<Thing> Things { get; } = [];
    public List<(string Name, Matrix4x4 Place)> Marks { get; } = [];
    public SKBitmap? GroundPicture { get; set; }
    public SKBitmap? SkyPicture { get; set; }

    /// <summary>The shader of everything solid.</summary>
    public string Shader { get; init; } = "Still";

    /// <summary>By day lamps glow less.</summary>
    public float GlowStrength { get; init; } = 1;

    /// <summary>The ball within which things keep sky light from each other.</summary>
    public Vector3 Middle { get; set; }
    public float Reach { get; set; } = 60;

    public int Triangles => Things.Sum(t => t.Mesh.Triangles * Math.Max(1, t.Copies.Count));

    public Thing Add(string thing, float x = 0, float y = 0, float z = 0, float turn = 0, float scale = 1, string material = Pictures) =>
        Keep(new Thing(thing, Frame(x, y, z, turn, scale), Atlas) { Material = material });

    /// <summary>A mesh that stands in many places around this one; put its copies.</summary>
    public Thing AddCopies(string thing, SolidMesh mesh, float x = 0, float y = 0, float z = 0, float turn = 0, float scale = 1) =>
        Keep(new Thing(thing, Frame(x, y, z, turn, scale), Atlas) { Mesh = mesh });

    /// <summary>An empty object for scenes to find: where someone stands, where a camera looks from.</summary>
    public void Mark(string mark, float x, float y, float z, float turn = 0) => Marks.Add((mark, Frame(x, y, z, turn, 1)));

    Thing Keep(Thing thing)
    {
        Things.Add(thing);
        return thing;
    }

    static Matrix4x4 Frame(float x, float y, float z, float turn, float scale) =>
        Matrix4x4.CreateScale(scale) * Matrix4x4.CreateRotationY(turn * MathF.PI / 180) * Matrix4x4.CreateTranslation(x, y, z);
}
