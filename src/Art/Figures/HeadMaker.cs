/*
 * Turns face parameters into meshes with blend shapes for the head, eyes, lashes, brows, eye lines
 * and mouth interior. For the head, LayOut places vertices on a flat chart, FullHead pushes them
 * out onto the head form, and ThinHead keeps the subset chosen by Topology and adds the ears. The
 * public part methods hand a builder to Shaped, which runs it for the basic face and for each
 * change, caches the differences, then scales a result to the body and binds it to the bone. This
 * relies on a builder giving the same vertices in the same order for any shape.
 */
using System.Threading.Tasks;
using System.Collections.Concurrent;
using SnowTown.Art.Geometry;

namespace SnowTown.Art.Figures;

/// <summary>
/// Builds head, eyes, lashes, brows and eye lines with all their blend shapes. The head is one grid laid on the
/// <see cref="FaceChart"/> with rings of quads around the eyes and the mouth, pushed out onto a <see cref="HeadForm"/>.
/// </summary>
sealed class HeadMaker(FaceShape shape, BodyShape body, int bone)
{
    // The even grid and the holes cut into it, in cells.
    const float Cell = 0.046f;
    /// <summary>
    /// Points run from -20 to 20 on both axes, so the square reaches 20 * 0.046 = 0.92 on the
    /// chart.
    /// </summary>
    const int Half = 20;
    /// <summary>
    /// X and Y are the middle, Wide and High are half extents. The eye hole spans columns 2 to 16
    /// and rows -9 to 5, the mouth hole columns -6 to 6 and rows -17 to -9, so they touch along row
    /// -9 without overlapping. Keep it so when changing them: Rings looks up the border points in
    /// the grid, and a point inside another hole is not there.
    /// </summary>
    static readonly (int X, int Y, int Wide, int High) EyeHole = (9, -2, 7, 7),
        MouthHole = (0, -13, 6, 4);
    /// <summary>
    /// EyeRings holds how far a ring lies on the way from the lid edge (0) to the border of the
    /// hole (1). EyeLift is the height of the same ring and must have as many entries, because Lid
    /// indexes it by ring number.
    /// </summary>
    static readonly float[] EyeRings = [0, 0.07f, 0.17f, 0.30f, 0.47f, 0.70f],
        EyeLift = [0.024f, 0.025f, 0.006f, 0.012f, 0.007f, 0.001f];
    /// <summary>
    /// The border itself, at 1, is not listed, because the existing grid vertices serve as the last
    /// ring.
    /// </summary>
    static readonly float[] MouthRings = [0, 0.08f, 0.17f, 0.28f, 0.42f, 0.66f];
    const float MouthHalf = 0.158f;

    /// <summary>
    /// Serves Skull and OnSkull; the mesh builders create a form of their own for the shape at
    /// hand.
    /// </summary>
    readonly HeadForm _form = new(shape);

    public Vector3 Centre => body.HeadCentre;
    public float Size => body.HeadSize;

    /// <summary>Distance to the head without nose; point in head units.</summary>
    public float Skull(Vector3 p) => _form.Skull(p);

    /// <summary>Point of the smooth head in head units.</summary>
    public Vector3 OnSkull(Vector3 direction, float lift) => _form.OnSkull(direction, lift);

    // ---------------------------------------------------------------- outlines on the chart

    /// <summary>Lid edge relative to the middle of the eye, for a left eye; 0 = outer corner, half pi = top.</summary>
    public static Vector2 EyeEdge(in FaceShape s, float angle, bool left = true)
    {
        // Roundness acts as the exponent 1 / EyeRoundness on the sine. A value of 2 takes the
        // root, so a sine of 0.5 becomes 0.71 and the lid is fuller towards the corners.
        float c = MathF.Cos(angle),
            n = MathF.Sin(angle),
            power = 1 / s.EyeRoundness;
        float arc = MathF.Pow(MathF.Abs(n), power);
        float x = s.EyeWidth * (c + (n > 0 ? s.EyeSkew * n * n : 0));
        // The closed height depends on x and not on the angle, so upper and lower points above
        // each other close onto the same curve even where the skew has moved the upper ones. The
        // clamp covers a skew that carries x past the eye's width.
        float across = Math.Clamp(x / s.EyeWidth, -1, 1);
        float lowerArc = MathF.Pow(MathF.Sqrt(MathF.Max(0, 1 - across * across)), power);
        float tilt = s.EyeTilt * c;
        float y = n > 0 ? (s.EyeUpper + 0.035f * s.Wide) * arc : -(s.EyeLower * (1 - 0.40f * s.Squint) + 0.010f * s.Wide) * arc;
        // A wink moves the left eye alone. Taking the larger value instead of the sum keeps a wink
        // during a blink from pushing the lid past its closed place.
        float blink = left ? MathF.Max(s.Blink, s.Wink) : s.Blink;
        // Closed lids overlap, so that they also close eyes of other shapes.
        float closed = -0.55f * s.EyeLower * lowerArc + (n > 0 ? -0.020f : 0.024f) * lowerArc;
        // Blends from the open line at 0 to the closed one at 1. Fully closed, the upper edge lies
        // 0.044 * lowerArc below the lower edge (-0.020 against 0.024).
        return new(x, tilt + y + (closed - y) * blink);
    }

