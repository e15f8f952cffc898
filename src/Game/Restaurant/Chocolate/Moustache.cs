/*
 * Hangs a foam model on the current role's head when the dish's clip calls Comes, and removes it
 * at Goes. The ClipPlayer it listens to must be on its own object when it starts.
 */
using SnowTown.Characters.Roles;
using SnowTown.Kernel.Contexts;

namespace SnowTown.Restaurant.Chocolate;

/// <summary>Cream on her upper lip, until she notices.</summary>
sealed class Moustache : SceneComponent
{
    public const string Comes = "moustache", Goes = "licked";

    static readonly Vector3 Lip = new(0, 0.072f, 0.131f);   // from the head's bone

    SceneObject? _foam;

    protected override void OnStart() => Object.Get<ClipPlayer>()!.Event += Hear;

    void Hear(string call)
    {
        if (call == Goes)
            _foam.OrNone()?.Destroy();
        if (call != Comes)
            return;
        var head = LumoRoot.GetInstance<LumoRoleControl>()!.CurRole!.Transform.Find("Bip001 Head")!;
        _foam = ChocolateTemplates.Model(head.Object, "Food/Moustache");
        _foam.Transform.LocalPosition = Lip;
    }

    /// <summary>
    /// The foam hangs on her head, not below this object, so it has to be removed here if the dish
    /// goes first.
    /// </summary>
    protected override void OnDestroyed() => _foam.OrNone()?.Destroy();
}
