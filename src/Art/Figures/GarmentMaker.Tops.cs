/*
 * Builds tops, vests, coats, hoods and scarves, with the pieces fixed to them, from distance
 * fields in which negative means inside. TopField gives the garment's surface; Top, Vest, Collar
 * and Coat keep the region of it where their masks are negative, while Hood and Scarf shape solids
 * of their own around the neck. Trims and belts reuse the garment's field minus a small amount,
 * which puts them just outside the cloth. Emblem, ButtonRow and HoodieDetails compute the field
 * anew, so loose and straight must agree with the top beneath. Methods returning IEnumerable build
 * nothing until enumerated, and build again on a second enumeration.
 */
using SnowTown.Art.Geometry;

namespace SnowTown.Art.Figures;

/// <summary>
/// Selects the opening that Top cuts. Round uses both size and drop, V only size, and Straps
/// neither; Straps also makes Top ignore its sleeve argument.
/// </summary>
enum Neck
{
    Round,
    V,
    Straps,
}

// Everything worn on the upper body.
sealed partial class GarmentMaker
{
    /// <param name="straight">1 = hangs straight from the chest, 0 = follows the waist.</param>
    Field TopField(float loose, float sleeves, float straight)
    {
        var blobs = body.Blobs(loose, sleeves, feet: false);
        // At 0 the ellipsoid is left out altogether and the body's own waist shows. Above 0 it
        // fills the waist: with straight 1 and loose 0.008 its half width is ChestHalf + 0.014.
        if (straight > 0)
            blobs.Add(
                Blob.Ellipsoid(
                    _bones["Bip001 Spine1"],
                    new(0, Hip + 0.075f, 0),
                    new(_s.ChestHalf + loose - 0.004f + straight * 0.010f, 0.165f, 0.074f + loose),
                    0.05f
                )
            );
        return new BlobField(blobs).Distance;
    }

    /// <param name="sleeve">Part of the arm that is covered.</param>
    /// <param name="hem">Lower edge, seen from the hip.</param>
    /// <param name="band">Width of the trim.</param>
    public IEnumerable<Part> Top(
        FigureLook cloth,
        FigureLook trim,
        float sleeve = 1,
        float hem = -0.035f,
        float loose = 0.008f,
        float size = 0.060f,
        float drop = 0,
        float straight = 1,
        float band = 0.014f,
        Neck neck = Neck.Round,
        bool hemTrim = true
    )
    {
        var field = TopField(loose, loose * 0.6f, straight);
        // With straps the covered arm length is a fixed 0.004, whatever sleeve says; otherwise it
        // is that fraction of SleeveFull, less 0.012.
        float length = neck == Neck.Straps ? 0.004f : SleeveFull * sleeve - 0.012f;
        Field Opening(float grow) =>
            neck switch
            {
                Neck.V => VNeck(size, grow),
                Neck.Straps => Straps(0.009f - grow * 0.9f, grow),
                _ => Neckline(size + grow, drop),
            };
        // The garment's region drawn in by b from its edges: the opening grows, the hem rises and
        // the sleeve shortens. Without hemTrim the hem stays put for any b, and with straps the
        // arm edge does, so no trim strip arises there.
        Field Inside(float b) =>
            And(Opening(b), Above(Hip + hem + (hemTrim ? b : 0)), Sleeve(neck == Neck.Straps ? length : length - b));
        // Cloth begins at three quarters of the band and the trim covers the whole band, so the
        // two overlap. For band 0.014 the cloth starts 0.0105 in and the trim ends at 0.014, which
        // leaves 0.0035 of overlap and no gap.
        yield return new("top", Shell(field, Inside(band * 0.75f), hemTrim ? 0 : 0.005f, low: Hip + hem - 0.03f), cloth); // reaches a little below the trim
        // The strip between Inside(0) and Inside(band), lifted 0.0018 off the cloth so that the
        // overlap does not lie in one surface. The cell is capped at three quarters of the band,
        // because a coarser grid could miss a narrow strip.
        yield return new(
            "top trim",
            Shell(
                p => field(p) - 0.0018f,
                And(Inside(0), Not(Inside(band))),
                0.005f,
                MathF.Min(Cell, band * 0.75f),
                Hip + hem - 0.03f
            ),
            trim
        );
    }

