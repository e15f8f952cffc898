/*
 * Puts long loose hair on a girl as an extra dress object, and changes how it looks and moves. On
 * makes it and copies the colours of the hair she wears; Wet and Dry fade Wetness, which works out
 * the looks from the dry ones, and Curl swaps the mesh. Wind, shaking and the face belong to her
 * figure, not to this hair, so Remove resets wind and face as well as taking the hair off.
 */
using SnowTown.Characters.Roles;

namespace SnowTown.HairSalon;

/// <summary>Long open hair in her own colour, that can be wet and fly in the wind.</summary>
public sealed class LooseHair
{
    const string Template = "hairforsalon", Model = "role/hair/common/models/hair_007",
        Curled = "role/hair/common/models/hair_001";
    const float WetShade = 0.62f, WetGloss = 0.3f;
    const float WindSeconds = 0.4f;
    const int Parts = 10;

    static readonly Vector3 FromDryer = new(2.7f, 1.5f, -0.9f);   // metres a second

    readonly LumoRoleEntity _girl;
    readonly SkinnedRenderer _renderer;
    /// <summary>
    /// Not set again after the constructor. Every shade is worked out from these, so wetting her
    /// twice doesn't darken the hair twice.
    /// </summary>
    readonly FigureLook[] _dry;
    /// <summary>
    /// Tenths that are still wet. This is where the fades are heading, while Wetness is what shows
    /// at the moment.
    /// </summary>
    int _wetParts;

    LooseHair(LumoRoleEntity girl)
    {
        _girl = girl;
        girl.Dress.AddDressObject(Template, Template);
        _renderer = girl.Dress.GetDressObject(Template)!.Get<SkinnedRenderer>(Search.Below)!;
        // She must wear a hair item with at least one renderer, or this fails.
        var worn = girl.Dress.GetDressItemsByCategory("hair")[0].ItemRenderers[0];
        foreach (var painted in worn.Materials)
            _renderer.Materials.Add(painted);
        _renderer.Looks = _dry = ColoredAs(worn);
    }

    [Template(Template)]
    static void Look(SceneObject root) =>
        root.Child("loose hair").Add<SkinnedRenderer>(hair => hair.Mesh = Resources.Get<Mesh>(Model));

    public static LooseHair On(LumoRoleEntity girl) => new(girl);

    /// <summary>Between roots and tips.</summary>
    public Color Color => Array.Find(_dry, look => look.Surface == Surface.Hair) is var own
        ? Color.Mix(own.Color, own.Second, 0.5f)
        : default;

    /// <summary>Null once it is gone.</summary>
    public SkinnedRenderer? Renderer => _renderer.OrNone();
    LivingFigure Figure => _girl.Animation.animator.Object.Get<LivingFigure>()!;

    FigureLook[] ColoredAs(SkinnedRenderer own)
    {
        var hair = Array.Find(own.Looks, look => look.Surface == Surface.Hair);
        return Array.ConvertAll(_renderer.Looks, look =>
            look.Surface == Surface.Hair ? look with { Color = hair.Color, Second = hair.Second, Layered = hair.Layered } : look);
    }

    /// <summary>0: dry, 1: heavy and dark.</summary>
    public float Wetness
    {
        get;
        set
        {
            field = value;
            // At a wetness of 0.5 the shade is 1 - 0.38 * 0.5 = 0.81, and the gloss rises by 0.15.
            var shade = 1 - (1 - WetShade) * value;
            _renderer.Looks = Array.ConvertAll(_dry, look => look with
            {
                Color = Darker(look.Color, shade),
                Second = Darker(look.Second, shade),
                Gloss = look.Gloss + WetGloss * value,
            });
        }
    }

    static Color Darker(Color color, float shade) => new(color.R * shade, color.G * shade, color.B * shade, color.A);

    /// <summary>One of ten parts becomes light again, in a second.</summary>
    public void Dry(int parts)
    {
        // The goal comes from the count, not from Wetness, so a call during a fade loses nothing:
        // after Wet, Dry(1) and then Dry(2) aim at 0.9 and 0.7. The count may fall below 0, but
        // the goal stops there, and Wet sets the count to 10 again.
        var (from, to) = (Wetness, MathF.Max(0, _wetParts -= parts) / Parts);
        Tween.Value(_renderer.Object, from, to, 1, wetness => Wetness = wetness);
    }

    public void Wet()
    {
        _wetParts = Parts;
        Tween.Value(_renderer.Object, Wetness, 1, 1, wetness => Wetness = wetness);
    }

    /// <param name="way">1: to our left, -1: to our right, 0: no more.</param>
    public void Blow(int way)
    {
        // Starts from the wind there is now, so a change of direction doesn't jump.
        var (from, to) = (Figure.Wind, way == 0 ? Vector3.Zero : FromDryer with { X = FromDryer.X * way });
        Tween.Value(_girl.Object, 0, 1, WindSeconds, share => Figure.Wind = Vector3.Lerp(from, to, share));
    }

    /// <summary>Also what she wears later.</summary>
    public void Shake(bool on) => Figure.Shakes = on ? 1 : 0;

    /// <summary>As curlers leave it.</summary>
    public void Curl()
    {
        // Taken before the mesh changes, then matched by surface to the looks of the curled one.
        // Where no old look with an alpha above 0 is found, the curled mesh keeps its own.
        var looks = _renderer.Looks;
        _renderer.Mesh = Resources.Get<Mesh>(Curled);
        _renderer.Looks = Array.ConvertAll(_renderer.Looks, look =>
            Array.Find(looks, old => old.Surface == look.Surface) is { Color.A: > 0 } old ? old : look);
    }

    /// <summary>What her face shows while a tool is on her hair.</summary>
    public void Feel(bool good = false, bool shutsEyes = false, bool gasps = false, bool laughs = false) =>
        (Figure.IsPleased, Figure.ShutsEyes, Figure.Gasps, Figure.Laughs) = (good, shutsEyes, gasps, laughs);

    /// <summary>It may be gone already.</summary>
    public void Remove()
    {
        if (!_renderer.Exists())
            return;
        // The wind fades on the girl, who outlives the hair; left running, it would write over the
        // zero below.
        Tween.Cancel(_girl.Object);
        Figure.Wind = Vector3.Zero;
        Feel();
        _girl.Dress.RemoveDressObject(Template);
    }
}
