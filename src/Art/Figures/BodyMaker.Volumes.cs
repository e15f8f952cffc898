/*
 * Turns the measures in Shape and the joints of Skeleton into the blobs from which the body and
 * the hands are meshed. Blobs joins trunk, arms, legs and feet into one list, while Hands makes a
 * list of its own that is meshed with finer cells. Both read Shape and Skeleton through At and
 * Bone, so those two must be set first, as the constructor does. Each blob names the bone it
 * follows, which BlobField uses for skin weights as well as for the surface.
 */
namespace SnowTown.Art.Figures;

// The soft volumes that the body is made of.
sealed partial class BodyMaker
{
    /// <param name="loose">Extra thickness for clothes.</param>
    /// <param name="limbs">Extra thickness on arms and legs only.</param>
    public List<Blob> Blobs(float loose = 0, float limbs = 0, bool feet = true, bool arms = true)
    {
        // Order matters: BlobField merges the list one by one, and each blob's blend says how
        // softly it melts into all those before it.
        List<Blob> blobs = [.. Trunk(loose)];
        foreach (var (side, x) in Skeleton.NamedSides)
        {
            if (arms)
                blobs.AddRange(Arm(side, x, loose, limbs));
            // The sign x is positive on the left, so an offset times x is mirrored for the right
            // side.
            blobs.AddRange(Leg(side, x, loose, limbs));
            if (feet)
                blobs.AddRange(Foot(side, x));
        }
        return blobs;
    }

    IEnumerable<Blob> Trunk(float loose)
    {
        var (s, o) = (Shape, new Vector3(loose));
        yield return Blob.Ellipsoid(Bone("Pelvis"), new(0, s.HipHeight - 0.012f, -0.004f),
            new Vector3(s.HipHalf, 0.078f, 0.075f) + o);
        yield return Blob.Ellipsoid(Bone("Spine"), Spine(0.28f, 0.002f), new Vector3(s.WaistHalf, 0.080f, 0.060f) + o, 0.06f);
        yield return Blob.Ellipsoid(Bone("Spine1"), Spine(0.46f, 0), new Vector3(s.WaistHalf, 0.080f, 0.059f) + o, 0.06f);
        yield return Blob.Ellipsoid(Bone("Spine2"), Spine(0.73f, -0.002f), new Vector3(s.ChestHalf, 0.084f, 0.065f) + o, 0.06f);
        var (neck, head) = (At("Neck"), At("Head"));
        yield return Blob.Limb(
            Bone("Neck"), neck - new Vector3(0, 0.03f, 0), head - new Vector3(0, 0.01f, 0), Thick(0.0325f, loose),
                Thick(0.0262f, loose), 0.045f);
        // Reaches about 0.077 above the head joint, past the 0.06 where the constructor stops
        // meshing, so the neck does not close in a round cap.
        yield return Blob.Limb(Bone("Head"), head, head + new Vector3(0, 0.05f, 0.004f), Thick(0.0260f, loose),
            Thick(0.0265f, loose), 0.02f);

        // A height as a share of the torso: 0.28 of the girl's 0.295 is about 0.083 above the
        // hips.
        Vector3 Spine(float up, float forwards) => new(0, s.HipHeight + s.TorsoLength * up, forwards);
    }

    /// <summary>
    /// Only the body's own radius grows with Shape.Limbs; cloth is added unscaled. For a boy,
    /// 0.0310 with loose 0.01 gives 0.0310 * 1.08 + 0.01 = 0.0435.
    /// </summary>
    float Thick(float radius, float loose, float limbs = 0) => radius * Shape.Limbs + loose + limbs;

    IEnumerable<Blob> Arm(string side, float x, float loose, float limbs)
    {
        var (collar, shoulder, elbow) = (At($"{side} Clavicle"), At($"{side} UpperArm"), At($"{side} Forearm"));
        // Takes no limbs, so sleeves made thicker by it alone leave the shoulder as it is.
        yield return Blob.Limb(
            Bone($"{side} Clavicle"), collar - new Vector3(0, 0.004f, 0), shoulder - new Vector3(x * 0.006f, 0.005f, 0),
            0.030f + loose, Thick(0.031f, loose), 0.045f);
        yield return Blob.Limb(Bone($"{side} UpperArm"), shoulder, elbow, Thick(0.0310f, loose, limbs),
            Thick(0.0235f, loose, limbs), 0.028f);
        yield return Forearm(side, loose, limbs);
    }

    /// <summary>It goes on evenly from the upper arm: whatever stood out here would make a knot of a bent elbow.</summary>
    Blob Forearm(string side, float loose, float limbs = 0) => Blob.Limb(
        Bone($"{side} Forearm"), At($"{side} Forearm"), At($"{side} Hand"), Thick(0.0235f, loose, limbs),
            Thick(0.0180f, loose, limbs), 0.004f);

