/*
 * Plays the property tracks of a clip on a root object and those below it. Bind resolves the paths
 * and gathers tracks of the same object and kind into one instance, with a curve slot for each
 * part. Remember stores the value a fade sets out from; Apply then reads the curves, blends and
 * writes.
 */
namespace Kiln;

/// <summary>The curves of a clip that move one side of one object: its place, its turn, its colour ...</summary>
sealed class BoundProperty
{
    enum Kind
    {
        Position,
        Rotation,
        Angles,
        Scale,
        Tone,
        Active,
    }

    readonly Transform _target;
    readonly Kind _kind;
    readonly Tone? _tone;
    /// <summary>
    /// Indexed by the part that Split returns; a part without a curve stays null and keeps the
    /// object's own value.
    /// </summary>
    readonly Curve?[] _curves = new Curve?[4];
    Vector4 _last, _from;

    BoundProperty(Transform target, Kind kind)
    {
        (_target, _kind) = (target, kind);
        // Must be made before Read below, which takes the colour from it.
        _tone = kind == Kind.Tone ? new(target.Object) : null;
        _last = Read();
    }

    public static BoundProperty[] Bind(Transform root, IEnumerable<PropertyTrack> tracks)
    {
        var all = new List<BoundProperty>();
        foreach (var track in tracks)
        {
            if ((track.Path == "" ? root : root.Find(track.Path)) is not { } target)
            {
                Log.Warning($"A clip moves '{track.Path}', which is not below '{root.Object.Name}'");
                continue;
            }
            var (kind, part) = Split(track.Property);
            // X, Y and Z of one place thus end in a single write. A later track for the same part
            // replaces the earlier curve.
            var property = all.Find(other => other._target == target && other._kind == kind);
            if (property is null)
                all.Add(property = new(target, kind));
            property._curves[part] = track.Curve;
        }
        return [.. all];
    }

    /// <summary>Keeps the present value, from which a fade sets out.</summary>
    public void Remember() => _from = Read();

    public void Apply(float second, float share)
    {
        var value = _kind == Kind.Angles ? _last : Read();   // angles read back may come as others of the same turn
        for (var i = 0; i < 4; i++)
            if (_curves[i] is { } curve)
                value[i] = curve.At(second);
        // Kept before blending, so that angles without a curve do not drift with the fade.
        _last = value;
        // Being active cannot be mixed, so it takes the clip's value at once, even during a fade.
        Write(share < 1 && _kind != Kind.Active ? Vector4.Lerp(_from, value, share) : value);
    }

    /// <summary>
    /// Relies on the order of the Property members, since an arm takes what the arms above it left.
    /// AngleY lies one after AngleX, which makes it part 1 of Angles.
    /// </summary>
    static (Kind, int) Split(Property property) => property switch
    {
        <= Property.PositionZ => (Kind.Position, property - Property.PositionX),
        <= Property.RotationW => (Kind.Rotation, property - Property.RotationX),
        <= Property.AngleZ => (Kind.Angles, property - Property.AngleX),
        <= Property.ScaleZ => (Kind.Scale, property - Property.ScaleX),
        <= Property.Alpha => (Kind.Tone, property - Property.Red),
        _ => (Kind.Active, 0),
    };

    Vector4 Read() => _kind switch
    {
        Kind.Position => new(_target.LocalPosition, 0),
        Kind.Rotation => _target.LocalRotation.AsVector4(),
        Kind.Angles => new(_target.LocalAngles, 0),
        Kind.Scale => new(_target.LocalScale, 0),
        Kind.Tone => _tone!.Color.ToVector(),
        _ => new(_target.Object.ActiveSelf ? 1 : 0),
    };

    void Write(Vector4 value)
    {
        switch (_kind)
        {
            case Kind.Position: _target.LocalPosition = value.AsVector3(); break;
            // Separate curves and the straight blend do not keep the length at 1, which a rotation
            // needs.
            case Kind.Rotation: _target.LocalRotation = Quaternion.Normalize(value.AsQuaternion()); break;
            case Kind.Angles: _target.LocalAngles = value.AsVector3(); break;
            case Kind.Scale: _target.LocalScale = value.AsVector3(); break;
            case Kind.Tone: _tone!.Color = new(value.X, value.Y, value.Z, value.W); break;
            default: _target.Object.ActiveSelf = value.X >= 0.5f; break;
        }
    }
}
