using System.IO;
using System.Security.Cryptography;

namespace SnowTown.Art.Making;

/// <summary>
/// A part of a family that takes seconds to make, like one jacket. It is kept by itself, so who changes a jacket waits for one
/// jacket. Its maker's class holds no table of other things: one would make all pieces depend on all things in it.
/// </summary>
sealed class Piece
{
    readonly string _name;
    readonly Action<PackWriter> _make;

    Piece(string name, Action<PackWriter> make) => (_name, _make) = (name, make);

    /// <param name="make">Knows nothing but the design; it may use what is static and never changes.</param>
    public static Piece Of<T>(T design, Action<PackWriter, T> make) where T : notnull =>
        new(Path.Combine("pieces", CodeHash.Of(make, design)), pack => make(pack, design));

    public bool IsThere => Store.Has(_name);

    /// <summary>Of what came out, however it was made: a change that makes no difference ends here.</summary>
    public string ContentHash => Convert.ToHexStringLower(SHA256.HashData(File.ReadAllBytes(Store.Find(_name, _make))));

    public void AddTo(PackWriter pack)
    {
        var piece = Open();
        foreach (var (path, type) in piece.Entries)
            pack.Add(path, piece.Read(path, type)!);
    }

    public T Read<T>(string path) where T : EngineObject => (T)Open().Read(path, typeof(T))!;

    public Pack Open() => Pack.Open(Store.Find(_name, _make));
}
