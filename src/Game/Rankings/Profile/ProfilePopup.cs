/*
 * Fills the profile page with her name, country, places, skills and cups, and keeps it up to date
 * while it is open. Init writes everything once and starts FillBars; after that the listeners call
 * the same Show methods again when the language, the name or the country changes. The fields come
 * from Look, which must have set them before Init runs. Clicks arrive by button key and lead to
 * another scene or popup, and LiveGirl, who moves in the portrait, must be let go before she is
 * needed in another scene.
 */
using SnowTown.Characters.Faces;
using SnowTown.Characters.Motion;
using SnowTown.Kit;
using SnowTown.Look;
using SnowTown.Look.Parts;
using SnowTown.Presentation.Texts;
using SnowTown.Publishing.Sdk;
using SnowTown.Rankings.Countries;
using SnowTown.Rankings.Medals;
using SnowTown.Records;
using SnowTown.Shell.Buttons;
using SnowTown.Shell.Map;
using SnowTown.SkiJump.Data;

namespace SnowTown.Rankings.Profile;

/// <summary>
/// The page about her: name, face, country, places and what she is good at. It comes out of her portrait on the map.
/// </summary>
public sealed partial class ProfilePopup : CommonGenericPopup
{
    const float m_AnimDuration = 0.8f, BarSeconds = 0.25f;
    const float DeedsAfter = 0.4f, DeedsApart = 0.06f;   // seconds: they pop out of the page one by one

    Label m_NameText = null!, countName = null!;
    LivePicture m_HeadIcon = null!;
    WavingFlag m_FlagIcon = null!;
    PlaceCard _runs = null!, _jumps = null!;
    Bar[] _skills = [];
    Label _cups = null!;
    LiveGirl _girl = null!;
    SceneObject _newCups = null!;
    SceneObject[] _deeds = [];

    [Inject] public GameGlobalData globalData { get; set; } = null!;
    [Inject] public ShapingNameChangeSignal shapingNameChangeSignal { get; set; } = null!;
    [Inject] public GameRecordStateModel recordStateModel { get; set; } = null!;
    [Inject] public LumoLanguageUpdateSingal languageUpdateSignal { get; set; } = null!;
    [Inject] public CountryChangeSignal _CountryChangeSignal { get; set; } = null!;
    [Inject] public GLDControl m_GLDControl { get; set; } = null!;

    protected override void AddListeners()
    {
        base.AddListeners();
        // These texts are put together in code from numbers and looked-up words, so they have to
        // be written again in the new language.
        Listen(languageUpdateSignal, () =>
        {
            ShowCountry();
            ShowPlaces();
            ShowLevels();
        });
        Listen(shapingNameChangeSignal, name =>
        {
            ChangeName(name);
            _girl.Feel(Feeling.Love);
        });
        Listen(_CountryChangeSignal, () =>
        {
            ShowCountry();
            _girl.Feel(Feeling.Like);
        });
    }

    protected override void Init()
    {
        base.Init();
        ComeOutOf("Portrait");
        var countries = CountryJsonData.Instance;
        countries.FindThisComputer();
        // ShowCountry reads the country from this shared data and not from the record, so the
        // index has to be set before it is called.
        countries.RecordCountryIndex = recordStateModel.PlayerCountry;
        ChangeName(globalData.curRoleInfos.name);
        ShowCountry();
        // The map's own photograph is taken if there is one, otherwise the stored picture.
        // LiveGirl replaces either with her camera's texture once she is ready.
        m_HeadIcon.Texture = SceneObject.FindFirst<GameMapSceneManager>()?.Portrait
            ?? CaptureAvatarManager.ReadAvatar("characterAvatarImageBig");
        ShowPlaces();
        ShowLevels();
        _newCups.ActiveSelf = TrophyPopup.HasNews;
        // Seven deeds start between 0.4 s and 0.4 + 6 * 0.06 = 0.76 s, just before the bars begin
        // to fill at 0.8 s.
        foreach (var (i, deed) in _deeds.Index())
            deed.Appear(DeedsAfter + i * DeedsApart);
        _cups.Text = $"{Medal.All.Count(medal => NVPCore.Publisher.Games.IsUnlocked(medal.Id))}";
        Run(FillBars());
    }

    (int Level, float Progress)[] Skills =>
    [
        (recordStateModel.styleLevel, recordStateModel.styleProgress),
        (recordStateModel.fitnessLevel, recordStateModel.fitnessProgress),
        (recordStateModel.danceLevel, recordStateModel.danceProgress),
    ];

    /// <summary>One after the other.</summary>
    IEnumerator FillBars()
    {
        // Read once, so that the stars and the bars below show the same state.
        var skills = Skills;
        // At level 3 the star at the bar's end reads 4.
        foreach (var (i, skill) in skills.Index())   // that far it is to fill
            Ui.Text(_skills[i].Transform.Find("Star")!.Object, "Next", $"{skill.Level + 1}", Ui.OnColor(Palette.Amber, 26))
                .Filling(0, 8, 0, 0);
        // Waits for the opening animation, so that she sees the bars fill. They get their values
        // at 0.8, 1.05 and 1.3 s.
        yield return Wait.RealSeconds(m_AnimDuration);
        foreach (var (i, skill) in skills.Index())
        {
            _skills[i].Value = skill.Progress;
            yield return Wait.RealSeconds(BarSeconds);
        }
    }

    /// <summary>She has looked at another page, perhaps before they were full.</summary>
    protected override void OnReturned()
    {
        // Sets all bars at once from fresh values, without the pauses of FillBars.
        foreach (var (i, skill) in Skills.Index())
            _skills[i].Value = skill.Progress;
    }

    /// <summary>
    /// The invariant form gives the same capitals whatever the computer's language; under Turkish
    /// rules an i would otherwise get a dotted capital.
    /// </summary>
    void ChangeName(string name) => m_NameText.Text = name.ToUpperInvariant();

    void ShowPlaces()
    {
        // The runner data belongs to the slope card, the slide data to the ski jump card.
        _runs.Show(m_GLDControl.RankUnit.MainRoleRunnerScoreData);
        _jumps.Show(m_GLDControl.RankUnit.MainRoleSlideScoreData);
    }

    void ShowLevels()
    {
        foreach (var (i, skill) in Skills.Index())
            _skills[i].Label.Text = GameLocalization.Format("LV.{0}", skill.Level);
    }

    void ShowCountry()
    {
        m_FlagIcon.Show(CountryJsonData.Instance.GetRecordCountryIcon());
        countName.Text = GameLocalization.Get(CountryJsonData.Instance.GetRecordCountryName());
    }

    protected override void OnButtonClickWithButtonName(string buttonName)
    {
        base.OnButtonClickWithButtonName(buttonName);
        switch (buttonName)
        {
            case "EnterShaping":
                // Must come before the scene change: it stops her routine, destroys the studio
                // camera and puts her back on layer 0, switched off, so that the next scene does
                // not find her still posing.
                _girl.LetGo();
                LumoMainController.EnterScene(LumoSceneID.Shaping);
                CloseBtnClick();
                break;
            // GameCenter opens the achievements for this same click; here the badge for new cups
            // is merely put out.
            case GameCenter.Achievements:
                _newCups.ActiveSelf = false;
                break;
            case "changename":
                LumoMainController.ShowPopup(ShapingNamePopup.Template);
                break;
            case "changecountry":
                LumoMainController.ShowPopup(CountryPopupManager.Template);
                break;
        }
    }
}
