/*
 * Runs the banana game from the first stroke to the signal that closes it. Chance picks the
 * variant in OnRegister; StartGame then listens for strokes. A drag bends the strip or lowers the
 * knife a little, and a swipe that leads down starts a coroutine which plays the rest as a clip.
 * After four strips the whole banana is done, while the other goes on to the board for six cuts.
 * foodStatus tells both handlers which part is being worked on.
 */
using SnowTown.Kit.Sounds;
using SnowTown.Kit.Touch;
using SnowTown.Restaurant.Frame;

namespace SnowTown.Restaurant.Banana;

/// <summary>Four strokes peel a banana. As chance has it, six more slice it.</summary>
public sealed class RestMiniGameBanana : FoodGame
{
    public enum FoodStatus
    {
        None = 0,
        Peel = 1,
        PutOnBoard = 2,
        UseKnife = 3,
    }

    const string PeelWhole = "eating_peel_banana", PeelToSlice = "slice_banana_part+A", Slice = "slice_banana_part+B",
        OntoBoard = "slice_banana_part+A05";
    const string PeelSound = "sound_effect/5.08", SliceSound = "sound_effect/5.04", Done = "sound_mesh_particle_effect";
    const float StrokeLength = 70, BoardSpeed = 2, BoardCameraSeconds = 1, LastSlice = 0.8f;

    static readonly CameraPlace OverBoard = new(new(0, 176, 119), new(60, 0, 0));

    /// <summary>
    /// True: only peeled, and finished with 0. False: peeled, sliced, and finished with 1.
    /// </summary>
    bool isRawType;
    FoodStatus foodStatus;
    /// <summary>
    /// Strokes that have counted so far. They are raised before the clip name is built, so clips
    /// are numbered from 01.
    /// </summary>
    int curPeelStepIndex, curSliceStepIndex;

    [Inject] public SwipeGestureSignal swipeGestureSignal { get; set; } = null!;
    [Inject] public DragGestureSignal dragGestureSignal { get; set; } = null!;
    [Inject] public CloseGameSignal closeGameSignal { get; set; } = null!;

    // One banana for each variant, the peeled one on its way, and the board.
    public ClipPlayer firstPartModelAnim { get; set; } = null!;
    public ClipPlayer firstPeelModelAnim { get; set; } = null!;
    public ClipPlayer secondPartModelAnim { get; set; } = null!;
    public ClipPlayer thirdPartModelAnim { get; set; } = null!;

    protected override CameraPlace FirstView => new(new(0, 119, -103), new(10, 0, 0));

    protected override void OnRegister()
    {
        base.OnRegister();
        isRawType = Chance.Shared.Next(0, 2) == 0;
        firstPeelModelAnim.Object.ActiveSelf = isRawType;
        firstPartModelAnim.Object.ActiveSelf = !isRawType;
        // From here on firstPartModelAnim is the banana in play, whichever variant it is. Both
        // must have been shown or hidden before this, as the reference to the other one is lost.
        if (isRawType)
            firstPartModelAnim = firstPeelModelAnim;
        secondPartModelAnim.Object.ActiveSelf = thirdPartModelAnim.Object.ActiveSelf = false;
    }

    protected override void OnUnRegister()
    {
        StopStrokes();
        base.OnUnRegister();
    }

    public override void StartGame() => AppearPopupView();

    public void AppearPopupView()
    {
        foodStatus = FoodStatus.Peel;
        ShowTip(RestaurantTipType.BananaPeelCutDown);
        HearStrokes();
    }

    void HearStrokes()
    {
        swipeGestureSignal.Add(ProcessSwipeGesture);
        dragGestureSignal.Add(FollowFinger);
    }

    void StopStrokes()
    {
        swipeGestureSignal.Remove(ProcessSwipeGesture);
        dragGestureSignal.Remove(FollowFinger);
    }

    void ProcessSwipeGesture(SwipeGesture swipe)
    {
        if (foodStatus is not (FoodStatus.Peel or FoodStatus.UseKnife) || !swipe.LeadsDown())
            return;
        HideTips();
        Run(foodStatus == FoodStatus.Peel ? ProcessPeelBanana() : ProcessSliceBanana());
    }

    // ---- below the finger ----

