/*
 * Turns poses into plain arrays of numbers and back, so that curves can treat each part alike. Of
 * flattens one part, Mix blends two such rows, and Build puts a pose together again from the rows
 * and two finished hand goals. The position in the array is the only link between a number and its
 * meaning, so Of and Build have to keep the same order, as do the indices used in Track.
 */
namespace SnowTown.Art.Motion;

/// <summary>The numbers behind each part of a pose; curves run through these rows.</summary>
static class Rows
{
    /// <summary>
    /// Turning (0, 1), straight ahead, by 90 degrees gives (1, 0), straight to her left.
    /// </summary>
    public static Vector2 Around(Vector2 p, float degrees)
    {
        var (s, c) = MathF.SinCos(degrees * MathF.PI / 180); // x to her left, y forwards; plus turns to her left
        return new(p.X * c + p.Y * s, p.Y * c - p.X * s);
    }

    /// <summary>A foot has seven numbers, the left one comes first; the third is its height, the fifth its heel's.</summary>
    public const int PerFoot = 7, Lift = 2, Heel = 4;

    /// <summary>
    /// Hands are not handled here: any part not named, a hand included, would come back as the 14
    /// foot numbers. Track reads hands through their own Row instead.
    /// </summary>
    public static float[] Of(Pose pose, Parts part)
    {
        var p = pose.Placed();
        return part switch
        {
            Parts.Hips => [p.Hips.Side, p.Hips.Up, p.Hips.Forward, p.Hips.Pitch, p.Hips.Turn, p.Hips.Lean],
            Parts.Chest => [p.Chest.Pitch, p.Chest.Turn, p.Chest.Lean, p.Chest.Shrug],
            Parts.Head => [p.Head.Pitch, p.Head.Turn, p.Head.Lean],
            Parts.Face => Of(p.Face),
            _ => [.. Of(p.LeftFoot), .. Of(p.RightFoot)],
        };
    }

    static float[] Of(Face f) => [f.Smile, f.Blink, f.Side, f.Up, f.Surprised, f.Sad, f.Ouch, f.Wink, f.Kiss, f.Sleepy, f.Effort,
        f.Chew];

    static float[] Of(Foot f) => [f.Out, f.Forward, f.Lift, f.Turn, f.Heel, f.Knee, f.Roll];

    /// <summary>
    /// Not a pure inverse of Of, because blink is reshaped: the range from 0.42 to 0.68 is
    /// stretched to 0 to 1 before easing, so 0.5 enters as 0.31. Lids thus close in a short part of
    /// the curve, and passing a built pose through again would reshape them twice.
    /// </summary>
    public static Pose Build(
        float[] hips, float[] chest, float[] head, float[] face, float[] feet, HandGoal left, HandGoal right) =>
        new()
        {
            Hips = new(hips[0], hips[1], hips[2], hips[3], hips[4], hips[5]),
            Chest = new(chest[0], chest[1], chest[2], chest[3]),
            Head = new(head[0], head[1], head[2]),
            Face = new(face[0], Ease.Smooth.At((face[1] - 0.42f) / 0.26f), face[2], face[3])
            {
                Surprised = face[4],
                Sad = face[5],
                Ouch = face[6],
                Wink = face[7],
                Kiss = face[8],
                Sleepy = face[9],
                Effort = face[10],
                Chew = face[11],
            },
            LeftFoot = new(feet[0], feet[1], feet[2], feet[3], feet[4], feet[5], feet[6]),
            RightFoot = new(feet[7], feet[8], feet[9], feet[10], feet[11], feet[12], feet[13]),
            LeftHand = left,
            RightHand = right,
        };

    /// <summary>
    /// t is not limited to 0 to 1. Track passes 1.08 to overshoot b by 8 percent. b needs at least
    /// as many numbers as a.
    /// </summary>
    public static float[] Mix(float[] a, float[] b, float t)
    {
        var r = new float[a.Length];
        for (var i = 0; i < r.Length; i++)
            r[i] = a[i] + (b[i] - a[i]) * t;
        return r;
    }
}
