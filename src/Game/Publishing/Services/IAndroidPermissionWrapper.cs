namespace SnowTown.Publishing.Services;

/// <summary>What became of a request, in the order asked.</summary>
public sealed record PermissionRequestResult(IReadOnlyList<(string Permission, bool Granted)> permissions)
{
    public static PermissionRequestResult Create(string[] perms, bool[] isGranted) => new([.. perms.Zip(isGranted)]);

    public bool IsGranted(string permission) => permissions.FirstOrDefault(p => p.Permission == permission).Granted;
    public override string ToString() => string.Join(", ", permissions);
}

/// <summary>Phones let the player decide what a game may do.</summary>
public interface IAndroidPermissionWrapper
{
    bool IsPermissionGranted(string permission);
    bool ShouldShowRequestPermissionRationale(string permission);
    Promise<PermissionRequestResult> RequestPermissions(List<string> permissions);
}

/// <summary>A computer asks nobody: whoever starts a program has agreed.</summary>
public sealed class GrantedPermissions : IAndroidPermissionWrapper
{
    public bool IsPermissionGranted(string permission) => true;
    public bool ShouldShowRequestPermissionRationale(string permission) => false;

    public Promise<PermissionRequestResult> RequestPermissions(List<string> permissions)
    {
        var answer = new Promise<PermissionRequestResult>();
        answer.Resolve(new([.. permissions.Select(permission => (permission, true))]));
        return answer;
    }
}
