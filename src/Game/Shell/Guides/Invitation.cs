using SnowTown.Kit;
using SnowTown.Look;
using SnowTown.Look.Parts;
using SnowTown.Presentation.Modals;

namespace SnowTown.Shell.Guides;

/// <summary>Left alone for a while, a child sees one hand, on the thing that leads on. It goes with the next touch or key.</summary>
public sealed class Invitation : SceneComponent
{
    const float Patience = 5, LookAgain = 1;   // seconds

    const float Small = 150;   // units: a hand on it would hide what it shows
    const float Reach = 0.4f, Aslant = 58;   // of its size, from its middle; degrees

    static readonly Vector2 HandAt = new(10, -6);

    float _alone;
    SceneObject? _hand;

    /// <summary>What leads on at the moment; null: nothing does.</summary>
    public Func<SceneObject?> Goal { get; set; } = () => null;

    /// <summary>The hand has come to it.</summary>
    public Action<SceneObject> Pointed { get; set; } = _ => { };

    protected override void OnFrame()
    {
        _alone += Clock.RealDelta;
        if (Pointers.All.Count > 0 || Keys.AnyDown)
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

    /// <summary>For scenes where pages open: who can't read is led out of them again, unless they invite by themselves.</summary>
    public static void LeadOut(Invitation invitation) => invitation.Goal = () =>
        SceneObject.Find("CloseButton") is { } close && close.Get<AppModalView>(Search.Above)?.Object.Get<Invitation>(Search.Below) == null ? close : null;

    /// <summary>What lies below a popup or beyond the edge of the screen tells her nothing.</summary>
    public static bool IsTelling(Hand hand)
    {
        var sheet = hand.Object.Get<Canvas>(Search.Above)!;
        var isBelow = LumoMainController.isPopupShowing && sheet.Order < SceneObject.FindFirst<ModalsCanvas>()!.Object.Get<Canvas>()!.Order;
        return !isBelow && (sheet.Camera != null || Interface.ToScreen(hand.Transform.Position).X is var x && x > 0 && x < Screen.Width);
    }

    /// <summary>Never a second hand: two would say nothing.</summary>
    void Point(SceneObject? goal)
    {
        var isTold = SceneObject.FindAll<Hand>().Any(hand => hand.Object != _hand && IsTelling(hand));
        if (_hand.Exists() && !isTold && _hand!.Transform.Parent == goal?.Transform)
            return;
        _hand.OrNone()?.Destroy();
        _hand = null;
        if (isTold || goal is not { Active: true })
            return;
        _hand = Show(goal);
        Pointed(goal);
    }

    /// <summary>To small things it points from the middle of the screen.</summary>
    static SceneObject Show(SceneObject goal)
    {
        var hand = Ui.Hand(goal);
        if (goal.Area.Size.X > Small)
        {
            hand.Press(HandAt.X, HandAt.Y);
            return hand.Object;
        }
        var side = Interface.PointOn(goal.Transform, new Vector2(Screen.Width, Screen.Height) / 2).X < 0 ? -1 : 1;
        hand.Press(side * Reach * goal.Area.Size.X, -0.1f * goal.Area.Size.Y);
        hand.Transform.LocalAngles = new(0, 0, side * Aslant);
        return hand.Object;
    }
}
