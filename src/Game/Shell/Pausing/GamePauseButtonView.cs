using SnowTown.Kit.Buttons;

namespace SnowTown.Shell.Pausing;

/// <summary>Stops time and lets it go on; shows which of the two comes next.</summary>
public sealed class GamePauseButtonView : LumoUINormalButton
{
    public SceneObject m_Pause = null!;
    public SceneObject m_Play = null!;

    public void changeStatus(bool isPause)
    {
        m_Play.ActiveSelf = isPause;
        m_Pause.ActiveSelf = !isPause;
        Clock.Scale = isPause ? 0 : 1;
    }
}
