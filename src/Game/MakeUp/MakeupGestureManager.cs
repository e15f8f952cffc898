using SnowTown.Kit.Tools;

namespace SnowTown.MakeUp;

/// <summary>
/// When somebody holds the little cloud and doesn't know what to do with it, a hand rubs over the place that it cleans.
/// </summary>
public sealed class MakeupGestureManager : SceneComponent
{
    const float AimAfter = 3;   // the camera has come near, and the hand hasn't begun

    Routine? _aiming;

    public MakeupGestureMove makeupGestureMove { get; set; } = null!;

    public void Begin(FaceArea area)
    {
        Stop();
        makeupGestureMove.StartGesture(later: true);
        _aiming = Run(AimAt(area));
    }

    public void Stop()
    {
        _aiming?.Stop();
        makeupGestureMove.stop();
    }

    /// <summary>From side to side.</summary>
    IEnumerator AimAt(FaceArea area)
    {
        yield return Wait.Seconds(AimAfter);
        var across = area.Outlines.First().Select(QWTool.GetSceneToUIWorldPos).ToList();
        makeupGestureMove.Transform.Position = across.MinBy(point => point.X);
        makeupGestureMove.m_ToPos = across.MaxBy(point => point.X);
    }
}
