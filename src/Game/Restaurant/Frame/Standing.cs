namespace SnowTown.Restaurant.Frame;

/// <summary>
/// How something stands on the room's table. Cameras of dishes look down more steeply than the room's: by the difference it leans
/// back, and so do its shadow and all that lies on it.
/// </summary>
readonly record struct Standing(Vector3 At, float LeansBack)
{
    Vector3 Angles => new(LeansBack, 0, 0);

    public void Put(SceneObject thing) => (thing.Transform.LocalPosition, thing.Transform.LocalAngles) = (At, Angles);

    public void Move(SceneObject thing, float seconds)
    {
        Tween.Move(thing, At, seconds);
        Tween.Turn(thing, Angles, seconds);
    }

    /// <summary>Where something lies that is told from its own place.</summary>
    public Vector3 Of(Vector3 place) => At + Vector3.Transform(place, Turns.FromAngles(Angles));
}
