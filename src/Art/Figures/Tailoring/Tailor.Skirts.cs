/*
 * Builds skirts from a formula: rings of vertices whose radius runs from waist to hem, with folds
 * laid on top. Skirt asks SkirtLayer for the cloth and for an optional trim, SkirtRadius and
 * SkirtWay place the points, and Hanging then hands the lower part over to the skirt bones. Body
 * binding must come before Hanging, which leaves the vertices above the swing line as they are.
 * SkirtDetails rebuilds the same surface as a field to set pockets and buttons on it. Belt and Bow
 * are cut from fields and do not pass through Hanging.
 */
using SnowTown.Art.Geometry;

namespace SnowTown.Art.Figures.Tailoring;

/// <summary>How a skirt is cut. Lengths from the waist, radius at the hem.</summary>
/// <param name="Pleats">Sharp pleats instead of soft folds.</param>
/// <param name="From">Where the layer begins (0 = waist, 1 = hem), for flounces and petticoats.</param>
/// <param name="Curve">Below 1 the skirt stands out at once, above 1 it falls first.</param>
/// <param name="Yoke">How far down it lies on the hips, under the hem of a top, before it may swing.</param>
readonly record struct SkirtCut(
    float Length, float Hem, int Folds = 9, float Depth = 0.010f, float Start = 0, bool Pleats = false, float Curve = 0.8f,
    float Loose = 0.008f, float From = 0, float Yoke = 0);

// Skirts, belts and bows.
sealed partial class Tailor
{
    /// <summary>Binds hanging cloth to the skirt bones around the waist; the upper edge stays with the body.</summary>
    WorkMesh Hanging(WorkMesh mesh, float top, bool sleeves = true, float swinging = 0.11f)
    {
        var pelvis = _bones["Bip001 Pelvis"];
        var first = _bones["Skirt 0"];
        return mesh.Each(v =>
        {
            var hang = Ease.Smooth.At((top - v.Position.Y) / swinging);
            if (hang <= 0 || sleeves && body.AlongArm(v.Position) > 0 && v.Position.Y > Hip)
                return v;
            // Counts skirt bones around the body from the front towards +X and shares the weight
            // between two neighbours: at 2.3, bone 2 gets 0.7 of hang and bone 3 gets 0.3. The
            // last bone wraps round to bone 0, and with the pelvis the weights add up to 1.
            var around = (MathF.Atan2(v.Position.X, v.Position.Z) / MathF.Tau + 1) % 1 * Skeleton.SkirtBones;
            var a = (int)around % Skeleton.SkirtBones;
            var b = (a + 1) % Skeleton.SkirtBones;
            var f = around - (int)around;
            v.Bones = new(pelvis, first + a, first + b, 0);
            v.Weights = new(1 - hang, hang * (1 - f), hang * f, 0);
            v.Bend *= 1 - hang;
            return v;
        });
    }

    /// <summary>Distance of the plain skirt, without its folds, from the middle. A skirt is wider than deep.</summary>
    float SkirtRadius(SkirtCut c, float angle, float y)
    {
        var yoke = Waist + c.Start - c.Yoke;
        var bottom = Waist + c.Start - c.Length;
        var t = Math.Clamp((yoke - y) / (yoke - bottom), 0, 1);
        var way = SkirtWay(c, angle, y);
        // With a yoke the cloth follows the skin down to it and then keeps the skin radius found
        // there; without one it starts from the waist alone.
        var start = c.Yoke > 0 ? SkinAt(way, MathF.Max(y, yoke)) + c.Loose : _s.WaistHalf + c.Loose;
        // t runs from 0 at the yoke to 1 at the hem, so Length must be greater than Yoke. Half way
        // down, a Curve of 0.8 already gives 0.57 of the spread.
        var radius = start + (c.Hem - start) * MathF.Pow(t, c.Curve);
        return y > Hip - 0.11f ? MathF.Max(radius, SkinAt(way, y) + c.Loose) : radius;
    }

    /// <summary>
    /// Not a unit vector: Z is divided by 1.28 at the waist and 1.10 at the hem, so a radius times
    /// this gives an oval. SkirtDetails undoes it with the same numbers, which have to change
    /// together.
    /// </summary>
    Vector3 SkirtWay(SkirtCut c, float angle, float y) =>
        new(MathF.Sin(angle), 0, MathF.Cos(angle) / (1.28f - 0.18f * Math.Clamp((Waist + c.Start - y) / c.Length, 0, 1)));

