/*
 * Builds the hair of a figure as one mesh, from a style and the shape of the head. Make lays a
 * thin cap, then runs the building blocks of the style; most of them describe a Flow and give it
 * to Locks, which cuts it into rounded strips, while braids go through Tube, and buns and clouds
 * through Append. New vertices pass through Add, which turns head units into the figure's space
 * and ties them to bones. The blocks share the growing mesh and one random sequence, so their
 * order affects the result, and each finishes its own stretch at the end of the mesh before the
 * next begins.
 */
using SnowTown.Art.Geometry;

namespace SnowTown.Art.Figures;

enum HairStyle
{
    LongWaves,
    Bob,
    Ponytail,
    Braids,
    SpaceBuns,
    CurlyPuffs,
    Tousled,
    SideSwept,
    /// <summary>
    /// Has no case in Make, so it gets the cap and nothing else.
    /// </summary>
    Hidden,
}

/// <summary>A smooth stream of hair: <c>s</c> runs across it (0 to 1), <c>t</c> from root to tip. Head units.</summary>
delegate Vector3 Flow(float s, float t);

/// <summary>
/// Hair is a few smooth flows, each divided into locks of different width. Neighbours follow the same flow, so they
/// never cross; towards the ends they part into soft tips. A thin cap in the same colour closes the gaps.
/// </summary>
/// <param name="underHat">The form worn under a hat: flat on top, and knots move down to the neck.</param>
sealed class HairMaker(HeadMaker head, Skeleton skeleton, bool underHat = false)
{
    /// <summary>
    /// Grows at its end while a style is built. Blocks note its vertex count before they start, and
    /// work out their indices and their range for smoothing from that number.
    /// </summary>
    readonly WorkMesh _mesh = new();
    /// <summary>
    /// The fixed seed gives the same hair for the same style on each run. One draw more or less in
    /// any block shifts all the draws after it, and so the look of later locks.
    /// </summary>
    readonly Random _random = new(7);

    /// <summary>Ribbons and bands that hold the hair; coloured on their own.</summary>
    public WorkMesh Ties { get; } = new();

    /// <summary>
    /// Returns the mesh it has been filling, not a copy, and fills Ties along the way, so read Ties
    /// afterwards. Use a new instance for each figure: a second call would add to the hair of the
    /// first.
    /// </summary>
    public WorkMesh Make(HairStyle style)
    {
        // Must come first, on an empty mesh: Cap counts the corners of its quads from vertex 0 and
        // smooths from vertex 0.
        Cap(0.030f);
        switch (style)
        {
            case HairStyle.LongWaves:
                // A length below -1.4 gets the long form in Curtains, with 19 rows and a drawn-in
                // middle. With from at 0.10 the loose strand at 0.14 is left out as well, as it
                // would have to lie beyond 0.15; Sweep covers the forehead instead.
                Curtains(-1.95f, wave: 1, curl: 0.04f, locks: 9, from: 0.10f);
                foreach (float side in Sides)
                    Sweep(side, side > 0 ? 3 : 5);
                break;
            case HairStyle.Bob:
                // The negative curl turns the ends in: away from the face, pull comes to 1 - 0.26
                // - 0.06 = 0.68 at the tips, about two thirds of the distance at ear level.
                Curtains(-0.98f, wave: 0.12f, curl: -0.26f, locks: 9, from: 0.10f, root: 0.01f);
                Fringe();
                foreach (float side in Sides)
                    Strand(
                        0.26f,
                        0.075f,
                        10,
                        head.OnSkull(Direction(side * 62, 30), -0.03f),
                        head.OnSkull(Direction(side * 67, 14), 0.085f),
                        head.OnSkull(Direction(side * 67, -10), 0.105f),
                        new(side * 0.80f, -0.62f, 0.42f),
                        new(side * 0.74f, -0.90f, 0.44f)
                    );
                break;
            case HairStyle.Ponytail:
                var tie = underHat ? Direction(180, -28) : Direction(180, 50);
                Pulled(tie, 17);
                // The shorter length under a hat makes up for the lower outward point. The tip
                // hangs 0.85 * 0.50 - 1.05 * 1.75 = -1.41 from the root without a hat, and -1.47
                // with one.
                Tail(tie, underHat ? new(0, -0.25f, -0.35f) : new(0, 0.50f, -0.52f), underHat ? 1.2f : 1.75f);
                foreach (float side in Sides)
                    Sweep(side, side > 0 ? 2 : 4);
                break;
            case HairStyle.Braids:
                foreach (float side in Sides)
                {
                    PulledDown(side);
                    Braid(side);
                }
                Fringe(-14, 18, 0.8f);
                break;
            case HairStyle.SpaceBuns:
                var bun = underHat ? new Vector3(0.60f, -0.62f, -0.62f) : new Vector3(0.64f, 0.92f, -0.14f);
                foreach (float side in Sides)
                {
                    // PulledTo uses only the direction of this point, while Bun takes it as the
                    // real centre. The combed hair thus ends on the skull beneath the bun.
                    PulledTo(bun with { X = bun.X * side }, side);
                    Bun(bun with { X = bun.X * side }, underHat ? 0.25f : 0.36f);
                }
                Fringe();
                Wisps();
                break;
            case HairStyle.CurlyPuffs:
                var puff = underHat ? new Vector3(0.88f, -0.52f, -0.42f) : new Vector3(0.96f, 0.66f, -0.24f);
                foreach (float side in Sides)
                {
                    PulledTo(puff with { X = puff.X * side }, side);
                    Cloud(puff with { X = puff.X * side }, underHat ? 0.36f : 0.50f);
                }
                break;
            case HairStyle.Tousled:
                Tousled();
                break;
            case HairStyle.SideSwept:
                SideSwept();
                break;
        }
        return _mesh;
    }

    /// <summary>
    /// Factor that mirrors an X or an angle. 1 is the character's left, as Direction(90, 0) points
    /// to positive X.
    /// </summary>
    static readonly float[] Sides = [1, -1];

    /// <summary>Direction from the middle of the head: 0 = front, 90 = its left, 180 = back; height 90 = straight up.</summary>
    static Vector3 Direction(float around, float height)
    {
        float a = around * MathF.PI / 180,
            h = height * MathF.PI / 180;
        // Has length 1, with front at positive Z: (0, 0) gives (0, 0, 1) and (180, 0) gives (0, 0,
        // -1). Callers scale or blend it, and OnSkull then sets the distance from the head.
        return new(MathF.Sin(a) * MathF.Cos(h), MathF.Sin(h), MathF.Cos(a) * MathF.Cos(h));
    }

    /// <summary>
    /// Pairs of angle from the front and height, both in degrees. One half of the head is enough
    /// because Hairline folds its angle into 0 to 180: 270 becomes -90, then 90. Cap, Pulled and
    /// the short styles all read this curve, so a change moves their edges together.
    /// </summary>
    static readonly SmoothCurve HairlineCurve = new(
        (0, 33),
        (18, 34),
        (40, 29),
        (57, 15),
        (70, 0),
        (82, -6),
        (92, -2),
        (108, -20),
        (135, -31),
        (180, -35)
    );

