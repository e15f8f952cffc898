/*
 * Keeps a fixed set of balls and shows those that have grown. OnStart scatters them over free
 * skin, all at size zero; each late frame Changed grows, shrinks or slides every ball, and the
 * visible ones go to the particles. Home stays where the ball was sown, while Uv wanders with the
 * water.
 */
namespace SnowTown.Spa.Cream;

/// <summary>Balls of foam where it lies thick. Water makes them let go, slide down and melt.</summary>
public sealed class FoamBalls : SceneComponent
{
    const int Most = 230, Tries = 6000;
    const float Apart = 0.0075f, SlideSpeed = 0.065f;   // metres, and metres a second

    static readonly Color[] Tints = [Color.White, Color.Hex(0xFFF0F6), Color.White, Color.Hex(0xE6F4FF)];

    record struct Ball(Vector2 Uv, Vector2 Home, float Size, float Grown);

    readonly List<Ball> _balls = [];
    readonly Particle[] _shown = new Particle[Most];
    FaceMap _map = null!;
    CreamCoat _cream = null!;

    public static FoamBalls Add(SceneObject parent, FaceMap map, CreamCoat cream)
    {
        var foam = parent.Child("Foam");
        // In world space, because the map's indexer gives world places.
        foam.Add<Particles>(p => p.Settings = new() { World = true, Picture = "Spa/bubble", Most = Most });
        return foam.Add<FoamBalls>(balls => (balls._map, balls._cream) = (map, cream));
    }

    protected override void OnStart()
    {
        var chance = new Chance(2);
        for (var i = 0; i < Tries && _balls.Count < Most; i++)
        {
            var uv = new Vector2(chance.Next(0.13f, 0.98f), chance.Next(0.08f, 0.66f));
            // The costly comparison with all earlier balls comes last. Tries ends the search if
            // the skin is full before 230 are found.
            if (_map.Has(uv) && CreamCoat.FreeAt(uv) > 0.9f
                && !_balls.Exists(ball => Vector3.Distance(_map[ball.Uv].Place, _map[uv].Place) < Apart))
                _balls.Add(new(uv, uv, 0.011f + 0.018f * MathF.Pow(chance.Next(0f, 1f), 2), 0));
        }
    }

    protected override void OnLateFrame()
    {
        var count = 0;
        for (var i = 0; i < _balls.Count; i++)
        {
            var ball = _balls[i] = Changed(_balls[i]);
            if (ball.Grown <= 0.01f)
                continue;
            var (place, normal) = _map[ball.Uv];
            // Half grown it shows at 0.85 of its size; the peak, at about 0.86 grown, is only 1%
            // above full.
            var size = ball.Size * (ball.Grown + 0.35f * MathF.Sin(ball.Grown * MathF.PI));   // a third too large on the way
            _shown[count++] = new(place + normal * (0.006f * _cream.At(ball.Uv) + size * 0.2f), size, 0, Tints[i % Tints.Length]);
        }
        Object.Get<Particles>()!.Set(_shown.AsSpan(0, count));
    }

    Ball Changed(Ball ball)
    {
        var wet = _cream.WetAt(ball.Uv);
        // Melting from full takes about 0.9 s.
        if (wet > 0.2f && ball.Grown > 0)
            return ball with
            {
                Uv = ball.Uv - new Vector2(0, SlideSpeed * _map.Scale(ball.Uv).Y * wet * Clock.Delta * (0.6f + ball.Size * 45)),
                Grown = MathF.Max(0, ball.Grown - Clock.Delta * 1.1f),
            };
        // Asked at Home, not where the ball has slid to. It returns there only at zero, unseen,
        // and so never jumps in view.
        var wanted = _cream.IsFoam ? CreamCoat.Ramp(0.45f, 0.95f, _cream.At(ball.Home)) : 0;
        return ball with
        {
            Uv = ball.Grown <= 0 ? ball.Home : ball.Uv,
            Grown = ball.Grown + Math.Clamp(wanted - ball.Grown, -Clock.Delta * 4, Clock.Delta * 4)
        };
    }
}
