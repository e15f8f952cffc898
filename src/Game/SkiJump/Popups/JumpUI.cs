using SnowTown.Presentation;
using SnowTown.SkiJump.Guides;

namespace SnowTown.SkiJump.Popups;

/// <summary>What the screen shows while she does one thing.</summary>
public class JumpUI : GameView
{
    public bool _showOnStart = true, _destroyOnHided = true;

    /// <summary>The lesson that begins with this screen.</summary>
    public IntroId _introId;

    /// <summary>The template it was made from.</summary>
    public string Id { get; set; } = "";

    // Nothing is on these but the lesson that comes with them.

    [Template("jump/jump_ui_running")]
    static void Running(SceneObject root) => Screen(root, IntroId.SpeedUp);

    [Template("jump/jump_ui_jumping")]
    static void Jumping(SceneObject root) => Screen(root, IntroId.TakeOff);

    [Template("jump/jump_ui_flying")]
    static void Flying(SceneObject root) => Screen(root, IntroId.Balance);

    static void Screen(SceneObject root, IntroId lesson) => root.Add<JumpUI>(screen => screen._introId = lesson);

    protected override void OnStart()
    {
        base.OnStart();
        if (_showOnStart)
            Show(null);
    }

    public virtual void Show(Action? endAction) => endAction?.Invoke();

    public virtual void Hide(Action? endAction)
    {
        endAction?.Invoke();
        if (_destroyOnHided)
            Object.Destroy();
    }
}
