/*
 * Builds the slice that is eaten and the clip that times it. Three models lie in one place, each
 * bitten once more than the last, and the clip's scale tracks show them in turn. Events in the
 * same clip drive the hands, CheeseThreads and the toppings, which Plant takes over from the game
 * data when there are some.
 */
using SnowTown.Kernel.Contexts;
using SnowTown.Restaurant.Eating;

namespace SnowTown.Restaurant.Pizza;

/// <summary>
/// A piece in both hands, with what the child has put on it; after each bite it is shorter, and the cheese doesn't let go.
/// </summary>
static class EatenPizza
{
    const float Size = 0.0029f, Middle = 52, BiteLength = 15, Around = 4, Nearest = 24;
    const float Seconds = 8.35f, FirstBite = 2.42f, SecondBite = 5.14f, Laid = 6.12f;

    static readonly Vector3 TowardsUs = new(48, 0, 0);

    [Template("pizza/pizza")]
    static void Build(SceneObject root)
    {
        var held = root.Child("Held");
        held.Transform.LocalAngles = TowardsUs;
        // Moves the slice back by 52 of its own units, 0.1508, so that this point lies at Held's
        // origin, where it is gripped.
        var slice = held.Child("Slice");
        (slice.Transform.LocalPosition, slice.Transform.LocalScale) = (new(0, 0, -Size * Middle), new(Size));
        var clip = Clip();
        // Model 0 shows until 2.42, model 1 until 5.14, model 2 to the end. The outer times lie
        // beyond the clip, so nothing grows at its start or shrinks at its end.
        float[] from = [-1, FirstBite, SecondBite, Seconds + 1];
        for (var bites = 0; bites < 3; bites++)
        {
            var part = slice.Child($"Bitten{bites}");
            Resources.Get<ObjectTemplate>($"Food/PizzaSlice{bites + 1}")!.Create(part.Transform);
            foreach (var side in new[] { Property.ScaleX, Property.ScaleY, Property.ScaleZ })
                clip.Track(part.Name, side, Shown(from[bites], from[bites + 1]));
        }
        EatenDish.AddTo(root, clip);
        root.Add<TwoHands>(hands => (hands.Held, hands.Grip) = (held.Transform, default));
        root.Add<CheeseThreads>(threads => threads.Piece = slice.Transform);
        if (LumoRoot.GetInstance<RestaurantGameData>()?.foodAddDecoreate.OrNone() is { } toppings)
            Plant(toppings, slice, root.Get<ClipPlayer>()!);
    }

    static AnimationClip Clip()
    {
        var clip = new AnimationClip("pizza", Seconds).At(0.95f, TwoHands.Takes).At(FirstBite, EatenDish.Bites)
            .At(FirstBite, CheeseThreads.Spans).At(3.0f, CheeseThreads.Snaps)
            .At(3.3f, EatenDish.Chews).At(3.7f, EatenDish.Chews).At(4.0f, EatenDish.Yum).At(SecondBite, EatenDish.Bites)
            .At(5.5f, EatenDish.Chews).At(5.9f, EatenDish.Chews)
            .At(Laid, TwoHands.Lays).At(7.1f, EatenDish.Enjoys);
        return clip.Track("Held", Property.AngleX, new(new Curve.Key(Laid, TowardsUs.X), new Curve.Key(Laid + 0.3f, 0)));
    }

    /// <summary>
    /// One model shrinks in the same 0.02 seconds in which the next grows, so no gap is left
    /// between them.
    /// </summary>
    static Curve Shown(float from, float to) =>
        new(new Curve.Key(from, 0), new Curve.Key(from + 0.02f, 1), new Curve.Key(to, 1), new Curve.Key(to + 0.02f, 0));

    /// <summary>None hangs over the tip; they go with the part of the piece on which they lie.</summary>
    static void Plant(SceneObject toppings, SceneObject slice, ClipPlayer clip)
    {
        toppings.Transform.SetParent(slice.Transform);
        // Those nearer than 24 are pushed outward in X and Z: at 12 by a factor of 2, at 30 not at
        // all. Y keeps its height.
        foreach (var topping in toppings.Transform.Children)
            topping.LocalPosition *= new Vector3(1, 0, 1) * MathF.Max(1, Nearest / topping.LocalPosition.Length())
                + Vector3.UnitY;
        var bites = 0;
        clip.Event += call =>
        {
            bites += call == EatenDish.Bites ? 1 : 0;
            // The reach is 19 after the first bite and 34 after the second. Without a bite it
            // would still be 4, hence the test for bites above 0.
            foreach (var eaten in toppings.Transform.Children.Where(part =>
                bites > 0 && part.LocalPosition.Length() < bites * BiteLength + Around))
                eaten.Object.Destroy();
        };
    }
}
