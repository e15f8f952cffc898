/*
 * Feeds tapped corners with their times to a TapSequence and counts how often the secret of three
 * is completed.
 */
using SnowTown.Workbench.Panel;
using static SnowTown.Workbench.Panel.LumoVCSAnchor;

namespace GameTests.Workbench;

public class TapSequenceTests
{
    [Theory]
    [InlineData(1, 1f, UpperLeft, UpperRight, LowerLeft)]
    [InlineData(2, 1f, UpperLeft, UpperRight, LowerLeft, UpperLeft, UpperRight, LowerLeft)]
    [InlineData(1, 1f, UpperLeft, UpperRight, UpperLeft, UpperRight, LowerLeft)]   // the third tap began anew
    [InlineData(0, 1f, UpperLeft, UpperRight, Upper, LowerLeft)]
    [InlineData(0, 2.1f, UpperLeft, UpperRight, LowerLeft)]
    public void TheSecretIsHeardInItsOrderAndWithoutALongPause(int times, float pause, params LumoVCSAnchor[] taps)
    {
        var sequence = new TapSequence(UpperLeft, UpperRight, LowerLeft);
        // Tap i is heard at i times the pause: with 2.1 the taps come at 0, 2.1 and 4.2, and none
        // completes it.
        Assert.Equal(times, taps.Select((tap, i) => sequence.Hear(tap, i * pause)).Count(isWhole => isWhole));
    }
}
