using SnowTown.Restaurant.Frame;

namespace SnowTown.Restaurant.Salad;

/// <summary>Sauce runs out of the bottle, to and fro over the salad, and lies where the bottle has been.</summary>
sealed class SauceThread : SceneComponent
{
    const float Neck = 34, Above = 40, Comes = 0.12f;

    public void Pour(Transform bottle, float seconds)
    {
        var thread = Object.Get<MeshRenderer>(Search.Below)!;
        var (sauce, way) = (thread.Own(), WayOf(thread.Mesh!));
        sauce.Set("_Piped", 1f);
        sauce.Set("_Cutoff", 1f);
        var stream = KitchenTools.Put(bottle.Parent!.Object, "Food/SaladStream");
        var from = bottle.LocalPosition;
        Tween.Value(Object, 0, 1, seconds, share =>
        {
            sauce.Set("_Cutoff", 1 - share);
            var at = bottle.Parent.ToLocal(Transform.ToWorld(way[(int)(share * (way.Length - 1))]));
            var neck = Vector3.Transform(new(0, Neck, 0), bottle.LocalRotation);
            bottle.LocalPosition = Vector3.Lerp(from, at + new Vector3(0, Above, 0) - neck, MathF.Min(1, share / Comes));
            var mouth = bottle.LocalPosition + neck;
            (stream.Transform.LocalPosition, stream.Transform.LocalScale) = (mouth, new(1, mouth.Y - at.Y, 1));
        }).With(Ease.Linear).Then(stream.Destroy);
    }

    /// <summary>The mesh knows its own way: all around one point have the same texture height.</summary>
    static Vector3[] WayOf(Mesh thread) =>
        [.. thread.Still.GroupBy(v => v.Uv.Y).OrderBy(ring => ring.Key)
            .Select(ring => ring.Aggregate(Vector3.Zero, (sum, v) => sum + v.Place) / ring.Count())];
}
