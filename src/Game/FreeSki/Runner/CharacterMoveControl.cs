using SnowTown.Characters.Roles;
using SnowTown.FreeSki.Course;
using SnowTown.FreeSki.View;
using SnowTown.Kit;
using SnowTown.Kit.Sounds;
using SnowTown.Presentation;

namespace SnowTown.FreeSki.Runner;

/// <summary>
/// The runner: she skis ahead by herself, on three lanes, and answers strokes and everything she touches. What happens is told
/// to the scene by the callbacks. Each part of her keeps its own state; here they come together.
/// </summary>
public sealed partial class CharacterMoveControl : GameView
{
    const float trackSpacing = 3;        // metres
    const float LaneIsHeard = 0.25f;     // of a whole side
    const float ProtectedAfterRide = 1;  // seconds
    const float LeftBelow = 0.25f;       // seconds until a snowmobile is gone from below her rocket

    readonly Strokes _strokes;
    readonly Lanes _lanes;
    readonly Leap _leap = new();
    readonly Duck _duck;
    readonly Pace _pace = new();
    readonly Magnet _magnet;
    readonly CloseCalls _closeCalls;
    readonly CoinTune _coins = new();
    readonly SkiRide _skis;
    float _safeUntil;

    public CharacterMoveControl()
    {
        _strokes = new(this);
        _lanes = new(this);
        _duck = new(this);
        _magnet = new(this);
        _closeCalls = new(this);
        Ride = _skis = new(this);
    }

    [Inject] public FreeSkiingGameData gameData { get; set; } = null!;

    public Action<bool, bool>? effectShow { get; set; }
    public Action<GuideType>? OnDoGuideControl { get; set; }
    public Action<SceneObject, ColliderTrigger>? OnColliderEnter { get; set; }
    public Action<bool>? OnPlayFall { get; set; }
    public Action? OnBeginRun { get; set; }
    public Action<bool>? OnUpdate { get; set; }
    public Action<bool, float, int>? OnUpdateItem { get; set; }
    public Action<bool>? OnTriggerFly { get; set; }
    public Action? OnCloseCall { get; set; }

    internal RunnerBody Body { get; private set; } = null!;
    internal RunnerEffects Effects { get; private set; } = null!;
    internal Ride Ride { get; private set; }

    public MoveType curMoveType { get; private set; }
    public float moveSpeed => _pace.moveSpeed;
    public bool isSpeedUp => _pace.isSpeedUp;
    public bool IsGrounded => Body.IsGrounded;
    public bool IsJumping => _leap.IsJumping;
    public bool IsFlying => Ride is RocketRide;

    /// <summary>Where the last change of lanes led: -1 left, 1 right.</summary>
    public int TurnedTo => _lanes.TurnedTo;
    public bool CanControl => curMoveType == MoveType.Moveing && !LumoMainController.isPopupShowing;
    internal bool isOnMobile => Ride is SnowmobileRide;
    bool isInvincible => Clock.Now < _safeUntil;

    /// <summary>Nothing else to do than to enjoy it.</summary>
    public bool GlidesStraight =>
        curMoveType == MoveType.Moveing && Ride == _skis
        && IsGrounded && _lanes.canChageTrack && !isSpeedUp && !IsJumping && !_duck.isSlide;

    public static float GetTrackX(RaceTrack track) => trackSpacing * (int)track;

    public void InitCharacter(LumoRoleEntity target)
    {
        Body = new(target, OnCharacterColliderEnterTrigger);
        CameraBlurEffect.Instance.BlurCenter = new(0.5f, 0.55f);
        Effects = new(this);
    }

    /// <summary>Takes everything off her again that the run has added.</summary>
    public void CleanCharacter()
    {
        Ride.Vehicle?.Destroy();
        foreach (var left in Object.GetAll<SnowmobileControl>(Search.Below))
            left.Object.Destroy();
        CameraBlurEffect.Release();
        effectShow = null;
        Body.Free();
        Effects.Destroy();
        Destroy();
    }

    /// <summary>Nothing goes on with her while she cheers beside her score.</summary>
    public void EndRun()
    {
        if (isOnMobile)
            GetOff();
        _magnet.End();
    }

    public void SetControlType(ControlType type) => _strokes.controlType = type;

    /// <summary>The lesson that waits for its stroke.</summary>
    public void SetGuideType(GuideType type) => _strokes.curGuideType = type;

    /// <summary>A short protection doesn't shorten a longer one.</summary>
    public void SetInvincible(float keeptime) => _safeUntil = MathF.Max(_safeUntil, Clock.Now + keeptime);

    public void PlayGoldEffect()
    {
        Effects.Sparkle();
        PlayInLane(_coins.Next());
    }

    /// <summary>The camera keeps her in the middle, but the ear knows on which side she is.</summary>
    internal void PlayInLane(string sound) =>
        LumoAudio.PlaySound(sound, pan: LaneIsHeard * _lanes.playerX / GetTrackX(RaceTrack.Right));

    protected override void OnFrame()
    {
        _strokes.UpdateControls();
        _magnet.CountDownMagnet();
        Effects.ShowProtection(isInvincible && curMoveType == MoveType.Moveing);
    }

    protected override void OnStep()
    {
        Body.CheckGround();
        if (curMoveType == MoveType.Moveing)
            Move();
        else
            Tumble();
        OnUpdate?.Invoke(CanControl);
    }

    // ---- rides ----

    public void ChangeOnMobile()
    {
        (Ride as SnowmobileRide)?.Refill();
        if (Ride != _skis)
            return;
        _duck.CancleSlide();
        GetOn(new SnowmobileRide(this));
    }

    /// <summary>A second one doesn't lengthen the flight.</summary>
    public void ChangeToFly()
    {
        if (IsFlying)
            return;
        _duck.CancleSlide();
        if (isOnMobile)
            GetOff(LeftBelow);
        _leap.Rest();
        _lanes.StandStraight();
        GetOn(new RocketRide(this));
    }

    void GetOn(Ride ride)
    {
        Ride = ride;
        ResetCollider();
        CameraBlurEffect.Instance.ShowEffect(ride.Blur);
        ride.Begin();
    }

    /// <summary>Back on her skis; for a moment nothing can happen to her.</summary>
    /// <param name="carries">Seconds in which the vehicle shrinks away below her.</param>
    internal void GetOff(float carries = 0)
    {
        (var ride, Ride) = (Ride, _skis);
        ride.End();
        if (carries > 0 && ride.Vehicle is { } left)
        {
            LumoAudio.StopOnTarget(left);
            Tween.Scale(left, Vector3.Zero, carries).With(Ease.InBack).Then(left.Destroy);
        }
        else
            ride.Vehicle?.Destroy();
        ResetCollider();
        CameraBlurEffect.Instance.CloseEffect();
        SetInvincible(ProtectedAfterRide);
    }

    internal void ResetCollider() => Body.Take(Ride.Figure);
}
