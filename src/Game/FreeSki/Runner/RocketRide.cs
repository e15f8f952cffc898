/*
 * Creating the ride already hangs the rocket on her spine and notes her present height; Begin then
 * starts the routine that runs the whole flight. FlyRocket goes through rise, ten seconds of
 * flight and burn-out, and writes flyPosY, which the runner reads as Height. When that turns null,
 * gravity and ground take over again. End switches the collisions back on and reports that the
 * flight is over.
 */
using SnowTown.Kit;
using SnowTown.Kit.Sounds;

namespace SnowTown.FreeSki.Runner;

/// <summary>Ten seconds high above the course, where only coins are. Once the rocket has burnt out she comes down.</summary>
sealed class RocketRide(CharacterMoveControl runner) : Ride(runner)
{
    const float MaxFlyTime = 10;
    const float MAXFLYPOSY = 6;
    const int Item = 2;

    readonly ClipPlayer rocket = LumoLoad.Instantiate<ClipPlayer>("rocketPackage", runner.Body.Spine)!;

    /// <summary>Null: it has burnt out.</summary>
    float? flyPosY = runner.Transform.LocalPosition.Y;

    public override float Speed => 37.5f;
    public override float? Height => flyPosY;
    public override float Blur => 0.006f;
    public override float changeTrackTime => 0.4f;
    public override SceneObject Vehicle => rocket.Object;

    public override void Begin()
    {
        Runner.Run(FlyRocket());
        Runner.OnTriggerFly?.Invoke(true);
        Runner.OnUpdateItem?.Invoke(true, 1, Item);
    }

    IEnumerator FlyRocket()
    {
        rocket.Play("freeski_fly_start");
        LumoAudio.PlayOnTarget(rocket.Object, "sound_effect/rocket");
        // Nothing may stop or touch her on the way up; collisions return once she has reached her
        // height.
        Runner.Body.Collides = false;
        var rise = Runner.Body.LengthOf(FreeSkiingGameData.Fly_Start);
        // The climb lasts as long as the start motion, and the wait below is the same, so height
        // and motion finish together.
        Tween.Value(Runner.Object, flyPosY!.Value, MAXFLYPOSY, rise, y => flyPosY = y).With(Ease.InOutSine);
        Runner.Body.Play(FreeSkiingGameData.Fly_Start);
        yield return Wait.Seconds(rise);

        Runner.Body.Collides = true;
        Runner.Body.Play(FreeSkiingGameData.Fly);
        rocket.Play("freeski_fly");
        // The Pack child of the template. The loop is started and later stopped on this same
        // object, apart from the launch sound on the root.
        var flames = rocket.Transform.Children[0].Object;
        LumoAudio.PlayOnTarget(flames, "sound_effect/rocket_burn", loop: true);
        // The bar shows the share that is left: with 5 seconds to go it gets 0.5.
        for (var FlyTime = MaxFlyTime; FlyTime > 0; FlyTime -= Clock.Delta)
        {
            Runner.OnUpdateItem?.Invoke(false, FlyTime / MaxFlyTime, Item);
            yield return null;
        }

        // Off again for the way down, until End.
        Runner.Body.Collides = false;
        rocket.Play("freeski_fly_end");
        LumoAudio.StopOnTarget(flames);
        Runner.Body.Play(FreeSkiingGameData.Fly_End);
        // The loop ends without having sent a zero, so the bar is emptied here.
        Runner.OnUpdateItem?.Invoke(false, 0, Item);
        flyPosY = null;
    }

    public override void End()
    {
        Runner.Body.Collides = true;
        Runner.OnTriggerFly?.Invoke(false);
    }

    public override void Turn(int dir)
    {
        Runner.Body.Play(dir < 0 ? FreeSkiingGameData.Fly_Left : FreeSkiingGameData.Fly_Right);
        rocket.Play(dir < 0 ? "freeski_fly_left" : "freeski_fly_right");
    }
}
