using SnowTown.FreeSki.Course;
using SnowTown.FreeSki.Runner;
using SnowTown.Shell.Records;

namespace SnowTown.FreeSki;

// While she skis: what the runner tells becomes metres, coins, hearts and snow.
public sealed partial class FreeStyleSceneManager
{
    const float ShadowAhead = 24, ShadowStep = 10;   // metres
    const float SwaySpeed = 0.0001f, maxOffsetX = 0.005f;
    const int MagnetItem = 3;
    static readonly string[] ItemIcons = ["", "snowmobile", "rocket", "magnet"];
    static readonly float[] CoinFields = [50, 150, 250, 350, 450];   // metres before a flying runner

    SkiSnow _snow = null!;
    float changeDir = -1;

    /// <summary>A run is under way: who leaves the window finds it paused.</summary>
    bool isGameing;

    /// <summary>Off: the camera holds still while she falls.</summary>
    bool cameraControl;

    void Listen(CharacterMoveControl runner)
    {
        runner.effectShow = (show, special) => _snow.Show(show, special, runner.TurnedTo);
        runner.OnUpdate = CharacterUpdate;
        runner.OnColliderEnter = OnColliderTrigger;
        runner.OnUpdateItem = UpdateItemProgress;
        runner.OnTriggerFly = OnTriggerFly;
        runner.OnPlayFall = UpdateBlood;
        runner.OnDoGuideControl = OnDoGuideControl;
        runner.OnBeginRun = OnBeginRun;
        runner.OnCloseCall = Breath.Gasp;
    }

    // ---- each step ----

    void CharacterUpdate(bool canControl)
    {
        if (cameraControl)
            cameraFlollow.UpdatePos();
        if (canControl)
            Sway();
        skilData.MoveDistance = CurRole.Transform.LocalPosition.Z - startPosZ;
        Display.ShowDistance(skilData.MoveDistance);
        MoveShadows();
    }

    /// <summary>The bent world swings slowly from side to side.</summary>
    void Sway()
    {
        FreeSkiingGameData.TrackOffsetX += Clock.Delta * changeDir * SwaySpeed;
        if (MathF.Abs(FreeSkiingGameData.TrackOffsetX) > maxOffsetX)
            changeDir = -MathF.Sign(FreeSkiingGameData.TrackOffsetX);
    }

    /// <summary>In steps, since the shadows of still things are drawn anew each time.</summary>
    void MoveShadows() =>
        Light.ShadowCenter = new(0, 0, MathF.Floor((CurRole.Transform.Position.Z + ShadowAhead) / ShadowStep) * ShadowStep);

    // ---- what she touches ----

    void OnColliderTrigger(SceneObject other, ColliderTrigger trigger)
    {
        if (other.Tag == "Pointer")
            TakeCoin(other);
        else if (!other.Name.Contains("triggerCollider"))
            OnColliderGuideTrigger(other);
        else
            EnterPart(other);
    }

    void EnterPart(SceneObject trigger)
    {
        if (trigger.Transform.Parent?.Object.Get<RacePartControl>(Search.Below) is { } part)
            console?.ShowTrack(part.GetTrackName());
        trigger.Destroy();
    }

    void TakeCoin(SceneObject coin)
    {
        coin.Destroy();
        skilData.GetCoinNum++;
        GameCenterData.Instance.SetCollectDiamondsAhievements(skilData.GetCoinNum);
        GameCenterData.Instance.AddCollectDiamondsNum();
        Display.ShowCoins(skilData.GetCoinNum);
        skiRole!.PlayGoldEffect();
    }

    // ---- rides ----

    void UpdateItemProgress(bool trigger, float progress, int itemType)
    {
        if (trigger)
            Display.OpenPower(ItemIcons[itemType]);
        Display.ShowPower(progress);
        if (progress <= 0)
            Display.ClosePower();
        if (itemType != MagnetItem && (trigger || progress <= 0))
            ControlSkidsandpoles(progress <= 0);
    }

    void OnTriggerFly(bool flyState)
    {
        ControlSkidsandpoles(!flyState);
        if (CurRole.Shadow.Exists())
            CurRole.Shadow.Object.ActiveSelf = !flyState;
        if (EnvironmnetControl.Instance is not { } course)
            return;
        if (!flyState)
            course.ClearCoins();
        else
            foreach (var ahead in CoinFields)
                course.CreateFlyCoins(CurRole.Transform.Position.Z + ahead);
    }

    void ControlSkidsandpoles(bool show)
    {
        Show(equipmentControl.Skis, show);
        Show(equipmentControl.skipoles, show);
    }

    static void Show(SceneObject[] pair, bool show)
    {
        foreach (var part in pair)
            part.ActiveSelf = show;
    }

    // ---- lives ----

    /// <summary>Also when a developer has given her new hearts; then she doesn't fall.</summary>
    public void UpdateBlood(bool isdebugAction)
    {
        if (!isdebugAction)
            cameraControl = false;
        if (skilData.NeedShowEquipAnim)
        {
            PlayEquipmentAnim();
            Fall.Show(CurRole.Object, isBig: skilData.equipAnimType != OverSomethingSmall);
        }
        skilData.NeedShowEquipAnim = false;
        Display.ShowHearts(skilData.CurBloodNum);
        LogLostLife();
        if (skilData.CurBloodNum < 1)
            LoseLastLife();
        TimeLife();
    }

    void OnBeginRun()
    {
        cameraControl = true;
        Fall.End();
        if (!haveHideEquipment)
            return;
        haveHideEquipment = false;
        foreach (var flying in _flyingEquipment)
            flying.Destroy();
        _flyingEquipment.Clear();
        ControlSkidsandpoles(true);
    }
}