    /// <summary>Lip line relative to the middle of the mouth; sine above 0 = upper lip.</summary>
    public static Vector2 MouthEdge(in FaceShape s, float angle)
    {
        float c = MathF.Cos(angle),
            n = MathF.Sin(angle);
        float x = MouthHalf * s.MouthWidth * (1 + 0.32f * s.Smile - 0.48f * s.Pucker) * c;
        // The last factor is 0.55 at the corners and -0.45 in the middle, so a MouthCurve of 1
        // alone lifts the corners by 0.025 and drops the middle by 0.021. Opening flattens the
        // curve; a full pucker turns it over slightly, with the factor 1 - 1.2 = -0.2.
        float line =
            (s.MouthCurve + 0.75f * s.Smile)
                * (1 - 0.45f * s.Open)
                * (1 - 1.2f * s.Pucker)
                * 0.046f
                * (MathF.Pow(MathF.Abs(c), 1.8f) - 0.45f)
            + 0.018f * s.Open * s.Smile;
        // At Open 1 without pucker the upper lip rises 0.010 and the lower one falls 0.175. The
        // term 1 - c * c is 0 at the corners, which keeps the lips joined there.
        float open =
            s.Open
            * (n > 0 ? 0.010f + 0.31f * s.Pucker : -0.175f + 0.02f * s.Pucker)
            * MathF.Pow(MathF.Max(0, 1 - c * c), 0.5f + 0.6f * s.Pucker);
        return new(x, line + open);
    }

    /// <summary>
    /// At, Lift and Fixed run in parallel with one entry per vertex; Fixed marks those that the
    /// simplifier is asked to keep. Indices holds three entries per triangle.
    /// </summary>
    sealed class Layout
    {
        public readonly List<Vector2> At = [];
        public readonly List<float> Lift = [];
        public readonly List<bool> Fixed = [];
        public readonly List<int> Indices = [];

        /// <summary>
        /// The order of these calls is the vertex order of the head, which blend shapes compare
        /// index by index. A call that depends on a shape value would break them.
        /// </summary>
        public int Add(Vector2 q, float lift, bool keep = false)
        {
            At.Add(q);
            Lift.Add(lift);
            Fixed.Add(keep);
            return At.Count - 1;
        }

        /// <summary>
        /// Expects the corners counter-clockwise on the chart and splits along the diagonal from a
        /// to c.
        /// </summary>
        public void Quad(int a, int b, int c, int d) => Indices.AddRange([a, b, c, a, c, d]);
    }

