using SnowTown.Look.Parts;
using SnowTown.Shell.Guides;
using SnowTown.SkiJump;

namespace SnowTown.Playing;

/// <summary>A child who can't read, and does only what hands show her: she taps where they press, and draws the way they go.</summary>
public sealed class HandFollower(Player game)
{
    const float Looks = 0.6f, Draws = 0.25f;   // seconds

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
            Touch(guide.RestSeconds, [.. guide.Further.Prepend(guide.Way.To).Prepend(guide.Way.From).Select(Interface.ToScreen)]);
        else if (SceneObject.FindAll<JumpFingerPrompt>().FirstOrDefault() is { } finger)
            Touch(0, Aim.PointOf(finger.Object, Vector2.Zero));
        game.Wait(Looks);
    }

    static Hand? Seen() => SceneObject.FindAll<Hand>().FirstOrDefault(hand => IsInPicture(Aim.PointOf(hand.Object, Vector2.Zero)));

    static bool IsInPicture(Vector2 point) => point is { X: > 0, Y: > 0 } && point.X < Screen.Width && point.Y < Screen.Height;

    void Follow(Hand hand)
    {
        if (hand.Way.Count == 1)
        {
            Touch(0.05f, Aim.PointOf(hand.Object, Vector2.Zero));
            return;
        }
        var middle = Aim.PointOf(hand.Transform.Parent!.Object, Vector2.Zero);
        Touch(0.05f, [.. hand.Way.Select(place => middle + place)]);
    }

    void Touch(float stays, params Vector2[] way)
    {
        InputSystem.Feed(InputEvent.Press(way[0]));
        game.Wait(0.05f);
        foreach (var (from, to) in way.Zip(way.Skip(1)))
            for (var i = 1; i <= Draws * 60; i++)
            {
                InputSystem.Feed(InputEvent.Move(Vector2.Lerp(from, to, i / (Draws * 60))));
                game.Step();
            }
        game.Wait(stays);
        InputSystem.Feed(InputEvent.Release(way[^1]));
        game.Wait(0.05f);
    }
}
