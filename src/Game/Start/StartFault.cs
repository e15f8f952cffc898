using System.Runtime.InteropServices;
using System.Text.RegularExpressions;
using SnowTown.Presentation.Texts;

namespace SnowTown.Start;

/// <summary>Why the game can't start, in a window and in the player's language: whoever double-clicks it sees no log.</summary>
public static partial class StartFault
{
    const string Name = "Snow Town", Table = "GameLocalization";
    const uint ErrorBox = 0x10;
    const char LastLatin = '\u02FF';

    /// <summary>Returns when the player has closed it. Without an error: the log tells what happened.</summary>
    public static void Tell(Exception? error)
    {
        if (error != null)
            Console.Error.WriteLine($"Error: {Name} can't start: {error.Message}");
        LumoLocalization.loadFunction = _ => ReadTable();
        var text = In(LumoLanguageSetting.GetLanguageName(LumoLanguageSetting.GetWanted()), error);
        // A plain Linux desktop may have no letters for it.
        if (OperatingSystem.IsLinux() && text.Any(letter => letter > LastLatin && !char.IsPunctuation(letter)))
            text += $"\n\n{In(LumoLocalization.DEFAULT_LANGUAGE, error)}";
        Show(text);
    }

    static string In(string language, Exception? error)
    {
        LumoLocalization.language = language;
        return AfterEachSentence().Replace(GetAdvice(error), "\n").Replace('’', '\'');   // plain Linux desktops can't write it
    }

    /// <summary>What to do about it.</summary>
    public static string GetAdvice(Exception? error) => error switch
    {
        TypeInitializationException { InnerException: { } cause } => GetAdvice(cause),
        DllNotFoundException or IncompleteGame =>
            GameLocalization.Get("Parts of the game are missing. Unpack the whole folder first, then start the game from there."),
        NoGraphicsException => GameLocalization.Get(
            "This computer can't draw the game: it needs OpenGL 3.3. Ask a grown-up to install the newest driver for the graphics card."),
        _ => GameLocalization.Get("The game couldn't start. Please try again. If that doesn't help, ask a grown-up to unpack it anew: your stars stay."),
    };

    /// <summary>The program carries a copy of all texts, as its folder may be what is missing.</summary>
    static byte[] ReadTable()
    {
        using var table = typeof(StartFault).Assembly.GetManifestResourceStream(Table)!;
        var bytes = new byte[table.Length];
        table.ReadExactly(bytes);
        return bytes;
    }

    static void Show(string text)
    {
        try
        {
            if (Window.ShowMessage(Name, text))
                return;
        }
        catch (DllNotFoundException) when (OperatingSystem.IsWindows())
        {
            ShowBox(0, text, Name, ErrorBox);
            return;
        }
        catch (DllNotFoundException)
        {
        }
        Console.Error.WriteLine(text);
    }

    /// <summary>Some systems show each line as it is, however long.</summary>
    [GeneratedRegex("(?<=[.:]) +|(?<=[。！：])(?!$)")]
    private static partial Regex AfterEachSentence();

    [LibraryImport("user32", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int ShowBox(nint owner, string text, string title, uint kind);
}
