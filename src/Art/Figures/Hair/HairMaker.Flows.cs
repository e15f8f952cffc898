using static SnowTown.Art.Geometry.Sdf;

namespace SnowTown.Art.Figures.Hair;

// How hair falls: the streams that styles are put together from.
sealed partial class HairMaker
{
    /// <summary>Parting on the character's left, from the forehead to behind the crown.</summary>
    static Vector3 Parting(float t) => Vector3.Normalize(Vector3.Lerp(Direction(17, 29), Direction(172, 66), t));

    /// <summary>How high hair begins there: low towards the forehead, where both sides rise out of a soft valley.</summary>
    static float RootLift(float parting) =>
        0.02f + 0.018f * Ease.Smooth.At(parting * 6) + 0.040f * Ease.Smooth.At(parting * 2.5f - 0.5f);

    /// <summary>
    /// Height at which strands beside her face end at the latest: longer ones would come out at the armpit when she lifts an arm.
    /// </summary>
    const float OnShoulder = -1.40f;

    /// <summary>Open hair: two flows from the parting, over the forehead and ears and down.</summary>
    /// <param name="from">Leaves out the strands over the forehead, for styles with a fringe.</param>
    /// <param name="ringlets">Turns of a corkscrew in which each lock ends, 0: none.</param>
    void Curtains(float length, float wave, float curl, int locks, float from = 0, float ringlets = 0)
    {
        var isLong = length < -1.4f; // it lies on her back
        foreach (var side in Skeleton.Sides)
        {
            Vector3 Path(float s, float t)
            {
                s = from + s * (1 - from);
                var face = 1 - Ease.Smooth.At(s / 0.30f); // 1 = at the face, 0 from the ears on
                var around = side * (60 - 3 * face + 120 * MathF.Pow(s, 0.85f));
                var by = Direction(side * Mix(66 + 108 * s, 54, face), Mix(48, 23, face));
                var path = Bow(
                        // over each other, or skin shines through
                        Parting(s * 0.97f) - new Vector3(side * 0.02f * face * face, 0, 0),
                        by,
                        Direction(around, 0),
                        RootLift(s),
                        0.085f,
                        5,
                        0.01f)
                    .ToList();
                var edge = path[^1];
                var steps = ringlets > 0 ? 14 : 6;
                var whole = Mix(1, MathF.Min(1, (edge.Y - OnShoulder) / (edge.Y - length - 0.16f)), face);
                for (var k = 1; k <= steps; k++)
                {
                    var u = k / (float)steps * whole;
                    var y = Mix(edge.Y, length + 0.16f * face, u);
                    var swing = wave * MathF.Sin(u * 7.6f + s * 3.2f + 0.3f) * MathF.Min(1, u * 1.8f) * 0.125f;
                    var pull =
                        1
                        + curl * u * u
                        - 0.06f * u
                        - (isLong ? 0.16f * MathF.Sin(u * MathF.PI * 0.6f) : 0)
                        - 0.10f * face * u;
                    var level = new Vector3(edge.X * pull, 0,
                        edge.Z * pull + (isLong ? -(0.30f + 0.55f * face) * u * u - 0.06f * u : 0));
                    var outward = Vector3.Normalize(new Vector3(edge.X, 0, edge.Z + 0.001f));
                    var (sin, cos) = MathF.SinCos(u * ringlets * MathF.Tau + s * 8);
                    var screw = ringlets > 0 ? new Vector2(Mix(0.6f, 1, face) + sin, cos) * (0.118f * Ease.Smooth.At(u * 2))
                        : new Vector2(swing, swing * 0.9f);
                    path.Add(level + outward * screw.X + new Vector3(outward.Z, 0, -outward.X) * screw.Y + new Vector3(0, y, 0));
                }
                return Along(path, t);
            }
            var rows = ringlets > 0 ? 30 : isLong ? 23 : 17;
            Locks(
                (s, t) => Path(s * 0.92f + 0.04f, 0.45f + 0.53f * t) * new Vector3(0.93f, 1, 0.93f),
                locks / 2,
                new(0.05f, 0.7f, 0.3f, 1, 1, 0.6f, rows / 2, 0.62f, Thin: true)
            ); // darker hair below, fills the gaps
            Locks(Path, locks, new(0.085f, isLong ? 0.60f : 0.74f, 0.06f, 0.30f, 1, 1, rows));
            // A few loose strands on top take away the helmet.
            foreach (var (s, lift) in new[] { (0.14f, 0.045f), (0.40f, 0.050f), (0.70f, 0.050f) })
                if (s > from * 1.5f)
                    Locks(
                        (x, t) => Path(Math.Clamp(s + (x - 0.5f) * 0.055f + 0.05f * t, 0, 1), 0.34f + 0.64f * t), 1,
                        new(0.05f, 0.3f, 0.02f, 0.1f, 0.1f, 0, rows - 5, Lift: lift, Thin: true));
        }
    }

