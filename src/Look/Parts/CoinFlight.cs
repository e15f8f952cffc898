/*
 * Flies coins from a place on this object to a target and reports each arrival. Fly creates the
 * pictures and queues the coins with staggered starts; OnFrame then derives everything from a
 * coin's age, moving it until its time is up and then removing it. The target's place is read anew
 * each frame, so a target that moves is still hit. Times are in Clock.RealNow, places in this
 * object's own units.
 */
namespace SnowTown.Look.Parts;

/// <summary>Coins that pop up, bob for a moment, and fly in a curve to where they are counted, with a trail of light.</summary>
public sealed class CoinFlight : SceneComponent
{
    const float Between = 0.16f, Wait = 0.45f, Flight = 0.7f;   // seconds
    const float Large = 66, Small = 50;
    const int TrailLength = 16;

    sealed class Coin
    {
        public required Picture Picture { get; init; }
        public required Picture[] Trail { get; init; }
        public required Transform Target { get; init; }
        public required float Start { get; init; }
        public Vector2 From { get; init; }
        public Action? Landed { get; init; }
    }

    readonly List<Coin> _coins = [];

    /// <summary>Lies where the curve bends, from the middle of this object; keep it away from faces.</summary>
    public Vector2 Bend { get; set; } = new(-520, -60);

    /// <summary>From a place in this object's units to another object; <paramref name="landed"/> is told of each coin.</summary>
    public void Fly(Vector2 from, SceneObject to, int count, Action? landed = null, string icon = "coin")
    {
        for (var i = 0; i < count; i++)
        {
            var trail = new Picture[TrailLength];
            // The dots taper from 42 to 12 units.
            for (var t = 0; t < trail.Length; t++)
                trail[t] = Ui.Picture(Object, "Trail", Sprites.Flake, 42 - 2 * t, 42 - 2 * t);
            var coin = Ui.Icon(Object, "Coin", icon, Large);
            // Later coins exist before their start; they stay at size zero until their age is
            // above 0.
            coin.Transform.LocalScale = Vector3.Zero;
            // Several coins start on a circle of 46 units, 2.4 radians apart, so that neighbours
            // don't overlap; a single one starts exactly at the given place.
            var spread = new Vector2(MathF.Sin(i * 2.4f), MathF.Cos(i * 2.4f)) * (count > 1 ? 46 : 0);
            _coins.Add(new Coin
            {
                Picture = coin, Trail = trail, Target = to.Transform, Start = Clock.RealNow + i * Between,
                From = from + spread, Landed = landed
            });
        }
    }

    protected override void OnFrame()
    {
        // Backwards, because removing a coin shifts those behind it.
        for (var i = _coins.Count - 1; i >= 0; i--)
        {
            var coin = _coins[i];
            var age = Clock.RealNow - coin.Start;
            // A coin lives 1.15 seconds from its start, or less if its target is gone.
            if (age < Wait + Flight && coin.Target.Object.Exists())
            {
                Move(coin, age);
                continue;
            }
            _coins.RemoveAt(i);
            coin.Picture.Object.Destroy();
            foreach (var dot in coin.Trail)
                dot.Object.Destroy();
            if (coin.Target.Object.Exists())
                Land(coin);
            // Called even when the target is gone, so the caller hears of each coin exactly once.
            coin.Landed?.Invoke();
        }
    }

    void Land(Coin coin)
    {
        coin.Target.Object.Bump();
        var place = Transform.ToLocal(coin.Target.Position);
        for (var i = 0; i < 3; i++)
        {
            var (sin, cos) = MathF.SinCos(coin.Start * 40 + i * 2.1f);
            Ui.Sparkle(Object, place.X + 44 * cos, place.Y + 40 * sin, 40 - 8 * i, 0.06f * i);
        }
    }

    void Move(Coin coin, float age)
    {
        var to = Transform.ToLocal(coin.Target.Position);
        var share = Math.Clamp((age - Wait) / Flight, 0, 1);
        var pop = Math.Clamp(age / 0.22f, 0, 1);
        // Grows in during the first 0.22 seconds, fastest at the beginning (0.625 at half time),
        // then shrinks in flight to 50/66 of its size.
        var size = pop * (1 + 0.25f * MathF.Sin(pop * MathF.PI)) * (1 + (Small / Large - 1) * share);
        coin.Picture.Transform.LocalScale = new(size);
        var bob = share > 0 ? 0 : 6 * MathF.Sin(age * 9);
        coin.Picture.At(On(coin, to, share).X, On(coin, to, share).Y + bob);
        for (var i = 0; i < coin.Trail.Length; i++)
        {
            // Each dot runs 1.2% of the flight behind the one before it, the last about 19% behind
            // the coin. Until its own share is above 0 it is transparent.
            var back = share - (i + 1) * 0.012f;
            coin.Trail[i].Color = Palette.Lamplight.ToColor().WithAlpha(back > 0 ? 0.45f * (1 - i / (float)TrailLength) : 0);
            if (back > 0)
                coin.Trail[i].At(On(coin, to, back).X, On(coin, to, back).Y);
        }
    }

    /// <summary>Slow at first, then quicker and quicker.</summary>
    Vector2 On(Coin coin, Vector3 to, float share)
    {
        // Runs from 0 to 1 but lags behind the time: half the flight gives 0.325.
        var t = share * share * (1.6f - 0.6f * share);
        // A quadratic Bézier curve: Bend pulls it without lying on it. At t = 0.5 the place is a
        // quarter From, half Bend and a quarter target.
        return (1 - t) * (1 - t) * coin.From + 2 * t * (1 - t) * Bend + t * t * new Vector2(to.X, to.Y);
    }
}
