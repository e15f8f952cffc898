using SnowTown.Publishing.Services;

namespace SnowTown.SkiJump.Data;

/// <summary>Where the ski jump would remind her of its daily gift.</summary>
public sealed class GLDNotificationCommand : RequestGeneralLocalNotificationCommand
{
    [Inject] public GLDStateModel stateModel { get; set; } = null!;
}