    /// <summary>Waistcoat or slipover, worn over another top.</summary>
    public IEnumerable<Part> Vest(FigureLook cloth, FigureLook trim, float loose = 0.014f, float hem = 0.01f, float depth = 0.115f)
    {
        var field = TopField(loose, loose * 0.5f, 0.4f);
        // Same scheme as in Top, but the hem rises by 1.2 times the band. The trim runs from 0 to
        // 0.013 and the cloth starts at 0.010, an overlap of 0.003 at neck and armholes.
        Field Inside(float band) => And(VNeck(depth, band), Above(Hip + hem + band * 1.2f), Armhole(band));
        yield return new("vest", Shell(field, Inside(0.010f), 0, low: Hip + hem - 0.03f), cloth);
        yield return new(
            "vest trim",
            Shell(p => field(p) - 0.0015f, And(Inside(0), Not(Inside(0.013f))), 0.005f, 0.0105f, Hip + hem - 0.03f),
            trim
        );
    }

    /// <summary>Two soft flaps at the neck.</summary>
    public IEnumerable<Part> Collar(FigureLook cloth, float loose = 0.010f, float length = 0.040f, bool pointed = false)
    {
        Field field = p => TopField(loose, 0, 0)(p) - 0.004f;
        // Mask of the flaps, negative inside. r is the distance from a point at the neck and a the
        // angle from straight ahead, 0 in front and pi at the back; taking its absolute value
        // makes left and right alike.
        Field flap = p =>
        {
            float r = Vector3.Distance(p * new Vector3(1, 1, 0.95f), new(0, NeckBase + 0.012f, 0.012f)),
                a = MathF.Abs(MathF.Atan2(p.X, p.Z));
            // Outer edge of the flap by angle. Pointed: longest at a = 0.42, where the default
            // length gives 0.050 + 0.040 = 0.090, then falling to 35 percent of length. Round:
            // grows from nothing at a = 0.06 to full length at about 0.35 and stays there.
            float reach =
                0.050f
                + length
                    * (
                        pointed
                            ? MathF.Max(0.35f, 1 - MathF.Abs(a - 0.42f) * 1.5f)
                            : MathF.Min(1, MathF.Sqrt(MathF.Max(0, a - 0.06f) * 3.4f))
                    );
            // Keeps the ring between radius 0.048 and reach, and removes angles below 0.05 on both
            // sides of the middle. That gap is what makes two flaps out of one ring.
            return MathF.Max(MathF.Max(r - reach, 0.048f - r), 0.05f - a);
        };
        yield return new(
            "collar",
            Shell(
                field,
                And(flap, p => MathF.Abs(p.X) - 0.12f),
                0.004f,
                0.0095f,
                NeckBase - 0.11f,
                NeckBase + 0.05f,
                0.13f,
                0.13f
            ),
            cloth with
            {
                Thread = default,
            }
        );
    }

    /// <summary>
    /// Lays a flat shape on the front of the top at height y. A different loose or straight from
    /// the top's would let it sink into the cloth or float before it.
    /// </summary>
    public Part Emblem(Func<Vector2, float> shape, float y, FigureLook material, float loose = 0.008f, float straight = 1) =>
        new(
            "emblem",
            Patch(TopField(loose, loose * 0.5f, straight), shape, new(0, y), 0.07f, 0.0028f, 0),
            material with
            {
                Thread = default,
                Folds = 0,
            },
            false,
            false
        );

