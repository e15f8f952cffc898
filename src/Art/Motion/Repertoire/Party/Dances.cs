namespace SnowTown.Art.Motion.Repertoire.Party;

/// <summary>
/// Blocks of four beats that begin and end side by side, so that any can follow any. A dance is two of them, or one of eight.
/// Nobody turns under an arm: heads are too large.
/// </summary>
static class Dances
{
    static readonly Hand Greeting = Hand.Reach(0.80f, 0.95f, 0.20f, 0.97f) with { Palm = Hand.Front, Fingers = Fingers.Open },
        Pointing = Hand.Reach(0.72f, 0.95f, 0.18f, 0.98f) with { Palm = Hand.Front, Fingers = Fingers.Point },
        Clap = Hand.Clap with { Up = 0.05f },
        Unclap = Clap with { Out = 0.12f };

    public static readonly Hand AtSkirt = new(Anchor.Hips, 0.215f, -0.020f, 0.045f)
    {
        Palm = Hand.Down, Elbow = 24, Tip = 0.8f,
        Fingers = Fingers.Pinch
    };

    static readonly DanceBeat HandInHand = new() { Hold = Hold.Inner },
        FaceToFace = new() { Hold = Hold.Both, Face = 66, Apart = 0.262f, High = 0.74f },
        OnHips = new() { HerFree = Hand.OnHip, HisFree = Hand.OnHip, HerInner = Hand.OnHip, HisInner = Hand.OnHip },
        Clapping = new() { HerFree = Clap, HisFree = Clap, HerInner = Clap, HisInner = Clap, Smile = 1 },
        HandsMeetAgain = HandInHand with
        {
            Meets = true,
            Swing = 0.16f,
            HerFree = Greeting,
            HisFree = Greeting,
            Smile = 1,
            Look = 0.2f
        };

    /// <summary>Side, close, back, close. The joined hands swing, the free ones greet on two and four.</summary>
    static readonly DanceBeat[] SideStep =
    [
        HandInHand with { X = -0.13f, Swing = 0.20f },
        HandInHand with { X = -0.13f, Swing = 0.02f, HerFree = Greeting, Smile = 1, Look = 0.2f },
        HandInHand with { X = 0.06f, Swing = 0.20f },
        HandInHand with { X = 0.06f, Swing = 0.02f, HisFree = Greeting, Smile = 1, Look = 0.2f },
    ];

    static readonly DanceBeat SendsOff = HandInHand with { Swing = 0.22f, High = 0.74f };
    static readonly DanceBeat HerRound = new() { Quick = true, Apart = 0.34f, HerFree = AtSkirt, HerInner = AtSkirt, Smile = 1 };
    static readonly DanceBeat HisRound = new()
    {
        Quick = true, Apart = 0.34f, HisFree = Hand.OnHip, HisInner = Hand.OnHip,
        Smile = 1
    };

    /// <summary>He sends her off; she turns with her skirt in both hands, he claps; on four the hands find each other.</summary>
    static readonly DanceBeat[] HerTurn =
    [
        SendsOff, HerRound with { HerSpin = 150, HisFree = Clap, HisInner = Clap },
        HerRound with { HerSpin = 320, HisFree = Unclap, HisInner = Unclap }, HandsMeetAgain with { HerSpin = 360 },
    ];

    static readonly DanceBeat[] HisTurn =
    [
        SendsOff, HisRound with { HisSpin = -150, HerFree = Clap, HerInner = Clap },
        HisRound with { HisSpin = -320, HerFree = Unclap, HerInner = Unclap }, HandsMeetAgain with { HisSpin = -360 },
    ];

    /// <summary>Near, apart, near, far apart. The couple turns a little, so that each face is seen in its turn.</summary>
    static readonly DanceBeat[] PushPull =
    [
        FaceToFace with { Around = 14, Apart = 0.252f, Slide = -0.03f },
        FaceToFace with { Around = 14, Apart = 0.276f, Away = 0.10f, Slide = 0.02f },
        FaceToFace with { Around = -14, Apart = 0.252f, Slide = 0.03f },
        FaceToFace with { Around = -14, Apart = 0.284f, Away = 0.15f, Smile = 1 },
    ];

    /// <summary>To the stars, down, to the stars, clap.</summary>
    static readonly DanceBeat[] ToTheStars =
    [
        OnHips with { HerFree = Pointing, HisFree = Pointing, Smile = 1, Look = 0.1f }, OnHips with { Deep = 0.05f, Look = 0.9f },
        OnHips with { HerFree = Pointing, HisFree = Pointing, Smile = 1, Look = 0.1f },
        Clapping with { Deep = 0.04f, Look = 0.9f },
    ];

    static readonly DanceBeat[] KickClap =
    [
        OnHips with { Kick = true, Look = 0.2f }, Clapping with { Deep = 0.02f },
        OnHips with { Kick = true, Look = 0.2f }, Clapping with { Deep = 0.02f },
    ];

    /// <summary>Hips swing away, and meet on three; both laugh.</summary>
    static readonly DanceBeat[] Bump =
    [
        OnHips with { Bump = -0.4f, Face = 6, Apart = 0.25f, HerFree = Greeting, HisFree = Greeting },
        OnHips with { Bump = 0.1f, Face = 6, Apart = 0.245f },
        OnHips with { Bump = 1, Face = 4, Apart = 0.255f, HerFree = Greeting, HisFree = Greeting, Smile = 1, Look = 0.1f },
        OnHips with { Bump = -0.2f, Smile = 1, Look = 0.9f },
    ];

    /// <summary>
    /// Once round each other, and both go on looking at the child: slow side by side, quick where one hides the other. Heads that
    /// turned to each other there would seem to kiss.
    /// </summary>
    static readonly float[] Round = [25, 55, 125, 155, 205, 235, 305, 360];

    static readonly DanceBeat[] Carousel = [.. Round.Select((around, i) => (i % 4 == 3 ? Clapping : OnHips) with
    {
        Around = around, HerSpin = -around, HisSpin = -around, Quick = true, Smile = i % 4 == 3 ? 1 : 0.8f, Look = 0.1f,
    })];

    /// <summary>No two neighbours share a block.</summary>
    static readonly DanceBeat[][] Sixteen =
    [
        Both(SideStep, HerTurn), Both(PushPull, ToTheStars), Both(KickClap, HisTurn), Carousel,
        Both(Bump, SideStep), Both(ToTheStars, HerTurn), Both(PushPull, KickClap), Both(SideStep, HisTurn),
        Both(HerTurn, HisTurn), Both(ToTheStars, Bump), Both(SideStep, PushPull), Both(KickClap, HerTurn),
        Both(Bump, PushPull), Both(ToTheStars, SideStep), Both(HisTurn, Bump), Both(KickClap, ToTheStars),
    ];

    /// <summary>Who has turned round once doesn't turn back.</summary>
    static DanceBeat[] Both(DanceBeat[] first, DanceBeat[] second) =>
        [.. first, .. second.Select(beat =>
            beat with { HerSpin = beat.HerSpin + first[^1].HerSpin, HisSpin = beat.HisSpin + first[^1].HisSpin })];

    public static IEnumerable<CoupleDance> All => Sixteen.Select((beats, i) => new CoupleDance($"dance{i + 1:00}", beats));
}
