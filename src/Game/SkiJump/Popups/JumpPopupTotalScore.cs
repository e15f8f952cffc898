using System.Globalization;
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Sounds;
using SnowTown.Kit.Texts;
using SnowTown.Kit.Tools;
using SnowTown.Look;

namespace SnowTown.SkiJump;

/// <summary>All three jumps together. Again, or on: both are equally welcome.</summary>
public sealed class JumpPopupTotalScore : JumpPopup
{
    const float HillPitch = 220, ButtonRadius = 58;

    static readonly HillType[] Hills = [HillType.Small, HillType.Middle, HillType.Large];

    public sealed record ResultInfo(HillType HillType, Label ScoreText, Picture StatusImage);

    public float _stampShowDelayTime = 1, _stampShowTime = 0.5f;
    public ResultInfo[] _resultInfos = [];
    public Sprite _validSprite = null!, _invalidSprite = null!;
    public Label _finalScoreText = null!, _bestScoreText = null!;
    public SceneObject _newRecordTrans = null!;

    bool _isNewRecord;

    [Inject] public GLDControl GLDControl { get; set; } = null!;

    [Template(JumpConfigData.ASSET_PATH_POPUP_TOTAL_SCORE)]
    static void Look(SceneObject root)
    {
        root.Filling();
        var panel = root.Fitting(840).Child("Panel").Sized(780, 560).At(0, 20);
        Ui.Panel(panel, Palette.Violet);
        Ui.Ribbon(panel, "Title", "Great jumps!", Palette.Violet, 88);
        var hills = Array.ConvertAll(Hills, hill => AddHill(panel, hill));
        var total = Ui.Text(panel, "Total", "", Ui.Title with { Size = 96 }).Sized(420, 120).At(0, -72);
        var best = Ui.Text(panel, "Best", "", Ui.Body with { Size = 34 }).Sized(420, 46).At(0, -146);
        var record = Ui.Ribbon(panel, "NewRecord", "New record!", Palette.Rose, 56).At(236, -40).Object;
        record.Transform.LocalAngles = new(0, 0, -10);
        var ways = panel.Child("Ways").Sized(400, ButtonRadius * 2.16f).At(Corner.Bottom, 0, 14);
        ways.Add<LineLayout>(line => (line.Spacing, line.Align) = (60, new(0.5f)));
        Ui.RoundButton<JumpReplayButton>(ways, "Again", "restart", Palette.Amber, ButtonRadius,
            again => again.ButtonID = LumoUIButtonID.Jump_Restart);
        var next = Ui.RoundButton<LumoUINormalButton>(ways, "Next", "next", Palette.Leaf, ButtonRadius,
            on => on.ButtonID = LumoUIButtonID.Jump_NextPlay);
        root.Localized();
        root.Add<JumpPopupTotalScore>(popup =>
        {
            (popup._resultInfos, popup._finalScoreText, popup._bestScoreText, popup._newRecordTrans) = (hills, total, best, record);
            (popup._validSprite, popup._invalidSprite) = (Sprites.Tick, Sprites.Ghost("star"));
            (popup._body, popup._closeButton) = (panel.Growing(), next);
        });
    }

    static ResultInfo AddHill(SceneObject panel, HillType hill)
    {
        var row = panel.Child($"{hill}").Sized(HillPitch - 16, 190).At(((int)hill - 2) * HillPitch, 104);
        Ui.Card(row);
        Ui.Picture(row, "Icon", Resources.Get<Sprite>($"jump/ramp_ico_{hill}".ToLowerInvariant()), 130, 130).At(0, 34);
        var score = Ui.Text(row, "Score", "", Ui.Heading with { Size = 44 }).Sized(180, 60).At(0, -58);
        return new(hill, score, Ui.Picture(row, "Status", null, 50, 50).At(Corner.TopRight, 22, 22));
    }

    public override void Show(Action? endAction)
    {
        foreach (var (hill, score, status) in _resultInfos)
        {
            var result = GLDControl.JumpUnit.GetResultData(hill);
            score.Text = Format(result?.TotalScore ?? 0);
            status.Sprite = result is { IsValid: true } ? _validSprite : _invalidSprite;
        }
        ShowTotal();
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
        base.Close(endAction);
    }

    void ShowTotal()
    {
        _newRecordTrans.ActiveSelf = false;
        if (GLDControl.JumpUnit.FinalResultData is not { } final)
            return;
        var best = GLDControl.RankUnit.MainRoleSlideScoreData.Score;
        _isNewRecord = final.FinalScore > best;
        _finalScoreText.Text = Format(final.FinalScore);
        _bestScoreText.Text = GameLocalization.Format("(Best {0})", Format(_isNewRecord ? final.FinalScore : best));
    }

    IEnumerator StampRecord(Action? endAction)
    {
        yield return Wait.Seconds(_stampShowDelayTime);
        LumoAudio.PlaySound(JumpConfigData.SFX_FINAL_SCORE_NEW_RECORD);
        _newRecordTrans.StampDown(_stampShowTime).Then(() => endAction?.Invoke());
    }

    static string Format(float score) => score <= 0 ? "--" : score.ToString("N0", CultureInfo.InvariantCulture);
}