    /// <summary>Hair that falls from the parting across the forehead, past the temple and along the cheek.</summary>
    void Sweep(float side, int locks) =>
        Locks(
            (s, t) =>
            {
                var around = Mix(17 - Mix(2, 11, s) * side, side * Mix(70, 86, s), MathF.Pow(t, 0.80f));
                var height = Mix(Mix(31, 56, s), Mix(-30, -4, s), MathF.Pow(t, 1.6f));
                return head.OnSkull(
                    Direction(around, height),
                    0.030f + 0.120f * MathF.Sin(MathF.Min(1, t * 2.2f) * MathF.PI / 2) - 0.035f * MathF.Pow(t, 6));
            },
            locks,
            new(0.085f, 0.74f, 0.26f, 0.10f, 0.95f, 0.5f, 13));

    /// <summary>
    /// The foremost strands of open hair: out of the parting, across her temples, and in among the others beside her face.
    /// </summary>
    void FaceStrands()
    {
        foreach (var side in Skeleton.Sides)
        {
            Vector3 Path(float s, float t)
            {
                var from = 0.02f + 0.30f * s;
                var root = Parting(from);
                var around = Mix(float.RadiansToDegrees(MathF.Atan2(root.X, root.Z)) - 2 * side * (1 - s), side * Mix(74, 98, s),
                    MathF.Pow(t, 0.72f));
                var height = Mix(float.RadiansToDegrees(MathF.Asin(root.Y)), Mix(-46, -26, s), MathF.Pow(t, Mix(1.6f, 1.45f, s)));
                var below = Mix(RootLift(from), 0.085f, 1 - MathF.Pow(1 - t, 4));
                return head.OnSkull(Direction(around, height),
                    below + 0.055f * Ease.Smooth.At(t * 12) - 0.085f * MathF.Pow(t, 5));
            }
            // no skin between them
            Locks((s, t) => Path(0.1f + 0.8f * s, 0.16f + 0.5f * t) * 0.972f, 1,
                new(0.03f, 0.8f, 0.3f, 1, 1, 0, 9, 0.62f, Thin: true));
            Locks(Path, side > 0 ? 2 : 3, new(0.085f, 0.64f, 0.03f, 0.30f, 1, 0.6f, 19));
        }
    }

    /// <summary>Fringe over the forehead.</summary>
    /// <param name="lean">How far (degrees) it falls to the character's right.</param>
    /// <param name="soft">0 = cut straight, 1 = grown out into pointed, uneven tips.</param>
    /// <param name="root">How high its roots lie. Where other hair is pulled flat, higher ones would let light through.</param>
    void Fringe(float lean = 4, float low = 17, float soft = 0.2f, float root = 0.102f)
    {
        Vector3 Path(float s, float t)
        {
            var around = Mix(-62, 62, s);
            var end = low - 0.0034f * around * around + 3.5f * soft * MathF.Sin(s * 9);
            var tuck = 0.06f * MathF.Pow(MathF.Abs(around) / 60, 3);
            return Along(
                [
                    head.OnSkull(Direction(around * 0.5f + 4 + lean, 80), root),
                    head.OnSkull(Direction(around * 0.80f + lean, 60), 0.115f - tuck * 0.2f),
                    head.OnSkull(Direction(around * 0.95f + lean * 0.3f, 40), 0.118f - tuck * 0.8f),
                    head.OnSkull(Direction(around * 1.02f - lean * 0.9f, end), 0.070f - tuck * 0.6f),
                ],
                t);
        }
        Locks(Path, 9, new(0.080f, Mix(0.80f, 0.52f, soft), Mix(0.62f, 0.06f, soft), 0.15f, 1, Mix(0.45f, 1.2f, soft), 14));
    }