    /// <summary>Chart position of every vertex for one shape. Order and triangles never depend on the shape.</summary>
    static Layout LayOut(FaceShape s)
    {
        FaceShape neutral = new();
        var l = new Layout();
        // Maps a grid point to its vertex index; points strictly inside a hole have no entry.
        var grid = new Dictionary<(int, int), int>();
        (int X, int Y, int Wide, int High)[] holes = [EyeHole, EyeHole with { X = -EyeHole.X }, MouthHole];
        // The comparisons are strict, so the border points of a hole stay in the grid, where the
        // rings need them.
        for (int y = -Half; y <= Half; y++)
            for (int x = -Half; x <= Half; x++)
                if (!holes.Any(h => Math.Abs(x - h.X) < h.Wide && Math.Abs(y - h.Y) < h.High))
                {
                    var q = new Vector2(x, y) * Cell;
                    float jaw = MathF.Exp(-MathF.Pow((q.Y + 0.86f) / 0.14f, 2) - q.X * q.X / 0.10f); // the chin follows an opening mouth
                    grid[(x, y)] = l.Add(q - new Vector2(0, 0.045f * s.Open * jaw), 0);
                }
        // A cell is named by its lower left point, so the test includes the left and bottom border
        // but not the right and top. For the mouth, columns -6 to 5 are left out, which are the 12
        // cells between points -6 and 6.
        for (int y = -Half; y < Half; y++)
            for (int x = -Half; x < Half; x++)
                if (!holes.Any(h => x >= h.X - h.Wide && x < h.X + h.Wide && y >= h.Y - h.High && y < h.Y + h.High))
                    l.Quad(grid[(x, y)], grid[(x + 1, y)], grid[(x + 1, y + 1)], grid[(x, y + 1)]);

        // Rings around a hole: from the opening's edge out to the border of the hole, then a rim folded inwards.
        void Rings(
            (int X, int Y, int Wide, int High) hole,
            float[] steps,
            Vector2 middle,
            Func<FaceShape, float, Vector2> edge,
            Func<float, int, float> lift,
            float rimDepth,
            int keep
        )
        {
            // A ring has as many vertices as the border, 56 for an eye and 40 for the mouth, so
            // vertex i of one ring always faces vertex i of the next.
            var border = Border(hole.Wide, hole.High);
            int n = border.Count;
            var rings = new int[steps.Length + 1][];
            for (int r = 0; r <= steps.Length; r++)
                rings[r] = new int[n];
            int[] rim1 = new int[n],
                rim2 = new int[n];
            for (int i = 0; i < n; i++)
            {
                var (bx, by) = border[i];
                int outerVertex = grid[(hole.X + bx, hole.Y + by)];
                // Dividing by the half extents puts the corners of any rectangle at 45 degrees:
                // the mouth's corner (6, 4) gives the angle of (1, 1). The points thus spread over
                // the whole opening.
                float angle = MathF.Atan2(by / (float)hole.High, bx / (float)hole.Wide);
                Vector2 inner = middle + edge(s, angle),
                    rest = middle + edge(neutral, angle);
                // Mouth rings blend straight from the edge to the border, while eye rings go
                // through Follow. Fixed are the first five mouth rings, all six above and beside
                // the eye, but just the two innermost below it, where the simplifier gets more
                // freedom.
                for (int r = 0; r < steps.Length; r++)
                    rings[r][i] = l.Add(
                        hole.Y == MouthHole.Y
                            ? Vector2.Lerp(inner, l.At[outerVertex], steps[r])
                            : Follow(rest, inner, l.At[outerVertex], middle, steps[r]),
                        lift(angle, r),
                        r < (by >= 0 || hole.Y == MouthHole.Y ? keep : 2)
                    );
                // Using the grid's own vertices as the last ring joins the rings to the grid
                // without a seam.
                rings[^1][i] = outerVertex;
                float lip = lift(angle, 0);
                // Both rims sit exactly at the edge and differ in height alone; for the mouth they
                // sink to -0.021 and -0.060. The opening thus gets a visible thickness instead of
                // a paper edge.
                rim1[i] = l.Add(inner, lip - rimDepth * 0.35f, true);
                rim2[i] = l.Add(inner, lip - rimDepth, true);
            }
            // The remainder joins the last point to the first and closes the rings.
            for (int i = 0; i < n; i++)
            {
                int j = (i + 1) % n;
                for (int r = 0; r < steps.Length; r++)
                    l.Quad(rings[r][i], rings[r + 1][i], rings[r + 1][j], rings[r][j]);
                l.Quad(rim1[i], rings[0][i], rings[0][j], rim1[j]);
                l.Quad(rim2[i], rim1[i], rim1[j], rim2[j]);
            }
        }
        // Skin follows a moving edge by its distance from it, so that lines painted around the eye stay parallel to the lid.
        static Vector2 Follow(Vector2 rest, Vector2 now, Vector2 border, Vector2 middle, float t)
        {
            var q = Vector2.Lerp(rest, border, t);
            // Measures how far the point lies beyond the resting edge, as a share of the edge's
            // own distance from the middle. The movement fades out at 0.45, and the term in t
            // makes it 0 at the border whatever the distance. With away = 0.18 and t = 0.17 the
            // point makes 1 - 0.4 = 0.6 of the lid's movement.
            float away = (q - middle).Length() / (rest - middle).Length() - 1;
            return q + (now - rest) * Math.Clamp(MathF.Min(1 - away / 0.45f, (1 - t) * 1.8f), 0, 1);
        }
        // Thick upper lids with a real crease above them, thin lower lids.
        float Lid(float angle, int ring) => EyeLift[ring] * (0.45f + 0.55f * Math.Clamp(0.5f + 1.6f * MathF.Sin(angle), 0, 1));
        var eye = FaceChart.Eye + new Vector2(s.EyeApart, 0);
        Rings(EyeHole, EyeRings, eye, (f, a) => EyeEdge(f, a), Lid, 0.060f, 6);
        Rings(
            EyeHole with
            {
                X = -EyeHole.X,
            },
            EyeRings,
            eye with
            {
                X = -eye.X,
            },
            (f, a) =>
            {
                // The right eye reads the left outline at the mirrored angle and flips x: at angle
                // pi it gets the outer corner, at negative x. Passing false leaves the wink out.
                var e = EyeEdge(f, MathF.PI - a, false);
                return e with { X = -e.X };
            },
            Lid,
            0.060f,
            6
        );
        Rings(MouthHole, MouthRings, FaceChart.Mouth, (f, a) => MouthEdge(f, a), (_, _) => 0, 0.06f, 5);

        // From the face square round to the back of the head; half as many columns after the first ring.
        var square = Border(Half, Half);
        // The back starts from the grid's own outer edge, so face and back share these 160
        // vertices.
        int[] previous = [.. square.Select(b => grid[b])];
        const int backRings = 8;
        for (int r = 1; r <= backRings; r++)
        {
            bool pole = r == backRings;
            // Border gives 160 points and the back rings use every second one, which makes 80
            // columns.
            int count = square.Count / 2;
            var ring = new int[count];
            // The last ring shrinks to one vertex at distance pi on the chart. The other rings
            // blend from the square towards a circle of that radius.
            int tip = pole ? l.Add(new(0, MathF.PI), 0) : -1;
            for (int i = 0; i < count; i++)
            {
                var from = new Vector2(square[i * 2].X, square[i * 2].Y) * Cell;
                ring[i] = pole ? tip : l.Add(Vector2.Lerp(from, Vector2.Normalize(from) * MathF.PI, r / (float)backRings), 0);
            }
            for (int i = 0; i < count; i++)
            {
                int j = (i + 1) % count;
                // Two edges of the square meet one edge of the first ring, so three triangles fill
                // the gap: one on each square edge and one between them on the ring edge. Later
                // rings have equal counts and take plain quads.
                if (r == 1)
                    l.Indices.AddRange([
                        previous[i * 2],
                        ring[i],
                        previous[i * 2 + 1],
                        previous[i * 2 + 1],
                        ring[i],
                        ring[j],
                        previous[i * 2 + 1],
                        ring[j],
                        previous[(i * 2 + 2) % square.Count],
                    ]);
                else if (pole)
                    l.Indices.AddRange([previous[i], tip, previous[j]]);
                else
                    l.Quad(previous[i], ring[i], ring[j], previous[j]);
            }
            previous = ring;
        }
        return l;
    }

