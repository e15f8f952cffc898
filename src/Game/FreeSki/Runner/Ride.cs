using SnowTown.Characters.Motion;

namespace SnowTown.FreeSki.Runner;

/// <summary>What carries her, and how she moves on it: skis, snowmobile or rocket. She is always on exactly one.</summary>
abstract class Ride(CharacterMoveControl runner)
{
    protected CharacterMoveControl Runner => runner;

    /// <summary>Metres a second.</summary>
    public abstract float Speed { get; }

    /// <summary>Metres above the course; null: jumps and ground decide.</summary>
    public virtual float? Height => null;
    public virtual Figure Figure => Figure.Upright;
    public virtual float Blur => 0;

    /// <summary>Seconds to the next lane.</summary>
    public virtual float changeTrackTime => 0.5f;

    /// <summary>Degrees into the next lane.</summary>
    public virtual float Turned => 0;

    public virtual QWAnimationData Stands => FreeSkiingGameData.ReadyRun;

    /// <summary>Goes when the ride ends.</summary>
    public virtual SceneObject? Vehicle => null;

    public virtual void Begin() { }
    public virtual void End() { }

    /// <param name="dir">-1 left, 1 right.</param>
    public abstract void Turn(int dir);
    public virtual void Jump() { }
    public virtual void Land() { }
    public virtual void Duck(AnimationSet moves) { }
    public virtual void Rise(AnimationSet moves) { }
}

/// <summary>Her own skis.</summary>
sealed class SkiRide(CharacterMoveControl runner) : Ride(runner)
{
    const float MAXSPEED = 15;

    public override float Speed => MAXSPEED;
    public override float Turned => 26;

    public override void Turn(int dir) => Runner.Body.Play(dir < 0 ? FreeSkiingGameData.SlipLeft : FreeSkiingGameData.SlipRight);
    public override void Jump() => Runner.Body.PlayJump(Runner.gameData.GetRandomJump());
    public override void Land() => Runner.Body.Play(FreeSkiingGameData.Jump_Land);
    public override void Duck(AnimationSet moves) => Runner.Body.Play(moves.startAnimtion);
    public override void Rise(AnimationSet moves) => Runner.Body.Play(moves.endAnimtion);
}