    IEnumerable<Blob> Leg(string side, float x, float loose, float limbs)
    {
        var (thigh, calf) = (Bone($"{side} Thigh"), Bone($"{side} Calf"));
        var (hip, knee, ankle) = (At($"{side} Thigh"), At($"{side} Calf"), At($"{side} Foot"));
        yield return Blob.Limb(thigh, hip, knee, Thick(0.0580f, loose, limbs), Thick(0.0335f, loose, limbs), 0.045f);
        yield return Blob.Limb(calf, knee, ankle, Thick(0.0330f, loose, limbs), Thick(0.0200f, loose, limbs), 0.020f);
        // The calf muscle, 0.31 of the way down. The offset is subtracted, so it goes 0.002
        // outwards and 0.011 back.
        yield return Blob.Ellipsoid(
            calf, Vector3.Lerp(knee, ankle, 0.31f) - new Vector3(-x * 0.002f, 0, 0.011f),
            new Vector3(0.0345f * Shape.Limbs, 0.080f, 0.0365f * Shape.Limbs) + new Vector3(loose + limbs), 0.030f);
        var kneecap = knee + new Vector3(0, 0.004f, 0.0215f * Shape.Limbs);
        // Only the bare leg has a kneecap; any loose thickness leaves it out.
        if (loose == 0)
            yield return Blob.Ellipsoid(calf, kneecap, new(0.0205f, 0.026f, 0.0185f), 0.022f);
    }

    /// <summary>
    /// Takes no thickness for clothes; feet: false leaves the feet out altogether.
    /// </summary>
    IEnumerable<Blob> Foot(string side, float x)
    {
        var (foot, toes) = (Bone($"{side} Foot"), Bone($"{side} Toe0"));
        var (ankle, toe) = (At($"{side} Foot"), At($"{side} Toe0"));
        yield return Blob.Ellipsoid(foot, ankle + new Vector3(0, 0.002f, -0.002f), new(0.0265f * Shape.Limbs, 0.012f, 0.022f),
            0.018f);
        // The heel's height is measured from the ground, not the ankle: 0.026 less the radius
        // 0.0250 leaves the sole just above zero.
        yield return Blob.Limb(foot, new(ankle.X, 0.026f, -0.022f), toe + new Vector3(0, 0.007f, -0.012f), 0.0250f, 0.0240f,
            0.030f);
        yield return Blob.Ellipsoid(toes, toe + new Vector3(0, -0.004f, 0.006f), new(0.033f, 0.0165f, 0.032f), 0.022f);
        // From the big toe on the inner side, at -0.0245, to the little one at +0.0267; the square
        // term sets the last one 0.0256 further back. All follow the one toe bone.
        for (var i = 0; i < 5; i++)
            yield return Blob.Ellipsoid(
                toes, toe + new Vector3(x * (i * 0.0128f - 0.0245f), -0.007f - i * 0.0005f, 0.036f - i * i * 0.0016f),
                i == 0 ? new(0.0098f, 0.0105f, 0.013f) : new(0.0072f, 0.0085f, 0.011f), 0.004f);
    }

    IEnumerable<Blob> Hands(float loose = 0) => Skeleton.NamedSides.SelectMany(s => Hand(s.Letter, s.Side, loose));

    IEnumerable<Blob> Hand(string side, float x, float loose)
    {
        // Thickness as a share of the hand's size, thumb first, indexed by finger number.
        float[] thick = [0.092f, 0.080f, 0.080f, 0.080f, 0.070f];
        var (size, hand, wrist) = (Shape.Hand, Bone($"{side} Hand"), At($"{side} Hand"));
        // The same forearm as in Arm, so the hand's mesh has a wrist to be cut at and meets the
        // arm there.
        yield return Forearm(side, loose);
        foreach (var (i, finger) in Skeleton.Fingers(size, x))
        {
            var isThumb = i == 0;
            // The palm is made of rays to the knuckles that all follow the hand bone, so it stays
            // stiff while fingers bend.
            yield return isThumb
                ? Blob.Limb(hand, wrist + finger.Knuckle * 0.3f, wrist + finger.Knuckle, size * 0.12f + loose,
                size * 0.108f + loose, 0.016f)
                : Blob.Limb(
                    hand, wrist + new Vector3(0, 0, finger.Knuckle.Z * 0.42f), wrist + finger.Knuckle * 0.94f,
                    size * 0.135f + loose, size * 0.108f + loose, 0.016f);
            var r = size * thick[i] + loose;
            // The small blend keeps neighbouring fingers from melting together. Both finger pieces
            // have radius r * 0.98 at the middle joint, so no step shows there.
            yield return Blob.Limb(
                Bone($"{side} Finger{i}"), wrist + finger.Knuckle, wrist + finger.Middle, r * 1.04f, r * 0.98f, isThumb
                    ? 0.012f
                    : 0.0040f);
            yield return Blob.Limb(Bone($"{side} Finger{i}1"), wrist + finger.Middle, wrist + finger.Tip, r * 0.98f, r * 0.82f,
                0.002f);
        }
    }
}
