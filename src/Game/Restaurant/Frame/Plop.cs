namespace SnowTown.Restaurant.Frame;

/// <summary>What is put on a dish sinks in a little, and comes up again.</summary>
static class Plop
{
    const float Seconds = 0.4f, Size = 1.5f;

    public static void Land(SceneObject thing)
    {
        var size = thing.Transform.LocalScale;
        thing.Transform.LocalScale = size * Size;
        Tween.Scale(thing, size, Seconds).With(Ease.OutBounce);
    }
}
