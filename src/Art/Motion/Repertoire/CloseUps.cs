/*
 * Builds the clips for a view in which her head fills the picture. Every pose starts from Calm,
 * mostly through Look, which takes the head's angles and a Face and lets the chest answer, so
 * hands and feet are never moved. Clips gathers the idle loop Quiet, the Reactions as rebuilt by
 * Near, the clips written out in place, and those made by Sing, Again, Eyes and EyesHeld. Calm and
 * Quiet are the shared state, and Calm has to be set first.
 */
using static SnowTown.Art.Motion.Poses;

namespace SnowTown.Art.Motion.Repertoire;

/// <summary>Seen from near: mostly head and eyes.</summary>
static class CloseUps
{
    /// <summary>
    /// Each read makes new clips, except for the shared Quiet. Some clips continue each other:
    /// face_close_eye ends in the pose in which face_open_eye starts, so change both together.
    /// Where a Chest is set after Look, it replaces the whole chest, and the turn and lean from
    /// Look are gone. The seven quick keys of face_shiver run from 0.12 to 0.66 with the head at 5,
    /// -5, 5 and so on, and have to stay before the key at 0.95.
    /// </summary>
    public static Clip[] Clips =>
    [
        Quiet,
        .. Reactions.Clips.Select(Near),
        Clip.Once(
            "face_hi", new(0, Calm), new(0.16f, Look(7, 0, -2, new(Smile: 0.2f, Blink: 0.6f))),
            new(0.42f, Look(-6, 3, 10, new(Smile: 1)), Beyond: 0.08f), new(1.05f, Look(-3, 1, 8, new(Smile: 0.9f))),
            new(1.6f, Look(0, 0, 2, new(Smile: 0.4f)))),
        Clip.Once(
            "face_blink",
            new(0, Calm),
            new(0.08f, Look(1, 0, 0, new(Smile: 0.2f, Blink: 1))),
            new(0.24f, Calm),
            new(0.36f, Look(1, 0, 0, new(Smile: 0.25f, Blink: 1))),
            new(0.56f, Calm with { Face = new(Smile: 0.3f) })
        ) with { Overlap = 0 },
        Clip.Once(
            "face_see", new(0, Calm), new(0.10f, Calm with { Face = new(Blink: 0.8f) }, Parts.Face),
            new(0.34f, Look(3, 0, 0, new(Smile: 0.2f))), new(0.9f, Look(2, 0, 7, new(Smile: 0.6f))),
            new(1.7f, Look(1, 0, 5, new(Smile: 0.4f)))),
        Sing(),
        Clip.Once(
            "face_happylook", new(0, Calm), new(0.2f, Look(8, 0, 0, new(Smile: 0.3f, Blink: 0.9f))),
            new(0.48f, Look(-7, 9, -9, new(Smile: 1)), Beyond: 0.08f), new(0.95f, Look(-5, -9, 9, new(Smile: 1))),
            new(1.4f, Look(-3, 4, -6, new(Smile: 1))), new(2.0f, Look(0, 0, 3, new(Smile: 0.5f)))),
        Again("face_nod", 15, 0, new(Smile: 0.5f)),
        Again("face_no", 3, 22, new(Smile: 1) { Surprised = 0.25f }),   // "no! Is that me?"
        Clip.Once(
            "face_look", new(0, Calm), new(0.12f, Calm with { Face = new(Smile: 0.1f, Side: 0.9f) }, Parts.Face),
            new(0.45f, Look(-2, 26, 3, new(Smile: 0.15f, Side: 0.7f))),
            new(0.95f, Look(-7, 22, 2, new(Smile: 0.2f, Side: 0.4f, Up: 0.9f))),
            new(1.10f, Look(-5, 10, 0, new(Smile: 0.2f, Side: -0.9f)), Parts.Face),
            new(1.55f, Look(-2, -26, -3, new(Smile: 0.2f, Side: -0.7f))),
            new(2.05f, Look(6, -22, -4, new(Smile: 0.2f, Side: -0.4f, Up: -0.8f))), new(2.6f, Look(0, 0, 3, new(Smile: 0.5f)))),
        Clip.Once(
            "face_close_eye",
            new(0, Calm),
            new(0.32f, Look(-3, 0, 0, new(Smile: 0.2f, Blink: 1))),
            new(0.8f, Look(-4, 0, 0, new(Smile: 0.2f, Blink: 1)))
        ) with { Life = 0.4f },
        Clip.Once(
            "face_open_eye",
            new(0, Look(-4, 0, 0, new(Smile: 0.2f, Blink: 1))),
            new(0.30f, Look(-2, 0, 0, new(Smile: 0.2f) { Sleepy = 0.8f })),
            new(0.42f, Look(0, 0, 0, new(Smile: 0.25f, Blink: 1))),
            new(0.65f, Look(0, 0, 4, new(Smile: 0.5f))),
            new(1.35f, Look(-2, 3, 4, new(Smile: 0.6f))),
            new(1.60f, Look(-3, 4, 5, new(Smile: 0.7f, Blink: 1))),   // and shows her lids once more
            new(1.95f, Look(-3, 4, 5, new(Smile: 0.7f, Blink: 1))),
            new(2.25f, Look(0, 0, 2, new(Smile: 0.6f))),
            new(2.6f, Calm)),
        Eyes("face_eyeblack_right", -1),
        EyesHeld("face_eyeblack_right_loop", -1),
        Eyes("face_eyeblack_left", 1),
        EyesHeld("face_eyeblack_left_loop", 1),
        Clip.Once(
            "face_pain", new(0, Calm),
            new(0.10f, Look(-9, 8, -7, new(Smile: 0) { Ouch = 1 }) with { Chest = new(Pitch: -4, Shrug: 15) }),
            new(0.42f, Look(2, 5, -8, new(Smile: 0) { Ouch = 0.7f }) with { Chest = new(Pitch: 2, Shrug: 9) }),
            new(0.75f, Look(3, -2, 2, new(Smile: 0) { Sad = 0.5f })), new(1.3f, Calm)),
        Clip.Once(
            "face_oh",   // "oh!", and then she laughs about it
            new(0, Look(2, 0, 0, new(Smile: 0) { Surprised = 0.5f })),
            new(0.09f, Look(-7, -5, -3, new(Smile: 0) { Surprised = 1, Kiss = 0.35f })),
            new(0.50f, Look(-5, 3, 2, new(Smile: 0) { Surprised = 0.9f, Kiss = 0.3f })),
            new(0.75f, Look(5, 3, 5, new(Smile: 1, Blink: 0.8f))),
            new(1.1f, Look(-3, -2, -4, new(Smile: 1))),
            new(1.6f, Look(0, 0, 3, new(Smile: 0.7f)))),
        Clip.Once(
            "face_perfume", new(0, Calm),
            new(0.75f, Look(-9, 0, 3, new(Smile: 0, Blink: 1)) with { Chest = new(Pitch: -7, Shrug: 10) }),
            new(1.35f, Look(-7, 5, 8, new(Smile: 0.3f, Blink: 1)) with { Chest = new(Pitch: -5, Shrug: 7) }),
            new(1.95f, Look(2, -2, -3, new(Smile: 0.9f, Blink: 0.6f)) with { Chest = new(Pitch: 3, Shrug: -2) }),
            new(2.6f, Look(0, 0, 3, new(Smile: 0.6f)))),
        Clip.Once(
            "face_blow",   // a bubble, with closed eyes
            new(0, Look(-3, 0, 0, new(Smile: 0.2f, Blink: 1))),
            new(0.25f, Look(-7, 2, 3, new(Smile: 0, Blink: 1) { Kiss = 1 })),
            new(0.85f, Look(-4, 3, 4, new(Smile: 0, Blink: 1) { Kiss = 0.9f })),
            new(1.2f, Look(-3, 0, 0, new(Smile: 0.8f, Blink: 1)))),
        Clip.Once(
            "face_hum",   // so well does she feel behind her cucumbers
            new(0, Look(-3, 0, 0, new(Smile: 0.3f, Blink: 1))),
            new(0.55f, Look(-6, 3, 8, new(Smile: 0.6f, Blink: 1))),
            new(1.15f, Look(-6, -3, -8, new(Smile: 0.6f, Blink: 1))),
            new(1.75f, Look(-6, 3, 7, new(Smile: 0.7f, Blink: 1))),
            new(2.3f, Look(-3, 0, 0, new(Smile: 0.5f, Blink: 1)))),
        Clip.Once("face_shiver",   // and wide awake
        [
            new(0, Look(0, 0, 0, new(Smile: 0, Blink: 1))),
            .. Enumerable.Range(0, 7).Select(i =>
                new Key(0.12f + 0.09f * i, Look(4, i % 2 == 0 ? 5 : -5, 0, new(Smile: 0) { Ouch = 0.8f })
                with { Chest = new(Pitch: 3, Shrug: 15) })),
            new(0.95f, Look(-5, 0, 0, new(Smile: 0.1f) { Surprised = 1 })),
            new(1.35f, Look(-4, 2, 3, new(Smile: 0.4f) { Surprised = 0.7f })),
            new(1.9f, Look(-2, 3, 5, new(Smile: 1))),
            new(2.4f, Calm),
        ]),
        Clip.Once(
            "face_sneeze",   // "ah... ah... choo!"
            new(0, Look(-2, 0, 0, new(Smile: 0.1f))),
            new(0.40f, Look(-7, 2, 3, new(Smile: 0) { Surprised = 0.7f, Sad = 0.3f })),
            new(0.62f, Look(-4, 2, 3, new(Smile: 0) { Sad = 0.5f })),
            new(1.10f, Look(-15, 3, 4, new(Smile: 0, Blink: 1) { Surprised = 0.9f }) with { Chest = new(Pitch: -6, Shrug: 12) }),
            new(1.25f, Look(15, 0, 0, new(Smile: 0) { Ouch = 1 }) with { Chest = new(Pitch: 9, Shrug: 4) }),
            new(1.60f, Look(10, 0, -2, new(Smile: 0) { Ouch = 0.9f }) with { Chest = new(Pitch: 6) }),
            new(1.95f, Look(-3, 0, 0, new(Smile: 0) { Surprised = 1 })),
            new(2.35f, Look(-4, 4, 6, new(Smile: 1))),
            new(3.1f, Calm)),
    ];

