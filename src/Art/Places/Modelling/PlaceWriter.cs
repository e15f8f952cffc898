/*
 * Turns a modelled place into a tree of nodes with meshes, marks and particles, and adds it to the
 * pack. Write bakes first, because ToMesh stores each vertex's sky light in the alpha of its
 * colour. Meshes are then packed once and nodes point to them by path. Frames, copies, particles
 * and vertices are each mirrored on their own, so whatever new is written with a position needs
 * the same.
 */
using SnowTown.Look;

namespace SnowTown.Art.Places.Modelling;

/// <summary>
/// Bakes sky light and packs a place. Places are modelled right-handed, the engine is left-handed: here x is mirrored, once.
/// </summary>
static class PlaceWriter
{
    /// <summary>
    /// Its own inverse. Set on both sides of a frame it moves x = 5 to -5 and reverses turns, yet
    /// leaves no negative scale behind.
    /// </summary>
    static readonly Matrix4x4 Mirror = Matrix4x4.CreateScale(-1, 1, 1);

    public static void Write(this Place place, PackWriter pack)
    {
        Bake(place);
        var root = new ModelNode(place.Name.Split('/')[^1]);
        var paths = new Dictionary<SolidMesh, string>();
        foreach (var thing in place.Things.Where(t => t.Mesh.Triangles > 0))
        {
            // A mesh shared by several things is packed under the first one's name.
            if (paths.TryAdd(thing.Mesh, $"{place.Name}/{thing.Name}"))
                pack.Add(paths[thing.Mesh], thing.Mesh.ToMesh());
            root.Children.Add(Node(place, thing, paths[thing.Mesh]));
        }
        root.Children.AddRange(place.Marks.Select(mark => Node(place, mark.Name, mark.Place)));
        pack.Add(place.Name, new Model { Root = root });
    }

    static void Bake(Place place)
    {
        // Copies cast their shade on single things too, though they receive none from around them.
        var casters = place.Things.Where(t => !t.LetsLightThrough).SelectMany(Corners).ToArray();
        // Glass gets no baked light, and things with copies are baked apart, once for each mesh.
        var single = place.Things.Where(t => t.Copies.Count == 0 && t.Material != Album.Glass).Select(t => (t.Mesh, t.Frame))
            .ToList();
        SkyLight.Bake(single, casters, place.Middle, place.Reach);
        foreach (var mesh in place.Things.Where(t => t.Copies.Count > 0).Select(t => t.Mesh).Distinct())
            BakeAlone(mesh);
    }

    /// <summary>Copies share their vertices, so each knows only its own shade.</summary>
    static void BakeAlone(SolidMesh mesh) =>
        SkyLight.Bake([(mesh, Matrix4x4.Identity)], [.. mesh.Indices.Select(i => mesh.Vertices[i].Place)], Vector3.Zero,
            mesh.Vertices.Max(v => v.Place.Length()) * 1.05f);

    /// <summary>
    /// A copy's place counts within its thing: at x = 2 in an unturned, unscaled thing at 10, it
    /// casts from 12.
    /// </summary>
    static IEnumerable<Vector3> Corners(Thing thing) =>
        (thing.Copies.Count > 0 ? thing.Copies.Select(c => c.Place * thing.Frame) : [thing.Frame])
            .SelectMany(at => thing.Mesh.Indices.Select(i => Vector3.Transform(thing.Mesh.Vertices[i].Place, at)));

    static ModelNode Node(Place place, Thing thing, string mesh) => Node(place, thing.Name, thing.Frame) with
    {
        Mesh = mesh,
        Materials = [$"{place.Album.Name}/{thing.Material}"],
        Copies = [.. thing.Copies.Select(c => new Copy(Mirror * c.Place * Mirror, c.Tint.ToColor()))],
        PuffMaterial = place.Album.PuffShader != null ? $"{place.Album.Name}/{Album.Puffs}" : null,
        Glows = Particles(thing, isGlow: true, place.GlowStrength),
        Steam = Particles(thing, isGlow: false, 1),
    };

    static ModelNode Node(Place place, string name, Matrix4x4 frame)
    {
        // The half turn goes round the place's middle, not the thing's: (1, 0, 2) becomes (-1, 0,
        // -2), and (1, 0, -2) once mirrored.
        if (place.LooksAhead)
            frame *= Matrix4x4.CreateRotationY(MathF.PI);
        // Fails for a frame that can't be split into scale, turn and position, such as a sheared
        // one.
        if (!Matrix4x4.Decompose(Mirror * frame * Mirror, out var scale, out var rotation, out var position))
            throw new ArgumentException($"'{name}' stands askew");
        return new ModelNode(name) { Position = position, Rotation = rotation, Scale = scale };
    }

    static Particle[] Particles(Thing thing, bool isGlow, float strength) =>
        [.. thing.Puffs.Where(p => p.IsGlow == isGlow)
            .Select(p => new Particle(Vector3.Transform(p.Place, Mirror), 2 * p.Size, 0, p.Color.Fade(strength).ToColor()))];

    public static Mesh ToMesh(this SolidMesh mesh)
    {
        var vertices = new StillVertex[mesh.Vertices.Count];
        for (var i = 0; i < vertices.Length; i++)
        {
            var v = mesh.Vertices[i];
            // Sky light of 0.5 turns alpha 255 into 127. Only vertices with a picture have their v
            // flipped, since the atlas counts from the top.
            vertices[i] = new StillVertex
            {
                Place = v.Place with { X = -v.Place.X },
                Normal = PackedNormal.Pack(v.Normal with { X = -v.Normal.X }),
                Color = new(v.Color.Red, v.Color.Green, v.Color.Blue, (byte)(v.SkyLight * v.Color.Alpha)),
                Finish = v.Finish.Packed,
                Uv = v.Uv with { Y = v.Finish.Picture > 0 ? 1 - v.Uv.Y : v.Uv.Y },
            };
        }
        // Mirroring turns triangles inside out, so the second and third corners change places: 0,
        // 1, 2 becomes 0, 2, 1.
        var indices = new uint[mesh.Indices.Count];
        for (var i = 0; i < indices.Length; i += 3)
            (indices[i], indices[i + 1], indices[i + 2]) = ((uint)mesh.Indices[i], (uint)mesh.Indices[i + 2],
                (uint)mesh.Indices[i + 1]);
        return new Mesh { Still = vertices, Indices = indices, Bounds = Bounds(vertices) };
    }

    static Box Bounds(StillVertex[] vertices)
    {
        // Starts inside out, so the first vertex sets both corners. The vertices are mirrored
        // already, and so is the box.
        var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var v in vertices)
            (min, max) = (Vector3.Min(min, v.Place), Vector3.Max(max, v.Place));
        return new Box(min, max);
    }
}