    /// <summary>A loose strand in front of each ear, and a few short hairs at the neck.</summary>
    void Wisps()
    {
        foreach (var side in Skeleton.Sides)
        {
            Strand(
                0.14f, 0.05f, 8, head.OnSkull(Direction(side * 66, 26), 0.06f), head.OnSkull(Direction(side * 69, 8), 0.080f),
                head.OnSkull(Direction(side * 67, -14), 0.085f), head.OnSkull(Direction(side * 62, -32), 0.085f),
                head.OnSkull(Direction(side * 63, -44), 0.150f));
            Strand(
                0.07f, 0.03f, 6, head.OnSkull(Direction(side * 72, 20), 0.07f), head.OnSkull(Direction(side * 75, 0), 0.095f),
                head.OnSkull(Direction(side * 72, -20), 0.105f), head.OnSkull(Direction(side * 70, -34), 0.20f));
        }
    }

    /// <summary>All hair combed from the hairline to one point.</summary>
    void Pulled(Vector3 tie, int locks) =>
        Locks(
            (s, t) =>
            {
                var around = s * 360 + 4;
                var edge = Direction(around, Hairline(around) + 0.5f);
                var over = MathF.Max(0, -Vector3.Dot(edge, tie)); // from the forehead to the neck: evenly over the crown
                return head.OnSkull(
                    Vector3.Lerp(edge, tie, t) + new Vector3(0, 0.001f + over * MathF.Sin(t * MathF.PI), 0),
                    Mix(0.01f, 0.10f, Ease.Smooth.At(t * (1.6f + 3 * over))));
            },
            locks,
            new(0.065f, 1, 1, 0.1f, 1, 0.9f, 8, Combed: true));

    /// <summary>One half of the head combed to a knot: from the middle parting, then along the hairline.</summary>
    /// <param name="below">Degrees by which it covers the hairline where no fringe does.</param>
    void PulledTo(Vector3 tie, float side, float below = -0.5f) =>
        Locks(
            (s, t) =>
            {
                var over = Mix(Hairline(0) - below, 180 - Hairline(180), s / 0.6f) * MathF.PI / 180;
                var around = Mix(180, -5, (s - 0.6f) / 0.4f);
                var edge =
                    s < 0.6f
                        // over each other at the forehead
                        ? new Vector3(side * (-0.004f - 0.008f * Ease.Smooth.At(1 - 8 * s)), MathF.Sin(over), MathF.Cos(over))
                        : Direction(side * around, Hairline(around) - below);
                var way = Vector3.Lerp(edge, Vector3.Normalize(tie), t * 0.97f);
                // by the fringe
                var pressed = below > 0 ? 0 : Ease.Smooth.At(
                    (70 - float.RadiansToDegrees(MathF.Atan2(MathF.Abs(way.X), way.Z))) / 20);
                return head.OnSkull(way, Mix(0.036f, 0.09f, Ease.Smooth.At(t * 1.6f)) * (1 - 0.75f * pressed));
            },
            14,
            new(0.060f, 1, 1, 0.1f, 1, 0.9f, 8, Combed: true));

    /// <summary>From the parting down to a braid behind the ear.</summary>
    void PulledDown(float side)
    {
        var tie = Direction(side * 112, -24);
        float front = side > 0 ? 50 : 34;
        Vector3 Path(float s, float t)
        {
            s = 0.16f + 0.84f * s;
            var face = 1 - Ease.Smooth.At(s / 0.35f);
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
                t);
        }
        Locks(Path, 9, new(0.080f, 0.9f, 0.6f, 0.12f, 1, 0.9f, 12));
        Locks(
            (s, t) =>
            {
                var neck = Hairline(180);
                var around = 180 - 75 * MathF.Max(0, s - 0.6f) / 0.4f;
                var height = s < 0.6f ? Mix(58, neck, s / 0.6f) : Hairline(around);
                var edge = Direction(side * MathF.Min(around, 179), height + 0.5f);
                return head.OnSkull(Vector3.Lerp(edge, tie, t * 0.98f), Mix(0.02f, 0.10f, Ease.Smooth.At(t * 1.6f)));
            },
            8,
            new(0.060f, 1, 1, 0.1f, 1, 0.9f, 8, Combed: true)
        ); // from the parting at the back
        Strand(
            0.15f, 0.045f, 7, head.OnSkull(Direction(side * 66, 20), 0.060f), head.OnSkull(Direction(side * 69, 3), 0.065f),
            head.OnSkull(Direction(side * 66, -15), 0.060f), head.OnSkull(Direction(side * 62, -30), 0.085f));
    }
}
