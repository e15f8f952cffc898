/*
 * Plays one finger on the running game. Every press, move and release goes through Feed, which
 * hands over one input event and steps the game once, so no two events share a step. `_at` keeps
 * the last place, from which Move and Release go on, so a Press comes first.
 */
using SnowTown.Playing;

namespace GameTests.Kit.Hands;

/// <summary>A finger that may stop on its way.</summary>
sealed class Finger(Player game, int number = 0)
{
    Vector2 _at;

    /// <summary>On the middle of a widget.</summary>
    public Finger Press(string name)
    {
        var thing = SceneObject.Find(name)!;
        var place = thing.Transform.ToWorld(new(thing.Area.Rect.Center, 0)) * 76.8f;
        return Press(new Vector2(place.X, place.Y) + new Vector2(Screen.Width, Screen.Height) / 2);
    }

    public Finger Press(Vector2 at) => Feed(InputEvent.Press(_at = at, number));

    public Finger Move(float x, float y, int steps = 10)
    {
        var from = _at;
        // Measured from the start, not added up: Move(150, 0, 5) passes 30, 60, 90, 120 and 150.
        for (var i = 1; i <= steps; i++)
            Feed(InputEvent.Move(_at = from + new Vector2(x, y) * i / steps, number));
        return this;
    }

    public Finger Release() => Feed(InputEvent.Release(_at, number));

    Finger Feed(InputEvent e)
    {
        InputSystem.Feed(e);
        game.Step();
        return this;
    }
}
