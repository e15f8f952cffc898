using SnowTown.SkiJump.Guides;
using SnowTown.SkiJump.Hills;
using SnowTown.SkiJump.Jumper;

namespace SnowTown.SkiJump;

/// <summary>What the scene is busy with.</summary>
public enum GamePlayMode
{
    /// <summary>Flights of the camera, popups: a tap skips.</summary>
    None = 0,
    GamePlay = 1,
    Replay = 2,
}

// True as last value: somebody who only shows a jump, and for whom nothing counts.
public sealed class RoleStatusChangeSignal : Signal<RoleStatus, bool>;
public sealed class RoleEnterTriggerSignal : Signal<Collider, bool>;

public sealed class RoleSpeedUpSignal : Signal<bool>;                  // the player's girl crouches, or stands up again
public sealed class GamePlayModeChangeSignal : Signal<GamePlayMode>;
public sealed class PauseGamePlaySignal : Signal<bool>;                // counted: the game goes on when all have let go

public sealed class ShowHillTitleSignal : Signal<HillType>;
public sealed class HideHillTitleSignal : Signal<HillType>;

public sealed class ShowBubbulePromptSignal : Signal<BubblePromptId>;                // a word; goes by itself
public sealed class ShowFingerPromptSignal : Signal<FingerPromptMode, int>;          // so many times; below 0: until it is hidden
public sealed class HideFingerPromptSignal : Signal<FingerPromptMode>;               // None: whichever is there
// so many seconds; 0 or below: until it is hidden
public sealed class ShowScreenTextPromptSignal : Signal<ScreenTextPromptId, float>;
public sealed class HideScreenTextPromptSignal : Signal<ScreenTextPromptId>;
