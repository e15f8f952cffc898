using SnowTown.Kit;
using SnowTown.Look.Parts;

namespace SnowTown.Stories.Guides;

/// <summary>Left alone for a while, a child sees a hand that carries the next tool to where it belongs.</summary>
public sealed class CarryHint : SceneComponent
{
    const float Again = 9;   // seconds

    float _alone;

    public QWGuideManager Guide { get; set; } = null!;

    /// <summary>
    /// From where it lies over which places, in the interface's world, and how many seconds it has to stay at the last one; null:
    /// there is nothing to carry.
    /// </summary>
    public Func<(Vector3[] Places, float Stays)?> Way { get; set; } = () => null;

    protected override void OnFrame()
    {
        _alone += Clock.RealDelta;
        if (Pointers.All.Count > 0)
        {
            Guide.Drag.Stop();
            _alone = 0;
        }
        if (_alone < Invitation.Patience || LumoMainController.isPopupShowing || Hand.IsShown || Way() is not { } way)
            return;
        _alone = Invitation.Patience - Again;
        Guide.Drag.Play(way.Places, false, way.Stays);
    }
}
