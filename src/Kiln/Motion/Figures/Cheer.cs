/*
 * Blends each arm from its present turns towards a raised pose built on the chest's turn, so the
 * arms follow the trunk. A side goes from upper arm to forearm to hand, and each step reads its
 * bone's turn afresh after the swing before.
 */
namespace Kiln;

/// <summary>Both arms thrown up, whatever the clip does with them.</summary>
sealed class Cheer(LivingBody body)
{
    const float Beat = 9, Wave = 0.10f;   // radians a second, and how far the hands swing aside
    const float Aside = 0.86f, Forwards = 0, Bent = 0.22f;

    readonly int _leftForearm = body.Bone("Bip001 L Forearm"), _rightForearm = body.Bone("Bip001 R Forearm");

    public void Raise(float share, double now)
    {
        if (share <= 0)
            return;
        // Reduced while still a double, so the float stays precise however large the time grows.
        var wave = Wave * MathF.Sin((float)(now * Beat % MathF.Tau));
        Raise(body.Left, _leftForearm, -1, Ease.Smooth.At(share), wave);
        // Outwards is mirrored too, so the opposite sign sways both hands to the same side.
        Raise(body.Right, _rightForearm, 1, Ease.Smooth.At(share), -wave);
    }

    void Raise(LivingBody.Limbs side, int forearm, float outwards, float share, float wave)
    {
        var arm = body.Rest[side.Hand] - body.Rest[side.UpperArm];
        Turn(side.UpperArm, Aside + Bent, 0);
        Turn(forearm, Aside - Bent + wave, 0.5f);
        Turn(side.Hand, Aside - Bent + 2 * wave, 1);   // its palm to the front

        void Turn(int bone, float aside, float twist)
        {
            var up = Vector3.Normalize(new(outwards * aside, 1, Forwards));
            var raised = Quaternion.CreateFromAxisAngle(up, -outwards * twist * MathF.PI / 2) * Bend.Arc(arm, up);
            // Near the identity, w isn't negative, so Share goes the short way round.
            body.Swing(bone, Bend.Share(Bend.Near(body.Turns[body.Chest] * raised * Quaternion.Inverse(body.Turns[bone]), Quaternion.Identity), share));
        }
    }
}
