using System.Globalization;
using System.Text.Json;
using SnowTown.Look;

namespace SnowTown.Workbench.Panel;

/// <summary>Which build this is, as the build itself has noted it.</summary>
public sealed record LumoVCSInfo(string CommitId, string LoadTime)
{
    const string TimeFormat = "dd-MM-yyyy HH:mm";

    /// <summary>Null when nothing was noted.</summary>
    public static LumoVCSInfo? Load() =>
        Resources.Get<TextFile>("lumo_vcsinfo") is { } file
            && JsonSerializer.Deserialize<LumoVCSInfo>(file.Text) is { CommitId.Length: > 0 } info ? info : null;

    /// <summary>The file tells universal time, the text the time of this computer.</summary>
    public override string ToString()
    {
        var isTime = DateTime.TryParseExact(LoadTime, TimeFormat, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal,
            out var time);
        return $"{(isTime ? time.ToString(TimeFormat, CultureInfo.InvariantCulture) : "")} [{CommitId[..Math.Min(10, CommitId.Length)]}]";
    }
}

/// <summary>
/// Shows testers which build they play, once they tap the four corners of the screen in turn. Where nothing was noted it shows
/// nothing.
/// </summary>
public sealed class LumoVCSInfoDisplayer : SceneComponent
{
    const float _detectBounds = 0.15f;   // of the screen's width and height

    readonly TapSequence _taps = new(LumoVCSAnchor.UpperLeft, LumoVCSAnchor.UpperRight, LumoVCSAnchor.LowerRight,
        LumoVCSAnchor.LowerLeft);
    SceneObject _box = null!;

    internal static void Build(SceneObject root)
    {
        if (LumoVCSInfo.Load() is not { } info)
            return;
        var box = root.Child("VCSInfo").Sized(330, 34).At(Corner.BottomRight, 165, 17);
        box.Add<Picture>(ground => (ground.Color, ground.TakesTouches) = (Palette.Plum.ToColor(), false));
        Ui.Text(box, "Text", $"{info}", Ui.Small with { Size = 20, Wrap = false }, Palette.Mint).Filling();
        box.ActiveSelf = false;
        root.Add<LumoVCSInfoDisplayer>(displayer => displayer._box = box);
    }

    public void DisplayVCSInfo(bool display) => _box.ActiveSelf = display;

    protected override void OnFrame()
    {
        var screen = new Vector2(Screen.Width, Screen.Height);
        foreach (var pointer in Pointers.All)
            if (pointer.Phase == PointerPhase.Down && _taps.Hear(ZoneOf(pointer.Position / screen), Clock.RealNow))
                DisplayVCSInfo(!_box.ActiveSelf);
    }

    static LumoVCSAnchor ZoneOf(Vector2 place)
    {
        return Zone(place.X, LumoVCSAnchor.Left, LumoVCSAnchor.Center, LumoVCSAnchor.Right)
            | Zone(place.Y, LumoVCSAnchor.Lower, LumoVCSAnchor.Middle, LumoVCSAnchor.Upper);

        static LumoVCSAnchor Zone(float at, LumoVCSAnchor low, LumoVCSAnchor middle, LumoVCSAnchor high) =>
            at <= _detectBounds ? low
            : at >= 1 - _detectBounds ? high
            : Math.Abs(at - 0.5f) <= _detectBounds / 2 ? middle
            : LumoVCSAnchor.None;
    }
}
