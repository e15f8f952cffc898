/*
 * Lets developers choose the parts of the course, one switch for each. BuildList goes through the
 * table of landscapes and builds a labelled row for every part. Each row prepares its own
 * TrackInfo on start and then adds it to the shared game data or removes it as the switch turns.
 */
using SnowTown.Look;
using SnowTown.Presentation;

namespace SnowTown.FreeSki.Console;

/// <summary>A row of the console: as long as it is on, the course may be built from this part.</summary>
public sealed class TrackToggleItem : GameView
{
    /// <summary>
    /// Parts are numbered from 1, so Forest gives Forest1 to Forest3; together the table makes 11
    /// rows.
    /// </summary>
    static readonly (TrackType Type, int Parts)[] Landscapes =
        [(TrackType.Forest, 3), (TrackType.Rocky, 5), (TrackType.Village, 3)];

    [Inject] public FreeSkiingGameData skilData { get; set; } = null!;

    public TrackType type;
    public int index;
    TrackInfo trackInfo = null!;
    Toggle toggle = null!;
    Label Label = null!;

    /// <summary>One for every part, in a column.</summary>
    public static void BuildList(SceneObject parent)
    {
        const float RowHeight = 58;
        var row = 0;
        foreach (var (type, parts) in Landscapes)
            for (var index = 1; index <= parts; index++)
                BuildRow(parent, type, index).At(0, -RowHeight * row++);
    }

    static SceneObject BuildRow(SceneObject parent, TrackType type, int index)
    {
        var row = parent.Child("Track");
        var label = Ui.Text(row, "Name", "", Ui.Body with { Size = 24, Align = Align.Left }).Sized(140, 40).At(-44, 0);
        Ui.Switch(row, "Use").At(62, 0);
        // Type, index and label have to be set here, because OnStart reads them.
        row.Add<TrackToggleItem>(item => (item.type, item.index, item.Label) = (type, index, label));
        return row;
    }

    protected override void OnStart()
    {
        base.OnStart();
        // Made once, so that switching off removes the very object that switching on added.
        trackInfo = new(type, index);
        Label.Text = $"{type}{index}";
        // The switch sits on a child of the row, so the search goes below; without one the next
        // line would fail.
        toggle = Object.Get<Toggle>(Search.Below)!;
        toggle.Changed += Choose;
    }

    void Choose(bool on)
    {
        if (on)
            skilData.AddTrackInfo(trackInfo);
        else
            skilData.RemoveTrackInfo(trackInfo);
    }
}
