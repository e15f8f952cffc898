using SnowTown.Art.Figures;

namespace SnowTown.Art.Motion;

/// <summary>A pose put on a skeleton: the turn and place of every bone.</summary>
sealed class Body
{
    public readonly Skeleton Skeleton;
    readonly Rig _rig;
    readonly Quaternion[] _turns;
    readonly Vector3[] _places;
    readonly bool[] _set;

    public Quaternion ChestTurn => _turns[_rig.Chest];

    public Body(Skeleton skeleton, Pose pose)
    {
        Skeleton = skeleton;
        _rig = Rig.Of(skeleton);
        _turns = new Quaternion[skeleton.Count];
        _places = new Vector3[skeleton.Count];
        _set = new bool[skeleton.Count];
        var hips = Rows.Of(pose, Parts.Hips);
        var chest = Rows.Of(pose, Parts.Chest);
        var head = Rows.Of(pose, Parts.Head);
        var feet = Rows.Of(pose, Parts.Feet);

        Legs(hips, feet);
        var hipsTurn = _turns[_rig.Hips];
        var chestTurn = Bend.Euler(chest[0], chest[1], chest[2]);
        var third = Bend.Share(Quaternion.Inverse(hipsTurn) * chestTurn, 1 / 3f);
        Put(_rig.Spine, hipsTurn * third);
        Put(_rig.Spine1, hipsTurn * third * third);
        Put(_rig.Chest, chestTurn);
        var headTurn = Bend.Euler(head[0], head[1], head[2]);
        Put(_rig.Neck, chestTurn * Bend.Share(Quaternion.Inverse(chestTurn) * headTurn, 0.45f));
        Put(_rig.Head, headTurn);
        Arm(_rig.LeftArm, 1, pose.LeftHand.Row(this, 1), chest[3]);
        Arm(_rig.RightArm, -1, pose.RightHand.Row(this, -1), chest[3]);
        Rest();
    }

    // ---------------------------------------------------------------- reading

    public Vector3 At(string bone) => _places[Skeleton["Bip001 " + bone]];

    public Quaternion TurnOf(string bone) => _turns[Skeleton["Bip001 " + bone]];

    public Vector3 Shoulder(float side) => Carried(_rig.Chest, Skeleton.Rest[(side > 0 ? _rig.LeftArm : _rig.RightArm)[1]]);

    public float ArmLength(float tip) => _rig.Upper + _rig.Fore + tip * _rig.Hand;

    Vector3 Carried(int bone, Vector3 restPoint) =>
        _places[bone] + Vector3.Transform(restPoint - Skeleton.Rest[bone], _turns[bone]);

    public Vector3 Place(Anchor anchor, Vector3 p, float side) =>
        anchor switch
        {
            Anchor.Floor => p * Rig.Room,
            Anchor.Head => _places[_rig.Head]
                + Vector3.Transform(_rig.HeadCentre - Skeleton.Rest[_rig.Head] + p * _rig.HeadScale, _turns[_rig.Head]),
            Anchor.Hips => _places[_rig.Hips] + Vector3.Transform(p * _rig.Scale, _turns[_rig.Hips]),
            Anchor.Thigh => _places[Leg(side)[0]] + Vector3.Transform(p * _rig.Scale, _turns[Leg(side)[0]]),
            _ => _places[_rig.Chest] + Vector3.Transform(p * _rig.Scale, ChestTurn),
        };

    int[] Leg(float side) => side > 0 ? _rig.LeftLeg : _rig.RightLeg;

    // ---------------------------------------------------------------- solving

    void Put(int bone, Quaternion turn)
    {
        var parent = Skeleton.Parents[bone];
        _places[bone] = Carried(parent, Skeleton.Rest[bone]);
        _turns[bone] = Quaternion.Normalize(turn);
        _set[bone] = true;
    }

