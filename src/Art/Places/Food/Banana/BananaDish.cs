using SkiaSharp;
using SnowTown.Art.Places.Food.Basics;
using SnowTown.Art.Places.Modelling;
using SnowTown.Look.Light;
using static SnowTown.Art.Places.Food.Basics.Kitchen;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Food.Banana;

/// <summary>
/// A banana that stands upright, 105 high. It is packed in stages, from closed to peeled: the game blends those of each strip, so
/// that the peel follows a finger.
/// </summary>
static class BananaDish
{
    const int Stages = 9, Slices = 7;

    /// <summary>How much is left after each of her bites.</summary>
    static readonly float[] Left = [0.80f, 0.66f, 0.40f];

    static readonly SKColor Line = new(0xFFF3D890), Tip = new(0xFFE9C887);

    public static FoodPhoto[] Photos =>
        [new("kitchen_icon_banana", new(0.25f, 0.3f, 1),
        [new("Banana_0", default, 40), new("Banana_0", new(15, -4, -12), 64), new("Banana_0", new(-14, -3, -9), 12)])];

    public static void Write(PackWriter pack)
    {
        for (var stage = 0; stage < Stages; stage++)
            Write(pack, $"Banana_{stage}", stage / (Stages - 1f), 1);
        foreach (var (bite, left) in Left.Index())
            Write(pack, $"BananaBitten{bite + 1}", 1, left);
        WriteBoard(pack);
    }

    static void Write(PackWriter pack, string name, float peeled, float left)
    {
        var banana = new DishModel(name, 75) { Middle = new(0, 50, 0) };
        AddFlesh(banana.Add("Flesh", FoodStuff.Banana), left);
        for (var strip = 0; strip < PeelStrip.Count; strip++)
            new PeelStrip(strip, peeled).AddTo(banana.Add($"Strip{strip + 1}", FoodStuff.Peel));
        banana.Write(pack);
    }

    /// <param name="left">Of its length; where it is bitten off, it is hollow.</param>
    static void AddFlesh(SolidMesh flesh, float left)
    {
        flesh.With(BananaSlice.Flesh, new Finish(0.3f)).Paint = p =>
        {
            var height = (p.Y - 4) / BananaForm.Tall;
            var line = MathF.Abs(MathF.Sin(MathF.Atan2(p.X - BananaForm.Spine(height).X, p.Z) * 2.5f));
            return BananaSlice.Flesh.Mix(Line, 0.55f * Smooth(0.16f, 0, line)).Mix(Tip, 0.5f * Smooth(0.93f, 1, height));
        };
        flesh.Surface(48, 56, (u, v) =>
        {
            var t = 0.02f + 0.955f * v * left;
            var end = MathF.Sqrt(Math.Clamp(MathF.Min(v * 14, (1 - v) * 10), 0, 1));
            if (left < 1)
                t -= 0.07f * Smooth(0.9f, 1, v);
            return BananaForm.Spine(t) + BananaForm.Across(t, u * MathF.Tau).Out * (BananaForm.Wide(t) - 1.9f) * end
                * (1 + 0.02f * MathF.Cos(5 * u * MathF.Tau));
        }, wrap: true);
        flesh.MapUv(0, BananaForm.Fibres);
    }

    /// <summary>Peeled, on a board, in as many parts as the knife will make; and the knife.</summary>
    static void WriteBoard(PackWriter pack)
    {
        var board = new DishModel("BananaBoard", 70);
        board.Add("Board", FoodStuff.Wood).AddBoard(104, 62);
        float[] radius = [7, 9, 10, 10.4f, 10, 9, 7];
        for (var i = 0; i < Slices; i++)
        {
            var slice = board.Add($"Slice{i + 1}", FoodStuff.Banana, (i - 3) * 8.4f, 5 + radius[i], 0.35f * (i - 3) * (i - 3));
            using var upright = slice.Tilted(4.2f, 0, 0, 0, 90);
            slice.AddBananaSlice(radius[i], 8.4f);
        }
        AddKnife(board.Add("Blade", FoodStuff.Metal), board.Add("Handle", FoodStuff.Handle));
        board.Write(pack);
    }

    /// <summary>Its edge looks down; the handle comes towards us.</summary>
    static void AddKnife(SolidMesh blade, SolidMesh handle)
    {
        blade.With(new(0xFFE9EEF8), new Finish(1)).Surface(24, 8, (u, v) =>
        {
            var (along, side) = (u < 0.5f ? u * 2 : 2 - u * 2, u < 0.5f ? 1 : -1);
            return new(side * 0.7f * v, 10 * v * (1 - 0.5f * along * along), -24 * along - 2);
        }, wrap: true);
        handle.With(Coral, new Finish(0.8f)).Tube([new(0, 7, -2), new(0, 7.6f, 12), new(0, 6.8f, 26)], 3, 16, 3.6f);
    }
}
