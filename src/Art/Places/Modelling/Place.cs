namespace SnowTown.Art.Places.Modelling;

/// <summary>
/// A scene's surroundings: named things, drawn pictures, marked spots. <see cref="PlaceWriter"/> puts it into the pack.
/// </summary>
sealed class Place(string name, Album album)
{
    public Place(string name, int atlasSide = 1024) : this(name, new Album(name, atlasSide)) { }

    /// <summary>Resource path of the model; its meshes lie below it.</summary>
    public string Name => name;
    public Album Album => album;
    public List<Thing> Things { get; } = [];
    public List<(string Name, Matrix4x4 Place)> Marks { get; } = [];

    /// <summary>
    /// For what moves or lies on the ski run: modelled with its front towards the viewer like everything, it is turned round, so
    /// that in the game it looks and runs ahead along +z.
    /// </summary>
    public bool LooksAhead { get; init; }

    /// <summary>By day lamps glow less.</summary>
    public float GlowStrength { get; init; } = 1;

    /// <summary>The ball within which things keep sky light from each other.</summary>
    public Vector3 Middle { get; set; }
    public float Reach { get; set; } = 60;

    public Thing Add(string thing, float x = 0, float y = 0, float z = 0, float turn = 0, float scale = 1,
        string material = Album.Pictures) =>
        Keep(new Thing(thing, Frame(x, y, z, turn, scale), album.Atlas) { Material = material });

    /// <summary>A mesh that stands in many places around this one; put its copies.</summary>
    public Thing AddCopies(string thing, SolidMesh mesh, float x = 0, float y = 0, float z = 0, float turn = 0,
        float scale = 1) =>
        Keep(new Thing(thing, Frame(x, y, z, turn, scale), album.Atlas) { Mesh = mesh });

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