    /// <summary>Grid points around a rectangle, counter-clockwise from the middle of the right side.</summary>
    static List<(int X, int Y)> Border(int w, int h)
    {
        // Each loop leaves out its end point, which the next one adds, so a corner appears once
        // and the list has 4 * (w + h) points. Starting at (w, 0) makes the first point angle 0.
        var list = new List<(int, int)>();
        for (int y = 0; y < h; y++)
            list.Add((w, y));
        for (int x = w; x > -w; x--)
            list.Add((x, h));
        for (int y = h; y > -h; y--)
            list.Add((-w, y));
        for (int x = -w; x < w; x++)
            list.Add((x, -h));
        for (int y = -h; y < 0; y++)
            list.Add((w, y));
        return list;
    }

    // ---------------------------------------------------------------- head

    static readonly Lazy<Layout> Plain = new(() => LayOut(new()));

    /// <summary>The evenly divided head of one shape, in head units.</summary>
    static WorkMesh FullHead(FaceShape s)
    {
        // The neutral layout gives texture coordinates and triangles, the layout of the shape
        // gives positions. The painted face therefore stays on the same vertices when they move.
        var rest = Plain.Value;
        var now = LayOut(s);
        var form = new HeadForm(s);
        static float Bell(float x, float w) => MathF.Exp(-x * x / (w * w));
        var mesh = new WorkMesh();
        for (int i = 0; i < now.At.Count; i++)
            mesh.Add(new(default, Vector3.UnitZ, FaceChart.ToUv(rest.At[i])) { Uv2 = FaceChart.ToEyeUv(rest.At[i]) });
        mesh.Indices.AddRange(rest.Indices);
        // An iteration writes just its own vertex, and the vertices were all added before, so the
        // list does not grow during the loop.
        Parallel.For(0, now.At.Count, i =>
        {
            // The relief of the lips is fixed to the map, so it travels with the mouth.
            var m = rest.At[i] - FaceChart.Mouth;
            // The window is 1 in the middle of the mouth and reaches 0 at 0.158 * 1.06 = 0.167 to
            // either side, so the relief runs out just past the corners.
            float across = m.X / (MouthHalf * 1.06f),
                window = MathF.Max(0, 1 - across * across);
            float dy = m.Y - 0.046f * (across * across - 0.45f);
            // dy is the height above the resting lip line. The lower lip swells around -0.034 and
            // the upper around 0.024, with a narrow groove on the line itself.
            float lips =
                window
                * (
                    0.040f * s.LowerLip * Bell(dy + 0.034f, 0.030f)
                    + 0.026f * s.UpperLip * Bell(dy - 0.024f, 0.022f)
                    - 0.012f * Bell(dy, 0.010f)
                );
            lips += 0.05f * s.Pucker * Bell(m.Length(), 0.11f);
            lips -= 0.014f * window * window * Bell(dy + 0.098f, 0.034f); // hollow below the lower lip
            lips -=
                (0.008f + 0.010f * MathF.Max(0, s.Smile)) * Bell(MathF.Abs(m.X) - 0.185f, 0.045f) * Bell(m.Y - 0.030f, 0.055f); // dimples
            var q = now.At[i];
            q.Y += 0.062f * s.Pucker * Bell(m.Length(), 0.11f); // pursed lips come forward, not down
            // Scales the distance from the lip line by the lip's size. In the middle, with
            // LowerLip 1.5, a point at dy = -0.03 moves down by 0.5 * 0.03 * 0.89 = 0.013. A size
            // of 1 changes nothing.
            if (window > 0)
                q.Y += ((dy < 0 ? s.LowerLip : s.UpperLip) - 1) * dy * window * Bell(dy, 0.09f);
            mesh.Span[i].Position = form.OnFace(q, now.Lift[i] + lips);
        });
        mesh.ComputeNormals();
        for (int i = 0; i < mesh.Vertices.Count; i++) // outside the detailed face square the sculpted surface knows better than the coarse triangles
        {
            // Blends from the mesh normal at 0.70 from the middle to the form's normal at 0.85, so
            // 0.775 gives half of each. It must follow ComputeNormals, which needs all positions.
            float outside = Math.Clamp((MathF.Max(MathF.Abs(rest.At[i].X), MathF.Abs(rest.At[i].Y)) - 0.70f) / 0.15f, 0, 1);
            if (outside <= 0)
                continue;
            ref var v = ref mesh.Span[i];
            v.Normal = Vector3.Normalize(Vector3.Lerp(v.Normal, form.Normal(v.Position), outside));
        }
        return mesh;
    }

