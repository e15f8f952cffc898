/*
 * Builds headwear as distance fields or turned profiles around the skull, in units of the head.
 * HeadShell lifts the skull's surface and keeps the part where a field is negative, HeadSolid
 * meshes a free form, and both end in ToHead, which scales to the figure and binds to the head
 * bone. ToHead must come last and only once, since the fields and light baking expect head units.
 * Hats of several parts rely on their lifts: the piece with the larger one covers the edge of the
 * other. Most methods are iterators, so their meshes are built only while the result is
 * enumerated.
 */
using SnowTown.Art.Geometry;

namespace SnowTown.Art.Figures.Tailoring;

// Hats. Everything on the head is made in head units: the crown is about 1.07 above the middle, an ear 0.9 beside it.
sealed partial class Tailor
{
    /// <summary>
    /// Lift above the skull for several hats. Their brims and trimmings use larger lifts, so
    /// raising this may push the hat through them.
    /// </summary>
    const float Crown = 0.17f;

    /// <summary>Lower edge of hats: high on the forehead, low at the neck.</summary>
    public static float HatEdge(Vector3 p, float front = 0.56f, float back = -0.20f) =>
        front + (back - front) * (0.5f - 0.5f * Math.Clamp(p.Z / 1.1f, -1, 1)) - p.Y;

    /// <summary>Shell around the skull; <paramref name="keep"/> selects the covered part.</summary>
    /// <param name="hole">Cut out of it afterwards, so that what is left may be narrower than a cell.</param>
    WorkMesh HeadShell(float lift, Field keep, float fold, float cell = 0.085f, Field? relief = null, Field? hole = null)
    {
        // The relief adds thickness that varies from place to place, on top of the even lift.
        Field shell = p => head.Skull(p) - lift - (relief?.Invoke(p) ?? 0);
        var mesh = SurfaceNets.Build(shell, new(-1.6f, -1.2f, -1.6f), new(1.6f, 1.9f, 1.6f), cell).Keep(keep);
        // Keep holds on to negative values, so the hole is turned inside out first.
        if (hole != null)
            mesh = mesh.Keep(Not(hole));
        // Light is baked while the mesh still has the coordinates of the shell field; after ToHead
        // it would be sampled in the wrong places.
        return ToHead(mesh.BakeLight(shell, 0.3f, 0.8f).Simplify(0.010f, 0.4f).FoldEdges(fold));
    }

    /// <summary>A small closed form on the head.</summary>
    Part HeadSolid(string name, Field form, Vector3 middle, float reach, FigureLook look, float cell = 0.085f)
    {
        // A cube of half width reach around the middle; whatever of the form lies outside it is
        // lost.
        var mesh = SurfaceNets.Build(form, middle - new Vector3(reach), middle + new Vector3(reach), cell);
        return new(name, ToHead(mesh.BakeLight(form, 0.15f).Simplify(cell * 0.12f, 0.4f)), look);
    }

    /// <summary>
    /// With mirrored false the mesh keeps the texture coordinates it came with, which turned pieces
    /// and flowers need.
    /// </summary>
    WorkMesh ToHead(WorkMesh mesh, bool mirrored = true) =>
        (mirrored ? mesh.Halves() : mesh).Each(v =>
        {
            // The angle runs from 0 in front to pi at the back on both sides, so left and right
            // share one pattern and meet without a jump. It has to be read before the position is
            // scaled and moved below.
            if (mirrored)
                v.Uv = new(MathF.Abs(MathF.Atan2(v.Position.X, v.Position.Z)), v.Position.Y);
            v.Uv *= head.Size;
            v.Position = head.Centre + v.Position * head.Size;
            // A single bone, so hats move stiffly with the head.
            v.BindTo(_bones["Bip001 Head"]);
            return v;
        });

