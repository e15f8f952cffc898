/*
 * Shows the result of a run and stores it if it beats the old record. Look builds the widgets and
 * hands them to the popup; Init then reads the run's data, saves a new record and sets the rows to
 * zero. Once the popup has finished showing, ScoreAnim counts up row after row and then the total,
 * and StampRecord follows for a new best. Arrange places score and stage apart from all this, at
 * the start and whenever the window changes its size.
 */
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Popups;
using SnowTown.Kit.Sounds;
using SnowTown.Look;
using SnowTown.Look.Parts;
using SnowTown.Presentation.Texts;
using SnowTown.Records;
using SnowTown.Stories.Guides;

namespace SnowTown.FreeSki.Popups;

/// <summary>What the run was worth: it counts up metres, coins and style, and tells when it was her best.</summary>
public sealed class FreeskiScorePopup : LumoGenericPopupBase
{
    const float BadgeFrom = 2.5f, BadgeSeconds = 0.5f, BadgeTilt = -4;

    Label distanceNum = null!, coinNum = null!, styleNumText = null!, totalNum = null!, BestNum = null!, _coinRow = null!;
    SceneObject NewRecordTip = null!, _score = null!;
    bool isNewRecord;
    int total, styleNum;

    [Inject] public FreeSkiingGameData skilData { get; set; } = null!;
    [Inject] public GameRecordStateModel recordStateModel { get; set; } = null!;

    [Template("FreeskiScoreView")]
    static void Look(SceneObject root)
    {
        root.Filling();
        Ui.Dim(root, strength: 0.7f);
        var stage = WinnerStage.Build(root);
        // Arrange moves and scales this holder, not the panel inside it, which is handed to
        // AddPopup.
        var score = root.Child("Score").Sized(10, 10);
        var panel = score.Child("Panel").Sized(640, 612);
        Ui.Panel(panel, Palette.Pink);
        Ui.Ribbon(panel, "Title", "Great run!", Palette.Pink, 92);
        var distance = Row(panel, "Distance", "map pin", "Distance", 174, out _);
        var coins = Row(panel, "Coins", "coin", "", 80, out var coinRow);
        var style = Row(panel, "Style", "star", "Style", -14, out _);
        var total = Ui.Text(panel, "Total", "0", Ui.Title with { Size = 96 }).Sized(420, 120).At(0, -116);
        var best = Ui.Text(panel, "Best", "", Ui.Body with { Size = 30 }).Sized(420, 44).At(0, -188);
        var badge = Ui.Ribbon(panel, "NewRecordTip", "New record!", Palette.Violet, 52).At(0, -248).Object;
        badge.Transform.LocalAngles = new(0, 0, BadgeTilt);
        var next = Ui.NextButton<LumoUINormalButton>(root, set: button => button.ButtonID = LumoUIButtonID.Popup_Close);
        root.Add<Invitation>(invitation => invitation.Goal = () => next.Object);
        root.AddPopup<FreeskiScorePopup>(panel, nameof(FreeskiScorePopup), popup =>
        {
            (popup.distanceNum, popup.coinNum, popup.styleNumText) = (distance, coins, style);
            (popup.totalNum, popup.BestNum, popup._coinRow, popup.NewRecordTip) = (total, best, coinRow, badge);
            (popup.Stage, popup._score) = (stage, score);
        });
    }

    /// <summary>
    /// Returns the number on the right, which is counted up later; the words go out separately
    /// because the coin row gets its text only in Init.
    /// </summary>
    static Label Row(SceneObject panel, string name, string icon, string text, float y, out Label words)
    {
        var row = panel.Child(name).Sized(552, 80).At(0, y);
        Ui.Card(row);
        Ui.Icon(row, "Icon", icon, 70).At(Corner.Left, 50, 0);
        words = Ui.Text(row, "Words", text, Ui.Body with { Size = 34, Align = Align.Left }).Filling(100, 8, 200, 8);
        return Ui.Text(row, "Number", "0", Ui.Heading with { Size = 44, Align = Align.Right }).Filling(300, 6, 26, 8);
    }

    public WinnerStage Stage { get; set; } = null!;

    protected override void AddListeners()
    {
        base.AddListeners();
        Screen.Resized += Arrange;
    }

    protected override void RemoveListeners()
    {
        // Screen.Resized would otherwise keep calling Arrange on a popup that is gone, so this
        // must match the line in AddListeners.
        Screen.Resized -= Arrange;
        base.RemoveListeners();
    }

