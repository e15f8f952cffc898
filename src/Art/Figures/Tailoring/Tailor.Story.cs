/*
 * Makes two things a figure carries: glasses, drawn as thin tubes, and a microphone, turned around
 * an axis. The glasses are laid out mostly in face coordinates, lifted off the skull by On and
 * collected in one mesh that ToHead receives at the end. The microphone is built around a grip
 * point near the right hand and is bound to that hand alone.
 */
using SnowTown.Art.Figures.Faces;
using SnowTown.Art.Geometry;

namespace SnowTown.Art.Figures.Tailoring;

sealed partial class Tailor
{
    public Part Glasses(FigureLook frame)
    {
        var mesh = new WorkMesh();
        foreach (var x in Skeleton.Sides)
        {
            Tube(t => On(new(x * (FaceChart.Eye.X + 0.300f * MathF.Cos(t * MathF.Tau)),
                FaceChart.Eye.Y + 0.005f + 0.262f * MathF.Sin(t * MathF.Tau)), 0.12f), 40, 0.018f);
            // The arm of the glasses bends outwards by 0.045 half way, where the sine is 1, and by
            // nothing at its ends.
            Tube(t => Vector3.Lerp(On(new(x * 0.705f, 0.03f), 0.12f), new(x * 0.915f, -0.03f, -0.06f), t)
                + new Vector3(x * 0.045f * MathF.Sin(t * MathF.PI), 0, 0), 10, 0.016f);
        }
        Tube(t => On(new(-0.10f + 0.20f * t, 0.03f * MathF.Sin(t * MathF.PI)), 0.13f), 8, 0.016f);
        return new("glasses", ToHead(mesh, mirrored: false), frame);

        Vector3 On(Vector2 q, float lift) => head.OnSkull(FaceChart.Direction(q), lift);

        void Tube(Func<float, Vector3> line, int segments, float r)
        {
            var first = mesh.Vertices.Count;
            for (var i = 0; i <= segments; i++)
            {
                var t = i / (float)segments;
                var p = line(t);
                // Looks 0.01 ahead and behind, so line is also asked for values just below 0 and
                // just above 1.
                var along = Vector3.Normalize(line(t + 0.01f) - line(t - 0.01f));
                var u = Vector3.Normalize(Vector3.Cross(along, Vector3.Normalize(p)));
                var w = Vector3.Cross(u, along);
                for (var k = 0; k < 6; k++)
                {
                    var a = k * MathF.Tau / 6;
                    var n = u * MathF.Cos(a) + w * MathF.Sin(a);
                    mesh.Add(new(p + n * r, n));
                    if (i < segments)
                    {
                        // Joins this ring to the next, which is not there yet; first lets several
                        // tubes share the mesh.
                        var (q, z) = (first + i * 6 + k, first + i * 6 + (k + 1) % 6);
                        mesh.Quad(q, q + 6, z + 6, z);
                    }
                }
            }
        }
    }

    /// <summary>A furry ball on a stick, in her right hand.</summary>
    public IEnumerable<Part> Microphone(FigureLook fur, FigureLook stick, FigureLook ring)
    {
        const float side = -1;
        var grip = At("R Hand") + Skeleton.ArmDirection(side) * 0.054f + Skeleton.PalmDirection(side) * 0.017f;
        var up = Vector3.UnitZ;
        var (rod, ball, band) = (new WorkMesh(), new WorkMesh(), new WorkMesh());
        rod.Turn(grip, up, 10, (-0.055f, 0.004f), (-0.053f, 0.0105f), (0.075f, 0.0125f), (0.08f, 0.004f));
        band.Turn(grip, up, 12, (0.066f, 0.011f), (0.067f, 0.0185f), (0.078f, 0.0185f), (0.079f, 0.011f));
        // The ball begins at 0.074 and the stick ends at 0.08, so no gap shows between them.
        ball.Ball(grip + up * 0.108f, 0.034f, 10, 16);
        yield return Held("stick", rod, stick);
        yield return Held("ring", band, ring);
        yield return Held("ball", ball, fur);

        Part Held(string name, WorkMesh mesh, FigureLook look) => new(name, mesh.Each(v =>
        {
            v.BindTo(_bones["Bip001 R Hand"]);
            return v;
        }), look);
    }
}
