using SnowTown.Kit;

namespace SnowTown.SkiJump.Cameras;

/// <summary>Hands the camera from guide to guide; only one of them is enabled.</summary>
public sealed class JumpCameraGuideSwitcher : SceneComponent
{
    public Transform _targetCameraTrans = null!;

    JumpCameraGuide? _currCameraGuide, _waitingCameraGuide;

    /// <summary>Who is asked for later takes the place of a guide that still waits.</summary>
    public void SwitchGuide(JumpCameraGuide? guide, float delayTime)
    {
        if (guide == null)
            return;
        _waitingCameraGuide = guide;
        if (delayTime <= 0)
            SwitchGuide(guide);
        else
            Run(SwitchLater(guide, delayTime));
    }

    IEnumerator SwitchLater(JumpCameraGuide guide, float delayTime)
    {
        yield return Wait.Seconds(delayTime);
        SwitchGuide(guide);
    }

    void SwitchGuide(JumpCameraGuide guide)
    {
        if (guide != _waitingCameraGuide)
            return;
        if (_targetCameraTrans.Parent != guide.Transform)
            LumoLoad.SetParent(_targetCameraTrans.Object, guide.Transform);
        if (guide == _currCameraGuide && guide.Enabled)
            return;
        if (_currCameraGuide != null)
            _currCameraGuide.Enabled = false;
        _currCameraGuide = guide;
        guide.Enabled = true;
    }
}
