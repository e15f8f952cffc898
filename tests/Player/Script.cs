/*
 * Turns lines of text into actions on a running game. The public Run splits each line with Words
 * and hands the result to the private Run, whose switch picks the command by its first word and
 * the number of its arguments. Commands reach the game through Game, which starts one with default
 * settings if no "start" came before. Any exception ends the script: Explain prints the game's
 * state and the reason, and Run returns false. Errors in the game's journal don't stop a line;
 * they are looked for before a "start" and after the last line.
 */
using System.Globalization;
using System.IO;
using SnowTown.Playing.Jumping;
using SnowTown.Playing.Skiing;
using SnowTown.Presentation.Modals;

namespace SnowTown.Playing;

/// <summary>Plays a script, one command a line. The first line that fails ends it.</summary>
public sealed class Script(TextWriter output, string pictures) : IDisposable
{
    /// <summary>
    /// Printed when no case matches, and kept in step with the switch by hand.
    /// </summary>
    const string Commands = "start, until, expect, tap, drag, hold, release, key, type, wait, ski, jump, jumps, toddler, follow, scene, "
        + "window, picture, film, tree, stats, restart, kill";

    Player? _player;
    Pilot? _pilot;
    JumpPilot? _jumper;
    /// <summary>
    /// How many of the game's sounds Film has already dealt with.
    /// </summary>
    int _heard;

    /// <summary>
    /// Using this may start a game. CheckErrors, Explain and Dispose go to the field instead, so
    /// they never start one.
    /// </summary>
    Player Game => _player ??= Player.Start();

    /// <summary>False after a failure; the last line printed says why.</summary>
    public bool Run(IEnumerable<string> lines)
    {
        var number = 0;
        var shown = "";
        try
        {
            foreach (var line in lines)
            {
                number++;
                shown = line.Trim();
                if (Words(line) is { Length: > 0 } words)
                    Run(words);
            }
            // Replaces the last command in the message, which would otherwise be blamed for errors
            // found only now.
            shown = "end of the script";
            CheckErrors();
            return true;
        }
        catch (Exception error)
        {
            // These two explain themselves by their message; anything else is unexpected and is
            // printed whole, with its stack trace.
            Explain($"line {number}, '{shown}': {(error is PlayFailure or IOException ? error.Message : error)}");
            return false;
        }
    }

