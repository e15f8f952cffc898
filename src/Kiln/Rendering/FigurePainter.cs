/*
 * Draws the figures of a FigureList in separate passes: shadows, solid parts with fur and own
 * materials, late nets, and outlines. Each pass starts a program through Begin, binds a body's
 * buffers and draws runs of its triangles by FigureGroup. With simple graphics each kind of
 * surface has its own program and its ranges are drawn one by one; otherwise one program draws all
 * plain parts in a single call. Culling and blending are shared GPU state, so a pass that changes
 * them for itself sets them back at its end.
 */
using Silk.NET.OpenGL;

namespace Kiln;

/// <summary>The passes that draw figures.</summary>
sealed class FigurePainter(FigureList figures)
{
    const int Shells = 14;
    const float FurFadesAt = 6;   // metres; beyond it few shells are enough

    public void DrawShadows(View sun, in Ball ball)
    {
        if (GraphicsQuality.IsSimple)
            Gpu.Gl.Enable(EnableCap.CullFace);   // what faces the sun throws the same shadow, and half of the triangles is left
        Begin(StandardMaterials.Figure, ShaderPass.Depth, sun);
        // Goes through all figures, not just the seen ones: someone outside the view may still
        // throw a shadow into it. The ball sorts out those too far off.
        foreach (var body in figures.All)
        {
            if (!body.CastsShadow || body.First.IsOnCanvas || !ball.Touches(body.Bones.Ball))
                continue;
            body.Bind();
            body.Draw(FigureGroup.Shaded, FigureGroup.Tulle);
        }
    }

    public void DrawSolid(View view)
    {
        // Cloth is open and thin, so its inner side must show, too.
        Gpu.Gl.Disable(EnableCap.CullFace);
        GpuProgram? ready = null;   // for the next figure, too
        foreach (var body in figures.Seen)
        {
            body.Bind();
            if (GraphicsQuality.IsSimple)
                foreach (var range in body.Ranges)
                {
                    // Fur, nets and own materials follow below or in DrawLate.
                    if (range.Group > FigureGroup.Outlined)
                        continue;
                    Begin(body, StandardMaterials.Figure, range.Kind, view, layered: false);
                    body.Draw(range.First, range.Count);
                }
            else
            {
                // Between plain figures the program stays in use, and just gaze and facing differ.
                if (ready == null)
                    ready = Begin(body, StandardMaterials.Figure, null, view, layered: false);
                else
                    Look(ready, body);
                body.Draw(FigureGroup.Inner, FigureGroup.Outlined, counts: true);
            }
            if (body.IsPlain)
                continue;
            // The draws below use other materials or leave values such as shells and layered in
            // the program, so the next figure must begin afresh.
            ready = null;
            DrawFur(body, view);
            // With simple graphics the nets wait for DrawLate.
            if (!GraphicsQuality.IsSimple)
                DrawNets(body, view);
            DrawOwn(body, view);
        }
        Gpu.Gl.Enable(EnableCap.CullFace);
    }

    /// <summary>
    /// Samples show a net without any sorting. Where there are none, it is blended once everything behind it is there.
    /// </summary>
    public void DrawLate(View view)
    {
        if (!GraphicsQuality.IsSimple)
            return;
        Gpu.Gl.Disable(EnableCap.CullFace);
        GpuState.Blend(Blend.Alpha);
        // Nets still write depth although they are blended.
        Gpu.Gl.DepthMask(true);
        foreach (var body in figures.Seen)
        {
            body.Bind();
            DrawNets(body, view);
        }
        GpuState.Blend(Blend.None);
        Gpu.Gl.Enable(EnableCap.CullFace);
    }

    static GpuProgram Begin(Material material, ShaderPass pass, View view) => Begin(material.Programs[pass], view);

    /// <summary>
    /// A program keeps its values between uses, so those that a single pass sets, for outlines or
    /// fur, go back to 0 here.
    /// </summary>
    static GpuProgram Begin(GpuProgram program, View view)
    {
        program.Use();
        program.Set("toScreen", view.ToScreen);
        program.Set("grow", 0f);
        program.Set("back", 0f);
        program.Set("shells", 0f);
        return program;
    }

