using SnowTown.Kernel.Contexts;
using SnowTown.SkiJump.Control;
using SnowTown.SkiJump.Data;
using SnowTown.SkiJump.Hills;
using SnowTown.SkiJump.Jumper;
using SnowTown.SkiJump.Results;

namespace SnowTown.Playing.Jumping;

/// <summary>
/// Jumps thousands of times by the game's own rules, without girl and picture: for whoever balances hills and wind.
/// </summary>
public static class JumpSimulator
{
    const float Step = 1 / 60f;
    const float SkisReach = 1.2f;       // metres before her feet: her tips come on the table first

    static JumpControl Control => SceneObject.FindFirst<JumpControl>()!;
    static GLDJumpConfigData Config => LumoRoot.GetInstance<GLDControl>()!.JumpUnit.ConfigData;

    /// <summary>The game has to be in the ski jump's scene.</summary>
    /// <param name="type">The hill.</param>
    /// <param name="wind">The same from start to end; null: she still learns.</param>
    /// <param name="child">Who plays.</param>
    public static GLDJumpResultData Jump(HillType type, float? wind, JumpingChild child)
    {
        var hill = Array.Find(Control._hills, hill => hill.HillType == type)!;
        var lesson = new JumpLesson();
        lesson.Begin(isActive: wind == null);
        var course = new JumpCourse(lesson);
        course.Begin(hill, Config);
        course.Start();
        course.IsSpeedingUp = true;
        var status = RoleStatus.Running;
        while (course.Position.Z + SkisReach < hill.TakingOffBegins)
            status = course.Step(status, Step);
        course.IsSpeedingUp = false;
        status = RoleStatus.PreparingTakingOff;
        for (var time = child.TapsAfter(); time > 0 && status == RoleStatus.PreparingTakingOff; time -= Step)
            status = course.Step(status, Step);
        if (status == RoleStatus.PreparingTakingOff)
            status = course.TakeOff();
        var held = false;
        while (status != RoleStatus.Landing)
        {
            course.WindPower = wind ?? lesson.WindPower;
            status = course.Step(status, Step);
            if (status == RoleStatus.Flying && (child.Holds(course.Info.FlyingTime, course.Info.BalanceAngle) || held))
                course.AdjustBalance(held = child.Holds(course.Info.FlyingTime, course.Info.BalanceAngle));
        }
        var result = JumpControl.ResultOf(type, course.Info);
        result.TotalDistance = JumpDistance.Of(result, Config);
        return result;
    }

    /// <summary>A line for each hill and habit, and for first jumps.</summary>
    public static IEnumerable<string> Table(int jumps)
    {
        var wind = Control.Wind._powerRange;
        foreach (var habit in Enum.GetValues<JumpHabit>())
        {
            yield return Line("Lesson", HillType.Small, habit, jumps, _ => null);
            foreach (var hill in Enum.GetValues<HillType>().Skip(1))
                yield return Line($"{hill}", hill, habit, jumps, chance => chance.Next(wind.From, wind.To));
        }
    }

    static string Line(string name, HillType hill, JumpHabit habit, int jumps, Func<Chance, float?> wind)
    {
        var results = Enumerable.Range(0, jumps).Select(i => Jump(hill, wind(new Chance(i)), new JumpingChild(i, habit)))
            .ToList();
        var metres = results.Where(result => result.IsValid).Select(result => result.TotalDistance).DefaultIfEmpty().ToList();
        var outcomes = Enum.GetValues<JumpResultType>()
            .Select(type => $"{type} {results.Count(r => r.ResultType == type) * 100f / jumps:0}%");
        return $"{habit,-14}{name,-8}{string.Join("  ", outcomes)}  {metres.Min():0} to {metres.Max():0} m, {metres.Average():0} on average";
    }
}
