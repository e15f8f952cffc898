using System.Globalization;
using System.Text.Json;

namespace SnowTown.Workbench.Panel;

/// <summary>Which build this is, as the build itself has noted it.</summary>
public sealed record LumoVCSInfo(string CommitId, string LoadTime)
{
    const string TimeFormat = "dd-MM-yyyy HH:mm";

    /// <summary>Null when nothing was noted.</summary>
    public static LumoVCSInfo? Load() =>
        Resources.Get<TextFile>("lumo_vcsinfo") is { } file && JsonSerializer.Deserialize<LumoVCSInfo>(file.Text) is { CommitId.Length: > 0 } info ? info : null;

    /// <summary>The file tells universal time, the text the time of this computer.</summary>
    public override string ToString()
    {
        var isTime = DateTime.TryParseExact(LoadTime, TimeFormat, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out var time);
        return $"{(isTime ? time.ToString(TimeFormat, CultureInfo.InvariantCulture) : "")} [{CommitId[..Math.Min(10, CommitId.Length)]}]";
    }
}

/// <summary>Name, version, time and commit of the build on its own label.</summary>
[Needs(typeof(Label))]
public sealed class LumoVCSInfoDisplayer : SceneComponent
{
    protected override void OnStart() => Object.Get<Label>()!.Text = $"{App.Name} {App.Version}  {LumoVCSInfo.Load()}";
}
