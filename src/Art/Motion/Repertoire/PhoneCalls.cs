namespace SnowTown.Art.Motion.Repertoire;

/// <summary>She asks on the phone, and he answers in his own way; afterwards he says thanks.</summary>
static class PhoneCalls
{
    public static Clip[] Clips =>
    [
        Turned("phone_ask", "phone_talk", new(), 26, 0.8f), Turned("phone_answer", "phone_talk", new(), 10, -0.9f),
        // He stands sideways and turns to the child.
        Turned("phone_thanks", "intro_talk_speak", new(Turn: 36), 72, 0, Hand.OnHeart),
        .. Ways, Laugh, Hurray,
    ];

    /// <summary>Somebody who talks, with the head to her left so that the phone at the right ear is seen.</summary>
    static Clip Turned(string name, string from, Chest chest, float head, float eyes, HandGoal? left = null)
    {
        var talk = Talking.Clips.First(clip => clip.Name == from);
        return Clip.Loop(name, talk.Length, [.. talk.Keys.Select(key => key with { Pose = key.Pose with
        {
            Chest = key.Pose.Chest with { Turn = key.Pose.Chest.Turn + chest.Turn },
            Head = key.Pose.Head with { Turn = key.Pose.Head.Turn + head },
            Face = key.Pose.Face with { Side = eyes, Smile = MathF.Max(key.Pose.Face.Smile, 0.35f) },
            LeftHand = left ?? key.Pose.LeftHand,
        } })]);
    }

    static readonly Pose Listening = Poses.Stand with
    {
        RightHand = Hand.AtEar,
        LeftHand = Hand.Reach(0.25f, -1, 0.18f, 0.92f),
        Head = new(Pitch: 2, Turn: 12, Lean: -6),
        Face = new(Smile: 0.35f, Side: -0.7f),
    };

    /// <summary>Then his face opens: the pause before is the joke.</summary>
    static readonly Pose Yes = Listening with
    {
        Chest = new(Pitch: -4, Lean: 3),
        Head = new(Pitch: -7, Turn: 10, Lean: 5),
        Face = new(Smile: 1, Side: -0.8f) { Surprised = 0.15f },
    };

    static Hand Up(float outwards, float up, float length = 0.8f) =>
        Hand.Reach(outwards, up, 0.5f, length) with { Palm = Hand.Front, Fingers = Fingers.Open, Elbow = 8 };

    static readonly Pose Laughing = Listening with
    {
        Chest = new(Pitch: -3, Shrug: 14),
        Head = new(Pitch: -8, Turn: 6, Lean: 7),
        Face = new(Smile: 1),
    };

    /// <summary>At the same time, and at the child, until the shoulders shake.</summary>
    static Clip Laugh => Clip.Once("phone_laugh",
    [
        new(0, Listening),
        .. Enumerable.Range(0, 6).Select(i =>
            new Key(0.18f + i * 0.13f, i % 2 == 0
            ? Laughing
            : Laughing with { Chest = new(Pitch: 3), Head = new(Turn: 6, Lean: 4) })),
    ]);

    /// <summary>Both arms up, without a leap: his picture is small.</summary>
    static Clip Hurray
    {
        get
        {
            var up = Poses.Stand with
            {
                Hands = Hand.Reach(0.42f, 0.95f, 0.25f, 0.92f) with { Palm = Hand.Front, Fingers = Fingers.Open },
                Chest = new(Pitch: -5),
                Head = new(Pitch: -6),
                Face = new(Smile: 1),
            };
            var lower = up with
            {
                Hips = new(Up: -0.02f),
                Hands = Hand.Reach(0.62f, 0.75f, 0.25f, 0.80f) with { Palm = Hand.Front, Fingers = Fingers.Open }
            };
            return Clip.Once("phone_hurray", new(0, Poses.Stand), new(0.25f, up, Beyond: 0.1f), new(0.45f, lower), new(0.65f, up),
                new(0.85f, lower), new(1.05f, up), new(1.7f, Poses.Stand));
        }
    }

    static Pose Looks(float pitch, float turn, float lean = 0, float eyes = 0) =>
        Listening with { Head = new(pitch, turn, lean), Face = new(Smile: 0.3f, Side: eyes) };

