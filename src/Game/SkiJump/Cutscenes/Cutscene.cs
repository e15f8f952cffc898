/*
 * Plays one flight and tells its owner twice: through CutsceneWillEnd shortly before the end, and
 * through the given action at the end. Init comes once, then Prepare and Run for each showing. The
 * base class finishes at once; TweenCutscene plays the CameraFlights on its rig side by side and
 * waits for them frame by frame.
 */
namespace SnowTown.SkiJump.Cutscenes;

/// <summary>One authored flight of the camera, from one point to another.</summary>
public class Cutscene
{
    public string _id = "";
    public CutsceneFromToPoint _fromToPoint = null!;

    /// <summary>What the camera hangs on meanwhile.</summary>
    public Transform _targetTrans = null!;

    /// <summary>So many seconds before its end it counts as ending.</summary>
    public float _exitTime = 1;

    /// <summary>
    /// Only Prepare resets it, so without Prepare a second run would not announce its end.
    /// </summary>
    bool _isExitTimeReached;

    public CutsceneControl Owner { get; private set; } = null!;

    public virtual void Init(CutsceneControl control) => Owner = control;
    public virtual void Prepare() => _isExitTimeReached = false;
    public virtual void End() => ReachExitTime();

    public virtual void Run(Action endAction)
    {
        // End goes first, so the owner hears that the flight will end before it hears that it has.
        End();
        endAction();
    }

    protected void ReachExitTime()
    {
        if (_isExitTimeReached)
            return;
        _isExitTimeReached = true;
        Owner.CutsceneWillEnd(this);
    }
}

/// <summary>Moved by the flights on its rig.</summary>
public sealed class TweenCutscene : Cutscene
{
    public SceneObject _tweenRootGo = null!;

    CameraFlight[] _visuals = [];
    float _duration;
    Vector3 _startPos, _startAngles;
    Routine? _tweenEnumerator;

    Transform Turner => _tweenRootGo.Transform.Children[0];
    Transform Tilter => Turner.Children[0];

    public override void Init(CutsceneControl control)
    {
        base.Init(control);
        _visuals = [.. _tweenRootGo.GetAll<CameraFlight>(Search.Below)];
        foreach (var flight in _visuals)
        {
            // Sets the pose of the first key, which is read below as the start pose. The longest
            // flight gives the duration: ends at 3 and 4.2 seconds make 4.2.
            flight.Show(0);
            _duration = MathF.Max(_duration, flight.EndTime);
        }
        _startPos = _tweenRootGo.Transform.LocalPosition;
        _startAngles = new(Tilter.LocalAngles.X, Turner.LocalAngles.Y, 0);
    }

    public override void Prepare()
    {
        _tweenRootGo.Transform.LocalPosition = _startPos;
        Turner.LocalAngles = Turner.LocalAngles with { Y = _startAngles.Y };
        Tilter.LocalAngles = Tilter.LocalAngles with { X = _startAngles.X };
        base.Prepare();
    }

    public override void Run(Action endAction)
    {
        // A run still under way is stopped, and its end action is not called by that routine any
        // more.
        _tweenEnumerator?.Stop();
        _tweenEnumerator = Owner.Run(Fly(endAction));
    }

    IEnumerator Fly(Action endAction)
    {
        Tween.Cancel(_tweenRootGo);
        var flights = Array.ConvertAll(_visuals, flight => flight.Play());
        for (var remaining = _duration; Array.Exists(flights, flight => flight.IsRunning);)
        {
            yield return Wait.EndOfFrame;
            remaining -= Clock.Delta;
            // With 3.8 seconds and an exit time of 0.5, this is reached after about 3.3 seconds.
            // It stays true in later frames, but ReachExitTime reports once.
            if (remaining <= _exitTime)
                ReachExitTime();
        }
        // Announces the end if the flights stopped before the exit time was seen.
        End();
        endAction();
    }
}
