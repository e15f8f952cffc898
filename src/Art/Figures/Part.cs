using SnowTown.Art.Geometry;

namespace SnowTown.Art.Figures;

/// <summary>How much of its form a part may lose when triangles have to be saved.</summary>
enum Detail
{
    Form,

    /// <summary>Small pieces whose inner points carry a seam, hair, faces.</summary>
    Fine,

    /// <summary>Every triangle, because it lies on others: socks on legs.</summary>
    Exact,
}

/// <summary>A piece of one colour and stuff; several make up a garment.</summary>
sealed record Part(
    string Name, WorkMesh Mesh, FigureLook Look, bool HasOutline = true, bool CastsShadow = true, Detail Detail = Detail.Form)
{
    /// <summary>Eyes, brows, buttons: too small for an outline and a shadow.</summary>
    public static Part Small(string name, WorkMesh mesh, FigureLook look) =>
        new(name, mesh, look, HasOutline: false, CastsShadow: false, Detail: Detail.Fine);
}
