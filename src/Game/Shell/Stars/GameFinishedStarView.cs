/*
 * Plays the scene of a newly won star and then closes its popup. ShowStarEffect starts
 * ProcessEffect, which runs the steps by waiting between them: the star falls, the bar slides in,
 * the star flies to its goal there, and all fades out. Both the end of the routine and the end of
 * the scene close the popup, and OnClosed then reports completion. The parts are moved by tweens
 * that run beside the routine, so its waits and their lengths must be changed together.
 */
using SnowTown.Kit;
using SnowTown.Kit.Sounds;
using SnowTown.Look;
using SnowTown.Presentation;
using SnowTown.Presentation.Modals;
using SnowTown.Records;

namespace SnowTown.Shell.Stars;

/// <summary>The star falls out of the full score bar, shines, and flies to the others that she has won.</summary>
public sealed class GameFinishedStarView : GameView
{
    public const string Template = "FinishedStarPrefab";

    const float FallSeconds = 1, FlySeconds = 0.65f, BarSeconds = 0.3f;
    const float PointsPassed = 144;   // degrees: two points of the star on, so that it stands upright again
    /// <summary>
    /// The star's width once it sits in the bar; at a full size of 430 this makes a scale of about
    /// 0.16.
    /// </summary>
    const float AcrossInBar = 69;

    /// <summary>
    /// Added up, the knocks come at 0.36, 0.73 and 0.91 seconds, where the OutBounce of the fall
    /// touches the ground. They hold only for a FallSeconds of 1.
    /// </summary>
    static readonly float[] Knocks = [0.36f, 0.37f, 0.18f];   // seconds from touch to touch while it bounces

    readonly CoveredGame _place = new();
    AppModalView _popup = null!;
    Routine? effectCoro;
    int curStarNum;

    [Inject] public GameRecordStateModel recordStateModel { get; set; } = null!;
    [Inject] public EndSceneSignal endSceneSignal { get; set; } = null!;
    [Inject] public FinishedStarBeginSignal finishedStarBeginSignal { get; set; } = null!;
    [Inject] public FinishedStarCompleteSignal finishedStarCompleteSignal { get; set; } = null!;

    public FinishedStarParts Parts { get; set; } = null!;

    /// <summary>Of its own size.</summary>
    float SizeInBar => AcrossInBar / Parts.At.StarSize;

    /// <summary>From the beginning.</summary>
    public void ShowStarEffect()
    {
        effectCoro?.Stop();
        effectCoro = Run(ProcessEffect());
    }

    protected override void OnWake()
    {
        // The popup sits on the root, above this view. AddListeners subscribes to it, so it must
        // be known by then.
        _popup = Object.Get<AppModalView>(Search.Above)!;
        base.OnWake();
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(endSceneSignal, onEndSceneEvent);
        _popup.CloseCompleteEvent += OnClosed;
    }

    protected override void RemoveListeners()
    {
        _popup.CloseCompleteEvent -= OnClosed;
        base.RemoveListeners();
    }

    protected override void OnStart()
    {
        base.OnStart();
        ShowStarEffect();
    }

