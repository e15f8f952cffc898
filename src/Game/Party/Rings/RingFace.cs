/*
 * Builds the look of one target and plays its end. Add creates the object and has Build fill it:
 * Target takes the touch, _disc is what one sees, and Circle carries the golden ring. RingClip
 * changes Circle's scale from outside, and the views read it back through Scale to grade a tap.
 * Burst comes last: it ends the touches, hides the pictures and lets the word play for a second,
 * while destroying the object is left to the view.
 */
using SkiaSharp;
using SnowTown.Look;
using SnowTown.Look.Painting;
using SnowTown.Presentation.Texts;
using static SnowTown.Look.Palette;

namespace SnowTown.Party.Rings;

/// <summary>
/// One round thing to tap: a coloured disc with a heart, a golden ring that shrinks onto its rim, and a word for the tap.
/// </summary>
public sealed class RingFace : SceneComponent
{
    /// <summary>
    /// Touches count up to 22 units outside the disc, as the field that takes them is wider than
    /// what is drawn.
    /// </summary>
    const float Radius = 56, TouchRadius = 78, SnowballSize = 150;
    const float WordSeconds = 1, PopSeconds = 0.2f;
    // from the ring's middle; the last from the screen's
    const float WordAt = 20, WordRises = 60, BelowFaces = -30, WordSinks = -95, NearFaces = 110;
    const string Snowball = "party/snowball";

    static readonly SKColor[] Colors = [Sky, Pink, Lilac, Mint, Coral];

    /// <summary>"Image - Button - BG": its scale says how good a tap is.</summary>
    public SceneObject Circle { get; private set; } = null!;

    /// <summary>What takes the tap.</summary>
    public SceneObject Target { get; private set; } = null!;

    Picture _disc = null!;
    Label _word = null!;

    /// <summary>
    /// One axis is enough, since RingClip sets the same scale on all of them.
    /// </summary>
    public float Scale => Circle.Transform.LocalScale.X;

    public static RingFace Add(SceneObject parent, string name, bool isAsleep = false)
    {
        var root = parent.Child(name).Sized(10, 10);
        return root.Add<RingFace>(face => face.Build(isAsleep));
    }

    void Build(bool isAsleep)
    {
        Target = Ui.Picture(Object, "Target", Sprites.Disc, 2 * TouchRadius, 2 * TouchRadius, takesTouches: true).Object;
        // The field must take touches without being seen, so it is made clear rather than
        // disabled.
        Target.Get<Picture>()!.Color = Color.Clear;
        Target.Add<Group>();
        if (isAsleep)
            _disc = Ui.Picture(Object, "Disc", Resources.Get<Sprite>(Snowball), SnowballSize, SnowballSize);
        else
            BuildDisc();
        // Made for a snowball too, though it stays empty there: RingClip needs a ring to shrink,
        // and its end is what removes a snowball nobody touched.
        Circle = Object.Child("Image - Button - BG").Sized(10, 10);
        if (!isAsleep)
            AddGold();
        _word = Ui.Text(Object, "Word", "", Ui.Title with { Size = 58, Outline = 6 }).Sized(420, 100).At(0, WordAt);
        _word.Object.Add<Group>();
        _word.Object.ActiveSelf = false;
    }

    void BuildDisc()
    {
        _disc = Ui.Picture(Object, "Disc", Sprites.Disc, 2 * Radius, 2 * Radius);
        Ui.Picture(Object, "Rim", Sprites.Ring, 2 * Radius + 10, 2 * Radius + 10).Color = Color.White;
        Ui.Picture(Object, "Inner", Sprites.Disc, 1.5f * Radius, 1.5f * Radius).Color = Color.White.WithAlpha(0.28f);
        Ui.Icon(Object, "Heart", "heart", 58);
        SetColor(0);
    }

    void AddGold()
    {
        var line = Circle.Child("Line").Sized(10, 10);
        Ui.Picture(line, "Edge", Sprites.Ring, 2 * Radius + 20, 2 * Radius + 20).Color = Amber.Shade(0.35f).Fade(0.8f).ToColor();
        Ui.Picture(line, "Gold", Sprites.Ring, 2 * Radius + 14, 2 * Radius + 14).Color = Yellow.ToColor();
    }

