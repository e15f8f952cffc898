using SnowTown.Playing;
using SnowTown.Workbench.Panel;

namespace GameTests.Workbench;

public class PanelTests
{
    [Theory]
    [InlineData("Energy")]
    [InlineData("Store")]
    public void NothingInASuiteIsRed(string suite)
    {
        using var game = Player.Start(new() { Scene = "Map", IsDeveloper = true });
        game.Wait(1);
        game.Tap("DebugButton");
        game.Tap("DebugButton");
        game.Tap(suite);
        game.Wait(0.5f);
        var rows = SceneObject.FindAll<TestCaseView>().ToList();
        Assert.NotEmpty(rows);
        foreach (var (number, row) in rows.Index())
        {
            game.Tap($"Act#{number + 1}");
            game.Wait(0.2f);
            Assert.NotEqual(new Color(1, 0, 0), row.resultImage.Color);
            Assert.NotEqual("", row.details.Text);
        }
        Assert.Empty(game.Journal.Errors);
    }

    [Fact]
    public void PlayersHaveNoPanel()
    {
        using var game = Player.Start(new() { Scene = "Map" });
        game.Wait(1);
        game.Expect("no object DebugButton");
    }
}
