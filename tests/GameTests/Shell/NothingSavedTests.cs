/*
 * Starts a scene twice: with its usual data the game may show no "check the disk", and with a
 * folder it can't save in, it must.
 */
using System.IO;
using SnowTown.Playing;

public class NothingSavedTests
{
    [Theory]
    [InlineData("CoverPage")]
    [InlineData("Map")]
    public void GrownUpsAreToldOnlyWhenNothingCanBeSaved(string scene)
    {
        var folder = Directory.CreateTempSubdirectory("snowtown-").FullName;
        try
        {
            using (var game = Player.Start(new() { Scene = scene }))
                game.Expect("no text \"check the disk\"");
            // A folder that isn't empty takes the name of the database, so no file can be opened
            // there.
            Directory.CreateDirectory(Path.Combine(folder, "DB", "game.db", "in the way"));
            using (var game = Player.Start(new() { Scene = scene, Data = folder }))
                game.Until("text \"check the disk\"");
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }
}
