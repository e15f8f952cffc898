/*
 * Lays 24 threads across the six lines between the pieces, each growing from nothing to its full
 * length. StartCut calls it with the last cut.
 */
using SnowTown.Restaurant.Frame;

namespace SnowTown.Restaurant.Pizza;

/// <summary>The pieces hop apart, but the cheese doesn't let go: threads span every gap.</summary>
static class CheeseStrings
{
    const int Gaps = 6, InGap = 4;
    const float First = 13, Step = 9, Height = 7.4f, Length = 10, Thick = 0.9f, After = 0.15f, Seconds = 0.35f;

    public static void Span(SceneObject pizza)
    {
        for (var i = 0; i < Gaps * InGap; i++)
        {
            // Whole division: threads 0 to 3 share the line at 0 degrees, 4 to 7 the one at 60.
            var (sin, cos) = MathF.SinCos(i / InGap * MathF.Tau / Gaps);
            var (way, across) = (new Vector3(-sin, 0, cos), new Vector3(cos, 0, sin));
            var thread = KitchenTools.Put(pizza, "Food/CheeseThread");
            var middle = way * (First + i % InGap * Step + 2.5f * MathF.Sin(i * 2.4f)) + new Vector3(0, Height, 0);
            thread.Transform.LocalPosition = middle - across * Length / 2;
            thread.Transform.LocalRotation = Turns.Look(Vector3.Normalize(across + way * 0.25f * MathF.Sin(i * 1.7f)));
            thread.Transform.LocalScale = Vector3.Zero;
            // The delay keeps pace with PizzaCuts, whose pieces part from 0.15 to 0.5 seconds.
            Tween.Scale(thread, new(Thick, Thick, Length), Seconds).After(After);
        }
    }
}
