using SnowTown.Characters.Motion;

namespace SnowTown.Party.Dancers;

/// <summary>
/// Two who dance together: their steps land on the beat, their hands meet, and they look at each other or at the child.
/// </summary>
public sealed class DanceCouple : SceneComponent
{
    const float Farthest = 0.3f, CatchUp = 4, MostPace = 0.5f;   // seconds; of what is missing, a second
    const float BeamSeconds = 0.6f;

    JoinedHands _hands = null!;
    LivingFigure _herLife = null!, _hisLife = null!;
    Transform _herHead = null!, _hisHead = null!;
    float _beamsUntil;

    public PartySong Song { get; set; } = null!;
    public QWCharacterAnimation Her { get; set; } = null!;
    public QWCharacterAnimation His { get; set; } = null!;

    /// <summary>Their hands had let go, and have found each other on the beat.</summary>
    public Action HandsMet { get; set; } = () => { };

    /// <summary>Metres between the palms that are held now; 0 when none are.</summary>
    public float Gap => _hands.Gap;

    /// <summary>A dance joins in where the song is; other clips begin at their beginning.</summary>
    public void Play(string clip, bool isDance = true)
    {
        foreach (var one in (ReadOnlySpan<QWCharacterAnimation>)[Her, His])
        {
            one.animator.Speed = 1;
            one.Play(new QWAnimationData(clip, "",
                isDance ? WrapMode.Loop : WrapMode.ClampForever)
            { normalizedTime = isDance ? Song.Place : 0 });
        }
    }

    /// <summary>Both laugh at the child.</summary>
    public void Beam() => _beamsUntil = Clock.Now + BeamSeconds;

    protected override void OnStart()
    {
        var (her, his) = (Her.animator.Transform, His.animator.Transform);
        _hands = new(her, his);
        (_herHead, _hisHead) = (her.Find("Bip001 Head")!, his.Find("Bip001 Head")!);
        Her.animator.Event += OnCall;
        (_herLife, _hisLife) = (her.Object.Get<LivingFigure>()!, his.Object.Get<LivingFigure>()!);
    }

    void OnCall(string call)
    {
        if (call == "meet")
            HandsMet();
    }

    protected override void OnFrame()
    {
        KeepStep(Her);
        KeepStep(His);
        var beams = Clock.Now < _beamsUntil;
        var meets = beams || (int)Math.Floor(Song.Beats) % 2 == 1;   // on two and four
        (_herLife.LookAt, _hisLife.LookAt) = meets ? (null, null) : (_hisHead, _herHead);
        _herLife.Attention = _hisLife.Attention = beams ? 0.5f : 0;
        _herLife.Laughs = _hisLife.Laughs = beams;
    }

    protected override void OnLateFrame()
    {
        var held = Held();
        _hands.Step(held != "", held == "hold both");
    }

    protected override void OnDestroyed()
    {
        foreach (var life in (ReadOnlySpan<LivingFigure?>)[_herLife, _hisLife])
            if (life.Exists())
                (life.LookAt, life.Attention, life.Laughs) = (null, 0, false);
        if (!Her.Exists())
            return;
        Her.animator.Speed = 1;
        Her.animator.Event -= OnCall;
    }

    /// <summary>A little faster or slower until the clip is where the song is.</summary>
    void KeepStep(QWCharacterAnimation one)
    {
        if (!Song.Plays || one.CurrAnimData is not { mWrapMode: WrapMode.Loop } dance)
            return;
        var missing = Song.Place - one.animator.Place;
        missing = (missing - MathF.Round(missing)) * PartySong.Dance;
        if (MathF.Abs(missing) > Farthest)
            one.animator.Play(dance.AnimName, Song.Place, 0.1f);
        else
            one.animator.Speed = 1 + Math.Clamp(missing * CatchUp, -MostPace, MostPace);
    }

    /// <summary>The last that her clip has told about hands: "hold", "hold both" or nothing.</summary>
    string Held()
    {
        if (Her.CurrAnimData is not { } playing || Her.animator.Graph?.Clips.TryGetValue(playing.AnimName, out var clip) != true)
            return "";   // she is on her way to another scene
        var second = Her.animator.Place * clip!.Seconds;
        var held = "";
        foreach (var told in clip.Events)
            if (told.Second <= second && told.Call != "meet")
                held = told.Call == "let go" ? "" : told.Call;
        return held;
    }
}
