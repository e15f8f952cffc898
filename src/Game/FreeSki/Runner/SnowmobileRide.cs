/*
 * Runs the snowmobile ride: its fixed values, its countdown, and the motions of rider and vehicle,
 * which are played in pairs. Begin starts RideMobile on the runner; each frame it takes time off
 * MobileTime and reports the share left. When nothing is left it calls the runner's GetOff, while
 * End stops the countdown and plays the closing motions.
 */
using SnowTown.Characters.Motion;
using SnowTown.FreeSki.Course;
using SnowTown.Kit.Sounds;

namespace SnowTown.FreeSki.Runner;

/// <summary>Ten seconds in which small things fly aside; the first big one ends them.</summary>
sealed class SnowmobileRide(CharacterMoveControl runner) : Ride(runner)
{
    const float MaxMobileTime = 10;
    const int Item = 1;

    readonly SnowmobileControl snowmobile = SnowmobileControl.CreateSnowmobile(runner.Object);
    /// <summary>
    /// Shared by the countdown and Refill: a refill during the ride simply makes the running loop
    /// last longer.
    /// </summary>
    float MobileTime = MaxMobileTime;
    Routine? mobileCoroutine;

    public override float Speed => 22.5f;
    public override Figure Figure => Figure.Riding;
    public override float Blur => 0.004f;
    public override float Turned => 15;
    public override QWAnimationData Stands => FreeSkiingGameData.Car_StandBy;
    public override SceneObject Vehicle => snowmobile.Object;

    public override void Begin()
    {
        Runner.Body.Play(Stands);
        LumoAudio.PlayOnTarget(Vehicle, "sound_effect/snowmobile", loop: true);
        // The first report alone passes true, with a full share; later ones pass false, such as
        // 0.4 with four seconds left.
        Runner.OnUpdateItem?.Invoke(true, 1, Item);
        mobileCoroutine = Runner.Run(RideMobile());
    }

    /// <summary>She has met another one.</summary>
    public void Refill() => MobileTime = MaxMobileTime;

    IEnumerator RideMobile()
    {
        for (; MobileTime > 0; MobileTime -= Clock.Delta)
        {
            Runner.OnUpdateItem?.Invoke(false, MobileTime / MaxMobileTime, Item);
            yield return null;
        }
        Runner.GetOff();
    }

    public override void End()
    {
        // A ride may end before its time; a countdown still running would go on reporting and call
        // GetOff later.
        mobileCoroutine?.Stop();
        snowmobile.PlayEnd();
        Runner.Body.Play(FreeSkiingGameData.Car_End);
        Runner.OnUpdateItem?.Invoke(false, 0, Item);
    }

    public override void Turn(int dir)
    {
        Runner.Body.Play(dir < 0 ? FreeSkiingGameData.Car_Left : FreeSkiingGameData.Car_Right);
        snowmobile.PlayChangeDir(dir);
    }

    public override void Jump()
    {
        Runner.Body.PlayJump(FreeSkiingGameData.Jump_OnMobile);
        snowmobile.DoJump();
    }

    public override void Duck(AnimationSet moves)
    {
        // The ride has its own ducking motion, so the set passed in isn't used.
        Runner.Body.Play(FreeSkiingGameData.Car_Slide);
        snowmobile.PlaySide();
    }
}
