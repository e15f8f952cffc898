/*
 * Draws single 3D renderers in between the widgets of a canvas. Look comes first: it prepares the
 * shadows and sets the view that later Draw calls share, so both need the same camera. Draw then
 * sends the light block and picks the painter that fits the renderer's type.
 */
using Silk.NET.OpenGL;

namespace Kiln;

/// <summary>Meshes, figures and particles among widgets: each lies over what the tree has before it.</summary>
sealed class CanvasThings(FigureList figures, FigurePainter figurePainter, ParticleList particles, LightBlock block)
{
    readonly View _view = new();
    readonly StillList _one = new();

    /// <summary>Looks as the canvases do: with their camera, or straight ahead at a sheet ten metres high.</summary>
    public void Look(Camera? camera)
    {
        LightOf(camera).Shadows.Prepare();
        if (camera == null)
            _view.LookAhead(Screen.Width / Screen.Height, Screen.PixelHeight);
        else
            _view.Look(camera, (int)(1000 * Aspect(camera)), 1000);
    }

    static Lighting LightOf(Camera? camera) => camera?.Light.OrNone() ?? Live.Light;

    /// <summary>
    /// Width over height of the camera's part of the picture: a target of 512 by 256 with a
    /// viewport half as wide gives 1.
    /// </summary>
    static float Aspect(Camera camera)
    {
        var whole = camera.Target is { } target ? target.Width / (float)target.Height : Screen.Width / Screen.Height;
        return whole * camera.Viewport.Width / camera.Viewport.Height;
    }

    public void Draw(Renderer renderer, Camera? camera)
    {
        GpuState.Reset();
        // Only depth is cleared, so this thing covers what was drawn before, however near that
        // was.
        Gpu.Gl.Clear(ClearBufferMask.DepthBufferBit);
        block.Shadows(ShadowMap.Nowhere, ShadowMap.Nowhere);
        block.ClearContacts();
        block.Describe(LightOf(camera), _view);
        block.ClearHaze();
        block.Send();
        LightOf(camera).Shadows.Bind();
        switch (renderer)
        {
            case MeshRenderer mesh:
                _one.CollectOne(mesh, _view);
                _one.Draw(_view, ShaderPass.Color);
                break;
            case SkinnedRenderer skin:
                // Nothing is drawn when the figure can't be collected.
                if (figures.CollectOne(skin))
                    figurePainter.DrawSolid(_view);
                break;
            case Particles cloud:
                particles.Draw(cloud, _view);
                break;
        }
    }
}
