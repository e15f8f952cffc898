/*
 * Plays the short scene in which the girl or the boy slides in, speaks one line in a bubble and
 * slides out again. AddTo builds both speakers outside the view; LeanIn must come first, because
 * the speaker, bubble and voice used by Say and Leave follow from the side it sets. Leave ends the
 * line and calls back when the speaker is gone, and Clear then hides the whole layer.
 */
using SnowTown.Kit.Sounds;
using SnowTown.Look;
using SnowTown.Phone.Call;
using SnowTown.Phone.Model;

namespace SnowTown.Phone.Popup;

/// <summary>Before the phone comes somebody leans in from the side and says one line: she asks, or he says thanks.</summary>
public sealed class OpeningLine : SceneComponent
{
    const float HeSpeaks = 366, HeIsGone = 1400, SheSpeaks = -232, SheIsGone = -1300;
    const float SlideSeconds = 0.8f, BubbleSeconds = 0.3f, LineSeconds = 4;

    SceneObject _girl = null!, _boy = null!;
    RawImageTool _portraits = null!;
    bool _isHis;

    /// <summary>
    /// Set by Leave and not reset here, so one instance serves for one line.
    /// </summary>
    public bool IsOver { get; private set; }

    SceneObject Speaker => _isHis ? _boy : _girl;
    Label Words => Speaker.Transform.Find("talk")!.Object.Get<Label>()!;

    public static OpeningLine AddTo(SceneObject popup)
    {
        var layer = popup.Child("Line").Filling();
        // Invisible, but it gives the layer a surface for the button that the popup adds to it.
        layer.Add<Picture>(catches => catches.Color = Color.Clear);
        var portraits = layer.Add<RawImageTool>();
        var girl = AddSpeaker(layer, "GirlDialog", SheIsGone, -1, out portraits.m_GirlRawImage);
        var boy = AddSpeaker(layer, "BoyDialog", HeIsGone, 1, out portraits.m_BoyRawImage);
        return layer.Add<OpeningLine>(line => (line._portraits, line._girl, line._boy) = (portraits, girl, boy));
    }

    /// <summary>A bubble beside the head; below it where a narrow window has no room there.</summary>
    static SceneObject AddSpeaker(SceneObject layer, string name, float x, int side, out LivePicture picture)
    {
        const float tall = 860, hers = -130, his = -24;   // he holds out a hand
        var panel = layer.Child(name).Sized(10, 10).At(x, 0);
        picture = panel.Child("Picture").Sized(tall, tall).At(side < 0 ? hers : his, tall / 2 - 400)
            .Add<LivePicture>(p => p.TakesTouches = false);
        // At a width of 1000 the 333 is capped to 300 and the bubble stands beside the head; at
        // 800 only 233 is left, so it goes below. The limit is 934.
        var aside = MathF.Min(300, Screen.Width / 2 - 167);
        var isBeside = aside == 300;
        var words = Ui.Bubble(panel, "talk", "", side < 0 ? Palette.Pink : Palette.Violet, side < 0 ? 0.12f : 0.88f,
            up: !isBeside);
        words.Object.Sized(430, 180).At(side * -aside, isBeside ? 90 : -220);
        // The pivot lies at the speaker's end, so the bubble grows out from there.
        words.Object.Area.Pivot = new(side < 0 ? 0.1f : 0.9f, 0);
        words.Object.Transform.LocalScale = Vector3.Zero;
        words.Style = Ui.Heading with { Size = 38 };
        return panel;
    }

    public void LeanIn(bool isHis)
    {
        _isHis = isHis;
        if (isHis)
            _portraits.CreateAvaterBoy();
        else
            _portraits.CreateAvaterGirl();
        Tween.MoveAxis(Speaker, Axis.X, isHis ? HeSpeaks : SheSpeaks, SlideSeconds).With(Ease.OutBack);
    }

    /// <summary>As soon as they are there.</summary>
    public IEnumerator Say(string line)
    {
        // As long as the slide begun in LeanIn, so call Say straight after it.
        yield return Wait.Seconds(SlideSeconds);
        LumoAudio.PlaySound(LumoAudioID.Button_Click_01);
        var words = Words;
        words.Text = "";
        Tween.Scale(words.Object, Vector3.One, BubbleSeconds).With(Ease.OutBack);
        // When he speaks, curRoleData must already be set.
        var voice = _isHis ? ContactSpeech.VoiceOf(GameContactData.Instance.curRoleData!.name) : "girl";
        // Not waited for: the speech runs alongside and can ask through the callback whether the
        // line is over.
        Run(ContactSpeech.Say(words, line, _portraits.Voice, voice, () => IsOver));
        // Makes 4 seconds in all, however long the speech takes.
        yield return Wait.Seconds(LineSeconds - SlideSeconds);
    }

    public void Leave(Action then)
    {
        IsOver = true;
        LumoAudio.PlaySound(LumoAudioID.Button_Click_01);
        // The bubble shrinks first, then the speaker slides out, so the callback comes after 0.3 +
        // 0.8 = 1.1 seconds. The popup's CleanUp waits the same 1.1 before it calls Clear; change
        // them together.
        Tween.Scale(Words.Object, Vector3.Zero, BubbleSeconds).Then(() =>
            Tween.MoveAxis(Speaker, Axis.X, _isHis ? HeIsGone : SheIsGone, SlideSeconds).With(Ease.InQuad).Then(then));
    }

    public void Clear()
    {
        _portraits.Clear();
        Object.ActiveSelf = false;
    }
}
