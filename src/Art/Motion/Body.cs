/*
 * Solves a pose into an absolute place and turn for every bone, all within the constructor;
 * afterwards the object is only read. Hips and legs come first, then spine, chest, neck and head,
 * then the arms, and at last every bone that nobody has set. The order matters: a bone is placed
 * from its parent's finished place and turn, and hands are kept out of trunk and head, which must
 * already stand. Legs and arms share Bend.TwoBones, which finds the turns of two bones from a goal
 * and a pole.
 */
using SnowTown.Art.Figures;
using SnowTown.Art.Geometry;

namespace SnowTown.Art.Motion;

/// <summary>A pose put on a skeleton: the turn and place of every bone.</summary>
sealed class Body
{
    public readonly Skeleton Skeleton;
    readonly Rig _rig;
    /// <summary>
    /// Turns from the rest pose in the body's space, not relative to the parent; in the rest pose
    /// each would be the identity.
    /// </summary>
    readonly Quaternion[] _turns;
    readonly Vector3[] _places;
    /// <summary>
    /// Marks what has been solved, so that Rest fills only the gaps.
    /// </summary>
    readonly bool[] _set;

    public Quaternion ChestTurn => _turns[_rig.Chest];

    public Body(Skeleton skeleton, Pose pose)
    {
        Skeleton = skeleton;
        _rig = Rig.Of(skeleton);
        _turns = new Quaternion[skeleton.Count];
        _places = new Vector3[skeleton.Count];
        _set = new bool[skeleton.Count];
        var placed = pose.Placed();
        var (chest, head) = (placed.Chest, placed.Head);

        Legs(placed.Hips, placed.LeftFoot, placed.RightFoot);
        var hipsTurn = _turns[_rig.Hips];
        var chestTurn = Bend.Euler(chest.Pitch, chest.Turn, chest.Lean);
        // Spine takes one third of the way from hips to chest, Spine1 two and the chest all: a
        // chest turned 30 degrees against the hips gives 10, 20 and 30.
        var third = Bend.Share(Quaternion.Inverse(hipsTurn) * chestTurn, 1 / 3f);
        Put(_rig.Spine, hipsTurn * third);
        Put(_rig.Spine1, hipsTurn * third * third);
        Put(_rig.Chest, chestTurn);
        var headTurn = Bend.Euler(head.Pitch, head.Turn, head.Lean);
        Put(_rig.Neck, chestTurn * Bend.Share(Quaternion.Inverse(chestTurn) * headTurn, 0.45f));
        Put(_rig.Head, headTurn);
        // Row is given this half-built body: hips, legs, chest and head can be read by now, but
        // the arms are still to come.
        Arm(_rig.LeftArm, 1, pose.LeftHand.Row(this, 1), chest.Shrug);
        Arm(_rig.RightArm, -1, pose.RightHand.Row(this, -1), chest.Shrug);
        Rest();
    }

    // ---- reading ----

    public Vector3 PlaceOf(int bone) => _places[bone];

    public Quaternion TurnOf(int bone) => _turns[bone];

    /// <summary>
    /// The joint as the chest alone carries it, before the collar bone helps; Arm works out the
    /// moved joint for itself.
    /// </summary>
    public Vector3 Shoulder(float side) => Carried(_rig.Chest, Skeleton.Rest[(side > 0 ? _rig.LeftArm : _rig.RightArm).Upper]);

    /// <summary>
    /// The tip is a share of the hand's length: 0 measures to the wrist, 1 to the end of the hand.
    /// </summary>
    public float ArmLength(float tip) => _rig.Upper + _rig.Fore + tip * _rig.Hand;

    Vector3 Carried(int bone, Vector3 restPoint) =>
        _places[bone] + Vector3.Transform(restPoint - Skeleton.Rest[bone], _turns[bone]);

