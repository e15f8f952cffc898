/*
 * Builds the speaking clips. Talk lays two tracks over one rest pose: a quick row of mouth keys
 * marked Parts.Face, and five slower body keys marked with the upper body minus the face. The
 * masks keep the tracks apart, so their beats can be moved independently. Standing talk and phone
 * talk differ in the rest pose and in whether the right hand may gesture.
 */
using static SnowTown.Art.Motion.Poses;

namespace SnowTown.Art.Motion.Repertoire;

/// <summary>Speaking, to somebody or into a phone.</summary>
static class Talking
{
    /// <summary>
    /// Evaluated on each read, after the static fields are set, which is why Phone can stand below
    /// it.
    /// </summary>
    public static Clip[] Clips =>
    [
        Idling.Idle.As("intro_talk_standby"),
        Talk("intro_talk_speak", Stand, true),
        Talk("girl_say", Stand, true),
        Talk("phone_talk", Phone, false),
    ];

    /// <summary>Speaking: short phrases; hands and head underline single words, never on the same beat.</summary>
    static Clip Talk(string name, Pose rest, bool both)
    {
        var keys = new List<Key> { new(0, rest) };
        float[] mouth =
        [
            0.1f,
            0.7f,
            0.25f,
            0.9f,
            0.2f,
            0.55f,
            0.1f,
            0.8f,
            0.3f,
            0.65f,
            0.15f,
            0.15f,
            0.75f,
            0.25f,
            0.9f,
            0.3f,
            0.6f,
            0.1f,
            0.1f,
        ];
        // The i % 3 term makes the gaps 0.175, 0.175 and 0.115 s in turn, so the rhythm is uneven
        // but time still rises. Where i % 4 is 2 the table entry is not used: i = 2 falls at 0.45
        // s with Smile 0.1 and Kiss 0.6.
        for (var i = 0; i < mouth.Length; i++)
            keys.Add(
                new(0.1f + i * 0.155f + i % 3 * 0.02f, rest with
                {
                    Face = new(Smile: i % 4 == 2 ? 0.1f : mouth[i]) { Kiss = i % 4 == 2 ? 0.6f : 0 },
                }, Parts.Face));
        var open = Hand.Reach(0.42f, -0.38f, 0.78f, 0.80f) with { Palm = new(-0.3f, 0.9f, 0), Fingers = Fingers.Soft, Elbow = 6 };
        // With both false the pose comes back unchanged, so the right hand of Phone stays at her
        // ear while chest and head move.
        Pose Say(Pose p, Hand h) => both ? p with { RightHand = h } : p;
        keys.Add(
            new(
                0.45f, Say(rest with { Chest = new(Pitch: 3, Turn: 4, Lean: 2), Head = new(Pitch: 5, Turn: 2, Lean: 5) }, open),
                Parts.Upper & ~Parts.Face));
        keys.Add(
            new(
                0.95f,
                Say(
                    rest with { Chest = new(Pitch: 1, Turn: -2), Head = new(Pitch: -3, Turn: -4, Lean: -3) },
                    open with { Out = 0.60f, Up = -0.28f }),
                Parts.Upper & ~Parts.Face));
        keys.Add(
            new(
                1.40f,
                Say(
                    rest with { Chest = new(Pitch: 4, Turn: 2), Head = new(Pitch: 7, Turn: 0, Lean: -5) },
                    open with { Out = 0.30f, Up = -0.45f }),
                Parts.Upper & ~Parts.Face));
        keys.Add(
            new(
                2.15f,
                Say(
                    rest with { Chest = new(Pitch: 0, Turn: -4, Lean: -2), Head = new(Pitch: -2, Turn: 3, Lean: 7) },
                    open with { Out = 0.55f, Up = -0.22f }),
                Parts.Upper & ~Parts.Face));
        // Names no hand and no chest, so both return to the rest pose before the loop starts
        // again.
        keys.Add(new(2.75f, rest with { Head = new(Pitch: 3, Lean: 3) }, Parts.Upper & ~Parts.Face));
        // The last mouth key is at 0.1 + 18 * 0.155 = 2.89 s, which leaves 0.41 s of the loop to
        // get back to the first pose. A longer mouth table needs a longer loop.
        return Clip.Loop(name, 3.3f, [.. keys]);
    }

    static readonly Pose Phone = Stand with
    {
        RightHand = Hand.AtEar,
        LeftHand = Hand.OnHip with { Out = 0.134f, Forward = -0.038f },   // behind a braid
        Head = new(Pitch: 2, Turn: 4, Lean: -8),
        Face = new(Smile: 0.4f),
    };
}
