/*
 * Builds one row of a ranking list and keeps it up to date. CreateRankItemNew instantiates a
 * template, sets place, entry and ownership, and only then calls Build, which looks up the role
 * and hands its values to Fill. Fill creates the widgets on which the methods for number, name and
 * flag rely, so it has to run before them. On the player's row MakeHers then puts her current name
 * and flag in place of the configured ones, and two signals keep them current.
 */
using SnowTown.Characters.Faces;
using SnowTown.Kit;
using SnowTown.Kit.Buttons;
using SnowTown.Look;
using SnowTown.Look.Parts;
using SnowTown.Presentation;
using SnowTown.Rankings.Countries;
using SnowTown.Rankings.Profile;
using SnowTown.Records;
using SnowTown.Shell.Map;
using SnowTown.SkiJump.Data;

namespace SnowTown.Rankings.Lists;

/// <summary>One row of a list: place, face, name, flag and score. The player's own is golden and larger.</summary>
public sealed partial class RankItemButton : GameView
{
    const int MedalPlaces = 3;
    const float FaceRadius = 34;

    static readonly string[] Medals = ["first", "second", "third"];

    Label nameText = null!;
    Picture Country = null!;
    /// <summary>
    /// Either a medal icon or a label with digits. SetNumber tells them apart by asking for a
    /// Label; null until Fill has called it.
    /// </summary>
    SceneObject? _number;
    bool _hasVideo;

    /// <summary>
    /// Set by CreateRankItemNew only. A row made by CreateRankItem leaves it null, so Fill, which
    /// serves both, must not read it.
    /// </summary>
    public GLDRankScoreData m_ItemDataNew { get; private set; } = null!;
    public bool mIsMine { get; private set; }
    public LivePicture headIcon { get; private set; } = null!;

    /// <summary>The place shown, from 1.</summary>
    public int Index { get; private set; }

    [Inject] public GameGlobalData globalData { get; set; } = null!;
    [Inject] public GLDControl gLDControl { get; set; } = null!;
    [Inject] public CountryChangeSignal _CountryChangeSignal { get; set; } = null!;
    [Inject] public ShapingNameChangeSignal shapingNameChangeSignal { get; set; } = null!;

    [Template("RankItemJump")]
    static void OfRuns(SceneObject root) => root.Add<RankItemButton>();

    [Template("RankItem")]
    static void OfJumps(SceneObject root) => root.Add<RankItemButton>(row => row._hasVideo = true);

    public static RankItemButton CreateRankItemNew(Transform parent, GLDRankScoreData data, int itemIndex, string popName,
        bool isMy)
    {
        var row = LumoLoad.Instantiate<RankItemButton>(popName, parent)!;
        (row.Index, row.m_ItemDataNew, row.mIsMine) = (itemIndex, data, isMy);
        row.Build();
        return row;
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(_CountryChangeSignal, UpdateCountry);
        Listen(shapingNameChangeSignal, UpdateName);
    }

    void Build()
    {
        var role = gLDControl.RankUnit.GetRoleConfigData(m_ItemDataNew.RoleID);
        // The RoleID doubles as the name shown. Without role data the row falls back to face 1 and
        // country index 0. D2 pads the face number: 7 becomes avatar_07.
        Fill(m_ItemDataNew.RoleID, m_ItemDataNew.Score, $"50head/avatar_{role?.IconIndex ?? 1:D2}",
            CountryJsonData.Instance.GetCountryIcon(role?.CountryIndex ?? 0));
        // Her own row also needs a history record, since a click there hands on BestHistoryRecord.
        if (_hasVideo && (!mIsMine || gLDControl.JumpUnit.HasHistoryRecord))
            Ui.RoundButton<LumoUINormalButton>(Object, "VideoButton", "video", Palette.Pink, 28, b => b.ButtonKey = "")
                .At(Corner.Right, 46, 2)
                .OnClickEvent += _ => OnVideoButtonClick();
    }

