/*
 * Handles cutting the vegetables and pushing them off the board. Drags only lower the knife, while
 * a swipe in the right direction raises cutIndex and runs StartCut, which plays the clips of that
 * number on knife and vegetables together. After the fifth stroke StartDrag leans the board over
 * the bowl, and each swipe to the left runs DoKnifeAnim, which drops five pieces. isPlayAni and
 * inKnifeAnim keep out a second gesture while one is being played.
 */
using SnowTown.Restaurant.Frame;

namespace SnowTown.Restaurant.Salad;

// Three strokes down for the cucumber, two to the right for the tomato; then the knife pushes all of it into the bowl.
public sealed partial class RestMiniGameSalad
{
    const int Downwards = 3, Strokes = 5, EachPush = 5;
    const float StrokeLength = 70, PushSeconds = 0.8f, BetweenPieces = 0.09f, RestSeconds = 0.4f, FlySeconds = 0.28f;
    const string ChopSound = "sound_effect/5.03", PushSound = "sound_effect/5.05";

    /// <summary>
    /// cutIndex is the index, with 0 for the knife's entrance; both players need clips of these
    /// names, which SaladCuts.Add makes.
    /// </summary>
    readonly string[] CutAniNames = ["enter", "first", "second", "third", "fouth", "end"];
    List<Transform> veget_parts = [];
    int cutIndex, _inBowl;
    bool isPlayAni, inKnifeAnim;

    public ClipPlayer VegetablesModel { get; set; } = null!;
    public ClipPlayer KnifeModel { get; set; } = null!;
    public SceneObject BoardModel { get; set; } = null!;
    public SceneObject BoardShadow { get; set; } = null!;
    public SceneObject BowlModel { get; set; } = null!;

    void Cut(SwipeGesture swipe)
    {
        if (isPlayAni || cutIndex >= Strokes || !(cutIndex < Downwards ? swipe.LeadsDown() : swipe.LeadsRight()))
            return;
        cutIndex++;
        Run(StartCut());
    }

    /// <summary>Until the stroke counts the blade comes down with the finger.</summary>
    void LeadKnife(DragGesture drag)
    {
        if (isPlayAni || cutIndex >= Strokes)
            return;
        // Lifting the finger puts the knife back up. A drag of 35, half of StrokeLength, lowers it
        // by 7 of the 14 units; a full one takes it to the height where the chop clip starts, so
        // the blade goes on without a jump.
        var share = drag.Phase == GesturePhase.Ended
            ? 0
            : Math.Clamp(Vector2.Distance(drag.StartPosition, drag.Position) / StrokeLength, 0, 1);
        KnifeModel.Transform.LocalPosition = SaladCuts.KnifeAt(cutIndex) - new Vector3(0, SaladCuts.ByFinger * share, 0);
    }

    IEnumerator StartCut()
    {
        isPlayAni = true;
        var name = CutAniNames[cutIndex];
        HideTips();
        KnifeModel.Play(name);
        VegetablesModel.Play(name);
        // One sound for each of the three chops in the clip, at the same spacing; the entrance has
        // none.
        for (var chop = 0; chop < 3 && cutIndex > 0; chop++)
        {
            PlayOnce(ChopSound);
            yield return Wait.Seconds(SaladCuts.ChopSeconds);
        }
        while (KnifeModel.IsPlaying || VegetablesModel.IsPlaying)
            yield return Wait.EndOfFrame;
        if (cutIndex == 0)
            ShowTip(RestaurantTipType.SaladCutVertical);
        else if (cutIndex == Downwards)
            ShowTip(RestaurantTipType.SaladCutHorizontal);
        isPlayAni = false;
        if (cutIndex < Strokes)
            yield break;
        crt_step = SaladStep.Drag;
        Praise();
        Run(StartDrag());
    }

    // ---- into the bowl ----

    /// <summary>The board leans over the bowl.</summary>
    IEnumerator StartDrag()
    {
        // The knife pushes towards +x, so the pieces farthest that way have to fall first.
        veget_parts = [.. VegetablesModel.Transform.Children.OrderByDescending(piece => piece.LocalPosition.X)];
        // Pieces and knife become children of the board before it moves, or they would stay behind
        // when it leans.
        foreach (var piece in veget_parts)
            piece.SetParent(BoardModel.Transform, Keep.World);
        KnifeModel.Transform.SetParent(BoardModel.Transform, Keep.World);
        Tween.Scale(BoardModel, new(0.68f), CameraSeconds);
        Tween.Turn(BoardModel, new(0, 0, -24), CameraSeconds);
        Tween.Move(BoardModel, SaladCuts.BoardLeans, CameraSeconds);
        BoardShadow.ActiveSelf = false;
        BowlModel.ActiveSelf = true;
        BowlModel.Transform.LocalScale = Vector3.Zero;
        Tween.Scale(BowlModel, new(SaladCuts.BowlSize), CameraSeconds).With(Ease.OutBack);
        yield return Wait.Seconds(CameraSeconds);
        KnifeModel.Transform.LocalPosition = SaladCuts.PushFrom;
        KnifeModel.Transform.LocalAngles = default;
        ShowTip(RestaurantTipType.SaladDragLeft);
    }

    IEnumerator DoKnifeAnim()
    {
        if (inKnifeAnim)
            yield break;
        inKnifeAnim = true;
        PlayOnce(PushSound);
        Tween.Move(KnifeModel.Object, SaladCuts.PushTo, PushSeconds);
        for (var i = 0; i < EachPush && _inBowl < veget_parts.Count; i++)
        {
            yield return Wait.Seconds(BetweenPieces);
            // Arguments are evaluated from left to right, so piece and place use the same number
            // before it goes up.
            Drop(veget_parts[_inBowl], SaladCuts.InBowl(_inBowl++));
        }
        // Five gaps of 0.09 s and this rest make 0.85 s, just longer than the push of 0.8 s, so
        // the way back begins only after the push has ended.
        yield return Wait.Seconds(RestSeconds);
        Tween.Move(KnifeModel.Object, SaladCuts.PushFrom, RestSeconds);
        yield return Wait.Seconds(RestSeconds);
        inKnifeAnim = false;
        if (_inBowl < veget_parts.Count)
            yield break;
        crt_step = SaladStep.Cheese;
        Praise();
        BoardModel.ActiveSelf = false;
        Run(StartCheese());
    }

    /// <summary>Over the rim, and down to its prepared place.</summary>
    void Drop(Transform piece, (Vector3 At, Vector3 Angles) place)
    {
        piece.SetParent(BowlModel.Transform, Keep.World);
        Tween.Scale(piece.Object, Vector3.One, FlySeconds);
        // The turn lasts as long as both halves of the flight together, 0.56 s.
        Tween.Turn(piece.Object, place.Angles, FlySeconds * 2);
        Tween.Move(piece.Object, place.At + new Vector3(-10, 34, 0), FlySeconds).Then(() =>
            Tween.Move(piece.Object, place.At, FlySeconds).With(Ease.OutBounce));
    }
}
