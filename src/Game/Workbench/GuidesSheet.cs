/*
 * Fills one sheet with two columns of buttons and a few moving hints between them. The left column
 * starts dialogs by running the story manager's enumerators on that manager; the right column
 * calls one shared guide object, which points at two marks on the sheet. The hints are set up once
 * with their ranges and are not tied to a button. The dialog data is made once, when the class is
 * initialised, and used again at each click.
 */
using SnowTown.FreeSki.Guides;
using SnowTown.Kit.Tweens;
using SnowTown.Look;
using SnowTown.Records;
using SnowTown.Stories;
using SnowTown.Stories.Guides;
using static SnowTown.Look.Palette;

namespace SnowTown.Workbench;

/// <summary>
/// Everything that shows a player what to do, and everybody who may speak to her. For developers; the game never leads here.
/// </summary>
static class GuidesSheet
{
    const float RowHeight = 66, FirstRow = 44;

    /// <summary>
    /// Must stay above the speakers: static fields are initialised in the order of the text, and
    /// the speakers would otherwise be given null.
    /// </summary>
    static readonly string[] Lines = ["Brr, my ears are cold!", "Shall we look for a warm hat?"];

    /// <summary>
    /// The first two entries are also used as the pair that talks in "Both", one from the left and
    /// one from the right, so a change of order changes that chat too.
    /// </summary>
    static readonly (string Name, LumoStoryDialogDataModel Says)[] Speakers =
    [
        ("Romy", LumoStoryDialogDB.GeneralLeft(GameRoleID.Report, Lines, isBubble: false)),
        ("Dave", LumoStoryDialogDB.GeneralRight(GameRoleID.Judge, Lines, isBubble: false)),
        ("Lumo", LumoStoryDialogDB.GeneralRight(GameRoleID.Lumo, Lines, isBubble: true)),
        ("Kim", LumoStoryDialogDB.CaptainData(StoryPerfabType.Left, Lines)),
        ("Harper", LumoStoryDialogDB.MeanData(StoryPerfabType.Right, Lines)),
        ("Judge", LumoStoryDialogDB.JudgeData(StoryPerfabType.Left, Lines)),
        ("Liam", LumoStoryDialogDB.BasketballCaptainData(StoryPerfabType.Right, Lines)),
        ("Top", LumoStoryDialogDB.KissData(Lines)),
        ("Bottom", LumoStoryDialogDB.GeneralBottom("StoryCharacter", Lines)),
        ("Presenter", LumoStoryDialogDB.IntroDJData(StoryPerfabType.Left, Lines)),
    ];

    [Scene("GuidesSheet")]
    static void Build()
    {
        var sheet = Ui.Sheet();
        sheet.Child("Ground").Filling()
            .Add<Picture>(ground => (ground.Color, ground.TakesTouches) = (SnowShade.ToColor(), false));
        for (var i = 0; i < Speakers.Length; i++)
        {
            // Copied into a local of this pass, because the click comes later: a handler that read
            // i itself would find it at Speakers.Length, past the end of the array.
            var says = Speakers[i].Says;
            Row(sheet, Speakers[i].Name, Corner.TopLeft, i, () => Tell(LumoStoryDialogManager.Instance!.ShowDialog(says, null)));
        }
        // Takes the row right below the speakers; with 10 of them that is 44 + 10 * 66 = 704 from
        // the edge.
        Row(sheet, "Both", Corner.TopLeft, Speakers.Length, () =>
            Tell(LumoStoryDialogManager.Instance!.ShowChatDialog(Speakers[0].Says, Speakers[1].Says)));
        Hints(sheet);
        Guides(sheet);
    }

    /// <summary>
    /// The enumerator does nothing until it is run. The manager is looked up at the click, so it
    /// must exist by then, but need not while the sheet is being built.
    /// </summary>
    static void Tell(IEnumerator story) => LumoStoryDialogManager.Instance!.Run(story);

