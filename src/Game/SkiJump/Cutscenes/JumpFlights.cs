using SnowTown.Kit;
using SnowTown.Look;
using SnowTown.SkiJump.Cameras;
using SnowTown.SkiJump.Hills;

namespace SnowTown.SkiJump.Cutscenes;

/// <summary>
/// The authored flights: two over the arena, and one on each hill that begins at her face and shows where she will fly.
/// </summary>
static class JumpFlights
{
    const float FadeIn = 0.5f;   // when the screen is covered, the next flight begins at once

    static readonly (CameraPoint From, CameraPoint To, FlightKey[] Keys)[] Arena =
    [
        (CameraPoint.Intro0Start, CameraPoint.Intro0End,
        [
            new(0, new(-78, 141, -16), new(-62, 118, 20), 56), new(1.5f, new(-60, 129, 26), new(-44, 76, 100), 58),
            new(3.8f, new(-26, 30, 172), new(2, 2, 226), 56),
        ]),
        (CameraPoint.Intro1Start, CameraPoint.Intro1End,
        [
            new(0, new(7, 3.2f, 236), new(-4, 7, 200), 54), new(1.1f, new(3, 11, 202), new(0, 38, 130), 54),
            new(2.2f, new(-1, 64, 118), new(0, 84, 46), 52), new(3.1f, new(-6, 92, 80), new(0, 91, 28), 50),
            new(4.2f, new(-9, 99, 62), new(0, 95, 22), 48),
        ]),
    ];

    public static CutsceneFromToPoint[] Intros => [.. Arena.Select(flight => new CutsceneFromToPoint(flight.From, flight.To))];

    public static CutsceneFromToPoint On(HillType hill) => hill switch
    {
        HillType.Middle => new(CameraPoint.HillNormalStart, CameraPoint.HillNormalEnd),
        HillType.Large => new(CameraPoint.HillLargeStart, CameraPoint.HillLargeEnd),
        _ => new(CameraPoint.HillSmallStart, CameraPoint.HillSmallEnd),
    };

    /// <summary>The white mask lies below all that is added to the sheet later.</summary>
    public static CutsceneControl Build(SceneObject parent, SceneObject sheet, Camera camera, IEnumerable<JumpHill> hills)
    {
        var mask = Ui.Picture(sheet, "Fade", null, 1, 1).Filling(-4, -4, -4, -4);
        (mask.Color, mask.Enabled) = (Color.Clear, false);
        LumoLoad.GetOrAddComponent<LensOfRig>(camera);
        var flights = Arena.Select(flight => Add(parent, new(flight.From, flight.To), flight.Keys))
            .Concat(hills.Select(hill => Add(parent, On(hill.HillType), FromHerFace(hill)))).ToArray();
        return parent.Add<CutsceneControl>(control =>
        {
            (control._targetCamera, control._tweenCutscenes) = (camera, flights);
            control._fadeTransitions = [new() { _id = "white", _fadeMask = mask }];
        });
    }

    static TweenCutscene Add(SceneObject parent, CutsceneFromToPoint points, FlightKey[] keys)
    {
        var rig = parent.Child($"{points.From}");
        var place = rig.Child("Turner").Child("Tilter").Child("Place").Add<RigLens>();
        rig.Add<CameraFlight>(flight => (flight.Place, flight.Keys) = (place, keys));
        return new()
        {
            _id = rig.Name, _fromToPoint = points, _tweenRootGo = rig, _targetTrans = place.Transform,
            _exitTime = FadeIn
        };
    }

    /// <summary>
    /// From below into her face; then away from her, down the track and over the edge, until the whole hill is seen.
    /// </summary>
    static FlightKey[] FromHerFace(JumpHill hill)
    {
        var (shape, start) = (hill.HillType.Shape(), hill.StartPoint.Position);
        var table = hill.Transform.Position;
        Vector3 Above(float z, float x, float height) => new(table.X + x, table.Y + shape.HeightAt(z) + height, z);
        var (edge, foot) = (shape.TableEndZ, shape.RunOut[0].X);
        return
        [
            new(0, start + new Vector3(-1.3f, -0.75f, 3.3f), start + new Vector3(0, 1.25f, 0), 44),
            new(1.2f, start + new Vector3(-1.05f, -0.2f, 2.95f), start + new Vector3(0, 1.25f, 0), 39),
            new(2.3f, start + new Vector3(-0.8f, 0.2f, 2.7f), start + new Vector3(0, 1.25f, 0), 36),
            new(3.3f, Above(start.Z + 13, -0.5f, 2.4f), start + new Vector3(0, 1, 0), 42),
            new(4.1f, Above(edge, 0, 3.4f), start + new Vector3(0, 0.5f, 2), 48),
            new(5.3f, Away((edge + foot) / 2 - edge, 3), Above(edge - 8, 0, 0), 50),
            new(6.8f, Away(foot + 46 - edge, 9), Above(edge + (foot - edge) * 0.3f, 0, 6), 50),
        ];

        // Just so high that the tower still looks over the edge.
        Vector3 Away(float fromEdge, float x) =>
            table + new Vector3(x, MathF.Max(-0.3f * fromEdge, 8 - table.Y), edge + fromEdge);
    }
}
