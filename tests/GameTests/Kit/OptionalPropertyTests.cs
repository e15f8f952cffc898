/*
 * Checks that an optional number reads as its default, here 0, while it is switched off, and that
 * two of them are compared by what they read as.
 */
using SnowTown.Kit.Values;

namespace GameTests.Kit;

public class OptionalPropertyTests
{
    [Fact]
    public void SwitchedOffItKeepsItsValueAndShowsTheDefault()
    {
        var scale = new LumoOptionalIntProperty(5) { Used = false };
        // Written while switched off, the 7 is dropped and the 5 returns.
        scale.Value = 7;
        Assert.Equal(0, scale.Value);
        scale.Used = true;
        Assert.Equal(5, scale.Value);
    }

    /// <summary>
    /// Two that are off both read 0 and are equal, whatever they hold; 1 and a switched-off 1 are
    /// not.
    /// </summary>
    [Theory]
    [InlineData(false, 1, false, 2, true)]
    [InlineData(true, 1, false, 1, false)]
    [InlineData(true, 1, true, 1, true)]
    [InlineData(true, 1, true, 2, false)]
    public void EqualIsWhatReadsTheSame(bool usedA, int a, bool usedB, int b, bool isEqual) =>
        Assert.Equal(isEqual, new LumoOptionalIntProperty(a) { Used = usedA }
            .ValueIsEquals(new LumoOptionalIntProperty(b) { Used = usedB }));
}
