using SnowTown.Presentation;

namespace SnowTown.FreeSki.Course;

/// <summary>A coin. It turns, and flies to a runner with a magnet.</summary>
public sealed class SnowflakeControl : GameView
{
    const float TurnSpeed = 200, PullSpeed = 0.8f;
    const float AimAt = 0.2f;   // metres above her feet

    [Inject] public FreeSkiingGameData skilData { get; set; } = null!;

    public float triggerDistance = 12;
    bool isTrigger;
    float moveProgress;

    protected override void OnFrame() => Transform.LocalAngles = new(0, (Clock.Now * TurnSpeed + Transform.LocalPosition.Z * 20) % 360, 0);

    protected override void OnStep()
    {
        if (!FreeSkiingGameData.IsmagnetState || skilData.Runner is not { } runner)
            return;
        var (place, target) = (Transform.Position, runner.Transform.Position);
        if (!isTrigger && (place.Z < target.Z || Vector3.Distance(place, target) >= triggerDistance))
            return;
        isTrigger = true;
        moveProgress += Clock.Delta * PullSpeed;
        Transform.Position = Vector3.Lerp(place, target + Vector3.UnitY * AimAt, MathF.Min(moveProgress, 1));
    }
}
