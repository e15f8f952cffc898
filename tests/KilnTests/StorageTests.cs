/*
 * Checks that preferences and files survive restarts, damage and writes that fail. Each test works
 * in its own temporary folder, and Restart stops the engine and starts it on that folder again, so
 * values must come back from the disk. Errors are collected through the log handler, which Restart
 * sets after each start.
 */
using System.IO;
using System.Threading.Tasks;

public sealed class StorageTests : EngineTest
{
    readonly string _folder = Directory.CreateTempSubdirectory("kiln-storage-").FullName;

    void Restart()
    {
        Engine.Stop();
        Engine.Start(new() { IsScripted = true, Data = _folder });
        Log.Handler = new Listener(Errors);
    }

    [Fact]
    public void WhatWasSetComesBackAfterARestart()
    {
        Restart();
        Preferences.Set("visits", 16777217);   // a float would round it
        Preferences.Set("volume", 0.1f);
        Preferences.Set("name", "Zoë\n\"雪\"");
        Restart();
        Assert.Equal(16777217, Preferences.Get("visits", 0));
        Assert.Equal(0.1f, Preferences.Get("volume", 0f));
        Assert.Equal("Zoë\n\"雪\"", Preferences.Get("name", ""));
        Assert.Equal(5, Preferences.Get("missing", 5));
    }

    [Fact]
    public void AnUnreadableFileIsPutAside()
    {
        var file = Path.Combine(_folder, "preferences.json");
        // The text breaks off within a number. The default is used instead, and the unreadable
        // text is kept under another name.
        File.WriteAllText(file, "{ \"volume\": 0.");
        Restart();
        Assert.Equal(1, Preferences.Get("volume", 1f));
        Assert.Equal("{ \"volume\": 0.", File.ReadAllText(file + ".unreadable"));
    }

    [Fact]
    public void ADamagedFileComesBackAsTheLastStartFoundIt()
    {
        Restart();
        Preferences.Set("cups", 3);
        for (var start = 0; start < 3; start++)
        {
            Restart();
            Assert.Equal(3, Preferences.Get("cups", 0));
            // Emptied in the second round, after the value was checked, so the third start finds
            // the damage and must still bring back 3.
            if (start == 1)
                File.WriteAllText(Path.Combine(_folder, "preferences.json"), "");
        }
    }

    [Fact]
    public void ARefusedWriteKeepsTheOldFileAndSaysSo()
    {
        Restart();
        var file = Path.Combine(_folder, "diary");
        Assert.True(Files.Write(file, [1, 2, 3]));
        // A folder of that name blocks the new file, so the write fails before the old one is
        // touched.
        Directory.CreateDirectory(file + ".new");   // where the new file would be prepared
        Assert.False(Files.Write(file, [4]));
        Assert.Equal([1, 2, 3], File.ReadAllBytes(file));
        Assert.Contains(Errors, line => line.Contains(file));
    }

    [Fact]
    public async Task AFileThatAnotherProgramHoldsForAMomentIsWrittenAllTheSame()
    {
        Restart();
        var file = Path.Combine(_folder, "diary");
        var held = new FileStream(file + ".new", FileMode.Create, FileAccess.Write, FileShare.None);
        // Another thread lets go after about 100 ms, while Write is still trying on this one.
        var scan = Task.Delay(100).ContinueWith(_ => held.Dispose());
        Assert.True(Files.Write(file, [1, 2, 3]));
        await scan;
        Assert.Equal([1, 2, 3], File.ReadAllBytes(file));
    }

    [Theory]
    [InlineData("../other")]
    [InlineData("/etc/passwd")]
    [InlineData("a/../../b")]
    [InlineData("")]
    public void NamesThatLeadOutAreRefused(string name) =>
        Assert.Throws<ArgumentException>(() => Files.Inside(_folder, name));
}