    public IEnumerable<Part> Beanie(FigureLook knit, FigureLook brim)
    {
        // HatEdge is negative above the edge, so adding 0.10 starts the hat that much higher,
        // hidden under the brim. The relief makes the top looser: at y = 1.3 it adds 0.13 * 0.8 =
        // 0.104.
        yield return new("hat", HeadShell(Crown, p =>
            HatEdge(p) + 0.10f, 0.03f, relief: p => 0.13f * MathF.Max(0, p.Y - 0.5f)), knit);
        // Keeps a band from the edge to 0.27 above it. In front it ends near y = 0.83, where the
        // hat has swollen to 0.17 + 0.043 = 0.213, still just under this 0.220.
        yield return new("hat brim", HeadShell(0.220f, p => MathF.Max(HatEdge(p), -HatEdge(p) - 0.27f), 0.07f), brim);
    }

    /// <param name="side">0 = on top, else where two of them sit.</param>
    public Part Pompom(FigureLook fur, float side = 0, float radius = 0.21f)
    {
        // For a pair, folding X at the middle makes one ball serve both sides, so side must not be
        // negative. The box is centred on the head and wide enough for both.
        var middle = side == 0 ? new Vector3(0, 1.50f, -0.12f) : new Vector3(side, 1.22f, -0.10f);
        return HeadSolid("pompom", p => (p with { X = side == 0 ? p.X : MathF.Abs(p.X) } - middle).Length() - radius,
            middle with { X = 0 }, side + radius + 0.12f, fur, 0.10f);
    }

    /// <summary>Two pointed ears that grow out of a knitted hat, pink inside.</summary>
    public IEnumerable<Part> CatEars(FigureLook knit, FigureLook inside)
    {
        var middle = new Vector3(0.62f, 1.20f, -0.02f);
        float Ear(Vector3 p, float size)
        {
            // Folded at the middle, so one ear is described and two come out.
            p.X = MathF.Abs(p.X);
            var q = p - middle;
            q = new(q.X * 0.88f - q.Y * 0.47f, q.X * 0.47f + q.Y * 0.88f, q.Z); // leans outwards
            // Half the width at this height: 0.30 at the middle, nothing at 0.30 / 0.62 = 0.48
            // above it. The limit of -0.25 stops the ear from widening further down.
            var narrow = 0.30f * size - 0.62f * MathF.Max(-0.25f, q.Y);
            return Sdf.SmoothMax(0.8f * (MathF.Abs(q.X) - narrow), MathF.Abs(q.Z) - 0.085f, 0.08f);
        }
        yield return HeadSolid("ears", p => Sdf.SmoothMax(Ear(p, 1), 0.95f - p.Y, 0.05f), new(0, 1.25f, 0), 1.15f, knit, 0.075f);
        // Size narrows and shortens the inner ear but leaves its thickness alone. Moved forwards
        // by 0.045, it stands out in front and stays buried behind.
        yield return HeadSolid("ears inside", p =>
            Sdf.SmoothMax(Ear(p - new Vector3(0, 0.02f, 0.045f), 0.62f), 1.12f - p.Y, 0.04f), new(0, 1.25f, 0.05f), 1.1f, inside,
            0.065f);
    }

    /// <summary>Two long ears, one of them a little bent.</summary>
    public IEnumerable<Part> BunnyEars(FigureLook wool, FigureLook inside)
    {
        var middle = new Vector3(0, 1.60f, -0.08f);
        float Ear(Vector3 p, float size)
        {
            // Must be read before X is folded, or both ears would bend alike.
            float side = MathF.Sign(p.X);
            var tip = side > 0 ? 0.72f : 0.50f;
            p.X = MathF.Abs(p.X);
            // Stretching Z flattens the ears, and the factor 0.5 at the end brings the distances
            // back to scale. The points below lie in stretched space: z = -0.20 is really about
            // -0.095.
            p.Z *= 2.1f;
            Vector3 root = new(0.30f, 1.10f, -0.16f);
            Vector3 bend = new(0.38f, 1.68f, -0.20f);
            Vector3 end = new(tip, 2.02f, -0.16f);
            return 0.5f * Sdf.SmoothMin(Sdf.Limb(p, root, bend, 0.11f * size, 0.175f * size),
                Sdf.Limb(p, bend, end, 0.175f * size, 0.085f * size), 0.06f);
        }
        yield return HeadSolid("ears", p => Ear(p, 1), middle, 1.0f, wool, 0.065f);
        // The size thins the inner ear around the same centre line. The cut at 1.34 keeps the
        // lining off the root.
        yield return HeadSolid("ears inside", p =>
            Sdf.SmoothMax(Ear(p - new Vector3(0, 0, 0.050f), 0.62f), 1.34f - p.Y, 0.05f), middle, 1.0f, inside, 0.055f);
    }

