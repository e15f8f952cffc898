using SnowTown.Kit;

namespace SnowTown.Characters.Equipment;

/// <summary>Two skis or two poles: one template whose halves hang on two bones.</summary>
sealed class EquipmentPair(string path, string tag, string leftHalf, string rightHalf)
{
    SceneObject? _whole, _left, _right;

    /// <summary>The pair's own object, then its halves; empty without a pair.</summary>
    public SceneObject[] Parts => _whole.Exists() && _left.Exists() && _right.Exists() ? [_whole, _left, _right] : [];
    public SceneObject? Whole => _whole.OrNone();

    /// <summary>Of the template.</summary>
    public string NameOf(int index) => $"{path[(path.IndexOf('/') + 1)..]}{index:D3}";

    /// <summary>False when there is no such pair.</summary>
    public bool Load(SceneObject role, int index, string leftBone, string rightBone)
    {
        Remove();
        _whole = LumoLoad.Instantiate($"{path}{index:D3}", role.Transform);
        if (_whole == null)
            return false;
        _whole.Tag = tag;
        _left = Hang(role, leftHalf, leftBone);
        _right = Hang(role, rightHalf, rightBone);
        return true;
    }

    public void Remove()
    {
        _whole.OrNone()?.Destroy();
        _left.OrNone()?.Destroy();
        _right.OrNone()?.Destroy();
        _whole = _left = _right = null;
    }

    SceneObject? Hang(SceneObject role, string half, string bone)
    {
        var part = _whole!.Transform.Find(half)?.Object;
        LumoLoad.SetParent(part, role.Transform.Find(bone));
        return part;
    }
}