    /// <summary>
    /// The anchor also chooses the unit of p: Rig.Room on the floor, HeadScale around the middle of
    /// the head, Scale elsewhere. Side matters only for the thigh, and an anchor not named here
    /// counts as the chest.
    /// </summary>
    public Vector3 Place(Anchor anchor, Vector3 p, float side) =>
        anchor switch
        {
            Anchor.Floor => p * Rig.Room,
            Anchor.Head => _places[_rig.Head]
                + Vector3.Transform(_rig.HeadCentre - Skeleton.Rest[_rig.Head] + p * _rig.HeadScale, _turns[_rig.Head]),
            Anchor.Hips => _places[_rig.Hips] + Vector3.Transform(p * _rig.Scale, _turns[_rig.Hips]),
            Anchor.Thigh => _places[Leg(side).Thigh] + Vector3.Transform(p * _rig.Scale, _turns[Leg(side).Thigh]),
            _ => _places[_rig.Chest] + Vector3.Transform(p * _rig.Scale, ChestTurn),
        };

    Rig.Leg Leg(float side) => side > 0 ? _rig.LeftLeg : _rig.RightLeg;

    // ---- solving ----

    void Put(int bone, Quaternion turn) =>
        Put(bone, Carried(Skeleton.Parents[bone], Skeleton.Rest[bone]), Quaternion.Normalize(turn));

    void Put(int bone, Vector3 place, Quaternion turn) => (_places[bone], _turns[bone], _set[bone]) = (place, turn, true);

    void Legs(Hips hips, Foot left, Foot right)
    {
        var turn = Bend.Euler(hips.Pitch, hips.Turn, hips.Lean);
        var at = Skeleton.Rest[_rig.Hips] + new Vector3(hips.Side, hips.Up + 0.007f, hips.Forward) * _rig.Scale;
        // Each foot may pull the hips down to where its leg still reaches. The limit doesn't
        // depend on the present height, so the second foot isn't misled by what the first has
        // done.
        foreach (var (foot, side) in new[] { (left, 1f), (right, -1f) })
            at.Y = Sdf.SmoothMin(at.Y, HighestHips(foot, side, at, turn), 0.014f);
        // The root shares the place of the hips but stays unturned.
        Put(_rig.Root, at, Quaternion.Identity);
        Put(_rig.Hips, at, turn);
        Leg(left, 1, hips.Turn);
        Leg(right, -1, hips.Turn);
    }

    /// <summary>Where the ankle must be, and how the sole lies.</summary>
    (Vector3 Ankle, Quaternion Sole) Stand(Foot foot, float side)
    {
        var leg = Leg(side);
        var (ankle, ball) = (Skeleton.Rest[leg.Foot], Skeleton.Rest[leg.Toes]);
        var flat = Bend.Euler(0, side * foot.Turn, 0);
        var sole = flat * Bend.Euler(foot.Heel, 0, side * foot.Roll);
        var spot = ball + new Vector3(side * foot.Out, foot.Lift, foot.Forward) * _rig.Scale;
        // With the heel up, the foot turns about the ball, which stays on its spot.
        if (foot.Heel >= 0)
            return (spot + Vector3.Transform(ankle - ball, sole), sole);
        // With the toes up, it turns about a point on the floor a little behind the ankle instead,
        // so the heel neither slides nor sinks.
        var heel = ankle with { Y = 0, Z = ankle.Z - 0.025f * _rig.Scale };
        return (spot + Vector3.Transform(heel - ball, flat) + Vector3.Transform(ankle - heel, sole), sole);
    }

