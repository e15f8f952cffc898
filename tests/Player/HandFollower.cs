using SnowTown.Look.Parts;
using SnowTown.Shell.Guides;
using SnowTown.SkiJump;

namespace SnowTown.Playing;

/// <summary>A child who can't read, and does only what hands show her: she taps where they press, and draws the way they go.</summary>
public sealed class HandFollower(Player game)
{
    const float Looks = 0.6f, Draws = 0.25f, Holds = 0.5f;   // seconds

    public void Play(float seconds)
    {
        for (var end = Clock.RealNow + seconds; Clock.RealNow < end && game.IsRunning;)
            Follow();
    }

    /// <summary>Fails when hands don't lead her there.</summary>
    public void PlayUntil(Func<bool> isThere, float seconds)
    {
        for (var end = Clock.RealNow + seconds; !isThere(); Follow())
            if (Clock.RealNow > end)
                throw new PlayFailure($"hands didn't lead her there within {seconds:0} s; she is in the scene '{Scenes.Current}'");
    }

    void Follow()
    {
        if (Player.IsTouchable && Seen() is { } hand)
            Follow(hand);
        else if (Player.IsTouchable && SceneObject.FindAll<QWGuideDrag>().FirstOrDefault() is { } guide)
            Touch(Interface.ToScreen(guide.Way.From), Interface.ToScreen(guide.Way.To));
        else if (SceneObject.FindAll<JumpFingerPrompt>().FirstOrDefault() is { } finger)
            Press(Aim.PointOf(finger.Object, Vector2.Zero), finger.ID == FingerPromptMode.Hold ? Holds : 0.05f);
        game.Wait(Looks);
    }

    static Hand? Seen() => SceneObject.FindAll<Hand>().FirstOrDefault(hand => IsInPicture(Aim.PointOf(hand.Object, Vector2.Zero)));

    static bool IsInPicture(Vector2 point) => point is { X: > 0, Y: > 0 } && point.X < Screen.Width && point.Y < Screen.Height;

    void Follow(Hand hand)
    {
        var (from, to) = hand.Way;
        var start = Aim.PointOf(hand.Object, Vector2.Zero);
        if (from == to)
        {
            Touch(start, start);
            return;
        }
        var middle = Aim.PointOf(hand.Transform.Parent!.Object, Vector2.Zero);
        Touch(middle + from, middle + to);
    }

    void Press(Vector2 at, float seconds)
    {
        InputSystem.Feed(InputEvent.Press(at));
        game.Wait(seconds);
        InputSystem.Feed(InputEvent.Release(at));
    }

    void Touch(Vector2 from, Vector2 to)
    {
        InputSystem.Feed(InputEvent.Press(from));
        game.Wait(0.05f);
        for (var i = 1; i <= Draws * 60 && from != to; i++)
        {
            InputSystem.Feed(InputEvent.Move(Vector2.Lerp(from, to, i / (Draws * 60))));
            game.Step();
        }
        InputSystem.Feed(InputEvent.Release(to));
        game.Wait(0.05f);
    }
}
