/*
 * Handles a single target of the dance: Build puts a RingFace, the RingClip that shrinks its ring
 * and this view together. After OnStart, either a touch reaches ButtonDown or the end of the clip
 * reaches onButtonShowEnd, and mIsCanClick decides what each of them means. A touch is graded by
 * the ring's scale at that moment and reported through the signals of danceData. Once isClicked is
 * set, later touches and the clip's end are ignored.
 */
using SnowTown.Kit.Sounds;
using SnowTown.Presentation;
using SnowTown.Presentation.Widgets;

namespace SnowTown.Party.Rings;

/// <summary>A ring to tap on the beat, or a snowball that sleeps and had better be left alone.</summary>
public sealed class DanceSceneButton : GameView
{
    public const string ToTap = "Catwalk_Button_One_01", Asleep = "Catwalk_Button_One";
    const float EffectSeconds = 1;

    public RingClip CircleAnim = null!;
    public SceneObject mButtonObj = null!;
    public bool isClicked, mIsCanClick;
    public int mOnceScore;

    RingFace _face = null!;

    [Inject] public DanceData danceData { get; set; } = null!;

    [Template(ToTap)]
    static void Look(SceneObject root) => Build(root, isAsleep: false);

    [Template(Asleep)]
    static void LookAsleep(SceneObject root) => Build(root, isAsleep: true);

    static void Build(SceneObject root, bool isAsleep)
    {
        root.Add<Group>();
        var face = RingFace.Add(root, "Ring", isAsleep);
        var clip = root.Add<RingClip>(clip => clip.Rings = [face.Circle]);
        root.Add<DanceSceneButton>(ring => (ring._face, ring.mButtonObj, ring.CircleAnim) = (face, face.Target, clip));
    }

    public void SetButtonPosition(LumoDanceOneButtonClickData pButtonData, bool canClick)
    {
        Transform.LocalPosition = new(pButtonData.ButtonPosX, pButtonData.ButtonPosY, Transform.LocalPosition.Z);
        mIsCanClick = canClick;
        // The place in the array picks the colour, so the data of a ring that can be tapped must
        // be in mDanceOneButtonDatas: IndexOf gives -1 otherwise, and SetColor can't take a
        // negative number.
        if (canClick)
            _face.SetColor(Array.IndexOf(danceData.mDanceOneButtonDatas, pButtonData));
    }

    public void SetAnimSpeed(float speed) => CircleAnim.Speed = speed;

    protected override void OnStart()
    {
        base.OnStart();
        Init();
    }

    public void Init()
    {
        EventTriggerListener.Get(mButtonObj).onDown += ButtonDown;
        CircleAnim.Ended = onButtonShowEnd;
    }

    public void ButtonDown(SceneObject pObj)
    {
        if (pObj != mButtonObj || isClicked)
            return;
        var place = pObj.Transform.Position;
        if (!mIsCanClick)
        {
            isClicked = true;
            mOnceScore = -1;
            danceData.danceClickButtonSignal.Dispatch(mOnceScore, place);
            LumoAudio.PlaySound("warning");
            Object.Destroy();
            return;
        }
        var grade = RingScore.GradeOf(_face.Scale, isDouble: false);
        // At speed 1, a tap after 0.75 s finds the scale at 0.75, which is Cool and 70 points. The
        // score is stored before ShowEffects runs, because that turns it into the 3 gold shown
        // with the word.
        mOnceScore = RingScore.Points(grade, isDouble: false);
        Run(ShowEffects(grade));
        if (grade == RingGrade.Perfect)
            danceData.danceClickPerfectSignal.Dispatch();
        danceData.danceClickButtonSignal.Dispatch(mOnceScore, place);
    }

    public void onButtonShowEnd()
    {
        if (isClicked)
            return;
        mOnceScore = 0;
        // A snowball that was left alone goes quietly, without a miss signal.
        if (!mIsCanClick || danceData.goldScore >= DanceData.Enough)   // who has won misses nothing more
        {
            Object.Destroy();
            return;
        }
        Run(ShowEffects(RingGrade.Miss));
        danceData.danceMissSignal.Dispatch();
    }

    IEnumerator ShowEffects(RingGrade grade)
    {
        isClicked = true;
        _face.Burst(grade, RingScore.Gold(mOnceScore));
        yield return Wait.Seconds(EffectSeconds);
        Object.Destroy();
    }
}
