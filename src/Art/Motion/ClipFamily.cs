/*
 * Bakes the library's clips into bone tracks and face weights for the pack. Make wraps each clip
 * in a piece that calls Bake. Bake samples PoseAt at even times, solves a body for each sample on
 * the clip's own skeleton, and hands the results to TrackOf for the bones and to Faces for the
 * face. Rotations and face weights share one sample index, so index i is the same moment in each.
 */
using System.Threading.Tasks;
using SnowTown.Art.Figures;
using SnowTown.Art.Making;
using SnowTown.Art.Wardrobe.Sheets;

namespace SnowTown.Art.Motion;

/// <summary>All clips, solved for the finished girl, or a boy, and sampled, as the game plays them.</summary>
static class ClipFamily
{
    const int SamplesPerSecond = 30;

    public static Family Family => new("clips", Make) { Sheets = FigureSheets.Clips };

    static void Make(PackWriter pack)
    {
        // All before the first is baked: clips remember their curves, and some share them.
        Piece[] clips = [.. Library.All.Select(clip => Piece.Of(clip, (baked, c) => baked.Add("clip/" + c.Name, Bake(c))))];
        Parallel.ForEach(clips, clip => clip.AddTo(pack));
    }

    static AnimationClip Bake(Clip clip)
    {
        // The name prefix chooses both the skeleton and the divisor, so renaming a clip into or
        // out of boy/ changes its bones and its root positions.
        var (shape, taller) = clip.Name.StartsWith("boy/") ? (BoyShape.All, BoyShape.Taller) : (BodyShape.Girl, 1);
        var skeleton = new Skeleton(shape);
        skeleton.Scale(shape.Scale);
        var steps = (int)MathF.Round(clip.Length * SamplesPerSecond);
        // A loop wraps its last index to time 0, so its first and last samples agree: 5 s gives
        // 150 steps and 151 samples. A one-shot ends at Length.
        Pose[] poses = [.. Enumerable.Range(0, steps + 1)
            .Select(i => clip.PoseAt(clip.Length * (i % (clip.Loops ? steps : steps + 1)) / steps))];
        Body[] bodies = [.. poses.Select(pose => new Body(skeleton, pose))];
        var baked = new AnimationClip(clip.Name, clip.Length)
        {
            Wrap = clip.Loops ? Wrap.Loop : Wrap.Once,
            Life = clip.Life,
            Glides = clip.Glides || clip.Travel > 0,
            Bones = [.. Enumerable.Range(0, skeleton.Count).Where(i => skeleton.Names[i].StartsWith("Bip001"))
            .Select(i => TrackOf(i, bodies, skeleton, taller))],
        };
        foreach (var (second, call) in clip.Calls)
            baked.At(second, call);
        foreach (var (name, weights) in Faces([.. poses.Select(p => p.Face)]))
            if (weights.Any(w => w != 0))
                baked.Face[name] = weights;
        return baked;
    }

    /// <summary>From right-handed turns in the room to left-handed ones seen from the parent bone.</summary>
    /// <param name="taller">The game shows boys so much larger than they are packed.</param>
    static BoneTrack TrackOf(int bone, Body[] bodies, Skeleton skeleton, float taller)
    {
        var parent = skeleton.Parents[bone];
        var rotations = new Quaternion[bodies.Length];
        for (var i = 0; i < rotations.Length; i++)
        {
            var turn = bodies[i].TurnOf(bone);
            if (parent >= 0)
                turn = Quaternion.Inverse(bodies[i].TurnOf(parent)) * turn;
            var mirrored = Quaternion.Normalize(new(turn.X, -turn.Y, -turn.Z, turn.W));
            // A quaternion and its negative are the same turn; keeping neighbours on one side
            // stops interpolation between samples from going the long way round.
            rotations[i] = i > 0 && Quaternion.Dot(rotations[i - 1], mirrored) < 0 ? -mirrored : mirrored;
        }
        return new(skeleton.Names[bone], rotations,
            parent < 0 ? [.. bodies.Select(b => b.PlaceOf(bone) * new Vector3(-1, 1, 1) / taller)] : []);
    }

    static IEnumerable<(string Name, float[] Weights)> Faces(Face[] faces)
    {
        // Smile above 0.5 passes over into Laugh: 0.5 gives Smile 1 and Laugh 0, 0.75 gives 0.5
        // each, and 1 gives Laugh alone.
        static float Laugh(Face f) => Math.Clamp(f.Smile * 2 - 1, 0, 1);
        (string, Func<Face, float>)[] rows =
        [
            ("Smile", f => Math.Clamp(f.Smile * 2, 0, 1) - Laugh(f)), ("Laugh", Laugh), ("Blink", f => f.Blink),
            ("Surprised", f => f.Surprised), ("Sad", f => f.Sad), ("Ouch", f => f.Ouch), ("Wink", f => f.Wink),
            ("Kiss", f => f.Kiss), ("Sleepy", f => f.Sleepy), ("Effort", f => f.Effort), ("Chew", f => f.Chew),
            ("Side", f => f.Side), ("Up", f => f.Up),
        ];
        return rows.Select(row => (row.Item1, faces.Select(row.Item2).ToArray()));
    }
}
