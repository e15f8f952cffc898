/*
 * Stores a tree of model nodes depth first: each node's own values, then its children, which go
 * through the same method. Read follows the same order and types, so both methods must change
 * together.
 */
namespace Kiln;

static class PackedModel
{
    public static void Write(BlobWriter blob, ModelNode node)
    {
        blob.Facts.Write(node.Name);
        blob.Value(node.Position);
        blob.Value(node.Rotation);
        blob.Value(node.Scale);
        // Null is stored as an empty name, and Read turns any empty name back into null.
        blob.Facts.Write(node.Mesh ?? "");
        blob.Facts.Write(node.PuffMaterial ?? "");
        blob.List(node.Materials, blob.Facts.Write);
        blob.Array<Copy>(node.Copies.ToArray());
        blob.Array<Particle>(node.Glows.ToArray());
        blob.Array<Particle>(node.Steam.ToArray());
        blob.List(node.Children, child => Write(blob, child));
    }

    /// <summary>
    /// The name comes first because constructor arguments are evaluated before the initialisers,
    /// which then run in the order written.
    /// </summary>
    public static ModelNode Read(BlobReader blob) => new(blob.Facts.ReadString())
    {
        Position = blob.Value<Vector3>(),
        Rotation = blob.Value<Quaternion>(),
        Scale = blob.Value<Vector3>(),
        Mesh = blob.Facts.ReadString() is { Length: > 0 } mesh ? mesh : null,
        PuffMaterial = blob.Facts.ReadString() is { Length: > 0 } material ? material : null,
        Materials = blob.List(blob.Facts.ReadString),
        Copies = blob.Array<Copy>(),
        Glows = blob.Array<Particle>(),
        Steam = blob.Array<Particle>(),
        Children = [.. blob.List(() => Read(blob))],
    };
}
