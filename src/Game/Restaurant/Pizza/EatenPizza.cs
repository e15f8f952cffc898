using SnowTown.Kit;
using SnowTown.Restaurant.Eating;

namespace SnowTown.Restaurant.Pizza;

/// <summary>A piece in both hands, with what the child has put on it; after each bite it is shorter.</summary>
static class EatenPizza
{
    const float Size = 0.0029f, Middle = 52, BiteLength = 15, Around = 4;

    static readonly Bites Bites = new(3, 1.5f, 1.75f, 0.06f);

    [Template("pizza/pizza")]
    static void Build(SceneObject root)
    {
        var held = root.Child("Held");
        held.Transform.LocalAngles = new(48, 0, 0);
        var slice = held.Child("Slice");
        (slice.Transform.LocalPosition, slice.Transform.LocalScale) = (new(0, 0, -Size * Middle), new(Size));
        var clip = new AnimationClip("pizza", 7.4f).At(0.7f, TwoHands.Takes);
        for (var i = 0; i < 3; i++)
        {
            var (part, name) = (slice.Child($"Bitten{i}"), $"Bitten{i}");
            Resources.Get<ObjectTemplate>($"Food/PizzaSlice{i + 1}")!.Create(part.Transform);
            var (from, to) = (i == 0 ? -1 : Bites.Eats(i - 1), i == 2 ? Bites.Eats(2) : Bites.Eats(i));
            foreach (var side in new[] { Property.ScaleX, Property.ScaleY, Property.ScaleZ })
                clip.Track(name, side, new Curve(new Curve.Key(from, 0), new Curve.Key(from + 0.02f, 1), new Curve.Key(to, 1), new Curve.Key(to + 0.02f, 0)));
        }
        Bites.Tell(clip, EatenDish.Bites, EatenDish.Chews);
        EatenDish.AddTo(root, clip);
        root.Add<TwoHands>(hands => (hands.Held, hands.Grip) = (held.Transform, new(0, 0.01f, 0.02f)));
        if (LumoRoot.GetInstance<RestaurantGameData>()?.foodAddDecoreate.OrNone() is { } toppings)
            Plant(toppings, slice, root.Get<ClipPlayer>()!);
    }

    /// <summary>They go with the part of the piece on which they lie.</summary>
    static void Plant(SceneObject toppings, SceneObject slice, ClipPlayer clip)
    {
        toppings.Transform.SetParent(slice.Transform);
        var bites = 0;
        clip.Event += call =>
        {
            bites += call == EatenDish.Bites ? 1 : 0;
            foreach (var eaten in toppings.Transform.Children.Where(part => bites > 2 || part.LocalPosition.Length() < bites * BiteLength + Around))
                eaten.Object.Destroy();
        };
    }
}
