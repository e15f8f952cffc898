/*
 * Names the screens and sounds of the ski jump as string constants. They can be used without
 * making a JumpConfigData, so no text is looked up for them. The compiler can't tell whether an
 * asset exists, so a renamed asset has to be changed here too.
 */
namespace SnowTown.SkiJump.Data;

public sealed partial class JumpConfigData
{
    /// <summary>
    /// Screens that follow the jumper's status aren't listed here but in _roleStatusUIDatas, by
    /// RoleStatus.
    /// </summary>
    public const string ASSET_PATH_REPLAY_UI = "jump/jump_ui_replaying";
    public const string ASSET_PATH_POPUP_RESULT = "jump/jump_popup_result";
    public const string ASSET_PATH_POPUP_TOTAL_SCORE = "jump/jump_popup_total_score";
    public const string ASSET_PATH_POPUP_PAUSE = "jump/jump_popup_pause";

    // ---- the arena ----

    public const string BGMUSIC_RUNNING = "sound_effect/wind_loop";
    public const string SFX_TITLE = "sound_effect/contest_cards_in";
    public const string SFX_CROWD_CHEERING = "sound_effect/contest_18_intro_crowd_cheering";
    public const string SFX_START_WHISTLE = "sound_effect/competition_start_whistle";
    public const string SFX_CROWD_APPLAUDED = "sound_effect/contest_08_applauded";
    /// <summary>
    /// The paths of this sound and the next differ in one digit, so only the constants' names tell
    /// them apart.
    /// </summary>
    public const string SFX_FINAL_SCORE_NEW_RECORD = "sound_effect/2";
    public const string SFX_RESULT_STAMP = "sound_effect/1";

    // ---- the jumper ----

    public const string SFX_TAKE_OFF_BLING = "sound_effect/button_click_17";
    public const string SFX_PLAYER_MISS_TAKE_OFF = "sound_effect/player@arena_jump01-01";
    public const string SFX_PLAYER_LAND_FAILURE = "sound_effect/player@arena_barrier01-01";
    /// <summary>
    /// The spelling inside a path has to match the asset's; changing it here alone would leave the
    /// two apart.
    /// </summary>
    public const string SFX_SLED_START = "sound_effect/player@sking_competition_start";
    public const string SFX_SLED_RUNNING = "sound_effect/player@free_slip";
    public const string SFX_SLED_MISS_TAKEOFF = "sound_effect/player@sking_competition_slip_02";

    // ---- her skis on the snow, by the way she lands ----

    public const string SFX_SLED_LAND_FAIL01 = "sound_effect/player@sking_competition_fail01";
    public const string SFX_SLED_LAND_FAIL02 = "sound_effect/player@sking_competition_fail02";
    public const string SFX_SLED_LAND_FAIL03 = "sound_effect/player@sking_competition_fail03";
    public const string SFX_SLED_LAND_SUCCESS01 = "sound_effect/player@sking_competition_success01";
    public const string SFX_SLED_LAND_SUCCESS02 = "sound_effect/player@sking_competition_success02";
    public const string SFX_SLED_LAND_SUCCESS03 = "sound_effect/player@sking_competition_success03";
}
