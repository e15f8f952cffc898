/*
 * Builds the scene in which one jump is shown: the stage, an object for the jumper, the white
 * fade, a name ribbon, the home button and the manager. The jumper has only a body at first;
 * JumpVideoControl adds the role to her in Init and then calls back into Film, which sets up what
 * needs a role.
 */
using SnowTown.Kit;
using SnowTown.Kit.Buttons;
using SnowTown.Look;
using SnowTown.SkiJump.Cameras;
using SnowTown.SkiJump.Jumper;

namespace SnowTown.SkiJump.Videos;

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
        stage.Camera.Object.Add<LensOfRig>();
        var sheet = Ui.Sheet("Canvas_UI");
        var fade = Ui.Picture(sheet, "Fade", null, 1, 1).Filling();
        // Hidden and without text until an opponent is shown; for the player's own jump it stays
        // so.
        var name = Ui.Ribbon(sheet, "Name", "", Palette.Violet, 60).At(Corner.TopLeft, 260, 62);
        name.Object.ActiveSelf = false;
        control.Add<JumpVideoControl>(c =>
        {
            (c._roleObject, c._fade, c._nameText) = (jumper, fade, name);
            c._film = role => Film(stage, c, role);
        });
        Ui.HomeButton<LumoUINormalButton>(sheet, set: home => home.ButtonID = LumoUIButtonID.Common_Back);
        new SceneObject("Manager").Add<JumpVideoSceneManager>(manager => manager.BackSceneID = LumoSceneID.Map);
    }

    static void Film(JumpStage stage, JumpVideoControl control, JumpRoleBase role)
    {
        // The cameras are built around the role, so this can't happen in Build, where there is
        // none yet.
        JumpCameras.BuildReplay(control.Object, stage, role);
        control.Object.Add<TouchDown>(blow => (blow.Camera, blow.Jumpers) = (stage.Camera.Transform, [role]));
        stage.ComeAlive(control, role);
    }
}
