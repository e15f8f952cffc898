using System.Diagnostics;

namespace Kiln;

/// <summary>
/// Hands what a new scene shows to the graphics card before its first picture: one program, texture or mesh after the other, as
/// many as a frame has time for. Meanwhile the game goes on, and the window keeps its last picture or shows what covers the game.
/// </summary>
static class Arrival
{
    /// <summary>Milliseconds a frame: beside a loading panel that moves, and while no new picture is shown.</summary>
    const double Beside = 7, Alone = 30;

    /// <summary>Seconds; then the picture comes, ready or not.</summary>
    const float Patience = 5;

    sealed class State
    {
        public readonly Queue<Action> Work = new();
        public bool IsOver = true, IsNew;
        public double Begun;
    }

    static readonly PerRun<State> _state = new(() => new());

    /// <summary>What cameras draw into textures isn't seen before.</summary>
    public static bool IsOver => _state.Value.IsOver;

    /// <summary>A scene was built. Scripted runs draw at once, so that their pictures are always the same.</summary>
    public static void Begin()
    {
        Graphics.ShowLast();
        if (!Engine.Settings.IsScripted)
            (_state.Value.IsOver, _state.Value.IsNew, _state.Value.Begun) = (false, true, Clock.RealNow);
    }

    /// <summary>What every scene is drawn with, as soon as the quality is known.</summary>
    public static void CompileUsual()
    {
        if (Gpu.Compiler == null)
            return;
        foreach (var material in (Material[])[StandardMaterials.Figure, StandardMaterials.Still, StandardMaterials.Particle])
            foreach (var pass in Enum.GetValues<ShaderPass>())
                if (pass == ShaderPass.Color || material == StandardMaterials.Figure
                    || (pass == ShaderPass.Depth && material == StandardMaterials.Still))
                    _ = ProgramsOf(material, pass).Has(pass);
    }

    /// <summary>Goes on with it; true when the next picture may be drawn.</summary>
    public static bool Step()
    {
        var state = _state.Value;
        if (state.IsOver)
            return true;
        var isCovered = Live.Cameras.TrueForAll(static camera => camera.Layers == 0 || camera.Target.Exists());
        var (begun, limit) = (Stopwatch.GetTimestamp(), isCovered ? Beside : Alone);
        if (state.IsNew)
        {
            state.IsNew = false;   // building the scene took long enough
            Collect(state.Work);   // other threads begin
            state.IsOver = state.Work.Count == 0 && Live.Skins.Count == 0;
            return state.IsOver;
        }
        if (!isCovered)
            Graphics.Painter.Follow();   // joins outfits
        if (state.Work.Count == 0)
            Collect(state.Work);
        state.IsOver = (state.Work.Count == 0 && Graphics.Painter.IsComplete) || Clock.RealNow > state.Begun + Patience;
        while (state.Work.Count > 0 && Stopwatch.GetElapsedTime(begun).TotalMilliseconds < limit)
            App.Guard(state.Work.Dequeue(), "Preparing a picture");
        return isCovered || state.IsOver;
    }

    static void Collect(Queue<Action> work)
    {
        foreach (var renderer in Live.Meshes)
        {
            Add(work, renderer);
            if (renderer.Mesh is { HasBuffers: false, IsFigure: false } mesh)
                work.Enqueue(() => _ = mesh.Buffers);
        }
        foreach (var renderer in Live.Particles)
            Add(work, renderer);
        foreach (var renderer in Live.Skins)
            Add(work, renderer);
        if (GraphicsQuality.IsSimple && Gpu.Compiler != null)
            foreach (var kind in Live.Skins.SelectMany(skin => skin.Looks).Select(look => FigureKind.Of(look)).Distinct())
                Add(work, StandardMaterials.Figure.ProgramsWith(kind.Words), ShaderPass.Color);
        if (Live.Skins.Count > 0)
            foreach (var pass in Enum.GetValues<ShaderPass>())
                Add(work, StandardMaterials.Figure, pass);
        if (Live.Light.SkyPicture is { } sky)
            Add(work, sky);
    }

    static void Add(Queue<Action> work, Renderer renderer)
    {
        if (renderer.Materials.Count == 0)
            Add(work, renderer.Standard, ShaderPass.Color);
        foreach (var material in renderer.Materials)
        {
            Add(work, material, ShaderPass.Color);
            if (material.CastsShadow && renderer is MeshRenderer)
                Add(work, material, ShaderPass.Depth);
            foreach (var property in material.Shader.Properties)
                if (property.IsTexture && material.GetTexture(property.Name) is { } texture)
                    Add(work, texture);
        }
    }

    static void Add(Queue<Action> work, Material material, ShaderPass pass)
    {
        Add(work, ProgramsOf(material, pass), pass);
    }

    static void Add(Queue<Action> work, ShaderPrograms programs, ShaderPass pass)
    {
        if (!programs.Has(pass))
            work.Enqueue(() => _ = Gpu.Compiler != null || programs[pass] != null);
        else if (Gpu.Compiler != null && programs.IsFresh(pass))
            work.Enqueue(() => programs.DrawFirst(pass));
    }

    static ShaderPrograms ProgramsOf(Material material, ShaderPass pass) =>
        pass == ShaderPass.Color ? material.PlainPrograms : material.Programs;

    static void Add(Queue<Action> work, Texture texture)
    {
        if (texture.Exists() && !texture.IsSent)
            work.Enqueue(texture.SendAhead);
    }
}
