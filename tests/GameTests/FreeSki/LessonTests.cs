using SnowTown.Playing;

namespace GameTests.FreeSki;

public class LessonTests
{
    /// <summary>Beside another window, too: what the lessons show lies in the picture.</summary>
    [Fact]
    public void HandsLeadThroughTheFirstRunOnHalfAScreen()
    {
        using var game = Player.Start(new() { HasStories = true, Width = 640 });
        game.Begin();
        new HandFollower(game).PlayUntil(() => game.Scene == "Map", 200);
    }
}
