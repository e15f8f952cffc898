using SnowTown.Kit;

namespace SnowTown.FreeSki;

/// <summary>A pair that flies up in two high arcs, spins, and stays in the snow.</summary>
static class FlyingGear
{
    const float Seconds = 2.9f, Gravity = 9;
    const float From = 0.3f, Lies = 0.01f;       // metres above the ground

    /// <summary>Of one half: where it comes down, its seconds in the air, and its degrees until then.</summary>
    readonly record struct Flight(string Half, Vector3 To, float Time, Vector3 Turn);

    public static SceneObject? ThrowSkis(string template, Vector3 place) => Throw(template, place,
        new("bone_l_board", new(-0.9f, 0, 1.6f), 0.72f, new(-540, 120, 8)),
        new("bone_r_board", new(1.1f, 0, 2.3f), 0.88f, new(-900, -150, -6)));

    /// <summary>Behind the skis: on the same way they would stick in them.</summary>
    public static SceneObject? ThrowPoles(string template, Vector3 place) => Throw(template, place,
        new("bone_l_poles", new(-1.3f, 0, -0.3f), 0.80f, new(-900, 50, 0)),
        new("bone_r_poles", new(1.4f, 0, -0.7f), 0.66f, new(-540, -35, 0)));

    /// <summary>Null when there is no such pair.</summary>
    static SceneObject? Throw(string template, Vector3 place, params Flight[] flights)
    {
        var gear = LumoLoad.Instantiate(template);
        if (gear == null)
            return null;
        gear.Transform.Position = place with { Y = 0 };
        var clip = new AnimationClip("free_fall02", Seconds);
        foreach (var flight in flights)
            Fly(clip, flight);
        gear.Add<ClipPlayer>(player => (player.Default, player.PlayOnStart) = (clip, true));
        return gear;
    }

    static void Fly(AnimationClip clip, Flight flight)
    {
        var (half, to, time, turn) = flight;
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