    /// <summary>How far (degrees) a direction lies above the hairline.</summary>
    public static float OnScalp(Vector3 d) =>
        MathF.Asin(Math.Clamp(Vector3.Normalize(d).Y, -1, 1)) * 180 / MathF.PI - Hairline(MathF.Atan2(d.X, d.Z) * 180 / MathF.PI);

    /// <summary>Height of the hairline (degrees) for an angle around the head.</summary>
    static float Hairline(float around) => HairlineCurve[MathF.Abs(MathF.IEEERemainder(around, 360))];

    /// <summary>
    /// Evenly spread from -amount to amount, at the price of one draw from the shared sequence,
    /// even if the caller then multiplies the result by 0.
    /// </summary>
    float Jitter(float amount) => (_random.NextSingle() * 2 - 1) * amount;

    /// <summary>
    /// Doesn't clamp: t above 1 carries on beyond b. Where that matters, callers pass t through
    /// Smooth or Clamp first.
    /// </summary>
    static float Mix(float a, float b, float t) => a + (b - a) * t;

    /// <summary>
    /// Eases from 0 to 1 with no slope at either end. The clamp lets callers stretch it freely:
    /// Smooth(t / 0.4f) reaches 1 at t = 0.4 and stays there.
    /// </summary>
    static float Smooth(float t)
    {
        t = Math.Clamp(t, 0, 1);
        return t * t * (3 - 2 * t);
    }

    // ---------------------------------------------------------------- building blocks

    int Add(Vector3 at, Vector2 uv, float light, Vector3 strand = default)
    {
        if (underHat) // pressed flat where a hat sits
        {
            // The pressing is full where HatEdge is -0.14 or less, fades out up to 0.16, and is
            // absent beyond, so the hair shows no step at the brim.
            float above = Math.Clamp((0.16f - GarmentMaker.HatEdge(at)) / 0.3f, 0, 1),
                height = head.Skull(at);
            // Takes away just the height over 0.10, towards the middle of the head. With height
            // 0.25 the point moves by 0.15 at full pressing and by 0.075 at half; lower hair stays
            // as it is.
            if (above > 0 && height > 0.10f)
                at -= Vector3.Normalize(at) * (height - 0.10f) * above;
        }
        // Here the position leaves head units; the tests below go on with at, which is still in
        // them. The upward normal is a start value that SmoothNormals, Append or Ring replaces.
        var v = new WorkVertex(head.Centre + at * head.Size, Vector3.UnitY, uv) { Light = light, Strand = strand };
        int bone = skeleton["Bip001 Head"];
        v.BindTo(bone);
        // How far down the chains a point hangs: 0 at a height of -0.35 and above, 1 at -1.15, and
        // 2 from -1.95 on. Between 0 and 1 the weight passes from the head to the first bones,
        // between 1 and 2 on to the second ones.
        float down = Math.Clamp((-0.35f - at.Y) / 0.8f, 0, 2);
        // Points near the middle axis stay with the head, however low they are.
        if (down > 0 && MathF.Abs(at.X) + MathF.Abs(at.Z) > 0.3f) // loose ends hang on two chains of bones
        {
            string chain = at.X > 0 ? "Hair L" : "Hair R";
            // Share of the side chain against the back chain, from the angle off straight back: 0
            // up to 0.35 radians, 1 from 1.15 on. At the back, where X changes sign, it is 0, so
            // the change from left to right chain makes no jump.
            float side = Smooth((MathF.Atan2(MathF.Abs(at.X), -at.Z) - 0.35f) / 0.8f),
                upper = down <= 1 ? down : 2 - down,
                lower = MathF.Max(0, down - 1);
            // The first slot changes from the head to the lower back bone at down = 1. Its weight
            // is 0 at that point on both sides, so the change can't be seen.
            v.Bones = new(
                down <= 1 ? bone : skeleton["Hair Back1"],
                skeleton[chain],
                skeleton["Hair Back"],
                skeleton[chain + "1"]
            );
            // The four weights add up to 1 in both ranges. At height -1.55 down is 1.5, so upper
            // and lower are 0.5 each; with side at 1 that gives 0, 0.5, 0, 0.5.
            v.Weights = new(down <= 1 ? 1 - down : lower * (1 - side), upper * side, upper * (1 - side), lower * side);
        }
        return _mesh.Add(v);
    }

    /// <summary>Thin cover of the scalp from the crown to the hairline. The fine hairs below its edge are painted by the skin's shader.</summary>
    void Cap(float lift)
    {
        const int columns = 40;
        // Shares of the way from the crown to the hairline. The 1 stands there twice: the last row
        // has the same directions, but lies 0.03 below the skull and tucks the edge in.
        float[] rows = [0, 0.22f, 0.44f, 0.65f, 0.83f, 1, 1];
        for (int r = 0; r < rows.Length; r++)
        for (int c = 0; c < columns; c++)
        {
            // In row 0 the height is 90 for every column, so all 40 vertices meet at the crown.
            // They stay separate because each has its own strand direction.
            float around = c * 360f / columns,
                t = rows[r],
                height = 90 + (Hairline(around) - 90) * t;
            // The cover thins from lift at the crown to 0.016 at the hairline. The last two rows
            // are darker, 0.45 against 0.75. Direction at height - 90 is the tangent that runs
            // down the scalp, which gives the strand direction.
            Add(
                head.OnSkull(
                    Direction(around, height),
                    r == rows.Length - 1 ? -0.03f : 0.016f + (lift - 0.016f) * MathF.Sqrt(1 - t * t)
                ),
                new(c * 9f / columns, 0.05f),
                r < rows.Length - 2 ? 0.75f : 0.45f,
                Direction(around, height - 90)
            );
            if (r == rows.Length - 1)
                continue; // the last row closes the edge
            // The remainder joins column 39 to column 0 and closes the ring. These indices have no
            // offset, which is why the mesh must be empty when Cap starts.
            int a = r * columns + c,
                b = r * columns + (c + 1) % columns;
            _mesh.Quad(a, a + columns, b + columns, b);
        }
        SmoothNormals(0);
    }

    /// <summary>
    /// Smooths everything from the given vertex to the end, so call it right after the piece is
    /// finished. The piece is copied to a mesh of its own, which keeps normals from blending with
    /// hair laid earlier.
    /// </summary>
    void SmoothNormals(int from)
    {
        var part = new WorkMesh();
        part.Vertices.AddRange(_mesh.Vertices.Skip(from));
        // Filters single indices, which keeps triangles whole only because no triangle joins
        // vertices on both sides of from. A block that reuses earlier vertices would break this.
        foreach (int i in _mesh.Indices)
            if (i >= from)
                part.Indices.Add(i - from);
        part.ComputeNormals();
        // Matches vertices by position in the list, so ComputeNormals must leave their order and
        // number alone.
        for (int i = from; i < _mesh.Vertices.Count; i++)
            _mesh.Span[i].Normal = part.Vertices[i - from].Normal;
    }

