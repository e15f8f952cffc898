/*
 * Gives her the snowmobile, the rocket and the magnet for a limited time and takes them away
 * again. Snowmobile and rocket exclude each other and count down in routines of their own, while
 * the magnet runs beside them through CountDownMagnet. All three report to OnUpdateItem whether
 * the bar begins, the share of time left and the item. A flight ends in two stages: FlyRocket sets
 * needLand, and RemoveFlyState clears the rest.
 */
using SnowTown.FreeSki.Course;
using SnowTown.FreeSki.View;
using SnowTown.Kit;
using SnowTown.Kit.Sounds;

namespace SnowTown.FreeSki;

// Snowmobile, rocket and magnet: ten seconds each.
public sealed partial class CharacterMoveControl
{
    const float MaxMobileTime = 10, MaxFlyTime = 10, MaxMagnetTime = 10;
    const float MAXFLYPOSY = 6;
    const float MobileBlur = 0.004f, FlyBlur = 0.006f;
    const float ProtectedAfterRide = 1;
    const int MobileItem = 1, RocketItem = 2, MagnetItem = 3;

    bool isOnMobile, isFlying;

    public bool IsFlying => isFlying;

    /// <summary>The rocket has burnt out; she comes down.</summary>
    bool needLand;
    float MobileTime, FlyTime, magnetTime;
    float flyPosY;

    /// <summary>The bar for the time left shows the magnet; a ride comes first.</summary>
    bool _isMagnetShown;
    SnowmobileControl? snowmobile;
    ClipPlayer? rocket;
    Routine? mobileCoroutine;

    // ---- snowmobile ----

    public void ChangeOnMobile()
    {
        // Set before the check, so a second snowmobile refills the running countdown: with 4
        // seconds left she has 10 again, as RideMobile reads the field each frame.
        MobileTime = MaxMobileTime;
        if (isOnMobile || isFlying)
            return;
        // A duck still under way would otherwise go on below the ride and reset the collider in
        // the middle of it.
        CancleSlide();
        isOnMobile = true;
        snowmobile = SnowmobileControl.CreateSnowmobile(Object);
        Play(FreeSkiingGameData.Car_StandBy);
        LumoAudio.PlayOnTarget(snowmobile.Object, "sound_effect/snowmobile", loop: true);
        ResetCollider();
        CameraBlurEffect.Instance.ShowEffect(MobileBlur);
        OnUpdateItem?.Invoke(true, 1, MobileItem);
        mobileCoroutine = Run(RideMobile());
    }

    IEnumerator RideMobile()
    {
        for (; MobileTime > 0; MobileTime -= Clock.Delta)
        {
            OnUpdateItem?.Invoke(false, MobileTime / MaxMobileTime, MobileItem);
            yield return null;
        }
        RemoveMobile();
    }

    /// <summary>
    /// Needs a snowmobile. It is called when the time is up, and early when a rocket takes over. In
    /// the early case RideMobile is still counting; unless stopped, it would come here again and
    /// find snowmobile null.
    /// </summary>
    void RemoveMobile()
    {
        snowmobile!.PlayEnd();
        snowmobile.Object.Destroy();
        snowmobile = null;
        isOnMobile = false;
        Play(FreeSkiingGameData.Car_End);
        ResetCollider();
        CameraBlurEffect.Instance.CloseEffect();
        SetInvincible(ProtectedAfterRide);
        OnUpdateItem?.Invoke(false, 0, MobileItem);
        mobileCoroutine?.Stop();
    }

    // ---- rocket ----

    /// <summary>A second one doesn't lengthen the flight.</summary>
    public void ChangeToFly()
    {
        if (isFlying)
            return;
        CancleSlide();
        // Must come before the flight is set up: it closes the blur and plays Car_End, which would
        // otherwise undo the rocket's own blur and animation.
        if (isOnMobile)
            RemoveMobile();
        (isFlying, isJumping, needLand) = (true, false, false);
        (FlyTime, flyPosY, verticalSpeed) = (MaxFlyTime, Transform.LocalPosition.Y, 0);
        StandStraight();
        rocket = LumoLoad.Instantiate<ClipPlayer>("rocketPackage", _spine);
        CameraBlurEffect.Instance.ShowEffect(FlyBlur);
        Run(FlyRocket());
        OnTriggerFly?.Invoke(true);
        OnUpdateItem?.Invoke(true, 1, RocketItem);
    }

