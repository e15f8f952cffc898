using SnowTown.Kit.Buttons;
using SnowTown.Kit.Sounds;
using SnowTown.Look;
using SnowTown.Look.Parts;
using SnowTown.Records;

namespace SnowTown.Rankings.Medals;

/// <summary>One place on the shelves: a cup, or what is snowed in there until it is won.</summary>
sealed class TrophyPlace : SceneComponent
{
    const float FallsFrom = 420, FallSeconds = 0.42f, Tilt = 14;
    const float HopHeight = 14, HopSeconds = 0.26f, Shiver = 4;
    const int Flakes = 14;

    static readonly Color InTheShade = Color.Hex(0xE0E1F8);   // what she has won shines

    SceneObject _cup = null!, _thing = null!;
    SceneObject? _snow;

    public Medal Medal { get; private set; } = null!;
    public bool IsWon => _snow == null;

    /// <param name="parent">It stands on its middle.</param>
    /// <param name="medal">Names the place, too.</param>
    /// <param name="isThere">Otherwise snow lies there.</param>
    public static TrophyPlace Add(SceneObject parent, Medal medal, bool isThere, float height)
    {
        var place = parent.Child(medal.Id).Sized(height, height);
        place.Add<Picture>(touch => touch.Color = Color.Clear);
        place.Add<LumoUINormalButton>().ButtonKey = medal.Id;
        var cup = Cup(place, medal, height);
        cup.ActiveSelf = isThere;
        var snow = isThere ? null : Snow(place, medal, height);
        return place.Add<TrophyPlace>(p => (p.Medal, p._cup, p._snow, p._thing) = (medal, cup, snow, snow ?? cup));
    }

    /// <summary>Its badge shows what it was won with.</summary>
    public static SceneObject Cup(SceneObject parent, Medal medal, float height)
    {
        var cup = Ui.Picture(parent, "Cup", CupPainter.Cup(medal.Rank), height * CupPainter.Shape, height).Object;
        Ui.Icon(cup, "Badge", medal.Icon, height * CupPainter.BadgeSize, shadow: false).At(0, height * CupPainter.BadgeAt);
        return cup;
    }

    static SceneObject Snow(SceneObject parent, Medal medal, float height)
    {
        var heap = Ui.Picture(parent, "Snow", CupPainter.Snow, height * CupPainter.Shape, height);
        heap.Color = InTheShade;
        var snow = heap.Object;
        Ui.Picture(snow, "Badge", Sprites.Ghost(medal.Icon), height * CupPainter.BadgeSize, height * CupPainter.BadgeSize)
            .At(0, height * (CupPainter.BadgeAt - 0.03f))
            .Color = Color.White.WithAlpha(0.75f);
        return snow;
    }

    /// <summary>Out of the air into the snow, which flies away.</summary>
    public IEnumerator Arrive()
    {
        _cup.ActiveSelf = true;
        _cup.Transform.LocalAngles = new(0, 0, Tilt);
        Tween.Turn(_cup, default, FallSeconds).With(Ease.InQuad).Unscaled();
        Tween.Value(_cup, FallsFrom, 0, FallSeconds, y => _cup.At(0, y)).With(Ease.InQuad).Unscaled();
        yield return Wait.RealSeconds(FallSeconds);
        _snow?.Destroy();
        (_snow, _thing) = (null, _cup);
        LumoAudio.PlaySound("sound_effect/1");
        LumoAudio.PlaySound(LumoAudioID.Button_Click_17);
        _cup.Transform.LocalScale = new(1.2f, 0.76f, 1);
        Tween.Scale(_cup, Vector3.One, 0.7f).With(Ease.OutElastic).Unscaled();
        for (var i = 0; i < Flakes; i++)
            SnowSpray.Throw(Object, new((i - Flakes / 2) * 6, -Object.Area.Size.Y * 0.3f, 0),
                new((i - Flakes / 2) * 13, 30 + i * 37 % 60, 0), 16 + i * 5 % 14);
        Ui.Glitter(Object, Object.Area.Size.Y * 0.5f);
    }

    /// <summary>Something heavy has come down beside it.</summary>
    public void Hop(float after) =>
        Tween.Value(_thing, 0, 1, HopSeconds, share => _thing.At(0, HopHeight * MathF.Sin(share * MathF.PI))).After(after)
        .Unscaled();

    /// <summary>A touch: a cup jumps and shines; of the snow a little falls off.</summary>
    public void Answer()
    {
        _thing.Bump();
        if (IsWon)
        {
            Ui.Glitter(Object, Object.Area.Size.Y * 0.45f);
            return;
        }
        for (var i = -2; i <= 2; i++)
            SnowSpray.Throw(Object, new(i * 16, 20, 0), new(i * Shiver, -60, 0), 12);
    }

    public void Glint() => Ui.Sparkle(_cup, -0.22f * Object.Area.Size.Y, 0.33f * Object.Area.Size.Y, 40);
}
