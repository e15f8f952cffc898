namespace Kiln;

/// <summary>
/// What gives an object its colour: the first of picture, label, own material; its group, if it has one, rules the alpha.
/// </summary>
public sealed class Tone
{
    const string MaterialColor = "_Color";

    readonly Group? _group;
    readonly Widget? _widget;
    readonly Material? _material;

    internal Tone(SceneObject o)
    {
        _group = o.Get<Group>();
        _widget = o.Get<Widget>();
        _material = _widget is null ? o.Get<Renderer>()?.Own() : null;
        if (_group is null && _widget is null && _material is null)
            Log.Warning($"'{o.Name}' has no picture, label or material to colour");
    }

    /// <summary>Null when there is nothing to colour.</summary>
    public static Tone? Of(SceneObject o) =>
        o.Get<Group>() is not null || o.Get<Widget>() is not null || o.Get<Renderer>() is not null ? new(o) : null;

    public Color Color
    {
        get
        {
            var color = _widget?.Color ?? MaterialTone;
            return _group is null ? color : color.WithAlpha(_group.Alpha);
        }
        set
        {
            if (_group is not null)
            {
                _group.Alpha = value.A;
                value = value.WithAlpha(_widget?.Color.A ?? MaterialTone.A);
            }
            if (_widget is not null)
                _widget.Color = value;
            _material?.Set(MaterialColor, value);
        }
    }

    Color MaterialTone
    {
        get
        {
            var color = _material?.GetVector(MaterialColor) ?? Vector4.One;
            return new(color.X, color.Y, color.Z, color.W);
        }
    }
}