    /// <summary>
    /// Must stay above Quiet: static fields are set in the order they are written, and Quiet copies
    /// Calm through Look while it is being made.
    /// </summary>
    static readonly Pose Calm = Straight with { Feet = new(Out: -0.01f), Face = new(Smile: 0.35f) };

    /// <summary>
    /// The chest takes 22 percent of the head's turn and a fifth of its lean the other way: turn 26
    /// and lean 3 give it 5.72 and -0.6. The face replaces Calm's completely, so a value it doesn't
    /// name is not taken from Calm.
    /// </summary>
    static Pose Look(float pitch, float turn, float lean, Face face) =>
        Calm with { Head = new(pitch, turn, lean), Chest = new(0, turn * 0.22f, -lean * 0.2f), Face = face };

    /// <summary>What of a reaction can be seen when there is only her face.</summary>
    static Clip Near(Clip reaction) =>
        Clip.Once($"face_{reaction.Name}",
            [.. reaction.Keys.Select(key => key with { Pose = Look(key.Pose.Head, key.Pose.Face) })]);

    /// <summary>
    /// Softens a pose made for the whole body: pitch and lean shrink to 70 percent, the turn stays.
    /// A head at 10, 20, 10 becomes 7, 20, 7, and the chest then leans by -1.4. Near sends each key
    /// through here, which drops the reaction's own chest, hips, hands and feet but keeps the key's
    /// time and parts.
    /// </summary>
    static Pose Look(Head head, Face face) => Look(0.7f * head.Pitch, head.Turn, 0.7f * head.Lean, face);

