/*
 * Builds the popup that asks for an age, and passes the answer on. Look makes the wheel, the cake
 * and the buttons and hands them to the popup; OnRegister then fills the wheel with rows. Each
 * picked row goes through OnPicked, which keeps curAge, the OK button, the pointing hand and the
 * cake in agreement. OK, the skip link and the back key all end in Answer when they give an age,
 * but the back key does so only from 13 on.
 */
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Popups;
using SnowTown.Look;
using SnowTown.Look.Parts;
using SnowTown.Presentation.Texts;
using SnowTown.Presentation.Widgets;
using SnowTown.Publishing.Analytics;
using SnowTown.Publishing.Privacy;
using SnowTown.Records;
using SnowTown.Shell.Wheels;
using SnowTown.Stories.Guides;

namespace SnowTown.Shell.AgeGate;

/// <summary>An age, or the line that stands for none.</summary>
public sealed class GameAgeGateDragView : WheelRow
{
    public const int NoAge = -1;

    public int targetAge = NoAge;
}

/// <summary>
/// Asks once how old the player is, by the candles on a cake. It leaves the right side free, where the girl waits for the answer.
/// </summary>
public sealed class GameAgeGateManagerView : LumoGenericPopupBase
{
    public const string Template = LumoGcGpgsService.AgeGate;

    /// <summary>
    /// Skipping is recorded like a real answer, with this age.
    /// </summary>
    const int SkippedAge = 11;
    const int AnswersWithBack = 13;
    const int LastRow = 81;   // stands for everybody above 80
    const float RowWidth = 150, RowHeight = 66;

    static readonly TextStyle RowText = Ui.OnColor(Palette.Violet, 42);

    WheelDrum _drum = null!;
    SceneObject _hand = null!;
    LumoUINormalButton _ok = null!;
    BirthdayCake _cake = null!;

    /// <summary>
    /// curAge must start between minAge and the last row's age, or Rows never comes to the place
    /// where it puts the empty line.
    /// </summary>
    public int minAge = 3;
    public int maxAge = 99;

    /// <summary>Before the wheel is filled: the age whose place the empty line takes. Then the age in the middle.</summary>
    public int curAge = 3;

    [Inject] public IAudience audience { get; set; } = null!;

    [Template(Template)]
    static void Look(SceneObject root)
    {
        root.Filling();
        Ui.Dim(root, strength: 0.25f);
        var panel = root.Fitting(920).Child("Panel");
        panel.Area.Place(new(0.2f, 0.5f), new(140, -30), new(600, 620));
        Ui.Panel(panel, Palette.Violet);
        Ui.Ribbon(panel, "Title", "How old are you?", Palette.Violet);
        var drum = WheelDrum.Add(panel, new(RowWidth + 30, RowHeight * 5), Palette.Violet,
            (Palette.Rose, new(RowWidth + 14, RowHeight + 18)),
            wheel => wheel.itemSizeY = RowHeight).At(-180, 62);
        drum.AddArrows(panel, 36, up: new(-38, 120), down: new(-38, 4));
        var cake = BirthdayCake.Build(panel).At(146, 10);
        cake.Transform.LocalScale = new(1.1f);
        var ok = Ui.Button<LumoUINormalButton>(panel, "OkButton", "OK", Palette.Leaf, set: button =>
            button.ButtonKey = "AgeGateOK")
            .Sized(280, 92).At(0, -170);
        SkipLink(panel);
        Ui.RoundButton(root, "AgeGateLanguage", "globe", Palette.Sky)
            .At(Corner.TopRight, 172, 60).Object.Add<LanguageButtonView>();
        var hand = Ui.Hand(drum.Object).Drag(new(40, -110), new(40, 60));
        // Goal is asked again later, not fixed here, so it gives the OK button only while an age
        // is picked.
        root.Add<Invitation>(invitation => invitation.Goal = () => ok.handleClick ? ok.Object : null);
        // OnRegister and OnPicked work with these four, so a new template has to set them as well.
        root.AddPopup<GameAgeGateManagerView>(panel, Template, popup =>
            (popup._drum, popup._ok, popup._hand, popup._cake) = (drum, ok, hand.Object, cake));
    }

