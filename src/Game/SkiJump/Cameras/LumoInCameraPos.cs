using SnowTown.Kit.Tools;

namespace SnowTown.SkiJump.Cameras;

/// <summary>
/// A place as one camera sees it. Without a camera: the main one; with an object: the place is seen from there.
/// </summary>
public sealed class LumoInCameraPos(Vector3 m_Pos, Camera? m_InCamera = null, Transform? m_Trans = null)
{
    public Vector3 Pos => m_Pos;
    public Transform? Trans => m_Trans;
    public Camera InCamera => m_InCamera ?? Camera.Main!;

    public Vector3 WorldPos => m_Trans?.ToWorld(m_Pos) ?? m_Pos;
    public Vector3 ScreenPos => InCamera.ToScreen(WorldPos);

    /// <summary>Where another camera sees it at the same point of the screen.</summary>
    public Vector3 GetPosByCamera(Camera camera) => LumoRay.ConvertCameraPos(WorldPos, InCamera, camera);
}
