/*
 * Builds the salad as it is eaten: a bowl with twelve slices, decorations, cheese and sauce, and
 * one clip in which they sink. Build lays the slices out by SaladCuts.InBowl, the same spiral that
 * the cutting game uses, then hands the clip and a callback to EatenDish. That callback is
 * Forkful, which picks the next slice from those still in the bowl.
 */
using SnowTown.Restaurant.Eating;
using SnowTown.Restaurant.Frame;

namespace SnowTown.Restaurant.Salad;

/// <summary>The bowl on her plate, with those decorations that the child has chosen.</summary>
static class EatenSalad
{
    const float Size = 0.0017f;
    const float Deep = -12, SlicesDeep = -36, Small = 0.25f;   // when she has finished

    static readonly Bites Forkfuls = new(3, 2.88f, 2.267f, 0.46f);

    /// <summary>
    /// Decoration is the number in the model's name, so 3 loads Food/Salad_003; kind 4 lies in two
    /// places.
    /// </summary>
    static readonly (string Name, int Decoration, Vector3 At)[] Decorations =
    [
        ("salad_itme_01", 3, new(-20, 52, 14)), ("salad_itme_02", 1, new(16, 53, 12)), ("salad_itme_03", 4, new(4, 55, 22)),
        ("salad_itme_04", 2, new(-4, 54, -2)), ("salad_itme_005", 4, new(22, 52, -8)),
    ];

    [Template("Salad/Salad")]
    static void Build(SceneObject root)
    {
        var bowl = root.Child("Served");
        bowl.Transform.LocalScale = new(Size);
        KitchenTools.Put(bowl, "Food/SaladBowl");
        var filling = bowl.Child("Filling");
        for (var i = 0; i < 12; i++)
            Lay(filling.Child($"Slice{i}"), i % 3 == 0 ? "Food/TomatoSlice" : "Food/CucumberSlice", SaladCuts.InBowl(i));
        var dressing = bowl.Child("Dressing");
        foreach (var (name, decoration, at) in Decorations)
            Lay(dressing.Child(name), $"Food/Salad_{decoration:D3}", (at, new(24, 0, 0)));
        KitchenTools.Put(dressing, "Food/SaladCheese");
        KitchenTools.Put(dressing, "Food/SaladSauce");
        var clip = new AnimationClip("salad", 10.4f).Track("Filling", Property.PositionY, Forkfuls.Less(0, SlicesDeep));
        foreach (var part in new[] { "Leaves", "Dressing" })
        {
            clip.Track(part, Property.PositionY, Forkfuls.Less(0, Deep));
            foreach (var side in new[] { Property.ScaleX, Property.ScaleY, Property.ScaleZ })
                clip.Track(part, side, Forkfuls.Less(1, Small));
        }
        Forkfuls.Tell(clip, EatenDish.Dips, EatenDish.Chews);
        EatenDish.AddTo(root, clip).NextMorsel = () => Forkful(filling.Transform);
    }

    static void Lay(SceneObject piece, string model, (Vector3 At, Vector3 Angles) place)
    {
        (piece.Transform.LocalPosition, piece.Transform.LocalAngles) = place;
        KitchenTools.Put(piece, model);
    }

    /// <summary>The uppermost; some more go with it.</summary>
    static SceneObject? Forkful(Transform filling)
    {
        // Children come in the order they were laid, so the slices nearest the middle go first. Up
        // to three after the first are destroyed here; the first itself is left to the caller, and
        // without any slices the result is null.
        var left = filling.Children.Where(piece => piece.Object.Active && piece.Object.Name.StartsWith("Slice")).ToList();
        foreach (var eaten in left.Skip(1).Take(3))
            eaten.Object.Destroy();
        return left.FirstOrDefault()?.Object;
    }
}
