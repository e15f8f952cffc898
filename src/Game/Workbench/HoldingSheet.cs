/*
 * Creates one girl for each way to grip, plays the matching hold clip on her and shows her hand
 * enlarged in a picture fed by a camera of its own. The grip's number ties everything together: it
 * picks the role, the place in the row, the thing and the place in the list of girls. Giving
 * things clears both hands of each girl before it fills one, so it can be repeated at will.
 * Framing hides the enlarged hands and moves the main camera to the middle girl.
 */
using SnowTown.Characters.Motion;
using SnowTown.Characters.Roles;
using SnowTown.Kit.Effects;
using SnowTown.Look;
using SnowTown.Look.Light;
using SnowTown.Presentation;
using SnowTown.Records;

namespace SnowTown.Workbench;

/// <summary>
/// How hands hold things, with the hand large above each girl; the buttons give the things into the other hand, or frame the girl
/// in the middle. For developers; the game never leads here.
/// </summary>
sealed class HoldingSheet : GameView
{
    const float Apart = 0.72f, CloseUp = 250;

    /// <summary>
    /// Indexed by the number of the grip, so the order must follow that enum, and a new grip needs
    /// a thing here.
    /// </summary>
    static readonly string[] Things = ["Brush", "Cup", "Phone", "Flag", "Spoon"];

    /// <summary>
    /// Filled in the order of the grips, so that a girl's index is her grip; Give casts it back and
    /// would hand out wrong things if the order changed.
    /// </summary>
    readonly List<LumoRoleEntity> _girls = [];
    SceneObject _hands = null!;

    [Inject] public LumoRoleControl roleControl { get; set; } = null!;
    [Inject] public GameGlobalData gameGlobalData { get; set; } = null!;

    [Scene("HoldingSheet")]
    static void Build()
    {
        new SceneObject("Light").Add<Lighting>(PlaceLights.Room);
        new SceneObject("Main Camera") { Tag = "MainCamera" }
            .Add<Camera>(camera => (camera.FieldOfView, camera.Background) = (20, Color.Hex(0xE9E2F4)));
        new SceneObject("Girls").Add<HoldingSheet>();
    }

    protected override void OnStart()
    {
        base.OnStart();
        var sheet = Ui.Sheet();
        _hands = Ui.Layer(sheet, "Hands");
        foreach (var grip in Enum.GetValues<Grip>())
        {
            // The remainder starts the roles again after four: grip 4 gets role 0, the same as
            // grip 0.
            var girl = roleControl.CreateTempRole(gameGlobalData.GetRoleConfigID((GameRoleID)((int)grip % 4)), $"{grip}",
                Transform)!;
            girl.Transform.LocalPosition = new((2 - (int)grip) * Apart, 0, 0);
            girl.Animation.animator.Graph = AnimatorControllers.Make("clip/", [$"hold_{grip.ToString().ToLowerInvariant()}"]);
            _girls.Add(girl);
            LookClosely(_hands, girl, grip);
        }
        // Comes after the loop, since it gives a thing to those girls who are already in the list.
        Give(InHand.Right);
        Camera.Main!.Transform.Position = new(0, 0.95f, 6.6f);
        Camera.Main.Transform.LookAt(new(0, 0.95f, 0));
        Button(sheet, "Left hand", 120, () => Give(InHand.Left));
        Button(sheet, "Right hand", 280, () => Give(InHand.Right));
        foreach (var framing in Enum.GetValues<Framing>())
            Button(sheet, $"{framing}", 440 + 160 * (int)framing, () => Show(framing));
    }

    void Show(Framing framing)
    {
        _hands.ActiveSelf = false;
        Viewpoint.Of(Camera.Main!, _girls[2], framing, Taken.ByBar).Show(Camera.Main!, 0.8f);
    }

    void Give(InHand hand)
    {
        foreach (var girl in _girls)
        {
            // Either hand may hold the thing from the last call, so both are emptied. What comes
            // back is destroyed, or things would pile up with each click; an empty hand gives null
            // and is skipped.
            girl.LetGo(InHand.Right)?.Destroy();
            girl.LetGo(InHand.Left)?.Destroy();
            var grip = (Grip)_girls.IndexOf(girl);
            var thing = Resources.Get<ObjectTemplate>($"Props/{Things[(int)grip]}")!.Create();
            // Only a thing with a child named "Cloth" gets the swaying; for the others the search
            // gives null and nothing is added.
            thing.Transform.Find("Cloth")?.Object.Add<Swaying>(flag => (flag.Axis, flag.Degrees) = (Vector3.UnitY, 12));
            girl.Hold(grip, thing, hand);
        }
    }

    static void Button(SceneObject sheet, string name, float x, Action clicked) =>
        Ui.Button(sheet, $"Show {name}", name, Palette.Violet).Sized(150, 50).At(Corner.BottomLeft, x, 40).Clicked += clicked;

    /// <summary>An eye that stays before her hand.</summary>
    static void LookClosely(SceneObject sheet, LumoRoleEntity girl, Grip grip)
    {
        // The sign is the reverse of the girl's own offset, because world x grows to the left in
        // this camera's picture: grip 0 stands at x = 1.44 and has its picture at -520.
        var picture = sheet.Child($"{grip} close").Sized(CloseUp, CloseUp).At(((int)grip - 2) * (CloseUp + 10), 250)
            .Add<LivePicture>();
        var eye = new SceneObject("Eye", girl.Transform).Add<Camera>(camera =>
        {
            (camera.FieldOfView, camera.Background) = (6, Color.Hex(0xF8F4FC));
            // Two pixels for each unit of the picture's size, so 500 by 500. It is set while the
            // camera is added, and the picture takes it over below.
            camera.Target = new RenderTexture((int)CloseUp * 2, (int)CloseUp * 2, 4);
        });
        eye.Object.Add<HandWatcher>(watcher => watcher.Hand = girl.Animation.animator.Transform.Find("Bip001 R Finger2")!);
        picture.Texture = eye.Target;
    }

    sealed class HandWatcher : SceneComponent
    {
        public Transform Hand { get; set; } = null!;

        protected override void OnLateFrame()
        {
            // The offset is about 1.63 long, and with a field of view of 6 degrees the eye sees
            // roughly 0.17 units across, just the hand. It is set anew each frame because the clip
            // moves the hand.
            Transform.Position = Hand.Position + new Vector3(0.25f, 0.2f, 1.6f);
            Transform.LookAt(Hand.Position);
        }
    }
}
