using SnowTown.FreeSki;
using SnowTown.FreeSki.Runner;
using SnowTown.Kernel.Contexts;
using SnowTown.Records;

namespace SnowTown.Playing.Skiing;

/// <summary>Skis the real run by the real keys.</summary>
/// <param name="game">At the cover page, or in the run.</param>
/// <param name="late">Seconds from the wish to the stroke. She is used to being slow, but not to how much that varies.</param>
/// <param name="misses">Of a hundred strokes.</param>
public sealed class Pilot(Player game, float late = 0, int misses = 0, int seed = 1)
{
    const float Usual = 15, Sight = 60, Unsteady = 0.5f;
    const float LessonTime = 0.6f, Patience = 60;   // seconds

    static readonly Dictionary<Stroke, Key> Keys = new()
    {
        [Stroke.Left] = Key.Left, [Stroke.Right] = Key.Right, [Stroke.Jump] = Key.Up, [Stroke.Duck] = Key.Down,
    };

    static readonly Dictionary<string, Key> Lessons = new()
    {
        ["leftGuide"] = Key.Left, ["rightGuide"] = Key.Right, ["upGuide"] = Key.Up, ["downGuide"] = Key.Down,
    };

    readonly Chance _chance = new(seed);

    public FreeSkiingGameData Run => LumoRoot.GetInstance<FreeSkiingGameData>() ?? throw Elsewhere;
    public Vector3 Place => Run.Runner!.Transform.Position;
    CharacterMoveControl Runner => Run.Runner?.Get<CharacterMoveControl>() ?? throw Elsewhere;
    static PlayFailure Elsewhere => new("she isn't on the slope");

    /// <summary>From the cover page to the first metre, past the lessons.</summary>
    public void Start()
    {
        var record = LumoRoot.GetInstance<GameRecordStateModel>()!;
        (record.FlowStep, record.ShowCompleteTimes, record.currentStar) = (FirstStep.Over, 1, 3);
        record.SetData("track_guide_over", 1);
        game.Enter("FreeStyleSkiing");
        game.Until("scene FreeStypeSkiing", 20);
        game.Tap("400,300");
        game.Until(() => Run.Runner != null && Runner.CanControl, 10);
    }

    /// <summary>Game seconds, or until her last heart is lost. Lessons are learnt on the way.</summary>
    public void Ski(float seconds)
    {
        var (end, lastMoment) = (Clock.Now + seconds, Clock.RealNow + seconds + Patience);
        while (Clock.Now < end && Run.CurBloodNum > 0)
        {
            if (Clock.RealNow > lastMoment)
                throw new PlayFailure("the run is paused, and nobody plays on");
            foreach (var (guide, key) in Lessons)
                if (SceneObject.Find(guide) != null)
                {
                    game.Wait(LessonTime);
                    game.Press(key);
                }
            Ski();
        }
    }

    /// <summary>A twentieth of a second, with a stroke if one is due.</summary>
    public void Ski()
    {
        if (!Runner.CanControl)
        {
            game.Wait(0.05f);
            return;
        }
        var pace = MathF.Max(Runner.moveSpeed, 8) / Usual;
        var place = Place + Vector3.UnitZ * Runner.moveSpeed * late;
        var stroke = SlopeView.Plan(place.Z, place.Z + Sight * pace, pace, hurries: true).Next(SlopeView.LaneAt(place.X));
        if (stroke == Stroke.None || (Runner.IsJumping && stroke is (Stroke.Jump or Stroke.Duck))
            || _chance.Next(0, 100) < misses)
        {
            game.Wait(0.05f);
            return;
        }
        if (late > 0)
            game.Wait(_chance.Next(late * (1 - Unsteady), late * (1 + Unsteady)));
        game.Press(Keys[stroke], 0.02f);
        if (stroke is Stroke.Left or Stroke.Right)
            game.Wait(0.35f);
    }
}
