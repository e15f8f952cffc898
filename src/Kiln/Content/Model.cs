namespace Kiln;

/// <summary>
/// A tree of named objects with their meshes; the content pack gives it back as an <see cref="ObjectTemplate"/>.
/// </summary>
public sealed class Model : EngineObject
{
    public ModelNode Root { get; set; } = new("");

    /// <summary>Makes the tree's objects below and in the given one, which stands for the root.</summary>
    public void Build(SceneObject root) => Build(root, Root);

    static void Build(SceneObject made, ModelNode node)
    {
        made.Transform.LocalPosition = node.Position;
        made.Transform.LocalRotation = node.Rotation;
        made.Transform.LocalScale = node.Scale;
        if (node.Mesh is { } path)
            AddRenderer(made, node, path);
        AddPuffs(made, "Glow", node.Glows, node.PuffMaterial, glows: true);
        AddPuffs(made, "Steam", node.Steam, node.PuffMaterial, glows: false);
        foreach (var child in node.Children)
            Build(made.Child(child.Name), child);
    }

    static void AddPuffs(SceneObject made, string name, IReadOnlyList<Particle> puffs, string? material, bool glows)
    {
        if (puffs.Count == 0)
            return;
        var particles = made.Child(name)
            .Add<Particles>(p => p.Settings = new ParticleSettings { Glows = glows, Most = puffs.Count });
        if (material != null)
            AddMaterial(particles, material);
        particles.Set([.. puffs]);
    }

    static void AddRenderer(SceneObject made, ModelNode node, string path)
    {
        if (Resources.Get<Mesh>(path) is not { } mesh)
        {
            Log.Error($"No mesh '{path}' for '{node.Name}'");
            return;
        }
        Renderer renderer = mesh.IsFigure
            ? made.Add<SkinnedRenderer>(r => r.Mesh = mesh)
            : made.Add<MeshRenderer>(r => (r.Mesh, r.Copies) = (mesh, node.Copies.Count > 0 ? node.Copies : null));
        foreach (var name in node.Materials)
            AddMaterial(renderer, name);
    }

    /// <summary>Without it the thing is plain, and the place around it still whole.</summary>
    static void AddMaterial(Renderer renderer, string name)
    {
        if (Resources.Get<Material>("Materials/" + name) is { } material)
            renderer.Materials.Add(material);
        else
            Log.Error($"No material '{name}' for '{renderer.Object.Name}'");
    }
}

public sealed record ModelNode(string Name)
{
    public Vector3 Position { get; init; }
    public Quaternion Rotation { get; init; } = Quaternion.Identity;
    public Vector3 Scale { get; init; } = Vector3.One;

    /// <summary>
    /// Path of a mesh in the pack; figure meshes get a <see cref="SkinnedRenderer"/>, others a <see cref="MeshRenderer"/>.
    /// </summary>
    public string? Mesh { get; init; }

    /// <summary>Names of resources under "Materials/"; empty: the default material of the mesh's kind.</summary>
    public IReadOnlyList<string> Materials { get; init; } = [];

    /// <summary>Copies of the mesh, for woods and fences.</summary>
    public IReadOnlyList<Copy> Copies { get; init; } = [];

    /// <summary>Soft discs that always face the camera: those of lamps add light, those of steam cover.</summary>
    public IReadOnlyList<Particle> Glows { get; init; } = [];
    public IReadOnlyList<Particle> Steam { get; init; } = [];

    /// <summary>Under "Materials/"; null: the particles' own.</summary>
    public string? PuffMaterial { get; init; }
    public List<ModelNode> Children { get; init; } = [];
}
