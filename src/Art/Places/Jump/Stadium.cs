/*
 * Builds the stands, onlookers, judges' tower and gate of one hill, and a board with stars. Add
 * makes all but the board, which needs the hill's number and so has its own call. The crowd is
 * made twice, calm and cheering, as two things with the same seats and seeds, so that one can
 * stand in for the other without anybody moving. Seats are worked out from the same constants and
 * offsets as the stands, so a change to one must be made in both.
 */
using SnowTown.Art.Places.Modelling;
using SnowTown.Art.Places.Run;
using SnowTown.Look.Icons;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Jump;

/// <summary>
/// Everybody who watches one hill: beside the table, in the judges' tower, on the stands where jumpers come to rest.
/// </summary>
static class Stadium
{
    const float StandLength = 34;
    const int StandRows = 4;

    public static void Add(Place place, JumpHill hill)
    {
        AddStands(place, hill);
        AddCrowd(place, hill, "Calm", cheers: false);
        AddCrowd(place, hill, "Cheering", cheers: true);
        AddJudges(place, hill);
        AddGate(place, hill);
    }

    /// <summary>
    /// Takes x from the hill's middle, while JumpGround counts it from the place's.
    /// </summary>
    static float GroundAt(JumpHill hill, float x, float z) => JumpGround.Height(hill.X + x, z);

    static void AddStands(Place place, JumpHill hill)
    {
        foreach (var side in new[] { -1f, 1f })
        {
            // The turn points the stand's front, its +z, at the slope; its x then runs along the
            // slope, and negative z leads away from it.
            var stand = place.Add(
                hill.Name + (side < 0 ? "LeftStand" : "RightStand"),
                hill.X + side * 12.6f, GroundAt(hill, side * 13, hill.Stop) - 0.6f, hill.Stop - 2, -side * 90);
            // Each row is 1.15 further back and 0.75 higher, so the tops are at 0.5, 1.25, 2 and
            // 2.75, where AddCrowd puts the feet.
            for (var row = 0; row < StandRows; row++)
                stand.Mesh.With(row % 2 == 0 ? Blue : Sky).Box(0, 0, -row * 1.15f, StandLength, 0.5f + row * 0.75f, 1.15f, 0.06f);
            stand.Mesh.With(hill.Color).Box(0, 0, 0.64f, StandLength, 0.9f, 0.12f, 0.04f);
            stand.Mesh.With(hill.Color, Finish.Satin).Box(0, 6.1f, -2.9f, StandLength + 1, 0.16f, 4.4f, 0.05f);
            stand.Mesh.With(Snow, Finish.Snow).Box(0, 6.22f, -2.9f, StandLength + 1.2f, 0.45f, 4.6f, 0.2f);
            // Posts at -17, -8.5, 0, 8.5 and 17. These steps are exact in floats; a length with
            // inexact quarters could lose the last post.
            for (var x = -StandLength / 2; x <= StandLength / 2; x += StandLength / 4)
                stand.Mesh.With(White).Box(x, 0, -4.7f, 0.22f, 6.15f, 0.22f, 0);
        }
    }

    /// <summary>One mesh for all, in their places around the hill's middle.</summary>
    static void AddCrowd(Place place, JumpHill hill, string mood, bool cheers)
    {
        var crowd = place.Add($"{hill.Name}{mood}", hill.X).Mesh;
        foreach (var side in new[] { -1f, 1f })
        {
            // This frame must match the stand's own. It ends before the rows beside the table,
            // which count from the hill's middle.
            using (crowd.At(side * 12.6f, GroundAt(hill, side * 13, hill.Stop) - 0.6f, hill.Stop - 2, -side * 90))
                for (var row = 0; row < StandRows; row++)
                    Spectators.AddRow(crowd, 0.5f + row * 0.75f, -row * 1.15f, StandLength - 1, 21, row + (int)side * 5 + 20,
                        cheers, isNear: false);
            for (var row = 0; row < 2; row++)
                using (crowd.At(side * (5.8f + row * 1.3f), GroundAt(hill, side * (5.8f + row * 1.3f), 34), 34, -side * 90))
                    Spectators.AddRow(crowd, 0, 0, 9, 6, row + (int)side * 3 + 7, cheers, isNear: true);
        }
    }

