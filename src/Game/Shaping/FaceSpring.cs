using SnowTown.Characters.Looks;
using SnowTown.Characters.Roles;

namespace SnowTown.Shaping;

/// <summary>
/// A face like rubber: a new shape springs into its place, a little beyond it and back; colours run in. Whatever is tapped
/// meanwhile goes on from where the face is. She is astonished, and for other eyes she blinks.
/// </summary>
public sealed class FaceSpring : SceneComponent
{
    const float ShapeSeconds = 0.4f, ColorSeconds = 0.3f;
    const float BlinkSeconds = 0.08f;            // until her lids are shut
    const float AstonishedSeconds = 0.34f, Astonished = 70;

    /// <summary>One feature on its way.</summary>
    sealed class Change(float[] from, float start)
    {
        public float[] From => from;
        public float[] Now { get; } = [.. from];
        public float Start => start;
    }

    readonly Dictionary<ShapingCategory, Change> _changes = [];
    readonly Dictionary<ShapingCategory, int> _last = [];
    LumoRoleEntity _girl = null!;
    Grimace _face = null!;
    float _astonishedFrom = -1, _blinkFrom = -1;

    public bool IsMoving => _changes.Count > 0;

    /// <summary>Whose face it is; it rests.</summary>
    public void Hold(LumoRoleEntity girl)
    {
        (_girl, _face) = (girl, new(girl.Body));
        _changes.Clear();
        foreach (var feature in Enum.GetValues<ShapingCategory>())
            _last[feature] = girl.Appearance[feature];
    }

    /// <summary>She has something else there now: let it spring.</summary>
    public void Follow(ShapingCategory feature)
    {
        var from = _changes.GetValueOrDefault(feature)?.Now ?? OnlyOne(feature, _last[feature]);
        var isEyeColor = feature == ShapingCategory.Eyecolor;
        _changes[feature] = new(from, Clock.Now + (isEyeColor ? BlinkSeconds : 0));
        _last[feature] = _girl.Appearance[feature];
        if (isEyeColor)
            _blinkFrom = Clock.Now;
        else
            _astonishedFrom = Clock.Now;
        _girl.Appearance.Mix(feature, from);
    }

    static float[] OnlyOne(ShapingCategory feature, int index)
    {
        var shares = new float[RoleAppearance.CountOf(feature)];
        if (index >= 0 && index < shares.Length)
            shares[index] = 1;
        return shares;
    }

    protected override void OnFrame()
    {
        foreach (var (feature, change) in _changes.ToArray())
            Move(feature, change);
    }

    void Move(ShapingCategory feature, Change change)
    {
        var isColor = feature is ShapingCategory.Skin or ShapingCategory.Eyecolor;
        var t = Math.Clamp((Clock.Now - change.Start) / (isColor ? ColorSeconds : ShapeSeconds), 0, 1);
        var way = (isColor ? Ease.Smooth : Ease.OutBack).At(t);
        for (var i = 0; i < change.Now.Length; i++)
            change.Now[i] = change.From[i] + ((i == _last[feature] ? 1 : 0) - change.From[i]) * way;
        if (t >= 1)
            _changes.Remove(feature);
        _girl.Appearance.Mix(feature, t < 1 ? change.Now : null);
    }

    /// <summary>Over what the clip shows: her face was set a moment ago, and will be set anew for the next picture.</summary>
    protected override void OnLateFrame()
    {
        if (_girl.OrNone() == null)
            return;
        if (Hump((Clock.Now - _astonishedFrom) / AstonishedSeconds) is > 0 and var astonished)
        {
            _face.Hide("Blink");   // nobody is astonished with half-shut eyes
            _face.Show("Surprised", Astonished * astonished);
        }
        if (Hump((Clock.Now - _blinkFrom) / (3 * BlinkSeconds)) is > 0 and var shut)
            _face.Show("Blink", MathF.Min(150 * shut, 100));
    }

    static float Hump(float t) => t is > 0 and < 1 ? MathF.Sin(t * MathF.PI) : 0;

    protected override void OnDestroyed()
    {
        if (_girl.OrNone() == null)
            return;
        foreach (var feature in _changes.Keys)
            _girl.Appearance.Mix(feature, null);
    }
}
