using SnowTown.Kit.Effects;
using SnowTown.Restaurant.Eating;

namespace SnowTown.Restaurant.Oatmeal;

/// <summary>The bowl on her plate. She eats it with all that lies on it, a spoonful at a time.</summary>
static class EatenOatmeal
{
    const float Size = 0.0019f;   // of the bowl that was decorated
    const float Decorations = 28.6f;   // of the panel, in bowls: they arrive 0.07 times as large as they were
    const float Deep = -15, Narrow = 0.76f;   // when she has finished

    static readonly Bites Spoonfuls = new(4, 1.6f, 2, 0.42f);

    [Template("Oatmeal/Oatmeal")]
    static void Build(SceneObject root)
    {
        var bowl = Resources.Get<ObjectTemplate>("Food/Oatmeal")!.Create(root.Transform);
        bowl.Transform.LocalScale = new(Size);
        var filling = bowl.Child("Filling");
        foreach (var part in bowl.Transform.Children.Where(part => part.Object.Name is not ("Bowl" or "Filling")).ToList())
            part.SetParent(filling.Transform);
        var panel = filling.Child("decoratepanel").Transform;
        panel.LocalScale = new(Decorations);
        bowl.AddSteam(new(-10, 34, 4), 34, 60, 0.45f);
        var dish = EatenDish.AddTo(root, Clip());
        (dish.IsSpooned, dish.NextMorsel) = (true, () => Spoonful(panel));
    }

    static AnimationClip Clip()
    {
        const string path = "Filling";
        var clip = new AnimationClip("oatmeal", 10.4f)
            .Track(path, Property.PositionY, Spoonfuls.Less(0, Deep))
            .Track(path, Property.ScaleX, Spoonfuls.Less(1, Narrow)).Track(path, Property.ScaleZ, Spoonfuls.Less(1, Narrow));
        Spoonfuls.Tell(clip, EatenDish.Dips, EatenDish.Chews);
        return clip;
    }

    /// <summary>A quarter of the decorations at a time; the first of them lies on the spoon.</summary>
    static SceneObject? Spoonful(Transform panel)
    {
        var all = panel.Children.FirstOrDefault()?.Children.ToList() ?? [];
        foreach (var eaten in all.Skip(1).Take(all.Count / 4))
            eaten.Object.Destroy();
        return all.FirstOrDefault()?.Object;
    }
}
