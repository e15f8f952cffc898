using SnowTown.Art.Geometry;

namespace SnowTown.Art.Figures;

/// <summary>A piece of one colour and stuff; several make up a garment.</summary>
/// <param name="Fine">Keeps all its triangles: small pieces whose inner points carry a seam, hair, faces.</param>
sealed record Part(
    string Name, WorkMesh Mesh, FigureLook Look, bool HasOutline = true, bool CastsShadow = true, bool Fine = false);
