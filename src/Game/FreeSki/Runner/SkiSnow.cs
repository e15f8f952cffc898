using SnowTown.Kit;

namespace SnowTown.FreeSki.Runner;

/// <summary>Snow below the skis: much in a turn, a little on the straight. It flies with her, or nobody would see it.</summary>
sealed class SkiSnow
{
    const float Behind = 0.511f, Aside = 0.068f;        // where it rises from a ski
    const float ThrownAside = 0.4f, ThrownUp = 0.34f;   // for each metre ahead

    readonly List<Particles> snowEffect = [], specialEffect = [];

    /// <param name="skis">The pair, its left and its right half.</param>
    public SkiSnow(SceneObject[] skis)
    {
        for (var i = 1; i < skis.Length; i++)
        {
            var side = i == 1 ? -Aside : Aside;
            snowEffect.Add(Create("FX/skis_effect", skis[i], side));
            specialEffect.Add(Create("FX/skis_effect_small", skis[i], side));
        }
    }

    /// <param name="show">She is on the snow.</param>
    /// <param name="special">And goes straight ahead.</param>
    /// <param name="turnedTo">-1 left, 1 right.</param>
    public void Show(bool show, bool special, int turnedTo)
    {
        foreach (var spray in snowEffect)
            Throw(spray, show && !special, new(-turnedTo * ThrownAside, ThrownUp, 1));
        foreach (var dust in specialEffect)
            Throw(dust, show && special, new(0, ThrownUp, 1));
    }

    static Particles Create(string template, SceneObject ski, float side)
    {
        var snow = LumoLoad.Instantiate<Particles>(template, ski.Transform)!;
        snow.Transform.LocalPosition = new(side, 0, -Behind);
        return snow;
    }

    static void Throw(Particles snow, bool on, Vector3 way)
    {
        snow.Transform.LookAt(snow.Transform.Position + way);
        if (on)
            snow.Play();
        else
            snow.Stop();
    }
}