    float SkinAt(Vector3 way, float y)
    {
        var skin = 0.20f;
        for (var i = 0; i < 12; i++)
            skin -= body.Body.Distance(way * skin + new Vector3(0, y, 0)) * 0.85f;
        return skin;
    }

    /// <summary>Pleats get a column at every crease, soft folds six columns each.</summary>
    static float[] SkirtColumns(SkirtCut c)
    {
        // The creases must match Fold, which is -1 at 0, rises through 0 at 0.40 to 1 at 0.80 and
        // is back at 0 at 0.90.
        float[] creases = [0, 0.40f, 0.80f, 0.90f];
        var even = Math.Max(36, c.Folds * 6) / 2 * 2;
        return c.Pleats
            ? [.. Enumerable.Range(0, c.Folds * 4).Select(i => (i / 4 + creases[i % 4]) * MathF.Tau / c.Folds)]
            : [.. Enumerable.Range(0, even).Select(i => i * MathF.Tau / even)];
    }

    /// <summary>
    /// Height of the cloth in its folds, to be scaled by Depth: -1 to 1 for pleats, up to 1.35 for
    /// soft ones. Folds / 2 + 1 is a whole number (5 for 9 folds), so the slower wave also closes
    /// after a full turn.
    /// </summary>
    static float Fold(SkirtCut c, float angle)
    {
        var part = angle / MathF.Tau * c.Folds % 1;
        return c.Pleats
            ? (part < 0.8f ? part / 0.8f : 1 - (part - 0.8f) / 0.2f) * 2 - 1
            : MathF.Cos(angle * c.Folds) + 0.35f * MathF.Cos(angle * (c.Folds / 2 + 1) + 1);
    }

    /// <summary>One layer of cloth around the waist, between two heights (0 = waist, 1 = hem).</summary>
    WorkMesh SkirtLayer(SkirtCut c, float from, float to, float raise = 0)
    {
        const float rowHeight = 0.036f, thickness = 0.0045f, turnedUp = 0.014f;
        var top = Waist + c.Start;
        var bottom = top - c.Length;
        var yoke = top - c.Yoke;
        var angles = SkirtColumns(c);
        var n = angles.Length;
        var rows = Math.Max(1, (int)MathF.Ceiling((to - from) * c.Length / rowHeight));
        // How much the skirt widens over the last 0.014. If that is less than the thickness, a
        // lining set in by 0.0045 is still behind the cloth at the height it is turned up to.
        var flare = SkirtRadius(c, 0, bottom) - SkirtRadius(c, 0, bottom + turnedUp);
        var last = rows + (to >= 1 && flare < thickness ? 2 : 0); // the hem is turned up, where it wouldn't come through
        var mesh = new WorkMesh();
        for (var r = 0; r <= last; r++)
            for (var k = 0; k < n; k++)
            {
                var inside = r > rows;
                var t = from + (to - from) * MathF.Min(r, rows) / rows;
                var y = top - c.Length * t;
                var fold = Fold(c, angles[k]);
                var free = Math.Clamp((yoke - y) / (yoke - bottom), 0, 1);
                var radius = SkirtRadius(c, angles[k], y) + c.Depth * MathF.Min(1, free * (c.Pleats ? 3 : 1)) * fold;
                radius += raise - (inside ? thickness : 0);
                var way = SkirtWay(c, angles[k], y);
                var light = inside ? 0.35f : 0.80f + 0.20f * MathF.Min(1, fold * 0.5f + 0.5f + (1 - t));
                var uv = new Vector2(MathF.Min(angles[k], MathF.Tau - angles[k]) * 0.150f, y);
                mesh.Add(new WorkVertex(way * radius + new Vector3(0, y + (r == rows + 2 ? turnedUp : 0), 0), way, uv)
                {
                    Light = light,
                    Edge = y - bottom,
                });
                if (r == last)
                    continue;
                // The quads name vertices of the next row before it is added, and count from 0, so
                // the mesh has to start empty.
                var i0 = r * n + k;
                var i1 = r * n + (k + 1) % n;
                mesh.Quad(i0, i0 + n, i1 + n, i1);
            }
        return Hanging(body.Bind(mesh.ComputeNormals().Simplify(0.0012f, 0.06f)), SwingsFrom(c), false,
            c.Yoke > 0 ? 0.045f : 0.11f);
    }

    /// <summary>Below this height a skirt swings, above it moves with the hips.</summary>
    float SwingsFrom(SkirtCut c) => Waist + c.Start - (c.Yoke > 0 ? c.Yoke : 0.045f);