    /// <summary>
    /// Spreads count buttons evenly with both ends included: from 0 to 0.3 with count 4 gives 0,
    /// 0.1, 0.2 and 0.3. The MathF.Max avoids dividing by zero for a single button, which then sits
    /// at from; a count of 0 gives an empty row.
    /// </summary>
    public Part ButtonRow(
        FigureLook m,
        float from,
        float to,
        int count,
        float loose = 0.008f,
        float straight = 1,
        float x = 0,
        float radius = 0.0075f
    ) =>
        Buttons(
            TopField(loose, loose * 0.5f, straight),
            m,
            radius,
            [.. Enumerable.Range(0, count).Select(i => (x, from + (to - from) * i / MathF.Max(1, count - 1)))]
        );

    /// <summary>Belly pocket and strings of a hoodie.</summary>
    public IEnumerable<Part> HoodieDetails(FigureLook cloth, FigureLook strings, float loose)
    {
        var field = TopField(loose, loose * 0.5f, 1);
        // The second term slants the sides: half the width is 0.058 at the pocket's middle and
        // about 0.042 at 0.03 above it. Lower down the limit of 0.062 passed to Pocket takes over.
        yield return new(
            "pocket",
            Patch(
                field,
                p => MathF.Max(Pocket(p, 0.062f, 0.030f), MathF.Abs(p.X) + 0.55f * p.Y - 0.058f),
                new(0, Hip + 0.035f),
                0.08f,
                0.0040f,
                0.004f
            ),
            cloth,
            Detail: Detail.Fine
        );
        var mesh = new WorkMesh();
        foreach (float x in Sides)
        {
            // Both ends are looked up on the cloth and pushed 0.002 forward, so the string lies on
            // the hoodie instead of in it.
            Vector3 a = OnFront(field, x * 0.022f, NeckBase - 0.034f) + new Vector3(0, 0, 0.002f),
                b = OnFront(field, x * 0.025f, NeckBase - 0.092f) + new Vector3(0, 0, 0.002f);
            float l = Vector3.Distance(a, b);
            // The pairs are distance along the string and radius. Near-zero radii close the ends,
            // and the last 0.012 thickens from 0.0030 to 0.0045 as a tip; measuring l first puts
            // that tip exactly at b.
            mesh.Turn(
                a,
                b - a,
                6,
                (0, 0.0001f),
                (0, 0.0030f),
                (l - 0.012f, 0.0030f),
                (l - 0.012f, 0.0045f),
                (l, 0.0045f),
                (l, 0.0001f)
            );
        }
        yield return new("strings", body.Bind(mesh), strings, false);
    }

    /// <summary>A hood lying on the back: soft roll around the neck with a pouch.</summary>
    public IEnumerable<Part> Hood(FigureLook cloth, FigureLook? fur = null, float size = 1)
    {
        var c = new Vector3(0, NeckBase + 0.004f, -0.006f);
        // Distance to a torus lying flat around the origin. Callers tilt it by shearing q.Y
        // beforehand.
        float Ring(Vector3 q, float radius, float thick) =>
            MathF.Sqrt(MathF.Pow(new Vector2(q.X, q.Z * 1.02f).Length() - radius, 2) + q.Y * q.Y) - thick;
        Field field = p =>
        {
            var q = p - c;
            // Tilts the roll: its middle lies where y = -0.28 z, so at 0.07 behind the neck it is
            // about 0.02 higher. The roll also thickens there, from 0.019 to 0.027 at size 1.
            q.Y += 0.28f * q.Z;
            float ring = Ring(q, 0.070f * size, 0.019f * size + 0.008f * Math.Clamp(-q.Z / 0.07f, 0, 1));
            return Sdf.SmoothMin(
                ring,
                Sdf.Ellipsoid(p - c - new Vector3(0, -0.040f, -0.086f) * size, new Vector3(0.070f, 0.056f, 0.036f) * size),
                0.03f
            );
        };
        yield return Solid(
            "hood",
            field,
            c + new Vector3(0, -0.02f, -0.02f),
            new Vector3(0.13f, 0.11f, 0.14f) * size,
            cloth,
            0.0105f,
            "Spine2"
        );
        if (fur is not null)
            yield return Solid(
                "hood fur",
                p =>
                {
                    // Uses the same tilt as the hood, so the fur follows its roll, slightly higher
                    // and on a wider circle. Its thickness does not scale with size.
                    var q = p - c - new Vector3(0, 0.014f, 0);
                    q.Y += 0.28f * q.Z;
                    return Ring(q, 0.078f * size, 0.0135f);
                },
                c,
                new(0.125f, 0.07f, 0.125f),
                fur.Value,
                0.0105f,
                "Spine2"
            ) with
            {
                HasOutline = false,
            };
    }

