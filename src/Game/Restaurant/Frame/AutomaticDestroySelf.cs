using SnowTown.Kit;

namespace SnowTown.Restaurant.Frame;

/// <summary>For what is only seen for a moment.</summary>
public sealed class AutomaticDestroySelf : SceneComponent
{
    public float delaytime { get; set; } = 5;

    protected override void OnStart() => Run(LumoWait.WaitForTime(delaytime, Object.Destroy));
}
