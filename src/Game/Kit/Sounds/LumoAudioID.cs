namespace SnowTown.Kit.Sounds;

/// <summary>What can be heard. Which clips belong to an id, the game's sound table says.</summary>
public enum LumoAudioID
{
    None = 0,
    Nail_01 = 100,
    Nail_02 = 101,
    machinery = 200,
    Button_Click_01 = 1001,
    Button_Click_02 = 1002,
    Button_Click_03 = 1003,
    Button_Click_04 = 1004,
    Button_Click_05 = 1005,
    Button_Click_06 = 1006,
    Button_Click_07 = 1007,
    Button_Click_12 = 1012,
    Button_Click_15 = 1015,
    Button_Click_16 = 1016,
    Button_Click_17 = 1017,
    Button_Click_18 = 1018,
    Button_Click_19 = 1019,
    Button_Click_20 = 1020,
    bgm_activites_music = 3001,
    bgm_cover_map_music = 3002,
    bgm_party_music = 3003,
    bgm_skirunning_music01 = 3004,
    bgm_skirunning_music02 = 3005,
    bgm_skiJump = 3006,
}
