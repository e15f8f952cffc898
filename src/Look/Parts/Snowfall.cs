/*
 * Spreads flakes at random over its object once at the start, then works out their places afresh
 * from the clock in each frame, so no error adds up and a Count set later changes nothing.
 */
namespace SnowTown.Look.Parts;

/// <summary>Flakes that drift down over their object, near ones larger and quicker.</summary>
public sealed class Snowfall : SceneComponent
{
    readonly record struct Flake(Picture Picture, float X, float Y, float Near, float Phase);

    readonly List<Flake> _flakes = [];

    public int Count { get; set; } = 60;

    protected override void OnStart()
    {
        var chance = new Chance(Count);
        for (var i = 0; i < Count; i++)
        {
            // Squaring makes more of them far and small: a draw of 0.5 gives 0.25 and a size of
            // 8.75.
            var near = MathF.Pow(chance.Next(0f, 1f), 2);
            var picture = Ui.Picture(Object, "Flake", Sprites.Flake, 5 + 15 * near, 5 + 15 * near);
            picture.Color = new(1, 1, 1, chance.Next(0.45f, 0.95f));
            _flakes.Add(new Flake(picture, chance.Next(0f, 1f), chance.Next(0f, 1f), near, chance.Next(0, MathF.Tau)));
        }
    }

    protected override void OnFrame()
    {
        var (rect, now) = (Object.Area.Rect, Clock.RealNow);
        foreach (var (picture, x, y, near, phase) in _flakes)
        {
            var fallen = (y + now * (0.05f + 0.09f * near)) % 1;
            // The sine can take the sum down to -0.012 and % keeps the sign, so 1 is added first.
            var drift = (x + now * 0.008f + 0.012f * MathF.Sin(phase + now * 0.9f) + 1) % 1;
            picture.Transform.LocalPosition = new(rect.X - 20 + drift * (rect.Width + 40),
                rect.Max.Y + 20 - fallen * (rect.Height + 40), 0);
        }
    }
}