    /// <summary>
    /// Both labels start empty: TextUnderLine writes the words into the link's own label and the
    /// underscores into the second one.
    /// </summary>
    static void SkipLink(SceneObject panel)
    {
        var link = panel.Child("SkipButton").Sized(320, 50).At(0, -252);
        link.Add<Picture>(picture => picture.Color = Color.Clear);
        Ui.Write(link, "", Ui.Small);
        var line = Ui.Text(link, "Line", "", Ui.Small);
        link.Add<TextUnderLine>(words => words.underlineText = line);
        link.Add<LumoUINormalButton>(button => button.ButtonKey = "age_skip");
    }

    protected override void OnRegister()
    {
        base.OnRegister();
        _drum.Wheel.Picked += OnPicked;
        // The number above is also the index of the empty line: starting at 3 it is 0, and with
        // curAge 10 the ages 3 to 9 would make it 7. It is worked out before Rows runs, because
        // Rows yields its lines only as they are read.
        _drum.Fill(Rows(), above: curAge - minAge);
    }

    /// <summary>The empty line comes before the first age, so nobody's age is guessed.</summary>
    IEnumerable<WheelRow> Rows()
    {
        for (var age = minAge; age <= Math.Min(maxAge, LastRow); age++)
        {
            // The empty line is an extra one. The age itself follows right after it, so no age is
            // lost from the wheel.
            if (age == curAge)
                yield return Row("--", GameAgeGateDragView.NoAge);
            yield return Row(age == LastRow ? "80+" : $"{age}", age);
        }
    }

    WheelRow Row(string text, int age)
    {
        var row = _drum.Wheel.Object.Child(text).Sized(RowWidth, RowHeight);
        row.Add<Picture>(picture => picture.Color = Color.Clear);
        var label = Ui.Write(row, text, RowText);
        return row.Add<GameAgeGateDragView>(view => (view.targetAge, view.Text) = (age, label));
    }

    void OnPicked(WheelRow row)
    {
        curAge = ((GameAgeGateDragView)row).targetAge;
        // Both are set together, so that the button takes clicks exactly when it looks usable. The
        // cast above holds because Row gives each line a GameAgeGateDragView.
        _ok.handleClick = _ok.Object.Get<PressMotion>()!.Usable = curAge != GameAgeGateDragView.NoAge;
        _hand.ActiveSelf = curAge == GameAgeGateDragView.NoAge;
        _cake.Show(curAge, row.Text!.Text);
    }

    protected override void OnButtonClickWithButtonName(string buttonName)
    {
        base.OnButtonClickWithButtonName(buttonName);
        switch (buttonName)
        {
            // This key and "age_skip" must match the ButtonKey values set in Look and SkipLink.
            case "AgeGateOK":
                Answer(curAge);
                CloseBtnClick();
                break;
            case "age_skip":
                Answer(SkippedAge);
                CloseBtnClick();
                LumoFlurry.LogEvent("AgeGate_Skipped");
                break;
        }
    }

    /// <summary>
    /// Expects a real age, not NoAge. The "80+" line counts as 81, so the year noted is this year
    /// less 81.
    /// </summary>
    void Answer(int age)
    {
        audience.SetBirthYear(Clock.Date.Year - age);
        LumoGcGpgsService.Instance.SetAgeGateAge(age, true);
    }

    /// <summary>A younger one, or one who hasn't answered, leaves the game; nothing is noted then.</summary>
    protected override bool OnBackButtonPress()
    {
        // NoAge is -1, so this one test catches the missing answer too. 12 leaves the game, 13 is
        // noted.
        if (curAge < AnswersWithBack)
        {
            backButtonService.DefaultBackButtonAction();
            return false;
        }
        Answer(curAge);
        return base.OnBackButtonPress();
    }
}
