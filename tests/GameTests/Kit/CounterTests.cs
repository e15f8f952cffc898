/*
 * Checks the arithmetic of bounded currency counters and of the ladders that turn a value into a
 * level and a progress from 0 to 1. The level tests build a ladder, and Check attaches it to a
 * counter and compares both results.
 */
using SnowTown.Data;
using SnowTown.Kit.Counters;

namespace GameTests.Kit;

public class CounterTests
{
    [Fact]
    public void WhatIsEarnedAndSpentIsWhatReallyChanged()
    {
        var money = new LumoCurrencyData();
        // The bounds are 0 and 100, so 150 starts as 100, and the increase that follows changes
        // nothing and returns false.
        money.Init(150, 0, 100);
        Assert.False(money.Increase(10));
        // 100 - 30 = 70; adding 90 stops at 100, so 30 is earned; taking 120 stops at 0, so 100 is
        // spent. That makes 30 and 130 in total.
        Assert.True(money.Decrease(30) && money.Increase(90) && money.Decrease(120));
        Assert.Equal((0, 30, 130), (money.Value, money.TotalIncome, money.TotalSpending));
        money.IsInfinity = true;
        Assert.True(money.Decrease(10) && money.IsSufficient(int.MaxValue));
        Assert.Equal(140, SavedJson.Copy(money).TotalSpending);
    }

    [Theory]
    [InlineData(250, 3, 0.5f)]
    [InlineData(5000, 10, 1)]
    [InlineData(-5, 1, 0)]
    public void LevelsOfOneWidth(int value, int level, float progress) =>
        Check(new LumoNumericalLevelFixedIntervalConfigData(100, 0, startLevel: 1, fullLevel: 10), value, level, progress);

    /// <summary>
    /// The value falls from 100 in steps of 10: 95 is half a step down, and 90 is exactly level 1.
    /// </summary>
    [Theory]
    [InlineData(95, 0, 0.5f)]
    [InlineData(90, 1, 0)]
    public void LevelsOfAFallingValue(int value, int level, float progress) =>
        Check(new LumoNumericalLevelFixedIntervalConfigData(10, 100, valueIsRising: false), value, level, progress);

    [Fact]
    public void ALadderWithoutEndIsNeverFull()
    {
        foreach (var levels in new LumoNumericalLevelConfigData[]
        {
            new LumoNumericalLevelFixedIntervalConfigData(100, 0, startLevel: 1),
            new LumoNumericalLevelNonFixedIntervalConfigData([10, 100], 0),
        })
        {
            Assert.False(levels.LevelIsFull(5000) || levels.LevelIsFull(int.MaxValue));
            // The tolerance of two levels absorbs the start level and the narrower first step.
            Assert.Equal(int.MaxValue / 100, levels.GetLevelByValue(int.MaxValue), 2.0);
        }
    }

    /// <summary>
    /// The steps end at 10, 30 and 60, and the last width then repeats. So 105 is 15 into the step
    /// from 90 to 120: level 4, half done.
    /// </summary>
    [Theory]
    [InlineData(35, 2, 5 / 30f)]
    [InlineData(60, 3, 0)]
    [InlineData(105, 4, 0.5f)]
    public void LevelsOfManyWidths(int value, int level, float progress) =>
        Check(new LumoNumericalLevelNonFixedIntervalConfigData([10, 20, 30], 0), value, level, progress);

    static void Check(LumoNumericalLevelConfigData levels, int value, int level, float progress)
    {
        var counter = new LumoNumericalLevelData();
        // The lowest possible minimum lets -5 reach the ladder unclipped.
        counter.Init(value, int.MinValue);
        counter.LevelConfigData = levels;
        Assert.Equal(level, counter.CurrLevel);
        Assert.Equal(progress, counter.CurrLevelProgress, 0.0001f);
    }
}