    // ---------------------------------------------------------------- coats

    public IEnumerable<Part> Coat(
        FigureLook cloth,
        FigureLook trim,
        FigureLook? buttons,
        float length = 0.20f,
        float flare = 0.158f,
        float sleeve = 1,
        FigureLook? fur = null,
        FigureLook? belt = null,
        float loose = 0.015f,
        bool pockets = false
    )
    {
        float bottom = Hip - length,
            top = Waist + 0.02f;
        var upper = TopField(loose, 0.006f, 1);
        Field bell = p =>
        {
            // 0 at the waist and 1 at the hem. It may run on to 1.1 so that the skirt keeps
            // widening a little below the hem, where the mask cuts it.
            float t = Math.Clamp((top - p.Y) / (top - bottom), 0, 1.1f);
            // The radius goes from the waist's to flare, with six shallow folds that deepen
            // towards the hem. Z counts 1.28 times at the waist and 1.10 at the hem, so the skirt
            // is flat above and rounder below. The 0.85 damps the value, which the stretched Z and
            // the slope make grow faster than true distance.
            return 0.85f
                * (
                    new Vector2(p.X, p.Z * (1.28f - 0.18f * t)).Length()
                    - (_s.WaistHalf + loose + 0.007f) * (1 - t)
                    - flare * t
                    - 0.004f * t * MathF.Cos(MathF.Atan2(p.X, p.Z) * 6)
                );
        };
        // The skirt is cut off at top before blending, or the cone would go on up through the
        // chest.
        Field field = p => Sdf.SmoothMin(upper(p), MathF.Max(bell(p), p.Y - top), 0.035f);
        float arm = SleeveFull * sleeve - 0.006f;
        // Fur gets a wider neck opening. The last mask drops whatever lies below the hip and more
        // than 0.24 to the side; a flare beyond that would be clipped too. It is a bare yes or no,
        // not a distance.
        Field all = And(Neckline(fur is null ? 0.060f : 0.074f), Above(bottom), Sleeve(arm), p =>
            p.Y < Hip - 0.05f && MathF.Abs(p.X) > 0.24f ? 1 : -1
        );
        // Pockets and front edge pass the same two heights to Hanging as the cloth does, which
        // keeps the layers together. Change them in step.
        yield return new("coat", Hanging(Shell(field, all, 0.008f, Cell, bottom - 0.02f), Hip + 0.02f, bottom), cloth);
        if (belt is not null)
        {
            float y = Waist - 0.012f;
            // A strip 0.032 high, raised 0.005 off the coat. The limit on X keeps the sleeves out
            // of it.
            yield return new(
                "belt",
                Shell(
                    p => field(p) - 0.005f,
                    And(Below(y + 0.016f), Above(y - 0.016f), p => MathF.Abs(p.X) - 0.13f),
                    0.006f,
                    0.0095f,
                    y - 0.04f,
                    y + 0.04f,
                    0.15f,
                    0.14f
                ),
                belt.Value
            );
            yield return Bow(belt.Value, OnFront(field, 0, y) + new Vector3(0, 0, 0.010f), 0.052f, "Spine");
            // Nine points on the coat's front, from beside the neck inwards and down to the chest.
            // Only one side is computed; the shape below mirrors it. They depend on the belt
            // branch, so a coat without a belt gets no lapel.
            Vector3[] lapel =
            [
                .. Enumerable
                    .Range(0, 9)
                    .Select(i =>
                    {
                        float t = i / 8f;
                        return OnFront(field, 0.062f - 0.056f * t, NeckBase - 0.004f - 0.135f * t) + new Vector3(0, 0, 0.002f);
                    }),
            ];
            yield return Solid(
                "lapel",
                p => // soft shawl collar
                {
                    // Folding X onto the positive side makes the one chain of limbs serve both
                    // halves.
                    p.X = MathF.Abs(p.X);
                    float d = 1;
                    for (int i = 0; i + 1 < lapel.Length; i++)
                        d = MathF.Min(d, Sdf.Limb(p, lapel[i], lapel[i + 1], 0.0125f, 0.0125f));
                    // The box is centred on the middle point, moved to X = 0. The chain reaches
                    // about 0.068 above and below it, plus 0.0125 of thickness, which fits the
                    // half height of 0.095.
                    return d;
                },
                lapel[4] with
                {
                    X = 0,
                },
                new(0.09f, 0.095f, 0.060f),
                trim,
                0.0095f
            );
        }
        if (pockets)
            foreach (float x in Sides)
                yield return new(
                    "pocket",
                    Hanging(
                        Patch(field, p => Pocket(p, 0.030f, 0.028f), new(x * 0.072f, Hip - 0.02f), 0.045f, 0.0065f, 0.005f),
                        Hip + 0.02f,
                        bottom
                    ),
                    cloth,
                    Detail: Detail.Fine
                );
        // Ends the whole sequence, so the raised edge, the buttons and the fur pieces are only
        // made when buttons are given.
        if (buttons is null)
            yield break;
        // The front edge: a thin raised lip.
        Field placket = p => field(p) - 0.0030f;
        // Meshes only a narrow box at the front, then keeps X from -0.007 to 0.003 and Z beyond
        // 0.02, so no second lip appears on the back.
        yield return new(
            "coat edge",
            Hanging(
                Finish(
                    SurfaceNets
                        .Build(placket, new(-0.02f, bottom - 0.01f, 0.01f), new(0.03f, NeckBase + 0.02f, 0.22f), 0.0105f)
                        .Keep(And(all, p => MathF.Abs(p.X + 0.002f) - 0.0050f, p => 0.02f - p.Z)),
                    field,
                    0
                ),
                Hip + 0.02f,
                bottom
            ),
            trim,
            false,
            false
        );
        yield return Buttons(
            field,
            buttons.Value,
            0.0105f,
            [.. Enumerable.Range(0, 4).Select(i => (0.022f, NeckBase - 0.072f - i * 0.058f))]
        );
        if (fur is null)
            yield break;
        yield return FurCollar(fur.Value);
        foreach (var cuff in FurCuffs(fur.Value))
            yield return cuff;
    }

