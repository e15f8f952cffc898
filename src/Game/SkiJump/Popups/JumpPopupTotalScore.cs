/*
 * Fills the popup from the results in JumpUnit and shows it. Show writes a card for each hill,
 * ShowTotal compares the total with the player's best on the slide board, and Arrange lays
 * everything out before the popup opens. A new record is stamped first, and endAction waits for
 * that. Show has to come before JumpUnit.CommitFinalResult: after it the board already holds the
 * new score, and no record would be seen.
 */
using SnowTown.Kit.Sounds;
using SnowTown.Look;
using SnowTown.Presentation.Texts;
using SnowTown.Shell.Stars;
using SnowTown.SkiJump.Data;
using SnowTown.SkiJump.Hills;

namespace SnowTown.SkiJump.Popups;

/// <summary>All three jumps together, and she beside them. Again, or on: both are equally welcome.</summary>
public sealed partial class JumpPopupTotalScore : JumpPopup
{
    const float FadeSeconds = 0.3f, TicksEvery = 0.18f;
    const float CheerSeconds = 2.6f;   // then she has other ways to be glad

    /// <summary>
    /// The order is also that of the cards, which Arrange places by their index.
    /// </summary>
    static readonly HillType[] Hills = [HillType.Small, HillType.Middle, HillType.Large];

    public sealed record ResultInfo(HillType HillType, Label ScoreText, Picture StatusImage);

    public float _stampShowDelayTime = 1, _stampShowTime = 0.5f;
    public ResultInfo[] _resultInfos = [];
    public Sprite _validSprite = null!, _invalidSprite = null!;
    public Label _finalScoreText = null!, _bestScoreText = null!;
    public SceneObject _newRecordTrans = null!;

    Triumph _her = null!;
    bool _isNewRecord, _hasBest;

    [Inject] public GLDControl GLDControl { get; set; } = null!;

    protected override void AddListeners()
    {
        base.AddListeners();
        // Taken back in RemoveListeners, or a resize would still reach a popup that is gone.
        Screen.Resized += Arrange;
    }

    protected override void RemoveListeners()
    {
        Screen.Resized -= Arrange;
        base.RemoveListeners();
    }

    public override void Show(Action? endAction)
    {
        for (var i = 0; i < _resultInfos.Length; i++)
        {
            var (hill, score, status) = _resultInfos[i];
            var result = GLDControl.JumpUnit.GetResultData(hill);
            // A hill without a result is written like a score of 0: "--" and the ghost of a star.
            Write(score, result?.TotalScore ?? 0, HillScore);
            status.Sprite = result is { IsValid: true } ? _validSprite : _invalidSprite;
            // One after the other, at 0.3, 0.48 and 0.66 seconds.
            status.Object.Appear(FadeSeconds + i * TicksEvery);
        }
        ShowTotal();
        var hasWon = GLDControl.JumpUnit.IsFinalResultFinish;
        _title.Text = GameLocalization.Get(hasWon ? "Great jumps!" : "So brave!");
        _heart.ActiveSelf = !hasWon;
        _her.Cheers = hasWon ? CheerSeconds : 0;
        if (!hasWon)
            Comfort();
        // Comes after ShowTotal and the heart, whose outcome decides where things stand.
        Arrange();
        Tween.Fade(Object, 1, FadeSeconds);
        base.Show(() =>
        {
            if (_isNewRecord)
                Run(StampRecord(endAction));
            else
                endAction?.Invoke();
        });
    }

    public override void Close(Action? endAction)
    {
        Tween.Cancel(_newRecordTrans);
        _her.End();
        Tween.Fade(Object, 0, FadeSeconds);
        base.Close(endAction);
    }

    void ShowTotal()
    {
        _newRecordTrans.ActiveSelf = false;
        if (GLDControl.JumpUnit.FinalResultData is not { } final)
            return;
        var best = GLDControl.RankUnit.MainRoleSlideScoreData.Score;
        // The same score again is no record: 120 against a best of 120 gives false, and so does 0
        // against 0.
        _isNewRecord = final.FinalScore > best;
        Write(_finalScoreText, final.FinalScore, Total);
        _bestScoreText.Text = GameLocalization.Format("(Best {0})", Format(_isNewRecord ? final.FinalScore : best));
        // False only while nothing above 0 was ever reached; then Arrange hides the line.
        _hasBest = _isNewRecord || best > 0;
    }

    IEnumerator StampRecord(Action? endAction)
    {
        yield return Wait.Seconds(_stampShowDelayTime);
        LumoAudio.PlaySound(JumpConfigData.SFX_FINAL_SCORE_NEW_RECORD);
        _newRecordTrans.StampDown(_stampShowTime).Then(() => endAction?.Invoke());
    }

    static void Write(Label label, float score, TextStyle style) => label.Show(Format(score), style, counts: score > 0);
    static string Format(float score) => score <= 0 ? "--" : JumpNumber.Whole(score);
}
