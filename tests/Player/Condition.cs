/*
 * Turns the words of a script into two functions, one that tests the condition and one that
 * describes the present state for a failure message. Reading examines nothing in the game yet;
 * Player.Until calls Holds again before each step, and Now only once it has failed. The answers
 * come from the player, the active objects, the saved rows and the event log.
 */
namespace SnowTown.Playing;

/// <summary>
/// A condition as scripts write it: <c>scene Map</c>, <c>object StartButton</c>; <c>no</c> in front turns it round.
/// </summary>
/// <param name="Text">As written.</param>
/// <param name="Holds">Whether it holds now.</param>
/// <param name="Now">What is the case instead, for messages.</param>
public sealed record Condition(string Text, Func<Player, bool> Holds, Func<Player, string> Now)
{
    const string Known = "scene NAME, object NAME, text TEXT, sound NAME, event NAME, row TABLE ID MEMBER VALUE, error TEXT";

    /// <summary>
    /// Throws PlayFailure for words that fit no pattern. A lone "no" does so too, since the empty
    /// rest is read as a condition of its own.
    /// </summary>
    public static Condition Read(string[] words)
    {
        var text = string.Join(' ', words);
        // Asking for "error" changes the journal: Expect takes out the errors that match, so a
        // second question is false until another such error comes. "no" keeps the inner Now and
        // only turns the answer round.
        return words switch
        {
            ["no", .. var rest] when Read(rest) is var turned => new(text, player => !turned.Holds(player), turned.Now),
            ["scene", var name] => new(text, player => Same(player.Scene, name), _ => SceneNow),
            ["object", var name] => new(text, _ => Names.Exists(name), _ => SceneNow),
            ["text", .. var parts] => new(text, _ =>
                IsShown(string.Join(' ', parts)), _ => $"there are: {string.Join(" | ", Texts())}"),
            ["sound", var name] => new(text, player =>
                player.Sounds.Any(sound => Same(sound, name)), player => $"heard: {string.Join(", ", player.Sounds)}"),
            ["event", var name] => new(text, _ =>
                LoggedEvents.Names().Any(logged => Same(logged, name)), _ =>
                $"logged: {string.Join(", ", LoggedEvents.Names())}"),
            ["row", var table, var id, var member, var value] =>
                new(text, _ => Same(SavedRows.Member(table, id, member), value), _ =>
                    $"it is {SavedRows.Member(table, id, member)}"),
            ["error", .. var parts] => new(text, player =>
                player.Journal.Expect(string.Join(' ', parts)), player => $"errors: {player.Journal.Errors.Count}"),
            _ => throw new PlayFailure($"no such condition: '{text}'. There are: {Known}; 'no' in front turns one round"),
        };
    }

    static bool Same(string a, string b) => string.Equals(a, b, StringComparison.OrdinalIgnoreCase);

    static string SceneNow =>
        $"the scene is '{Scenes.Current}'{(Player.IsTouchable ? "" : " and can't be touched yet")}";

    /// <summary>
    /// Only labels of active objects count, and a text that several of them show is listed once.
    /// </summary>
    static IEnumerable<string> Texts() =>
        Names.All().Select(o => o.Get<Label>()?.Text ?? "").Where(text => text != "").Distinct();

    /// <summary>
    /// A part of one label's text is enough, but words spread over two labels don't match.
    /// </summary>
    static bool IsShown(string text) => Texts().Any(shown => shown.Contains(text, StringComparison.OrdinalIgnoreCase));
}
