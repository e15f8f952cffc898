/*
 * Looks up a clip's bones in one rig once, then turns a time in seconds into a pose or a face
 * weight. Both ways go through Between, which picks two neighbouring samples and the share between
 * them.
 */
namespace Kiln;

/// <summary>A clip whose tracks have found their bones in one rig.</summary>
sealed class BoundClip(Rig rig, AnimationClip clip)
{
    readonly float[]?[] _face = [.. Enum.GetNames<Expression>().Select(clip.Face.GetValueOrDefault)];

    /// <summary>The bone of each track, -1 where this rig has none.</summary>
    public int[] Slots { get; } = [.. clip.Bones.Select(track => rig.Find(track.Bone))];

    /// <summary>
    /// Needs at least one track, as Max throws on an empty array; ClipBlend.Bind turns clips
    /// without bones away beforehand.
    /// </summary>
    public bool FitsAnyBone => Slots.Max() >= 0;

    public void Sample(float second, BonePose into)
    {
        // Bones without a track would otherwise keep what an earlier sampling left in the pose.
        into.CopyFrom(rig.Rest);
        for (var i = 0; i < Slots.Length; i++)
        {
            if (Slots[i] is not (>= 0 and var bone))
                continue;
            var track = clip.Bones[i];
            if (track.Rotations.Length > 0)
            {
                var (a, b, share) = Between(track.Rotations.Length, second);
                into.Turns[bone] = Quaternion.Lerp(track.Rotations[a], track.Rotations[b], share);
            }
            if (track.Positions.Length > 0)
            {
                var (a, b, share) = Between(track.Positions.Length, second);
                into.Places[bone] = Vector3.Lerp(track.Positions[a], track.Positions[b], share);
            }
        }
    }

    /// <summary>The weight of one expression of the face.</summary>
    public float Face(Expression expression, float second)
    {
        if (_face[(int)expression] is not { Length: > 0 } weights)
            return 0;
        var (a, b, share) = Between(weights.Length, second);
        return weights[a] + (weights[b] - weights[a]) * share;
    }

    (int, int, float) Between(int samples, float second)
    {
        // With 31 samples over 1 second, 0.55 gives 16.5: samples 16 and 17, half each. The end
        // gives 29 and 30 with share 1, and a single sample gives 0, 0 and share 0.
        var at = clip.Seconds > 0 ? Math.Clamp(second / clip.Seconds, 0, 1) * (samples - 1) : 0;
        var first = Math.Min((int)at, Math.Max(samples - 2, 0));
        return (first, Math.Min(first + 1, samples - 1), at - first);
    }
}
