using SkiaSharp;
using SnowTown.Art.Places.Indoors;
using SnowTown.Art.Places.Modelling;
using SnowTown.Look.Icons;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Party;

/// <summary>The dance hall: a floor of tiles that the game lights, a stage, and a ball of mirrors.</summary>
static class PartyPlace
{
    const float Width = 8.4f, Height = 3.8f, Back = -3.4f, Front = 4.2f;
    const int Columns = 11, Rows = 10;
    const float BallX = 0, BallY = 2.34f, BallZ = -1.3f, BallRadius = 0.36f;

    static readonly SKColor Night = Violet.Mix(Blue, 0.25f);
    static readonly SKColor[] Mirrors = [White, Ice, Lilac.Tint(0.4f), Pink.Tint(0.4f), Sky.Tint(0.2f), Violet.Tint(0.3f)];

    static readonly RoomShell Shell = new(Width, Height, Back, Front)
    {
        Panels = Night.Tint(0.1f),
        Paper = Stars,
        Floor = canvas => canvas.Clear(Plum.Mix(Night, 0.3f)),
    };

    public static void Write(PackWriter pack)
    {
        var place = new Place("Places/Party") { Middle = new(0, 1, 0), Reach = 8 };
        Shell.Build(place);
        place.Things.RemoveAll(thing => thing.Name == "Ceiling");   // the beams come from there
        AddTiles(place);
        PartyStage.Build(place, Back);
        AddBall(place.Add("Ball", BallX, BallY, BallZ));
        AddLights(place.Add("Lights"));
        place.Write(pack);
        place.Album.Write(pack);
    }

    static void Stars(SKCanvas canvas)
    {
        var wall = Night.Shade(0.28f);
        canvas.Clear(wall);
        for (var row = 0; row < 7; row++)
            for (var column = 0; column < 15; column++)
                IconSet.Draw(canvas, "star", column * 74 + row % 2 * 37, row * 66 + 20, 26);
        using var veil = new SKPaint { Color = wall.Fade(0.62f) };
        canvas.DrawRect(0, 0, 1024, 420, veil);
    }

    /// <summary>White, so that each takes the colour that the game gives it.</summary>
    static void AddTiles(Place place)
    {
        var (wide, deep) = (Width / Columns, (Front - Back) / Rows);
        var tile = new SolidMesh().With(White, new Finish(0.35f, 0.62f));
        tile.Paint = p => SKColors.White.Mix(Lilac,
            Math.Clamp(new Vector2(p.X / wide, p.Z / deep).Length() * 1.3f - 0.25f, 0, 0.5f));
        float[] lines = [-1, -0.95f, -0.82f, 0, 0.82f, 0.95f, 1];
        tile.Surface(lines.Length - 1, lines.Length - 1, (u, v) =>
        {
            var at = Round(new(lines[(int)MathF.Round(u * 6)], lines[(int)MathF.Round(v * 6)]));
            return new(at.X * (wide / 2 - 0.022f), 0.004f, at.Y * (deep / 2 - 0.022f));
        }, facing: Vector3.UnitY);
        var tiles = place.AddCopies("Tiles", tile);
        for (var row = 0; row < Rows; row++)
            for (var column = 0; column < Columns; column++)
                tiles.Put((column + 0.5f) * wide - Width / 2, 0, (row + 0.5f) * deep + Back);
    }

    /// <summary>A point of the square from -1 to 1, kept inside its soft corners.</summary>
    static Vector2 Round(Vector2 p)
    {
        const float corner = 0.18f;
        var inner = Vector2.Clamp(p, new(corner - 1), new(1 - corner));
        var over = p - inner;
        return over.Length() > corner ? inner + Vector2.Normalize(over) * corner : p;
    }

    static void AddBall(Thing ball)
    {
        ball.Mesh.With(White, new Finish(1, 0.5f)).Paint = p =>
            Mirrors[Math.Abs((int)MathF.Floor(MathF.Atan2(p.X, p.Z) * 3.5f) * 7 + (int)MathF.Floor(p.Y * 15)
                * 3) % Mirrors.Length];
        ball.Mesh.Ball(0, 0, 0, BallRadius, 1, 30);
        ball.Mesh.With(Lilac, Finish.Satin).Rod(new(0, BallRadius - 0.02f, 0), new(0, 1.2f, 0), 0.012f, 6);
    }

    /// <summary>A chain of bulbs below the ceiling, and what the ball throws on the walls.</summary>
    static void AddLights(Thing lights)
    {
        const int bulbs = 40;
        lights.Mesh.With(Plum).Tube([.. Enumerable.Range(0, bulbs + 1).Select(i => Hang(i, 0.035f))], 0.008f, 4);
        for (var i = 0; i < bulbs; i++)
        {
            var at = Hang(i + 0.5f, 0);
            lights.Mesh.With(Yellow.Tint(0.6f), Finish.Lit).Ball(at.X, at.Y, at.Z, 0.032f, 1.25f, 6);
            lights.Glow(at.X, at.Y, at.Z + 0.05f, 0.13f, Lamplight, 0.5f);
        }
        lights.Glow(BallX, BallY, BallZ, 0.62f, Lilac.Tint(0.4f), 0.45f);
        var chance = new Random(8);
        for (var i = 0; i < 46; i++)
            lights.Glow((chance.NextSingle() - 0.5f) * Width * 0.98f, 0.9f + chance.NextSingle() * 1.7f, Back + 0.14f,
                0.05f + 0.07f * chance.NextSingle(), Mirrors[i % Mirrors.Length], 0.6f);

        static Vector3 Hang(float i, float above) =>
            new((i / bulbs - 0.5f) * Width * 0.98f, 2.50f + above - 0.14f * MathF.Abs(MathF.Sin(i / bulbs * MathF.PI * 5)),
                Back + 0.3f);
    }
}