    static GpuProgram Begin(FigureBody body, Material material, string? kind, View view, bool layered)
    {
        // A kind matters just for simple graphics; else, or without one, the material's general
        // programs are taken.
        var program = Begin((GraphicsQuality.IsSimple && kind != null
            ? material.ProgramsWith(kind)
            : material.Programs)[ShaderPass.Color], view);
        material.Apply(program);
        program.Set("layered", layered ? 1 : 0);
        Look(program, body);
        return program;
    }

    /// <summary>
    /// What differs from figure to figure besides the bound buffers. The program must be in use.
    /// </summary>
    static void Look(GpuProgram program, FigureBody body)
    {
        program.Set("gaze", body.Gaze);
        program.Set("faceRight", body.Bones.FaceRight);
    }

    static void DrawFur(FigureBody body, View view)
    {
        foreach (var range in body.Ranges)
        {
            if (range.Group is not (FigureGroup.OutlinedFur or FigureGroup.Fur))
                continue;
            // Whole-number division: 14 shells near by, 4 beyond six metres or with simple
            // graphics.
            var shells = GraphicsQuality.IsSimple || view.DistanceTo(body.Bones.Ball.Center) > FurFadesAt ? Shells / 3 : Shells;
            var program = Begin(body, StandardMaterials.Figure, range.Kind, view, layered: false);
            program.Set("shells", (float)shells);
            // Copies are numbered from 0 to shells, hence one more: 15 or 5.
            body.Draw(range.First, range.Count, shells + 1);
        }
    }

    static void DrawNets(FigureBody body, View view)
    {
        // Coverage by alpha lets samples show the holes; with simple graphics the blending set in
        // DrawLate does it.
        GpuState.Samples(byAlpha: !GraphicsQuality.IsSimple);
        foreach (var range in body.Ranges)
            if (range.Group is FigureGroup.OutlinedTulle or FigureGroup.Tulle)
            {
                Begin(body, StandardMaterials.Figure, range.Kind, view, layered: false);
                body.Draw(range.First, range.Count);
            }
        GpuState.Samples(byAlpha: false);
    }

    /// <summary>Own textures, then further materials over the whole part.</summary>
    static void DrawOwn(FigureBody body, View view)
    {
        // Ranges of the Own group are the ones with an owner.
        foreach (var range in body.Ranges)
        {
            if (range.Owner is not { } owner)
                continue;
            // A layered part without materials still gets one round, with the standard one. With
            // three materials the same triangles are drawn three times, but counted once, and the
            // layers of the face belong to the first round.
            for (var i = 0; i < Math.Max(owner.Materials.Count, 1); i++)
            {
                var material = i < owner.Materials.Count ? owner.Materials[i] : StandardMaterials.Figure;
                Begin(body, material, range.Kind, view, range.Layered && i == 0);
                GpuState.Blend(material.Blend);
                body.Draw(range.First, range.Count, counts: i == 0);
            }
            GpuState.Blend(Blend.None);
        }
    }

    /// <summary>As wide as a pixel, wherever she stands. It steps back, so that only true silhouettes get one.</summary>
    public void DrawOutlines(View view, float width)
    {
        // Also keeps Nearest from being asked without any figure.
        if (figures.Seen.Count == 0 || width <= 0)
            return;
        var program = Begin(StandardMaterials.Figure, ShaderPass.Outline, view);
        // Of the grown figure just the far side is drawn, so it shows where it reaches past the
        // body. Culling must be on, as DrawSolid leaves it.
        Gpu.Gl.CullFace(TriangleFace.Front);
        // With simple graphics the nearest figure alone gets an outline.
        var main = GraphicsQuality.IsSimple ? figures.Nearest(view) : null;
        foreach (var body in figures.Seen)
        {
            if (main != null && body != main)
                continue;
            body.Bind();
            // Growing with the distance keeps the width on screen: a pixel of 0.001, a width of 2
            // and a head 5 away give 0.01. A flat view has no perspective, so the factor is 1.
            program.Set("grow", view.Pixel * width * (view.Flat ? 1 : Vector3.Distance(body.Bones.Head, view.Eye)));
            program.Set("back", 0.012f * body.Bones.Size);
            body.Draw(FigureGroup.Outlined, FigureGroup.OutlinedTulle);
        }
        Gpu.Gl.CullFace(TriangleFace.Back);
    }
}
