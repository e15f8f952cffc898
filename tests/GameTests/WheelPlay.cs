using SnowTown.Playing;
using SnowTown.Styling;

namespace GameTests;

/// <summary>How a child plays where things turn on a wheel.</summary>
static class WheelPlay
{
    /// <summary>Another kind of things, unless it is there already.</summary>
    public static void Open(this Player game, string kind)
    {
        if (!SceneObject.Find(kind)!.Get<StylingCategoryButton>()!.m_IsSelect)
            game.Tap(kind);
        game.Wait(1.8f);
    }

    /// <summary>One of the things that can be seen.</summary>
    public static void Choose(this Player game, string kind, string item)
    {
        game.Open(kind);
        game.Tap(item);
        game.Wait(2);
    }
}
