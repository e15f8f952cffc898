using SnowTown.Kit.Buttons;
using SnowTown.Kit.Popups;
using SnowTown.Kit.Texts;
using SnowTown.Kit.Tools;
using SnowTown.Look;
using SnowTown.Look.Parts;
using SnowTown.Publishing.Analytics;
using SnowTown.Publishing.Privacy;
using SnowTown.Shell.Guides;
using SnowTown.Shell.Wheels;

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
    public const string Template = "GameAgeGatePopup";

    const int SkippedAge = 11;
    const int AnswersWithBack = 13;
    const int LastRow = 81;   // stands for everybody above 80
    const float RowWidth = 150, RowHeight = 66;
    const float MarkerSwell = 1.1f, MarkerSeconds = 0.1f;

    static readonly TextStyle RowText = Ui.OnColor(Palette.Violet, 42);

    SnapWheel _wheel = null!;
    GameAgeGateDragView _ground = null!;
    SceneObject _marker = null!, _hand = null!;
    LumoUINormalButton _ok = null!;
    BirthdayCake _cake = null!;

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
        var drum = panel.Child("Drum").Sized(RowWidth + 30, RowHeight * 5).At(-180, 62);
        drum.Add<Picture>(picture => picture.Sprite = Sprites.Card(Palette.Violet));
        var marker = Ui.Picture(drum, "Marker", Sprites.Filling(Palette.Rose), RowWidth + 14, RowHeight + 18);
        var wheel = drum.Child("Wheel").Add<SnapWheel>(w => w.itemSizeY = RowHeight);
        Arrow(panel, "AgeGateUp", "up", 120);
        Arrow(panel, "AgeGateDown", "down", 4);
        var cake = BirthdayCake.Build(panel).At(146, 10);
        cake.Transform.LocalScale = new(1.1f);
        var ok = Ui.Button<LumoUINormalButton>(panel, "OkButton", "OK", Palette.Leaf, set: button => button.ButtonKey = "AgeGateOK")
            .Sized(280, 92).At(0, -170);
        SkipLink(panel);
        Ui.RoundButton(root, "AgeGateLanguage", "globe", Palette.Sky).At(Corner.TopRight, 172, 60).Object.Add<LanguageButtonView>();
        var hand = Ui.Hand(drum);
        hand.Drag(new(40, -110), new(40, 60));
        root.Add<Invitation>(invitation => invitation.Goal = () => ok.handleClick ? ok.Object : null);
        root.AddPopup<GameAgeGateManagerView>(panel, Template, popup =>
        {
            (popup._wheel, popup._ground, popup._marker) = (wheel, drum.Add<GameAgeGateDragView>(), marker.Object);
            (popup._ok, popup._hand, popup._cake) = (ok, hand.Object, cake);
        });
    }

    static void Arrow(SceneObject panel, string key, string icon, float y) =>
        Ui.RoundButton<LumoUINormalButton>(panel, key, icon, Palette.Sky, 36, button => button.ButtonKey = key).At(-38, y);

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
        _wheel.Picked += OnPicked;
        _wheel.Listen(_ground);
        _wheel.Fill(Rows(), above: curAge - minAge);
    }

    /// <summary>The empty line comes before the first age, so nobody's age is guessed.</summary>
    IEnumerable<WheelRow> Rows()
    {
        for (var age = minAge; age <= Math.Min(maxAge, LastRow); age++)
        {
            if (age == curAge)
                yield return Row("--", GameAgeGateDragView.NoAge);
            yield return Row(age == LastRow ? "80+" : $"{age}", age);
        }
    }

    WheelRow Row(string text, int age)
    {
        var row = _wheel.Object.Child(text).Sized(RowWidth, RowHeight);
        row.Add<Picture>(picture => picture.Color = Color.Clear);
        var label = Ui.Write(row, text, RowText);
        return row.Add<GameAgeGateDragView>(view => (view.targetAge, view.Text) = (age, label));
    }

    void OnPicked(WheelRow row)
    {
        curAge = ((GameAgeGateDragView)row).targetAge;
        _ok.handleClick = _ok.Object.Get<PressMotion>()!.Usable = curAge != GameAgeGateDragView.NoAge;
        _hand.ActiveSelf = curAge == GameAgeGateDragView.NoAge;
        _cake.Show(curAge, row.Text!.Text);
    }

    protected override void OnButtonClickWithButtonName(string buttonName)
    {
        base.OnButtonClickWithButtonName(buttonName);
        switch (buttonName)
        {
            case "AgeGateOK":
                Answer(curAge);
                CloseBtnClick();
                break;
            case "age_skip":
                Answer(SkippedAge);
                CloseBtnClick();
                LumoFlurry.LogEvent("AgeGate_Skipped");
                break;
            case "AgeGateUp":
                Step(1);
                break;
            case "AgeGateDown":
                Step(-1);
                break;
        }
    }

    void Step(int rows)
    {
        Tween.Cancel(_marker);
        Tween.Scale(_marker, new(MarkerSwell), MarkerSeconds)
            .Then(() => Tween.Scale(_marker, Vector3.One, MarkerSeconds));
        _wheel.Step(rows);
    }

    void Answer(int age)
    {
        audience.SetBirthYear(Clock.Date.Year - age);
        LumoGcGpgsService.Instance.SetAgeGateAge(age, true);
    }

    /// <summary>A younger one, or one who hasn't answered, leaves the game; nothing is noted then.</summary>
    protected override bool OnBackButtonPress()
    {
        if (curAge < AnswersWithBack)
        {
            backButtonService.DefaultBackButtonAction();
            return false;
        }
        Answer(curAge);
        return base.OnBackButtonPress();
    }
}
