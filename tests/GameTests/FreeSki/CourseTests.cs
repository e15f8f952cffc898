/*
 * Checks the endless course in two ways. Most tests start a seeded game with Begin and let a Pilot
 * ski, flawless or clumsy, then look at hearts, distance or the things that lie about. The last
 * one doesn't ski: FindFaults lays out each pairing of part and layout far away from the runner,
 * and SlopeView plans a way through it. Games are disposed of before the next one starts.
 */
using SnowTown.FreeSki.Course;
using SnowTown.Kit;
using SnowTown.Playing;
using SnowTown.Playing.Skiing;

namespace GameTests.FreeSki;

/// <summary>The endless course: always a way through, fair to children, and the same with the same seed.</summary>
public sealed class CourseTests
{
    /// <summary>
    /// FarAway keeps a stretch under test clear of the course around the runner. Lane is the
    /// distance from the middle lane to those beside it.
    /// </summary>
    const float FarAway = 9000, Approach = 10, Lane = 3;
    const int MostThings = 3000;   // ten parts, and the coins of a flight; what stays behind would soon be more

    static Player Begin(int seed = 7) => Player.Start(new() { Scene = "CoverPage", Seed = seed });

    [Fact]
    public void WhoMissesNothingSkisOnForEver()
    {
        using var game = Begin();
        var pilot = new Pilot(game);
        pilot.Start();
        pilot.Ski(300);
        // Distance alone could be reached with luck and the last heart, so at least two hearts
        // must be left as well.
        Assert.True(pilot.Run is { CurBloodNum: >= 2, MoveDistance: > 4000 },
            $"{pilot.Run.CurBloodNum} hearts left after {pilot.Run.MoveDistance} m");
        Assert.InRange(SceneObject.FindAll<SceneComponent>().Count(), 0, MostThings);
    }

    /// <summary>A third of a second late, and one stroke in eight forgotten.</summary>
    [Fact]
    public void HalfOfAllChildrenGetFurtherThan500Metres()
    {
        var ways = new List<float>();
        for (var seed = 1; seed <= 7; seed++)
        {
            using var game = Begin(seed * 1_000_003);   // neighbouring seeds begin alike
            var child = new Pilot(game, late: 0.35f, misses: 12, seed);
            child.Start();
            // A child stops when the hearts are used up or just beyond the 500 metres in question;
            // skiing further would only cost time.
            while (child.Run is { CurBloodNum: > 0, MoveDistance: < 520 })
                child.Ski(1);
            ways.Add(child.Run.MoveDistance);
        }
        ways.Sort();
        // After sorting, index 3 is the middle of seven, so at least four children got further
        // than 500 metres.
        Assert.True(ways[3] > 500, $"They got {string.Join(", ", ways)} metres far");
    }

    [Fact]
    public void TheSameSeedMakesTheSameCourse()
    {
        Assert.Equal(Describe(seed: 3), Describe(seed: 3));
        // Without this check, a description that ignores the seed would pass.
        Assert.NotEqual(Describe(seed: 3), Describe(seed: 4));
    }

    static string Describe(int seed)
    {
        using var game = Begin(seed);
        var pilot = new Pilot(game);
        pilot.Start();
        pilot.Ski(25);
        // Lists the box colliders in the order they are found, so a different order counts as a
        // different course too.
        return string.Join('\n', SceneObject.FindAll<BoxCollider>()
            .Select(thing => $"{thing.Object.Name} {thing.Transform.Position}"));
    }

    /// <summary>Each stretch begins with room for any move, so that ways through single stretches join to endless ones.</summary>
    [Fact]
    public void EveryStretchHasAWayThroughFromEveryLane()
    {
        using var game = Begin();
        new Pilot(game).Start();
        // The front track layouts lie in groups of five: 0 to 4 for the village, 5 to 9 for the
        // forest, 10 to 14 for the rocks. Changing their order would test them on the wrong parts.
        // The special layouts are tried in all three landscapes.
        var course = EnvironmnetControl.Instance!;
        (ObjectTemplate[] Parts, TextFile[] Layouts)[] landscapes =
        [
            (course.ForestPartList, [.. course.ForestConfigs, .. course.FrontTrackConfigs[5..10], .. course.SpecialConfigs]),
            (course.RockyPartList, [.. course.RockyConfigs, .. course.FrontTrackConfigs[10..15], .. course.SpecialConfigs]),
            (course.VillagePartList, [.. course.VillageConfigs, .. course.FrontTrackConfigs[..5], .. course.SpecialConfigs]),
        ];
        var faults = new List<string>();
        foreach (var (parts, layouts) in landscapes)
            foreach (var part in parts)
                foreach (var layout in layouts)
                    faults.AddRange(FindFaults(part, layout));
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    /// <summary>
    /// Runs lazily, and the part is destroyed only after the last yield, so a caller has to read
    /// the result to its end, as AddRange does.
    /// </summary>
    static IEnumerable<string> FindFaults(ObjectTemplate template, TextFile layout)
    {
        var part = template.Create();
        (part.Transform.Position, part.Transform.LocalAngles) = (new(0, 0, FarAway), new(0, 180, 0));
        var control = part.Get<RacePartControl>()!;
        // Things on ground that the part keeps free are left out. The others get their place after
        // they hang below the parent, since the layout gives local positions.
        foreach (var thing in ObstacleConfigData.JsonToData(layout.Text).obstacles)
            if (!control.IsKeptFree(thing))
            {
                var placed = LumoLoad.InstantiateOrCreate(thing.obstacleName, control.obstacleParents!.Transform);
                (placed.Transform.LocalPosition, placed.Transform.LocalAngles) = (thing.pos, thing.rotate);
            }
        if (!SlopeView.IsFree(FarAway, FarAway + Approach))
            yield return $"{layout.Name} begins too early";
        // Where a bridge lies is up to chance, so a box of our own is moved to each lane in turn.
        // A part without a bridge needs just one round.
        var bridge = part.Get<BridgeRanomControl>(Search.Below)?.Object.Add<BoxCollider>();
        foreach (var side in bridge == null ? [0] : new[] { -Lane, 0, Lane })
        {
            // Height 1 around -0.5 puts the top at 0, level with the ground; length 10 around 5
            // covers 0 to 10.
            if (bridge != null)
                (bridge.Size, bridge.Center) = (new(2.7f, 1, 10), new(side, -0.5f, 5));
            var plan = SlopeView.Plan(FarAway, FarAway + EnvironmnetControl.PartLength);
            foreach (var lane in new[] { 0, 1, 2 })
                if (!plan.IsSafe(lane))
                    yield return $"No way from lane {lane} through {layout.Name} on {template.Name}, bridge at {side}";
        }
        // Destroyed at once, because the next part is put on the same spot and would otherwise be
        // planned together with this one.
        part.DestroyNow();
    }
}
