using static SnowTown.Art.Geometry.Sdf;

namespace SnowTown.Art.Figures.Hair;

// Locks: strips of uneven width that follow a flow exactly.
sealed partial class HairMaker
{
    /// <summary>Point at an even fraction of the length of a smooth curve through the given points.</summary>
    static Vector3 Along(IReadOnlyList<Vector3> path, float t)
    {
        const int fine = 24;
        Vector3 Spline(float u)
        {
            var f = u * (path.Count - 1);
            var i = Math.Clamp((int)f, 0, path.Count - 2);
            f -= i;
            var a = path[Math.Max(i - 1, 0)];
            var b = path[i];
            var c = path[i + 1];
            var d = path[Math.Min(i + 2, path.Count - 1)];
            return 0.5f * (2 * b + (c - a) * f + (2 * a - 5 * b + 4 * c - d) * f * f + (3 * b - a - 3 * c + d) * f * f * f);
        }
        Span<float> length = stackalloc float[fine + 1];
        var last = path[0];
        for (var i = 1; i <= fine; i++)
        {
            var p = Spline(i / (float)fine);
            length[i] = length[i - 1] + Vector3.Distance(p, last);
            last = p;
        }
        var want = length[fine] * t;
        var k = 0;
        while (k < fine - 1 && length[k + 1] < want)
            k++;
        return Spline((k + (want - length[k]) / MathF.Max(1e-6f, length[k + 1] - length[k])) / fine);
    }

    /// <param name="Relief">Thickness of the locks.</param>
    /// <param name="Part">From where on (0 to 1) the locks part into tips.</param>
    /// <param name="Tip">Width left at the very end.</param>
    /// <param name="Root">Thickness at the root: thin where hair comes out of the skin.</param>
    /// <param name="Narrow">Width at the root.</param>
    /// <param name="Uneven">How much the locks differ in width and length.</param>
    /// <param name="Combed">Lies flat on her head, up to the knot at its end, and doesn't swing.</param>
    readonly record struct Cut(
        float Relief = 0.085f, float Part = 0.55f, float Tip = 0.05f, float Root = 0.15f, float Narrow = 1, float Uneven = 1,
        int Rows = 12, float Light = 1, float Shade = 0, float Lift = 0, bool Thin = false,
        bool Combed = false);

    /// <summary>
    /// Rows lie close together where the line bends and where tips grow narrow, so that the outline stays round.
    /// </summary>
    static float[] Steps(Func<float, Vector3> line, int rows, float part)
    {
        const int fine = 48;
        var sum = new float[fine + 1];
        for (var i = 0; i < fine; i++)
        {
            var a = line(MathF.Max(0, (i - 0.5f) / fine));
            var b = line((i + 0.5f) / fine);
            var c = line(MathF.Min(1, (i + 1.5f) / fine));
            var x = b - a;
            var y = c - b;
            var turn = MathF.Acos(Math.Clamp(Vector3.Dot(x, y) / MathF.Max(1e-9f, x.Length() * y.Length()), -1, 1));
            sum[i + 1] =
                sum[i]
                + 1.5f * MathF.Min(turn, 0.3f)
                + 0.25f * x.Length()
                + ((i + 0.5f) / fine > part ? 0.5f / fine : 0)
                + 0.1f / fine;
        }
        var steps = new float[rows + 1];
        for (int r = 1, i = 0; r < rows; r++)
        {
            var want = sum[fine] * r / rows;
            while (sum[i + 1] < want)
                i++;
            steps[r] = (i + (want - sum[i]) / (sum[i + 1] - sum[i])) / fine;
        }
        steps[rows] = 1;
        return steps;
    }

    /// <summary>Divides a flow into locks of different width.</summary>
    /// <param name="core">Line inside the hair that it points away from; the head if left out.</param>
    void Locks(Flow flow, int count, Cut cut, Func<Vector3, Vector3>? core = null)
    {
        core ??= p => new(0, MathF.Min(p.Y, 0), -0.05f);
        float[] widths = [.. Enumerable.Range(0, count).Select(i => 1 + Jitter(0.45f) * cut.Uneven)];
        var total = widths.Sum();
        var from = 0f;
        for (var k = 0; k < count; k++)
        {
            var half = widths[k] / total / 2;
            var over = k % 2 * 0.30f; // every second lock lies on its neighbours
            Lock(flow, cut, core, from + half, half, over);
            from += half * 2;
        }
    }