    /// <summary>Point at an even fraction of the length of a smooth curve through the given points.</summary>
    static Vector3 Along(IReadOnlyList<Vector3> path, float t)
    {
        // The curve is measured as 24 chords, and t is then looked up by length. For points at 0,
        // 1 and 4 on a line, t = 0.5 gives about 2, while an even step through the points would
        // give 1.
        const int fine = 24;
        // Catmull-Rom curve: it passes through the points, and at the ends the outermost point
        // serves as its own neighbour. The path needs two points or more.
        Vector3 Spline(float u)
        {
            float f = u * (path.Count - 1);
            // The clamp keeps u = 1 in the last piece. With four points f is 3, i becomes 2 and
            // the rest 1, which lands on the last point and doesn't read past it.
            int i = Math.Clamp((int)f, 0, path.Count - 2);
            f -= i;
            Vector3 a = path[Math.Max(i - 1, 0)],
                b = path[i],
                c = path[i + 1],
                d = path[Math.Min(i + 2, path.Count - 1)];
            return 0.5f * (2 * b + (c - a) * f + (2 * a - 5 * b + 4 * c - d) * f * f + (3 * b - a - 3 * c + d) * f * f * f);
        }
        Span<float> length = stackalloc float[fine + 1];
        var last = path[0];
        for (int i = 1; i <= fine; i++)
        {
            var p = Spline(i / (float)fine);
            length[i] = length[i - 1] + Vector3.Distance(p, last);
            last = p;
        }
        float want = length[fine] * t;
        int k = 0;
        // Stops at the last chord at the latest, so that k + 1 stays inside the table at t = 1.
        while (k < fine - 1 && length[k + 1] < want)
            k++;
        // Goes on inside the chord in proportion to the missing length. The floor of 1e-6 avoids a
        // division by zero where points coincide.
        return Spline((k + (want - length[k]) / MathF.Max(1e-6f, length[k + 1] - length[k])) / fine);
    }

    /// <param name="Relief">Thickness of the locks.</param>
    /// <param name="Part">From where on (0 to 1) the locks part into tips.</param>
    /// <param name="Tip">Width left at the very end.</param>
    /// <param name="Root">Thickness at the root: thin where hair comes out of the skin.</param>
    /// <param name="Narrow">Width at the root.</param>
    /// <param name="Uneven">How much the locks differ in width and length.</param>
    readonly record struct Cut(
        float Relief = 0.085f,
        float Part = 0.55f,
        float Tip = 0.05f,
        float Root = 0.15f,
        float Narrow = 1,
        float Uneven = 1,
        int Rows = 12,
        float Light = 1,
        float Shade = 0,
        float Lift = 0,
        bool Thin = false
    );

    /// <summary>Rows lie close together where the line bends and where tips grow narrow, so that the outline stays round.</summary>
    static float[] Steps(Func<float, Vector3> line, int rows, float part)
    {
        const int fine = 48;
        // Running cost along the line: the rows are later set at equal shares of it, so costly
        // stretches get more rows.
        var sum = new float[fine + 1];
        for (int i = 0; i < fine; i++)
        {
            Vector3 a = line(MathF.Max(0, (i - 0.5f) / fine)),
                b = line((i + 0.5f) / fine),
                c = line(MathF.Min(1, (i + 1.5f) / fine)),
                x = b - a,
                y = c - b;
            // Angle between two neighbouring steps. The floor covers steps of no length, and the
            // clamp covers rounding that would take the cosine outside the range of Acos.
            float turn = MathF.Acos(Math.Clamp(Vector3.Dot(x, y) / MathF.Max(1e-9f, x.Length() * y.Length()), -1, 1));
            // Adds up bending, length and an extra charge beyond part. Bending counts up to 0.3
            // radians per step, so one sharp kink can't draw all the rows to itself. The small
            // constant keeps the sum rising even on a line that stands still, and the division
            // below relies on that.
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
            // The index i isn't reset between rows, because want only grows. It stays below the
            // total, so the search ends inside the table.
            float want = sum[fine] * r / rows;
            while (sum[i + 1] < want)
                i++;
            steps[r] = (i + (want - sum[i]) / (sum[i + 1] - sum[i])) / fine;
        }
        // Set outright so that rounding can't leave the tip short. The first entry keeps its 0,
        // and the values between them rise.
        steps[rows] = 1;
        return steps;
    }

