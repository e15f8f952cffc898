/*
 * Makes a thing sway after a collision and drops snow on the head of the one who hit it. Shake
 * adds the component with that head; from OnStart on, OnFrame tilts the thing while LoseSnow runs
 * beside it on its own waits.
 */
using SnowTown.Kit;

namespace SnowTown.FreeSki.Runner;

/// <summary>Somebody has run into it: it sways, and a moment later all its snow comes down on her.</summary>
public sealed class ShakenThing : SceneComponent
{
    const float Degrees = 9, SwaysPerSecond = 4.2f, Fades = 3.2f, Seconds = 1.6f;
    const float SnowAfter = 0.55f, SnowFrom = 2.6f, SnowFalls = 0.45f;

    Vector3 _upright;
    Transform _head = null!;
    float _age;

    public static void Shake(SceneObject thing, Transform head) => thing.Add<ShakenThing>(shaken => shaken._head = head);

    protected override void OnStart()
    {
        _upright = Transform.LocalAngles;
        Run(LoseSnow());
    }

    protected override void OnFrame()
    {
        _age += Clock.Delta;
        // A fading sine: at 0.06 s it leans about 7.4 of the 9 degrees, and from 1.6 s on exactly
        // 0.
        var sway = _age < Seconds ? MathF.Sin(_age * SwaysPerSecond * MathF.Tau) * MathF.Exp(-_age * Fades) * Degrees : 0;
        // Built on the stored angles, so the sways don't add up.
        Transform.LocalAngles = _upright + new Vector3(sway, 0, 0);
    }

    IEnumerator LoseSnow()
    {
        yield return Wait.Seconds(SnowAfter);
        var snow = LumoLoad.Instantiate<Particles>("falling_snow_effect")!;
        snow.Transform.Position = _head.Position with { Y = SnowFrom };
        snow.Play();
        yield return Wait.Seconds(SnowFalls);
        Kit.Sounds.LumoAudio.PlaySoundAt(Object, "sound_effect/ski_land");
        SnowCap.Put(_head);
        yield return Wait.Seconds(Seconds);
        snow.Object.Destroy();
    }
}
