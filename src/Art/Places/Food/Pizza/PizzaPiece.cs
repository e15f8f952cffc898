/*
 * Builds one baked wedge from three parts, dough, sauce and cheese, with angles in degrees and an
 * optional bite. Rim, Top and CheeseEdge come from PizzaForm, so wedges with a common angle fit
 * together there. Angle and Tip turn a share u across the wedge into a direction and a starting
 * distance, which the surfaces and both walls use; u = 0 and u = 1 are the two cuts.
 */
using SnowTown.Art.Places.Food.Basics;
using SnowTown.Art.Places.Modelling;
using SnowTown.Look.Light;
using static SnowTown.Art.Places.Food.Pizza.PizzaForm;

namespace SnowTown.Art.Places.Food.Pizza;

/// <summary>
/// A baked wedge between two angles, with the walls that the cutter leaves; perhaps somebody has bitten off the tip.
/// </summary>
sealed class PizzaPiece(float from, float to, float bitten = 0)
{
    /// <summary>
    /// The dough, sauce and cheese surfaces are all divided alike across the wedge; with 60 degrees
    /// a step is 2.
    /// </summary>
    const int Steps = 30;

    float Angle(float u) => (from + (to - from) * u) * MathF.PI / 180;

    /// <summary>Where it begins: a few tooth marks instead of the tip.</summary>
    float Tip(float u) => bitten <= 0
        ? 0
        : bitten * (1 + 0.10f * MathF.Abs(MathF.Sin(Angle(u) * 9))) / MathF.Max(0.5f, MathF.Cos((u - 0.5f) * 0.84f));

    Vector3 At(float u, float far, float height) => SolidMesh.Around(Angle(u), far, height);

    public void Write(PackWriter pack, string name)
    {
        var piece = new DishModel(name);
        var (dough, sauce, cheese) = (piece.Add("Dough", FoodStuff.Crust), piece.Add("Sauce", FoodStuff.Sauce),
            piece.Add("Cheese", FoodStuff.Cheese));
        dough.With(Dough, new Finish(0.12f)).Paint = p => RimColor(p, 1);
        dough.Surface(Steps, 22, (u, v) => Rim(Angle(u), v), facing: Vector3.UnitY);
        dough.With(Dough).Surface(Steps, 1, (u, v) => At(u, Tip(u) + (55 - Tip(u)) * v, 0.1f), facing: -Vector3.UnitY);
        // Tip cancels out at v = 1, so the sauce ends at 52.5 however much is bitten off. It shows
        // where the cheese's wavy edge stops short of that.
        sauce.With(Sauce, new Finish(0.7f))
            .Surface(Steps, 12, (u, v) => At(u, Tip(u) + 0.4f + (52.1f - Tip(u)) * v, 5.9f), facing: Vector3.UnitY);
        cheese.With(Melted, new Finish(0.45f)).Paint = CheeseColor;
        cheese.Surface(Steps, 44, (u, v) =>
        {
            // The power moves the rings outwards, v = 0.5 to about 0.57, so they lie closer near
            // the edge, where the cheese drops steeply.
            var p = At(u, Tip(u) + (CheeseEdge(Angle(u)) - Tip(u)) * MathF.Pow(v, 0.8f), 0);
            return p with { Y = Top(p.X, p.Z) };
        }, facing: Vector3.UnitY);
        AddWall(dough, cheese, 0, -1);
        AddWall(dough, cheese, 1, 1);
        piece.Write(pack);
    }

    /// <summary>Crumb, and cheese that runs over the edge.</summary>
    void AddWall(SolidMesh dough, SolidMesh cheese, float u, int side)
    {
        var (a, first) = (Angle(u), Tip(u));
        // A quarter turn away from the wedge. With side -1 at u = 0 and 1 at u = 1 this points
        // outwards only while from is less than to.
        var outwards = SolidMesh.Around(a + side * MathF.PI / 2, 1, 0);
        dough.With(Milk).Surface(30, 4, (s, v) =>
        {
            var r = first + (60.5f - first) * s;
            // Flat at 5.4 under the cheese, then half an ellipse for the cut rim, 9.8 high at
            // 55.4. The inner Max keeps rounding from giving the root a negative number.
            var top = r < 49 ? 5.4f : MathF.Max(0.2f,
                4.6f + 5.2f * MathF.Sqrt(MathF.Max(0, 1 - MathF.Pow((r - 55.4f) / 6.4f, 2))));
            return SolidMesh.Around(a, r, top * v);
        }, facing: outwards);
        cheese.With(Melted, new Finish(0.45f)).Surface(30, 5, (s, v) =>
        {
            var p = SolidMesh.Around(a, first + (CheeseEdge(a) - first) * s, 0);
            // Starts on the cheese's own height at v = 0, so there is no gap, and hangs down 2.6
            // or more, uneven through the noise. The sine bulges it by up to 1.1 and leaves about
            // 0.3 at the bottom, which keeps it in front of the dough.
            return p + Vector3.UnitY * (Top(p.X, p.Z) - (2.6f + 2.8f * Noise.At(s * 9 + 3, side * 5 + 9 + a)) * v) + outwards
                * 1.1f * MathF.Sin(v * MathF.PI * 0.9f);
        }, facing: outwards);
    }
}
