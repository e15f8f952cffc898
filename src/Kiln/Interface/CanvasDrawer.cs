/*
 * Turns what lies under each canvas into draw calls, from the bottom up. Draw sorts the canvases
 * and walks those of one camera: widgets go into a shared batch of quads, each with the scroll
 * view edges that cross it, while meshes and particles are drawn in between. Remember stores where
 * the widgets stand after a step, in canvas units, and Draw later asks for a place between that
 * and the present one. Both share one walk, and each Read empties its lists, so a canvas must be
 * finished before the next is read.
 */
using Silk.NET.OpenGL;

namespace Kiln;

/// <summary>Draws the canvases into the bound target; any graphics state may be changed.</summary>
static class CanvasDrawer
{
    /// <summary>
    /// Enough for four nested windows that all cross a widget with all four edges.
    /// </summary>
    const int MostCuts = 16;

    /// <summary>Units; what moved farther in one step was put somewhere else.</summary>
    const float Jump = 77;

    sealed class State
    {
        public readonly QuadBatch Batch = new();
        public readonly CanvasWalk Walk = new();
    }

    static readonly PerRun<State> _state = new(() => new State());

    /// <summary>Whether a camera has canvases of its own; null: whether there are any over everything.</summary>
    public static bool Shows(Camera? camera)
    {
        foreach (var canvas in Canvas.All)
            if (canvas.Camera == camera)
                return true;
        return false;
    }

    /// <summary>After each step, when pictures show moments between steps.</summary>
    public static void Remember()
    {
        foreach (var canvas in Canvas.All)
        {
            // Fitting comes first because the inverse below depends on it. Places are kept
            // relative to the canvas, so a camera that carries its canvas along doesn't make the
            // widgets seem to move.
            canvas.Fit();
            if (!Matrix4x4.Invert(canvas.Transform.ToWorldMatrix, out var toCanvas))
                continue;
            _state.Value.Walk.Read(canvas);
            foreach (var shown in _state.Value.Walk.All)
                if (shown.Part is Widget widget)
                    widget.Seen.Remember(widget.Transform.ToWorldMatrix * toCanvas, Jump);
        }
    }

    /// <summary>Those that this camera shows; null: those over everything.</summary>
    public static void Draw(Camera? camera)
    {
        if (!Shows(camera))
            return;
        var state = _state.Value;
        // Order, Camera and Distance can be set without telling the list, so it is sorted on each
        // call.
        Canvas.Sort();
        foreach (var canvas in Canvas.All)
            if (canvas.Camera == camera)
                Draw(canvas, state);
        // Waiting quads go out before the sweep may free places in the atlas. The sweep does its
        // work at most once in 450 frames, so calling it for each camera costs little.
        state.Batch.Flush();
        Atlas.Main.Sweep();
    }

    static void Draw(Canvas canvas, State state)
    {
        canvas.Fit();
        // There is no inverse when the canvas has shrunk to nothing, as before a flat camera with
        // a FlatSize of 0.
        if (!Matrix4x4.Invert(canvas.Transform.ToWorldMatrix, out var toCanvas))
            return;
        state.Walk.Read(canvas);
        var (toScreen, pixels) = (canvas.ToScreen, canvas.PixelsPerUnit);
        foreach (var shown in state.Walk.All)
        {
            // Layers has one bit for each layer: layer 3 shows if the bit worth 8 is set. Without
            // a camera the layer doesn't matter.
            var layer = shown.Part.Object.Layer;
            if (!shown.Part.Runs || (canvas.Camera != null && (canvas.Camera.Layers >> layer & 1) == 0))
                continue;
            if (shown.Part is Renderer renderer)
                Draw(renderer, canvas, state.Batch);
            else if (shown.Alpha * ((Widget)shown.Part).Color.A > 0.002f)
                Draw((Widget)shown.Part, shown, toCanvas, toScreen, pixels, state);
        }
    }

    /// <summary>A mesh or particles between widgets.</summary>
    static void Draw(Renderer renderer, Canvas canvas, QuadBatch batch)
    {
        // Quads gathered so far lie below this renderer and must be drawn before it, or they would
        // end up on top.
        batch.Flush();
        Graphics.DrawWithin(renderer, canvas.Camera);
        // The renderer may leave other settings behind; the widgets that follow cover each other
        // by order, not by depth.
        Gpu.Gl.Disable(EnableCap.DepthTest);
        Gpu.Gl.Disable(EnableCap.CullFace);
        GpuState.BlendPremultiplied();
    }