    public IEnumerable<Part> Skirt(
        FigureLook cloth, SkirtCut cut, FigureLook? trim = null, float band = 0.016f, string name = "skirt")
    {
        cloth = cloth with { Folds = 0 }; // its folds are modelled
        // A band of 0.016 on a length of 0.40 puts the border at 0.96: the cloth ends there and
        // the trim, raised a little, goes on to the hem.
        var border = trim is null ? 1 : 1 - band / cut.Length;
        yield return new(name, SkirtLayer(cut, cut.From, border), cloth, Detail: Detail.Fine);
        if (trim is not null)
            yield return new(name + " trim", SkirtLayer(cut, border, 1, 0.0012f), trim.Value, Detail: Detail.Fine);
    }

    /// <summary>Two pockets and a row of buttons on a plain skirt.</summary>
    public IEnumerable<Part> SkirtDetails(FigureLook pocket, FigureLook button, SkirtCut cut)
    {
        var top = Waist + cut.Start - cut.Yoke;
        var bottom = Waist + cut.Start - cut.Length;
        Field field = p =>
        {
            var squash = 1.28f - 0.18f * Math.Clamp((Waist + cut.Start - p.Y) / cut.Length, 0, 1);
            return 0.85f * (new Vector2(p.X, p.Z * squash).Length() - SkirtRadius(cut, MathF.Atan2(p.X, p.Z * squash), p.Y));
        };
        foreach (var x in Skeleton.Sides)
        {
            var patch = Patch(field, p =>
                Pocket(p, 0.027f, 0.028f), new(x * 0.060f, (top + bottom) / 2), 0.045f, 0.0060f, 0.003f);
            yield return new("pocket", Hanging(patch, SwingsFrom(cut), swinging: 0.045f), pocket, Detail: Detail.Fine);
        }
        // A height of 0.30 gives 7 buttons, the last 0.276 below the top; a height under 0.042
        // gives none.
        var count = (int)((top - bottom) / 0.042f);
        var row = Buttons(
            p => field(p) - 0.004f, button, 0.0078f,
                [.. Enumerable.Range(0, count).Select(i => (0f, top - 0.024f - i * 0.042f))]);
        yield return row with { Mesh = Hanging(row.Mesh, SwingsFrom(cut), swinging: 0.045f) };
    }

    public Part Belt(FigureLook material, float y, float height = 0.018f, float loose = 0.017f)
    {
        // Straight is 0 so that the belt follows the waist. The field has arms too, which the
        // limit of 0.13 on X cuts away.
        var field = ClothOf(new TopCut { Loose = loose, Straight = 0 });
        return new(
            "belt",
            Shell(
                field, And(Below(y + height / 2), Above(y - height / 2), p => MathF.Abs(p.X) - 0.13f), 0.006f, 0.0105f, y - 0.03f,
                y + 0.03f, 0.15f, 0.13f),
            material);
    }

    public Part Bow(FigureLook material, Vector3 at, float size, string bone, bool behind = false) =>
        Solid(
            "bow",
            p =>
            {
                // Shaped at size 1 with one half mirrored; the result is multiplied by size again
                // so that it stays a distance.
                var q = (p - at) / size;
                q.X = MathF.Abs(q.X);
                if (behind)
                    q.Z = -q.Z;
                var loop = Sdf.Ellipsoid(q - new Vector3(0.50f, 0.05f, 0), new(0.44f, 0.30f, 0.20f));
                loop = Sdf.SmoothMax(loop, MathF.Abs(q.Y - 0.05f * q.X) - (0.10f + 0.42f * q.X), 0.08f);
                loop = Sdf.SmoothMax(loop, -Sdf.Ellipsoid(q - new Vector3(0.62f, 0.05f, 0.16f), new(0.22f, 0.14f, 0.12f)), 0.06f);
                var tail = Sdf.Limb(q, new(0.08f, -0.1f, 0), new(0.36f, -0.72f, 0.02f), 0.07f, 0.15f);
                tail = Sdf.SmoothMax(tail, MathF.Abs(q.Z) - 0.055f, 0.03f);
                var knot = Sdf.Ellipsoid(q, new(0.16f, 0.17f, 0.20f));
                return MathF.Min(Sdf.SmoothMin(loop, tail, 0.03f), knot) * size;
            },
            at,
            new(size * 1.1f, size, size * 0.35f),
            material,
            size * 0.095f,
            bone);
}
