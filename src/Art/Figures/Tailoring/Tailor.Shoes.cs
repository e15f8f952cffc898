/*
 * Builds footwear for both feet at once, from distance fields that fold X at the middle and take
 * their measures from the left foot. ShoeBody gives the closed form, ShoePiece meshes it and keeps
 * what a second field leaves, and Sole draws a plate from the same form. Laces, straps and faces
 * are then set on the surface by walking along a line until the field is zero, as OnShoe and
 * Instep do. The public methods yield their parts one by one as they are enumerated.
 */
using SnowTown.Art.Geometry;

namespace SnowTown.Art.Figures.Tailoring;

// Everything worn on the feet.
sealed partial class Tailor
{
    /// <param name="puff">Extra thickness.</param>
    /// <param name="ankleTop">Height to which the shoe encloses the ankle; 0 = not at all.</param>
    /// <param name="wide">Room round the ankle for the end of a trouser leg.</param>
    Field ShoeBody(float puff, float ankleTop, float wide = 0)
    {
        // Both feet are measured against these two bones, so the left foot has to lie at positive
        // X and the skeleton must be symmetric.
        var ankle = At("L Foot");
        var tip = At("L Toe0");
        return p =>
        {
            p.X = MathF.Abs(p.X);
            // A limb from heel to ball, then a flat ellipsoid for the toes, blended so that no
            // crease shows.
            var d = Sdf.Limb(
                p, new(ankle.X, 0.030f, -0.026f), new(tip.X - 0.002f, 0.029f, 0.060f), 0.030f + puff, 0.0300f + puff);
            d = Sdf.SmoothMin(
                d, Sdf.Ellipsoid(p - new Vector3(tip.X, 0.025f, 0.085f), new Vector3(0.037f, 0.025f, 0.041f) + new Vector3(puff)),
                0.03f);
            // The shaft starts at 0.05, so lower values mean a shoe without one. It ends 0.03
            // above ankleTop, which leaves its round end for the caller's keep field to cut away
            // into an open top.
            if (ankleTop > 0.05f)
                d = Sdf.SmoothMin(
                    d,
                    Sdf.Limb(
                        p, new(ankle.X, 0.050f, -0.012f), new(ankle.X, ankleTop + 0.03f, -0.010f), 0.031f + puff + wide,
                        0.0315f + puff + wide),
                    0.030f);
            return d;
        };
    }

    Part Sole(Field shoe, float height, FigureLook m, float wider = 0.003f)
    {
        Field sole = p =>
        {
            // The heel is 0.0015 thicker than the front.
            var top = height + (p.Z < -0.002f ? 0.0015f : 0);
            // Always reads the shoe at height 0.026, so the sole has upright sides however the
            // shoe curves above it.
            var outline = shoe(new(p.X, 0.026f, p.Z)) - wider;
            return Sdf.SmoothMax(outline, MathF.Abs(p.Y - top / 2) - top / 2, 0.006f);
        };
        var mesh = SurfaceNets.Build(sole, new(-0.14f, -0.012f, -0.09f), new(0.14f, height + 0.014f, 0.17f), 0.0085f);
        return new("sole", Finish(mesh, sole, 0, 0.0026f), m);
    }

    /// <summary>
    /// Top must not be lower than where keep ends the shoe, since the box stops only 0.02 above it.
    /// </summary>
    WorkMesh ShoePiece(Field shoe, Field keep, float top, float fold = 0.004f, float cell = 0.0086f) =>
        Finish(
            SurfaceNets.Build(shoe, new(-0.15f, -0.01f, -0.10f), new(0.15f, top + 0.02f, 0.18f), cell).Keep(keep), shoe, fold,
            0.0023f);

    /// <summary>Height of the top of a shoe at a place on the foot.</summary>
    static float Instep(Field shoe, float x, float z)
    {
        // Starts above the foot and sinks by 0.9 of the distance left, so it closes in on the
        // surface without jumping through. The place must lie over the shoe, or there is no
        // surface to stop it.
        var y = 0.09f;
        for (var k = 0; k < 20; k++)
            y -= shoe(new(x, y, z)) * 0.9f;
        return y;
    }

