/*
 * Checks how CommandLine.Read sorts words into a scene, an answer or a fault, one row for each
 * command line.
 */
using SnowTown.Start;

public class CommandLineTests
{
    [Theory]
    [InlineData("", null, false, false)]
    [InlineData("--scene DressUp", "DressUp", false, false)]
    [InlineData("--scene=DressUp", "DressUp", false, false)]
    [InlineData("--scene", null, false, true)]
    [InlineData("--scene=", null, false, true)]
    [InlineData("--scene --help", null, false, true)]
    [InlineData("--scene DressUp --unknown", null, false, true)]
    [InlineData("--fullscreen", null, false, true)]
    [InlineData("-h", null, true, false)]
    [InlineData("--help", null, true, false)]
    [InlineData("--version", null, true, false)]
    public void WhatIsAskedForIsDoneOrRefused(string words, string? scene, bool answers, bool refuses)
    {
        // Without RemoveEmptyEntries the first row would pass one empty word instead of none.
        var line = CommandLine.Read(words.Split(' ', StringSplitOptions.RemoveEmptyEntries));
        Assert.Equal((answers, refuses), (line.Answer != null, line.Fault != null));
        // The scene of a refused line isn't compared, so null in those rows promises nothing.
        if (!refuses)
            Assert.Equal(scene, line.Scene);
    }
}
