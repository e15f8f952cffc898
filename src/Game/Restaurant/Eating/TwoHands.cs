using SnowTown.Characters.Roles;
using SnowTown.Kernel.Contexts;

namespace SnowTown.Restaurant.Eating;

/// <summary>What she holds in both hands is always between them. The dish's clip tells from when to when.</summary>
sealed class TwoHands : SceneComponent
{
    public const string Takes = "takes with both", Lays = "lays from both";

    const float Follows = 0.25f;   // of the way in a step, while she takes it and lays it back

    Transform? _left, _right;
    bool _holds;
    Vector3 _table;

    public Transform Held { get; set; } = null!;

    /// <summary>Where it is held, from the middle between her wrists.</summary>
    public Vector3 Grip { get; set; } = new(0, -0.035f, 0.035f);

    protected override void OnStart()
    {
        var girl = LumoRoot.GetInstance<LumoRoleControl>()!.CurRole!.Transform;
        (_left, _right, _table) = (girl.Find("Bip001 L Hand"), girl.Find("Bip001 R Hand"), Held.LocalPosition);
        Object.Get<ClipPlayer>()!.Event += call => _holds = call == Takes || call != Lays && _holds;
    }

    protected override void OnLateFrame()
    {
        var to = _holds && _left != null && _right != null
            ? (_left.Position + _right.Position) / 2 + Grip
            : Transform.ToWorld(_table);
        Held.Position = Vector3.Lerp(Held.Position, to, Follows);
    }
}
