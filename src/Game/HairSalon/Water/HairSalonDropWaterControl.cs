/*
 * Lets one drop fall again and again: OnFrame gathers time up to hzTime, then shows the drop and
 * starts its fall, whose end hides it and sets the time back to 0.
 */
using SnowTown.Look;

namespace SnowTown.HairSalon.Water;

/// <summary>A drop that falls now and then out of wet hair.</summary>
public sealed class HairSalonDropWaterControl : SceneComponent
{
    const float Fall = -300, FallSeconds = 0.3f;
    const float Shortest = 1.5f, Longest = 3;   // seconds between drops

    float hzTime, hasTime;
    bool running;

    public static void Add(SceneObject spot)
    {
        var drop = Ui.Picture(spot, "drop_water", SalonPictures.Drop, 18, 26);
        drop.Color = Color.Clear;
        // Drawn once for each drop, so that the spots don't drip in step: with 2 seconds, one
        // falls about every 2.3.
        drop.Object.Add<HairSalonDropWaterControl>(it => it.hzTime = Chance.Shared.Next(Shortest, Longest));
    }

    protected override void OnFrame()
    {
        if (running || (hasTime += Clock.Delta) < hzTime)
            return;
        running = true;
        Transform.LocalPosition = Vector3.Zero;
        Object.Get<Picture>()!.Color = Color.White;
        Tween.Move(Object, new(0, Fall, 0), FallSeconds).With(Ease.InQuad).Then(() =>
        {
            Object.Get<Picture>()!.Color = Color.Clear;
            (hasTime, running) = (0, false);
        });
    }
}