    // Another popup lay over it for a while.
    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Still null when first enabled, as OnStart makes the first run; after that, coming back
        // plays the effect from the beginning.
        if (effectCoro != null)
            ShowStarEffect();
    }

    protected override void OnDisabled()
    {
        // The routine uncovers too before it fades out, so Uncover has to bear a second call.
        _place.Uncover();
        base.OnDisabled();
    }

    void onEndSceneEvent(LumoSceneID scene) => _popup.Close();

    void OnClosed()
    {
        // Closing may come in the middle of the effect, when the scene ends, so the routine is
        // stopped before completion is reported.
        effectCoro?.Stop();
        finishedStarCompleteSignal.Dispatch();
    }

    IEnumerator ProcessEffect()
    {
        // Sent again with each replay, while completion is sent only on closing.
        finishedStarBeginSignal.Dispatch();
        ShowStarsSoFar();
        Fall();
        Run(Knock());
        yield return Wait.Seconds(0.1f);
        Tween.Scale(Parts.Light, Vector3.One, BarSeconds);
        // The bar starts at 0.8 seconds, while the star still bounces, and is in place at 1.1; the
        // flight begins at 1.15.
        yield return Wait.Seconds(FallSeconds - 0.3f);
        Tween.MoveAxis(Parts.Bar.Object, Axis.X, Parts.At.Bar.X, BarSeconds).With(Ease.OutBack);
        yield return Wait.Seconds(BarSeconds + 0.05f);
        Glitter(200);
        Fly();
        yield return Wait.Seconds(FlySeconds);
        Arrive();
        yield return Wait.Seconds(BarSeconds);
        Tween.MoveAxis(Parts.Bar.Object, Axis.X, Parts.OutsideX, BarSeconds).With(Ease.InBack);
        _place.Uncover();
        Parts.Her.End();
        Tween.Fade(Parts.All.Object, 0, BarSeconds);
        yield return Wait.Seconds(BarSeconds);
        _popup.Close();
    }

    void ShowStarsSoFar()
    {
        // The record still counts without this star: 2 of 5 makes 3 the goal to fly to, and 5 of 5
        // stays at 5.
        curStarNum = Math.Clamp(recordStateModel.currentStar + 1, 0, recordStateModel.maxStar);
        Parts.Bar.ShowGoals(recordStateModel.maxStar);
        Parts.Bar.updateStatus(recordStateModel.currentStar, recordStateModel.maxStar);
        Parts.Bar.Transform.LocalPosition = new(Parts.OutsideX, Parts.At.Bar.Y, 0);
        Parts.All.Alpha = 0;
        Tween.Fade(Parts.All.Object, 1, 0.2f).Then(() => _place.Cover());
    }

    /// <summary>Out of the score bar's icon, growing and bouncing.</summary>
    void Fall()
    {
        var star = Parts.Star;
        // After an earlier run the star hangs on the bar, so a replay has to take it back before
        // placing it.
        star.Transform.SetParent(Transform);
        var icon = SceneObject.Find(GameGoldMoveView.TargetName);
        star.Transform.LocalPosition = icon == null ? new(-500, 330, 0) : Transform.ToLocal(icon.Transform.Position);
        star.Transform.LocalAngles = new(0, 0, PointsPassed);
        star.Transform.LocalScale = new(SizeInBar);
        (Parts.Light.Transform.LocalPosition, Parts.Light.Transform.LocalScale) = (Parts.At.Star, Vector3.Zero);
        // The stage picture lies outside the scaled layer that holds the star, so its positions
        // need the scale multiplied in.
        Parts.Stage.Transform.LocalPosition = Parts.At.Star * FinishedStarParts.Scale;
        Tween.TurnBy(star, new(0, 0, -PointsPassed), FallSeconds);
        Tween.MoveAxis(star, Axis.X, Parts.At.Star.X, FallSeconds * 0.5f).With(Ease.OutCubic);
        Tween.MoveAxis(star, Axis.Y, Parts.At.Star.Y, FallSeconds).With(Ease.OutBounce);
        Tween.Scale(star, Vector3.One, FallSeconds * 0.66f).With(Ease.InQuad);
    }

    static IEnumerator Knock()
    {
        foreach (var pause in Knocks)
        {
            yield return Wait.Seconds(pause);
            LumoAudio.PlaySound(LumoAudioID.Button_Click_01);
        }
    }

    /// <summary>Up once more, and down into its place among the others. Its light goes with it.</summary>
    void Fly()
    {
        var star = Parts.Star;
        var from = star.Transform.LocalPosition;
        var to = Transform.ToLocal(Parts.Bar.Goal(curStarNum).Position);
        var way = to - from;
        Tween.Scale(Parts.Light, Vector3.Zero, FlySeconds * 0.8f);
        Tween.TurnBy(star, new(0, 0, PointsPassed), FlySeconds);
        Tween.Scale(star, new(SizeInBar), FlySeconds).With(Ease.InQuad);
        // The negative factors turn the way's height around: for a goal 300 below, the star passes
        // 120 and then 90 above its start before it drops.
        Vector3[] places = [from, from + way * new Vector3(0.33f, -0.4f, 0), from + way * new Vector3(0.66f, -0.3f, 0), to];
        Follow(star, places);
        Follow(Parts.Light, places);
        Follow(Parts.Stage, Array.ConvertAll(places, place => place * FinishedStarParts.Scale));

        static void Follow(SceneObject part, Vector3[] places) =>
            Tween.MoveAlong(part, Way.Spline(places), FlySeconds).With(Ease.InSine);
    }

    void Arrive()
    {
        // Keeping the world position avoids a jump; as a child of the bar, the star then slides
        // out with it.
        Parts.Star.Transform.SetParent(Parts.Bar.Transform, Keep.World);
        LumoAudio.PlaySound(LumoAudioID.Button_Click_04);
        Parts.Bar.setProgressPrecent(curStarNum, recordStateModel.maxStar);
        Glitter(60);
    }

    /// <summary>
    /// The star's parent changes on arrival, so its place is taken from the world position and not
    /// from its local one.
    /// </summary>
    void Glitter(float radius) => Ui.Glitter(Object, radius, 6, 58, Transform.ToLocal(Parts.Star.Transform.Position).AsVector2());
}
