using System.Runtime.InteropServices;

namespace Kiln;

public partial class Transform
{
    Vector3 _position;
    Quaternion _rotation = Quaternion.Identity;
    Vector3 _scale = Vector3.One;
    Quaternion _worldRotation;
    Matrix4x4 _world;
    bool _moved = true, _turned = true;   // the world's matrix or rotation has to be found anew

    /// <summary>Changes whenever the place in the world changed since it was last read.</summary>
    internal int Version { get; private set; }

    public Vector3 LocalPosition
    {
        get => _position;
        set
        {
            _position = value;
            MarkMoved();
        }
    }

    public Quaternion LocalRotation
    {
        get => _rotation;
        set
        {
            _rotation = value;
            MarkMoved();
        }
    }

    public Vector3 LocalScale
    {
        get => _scale;
        set
        {
            _scale = value;
            MarkMoved();
        }
    }

    /// <summary>Degrees from 0 to 360; applied as <see cref="Quaternion.CreateFromYawPitchRoll"/> does.</summary>
    public Vector3 LocalAngles
    {
        get => Turns.ToAngles(_rotation);
        set => LocalRotation = Turns.FromAngles(value);
    }

    public Vector3 Position
    {
        get => ToWorldMatrix.Translation;
        set => LocalPosition = Parent == null ? value : Parent.ToLocal(value);
    }

    public Quaternion Rotation
    {
        get
        {
            if (_moved || _turned)
                FindRotation();
            return _worldRotation;
        }
        set => LocalRotation = Parent == null ? value : Quaternion.Normalize(Quaternion.Inverse(Parent.Rotation) * value);
    }

    public Vector3 Angles
    {
        get => Turns.ToAngles(Rotation);
        set => Rotation = Turns.FromAngles(value);
    }

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    public Vector3 Forward
    {
        get => Vector3.Transform(Vector3.UnitZ, Rotation);
        set => Rotation = Turns.Look(value);
    }

    public Vector3 WorldScale
    {
        get
        {
            Refresh();
            return new(
                Vector3.Dot(new(_world.M11, _world.M12, _world.M13), Right),
                Vector3.Dot(new(_world.M21, _world.M22, _world.M23), Up),
                Vector3.Dot(new(_world.M31, _world.M32, _world.M33), Forward));
        }
    }

    public Matrix4x4 ToWorldMatrix
    {
        get
        {
            if (_moved)
                Refresh();
            return _world;
        }
    }

    public Vector3 ToWorld(Vector3 localPoint) => Vector3.Transform(localPoint, ToWorldMatrix);

    /// <summary>A thing squeezed flat has no way back; its own place is the answer.</summary>
    public Vector3 ToLocal(Vector3 worldPoint) =>
        Matrix4x4.Invert(ToWorldMatrix, out var back) ? Vector3.Transform(worldPoint, back) : Vector3.Zero;

    public void LookAt(Vector3 worldPoint) => Forward = worldPoint - Position;

    public void Turn(Vector3 axis, float degrees, bool world = false)
    {
        if (axis == Vector3.Zero)
            return;
        var turn = Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), float.DegreesToRadians(degrees));
        if (world)
            Rotation = Quaternion.Normalize(turn * Rotation);
        else
            LocalRotation = Quaternion.Normalize(_rotation * turn);
    }

    /// <summary>What hangs below a moved one is marked already, or was never read.</summary>
    void MarkMoved()
    {
        var one = this;
        while (!one._moved)
        {
            one._moved = true;
            one.Version++;
            var children = CollectionsMarshal.AsSpan(one._children);
            if (children.IsEmpty)
                return;
            foreach (var child in children[1..])
                child.MarkMoved();
            one = children[0];   // bones hang in long rows
        }
    }

    void Refresh()
    {
        if (!_moved)
            return;
        (_moved, _turned) = (false, true);
        var own = Matrix4x4.CreateFromQuaternion(_rotation);
        if (_scale != Vector3.One)
            own = Matrix4x4.CreateScale(_scale) * own;
        own.Translation = _position;
        if (Parent == null)
        {
            _world = own;
            return;
        }
        if (Parent._moved)
            Parent.Refresh();
        _world = own * Parent._world;
    }

    /// <summary>Few are asked for theirs; bones only for their matrix.</summary>
    void FindRotation()
    {
        Refresh();
        _turned = false;
        _worldRotation = Parent == null ? _rotation : Parent.Rotation * _rotation;
    }
}