    protected override void Init()
    {
        base.Init();
        Arrange();
        total = skilData.GetGLDScoreNum(out styleNum);
        var best = skilData.BestBefore;
        // Only more than before is a record; the same total again is not.
        isNewRecord = total > best;
        skilData.SentScorePopupFlurry();
        _coinRow.Text = $"{skilData.GetCoinNum} x {FreeSkiingGameData._coinRotio}";
        // Without an earlier best the line names this total: best 0 and total 850 give 850, best
        // 1200 and total 850 give 1200.
        BestNum.Text = GameLocalization.Format("Best: {0}", Counter.Grouped(best > 0 ? best : total));
        // Stored before the counting starts, so leaving early doesn't lose the record.
        if (isNewRecord)
            recordStateModel.FreeSkiRecord = total;
        NewRecordTip.ActiveSelf = false;
        BestNum.Object.ActiveSelf = best > 0;   // her first result isn't told before it is counted
        ShowMetres(0);
        ShowStyle(0);
    }

    /// <summary>She stands beside her score; in an upright window she looks over it.</summary>
    void Arrange()
    {
        // The window's width for a score of full size, and what the score needs of it.
        const float beside = 1160, over = 1040, takes = 740;
        // A square window counts as wide and gets the arrangement further down.
        if (Screen.Width < Screen.Height)
        {
            // A width of 520 gives a scale of 0.5 and lifts the score by 150 instead of 300.
            var small = MathF.Min(1, Screen.Width / over);
            _score.At(Corner.Bottom, -30, 300 * small).Transform.LocalScale = new(small);
            Stage.At(0, 50);
            return;
        }
        var scale = MathF.Min(1, Screen.Width / beside);
        _score.At(Corner.Right, 417 * scale, -14).Transform.LocalScale = new(scale);
        // She is centred in the width that the score leaves free: at 1160 the scale is 1 and she
        // is placed at (1160 - 740) / 2 = 210 from the left; at 580 it is 0.5 and she is at 105.
        Stage.At(Corner.Left, (Screen.Width - takes * scale) / 2, -10);
    }

    protected override void ShowPopup()
    {
        base.ShowPopup();
        Stage.Object.Appear();
    }

    protected override void CloseBtnClick()
    {
        base.CloseBtnClick();
        // The stage hangs on the root, outside the panel given to the popup, so it is shrunk here
        // by a tween of its own.
        Tween.Scale(Stage.Object, Vector3.Zero, mNormalAniTime).With(Ease.InOutSine).Unscaled();
    }

    protected override void OnShowFinished()
    {
        base.OnShowFinished();
        Run(ScoreAnim());
    }

    /// <summary>More takes longer; who can't wait presses anywhere.</summary>
    IEnumerator ScoreAnim()
    {
        // It loops until StopOnTarget is called for the same object after the last count.
        LumoAudio.PlayOnTarget(Object, "sound_effect/button_click_10", loop: true);
        yield return Count((int)skilData.MoveDistance, 2000, ShowMetres);
        const int CoinWorth = FreeSkiingGameData._coinRotio;
        // Points are counted, not coins. Both total and rate are multiplied by the coin's worth,
        // so the time depends on the coins alone: 125 of them take half a second.
        yield return Count(skilData.GetCoinNum * CoinWorth, 500 * CoinWorth, value => coinNum.Text = Counter.Grouped(value));
        yield return Count(styleNum, 500, ShowStyle);
        yield return Count(total, 3000, value => totalNum.Text = Counter.Grouped(value));
        LumoAudio.StopOnTarget(Object);
        totalNum.Object.Bump();
        BestNum.Object.ActiveSelf = true;
        if (isNewRecord)
            StampRecord();
    }

    static bool IsPressed => Pointers.All.Any(pointer => pointer.Phase == PointerPhase.Down);

    /// <summary>
    /// The time grows with the square root: at a rate of 2000, 2000 metres take one second and 8000
    /// take two. For zero the loop is never entered, so nothing is divided by zero.
    /// </summary>
    IEnumerator Count(int to, float inOneSecond, Action<int> show)
    {
        var seconds = MathF.Sqrt(to / inOneSecond);
        for (var time = 0f; time < seconds && !IsPressed; time += Clock.RealDelta)
        {
            show((int)(to * time / seconds));
            yield return null;
        }
        // The steps are cut to whole numbers and a press can end them early; this sets the exact
        // value either way.
        show(to);
    }

    void StampRecord()
    {
        LumoAudio.PlaySound("sound_effect/2");
        NewRecordTip.ActiveSelf = true;
        // It starts at two and a half times its size and drops to full size, like a stamp.
        NewRecordTip.Transform.LocalScale = new(BadgeFrom);
        Tween.Scale(NewRecordTip, Vector3.One, BadgeSeconds).With(Ease.OutBounce).Unscaled();
        Stage.Celebrate();
    }

    void ShowMetres(int value) => distanceNum.Text = GameLocalization.Format("{0}M", Counter.Grouped(value));
    void ShowStyle(int value) => styleNumText.Text = $"+{Counter.Grouped(value)}";
}