    public IEnumerable<Part> Scarf(FigureLook cloth)
    {
        var c = new Vector3(0, NeckBase + 0.016f, 0.004f);
        yield return Solid(
            "scarf",
            p =>
            {
                var q = p - c;
                q.Y += 0.16f * q.Z;
                float r = new Vector2(q.X, q.Z).Length() - 0.056f;
                // Two rolls, one above the other, joined with a plain minimum so that the crease
                // between them stays sharp.
                float d = MathF.Min(
                    new Vector2(r - 0.004f, q.Y + 0.013f).Length() - 0.021f,
                    new Vector2(r, q.Y - 0.014f).Length() - 0.018f
                );
                float end = Sdf.Limb(
                    p,
                    c + new Vector3(0.030f, -0.02f, 0.070f),
                    c + new Vector3(0.042f, -0.165f, 0.088f),
                    0.020f,
                    0.027f
                );
                // Flattens the round limb to a slab 0.018 thick. The slab's middle moves forward
                // as it falls, from about 0.080 at the knot to 0.093 at the lower end, so the end
                // hangs clear of the chest.
                end = Sdf.SmoothMax(end, MathF.Abs(p.Z - c.Z - 0.078f + (p.Y - c.Y) * 0.09f) - 0.009f, 0.006f);
                return Sdf.SmoothMin(d, end, 0.006f);
            },
            c + new Vector3(0, -0.07f, 0.02f),
            new(0.10f, 0.135f, 0.12f),
            cloth,
            0.0092f,
            "Spine2"
        );
    }
}
