/*
 * Shows the loading screen without loading anything: the "More" button dispatches the scene-load
 * progress signal that a real load would, and GameLoadingManager is given the bar and the
 * snowflakes to move. Beside them are a star that is given the small snowflake as its target, and
 * a pause button set up by Pause.
 */
using SnowTown.Kit;
using SnowTown.Look;
using SnowTown.Shell.Buttons;
using SnowTown.Shell.Loading;
using SnowTown.Shell.Pausing;
using SnowTown.Shell.Stars;

namespace SnowTown.Workbench;

/// <summary>A loading screen to which each press brings some progress. For developers; the game never leads here.</summary>
static class WaitingSheet
{
    const float EachPress = 0.25f;

    [Scene("WaitingSheet")]
    static void Build()
    {
        var sheet = Ui.Sheet();
        Ui.WinterNight(sheet);
        var bar = Ui.Bar(sheet, "Bar", Palette.Pink, 500, 36).At(0, -200);
        bar.Value = 1;
        var big = Ui.Icon(sheet, "BigSnow", "snowflake", 180).At(0, 60).Object;
        var small = Ui.Icon(sheet.Child("Drift").At(0, 200), "SmallSnow", "snowflake", 50).Object;
        sheet.Add<GameLoadingManager>(screen =>
            (screen.m_ProcressBarImage, screen.m_BigSnowImage, screen.m_EffectSnowImage) = (bar.Filling, big, small));
        Ui.Icon(sheet, "Star", "star", 60).Object.Add<GameStarMoveView>(star => star.targetTrans = small.Transform);

        var progress = 0f;
        Ui.Button<GameUINormalButton>(sheet, "More", "", Palette.Leaf, "next", button =>
        {
            button.handleEvents = true;
            // The lambda keeps progress between presses: 0.25, 0.5, 0.75, 1, and from then on 1
            // again, as Min holds it there.
            button.targetEvent.Add(() => LumoSignals.SceneLoadProgress.Dispatch(progress = Math.Min(1, progress + EachPress)));
        }).Sized(160, 90).At(Corner.BottomRight, 120, 80);
        Pause(sheet);
    }

    static void Pause(SceneObject sheet)
    {
        var button = Ui.RoundButton<GamePauseButtonView>(sheet, "Pause", "pause", Palette.Sky).At(Corner.TopRight, 65, 60);
        var icons = button.Transform.Find("Face")!.Object;
        (button.m_Pause, button.m_Play) = (icons.Transform.Find("Icon")!.Object, Ui.Icon(icons, "Play", "play", 60).Object);
        // Both icons lie on the same face, so the play icon is hidden until the status changes.
        button.m_Play.ActiveSelf = false;
        // The clock is asked at each press: true is passed while time runs, false once it stands
        // still.
        button.OnClickEvent += _ => button.changeStatus(Clock.Scale > 0);
    }
}