    /// <summary>Divides a flow into locks. Each lock is a rounded strip that follows the flow exactly.</summary>
    /// <param name="core">Line inside the hair that it points away from; the head if left out.</param>
    void Locks(Flow flow, int count, Cut cut, Func<Vector3, Vector3>? core = null)
    {
        // Below the middle of the head the core has the height of the point itself, so outward is
        // level there; above, all points look away from one centre.
        core ??= p => new(0, MathF.Min(p.Y, 0), -0.05f);
        // Places across the strip, -1 and 1 being its edges. The 0 has to stay in the middle,
        // since the check of the facing reads column columns / 2.
        float[] section = cut.Thin ? [-1, 0, 1] : [-1, -0.62f, 0, 0.62f, 1];
        int columns = section.Length;
        // Collected into an array at once, so that the jitter is drawn one time per lock and the
        // sum below fits the widths used. Uneven has to stay under about 2.2, or a width could
        // fall to 0 or less.
        float[] widths = [.. Enumerable.Range(0, count).Select(i => 1 + Jitter(0.45f) * cut.Uneven)];
        float total = widths.Sum(),
            from = 0;
        for (int k = 0; k < count; k++)
        {
            // Widths become shares of the flow, so the locks fill 0 to 1 without gaps. Widths 1, 1
            // and 2 give halves of 0.125, 0.125 and 0.25, and middles at 0.125, 0.375 and 0.75.
            float half = widths[k] / total / 2,
                middle = from + half;
            from += half * 2;
            float[] steps = Steps(t => flow(middle, t), cut.Rows, cut.Part);
            int first = _mesh.Vertices.Count,
                firstIndex = _mesh.Indices.Count;
            var facing = Vector3.Zero;
            float tone =
                Enumerable.Range(0, 6).Sum(i => Vector3.Distance(flow(middle, i / 6f), flow(middle, (i + 1) / 6f))) / 2.9f; // only long hair is light at the ends
            // Each lock may end up to 10 percent early, scaled by Uneven, and its tip may drift
            // sideways by up to a quarter of its width. The random offset shifts the texture so
            // that neighbours don't look alike.
            float reach = 1 - 0.10f * cut.Uneven * _random.NextSingle(),
                drift = Jitter(0.5f) * half * cut.Uneven,
                offset = _random.NextSingle() * 10,
                over = k % 2 * 0.30f; // every second lock lies on its neighbours
            for (int r = 0; r <= cut.Rows; r++)
            {
                float t = steps[r] * reach,
                    part = Math.Clamp((t / reach - cut.Part) / (1 - cut.Part), 0, 1);
                // Before the tips part a lock is 1.12 times its share, so it overlaps its
                // neighbours and hides the seams. From there it narrows to Tip; the second factor
                // widens it from Narrow to full over the first 0.4.
                float narrow = Mix(1.12f, cut.Tip, MathF.Pow(part, 1.7f)) * Mix(cut.Narrow, 1, Smooth(t / 0.4f));
                // The square root makes thickness shrink more slowly than width: a tip at 0.06 of
                // the width still has about 0.24 of the thickness.
                float body = Mix(cut.Root, 1, Smooth(t / 0.45f)) * MathF.Sqrt(MathF.Max(narrow, 0.02f));
                float at = middle + drift * part;
                Vector3 p = flow(Math.Clamp(at, 0, 1), t),
                    next = flow(Math.Clamp(at, 0, 1), MathF.Min(1, t + 0.02f)),
                    before = flow(Math.Clamp(at, 0, 1), MathF.Max(0, t - 0.02f));
                var tangent = Vector3.Normalize(next - before);
                for (int c = 0; c < columns; c++)
                {
                    // Height of the rounded section: 1 in the middle and about 0.24 at the edges.
                    float x = section[c],
                        round = MathF.Sqrt(1 - 0.94f * x * x);
                    var q = flow(Math.Clamp(at + x * half * narrow, 0, 1), t);
                    var outward = q - core(q);
                    // Without its part along the strand, outward stands square to the lock, so
                    // lifting a point doesn't slide it towards root or tip.
                    outward = Vector3.Normalize(outward - tangent * Vector3.Dot(outward, tangent));
                    if (r == cut.Rows / 2 && c == columns / 2)
                        facing = outward;
                    // In the middle the factor is 1 - 0.45 = 0.55, at the edges about -0.21, so
                    // the edges sink below the flow while the middle stands out. Every second lock
                    // adds 0.30 to both.
                    q += outward * ((round - 0.45f + over) * cut.Relief * body + cut.Lift);
                    Add(
                        q,
                        new(offset + x * 0.5f, t * MathF.Min(1, tone)),
                        cut.Light * Mix(0.50f, 1, round) * Mix(0.66f, 1, Smooth(t * 4)) * (1 - cut.Shade * t),
                        tangent
                    );
                    if (r == cut.Rows || c == columns - 1)
                        continue;
                    int i = first + r * columns + c;
                    _mesh.Quad(i, i + columns, i + columns + 1, i + 1);
                }
            }
            // Vertex in the middle row, one column before the centre. With 12 rows and 5 columns
            // it is first + 31: row 6, column 1. Its face touches the centre, where facing was
            // taken.
            int m = first + cut.Rows / 2 * columns + columns / 2 - 1;
            // A negative product means the face looks into the head. Then two corners are swapped
            // in each triangle from firstIndex on, which leaves earlier locks alone.
            if (
                Vector3.Dot(
                    Vector3.Cross(
                        _mesh.Vertices[m + columns].Position - _mesh.Vertices[m].Position,
                        _mesh.Vertices[m + 1].Position - _mesh.Vertices[m].Position
                    ),
                    facing
                ) < 0
            )
                for (int i = firstIndex; i < _mesh.Indices.Count; i += 3)
                    (_mesh.Indices[i + 1], _mesh.Indices[i + 2]) = (_mesh.Indices[i + 2], _mesh.Indices[i + 1]); // flows of the other side run the other way round
            // Comes after the swap, so that the normals are computed from the final triangles.
            SmoothNormals(first);
        }
    }

    /// <summary>One free strand along a few points.</summary>
    void Strand(float width, float relief, int rows, params Vector3[] path)
    {
        // A flat ribbon around the path: s = 0.5 is the path itself, and 0 and 1 lie half a width
        // to either side. The cross product of tangent and the direction away from the head lays
        // it flat against the head.
        Flow flow = (s, t) =>
        {
            var p = Along(path, t);
            var tangent = Vector3.Normalize(Along(path, MathF.Min(1, t + 0.03f)) - Along(path, MathF.Max(0, t - 0.03f)));
            return p
                + Vector3.Normalize(Vector3.Cross(tangent, p - new Vector3(0, MathF.Min(p.Y, 0), -0.05f))) * (s - 0.5f) * width;
        };
        // Uneven at 0 makes width and length exact, yet the random draws still take place, so an
        // added strand changes the locks after it.
        Locks(flow, 1, new(relief, Part: 0.25f, Tip: 0.03f, Root: 0.05f, Narrow: 0.25f, Uneven: 0, Rows: rows));
    }

    /// <summary>Over the skull in a bow that leaves towards <paramref name="by"/> and arrives straight from there.</summary>
    IEnumerable<Vector3> Bow(Vector3 from, Vector3 by, Vector3 to, float liftFrom, float liftTo, int steps = 4, float swell = 0)
    {
        // Gives steps + 1 points, and steps must be at least 1 because t divides by it. They are
        // worked out only as the caller goes through them.
        for (int i = 0; i <= steps; i++)
        {
            float t = i / (float)steps;
            // The weights of a quadratic curve: it starts at from, ends at to and is merely drawn
            // towards by. OnSkull then sets the height, and swell adds most halfway and nothing at
            // the ends.
            yield return head.OnSkull(
                from * (1 - t) * (1 - t) + by * 2 * t * (1 - t) + to * t * t,
                Mix(liftFrom, liftTo, MathF.Sin(t * MathF.PI / 2)) + swell * MathF.Sin(t * MathF.PI)
            );
        }
    }

    // ---------------------------------------------------------------- styles

    /// <summary>Parting on the character's left, from the forehead to behind the crown.</summary>
    static Vector3 Parting(float t) => Vector3.Normalize(Vector3.Lerp(Direction(17, 35), Direction(172, 66), t));

