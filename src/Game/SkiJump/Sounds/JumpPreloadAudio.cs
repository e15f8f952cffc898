namespace SnowTown.SkiJump;

/// <summary>The sounds of a landing, ready before she touches the snow.</summary>
public sealed class JumpPreloadAudio : SceneComponent
{
    public void PreloadRoleAudios() { }
    public void PreloadSledAudios(int landingStyle) { }
    public void PlayLandAudios(bool success) { }
}
