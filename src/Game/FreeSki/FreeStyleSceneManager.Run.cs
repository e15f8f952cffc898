using SnowTown.FreeSki.Course;
using SnowTown.Kit;
using SnowTown.Publishing.Analytics;

namespace SnowTown.FreeSki;

// While she skis: what the runner tells becomes metres, coins, hearts and snow.
public sealed partial class FreeStyleSceneManager
{
    const float ShadowAhead = 24, ShadowStep = 10;              // metres
    const float SwaySpeed = 0.0001f, maxOffsetX = 0.005f;
    const float SkiReach = 0.511f, SkiSide = 0.068f;            // where the snow flies up
    const float ThrownAside = 0.4f, ThrownUp = 0.34f;          // for each metre ahead
    const int MobileItem = 1;
    static readonly float[] CoinFields = [50, 150, 250, 350, 450];   // metres before a flying runner

    readonly List<Particles> snowEffect = [], specialEffect = [];
    float changeDir = -1;

    /// <summary>A run is under way: who leaves the window finds it paused.</summary>
    bool isGameing;

    /// <summary>Off: the camera holds still while she falls.</summary>
    bool cameraControl;

    void Listen(CharacterMoveControl runner)
    {
        runner.effectShow = ControlEffect;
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

    // ---- snow below the skis ----

    void CreateSpray()
    {
        var skis = equipmentControl.Skis;
        for (var i = 1; i < skis.Length; i++)
        {
            var side = i == 1 ? -SkiSide : SkiSide;
            snowEffect.Add(Spray("FX/skis_effect", skis[i], side));
            specialEffect.Add(Spray("FX/skis_effect_small", skis[i], side));
        }
    }

    static Particles Spray(string template, SceneObject ski, float side)
    {
        var spray = LumoLoad.Instantiate<Particles>(template, ski.Transform)!;
        spray.Transform.LocalPosition = new(side, 0, -SkiReach);
        return spray;
    }

    /// <summary>Much snow in a turn, a little on the straight. It flies along with her, or nobody would see it.</summary>
    void ControlEffect(bool show, bool special)
    {
        foreach (var spray in snowEffect)
            Aim(spray, new(-skiRole!.TurnedTo * ThrownAside, ThrownUp, 1));
        foreach (var dust in specialEffect)
            Aim(dust, new(0, ThrownUp, 1));
        foreach (var spray in snowEffect)
            Switch(spray, show && !special);
        foreach (var dust in specialEffect)
            Switch(dust, show && special);
    }

    static void Aim(Particles effect, Vector3 way) => effect.Transform.LookAt(effect.Transform.Position + way);

    static void Switch(Particles effect, bool on)
    {
        if (on)
            effect.Play();
        else
            effect.Stop();
    }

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
        Display.ShowCoins(skilData.GetCoinNum);
        skiRole!.PlayGoldEffect();
    }

    // ---- rides ----

    void UpdateItemProgress(bool trigger, float progress, int itemType)
    {
        if (trigger)
        {
            Display.OpenPower(itemType == MobileItem ? "snowmobile" : "rocket");
            ControlSkidsandpoles(false);
        }
        Display.ShowPower(progress);
        if (progress > 0)
            return;
        Display.ClosePower();
        ControlSkidsandpoles(true);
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

    void LogLostLife()
    {
        var lost = (IsFirstRun, skilData.CurBloodNum) switch
        {
            (true, 2) => "FirstTimeFlow_11_running_1st_life_lost",
            (true, 1) => "FirstTimeFlow_11a_running_2nd_life_lost",
            (true, 0) => "FirstTimeFlow_11b_running_3rd_life_lost",
            (false, 2) when !_haveShowRevivePopup => "Runner_1st_life_lost",
            (false, 1) when !_haveShowRevivePopup => "Runner_2nd_life_lost",
            (false, 0) when !_haveShowRevivePopup => "Runner_3rd_life_lost",
            _ => null,
        };
        if (lost != null)
            LumoFlurry.LogEvent(lost);
    }

    // ---- how long a life lasts ----

    string? _recordEventKey;

    void TimeLife()
    {
        var key = skilData.CurBloodNum switch
        {
            3 => "Runner_1st_life_duration_unlocked",
            2 => "Runner_2nd_life_duration_unlocked",
            1 => _haveShowRevivePopup ? "Runner_RV_life_duration_unlocked" : "Runner_3rd_life_duration_unlocked",
            _ => null,
        };
        if (key == _recordEventKey)
            return;
        EndLifeTime();
        _recordEventKey = key;
        if (key != null)
            LumoFlurry.TimeStart(key);
    }

    void EndLifeTime()
    {
        if (_recordEventKey != null)
            LumoFlurry.TimeEnd(_recordEventKey);
        _recordEventKey = null;
    }
}
