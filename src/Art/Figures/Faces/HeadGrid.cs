namespace SnowTown.Art.Figures.Faces;

/// <summary>
/// The net that is laid on the chart: an even grid with rings of quads around eyes and mouth, closed at the back of the
/// head. Order and triangles never depend on the shape, so the difference of two heads is a blend shape.
/// </summary>
sealed class HeadGrid
{
    const float Cell = 0.046f;
    const int Half = 20;

    /// <summary>A hole in the even grid, in cells.</summary>
    readonly record struct Hole(int X, int Y, int Wide, int High)
    {
        public bool Holds(int x, int y) => Math.Abs(x - X) < Wide && Math.Abs(y - Y) < High;
        public bool HoldsCell(int x, int y) => x >= X - Wide && x < X + Wide && y >= Y - High && y < Y + High;
    }

    static readonly Hole LeftEye = new(9, -2, 7, 7), RightEye = LeftEye with { X = -9 }, Mouth = new(0, -13, 6, 4);

    /// <summary>How far out the rings lie, from the edge of the opening (0) to the border of the hole (1).</summary>
    static readonly float[] EyeRings = [0, 0.07f, 0.17f, 0.30f, 0.47f, 0.70f],
        MouthRings = [0, 0.08f, 0.17f, 0.28f, 0.42f, 0.66f];

    /// <summary>Thick upper lids with a real crease above them.</summary>
    static readonly float[] LidLift = [0.024f, 0.025f, 0.006f, 0.012f, 0.007f, 0.001f];

    /// <summary>Closed lids overlap: there the lower one lies below the upper one.</summary>
    static readonly float[] Tucked = [0.030f, 0.026f, 0.014f, 0.004f, 0, 0];

    readonly FaceShape _shape;
    readonly Dictionary<(int, int), int> _grid = [];

    public readonly List<Vector2> Places = [];
    public readonly List<float> Lifts = [];

    /// <summary>Points that must stay when the net is thinned out: edges of lids and lips.</summary>
    public readonly List<bool> Fixed = [];
    public readonly List<int> Indices = [];

    public HeadGrid(FaceShape shape)
    {
        _shape = shape;
        AddSquare();
        var eye = FaceChart.Eye + new Vector2(shape.EyeApart, shape.EyeHigh);
        AddRings(LeftEye, eye, EyeRings, (s, a) => FaceOutlines.EyeEdge(s, a));
        AddRings(RightEye, eye with { X = -eye.X }, EyeRings, (s, a) =>
            FaceOutlines.EyeEdge(s, MathF.PI - a, false) * new Vector2(-1, 1));
        AddRings(Mouth, FaceChart.Mouth, MouthRings, (s, a) => FaceOutlines.MouthEdge(s, a));
        AddBack();
    }

    int Add(Vector2 place, float lift, bool isFixed = false)
    {
        Places.Add(place);
        Lifts.Add(lift);
        Fixed.Add(isFixed);
        return Places.Count - 1;
    }

    void Quad(int a, int b, int c, int d) => Indices.AddRange([a, b, c, a, c, d]);

    void AddSquare()
    {
        Hole[] holes = [LeftEye, RightEye, Mouth];
        for (var y = -Half; y <= Half; y++)
            for (var x = -Half; x <= Half; x++)
                if (!holes.Any(h => h.Holds(x, y)))
                {
                    var q = new Vector2(x, y) * Cell;
                    // the chin follows an opening mouth
                    var jaw = MathF.Exp(-MathF.Pow((q.Y + 0.86f) / 0.14f, 2) - q.X * q.X / 0.10f);
                    _grid[(x, y)] = Add(q - new Vector2(0, 0.045f * _shape.Open * jaw), 0);
                }
        for (var y = -Half; y < Half; y++)
            for (var x = -Half; x < Half; x++)
                if (!holes.Any(h => h.HoldsCell(x, y)))
                    Quad(_grid[(x, y)], _grid[(x + 1, y)], _grid[(x + 1, y + 1)], _grid[(x, y + 1)]);
    }

