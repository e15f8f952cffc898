using SnowTown.Characters.Roles;

namespace SnowTown.Characters.Motion;

/// <summary>
/// Puts things into somebody's hands: <c>girl.Hold(Grip.Cup, cup)</c>. The fingers stay closed round it whatever clip plays. A
/// thing is held by its part "Hold", or else by its origin; its y points up, or to the end that one works with, its z to the
/// front.
/// </summary>
public static class Holding
{
    const string HoldPoint = "Hold";

    public static void Hold(this LumoRoleEntity girl, Grip grip, SceneObject thing, InHand hand = InHand.Right) =>
        Figure(girl).Hold(grip, thing, hand);

    /// <summary>
    /// She opens the hand. What she held stays where it is, for the scene to take; null when the hand was empty.
    /// </summary>
    public static SceneObject? LetGo(this LumoRoleEntity girl, InHand hand = InHand.Right) => Figure(girl).LetGo(hand);

    /// <summary>What the hand held before is gone.</summary>
    public static void Hold(this LivingFigure figure, Grip grip, SceneObject thing, InHand hand = InHand.Right)
    {
        figure.LetGo(hand)?.Destroy();
        var (way, palm) = (GripInHand.Of(grip), new Palm(figure, hand));
        Grasp(figure, hand, way.Fingers);
        thing.Transform.SetParent(palm.Bone);
        thing.Add<HeldThing>();
        Place(thing.Transform, palm.At(way.Place), Turns.Look(palm.To(way.Front), palm.To(way.Up)));
    }

    public static SceneObject? LetGo(this LivingFigure figure, InHand hand = InHand.Right)
    {
        Grasp(figure, hand, null);
        var held = new Palm(figure, hand).Bone.Children.FirstOrDefault(part => part.Object.Get<HeldThing>() != null);
        held?.Object.Get<HeldThing>()!.Destroy();
        held?.SetParent(null, Keep.World);
        return held?.Object;
    }

    static LivingFigure Figure(LumoRoleEntity girl) => girl.Animation.animator.Object.Get<LivingFigure>()!;

    static void Grasp(LivingFigure figure, InHand hand, Grasp? fingers) =>
        _ = hand == InHand.Left ? figure.LeftGrasp = fingers : figure.RightGrasp = fingers;

    /// <summary>Brings the hold point there, and the thing with it.</summary>
    static void Place(Transform thing, Vector3 place, Quaternion turn)
    {
        var (at, turned) = thing.Find(HoldPoint) is { } point
            ? (point.LocalPosition, point.LocalRotation)
            : (Vector3.Zero, Quaternion.Identity);
        thing.LocalRotation = turn * Quaternion.Inverse(turned);
        thing.LocalPosition = place - Vector3.Transform(at * thing.LocalScale, thing.LocalRotation);
    }
}

/// <summary>Marks what a hand holds.</summary>
sealed class HeldThing : SceneComponent;

/// <summary>A hand's own directions. Its bone rests like the whole body, while the arm hangs aslant.</summary>
readonly struct Palm
{
    const float Knuckle = 0.57f;   // of the way from the wrist to the fingertips

    readonly Vector3 _along, _out;
    readonly float _length;

    public Palm(LivingFigure figure, InHand hand)
    {
        var side = hand == InHand.Left ? "L" : "R";
        Bone = figure.Transform.Find($"Bip001 {side} Hand")!;
        var knuckle = Bone.Find($"Bip001 {side} Finger2")!.LocalPosition with { Z = 0 };
        _length = knuckle.Length() / Knuckle;
        _along = Vector3.Normalize(knuckle);
        _out = hand == InHand.Left ? new(-_along.Y, _along.X, 0) : new(_along.Y, -_along.X, 0);
    }

    public Transform Bone { get; }

    public Vector3 To(Vector3 direction) => _along * direction.X + Vector3.UnitZ * direction.Y + _out * direction.Z;
    public Vector3 At(Vector3 place) => To(place) * _length;
}
