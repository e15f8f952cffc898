using System.IO;
using System.Text;
using SkiaSharp;

namespace Kiln;

/// <summary>Letters that can be drawn: the art's own, or a typeface of the system.</summary>
public abstract class Font
{
    static readonly PerRun<Font?> _default = new(() => null);
    static readonly PerRun<string> _language = new(() => App.Locale);

    /// <summary>What labels use unless their style names another; the game sets it at start.</summary>
    public static Font Default
    {
        get => _default.Value ??= SystemFont.ForText;
        set => _default.Value = value;
    }

    /// <summary>As in zh_TW: whose forms shared characters take. The game changes it with its own language.</summary>
    public static string Language
    {
        get => _language.Value;
        set => _language.Value = value;
    }

    /// <summary>For a word in one piece: the default font, or an installed one if that lacks a letter.</summary>
    public static Font For(string word)
    {
        foreach (var letter in word.EnumerateRunes())
            if (!Default.Has(letter.Value))
                return SystemFont.With(letter.Value, Language) ?? Default;
        return Default;
    }

    /// <summary>Whether this computer has all its letters.</summary>
    public static bool CanShow(string word)
    {
        var font = For(word);
        return word.EnumerateRunes().All(letter => font.Has(letter.Value));
    }

    /// <summary>
    /// Outlines of a text whose baseline starts at 0,0, y downwards, for a letter height of <paramref name="size"/>.
    /// </summary>
    public abstract SKPath Outline(string text, float size, bool bold);
    public abstract float Width(string text, float size, bool bold);

    /// <summary>What stands in a text, and how far from its beginning the outline of each letter begins.</summary>
    public abstract IEnumerable<(Rune Letter, float X)> Letters(string text, float size, bool bold);

    /// <summary>Whether it has a form for this character.</summary>
    public abstract bool Has(int character);

    /// <summary>How far the middle of its capitals lies above the baseline, for a size of 1.</summary>
    public virtual float Middle => 0.31f;
}

/// <summary>A typeface that is installed on the computer.</summary>
public sealed class SystemFont : Font
{
    /// <summary>
    /// By language and then in the order of preference: the same character looks different in Japan and in China.
    /// </summary>
    static readonly Dictionary<string, string[]> Families = new()
    {
        ["zh"] = ["PingFang SC", "Microsoft YaHei", "Noto Sans CJK SC", "Noto Sans SC", "WenQuanYi Micro Hei",
            "WenQuanYi Zen Hei", "Noto Serif CJK SC"],
        ["ja"] = ["Hiragino Maru Gothic ProN", "Hiragino Sans", "Yu Gothic", "Meiryo", "Noto Sans CJK JP", "Noto Sans JP",
            "IPAGothic", "VL Gothic", "Noto Serif CJK JP"],
        ["ko"] = ["Apple SD Gothic Neo", "Malgun Gothic", "Noto Sans CJK KR", "Noto Sans KR", "NanumGothic", "Noto Serif CJK KR"],
        ["zh_TW"] = ["PingFang TC", "Microsoft JhengHei", "Noto Sans CJK TC", "Noto Sans TC", "WenQuanYi Micro Hei",
            "Noto Serif CJK TC"],
        [""] = ["Arial Rounded MT Bold", "Nunito", "Segoe UI", "Helvetica Neue", "Noto Sans", "DejaVu Sans", "Arial"],
    };

    /// <summary>Skia's own list on Linux ends with the system's folder.</summary>
    static readonly string[] MoreFolders = ["/usr/local/share/fonts", ".local/share/fonts", ".fonts"];

    static readonly PerRun<Dictionary<string, SystemFont?>> _byLanguage = new(() => []);
    static readonly PerRun<List<SystemFont>> _all = new(LoadAll);

    /// <summary>Strong letters in any case: they stand beside the game's own, which are.</summary>
    readonly SKTypeface _typeface;

    SystemFont(SKTypeface typeface) => _typeface = typeface;

    public override float Middle => 0.36f;

    internal static Font ForText => Find("") ?? new SystemFont(SKTypeface.Default);

    /// <summary>An installed font with this character, the player's language first; null when the computer has none.</summary>
    internal static SystemFont? With(int character, string locale)
    {
        var language = locale.StartsWith("zh_TW") || locale.StartsWith("zh_HK") ? "zh_TW" : locale.Split('_')[0];
        if (Find(language) is { } own && own.Has(character))
            return own;
        foreach (var other in Families.Keys)
            if (Find(other) is { } font && font.Has(character))
                return font;
        return _all.Value.Where(font => font.Has(character)).MaxBy(font => font.IsFor(language));
    }

    static SystemFont? Find(string language)
    {
        var known = _byLanguage.Value;
        if (!Families.TryGetValue(language, out var families))
            return null;
        if (!known.TryGetValue(language, out var font))
            known[language] = font = families.Select(Load).FirstOrDefault(one => one != null);
        return font;
    }

    /// <summary>Whatever is installed, the bold ones first.</summary>
    static List<SystemFont> LoadAll()
    {
        var fonts = SKFontManager.Default;
        var home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
        return fonts.FontFamilies.Select(family => fonts.MatchFamily(family, SKFontStyle.Bold)).OfType<SKTypeface>()
            .Concat(MoreFolders.Select(folder => Path.Combine(home, folder)).Where(Directory.Exists).SelectMany(ReadFolder))
            .OrderBy(typeface => Math.Abs(typeface.FontWeight - (int)SKFontStyleWeight.Bold))
            .Select(typeface => new SystemFont(typeface)).ToList();
    }

    static IEnumerable<SKTypeface> ReadFolder(string folder)
    {
        foreach (var file in Directory.EnumerateFiles(folder, "*", new EnumerationOptions { RecurseSubdirectories = true }))
            for (var i = 0; SKTypeface.FromFile(file, i) is { } typeface; i++)
                yield return typeface;
    }

    bool IsFor(string language) => Families.TryGetValue(language, out var families)
        && families.Any(family => _typeface.FamilyName.StartsWith(family, StringComparison.OrdinalIgnoreCase));

    static SystemFont? Load(string family)
    {
        var fonts = SKFontManager.Default;
        var bold = fonts.MatchFamily(family, SKFontStyle.Bold);
        // A manager may answer with its nearest guess instead of nothing.
        return bold != null && bold.FamilyName.StartsWith(family, StringComparison.OrdinalIgnoreCase)
            ? new SystemFont(bold)
            : null;
    }

    public override bool Has(int character)
    {
        using var font = new SKFont(_typeface);
        return font.ContainsGlyph(character);
    }

    public override SKPath Outline(string text, float size, bool bold)
    {
        using var font = Sized(size, bold);
        return font.GetTextPath(text);
    }

    public override float Width(string text, float size, bool bold)
    {
        using var font = Sized(size, bold);
        return font.MeasureText(text);
    }

    public override IEnumerable<(Rune Letter, float X)> Letters(string text, float size, bool bold)
    {
        using var font = Sized(size, bold);
        return text.EnumerateRunes().Zip(font.GetGlyphOffsets(text));
    }

    SKFont Sized(float size, bool bold) => new(_typeface, size) { Embolden = bold };
}