    /// <summary>A rounded strip that follows the flow exactly.</summary>
    /// <param name="middle">Where it lies across the flow, 0 to 1.</param>
    /// <param name="half">Of its width.</param>
    /// <param name="over">How far it stands out, as a share of its thickness.</param>
    void Lock(Flow flow, Cut cut, Func<Vector3, Vector3> core, float middle, float half, float over)
    {
        float[] section = cut.Thin ? [-1, 0, 1] : [-1, -0.62f, 0, 0.62f, 1];
        var columns = section.Length;
        var steps = Steps(t => flow(middle, t), cut.Rows, cut.Part);
        var (first, firstIndex) = (_mesh.Vertices.Count, _mesh.Indices.Count);
        var length = Enumerable.Range(0, 6).Sum(i => Vector3.Distance(flow(middle, i / 6f), flow(middle, (i + 1) / 6f)));
        var tone = MathF.Min(1, length / 2.9f); // only long hair is light at the ends
        var reach = 1 - 0.10f * cut.Uneven * _random.NextSingle();
        var drift = Jitter(0.5f) * half * cut.Uneven;
        var offset = _random.NextSingle() * 10;
        var facing = Vector3.Zero;
        for (var r = 0; r <= cut.Rows; r++)
        {
            var t = steps[r] * reach;
            var part = cut.Part < 1 ? Math.Clamp((t / reach - cut.Part) / (1 - cut.Part), 0, 1) : 0;
            var narrow = Mix(1.12f, cut.Tip, MathF.Pow(part, 1.7f)) * Mix(cut.Narrow, 1, Ease.Smooth.At(t / 0.4f));
            var body = Mix(cut.Root, 1, Ease.Smooth.At(t / 0.45f)) * MathF.Sqrt(MathF.Max(narrow, 0.02f));
            var at = middle + drift * part;
            var line = Math.Clamp(at, 0, 1);
            var tangent = Vector3.Normalize(flow(line, MathF.Min(1, t + 0.02f)) - flow(line, MathF.Max(0, t - 0.02f)));
            for (var c = 0; c < columns; c++)
            {
                var x = section[c];
                var round = MathF.Sqrt(1 - 0.94f * x * x);
                var p = flow(Math.Clamp(at + x * half * narrow, 0, 1), t);
                var outward = p - core(p);
                outward = Vector3.Normalize(outward - tangent * Vector3.Dot(outward, tangent));
                if (r == cut.Rows / 2 && c == columns / 2)
                    facing = outward;
                Add(
                    p + outward * ((round - 0.45f + over) * cut.Relief * body + cut.Lift),
                    new(offset + x * 0.5f, t * tone),
                    cut.Light * Mix(0.50f, 1, round) * Mix(0.30f, 1, Ease.Smooth.At(t * length * 3)) * (1 - cut.Shade * t),
                    tangent,
                    cut.Combed ? Ease.Smooth.At(2 * t - 1) : 1);
                if (r == cut.Rows || c == columns - 1)
                    continue;
                var i = first + r * columns + c;
                _mesh.Quad(i, i + columns, i + columns + 1, i + 1);
            }
        }
        FaceOutwards(firstIndex, first + cut.Rows / 2 * columns + columns / 2 - 1, columns, facing);
        SmoothNormals(first);
    }

    /// <summary>Flows of the other side run the other way round, so their triangles must be turned over.</summary>
    /// <param name="corner">Of a face in the middle of the lock, which should look to <paramref name="facing"/>.</param>
    void FaceOutwards(int firstIndex, int corner, int columns, Vector3 facing)
    {
        var (at, below, beside) = (_mesh.Vertices[corner].Position, _mesh.Vertices[corner + columns].Position,
            _mesh.Vertices[corner + 1].Position);
        if (Vector3.Dot(Vector3.Cross(below - at, beside - at), facing) >= 0)
            return;
        for (var i = firstIndex; i < _mesh.Indices.Count; i += 3)
            (_mesh.Indices[i + 1], _mesh.Indices[i + 2]) = (_mesh.Indices[i + 2], _mesh.Indices[i + 1]);
    }

    /// <summary>One free strand along a few points.</summary>
    void Strand(float width, float relief, int rows, params Vector3[] path)
    {
        Flow flow = (s, t) =>
        {
            var p = Along(path, t);
            var tangent = Vector3.Normalize(Along(path, MathF.Min(1, t + 0.03f)) - Along(path, MathF.Max(0, t - 0.03f)));
            return p
                + Vector3.Normalize(Vector3.Cross(tangent, p - new Vector3(0, MathF.Min(p.Y, 0), -0.05f))) * (s - 0.5f) * width;
        };
        Locks(flow, 1, new(relief, Part: 0.25f, Tip: 0.03f, Root: 0.05f, Narrow: 0.25f, Uneven: 0, Rows: rows));
    }

    /// <summary>Over the skull in a bow that leaves towards <paramref name="by"/> and arrives straight from there.</summary>
    IEnumerable<Vector3> Bow(Vector3 from, Vector3 by, Vector3 to, float liftFrom, float liftTo, int steps = 4, float swell = 0)
    {
        for (var i = 0; i <= steps; i++)
        {
            var t = i / (float)steps;
            yield return head.OnSkull(
                from * (1 - t) * (1 - t) + by * 2 * t * (1 - t) + to * t * t,
                Mix(liftFrom, liftTo, 1 - MathF.Pow(1 - t, 4)) + swell * MathF.Sin(t * MathF.PI));
        }
    }
}
