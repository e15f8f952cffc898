namespace Kiln;

/// <summary>A tree of named objects with their meshes; the content pack gives it back as an <see cref="ObjectTemplate"/>.</summary>
public sealed class Model : EngineObject
{
    public ModelNode Root { get; set; } = new("");
}

public sealed record ModelNode(string Name)
{
    public Vector3 Position { get; init; }
    public Quaternion Rotation { get; init; } = Quaternion.Identity;
    public Vector3 Scale { get; init; } = Vector3.One;

    /// <summary>Path of a mesh in the pack; figure meshes get a <see cref="SkinnedRenderer"/>, others a <see cref="MeshRenderer"/>.</summary>
    public string? Mesh { get; init; }

    /// <summary>Names of resources under "Materials/"; empty: the default material of the mesh's kind.</summary>
    public IReadOnlyList<string> Materials { get; init; } = [];

    /// <summary>Copies of the mesh, for woods and fences.</summary>
    public IReadOnlyList<Copy> Copies { get; init; } = [];
    public List<ModelNode> Children { get; init; } = [];
}
