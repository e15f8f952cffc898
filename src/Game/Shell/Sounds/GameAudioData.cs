/*
 * Holds the tables that lead from sound IDs to clips and from scenes to music, and answers lookups
 * from them. InitAudioDatas passes the clips to the base class, grouped by ID. For a scene's music
 * there are two ways: by ID, with a shared default, or by clip name, where a version made for the
 * scene goes before the clip of the ID. A new scene needs an entry only if it shall not play the
 * shared music.
 */
using SnowTown.Kit;
using SnowTown.Kit.Sounds;
using static SnowTown.Kit.Sounds.LumoAudioID;

namespace SnowTown.Shell.Sounds;

/// <summary>Which clip stands behind each sound, and what music each scene plays.</summary>
public sealed class GameAudioData : LumoAudioBaseData
{
    // What is heard often has more than one.
    static readonly (LumoAudioID Id, string Clip)[] Clips =
    [
        (Button_Click_01, "sound_effect/button_click_01"),
        (Button_Click_01, "sound_effect/button_click_01_b"),
        (Button_Click_01, "sound_effect/button_click_01_c"),
        (Button_Click_02, "sound_effect/button_click_02"),
        (Button_Click_03, "sound_effect/button_click_03"),
        (Button_Click_04, "sound_effect/button_click_04"),
        (Button_Click_05, "sound_effect/button_click_05"),
        (Button_Click_05, "sound_effect/button_click_05_b"),
        (Button_Click_05, "sound_effect/button_click_05_c"),
        (Button_Click_06, "sound_effect/button_click_06"),
        (Button_Click_06, "sound_effect/button_click_06_b"),
        (Button_Click_06, "sound_effect/button_click_06_c"),
        (Button_Click_07, "sound_effect/button_click_07"),
        (Button_Click_07, "sound_effect/button_click_07_b"),
        (Button_Click_07, "sound_effect/button_click_07_c"),
        (Button_Click_12, "sound_effect/button_click_12"),
        (Button_Click_15, "sound_effect/button_click_15"),
        (Button_Click_15, "sound_effect/button_click_15_b"),
        (Button_Click_15, "sound_effect/button_click_15_c"),
        (Button_Click_16, "sound_effect/button_click_16"),
        (Button_Click_17, "sound_effect/button_click_17"),
        (Button_Click_18, "sound_effect/button_click_18"),
        (Button_Click_19, "sound_effect/button_click_19"),
        (Button_Click_20, "sound_effect/button_click_20"),
        (Nail_01, "sound_effect/nail_01"),
        (Nail_02, "sound_effect/nail_02"),
        (bgm_activites_music, "bgm/snow_star_activities"),
        (bgm_cover_map_music, "bgm/snow_star_map"),
        (bgm_party_music, "bgm/snow_star_party"),
        (bgm_skirunning_music01, "bgm/snow_star_ski"),
        (bgm_skiJump, "bgm/snow_star_competition"),
    ];

    /// <summary>All scenes without an entry share the music of <c>None</c>.</summary>
    static readonly Dictionary<LumoSceneID, LumoAudioID> m_SceneBgMusics = new()
    {
        [LumoSceneID.None] = bgm_activites_music,
        [LumoSceneID.CoverPage] = bgm_cover_map_music,
        [LumoSceneID.Map] = bgm_cover_map_music,
        [LumoSceneID.Party] = bgm_party_music,
        [LumoSceneID.FreeStyleSkiing] = bgm_skirunning_music01,
        [LumoSceneID.Jump] = bgm_skiJump,
    };

    /// <summary>Where she is looked after, a calmer version of the shared music plays; in the restaurant it cooks.</summary>
    static readonly Dictionary<LumoSceneID, string> m_SceneVersions = new()
    {
        [LumoSceneID.HairSalon] = "bgm/snow_star_activities_care",
        [LumoSceneID.Spa] = "bgm/snow_star_activities_care",
        [LumoSceneID.Clinic] = "bgm/snow_star_activities_care",
        [LumoSceneID.Restaurant] = "bgm/snow_star_activities_restaurant",
    };

    /// <summary>
    /// The Spa gets its own clip straight from the versions, whose paths have no ID in the clip
    /// table. The Map has no version, so its ID bgm_cover_map_music is looked up and leads to
    /// "bgm/snow_star_map".
    /// </summary>
    public string GetSceneBgMusicName(LumoSceneID scene) =>
        m_SceneVersions.TryGetValue(scene, out var clip) ? clip : GetAudioName(GetSceneBgMusicID(scene));

    /// <summary>
    /// Knows nothing of the versions: for the Spa it returns the shared bgm_activites_music,
    /// although the name lookup gives another clip. The entry for None must stay, or scenes without
    /// their own would throw here.
    /// </summary>
    public LumoAudioID GetSceneBgMusicID(LumoSceneID scene) =>
        m_SceneBgMusics.TryGetValue(scene, out var music) ? music : m_SceneBgMusics[LumoSceneID.None];

    /// <summary>
    /// Rows with the same ID become one call with all their clips, in table order: Button_Click_01
    /// is added once, with three. They need not stand next to each other.
    /// </summary>
    protected override void InitAudioDatas()
    {
        foreach (var sound in Clips.GroupBy(row => row.Id, row => row.Clip))
            AddAudioData(sound.Key, [.. sound]);
    }
}
