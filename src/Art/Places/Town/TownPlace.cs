/*
 * Builds the town map as one place and writes it, with its album of pictures, into a pack.
 * Buildings are listed by where they appear on the map, and each entry works out the ground point
 * that puts it there under the tilted flat camera. Write adds the buildings first, since TownLife
 * looks up the ski slope among them; ground, ice, people, trees, huts and the backdrop follow.
 * Trees are scattered by chance but kept off streets, ice and buildings by IsFree.
 */
using SkiaSharp;
using SnowTown.Art.Places.Houses;
using SnowTown.Art.Places.Modelling;
using SnowTown.Art.Places.Winter;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Town;

/// <summary>
/// The whole town for the map, made for a camera without perspective that looks down by 30 degrees. A building is given by the
/// place on the map where its middle shall appear, in map units from the middle of the picture, y up.
/// </summary>
static class TownPlace
{
    const float UnitsPerMetre = 16, Tilt = 30 * MathF.PI / 180;

    /// <summary>Behind this line the ground falls away; mountains stand there.</summary>
    const float Edge = -18;
    const int Tiles = 5;

    sealed record Building(string Scene, float X, float Y, Action<Thing> Build, float Size = 1.14f, float Turn = 0,
        float Middle = 4)
    {
        /// <summary>
        /// A point at height h and depth z appears at h * cos(Tilt) - z * sin(Tilt) on the map;
        /// this solves for z. The Restaurant, at 540 and 0 with size 1.14, has its middle 4.56
        /// high: x is 540 / 16 = 33.75 and z is 4.56 * 0.866 / 0.5 = 7.9. It is computed once, so a
        /// copy made by "with" would keep the old foot.
        /// </summary>
        public Vector2 Foot { get; } = new(X / UnitsPerMetre,
            -(Y / UnitsPerMetre - Middle * Size * MathF.Cos(Tilt)) / MathF.Sin(Tilt));
    }

    static readonly Building[] Buildings =
    [
        new("Restaurant", 540, 0, Restaurant.Build), new("MakeUp", -300, 113, MakeupShop.Build),
        new("Jump", 963, 83, JumpStadium.Build, 0.78f, -14, 6.5f),
        new("Spa", 207, 120, Spa.Build), new("HairSalon", -787, -53, HairSalon.Build), new("Clinic", 807, -113, Clinic.Build),
        new("Party", -633, 60, PartyHall.Build), new("CoverShoot", 1140, 100, PhotoStudio.Build),
        new("DressUp", -453, -120, DressShop.Build),
        new("FreeStyleSkiing", 0, 0, FreeSlope.Build, 0.85f), new("SkiEquipment", 667, 120, SkiShop.Build),
    ];

    /// <summary>
    /// In metres on the ground, with z in Y. The skaters in TownLife circle about the same two
    /// points.
    /// </summary>
    static readonly Vector2 Square = new(23, 27), Pond = new(-72, 4);

    /// <summary>
    /// Must keep at least 8 colours: TownLife and AddHuts take the rest of a division by 8 as
    /// index.
    /// </summary>
    static readonly SKColor[] Clothes = [Rose, Sky, Yellow, Mint, Violet, Coral, Blue, Pink];

    public static void Write(PackWriter pack)
    {
        var place = new Place("Places/Town") { GlowStrength = 0.35f, Middle = new(0, 0, 2), Reach = 102 };
        foreach (var b in Buildings)
        {
            b.Build(place.Add(b.Scene, b.Foot.X, 0, b.Foot.Y, b.Turn, b.Size));
            place.Mark($"{b.Scene}Middle", b.Foot.X, b.Middle * b.Size, b.Foot.Y);
        }
        AddGround(place);
        AddIce(place);
        TownLife.Add(place, Clothes);
        AddTrees(place);
        AddHuts(place);
        AddBackdrop(place);
        place.Write(pack);
        place.Album.Write(pack);
    }

    static void AddGround(Place place)
    {
        const float width = 200, depth = 100;
        // One picture serves all tiles: 3000 pixels across 200 metres make 15 for each metre.
        place.Album.GroundPicture = new StreetPainter(width, depth, 0.5f)
        {
            Streets = TownStreets.All,
            Square = Square,
            PixelsAcross = 3000,
            SkiTracks = [(-34, 3), (-31, -4), (33, -3), (36, 3.5f)],
        }.Paint();
        for (var tile = 0; tile < Tiles; tile++)
            AddTile(place.Add($"Ground{tile + 1}", material: Album.Ground).Mesh, tile, width, depth);
    }

    /// <summary>In tiles, so that the game draws only what it sees.</summary>
    static void AddTile(SolidMesh ground, int tile, float width, float depth)
    {
        ground.With(White, new Finish(0, 0, 1, 1)).Paint = SnowField.Drift;
        // A whole-number division: 5 tiles get 20 columns each. Choose a tile count that divides
        // 100, or columns are lost.
        ground.Surface(100 / Tiles, 40, (u, v) =>
        {
            // Neighbours reckon their shared border alike, so no gap opens: tile 0 at u = 1 and
            // tile 1 at u = 0 both give x = -60.
            var (x, z) = (((tile + u) / Tiles - 0.5f) * width, (v - 0.5f) * depth);
            var behind = Math.Max(0, Edge - z - 5 * Noise.At(x * 0.09f, 2));
            // Before the edge, behind is 0 and so is the height, which keeps the town level. Past
            // it the bumps grow in over 5 metres and the ground drops by the square: 10 metres
            // behind, it is 6 lower.
            return new Vector3(x, 0.7f * Noise.Layers(x * 0.12f, z * 0.12f) * Math.Clamp(behind / 5, 0, 1) - behind * behind
                * 0.06f, z);
        }, facing: Vector3.UnitY, withUv: true);
        // Squeezes the tile's own 0 to 1 into its fifth of the picture; tile 2 gets 0.4 to 0.6.
        ground.MapUv(0, v => new((tile + v.Uv.X) / Tiles, v.Uv.Y));
    }

