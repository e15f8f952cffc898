namespace SnowTown.Data.Parameters;

public sealed class TextConfigData : IConfigData
{
    public string id = "";
    public string? key;
    public string? value;
    public string? lang;

    public string GetTableName() => "text_config";
    public string GetId() => id;
    public string ToLogString() => $"TextConfigData: Id:{id}, Key: {key}, Value: {value}, Lang:{lang}";
}

/// <summary>Texts that can change without a new build.</summary>
public sealed class TextConfigModel : ConfigModel<TextConfigData>
{
    [Inject]
    public SettingsStateModel settings { get; set; } = null!;

    /// <summary>The key itself when the player's language has no such text.</summary>
    public string GetText(string key) =>
        _configs.Find(text => text.key == key && text.lang == settings.Language())?.value ?? key;
}
