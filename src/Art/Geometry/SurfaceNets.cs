using System.Threading.Tasks;

namespace SnowTown.Art.Geometry;

/// <summary>Turns a distance field into an even mesh whose vertices lie exactly on the surface.</summary>
public static class SurfaceNets
{
    public static WorkMesh Build(Field field, Vector3 min, Vector3 max, float cell)
    {
        var nx = (int)MathF.Ceiling((max.X - min.X) / cell) + 1;
        var ny = (int)MathF.Ceiling((max.Y - min.Y) / cell) + 1;
        var nz = (int)MathF.Ceiling((max.Z - min.Z) / cell) + 1;
        var values = new float[nx * ny * nz];
        int Index(int x, int y, int z) => (z * ny + y) * nx + x;
        Vector3 Point(int x, int y, int z) => min + new Vector3(x, y, z) * cell;

        // Blocks far from the surface are filled from one sample.
        const int block = 4;
        var far = block * cell * 1.9f;
        Parallel.For(0, (nz + block - 1) / block, bz =>
        {
            for (var by = 0; by < ny; by += block)
                for (var bx = 0; bx < nx; bx += block)
                {
                    var z0 = bz * block;
                    var centre = field(Point(bx, by, z0) + new Vector3((block - 1) * 0.5f * cell));
                    var skip = MathF.Abs(centre) > far;
                    for (var z = z0; z < Math.Min(z0 + block, nz); z++)
                        for (var y = by; y < Math.Min(by + block, ny); y++)
                            for (var x = bx; x < Math.Min(bx + block, nx); x++)
                                values[Index(x, y, z)] = skip ? centre : field(Point(x, y, z));
                }
        });

        var mesh = new WorkMesh();
        var vertexAt = new int[values.Length];
        Array.Fill(vertexAt, -1);
        Span<float> c = stackalloc float[8];
        for (var z = 0; z < nz - 1; z++)
            for (var y = 0; y < ny - 1; y++)
                for (var x = 0; x < nx - 1; x++)
                {
                    var inside = 0;
                    for (var k = 0; k < 8; k++)
                    {
                        c[k] = values[Index(x + (k & 1), y + (k >> 1 & 1), z + (k >> 2))];
                        if (c[k] < 0)
                            inside++;
                    }
                    if (inside is 0 or 8)
                        continue;
                    Vector3 sum = default;
                    var crossings = 0;
                    for (var a = 0; a < 8; a++)
                        for (var axis = 1; axis <= 4; axis <<= 1)
                        {
                            var b = a | axis;
                            if (b == a || c[a] < 0 == c[b] < 0)
                                continue;
                            var t = c[a] / (c[a] - c[b]);
                            Vector3 pa = new(a & 1, a >> 1 & 1, a >> 2);
                            Vector3 pb = new(b & 1, b >> 1 & 1, b >> 2);
                            sum += Vector3.Lerp(pa, pb, t);
                            crossings++;
                        }
                    vertexAt[Index(x, y, z)] = mesh.Add(new WorkVertex(Point(x, y, z) + sum / crossings * cell, Vector3.UnitY));
                }

        for (var z = 1; z < nz - 1; z++)
            for (var y = 1; y < ny - 1; y++)
                for (var x = 1; x < nx - 1; x++)
                {
                    var here = values[Index(x, y, z)] < 0;
                    void Face(bool there, int a, int b, int d, int e)
                    {
                        if (here == there)
                            return;
                        if (here)
                            AddQuad(mesh, a, b, d, e);
                        else
                            AddQuad(mesh, e, d, b, a);
                    }
                    Face(
                        values[Index(x + 1, y, z)] < 0,
                        vertexAt[Index(x, y - 1, z - 1)],
                        vertexAt[Index(x, y, z - 1)],
                        vertexAt[Index(x, y, z)],
                        vertexAt[Index(x, y - 1, z)]
                    );
                    Face(
                        values[Index(x, y + 1, z)] < 0,
                        vertexAt[Index(x - 1, y, z - 1)],
                        vertexAt[Index(x - 1, y, z)],
                        vertexAt[Index(x, y, z)],
                        vertexAt[Index(x, y, z - 1)]
                    );
                    Face(
                        values[Index(x, y, z + 1)] < 0,
                        vertexAt[Index(x - 1, y - 1, z)],
                        vertexAt[Index(x, y - 1, z)],
                        vertexAt[Index(x, y, z)],
                        vertexAt[Index(x - 1, y, z)]
                    );
                }

        return mesh.Each(v =>
        {
            for (var k = 0; k < 3; k++)
            {
                var n = Sdf.Gradient(field, v.Position, cell * 0.1f);
                v.Position -= n * Math.Clamp(field(v.Position), -cell * 0.5f, cell * 0.5f);
            }
            v.Normal = Sdf.Gradient(field, v.Position, cell * 0.2f);
            return v;
        });
    }

    static void AddQuad(WorkMesh mesh, int a, int b, int c, int d)
    {
        if (a < 0 || b < 0 || c < 0 || d < 0)
            return;
        // Split along the shorter diagonal.
        var ac = Vector3.DistanceSquared(mesh.Vertices[a].Position, mesh.Vertices[c].Position);
        var bd = Vector3.DistanceSquared(mesh.Vertices[b].Position, mesh.Vertices[d].Position);
        if (ac <= bd)
            mesh.Quad(a, b, c, d);
        else
            mesh.Quad(b, c, d, a);
    }
}
