/*
 * Shows what the jump on the current hill was worth. Show looks the result up in JumpUnit, Fill
 * writes it into the panel, and once the popup is open the coroutine Celebrate brings down the
 * stamp. If the jump wins the star, Celebrate dispatches a signal for the score bar and holds
 * endAction back until FinishedStarCompleteSignal arrives. FullStarOnStart has to be set before
 * Show, because Fill reads it there.
 */
using SnowTown.Kit.Sounds;
using SnowTown.Look;
using SnowTown.Look.Parts;
using SnowTown.Presentation.Texts;
using SnowTown.Presentation.Widgets;
using SnowTown.Records;
using SnowTown.Shell.Stars;
using SnowTown.SkiJump.Data;
using SnowTown.SkiJump.Results;

namespace SnowTown.SkiJump.Popups;

/// <summary>What a jump was worth: metres, a stamp, and for the first good one the star. She stands beside it.</summary>
public sealed class JumpPopupResult : JumpPopup
{
    const float StarAfter = 0.2f;
    const int FullBar = 100;

    static readonly TextStyle Metres = Ui.Title with { Size = 118 };

    /// <param name="ResultType">When it is used.</param>
    /// <param name="Text">The word for it.</param>
    /// <param name="Stamp">Path of its picture.</param>
    /// <param name="DistancePos">Where the metres stand.</param>
    /// <param name="ResultPos">Where the word stands.</param>
    public sealed record ResultInfo(JumpResultType ResultType, string Text, string Stamp, Vector2 DistancePos, Vector2 ResultPos);

    /// <summary>
    /// In seconds, counted from the open popup: the stamp starts at 1 and is down at 1.5. Without a
    /// star endAction follows then; with one, the bar is told at about 1.7.
    /// </summary>
    public float _stampShowDelayTime = 1, _stampShowTime = 0.5f;
    public Picture _titleImage = null!, _stampImage = null!;
    public Label _titleText = null!, _distanceText = null!, _resultText = null!;
    public GoldScoreBarView _starBar = null!;

    /// <summary>
    /// Fill picks the entry by ResultType. A valid jump has the metres at 62 and the word at -42;
    /// the failed ones swap them, with the word at -4 and the metres at -108.
    /// </summary>
    public ResultInfo[] _resultInfos =
    [
        new(JumpResultType.Valid, "txt_jump_result_valid", "jump/stamp_valid", new(0, 62), new(0, -42)),
        new(JumpResultType.PoorBalance, "txt_jump_result_balance", "jump/stamp_again", new(0, -108), new(0, -4)),
        new(JumpResultType.TakeOffFail, "txt_jump_result_take_off", "jump/stamp_again", new(0, -108), new(0, -4)),
    ];

    /// <summary>
    /// A star is still owed. Fill sets it, the signal clears it, and Celebrate looks at it in
    /// between.
    /// </summary>
    bool _shouldShowStar;

    [Inject] public JumpSceneModule SceneModule { get; set; } = null!;
    [Inject] public JumpConfigData ConfigData { get; set; } = null!;
    [Inject] public GLDControl GLDControl { get; set; } = null!;
    [Inject] public GoldFlyToScoreBarFinishSignal GoldFlyToScoreBarFinishSignal { get; set; } = null!;
    [Inject] public FinishedStarCompleteSignal FinishedStarCompleteSignal { get; set; } = null!;

    /// <summary>False: this jump wins the star.</summary>
    public bool FullStarOnStart { get; set; }

    [Template(JumpConfigData.ASSET_PATH_POPUP_RESULT)]
    static void Look(SceneObject root)
    {
        root.Filling();
        // between the pause button and the wind
        var panel = root.Fitting(940).Child("Panel").Sized(520, 440).At(Corner.Right, 330, 22);
        Ui.Panel(panel, Palette.Pink);
        root.Add<JumpPopupResult>(popup =>
        {
            popup._useMask = false;   // she is seen beside it
            popup._titleText = Ui.Ribbon(panel, "Title", "", Palette.Pink, 84);
            // longer names shrink, or the icon would cover their beginning
            popup._titleText.Object.Get<WideAsText>(Search.Above)!.Most = 430;
            popup._titleImage = Ui.Picture(panel, "Icon", null, 130, 130).At(Corner.TopLeft, 10, 6);
            popup._distanceText = Ui.Text(panel, "Distance", "", Metres).Sized(460, 140);
            popup._resultText = Ui.Text(panel, "Result", "", Ui.Heading with { Size = 42 }).Sized(450, 110);
            popup._starBar = StarParts.ScoreBar(panel).At(Corner.Bottom, 20, 66);
            popup._stampImage = Ui.Picture(panel, "Stamp", null, 170, 170).At(Corner.TopRight, 62, 96);
            popup._stampImage.Transform.LocalAngles = new(0, 0, -14);
            popup._body = panel.Growing();
        });
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        // Should the signal come before Celebrate gets to the star, that part is skipped and
        // nothing waits for it.
        Listen(FinishedStarCompleteSignal, () => _shouldShowStar = false);
    }