    /// <summary>So long that its end falls over to one side, with a bobble that swings there.</summary>
    public IEnumerable<Part> StockingCap(FigureLook knit, FigureLook brim, FigureLook fur)
    {
        // Each limb starts with the radius at which the one before ends, 0.66, 0.33, 0.22, 0.11,
        // so the sock tapers without steps.
        Vector3 root = new(0.02f, 0.92f, -0.12f), bow = new(0.62f, 1.72f, -0.16f), fall = new(1.20f, 1.46f, -0.06f),
            end = new(1.46f, 0.92f, 0.04f);
        Field form = p =>
        {
            var sock = Sdf.SmoothMin(Sdf.Limb(p, root, bow, 0.66f, 0.33f),
                Sdf.SmoothMin(Sdf.Limb(p, bow, fall, 0.33f, 0.22f), Sdf.Limb(p, fall, end, 0.22f, 0.11f), 0.10f), 0.16f);
            // The lift of 0.19 has to stay below the brim's 0.235.
            return Sdf.SmoothMin(head.Skull(p) - Crown - 0.02f, sock, 0.14f);
        };
        // The box goes further to +X and up than for other hats because the tail reaches x = 1.57.
        // Keep looks only at height, so a tail hanging below the hat's edge would be cut off.
        var mesh = SurfaceNets.Build(form, new(-1.6f, -0.4f, -1.6f), new(1.9f, 2.3f, 1.6f), 0.080f).Keep(p => HatEdge(p) + 0.10f);
        yield return new("hat", ToHead(mesh.BakeLight(form, 0.3f, 0.8f).Simplify(0.010f, 0.4f).FoldEdges(0.03f)), knit);
        yield return new("hat brim", HeadShell(0.235f, p => MathF.Max(HatEdge(p), -HatEdge(p) - 0.30f), 0.07f), brim);
        // The bobble's centre hangs 0.10 below the end of the sock, so its radius of 0.21 swallows
        // the tip.
        yield return HeadSolid("pompom", p =>
            (p - end + new Vector3(0, 0.10f, 0)).Length() - 0.21f, end - new Vector3(0, 0.10f, 0), 0.34f, fur, 0.10f);
    }

