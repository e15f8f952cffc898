using SnowTown.Kit;
using SnowTown.Look;
using SnowTown.Look.Parts;
using SnowTown.Presentation;
using SnowTown.Shell.Stars;

namespace SnowTown.Party.Rings;

public enum ButtonType
{
    None = 0,
    One = 1,
    Double = 2,
}

/// <summary>A ring every two beats until the star is won, and what taps are worth.</summary>
public sealed class DanceButtonController : GameView
{
    const int BurstEvery = 5, MissesBeforeHelp = 3, MissesOnceHelped = 1;
    const float ShareAsleep = 0.2f, RimScale = 1;   // the golden ring shrinks by so much until it lies on the rim

    public Transform CombooButPanel = null!;
    public Particles[] mParEffect = [];
    public GymGoldFlyView gymGoldFlyView = null!;
    public GoldScoreBarView ScoreBarView = null!;
    public int CombooNum;

    /// <summary>Counts the points; only developers see it.</summary>
    public Label? ScoreNumText;

    int _missed;   // in a row
    bool _wasHelped;

    [Inject] public DanceData danceData { get; set; } = null!;

    public PartySong Song { get; set; } = null!;

    /// <summary>Five taps in a row have found their ring.</summary>
    public Action Cheered { get; set; } = () => { };

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(danceData.danceMissSignal, OnButtonMiss);
        Listen(danceData.danceClickButtonSignal, OnButtonClick);
        Listen(danceData.danceStartGameSignal, StartGame);
    }

    protected override void OnStart()
    {
        base.OnStart();
        danceData.InitDanceData();
        (danceData.gameState, danceData.ScoreNum, danceData.isCanCreateGymBtn) = (DanceGameState.None, 0, false);
    }

    // ---- rings come ----

    public void StartGame()
    {
        if (danceData.gameState == DanceGameState.Start)
            return;
        danceData.gameState = DanceGameState.Start;
        Run(OnLoop());
    }

    public IEnumerator OnLoop()
    {
        var last = -1.0;
        while (danceData.goldScore < DanceData.Enough && !ScoreBarView.isStarFull)
        {
            yield return null;
            var now = Math.Floor((Song.Now - LateFor(danceData.danceCrtGrade)) / danceData.delayTime);
            if (!danceData.isCanCreateGymBtn || !Song.Plays || now == last || now < 0)
                continue;
            last = now;
            RandomButton(danceData.danceCrtGrade);
        }
    }

    static float SpeedOf(DanceGrade grade) => grade switch
    {
        DanceGrade.Hard => 0.97f,
        DanceGrade.Normal => 0.94f,
        _ => 0.833f,
    };

    /// <summary>Seconds after the beat: faster rings come later, and all reach the rim on one.</summary>
    float LateFor(DanceGrade grade) => danceData.delayTime - RimScale / SpeedOf(grade);

    public ButtonType RandomButton(DanceGrade grade)
    {
        var type = Chance.Shared.Next(0, 100) <= danceData.DoubleButtonRatio ? ButtonType.Double : ButtonType.One;
        GenerButton(type, SpeedOf(grade));
        return type;
    }

    public void GenerButton(ButtonType type, float speed)
    {
        if (type == ButtonType.One)
        {
            var canClick = Chance.Shared.Next(0f, 1f) > ShareAsleep;
            var ring = Make<DanceSceneButton>(canClick ? DanceSceneButton.ToTap : DanceSceneButton.Asleep);
            ring.SetButtonPosition(danceData.getDanceOneButtonData(), canClick);
            ring.SetAnimSpeed(speed);
            Begin(ring.CircleAnim);
            if (canClick && _missed >= (_wasHelped ? MissesOnceHelped : MissesBeforeHelp))
            {
                _wasHelped = true;
                ring.Object.Add<PressOnBeat>(press => press.Ring = ring);
            }
        }
        else if (type == ButtonType.Double)
        {
            var rings = Make<DanceSceneDoubleButton>(DanceSceneDoubleButton.Template);
            rings.setButtonPosition(danceData.getDanceTwoButtonData(), true);
            rings.SetAnimSpeed(speed);
            Begin(rings.CircleAnim);
        }
    }

    T Make<T>(string template) where T : SceneComponent =>
        LumoLoad.Instantiate(template, CombooButPanel, LumoLoad.TransStayOption.Non)!.Get<T>()!;

    /// <summary>It may come a moment after its beat, and is as small already as if it had been in time.</summary>
    void Begin(RingClip clip)
    {
        clip.Song = Song;
        clip.Age = (float)((Song.Now - LateFor(danceData.danceCrtGrade)) % danceData.delayTime);
        clip.Show();
    }

    // ---- taps ----

    public void OnButtonClick(int score, Vector3 pos)
    {
        if (score >= 1)
        {
            _missed = 0;
            danceData.ScoreNum += score;
            if (++CombooNum == BurstEvery)
                Cheer();
        }
        var gold = RingScore.Gold(score);
        if (danceData.goldScore >= DanceData.Enough)
            gold = Math.Max(gold, 0);   // no ring comes any more to win it back
        if (danceData.goldScore < DanceData.Enough && danceData.goldScore + gold >= DanceData.Enough)
            StarOnItsWay.Note();
        danceData.goldScore += gold;
        Log.Info($"danceData.goldScore:{danceData.goldScore}");
        if (gold < 0 && ScoreBarView.CurScore() > 0)
            gymGoldFlyView.LoseCoin();
        gymGoldFlyView.GenerateStar(gold, pos);
        OnbuttonEffectOver(score);
    }

    public void OnbuttonEffectOver(int score)
    {
        if (score > 0 && ScoreNumText != null)
            Run(ScoreAnim(ScoreNumText));
    }

    IEnumerator ScoreAnim(Label text)
    {
        yield return Wait.EndOfFrame;
        Tween.Value(text.Object, int.Parse(text.Text), danceData.ScoreNum, 0.3f, points => text.Text = $"{(int)points}");
    }

    public void OnButtonMiss()
    {
        CombooNum = 0;
        _missed++;
    }

    void Cheer()
    {
        CombooNum = 0;
        mParEffect[Chance.Shared.Next(0, mParEffect.Length)].Play();
        Cheered();
    }
}

/// <summary>
/// A hand that presses a ring when the golden ring lies on its rim. It comes just before: who taps as soon as she sees it is in
/// time.
/// </summary>
sealed class PressOnBeat : SceneComponent
{
    const float PressesAt = 0.3f * 1.6f;   // seconds into the hand's lesson

    Hand? _hand;

    public DanceSceneButton Ring { get; set; } = null!;

    protected override void OnFrame()
    {
        if (Ring.isClicked)
        {
            _hand.OrNone()?.Object.Destroy();
            Destroy();
        }
        else if (_hand == null && Ring.CircleAnim.Age >= 1 / Ring.CircleAnim.Speed - PressesAt)
            _hand = Ui.Hand(Ring.Object).Press(14, -14);
    }
}
