namespace Kiln;

/// <summary>One of many copies of a mesh, placed in its renderer's space.</summary>
public readonly record struct Copy(Matrix4x4 Place, Color Tint);

public class MeshRenderer : Renderer
{
    const int RestsAfter = 30;

    int _version = -1, _movedAt = int.MinValue / 2;
    Mesh? _mesh;

    public Mesh? Mesh
    {
        get => _mesh;
        set => (_mesh, _version) = (value, -1);
    }

    /// <summary>Woods, crowds, fences: many of one mesh in one call.</summary>
    public IReadOnlyList<Copy>? Copies { get; set; }

    public override Box Bounds
    {
        get
        {
            var ball = _mesh == null ? default : Ball.Around(_mesh.Extent, Transform.ToWorldMatrix);
            return new(ball.Center - new Vector3(ball.Radius), ball.Center + new Vector3(ball.Radius));
        }
    }

    internal override Material Standard => StandardMaterials.Still;

    /// <summary>For smooth pictures between steps.</summary>
    internal SeenPlace Seen;

    /// <summary>Without copies.</summary>
    internal Ball WorldBall { get; private set; }

    /// <summary>Moved in the last half second: its shadow is drawn anew for every picture.</summary>
    internal bool IsMoving { get; private set; }

    /// <summary>As <see cref="IsMoving"/>, also without a shadow.</summary>
    internal bool Moves { get; private set; }

    /// <summary>Shows something else in every picture.</summary>
    internal bool IsMirror { get; set; }

    /// <summary>Looks where it is now; true when the shadows of still things are out of date because of it.</summary>
    internal bool Follow(int picture)
    {
        if (_mesh == null)
            return false;
        var place = Transform.ToWorldMatrix;
        var (wasNew, wasMoving) = (_version == -1, IsMoving);
        if (_version != Transform.Version)
        {
            _version = Transform.Version;
            WorldBall = Ball.Around(_mesh.Extent, place);
            if (!wasNew)
                _movedAt = picture;
        }
        IsMoving = picture - _movedAt < RestsAfter && CastsShadow;
        Moves = picture - _movedAt < RestsAfter || IsMirror;
        return !IsOnCanvas && (wasNew || wasMoving != IsMoving);
    }

    bool CastsShadow
    {
        get
        {
            for (var i = 0; i < Materials.Count; i++)
                if (Materials[i].CastsShadow)
                    return true;
            return Materials.Count == 0;
        }
    }

    protected override void OnEnabled()
    {
        _version = -1;
        Live.Meshes.Add(this);
    }

    protected override void OnDisabled()
    {
        Live.Meshes.Remove(this);
        ShadowMap.StillThingsChanged();
    }
}
