namespace SnowTown.Look.Parts;

/// <summary>A hand that shows what to do: it presses, drags or waits, until it is taken away.</summary>
public sealed class Hand : SceneComponent
{
    const float Round = 1.6f;   // seconds

    enum Lesson
    {
        Wait,
        Press,
        Drag,
    }

    Lesson _lesson;
    float _since;
    Vector2 _from, _to;

    /// <summary>What it shows: both ends are the same where it presses. From the middle of its parent.</summary>
    public (Vector2 From, Vector2 To) Way => (_from, _to);

    public Picture Glove { get; set; } = null!;
    public Picture Ring { get; set; } = null!;

    /// <summary>Places are those of the hand's parent, from its middle; the fingertip goes there.</summary>
    public void Press(float x, float y) => Begin(Lesson.Press, new(x, y), new(x, y));

    public void Drag(Vector2 from, Vector2 to) => Begin(Lesson.Drag, from, to);

    void Begin(Lesson lesson, Vector2 from, Vector2 to)
    {
        (_lesson, _from, _to, _since) = (lesson, from, to, Clock.RealNow);
        Object.At(from.X, from.Y);
    }

    protected override void OnFrame()
    {
        var share = (Clock.RealNow - _since) / Round % 1;
        var down = _lesson switch
        {
            Lesson.Press => Bump(share, 0.3f, 0.2f),
            Lesson.Drag => Math.Min(1, Math.Min(share / 0.15f, (0.85f - share) / 0.1f)),
            _ => 0,
        };
        down = Math.Clamp(down, 0, 1);
        Glove.Transform.LocalScale = new(1 - 0.1f * down);
        Glove.Transform.LocalAngles = new(0, 0, (1 - down) * -6);
        var wave = _lesson == Lesson.Press ? Math.Clamp((share - 0.3f) / 0.45f, 0, 1) : 0;
        Ring.Transform.LocalScale = new(0.3f + wave * 1.1f);
        Ring.Color = new(1, 1, 1, wave is > 0 and < 1 ? 1 - wave : 0);
        if (_lesson != Lesson.Drag)
            return;
        var way = Math.Clamp((share - 0.18f) / 0.55f, 0, 1);
        var at = Vector2.Lerp(_from, _to, way * way * (3 - 2 * way));
        Object.At(at.X, at.Y);
        Glove.Color = new(1, 1, 1, Math.Clamp(Math.Min(share / 0.08f, (1 - share) / 0.08f), 0, 1));
    }

    static float Bump(float share, float middle, float width) => 1 - MathF.Abs(share - middle) / width;
}
