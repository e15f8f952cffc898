/*
 * Plays one speaker's lines as a coroutine: Show builds the mask, the portrait and the paper, runs
 * Tell for each line, and sends the portrait away again. Tell speaks word by word and then lets
 * WaitForAnswer hold the line until the player goes on. Taps on the mask or the button and the
 * back key don't act themselves; they only clear mIsDialogShowing, which the waiting coroutines
 * watch. Show leaves the object standing, and destroying it ends the back key subscription and
 * removes the portrait.
 */
using SkiaSharp;
using SnowTown.Kit.Sounds;
using SnowTown.Look;
using SnowTown.Presentation;
using SnowTown.Presentation.BackButton;
using SnowTown.Shell.Records;

namespace SnowTown.Shell.Stories;

/// <summary>First she leans into the picture, then the paper with her words grows beside her. A tap goes on.</summary>
public sealed class LumoStoryDialogItemControl : GameView, IBackButtonListener
{
    const float ComeSeconds = 0.3f, GoSeconds = 0.8f, PaperSeconds = 0.31f, Dim = 0.3f;
    const float LineHeight = 41, PaperBorder = 82, Foot = 30;

    StoryPortrait? _portrait;
    SceneObject _paper = null!, _tip = null!;
    Label _text = null!;
    /// <summary>
    /// True from the moment the paper has grown until the player goes on. Tell sets it only then,
    /// so a tap during the growing is lost and can't skip the line.
    /// </summary>
    bool mIsDialogShowing;

    [Inject] public IBackButtonService backButtonService { get; set; } = null!;
    [Inject] public GameGlobalData gameGlobalData { get; set; } = null!;

    LumoStoryDialogDataModel data = null!;

    bool IsReporter => data.gameRoleID == GameRoleID.Report;
    SKColor Color => IsReporter ? Palette.Violet : Palette.Rose;
    float Side => data.ItemPerfabType == StoryPerfabType.Left ? -1 : 1;

    public IEnumerator Show(LumoStoryDialogDataModel pData)
    {
        data = pData;
        SubscribeToBackButtonEvent();
        // Built even without hasMask: it then stays at alpha 0 but still takes touches, so a tap
        // anywhere on it can go on.
        var mask = Ui.Picture(Object, "Mask", null, 1, 1, takesTouches: true).Filling();
        mask.Color = Palette.Plum.ToColor().WithAlpha(0);
        mask.Object.Add<Button>().Clicked += OnMaskClick;
        Tween.Fade(mask.Object, data.hasMask ? Dim : 0, ComeSeconds);
        _portrait = StoryPortrait.Build(data.gameRoleID, Side);
        ShowPicture(_portrait);
        BuildPaper();
        yield return null;
        _portrait.Play(IsReporter ? "report_ask" : "girl_standby");
        _portrait.Come(ComeSeconds);
        yield return Wait.Seconds(ComeSeconds);
        foreach (var line in data.contentTexts)
            yield return Tell(line);
        Tween.Fade(mask.Object, 0, ComeSeconds);
        _portrait.Go(GoSeconds);
        yield return Wait.Seconds(GoSeconds);
    }

    /// <summary>Only her half of the picture: nothing else is in it.</summary>
    void ShowPicture(StoryPortrait portrait)
    {
        // The frame is placed by its middle, so half its size puts it flush in the corner. Part
        // picks the matching half of the portrait's texture, the left one from 0 and the right one
        // from 0.5.
        var half = Object.Child("Portrait").Sized(683, 768).At(Side < 0 ? Corner.BottomLeft : Corner.BottomRight, 341.5f, 384);
        half.Add<LivePicture>(picture =>
            (picture.Texture, picture.Part, picture.TakesTouches) = (portrait.Picture, new(Side < 0 ? 0 : 0.5f, 0, 0.5f, 1), false));
    }

    void BuildPaper()
    {
        var screen = Object.Area.Size.X;
        // The paper takes what the portrait leaves, less 40: a screen 1000 wide gives beside 300
        // and width 660, one of 1366 gives about 382 and the full 940.
        var beside = Math.Clamp(screen * 0.28f, 300, 383);
        var width = MathF.Min(940, screen - beside - 40);
        _paper = Object.Child("Paper").Sized(width, LineHeight + PaperBorder).At(Side < 0 ? Corner.BottomLeft : Corner.BottomRight, beside + width / 2, 0);
        _paper.Add<Picture>(picture => (picture.Sprite, picture.TakesTouches) = (Sprites.Box(Color), false));
        _text = Ui.Write(_paper, "", Ui.Heading with { Size = 34, Align = Align.Left }, margins: new(58, 36, 92, 24));
        var name = data.gameRoleID == GameRoleID.Lumo ? gameGlobalData.curRoleInfos.name : data.name;
        Ui.Ribbon(_paper, "Speaker", name, Color, 48).At(Side < 0 ? Corner.TopLeft : Corner.TopRight, 210, 0);
        var tip = Ui.RoundButton(_paper, "Tip", "next", Palette.Leaf, 30).At(Corner.BottomRight, 50, 48);
        tip.Clicked += OnButtonClick;
        _tip = tip.Object;
        // Moving the pivot to the edge alone would shift the paper by half its width; this step
        // makes up for it, so it stays where it was placed.
        _paper.Area.Position += new Vector3(Side * width / 2, 0, 0);
        _paper.Area.Pivot = new(Side < 0 ? 0 : 1, 1);   // it grows at her chin
        _paper.Transform.LocalScale = Vector3.Zero;
    }

