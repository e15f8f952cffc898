namespace Kiln;

/// <summary>How a hand closes round a thing: thumb, index and the other fingers, 0 to 1.</summary>
/// <param name="Across">Degrees by which the thumb comes round to the other side.</param>
public readonly record struct Grasp(float Thumb, float Index, float Middle, float Ring, float Little, float Across = 0);

/// <summary>Keeps the fingers of one hand closed, whatever the clip does with them.</summary>
sealed class Fingers
{
    const float Seconds = 0.15f;   // until they are closed, or open again

    // Degrees of both joints.
    static readonly (float Near, float Far) Thumb = (25, 30), Others = (62, 85);

    readonly int[] _bones;
    readonly float _side;
    Grasp _grasp;
    float _closed;

    public Fingers(LivingBody body, LivingBody.Limbs arm, string side)
    {
        _side = body.Rest[arm.Hand].X < 0 ? 1 : -1;
        _bones = [.. Enumerable.Range(0, 5)
            .SelectMany(i => new[] { body.Bone($"Bip001 {side} Finger{i}"), body.Bone($"Bip001 {side} Finger{i}1") })];
        foreach (var bone in _bones)
            body.Claim(bone);
    }

    /// <param name="grasp">Null: the hand opens.</param>
    public void Close(BonePose pose, Grasp? grasp, float seconds)
    {
        _grasp = grasp ?? _grasp;
        _closed = Math.Clamp(_closed + (grasp is null ? -seconds : seconds) / Seconds, 0, 1);
        if (_closed == 0)
            return;
        var round = Quaternion.CreateFromAxisAngle(new(0.8f, 0.6f * _side, 0), float.DegreesToRadians(_grasp.Across));
        Bend(pose, 0, _grasp.Thumb, Thumb, round);
        Bend(pose, 1, _grasp.Index, Others, Quaternion.Identity);
        Bend(pose, 2, _grasp.Middle, Others, Quaternion.Identity);
        Bend(pose, 3, _grasp.Ring, Others, Quaternion.Identity);
        Bend(pose, 4, _grasp.Little, Others, Quaternion.Identity);
    }

    void Bend(BonePose pose, int finger, float curl, (float Near, float Far) joints, Quaternion round)
    {
        Turn(pose, _bones[2 * finger], round * Curl(curl * joints.Near));
        Turn(pose, _bones[2 * finger + 1], Curl(curl * joints.Far));
    }

    void Turn(BonePose pose, int bone, Quaternion turn) => pose.Turns[bone] = Quaternion.Slerp(pose.Turns[bone], turn, _closed);

    Quaternion Curl(float degrees) => Quaternion.CreateFromAxisAngle(Vector3.UnitZ, _side * float.DegreesToRadians(degrees));
}