    static readonly Hand Conducting = Up(0.45f, 0.15f, 0.72f) with { Fingers = Fingers.Point };

    static Clip[] Ways =>
    [
        // Waves, though nobody sees him.
        Way("Boy", Listening with { LeftHand = Up(0.6f, 0.75f) with { Tilt = 20 } },
            Listening with { LeftHand = Up(0.9f, 0.6f) with { Tilt = -20 } }),
        // Can't stand still.
        Way("Evan", Listening.Raise(0.05f) with { Hips = new(Side: 0.04f, Up: 0.06f), Chest = new(Lean: 7) },
            Listening.Raise(0.05f) with { Hips = new(Side: -0.04f, Up: 0.06f), Chest = new(Lean: -7) }),
        // Pushes his glasses up and thinks.
        Way("Charlie", Looks(-4, 16, -8, 0.4f)
            with { LeftHand = new Hand(Anchor.Head, 0.112f, -0.005f, 0.138f) { Palm = Hand.In, Tip = 0.95f,
            Fingers = Fingers.Point } },
            Looks(-8, 18, -10, 0.5f) with { LeftHand = Hand.AtChin, Face = new(Smile: 0.1f, Side: 0.5f, Up: 0.8f) }),
        // Hand on his hip, a big nod.
        Way("Guide", Listening with { LeftHand = Hand.OnHip, Head = new(Pitch: -10, Turn: 10), Chest = new(Pitch: -6) },
            Listening with { LeftHand = Hand.OnHip, Head = new(Pitch: 18, Turn: 8), Chest = new(Pitch: 4) }),
        // Giggles until his shoulders shake.
        Way("Paul", Listening with { Chest = new(Pitch: 6, Shrug: 12), LeftHand = Hand.AtMouth, Face = new(Smile: 0.9f) },
            Listening with { Chest = new(Pitch: 2, Shrug: 2), LeftHand = Hand.AtMouth, Face = new(Smile: 1) }),
        // Where is that phone?
        Way("Kurt", Looks(4, 55, 0, 0.8f), Looks(8, -38, 4, -0.8f)),
        // Dances already.
        Way("Brian", Listening with { Hips = new(Side: 0.05f, Lean: -8), Chest = new(Lean: 10, Turn: 8),
            LeftHand = Up(0.8f, 0.5f), Face = new(Smile: 0.7f) },
            Listening with { Hips = new(Side: -0.05f, Lean: 8), Chest = new(Lean: -10, Turn: -8), LeftHand = Up(0.5f, 0.9f),
                Face = new(Smile: 0.7f) }),
        // Draws something into the air.
        Way("Scott", Looks(-2, 26, -6, 0.6f) with { LeftHand = Up(0.50f, 0.55f, 0.76f) with { Fingers = Fingers.Point } },
            Looks(6, 24, 6, 0.6f) with { LeftHand = Up(0.95f, 0.10f, 0.80f) with { Fingers = Fingers.Point } }),
        // Shy: scratches his head, looks away, and peeps.
        Way("Yuri", Looks(14, 20, 8, 0.8f) with { LeftHand = Hand.AtHair, Chest = new(Pitch: 6, Turn: 6, Shrug: 8) },
            Looks(8, 12, 4, -1) with { LeftHand = Hand.AtHair with { Up = 0.025f }, Chest = new(Pitch: 4, Turn: 4, Shrug: 8) }),
        // Conducts what only he hears.
        Way("Victor", Looks(-6, 12, 8) with { LeftHand = Conducting, Face = new(Smile: 0.5f) { Sleepy = 1 } },
            Looks(-4, 10, -8) with { LeftHand = Conducting with { Out = 0.95f }, Face = new(Smile: 0.5f) { Sleepy = 1 } }),
    ];

    static Clip Way(string boy, Pose first, Pose second) => Clip.Once("phone_way_" + boy.ToLowerInvariant(),
        new(0, Listening), new(0.24f, first, Beyond: 0.08f), new(0.50f, second, Beyond: 0.08f), new(0.74f, first),
            new(1.15f, Yes, Beyond: 0.12f));
}
