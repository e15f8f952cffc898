/*
 * Builds the first part of the run and the gate that the other landscapes use too. Make lays even
 * ground from behind the hut to the end of the forest road, then adds the gate, two stands that
 * face the track, the border and the hut with its trees. Positions are measured along z, where the
 * run goes towards the negative. Numbers for the clearing, the stands and the hut depend on each
 * other, so move them together.
 */
using SkiaSharp;
using SnowTown.Art.Places.Houses;
using SnowTown.Art.Places.Modelling;
using SnowTown.Art.Places.Winter;
using SnowTown.Look.Icons;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Run;

/// <summary>Where every run begins: a hut in the woods, a gate, stands with spectators, a forest road of 200 metres.</summary>
static class StartPart
{
    /// <summary>
    /// The ground covers these 256 metres; the place has its middle at -72, halfway, and a reach of
    /// 136 that takes in both ends.
    /// </summary>
    const float From = 56, To = -200;
    const float HutAt = 37;   // metres before the gate; she starts between them

    public static Place Make(Album album)
    {
        var place = new Place("Run/Start", album) { Middle = new(0, 4, -72), Reach = 136, GlowStrength = 0.5f };
        // The sides have no hills here, so that the stands and the hut get level ground.
        static float Even(float x, float z) => 0;
        Course.AddGround(place, Even, From, To, 60);
        AddGate(place.Add("Gate", z: -6), "snowflake", Rose);
        foreach (var side in new[] { -1, 1 })
            AddStand(place.Add(side < 0 ? "LeftStand" : "RightStand", side * 9.6f, Course.Height(Even, 9.6f, 0) - 0.3f, -13,
                -side * 90).Mesh, side);
        var border = new Border(place, Even, 3) { From = From, To = To };
        border.AddFlags(9);
        border.AddFences((-1, -30), (1, -42), (-1, -60), (1, -84));
        border.AddBushes(30, 2.2f, 3.4f);
        // Between -24 and the hut pines must stay more than 14.5 from the middle. That keeps them
        // off the stands, whose roofs reach out to about 14, and out of the view at the start.
        border.AddPines(140, Course.HalfTrack + 2.7f, isFree: (x, z) => z is < -24 or > HutAt || Math.Abs(x) > 14.5f);
        AddHut(place);
        return place;
    }

    /// <summary>
    /// An arch of striped tubes over all lanes with a board of icons: it needs no words. Jumpers pass below it, rockets above.
    /// </summary>
    public static void AddGate(Thing gate, string icon, SKColor color)
    {
        var mesh = gate.Mesh;
        foreach (var side in new[] { -1f, 1f })
        {
            mesh.With(color.Tint(0.08f), Finish.Shiny);
            // Each side is half of the arch, and both end at the same point in the middle, 5.2
            // high.
            mesh.Tube([new(side * 5.3f, -0.5f, 0), new(side * 5.3f, 3, 0), new(side * 4.9f, 4.3f, 0), new(side * 3.7f, 5.0f, 0),
                new(0, 5.2f, 0)], 0.42f, 9);
            // Sleeves 0.03 wider than the tube; the highest ends at 2.95, just before the tube
            // starts to bend at 3.
            for (var i = 0; i < 3; i++)
                mesh.With(White, Finish.Shiny).Tube([new(side * 5.3f, 0.5f + i, 0), new(side * 5.3f, 0.95f + i, 0)], 0.45f, 9);
            mesh.With(Snow, Finish.Snow).Ball(side * 5.35f, 0, 0, 0.95f, 0.55f, 9);
        }
        // Icon and colour are part of the name, because several gates draw their boards in the
        // same album.
        var board = gate.Pictures.Draw($"gate {icon} {color}", 500, 122, canvas =>
        {
            canvas.Clear(color);
            IconSet.Draw(canvas, icon, 62, 61, 84);
            IconSet.Draw(canvas, icon, 438, 61, 84);
            IconSet.Draw(canvas, "star", 160, 61, 70);
            IconSet.Draw(canvas, "skis", 250, 61, 98);
            IconSet.Draw(canvas, "star", 340, 61, 70);
        });
        mesh.With(White, Finish.Satin).Box(0, 4.15f, 0.35f, 6.1f, 1.7f, 0.3f, 0.14f);
        // Centred on the board, which reaches from 4.15 to 5.85, and 0.02 before its front at z =
        // 0.5.
        mesh.Picture(board, 0, 5.0f, 0.52f, 5.8f, 1.42f, 0.4f);
        mesh.With(Snow, Finish.Snow).Box(0, 5.78f, 0.3f, 6.2f, 0.3f, 0.5f, 0.14f);
    }

    /// <summary>Behind her, where the view goes round her before she starts; trees close it.</summary>
    static void AddHut(Place place)
    {
        new Chalet(Cream, WoodDark, Coral, Pink, "skis", 5).Build(place.Add("Hut", -5.2f, -0.1f, HutAt, 168, 0.95f));
        var trees = place.AddCopies("Wood", Pines.Near());
        // A row of eleven trees behind the hut, from x = -14 to 18. The remainders shift their
        // place, depth and size by different steps, so the row doesn't look regular.
        for (var i = 0; i < 11; i++)
            trees.Put(i * 3.1f - 14 + i % 3, -0.2f, HutAt + 8 + i * 7 % 5, i * 47, 1.1f + i % 4 * 0.16f, 1.05f + i % 3 * 0.1f);
    }

    /// <summary>
    /// Three steps with spectators under a roof. They rise away from the track, as the rows go to
    /// negative z and Make turns the stand by 90 degrees.
    /// </summary>
    static void AddStand(SolidMesh mesh, int side)
    {
        for (var row = 0; row < 3; row++)
        {
            mesh.With(row % 2 == 0 ? Blue : Sky).Box(0, 0, -row * 1.15f, 13, 0.5f + row * 0.7f, 1.15f, 0.06f);
            // The crowd stands on top of the step just built: 0.5, 1.2 and 1.9. The sum with side
            // gives 15 to 17 on the left and 25 to 27 on the right, so no two rows get the same
            // number.
            Crowd.Add(mesh, 0.5f + row * 0.7f, -row * 1.15f, 12.4f, 12, row + side * 5 + 20, isNear: true);
        }
        mesh.With(Rose).Box(0, 3.9f, -2.6f, 13.6f, 0.14f, 3.4f, 0.05f);
        mesh.With(Snow, Finish.Snow).Box(0, 4.0f, -2.6f, 13.8f, 0.4f, 3.6f, 0.18f);
        // The posts end at 3.95, inside the roof that begins at 3.9.
        foreach (var x in new[] { -6.3f, 0, 6.3f })
            mesh.With(White).Box(x, 0, -3.9f, 0.2f, 3.95f, 0.2f, 0);
    }
}