    /// <summary>
    /// The last key is at 1.65, which leaves 0.75 seconds to get back to Calm before the next
    /// round; a later key has to stay below 2.4.
    /// </summary>
    static readonly Clip Quiet = Clip.Loop(
        "face_standby",
        2.4f,   // so that she isn't long without an answer
        new(0, Calm),
        new(0.9f, Look(1, 2, 2, new(Smile: 0.55f))),
        new(1.65f, Look(0, -2, -1, new(Smile: 0.3f))));

    /// <summary>
    /// Two layers run at once: the face changes every 0.21 seconds, head and chest sway at half
    /// that pace. Each key names its parts so that one layer doesn't overwrite the other.
    /// </summary>
    static Clip Sing()
    {
        var keys = new List<Key>();
        // One mouth shape per entry. Twelve of them end at 2.56 seconds; with three more the last
        // would pass the closing key at 3.0.
        float[] open = [0.1f, 0.9f, 0.3f, 1, 0.15f, 0.8f, 0.25f, 1, 0.5f, 1, 0.1f, 0.6f];
        // Every third shape (i = 2, 5, 8, 11) is rounded instead: Smile 0.1 and Kiss 0.9, whatever
        // the table holds there. Her eyes are closed for i = 7 to 9, from 1.72 to 2.14 seconds.
        for (var i = 0; i < open.Length; i++)
            keys.Add(
                new(0.25f + i * 0.21f, Calm with
                {
                    Face = new(Smile: i % 3 == 2 ? 0.1f : open[i], Blink: i is > 6 and < 10 ? 1 : 0)
                    {
                        Kiss = i % 3 == 2 ? 0.9f : 0,
                    },
                }, Parts.Face));
        // Six sways from 0.3 to 2.4 seconds. The turn works out as -4 for even i and 4 for odd i,
        // with a lean of 9 or -9. The empty Face doesn't count, as the parts leave it out.
        for (var i = 0; i < 6; i++)
            keys.Add(
                new(
                    0.3f + i * 0.42f, Look(i % 2 == 0 ? 3 : -6, i % 2 * 8 - 4, i % 2 == 0 ? 9 : -9, new()),
                    Parts.Head | Parts.Chest));
        return Clip.Once("face_sing", [new(0, Calm), .. keys, new(3.0f, Look(0, 0, 4, new(Smile: 0.8f)))]);
    }