    void Legs(float[] hips, float[] feet)
    {
        var scale = _rig.Scale;
        var rest = Skeleton.Rest;
        var turn = Bend.Euler(hips[3], hips[4], hips[5]);
        var at = rest[_rig.Hips] + new Vector3(hips[0], hips[1] + 0.007f, hips[2]) * scale;

        // Where the ankles must be, and how high the hips may be so that standing feet reach the floor.
        var ankles = new Vector3[2];
        var soles = new Quaternion[2];
        for (var i = 0; i < 2; i++)
        {
            var leg = Leg(1 - 2 * i);
            float side = 1 - 2 * i;
            var f = feet.AsSpan(i * 7, 7);
            var ball = rest[leg[3]];
            var ankle = rest[leg[2]];
            var flat = Bend.Euler(0, side * f[3], 0);
            soles[i] = flat * Bend.Euler(f[4], 0, side * f[6]);
            var spot = ball + new Vector3(side * f[0], f[2], f[1]) * scale;
            var heel = ankle with { Y = 0, Z = ankle.Z - 0.025f * scale };
            ankles[i] =
                f[4] >= 0
                    ? spot + Vector3.Transform(ankle - ball, soles[i])
                    : spot + Vector3.Transform(heel - ball, flat) + Vector3.Transform(ankle - heel, soles[i]);
            var joint = Vector3.Transform(rest[leg[0]] - rest[_rig.Hips], turn);
            var off = ankles[i] - at - joint;
            var reach = _rig.LegLength * 0.9935f;
            var level = off.X * off.X + off.Z * off.Z;
            var limit =
                ankles[i].Y
                - joint.Y
                + MathF.Sqrt(MathF.Max(reach * reach - level, 0.01f))
                + f[2] * 1.5f
                + MathF.Max(0, f[2] - 0.06f) * 8; // free feet ask less and less
            at.Y = Bend.SoftMin(at.Y, limit, 0.014f);
        }
        _places[_rig.Root] = at;
        _turns[_rig.Root] = Quaternion.Identity;
        _set[_rig.Root] = true;
        _places[_rig.Hips] = at;
        _turns[_rig.Hips] = turn;
        _set[_rig.Hips] = true;

        for (var i = 0; i < 2; i++)
        {
            float side = 1 - 2 * i;
            var leg = Leg(side);
            var f = feet.AsSpan(i * 7, 7);
            var joint = Carried(_rig.Hips, rest[leg[0]]);
            // Knees look the way the foot points; the direction swings along when the leg is raised.
            var aim = MathF.IEEERemainder(side * f[3] - hips[4], 360) * 0.55f + side * (f[5] + 2);
            var down = Vector3.Transform(ankles[i] - joint, Quaternion.Inverse(turn));
            var (s, c) = MathF.SinCos(aim * MathF.PI / 180);
            var knee = Vector3.Transform(
                Vector3.Transform(new(s, 0, c), Bend.Arc(-Vector3.UnitY, Vector3.Normalize(down))), turn);
            var (thigh, calf) = Bend.TwoBones(joint, ankles[i], knee, rest[leg[0]], rest[leg[1]], rest[leg[2]], Vector3.UnitZ, 0.004f);
            Put(leg[0], thigh);
            Put(leg[1], calf);
            Put(leg[2], soles[i]);
            var onToes = Math.Clamp(f[4], 0, 62) * (1 - Ease.Smooth.At(f[2] / 0.06f));
            Put(leg[3], soles[i] * Bend.Euler(-onToes, 0, 0));
        }
    }