    /// <summary>From the edge of an opening out to the border of its hole, and a rim folded inwards.</summary>
    void AddRings(Hole hole, Vector2 middle, float[] steps, Func<FaceShape, float, Vector2> edge)
    {
        const float rimDepth = 0.060f;
        var isMouth = hole == Mouth;
        // pressed up, the lower lid lies over the eye
        var closed = FaceOutlines.Closed(_shape, left: hole == LeftEye) * (1 - 0.65f * _shape.Squeeze);
        var spokes = Border(hole.Wide, hole.High).Select(border =>
        {
            var outer = _grid[(hole.X + border.X, hole.Y + border.Y)];
            var kept = isMouth ? 5 : border.Y >= 0 ? 6 : 2;
            var angle = MathF.Atan2(border.Y / (float)hole.High, border.X / (float)hole.Wide);
            var now = middle + edge(_shape, angle);
            var rest = middle + edge(new(), angle);
            var spoke = new List<int>();
            for (var r = 0; r < steps.Length; r++)
            {
                var place = isMouth ? Vector2.Lerp(now, Places[outer], steps[r])
                    : Follow(rest, now, Places[outer], middle, steps[r]);
                spoke.Add(Add(place, isMouth ? 0 : Lid(angle, r, closed), r < kept));
            }
            var lip = isMouth ? 0 : Lid(angle, 0, closed);
            var rim = Add(now, lip - rimDepth * 0.35f, true);
            var inner = Add(now, lip - rimDepth, true);
            return (int[])[inner, rim, .. spoke, outer];
        }).ToArray();
        for (var i = 0; i < spokes.Length; i++)
        {
            int[] here = spokes[i], next = spokes[(i + 1) % spokes.Length];
            for (var r = 2; r + 1 < here.Length; r++)
                Quad(here[r], here[r + 1], next[r + 1], next[r]);
            Quad(here[1], here[2], next[2], next[1]);
            Quad(here[0], here[1], next[1], next[0]);
        }
    }

    static float Lid(float angle, int ring, float closed)
    {
        var upper = Math.Clamp(0.5f + 1.6f * MathF.Sin(angle), 0, 1);
        return LidLift[ring] * (0.45f + 0.55f * upper) - Tucked[ring] * closed * (1 - upper);
    }

    /// <summary>
    /// Skin follows a moving edge by its distance from it, so that lines painted around the eye stay parallel to the lid.
    /// </summary>
    static Vector2 Follow(Vector2 rest, Vector2 now, Vector2 border, Vector2 middle, float t)
    {
        var q = Vector2.Lerp(rest, border, t);
        var away = (q - middle).Length() / (rest - middle).Length() - 1;
        return q + (now - rest) * Math.Clamp(MathF.Min(1 - away / 0.45f, (1 - t) * 1.8f), 0, 1);
    }

    /// <summary>From the face square round to the back of the head; half as many columns after the first ring.</summary>
    void AddBack()
    {
        const int rings = 8;
        var square = Border(Half, Half);
        var count = square.Count / 2;
        int[] before = [.. square.Select(b => _grid[b])];
        for (var r = 1; r < rings; r++)
        {
            int[] ring = [.. Enumerable.Range(0, count).Select(i =>
            {
                var from = new Vector2(square[i * 2].X, square[i * 2].Y) * Cell;
                return Add(Vector2.Lerp(from, Vector2.Normalize(from) * MathF.PI, r / (float)rings), 0);
            })];
            for (var i = 0; i < count; i++)
            {
                var next = ring[(i + 1) % count];
                if (r > 1)
                    Quad(before[i], ring[i], next, before[(i + 1) % count]);
                else
                {
                    var a = before[i * 2];
                    var b = before[i * 2 + 1];
                    var c = before[(i * 2 + 2) % square.Count];
                    Indices.AddRange([a, ring[i], b, b, ring[i], next, b, next, c]);
                }
            }
            before = ring;
        }
        var pole = Add(new(0, MathF.PI), 0);
        for (var i = 0; i < count; i++)
            Indices.AddRange([before[i], pole, before[(i + 1) % count]]);
    }

    /// <summary>Grid points around a rectangle, counter-clockwise from the middle of the right side.</summary>
    static List<(int X, int Y)> Border(int w, int h)
    {
        var list = new List<(int, int)>();
        for (var y = 0; y < h; y++)
            list.Add((w, y));
        for (var x = w; x > -w; x--)
            list.Add((x, h));
        for (var y = h; y > -h; y--)
            list.Add((-w, y));
        for (var x = -w; x < w; x++)
            list.Add((x, -h));
        for (var y = -h; y < 0; y++)
            list.Add((w, y));
        return list;
    }
}
