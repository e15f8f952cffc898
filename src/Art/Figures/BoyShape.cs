namespace SnowTown.Art.Figures;

/// <summary>
/// All boys share these measures, so every dance fits every boy; the whole figure is a little larger or smaller.
/// </summary>
static class BoyShape
{
    public static readonly BodyShape All = new()
    {
        Height = 1.31f,
        HipHeight = 0.748f,
        TorsoLength = 0.306f,
        ShoulderHalf = 0.114f,
        HipHalf = 0.098f,
        WaistHalf = 0.085f,
        ChestHalf = 0.101f,
        UpperArm = 0.166f,
        Forearm = 0.152f,
        Hand = 0.112f,
        Limbs = 1.08f,
        HeadSize = 0.182f,
    };

    /// <summary>
    /// Than the girls, in the hips. Boys are packed so much smaller, and every clip fits everybody; the game shows them in their
    /// true size.
    /// </summary>
    public static float Taller => All.HipHeight * All.Scale / (BodyShape.Girl.HipHeight * BodyShape.Girl.Scale);
}
