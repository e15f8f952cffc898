/*
 * Sets the medals out as cups on three shelves and explains the one that is touched. Look draws
 * the shelves and has AddCup place a button for each medal, painted as won or not at that moment.
 * Init then writes the count of won cups and the best free run into the two labels, which a touch
 * later overwrites. The medal's Id ties this together: it is the cup's object name, its button key
 * and its text key.
 */
using SnowTown.Kit;
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Popups;
using SnowTown.Look;
using SnowTown.Presentation.Texts;
using SnowTown.Publishing.Sdk;
using SnowTown.Shell.Records;

namespace SnowTown.Places;

/// <summary>All her cups on three boards: wood, silver and gold. A touch tells what to do for one.</summary>
public sealed class TrophyPopup : LumoGenericPopupBase
{
    const string Template = "Popup/TrophyPopup";
    const int Ranks = 3;
    const float Pitch = 118, Board = 142, Top = 176;

    static readonly SkiaSharp.SKColor[] Boards = [Palette.Wood, Palette.Stone, Palette.Amber];

    Label _title = null!, _hint = null!;

    [Inject] public GameRecordStateModel recordStateModel { get; set; } = null!;

    public static void Open() => LumoMainController.ShowPopup(Template);

    [Template(Template)]
    static void Look(SceneObject root)
    {
        var panel = root.PopupPanel("My trophies", Palette.Violet, 1010, 640);
        // The shelves lie at 110, -32 and -174, with rank 0 on top.
        for (var rank = 0; rank < Ranks; rank++)
            Ui.Picture(panel, "Board", Sprites.Shelf(Boards[rank]), 950, 24).At(0, Top - rank * Board - 66);
        // Dividing by three gives the column: medals 0 to 2 stand in column 0, medal 7 in column
        // 2. Medal.All must therefore keep the three ranks of a family together.
        foreach (var (i, medal) in Medal.All.Index())
            AddCup(panel, medal, i / Ranks);
        var title = Ui.Text(panel, "Name", "", Ui.Heading with { Size = 34 }).Sized(900, 44).At(0, -233);
        var hint = Ui.Text(panel, "Hint", "", Ui.Body with { Size = 27 }).Sized(900, 40).At(0, -275);
        panel.PopupCloseButton();
        root.AddPopup<TrophyPopup>(panel, "trophyPopup", popup => (popup._title, popup._hint) = (title, hint));
    }

    static void AddCup(SceneObject panel, Medal medal, int family)
    {
        var isWon = NVPCore.Publisher.Games.IsUnlocked(medal.Id);
        var cup = Ui.Picture(panel, medal.Id, CupPainter.Cup(medal, isWon), 100, 106, takesTouches: true);
        // Column 0 lies at -413 and column 7 at 413, so eight families are centred. The row
        // follows from the rank, 60 above its shelf.
        cup.At((family - 3.5f) * Pitch, Top - medal.Rank * Board - 6).Object.Add<LumoUINormalButton>().ButtonKey = medal.Id;
    }

    protected override void Init()
    {
        base.Init();
        var won = Medal.All.Count(medal => NVPCore.Publisher.Games.IsUnlocked(medal.Id));
        _title.Text = $"{won} / {Medal.All.Length}";
        // Without a record the hint stays as Look made it.
        if (recordStateModel.FreeSkiRecord > 0)
            _hint.Text = GameLocalization.Format("Best: {0}", recordStateModel.FreeSkiRecord);
    }

    protected override void OnButtonClickWithButtonName(string buttonName)
    {
        base.OnButtonClickWithButtonName(buttonName);
        // Other buttons, such as the close button, have no medal and leave the labels alone.
        if (!Array.Exists(Medal.All, medal => medal.Id == buttonName))
            return;
        // Finds the cup by name, which works because AddCup names the picture after the medal.
        SceneObject.Find(buttonName)!.Bump();
        _title.Text = GameLocalization.Get(buttonName);
        _hint.Text = GameLocalization.Get($"{buttonName}_text");
    }
}
