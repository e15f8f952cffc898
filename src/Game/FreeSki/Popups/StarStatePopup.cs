/*
 * Shows the stars won against the stars needed, as text and as a filled bar. Look builds it for
 * either of two template names, and the numbers are read from the record model each time ShowPopup
 * runs.
 */
using SnowTown.Kit.Popups;
using SnowTown.Look;
using SnowTown.Look.Parts;
using SnowTown.Records;

namespace SnowTown.FreeSki.Popups;

/// <summary>The slope is closed: so many stars she has, so many it takes.</summary>
public sealed class StarStatePopup : LumoGenericPopupBase
{
    Bar progressbar = null!;

    [Inject] public GameRecordStateModel RecordStateModel { get; set; } = null!;

    /// <summary>
    /// Both names lead to the same look, so a change there shows in both.
    /// </summary>
    [Template("StarStatePopup")]
    static void OnTheMap(SceneObject root) => Look(root);

    [Template("Popup/StarStatePopup")]
    static void Look(SceneObject root)
    {
        var panel = root.PopupPanel("Win stars first!", Palette.Pink, 620, 400);
        Ui.Icon(panel, "Slope", "skier", 150).At(0, 62);
        var bar = Ui.Bar(panel, "Stars", Palette.Yellow, 400, 46, "star").At(0, -62);
        Ui.Text(panel, "Hint", "Play in the town to win them.", Ui.Body).Sized(520, 50).At(0, -130);
        panel.PopupCloseButton();
        root.AddPopup<StarStatePopup>(panel, "starState", popup => popup.progressbar = bar);
    }

    protected override void ShowPopup()
    {
        base.ShowPopup();
        UpdateStarValue();
    }

    void UpdateStarValue()
    {
        var (won, needed) = (RecordStateModel.currentStar, RecordStateModel.maxStar);
        progressbar.Label.Text = $"{won}/{needed}";
        // The cast keeps the fraction: 3 of 12 gives 0.25, where whole numbers would give 0. A
        // need of zero is divided by one instead.
        progressbar.Show((float)won / Math.Max(needed, 1));
    }
}
