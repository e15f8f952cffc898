namespace Kiln;

/// <summary>
/// The finish of a pose: helper bones take half of each joint's turn, so that shoulders and knees keep their volume; arms stay
/// outside a wide skirt; skirts hang down and give way to the thighs.
/// </summary>
sealed class Joints
{
    readonly record struct Half(int Bone, int Parent, int Child);

    readonly LivingBody _body;
    readonly Half[] _halves;
    readonly int[] _skirt;

    public Joints(LivingBody body)
    {
        _body = body;
        _halves = [.. Halves()];
        _skirt = [.. Enumerable.Range(0, body.Count)
            .Where(bone => body.Name(bone).StartsWith("Skirt ", StringComparison.Ordinal))];
        foreach (var half in _halves)
            body.Claim(half.Bone);
    }

    public void Finish(SkirtForm skirt)
    {
        if (skirt.IsWorn)
        {
            HoldOut(_body.Left, skirt);
            HoldOut(_body.Right, skirt);
        }
        foreach (var (bone, parent, child) in _halves)
            (_body.Turns[bone], _body.Places[bone]) =
                (Quaternion.Slerp(_body.Turns[parent], _body.Turns[child], 0.5f), _body.Places[child]);
        if (skirt.IsWorn)
            for (var i = 0; i < _skirt.Length; i++)
                Hang(_skirt[i], SkirtForm.Direction(i, _skirt.Length), skirt);
    }

    IEnumerable<Half> Halves()
    {
        for (var bone = 0; bone < _body.Count; bone++)
            if (_body.Name(bone).Split(' ') is ["Half", var side, var child])
                yield return new(bone, _body.Parent(bone), _body.Bone($"Bip001 {side} {child}"));
    }

    /// <summary>A place seen from the hips, as if they were at rest.</summary>
    Vector3 FromHips(Vector3 place) =>
        _body.Rest[_body.Pelvis] + Vector3.Transform(place - _body.Places[_body.Pelvis],
            Quaternion.Inverse(_body.Turns[_body.Pelvis]));

    /// <summary>Lifts an arm sideways until the hand is clear of the skirt, as people in wide skirts do.</summary>
    void HoldOut(LivingBody.Limbs arm, SkirtForm skirt)
    {
        const int Rounds = 10;
        const float Most = 50 * MathF.PI / 180;

        if (IsClear(arm, skirt, Quaternion.Identity))
            return;
        var forward = Vector3.Transform(Vector3.UnitZ, _body.Turns[_body.Pelvis]) * MathF.Sign(_body.Rest[arm.UpperArm].X);
        var (low, high) = (0f, Most);   // the smallest angle that is enough, found exactly, so that moving arms don't jump
        for (var i = 0; i < Rounds; i++)
        {
            var middle = (low + high) / 2;
            if (IsClear(arm, skirt, Quaternion.CreateFromAxisAngle(forward, middle)))
                high = middle;
            else
                low = middle;
        }
        _body.Swing(arm.UpperArm, Quaternion.CreateFromAxisAngle(forward, high));
    }

    bool IsClear(LivingBody.Limbs arm, SkirtForm skirt, Quaternion raised) =>
        IsClear(arm.Hand, arm.UpperArm, skirt, raised) && IsClear(arm.Knuckle, arm.UpperArm, skirt, raised);

    bool IsClear(int bone, int joint, SkirtForm skirt, Quaternion raised)
    {
        const float Hand = 0.040f;
        var at = FromHips(_body.Places[joint] + Vector3.Transform(_body.Places[bone] - _body.Places[joint], raised));
        var down = (skirt.Top - at.Y) / (skirt.Top - skirt.Hem);
        var near = Math.Clamp((1.4f - down) / 0.4f, 0, 1);   // below the hem there is room again
        return new Vector2(at.X, at.Z * 1.1f).Length() >= (skirt.WidthAt(down) + Hand) * near;
    }