    /// <summary>It closes by itself.</summary>
    public override bool HandleBackButtonPress() => true;

    public override void Show(Action? endAction)
    {
        // Hidden until StampDown switches it on again, or it would lie on the paper before its
        // time.
        _stampImage.Object.ActiveSelf = false;
        // Without a current hill or a result Fill is left out. Celebrate runs all the same, so
        // endAction doesn't depend on a result.
        if (SceneModule.Control?.CurrHill is { } hill && GLDControl.JumpUnit.GetResultData(hill.HillType) is { } result)
            Fill(result);
        base.Show(() => Run(Celebrate(endAction)));
    }

    public override void Close(Action? endAction)
    {
        // The popup may be closed while the stamp is still coming down.
        Tween.Cancel(_stampImage.Object);
        base.Close(endAction);
    }

    void Fill(GLDJumpResultData result)
    {
        // The body's object is the panel itself, so this replaces the pink of the template with
        // the hill's own colour. The ribbon follows in the next line.
        _body.Object.Get<Picture>()!.Sprite = Sprites.Panel(result.HillType.Color());
        _titleText.Object.Get<Picture>()!.Sprite = Sprites.Ribbon(result.HillType.Color());
        if (ConfigData.GetHillTitleInfo(result.HillType) is { } title)
            (_titleImage.Sprite, _titleText.Text) = (Resources.Get<Sprite>(title.IconAssetPath), title.Text);
        if (Array.Find(_resultInfos, info => info.ResultType == result.ResultType) is { } look)
        {
            _distanceText.At(look.DistancePos.X, look.DistancePos.Y);
            _resultText.At(look.ResultPos.X, look.ResultPos.Y).Text = GameLocalization.Get(look.Text);
            _stampImage.Sprite = Resources.Get<Sprite>(look.Stamp);
        }
        _distanceText.Object.ActiveSelf = result.TotalDistance > 0;   // who lands head first would have jumped backwards
        // TotalDistance and not TotalScore: the score of a failed jump is 0, but its metres are
        // still shown, marked by the last argument as not counting.
        _distanceText.Show(GameLocalization.Format("{0}m", JumpNumber.Whole(result.TotalDistance)), Metres, result.IsValid);
        _starBar.Object.ActiveSelf = result.IsValid;
        _starBar.StartProgress = FullStarOnStart ? 1 : 0;
        _starBar.resetHandler();
        // Valid with the star still open gives true. A failed jump, or a star that was there on
        // start, gives false, and Celebrate ends after the stamp.
        _shouldShowStar = result.IsValid && !FullStarOnStart;
        if (_shouldShowStar)
            StarOnItsWay.Note();
        // The score is a float and is rounded up to a whole number, 57.2 to 58. A failed jump
        // reports 0.
        GameCenterData.Instance.SetTopJumpAhievements((int)MathF.Ceiling(result.TotalScore));
    }

    IEnumerator Celebrate(Action? endAction)
    {
        yield return Wait.Seconds(_stampShowDelayTime);
        LumoAudio.PlaySound(JumpConfigData.SFX_RESULT_STAMP);
        _stampImage.Object.StampDown(_stampShowTime);
        yield return Wait.Seconds(_stampShowTime);
        if (_shouldShowStar)
        {
            yield return Wait.Seconds(StarAfter);
            GoldFlyToScoreBarFinishSignal.Dispatch(FullBar);
            LumoAudio.PlaySound(LumoAudioID.Button_Click_07);
            // Looks once a frame. Whoever answers the bar's signal has to dispatch
            // FinishedStarCompleteSignal in the end, because endAction waits for it.
            while (_shouldShowStar)
                yield return Wait.EndOfFrame;
        }
        endAction?.Invoke();
    }
}