    void Arm(int[] arm, float side, float[] row, float shrug)
    {
        var rest = Skeleton.Rest;
        Vector3 Sided(Vector3 v) => new(side * v.X, v.Y, v.Z);
        var direction = ArmChart.ToDirection(new(row[HandGoal.Chart], row[HandGoal.Chart + 1]));
        var distance = row[HandGoal.Distance];
        var reach = Math.Clamp(distance / ArmLength(0.45f), 0, 1);
        var goal = Outside(Shoulder(side) + Vector3.Transform(Sided(direction * distance), ChestTurn));

        // The shoulder helps: up with a raised arm, forwards with an arm across the body.
        var lift = 24 * Ease.Smooth.At((direction.Y + 0.15f) / 1.0f) * reach + shrug;
        var across = 14 * Math.Clamp(direction.Z * 0.5f - direction.X * 0.8f, -0.4f, 1) * reach;
        Put(arm[0], ChestTurn * Bend.Euler(0, -side * across, -side * lift));
        var shoulder = Carried(arm[0], rest[arm[1]]);
        var elbow = Vector3.Transform(Sided(ArmChart.ElbowFor(direction, row[HandGoal.ElbowAt])), ChestTurn);

        var along = Skeleton.ArmDirection(side);
        var palm = Skeleton.PalmDirection(side);
        var wanted = Vector3.Transform(
            Sided(new(row[HandGoal.PalmAt], row[HandGoal.PalmAt + 1], row[HandGoal.PalmAt + 2])), ChestTurn);
        var drag =
            Vector3.Transform(Sided(new(row[HandGoal.DragAt], row[HandGoal.DragAt + 1], row[HandGoal.DragAt + 2])), ChestTurn)
            * (7 / _rig.Scale);
        drag /= 1 + drag.Length() / 0.40f; // never more than a loose hand can give
        var bend =
            Quaternion.CreateFromAxisAngle(Vector3.Cross(along, palm), row[HandGoal.BendAt] * MathF.PI / 180)
            * Quaternion.CreateFromAxisAngle(Vector3.Cross(along, Vector3.UnitZ), row[HandGoal.TiltAt] * MathF.PI / 180);

        // The wrist is moved until the touching part of the hand meets the goal, then the whole hand out of the body.
        var wrist = goal - Vector3.Normalize(goal - shoulder) * row[HandGoal.TipAt] * _rig.Hand;
        Quaternion upper = default;
        Quaternion fore = default;
        Quaternion hand = default;
        const int rounds = 5;
        for (var round = 0; round <= rounds; round++)
        {
            (upper, fore) = Bend.TwoBones(shoulder, wrist, elbow, rest[arm[1]], rest[arm[2]], rest[arm[3]], -Vector3.UnitZ);
            var axis = Vector3.Transform(along, fore);
            var twist = Twist(Vector3.Transform(palm, fore), wanted, axis);
            hand = Quaternion.CreateFromAxisAngle(axis, twist) * fore * bend;
            fore = Quaternion.CreateFromAxisAngle(axis, twist * 0.45f) * fore;
            var tip = Vector3.Transform(along, hand);
            hand = Bend.Arc(tip, Vector3.Normalize(tip - drag)) * hand; // a loose hand stays behind
            var reached =
                shoulder
                + Vector3.Transform(rest[arm[2]] - rest[arm[1]], upper)
                + Vector3.Transform(rest[arm[3]] - rest[arm[2]], fore);
            var length = Vector3.Transform(along, hand) * _rig.Hand;
            if (round < rounds - 1)
                wrist += goal - reached - length * row[HandGoal.TipAt];
            else if (round == rounds - 1)
                wrist += Push(reached, length);
        }
        Put(arm[1], upper);
        Put(arm[2], fore);
        Put(arm[3], hand);
        for (var i = 0; i < 5; i++)
        {
            var curl = row[HandGoal.FingersAt + i];
            var finger = arm[4 + i * 2];
            var first = hand * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -side * curl * (i == 0 ? 25 : 62) * MathF.PI / 180);
            Put(finger, first);
            Put(
                arm[5 + i * 2],
                first * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -side * curl * (i == 0 ? 30 : 85) * MathF.PI / 180));
        }
    }

    /// <summary>Moves a hand out of trunk and head, softly, so that its way bends around them.</summary>
    Vector3 Outside(Vector3 hand)
    {
        foreach (var (bone, middle, size) in _rig.Solids)
            hand = Outside(hand, bone, middle, size);
        return hand;
    }

    /// <summary>The shortest way out for a hand that reaches into the body.</summary>
    Vector3 Push(Vector3 wrist, Vector3 length)
    {
        var push = Vector3.Zero;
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
        var local = Vector3.Transform(hand - centre, Quaternion.Inverse(_turns[bone])) / size;
        var r = local.Length();
        if (r > 1.25f || r < 1e-3f)
            return hand;
        var free = -Bend.SoftMin(-r, -1.03f, 0.22f);
        return centre + Vector3.Transform(local * (free / r) * size, _turns[bone]);
    }

    /// <summary>How far the forearm must turn about its length so that the palm looks the wanted way.</summary>
    static float Twist(Vector3 palm, Vector3 wanted, Vector3 axis)
    {
        var weight = wanted.Length();
        if (weight < 1e-3f)
            return 0;
        var flat = wanted - axis * Vector3.Dot(wanted, axis);
        var clear = Ease.Smooth.At((flat.Length() / weight - 0.10f) / 0.40f);
        var angle = MathF.Atan2(Vector3.Dot(Vector3.Cross(palm, flat), axis), Vector3.Dot(palm, flat));
        var most = 2.0f;
        if (MathF.Abs(angle) > most)
            angle *= (MathF.PI - MathF.Abs(angle)) / (MathF.PI - most);
        return angle * MathF.Min(1, weight) * clear;
    }

    void Rest()
    {
        for (var i = 0; i < _turns.Length; i++)
        {
            if (_set[i])
                continue;
            var parent = Skeleton.Parents[i];
            var turn = _turns[parent];
            if (Skeleton.Names[i].StartsWith("Hair") && parent == _rig.Head) // loose hair hangs down, however the head is held
                turn *= Quaternion.Slerp(Quaternion.Identity, Quaternion.Inverse(turn), 0.55f);
            Put(i, turn);
        }
    }

    public Vector3 PlaceOf(int bone) => _places[bone];

    public Quaternion TurnOf(int bone) => _turns[bone];
}
