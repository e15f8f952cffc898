using SnowTown.Look;

namespace SnowTown.Shell.Buttons;

/// <summary>Glints around an item that has just been opened.</summary>
static class UnlockSparkle
{
    const float Radius = 62, Seconds = 1.2f;

    [Template("particle_getfree")]
    static void Look(SceneObject root)
    {
        Ui.Glitter(root, Radius);
        Tween.Value(root, 0, 1, Seconds, _ => { }).Unscaled().Then(root.Destroy);
    }
}
