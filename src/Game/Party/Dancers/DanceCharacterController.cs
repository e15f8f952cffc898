/*
 * Leads the dance from the first pose to the thank-you. Init puts the player's figure and her
 * friend on the floor as a couple, and StartPlayCharaterAnimation then runs the dances for them
 * and the guests until the score bar is full. After that everybody stands, the pop-up is waited
 * for, the thanks are played and Finished is called. Song, Floor, Eye and ScoreBarView must be set
 * before these calls, and Init must come before the start.
 */
using SnowTown.Characters.Faces;
using SnowTown.Characters.Motion;
using SnowTown.Characters.Roles;
using SnowTown.Kit;
using SnowTown.Kit.Sounds;
using SnowTown.Party.Hall;
using SnowTown.Phone;
using SnowTown.Phone.Model;
using SnowTown.Presentation;
using SnowTown.Records;
using SnowTown.Shell.Stars;

namespace SnowTown.Party.Dancers;

/// <summary>Everybody on the floor: four couples who always dance, and she with the friend whom she has called.</summary>
public sealed partial class DanceCharacterController : GameView
{
    const int Dances = 16, FullBar = 99;
    const string Stand = "dance_stand", Thanks = "party_kiss";
    const float ThanksSeconds = 6;

    public List<QWCharacterAnimation> m_GrilEntities = [], m_BoyEntities = [];
    /// <summary>
    /// Numbers of the dances not yet drawn. Guests alone and the leading couple draw from this one
    /// list, so the lead doesn't begin with what the guests have just danced unless the list has
    /// run out.
    /// </summary>
    public List<int> characterAnimIndexList = [.. Enumerable.Range(1, Dances)];
    public LumoRoleEntity? role, boy;
    public QWCharacterAnimation? gymAnimtion, boyAnimtion;
    public GoldScoreBarView ScoreBarView = null!;

    /// <summary>Where she dances.</summary>
    public Vector3 localPosition, oriEulerAngles;

    readonly List<DanceCouple> _guests = [];
    DanceCouple? _couple;
    int randomIndex;
    bool _leads;   // the guests dance what she dances

    [Inject] public LumoRoleControl roleControl { get; set; } = null!;
    [Inject] public GameGlobalData gameGlobalData { get; set; } = null!;
    [Inject] public ShapingRoleData shapingRoleData { get; set; } = null!;
    [Inject] public DanceData danceData { get; set; } = null!;

    public PartySong Song { get; set; } = null!;
    public PartyCamera Eye { get; set; } = null!;
    public DanceFloor Floor { get; set; } = null!;

    /// <summary>Dance, star and thank-you are over.</summary>
    public Action Finished { get; set; } = () => { };

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(danceData.danceClickPerfectSignal, OnPerfect);
    }

    void OnPerfect()
    {
        // Before Init there is no couple, and a perfect hit only lights the floor.
        _couple?.Beam();
        Floor.Flash();
    }

    /// <summary>For one dance every step of hers and his throws up stars.</summary>
    public void StepOnStars()
    {
        // Passes over a dancer who isn't there, so it can be called before Init.
        foreach (var dancer in new[] { gymAnimtion, boyAnimtion })
            if (dancer.Exists())
                DanceGlitter.Add(DanceGlitter.Steps, dancer);
    }

    void OnHandsMet()
    {
        DanceGlitter.Add(DanceGlitter.Hand, gymAnimtion!);
        LumoAudio.PlaySound("sound_effect/hands_meet");
    }

    // ---- the couple ----

    public void Init() => InitCharacter();

    void InitCharacter()
    {
        // The current role must exist by now; her figure is taken over and not made anew, unlike
        // the boy's.
        role = roleControl.CurRole!;
        (role.Transform.LocalPosition, role.Transform.LocalAngles) = (localPosition, oriEulerAngles);
        role.Object.ActiveSelf = true;
        gymAnimtion = role.Animation;
        gymAnimtion.SetAnimatorController("Girl_DanceAnimator");
        var name = GameContactData.Instance.recordModel.curRole;
        GameCenterData.Instance.SetDataBoysAchievements($"{name}");
        boy = roleControl.CreateBoy(name, "Boy");
        boyAnimtion = boy.Animation;
        boyAnimtion.SetAnimatorController("Boy_DanceAnimator");
        boy.Transform.LocalPosition = localPosition;
        boy.Object.ActiveSelf = true;
        _couple = Join(gymAnimtion, boyAnimtion);
        // Only this couple reports its hands. The guests keep the empty action, so sound and
        // glitter come once and not five times.
        _couple.HandsMet = OnHandsMet;
        // Counts as a dance, so it loops and starts at the song's present place.
        _couple.Play(Stand);
    }

    public void StartPlayCharaterAnimation() => Run(PlayCharacterAnimation());

    IEnumerator PlayCharacterAnimation()
    {
        // Set before the first dance, so that the guests' own loop ends at its next look.
        // Otherwise two loops would give them different clips.
        _leads = true;
        Eye.Play(PartyView.Round);
        // The bar is read once per dance: if it fills in the middle, that dance is still finished.
        while (GetAnimationName() is { } name)
        {
            Log.Info($"animationName:{name}");
            _couple!.Play(name);
            // The same name in the same frame keeps guests and couple in step.
            PlayGuests(name);
            yield return Song.NextDance();
        }
        _couple!.Play(Stand);
        PlayGuests(Stand);
        // Looks again each frame until the pop-up has closed, so the thanks aren't played behind
        // it.
        while (LumoMainController.isPopupShowing)   // the star comes first
            yield return null;
        Eye.Play(PartyView.Thanks);
        // Not a dance: the clip starts at its beginning, runs once and holds its last pose. The
        // wait below is fixed and doesn't follow the clip's length.
        _couple.Play(Thanks, isDance: false);
        yield return Wait.Seconds(ThanksSeconds);
        Finished();
    }

    /// <summary>Null: the bar is full, and the dance is over.</summary>
    public string? GetAnimationName() => ScoreBarView.CurScore() > FullBar ? null : GetNPCAnimationName();

    /// <summary>None comes again before all have been danced.</summary>
    public string? GetNPCAnimationName()
    {
        // Refilled only when empty, after 16 draws. The last dance of one round may therefore be
        // the first of the next.
        if (characterAnimIndexList.Count == 0)
            characterAnimIndexList.AddRange(Enumerable.Range(1, Dances));
        randomIndex = Chance.Shared.Next(0, characterAnimIndexList.Count);
        var number = characterAnimIndexList[randomIndex];
        characterAnimIndexList.RemoveAt(randomIndex);
        // Two digits, as the clips are named: 7 becomes dance07.
        return $"dance{number:D2}";
    }

    /// <summary>
    /// DanceCouple reads Her and His in its OnStart, so they are handed over while it is being
    /// added.
    /// </summary>
    DanceCouple Join(QWCharacterAnimation her, QWCharacterAnimation his) =>
        Object.Child("Couple").Add<DanceCouple>(couple => (couple.Song, couple.Her, couple.His) = (Song, her, his));
}