    /// <summary>Which vertices and triangles all heads use: the even grid, thinned out where the form does not need it.</summary>
    static readonly Lazy<(int[] Vertices, int[] Triangles)> Topology = new(() =>
    {
        // Chosen once from the neutral head and then used for all shapes. Thinning each shape by
        // itself would give different vertices and leave nothing to compare.
        var keep = Plain.Value.Fixed;
        var head = FullHead(new());
        bool Bare(int v) => HairMaker.OnScalp(head.Vertices[v].Position) < 7; // below hair nobody sees the skull
        // A triangle stays if at least one corner is bare, so the skin reaches past the limit
        // instead of stopping short of it.
        int[] triangles =
        [
            .. Simplifier.Triangles(head, 0.0045f, 0.26f, i => keep[i]).Chunk(3).Where(t => t.Any(Bare)).SelectMany(t => t),
        ];
        // Renumbers the vertices still in use without gaps and in their old order: 0, 4 and 9
        // become 0, 1 and 2.
        int[] used = [.. triangles.Distinct().Order()];
        var place = new Dictionary<int, int>(used.Select((v, i) => KeyValuePair.Create(v, i)));
        return (used, [.. triangles.Select(t => place[t])]);
    });

    static WorkMesh ThinHead(FaceShape s)
    {
        // Builds the whole head of this shape and picks the shared vertices from it. Edge grows
        // below the hairline and is capped: an OnScalp of -5 gives 0.014, anything on the hair
        // side gives 0. The ears take no shape, so they add the same vertices to any head.
        var full = FullHead(s);
        var (vertices, triangles) = Topology.Value;
        var mesh = new WorkMesh();
        foreach (int v in vertices)
            mesh.Add(
                full.Vertices[v] with
                {
                    Edge = Math.Clamp(-0.0028f * HairMaker.OnScalp(full.Vertices[v].Position), 0, 0.024f),
                }
            ); // metres below the hairline
        mesh.Indices.AddRange(triangles);
        return mesh.Append(Ears.Value);
    }

    static readonly Lazy<WorkMesh> Ears = new(() =>
    {
        var ears = new WorkMesh();
        var turn = Quaternion.CreateFromYawPitchRoll(0.45f, 0.10f, -0.10f);
        var place = new Vector3(0.865f, -0.17f, -0.07f);
        float Ear(Vector3 p)
        {
            // Moves the point into the ear's own upright frame, so that the ellipsoids need no
            // rotation.
            p = Vector3.Transform(p - place, Quaternion.Inverse(turn));
            float d = Sdf.Ellipsoid(p, new(0.055f, 0.18f, 0.125f));
            // Carves a smaller ellipsoid, shifted outwards, from the first to form the hollow; the
            // smooth maximum rounds its rim.
            return Sdf.SmoothMax(d, -Sdf.Ellipsoid(p - new Vector3(0.060f, 0.015f, 0.015f), new(0.050f, 0.120f, 0.076f)), 0.035f);
        }
        var ear = SurfaceNets.Build(
            Ear,
            place - new Vector3(0.16f, 0.24f, 0.2f),
            place + new Vector3(0.16f, 0.24f, 0.2f),
            0.036f
        );
        ear = ear.BakeLight(Ear, 0.12f, 1.0f).Simplify(0.010f, 0.3f);
        foreach (float x in new[] { 1f, -1f })
        {
            // The second ear's indices must be shifted past the vertices of the first.
            int start = ears.Vertices.Count;
            var mirror = new Vector3(x, 1, 1);
            foreach (var v in ear.Vertices)
                ears.Add(
                    new WorkVertex(v.Position * mirror, v.Normal * mirror, FaceChart.ToUv(FaceChart.FromDirection(place * mirror)))
                    {
                        Light = v.Light,
                    }
                );
            // Mirroring x reverses the winding, so the second ear swaps two corners to keep its
            // outside facing out.
            for (int i = 0; i < ear.Indices.Count; i += 3)
                ears.Triangle(
                    ear.Indices[i] + start,
                    ear.Indices[i + (x > 0 ? 1 : 2)] + start,
                    ear.Indices[i + (x > 0 ? 2 : 1)] + start
                );
        }
        return ears;
    });

    // ---------------------------------------------------------------- everything with blend shapes

    static readonly ConcurrentDictionary<(string, FaceShape), Lazy<WorkMesh>> Made = [];

    /// <summary>
    /// Makes a part once for the neutral shape and once for every blend shape, and keeps the differences.
    /// All heads share the result; only place and size depend on the body.
    /// </summary>
    WorkMesh Shaped(string part, IEnumerable<(string Name, FaceShape Shape)> shapes, Func<FaceShape, WorkMesh> make)
    {
        // The key holds just the part name and the basic face. Whatever else changes the result
        // must be in the name, as lash length and brow style are, or another variant would get
        // this mesh. Threads that arrive together may each create a Lazy, but they all read the
        // one that was stored.
        var made = Made.GetOrAdd((part, shape), _ => new(() =>
            {
                var neutral = make(shape);
                neutral.Shapes.AddRange(
                    shapes
                        .AsParallel()
                        .AsOrdered()
                        .Select(s =>
                        {
                            // Zip pairs vertices by index and stops silently at the shorter list,
                            // so make has to return the same count and order for this shape as for
                            // the basic one. AsOrdered keeps the blend shapes in the order of the
                            // list.
                            var other = make(Combine(shape, s.Shape));
                            return new WorkShape(
                                s.Name,
                                [.. other.Vertices.Zip(neutral.Vertices, (a, b) => a.Position - b.Position)],
                                [.. other.Vertices.Zip(neutral.Vertices, (a, b) => a.Normal - b.Normal)]
                            );
                        })
                );
                return neutral;
            })).Value;
        // The cached mesh stays in head units; place, size and bone of this body go into a new
        // one.
        var mesh = new WorkMesh();
        mesh.Indices.AddRange(made.Indices);
        foreach (var old in made.Vertices)
        {
            var v = old;
            v.Position = Centre + v.Position * Size;
            v.BindTo(bone);
            mesh.Add(v);
        }
        // Position differences grow with the head but take no centre, since they are offsets. An
        // even scale leaves the normal differences as they are.
        mesh.Shapes.AddRange(made.Shapes.Select(s => s with { Positions = [.. s.Positions.Select(p => p * Size)] }));
        return mesh;
    }

