using SnowTown.Look;
using SnowTown.Look.Parts;

namespace SnowTown.Shell.Guides;

/// <summary>Left alone for a while, a child sees one hand, on the thing that leads on. It goes with the next touch.</summary>
public sealed class Invitation : SceneComponent
{
    const float Patience = 5, LookAgain = 1;   // seconds

    static readonly Vector2 HandAt = new(10, -6);

    float _alone;
    SceneObject? _hand;

    /// <summary>What leads on at the moment; null: nothing does.</summary>
    public Func<SceneObject?> Goal { get; set; } = () => null;

    protected override void OnFrame()
    {
        _alone += Clock.RealDelta;
        if (Pointers.All.Count > 0)
            TakeBack();
        if (_alone < Patience)
            return;
        _alone = Patience - LookAgain;
        Point(Goal());
    }

    protected override void OnDestroyed() => _hand.OrNone()?.Destroy();

    void TakeBack()
    {
        _alone = 0;
        _hand.OrNone()?.Destroy();
        _hand = null;
    }

    /// <summary>Never a second hand: two would say nothing.</summary>
    void Point(SceneObject? goal)
    {
        var isTold = SceneObject.FindAll<Hand>().Any(hand => hand.Object != _hand);
        if (_hand.Exists() && !isTold && _hand!.Transform.Parent == goal?.Transform)
            return;
        _hand.OrNone()?.Destroy();
        _hand = null;
        if (isTold || goal is not { Active: true })
            return;
        var hand = Ui.Hand(goal);
        hand.Press(HandAt.X, HandAt.Y);
        _hand = hand.Object;
    }
}
