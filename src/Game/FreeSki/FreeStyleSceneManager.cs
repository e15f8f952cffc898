using SnowTown.FreeSki.View;
using SnowTown.Shell;
using SnowTown.Shell.Equipment;

namespace SnowTown.FreeSki;

/// <summary>The free run: the stars open it, three lives long it lasts, and at its end the stars are spent.</summary>
public sealed partial class FreeStyleSceneManager : GameGenericSceneBase
{
    const float startPosZ = -20;
    public static readonly Vector3 cameraStartPos = new(0, 0, 1.31f), cameraStartRotate = new(9.7821f, 0, 0);

    const float ShadowAhead = 24, ShadowStep = 10;
    const float SwaySpeed = 0.0001f, maxOffsetX = 0.005f;

    float changeDir = -1;
    CharacterMoveControl skiRole = null!;
    RunnerFigure _girl = null!;
    EquipmentControl equipmentControl = null!;

    /// <summary>Off: the camera holds still while she falls.</summary>
    bool cameraControl;

    public FollowControl cameraFlollow = null!;
    public CameraBreath Breath = null!;
    public Lighting Light = null!;
    public RunDisplay Display = null!;

    [Inject] public FreeSkiingGameData skilData { get; set; } = null!;

    protected override void initCharacter()
    {
        base.initCharacter();
        _girl = RunnerFigure.Create(null);
        _girl.Transform.LocalPosition = new(0, 0.14f, startPosZ);
    }

    protected override void OnLoadingFinished()
    {
        base.OnLoadingFinished();
        StartGame();
    }

    void StartGame()
    {
        InitMoveComponent();
        cameraFlollow.SetFollowTarget(_girl.Object);
        Breath.Runner = _girl.Object;
        cameraControl = true;
        skiRole.BeginRun(0.14f);
    }

    void InitMoveComponent()
    {
        skilData.Runner = _girl.Object;
        equipmentControl = Object.Add<EquipmentControl>();
        equipmentControl.InitEquip(_girl.Body);
        skilData.thisTimeGuideOver = true;
        skiRole = _girl.Object.Add<CharacterMoveControl>();
        skiRole.InitCharacter(_girl);
        skiRole.SetControlType(ControlType.Swip);
        skiRole.OnUpdate = CharacterUpdate;
        skiRole.OnColliderEnter = OnColliderTrigger;
        skiRole.OnPlayFall = _ =>
        {
            cameraControl = false;
            Display.ShowHearts(skilData.CurBloodNum);
        };
        skiRole.OnBeginRun = () => cameraControl = true;
    }

    void OnColliderTrigger(SceneObject other, ColliderTrigger trigger)
    {
        if (other.Tag != "Pointer")
            return;
        other.Destroy();
        skilData.GetCoinNum++;
        Display.ShowCoins(skilData.GetCoinNum);
        skiRole.PlayGoldEffect();
    }

    void CharacterUpdate(bool canControl)
    {
        if (cameraControl)
            cameraFlollow.UpdatePos();
        if (canControl)
            Sway();
        skilData.MoveDistance = _girl.Transform.LocalPosition.Z - startPosZ;
        Display.ShowDistance(skilData.MoveDistance);
        var ahead = _girl.Transform.Position.Z + ShadowAhead;
        Light.ShadowCenter = new(0, 0, MathF.Floor(ahead / ShadowStep) * ShadowStep);
    }

    /// <summary>The bent world swings slowly from side to side.</summary>
    void Sway()
    {
        FreeSkiingGameData.TrackOffsetX += Clock.Delta * changeDir * SwaySpeed;
        if (MathF.Abs(FreeSkiingGameData.TrackOffsetX) > maxOffsetX)
            changeDir = -MathF.Sign(FreeSkiingGameData.TrackOffsetX);
    }
}