    /// <summary>Higher up a standing foot wouldn't reach the floor; free feet ask less and less.</summary>
    float HighestHips(Foot foot, float side, Vector3 hips, Quaternion turn)
    {
        var ankle = Stand(foot, side).Ankle;
        var joint = Vector3.Transform(Skeleton.Rest[Leg(side).Thigh] - Skeleton.Rest[_rig.Hips], turn);
        var off = ankle - hips - joint;
        var reach = _rig.LegLength * 0.9935f;
        var level = off.X * off.X + off.Z * off.Z;
        // Pythagoras: with a reach of 1 and an ankle 0.6 away on the level, the thigh joint may be
        // 0.8 above it. The lower bound of 0.01 keeps the root real when the foot is out of reach.
        // A lift of 0.1 loosens the limit by 0.15 + 0.32.
        return ankle.Y - joint.Y + MathF.Sqrt(MathF.Max(reach * reach - level, 0.01f)) + foot.Lift * 1.5f
            + MathF.Max(0, foot.Lift - 0.06f) * 8;
    }

    void Leg(Foot foot, float side, float hipsTurn)
    {
        var (leg, rest) = (Leg(side), Skeleton.Rest);
        var (ankle, sole) = Stand(foot, side);
        var joint = Carried(_rig.Hips, rest[leg.Thigh]);
        // Knees look the way the foot points; the direction swings along when the leg is raised.
        var aim = MathF.IEEERemainder(side * foot.Turn - hipsTurn, 360) * 0.55f + side * (foot.Knee + 2);
        var turn = _turns[_rig.Hips];
        var down = Vector3.Transform(ankle - joint, Quaternion.Inverse(turn));
        var (s, c) = MathF.SinCos(aim * MathF.PI / 180);
        // The arc that takes straight down to the leg's direction takes the knee's direction
        // along: for a leg held straight forwards, a knee that looked forwards looks up. This
        // happens in the space of the hips and is then turned back.
        var knee = Vector3.Transform(Vector3.Transform(new(s, 0, c), Bend.Arc(-Vector3.UnitY, Vector3.Normalize(down))), turn);
        var (thigh, calf) = Bend.TwoBones(joint, ankle, knee, rest[leg.Thigh], rest[leg.Calf], rest[leg.Foot], Vector3.UnitZ,
            0.004f);
        Put(leg.Thigh, thigh);
        Put(leg.Calf, calf);
        Put(leg.Foot, sole);
        // Toes bend back by as much as the heel rises, up to 62 degrees, so they stay flat on the
        // floor; the bend fades as the foot lifts off.
        var onToes = Math.Clamp(foot.Heel, 0, 62) * (1 - Ease.Smooth.At(foot.Lift / 0.06f));
        Put(leg.Toes, sole * Bend.Euler(-onToes, 0, 0));
    }

