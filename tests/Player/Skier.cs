using SnowTown.FreeSki;
using SnowTown.Kit;

namespace SnowTown.Playing;

/// <summary>
/// Plays the free run with the arrow keys as somebody who sees what stands ahead: perfectly, or like a child, whose strokes come
/// late or early and sometimes not at all.
/// </summary>
/// <param name="game">With the run open; lessons are learnt on the way.</param>
/// <param name="reaction">Seconds until she answers; her jumps miss the best moment by up to half of it.</param>
/// <param name="misses">Share of obstacles that she doesn't notice.</param>
/// <param name="seed">Of her moods.</param>
public sealed class Skier(Player game, float reaction = 0, float misses = 0, int seed = 1)
{
    const float Sight = 1.5f;                    // seconds ahead
    const float JumpBefore = 4.7f, DuckBefore = 6;   // metres before the thing
    const float LessonTime = 0.6f;

    static readonly Dictionary<string, Key> Lessons = new()
    {
        ["upGuide"] = Key.Up, ["downGuide"] = Key.Down, ["leftGuide"] = Key.Left, ["rightGuide"] = Key.Right,
    };

    enum Kind
    {
        Free,
        Low,     // to jump over
        High,    // to duck under
        Wall,    // to go round
    }

    readonly record struct Hurdle(Kind Kind, float Distance, object? Thing);

    readonly Chance _mood = new(seed);
    readonly List<RayHit> _seen = [];
    object? _answered;
    (Key Key, float At)? _plan;

    static FreeSkiingGameData? Data => LumoRoot.GetInstance<FreeSkiingGameData>();

    public float Distance => Data?.MoveDistance ?? 0;

    /// <summary>Until the time is over or the last life is lost.</summary>
    public void Ski(float seconds, Action? eachStep = null)
    {
        for (var left = seconds; left > 0 && Data is { CurBloodNum: > 0 }; left -= 1 / 60f)
        {
            Look();
            if (_plan is { } plan && Clock.Now >= plan.At)
            {
                _plan = null;
                game.Press(plan.Key, 1 / 60f);
            }
            else
                game.Step();
            eachStep?.Invoke();
        }
    }

    void Look()
    {
        foreach (var (guide, key) in Lessons)
            if (SceneObject.Find(guide) != null)
            {
                game.Wait(LessonTime);
                game.Press(key);
            }
        if (_plan != null || Data?.Runner?.Get<CharacterMoveControl>() is not { CanControl: true } runner)
            return;
        var lane = (int)MathF.Round(runner.Transform.Position.X / 3);
        var hurdle = See(runner, lane);
        if (hurdle.Kind == Kind.Free || hurdle.Thing == _answered)
            return;
        _answered = hurdle.Thing;
        if (_mood.Next(0f, 1f) >= misses)
            _plan = Answer(runner, lane, hurdle);
    }

    (Key, float)? Answer(CharacterMoveControl runner, int lane, Hurdle hurdle)
    {
        var luck = _mood.Next(-reaction, reaction) / 2;
        float When(float before) => Clock.Now + MathF.Max((hurdle.Distance - before) / runner.moveSpeed + luck, reaction / 2);
        return hurdle.Kind switch
        {
            Kind.Low => (Key.Up, When(JumpBefore)),
            Kind.High => (Key.Down, When(DuckBefore)),
            _ => Beside(runner, lane) is { } way ? (way < 0 ? Key.Left : Key.Right, Clock.Now + reaction) : null,
        };
    }

    /// <summary>To the side where nothing comes for longer.</summary>
    int? Beside(CharacterMoveControl runner, int lane)
    {
        var (left, right) = (lane > -1 ? See(runner, lane - 1).Distance : 0, lane < 1 ? See(runner, lane + 1).Distance : 0);
        return left == 0 && right == 0 ? null : left > right ? -1 : 1;
    }

    Hurdle See(CharacterMoveControl runner, int lane)
    {
        var reach = MathF.Max(runner.moveSpeed, 8) * Sight;
        var (low, high) = (Nearest(runner, lane, 0.35f, reach), Nearest(runner, lane, 1.3f, reach));
        if (low.Distance < high.Distance - 1.5f)
            return low with { Kind = Kind.Low };
        if (high.Distance < low.Distance - 1.5f)
            return high with { Kind = Kind.High };
        return low.Thing == null ? low : low with { Kind = Kind.Wall };
    }

    Hurdle Nearest(CharacterMoveControl runner, int lane, float height, float reach)
    {
        Physics.RayAll(new(new(lane * 3, height, runner.Transform.Position.Z + 0.3f), Vector3.UnitZ), _seen, reach);
        foreach (var hit in _seen)
            if (hit.Collider.Object.Tag.Contains("obstruct"))
                return new(Kind.Free, hit.Distance, hit.Collider);
        return new(Kind.Free, reach, null);
    }
}
