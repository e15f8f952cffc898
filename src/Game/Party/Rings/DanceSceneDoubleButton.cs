/*
 * Runs two linked targets on one RingClip, so that both shrink and run out together.
 * setButtonPosition lays out the rings and the ribbon, Init wires the touches, and Tap grades a
 * ring by its own scale. When the clip ends, onButtonShowEnd shuts out further taps and misses
 * what is still untapped. Each ring thus goes through ShowEffects by a tap or by a miss, and the
 * object is destroyed when the second of these effects ends.
 */
using SnowTown.Look;
using SnowTown.Presentation;
using SnowTown.Presentation.Widgets;

namespace SnowTown.Party.Rings;

/// <summary>Two rings on a ribbon, each tapped by itself. Who hits both sees hearts rain from it; gold they bring none.</summary>
public sealed class DanceSceneDoubleButton : GameView
{
    public const string Template = "Catwalk_Button_Double";
    const float mFlashWidth = 479, RibbonHeight = 34, EffectSeconds = 1;
    const int Hearts = 7;

    readonly bool[] _isTapped = new bool[2];
    RingFace[] _faces = [];
    SceneObject mFlash = null!;
    int _left = 2;   // effects that are still to end
    bool _isOver;

    public RingClip CircleAnim = null!;
    public bool mIsCanClick;
    public int mOnceScore;

    [Inject] public DanceData danceData { get; set; } = null!;

    [Template(Template)]
    static void Look(SceneObject root)
    {
        var ribbon = Ui.Picture(root, "Ribbon", Sprites.Track(Palette.Pink), mFlashWidth, RibbonHeight).Object;
        RingFace[] faces = [RingFace.Add(root, "Ring1"), RingFace.Add(root, "Ring2")];
        var clip = root.Add<RingClip>(clip => clip.Rings = [.. faces.Select(face => face.Circle)]);
        root.Add<DanceSceneDoubleButton>(both => (both._faces, both.mFlash, both.CircleAnim) = (faces, ribbon, clip));
    }

    public SceneObject mButton1Obj => _faces[0].Target;
    public SceneObject mButton2Obj => _faces[1].Target;

    public void setButtonPosition(LumoDanceTwoButtonClickData pButtonData, bool canClick)
    {
        var (first, second) = (new Vector2(pButtonData.Button1PosX, pButtonData.Button1PosY),
            new Vector2(pButtonData.Button2PosX, pButtonData.Button2PosY));
        _faces[0].Transform.LocalPosition = new(first, 0);
        _faces[1].Transform.LocalPosition = new(second, 0);
        _faces[1].SetColor(1);
        var way = second - first;
        var ribbon = mFlash.Transform;
        ribbon.LocalPosition = new((first + second) / 2, 0);
        // Rings at (0, 0) and (100, 100) give a slope of 1 and so 45 degrees, with the ribbon's
        // middle at (50, 50) and an X scale of 141.4 / 479, about 0.3. Swapping the rings gives
        // the same angle, as only the slope counts. The case for X == 0 also keeps 0 / 0 out of
        // Atan when both rings share one place.
        ribbon.LocalAngles = new(0, 0, way.X == 0 ? 90 : MathF.Atan(way.Y / way.X) * 180 / MathF.PI);
        ribbon.LocalScale = ribbon.LocalScale with { X = way.Length() / mFlashWidth };
        // False only makes Tap ignore touches: the clip still runs out, and both rings are then
        // missed.
        mIsCanClick = canClick;
    }

    public void SetAnimSpeed(float speed) => CircleAnim.Speed = speed;

    protected override void OnStart()
    {
        base.OnStart();
        Init();
    }

    public void Init()
    {
        EventTriggerListener.Get(mButton1Obj).onDown += Button1Down;
        EventTriggerListener.Get(mButton2Obj).onDown += Button2Down;
        CircleAnim.Ended = onButtonShowEnd;
    }

    public void Button1Down(SceneObject pObj) => Tap(0);
    public void Button2Down(SceneObject pObj) => Tap(1);

    void Tap(int ring)
    {
        if (!mIsCanClick || _isOver || _isTapped[ring])
            return;
        var grade = RingScore.GradeOf(_faces[ring].Scale, isDouble: true);
        mOnceScore = RingScore.Points(grade, isDouble: true);
        Run(ShowEffects(ring, grade));
        // ShowEffects marks a ring as tapped, so the other mark is set only when this is the
        // second tap; its grade doesn't matter.
        if (_isTapped[1 - ring])
            RainHearts();
        if (grade == RingGrade.Perfect)
            danceData.danceClickPerfectSignal.Dispatch();
        danceData.danceClickButtonSignal.Dispatch(mOnceScore, _faces[ring].Transform.Position);
    }

    /// <summary>A ring that was tapped stays tapped, however early; each other one is missed.</summary>
    public void onButtonShowEnd()
    {
        _isOver = true;
        for (var ring = 0; ring < _faces.Length; ring++)
        {
            if (_isTapped[ring])
                continue;
            mOnceScore = 0;
            Run(ShowEffects(ring, RingGrade.Miss));
            // Sent for each ring, so a pair that nobody touched gives two misses.
            danceData.danceMissSignal.Dispatch();
        }
    }

    IEnumerator ShowEffects(int ring, RingGrade grade)
    {
        _isTapped[ring] = true;
        mFlash.ActiveSelf = false;
        _faces[ring].Burst(grade);
        yield return Wait.Seconds(EffectSeconds);
        if (--_left == 0)
            Object.Destroy();
    }

    void RainHearts()
    {
        var (from, to) = (_faces[0].Transform.LocalPosition, _faces[1].Transform.LocalPosition);
        for (var i = 0; i < Hearts; i++)
        {
            // The half step centres the hearts in seven equal parts of the way: between x = -210
            // and 210 they start at -180, -120 and so on to 180, not on the rings themselves.
            var place = Vector3.Lerp(from, to, (i + 0.5f) / Hearts);
            var heart = Ui.Icon(Object, "Heart", "heart", 38).At(place.X, place.Y).Object;
            Tween.MoveAxis(heart, Axis.Y, place.Y - 150 - 30 * (i % 3), EffectSeconds - 0.1f).With(Ease.InQuad);
            // The fade runs from 0.6 s to 0.9 s and ends with the fall, just before the second
            // ring's effect destroys the object at 1 s.
            Tween.Fade(heart, 0, 0.3f).After(EffectSeconds - 0.4f);
        }
    }
}
