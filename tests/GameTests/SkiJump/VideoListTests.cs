/*
 * Tests the list of kept jumps that opens from the town. OpenList adds finished games without
 * playing them, brings the story to its end and scrolls the map to the button, which leaves the
 * popup open for the test. One test goes off to a video and back, the other deletes a jump and
 * ends the game at once to see what was stored.
 */
using SnowTown.Kernel.Contexts;
using SnowTown.Playing;
using SnowTown.Records;
using SnowTown.SkiJump.Data;
using SnowTown.SkiJump.Results;

namespace GameTests.SkiJump;

/// <summary>The kept jumps behind the map's button.</summary>
public sealed class VideoListTests : IDisposable
{
    readonly Player _game = Player.Start(new() { Scene = "CoverPage", IsDeveloper = true });

    public void Dispose() => _game.Dispose();

    static GLDJumpUnit Jumps => LumoRoot.GetInstance<GLDControl>()!.JumpUnit;
    static Vector3 Map => SceneObject.Find("Buildings")!.Transform.Position;
    /// <summary>
    /// The local position is where the list has been scrolled to, whatever the map does.
    /// </summary>
    static Vector3 Row => SceneObject.Find("Row")!.Transform.LocalPosition;

    void OpenList(int jumps)
    {
        for (var i = 0; i < jumps; i++)
            KeptJumps.Add("+++");
        LumoRoot.GetInstance<GLDControl>()!.RankUnit.RefreshSlideRank();   // no news of her place
        LumoRoot.GetInstance<GameRecordStateModel>()!.FlowStep = FirstStep.Over;
        _game.Enter("Map");
        _game.Until("scene Map");
        _game.Wait(3);
        _game.Drag("900,500", "700,500");
        _game.Wait(2);
        _game.Tap("videobutton");
        _game.Wait(1);
    }

    [Fact]
    public void AfterAVideoTheMapAndTheListAreAsSheLeftThem()
    {
        OpenList(jumps: 6);
        _game.Drag("900,400", "500,400");
        _game.Wait(2);
        var (map, row) = (Map, Row);
        // Makes sure the drag moved the list, since an unmoved one would come back right by
        // itself.
        Assert.True(row.X < -100);
        _game.Tap("Jump2/Content/PlayButton");
        _game.Until("scene JumpVideo", 20);
        _game.Press(Key.Escape);
        _game.Until("scene Map", 20);
        _game.Expect("object jump_video_popup");
        // Both distances are added, so map and list together may be off by 0.1 at most.
        Assert.InRange(Vector3.Distance(map, Map) + Vector3.Distance(row, Row), 0, 0.1f);
        // Watching takes the mark of the new from the jump that was played and from no other.
        Assert.Equal([2], Jumps.HistoryRecords.Where(record => !record.IsNew).Select(record => record.Id));
        _game.Press(Key.Escape);
        _game.Wait(1);
        _game.Tap("videobutton");   // the town answers again
    }

    [Fact]
    public void AJumpGoesForGoodOnlyAfterAQuestion()
    {
        OpenList(jumps: 2);
        _game.Tap("Jump1/Content/BinButton");
        _game.Wait(0.5f);
        _game.Tap("Jump1/Question/KeepButton");
        _game.Wait(0.5f);
        Assert.Equal(2, Jumps.HistoryRecords.Count);
        _game.Tap("Jump1/Content/BinButton");
        _game.Wait(0.5f);
        _game.Tap("Jump1/Question/DeleteButton");
        _game.Wait(0.1f);
        // Ended a tenth of a second after the tap, so the deletion must be stored by then.
        _game.Kill();
        _game.Until("scene CoverPage");
        // Two games have the ids 0 and 1. Jump1 shows id 1, so 0 is left.
        Assert.Equal([0], Jumps.HistoryRecords.Select(record => record.Id));
    }
}