    /// <summary>Open hair: two flows from the parting, over the forehead and ears and down.</summary>
    /// <param name="from">Leaves out the strands over the forehead, for styles with a fringe.</param>
    /// <param name="root">Height of the first strands at the parting: low below a fringe.</param>
    void Curtains(float length, float wave, float curl, int locks, float from = 0, float root = 0.078f)
    {
        foreach (float side in Sides)
        {
            float front = side > 0 ? 57 : 47;
            Vector3 Path(float s, float t)
            {
                // Squeezes s into from to 1, so the whole flow is still filled with locks when the
                // front is left out.
                s = from + s * (1 - from);
                float face = 1 - Smooth(s / 0.30f); // 1 = at the face, 0 from the ears on
                // From 60 degrees beside the face to 180 at the back, where the flows of the two
                // sides meet.
                float around = side * (60 + 120 * MathF.Pow(s, 0.85f));
                var by = Direction(side * Mix(66 + 108 * s, front, face), Mix(48, 27, face));
                var path = Bow(
                        Parting(s * 0.97f),
                        by,
                        Direction(around, 0),
                        root + (0.078f - root) * Smooth(s * 2.5f),
                        0.105f,
                        5,
                        0.035f
                    )
                    .ToList();
                // Last point on the skull, at ear level. From here on the hair hangs freely, and
                // the points below are scaled from this one.
                var edge = path[^1];
                const int steps = 6;
                for (int k = 1; k <= steps; k++)
                {
                    // Even steps down from the edge to the full length; strands at the face end
                    // 0.16 higher.
                    float u = k / (float)steps,
                        y = Mix(edge.Y, length + 0.16f * face, u);
                    // The last but one factor starts at 0, so the wave grows out of the skull
                    // without a kink, and is full from u = 0.56 on. The share of s in the phase
                    // shifts the wave a little from lock to lock.
                    float swing = wave * MathF.Sin(u * 7.6f + s * 3.2f + 0.3f) * MathF.Min(1, u * 1.8f) * 0.125f;
                    // Distance from the middle axis, relative to the edge. For long waves behind
                    // the ears it ends at 1 + 0.04 - 0.06 - 0.15 = 0.83. A positive curl flares
                    // the ends, a negative one turns them in.
                    float pull =
                        1
                        + curl * u * u
                        - 0.06f * u
                        - (length < -1.4f ? 0.16f * MathF.Sin(u * MathF.PI * 0.6f) : 0)
                        - 0.10f * face * u;
                    var level = new Vector3(
                        edge.X * pull,
                        0,
                        edge.Z * pull + (length < -1.4f ? 0.24f * u * face - 0.12f * u * (1 - face) : 0)
                    );
                    // The 0.001 keeps the vector from being zero for an edge right on the axis,
                    // which couldn't be normalized.
                    var outward = Vector3.Normalize(new Vector3(edge.X, 0, edge.Z + 0.001f));
                    path.Add(
                        level + outward * swing + new Vector3(outward.Z, 0, -outward.X) * swing * 0.9f + new Vector3(0, y, 0)
                    );
                }
                return Along(path, t);
            }
            int rows = length < -1.4f ? 19 : 17;
            // Uses only 0.45 to 0.98 of each path and lies 7 percent closer to the axis, so it
            // stays behind the main layer and doesn't show at the parting or below the tips.
            Locks(
                (s, t) => Path(s * 0.92f + 0.04f, 0.45f + 0.53f * t) * new Vector3(0.93f, 1, 0.93f),
                locks / 2,
                new(0.05f, 0.7f, 0.3f, 1, 1, 0.6f, rows / 2, 0.62f, Thin: true)
            ); // darker hair below, fills the gaps
            Locks(Path, locks, new(0.085f, length < -1.4f ? 0.60f : 0.74f, 0.06f, 0.12f, 1, 1, rows));
            // A few loose strands on top take away the helmet.
            foreach (var (s, lift) in new[] { (0.14f, 0.045f), (0.40f, 0.050f), (0.70f, 0.050f) })
                if (s > from * 1.5f)
                    Locks(
                        (x, t) => Path(Math.Clamp(s + (x - 0.5f) * 0.055f + 0.05f * t, 0, 1), 0.34f + 0.64f * t),
                        1,
                        new(0.05f, 0.3f, 0.02f, 0.1f, 0.1f, 0, rows - 5, Lift: lift, Thin: true)
                    );
        }
    }

    /// <summary>Hair that falls from the parting across the forehead, past the temple and along the cheek.</summary>
    void Sweep(float side, int locks) =>
        Locks(
            (s, t) =>
            {
                // The parting lies at 17 degrees, so the two sides differ. At s = 0 the left runs
                // from 12 to 63 degrees, the right from 22 to -63; that longer way is why callers
                // give the right side more locks.
                float around = Mix(17 - (5 + 9 * s) * side, side * Mix(63, 78, s), MathF.Pow(t, 0.85f)),
                    height = Mix(Mix(36, 56, s), Mix(-38, -8, s), MathF.Pow(t, 1.7f));
                return head.OnSkull(
                    Direction(around, height),
                    0.050f + 0.080f * MathF.Sin(MathF.Min(1, t * 1.6f) * MathF.PI / 2) + 0.05f * MathF.Pow(t, 6)
                );
            },
            locks,
            new(0.075f, 0.40f, 0.04f, 0.10f, 0.85f, 0.8f, 13)
        );

    /// <summary>Fringe over the forehead.</summary>
    /// <param name="lean">How far (degrees) it falls to the character's right.</param>
    /// <param name="soft">0 = cut straight, 1 = grown out into pointed, uneven tips.</param>
    void Fringe(float lean = 4, float low = 17, float soft = 0.2f)
    {
        Vector3 Path(float s, float t)
        {
            // The edge drops towards the temples: at 62 degrees by 0.0034 * 62 * 62, about 13, so
            // 17 becomes 4. The cubed tuck stays near 0 over the forehead and brings the sides
            // closer to the skull.
            float around = Mix(-62, 62, s),
                end = low - 0.0034f * around * around + 3.5f * soft * MathF.Sin(s * 9),
                tuck = 0.06f * MathF.Pow(MathF.Abs(around) / 60, 3);
            // lean counts forwards at the root and backwards at the tip. For lean 4 the middle
            // strand goes from 8 degrees to -3.6, towards the character's right.
            return Along(
                [
                    head.OnSkull(Direction(around * 0.5f + 4 + lean, 80), 0.085f),
                    head.OnSkull(Direction(around * 0.80f + lean, 60), 0.115f - tuck * 0.2f),
                    head.OnSkull(Direction(around * 0.95f + lean * 0.3f, 40), 0.118f - tuck * 0.8f),
                    head.OnSkull(Direction(around * 1.02f - lean * 0.9f, end), 0.070f - tuck * 0.6f),
                ],
                t
            );
        }
        // soft sets the whole cut at once. At 0.2 the locks part at 0.74 and keep about 0.51 of
        // their width; at 1 they part at 0.52 and end in points of 0.06.
        Locks(Path, 9, new(0.080f, Mix(0.80f, 0.52f, soft), Mix(0.62f, 0.06f, soft), 0.15f, 1, Mix(0.45f, 1.2f, soft), 14));
    }