    static void Draw(Widget widget, in Shown shown, in Matrix4x4 fromWorld, in Matrix4x4 toScreen, float pixels, State state)
    {
        var area = widget.Object.Area.Rect;
        Span<WidgetPainter.Cut> cuts = stackalloc WidgetPainter.Cut[MostCuts];
        if (!FindCuts(widget, shown.Clip, state.Walk, cuts, out var count))
            return;
        var toCanvas = widget.Seen.Between(widget.Transform.ToWorldMatrix * fromWorld);
        if (widget.Rests(toCanvas.Translation))
            toCanvas = OnPixels(toCanvas, pixels, area);
        var color = widget.Color.WithAlpha(widget.Color.A * shown.Alpha);
        state.Batch.MakeRoom(128);
        widget.Paint(state.Batch, new WidgetPainter(state.Batch, area, toCanvas * toScreen, color, cuts[..count]),
            Sharpness(toCanvas) * pixels);
    }

    /// <summary>Pixels for one of the widget's units. Things that grow and shrink for a moment keep their drawing.</summary>
    static float Sharpness(in Matrix4x4 toCanvas)
    {
        // The longer of the two transformed axes counts. Coarse steps keep the result steady: a
        // widget growing from 1 to 1.25 stays at 1, and only from 1.3 on does it ask for 2.
        var scale = MathF.Sqrt(MathF.Max(toCanvas.M11 * toCanvas.M11 + toCanvas.M12 * toCanvas.M12,
            toCanvas.M21 * toCanvas.M21 + toCanvas.M22 * toCanvas.M22));
        return scale switch
        {
            < 0.45f => 0.5f,
            < 1.3f => 1,
            < 2.2f => 2,
            _ => 4,
        };
    }

    /// <summary>What stands still and upright begins on a whole pixel, so that letters are crisp.</summary>
    static Matrix4x4 OnPixels(Matrix4x4 toCanvas, float pixels, Rect area)
    {
        if (toCanvas.M12 != 0 || toCanvas.M21 != 0)
            return toCanvas;
        // The upper left corner in pixels from the canvas centre. Rounding is done from the
        // screen's edge, since an odd size puts the centre on half a pixel: at a width of 1001, a
        // corner at 10.2 becomes 510.7, rounds to 511 and moves by 0.3 pixels.
        var corner = new Vector2(toCanvas.M41 + area.X * toCanvas.M11, toCanvas.M42 + area.Max.Y * toCanvas.M22) * pixels;
        var half = new Vector2(Screen.PixelWidth, Screen.PixelHeight) / 2;
        var moved = (Round(corner + half) - half - corner) / pixels;
        toCanvas.M41 += moved.X;
        toCanvas.M42 += moved.Y;
        return toCanvas;
    }

    static Vector2 Round(Vector2 v) => new(MathF.Round(v.X), MathF.Round(v.Y));

    /// <summary>The edges of scroll views that cross the widget, in its own units. False when nothing of it is left.</summary>
    static bool FindCuts(Widget widget, int clip, CanvasWalk walk, Span<WidgetPainter.Cut> cuts, out int count)
    {
        count = 0;
        if (clip < 0)
            return true;
        var reach = widget.Reach;
        // From the innermost window outwards; being wholly outside any one of them hides the
        // widget.
        for (var at = clip; at >= 0; at = walk.Clips[at].Outer)
        {
            var (transform, window, soft, _) = walk.Clips[at];
            if (!Matrix4x4.Invert(transform.ToWorldMatrix, out var toClip))
                return false;
            var toWindow = widget.Transform.ToWorldMatrix * toClip;
            Vector2 right = new(toWindow.M11, toWindow.M21), up = new(toWindow.M12, toWindow.M22),
                origin = new(toWindow.M41, toWindow.M42);
            // Each edge measures how far inside the window a point of the widget lies, negative
            // when outside. Soft runs left, lower, right, upper.
            ReadOnlySpan<WidgetPainter.Cut> edges =
            [
                new(right, origin.X - window.X, soft.X), new(-right, window.Max.X - origin.X, soft.Z),
                new(up, origin.Y - window.Y, soft.Y), new(-up, window.Max.Y - origin.Y, soft.W),
            ];
            foreach (var edge in edges)
            {
                var (least, most) = Extremes(edge, reach);
                if (most <= 0)
                    return false;
                // An edge is needed only if part of the widget lies outside it or in its fade.
                // With a hard left edge at 0, a widget reaching from -80 to 20 gets a cut, and one
                // from 5 to 105 gets none.
                if (least < edge.Soft && count < MostCuts)
                    cuts[count++] = edge;
            }
        }
        return true;
    }

    static (float Least, float Most) Extremes(in WidgetPainter.Cut edge, Rect rect)
    {
        var middle = edge.At(rect.Center);
        // The distance changes evenly across the rectangle, so its extremes lie at corners, and
        // half the size projected on the normal finds them without trying all four.
        var reach = MathF.Abs(edge.Normal.X) * rect.Width / 2 + MathF.Abs(edge.Normal.Y) * rect.Height / 2;
        return (middle - reach, middle + reach);
    }
}
