using SnowTown.Shell.Guides;

namespace SnowTown.Spa;

/// <summary>Left alone for a while, a child sees a hand that takes the next tool to her face.</summary>
public sealed class SpaHint : SceneComponent
{
    const float Patience = 5, Again = 9;   // seconds

    float _alone;

    public QWGuideManager Guide { get; set; } = null!;
    public SpaPlateControl Plate { get; set; } = null!;

    protected override void OnFrame()
    {
        _alone += Clock.RealDelta;
        if (Pointers.All.Count > 0)
        {
            Guide.Drag.Stop();
            _alone = 0;
        }
        if (_alone < Patience || Plate.NextTool is not { } tool)
            return;
        _alone = Patience - Again;
        Guide.Drag.Play(tool.Transform.Position, tool.Goal, false);
    }
}
