namespace SnowTown.FreeSki;

// The bent world: the course falls away before her and sways a little.
public sealed partial class FreeSkiingGameData
{
    sealed class Bend
    {
        public float X, Y = 0.001f, Distance = 1;
        public bool Magnet;
    }

    static readonly PerRun<Bend> _bend = new(() => new());

    public static float TrackOffsetX { get => _bend.Value.X; set => _bend.Value.X = value; }
    public static float TrackOffsetY { get => _bend.Value.Y; set => _bend.Value.Y = value; }
    public static float TrackOffsetDistance { get => _bend.Value.Distance; set => _bend.Value.Distance = value; }

    /// <summary>Coins fly to her.</summary>
    public static bool IsmagnetState { get => _bend.Value.Magnet; set => _bend.Value.Magnet = value; }

    static void ResetOffset() => (TrackOffsetX, TrackOffsetY, TrackOffsetDistance) = (0, 0.001f, 1);

    /// <summary>Notes the materials below the target that can bend, each once, and bends them.</summary>
    public static void InitAllCurvedMatrial(SceneObject target, List<Material> materials)
    {
        foreach (var renderer in target.GetAll<Renderer>(Search.Below))
            foreach (var material in renderer.Materials)
                if (material.Shader.Name.Contains("Curved") && !materials.Contains(material))
                    materials.Add(material);
        UpdateOffset(materials);
    }

    /// <summary>Once a frame: they follow the sway.</summary>
    public static void UpdateOffset(List<Material> materials)
    {
        foreach (var material in materials)
        {
            material.Set("_QOffset", new Vector4(TrackOffsetX, TrackOffsetY, 0, 0));
            material.Set("_Dist", TrackOffsetDistance);
        }
    }
}