    static void AddJudges(Place place, JumpHill hill)
    {
        var z = (hill.Shape.TableEndZ + hill.Shape.RunOut[0].X) / 2;
        // Sunk by 2, so that no gap opens under the tower where the ground falls away. At -80 it
        // faces the slope and a little downhill.
        var judges = place.Add(hill.Name + "Judges", hill.X + 15, GroundAt(hill, 15, z) - 2, z, -80);
        judges.Mesh.With(White, Finish.Painted).Box(0, 0, 0, 3.4f, 7.2f, 3, 0.15f);
        // As deep as the tower but 0.05 further ahead, so only its front comes through the wall as
        // a lit window.
        judges.Mesh.With(Lamplight, Finish.Lit).Box(0, 4.9f, 0.05f, 3.1f, 1.2f, 3, 0.05f);
        judges.Mesh.With(hill.Color, Finish.Satin).Box(0, 7.2f, 0, 4, 0.3f, 3.6f, 0.1f);
        judges.Mesh.With(Snow, Finish.Snow).Box(0, 7.45f, 0, 4.1f, 0.45f, 3.7f, 0.2f);
        judges.Glow(0, 5.5f, 2, 2.4f, Lamplight, 0.2f);
        for (var i = 0; i < 3; i++)
            using (judges.Mesh.At(-1 + i, 4.75f, 1.5f))
                AddJudge(judges.Mesh, i);
    }

    /// <summary>Bears: they judge kindly.</summary>
    static void AddJudge(SolidMesh mesh, int number)
    {
        // There are three furs, so number must be 0 to 2.
        var fur = new[] { WoodDark, Cream, StoneDark }[number];
        mesh.With(fur).Ball(0, 0.55f, 0, 0.34f, 1, 9);
        foreach (var side in new[] { -1f, 1f })
        {
            mesh.Ball(side * 0.26f, 0.85f, 0, 0.12f, 1, 6);
            mesh.With(Plum).Ball(side * 0.12f, 0.62f, 0.3f, 0.04f, 1, 5);
            // Back to fur, else the second ear would have the colour of the eye.
            mesh.With(fur);
        }
        mesh.With(fur.Tint(0.4f)).Ball(0, 0.48f, 0.28f, 0.14f, 0.8f, 7);
        mesh.With(Plum).Ball(0, 0.52f, 0.4f, 0.05f, 0.8f, 5);
    }

    static void AddGate(Place place, JumpHill hill)
    {
        var z = hill.Stop + 30;
        StartPart.AddGate(place.Add(hill.Name + "Gate", hill.X, GroundAt(hill, 0, z), z, 180, 1.6f), "jump", hill.Color);
    }

    /// <summary>Its number of stars on a board beside the tower: which hill this is, without a word.</summary>
    public static void AddBoard(Place place, JumpHill hill, int number)
    {
        var board = place.Add(hill.Name + "Board", hill.X + 6.2f, GroundAt(hill, 6.2f, 44) + 0.2f, 44, 0, 1);
        // The atlas keeps pictures by name, so a second board with this number in the same album
        // would show the first one's colour.
        var picture = board.Pictures.Draw($"hill {number}", 300, 120, canvas =>
        {
            canvas.Clear(hill.Color);
            // Stars stay centred: three are at 62, 150 and 238, two at 106 and 194. A fourth would
            // not fit into 300.
            for (var i = 0; i < number; i++)
                IconSet.Draw(canvas, "star", 150 + (i - (number - 1) / 2f) * 88, 60, 80);
        });
        board.Mesh.With(White, Finish.Satin).Box(0, 1.4f, -0.1f, 3.2f, 1.5f, 0.2f, 0.1f);
        // The frame is in the middle of the board, so half a turn puts the same picture on its
        // back, 0.02 clear of the wood.
        foreach (var turn in new[] { 0f, 180 })
            using (board.Mesh.At(0, 2.15f, -0.1f, turn))
                board.Mesh.Picture(picture, 0, 0, 0.12f, 2.9f, 1.2f, 0.3f);
        foreach (var x in new[] { -1.2f, 1.2f })
            board.Mesh.With(hill.Color.Shade(0.2f)).Box(x, -1, -0.15f, 0.16f, 2.6f, 0.16f, 0.04f);
    }
}
