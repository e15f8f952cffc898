/*
 * Bends the arms of two dancers so that held palms meet, on top of the pose the clips have just
 * written. Step eases one share for each pair of hands, and Join uses it to pull both palms
 * together through Arm.Move. Only the shares and Gap last from step to step, so Step has to run
 * again after each new pose.
 */
namespace SnowTown.Party.Dancers;

/// <summary>Hands that hold each other meet, whatever size the dancers have: each arm goes half of what is missing.</summary>
sealed class JoinedHands(Transform her, Transform his)
{
    const int Rounds = 4;
    const float PalmsTouch = 0.032f;              // metres between their middles
    const float SetsIn = 1 / 8f, LetsGo = 1 / 5f;   // a step

    readonly (Arm Hers, Arm His) _inner = (new(her, "L"), new(his, "R")), _outer = (new(her, "R"), new(his, "L"));
    float _innerShare, _outerShare;

    /// <summary>Metres between the palms that are held now; 0 when none are.</summary>
    public float Gap { get; private set; }

    /// <summary>After all clips have moved.</summary>
    public void Step(bool inner, bool outer)
    {
        _innerShare = Toward(_innerShare, inner);
        _outerShare = Toward(_outerShare, outer);
        Gap = MathF.Max(Join(_inner.Hers, _inner.His, _innerShare), Join(_outer.Hers, _outer.His, _outerShare));
    }

    /// <summary>
    /// Counts in calls, not seconds: eight take a share from 0 to 1, about five take it back. The
    /// clamp gives the exact 0 and 1 that Join tests for.
    /// </summary>
    static float Toward(float share, bool held) => Math.Clamp(share + (held ? SetsIn : -LetsGo), 0, 1);

    static float Join(Arm hers, Arm his, float share)
    {
        if (share == 0)
            return 0;
        // The gap is measured anew each round. At a share of 1/2, four rounds leave 1/16 of the
        // excess, if the arms can follow.
        for (var i = 0; i < Rounds; i++)
        {
            var gap = his.Palm - hers.Palm;
            var apart = gap.Length();
            // Palms 0.132 apart at full share lack 0.1, so each arm goes 0.05. Palms nearer than
            // PalmsTouch aren't pushed apart.
            var missing = gap * (MathF.Max(apart - PalmsTouch, 0) / MathF.Max(apart, 1e-4f)) * share / 2;
            hers.Move(missing);
            his.Move(-missing);
        }
        // A grip that is still closing or loosening counts as no gap.
        return share < 1 ? 0 : Vector3.Distance(hers.Palm, his.Palm);
    }

    sealed class Arm(Transform body, string side)
    {
        readonly Transform _upper = body.Find($"Bip001 {side} UpperArm")!, _fore = body.Find($"Bip001 {side} Forearm")!,
            _hand = body.Find($"Bip001 {side} Hand")!, _finger = body.Find($"Bip001 {side} Finger2")!;

        public Vector3 Palm => (_hand.Position + _finger.Position) / 2;

        public void Move(Vector3 by)
        {
            // Turning the arm turns the hand with it. With its rotation put back, the palm shifts
            // exactly as far as the wrist.
            var (turn, goal) = (_hand.Rotation, _hand.Position + by);
            for (var i = 0; i < 3; i++)
            {
                // Swinging the upper arm spoils the forearm's aim, so the two take turns.
                Swing(_fore, goal);
                Swing(_upper, goal);
            }
            _hand.Rotation = turn;
        }

        void Swing(Transform joint, Vector3 goal)
        {
            var (from, to) = (Vector3.Normalize(_hand.Position - joint.Position), Vector3.Normalize(goal - joint.Position));
            // Cross product and 1 + dot, normalized, are the shortest turn from one unit vector to
            // the other.
            joint.Rotation = Quaternion.Normalize(new(Vector3.Cross(from, to), 1 + Vector3.Dot(from, to))) * joint.Rotation;
        }
    }
}