    public IEnumerable<Part> Sneakers(FigureLook upper, FigureLook accent, FigureLook sole, bool high = false)
    {
        var top = high ? 0.105f : 0.076f;
        var shoe = high ? ShoeBody(0.004f, 0.100f, wide: 0.005f) : ShoeBody(0.004f, 0.072f);
        // The upper edge falls towards the toes: at z = 0.09 it is 0.01 lower than at the heel.
        Field opening = p => p.Y - (top - 0.10f * MathF.Max(0, p.Z + 0.01f));
        Field cap = p => 0.080f - p.Z;
        // Upper and cap share the border at z = 0.080. Both reach down to 0.014, inside the sole
        // of 0.021, so no slit shows.
        yield return new("shoe", ShoePiece(shoe, And(opening, Above(0.014f), Not(cap)), top), upper);
        yield return new("shoe cap", ShoePiece(p => shoe(p) - 0.0015f, And(opening, Above(0.014f), cap), 0.08f), accent);
        yield return Sole(shoe, 0.021f, sole);
        var laces = new WorkMesh();
        foreach (var x in Skeleton.Sides)
            for (var i = 0; i < 3; i++)
            {
                // A point within the foot, from which the lace is cast outwards, 0.62 radians to
                // either side of straight up. The last row, at 0.067, stays behind the cap.
                Vector3 inside = new(At("L Toe0").X * x, 0.030f, 0.040f + i * 0.0135f);
                laces.Append(Strap(t => OnShoe(shoe, inside, new(MathF.Sin(t * 0.62f), MathF.Cos(t * 0.62f), 0)), inside, 0.0034f,
                    0.0026f, 8, 6));
            }
        yield return new("laces", body.Bind(laces), accent, false);
    }

    /// <param name="strap">Across the instep, with a button; ballet shoes wear crossed ribbons instead.</param>
    public IEnumerable<Part> MaryJanes(FigureLook leather, FigureLook sole, FigureLook? strap = null, FigureLook? ribbon = null)
    {
        const float instep = 0.029f, anklet = 0.094f;
        var shoe = ShoeBody(0.002f, 0);
        var ankle = At("L Foot");
        // Negated, so the inside of the ellipsoid is what gets cut out for the foot.
        Field opening = p =>
        {
            p.X = MathF.Abs(p.X);
            return -Sdf.Ellipsoid(p - new Vector3(ankle.X + 0.002f, 0.080f, 0.016f), new(0.033f, 0.047f, 0.060f));
        };
        yield return new("shoe", ShoePiece(shoe, And(opening, Above(0.008f)), 0.07f, 0.0035f, 0.0072f), leather);
        yield return Sole(shoe, 0.012f, sole, 0.0015f);
        // All three meshes are filled in any case; which of them become parts depends on the looks
        // given.
        WorkMesh straps = new(), buttons = new(), ribbons = new();
        foreach (var x in Skeleton.Sides)
        {
            Vector3 foot = new(ankle.X * x, 0.036f, instep);
            Vector3 leg = new(ankle.X * x, anklet, ankle.Z);
            straps.Append(Strap(t => OnFoot(foot, new(MathF.Sin(t * 1.45f), MathF.Cos(t * 1.45f), 0)), foot, 0.0062f, 0.0022f,
                12, 6));
            // The X of the direction has the sign of the foot, so the buttons sit on the outer
            // sides.
            buttons.Ball(OnFoot(foot, new(x, 0.55f, 0)), 0.0062f, 4, 7);
            // Two ribbons go once round the leg and swing in opposite ways: 0.022 apart from the
            // middle height at the sides, level at front and back, where they cross.
            foreach (var rise in Skeleton.Sides)
                ribbons.Append(Strap(
                    t => OnFoot(leg with { Y = anklet + rise * 0.022f * MathF.Sin(t * MathF.PI) },
                        new(MathF.Sin(t * MathF.PI), 0, MathF.Cos(t * MathF.PI))),
                    leg, 0.0050f, 0.0012f, 16, 4));
        }
        if (strap is { } one)
        {
            yield return new("strap", body.Bind(straps), one);
            yield return new("buttons", body.Bind(buttons), Fabrics.Metal("#FFE9A8"), false);
        }
        if (ribbon is { } other)
            yield return new("ribbon", body.Bind(ribbons), other, false);
    }

