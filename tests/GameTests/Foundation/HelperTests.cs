/*
 * Checks small helpers one by one: number formatting, node search, a cache, colour conversion,
 * label widths, sorting, weak events and the log. The tests don't build on each other. The engine
 * is started and stopped around each test and each row of data, because several of them create
 * scene objects or let frames pass.
 */
using SnowTown.Foundation.Collections;
using SnowTown.Foundation.Extensions;
using SnowTown.Foundation.Logging;
using SnowTown.Playing;
using SnowTown.Start;

namespace GameTests.Foundation;

public sealed class HelperTests : IDisposable
{
    public HelperTests() => Engine.Start(Opening.Settings with { IsScripted = true });
    public void Dispose() => Engine.Stop();

    /// <summary>
    /// Negative numbers stay unshortened, even -5000. A single digit before the point gets three
    /// decimals, two digits get one.
    /// </summary>
    [Theory]
    [InlineData(-5000, "-5000")]
    [InlineData(999, "999")]
    [InlineData(1500, "1.500K")]
    [InlineData(25000, "25.0K")]
    [InlineData(2_500_000, "2.500M")]
    public void LargeNumbersGetShort(int number, string text) => Assert.Equal(text, number.KiloFormat());

    [Fact]
    public void TheEarlierBranchIsSearchedWholeBeforeTheNextOne()
    {
        var root = new SceneObject("root");
        var deep = root.Child("a").Child("b").Child("bone");
        root.Child("bone");

        // The deep bone lies three levels down and the other directly under root, but branch "a"
        // was added first and is searched to its bottom before root's second child has its turn.
        Assert.Same(deep.Transform, root.Transform.FindNode("bone", recursive: true));
        // Without recursion not even root's own child of that name is found.
        Assert.Null(root.Transform.FindNode("bone", recursive: false));
        Assert.Equal("root\n\ta\n", root.Transform.Find("a")!.GetPath());
    }

    [Fact]
    public void ACacheGivesUpWhatIsAskedForLeastAndNeverWhatIsHeld()
    {
        var gone = new List<string>();
        var cache = new MapCache<int, string>(key => $"v{key}", gone.Add, maxSize: 2);
        cache.Get(1, retain: true);
        cache.Get(2, retain: false);
        Engine.Step();
        // The third entry exceeds the size of 2. Key 1 is held, so 2 has to go.
        cache.Get(3, retain: false);
        Assert.Equal(["v2"], gone);

        cache.Release(1);
        cache.Get(3, retain: false);
        Engine.Step();
        // Key 1 is released by now and was asked for once, key 3 twice, so 1 makes room for 4.
        cache.Get(4, retain: false);
        Assert.Equal(["v2", "v1"], gone);
    }

    /// <summary>
    /// For 0x336699 the channels are 0.2, 0.4 and 0.6: value 0.6, saturation 0.4 / 0.6, hue 240 -
    /// 60 * 0.2 / 0.4 = 210. Grey has no hue and reports 0.
    /// </summary>
    [Theory]
    [InlineData(0xFF0000, 0, 1, 1)]
    [InlineData(0x00FF00, 120, 1, 1)]
    [InlineData(0xFF00FF, 300, 1, 1)]
    [InlineData(0x336699, 210, 2 / 3f, 0.6f)]
    [InlineData(0x808080, 0, 0, 0.502f)]
    public void HuesLeadBackToTheSameColour(uint rgb, float hue, float saturation, float value)
    {
        var color = Color.Hex(rgb);
        color.ColorToHSV(out var h, out var s, out var v);
        Assert.Equal(hue, h, 0.1);
        Assert.Equal(saturation, s, 0.001);
        Assert.Equal(value, v, 0.001);
        Assert.Equal(color.ToHex(alpha: true), ColorExtensions.ColorFromHSV(h, s, v).ToHex(alpha: true));
    }

    [Fact]
    public void LabelsKnowAllMarksOfTheLog()
    {
        var label = new SceneObject("label").Add<Label>();
        label.Text = "line";
        // The width of the bare word is the measure: colour and italic marks have to be read as
        // marks and not drawn as letters.
        var width = label.WidthOfText;
        foreach (var marked in Enum.GetValues<Colors>().Select(color => "line".Colored(color)).Append("line".Italics()))
        {
            label.Text = marked;
            Assert.True(label.WidthOfText == width, marked);
        }
    }

    [Fact]
    public void TiesAreSettledByTheNextKey()
    {
        // The comparison knows only lengths, so the three words of two letters tie and the second
        // key puts them in falling order.
        var byLength = new OrderedEnumerable<string>(["bb", "a", "cc", "aa"], (a, b) => a.Length - b.Length);
        Assert.Equal(["a", "cc", "bb", "aa"], byLength.ThenByDescending(word => word));
    }

    [Fact]
    public void AWeakEventCallsWhoIsStillThere()
    {
        var calls = new List<int>();
        Action<int> first = calls.Add, second = number => calls.Add(-number);
        var happened = new WeakDelegateEvent<Action<int>>();
        happened.Add(first);
        happened.Add(second);
        happened.Invoke(1);
        happened.Remove(first);
        happened.Invoke(2);
        Assert.Equal([1, -1, -2], calls);
        // The event holds its delegates weakly. Without this line the collector could take them
        // after their last use above, and a call would be missing.
        GC.KeepAlive((first, second));
    }

    [Fact]
    public void TheLogHasAThresholdForEachModuleAndAFullTableSparesTheDefault()
    {
        var journal = new Journal();
        // Info lets warnings through and stops debug lines, while Sledge's own threshold of Error
        // silences its warning. One line remains.
        Log.Least = LogKind.Info;
        CoreLogger.SetThreshold("Sledge", CoreLogger.Severity.Error);
        CoreLogger.LogWarning("Sledge", "quiet");
        CoreLogger.LogWarning("Other", "heard");
        CoreLogger.LogDebug("Other", "off");
        Assert.EndsWith("Other:heard", Assert.Single(journal.Lines));

        // Fills the table of modules, so that the next new name finds no place. Its threshold of
        // 700 must then not land on entry 0, the default.
        for (var i = 0; i < CoreLogger.MaxModules; i++)
            CoreLogger.RegisterModule($"m{i}");
        CoreLogger.SetThreshold("one too many", 700);
        Assert.Equal(0, CoreLogger.GetThreshold(0));
    }
}