    /// <summary>A loose strand in front of each ear, and a few short hairs at the neck.</summary>
    void Wisps()
    {
        foreach (float side in Sides)
        {
            Strand(
                0.14f,
                0.05f,
                8,
                head.OnSkull(Direction(side * 66, 26), 0.06f),
                head.OnSkull(Direction(side * 69, 8), 0.080f),
                head.OnSkull(Direction(side * 67, -14), 0.085f),
                head.OnSkull(Direction(side * 62, -32), 0.085f),
                head.OnSkull(Direction(side * 63, -44), 0.150f)
            );
            Strand(
                0.07f,
                0.03f,
                6,
                head.OnSkull(Direction(side * 72, 20), 0.07f),
                head.OnSkull(Direction(side * 75, 0), 0.095f),
                head.OnSkull(Direction(side * 72, -20), 0.105f),
                head.OnSkull(Direction(side * 70, -34), 0.20f)
            );
        }
    }

    /// <summary>All hair combed from the hairline to one point.</summary>
    void Pulled(Vector3 tie, int locks) =>
        Locks(
            (s, t) =>
            {
                float around = s * 360 + 4;
                var edge = Direction(around, Hairline(around) + 0.5f);
                // The straight blend cuts through the head, and OnSkull brings it back to the
                // surface. If edge and tie were opposite, the blend would be zero halfway; the
                // added 0.001 still leaves a direction.
                return head.OnSkull(Vector3.Lerp(edge, tie, t) + new Vector3(0, 0.001f, 0), Mix(0.01f, 0.10f, Smooth(t * 1.6f)));
            },
            locks,
            new(0.065f, 1, 1, 0.1f, 1, 0.9f, 8)
        );

    /// <summary>One half of the head combed to a knot: from the middle parting, then along the hairline.</summary>
    void PulledTo(Vector3 tie, float side) =>
        Locks(
            (s, t) =>
            {
                // The first 0.6 of s goes along the middle line, from 33.5 degrees at the forehead
                // over the crown to 215, the nape. The rest returns along the hairline from 180
                // degrees to the front. Both meet at the nape, so the flow has no jump. Each value
                // is used in its own range only.
                float over = Mix(Hairline(0) + 0.5f, 180 - Hairline(180), s / 0.6f) * MathF.PI / 180,
                    around = 180 * (1 - (s - 0.6f) / 0.4f);
                var edge =
                    s < 0.6f
                        ? new Vector3(side * 0.012f, MathF.Sin(over), MathF.Cos(over))
                        : Direction(side * MathF.Max(1, around), Hairline(around) + 0.5f);
                // Ends at 0.97 of the way, where the locks still keep a little of their spread and
                // don't shrink to a single point.
                return head.OnSkull(Vector3.Lerp(edge, Vector3.Normalize(tie), t * 0.97f), Mix(0.02f, 0.09f, Smooth(t * 1.6f)));
            },
            14,
            new(0.060f, 1, 1, 0.1f, 1, 0.9f, 8)
        );

    /// <summary>From the parting down to a braid behind the ear.</summary>
    void PulledDown(float side)
    {
        // The same direction is written in Braid as the start of its path. Change both together,
        // or hair and braid come apart.
        var tie = Direction(side * 112, -24);
        float front = side > 0 ? 50 : 34;
        Vector3 Path(float s, float t)
        {
            // Skips the first 0.16 of the range, the part nearest to the face.
            s = 0.16f + 0.84f * s;
            float face = 1 - Smooth(s / 0.35f);
            var mid = Direction(side * Mix(62 + 108 * s, front, face), Mix(30, 26, face));
            var ear = Direction(side * Mix(104 + 50 * s, 76, face), Mix(-4, 4, face));
            return Along(
                [
                    head.OnSkull(Parting(s), 0.075f),
                    head.OnSkull(Vector3.Normalize(Parting(s) + mid), 0.100f),
                    head.OnSkull(mid, 0.090f),
                    head.OnSkull(ear, 0.085f),
                    head.OnSkull(tie, 0.12f),
                ],
                t
            );
        }
        Locks(Path, 9, new(0.080f, 0.9f, 0.6f, 0.12f, 1, 0.9f, 12));
        Strand(
            0.15f,
            0.045f,
            7,
            head.OnSkull(Direction(side * 66, 20), 0.060f),
            head.OnSkull(Direction(side * 69, 3), 0.065f),
            head.OnSkull(Direction(side * 66, -15), 0.060f),
            head.OnSkull(Direction(side * 62, -30), 0.085f)
        );
    }

    /// <summary>
    /// outward isn't a unit vector: its length sets how far the tail stands off before it falls.
    /// length scales the drop alone.
    /// </summary>
    void Tail(Vector3 tie, Vector3 outward, float length)
    {
        var root = head.OnSkull(tie, 0.05f);
        Ring(root + outward * 0.20f, Vector3.Normalize(outward), 0.165f);
        Vector3 Core(float t) =>
            Along(
                [
                    root,
                    root + outward * 0.55f,
                    root + outward * 0.95f + new Vector3(0, -0.18f * length, 0),
                    root + outward * 0.92f + new Vector3(0, -0.55f * length, 0),
                    root + outward * 0.70f + new Vector3(0.05f, -0.85f * length, 0.03f),
                    root + outward * 0.85f + new Vector3(0.12f, -1.05f * length, -0.03f),
                ],
                t
            );
        // A tube around the core: s goes round it once, and 0.7 * t twists the locks by 40 degrees
        // towards the tip.
        Vector3 Path(float s, float t)
        {
            var p = Core(t);
            var tangent = Vector3.Normalize(Core(MathF.Min(1, t + 0.02f)) - Core(MathF.Max(0, t - 0.02f)));
            // One fixed axis keeps the circle from spinning along the tail. It needs a core that
            // doesn't run along X, where the cross product would vanish.
            var u = Vector3.UnitX;
            var w = Vector3.Cross(tangent, u);
            // The radius grows from 0.13 at the tie to 0.33 at about t = 0.38, then tapers; at the
            // tip 0.28 of it is left.
            float a = s * MathF.Tau + 0.7f * t,
                r = Mix(0.13f, 0.33f, Smooth(t * 2.6f)) * (1 - 0.72f * MathF.Pow(t, 2.6f));
            return p + (u * MathF.Cos(a) + w * MathF.Sin(a) * 0.8f) * r;
        }
        // Passes a core of its own, so the locks point away from the middle of the tail and not
        // from the head. The place on the core is estimated from height: 0.2 at root plus outward,
        // 0.95 one length below.
        Locks(Path, 9, new(0.085f, 0.62f, 0.06f, 0.5f, 1, 1, 13), q =>
            Core(Math.Clamp((root.Y + outward.Y - q.Y) / length * 0.75f + 0.2f, 0, 1))
        );
    }