    /// <summary>A skirt bone hangs from the waist and is pushed up just as far as the thigh below it needs.</summary>
    void Hang(int bone, Vector3 direction, SkirtForm skirt)
    {
        var hips = _body.Turns[_body.Pelvis];
        var toRest = Quaternion.Inverse(hips);
        var up = Vector3.Transform(Vector3.UnitY, toRest);
        var down = new Vector3(-up.X, 0, -up.Z) * 0.8f;   // cloth hangs straight down, however the hips are held
        var swung = toRest * _body.Turns[bone] * Bend.Lift(down * MathF.Min(1, 0.4f / MathF.Max(down.Length(), 1e-4f)));
        var push = MathF.Max(Push(_body.Left), Push(_body.Right));
        _body.Turns[bone] = hips * Bend.Lift(direction * push) * swung;

        float Push(LivingBody.Limbs leg) => Thigh(leg, _body.Rest[bone], direction, swung, skirt, toRest);
    }

    /// <summary>The angle by which a thigh reaches beyond the cloth.</summary>
    float Thigh(LivingBody.Limbs side, Vector3 joint, Vector3 direction, Quaternion swung, SkirtForm skirt, Quaternion toRest)
    {
        const float Thickness = 0.085f, Lying = 0.030f;   // cloth comes to lie on a thigh that is held level
        var leg = Vector3.Transform(_body.Places[side.Calf] - _body.Places[side.Thigh], toRest);
        var reach = MathF.Min(leg.Length(), joint.Y - skirt.Hem);
        leg = Vector3.Normalize(leg);
        var level = Math.Clamp(leg.Y * 4 + 1, 0, 1);
        var forwards = Vector3.Dot(direction, leg);
        var outside = Vector3.Lerp(direction - leg * forwards, Vector3.UnitY * forwards - direction * leg.Y, level);
        if (outside.LengthSquared() < 1e-4f)
            return 0;
        var facing = Math.Clamp(MathF.Max(Vector3.Dot(leg, direction), Sunk(leg, direction, swung, toRest)) * 2.5f, 0, 1);
        var thick = float.Lerp(Thickness, Lying, level);
        var push = 0f;
        for (var along = 0.55f; along <= 1; along += 0.45f)
        {
            var skin = _body.Rest[side.Thigh] + leg * reach * along + Vector3.Normalize(outside) * thick - joint;
            push = MathF.Max(push, facing
                * (Angle(skin, direction) - Cloth(skin.Length(), joint.Y - skirt.Hem, direction, swung, skirt)));
        }
        return push;
    }

    /// <summary>How far the leg of somebody who lies sticks out of cloth that has sunk to the ground; else 0.</summary>
    static float Sunk(Vector3 leg, Vector3 direction, Quaternion swung, Quaternion toRest)
    {
        var lies = Math.Clamp((0.5f - Vector3.Transform(Vector3.UnitY, toRest).Y) / 0.3f, 0, 1);
        return lies == 0 ? 0 : lies * Vector3.Dot(leg - Vector3.Transform(-Vector3.UnitY, swung), direction);
    }

    /// <summary>The cloth's angle at the same distance from the joint as the leg: turning the bone keeps this distance.</summary>
    static float Cloth(float distance, float length, Vector3 direction, Quaternion swung, SkirtForm skirt)
    {
        const float Waist = 0.050f;
        for (var down = 0.1f; ; down += 0.1f)
        {
            var wide = (Waist + (skirt.Radius - Waist) * MathF.Pow(down, 0.8f)) * (1 - 0.12f * MathF.Abs(direction.Z));
            if (down > 0.95f || wide * wide + down * down * length * length >= distance * distance)
                return Angle(Vector3.Transform(direction * wide - Vector3.UnitY * (down * length), swung), direction);
        }
    }

    /// <summary>0: straight down from the joint.</summary>
    static float Angle(Vector3 fromJoint, Vector3 direction) => MathF.Atan2(Vector3.Dot(fromJoint, direction), -fromJoint.Y);
}