    /// <summary>The same change, made to another basic face (boys).</summary>
    static FaceShape Combine(FaceShape basic, FaceShape change)
    {
        FaceShape n = new();
        if (basic == n)
            return change;
        // The eye values subtract the neutral value so that it is not counted twice: a basic eye
        // wider by 0.02 makes any change wider by 0.02. The plain sums treat values as offsets
        // from 0, the products as factors around 1. Members not listed keep the value of the
        // change.
        return change with
        {
            EyeWidth = change.EyeWidth + basic.EyeWidth - n.EyeWidth,
            EyeUpper = change.EyeUpper + basic.EyeUpper - n.EyeUpper,
            EyeLower = change.EyeLower + basic.EyeLower - n.EyeLower,
            EyeTilt = change.EyeTilt + basic.EyeTilt - n.EyeTilt,
            JawWidth = change.JawWidth + basic.JawWidth,
            ChinWidth = change.ChinWidth + basic.ChinWidth,
            ChinLength = change.ChinLength + basic.ChinLength,
            Cheeks = change.Cheeks + basic.Cheeks,
            NoseSize = change.NoseSize * basic.NoseSize,
            NoseWidth = change.NoseWidth * basic.NoseWidth,
            MouthWidth = change.MouthWidth * basic.MouthWidth,
            UpperLip = change.UpperLip * basic.UpperLip,
            LowerLip = change.LowerLip * basic.LowerLip,
        };
    }

    /// <summary>
    /// Differences are taken of positions and normals alone, so the baked light remains that of the
    /// basic face in all blend shapes.
    /// </summary>
    public WorkMesh Head() => Shaped("head", FaceShapes.Head, s => ThinHead(s).BakeLight(new HeadForm(s).Distance, 0.18f, 0.9f));

    static float Mix(float a, float b, float t) => a + (b - a) * t;

    static Vector2 Mirror(Vector2 q, float x) => q with { X = q.X * x };

    /// <summary>
    /// 1 is the left side, at positive x on the chart and the one that winks. Parts are laid out
    /// for that side and then mirrored.
    /// </summary>
    static readonly float[] Sides = [1, -1];

    /// <summary>Gently domed patches behind the lids; the iris slides on them by texture offset.</summary>
    public WorkMesh Eyes() => Shaped("eyeball", FaceShapes.AroundEyes.Take(6), s =>
        {
            var mesh = new WorkMesh();
            // The neutral form serves all shapes, so a shape moves the patches through EyeApart
            // and EyeWidth alone.
            var form = new HeadForm(new());
            float size = s.EyeWidth / new FaceShape().EyeWidth;
            foreach (float side in Sides)
            {
                const int columns = 22,
                    rings = 4;
                var middle = FaceChart.Eye + new Vector2(s.EyeApart, 0);
                int centre = 0;
                for (int r = 0; r <= rings; r++)
                    for (int i = 0; i < (r == 0 ? 1 : columns); i++)
                    {
                        float a = i * MathF.Tau / columns,
                            t = r / (float)rings;
                        var offset = new Vector2(MathF.Cos(a) * 0.34f, MathF.Sin(a) * 0.30f) * t;
                        var q = Mirror(middle + offset * size, side);
                        // The depth is 0.008 in the middle and about 0.016 at three quarters of
                        // the radius, then drops to 0.066 at the rim, which tucks the edge away
                        // behind the lids. The texture position uses the unscaled offset times the
                        // side, so it ignores the eye's size and runs the same way across both
                        // eyes.
                        int at = mesh.Add(
                            new(
                                form.Behind(q, 0.022f - 0.014f * (1 - t * t) + 0.20f * MathF.Max(0, t - 0.78f)),
                                FaceChart.Direction(q),
                                new(0.5f + offset.X * side / 0.7f, 0.5f + offset.Y / 0.7f)
                            )
                        );
                        if (r == 0)
                        {
                            centre = at;
                            continue;
                        }
                        // Index of this ring's first vertex: the centre, then 22 per ring, so ring
                        // 2 begins at centre + 23. The triangles may name vertices of this ring
                        // that the loop adds a moment later.
                        int ring = centre + 1 + (r - 1) * columns,
                            next = (i + 1) % columns;
                        if (r == 1)
                            mesh.Triangle(centre, ring + i, ring + next);
                        else
                            mesh.Quad(ring - columns + i, ring + i, ring + next, ring - columns + next);
                    }
            }
            return mesh.ComputeNormals();
        });

