namespace Kiln;

/// <summary>HTTPS only, except to this computer.</summary>
public class WebRequest(string method, string address, byte[]? body = null) : IWait
{
    public string Method => method;
    public string Address => address;
    public byte[]? Body => body;
    public WebRequest Header(string name, string value) => throw new NotImplementedException();

    /// <summary><c>yield return request.Send()</c></summary>
    public WebRequest Send() => throw new NotImplementedException();
    public void Abort() => throw new NotImplementedException();
    public bool Done => throw new NotImplementedException();
    public float Progress => throw new NotImplementedException();

    /// <summary>Null: an answer came, whatever its status.</summary>
    public string? Error => throw new NotImplementedException();
    public int Status => throw new NotImplementedException();
    public IReadOnlyDictionary<string, string> Headers => throw new NotImplementedException();
    public byte[] Bytes => throw new NotImplementedException();
}
