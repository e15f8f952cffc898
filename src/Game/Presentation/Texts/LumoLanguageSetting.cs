namespace SnowTown.Presentation.Texts;

public enum LumoLanguage
{
    English = 0,
    ChineseSimplified = 1,
    Japanese = 2,
    Korean = 3,
    ChineseTraditional = 4,
    Russia = 5,
    French = 6,
    Italien = 7,
    German = 8,
    Spanish = 9,
    Portuguese = 10,
}

/// <summary>Which language the game speaks: the one that the player chose, else the computer's.</summary>
public static class LumoLanguageSetting
{
    public const string SAVEKEY = "LumoLanguageSetting_SAVEKEY";

    /// <summary>Locale: how the computer names it, and whose forms shared characters take.</summary>
    readonly record struct Entry(LumoLanguage Language, string Column, string Locale, string OwnName);

    sealed class State
    {
        public LumoLanguage m_Language;
        public bool m_LanguageLoaded;
    }

    static readonly Entry[] Languages =
    [
        new(LumoLanguage.English, "language_en", "en", "English"),
        new(LumoLanguage.ChineseSimplified, "language_zh_hans", "zh_CN", "简体中文"),
        new(LumoLanguage.Japanese, "language_ja", "ja", "日本語"),
        new(LumoLanguage.Korean, "language_ko", "ko", "한국어"),
        new(LumoLanguage.ChineseTraditional, "language_zh_hant", "zh_TW", "繁體中文"),
        new(LumoLanguage.Russia, "language_ru", "ru", "Русский"),
        new(LumoLanguage.French, "language_fr", "fr", "Français"),
        new(LumoLanguage.Italien, "language_it", "it", "Italiano"),
        new(LumoLanguage.German, "language_de", "de", "Deutsch"),
        new(LumoLanguage.Spanish, "language_es", "es", "Español"),
        new(LumoLanguage.Portuguese, "language_pt", "pt", "Português"),
    ];

    static readonly PerRun<State> _state = new(() => new State());

    public static LumoLanguage Language => _state.Value.m_Language;

    public static string GetLanguageName(LumoLanguage language) => Find(language).Column;

    /// <summary>As its own speakers write it.</summary>
    public static string GetOwnName(LumoLanguage language) => Find(language).OwnName;

    /// <summary>Whether this computer has letters for it.</summary>
    public static bool IsReadable(LumoLanguage language) => Font.CanShow(GetOwnName(language));

    public static LumoLanguage GetDeviceLanguage() => Of(App.Locale);

    /// <summary>What the player has chosen, also in an earlier start.</summary>
    public static LumoLanguage GetWanted() =>
        Enum.TryParse(Preferences.Get(SAVEKEY, ""), out LumoLanguage chosen) && Enum.IsDefined(chosen)
            ? chosen
            : GetDeviceLanguage();

    /// <param name="locale">As in de_DE.</param>
    public static LumoLanguage Of(string locale) => locale.StartsWith("zh", StringComparison.Ordinal)
        ? ChineseOf(locale)
        : Array.Find(Languages, entry => locale.StartsWith(entry.Locale, StringComparison.Ordinal)).Language;

    /// <summary>Some systems name the script, as in zh_Hant_TW; else the country tells it.</summary>
    static LumoLanguage ChineseOf(string locale) =>
        locale.Contains("Hant") || !locale.Contains("Hans") && locale.Split('_')[^1] is "TW" or "HK" or "MO"
            ? LumoLanguage.ChineseTraditional
            : LumoLanguage.ChineseSimplified;

    /// <summary>Once at the start. What the computer speaks isn't saved: it may be another one next time.</summary>
    public static void LoadLanguage()
    {
        if (_state.Value.m_LanguageLoaded)
            return;
        var wanted = GetWanted();
        Apply(IsReadable(wanted) ? wanted : LumoLanguage.English);
        _state.Value.m_LanguageLoaded = LumoLocalization.IsDictionaryLoaded;
    }

    /// <summary>The player's choice, kept for good. Views hear of it by <see cref="LumoLanguageSetSingal"/> only.</summary>
    public static void SetLanguage(LumoLanguage language)
    {
        Preferences.Set(SAVEKEY, language.ToString());
        Preferences.Save();
        Apply(language);
    }

    static void Apply(LumoLanguage language)
    {
        _state.Value.m_Language = language;
        Font.Language = Find(language).Locale;
        LumoLocalization.SetLanguage(GetLanguageName(language));
    }

    static Entry Find(LumoLanguage language) =>
        Array.Find(Languages, entry => entry.Language == language) is { Column: not null } found ? found : Languages[0];
}