    /// <summary>Hair tie.</summary>
    void Ring(Vector3 centre, Vector3 axis, float radius, float thick = 0.055f)
    {
        // axis must have length 1, or w and the tube would be out of scale, and must not run along
        // X, where u would be undefined.
        var u = Vector3.Normalize(Vector3.Cross(axis, Vector3.UnitX));
        var w = Vector3.Cross(axis, u);
        int start = Ties.Vertices.Count;
        for (int i = 0; i < 14; i++)
        for (int k = 0; k < 5; k++)
        {
            float a = i * MathF.Tau / 14,
                b = k * MathF.Tau / 5;
            var radial = u * MathF.Cos(a) + w * MathF.Sin(a);
            var n = radial * MathF.Cos(b) + axis * MathF.Sin(b);
            // Goes through Add to get the same bones and pressing as hair, then is taken out of
            // the hair mesh again. That works because it is the last vertex and no triangle uses
            // it yet. Every second section is 22 percent thicker, which gives the band its folds.
            int at = Add(centre + radial * radius + n * thick * (1 + 0.22f * (i % 2)), default, 1);
            var v = _mesh.Vertices[at];
            _mesh.Vertices.RemoveAt(at);
            v.Normal = n;
            Ties.Add(v);
            // The remainders close the ring both ways: section 13 joins section 0, and corner 4
            // joins corner 0.
            Ties.Quad(
                start + i * 5 + k,
                start + i * 5 + (k + 1) % 5,
                start + (i + 1) % 14 * 5 + (k + 1) % 5,
                start + (i + 1) % 14 * 5 + k
            );
        }
    }

    void Braid(float side)
    {
        Vector3[] path =
        [
            head.OnSkull(Direction(side * 112, -24), 0.10f),
            new(side * 0.97f, -0.75f, -0.12f),
            new(side * 0.90f, -1.15f, 0.14f),
            new(side * 0.72f, -1.55f, 0.42f),
            new(side * 0.64f, -1.95f, 0.52f),
            new(side * 0.62f, -2.2f, 0.52f),
        ];
        const int links = 11;
        for (int i = 0; i < links; i++)
        {
            // Links start about 0.085 apart but reach 0.18 along the path, so each overlaps the
            // next. The last starts at 10 / 11.8 = 0.85 and ends at the clamp to 1. They shrink by
            // up to 30 percent towards the end.
            float t = i / (links + 0.8f),
                size = (1 - 0.30f * t) * (i == 0 ? 0.85f : 1);
            Vector3 a = Along(path, t),
                b = Along(path, MathF.Min(1, t + 0.18f));
            var along = Vector3.Normalize(b - a);
            // The sign changes from link to link, so they cross from alternate sides and look
            // plaited.
            var across = Vector3.Normalize(Vector3.Cross(along, Vector3.UnitZ)) * (i % 2 == 0 ? 1 : -1);
            Vector3[] bow =
            [
                a + across * 0.165f * size,
                Vector3.Lerp(a, b, 0.45f) + across * 0.135f * size,
                b - across * 0.085f * size,
            ];
            Tube(bow, 0.150f * size, 6);
        }
        Ring(Along(path, 0.95f), Vector3.UnitY, 0.085f);
        // Three short tufts below the band, a third of a turn apart. They start at 0.93, just
        // above the band at 0.95, so it covers their beginnings.
        for (int i = 0; i < 3; i++)
        {
            float a = i * MathF.Tau / 3 + 0.5f;
            var o = new Vector3(MathF.Cos(a), 0, MathF.Sin(a));
            Tube(
                [
                    Along(path, 0.93f),
                    path[^1] + o * 0.085f + new Vector3(0, -0.10f, 0),
                    path[^1] + o * 0.03f + new Vector3(0, -0.34f, 0),
                ],
                0.10f,
                4
            );
        }
    }

    /// <summary>Thick round lock: one link of a braid.</summary>
    void Tube(Vector3[] path, float radius, int rows)
    {
        const int around = 7;
        int first = _mesh.Vertices.Count;
        float offset = _random.NextSingle() * 10;
        for (int r = 0; r <= rows; r++)
        {
            // Thickest a little before the middle, about half the radius at the start and a
            // quarter at the end. The ends stay open, so callers should let other hair cover them.
            float t = r / (float)rows,
                size = radius * MathF.Max(0.12f, MathF.Pow(MathF.Sin(MathF.PI * Mix(0.12f, 0.95f, t)), 0.7f));
            var p = Along(path, t);
            var tangent = Vector3.Normalize(Along(path, MathF.Min(1, t + 0.04f)) - Along(path, MathF.Max(0, t - 0.04f)));
            // The small Y keeps the cross product from vanishing for a tube that runs exactly
            // along Z.
            var u = Vector3.Normalize(Vector3.Cross(tangent, Vector3.UnitZ + new Vector3(0, 0.01f, 0)));
            var w = Vector3.Cross(u, tangent);
            for (int k = 0; k < around; k++)
            {
                float a = k * MathF.Tau / around;
                Add(
                    p + (u * MathF.Cos(a) + w * MathF.Sin(a) * 0.9f) * size,
                    new(offset + k * 0.35f, 0.25f + t * 0.3f),
                    Mix(0.45f, 1, MathF.Sin(MathF.PI * Math.Clamp(t + 0.06f, 0, 1))),
                    tangent
                );
                if (r == rows)
                    continue;
                int i = first + r * around + k,
                    j = first + r * around + (k + 1) % around;
                _mesh.Quad(i, i + around, j + around, j);
            }
        }
        SmoothNormals(first);
    }

    /// <summary>
    /// Copies a finished piece given in head units. Add supplies scale, pressing and bones; tone
    /// becomes the second texture coordinate of every vertex.
    /// </summary>
    void Append(WorkMesh part, float tone, Func<Vector3, Vector3> strand)
    {
        int start = _mesh.Vertices.Count;
        foreach (var v in part.Vertices)
        {
            int i = Add(v.Position, new(v.Position.Y * 1.5f + v.Position.Z, tone), v.Light, strand(v.Position));
            // Keeps the normal the piece brought along. SmoothNormals isn't called for it, so this
            // line is what replaces the upward start value.
            _mesh.Span[i].Normal = v.Normal;
        }
        foreach (int i in part.Indices)
            _mesh.Indices.Add(i + start);
    }

    /// <summary>Hair wound around itself.</summary>
    void Bun(Vector3 centre, float radius)
    {
        var axis = Vector3.Normalize(centre);
        var u = Vector3.Normalize(Vector3.Cross(axis, Vector3.UnitZ));
        var w = Vector3.Cross(axis, u);
        // Negative inside, positive outside. The point is measured in radii along the bun's own
        // axes, and the result is scaled back to head units at the end.
        float Shape(Vector3 p)
        {
            p -= centre;
            float h = Vector3.Dot(p, axis) / radius,
                x = Vector3.Dot(p, u) / radius,
                y = Vector3.Dot(p, w) / radius;
            // Height adds to the angle, so the grooves wind like a spiral. Once around, the sine
            // passes zero four times, which makes four grooves.
            float turn = (MathF.Atan2(y, x) + h * 1.8f) * 2f;
            float groove = 1 - MathF.Pow(MathF.Abs(MathF.Sin(turn)), 0.6f);
            // Adding to the distance moves the surface inwards, by up to 0.12 radii in a groove.
            // The last factor fades the grooves near the axis, where they would all run together.
            return (
                    Sdf.Ellipsoid(new(x, h, y), new(1, 0.84f, 1))
                    + 0.12f * groove * MathF.Min(1, MathF.Sqrt(x * x + y * y) * 1.6f)
                ) * radius;
        }
        var bun = SurfaceNets.Build(
            Shape,
            centre - new Vector3(radius * 1.3f),
            centre + new Vector3(radius * 1.3f),
            radius * 0.13f
        );
        // The strands circle around the axis. On the axis itself the cross product is zero, and
        // the added 0.1 of axis keeps the vector fit to normalize.
        Append(bun.BakeLight(Shape, 0.10f, 1.5f).Simplify(radius * 0.020f, 0.3f), 0.15f, p =>
            Vector3.Normalize(Vector3.Cross(axis, p - centre) + axis * 0.1f)
        );
    }

