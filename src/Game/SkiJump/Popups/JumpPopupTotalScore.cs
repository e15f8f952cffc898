using System.Globalization;
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Sounds;
using SnowTown.Kit.Texts;
using SnowTown.Kit.Tools;
using SnowTown.Look;
using SnowTown.Shell.Stars;

namespace SnowTown.SkiJump;

/// <summary>All three jumps together. Again, or on: both are equally welcome.</summary>
public sealed class JumpPopupTotalScore : JumpPopup
{
    const float HillPitch = 200, ButtonRadius = 58;
    const float FadeSeconds = 0.3f;

    static readonly HillType[] Hills = [HillType.Small, HillType.Middle, HillType.Large];

    public sealed record ResultInfo(HillType HillType, Label ScoreText, Picture StatusImage);

    public float _stampShowDelayTime = 1, _stampShowTime = 0.5f;
    public ResultInfo[] _resultInfos = [];
    public Sprite _validSprite = null!, _invalidSprite = null!;
    public Label _finalScoreText = null!, _bestScoreText = null!;
    public SceneObject _newRecordTrans = null!;

    /// <summary>By the panel; the rest of the window's width is hers.</summary>
    static float Taken => MathF.Min(660, Screen.Width * 0.6f);

    Triumph _her = null!;
    bool _isNewRecord;

    [Inject] public GLDControl GLDControl { get; set; } = null!;

    [Template(JumpConfigData.ASSET_PATH_POPUP_TOTAL_SCORE)]
    static void Look(SceneObject root)
    {
        root.Filling().Add<Group>(all => all.Alpha = 0);
        var light = root.Child("Light").Sized(10, 10).At(Corner.BottomLeft, (Screen.Width - Taken) * 0.5f, (Screen.Width - Taken) * 0.54f);   // behind her head
        Ui.Rays(light, "Wide", Palette.Pink, 1400);
        Ui.Rays(light, "Near", Palette.Yellow, 900);
        Ui.Confetti(root);
        var girl = Ui.Layer(root, "Girl");
        var panel = root.Fitting(1000).Child("Panel").Sized(640, 600).At(Corner.Right, 360, -6);
        Ui.Panel(panel, Palette.Violet);
        Ui.Ribbon(panel, "Title", "Great jumps!", Palette.Violet, 88);
        var hills = Array.ConvertAll(Hills, hill => AddHill(panel, hill));
        var total = Ui.Text(panel, "Total", "", Ui.Title with { Size = 118 }).Sized(420, 140).At(0, -62);
        var best = Ui.Text(panel, "Best", "", Ui.Body with { Size = 34 }).Sized(420, 46).At(0, -150);
        var record = Ui.Ribbon(panel, "NewRecord", "New record!", Palette.Rose, 56).At(200, -8).Object;
        record.Transform.LocalAngles = new(0, 0, -10);
        var ways = panel.Child("Ways").Sized(400, ButtonRadius * 2.16f).At(Corner.Bottom, 0, 14);
        ways.Add<LineLayout>(line => (line.Spacing, line.Align) = (60, new(0.5f)));
        Ui.RoundButton<JumpReplayButton>(ways, "Again", "restart", Palette.Amber, ButtonRadius,
            again => again.ButtonID = LumoUIButtonID.Jump_Restart);
        var next = Ui.RoundButton<LumoUINormalButton>(ways, "Next", "next", Palette.Leaf, ButtonRadius,
            on => on.ButtonID = LumoUIButtonID.Jump_NextPlay);
        var her = Triumph.Add(girl, total.Object, () => new(Right: Taken));
        root.Localized();
        root.Add<JumpPopupTotalScore>(popup =>
        {
            (popup._resultInfos, popup._finalScoreText, popup._bestScoreText, popup._newRecordTrans) = (hills, total, best, record);
            (popup._validSprite, popup._invalidSprite) = (Sprites.Tick, Sprites.Ghost("star"));
            (popup._body, popup._closeButton, popup._her) = (panel.Growing(), next, her);
        });
    }

    static ResultInfo AddHill(SceneObject panel, HillType hill)
    {
        var row = panel.Child($"{hill}").Sized(HillPitch - 16, 190).At(((int)hill - 2) * HillPitch, 126);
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

    static string Format(float score) => score <= 0 ? "--" : MathF.Floor(score).ToString("N0", CultureInfo.InvariantCulture);
}