    /// <summary>Nods and shakes get smaller, and the first one starts with a small move against it.</summary>
    static Clip Again(string name, float pitch, float turn, Face face) =>
        Clip.Once(
            name, new(0, Calm), new(0.14f, Look(-0.3f * pitch, -0.3f * turn, 0, face)), new(0.34f, Look(pitch, turn, 0, face)),
            new(0.58f, Look(-0.35f * pitch, -0.9f * turn, 1, face)), new(0.80f, Look(0.75f * pitch, 0.7f * turn, 1, face)),
            new(1.02f, Look(-0.2f * pitch, -0.5f * turn, 2, face)), new(1.22f, Look(0.35f * pitch, 0.25f * turn, 2, face)),
            new(1.65f, Look(0, 0, 3, face with { Blink = 0 })));

    /// <summary>
    /// The sign of "to" mirrors turn, lean and Side, but not pitch or Up, so both sides look
    /// equally high. The last key is the same pose as the first of EyesHeld, which lets the loop
    /// follow without a jerk; change both together.
    /// </summary>
    static Clip Eyes(string name, float to) =>
        Clip.Once(
            name, new(0, Calm), new(0.20f, Look(-1, 3 * to, 0, new(Smile: 0.05f, Blink: 0.5f))),
            new(0.36f, Look(-3, 6 * to, 2 * to, new(Smile: 0.05f, Side: 0.95f * to, Up: 0.7f))),
            new(0.8f, Look(-3, 6 * to, 2 * to, new(Smile: 0.1f, Side: 0.95f * to, Up: 0.7f))));

    /// <summary>
    /// Drifts around the pose in which Eyes ends: for 1 the turn goes from 6 to 6.6 at half time
    /// and back by 3.2 seconds.
    /// </summary>
    static Clip EyesHeld(string name, float to) =>
        Clip.Loop(
            name,
            3.2f,
            new(0, Look(-3, 6 * to, 2 * to, new(Smile: 0.1f, Side: 0.95f * to, Up: 0.7f))),
            new(1.6f, Look(-2.5f, 6.6f * to, 1.6f * to, new(Smile: 0.12f, Side: 0.9f * to, Up: 0.8f)))
        ) with
        {
            Life = 0.3f,
        };
}