    void Run(string[] words)
    {
        switch (words)
        {
            case ["start", .. var settings]:
                // The old game's journal goes with it, so this is the last chance to report its
                // errors.
                CheckErrors();
                // The fields are cleared before the new start: if that throws, Explain and Dispose
                // find no game instead of a disposed one. The pilot has to go too, as it holds the
                // old game.
                _player?.Dispose();
                (_player, _pilot, _heard) = (null, null, 0);
                _player = Player.Start(ReadSettings(settings));
                break;
            case ["until", .. var condition]:
                // "until scene Slope 20" waits up to 20 seconds for "scene Slope"; without the
                // number it is 10.
                var (text, seconds) = TakeSeconds(condition, 10);
                Game.Until(Join(text), seconds);
                break;
            case ["expect", .. var condition]:
                // Takes no seconds, so a number at the end belongs to the condition.
                Game.Expect(Join(condition));
                break;
            case ["tap", var name]:
                Game.Tap(name);
                break;
            case ["drag", _, _, ..]:
                var (names, pace) = TakeSeconds(words[1..], 0.5f);
                Game.Drag(pace, names);
                break;
            case ["hold", _, ..]:
                var (held, speed) = TakeSeconds(words[1..], 0.5f);
                Game.Hold(speed, held);
                break;
            case ["release"]:
                Game.Release();
                break;
            case ["key", var key, .. var length]:
                Game.Press(ReadKey(key), length.Length > 0 ? Number(length[0]) : 0.05f);
                break;
            case ["type", .. var typed]:
                // Blanks between words shrink to one; quotes keep them as written.
                Game.Type(string.Join(' ', typed));
                break;
            case ["wait", var time]:
                Game.Wait(Number(time));
                break;
            case ["ski", var time, .. var skill]:
                // The pilot stays until the next "start", so lateness and misses count only on the
                // first "ski" after it.
                _pilot ??= new Pilot(Game, skill.Length > 0 ? Number(skill[0]) : 0, skill.Length > 1 ? (int)Number(skill[1]) : 0);
                _pilot.Ski(Number(time));
                break;
            case ["jump", .. var who]:
                var habit = who.Length > 1 ? Enum.Parse<JumpHabit>(who[1], ignoreCase: true) : JumpHabit.Answers;
                _jumper?.Dispose();
                // The first word is a number, 0.55 if left out, the second the habit; the child's
                // seed is the game's own.
                _jumper = new(Game, new JumpingChild(Game.Settings.Seed, habit, who.Length > 0 ? Number(who[0]) : 0.55f));
                break;
            case ["jumps", .. var count]:
                // Doesn't touch Game, so it runs without starting one.
                foreach (var line in JumpSimulator.Table(count.Length > 0 ? (int)Number(count[0]) : 150))
                    output.WriteLine(line);
                break;
            case ["toddler", var deeds, .. var seed]:
                var child = new Toddler(Game, seed.Length > 0 ? (int)Number(seed[0]) : 1);
                child.Play((int)Number(deeds));
                child.TidyUp();
                break;
            case ["follow", var time]:
                new HandFollower(Game).Play(Number(time));
                break;
            case ["scene", var name]:
                Game.Enter(name);
                break;
            // A size that isn't two parts around an x, such as "1280", falls through to "no such
            // command".
            case ["window", var size] when size.Split('x') is [var width, var height]:
                Game.Resize((int)Number(width), (int)Number(height));
                break;
            case ["picture", var file]:
                Game.Picture(Path.Combine(pictures, file));
                output.WriteLine(Path.Combine(pictures, file));
                break;
            case ["film", var film, var length, .. var every]:
                Film(film, Number(length), every.Length > 0 ? Number(every[0]) : 0.15f);
                break;
            case ["tree", .. var top]:
                output.WriteLine(Game.Tree(top.FirstOrDefault()));
                break;
            case ["stats"]:
                output.WriteLine(Measures.Take(Game));
                break;
            case ["restart"]:
                Game.Restart();
                break;
            case ["kill"]:
                Game.Kill();
                break;
            default:
                throw new PlayFailure($"no such command. There are: {Commands}");
        }
    }

    /// <summary>Numbered pictures, and the sounds that began before each.</summary>
    void Film(string name, float seconds, float every)
    {
        // 1 second at 0.25 gives four pictures, 000 to 003, and the game has run the full second
        // afterwards.
        for (var i = 0; i * every < seconds; i++)
        {
            // The first picture's line also names sounds from before the film, back to the last
            // film or the start.
            if (Game.Sounds.Count > _heard)
                output.WriteLine($"{name}-{i:000}: {string.Join(", ", Game.Sounds.Skip(_heard))}");
            _heard = Game.Sounds.Count;
            Game.Picture(Path.Combine(pictures, $"{name}-{i:000}.jpg"));
            Game.Wait(every);
        }
    }

    /// <summary>
    /// Puts back the quotes that Words took off, so that a name with blanks still reads as one word
    /// in the condition.
    /// </summary>
    static string Join(string[] words) => string.Join(' ', words.Select(word => word.Contains(' ') ? $"\"{word}\"" : word));

    /// <summary>A number at the end counts as seconds.</summary>
    static (string[] Words, float Seconds) TakeSeconds(string[] words, float otherwise) =>
        words.Length > 1 && float.TryParse(words[^1], NumberStyles.Float, CultureInfo.InvariantCulture, out var seconds)
            ? (words[..^1], seconds)
            : (words, otherwise);