    void Fill(string name, float score, string face, string flag)
    {
        Object.Sized(mIsMine ? 752 : 700, mIsMine ? 94 : 84);
        Ui.Card(Object, mIsMine ? Palette.Yellow : Palette.White);
        var size = mIsMine ? 38 : 32;
        headIcon = Ui.Portrait(Object, "Face", mIsMine ? null : Resources.Get<Texture>(face),
            mIsMine ? Palette.Rose : Palette.Lilac, FaceRadius).At(Corner.Left, 132, 0);
        nameText = Ui.Text(Object, "Name", name, Ui.Heading with { Size = size, Align = Align.Left }).Sized(205, 50)
            .At(Corner.Left, 288, 0);
        Country = Ui.Picture(Object, "Country", Resources.Get<Sprite>($"New{flag}"), 58, 39).At(Corner.Right, 274, 0);
        // Goes by the template, not by whether a button was made: a row without one keeps the gap,
        // so the scores stay in line.
        Ui.Text(Object, "Score", Points(score), Ui.Heading with { Size = size, Align = Align.Right }).Sized(150, 50)
            .At(Corner.Right, _hasVideo ? 164 : 108, 0);
        SetNumber(Index);
        if (mIsMine)
            MakeHers();
    }

    /// <summary>Her face changes; a touch on her name or her flag leads to another one.</summary>
    void MakeHers()
    {
        Object.Name = "HerRow";
        LivingPortrait.Add(headIcon);
        UpdateName(globalData.curRoleInfos.name);
        UpdateCountry();
        Opens(nameText, ShapingNamePopup.Template);
        Opens(Country, CountryPopupManager.Template);
    }

    /// <summary>Rounded up she would stand below somebody who has no more.</summary>
    public static string Points(float score) => Counter.Grouped((int)score);

    static void Opens(Widget part, string popup)
    {
        part.TakesTouches = true;
        part.Object.Add<LumoUINormalButton>(button => button.ButtonKey = "").OnClickEvent += _ =>
            LumoMainController.ShowPopup(popup);
    }

    /// <summary>The first three wear medals.</summary>
    public void SetNumber(int place)
    {
        // RankList.Fly calls this on every frame, and the rounded place often repeats; then
        // nothing is rebuilt.
        if (_number != null && place == Index)
            return;
        Index = place;
        // Above place 3 only the text changes. From 4 to 3 a label is there but a medal is due,
        // and from 3 to 4 there is an icon without a Label; both go on to replace the object, as
        // does a change from one medal to another.
        if (place > MedalPlaces && _number?.Get<Label>() is { } label)
        {
            label.Text = $"{place}";
            return;
        }
        _number?.Destroy();
        _number = place <= MedalPlaces
            ? Ui.Icon(Object, "Medal", Medals[place - 1], 74).At(Corner.Left, 50, 0).Object
            : Ui.Text(Object, "Number", $"{place}", Ui.Heading with { Size = 36 }).Sized(90, 50).At(Corner.Left, 50, 0).Object;
    }

    /// <summary>It falls on the row when she lands there.</summary>
    public void DropNumber()
    {
        _number!.ActiveSelf = true;
        _number.DropIn();
    }

    /// <summary>
    /// The object is kept, so SetNumber with an unchanged place leaves it hidden until DropNumber
    /// shows it.
    /// </summary>
    public void HideNumber() => _number!.ActiveSelf = false;

    /// <summary>
    /// The signal reaches every row that listens; without the check all of them would take her
    /// name.
    /// </summary>
    void UpdateName(string name)
    {
        if (mIsMine)
            nameText.Text = name;
    }

    void UpdateCountry()
    {
        if (mIsMine)
            Country.Sprite = Resources.Get<Sprite>($"New{CountryJsonData.Instance.GetRecordCountryIcon()}");
    }

    void OnVideoButtonClick()
    {
        // What to play travels through the shared gLDControl, so role and record are set before
        // the scene is left. The position handed over is that of the parent that holds the rows,
        // not of this row.
        gLDControl.RankUnit.CurrRoleID = m_ItemDataNew.RoleID;
        if (mIsMine)
            gLDControl.JumpUnit.CurrHIstoryRecord = gLDControl.JumpUnit.BestHistoryRecord;
        GameMapSceneManager.LeaveForVideo(GameMapSceneManager.RankReturnKey, Transform.Parent!.LocalPosition);
    }
}
