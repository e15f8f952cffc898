/*
 * Names the motions of the run with their voices, and picks among them. The static clips are
 * shared by all visits; the arrays group those that can stand in for each other, and the Get
 * methods draw from these. FreeStyleAnimData does the same for the wait before the start, but
 * remembers its last choice.
 */
using SnowTown.Characters.Motion;
using SnowTown.Foundation.Extensions;

namespace SnowTown.FreeSki;

// What she can do on the course.
public sealed partial class FreeSkiingGameData
{
    /// <summary>
    /// ReadyRun and Run use the same motion, once and looped. The free_car names match the clips in
    /// SnowmobileMoves, so that girl and snowmobile can play the same move together; a name changed
    /// here must change there too.
    /// </summary>
    public static readonly QWAnimationData
        StandBy = Clip("freeski_standby", "voice/player@free_standby02"),
        StandBy_01 = Clip("freeski_standby01", "voice/player@free_standby01"),
        StandBy_03 = Clip("freeski_standby03", "voice/player@free_standby03"),
        ReadyRun = Clip("freeski_run"),
        PrepareRun = Clip("freeski_prepare"),
        Run = Clip("freeski_run", wrap: WrapMode.Loop),
        SlipLeft = Clip("freeski_slip_L"),
        SlipRight = Clip("freeski_slip_R"),
        Slide = Clip("freeski_down"),
        Slide_end = Clip("freeski_down_end"),
        Slide_01 = Clip("freeski_down02"),
        Slide_end_01 = Clip("freeski_down02_end"),
        Jump_01 = Clip("free_jump01", "voice/player@free_jump01"),
        Jump_02 = Clip("free_jump02", "voice/player@free_jump02"),
        Jump_03 = Clip("free_jump03", "voice/player@free_jump03"),
        Jump_OnMobile = Clip("free_car_jump", "voice/snowmobile_jump"),
        Jump_Land = Clip("freeski_buffer"),
        Shake = Clip("free_shake"),
        LossBalance = Clip("sking_competition_flounder_front_loop", wrap: WrapMode.Loop),
        Win = Clip("free_win"),
        Fall = Clip("free_fall02", "voice/player@free_fail01"),
        Fall_StandBy = Clip("freeski_fail02", "voice/player@free_fail02"),
        Fly_Start = Clip("freeski_fly_start"),
        Fly = Clip("freeski_fly", wrap: WrapMode.Loop),
        Fly_End = Clip("freeski_fly_end"),
        Fly_Right = Clip("freeski_fly_right"),
        Fly_Left = Clip("freeski_fly_left"),
        Car_StandBy = Clip("free_car_standby", wrap: WrapMode.Loop),
        Car_Slide = Clip("free_car_down"),
        Car_Left = Clip("free_car_L"),
        Car_Right = Clip("free_car_R"),
        Car_End = Clip("free_car_end");

    /// <summary>
    /// Each way of going down is tied to its own way of coming up; mixed pairs would not fit.
    /// </summary>
    readonly AnimationSet[] slipAnims = [new(Slide, Slide_end), new(Slide_01, Slide_end_01)];
    /// <summary>
    /// Jump_OnMobile is left out, so a random jump never gives the one that belongs to the
    /// snowmobile.
    /// </summary>
    readonly QWAnimationData[] jumpDatas = [Jump_01, Jump_02, Jump_03];
    /// <summary>
    /// The order is the meaning: GetFallAnim uses its index directly, so 0 gives Fall, 1 gives
    /// Fall_StandBy and 2 gives null. The index must not be negative.
    /// </summary>
    readonly QWAnimationData[] fallDatas = [Fall, Fall_StandBy];

    /// <summary>
    /// Draws anew with each call, so keep the pair until she is up again: a second call may bring
    /// the ending of the other slide.
    /// </summary>
    public AnimationSet GetRandomSlide() => slipAnims.GetRandomItem();
    public QWAnimationData GetRandomJump() => jumpDatas.GetRandomItem();

    /// <summary>0: over something small, 1: into something big, else none.</summary>
    public QWAnimationData? GetFallAnim(int index) => index < fallDatas.Length ? fallDatas[index] : null;

    /// <summary>
    /// Plays once unless a loop is asked for, as for the motions that last until something else
    /// happens.
    /// </summary>
    static QWAnimationData Clip(string name, string voice = "", WrapMode wrap = WrapMode.Once) => new(name, voice, wrap);
}

/// <summary>Going down and coming up again.</summary>
public sealed record AnimationSet(QWAnimationData startAnimtion, QWAnimationData endAnimtion);

/// <summary>How she waits for the start: never the same twice in a row.</summary>
public sealed class FreeStyleAnimData : ISceneAnimationData
{
    readonly QWAnimationData[] m_basicData =
        [FreeSkiingGameData.StandBy, FreeSkiingGameData.StandBy_01, FreeSkiingGameData.StandBy_03];
    /// <summary>
    /// -1 is no index of the array, so the first draw is free to take any of the three.
    /// </summary>
    int oldIndex = -1;

    public QWAnimationData GetNextAnimData() => m_basicData[getRandomIndex()];

    /// <summary>
    /// Stores the draw and returns it in one step; the next call needs it to avoid a repeat.
    /// </summary>
    int getRandomIndex() => oldIndex = Chance.Shared.Another(m_basicData.Length, oldIndex);
}
