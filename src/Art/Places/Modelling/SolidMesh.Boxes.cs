/*
 * Builds a box with rounded edges from six separate faces. For each face, Box lays a lattice of
 * points on the sharp cube, Corner pulls them onto the rounded surface and Grid joins them into
 * triangles. Grid counts on the points of a face being added row by row, with no others in
 * between.
 */
namespace SnowTown.Art.Places.Modelling;

sealed partial class SolidMesh
{
    /// <summary>
    /// Right x Up gives Normal in each entry; Grid's winding needs that, or the face would look
    /// inwards.
    /// </summary>
    static readonly (Vector3 Normal, Vector3 Right, Vector3 Up)[] Sides =
    [
        (Vector3.UnitX, -Vector3.UnitZ, Vector3.UnitY), (-Vector3.UnitX, Vector3.UnitZ, Vector3.UnitY),
        (Vector3.UnitY, Vector3.UnitX, -Vector3.UnitZ), (-Vector3.UnitY, Vector3.UnitX, Vector3.UnitZ),
        (Vector3.UnitZ, Vector3.UnitX, Vector3.UnitY), (-Vector3.UnitZ, -Vector3.UnitX, Vector3.UnitY),
    ];

    /// <summary>
    /// Box with soft edges; (x, y, z) is the middle of its underside. Cuts divide large faces, so that they can show soft shade.
    /// </summary>
    public void Box(float x, float y, float z, float width, float height, float depth, float round = 0.08f, int cuts = 0)
    {
        var half = new Vector3(width, height, depth) / 2;
        // At most the smallest half side, so that the lower bound of Corner's clamp does not pass
        // the upper one.
        round = Math.Min(round, Math.Min(half.X, Math.Min(half.Y, half.Z)));
        var center = new Vector3(x, y + half.Y, z);
        foreach (var (normal, right, up) in Sides)
        {
            var across = Lines(Size(right));
            var along = Lines(Size(up));
            var first = Vertices.Count;
            foreach (var v in along)
                foreach (var u in across)
                    Corner(center, normal * Size(normal) + right * u + up * v, half, round, normal);
            Grid(first, across.Length, along.Length);
        }

        float Size(Vector3 axis) => Math.Abs(Vector3.Dot(half, axis));

        // With h = 1, round = 0.08 and cuts = 1 this gives -1, -0.92, 0, 0.92, 1. A sharp box
        // ignores cuts.
        float[] Lines(float h) => round <= 0 ? [-h, h] :
            [-h, .. Enumerable.Range(0, cuts + 2).Select(i => -h + round + (2 * h - 2 * round) * i / (cuts + 1)), h];
    }

    void Corner(Vector3 center, Vector3 cube, Vector3 half, float round, Vector3 normal)
    {
        if (round <= 0)
        {
            Add(center + cube, normal);
            return;
        }
        var inner = Vector3.Clamp(cube, new Vector3(round) - half, half - new Vector3(round));
        // Not zero, as a face lies round beyond the inner box. Faces that meet at an edge get the
        // same points and normals there, so no seam shows.
        var bend = Vector3.Normalize(cube - inner);
        Add(center + inner + bend * round, bend);
    }

    void Grid(int first, int columns, int rows)
    {
        for (var r = 0; r + 1 < rows; r++)
            for (var c = 0; c + 1 < columns; c++)
            {
                var a = first + r * columns + c;
                Triangle(a, a + 1, a + columns + 1);
                Triangle(a, a + columns + 1, a + columns);
            }
    }
}
