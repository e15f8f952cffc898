namespace Kiln;

/// <summary>Writes one family of finished content: a file <c>content/*.pack</c>. Plain data lies in it as in memory.</summary>
public sealed class PackWriter
{
    /// <summary>A mesh, texture, clip, sound, text file or model.</summary>
    public void Add(string path, EngineObject asset) => throw new NotImplementedException();
    public void Save(string file) => throw new NotImplementedException();
}

/// <summary>Reads what <see cref="PackWriter"/> wrote; may be used from any thread.</summary>
public sealed class Pack
{
    public static Pack Open(string file) => throw new NotImplementedException();

    /// <summary>All paths with the type that lies under them.</summary>
    public IEnumerable<(string Path, Type Type)> Entries => throw new NotImplementedException();
    public EngineObject? Read(string path, Type type) => throw new NotImplementedException();
}
