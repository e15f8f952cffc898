using SnowTown.Look.Parts;
using SnowTown.SkiJump.Guides;
using SnowTown.Stories.Guides;

namespace SnowTown.Playing;

/// <summary>
/// A child who can't read, and does only what hands show her: she taps where they press, and draws the way they go.
/// </summary>
public sealed class HandFollower(Player game)
{
    const float Looks = 0.6f, Glance = 0.1f, Watches = 8;   // seconds
    const int Steps = 15;   // from one place to the next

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
            Touch(guide.RestSeconds, Array.ConvertAll(guide.Way, Interface.ToScreen));
        else if (SceneObject.FindAll<JumpFingerPrompt>().FirstOrDefault() is { } finger)
            Touch(0, Aim.PointOf(finger.Object, Vector2.Zero));
        game.Wait(Looks);
    }

    /// <summary>One in a popup rather than one below it.</summary>
    static Hand? Seen() => SceneObject.FindAll<Hand>().OrderByDescending(hand => Invitation.IsInPopup(hand.Object))
        .FirstOrDefault(hand => IsInPicture(Aim.PointOf(hand.Object, Vector2.Zero)));

    static bool IsInPicture(Vector2 point) => point is { X: > 0, Y: > 0 } && point.X < Screen.Width && point.Y < Screen.Height;

    void Follow(Hand hand)
    {
        var middle = Aim.PointOf(hand.Transform.Parent!.Object, Vector2.Zero);
        if (hand.Way.Count > 1)
            Touch(0.05f, [.. hand.Way.Select(place => middle + place)]);
        else
            Draw(0.05f, Watch(hand));
    }

    /// <summary>
    /// Some hands are carried along by others: their way is seen only while they move, from where one appears to where it goes.
    /// </summary>
    List<Vector2> Watch(Hand hand)
    {
        List<List<Vector2>> ways = [[Aim.PointOf(hand.Object, Vector2.Zero)]];
        var (since, first, moves) = (Clock.RealNow, hand.Transform.LocalPosition, false);
        for (; hand.Exists() && Clock.RealNow < since + (moves ? Watches : Glance); game.Step())
            if (hand.Object.Active)
            {
                ways[^1].Add(Aim.PointOf(hand.Object, Vector2.Zero));
                moves |= hand.Transform.LocalPosition != first;
            }
            else if (ways[^1].Count > 0 && ways.Count == 2)   // the first may have begun before she looked
                break;
            else if (ways[^1].Count > 0)
                ways.Add([]);
        return moves ? ways.MaxBy(way => way.Count)! : [ways[0][^1]];
    }

    void Touch(float stays, params Vector2[] way) =>
        Draw(stays, [way[0], .. way.Zip(way.Skip(1))
            .SelectMany(part => Enumerable.Range(1, Steps)
            .Select(i => Vector2.Lerp(part.First, part.Second, i / (float)Steps)))]);

    /// <summary>From place to place in one step each.</summary>
    void Draw(float stays, List<Vector2> way)
    {
        InputSystem.Feed(InputEvent.Press(way[0]));
        game.Wait(0.05f);
        foreach (var place in way.Skip(1))
        {
            InputSystem.Feed(InputEvent.Move(place));
            game.Step();
        }
        game.Wait(stays);
        InputSystem.Feed(InputEvent.Release(way[^1]));
        game.Wait(0.05f);
    }
}