    void Arm(Rig.Arm arm, float side, float[] row, float shrug)
    {
        var rest = Skeleton.Rest;
        // Rows describe a left arm in the chest's space; the right one is mirrored here.
        Vector3 Sided(Vector3 v) => new(side * v.X, v.Y, v.Z);
        var direction = ArmChart.ToDirection(new(row[HandGoal.Chart], row[HandGoal.Chart + 1]));
        var distance = row[HandGoal.Distance];
        var reach = Math.Clamp(distance / ArmLength(0.45f), 0, 1);
        // Measured from the unhelped shoulder, so a shrug moves the arm but not the hand's goal.
        var goal = Outside(Shoulder(side) + Vector3.Transform(Sided(direction * distance), ChestTurn));

        // The shoulder helps: up with a raised arm, forwards with an arm across the body.
        var lift = 24 * Ease.Smooth.At((direction.Y + 0.15f) / 1.0f) * reach + shrug;
        // In degrees at full reach: straight forwards gives 7, straight across the body 11.2, and
        // straight outwards is held at -5.6.
        var across = 14 * Math.Clamp(direction.Z * 0.5f - direction.X * 0.8f, -0.4f, 1) * reach;
        Put(arm.Collar, ChestTurn * Bend.Euler(0, -side * across, -side * lift));
        var shoulder = Carried(arm.Collar, rest[arm.Upper]);
        var elbow = Vector3.Transform(Sided(ArmChart.ElbowFor(direction, row[HandGoal.ElbowAt])), ChestTurn);

        var along = Skeleton.ArmDirection(side);
        var palm = Skeleton.PalmDirection(side);
        var wanted = Vector3.Transform(Sided(new(row.AsSpan(HandGoal.PalmAt))), ChestTurn);
        var drag = Vector3.Transform(Sided(new(row.AsSpan(HandGoal.DragAt))), ChestTurn) * (7 / _rig.Scale);
        // A drag of 0.40 becomes 0.20, and however long it grows it stays below 0.40.
        drag /= 1 + drag.Length() / 0.40f; // never more than a loose hand can give
        var bend =
            Quaternion.CreateFromAxisAngle(Vector3.Cross(along, palm), row[HandGoal.BendAt] * MathF.PI / 180)
            * Quaternion.CreateFromAxisAngle(Vector3.Cross(along, Vector3.UnitZ), row[HandGoal.TiltAt] * MathF.PI / 180);

        // The wrist is moved until the touching part of the hand meets the goal, then the whole hand out of the body.
        var wrist = goal - Vector3.Normalize(goal - shoulder) * row[HandGoal.TipAt] * _rig.Hand;
        var (upper, fore, hand) = (Quaternion.Identity, Quaternion.Identity, Quaternion.Identity);
        // Six passes: 0 to 3 bring the touching part to the goal, 4 pushes the hand out of the
        // body, and 5 only solves the arm again for that last wrist.
        const int rounds = 5;
        for (var round = 0; round <= rounds; round++)
        {
            (upper, fore) = Bend.TwoBones(shoulder, wrist, elbow, rest[arm.Upper], rest[arm.Fore], rest[arm.Hand],
                -Vector3.UnitZ);
            var axis = Vector3.Transform(along, fore);
            var twist = Twist(Vector3.Transform(palm, fore), wanted, axis);
            hand = Quaternion.CreateFromAxisAngle(axis, twist) * fore * bend;
            // The hand takes the whole twist and the forearm 45 percent: of 60 degrees, 27 lie in
            // the forearm and 33 are left to the wrist.
            fore = Quaternion.CreateFromAxisAngle(axis, twist * 0.45f) * fore;
            var tip = Vector3.Transform(along, hand);
            hand = Bend.Arc(tip, Vector3.Normalize(tip - drag)) * hand; // a loose hand stays behind
            // Where the wrist really came to: TwoBones shortens a reach that is too long, so the
            // error can't be taken from the wrist asked for.
            var reached =
                shoulder
                + Vector3.Transform(rest[arm.Fore] - rest[arm.Upper], upper)
                + Vector3.Transform(rest[arm.Hand] - rest[arm.Fore], fore);
            var length = Vector3.Transform(along, hand) * _rig.Hand;
            if (round < rounds - 1)
                wrist += goal - reached - length * row[HandGoal.TipAt];
            else if (round == rounds - 1)
                wrist += Push(reached, length);
        }
        Put(arm.Upper, upper);
        Put(arm.Fore, fore);
        Put(arm.Hand, hand);
        CloseFingers(arm, side, hand, row.AsSpan(HandGoal.FingersAt, 5));
    }