    /// <summary>Dark inside of the mouth with a row of teeth, seen only when it is open.</summary>
    public WorkMesh MouthInside() => Shaped("mouth", FaceShapes.AroundEyes.Skip(7), s =>
        {
            var mesh = new WorkMesh();
            // A fixed, slightly open form for all shapes; of the shape itself just Pucker moves
            // the patch.
            var form = new HeadForm(new() { Open = 0.3f });
            const int columns = 10,
                rows = 5;
            for (int y = 0; y <= rows; y++)
                for (int x = 0; x <= columns; x++)
                {
                    var t = new Vector2((x / (float)columns - 0.5f) * 1.5f + 0.5f, (y / (float)rows - 0.5f) * 1.3f + 0.5f); // wider than the mouth, to be seen from the side
                    var q =
                        FaceChart.Mouth
                        + new Vector2((t.X - 0.5f) * 0.46f, (0.5f - t.Y) * 0.33f * (1 + s.Pucker) - 0.065f + 0.26f * s.Pucker); // rounded lips hide the teeth
                    mesh.Add(
                        new(form.Behind(q, 0.055f - 0.045f * MathF.Max(0, MathF.Abs(t.X - 0.5f) - 0.4f)), FaceChart.Direction(q), t)
                    );
                    if (x < columns && y < rows)
                    {
                        // Rows are 11 vertices long, one more than the columns, so the first cell
                        // of row 1 is 11, 22, 23, 12. This counts from 0 and needs the mesh to be
                        // empty at the start.
                        int i = y * (columns + 1) + x;
                        mesh.Quad(i, i + columns + 1, i + columns + 2, i + 1);
                    }
                }
            return mesh;
        });

    /// <summary>A band that follows a line on the chart: points to both sides of the line with their lifts.</summary>
    static void Band(
        HeadForm form,
        WorkMesh mesh,
        int count,
        float side,
        Func<float, (Vector2 At, Vector2 Across, float Width, float LiftA, float LiftB)> line,
        float dome = 0
    )
    {
        // Several bands go into one mesh, so the indices start after what is already there.
        int start = mesh.Vertices.Count;
        for (int i = 0; i <= count; i++)
        {
            float t = i / (float)count;
            var (at, across, width, liftA, liftB) = line(t);
            for (int k = 0; k < 3; k++)
            {
                float w = k / 2f;
                // The height runs from one side of the band to the other, and the dome raises the
                // middle vertex. Below a width of 0.02 the dome shrinks in proportion, so thin
                // ends do not stand up as a ridge.
                float lift = liftA + (liftB - liftA) * w + (k == 1 ? dome * MathF.Min(1, width / 0.02f) : 0);
                mesh.Add(new WorkVertex(form.OnFace(Mirror(at + across * width * w, side), lift), Vector3.UnitZ, new(t, w)));
            }
            if (i == count)
                break;
            // The quads reach to the three vertices of the next step, which is why the loop leaves
            // before them at the last one.
            int a = start + i * 3;
            // Mirror reverses the winding on the right side, so the corner order is turned round
            // there.
            for (int k = 0; k < 2; k++)
                if (side > 0)
                    mesh.Quad(a + k, a + k + 3, a + k + 4, a + k + 1);
                else
                    mesh.Quad(a + k, a + k + 1, a + k + 4, a + k + 3);
        }
    }

    /// <param name="length">0 = only the dark line of the lid, as boys have it.</param>
    public WorkMesh Lashes(float length = 1) => Shaped("eyelash" + length, FaceShapes.AroundEyes, s =>
        {
            var mesh = new WorkMesh();
            var form = new HeadForm(new());
            var middle = FaceChart.Eye + new Vector2(s.EyeApart, 0);
            foreach (float side in Sides)
            {
                bool left = side > 0;
                // The line of the lid: thin at the nose, full towards the outer corner, ending in a small wing.
                float full = length > 0 ? 0.056f : 0.034f;
                Band(form, mesh, 20, side, t =>
                {
                    // Runs along the upper lid from the nose corner at pi to near the outer
                    // corner, at 0.03 pi with lashes and 0.10 pi without. The angle stops at t =
                    // 0.95, and the last step forms the wing.
                    float a = MathF.PI * (1.00f - (length > 0 ? 0.97f : 0.90f) * MathF.Min(1, t / 0.95f)),
                        wing = MathF.Max(0, t - 0.95f) / 0.05f;
                    var outward = Vector2.Normalize(new Vector2(MathF.Cos(a) * 0.9f + 0.25f * t, MathF.Sin(a) + 0.15f));
                    float width =
                        (0.006f + (full + 0.012f) * MathF.Pow(t, 0.6f)) * MathF.Min(1, (1 - t) * 6 + 0.05f)
                        + 0.010f * MathF.Min(1, t * 6);
                    // The line starts a little inside the lid edge so that no skin shows between
                    // them. The wing points up by 0.030 on an open eye and down by 0.010 once that
                    // eye is nearly closed; length 0 removes it.
                    return (
                        middle
                            + EyeEdge(s, a, left)
                            - outward * 0.020f * MathF.Min(1, t * 6)
                            + wing
                                * length
                                * new Vector2(0.050f, left && s.Wink + s.Blink > 0.9f || s.Blink > 0.9f ? -0.010f : 0.030f),
                        outward,
                        width,
                        0.030f,
                        0.042f
                    );
                });
                if (length <= 0)
                    continue;
                // Lashes in soft groups, longest at the outer corner.
                foreach (var (a, l) in new[] { (0.06f, 0.080f), (0.32f, 0.098f), (0.62f, 0.074f) })
                    Band(form, mesh, 4, side, t =>
                    {
                        // Lashes turn from up to down as the eye closes: the middle group at 0.32
                        // leans 0.36 when open and -0.41 when closed.
                        float open = 1 - (left ? MathF.Max(s.Blink, s.Wink) : s.Blink),
                            lean = (a * 0.8f + 0.10f) * open - (0.25f + 0.5f * a) * (1 - open);
                        var edge = EyeEdge(s, a, left);
                        var outward = Vector2.Normalize(
                            new Vector2(MathF.Cos(lean) + 0.15f, MathF.Sin(lean) * 0.9f + 0.20f * open)
                        );
                        var bend = new Vector2(-0.10f, 0.65f * open) * t * t * l;
                        var across = new Vector2(-outward.Y, outward.X);
                        float width = 0.046f * MathF.Pow(1 - t, 0.8f) * (0.55f + 0.45f * open) + 0.001f,
                            lift = 0.034f + 0.075f * t - 0.02f * t * t;
                        // Band measures width from one side, so half of it is taken off to centre
                        // the lash on its line. The root sits 0.012 inside the lid edge.
                        return (
                            middle
                                + edge
                                + outward * (l * length * t * (0.7f + 0.3f * open) - 0.012f)
                                + bend
                                - across * width / 2,
                            across,
                            width,
                            lift,
                            lift
                        );
                    });
            }
            return mesh.ComputeNormals();
        });

