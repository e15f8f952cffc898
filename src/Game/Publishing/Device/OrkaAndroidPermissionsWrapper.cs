/*
 * Logs each permission question and passes it to AndroidPermissionsWrapper. Questions are answered
 * at once; a request gives back a promise, which stays open until that wrapper raises its result
 * event.
 */
using SnowTown.Publishing.Services;

namespace SnowTown.Publishing.Device;

/// <summary>Asks the phone. The game asks <see cref="GrantedPermissions"/>, which has an answer on a computer, too.</summary>
public sealed class OrkaAndroidPermissionsWrapper : IAndroidPermissionWrapper
{
    static AndroidPermissionsWrapper Phone => AndroidPermissionsWrapper.Instance;

    public bool IsPermissionGranted(string permission)
    {
        Note($"IsPermissionGranted :{permission}");
        return Phone.CheckSelfPermission(permission);
    }

    public bool ShouldShowRequestPermissionRationale(string permission)
    {
        Note($"ShouldShowRequestPermissionRationale :{permission}");
        return Phone.ShouldShowRequestPermissionRationale(permission);
    }

    /// <summary>Ends with the phone's next answer, whoever asked for it.</summary>
    public Promise<PermissionRequestResult> RequestPermissions(List<string> permissions)
    {
        Note($"RequestPermissions: {string.Join(", ", permissions)}");
        var result = new Promise<PermissionRequestResult>();
        // Listens before asking, so an answer that comes during the request itself isn't missed.
        Phone.OnRequestPermissionsResultEvent += Hear;
        Phone.RequestPermissions(permissions);
        return result;

        void Hear(List<string> names, List<bool> grants)
        {
            // Stops listening first, so a later answer can't resolve the same promise again. Two
            // open requests both end with the first answer, whatever names it carries.
            Phone.OnRequestPermissionsResultEvent -= Hear;
            result.Resolve(PermissionRequestResult.Create([.. names], [.. grants]));
        }
    }

    static void Note(string text) => Log.Logger.Log(LogKind.Info, nameof(OrkaAndroidPermissionsWrapper), text);
}
