using SkiaSharp;
using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Indoors;

/// <summary>
/// A window with gathered curtains and the snowy hills outside; it looks towards +z. It stands out further than the rail along
/// the wall, which would run through the view, and the curtains hang before its sill.
/// </summary>
static class RoomWindow
{
    const float Wide = 1.36f, Tall = 1.52f, CurtainsAt = 0.21f, Hem = 1.17f;

    public static SKRect View(Place place) =>
        place.Album.Atlas.Draw("view", 400, 440, canvas => WinterView.Paint(canvas, 400, 440));

    /// <param name="view">What is seen through it; the winter hills without.</param>
    /// <param name="hem">So far below its middle the curtains end: above a board that stands there.</param>
    public static void Build(Place place, float x, float y, float z, SKColor curtain, SKRect? view = null, float hem = Hem) =>
        Build(place.Add("Window", x, y, z), curtain, view ?? View(place), hem);

    public static void Build(Thing window, SKColor curtain, SKRect view, float hem = Hem)
    {
        AddFrame(window.Mesh, view);
        foreach (var side in new[] { -1f, 1f })
            AddCurtain(window.Mesh, side, curtain, hem);
        window.Mesh.With(Yellow, Finish.Shiny)
            .Rod(new(-Wide / 2 - 0.47f, Tall / 2 + 0.26f, CurtainsAt), new(Wide / 2 + 0.47f, Tall / 2 + 0.26f, CurtainsAt),
                0.025f, 8);
        window.Glow(0, 0, 0.5f, 1.5f, Ice.Tint(0.5f), 0.2f);
    }

    static void AddFrame(SolidMesh mesh, SKRect view)
    {
        mesh.With(White, Finish.Satin).Box(0, -Tall / 2 - 0.1f, 0.06f, Wide + 0.2f, Tall + 0.2f, 0.14f, 0.03f);
        mesh.Picture(view, 0, 0, 0.14f, Wide, Tall, 0.6f);
        mesh.With(White, Finish.Satin).Box(0, -Tall / 2, 0.15f, 0.06f, Tall, 0.04f, 0.02f);
        mesh.Box(0, 0.12f, 0.15f, Wide, 0.06f, 0.04f, 0.02f);
        mesh.Box(0, -Tall / 2 - 0.16f, 0.08f, Wide + 0.44f, 0.08f, 0.18f, 0.03f);
    }

    static void AddCurtain(SolidMesh mesh, float side, SKColor curtain, float hem)
    {
        mesh.With(curtain).Surface(28, 8, (u, v) =>
        {
            var gather = 1 - 0.45f * MathF.Exp(-MathF.Pow((v - 0.58f) * 5, 2));
            return new Vector3(side * (Wide / 2 + 0.3f - u * 0.5f * gather), Tall / 2 + 0.22f - v * (Tall / 2 + 0.22f + hem),
                CurtainsAt + 0.035f * MathF.Sin(u * 31) * (0.5f + gather * 0.5f));
        }, facing: Vector3.UnitZ);
        mesh.With(Yellow, Finish.Shiny).Ball(side * (Wide / 2 + 0.49f), Tall / 2 + 0.26f, CurtainsAt, 0.05f, 1, 10);
    }
}
