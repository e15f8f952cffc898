using SnowTown.Kit;
using SnowTown.Kit.Buttons;
using SnowTown.Look;

namespace SnowTown.SkiJump;

/// <summary>The arena with one jumper, filmed as on television.</summary>
static class JumpVideoScene
{
    [Scene("JumpVideo")]
    static void Build()
    {
        var control = new SceneObject("JumpVideoControl");
        var stage = new JumpStage(control);
        var jumper = new SceneObject("Jumper");
        jumper.Add<Body>();
        control.Add<JumpVideoControl>(c =>
            (c._roleObject, c._film) = (jumper, role => JumpCameras.BuildReplay(control, stage.Camera.Transform, role)));
        var sheet = Ui.Sheet("Canvas_UI");
        Ui.HomeButton<LumoUINormalButton>(sheet, set: home => home.ButtonID = LumoUIButtonID.Common_Back);
        new SceneObject("Manager").Add<JumpVideoSceneManager>(manager => manager.BackSceneID = LumoSceneID.Map);
    }
}
