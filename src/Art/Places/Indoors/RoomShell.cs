/*
 * Builds a room as a shell of surfaces that face inwards, centred on x = 0 and running from z =
 * Back to z = Front. Build makes floor, back wall, side walls and ceiling; a front wall comes from
 * one of two further methods, papered or plain with windows. Papered walls go through AddWall,
 * which works along x and faces +z, so its callers turn the frame until +z points into the room.
 */
using SkiaSharp;
using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Indoors;

/// <summary>Floor, three papered walls with panels, a ceiling; the wall behind the camera is only ever seen in mirrors.</summary>
sealed record RoomShell(float Width, float Height, float Back, float Front)
{
    /// <summary>
    /// Where the paper begins. The panelling reaches 0.98 and so covers the paper's lower edge.
    /// </summary>
    const float Panelled = 0.9f;

    public SKColor Panels { get; init; } = White;

    /// <summary>Draws the paper of the back wall, 1024 x 420.</summary>
    public required Action<SKCanvas> Paper { get; init; }

    /// <summary>Draws the floor into a square of 1024; x runs along the back wall.</summary>
    public required Action<SKCanvas> Floor { get; init; }

    float Depth => Front - Back;

    public void Build(Place place)
    {
        place.Album.GroundPicture = Pictures.Draw(1024, 1024, Floor);
        place.Add("Floor", material: Album.Ground).Mesh.With(White, new Finish(0.35f, 0, 0, 1))
            .Surface(40, 40, (u, v) => new Vector3((u - 0.5f) * Width, 0, Back + Depth * v), facing: Vector3.UnitY, withUv: true);

        var walls = place.Add("Walls").Mesh;
        var paper = PaperOf(place);
        using (walls.At(0, 0, Back))
            AddWall(walls, paper, Width);
        foreach (var side in new[] { -1, 1 })
            using (walls.At(side * Width / 2, 0, (Front + Back) / 2, -side * 90))
                AddWall(walls, paper, Depth);

        place.Add("Ceiling", material: Album.Shell).Mesh.With(Cream, new Finish(Glow: 0.5f))
            .Surface(2, 2, (u, v) => new Vector3((u - 0.5f) * Width, Height, Back + Depth * v), facing: -Vector3.UnitY);
    }

    SKRect PaperOf(Place place) => place.Album.Atlas.Draw("wall paper", 1012, 415, canvas =>
    {
        // Fits the 1024 x 420 drawing into its place in the atlas: 420 * 1012 / 1024 is about 415.
        canvas.Scale(1012 / 1024f);
        Paper(canvas);
    });

    /// <summary>Like the others, for a large mirror.</summary>
    public void AddPaperedFrontWall(Place place)
    {
        var wall = place.Add("FrontWall", material: Album.Shell).Mesh;
        using (wall.At(0, 0, Front, 180))
            AddWall(wall, PaperOf(place), Width);
    }

    /// <summary>With two windows.</summary>
    public void AddFrontWall(Place place, SKColor color)
    {
        var wall = place.Add("FrontWall", material: Album.Shell).Mesh;
        wall.With(color, new Finish(Glow: 0.3f))
            .Surface(2, 2, (u, v) => new Vector3((u - 0.5f) * Width, Height * v, Front), facing: -Vector3.UnitZ);
        var view = RoomWindow.View(place);
        // These places don't move with the room's size: the left frame reaches x = -2.25, so Width
        // must be at least 4.5.
        foreach (var x in new[] { -1.5f, 1.3f })
            using (wall.At(x, 1.85f, Front - 0.02f, 180))
            {
                wall.With(White, new Finish(Glow: 0.4f)).Box(0, -0.86f, 0, 1.5f, 1.72f, 0.02f, 0);
                wall.Picture(view, 0, 0, 0.04f, 1.34f, 1.56f, 0.6f);
                wall.With(White, new Finish(Glow: 0.4f)).Box(0, -0.78f, 0.05f, 0.06f, 1.56f, 0.02f, 0);
            }
    }

    void AddWall(SolidMesh mesh, SKRect paper, float length)
    {
        var first = mesh.Vertices.Count;
        mesh.With(White, new Finish(0, 0.04f, 0, 1)).Surface(20, 10, (u, v) =>
            new Vector3((u - 0.5f) * length, Panelled + (Height - Panelled) * v, 0), facing: Vector3.UnitZ, withUv: true);
        // Moves the uv of this surface, whose vertices start at first, into the paper's rectangle
        // in the atlas. A wall half as long as Width shows half of the strip at the same scale;
        // one longer than Width stretches the whole strip.
        mesh.MapUv(first, v => new(paper.Left + paper.Width * v.Uv.X * Math.Min(1, length / Width),
            paper.Bottom - paper.Height * v.Uv.Y));
        mesh.With(Panels.Tint(0.35f), Finish.Satin).Box(0, 0, 0.03f, length, 0.98f, 0.06f, 0, 6);
        mesh.With(Panels.Tint(0.6f), Finish.Satin).Box(0, 0.96f, 0.05f, length, 0.07f, 0.12f, 0.03f, 6);
        // Skirting and ceiling moulding keep the colour that was set for the rail.
        mesh.Box(0, 0, 0.05f, length, 0.16f, 0.10f, 0.03f, 6);
        mesh.Box(0, Height - 0.14f, 0.06f, length, 0.14f, 0.14f, 0.05f, 6);
        // Rounds down: a wall of 6 gets 6 panels, 1.0 from middle to middle with 0.2 between them.
        // Below 0.95 the count is 0, and the loop that divides by it doesn't run.
        var count = (int)(length / 0.95f);
        for (var i = 0; i < count; i++)
            mesh.With(Panels.Tint(0.48f), Finish.Satin)
                .Box((i + 0.5f - count / 2f) * length / count, 0.25f, 0.055f, length / count - 0.2f, 0.6f, 0.04f, 0.018f);
    }
}
