using SnowTown.Characters.Motion;
using SnowTown.Characters.Roles;
using SnowTown.FreeSki.View;
using SnowTown.Kit;
using SnowTown.Presentation;
using SnowTown.Shell.Equipment;

namespace SnowTown.FreeSki;

/// <summary>
/// The runner: she skis ahead by herself, on three lanes, and answers strokes and everything she touches. What happens is told
/// to the scene by the callbacks.
/// </summary>
public sealed partial class CharacterMoveControl : GameView
{
    // Metres and seconds.
    const float MAXSPEED = 15, MobileSpeed = 22.5f, FlySpeed = 37.5f;
    const float SpeedGain = 10, SpeedLoss = 40;
    const float trackSpacing = 3;

    /// <summary>So much of her antlers, or she would carry every bar away with them.</summary>
    const float CrestBends = 0.6f;

    /// <summary>How much room she takes, standing, ducked and on the snowmobile.</summary>
    readonly record struct Figure(float Radius, float Height)
    {
        public static readonly Figure Upright = new(0.3f, 1.2f), Ducked = new(0.3f, 0.6f), Riding = new(0.7f, 1.4f);
    }

    readonly TouchController touchControl = new();
    LumoRoleEntity m_CurRole = null!;
    CapsuleMover roleControl = null!;
    ColliderTrigger characterColliderTrigger = null!;
    ControlType controlType;

    [Inject] public FreeSkiingGameData gameData { get; set; } = null!;

    public Action<bool, bool>? effectShow { get; set; }
    public Action<GuideType>? OnDoGuideControl { get; set; }
    public Action<SceneObject, ColliderTrigger>? OnColliderEnter { get; set; }
    public Action<bool>? OnPlayFall { get; set; }
    public Action? OnBeginRun { get; set; }
    public Action<bool>? OnUpdate { get; set; }
    public Action<bool, float, int>? OnUpdateItem { get; set; }
    public Action<bool>? OnTriggerFly { get; set; }

    public MoveType curMoveType { get; private set; }
    public float moveSpeed { get; private set; }

    /// <summary>She still pushes with her poles.</summary>
    public bool isSpeedUp { get; private set; }
    public bool IsGrounded { get; private set; }
    public bool CanControl => curMoveType == MoveType.Moveing && !LumoMainController.isPopupShowing;

    /// <summary>Nothing else to do than to enjoy it.</summary>
    public bool GlidesStraight =>
        curMoveType == MoveType.Moveing && IsGrounded && canChageTrack && !isSpeedUp && !isJumping && !isSlide && !isOnMobile && !isFlying;

    public static float GetTrackX(RaceTrack track) => trackSpacing * (int)track;

    public void InitCharacter(LumoRoleEntity target)
    {
        m_CurRole = target;
        roleControl = Object.Add<CapsuleMover>();
        ResetCollider();
        characterColliderTrigger = Object.Add<ColliderTrigger>();
        characterColliderTrigger.onEnter = OnCharacterColliderEnterTrigger;
        CameraBlurEffect.Instance.BlurCenter = new(0.5f, 0.55f);
        CreateEffects();
    }

    /// <summary>Takes everything off her again that the run has added.</summary>
    public void CleanCharacter()
    {
        Take(Figure.Upright);
        RemoveRides();
        LookAhead();
        CameraBlurEffect.Release();
        effectShow = null;
        roleControl.Destroy();
        characterColliderTrigger.Destroy();
        DestroyEffects();
        Destroy();
    }

    public void SetControlType(ControlType type) => controlType = type;

    protected override void OnFrame()
    {
        UpdateControls();
        CountDownMagnet();
        ShowProtection();
    }

    protected override void OnStep()
    {
        IsGrounded = CheckGround();
        if (curMoveType == MoveType.Moveing)
        {
            ChangeSpeed();
            Move();
        }
        else
            Tumble();
        OnUpdate?.Invoke(CanControl);
    }

    void ChangeSpeed()
    {
        var target = isOnMobile ? MobileSpeed : isFlying ? FlySpeed : MAXSPEED;
        isSpeedUp = moveSpeed < target;
        moveSpeed = isSpeedUp
            ? MathF.Min(moveSpeed + SpeedGain * Clock.Delta, target)
            : MathF.Max(moveSpeed - SpeedLoss * Clock.Delta, target);
    }

    void Move()
    {
        var place = Transform.Position;
        var up = isFlying && !needLand ? flyPosY - place.Y : Fall() * Clock.Delta;
        roleControl.Move(new(playerX - place.X, up, moveSpeed * Clock.Delta));
        FeelSlope(place);
    }

    void ResetCollider() => Take(isOnMobile ? Figure.Riding : Figure.Upright);

    void Take(Figure figure)
    {
        (roleControl.Center, roleControl.Radius, roleControl.Height) = (new(0, figure.Height / 2 - DistanceGroundMin, 0), figure.Radius, figure.Height);
        Crest.On(m_CurRole)?.Press(figure == Figure.Ducked ? CrestBends : 0);
    }

    void Play(QWAnimationData? motion) => m_CurRole.Animation.Play(motion);
}
