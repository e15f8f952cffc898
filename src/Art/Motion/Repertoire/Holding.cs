using static SnowTown.Art.Motion.Poses;

namespace SnowTown.Art.Motion.Repertoire;

/// <summary>
/// She stands with something in her right hand, for as long as a scene likes. The game closes the fingers; what counts here is
/// where palm and thumb look: a cup is upright when the thumb is above.
/// </summary>
static class Holding
{
    public static Clip[] Clips =>
    [
        Stay("hold_brush", new Hand(Anchor.Chest, 0.115f, 0.000f, 0.185f) { Palm = new(-0.7f, 0, 0.7f), Elbow = 10, Tilt = 10 }),
        Stay("hold_cup", new Hand(Anchor.Chest, 0.085f, -0.055f, 0.190f) { Palm = Hand.In, Elbow = 8 }),
        Stay("hold_phone", Hand.AtEar, lean: -6),
        Stay("hold_pole", Hand.Reach(0.75f, -0.25f, 0.50f, 0.88f) with { Palm = Hand.In }),
        Stay("hold_spoon", new Hand(Anchor.Chest, 0.120f, -0.010f, 0.200f) { Palm = Hand.In, Elbow = 14, Tilt = 14 }),
    ];

    /// <summary>The hand moves a little, and never stops.</summary>
    static Clip Stay(string name, Hand hand, float lean = 6)
    {
        var pose = Stand with
        {
            RightHand = hand,
            LeftHand = Hand.OnHip,
            Head = new(Pitch: 1, Turn: -2, Lean: lean),
            Face = new(Smile: 0.45f)
        };
        return Clip.Loop(name, 4.8f,
            new(0, pose),
            new(1.7f, pose with { RightHand = hand with { Up = hand.Up + 0.012f }, Head = new(Pitch: 3, Turn: -7, Lean: lean * 0.3f), Face = new(Smile: 0.7f) }),
            new(3.3f, pose with { Head = new(Pitch: -1, Turn: 4, Lean: lean * 1.2f) }));
    }
}
