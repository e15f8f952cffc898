/*
 * Builds the served cup and the clip of 10.1 seconds that empties it. Tracks lower the drink and
 * the decorations, while named calls reach three listeners on the same object: EatenDish for
 * sounds and spoon, TwoHands for lifting the cup, Moustache for the foam. The times depend on each
 * other: the hands take the cup at 4.5, the drink sinks from 5.4 to 6.6, and the cup is laid back
 * at 7.35.
 */
using SnowTown.Kit.Effects;
using SnowTown.Restaurant.Eating;

namespace SnowTown.Restaurant.Chocolate;

/// <summary>
/// A spoonful of the topping, then she takes the cup in both hands and drinks. A white moustache stays, and she doesn't know.
/// </summary>
static class EatenChocolate
{
    const float PanelHeight = 0.0392f;
    const float Deep = -30, Narrow = 0.93f, Cream = 0.3f;   // when she has drunk

    [Template("Chocolate/Chocolate")]
    static void Build(SceneObject root)
    {
        var cup = root.Child("Held");
        var made = cup.Child("Cup");
        made.Transform.LocalScale = new(ChocolateTemplates.Size);
        ChocolateTemplates.Model(made, "Food/ChocolateCup");
        ChocolateTemplates.Model(made, "Food/ChocolateDrink").Name = "Drink";
        made.AddSteam(new(4, 56, 0), 30, 50, 0.45f);
        // The panel hangs on Held, not on the scaled Cup, so Size doesn't shrink its heights. It
        // does shrink those of Drink: -30 there is 0.048 down.
        var panel = cup.Child("decPanel").Transform;
        panel.LocalPosition = new(0, PanelHeight, 0);
        var clip = new AnimationClip("chocolate", 10.1f)
            .Track("decPanel", Property.PositionY,
                new Curve(new Curve.Key(2.2f, PanelHeight), new Curve.Key(2.5f, PanelHeight - 0.012f),
                new Curve.Key(5.4f, PanelHeight - 0.012f), new Curve.Key(6.6f, PanelHeight - 0.021f)))
            .Track("decPanel", Property.ScaleY, Sinks(1, Cream))
            .Track("Drink", Property.PositionY, Sinks(0, Deep))
            .Track("Drink", Property.ScaleX, Sinks(1, Narrow)).Track("Drink", Property.ScaleZ, Sinks(1, Narrow))
            .At(1.6f, EatenDish.Dips).At(2.25f, EatenDish.Chews).At(3.2f, EatenDish.Yum)
            .At(4.5f, TwoHands.Takes).At(5.5f, EatenDish.Sips).At(6.1f, EatenDish.Sips).At(6.5f, Moustache.Comes)
            .At(7.35f, TwoHands.Lays).At(8.75f, EatenDish.Enjoys)
            .At(9.35f, Moustache.Goes).At(9.35f, EatenDish.Chews);
        // This adds the ClipPlayer that Moustache and TwoHands look up when they start.
        var dish = EatenDish.AddTo(root, clip);
        (dish.IsSpooned, dish.NextMorsel) = (true, () => Topping(panel));
        root.Add<Moustache>();
        root.Add<TwoHands>(hands => hands.Held = cup.Transform);
    }

    /// <summary>While the cup is at her lips.</summary>
    static Curve Sinks(float full, float drunk) => new(new Curve.Key(5.4f, full), new Curve.Key(6.6f, drunk));

    /// <summary>
    /// The last child below the panel's first child counts as the topping if it has no CreamAnim.
    /// With cream alone, or nothing, null leaves the spoon empty.
    /// </summary>
    static SceneObject? Topping(Transform panel) =>
        panel.Children.FirstOrDefault()?.Children.LastOrDefault()?.Object is { } topping && topping.Get<CreamAnim>() == null
            ? topping
            : null;
}
