/*
 * Stores a mesh as a plain run of values and builds it again from them. Nothing here writes a
 * field name or tag, so Write and Read must name the same values, of the same types, in the same
 * order; a change to one needs its twin in the other.
 */
namespace Kiln;

static class PackedMesh
{
    public static void Write(BlobWriter blob, Mesh mesh)
    {
        blob.Array<StillVertex>(mesh.Still);
        blob.Array<FigureVertex>(mesh.Figure);
        blob.Array<uint>(mesh.Indices);
        blob.Array<FigureLook>(mesh.Looks);
        blob.Value(mesh.Bounds);
        blob.List(mesh.Parts, part =>
        {
            blob.Facts.Write(part.Name);
            blob.Facts.Write(part.FirstIndex);
            blob.Facts.Write(part.IndexCount);
        });
        blob.List(mesh.Skin, bone =>
        {
            blob.Facts.Write(bone.Name);
            blob.Value(bone.ToBone);
        });
        blob.List(mesh.Shapes, shape =>
        {
            blob.Facts.Write(shape.Name);
            blob.Array<int>(shape.Vertices);
            blob.Array<Vector3>(shape.Places);
            blob.Array<Vector3>(shape.Normals);
        });
    }

    /// <summary>
    /// Initialisers run from top to bottom and constructor arguments from left to right, so the
    /// order of these lines is the order of reading. Sorting them would hand each field another's
    /// data.
    /// </summary>
    public static Mesh Read(BlobReader blob) => new()
    {
        Still = blob.Array<StillVertex>(),
        Figure = blob.Array<FigureVertex>(),
        Indices = blob.Array<uint>(),
        Looks = blob.Array<FigureLook>(),
        Bounds = blob.Value<Box>(),
        Parts = blob.List(() => new MeshPart(blob.Facts.ReadString(), blob.Facts.ReadInt32(), blob.Facts.ReadInt32())),
        Skin = blob.List(() => new SkinBone(blob.Facts.ReadString(), blob.Value<Matrix4x4>())),
        Shapes = blob.List(() =>
            new BlendShape(blob.Facts.ReadString(), blob.Array<int>(), blob.Array<Vector3>(), blob.Array<Vector3>())),
    };
}
