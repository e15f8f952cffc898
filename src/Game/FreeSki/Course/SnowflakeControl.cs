/*
 * Shows, turns and pulls in one coin. OnFrame sets visibility, size and spin from how far ahead of
 * the runner it lies on Z; OnStep moves it, and only while the magnet state that all coins share
 * is on.
 */
using SnowTown.Presentation;

namespace SnowTown.FreeSki.Course;

/// <summary>A coin. It turns, and flies to a runner with a magnet.</summary>
public sealed class SnowflakeControl : GameView
{
    const float TurnSpeed = 200, PullSpeed = 0.8f;
    const float AimAt = 0.2f;                   // metres above her feet
    const float SeenFrom = 140, GrownAt = 120;   // metres ahead of her; a flight has hundreds of coins before it
    const float PassedAt = -0.3f, GoneAt = -1.3f;   // or it would fill the picture

    [Inject] public FreeSkiingGameData skilData { get; set; } = null!;

    public float triggerDistance = 12;
    bool isTrigger;
    float moveProgress;
    Renderer _coin = null!;

    protected override void OnStart()
    {
        base.OnStart();
        _coin = Object.Get<Renderer>(Search.Below)!;
    }

    protected override void OnFrame()
    {
        var ahead = Transform.Position.Z - (skilData.Runner?.Transform.Position.Z ?? 0);
        _coin.Enabled = ahead < SeenFrom && skilData.FallView?.IsBeforeHer(Transform.Position) != true;
        if (!_coin.Enabled)
            return;
        // Grows from afar and shrinks once passed: at 130 ahead the first factor is 0.5, at 0.8
        // behind her the second is 0.5, and from 1.3 behind it is 0.
        Transform.LocalScale = new(Math.Clamp((SeenFrom - ahead) / (SeenFrom - GrownAt), 0.1f, 1)
            * Math.Clamp((ahead - GoneAt) / (PassedAt - GoneAt), 0, 1));
        Transform.LocalAngles = new(0, (Clock.Now * TurnSpeed + Transform.LocalPosition.Z * 20) % 360, 0);
    }

    protected override void OnStep()
    {
        if (!FreeSkiingGameData.IsmagnetState || skilData.Runner is not { } runner)
            return;
        var (place, target) = (Transform.Position, runner.Transform.Position);
        // Only the start of the pull asks for range and for a coin not yet passed; once isTrigger
        // is set, it follows her from behind too.
        if (!isTrigger && (place.Z < target.Z || Vector3.Distance(place, target) >= triggerDistance))
            return;
        isTrigger = true;
        moveProgress += Clock.Delta * PullSpeed;
        // The share is taken of the way still left and grows each step; after 1.25 seconds of pull
        // it is 1 and the coin is on her.
        Transform.Position = Vector3.Lerp(place, target + Vector3.UnitY * AimAt, MathF.Min(moveProgress, 1));
    }
}
