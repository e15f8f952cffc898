using SnowTown.Characters.Motion;
using SnowTown.Characters.Roles;
using SnowTown.Kernel.Contexts;
using SnowTown.Kit.Effects;

namespace SnowTown.Restaurant.Eating;

/// <summary>Fork or spoon. Its clips tell when she takes it and when she lays it back; meanwhile it is in her hand.</summary>
sealed class Tableware : SceneComponent
{
    /// <summary>Where food lies on what she holds.</summary>
    public const string Tip = "Tip";

    const string Takes = "takes", Lays = "lays";
    const float TipAt = 0.066f;

    /// <summary>It lies with its end ahead and its hollow up; held, the end is up and the hollow ahead.</summary>
    static readonly Quaternion Upright = Quaternion.CreateFromAxisAngle(Vector3.Normalize(new(0, 1, 1)), MathF.PI);

    Transform _lying = null!;

    /// <summary>Lets a thing of the room be taken, in clips of these names.</summary>
    public static (ClipPlayer Player, SceneObject Shadow) Lay(SceneObject room, string thing, params string[] clips)
    {
        var lying = room.Transform.Find(thing)!;
        var holder = room.Child($"tableware_{thing}");
        (holder.Transform.LocalPosition, holder.Transform.LocalRotation) = (lying.LocalPosition, lying.LocalRotation);
        lying.SetParent(holder.Transform, Keep.World);
        var player = holder.Add<ClipPlayer>();
        foreach (var meal in Meal.Everything.Where(meal => clips.Contains(meal.UtensilClip)))
            player.Clips[meal.UtensilClip] = new AnimationClip(meal.UtensilClip, meal.Lifted.To + 0.1f)
                .At(meal.Lifted.From, Takes).At(meal.Lifted.To, Lays);
        var ware = holder.Add<Tableware>(ware => ware._lying = lying);
        player.Event += ware.Hear;
        return (player, holder.CastContactShadow(0.03f, 0.14f, 0.3f));
    }

    void Hear(string call)
    {
        var girl = LumoRoot.GetInstance<LumoRoleControl>()!.CurRole!;
        _lying.Object.ActiveSelf = call == Lays;
        if (call == Takes)
            girl.Hold(Grip.Spoon, Copy());
        else
            girl.LetGo()?.Destroy();
    }

    SceneObject Copy()
    {
        var (held, seen) = (new SceneObject("Cutlery"), _lying.Object.Get<MeshRenderer>()!);
        var shape = held.Child("Shape");
        (shape.Transform.LocalRotation, shape.Transform.LocalScale) = (Upright, _lying.LocalScale);
        shape.Add<MeshRenderer>(copy =>
        {
            copy.Mesh = seen.Mesh;
            copy.Materials.Add(seen.Materials[0]);
        });
        held.Child(Tip).Transform.LocalPosition = new(0, TipAt * _lying.LocalScale.Y, 0.006f);
        return held;
    }
}