    /// <summary>Flowers from ear to ear, the largest above her brow, with leaves between them.</summary>
    public IEnumerable<Part> Wreath(FigureLook leaves, FigureLook hearts, params FigureLook[] petals)
    {
        const float lift = 0.18f, apart = 0.43f;
        const int most = 3;   // on each side
        // One mesh per petal look, so that all flowers of a colour form one part. At least one
        // look is needed, because the flowers are shared out by remainder.
        var (green, middles, flowers) = (new WorkMesh(), new WorkMesh(), petals.Select(_ => new WorkMesh()).ToArray());
        for (var i = -most; i <= most; i++)
        {
            var (sin, cos) = MathF.SinCos(i * apart);
            // Seven places up to 1.29 radians to each side, aimed higher towards the ears.
            var middle = head.OnSkull(new(sin, 0.82f + 0.05f * Math.Abs(i), cos - 0.10f), lift);
            var (outward, size) = (Vector3.Normalize(middle), 0.215f - 0.020f * Math.Abs(i));
            // Counting from the middle makes the colours symmetric: two looks give 1, 0, 1, 0, 1,
            // 0, 1.
            flowers[Math.Abs(i) % flowers.Length].Append(Blossom(middle, outward, size));
            middles.Ball(middle + outward * 0.045f, size * 0.30f, 3, 7);
            var right = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, outward));
            // Two flat-sided spindles per flower, pointing up at even places and down at odd ones.
            foreach (var side in Skeleton.Sides)
                green.Turn(middle - outward * 0.02f, right * side + Vector3.UnitY * (i % 2 == 0 ? 0.9f : -0.7f), 5,
                    (0.02f, 0.001f), (0.17f, 0.070f), (0.33f, 0.001f));
        }
        foreach (var (i, flower) in flowers.Index())
            yield return new($"flowers {i + 1}", ToHead(flower, mirrored: false), petals[i]);
        yield return new("hearts", ToHead(middles, mirrored: false), hearts, HasOutline: false);
        // LieClose measures against the skull in head units, so it runs before ToHead.
        yield return new("leaves", ToHead(green.Each(LieClose), mirrored: false), leaves);

        WorkVertex LieClose(WorkVertex v)   // goggles are worn over them
        {
            // Pulls a point towards the middle of the head by what it has above 0.23: at 0.30 it
            // moves in by 0.07. Lower points stay.
            v.Position -= Vector3.Normalize(v.Position) * MathF.Max(0, head.Skull(v.Position) - 0.23f);
            return v;
        }
    }

    /// <summary>Five round petals, a little higher in the middle.</summary>
    static WorkMesh Blossom(Vector3 middle, Vector3 outward, float size)
    {
        var right = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, outward));
        var up = Vector3.Cross(outward, right);
        // Twenty sides give four to each petal. The profile rises from the rim to 0.05 and dips to
        // 0.03 in the centre, where the little ball sits.
        return new WorkMesh().Turn(middle, outward, 20, (0, size), (0.05f, size * 0.55f), (0.03f, 0.001f)).Each(v =>
        {
            var off = v.Position - middle;
            var level = off - outward * Vector3.Dot(off, outward);
            // Only the part across the axis is scaled, so heights stay: 0.20 from the centre
            // becomes 0.132 in a dent and stays 0.20 at a petal's tip.
            v.Position += level * (Petals(new(Vector3.Dot(level, right), Vector3.Dot(level, up))) - 1);
            return v;
        });
    }

    /// <summary>How far five petals reach in a direction, as a share of their length.</summary>
    static float Petals(Vector2 way) => 0.66f + 0.34f * MathF.Abs(MathF.Cos(2.5f * MathF.Atan2(way.X, way.Y)));

    /// <summary>Soft flat cap, pulled to one side, with its little stalk.</summary>
    public IEnumerable<Part> Beret(FigureLook felt)
    {
        Field form = p =>
        {
            var q = p - new Vector3(0.20f, 0.90f, -0.16f);
            // Shifting the sample up lowers the cap there, so it sinks towards +X, the side it is
            // pulled to, and rises in front.
            q.Y += 0.34f * q.X - 0.20f * q.Z;
            q.Y += 0.30f * MathF.Pow(MathF.Max(0, new Vector2(q.X, q.Z).Length() - 0.35f), 2); // its edge hangs
            // The snug part around the head, which the loose disc is blended into.
            var rim = MathF.Max(head.Skull(p) - 0.170f, HatEdge(p, 0.50f, -0.02f));
            return Sdf.SmoothMin(rim, Sdf.Ellipsoid(q, new(1.18f, 0.40f, 1.12f)) * 0.9f, 0.10f);
        };
        // The cap starts 0.04 to 0.06 above the band's lower edge, and the band lies further out,
        // so the cut edge is hidden.
        var mesh = SurfaceNets.Build(form, new(-1.6f, 0.1f, -1.6f), new(1.6f, 1.8f, 1.6f), 0.080f)
            .Keep(p => HatEdge(p, 0.60f, 0.10f));
        yield return new("hat", ToHead(mesh.BakeLight(form, 0.2f).Simplify(0.009f, 0.4f).FoldEdges(0.05f)), felt);
        yield return new("hat band", HeadShell(0.205f, p =>
            MathF.Max(HatEdge(p, 0.56f, 0.04f), -HatEdge(p, 0.56f, 0.04f) - 0.15f), 0.06f), felt);
        var stalk = new WorkMesh().Turn(new(0.14f, 1.19f, -0.16f), new(0.25f, 1, -0.1f), 7, (0, 0.05f), (0.12f, 0.035f),
            (0.15f, 0.001f));
        yield return new("stalk", ToHead(stalk, mirrored: false), felt);
    }

    /// <summary>Round hat with a wide, softly bent brim.</summary>
    public IEnumerable<Part> BrimHat(FigureLook felt, FigureLook ribbon)
    {
        // Runs from the inner edge out under the brim, round its rim at 1.68, back along the top
        // and up the crown until it closes.
        yield return new("hat", Turned(
            (0.02f, 1.10f), (-0.05f, 1.64f), (-0.02f, 1.68f), (0.02f, 1.64f), (0.09f, 1.16f),
            (0.30f, 1.12f), (0.58f, 1.00f), (0.74f, 0.74f), (0.80f, 0.40f), (0.81f, 0.001f)), felt);
        // Just wider than the crown at the same heights, 1.155 against about 1.126 at 0.27, so the
        // two outlines must change together.
        yield return new("hat ribbon", Turned((0.08f, 1.16f), (0.10f, 1.175f), (0.27f, 1.155f), (0.28f, 1.12f)), ribbon,
            HasOutline: false);

        WorkMesh Turned(params ReadOnlySpan<(float, float)> outline) =>
            ToHead(new WorkMesh().Turn(new(0, 0.62f, -0.10f), new(0, 1, -0.22f), 40, outline).Each(v =>
            {
                // The crown, within 0.9 of the middle, is not bent. The brim sinks towards the
                // ears: at x = 1.5 by 0.10 * 0.6 = 0.06, and not at all in the middle.
                var outside = MathF.Max(0, new Vector2(v.Position.X, v.Position.Z).Length() - 0.9f);
                v.Position.Y -= 0.10f * MathF.Pow(v.Position.X / 1.5f, 2) * outside;
                return v;
            }).Halves().Each(v =>
            {
                var radius = new Vector2(v.Position.X, v.Position.Z).Length();
                // Height alone hardly changes across the flat brim and would smear the pattern, so
                // the radius is taken off as well.
                v.Uv = new(MathF.Abs(MathF.Atan2(v.Position.X, v.Position.Z)), v.Position.Y - radius);
                return v;
            }), mirrored: false);
    }

    /// <summary>Warm hat with a furry front and flaps over the ears.</summary>
    public IEnumerable<Part> FlapHat(FigureLook cloth, FigureLook fur)
    {
        yield return new("hat", HeadShell(0.19f, p => HatEdge(p, 0.60f, -0.30f), 0.04f), cloth);
        // A field for a panel in front only, at most 0.52 to each side and from y = 0.54 to 1.00.
        var front = And(p => MathF.Abs(p.X) - 0.52f, p => 0.54f - p.Y, p => p.Y - 1.00f, p => -p.Z);
        yield return new("fur front", HeadShell(0.25f, front, 0.08f), fur, HasOutline: false);
        // The last condition leaves out the middle, so one field gives both flaps. Below y = 0
        // they narrow, from a half width of 0.34 to 0.28 at y = -0.5.
        var flaps = And(p => MathF.Abs(p.Z + 0.06f) - 0.34f - 0.12f * MathF.Min(0, p.Y), p =>
            -0.52f - p.Y, p => p.Y - 0.44f, p => 0.5f - MathF.Abs(p.X));
        yield return new("fur flaps", HeadShell(0.215f, flaps, 0.08f), fur, HasOutline: false);
    }

    /// <summary>Sporty cap with a visor.</summary>
    public IEnumerable<Part> VisorCap(FigureLook cloth, FigureLook visor)
    {
        yield return new("hat", HeadShell(Crown, p =>
            HatEdge(p, 0.60f, 0.10f), 0.04f, relief: p => 0.05f * MathF.Max(0, p.Y)), cloth);
        yield return HeadSolid("visor", p =>
        {
            var q = p - new Vector3(0, 0.60f, 0.98f);
            // Bends the flat disc: it drops towards the front and, with the square of X, to both
            // sides, by 0.108 at x = 0.7.
            q.Y += 0.30f * q.Z + 0.22f * q.X * q.X;
            // Setting Y to 0 makes an endless oval column, which the second term cuts to a plate.
            var disc = Sdf.SmoothMax(Sdf.Ellipsoid(q with { Y = 0 }, new(0.78f, 1, 0.66f)), MathF.Abs(q.Y) - 0.040f, 0.04f);
            // Cuts the visor off 0.12 from the skull, inside the cap's lift of at least 0.17, so
            // no gap opens between them.
            return Sdf.SmoothMax(disc, 0.12f - head.Skull(p), 0.02f);
        }, new(0, 0.52f, 1.15f), 0.85f, visor, 0.050f);
        yield return new("button", ToHead(new WorkMesh().Ball(new(0, 1.29f, -0.10f), 0.060f, 4, 7)), visor, HasOutline: false);
    }

    /// <summary>Small crown with round stones.</summary>
    public IEnumerable<Part> Tiara(FigureLook metal, FigureLook stones)
    {
        const float lift = 0.165f, apart = 0.40f;
        Field edge = p =>
        {
            var around = MathF.Atan2(p.X, p.Z + 0.2f);
            var tilt = 0.16f * (p.Z + 0.2f);
            var foot = 0.84f - tilt;
            // Picks the closest of five points, so one formula serves them all.
            var nearest = (int)Math.Clamp(MathF.Round(around / apart), -2, 2);
            // The points are 0.34, 0.25 and 0.16 high from the middle outwards and fall to nothing
            // halfway to the next.
            var point = (0.34f - 0.09f * Math.Abs(nearest))
                * MathF.Max(0, 1 - MathF.Abs(around - nearest * apart) / (apart * 0.5f));
            return MathF.Max(MathF.Max(MathF.Abs(around) - 1.25f, foot - 0.10f - p.Y), p.Y - foot - point);
        };
        // The finer cell is for the narrow points.
        yield return new("tiara", HeadShell(lift, And(edge, p => -p.Z - 0.2f), 0.03f, 0.050f), metal);
        var mesh = new WorkMesh();
        // The stones use the same spacing as the points, so each sits in line with one; the extra
        // 0.035 lifts it out of the metal.
        for (var i = -2; i <= 2; i++)
            mesh.Ball(head.OnSkull(new(MathF.Sin(i * apart), 0.98f - 0.02f * MathF.Abs(i), MathF.Cos(i * apart) - 0.10f),
                lift + 0.035f), i == 0 ? 0.062f : 0.045f, 4, 7);
        yield return new("stones", ToHead(mesh), stones, HasOutline: false);
    }

    public IEnumerable<Part> Helmet(FigureLook shell, FigureLook stripe)
    {
        // The smaller of two fields joins their areas: all above the hat edge, plus a flap over
        // each ear down to y = -0.42. Adding inwards pulls the whole outline in.
        Field Edge(float inwards) => p =>
            MathF.Min(HatEdge(p, 0.52f, -0.45f),
                MathF.Max(MathF.Abs(p.Z + 0.10f) - 0.40f + 0.3f * MathF.Max(0, -p.Y), -0.42f - p.Y)) + inwards;
        Field band = p => MathF.Abs(p.X) - 0.16f;
        // Shell and stripe share the band's border at x = 0.16, one keeping the outside and one
        // the inside.
        yield return new("helmet", HeadShell(0.21f, And(Edge(0.10f), Not(band)), 0.04f, 0.07f), shell);
        yield return new("helmet stripe", HeadShell(0.222f, And(Edge(0.10f), band), 0.05f, 0.07f), stripe);
        // What lies between the full outline and the one pulled in by 0.10, so the rim fits
        // wherever Edge is changed.
        yield return new("helmet rim", HeadShell(0.225f, And(Edge(0), Not(Edge(0.10f))), 0.07f, 0.07f), stripe);
    }
}