    static void AddIce(Place place)
    {
        Rink.Build(place.Add("Rink", Square.X, 0, Square.Y).Mesh, 5.2f);
        FestiveTree.Build(place.Add("FestiveTree", Square.X, 0.1f, Square.Y, 0, 0.72f));
        Rink.Build(place.Add("Pond", Pond.X, 0, Pond.Y).Mesh, 8);
    }

    static void AddTrees(Place place)
    {
        var chance = new Random(7);
        var pines = place.AddCopies("Pines", Pines.Middle());
        // The limit on tries ends the loop even when free ground runs out, so there may be fewer
        // than 190 pines.
        for (var tries = 0; tries < 3000 && pines.Copies.Count < 190; tries++)
        {
            var spot = new Vector2((chance.NextSingle() - 0.5f) * 196, -26 + 72 * chance.NextSingle());
            // Turn and size are drawn from chance just for spots that are free. Any change to the
            // streets or buildings can therefore shift all later pines, despite the fixed seed.
            if (IsFree(spot))
                pines.Put(spot.X, -0.2f, spot.Y, chance.Next(360), 0.8f + 0.5f * chance.NextSingle());
        }
        var fence = place.AddCopies("Fence", Roadside.Fence());
        for (var x = -94f; x < 96; x += 2)
            if (MathF.Sin(x * 0.13f) > -0.2f)
                fence.Put(x, 0, 41 + 1.5f * MathF.Sin(x * 0.08f), -4 * MathF.Cos(x * 0.08f));
    }

    /// <summary>
    /// More room is kept before a building than behind it, because the camera looks from the front
    /// and a pine there would hide it. For the Restaurant, with its foot at z 7.9, that is from 0.9
    /// to 20.9.
    /// </summary>
    static bool IsFree(Vector2 spot) =>
        !StreetPainter.IsOnStreet(TownStreets.All, spot.X, spot.Y) && Vector2.Distance(spot, Square) >= 11
            && Vector2.Distance(spot, Pond) >= 11
        && !Buildings.Any(b => Math.Abs(b.Foot.X - spot.X) < 8.5f && spot.Y > b.Foot.Y - 7 && spot.Y < b.Foot.Y + 13);

    static void AddHuts(Place place)
    {
        // A hut's colour follows from its x: -86 gives 86 % 8 = 6, Blue. Without Abs the index
        // would be negative.
        var huts = place.AddCopies("Huts", Roadside.Hut());
        foreach (var (x, z, turn) in new[] { (-86f, 9f, 20f), (-60f, -8f, 5f), (-88f, 34f, 15f), (86f, -3f, -15f),
            (90f, 24f, -20f), (-3f, 36f, 0f), (78f, 33f, -10f) })
            huts.Put(x, 0, z, turn, 1.1f, 1, Clothes[(int)Math.Abs(x) % 8].Tint(0.35f));
        var snowmen = place.AddCopies("Snowmen", Snowman.Make(Snowman.Far));
        foreach (var (x, z, turn) in new[] { (-60f, 30f, -20f), (4f, 30f, 15f), (84f, 22f, 5f), (-8f, 22f, 25f) })
            snowmen.Put(x, 0, z, turn);
        var rocks = place.AddCopies("Rocks", SnowField.Rock(segments: 8));
        foreach (var (x, z) in new[] { (-84f, 30f), (-12f, 33f), (76f, 33f), (90f, 3f) })
            rocks.Put(x, 0, z, x * 7, 1.2f);
    }

    static void AddBackdrop(Place place)
    {
        // The mountains stand 13 apart with radii of 13 to 18, so their feet overlap. Odd ones
        // stand 9 further back.
        for (var i = 0; i < 17; i++)
            Mountains.Add(place.Add($"Mountain{i + 1}")
                .Mesh, -104 + i * 13, -13 - i % 3 * 2, -46 - i % 2 * 9, 13 + i % 3 * 2.5f, 9 + i * 31 % 8, i + 60);
        // Flat cameras see no dome: the sky is a wide screen behind the mountains.
        var screen = place.Add("Sky", material: Album.Shell).Mesh;
        // The screen is tilted back to face the camera squarely. Turning comes before moving; the
        // other way round, the turn would swing it about the middle of the town.
        using (screen.At(Matrix4x4.CreateRotationX(-Tilt) * Matrix4x4.CreateTranslation(0, -18, -95)))
            screen.Picture(place.Album.Atlas.Draw("sky", 1000, 180, TownSky.Paint), 0, 0, 0, 216, 60, glow: 0.8f);
    }
}
