/*
 * Each method fills an empty root with one particle system, and the name in its Template attribute
 * is the string by which LumoLoad.Instantiate asks for it, so a renamed template must be renamed
 * at its callers too. The looping ones (both ski sprays, shield and aura) run until they are
 * stopped; the others emit for a fraction of a second per Play. World decides whether particles
 * stay behind in the scene or travel with their emitter: snow that she throws up stays behind,
 * while shield, aura and sparkle go with her.
 */
using SnowTown.Look;

namespace SnowTown.FreeSki.Runner;

/// <summary>What snow and light around the runner look like.</summary>
static class EffectLooks
{
    /// <summary>A fan of snow from a ski that is on its edge.</summary>
    [Template("FX/skis_effect")]
    static void Spray(SceneObject root) => root.Add<Particles>(snow =>
    {
        snow.Loop = true;
        // At 420 a second and lives of up to 0.65 seconds, as many as 273 could be alive, so Most
        // = 260 lies close to the real need; a higher Rate or Life needs a higher Most.
        snow.Settings = new()
        {
            Rate = 420, Life = new(0.3f, 0.65f), Speed = new(11, 18), Size = new(0.04f, 0.16f), Growth = 2.4f, Drag = 0.9f,
            Gravity = new(0, -9, 0), Shape = Emitter.Cone, Angle = 13, World = true,
            From = Color.White.WithAlpha(0.7f), To = Color.White.WithAlpha(0), Most = 260,
        };
    });

    /// <summary>The fine dust of plain gliding.</summary>
    [Template("FX/skis_effect_small")]
    static void Dust(SceneObject root) => root.Add<Particles>(snow =>
    {
        snow.Loop = true;
        // The same cone as the full spray, but with 26 particles a second instead of 420, and
        // slower. At most about 14 live at once (26 * 0.55), far below Most.
        snow.Settings = new()
        {
            Rate = 26, Life = new(0.3f, 0.55f), Speed = new(8, 11), Size = new(0.08f, 0.22f), Growth = 2.2f,
            Gravity = new(0, -9, 0), Shape = Emitter.Cone, Angle = 12, World = true,
            From = Color.White.WithAlpha(0.55f), To = Color.White.WithAlpha(0), Most = 40,
        };
    });

    /// <summary>Flakes that dance round her.</summary>
    [Template("protection_effect")]
    static void Shield(SceneObject root)
    {
        // The turn is made on the root, so it tilts the emitting ring as a whole.
        root.Transform.LocalAngles = new(-90, 0, 0);
        root.Add<Particles>(flakes =>
        {
            flakes.Loop = true;
            // Gravity points upwards here, unlike in the other templates, so the flakes rise round
            // her instead of dropping. World stays unset, as they have to keep up with her.
            flakes.Settings = new()
            {
                Rate = 24, Life = new(0.5f, 0.8f), Speed = new(0.2f, 0.5f), Size = new(0.16f, 0.28f), Turn = new(-160, 160),
                Gravity = new(0, 3.4f, 0), Shape = Emitter.Ring, Extent = new(0.75f), Picture = "icons/snowflake",
                From = Color.White, To = Color.White.WithAlpha(0), Most = 30,
            };
        });
    }

    /// <summary>
    /// The reverse of the other effects: the speed is negative, and the stars begin faint and end
    /// opaque, so that they seem to gather towards her instead of scattering.
    /// </summary>
    [Template("magneteffect")]
    static void Aura(SceneObject root) => root.Add<Particles>(light =>
    {
        light.Loop = true;
        light.Settings = new()
        {
            Rate = 22, Life = new(0.5f, 0.8f), Speed = new(-1.6f, -1), Size = new(0.14f, 0.26f), Growth = 0.3f,
            Turn = new(-200, 200), Shape = Emitter.Ball, Extent = new(1.1f), Picture = "icons/star",
            From = Color.White.WithAlpha(0.2f), To = Color.White, Most = 40,
        };
    });

    /// <summary>
    /// No steady rate, just seven glints in one burst per Play. Most = 40 leaves room for several
    /// bursts, as coins in a row follow each other faster than the longest glint, 0.5 seconds,
    /// dies.
    /// </summary>
    [Template("gold_Effect")]
    static void Sparkle(SceneObject root) => root.Add<Particles>(gold => gold.Settings = new()
    {
        Rate = 0, Burst = 7, Seconds = 0.05f, Life = new(0.25f, 0.5f), Speed = new(1.8f, 3.6f), Size = new(0.12f, 0.3f),
        Growth = 0.3f, Shape = Emitter.Ball, Extent = new(0.3f), Drag = 2, Picture = "effects/glint",
        From = Palette.Yellow.ToColor(), To = Palette.Amber.ToColor().WithAlpha(0), Most = 40,
    });

    /// <summary>She has hit something: snow everywhere.</summary>
    [Template("collider_effect")]
    static void Burst(SceneObject root) => root.Add<Particles>(snow => snow.Settings = new()
    {
        Rate = 0, Burst = 46, Seconds = 0.05f, Life = new(0.5f, 1.1f), Speed = new(2.5f, 7), Size = new(0.15f, 0.5f),
        Growth = 1.8f, Gravity = new(0, -9, 0), Drag = 1.2f, Shape = Emitter.Ball, Extent = new(0.3f), World = true,
        From = Color.White.WithAlpha(0.95f), To = Color.White.WithAlpha(0), Most = 60,
    });

    /// <summary>Down again: a ring of powder.</summary>
    [Template("landing_effect")]
    static void Puff(SceneObject root) => root.Add<Particles>(snow => snow.Settings = new()
    {
        Rate = 0, Burst = 26, Seconds = 0.05f, Life = new(0.3f, 0.7f), Speed = new(1.6f, 3.6f), Size = new(0.15f, 0.4f),
        Growth = 2, Gravity = new(0, -2, 0), Drag = 2.5f, Shape = Emitter.Ring, Extent = new(0.3f), World = true,
        From = Color.White.WithAlpha(0.85f), To = Color.White.WithAlpha(0), Most = 30,
    });

    /// <summary>All the snow of a tree at once.</summary>
    [Template("falling_snow_effect")]
    static void Load(SceneObject root) => root.Add<Particles>(snow => snow.Settings = new()
    {
        Rate = 200, Seconds = 0.4f, Life = new(0.5f, 0.75f), Speed = new(0, 0.4f), Size = new(0.16f, 0.46f), Growth = 0.9f,
        Gravity = new(0, -11, 0), Shape = Emitter.Box, Extent = new(0.4f, 0.2f, 0.4f), World = true,
        From = Color.White, To = Color.White.WithAlpha(0.6f), Most = 70,
    });
}
