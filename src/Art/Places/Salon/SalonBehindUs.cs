/*
 * Adds the front half of the room to the salon's Place, before SalonPlace.Write writes it. Add
 * measures depth from shell.Front and gives windows, station and sofa a half turn, so that their
 * local +z looks back into the room and their local x runs the other way. The helpers build in
 * those local coordinates and know nothing of the room. Bottles and chair come from SalonPlace, so
 * a change to those shapes shows in both halves.
 */
using SkiaSharp;
using SnowTown.Art.Places.Indoors;
using SnowTown.Art.Places.Modelling;
using SnowTown.Art.Places.Props;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Salon;

/// <summary>
/// The other half of the salon. Only the mirror shows it, behind her and beside her face: a second place to sit, and everything
/// pale.
/// </summary>
static class SalonBehindUs
{
    const float StationX = 0.05f, Glass = 0.34f, GlassY = 1.58f;

    static readonly SKColor[] Bottles = [Mint, Pink, Yellow, Sky, Coral, Rose];

    public static void Add(Place place, RoomShell shell)
    {
        shell.AddPaperedFrontWall(place);
        foreach (var (name, x, curtain) in new[] { ("SecondWindow", 1.55f, Rose.Tint(0.35f)),
            ("ThirdWindow", -1.55f, Mint.Tint(0.4f)) })
            RoomWindow.Build(place.Add(name, x, 1.75f, shell.Front, 180, material: Album.Shell), curtain, RoomWindow.View(place));
        var mesh = place.Add("Station", StationX, 0, shell.Front, 180, material: Album.Shell).Mesh;
        AddStation(mesh);
        AddSofa(place.Add("Sofa", 1.5f, 0, shell.Front - 0.42f, 180, material: Album.Shell).Mesh);
        // Shares StationX with the station, so the chair stays before its mirror; 150 instead of
        // 180 leaves it standing a little askew.
        SalonPlace.AddChair(place.Add("SecondChair", StationX, 0, shell.Front - 0.95f, 150, material: Album.Shell).Mesh, Mint);
        Plant.Add(place.Add("SecondPlant", material: Album.Shell).Mesh, -0.72f, shell.Front - 0.35f, 0.8f, Yellow.Tint(0.2f), 12);
        foreach (var (name, x, color) in new[] { ("Lamp", -0.62f, Coral), ("SecondLamp", 0.72f, Mint) })
            Hanging.AddLamp(place.Add(name, x, shell.Height, shell.Front - 0.9f, material: Album.Shell), color, cord: 0.42f);
    }

    /// <summary>A small mirror in a ring of lamps, and a board with bottles.</summary>
    static void AddStation(SolidMesh mesh)
    {
        const int lamps = 10;
        mesh.With(Pink.Tint(0.2f), Finish.Satin).Surface(36, 8, (u, v) =>
        {
            var ((sin, cos), (up, aside)) = (MathF.SinCos(u * MathF.Tau), MathF.SinCos(v * MathF.Tau));
            // The ring's radius runs from Glass to Glass + 0.12, that is 0.34 to 0.46, so its
            // inner edge meets the rim of the glass below.
            var radius = Glass + 0.06f + 0.06f * aside;
            return new Vector3(radius * cos, GlassY + radius * sin, 0.08f + 0.03f * up);
        }, wrap: true, facing: null);
        mesh.With(Ice.Tint(0.3f), new Finish(0.6f, 0.35f)).Surface(30, 2, (u, v) =>
        {
            var (sin, cos) = MathF.SinCos(u * MathF.Tau);
            return new Vector3(Glass * v * cos, GlassY + Glass * v * sin, 0.08f);
        }, facing: Vector3.UnitZ);
        for (var i = 0; i < lamps; i++)
        {
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / lamps);
            mesh.With(Lamplight.Tint(0.5f), new Finish(0.4f, 1))
                .Ball((Glass + 0.06f) * cos, GlassY + (Glass + 0.06f) * sin, 0.12f, 0.026f, 1, 10);
        }
        mesh.With(White, Finish.Satin).Box(0, 1.02f, 0.16f, 1.1f, 0.05f, 0.30f, 0.02f);
        // Bottles stand on the top of the board, 1.02 + 0.05 = 1.07. Six places 0.18 apart lie
        // evenly round the middle, from -0.45 to 0.45; the two at -0.09 and 0.09 stay free.
        for (var i = 0; i < Bottles.Length; i++)
            if (i is not 2 and not 3)   // room before the glass
                SalonPlace.AddBottle(mesh, (i - 2.5f) * 0.18f, 1.07f, 0.16f, Bottles[i], 0.17f + 0.05f * (i % 2));
    }

    static void AddSofa(SolidMesh mesh)
    {
        mesh.With(Rose.Tint(0.5f), Finish.Satin).Box(0, 0.12f, 0, 1.35f, 0.30f, 0.62f, 0.09f);
        // The back lies at local -z, which the half turn in Add brings to the wall.
        mesh.Box(0, 0.30f, -0.26f, 1.35f, 0.50f, 0.18f, 0.08f);
        foreach (var side in new[] { -1f, 1f })
        {
            mesh.With(Rose.Tint(0.42f), Finish.Satin).Box(side * 0.70f, 0.12f, 0, 0.17f, 0.46f, 0.64f, 0.07f);
            mesh.With(side < 0 ? Yellow.Tint(0.25f) : Sky.Tint(0.3f))
                .Box(side * 0.42f, 0.42f, -0.06f, 0.32f, 0.30f, 0.13f, 0.06f);
        }
    }
}
