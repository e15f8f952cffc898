/*
 * Turns what she touches into its effect on the run: the finish, a pickup, an obstacle or a
 * shaking bridge. Meet picks the first case that fits, names before tags, so the order of its
 * tests decides when several would fit. Pickups share one path that uses, destroys and counts
 * them, while obstacles end in a fall, a lost snowmobile or nothing worse than a hit.
 */
namespace SnowTown.FreeSki.Runner;

// What she touches says by name and tag what it is.
public sealed partial class CharacterMoveControl
{
    void OnCharacterColliderEnterTrigger(SceneObject other, ColliderTrigger trigger)
    {
        // In a fall or after the finish nothing she touches counts, but OnColliderEnter still
        // hears of it. It is told after Meet, so at the finish its listeners already find
        // MoveType.Finish.
        if (curMoveType == MoveType.Moveing)
            Meet(other);
        OnColliderEnter?.Invoke(other, trigger);
    }

    void Meet(SceneObject other)
    {
        if (other.Name == "FInishTrigger")
            Finish();
        else if (other.Name.Contains("snowmobileTrigger"))
            PickUp(other, ChangeOnMobile);
        else if (other.Name.Contains("rocket"))
            PickUp(other, ChangeToFly);
        else if (other.Name.Contains("magnet"))
            PickUp(other, _magnet.BeginMagnetState);
        else if (other.Tag == "obstruct")
            MeetSmall(other);
        else if (other.Tag == "Bigobstruct")
            MeetBig(other);
        else if (other.Name.Contains("bridge_trigger") && Body.IsIn("freeski_slip"))
            Body.Play(FreeSkiingGameData.Shake);
    }

    void Finish()
    {
        curMoveType = MoveType.Finish;
        effectShow?.Invoke(false, false);
        Body.Play(FreeSkiingGameData.Win);
    }

    /// <summary>
    /// Counts the pickup even if its use changes nothing: a rocket touched in flight makes
    /// ChangeToFly return at once, yet it is gone and PowerUps goes up.
    /// </summary>
    void PickUp(SceneObject pickup, Action use)
    {
        use();
        pickup.Destroy();
        gameData.PowerUps++;
    }

    /// <summary>The snowmobile pushes it aside.</summary>
    void MeetSmall(SceneObject obstacle)
    {
        obstacle.ActiveSelf = false;
        Effects.PlayHit();
        if (isOnMobile || isInvincible)
            PlayInLane("sound_effect/snowmobile_hit_01_small");
        else
            PlayFall(0);
    }

    /// <summary>Stops her whatever she rides; only a protected runner goes through.</summary>
    void MeetBig(SceneObject obstacle)
    {
        // Without its colliders she can't hit it again while it still stands there. It stays
        // visible until BeginRun takes it from needClearTarget and shrinks it.
        foreach (var collider in obstacle.GetAll<Collider>(Search.Below))
            collider.Enabled = false;
        needClearTarget = obstacle;
        Effects.PlayHit();
        if (isInvincible)
            obstacle.ActiveSelf = false;
        else if (isOnMobile)
        {
            // Comes before BeginRun, which plays the standing animation of the current Ride. No
            // life is lost here, only the snowmobile.
            GetOff();
            BeginRun(0.2f);
            PlayInLane("sound_effect/snowmobile_hit_02_big");
        }
        else
        {
            ShakenThing.Shake(obstacle, Body.Head);
            PlayFall(1);
        }
    }
}
