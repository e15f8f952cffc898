/*
 * Gives each kind of gesture its own bit, so that several kinds fit into one value and a mask can
 * test them.
 */
namespace SnowTown.Kit.Touch;

[Flags]
public enum LumoGestureType
{
    None = 0,
    Tap = 1,
    Drag = 2,
    Swipe = 4,
    Pinch = 256,
    TwoFingerDrag = 512,
    Twist = 1024,
    FingerDown = 65536,
    FingerUp = 131072,

    All_SingleTouch = Tap | Drag | Swipe,
    All_MultiTouch = Pinch | TwoFingerDrag | Twist,
    All_FingerEvent = FingerDown | FingerUp,
    All_Touch = All_SingleTouch | All_MultiTouch,
    All = All_Touch | All_FingerEvent,
}
