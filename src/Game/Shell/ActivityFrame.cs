using SnowTown.Kit.Buttons;
using SnowTown.Look;
using SnowTown.Shell.Stars;

namespace SnowTown.Shell;

/// <summary>What every activity has on its screen: the way home, the points on the way to the star, and the way on.</summary>
public static class ActivityFrame
{
    /// <summary>
    /// Above all that the sheet holds already. Returns the next button, which the scene's manager shows in the end.
    /// </summary>
    public static SceneObject AddTo(SceneObject sheet)
    {
        Ui.HomeButton<LumoUINormalButton>(sheet, set: home => home.ButtonID = LumoUIButtonID.Common_Back);
        var next = Ui.NextButton<LumoUINormalButton>(sheet, set: button => button.ButtonID = LumoUIButtonID.Common_Complete);
        Ui.Beckon(next.Object);
        StarParts.AddTo(sheet);
        return next.Object;
    }
}
