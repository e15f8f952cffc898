/*
 * Steps every started emitter, by real time where Unscaled is set, otherwise Clock.Delta.
 */
namespace Kiln;

public static class ParticleSystem
{
    public static void Step()
    {
        var all = Live.Particles;
        for (var i = 0; i < all.Count; i++)
            if (all[i].Started)
                all[i].Step(all[i].Unscaled ? Clock.RealDelta : Clock.Delta);
    }
}
