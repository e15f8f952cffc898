/*
 * Runs a show of fixed length and takes a vote on it. Init hides the buttons and the tip and
 * starts ShowVideoBar, whose tween is the clock for time, bars and m_PlayFinish. Votes arrive by
 * button name and set m_CanClosePop. A press that finds both flags set starts DelayClose;
 * OnRecordVideoFinish is a second way out, which asks only for a vote.
 */
using SnowTown.Kit;
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Popups;
using SnowTown.Look;
using SnowTown.Publishing.Analytics;
using SnowTown.Records;

namespace SnowTown.Party.Vote;

/// <summary>A show plays, and one to three hearts are given to it. Developers open it; no scene does.</summary>
public sealed class GameDanceVideoPopup : LumoGenericPopupBase
{
    public const string Template = "GameDanceVideoPopup";
    const float ShowSeconds = 15, Ahead = 0.1f, GoesAfter = 1;
    const int MostVotes = 3;

    public SceneObject[] m_Vote = [];
    public SceneObject m_PlayBtn = null!, m_ReplayBtn = null!, m_Tip = null!;
    public Label m_VideoTime = null!;
    public Picture m_VideoBar = null!, m_VideoBar_01 = null!;
    public LivePicture? m_RowImage;

    bool m_CanClosePop, m_PlayFinish, _leaves;
    int m_VoteNum;

    [Inject] public GameGlobalData gameGlobalData { get; set; } = null!;

    [Template(Template)]
    static void Look(SceneObject root)
    {
        var panel = root.PopupPanel("Show time!", Palette.Violet, 760, 560);
        var screen = panel.Child("Show").Sized(660, 300).At(0, 60);
        screen.Add<Picture>(picture => (picture.Sprite, picture.TakesTouches) = (Sprites.Card(Palette.Ice), false));
        var tip = Ui.Icon(panel, "Tip", "down", 60).At(0, -120).Object;
        var votes = Enumerable.Range(1, MostVotes).Select(i => AddVote(panel, i)).ToArray();
        root.AddPopup<GameDanceVideoPopup>(panel, Template, popup =>
        {
            (popup.m_Vote, popup.m_Tip) = (votes, tip);
            popup.m_PlayBtn = Round(screen, "VideoPlay", "play");
            popup.m_ReplayBtn = Round(screen, "VideoRePlay", "restart");
            (popup.m_VideoBar_01, popup.m_VideoBar) = (Bar(screen, "Ahead", Palette.Lilac), Bar(screen, "Played", Palette.Pink));
            popup.m_VideoTime = Ui.Text(screen, "Time", "00:00", Ui.Small).At(Corner.BottomRight, 60, 62);
            popup.m_RowImage = screen.Child("Row").Sized(640, 220).At(0, 30)
                .Add<LivePicture>(picture => picture.TakesTouches = false);
        });
    }

    static SceneObject AddVote(SceneObject panel, int number)
    {
        // Hearts 1 to 3 stand at x = -150, 0 and 150, each with its tick 40 to the right and 35
        // higher.
        var x = (number - 2) * 150;
        // The two-digit key has to match the names in OnButtonClickWithButtonName, which reads the
        // vote from the last digit.
        Round(panel, $"DanceVote{number:D2}", "heart").At(x, -200);
        return Ui.Icon(panel, $"Vote{number}", "tick", 44).At(x + 40, -165).Object;
    }

    static SceneObject Round(SceneObject parent, string key, string icon) =>
        Ui.RoundButton<LumoUINormalButton>(parent, key, icon, Palette.Rose, 52, button => button.ButtonKey = key).Object;

    static Picture Bar(SceneObject screen, string name, SkiaSharp.SKColor color)
    {
        var bar = Ui.Picture(screen, name, Sprites.Disc, 600, 14).At(Corner.Bottom, 0, 24);
        (bar.Sprite, bar.Color, bar.Fill) = (null, color.ToColor(), Fill.Horizontal);
        return bar;
    }

    protected override void Init()
    {
        base.Init();
        m_PlayBtn.ActiveSelf = m_ReplayBtn.ActiveSelf = m_Tip.ActiveSelf = false;
        // No vote has been given yet, so this hides every tick.
        AddVote();
        ShowVideoBar();
        if (!gameGlobalData.FirstTimeFlowFinished)
            LumoFlurry.LogEvent("FirstTimeFlow_15_Show_Voting_Started");
    }

    public void ShowVideoBar()
    {
        m_PlayFinish = false;
        // The value runs from 0 to 15 in 15 seconds, so ShowTime receives plain seconds of the
        // show.
        Tween.Value(Object, 0, ShowSeconds, ShowSeconds, ShowTime).Then(() =>
        {
            // Only the flag and the tip change here. A vote given during the show is kept, but the
            // check for closing sits in the button handler, so it takes a further press to leave.
            m_PlayFinish = true;
            m_Tip.ActiveSelf = true;
        });
    }

    void ShowTime(float second)
    {
        // The cast cuts off fractions, so 7.9 reads 00:07. The minutes are fixed text, which holds
        // while ShowSeconds is below 60.
        m_VideoTime.Text = $"00:{(int)second:D2}";
        // Runs a tenth of the length in front of the played bar, so its value reaches 1 after 13.5
        // s.
        m_VideoBar_01.FillAmount = second / ShowSeconds + Ahead;
        m_VideoBar.FillAmount = second / ShowSeconds;
    }

    protected override void OnButtonClickWithButtonName(string buttonName)
    {
        base.OnButtonClickWithButtonName(buttonName);
        if (buttonName is "DanceVote01" or "DanceVote02" or "DanceVote03")
        {
            // '2' - '0' gives 2. A new vote replaces the one before, so it can also be lowered.
            m_VoteNum = buttonName[^1] - '0';
            m_Tip.ActiveSelf = false;
            m_CanClosePop = true;
        }
        else if (buttonName == "VideoRePlay")
            m_ReplayBtn.ActiveSelf = false;
        // _leaves keeps a further press from starting a second DelayClose while the first one
        // waits.
        if (m_CanClosePop && m_PlayFinish && !_leaves)
            Run(DelayClose());
        AddVote();
    }

    public void AddVote()
    {
        for (var i = 0; i < m_Vote.Length; i++)
            m_Vote[i].ActiveSelf = i < m_VoteNum;
    }

    IEnumerator DelayClose()
    {
        _leaves = true;
        m_Tip.ActiveSelf = false;
        // Touches stay off while the vote is shown for a second, so it can't change any more. The
        // switch belongs to the main controller, not to this popup, so each way out of this method
        // has to turn it on again.
        LumoMainController.Instance!.TouchEnable = false;
        yield return Wait.Seconds(GoesAfter);
        CloseBtnClick();
        LumoMainController.Instance!.TouchEnable = true;
    }

    /// <summary>The recording that it shows has ended.</summary>
    public void OnRecordVideoFinish()
    {
        // Without a vote the popup stays open and offers the replay; with one it closes at once,
        // without the wait of DelayClose.
        m_ReplayBtn.ActiveSelf = true;
        if (!m_CanClosePop)
            return;
        m_Tip.ActiveSelf = false;
        CloseBtnClick();
    }

    protected override void Clean()
    {
        // Only lets go of the texture and doesn't destroy it; without a m_RowImage nothing
        // happens.
        m_RowImage?.Texture = null;
        base.Clean();
    }
}