    /// <summary>A cloud of curls.</summary>
    void Cloud(Vector3 centre, float radius)
    {
        var curls = new List<(Vector3 At, float Radius)>();
        const int count = 70;
        for (int i = 0; i < count; i++)
        {
            // Even steps in height from 0.986 to -0.986, each turned on from the last, spread the
            // curls in a spiral over the whole ball.
            float y = 1 - 2 * (i + 0.5f) / count,
                r = MathF.Sqrt(1 - y * y),
                a = i * 2.39996f;
            // Takes two draws per curl. Curls sit at 0.80 to 0.92 radii and measure 0.15 to 0.25,
            // so the farthest reaches 1.17, inside the box of 1.4 used below.
            curls.Add(
                (
                    centre + new Vector3(MathF.Cos(a) * r, y, MathF.Sin(a) * r) * radius * (0.86f + Jitter(0.06f)),
                    radius * (0.20f + Jitter(0.05f))
                )
            );
        }
        float Shape(Vector3 p)
        {
            // A solid ball fills the middle, so no hollow shows between the curls. Each sample
            // then goes through all 70 of them, which makes this the costly part.
            float d = (p - centre).Length() - radius * 0.80f;
            foreach (var (at, r) in curls)
                d = Sdf.SmoothMin(d, (p - at).Length() - r, 0.045f);
            return d;
        }
        var cloud = SurfaceNets.Build(
            Shape,
            centre - new Vector3(radius * 1.4f),
            centre + new Vector3(radius * 1.4f),
            radius * 0.115f
        );
        // Curls have no common direction, so the strand is left at zero.
        Append(cloud.BakeLight(Shape, 0.16f, 1.5f).Simplify(radius * 0.032f, 0.3f), 0.25f, p => default);
    }

    /// <summary>Short and wild: two layers of tufts that stand off a little, longer over the forehead.</summary>
    void Tousled()
    {
        Locks(
            (s, t) =>
            {
                float around = 360 * s + 12,
                    back = 0.5f - 0.5f * MathF.Cos(around * MathF.PI / 180),
                    end = Hairline(around) + Mix(2, -1, back) + 4 * MathF.Sin(around * 0.13f);
                return head.OnSkull(
                    Direction(around + 16 * t * back, Mix(62, end, t)),
                    0.055f + 0.030f * MathF.Sin(t * 2.6f) + 0.035f * MathF.Pow(t, 4)
                );
            },
            17,
            new(0.070f, 0.50f, 0.04f, 0.35f, 1, 1.2f, 8)
        );
        Locks(
            (s, t) =>
            {
                // The upper layer starts almost at the crown and ends between 17 and 31 degrees,
                // well above the nape, so the lower layer shows beneath it.
                float around = 360 * s + 40,
                    end = 24 + 7 * MathF.Sin(around * 0.10f + 1);
                return head.OnSkull(
                    Direction(around + 38 * t, Mix(86, end, t)),
                    0.085f + 0.070f * MathF.Sin(t * 2.4f) + 0.050f * MathF.Pow(t, 3)
                );
            },
            11,
            new(0.095f, 0.42f, 0.03f, 0.5f, 1, 1.3f, 9)
        );
        Locks(
            (s, t) =>
            {
                float around = Mix(58, -56, s),
                    end = Mix(10, 19, MathF.Sin(s * MathF.PI)) + 4 * MathF.Sin(s * 11);
                return head.OnSkull(
                    Direction(Mix(around * 0.55f + 26, around - 10, t), Mix(76, end, MathF.Pow(t, 1.15f))),
                    0.10f + 0.085f * MathF.Sin(t * 2.5f) + 0.02f * t * t
                );
            },
            8,
            new(0.095f, 0.45f, 0.03f, 0.4f, 1, 1.3f, 10)
        );
        Strand(
            0.14f,
            0.05f,
            7,
            new(0.04f, 1.08f, -0.26f),
            new(0.05f, 1.17f, -0.27f),
            new(-0.02f, 1.27f, -0.20f),
            new(-0.16f, 1.29f, -0.10f)
        ); // cowlick
    }

    /// <summary>Short sides; the hair above the forehead rises in a soft wave and is swept to one side.</summary>
    void SideSwept()
    {
        Locks(
            (s, t) =>
            {
                // Goes round the head but leaves out 30 degrees on either side of the front, which
                // the second flow fills.
                float around = Mix(30, 330, s);
                return head.OnSkull(
                    Vector3.Lerp(Direction(around, 80), Direction(around, Hairline(around) + 1), t),
                    Mix(0.075f, 0.030f, t)
                );
            },
            18,
            new(0.045f, 0.75f, 0.3f, 0.3f, 1, 0.8f, 7)
        );
        Locks(
            (s, t) =>
            {
                float around = Mix(54, -52, s);
                var root = Direction(around, Hairline(around) + 0.5f);
                // The ends move with s from above the left of the crown to the right side, so the
                // locks are swept across and still keep their order.
                var end = Vector3.Normalize(Vector3.Lerp(new(0.35f, 1, -0.42f), new(-0.95f, 0.62f, -0.10f), s));
                // The wave is highest in the middle of the flow and drops to about 0.55 at its
                // left edge. Max is needed at t = 1, where the sine of a rounded pi can come out
                // just below zero and the root would give no number.
                return head.OnSkull(
                    Vector3.Lerp(root, end, MathF.Pow(t, 1.1f)) + new Vector3(-0.10f * MathF.Sin(t * MathF.PI), 0, 0),
                    0.015f
                        + 0.145f
                            * MathF.Sqrt(MathF.Max(0, MathF.Sin((t * 0.98f + 0.02f) * MathF.PI)))
                            * (0.45f + 0.55f * MathF.Sin(MathF.PI * (0.06f + 0.88f * s)))
                        + 0.085f * t
                );
            },
            10,
            new(0.045f, 0.55f, 0.05f, 0.35f, 1, 0.9f, 13)
        );
    }
}