    IEnumerator FlyRocket()
    {
        rocket!.Play("freeski_fly_start");
        LumoAudio.PlayOnTarget(rocket.Object, "sound_effect/rocket");
        // She collides with nothing while she climbs, nor from the end of the burn until
        // RemoveFlyState.
        roleControl.Collides = false;
        // The climb to 6 metres takes as long as the start animation, so both end together. The
        // ten seconds begin only after it: with a clip of 1 second the burn ends after 11.
        var rise = m_CurRole.Animation.GetAnimatinClipLength(FreeSkiingGameData.Fly_Start);
        Tween.Value(Object, flyPosY, MAXFLYPOSY, rise, y => flyPosY = y).With(Ease.InOutSine);
        Play(FreeSkiingGameData.Fly_Start);
        yield return Wait.Seconds(rise);

        roleControl.Collides = true;
        Play(FreeSkiingGameData.Fly);
        rocket.Play("freeski_fly");
        var flames = rocket.Transform.Children[0].Object;
        LumoAudio.PlayOnTarget(flames, "sound_effect/rocket_burn", loop: true);
        for (; FlyTime > 0; FlyTime -= Clock.Delta)
        {
            OnUpdateItem?.Invoke(false, FlyTime / MaxFlyTime, RocketItem);
            yield return null;
        }

        roleControl.Collides = false;
        rocket.Play("freeski_fly_end");
        LumoAudio.StopOnTarget(flames);
        Play(FreeSkiingGameData.Fly_End);
        OnUpdateItem?.Invoke(false, 0, RocketItem);
        // isFlying stays true and the rocket stays on her back; only RemoveFlyState ends the
        // flight.
        needLand = true;
    }

    void RemoveFlyState()
    {
        rocket.OrNone()?.Object.Destroy();
        rocket = null;
        isFlying = false;
        CameraBlurEffect.Instance.CloseEffect();
        roleControl.Collides = true;
        SetInvincible(ProtectedAfterRide);
        ResetCollider();
        OnTriggerFly?.Invoke(false);
    }

    /// <summary>
    /// Only the objects go. The flags, timers and routines stay as they are, so this doesn't put
    /// her back on her skis.
    /// </summary>
    void RemoveRides()
    {
        snowmobile.OrNone()?.Object.Destroy();
        rocket.OrNone()?.Object.Destroy();
    }

    // ---- magnet ----

    void BeginMagnetState()
    {
        // A second magnet starts the ten seconds anew instead of adding to them.
        magnetTime = MaxMagnetTime;
        LumoAudio.PlayOnTarget(_aura.Object, "sound_effect/Magnet");
        FreeSkiingGameData.IsmagnetState = true;
        _aura.Play();
    }

    void CountDownMagnet()
    {
        if (!FreeSkiingGameData.IsmagnetState)
            return;
        magnetTime -= Clock.Delta;
        // Shown before the check for the end, so that the bar also gets its last report, with 0.
        ShowMagnetTime();
        if (magnetTime > 0)
            return;
        FreeSkiingGameData.IsmagnetState = false;
        _aura.Stop();
    }

    void ShowMagnetTime()
    {
        // The magnet's time runs on during a ride, only the bar is left to the ride. Forgetting
        // that it was shown lets the bar begin anew afterwards: with 6 seconds left it gets (true,
        // 0.6), then false with each further report.
        if (isOnMobile || isFlying)
        {
            _isMagnetShown = false;
            return;
        }
        OnUpdateItem?.Invoke(!_isMagnetShown, MathF.Max(magnetTime, 0) / MaxMagnetTime, MagnetItem);
        _isMagnetShown = magnetTime > 0;
    }
}
