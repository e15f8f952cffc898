/*
 * Maps the states, prompts and hills of the ski jump to screen paths, texts and titles, and holds
 * the settings of its particle effects. The dictionaries of paths and prompts are filled by field
 * initialisers, the hill titles by the constructor. The views ask through the Get methods and have
 * to cope with an id that has no entry.
 */
using SnowTown.Presentation.Texts;
using SnowTown.SkiJump.Cameras;
using SnowTown.SkiJump.Guides;
using SnowTown.SkiJump.Hills;
using SnowTown.SkiJump.Jumper;
using SnowTown.SkiJump.Popups;

namespace SnowTown.SkiJump.Data;

/// <summary>
/// What the ski jump shows and plays. Texts are looked up when it is made, so a visit keeps the language in which it began.
/// </summary>
public sealed partial class JumpConfigData : JumpConfigBaseData
{
    /// <summary>
    /// Paths, not texts, so the language plays no part. A status that is to have its own screen
    /// needs an entry here, or GetRoleStatusUIAssetPath gives null.
    /// </summary>
    readonly Dictionary<RoleStatus, string> _roleStatusUIDatas = new()
    {
        [RoleStatus.Preparing] = "jump/jump_ui_preparing",
        [RoleStatus.Running] = "jump/jump_ui_running",
        [RoleStatus.PreparingTakingOff] = "jump/jump_ui_jumping",
        [RoleStatus.Flying] = "jump/jump_ui_flying",
    };

    readonly Dictionary<BubblePromptId, string> _bubblePromptInfos = new()
    {
        [BubblePromptId.SpeedUp] = GameLocalization.Get("txt_speed_up"),
        [BubblePromptId.TakeOff] = GameLocalization.Get("txt_take_off"),
        [BubblePromptId.Excellent] = GameLocalization.Get("txt_excellent"),
        [BubblePromptId.Good] = GameLocalization.Get("txt_good"),
        [BubblePromptId.TooLate] = GameLocalization.Get("txt_too_late"),
        [BubblePromptId.TooEarly] = GameLocalization.Get("txt_too_early"),
    };

    /// <summary>
    /// Separate from the bubbles even where the ids share a name: SpeedUp leads to "txt_speed_up"
    /// there and to "txt_jump_help_1" here.
    /// </summary>
    readonly Dictionary<ScreenTextPromptId, string> _screenTextPromptInfos = new()
    {
        [ScreenTextPromptId.SpeedUp] = GameLocalization.Get("txt_jump_help_1"),
        [ScreenTextPromptId.TakeOff] = GameLocalization.Get("txt_jump_help_2"),
        [ScreenTextPromptId.KeepBalance] = GameLocalization.Get("txt_jump_help_3"),
    };

    readonly Dictionary<HillType, HillTitleInfo> _hillTitleInfos = [];

    public JumpConfigData()
    {
        // These three come first and the first entry stays, so a later AddHillTitleInfo for Small,
        // Middle or Large changes nothing.
        AddHillTitleInfo(new(HillType.Small, "jump/ramp_ico_small", GameLocalization.Get("txt_jump_title_small")));
        AddHillTitleInfo(new(HillType.Middle, "jump/ramp_ico_middle", GameLocalization.Get("txt_jump_title_middle")));
        AddHillTitleInfo(new(HillType.Large, "jump/ramp_ico_large", GameLocalization.Get("txt_jump_title_large")));
    }

    /// <summary>
    /// Each JumpConfigData makes its own effect settings, so replacing one here leaves other
    /// instances as they are.
    /// </summary>
    public EffectInfo SpeedUpEffectInfo { get; set; } = new("particle/Particle_line_002", new(0, 0, 28), new(0, 180, 0));
    public EffectInfo SpeedFullEffectInfo { get; set; } = new("particle/Particle_speed_up_01", new(0, 0, 0.84f));
    public WindEffectInfo WindEffectInfo { get; set; } =
        new("particle/Particle_wind", new(0, 0, 12), new(0, 90, 0), new(new(0, 180, -5), new(0, 0, 5)));

    // None for what has no entry.
    public string? GetRoleStatusUIAssetPath(RoleStatus status) => _roleStatusUIDatas.GetValueOrDefault(status);
    /// <summary>
    /// JumpBubblePrompt shows no word when this is null, so a new bubble id needs its text in
    /// _bubblePromptInfos.
    /// </summary>
    public string? GetBubblePromptInfo(BubblePromptId id) => _bubblePromptInfos.GetValueOrDefault(id);
    public string? GetScreenTextPromptInfo(ScreenTextPromptId id) => _screenTextPromptInfos.GetValueOrDefault(id);
    public HillTitleInfo? GetHillTitleInfo(HillType type) => _hillTitleInfos.GetValueOrDefault(type);

    /// <summary>The first one of each hill stays.</summary>
    public void AddHillTitleInfo(HillTitleInfo info) => _hillTitleInfos.TryAdd(info.HillType, info);
}