    void CloseFingers(Rig.Arm arm, float side, Quaternion hand, ReadOnlySpan<float> curls)
    {
        // The thumb's curl bends it up to 1; only what goes beyond turns it across the palm, so
        // 1.5 gives 65 degrees.
        var across = MathF.Max(0, curls[0] - 1) * 130 * MathF.PI / 180;   // the thumb turns in before it bends
        var thumb = hand * Curled(MathF.Min(1, curls[0]), 25)
            * Quaternion.CreateFromAxisAngle(Skeleton.PalmDirection(side), -side * across);
        Put(arm.Fingers[0].First, thumb);
        Put(arm.Fingers[0].Second, thumb * Curled(MathF.Min(1, curls[0]), 30));
        for (var i = 1; i < curls.Length; i++)
        {
            // A curl of 1 bends the first bone by 62 degrees and the second by 85 more.
            var finger = hand * Curled(curls[i], 62);
            Put(arm.Fingers[i].First, finger);
            Put(arm.Fingers[i].Second, finger * Curled(curls[i], 85));
        }

        Quaternion Curled(float curl, int degrees) =>
            Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -side * curl * degrees * MathF.PI / 180);
    }

    /// <summary>Moves a hand out of trunk and head, softly, so that its way bends around them.</summary>
    Vector3 Outside(Vector3 hand)
    {
        // One after the other: each solid sees the hand as the one before left it.
        foreach (var (bone, middle, size) in _rig.Solids)
            hand = Outside(hand, bone, middle, size);
        return hand;
    }

    /// <summary>The shortest way out for a hand that reaches into the body.</summary>
    Vector3 Push(Vector3 wrist, Vector3 length)
    {
        var push = Vector3.Zero;
        // Tests the wrist, the middle and nearly the tip, each already moved by the push so far,
        // so that one way out isn't counted twice.
        foreach (var share in new[] { 0, 0.5f, 0.9f })
        {
            var p = wrist + length * share + push;
            push += Outside(p) - p;
        }
        return push;
    }

    Vector3 Outside(Vector3 hand, int bone, Vector3 middle, Vector3 size)
    {
        var centre = Carried(bone, middle);
        // Dividing by the size makes the ellipsoid a unit sphere, with its surface at 1.
        var local = Vector3.Transform(hand - centre, Quaternion.Inverse(_turns[bone])) / size;
        var r = local.Length();
        // Far points stay as they are, and so does one at the very centre, where no direction
        // leads out.
        if (r > 1.25f || r < 1e-3f)
            return hand;
        // Negated twice, the soft minimum is a soft maximum of r and 1.03: a deep point comes out
        // just above the surface, one near it moves little.
        var free = -Sdf.SmoothMin(-r, -1.03f, 0.22f);
        return centre + Vector3.Transform(local * (free / r) * size, _turns[bone]);
    }

    /// <summary>How far the forearm must turn about its length so that the palm looks the wanted way.</summary>
    static float Twist(Vector3 palm, Vector3 wanted, Vector3 axis)
    {
        var weight = wanted.Length();
        if (weight < 1e-3f)
            return 0;
        var flat = wanted - axis * Vector3.Dot(wanted, axis);
        // A wish that points along the forearm says nothing about its twist, so it fades out as
        // its share across the axis falls from 0.50 to 0.10.
        var clear = Ease.Smooth.At((flat.Length() / weight - 0.10f) / 0.40f);
        var angle = MathF.Atan2(Vector3.Dot(Vector3.Cross(palm, flat), axis), Vector3.Dot(palm, flat));
        var most = 2.0f;
        // Beyond 2 radians the angle shrinks again and reaches 0 at half a turn, so the arm
        // doesn't flip where the sign changes: 2.5 becomes about 1.4.
        if (MathF.Abs(angle) > most)
            angle *= (MathF.PI - MathF.Abs(angle)) / (MathF.PI - most);
        return angle * MathF.Min(1, weight) * clear;
    }

    void Rest()
    {
        // Goes by index, so the parent of an unset bone must come earlier in the skeleton or be
        // solved already.
        for (var i = 0; i < _turns.Length; i++)
        {
            if (_set[i])
                continue;
            var parent = Skeleton.Parents[i];
            var turn = _turns[parent];
            // Hair directly on the head keeps 45 percent of its turn, 18 degrees of 40; strands
            // further down inherit that from their parent.
            if (Skeleton.Names[i].StartsWith("Hair") && parent == _rig.Head) // loose hair hangs down, however the head is held
                turn *= Quaternion.Slerp(Quaternion.Identity, Quaternion.Inverse(turn), 0.55f);
            Put(i, turn);
        }
    }
}
