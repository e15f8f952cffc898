namespace Kiln;

/// <summary>Place, turn and size below a parent. Left-handed, metres, degrees; +x right, +y up, +z forward.</summary>
public class Transform
{
    public SceneObject Object { get; } = null!;
    public Transform? Parent => throw new NotImplementedException();
    public IReadOnlyList<Transform> Children => throw new NotImplementedException();

    /// <summary>Beyond the end means last; the draw order on the interface.</summary>
    public int SiblingIndex { get; set; }
    public void SetParent(Transform? parent, Keep keep = Keep.Local) => throw new NotImplementedException();

    /// <summary>"a": depth first, itself included; "a/b": that path.</summary>
    public Transform? Find(string nameOrPath, bool inactive = true) => throw new NotImplementedException();

    public Vector3 LocalPosition { get; set; }
    public Vector3 LocalAngles { get; set; }
    public Vector3 LocalScale { get; set; }
    public Quaternion LocalRotation { get; set; }
    public Vector3 Position { get; set; }
    public Vector3 Angles { get; set; }
    public Quaternion Rotation { get; set; }
    public Vector3 Right { get; set; }
    public Vector3 Up { get; set; }
    public Vector3 Forward { get; set; }
    public Vector3 WorldScale => throw new NotImplementedException();
    public Matrix4x4 ToWorldMatrix => throw new NotImplementedException();

    public Vector3 ToWorld(Vector3 localPoint) => throw new NotImplementedException();
    public Vector3 ToLocal(Vector3 worldPoint) => throw new NotImplementedException();
    public void LookAt(Vector3 worldPoint) => throw new NotImplementedException();
    public void Turn(Vector3 axis, float degrees, bool world = false) => throw new NotImplementedException();
}
