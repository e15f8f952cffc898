namespace SnowTown.Art.Motion.Repertoire.Party;

/// <summary>One foot steps a beat, and lands on it; two in a turn.</summary>
sealed partial class CoupleDance
{
    const float StepFrom = 0.40f;       // of a beat: then the foot leaves the floor
    const float SoleArrives = 0.035f;   // seconds before its key

    readonly int[]?[] _steps = new int[2][];

    /// <summary>
    /// The foot that lands on each beat, 0 = left: the one on the side where she goes, else the one that was left behind.
    /// </summary>
    int[] Steps(bool girl) => _steps[girl ? 0 : 1] ??= FindSteps(girl);

    int[] FindSteps(bool girl)
    {
        var steps = new int[beats.Length];
        var last = girl ? 1 : 0;
        for (var i = 0; i < 2 * beats.Length; i++)   // the second round knows how the first one ended
            if (!At(i - 1).Kick)   // else what is in the air comes down
                steps[i % beats.Length] = last = NextFoot(girl, i, last);
            else
                steps[i % beats.Length] = last;
        return steps;
    }

    int NextFoot(bool girl, int i, int last)
    {
        Spot now = Of(girl, i), before = Of(girl, i - 1);
        var way = Rows.Around(now.Place - before.Place, -before.Turn);
        var isAside = MathF.Abs(way.X) > 0.03f && MathF.Abs(way.X) > MathF.Abs(way.Y);
        var first = !isAside ? 1 - last : way.X > 0 ? 0 : 1;
        return At(i).Quick ? 1 - first : first;   // with two steps the other foot closes on the beat
    }

    /// <summary>The foot that stands never moves.</summary>
    void AddFeet(List<Key> keys, bool girl)
    {
        var stands = new Foot[2];
        var steps = Steps(girl);
        for (var i = -beats.Length; i < beats.Length; i++)   // the first round only finds out where the feet stand
        {
            var (beat, time, foot) = (At(i), i * Beat, steps[(i + beats.Length) % beats.Length]);
            Add(time - (beat.Quick ? 0.96f : 1 - StepFrom) * Beat);
            if (beat.Quick)
            {
                stands[1 - foot] = On(Between(girl, i - 1, 0.5f), 1 - foot, girl);
                Add(time - 0.5f * Beat);
            }
            stands[foot] = On(Of(girl, i), foot, girl);
            if (beat.Kick)
                stands[foot] = Kicking(stands[foot], girl);
            Add(time);

            void Add(float at)
            {
                if (i >= 0)
                    keys.Add(new((at + SoleArrives + Seconds) % Seconds, new() { LeftFoot = stands[0], RightFoot = stands[1] },
                        Parts.Feet));
            }
        }
    }

    static Foot Kicking(Foot foot, bool girl) =>
        foot with { Out = foot.Out - 0.01f, Forward = foot.Forward + 0.33f, Lift = girl ? 0.20f : 0.17f, Heel = 20 };

    static Foot On(Spot spot, int foot, bool girl)
    {
        var (side, wide) = (foot == 0 ? 1 : -1, girl ? -0.012f : 0.015f);
        var ball = spot.Place * (girl ? 1 : HisUnits) + Rows.Around(new(side * (Pose.Half + wide), Pose.Ball), spot.Turn);
        return new(Out: side * ball.X - Pose.Half, Forward: ball.Y - Pose.Ball, Turn: side * spot.Turn + 10);
    }
}
