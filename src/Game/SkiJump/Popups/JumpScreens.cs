/*
 * Holds the build methods of four jump screens: each puts a JumpUI on its root, three by way of
 * Screen with the lesson that begins there, while Preparing leaves _introId at its default.
 */
namespace SnowTown.SkiJump;

/// <summary>The plain screens: they only say which lesson begins with them.</summary>
static class JumpScreens
{
    [Template("jump/jump_ui_preparing")]
    static void Preparing(SceneObject root) => root.Add<JumpUI>();

    [Template("jump/jump_ui_running")]
    static void Running(SceneObject root) => Screen(root, IntroId.SpeedUp);

    [Template("jump/jump_ui_jumping")]
    static void Jumping(SceneObject root) => Screen(root, IntroId.TakeOff);

    [Template("jump/jump_ui_flying")]
    static void Flying(SceneObject root) => Screen(root, IntroId.Balance);

    static void Screen(SceneObject root, IntroId lesson) => root.Add<JumpUI>(screen => screen._introId = lesson);
}
