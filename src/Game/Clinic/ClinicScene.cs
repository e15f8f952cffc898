using SnowTown.Characters.Roles;
using SnowTown.Clinic.Bones;
using SnowTown.Clinic.Tools;
using SnowTown.Kit;
using SnowTown.Kit.Cameras;
using SnowTown.Kit.Sounds;
using SnowTown.Kit.Tweens;
using SnowTown.Look;
using SnowTown.Look.Light;
using SnowTown.Presentation.Widgets;
using SnowTown.Shell;
using SnowTown.Shell.Stars;
using SnowTown.Stories.Guides;

namespace SnowTown.Clinic;

/// <summary>How the patient is seen.</summary>
static class ClinicView
{
    const float LeftEnd = -258, RightEnd = 340;   // of her and her bear from near, screen units from the middle
    const float Smallest = 0.75f;

    static readonly CameraView FromNear = new(new(-0.14f, 0.85f, 2.5f), new(-0.14f, 0.665f, 0), 23);

    /// <summary>
    /// The face of the bear, who worries. In a wider window he moves aside, so that half of the girl doesn't look in at the edge.
    /// </summary>
    public static CameraView Bear =>
        new(new(-0.22f, 0.74f, 0.85f), new(-0.36f - 0.085f * Screen.Width / Screen.Height, 0.69f, 0.08f), 23);

    /// <summary>
    /// She and her bear, beside the tools. They step back and aside where a narrow window has no room for them.
    /// </summary>
    public static CameraView Both
    {
        get
        {
            var (size, aside) = BesideTools;
            var back = FromNear.Eye - FromNear.Target;
            var unit = 2 * back.Length() / size * MathF.Tan(float.DegreesToRadians(FromNear.Opening / 2)) / Screen.Height;
            var target = FromNear.Target + new Vector3(aside * unit, 0, 0);
            return new(target + back / size, target, FromNear.Opening);
        }
    }

    /// <summary>Room to jump.</summary>
    public static readonly CameraView Leap = new(new(-0.14f, 0.90f, 3.75f), new(-0.14f, 0.76f, 0.4f), 25.5f);

    static (float Size, float Aside) BesideTools
    {
        get
        {
            var (room, middle) = (ToolColumn.Room, Screen.Width / 2);
            var size = Math.Clamp(room / (RightEnd - LeftEnd), Smallest, 1);
            return (size, MathF.Max(-middle - size * LeftEnd, MathF.Min(0, room - middle - size * RightEnd)));
        }
    }

    /// <summary>Where a place of her is seen that lies there from near. Both count from the middle.</summary>
    public static Vector3 SeenAt(Vector3 fromNear)
    {
        var (size, aside) = BesideTools;
        return fromNear * size + new Vector3(aside, 0, 0);
    }
}

/// <summary>A bed by the window, eight tools at the right, and a bear who came along.</summary>
static class ClinicScene
{
    const float TurnedBy = -4;
    const float BarFits = 890;   // screen units: between the way home and the tools

    [Scene("Clinic")]
    static void Build()
    {
        Resources.Get<ObjectTemplate>("Places/Clinic")!.Create();
        new SceneObject("Light").Add<Lighting>(PlaceLights.Clinic);
        PlaceAir.OfRoom();
        CableMove.AddBoth();
        var eye = GlidingCamera.Add(ClinicView.Bear);
        var bear = ClinicBear.Add();
        var inside = InsideView.Add(eye.Object.Get<Camera>()!);

        // She gets a place of her own beside the chair; all of it stands so that she sits on the bed's edge.
        var seat = new SceneObject("Seat");
        seat.Transform.LocalAngles = new(0, TurnedBy, 0);
        seat.Transform.Position = -seat.Transform.ToWorld(ClinicSceneManager.Place);

        var sheet = Ui.Sheet("Canvas_UI");
        ClinicSpots.Add(sheet);
        var (cracks, breaks) = ClinicSpots.AddBreaks(sheet);
        var monitor = ClinicToolList.AddMonitor(sheet);
        var hand = Ui.Layer(sheet, "Hand");
        var column = ClinicToolList.Add(sheet, hand.Transform, monitor, inside);
        hand.Transform.SiblingIndex = column.Transform.SiblingIndex;
        var next = ActivityFrame.AddTo(sheet);
        sheet.Get<GoldScoreBarView>(Search.Below)!.Object.Get<NarrowFit>()!.Needed = BarFits;
        monitor.Transform.SiblingIndex = sheet.Transform.Children.Count - 1;   // coins lie behind it
        var panels = new[] { ("Forearm", BonePuzzle.Forearm()), ("HandBones", BonePuzzle.Hand()), ("Knee", BonePuzzle.Knee()) }
            .Select(bone => BonePanels.Add(sheet, bone.Item1, bone.Item2)).ToArray();
        var frame = column.Transform.Find("Perspective")!.Find("Held")!.Object;
        frame.Add<StethoscopeDragControl>(xray =>
            (xray.fractures, xray.colliders, xray.popups, xray.tweenScale, xray.Inside) =
                (cracks, breaks, panels, frame.Get<LumoTweenScale>()!, inside));
        var guide = QWGuideManager.Create(sheet.Transform);
        var manager = new SceneObject("SceneManager").Add<ClinicSceneManager>(scene =>
        {
            (scene.BackSceneID, scene.nextSceneId, scene.nextButton) = (LumoSceneID.Map, LumoSceneID.CoverShoot, next);
            (scene.chairObj, scene.itemPanel, scene.Eye, scene.Bear, scene.Inside) =
                (seat.Child("Chair"), column, eye, bear, inside);
            (scene.m_IceBag, scene.m_TakeMedicine) =
                (Resources.Get<ObjectTemplate>("Clinic/IceBagOnHead")!, Resources.Get<ObjectTemplate>("Clinic/TakeMedicine")!);
            (scene.m_IceBagParticle, scene.heartPar) =
                (ClinicEffects.AddMist(seat.Transform), ClinicEffects.AddHearts(seat.Transform));
        });
        manager.Object.Add<Ticklish>(ticklish => ticklish.Patient = () => manager.clinicModel);
        sheet.Child("Hint").Add<CarryHint>(hint => (hint.Guide, hint.Way) = (guide, manager.WayOfNextTool));
    }
}
