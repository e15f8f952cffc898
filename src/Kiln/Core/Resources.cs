namespace Kiln;

/// <summary>Assets by path, without extension and regardless of case. Code comes first, then files under content/, then the pack.</summary>
public static class Resources
{
    /// <summary>Null when absent, never an error.</summary>
    public static T? Get<T>(string path) where T : EngineObject => throw new NotImplementedException();
    public static LoadOperation<T> Load<T>(string path) where T : EngineObject => throw new NotImplementedException();
    public static void Add<T>(string path, Func<T> make) where T : EngineObject => throw new NotImplementedException();
    public static void AddFamily<T>(string folder, Func<string, T?> make) where T : EngineObject => throw new NotImplementedException();
    public static void Release(EngineObject asset) => throw new NotImplementedException();
    public static void FreeUnused() => throw new NotImplementedException();
}

public class LoadOperation<T> : IWait where T : class
{
    public bool Done => throw new NotImplementedException();
    public float Progress => throw new NotImplementedException();
    public T? Value => throw new NotImplementedException();
}

/// <summary>One ZIP file of assets.</summary>
public class Bundle : EngineObject
{
    public static LoadOperation<Bundle> Open(string file) => throw new NotImplementedException();
    public T? Get<T>(string path) where T : EngineObject => throw new NotImplementedException();
    public LoadOperation<T> Load<T>(string path) where T : EngineObject => throw new NotImplementedException();
    public void Close(bool withAssets) => throw new NotImplementedException();
}

/// <summary>A text or data file of the content folder.</summary>
public class TextFile(byte[] bytes) : EngineObject
{
    public byte[] Bytes => bytes;
    public string Text => System.Text.Encoding.UTF8.GetString(bytes);
}
