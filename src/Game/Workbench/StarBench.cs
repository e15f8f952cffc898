/*
 * Builds a room with a camera, an activity frame and a "Choose" button, and hands the next button
 * and the girl's place to StarBenchManager. The manager builds on the game's general scene base:
 * it stands the character in the room and, when "choose" is pressed, dispatches the signal that
 * brings a star.
 */
using SnowTown.Kit;
using SnowTown.Kit.Buttons;
using SnowTown.Look;
using SnowTown.Look.Light;
using SnowTown.Shell;
using SnowTown.Shell.Stars;

namespace SnowTown.Workbench;

/// <summary>The way to a star, to be looked at without playing for it. For developers; the game never leads here.</summary>
static class StarBench
{
    [Scene("StarBench")]
    static void Build()
    {
        var eye = new SceneObject("Main Camera") { Tag = "MainCamera" };
        eye.Transform.Position = new(0, 1.2f, 4.35f);
        eye.Transform.LookAt(new(0, 0.715f, 0.8f));
        eye.Add<Camera>(camera => camera.FieldOfView = 30);
        new SceneObject("Light").Add<Lighting>(PlaceLights.Room);
        // Null if the room's template is missing or has no child "Girl"; the manager then leaves
        // the character as the base class set her up.
        var girlsPlace = Resources.Get<ObjectTemplate>("Places/Room")?.Create().Transform.Find("Girl");

        var sheet = Ui.Sheet("Canvas_UI");
        var next = ActivityFrame.AddTo(sheet);
        Ui.Button<LumoUINormalButton>(sheet, "Choose", "Choose", Palette.Pink, set: button => button.ButtonKey = "choose")
            .At(Corner.Right, 160, 0);
        sheet.Add<StarBenchManager>(manager =>
            (manager.BackSceneID, manager.nextButton, manager.GirlsPlace) = (LumoSceneID.Map, next, girlsPlace));
    }
}

sealed class StarBenchManager : GameGenericSceneBase
{
    public Transform? GirlsPlace { get; set; }

    [Inject] public GenerateStarSingal generateStar { get; set; } = null!;

    protected override void initCharacter()
    {
        // The base runs first, because CurRole is used right after it.
        base.initCharacter();
        if (GirlsPlace == null)
            return;
        CurRole.Object.ActiveSelf = true;
        (CurRole.Transform.Position, CurRole.Transform.Rotation) = (GirlsPlace.Position, GirlsPlace.Rotation);
        CurRole.Animation.SetAnimatorController("dressup_animator");
    }

    protected override void OnButtonClickWithButtonName(LumoUINormalButton button, string? pButtonName)
    {
        base.OnButtonClickWithButtonName(button, pButtonName);
        // Has to match the ButtonKey given in Build; other names get only what the base does.
        if (pButtonName == "choose")
            generateStar.Dispatch(3, 35);
    }
}