    /// <summary>Just above the sock, seen from a point inside foot or leg.</summary>
    Vector3 OnFoot(Vector3 from, Vector3 way) => OnShoe(p => body.Body.Distance(p) - 0.0060f, from, way);

    /// <summary>
    /// From must lie inside and way must not be zero. It starts 0.05 out and corrects by 0.9 of the
    /// distance, outwards too if that is still inside. Straight onto a surface at 0.035 it goes
    /// 0.05, 0.0365, 0.03515.
    /// </summary>
    static Vector3 OnShoe(Field shoe, Vector3 from, Vector3 way)
    {
        way = Vector3.Normalize(way);
        var far = 0.05f;
        for (var i = 0; i < 24; i++)
            far -= shoe(from + way * far) * 0.9f;
        return from + way * far;
    }

    public IEnumerable<Part> Boots(FigureLook leather, FigureLook sole, FigureLook? fur = null, float top = 0.20f)
    {
        var foot = ShoeBody(0.007f, 0.09f);
        Field leg = new BlobField(body.Blobs(0.006f, 0.018f, feet: false, arms: false)).Distance;
        // The leg is used only above 0.06, so the foot's form alone shapes the lower part, and the
        // blend hides the join.
        Field boot = p => Sdf.SmoothMin(foot(p), MathF.Max(leg(p), 0.06f - p.Y), 0.035f);
        yield return new("boot", ShoePiece(boot, And(Below(top), Above(0.014f)), top, 0.006f, 0.0110f), leather);
        // Drawn from the foot alone, without the leg.
        yield return Sole(foot, 0.022f, sole, 0.003f);
        if (fur is null)
            yield break;
        foreach (var side in new[] { "L", "R" })
        {
            var knee = At($"{side} Calf");
            var ankle = At($"{side} Foot");
            // The point on the shin at the height of the boot's top: with ankle 0.06, knee 0.26
            // and top 0.20 it is 0.7 of the way up. The knee must be higher than the ankle.
            var c = Vector3.Lerp(ankle, knee, (top - ankle.Y) / (knee.Y - ankle.Y)) - new Vector3(0, 0, 0.0065f);
            yield return Roll("boot fur", fur.Value, c, Vector3.UnitY, new(0.050f), 0.0135f, $"{side} Calf");
        }
    }

    /// <summary>Fluffy slippers with ears and a little face.</summary>
    public IEnumerable<Part> BunnySlippers(FigureLook fur, FigureLook inner, FigureLook face)
    {
        var shoe = ShoeBody(0.008f, 0);
        var ankle = At("L Foot");
        var tip = At("L Toe0");
        Field opening = p =>
        {
            p.X = MathF.Abs(p.X);
            return -Sdf.Ellipsoid(p - new Vector3(ankle.X + 0.002f, 0.084f, 0.002f), new(0.036f, 0.050f, 0.052f));
        };
        Field ears = p =>
        {
            // The first fold centres on either foot, the second splits it into two ears, so one
            // limb gives four.
            p.X = MathF.Abs(p.X) - tip.X;
            p.X = MathF.Abs(p.X) - 0.016f;
            return Sdf.Limb(p, new(0, 0.055f, 0.056f), new(0.008f, 0.096f, 0.020f), 0.0065f, 0.0105f);
        };
        // The ears are blended in before meshing, so fur and ears are one surface, and the keep
        // field cuts both.
        yield return new(
            "slipper",
            ShoePiece(p => Sdf.SmoothMin(shoe(p), ears(p), 0.006f), And(opening, Above(0.006f)), 0.11f, 0.004f, 0.0092f), fur,
            false);
        yield return Sole(shoe, 0.012f, inner, 0.002f);
        var dots = new WorkMesh();
        // A larger dot in front for the nose and two behind it for eyes. Instep is given the shoe
        // without ears, so the dots rest on the shoe itself.
        foreach (var x in Skeleton.Sides)
            foreach (var (dx, z, r) in new[] { (0f, 0.122f, 0.0072f), (0.015f, 0.106f, 0.0048f), (-0.015f, 0.106f, 0.0048f) })
                dots.Ball(new(tip.X * x + dx, Instep(shoe, tip.X * x + dx, z) + 0.004f, z + 0.003f), r, 4, 7);
        yield return new("slipper face", body.Bind(dots), face, false);
    }
}
