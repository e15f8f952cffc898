namespace Kiln;

/// <summary>What never stops on a figure, whatever clip plays.</summary>
public class LivingFigure : SceneComponent
{
    internal void Finish(ClipBlend blend, Rig rig, BonePose? from) => rig.Write();
}
