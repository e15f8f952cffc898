using SnowTown.Art.Making;
using SnowTown.Art.Wardrobe.Sheets;

namespace SnowTown.Art.Wardrobe;

/// <summary>What girls are put together from for their photographs: made afresh, since the packs may not be there yet.</summary>
sealed class Props
{
    readonly Piece[] _pieces;
    readonly Dictionary<string, string> _hashes;

    public Props(params IEnumerable<Piece> pieces)
    {
        _pieces = [.. pieces];
        _hashes = _pieces.AsParallel().Select(piece => (piece.Open().Entries, Hash: piece.ContentHash)).AsEnumerable()
            .SelectMany(piece => piece.Entries.Select(entry => (entry.Path, piece.Hash))).Distinct().ToDictionary();
    }

    /// <summary>They change with anything that is seen of her, so they belong into the design of her photograph.</summary>
    public string[] HashesOf(Appearance girl) =>
    [
        .. new[] { Shelf.PathOf("player", "player"), Appearance.FaceSkin, Appearance.NoPaint, girl.Blush }
            .Concat(girl.Worn.Select(worn => worn.Path)).Select(path => _hashes[path]).Distinct(),
    ];

    /// <summary>Takes only those photographs that aren't there yet.</summary>
    public void Photograph(PackWriter album, params Piece[] photographs)
    {
        if (!Array.TrueForAll(photographs, photograph => photograph.IsThere))
            Darkroom.Use(() =>
            {
                Lend();
                Array.ForEach(photographs, photograph => photograph.Open());
            });
        foreach (var photograph in photographs)
            photograph.AddTo(album);
    }

    /// <summary>To the present engine.</summary>
    public void Lend()
    {
        var pack = new PackWriter();
        foreach (var piece in _pieces)
            piece.AddTo(pack);
        Darkroom.Lend(pack);
    }
}
