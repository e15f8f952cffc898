namespace Kiln;

/// <summary>Everything that can be seen or gives light now; the components enter and leave by themselves.</summary>
static class Live
{
    sealed class Lists
    {
        public readonly List<Camera> Cameras = [];
        public readonly List<Lighting> Lights = [];
        public readonly List<MeshRenderer> Meshes = [];
        public readonly List<SkinnedRenderer> Skins = [];
        public readonly List<Particles> Particles = [];
        public readonly List<Mirror> Mirrors = [];
        public readonly Lighting NoLight = new();
    }

    static readonly PerRun<Lists> _lists = new(() => new Lists());

    public static List<Camera> Cameras => _lists.Value.Cameras;
    public static List<Lighting> Lights => _lists.Value.Lights;
    public static List<MeshRenderer> Meshes => _lists.Value.Meshes;
    public static List<SkinnedRenderer> Skins => _lists.Value.Skins;
    public static List<Particles> Particles => _lists.Value.Particles;
    public static List<Mirror> Mirrors => _lists.Value.Mirrors;

    /// <summary>The scene's light; the youngest counts, plain daylight where there is none.</summary>
    public static Lighting Light => Lights.Count > 0 ? Lights[^1] : _lists.Value.NoLight;
}