    /// <summary>Thin line under the eye.</summary>
    public WorkMesh EyeLines() => Shaped("eyeline", FaceShapes.AroundEyes, s =>
        {
            var mesh = new WorkMesh();
            var form = new HeadForm(new());
            var middle = FaceChart.Eye + new Vector2(s.EyeApart, 0);
            foreach (float side in Sides)
                Band(form, mesh, 12, side, t =>
                {
                    // Follows the lower lid from just below the outer corner, past the lowest
                    // point at -pi / 2, to -0.63 pi on the nose side.
                    float a = -MathF.PI * (0.01f + 0.62f * t),
                        hidden = side > 0 ? MathF.Max(s.Blink, s.Wink) : s.Blink;
                    var outward = new Vector2(MathF.Cos(a), MathF.Sin(a));
                    // The line thins from 0.012 to 0.001. A closed eye takes 0.04 off the lift,
                    // from 0.0155 to -0.0245, which sinks the line below the skin instead of
                    // leaving it across the closed lid.
                    return (
                        middle + EyeEdge(s, a, side > 0) - outward * 0.004f,
                        outward,
                        0.011f * MathF.Pow(1 - t, 0.7f) + 0.001f,
                        0.0155f - 0.04f * hidden,
                        0.0175f - 0.04f * hidden
                    );
                });
            return mesh.ComputeNormals();
        });

    /// <param name="style">Thickness, arch, and how straight the brow lies.</param>
    public WorkMesh Brows(BrowStyle style) => Shaped("eyebrow" + style, FaceShapes.AroundEyes, s =>
        {
            var mesh = new WorkMesh();
            var form = new HeadForm(new());
            foreach (float side in Sides)
                Band(
                    form,
                    mesh,
                    12,
                    side,
                    t =>
                    {
                        // t runs from the inner end at -0.17 to the outer end at 0.25 from the
                        // eye's middle. inner is 1 at the nose and fades to 0, so BrowInner moves
                        // mainly that end.
                        float x = -0.170f + 0.42f * t,
                            inner = MathF.Pow(1 - t, 1.5f);
                        // The arch is 0 at the inner end, full at t = 0.6 and 0.56 of that at the
                        // outer end.
                        float arch = style.Arch * 0.060f * (1 - MathF.Pow((t - 0.60f) / 0.60f, 2));
                        // Tilt turns the brow around t = 0.45. A lowered brow sinks further at the
                        // nose: Brow -1 gives -0.105 at the inner end and -0.055 at the outer one,
                        // which makes it frown.
                        float y =
                            0.262f
                            + style.Height
                            + arch
                            + (style.Tilt - 0.040f) * (t - 0.45f)
                            + 0.055f * s.Brow
                            + 0.075f * s.BrowInner * inner
                            - (s.Brow < 0 ? 0.05f * -s.Brow * inner : 0)
                            - 0.015f * s.Blink;
                        // The sine covers slightly less than a half turn, so the ends become
                        // narrow but keep some width; the last factor makes the inner part thicker
                        // than the outer.
                        float width =
                            0.050f
                            * style.Thick
                            * MathF.Pow(MathF.Sin(MathF.PI * (0.016f + 0.974f * t)), 0.55f)
                            * (1.18f - 0.60f * t);
                        var across = Vector2.Normalize(new Vector2(0.10f + 0.35f * (t - 0.4f), 1));
                        return (
                            FaceChart.Eye + new Vector2(x, y) - across * width / 2,
                            across,
                            width,
                            0.003f + 0.014f * MathF.Max(0, -s.Brow),
                            0.003f + 0.014f * MathF.Max(0, -s.Brow)
                        );
                    },
                    0.016f
                );
            return mesh.ComputeNormals();
        });
}

/// <summary>Form of the brows.</summary>
/// <param name="Tilt">Above 0 the outer end rises (bold), below 0 the inner end does (gentle).</param>
readonly record struct BrowStyle(float Thick = 1, float Arch = 1, float Height = 0, float Tilt = 0);
