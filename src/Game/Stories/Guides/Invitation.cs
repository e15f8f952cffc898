using SnowTown.Kit;
using SnowTown.Look;
using SnowTown.Look.Parts;
using SnowTown.Presentation.Modals;

namespace SnowTown.Stories.Guides;

/// <summary>
/// Left alone for a while, a child sees one hand, on the thing that leads on. It goes with the next touch or key.
/// </summary>
public sealed class Invitation : SceneComponent
{
    /// <summary>Seconds until a child who does nothing is helped.</summary>
    public const float Patience = 5;

    const float LookAgain = 1;   // second
    const float LooksOn = 3;   // seconds, at what has just happened by itself
    const float Small = 150;   // units: a hand on it would hide what it shows
    const float Reach = 0.4f, Aslant = 58;   // of its size, from its middle; degrees

    static readonly Vector2 HandAt = new(10, -6);

    float _alone;
    SceneObject? _hand;

    /// <summary>Seconds until the hand comes: fewer where what it shows doesn't wait for her either.</summary>
    public float After { get; set; } = Patience;

    /// <summary>What leads on at the moment; null: nothing does.</summary>
    public Func<SceneObject?> Goal { get; set; } = () => null;

    /// <summary>A hand points to it, perhaps beyond the edge of the screen.</summary>
    public Action<SceneObject> Pointed { get; set; } = _ => { };

    protected override void OnFrame()
    {
        _alone += Clock.RealDelta;
        if (Pointers.All.Any(IsPlaying) || Keys.AnyDown)
        {
            _alone = 0;
            TakeBack();
        }
        if (LumoMainController.Instance is { TouchEnable: false } || LumoStoryDialogManager.Instance is { isUseMask: true })
            _alone = Math.Min(_alone, Math.Max(0, After - LooksOn));
        if (_alone < After)
            return;
        _alone = After - LookAgain;
        Point(Goal());
    }

    protected override void OnDestroyed() => TakeBack();

    /// <summary>Before an open popup, who taps beside its buttons needs the hand all the more.</summary>
    bool IsPlaying(Pointer finger) => !(LumoMainController.isPopupShowing || IsInPopup(Object))
        || (Interface.TargetAt(finger.Position)?.Object is { } thing && IsInPopup(thing)
        && thing.Get<IPointerClick>(Search.Above) != null);

    void TakeBack()
    {
        _hand.OrNone()?.Destroy();
        _hand = null;
    }

    /// <summary>Never a second hand: two would say nothing. Those that a popup covers or nobody sees don't count.</summary>
    void Point(SceneObject? goal)
    {
        var isInPopup = IsInPopup(goal);
        var other = SceneObject.FindAll<Hand>()
            .FirstOrDefault(hand => hand.Object != _hand && (!isInPopup || IsInPopup(hand.Object)));
        if (_hand.Exists() && other == null && _hand!.Transform.Parent == goal?.Transform)
            return;
        TakeBack();
        if (goal is not { Active: true } || (other != null && IsOnScreen(other)))
            return;
        if (other == null)
            _hand = Show(goal);
        Pointed(goal);
    }

    /// <summary>The map may have been pushed away with its hand.</summary>
    static bool IsOnScreen(Hand hand) =>
        hand.Object.Get<Canvas>(Search.Above)!.Camera != null
            || MathF.Abs(Interface.ToScreen(hand.Transform.Position).X - Screen.Width / 2) < Screen.Width / 2;

    /// <summary>Pages that invite by themselves are popups, too: they lie over the scene.</summary>
    public static bool IsInPopup(SceneObject? thing) =>
        thing?.Get<AppModalView>(Search.Above) != null || thing?.Get<Invitation>(Search.Above) is { Object.HasArea: true };

    /// <summary>To small things it points from the middle of the screen.</summary>
    static SceneObject Show(SceneObject goal)
    {
        if (goal.Area.Size.X > Small)
            return Ui.Hand(goal).Press(HandAt.X, HandAt.Y).Object;
        var side = Interface.PointOn(goal.Transform, new Vector2(Screen.Width, Screen.Height) / 2).X < 0 ? -1 : 1;
        var hand = Ui.Hand(goal).Press(side * Reach * goal.Area.Size.X, -0.1f * goal.Area.Size.Y);
        hand.Transform.LocalAngles = new(0, 0, side * Aslant);
        hand.Object.Add<Group>(group => group.IsWhole = true);   // most of it lies beside the list of small things
        return hand.Object;
    }
}