    /// <summary>
    /// The corner also picks the colour, which tells the dialogs on the left from the guides on the
    /// right.
    /// </summary>
    static void Row(SceneObject sheet, string name, Corner corner, int row, Action act) =>
        Ui.Button(sheet, name, name, corner == Corner.TopLeft ? Violet : Mint).Sized(220, 58)
            .At(corner, 130, FirstRow + row * RowHeight).Clicked += act;

    /// <summary>They run by themselves, or wait for a tap.</summary>
    static void Hints(SceneObject sheet)
    {
        var ring = Ui.Picture(sheet, "Pulse", Sprites.Ring, 120, 120).At(-200, 230).Object;
        ring.Add<GuideCircle>(circle => circle.EndScale = new(1.5f));
        var slide = Ui.Icon(sheet, "Slide", "right", 90).At(-40, 230).Object;
        // From repeats the place given to the icon above, so the arrow starts where it was laid
        // out and moves 100 to the right; change both together.
        slide.Add<GuideArrowAnim>(arrow => (arrow.From, arrow.To) = (new(-40, 230, 0), new(60, 230, 0)));
        var turn = Ui.Icon(sheet, "Turn", "up", 90).At(200, 230);
        turn.Object.Add<ArrowRotate>(arrow => (arrow.toAngel, arrow.targetImage, arrow.moveNum) = (new(0, 0, -90), turn, 0));
        var shadow = Ui.Picture(sheet, "Shadow", Sprites.Disc, 44, 44).At(-200, -70);
        shadow.Color = Plum.ToColor().WithAlpha(0.3f);
        var ball = Ui.Icon(sheet, "Ball", "coin", 110).At(-200, 0);
        ball.TakesTouches = true;
        // The ball and its shadow each get a tween of their own. The ball's range spans 38 in
        // height, while both ends of the shadow's range are equal, so the shadow stays on the
        // ground as the ball bobs. The first of the ball's places is the spot where its icon lies.
        ball.Object.Add<FireBallControl>(control =>
        {
            (control.Fireball, control.Shadow) = (ball.Object.Add<LumoTweenPosition>(), shadow.Object.Add<LumoTweenPosition>());
            control.Fireball.positionRange = new(new(-200, 0, 0), new(-200, 38, 0));
            control.Shadow.positionRange = new(new(-200, -70, 0), new(-200, -70, 0));
            control.fireBallPos = [new(-200, 0, 0), new(0, 40, 0), new(200, 80, 0)];
            (control.shadowShowPos, control.shadowHidePos) = (new(-200, -70, 0), new(-100, -90, 0));
        });
    }

    /// <summary>What points at a place, between two marks.</summary>
    static void Guides(SceneObject sheet)
    {
        var (from, to) = (Ui.Icon(sheet, "From", "heart", 70).At(-160, -220).Transform,
            Ui.Icon(sheet, "To", "star", 70).At(160, -220).Transform);
        // All buttons share this one guide, which is what lets "Stop" end something that another
        // button began. The positions of the marks are read at each click, so the marks may be
        // moved after the sheet is built.
        var guide = QWGuideManager.Create(sheet.Transform);
        (string Name, Action Show)[] all =
        [
            ("Tip", () => guide.Tip.ShowTip(from.Position, GuideArrowType.Up)),
            ("Finger", () => guide.ShowFinger(from.Position, to.Position, false)),
            ("Finger once", () => guide.StartOnceFingerTip(from.Position, to.Position)),
            ("Drag", () => guide.Drag.Play(from.Position, to.Position, false)),
            ("Touch", () => guide.ShowTouch(from.Position)),
            ("Mirror", () => guide.ShowMirrorTouch(to.Position)),
            ("Click", () => guide.ShowHandClick(from.Position)),
            ("Stop", guide.Stop),
        ];
        for (var i = 0; i < all.Length; i++)
            Row(sheet, all[i].Name, Corner.TopRight, i, all[i].Show);
    }
}
