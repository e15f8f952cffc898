/*
 * Places the camera's rig from the runner's position, with a height that glides after hers.
 * SetFollowTarget chooses whom to follow and sets the height at once; UpdatePos does the rest and
 * has to be called for each step, as no frame method here does it. Set offSet before the target,
 * since the starting height is taken from it.
 */
using SnowTown.FreeSki.Runner;

namespace SnowTown.FreeSki.View;

/// <summary>Keeps the camera's rig behind and above the runner. It doesn't jump with her.</summary>
public sealed class FollowControl : SceneComponent
{
    const float percentageOfOffset = 0.66f;
    const float height = 3, maxDistanceY = 24;
    const float behind = 2;
    const float initialHeightSmoothLag = 0.5f, heightSmoothLagWhileFalling = 0.4f, heightSmoothLagWhileFlying = 0.08f;

    SceneObject? FollowTarget;
    float targetHeight, currentHeight, heightVelocity;

    /// <summary>Added to her place.</summary>
    public Vector3 offSet { get; set; }

    public void SetFollowTarget(SceneObject target)
    {
        FollowTarget = target;
        currentHeight = target.Transform.Position.Y + offSet.Y + height;
        heightVelocity = 0;
    }

    public void UpdatePos()
    {
        if (!FollowTarget.Exists())
            return;
        var place = FollowTarget.Transform.Position + offSet;
        var runner = FollowTarget.Get<CharacterMoveControl>();
        var (isJumping, isFlying) = (runner is { IsJumping: true }, runner is { IsFlying: true });
        // During a jump the goal stays at the height she left.
        if (!isJumping)
            targetHeight = place.Y + height;
        // A smaller lag follows faster; flying is asked first and wins over jumping.
        var heightSmoothLag = isFlying ? heightSmoothLagWhileFlying
            : isJumping ? heightSmoothLagWhileFalling : initialHeightSmoothLag;
        currentHeight = Glide(currentHeight, targetHeight, ref heightVelocity, heightSmoothLag);
        // However deep she drops, the rig is at most 24 m above her place.
        currentHeight = MathF.Min(currentHeight, place.Y + maxDistanceY);
        // Sideways it goes only part of the way: with her at X 2 it stands at 1.32.
        Transform.Position = new(percentageOfOffset * place.X, currentHeight, place.Z - behind);
    }

    /// <summary>A critically damped spring.</summary>
    static float Glide(float from, float to, ref float velocity, float lag)
    {
        var stiffness = 2 / lag;
        var x = stiffness * Clock.Delta;
        // Comes close to e^-x without an exponential: for x = 1 it gives 0.368.
        var fading = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
        var change = from - to;
        var step = (velocity + stiffness * change) * Clock.Delta;
        velocity = (velocity - stiffness * step) * fading;
        return to + (change + step) * fading;
    }
}
