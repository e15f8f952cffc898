/*
 * Moves the camera's local position up and down round zero, in cycles that shorten from 0.5 to
 * 0.01 seconds. Start sets up the first cycle, Step has to be called every frame to advance it,
 * and Stop puts the camera back to zero. Started is raised at most once per Start, when the
 * shortening is over.
 */
namespace SnowTown.SkiJump.Cameras;

/// <summary>Up and down, from slow to a tremble.</summary>
sealed class CameraShake(Transform camera)
{
    // Seconds; a cycle is one way up or down.
    const float _shakeCycle = 0.01f, _shakeStartCycle = 0.5f, _shakeStartDuration = 2;

    static readonly Vector3 _shakeOffest = new(0, 0.02f, 0);

    bool _isShakeReversed, _isShakeStarting;
    Vector3 _shakeFromPos, _shakeToPos;
    float _shakeTime, _shakeStartTime, _shakeCurrCycle;

    public bool IsShaking { get; private set; }

    /// <summary>It trembles at its fastest now.</summary>
    public event Action? Started;

    public void Start()
    {
        if (IsShaking)
            return;
        // With 0.25 of 0.5 seconds already counted, the first Lerp begins halfway between -0.02
        // and 0.02, which is this zero, so the camera doesn't jump.
        camera.LocalPosition = Vector3.Zero;
        (IsShaking, _isShakeStarting, _isShakeReversed) = (true, true, false);
        (_shakeFromPos, _shakeToPos) = (-_shakeOffest, _shakeOffest);
        (_shakeStartTime, _shakeCurrCycle, _shakeTime) = (0, _shakeStartCycle, _shakeStartCycle / 2);   // from the middle
    }

    public void Stop()
    {
        if (!IsShaking)
            return;
        camera.LocalPosition = Vector3.Zero;
        IsShaking = _isShakeStarting = false;
    }

    public void Step(float seconds)
    {
        if (!IsShaking)
            return;
        if (_isShakeStarting)
            StepStart(seconds);
        _shakeTime += seconds;
        // A frame of 0.016 seconds outlasts the shortest cycle, so the share is clamped to 1 and
        // each frame then shows the opposite end.
        camera.LocalPosition = Vector3.Lerp(_shakeFromPos, _shakeToPos, Math.Clamp(_shakeTime / _shakeCurrCycle, 0, 1));
        if (_shakeTime < _shakeCurrCycle)
            return;
        _isShakeReversed = !_isShakeReversed;
        (_shakeFromPos, _shakeToPos, _shakeTime) = (camera.LocalPosition, _isShakeReversed ? -_shakeOffest : _shakeOffest, 0);
    }

    void StepStart(float seconds)
    {
        // The step that reaches two seconds still returns below; the next one raises Started.
        if (_shakeStartTime < _shakeStartDuration)
        {
            _shakeStartTime += seconds;
            _shakeCurrCycle = float.Lerp(_shakeStartCycle, _shakeCycle, Math.Clamp(_shakeStartTime / _shakeStartDuration, 0, 1));
            return;
        }
        _isShakeStarting = false;
        Started?.Invoke();
    }
}
