/*
 * Guards the game's texts: the table itself, the keys that the source asks for, how rows are read,
 * which language is chosen, and how the labels look on the screens. The table tests read the rows
 * directly or load small tables of their own. The screen test goes through scenes and popups,
 * switches each through all languages in Check, and gathers faults in one set, so that one run
 * reports them together. IsKnown, IsRow and IsFrom trace a label's text back to a row or a name.
 */
using System.Text;
using System.Text.RegularExpressions;
using SnowTown.Kernel.Contexts;
using SnowTown.Kit;
using SnowTown.Look.Letters;
using SnowTown.Phone.Model;
using SnowTown.Playing;
using SnowTown.Presentation.Texts;
using SnowTown.Rankings.Countries;
using SnowTown.Rankings.Lists;

namespace GameTests.Kit;

public class TextTests
{
    const float SmallestLetters = 0.6f;   // of the size that the design gives them
    const char FirstKorean = '\u1100';    // from here on the letters are the system's

    /// <summary>Names, which are the same everywhere.</summary>
    static readonly HashSet<string> Names = new(["Snow Town", "Lumo", "Maddie", "Mia", "Emma", "Isabel"],
        StringComparer.OrdinalIgnoreCase);

    /// <summary>These stand in English beside their flags.</summary>
    static HashSet<string> Countries => Enumerable.Range(0, CountryJsonData.Instance.GetCountryCount())
        .Select(CountryJsonData.Instance.GetCountryName).ToHashSet(StringComparer.OrdinalIgnoreCase);

    static readonly LumoLanguage[] Languages = Enum.GetValues<LumoLanguage>();

    [Fact]
    public void EveryTextExistsInAllLanguagesWithTheSameGaps()
    {
        using var game = Player.Start();
        var reader = new GameByteReader(Resources.Get<TextFile>("GameLocalization"));
        // The first row is read here, so the loop below starts with the first text. Its first cell
        // heads the keys and the others name the languages.
        var header = Row(reader)!;
        // Both sides are sorted: the columns may stand in any order, but each language needs
        // exactly one.
        Assert.Equal(Languages.Select(LumoLanguageSetting.GetLanguageName).Order(), header.Skip(1).Order());
        var keys = new HashSet<string>();
        var faults = new List<string>();
        while (Row(reader) is { } row)
        {
            if (!keys.Add(row[0]))
                faults.Add($"'{row[0]}' is there twice");
            if (row.Length != header.Length || row.Any(string.IsNullOrWhiteSpace))
                faults.Add($"'{row[0]}' lacks a language");
            // The key is left out, since only the translations have to agree on their gaps.
            if (row.Skip(1).Select(Gaps).Distinct().Count() > 1)
                faults.Add($"'{row[0]}' has other gaps in other languages");
            // The key is checked as well, because it is what the player sees where a translation
            // is missing.
            if (row.Any(text => text.Any(letter => letter < FirstKorean && !DrawnFont.Instance.Has(letter))))
                faults.Add($"'{row[0]}' has a letter that the game's own font lacks");
        }
        Assert.Empty(faults);

        // The buffer can be longer than the row, so only the first size cells count. The range
        // copies them, which keeps the header intact while later rows are read. Null at the end of
        // the table stops the loop.
        static string[]? Row(GameByteReader reader) => reader.ReadCSV() is { } cells ? cells.buffer![..cells.size] : null;
        // Sorting lets a translation change the order: "{1} of {0}" and "{0}: {1}" both give
        // "{0{1". A gap used twice counts twice, and what follows the digit, such as a format, is
        // ignored.
        static string Gaps(string text) => string.Concat(Regex.Matches(text, @"\{\d").Select(gap => gap.Value).Order());
    }

    [Fact]
    public void EveryTextThatTheCodeAsksForIsInTheTable()
    {
        using var game = Player.Start();
        // Finds literals passed to a GameLocalization method and any literal that starts with
        // txt_. A literal followed by a plus is only part of a key and is skipped, as is one with
        // a brace not followed by a digit, since its text is known only at run time.
        var missing = SourceCode.Find("""(?:GameLocalization\.\w+\(|(?="txt_))"((?:[^"\\{]|\\.|\{\d)+)"(?!\s*\+)""")
            .Select(Regex.Unescape)
            .Where(key => !LumoLocalization.Exists(key));
        Assert.Empty(missing);
    }

    /// <summary>
    /// A row for "hello Mobile" wins over the one for "hello", so the second case gives Salut.
    /// Doubled quotes inside a quoted cell become one, and both a written \n and a real \r\n within
    /// quotes come out as a single line feed.
    /// </summary>
    [Theory]
    [InlineData("hello,Hello,Bonjour", "Bonjour")]
    [InlineData("hello,Hello,Bonjour\nhello Mobile,Hi,Salut", "Salut")]
    [InlineData("hello,Hello,", "hello")]                                        // a missing language shows the key
    [InlineData("hello,Hello,\"Bonjour, \"\"toi\"\"\"", "Bonjour, \"toi\"")]
    [InlineData("hello,Hello,Bon\\njour", "Bon\njour")]
    [InlineData("hello,Hello,\"Bon\r\njour\"\r\n\r\nnext,Next,Suivant", "Bon\njour")]
    public void ATableIsReadAsItWasMeant(string rows, string expected)
    {
        using var game = Player.Start();
        Assert.True(LumoLocalization.LoadCSV(Encoding.UTF8.GetBytes($"KEY,language_en,language_fr\n{rows}")));
        LumoLocalization.SetLanguage("language_fr");
        Assert.Equal(expected, LumoLocalization.Get("hello"));
        LumoLocalization.SetLanguage("language_xx");
        Assert.Equal(LumoLocalization.DEFAULT_LANGUAGE, LumoLocalization.language);   // English rather than bare keys
    }