    /// <summary>Until the stroke counts, peel and knife go with the finger; let go too early, they go back.</summary>
    void FollowFinger(DragGesture drag)
    {
        // Anything but Peel is taken for the board, so strokes must not be heard while the banana
        // is on its way there.
        var part = foodStatus == FoodStatus.Peel ? firstPartModelAnim : thirdPartModelAnim;
        // A running clip moves the same parts, and the finger would fight with it.
        if (part.IsPlaying)
            return;
        // Y falls as the finger goes down. 35 of the 70 give 0.5 * 0.3 = 0.15; the full length
        // gives 0.3, where the clips take over. An upward drag stays at 0.
        var share = drag.Phase == GesturePhase.Ended
            ? 0
            : Math.Clamp((drag.StartPosition.Y - drag.Position.Y) / StrokeLength, 0, 1) * BananaClips.ByFinger;
        // The counter holds the strips already off, so the one under the finger is the next. For
        // the knife, a share of 0.3 means a height of 26 * 0.7 = 18.2, the first key of the
        // slicing clip.
        if (foodStatus == FoodStatus.Peel)
            part.Transform.Find($"Peel{curPeelStepIndex + 1}")?.Object.Get<PeelBlend>()?.Progress = share;
        else if (part.Transform.Find("Knife") is { } knife)
            knife.LocalPosition = knife.LocalPosition with { Y = BananaClips.KnifeWaits * (1 - share) };
    }

    // ---- step by step ----

    IEnumerator ProcessPeelBanana()
    {
        // Checked before the counter goes up, so a stroke made during a clip is not counted and no
        // strip is skipped.
        if (firstPartModelAnim.IsPlaying)
            yield break;
        var seconds = Play(firstPartModelAnim, $"{(isRawType ? PeelWhole : PeelToSlice)}{++curPeelStepIndex:D2}");
        LumoAudio.PlaySound(PeelSound);
        if (curPeelStepIndex < BananaClips.Peels)
        {
            yield return Wait.Seconds(seconds);
            ShowTip(RestaurantTipType.BananaPeelCutDown);
            yield break;
        }
        // Before the status changes, since FollowFinger would otherwise reach for the board's
        // knife.
        StopStrokes();
        Praise();
        foodStatus = FoodStatus.PutOnBoard;
        if (!isRawType)
        {
            Run(PlayBananaAfterPeelAnim());
            yield break;
        }
        yield return Wait.Seconds(seconds);
        Finish(0);
    }

    IEnumerator PlayBananaAfterPeelAnim()
    {
        HideTips();
        // Lets at least one frame pass before asking whether the clip still plays.
        do
            yield return Wait.EndOfFrame;
        while (firstPartModelAnim.IsPlaying);
        Replace(firstPartModelAnim, secondPartModelAnim);
        LookFrom(OverBoard, BoardCameraSeconds);
        Play(secondPartModelAnim, OntoBoard, BoardSpeed);
        do
            yield return Wait.EndOfFrame;
        while (secondPartModelAnim.IsPlaying);
        Replace(secondPartModelAnim, thirdPartModelAnim);
        // Status and strokes change without a yield in between, so no frame passes with only one
        // of them set.
        HearStrokes();
        foodStatus = FoodStatus.UseKnife;
        ShowTip(RestaurantTipType.BananaPeelCutDown);
    }

    IEnumerator ProcessSliceBanana()
    {
        if (thirdPartModelAnim.IsPlaying)
            yield break;
        var seconds = Play(thirdPartModelAnim, $"{Slice}{++curSliceStepIndex:D2}", BoardSpeed);
        LumoAudio.PlaySound(SliceSound);
        // Earlier cuts need no waiting here: the check above turns strokes away until the clip is
        // over.
        if (curSliceStepIndex < BananaClips.Cuts)
            yield break;
        StopStrokes();
        // The length does not allow for the speed: a clip of 0.7 seconds is over after 0.35 at
        // double speed, and this waits 0.56, so the last slice lies still for a moment.
        yield return Wait.Seconds(LastSlice * seconds);
        Finish(1);
    }

    /// <summary>
    /// foodState tells the listeners how the banana was prepared: 0 whole, 1 sliced.
    /// </summary>
    void Finish(int foodState)
    {
        LumoAudio.PlaySound(Done);
        closeGameSignal.Dispatch(true, FoodType.Banana, foodState);
    }

    static void Replace(ClipPlayer before, ClipPlayer next) => (before.Object.ActiveSelf, next.Object.ActiveSelf) = (false, true);

    /// <summary>Returns how long the clip is.</summary>
    static float Play(ClipPlayer player, string clip, float speed = 1)
    {
        player.Speed = speed;
        player.Play(clip);
        // Length at normal speed, whatever speed was asked for.
        return player.Clips[clip].Seconds;
    }
}