    IEnumerator Tell(string line)
    {
        var speech = new Speech(line, IsReporter ? "romy" : "girl", IsReporter ? 0.235f : 0.27f, Color);
        // Fit writes the whole line to measure it, so it must come before the text for the speech
        // is set.
        Fit(line);
        _text.Text = speech.Lit(-1);
        _tip.ActiveSelf = false;
        _portrait!.Play(IsReporter ? "report_speak" : "girl_speak");
        Tween.Scale(_paper, Vector3.One, PaperSeconds).With(Ease.OutBack);
        yield return Wait.Seconds(PaperSeconds);
        mIsDialogShowing = true;
        for (var word = 0; word < speech.Count && mIsDialogShowing; word++)
        {
            (_portrait.Voice.Clip, _text.Text) = (speech.SoundOf(word), speech.Lit(word));
            _portrait.Voice.Play();
            var until = Clock.Now + speech.SecondsOf(word);
            // A tap ends this wait and the loop at once. The rest of the line is then not spoken,
            // WaitForAnswer is skipped, and the same tap leads on to the next line.
            yield return Wait.Until(() => Clock.Now >= until || !mIsDialogShowing);
        }
        _text.Text = line;
        if (mIsDialogShowing)
            yield return WaitForAnswer();
        _portrait.Voice.Stop();
        LumoAudio.PlaySound(LumoAudioID.Button_Click_01);
        Tween.Scale(_paper, Vector3.Zero, PaperSeconds);
        // The next line resizes the paper, so it has to wait until this one has shrunk away.
        yield return Wait.Seconds(PaperSeconds);
    }

    /// <summary>She holds out her microphone; after a while a hand shows where to go on.</summary>
    IEnumerator WaitForAnswer()
    {
        _portrait!.Play(IsReporter ? "report_ask" : "girl_yes");
        _tip.ActiveSelf = true;
        _tip.Appear();
        var help = Clock.Now + data.tipDelayTime;
        // Ends with a tap or, if tips are on, when the delay is over. Without tips no hand comes,
        // and only going on ends the wait.
        yield return Wait.Until(() => !mIsDialogShowing || (data.tipEnable && Clock.Now > help));
        if (!mIsDialogShowing)
            yield break;
        var hand = Ui.Hand(_tip);
        hand.Press(0, 0);
        yield return Wait.Until(() => !mIsDialogShowing);
        hand.Object.Destroy();
    }

    /// <summary>As high as its lines.</summary>
    void Fit(string line)
    {
        _text.Text = line;
        // The text's height tells its lines: 80 / 41 rounds to 2. Above four the paper grows no
        // further.
        var lines = Math.Clamp((int)MathF.Round(_text.PreferredSize.Y / LineHeight), 1, 4);
        _paper.Sized(_paper.Area.Size.X, LineHeight * lines + PaperBorder);
        // The pivot is at the top, so it moves up with the height and the lower edge stays at
        // Foot: two lines make 164, which puts the top at 194.
        _paper.Area.Position = _paper.Area.Position with { Y = Foot + _paper.Area.Size.Y };
    }

    void OnButtonClick() => mIsDialogShowing = false;

    void OnMaskClick()
    {
        if (data.canClickMaskClose)
            OnButtonClick();
    }

    public void SubscribeToBackButtonEvent() => backButtonService.AddListener(this);
    public void UnSubscribeFromBackButtonEvent() => backButtonService.RemoveListener(this);

    /// <summary>Nothing below her hears the key.</summary>
    public bool HandleBackButtonPress()
    {
        // Without backEvent the key is still used up here; it just doesn't end the line.
        if (data.backEvent)
            OnButtonClick();
        return true;
    }

    protected override void OnDestroyed()
    {
        UnSubscribeFromBackButtonEvent();
        // The portrait is missing if Show never ran, so it may be null here.
        _portrait.OrNone()?.Object.Destroy();
        base.OnDestroyed();
    }
}