    /// <summary>
    /// The invariant culture makes 0.5 mean the same on every machine. Callers that need a whole
    /// number cast the result, which cuts 2.9 down to 2.
    /// </summary>
    static float Number(string word) =>
        float.TryParse(word, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new PlayFailure($"'{word}' is no number");

    static Key ReadKey(string name) =>
        Enum.TryParse<Key>(name, ignoreCase: true, out var key) ? key
            : throw new PlayFailure($"no key '{name}'. There are: {string.Join(", ", Enum.GetNames<Key>())}");

    /// <summary>
    /// Each word changes a copy of the settings, so the later of two equal names wins. Only the
    /// first = parts name from value, so a value may hold more of them. A malformed window or date
    /// ends in the last case like an unknown word.
    /// </summary>
    PlaySettings ReadSettings(string[] words)
    {
        var settings = new PlaySettings();
        foreach (var word in words)
            settings = word.Split('=', 2) switch
            {
                ["seed", var seed] => settings with { Seed = (int)Number(seed) },
                ["window", var size] when size.Split('x') is [var width, var height] =>
                    settings with { Width = (int)Number(width), Height = (int)Number(height) },
                ["dpi", var dpi] => settings with { Dpi = Number(dpi) },
                ["locale", var locale] => settings with { Locale = locale },
                ["date", var date] when DateTime.TryParse(date, CultureInfo.InvariantCulture, out var start) =>
                    settings with { Date = start },
                ["data", "fresh"] => settings with { Data = null },
                ["data", var folder] => settings with { Data = folder },
                ["scene", var scene] => settings with { Scene = scene },
                ["server", var address] => settings with { Server = address },
                ["record", var file] => settings with { Recording = Path.Combine(pictures, file) },
                ["shown"] => settings with { IsShown = true },
                ["developer"] => settings with { IsDeveloper = true },
                ["stories"] => settings with { HasStories = true },
                _ => throw new PlayFailure($"what does '{word}' mean? Known: seed=7 window=1280x720 dpi=96 locale=en_US "
                    + "date=2026-01-05T10:00:00 data=fresh scene=NAME server=http://localhost:8080/ record=run.wav developer shown stories"),
            };
        return settings;
    }

    /// <summary>Blanks part words, double quotes hold them together, # begins a remark.</summary>
    internal static string[] Words(string line)
    {
        // The line tap "Play now" # go becomes two words: tap and Play now.
        var words = new List<string>();
        for (var i = 0; i < line.Length;)
        {
            if (char.IsWhiteSpace(line[i]))
            {
                i++;
                continue;
            }
            // Seen only where a word would begin, so a # inside a word or quotes is kept.
            if (line[i] == '#')
                break;
            var quoted = line[i] == '"';
            var start = quoted ? i + 1 : i;
            // A quoted word runs to the next quote, any other to a blank or tab. If there is none,
            // it takes the rest of the line.
            var end = quoted ? line.IndexOf('"', start) : line.IndexOfAny([' ', '\t'], start);
            if (end < 0)
                end = line.Length;
            words.Add(line[start..end]);
            // Steps over the closing quote or the blank.
            i = end + 1;
        }
        return [.. words];
    }

    /// <summary>
    /// Passes if no game has been started; otherwise it gives the number of errors and quotes the
    /// first.
    /// </summary>
    void CheckErrors()
    {
        if (_player?.Journal.Errors is [var first, ..] errors)
            throw new PlayFailure($"the game logged {errors.Count} error(s): {first}");
    }

    void Explain(string reason)
    {
        if (_player != null)
        {
            output.WriteLine($"scene: {Scenes.Current}{(Player.IsTouchable ? "" : " (can't be touched)")}");
            if (SceneObject.FindFirst<ModalityManager>() is { IsModalPresent: true } popups)
                output.WriteLine($"popup: {popups.ModalName}");
            foreach (var line in _player.Journal.Lines.TakeLast(12))
                output.WriteLine($"log: {line}");
        }
        // Comes last and on a single line, whatever breaks the reason holds, because Run promises
        // that the last line says why.
        output.WriteLine($"FAILED {reason.ReplaceLineEndings(" ")}");
    }

    public void Dispose() => _player?.Dispose();
}
