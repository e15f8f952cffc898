namespace SnowTown.Publishing.Device;

/// <summary>
/// The way to a phone's permissions. Here is none: every question is answered with no, and no request with anything.
/// </summary>
public sealed class AndroidPermissionsWrapper
{
    static readonly PerRun<AndroidPermissionsWrapper> _instace = new(() => new());

    /// <summary>With the names, and for each whether it was granted.</summary>
    public event Action<List<string>, List<bool>>? OnRequestPermissionsResultEvent;

    public static AndroidPermissionsWrapper Instance => _instace.Value;

    public bool CheckSelfPermission(string permission) => Refuse();
    public bool ShouldShowRequestPermissionRationale(string permission) => Refuse();
    public void RequestPermissions(IEnumerable<string> permissions) => Refuse();

    public void PassOnRequestPermissionsResult(List<string> names, List<bool> grants) =>
        OnRequestPermissionsResultEvent?.Invoke(names, grants);

    public void OnRequestPermissionsResult(string text)
    {
        var (names, grants) = Read(text);
        PassOnRequestPermissionsResult(names, grants);
    }

    /// <summary>Each name stands before its answer, with semicolons between all. A name without one doesn't count.</summary>
    internal static (List<string> Names, List<bool> Grants) Read(string text)
    {
        var pairs = text.Split(';').Chunk(2).Where(pair => pair.Length == 2).ToList();
        return (pairs.ConvertAll(pair => pair[0]), pairs.ConvertAll(pair => bool.TryParse(pair[1], out var granted) && granted));
    }

    static bool Refuse()
    {
        Log.Info("java object is not initiated.");
        return false;
    }
}
