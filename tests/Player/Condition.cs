namespace SnowTown.Playing;

/// <summary>A condition as scripts write it: <c>scene Map</c>, <c>object StartButton</c>, <c>error TEXT</c>; <c>no</c> in front turns it round.</summary>
public sealed record Condition(string Text, Func<Player, bool> Holds)
{
    public static Condition Read(string[] words)
    {
        var text = string.Join(' ', words);
        if (words is ["no", .. var rest])
        {
            var turned = Read(rest);
            return new(text, player => !turned.Holds(player));
        }
        return new(text, words switch
        {
            ["scene", var name] => player => string.Equals(player.Scene, name, StringComparison.OrdinalIgnoreCase),
            ["object", var name] => _ => Names.Exists(name),
            ["text", .. var parts] => _ => IsShown(string.Join(' ', parts)),
            ["error", .. var parts] => player => player.Journal.Expect(string.Join(' ', parts)),
            _ => throw new PlayFailure($"no such condition: '{text}'. There are: scene NAME, object NAME, text TEXT, error TEXT"),
        });
    }

    static bool IsShown(string text) =>
        Names.All().Any(o => o.Get<Label>() is { } label && label.Text.Contains(text, StringComparison.OrdinalIgnoreCase));
}