    /// <summary>
    /// Numbers past the last colour start over: 7 % 5 gives 2, which is Lilac. A negative number
    /// would stay negative and fall outside the array.
    /// </summary>
    public void SetColor(int number) => _disc.Color = Colors[number % Colors.Length].ToColor();

    /// <summary>The disc bursts, and the word jumps out of it, with the gold that the tap has won.</summary>
    public void Burst(RingGrade grade, int gold = 0)
    {
        Target.Get<Group>()!.TakesTouches = false;
        Target.Get<Picture>()!.TakesTouches = false;
        // Has to come before AddGain, or the coin added there would be switched off along with the
        // disc.
        foreach (var picture in Object.GetAll<Picture>(Search.Below))
            picture.Enabled = false;
        _word.Text = GameLocalization.Get(
            grade switch
            {
                RingGrade.Perfect => "Perfect!",
                RingGrade.Cool => "txt_party_cool",
                RingGrade.Good => "txt_good",
                _ => "txt_party_miss"
            });
        var word = _word.Object;
        word.ActiveSelf = true;
        if (grade == RingGrade.Miss)
            _word.Style = Ui.OnColor(Violet, 40);
        else
            Ui.Glitter(Object, 88, 3 * (int)grade);
        if (gold > 0)
            AddGain(word, gold);
        word.Transform.LocalScale = new(0.6f);
        Tween.Scale(word, new(1.15f), PopSeconds / 2).Then(() => Tween.Scale(word, Vector3.One, PopSeconds / 2));
        // HidesFaces looks at the place of this face, not of the word, so moving the word here
        // can't change the answer for the next line. The word goes from -30 down to -95 over the
        // faces, else from 20 up to 60.
        word.Transform.LocalPosition = word.Transform.LocalPosition with { Y = HidesFaces ? BelowFaces : WordAt };
        Tween.MoveAxis(word, Axis.Y, HidesFaces ? WordSinks : WordRises, WordSeconds).With(Ease.OutQuad);
        // Fades from 0.75 s to 1 s, so the word is gone when the views, which wait one second,
        // destroy the object.
        Tween.Fade(word, 0, 0.25f).After(WordSeconds - 0.25f);
    }

    /// <summary>The two who dance have theirs over the ring in the middle: its word goes the other way.</summary>
    bool HidesFaces => Interface.ToScreen(Transform.Position) - new Vector2(Screen.Width, Screen.Height) / 2 is var at
        && MathF.Abs(at.X) < NearFaces && at.Y < 0;

    static void AddGain(SceneObject word, int gold)
    {
        // Coin and number are children of the word, so they jump and travel with it.
        Ui.Icon(word, "Coin", "coin", 46).At(-30, -62);
        Ui.Text(word, "Gain", $"+{gold}", Ui.OnColor(Violet, 40)).Sized(80, 50).At(32, -62);
    }

    /// <summary>Fast asleep under a nightcap: who wakes it hears it grumble.</summary>
    [Sprite(Snowball, SnowballSize, SnowballSize)]
    static void PaintSnowball(SKCanvas canvas)
    {
        var (snow, shade) = (Mist.Mix(Blue, 0.12f), Mist.Mix(Blue, 0.45f));
        canvas.Disc(75, 84, 52, Brush.Plain(shade));
        // Three units higher and two smaller than the disc beneath, so that one shows as a shaded
        // edge of 5 units at the bottom.
        canvas.Disc(75, 81, 50, Brush.Glow(new(62, 64), 80, snow.Tint(0.5f), snow, shade.Tint(0.2f)));
        foreach (var side in new[] { -1, 1 })
        {
            // A closed eye, sagging in the middle: for side -1 the curve runs from x = 46 to 66,
            // for side 1 from 84 to 104.
            canvas.Shape($"M{75 + side * 19 - 10} 82 Q{75 + side * 19} 92 {75 + side * 19 + 10} 82", Brush.Line(Plum, 4.5f));
        }
        canvas.Disc(75, 101, 5, Brush.Plain(Plum.Tint(0.2f)));
        canvas.Shape("M32 56 Q52 4 112 22 Q138 34 128 62 Q118 40 106 50 Q76 34 32 56 Z", Brush.Plain(Violet.Mix(Blue, 0.4f)));
        canvas.Disc(127, 66, 10, Brush.Plain(White));
        // Drawn last, so the white band covers the lower edge of the cap.
        canvas.DrawLine(34, 56, 110, 48, Brush.Line(White, 11));
    }
}
