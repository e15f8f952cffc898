/*
 * Recolours the floor's tiles, which are copies drawn by one MeshRenderer. OnFrame sums up beat,
 * spot and flash in one value and rebuilds the copies only when it differs from the last. ColorOf
 * then picks each tile's colour from its number and place.
 */
using SkiaSharp;
using SnowTown.Look;
using static SnowTown.Look.Palette;

namespace SnowTown.Party.Hall;

/// <summary>Tiles that change a little on every beat. They can go dark around one couple, and flash below her.</summary>
public sealed class DanceFloor : SceneComponent
{
    const float OnBeat = 0.15f, Dark = 0.68f, SpotRadius = 0.95f, FlashBeats = 1;

    static readonly Color[] Colors =
        [.. new SKColor[] { Pink, Violet, Sky, Lilac, Rose, Blue, Amber.Mix(Pink, 0.35f) }
        .Select(color => color.Mix(Violet, 0.18f).ToColor())];

    MeshRenderer _tiles = null!;
    (int Beat, Vector3? Spot, bool Flashes) _shown = (int.MinValue, null, false);
    /// <summary>
    /// So far back that no flash shows before the first call of Flash.
    /// </summary>
    double _flashedAt = double.MinValue;

    public PartySong Song { get; set; } = null!;

    /// <summary>Only the tiles here are lit; null: all.</summary>
    public Vector3? Spot { get; set; }

    public void Flash() => _flashedAt = Song.Beats;

    protected override void OnStart() => _tiles = Object.Get<MeshRenderer>()!;

    protected override void OnFrame()
    {
        // A negative difference, possible once Begin has given the song a new clock, is no flash.
        var now = ((int)Math.Floor(Song.Beats), Spot, Song.Beats - _flashedAt is >= 0 and < FlashBeats);
        if (now == _shown)
            return;
        // Has to be set before the copies are made, since ColorOf reads the beat and the flash
        // from it.
        _shown = now;
        _tiles.Copies = [.. _tiles.Copies!.Select((tile, i) => tile with { Tint = ColorOf(i, tile.Place.Translation) })];
    }

    Color ColorOf(int tile, Vector3 place)
    {
        const int columns = 11;
        var (column, row) = (tile % columns, tile / columns);
        // Tile 25 is column 3, row 2: 6 + 15 + 6 = 27, and 27 % 7 = 6, the amber one.
        var color = Colors[(row * 3 + column * 5 + row * column) % Colors.Length];
        // A spot outranks both flash and beat.
        if (Spot is { } spot)
            return Vector3.Distance(place, spot) < SpotRadius ? Bright(color, 0.35f) : Color.Mix(color, Plum.ToColor(), Dark);
        if (_shown.Flashes && place.Length() < SpotRadius * 0.9f)
            return Bright(color, 0.45f);
        // A chessboard whose bright and plain tiles change places on each beat.
        return (column + row + _shown.Beat) % 2 == 0 ? Bright(color, OnBeat) : color;
    }

    static Color Bright(Color color, float share) => Color.Mix(color, Color.White, share);
}
