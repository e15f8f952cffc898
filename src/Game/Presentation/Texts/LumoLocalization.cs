using System.Globalization;

namespace SnowTown.Presentation.Texts;

/// <summary>
/// Every text that the player reads, in her language: one table with a row for each text and a column for each language. A
/// text without a row shows its key, and the key is the English text.
/// </summary>
public static class LumoLocalization
{
    public const string DEFAULT_LANGUAGE = "language_en";

    const string Table = "GameLocalization";
    const string Header = "KEY";
    const string SaveKey = "Language";

    /// <summary>A row of this name wins over the plain one.</summary>
    const string PhoneVariant = " Mobile";

    /// <summary>They write 42,8.</summary>
    static readonly string[] WithComma =
        ["language_ru", "language_fr", "language_it", "language_de", "language_es", "language_pt"];
    static readonly NumberFormatInfo Comma = new() { NumberDecimalSeparator = "," };

    sealed class State
    {
        public Dictionary<string, string[]> mDictionary = [];
        public Dictionary<string, string> mOldDictionary = [];
        public string[] mLanguages = [];
        public int mLanguageIndex = -1;
        public string mLanguage = "";
        public bool localizationHasBeenSet;
        public Func<string, byte[]?>? loadFunction;
    }

    static readonly PerRun<State> _state = new(() => new State());

    static State Its => _state.Value;
    static string Saved => Preferences.Get(SaveKey, DEFAULT_LANGUAGE);

    /// <summary>Another source for the table than the game's content.</summary>
    public static Func<string, byte[]?>? loadFunction { get => Its.loadFunction; set => Its.loadFunction = value; }
    public static bool localizationHasBeenSet => Its.localizationHasBeenSet;
    public static bool isActive => true;
    public static bool IsDictionaryLoaded => Its.mDictionary.Count > 0 || Its.mOldDictionary.Count > 0;

    /// <summary>The names of the language columns.</summary>
    public static string[] knownLanguages
    {
        get
        {
            if (!Its.localizationHasBeenSet)
                LoadDictionary(Saved);
            return Its.mLanguages;
        }
    }

    /// <summary>The column in use; English for one that the table lacks.</summary>
    public static string language
    {
        get
        {
            if (Its.mLanguage == "")
                LoadAndSelect(Preferences.Get(SaveKey, knownLanguages.FirstOrDefault(DEFAULT_LANGUAGE)));
            return Its.mLanguage;
        }
        set
        {
            if (value != Its.mLanguage || !IsDictionaryLoaded)
                LoadAndSelect(value);
        }
    }

    /// <summary>All rows, with the names of the columns under "KEY".</summary>
    public static Dictionary<string, string[]> dictionary
    {
        get
        {
            Prepare();
            return Its.mDictionary;
        }
        set => (Its.mDictionary, Its.localizationHasBeenSet) = (value, true);
    }

    public static void SetLanguage(string name) => language = name;

    public static string Get(string key)
    {
        Prepare();
        return Find(key + PhoneVariant) ?? Find(key) ?? key;
    }

    public static string Localize(string key) => Get(key);

    /// <summary>With numbers as the language writes them.</summary>
    public static string Format(string key, params object?[] arguments) =>
        string.Format(WithComma.Contains(Its.mLanguage) ? Comma : NumberFormatInfo.InvariantInfo, Get(key), arguments);

    public static bool Exists(string key)
    {
        Prepare();
        return Has(key + PhoneVariant) || Has(key);

        static bool Has(string name) => Its.mDictionary.ContainsKey(name) || Its.mOldDictionary.ContainsKey(name);
    }

    public static bool LoadCSV(TextFile? asset) => LoadCSV(asset?.Bytes);

    /// <summary>False when the bytes hold no table; then the present one stays.</summary>
    public static bool LoadCSV(byte[]? bytes)
    {
        var reader = new GameByteReader(bytes);
        if (reader.ReadCSV() is not { size: >= 2 } header)
            return false;
        Its.mDictionary.Clear();
        header[0] = Header;
        Its.mLanguages = header.buffer![1..header.size];
        for (var record = header; record != null; record = reader.ReadCSV())
            AddCSV(record);
        return true;
    }

    /// <summary>A table for one language alone, with a line "key = text" for each text.</summary>
    public static void Load(TextFile asset) => Set(asset.Name, asset.Bytes);

    public static void Set(string name, byte[]? bytes) => Set(name, new GameByteReader(bytes).ReadDictionary());

    public static void Set(string name, Dictionary<string, string> table)
    {
        Remember(name);
        (Its.mOldDictionary, Its.mLanguageIndex, Its.mLanguages) = (table, -1, [name]);
        Its.localizationHasBeenSet = table.Count > 0;
    }

    static void Prepare()
    {
        if (!Its.localizationHasBeenSet)
            language = Saved;
    }

    static string? Find(string key) =>
        Its.mLanguageIndex >= 0 && Its.mDictionary.TryGetValue(key, out var texts) && Its.mLanguageIndex < texts.Length
            ? texts[Its.mLanguageIndex]
            : Its.mOldDictionary.GetValueOrDefault(key);

    static void AddCSV(GameBetterList<string> record)
    {
        if (record.size < 2 || record[0] == "")
            return;
        if (!Its.mDictionary.TryAdd(record[0], record.buffer![1..record.size]))
        {
            Its.mDictionary[record[0]] = record.buffer![1..record.size];
            Log.Warning($"Localization key '{record[0]}' is already present");
        }
    }

    static bool LoadDictionary(string name)
    {
        if (!Its.localizationHasBeenSet && LoadCSV(Read(Table)))
            return Its.localizationHasBeenSet = true;
        if (name == "")
            return false;
        Set(name, Read(name) is { Length: > 0 } bytes ? bytes : Read(DEFAULT_LANGUAGE));
        return IsDictionaryLoaded;
    }

    static byte[]? Read(string name) => Its.loadFunction != null ? Its.loadFunction(name) : Resources.Get<TextFile>(name)?.Bytes;

    static bool SelectLanguage(string name)
    {
        var column = Array.IndexOf(Its.mDictionary.GetValueOrDefault(Header, []), name);
        if (column < 0)
            return false;
        Its.mOldDictionary.Clear();
        Its.mLanguageIndex = column;
        Remember(name);
        return true;
    }

    static void LoadAndSelect(string name)
    {
        if (Its.mDictionary.Count == 0 && !LoadDictionary(name))
            return;
        if (!SelectLanguage(name) && Its.mOldDictionary.Count == 0)
            SelectLanguage(DEFAULT_LANGUAGE);
    }

    static void Remember(string name)
    {
        Its.mLanguage = name;
        Preferences.Set(SaveKey, name);
    }
}

/// <summary>The same under the name that the game uses.</summary>
public static class GameLocalization
{
    public static bool isActive => true;
    public static string Get(string key) => LumoLocalization.Get(key);
    public static string Localize(string key) => LumoLocalization.Localize(key);
    public static string Format(string key, params object?[] arguments) => LumoLocalization.Format(key, arguments);
}
