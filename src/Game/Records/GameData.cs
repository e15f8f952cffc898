namespace SnowTown.Records;

/// <summary>One for the whole program. The game itself keeps what it knows in <see cref="GameGlobalData"/>.</summary>
public sealed class GameData
{
    static readonly PerRun<GameData> _instance = new(() => new());

    public static GameData Instance => _instance.Value;
    public static bool TestMode => true;

    public GameRecordStateModel? recordStateModel { get; set; }
    public bool AppIsNewInstalled { get; set; }

    public void Init()
    {
    }
}

public static class LumoCurrentBundleVersion
{
    public const string version = "1.0.2";
}

/// <summary>Names of pictures, particles and a sound that several places share.</summary>
public static class PlayerKey
{
    public const string button_category_normal = "Category/btn_item_normal";
    public const string button_category_focus = "Category/btn_item_focus";
    public const string Nailsalon_Particle_001 = "particle/Particle_nail_star_001";
    public const string Nailsalon_Particle_002 = "particle/Particle_nail_star_002";
    public const string GameAudioType_Nail_Remove = "button_click_07";
}
