/*
 * Checks where TextBlock breaks lines in several languages. EvenFont makes every letter one wide,
 * so the room in each case is simply a number of letters.
 */
using System.Text;
using SkiaSharp;

public class TextBlockTests
{
    /// <summary>Each letter is one wide.</summary>
    sealed class EvenFont : Font
    {
        public override SKPath Outline(string text, float size, bool bold) => new();
        public override float Width(string text, float size, bool bold) => text.Length;
        public override IEnumerable<(Rune Letter, float X)> Letters(string text, float size, bool bold) =>
            text.EnumerateRunes().Select((letter, i) => (letter, (float)i));
        public override bool Has(int character) => true;
    }

    [Theory]
    [InlineData("in the sn<b>ow</b>", 9, "in the|snow")]
    [InlineData("我们「雪」好！", 3, "我们|「雪」|好！")]
    [InlineData("スキーは はじめて？", 7, "スキーは|はじめて？")]
    [InlineData("ぼくは みた。ゆきだ", 8, "ぼくは みた。|ゆきだ")]
    [InlineData("とんだ！ ぼくの <b>ひ</b>げ", 10, "とんだ！|ぼくの ひげ")]
    [InlineData("とんだ！ ぼくの おおひげだ", 8, "とんだ！ ぼくの|おおひげだ")]   // the sentence is too long
    [InlineData("派對開始啦！誰來和我跳舞呢？", 9, "派對開始啦！|誰來和我跳舞呢？")]
    [InlineData("派對開始啦！誰來和我跳舞呢？", 7, "派對開始啦！誰|來和我跳舞呢？")]   // two lines are enough
    public void LinesEndWhereReadersExpectIt(string text, float room, string expected)
    {
        var block = TextBlock.Lay(text, new() { Font = new EvenFont(), Align = Align.Left, Shrink = false }, new(room, 100));
        // Markup cuts a line into several runs, so they are joined by line before comparing.
        Assert.Equal(expected, string.Join('|',
            block.Runs.GroupBy(run => run.Line).Select(line => string.Concat(line.Select(run => run.Text)))));
    }
}
