namespace SnowTown.Look.Parts;

/// <summary>A hand that shows what to do: it presses, drags or waits, until it is taken away.</summary>
public sealed class Hand : SceneComponent
{
    const float ShortRound = 1.6f, EachTurn = 0.3f;   // seconds

    enum Lesson
    {
        Wait,
        Press,
        Drag,
    }

    Lesson _lesson;
    float _since;

    /// <summary>One shows something already. Wait: two would say nothing.</summary>
    public static bool IsShown => SceneObject.FindFirst<Hand>() != null;

    /// <summary>What it shows, from the middle of its parent: one place where it presses, several that it draws to.</summary>
    public IReadOnlyList<Vector2> Way { get; private set; } = [default];

    /// <summary>Seconds until it begins anew.</summary>
    public float Round => ShortRound + EachTurn * Math.Max(0, Way.Count - 2);

    /// <summary>0: it is lifted; 1: it touches.</summary>
    public float Down { get; private set; }

    public Picture Glove { get; set; } = null!;
    public Picture Ring { get; set; } = null!;

    /// <summary>Places are those of the hand's parent, from its middle; the fingertip goes there.</summary>
    public Hand Press(float x, float y) => Begin(Lesson.Press, new Vector2(x, y));

    /// <summary>On a thing that may hang elsewhere.</summary>
    public Hand PressOn(Transform thing) => Begin(Lesson.Press, Transform.Parent!.ToLocal(thing.Position).AsVector2());

    public Hand Drag(params Vector2[] way) => Begin(Lesson.Drag, way);

    Hand Begin(Lesson lesson, params Vector2[] way)
    {
        (_lesson, Way, _since) = (lesson, way, Clock.RealNow);
        Object.At(way[0].X, way[0].Y);
        return this;
    }

    protected override void OnFrame()
    {
        var share = (Clock.RealNow - _since) / Round % 1;
        Down = Math.Clamp(_lesson switch
        {
            Lesson.Press => Bump(share, 0.3f, 0.2f),
            Lesson.Drag => Math.Min(1, Math.Min(share / 0.15f, (0.85f - share) / 0.1f)),
            _ => 0,
        }, 0, 1);
        Glove.Transform.LocalScale = new(1 - 0.1f * Down);
        Glove.Transform.LocalAngles = new(0, 0, (1 - Down) * -6);
        var wave = _lesson == Lesson.Press ? Math.Clamp((share - 0.3f) / 0.45f, 0, 1) : 0;
        Ring.Transform.LocalScale = new(0.3f + wave * 1.1f);
        Ring.Color = new(1, 1, 1, wave is > 0 and < 1 ? 1 - wave : 0);
        if (_lesson != Lesson.Drag)
            return;
        var at = OnWay(Ease.Smooth.At((share - 0.18f) / 0.55f));
        Object.At(at.X, at.Y);
        Glove.Color = new(1, 1, 1, Math.Clamp(Math.Min(share / 0.08f, (1 - share) / 0.08f), 0, 1));
    }

    /// <summary>Each part of the way takes as long as the others.</summary>
    Vector2 OnWay(float share)
    {
        var along = share * (Way.Count - 1);
        var part = Math.Min((int)along, Way.Count - 2);
        return Vector2.Lerp(Way[part], Way[part + 1], along - part);
    }

    static float Bump(float share, float middle, float width) => 1 - MathF.Abs(share - middle) / width;
}