    /// <summary>
    /// A script outweighs the region: zh_HK alone gives Traditional, but zh_Hans_HK gives
    /// Simplified. A language that the game lacks, as in sv_SE, falls back to English.
    /// </summary>
    [Theory]
    [InlineData("fr_FR", LumoLanguage.French)]
    [InlineData("zh_HK", LumoLanguage.ChineseTraditional)]
    [InlineData("zh_Hant_TW", LumoLanguage.ChineseTraditional)]
    [InlineData("zh_Hans_HK", LumoLanguage.ChineseSimplified)]
    [InlineData("sv_SE", LumoLanguage.English)]
    public void TheGameSpeaksTheComputersLanguageUntilThePlayerChooses(string locale, LumoLanguage expected)
    {
        using var game = Player.Start(new() { Scene = "CoverPage", Locale = locale });
        Assert.Equal(expected, LumoLanguageSetting.Language);
        game.Until("object AgeGateLanguage");
        game.Wait(0.5f);
        game.Tap("AgeGateLanguage");
        game.Wait(0.5f);
        game.Tap("Japanese");
        game.Expect("text スタート");
        game.Restart();
        // Nothing is tapped after the restart, so the Japanese text shows that the choice was
        // stored.
        game.Until("text スタート");
    }

    [Fact]
    public void EveryScreenIsTranslatedAndEveryTextFitsItsPlace()
    {
        var faults = new SortedSet<string>();
        foreach (var scene in PlayersScenes())
        {
            // what was said already stays in its language
            using var game = Player.Start(new() { Scene = scene, Locale = "ru_RU" });
            game.Wait(2);
            Check(game, scene, faults);
        }
        using (var game = Player.Start(new() { Scene = "CoverPage" }))
            foreach (var popup in game.PathsOf<ObjectTemplate>().Where(IsPopup).ToList())
            {
                LumoMainController.ShowPopup(popup);
                game.Wait(0.7f);
                Check(game, popup, faults);
                // Check looks at the labels of the whole game, so this popup must be gone before
                // the next one opens, or its texts would be reported under the wrong name.
                LumoMainController.Instance!.popManager.CloseAllModals();
                game.Wait(0.7f);
            }
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    /// <summary>
    /// ToList has to run here: the game ends on return, and a lazy query would ask for the scenes
    /// only after that. Configured scenes that don't exist are dropped.
    /// </summary>
    static List<string> PlayersScenes()
    {
        using var game = Player.Start(new() { Scene = "CoverPage" });
        return LumoMainController.Instance!.StartModule!.SceneConfigDataDic.Values.Select(scene => scene.sceneName)
            .Where(Scenes.Exists).ToList();
    }

    // The message popup has no texts of its own, and developers read English.
    static bool IsPopup(string path) => (path.Contains("popup") || path.Contains("modal")) && !path.EndsWith("genericdialog")
        && !path.Contains("sheet") && !path.Contains("shop");

    static void Check(Player game, string screen, SortedSet<string> faults)
    {
        foreach (var language in Languages)
        {
            LumoRoot.GetInstance<LumoLanguageSetSingal>()!.Dispatch(language);
            game.Wait(0.1f);
            // Labels without a single letter, such as plain numbers, need no translation and are
            // passed over.
            foreach (var label in SceneObject.FindAll<Label>().Where(label => label.Enabled && label.Text.Any(char.IsLetter)))
            {
                // One language is enough to find untranslated labels: IsKnown compares with the
                // Russian rows now, so a label that stayed English matches none. Markup is cut out
                // first, because the rows are compared with the bare text.
                if (language == LumoLanguage.Russia && !IsKnown(Regex.Replace(label.Text, "<[^>]*>", "")))
                    faults.Add($"{screen}: '{label.Text}' ({label.Object.Name}) is not in the table");
                if (!label.Fits(SmallestLetters))
                    faults.Add($"{screen}: '{label.Text}' ({label.Object.Name}, {language}) has too little room");
            }
        }
    }

    /// <summary>
    /// A list such as "Mia, Emma" is known if each part is. A row may hold a comma itself, so the
    /// whole text gets a try, too.
    /// </summary>
    static bool IsKnown(string text) => text.Contains(", ") ? text.Split(", ").All(IsKnown) || IsRow(text) : IsRow(text);

    static bool IsRow(string text) =>
        Names.Contains(text)
        || Enum.GetNames<ContactRoleName>().Contains(text)
        || RankData.Instance.GamePlayersName.Contains(text)
        || Countries.Contains(text)
        || Languages.Select(LumoLanguageSetting.GetOwnName).Contains(text)
        || LumoLocalization.dictionary.Keys.Any(key => IsFrom(LumoLocalization.Get(key), text));

    /// <summary>
    /// Turns the gaps of a row into wildcards: "Level {0}" is escaped, its gap becomes ".*", and
    /// "Level 12" matches. Rows without gaps are compared regardless of case, those with gaps
    /// letter for letter.
    /// </summary>
    static bool IsFrom(string pattern, string text) =>
        pattern.Equals(text, StringComparison.InvariantCultureIgnoreCase)
            || (pattern.Contains('{') && Regex.IsMatch(text, $"^{Regex.Replace(Regex.Escape(pattern), @"\\\{\d[^}]*}", ".*")}$"));
}
