/*
 * Runs the cheese and sauce steps, from the last slice in the bowl until decorating begins.
 * StartCheese brings the grater, Grate passes drags to it until it reports that it is done, and
 * FinishCheese sends it away and lets StartSalad bring the bottle. Pour turns drags into a lean,
 * and a full lean starts PlaySaucePro, which leads on to StartDecorate.
 */
using SnowTown.Restaurant.Frame;

namespace SnowTown.Restaurant.Salad;

// Cheese falls below the grater; one long stroke pours the sauce.
public sealed partial class RestMiniGameSalad
{
    const string PourSound = "sound_effect/5.07";
    const float SauceStroke = 100, ToolsLeave = 1, Away = 200, SauceRuns = 1.6f;

    CheeseGrating _grating = null!;
    float playProgress;
    bool isCanDrag;

    public SceneObject cheesePeeler { get; set; } = null!;
    public SceneObject cheeseModel { get; set; } = null!;
    public ClipPlayer cheeseAni { get; set; } = null!;
    public SceneObject SaladSauceModel { get; set; } = null!;

    /// <summary>What runs over the salad.</summary>
    public SceneObject SauceOnSalad { get; set; } = null!;

    IEnumerator StartCheese()
    {
        LookFrom(Grating, CameraSeconds);
        SaladCuts.BowlDressed.Move(BowlModel, CameraSeconds);
        yield return Wait.Seconds(CameraSeconds);
        ShowTip(RestaurantTipType.SaladCheeseLeftRight);
        cheeseAni.Object.ActiveSelf = cheeseModel.ActiveSelf = cheesePeeler.ActiveSelf = true;
    }

    void Grate(DragGesture drag)
    {
        if (_grating.Follow(drag, soundManager))
            FinishCheese();
    }

    public void FinishCheese()
    {
        // The step changes first, so the next drag goes to Pour and can't finish the cheese again.
        crt_step = SaladStep.SaladSauce;
        Praise();
        _grating.End(soundManager);
        Tween.MoveAxis(cheesePeeler, Axis.X, -Away, ToolsLeave).Then(() => cheesePeeler.ActiveSelf = false);
        Run(StartSalad());
    }

    IEnumerator StartSalad()
    {
        yield return Wait.Seconds(CameraSeconds);
        ShowTip(RestaurantTipType.SaladSauceLeft);
        SaladSauceModel.ActiveSelf = true;
    }

    /// <summary>The farther one stroke, the more the bottle leans; several short ones don't add up.</summary>
    void Pour(DragGesture drag)
    {
        // A new touch arms the pouring and its end disarms it; updates leave the flag as it is.
        if (drag.Phase != GesturePhase.Updated)
            isCanDrag = drag.Phase == GesturePhase.Started;
        if (!isCanDrag || playProgress >= 1 || !SaladSauceModel.ActiveSelf)
            return;
        // Progress is the longest reach so far: a stroke of 60 gives 0.6, one of 50 after it
        // changes nothing, and 100 in one go gives 1. It never falls, so at 1 the guard above
        // shuts out a second pouring.
        playProgress = MathF.Max(playProgress,
            Math.Clamp(Vector2.Distance(drag.StartPosition, drag.Position) / SauceStroke, 0, 1));
        SaladSauceModel.Transform.LocalAngles = SaladCuts.BottleLeans(playProgress);
        if (playProgress >= 1)
            Run(PlaySaucePro());
    }

    IEnumerator PlaySaucePro()
    {
        PlayOnce(PourSound);
        SauceOnSalad.ActiveSelf = true;
        SauceOnSalad.Add<SauceThread>().Pour(SaladSauceModel.Transform, SauceRuns);
        yield return Wait.Seconds(SauceRuns);
        SaladSauceModel.ActiveSelf = false;
        Praise();
        Run(StartDecorate());
    }
}
