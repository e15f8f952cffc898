/*
 * Keeps a flock of five pictures crossing the part of the map in view. Add builds the birds, lets
 * each flap and bob by itself, and puts this component on their shared parent. OnStart runs Fly,
 * which endlessly rests, picks a side and height, and moves only that parent, so the flight
 * doesn't disturb the bobbing.
 */
using SnowTown.Look;
using SnowTown.Look.Painting;

namespace SnowTown.Shell.Map;

/// <summary>A few red birds cross the town, now from the left and now from the right.</summary>
sealed class MapBirds : SceneComponent
{
    /// <summary>
    /// Outside must exceed the flock's reach, or birds would pop up at the edge: the foremost
    /// reaches 70 + 46 / 2 = 93.
    /// </summary>
    const float Speed = 150, Outside = 130, Climb = 60;   // units
    const float RestSeconds = 3.5f;
    const float Width = 46, Height = 40;

    static readonly Vector2[] Flock = [new(70, 0), new(22, 30), new(8, -24), new(-40, 44), new(-58, -8)];
    static readonly float[] Heights = [170, 20, 110, -60];

    public static void Add(SceneObject map)
    {
        var birds = map.Child("Birds");
        for (var i = 0; i < Flock.Length; i++)
        {
            var bird = Ui.Picture(birds, $"Bird{i}", Wings[0], Width, Height).At(Flock[i].X, Flock[i].Y).Object;
            // Different first frames and durations keep the wings from beating in step.
            bird.Add<SpriteAnimation>(wings =>
                (wings.m_Sprites, wings.timeDuration, wings.StartFarme) = (Wings, 0.09f + i * 0.006f, i % Wings.Length));
            bird.Bob(6 + 2 * i);
        }
        birds.Add<MapBirds>();
    }

    protected override void OnStart()
    {
        // Out of sight during the first rest.
        Transform.LocalPosition = new(0, 2 * Screen.Height, 0);
        Run(Fly());
    }

    IEnumerator Fly()
    {
        for (var flight = 0; ; flight++)
        {
            yield return Wait.Seconds(RestSeconds);
            var side = flight % 2 == 0 ? 1 : -1;
            // The negated map position is what lies mid-screen: with the map at -350, the flight
            // centres on 350. It is read once per flight, so scrolling doesn't bend the path.
            var (seen, way, height) = (-Transform.Parent!.LocalPosition.X, Screen.Width / 2 + Outside,
                Heights[flight % Heights.Length]);
            // The birds are drawn facing right; -1 mirrors the whole flock for the way back.
            Transform.LocalScale = new(side, 1, 1);
            Transform.LocalPosition = new(seen - side * way, height, 0);
            Tween.Move(Object, new(seen + side * way, height + Climb, 0), 2 * way / Speed).With(Ease.Linear);
            yield return Wait.Seconds(2 * way / Speed);
        }
    }

    // ---- what a bird looks like, with its wings up, stretched, down and stretched again ----

    static Sprite[] Wings =>
    [
        Bird("up", "M20 20 C12 12 10 4 13 0 C22 3 29 10 30 19 Z"),
        Bird("flat", "M20 21 C10 19 4 15 1 10 C12 9 24 13 31 19 Z"),
        Bird("down", "M19 20 C12 27 11 34 14 39 C23 36 29 29 31 20 Z"),
        Bird("flat", "M20 21 C10 19 4 15 1 10 C12 9 24 13 31 19 Z"),
    ];

    static Sprite Bird(string name, string wing) => Sprites.ToFit($"bird {name}", Palette.Red, (canvas, size, color) =>
    {
        // The shapes below use a grid 46 wide, whatever the sprite's size.
        canvas.Scale(size.X / Width);
        canvas.Shape("M14 22 L1 19 L3 26 Z", Brush.Plain(color.Shade(0.3f)));
        canvas.Shape("M10 22 C16 13 30 12 37 14 C43 15 43 23 38 26 C30 31 17 29 10 22 Z",
            Brush.Fade(color.Tint(0.1f), color.Shade(0.15f), 12, 30));
        canvas.Shape("M22 28 C29 30 36 28 39 24 C33 24 27 25 22 28 Z", Brush.Plain(Palette.Cream));
        canvas.Shape("M41 17 L46 20 L41 22 Z", Brush.Plain(Palette.Amber));
        canvas.Disc(37, 18, 1.8f, Brush.Plain(Palette.Plum));
        canvas.Shape(wing, Brush.Plain(color.Shade(0.22f)));
    }, 2);
}
