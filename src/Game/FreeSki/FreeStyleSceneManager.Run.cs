/*
 * Turns the runner's callbacks into what the player sees. Listen ties them to the methods here:
 * CharacterUpdate moves camera, distance and shadows, OnColliderTrigger sorts what she touches,
 * and UpdateItemProgress and OnTriggerFly follow her rides. UpdateBlood handles a lost heart and
 * stops the camera, which stays still until OnBeginRun releases it.
 */
using SnowTown.FreeSki.Course;
using SnowTown.FreeSki.Runner;
using SnowTown.FreeSki.View;
using SnowTown.Records;

namespace SnowTown.FreeSki;

// While she skis: what the runner tells becomes metres, coins, hearts and snow.
public sealed partial class FreeStyleSceneManager
{
    /// <summary>
    /// MoveShadows rounds down to whole steps: at z = 3, (3 + 24) / 10 = 2.7 gives a centre of 20,
    /// which holds until z = 6 makes it 30.
    /// </summary>
    const float ShadowAhead = 24, ShadowStep = 10;   // metres
    const float ShakenAround = 6;                    // metres: a whole tree
    /// <summary>
    /// Indexed by itemType, so the order counts: 2 opens "rocket".
    /// </summary>
    static readonly string[] ItemIcons = ["", "snowmobile", "rocket", "magnet"];
    static readonly float[] CoinFields = [50, 150, 250, 350, 450];   // metres before a flying runner

    readonly WorldSway _sway = new();
    readonly LifeEvents _lifeEvents = new();

    /// <summary>Off: the camera holds still while she falls.</summary>
    bool cameraControl;

    void Listen(CharacterMoveControl runner)
    {
        // Reads _snow when it is called, not now: InitMoveComponent creates it only after Listen.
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
            _sway.Step();
        // Metres from the start, not from zero: at z = 80 she has come 80 + 20 = 100.
        skilData.MoveDistance = CurRole.Transform.LocalPosition.Z - startPosZ;
        Display.ShowDistance(skilData.MoveDistance);
        MoveShadows();
    }

    /// <summary>In steps, since the shadows of still things are drawn anew each time.</summary>
    void MoveShadows() =>
        Light.ShadowCenter = new(0, 0, MathF.Floor((CurRole.Transform.Position.Z + ShadowAhead) / ShadowStep) * ShadowStep);

    // ---- what she touches ----

    void OnColliderTrigger(SceneObject other, ColliderTrigger trigger)
    {
        // Coins are known by their tag, the parts of the course by their name; the rest is offered
        // to the lessons, which ignore names they don't know.
        if (other.Tag == "Pointer")
            TakeCoin(other);
        else if (!other.Name.Contains("triggerCollider"))
            OnColliderGuideTrigger(other);
        else
            EnterPart(other);
    }

    void EnterPart(SceneObject trigger)
    {
        // Without a parent, a part or a console nothing is shown, but the trigger goes all the
        // same. It is destroyed last, since the part is found through it.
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
        // A ride takes skis and poles away at its start and gives them back when progress reaches
        // 0; the steps between leave them alone. The magnet is no ride, so she keeps them.
        if (itemType != Magnet.Item && (trigger || progress <= 0))
            _gear.ControlSkidsandpoles(progress <= 0);
    }

    void OnTriggerFly(bool flyState)
    {
        _gear.ControlSkidsandpoles(!flyState);
        if (CurRole.Shadow.Exists())
            CurRole.Shadow.Object.ActiveSelf = !flyState;
        if (EnvironmnetControl.Instance is not { } course)
            return;
        // Flying from z = 100 lays coins at 150, 250, 350, 450 and 550; landing clears the course
        // of them.
        if (!flyState)
            course.ClearCoins();
        else
            foreach (var ahead in CoinFields)
                course.CreateFlyCoins(CurRole.Transform.Position.Z + ahead);
    }

    // ---- lives ----

    /// <summary>Also when a developer has given her new hearts; then she doesn't fall.</summary>
    public void UpdateBlood(bool isdebugAction)
    {
        if (!isdebugAction)
            cameraControl = false;
        // Lowered again below, so that one fall throws the gear and shakes the trees once.
        if (skilData.NeedShowEquipAnim)
        {
            _gear.PlayEquipmentAnim(skilData.equipAnimType, CurRole.Transform.Position);
            Fall.Show(CurRole.Object, isBig: skilData.equipAnimType != SkiGear.OverSomethingSmall);
            Light.ShadowsBesideFigures = ShakenAround;
        }
        skilData.NeedShowEquipAnim = false;
        Display.ShowHearts(skilData.CurBloodNum);
        // Logged before LoseLastLife can set _haveShowRevivePopup, so the loss goes out with the
        // flag as it was during that life; the timer below gets the new value.
        LifeEvents.LogLostLife(skilData.CurBloodNum, IsFirstRun, _haveShowRevivePopup);
        if (skilData.CurBloodNum < 1)
            LoseLastLife();
        _lifeEvents.TimeLife(skilData.CurBloodNum, _haveShowRevivePopup);
    }

    void OnBeginRun()
    {
        // Takes back what UpdateBlood set for the fall: the still camera, the fall view, the wider
        // shadows and the scattered gear.
        cameraControl = true;
        Fall.End();
        Light.ShadowsBesideFigures = 0;
        _gear.PickUp();
    }
}
