/*
 * Builds the course object with its start, backdrop, light and EnvironmnetControl, and makes the
 * part templates and layout lists from which that control grows the rest. The root is turned by
 * 180 degrees, so the run goes to local -z; layout places are turned back, so that layouts can
 * count their metres upwards. Each part template builds its model, its ground or crevasse, and a
 * RacePartControl that knows where its things belong.
 */
namespace SnowTown.FreeSki.Course;

/// <summary>The whole course as it is before the run; the landscapes with their parts and layouts.</summary>
static class CourseScene
{
    const float StartFrom = -40, FirstLayoutAt = 98;

    /// <summary>Rocky parts with a crevasse over all lanes, counted from 0.</summary>
    static readonly int[] Broken = [1, 3];

    /// <summary>The landscapes run to local -z, and the runner to +z.</summary>
    static readonly Vector3 TurnedBack = new(0, 180, 0);

    [Template("FreeSki/Course")]
    static void Build(SceneObject root)
    {
        root.Transform.LocalAngles = TurnedBack;
        var start = root.Child("Start");
        BuildStart(start);
        CourseModels.Add(root, "Backdrop").Add<Backdrop>();
        var coins = root.Child("Coins");
        // Turned twice by 180 degrees, the coins' holder has the world's directions again, and
        // coins of a flight can be placed by their depth in the world.
        coins.Transform.LocalAngles = TurnedBack;
        root.Add<CourseLight>();
        // The lists must be filled before the control's OnWake, which parses the layouts.
        root.Add<EnvironmnetControl>(course =>
        {
            course.coinParent = coins;
            course.needClearObjects = [start];
            course.ForestPartList = Parts(TrackType.Forest, 3);
            // Keep at least 5: GetPartList takes the first five for early parts and would throw on
            // a shorter list.
            course.RockyPartList = Parts(TrackType.Rocky, 5);
            course.VillagePartList = Parts(TrackType.Village, 3);
            course.FrontTrackConfigs = Layouts("Front");
            course.ForestConfigs = Layouts("Forest");
            course.RockyConfigs = Layouts("Rocky");
            course.VillageConfigs = Layouts("Village");
            course.SpecialConfigs = Layouts("Special");
            course.CoinConfigs = Layouts("Coins");
        });
    }

    static void BuildStart(SceneObject start)
    {
        CourseModels.Add(start, "Start");
        // From -40 to 200 the ground is 240 metres long with its centre at local z -80, so it also
        // reaches behind the runner.
        AddGround(start, StartFrom, EnvironmnetControl.FirstPartAt);
        start.Add<FirstTrackControl>(part =>
        {
            part.trackType = TrackType.Forest;
            // Metre 0 of these layouts is metre 98 of the run; the opening and the lessons count
            // from 0.
            part.obstacleParents = AddLayoutPlace(start, FirstLayoutAt);
            part.guideConfig = [Resources.Get<TextFile>("Layouts/Lessons")!];
            (part.Opening, part.OpeningParent) = (Resources.Get<TextFile>("Layouts/Opening")!, AddLayoutPlace(start, 0));
        });
    }

    static ObjectTemplate[] Parts(TrackType type, int count)
    {
        var parts = new ObjectTemplate[count];
        for (var i = 0; i < count; i++)
        {
            // The builder runs later and needs its own copy: a captured i would have reached count
            // by then.
            var index = i;
            parts[i] = new ObjectTemplate(root => BuildPart(root, type, index)) { Name = $"{type}{i + 1}" };
        }
        return parts;
    }

    static void BuildPart(SceneObject root, TrackType type, int index)
    {
        // The template's name is also the model's name, as in Forest1, so the two must stay alike.
        CourseModels.Add(root, root.Name);
        var isBroken = type == TrackType.Rocky && Array.IndexOf(Broken, index) >= 0;
        var things = AddLayoutPlace(root, 0);
        if (isBroken)
            Crevasse.Build(root, things);
        else
            AddGround(root, 0, EnvironmnetControl.PartLength);
        root.Add<RacePartControl>(part =>
        {
            (part.trackType, part.index, part.obstacleParents) = (type, index, things);
            part.KeptFree = isBroken ? Crevasse.KeptFree : default;
        });
    }

    static SceneObject AddLayoutPlace(SceneObject part, float at)
    {
        var place = part.Child("Things");
        (place.Transform.LocalPosition, place.Transform.LocalAngles) = (new(0, 0, -at), TurnedBack);
        return place;
    }

    /// <summary>Metres along the run.</summary>
    public static void AddGround(SceneObject part, float from, float to) =>
        part.Add<BoxCollider>(ground => (ground.Size, ground.Center) = (new(20, 1, to - from), new(0, -0.5f, -(from + to) / 2)));

    /// <summary>All that the content has below this name.</summary>
    static TextFile[] Layouts(string name)
    {
        var layouts = new List<TextFile>();
        // Numbers begin at 1 and the first one missing ends the search, so a gap hides all layouts
        // after it. Layout 1 gets index 0.
        while (Resources.Get<TextFile>($"Layouts/{name}/{layouts.Count + 1}") is { } layout)
            layouts.Add(layout);
        return [.. layouts];
    }
}

/// <summary>Mountains that she never reaches.</summary>
public sealed class Backdrop : SceneComponent
{
    protected override void OnLateFrame()
    {
        // Only z follows the camera, so the mountains keep their height and side and stay equally
        // far away.
        if (Camera.Main is { } eye)
            Transform.Position = Transform.Position with { Z = eye.Transform.Position.Z };
    }
}
