using SnowTown.Kit;

namespace SnowTown.FreeSki;

/// <summary>A pair that flies up in two high arcs, spins, and stays in the snow.</summary>
static class FlyingGear
{
    const float Seconds = 2.9f, Gravity = 9;
    const float From = 0.3f, Lies = 0.01f;       // metres above the ground

    /// <summary>Null when there is no such pair.</summary>
    public static SceneObject? Throw(string template, string left, string right, Vector3 place)
    {
        var gear = LumoLoad.Instantiate(template);
        if (gear == null)
            return null;
        gear.Transform.Position = place with { Y = 0 };
        var clip = new AnimationClip("free_fall02", Seconds);
        Fly(clip, left, new(-0.9f, 0, 1.6f), 0.72f, new(-540, 120, 8));
        Fly(clip, right, new(1.1f, 0, 2.3f), 0.88f, new(-900, -150, -6));
        gear.Add<ClipPlayer>(player => (player.Default, player.PlayOnStart) = (clip, true));
        return gear;
    }

    /// <param name="clip">Where it is written.</param>
    /// <param name="half">Left or right.</param>
    /// <param name="to">Where it comes down.</param>
    /// <param name="time">Seconds in the air.</param>
    /// <param name="turn">Degrees until then.</param>
    static void Fly(AnimationClip clip, string half, Vector3 to, float time, Vector3 turn)
    {
        var up = Gravity * time / 2 - From / time;
        clip.Track(half, Property.PositionY, new Curve(
            new(0, From, 0, up), new(time, Lies, up - Gravity * time, 1.5f), new(time + 0.16f, Lies, -1.5f)));
        Glide(clip, half, Property.PositionX, to.X, time);
        Glide(clip, half, Property.PositionZ, to.Z, time);
        Glide(clip, half, Property.AngleX, turn.X, time);
        Glide(clip, half, Property.AngleY, turn.Y, time);
        Glide(clip, half, Property.AngleZ, turn.Z, time);
    }

    static void Glide(AnimationClip clip, string half, Property property, float to, float time) =>
        clip.Track(half, property, new Curve(new(0, 0, 0, to / time), new(time, to, to / time)));
}
