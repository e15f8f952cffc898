using SnowTown.Characters.Motion;
using SnowTown.Characters.Roles;
using SnowTown.Kit;
using SnowTown.Kit.Effects;

namespace SnowTown.Restaurant.Eating;

/// <summary>Fork or spoon. Its clips tell when she takes it and when she lays it back; meanwhile it is in her hand.</summary>
sealed class Tableware : SceneComponent
{
    const string Takes = "takes", Lays = "lays";

    SceneObject _lying = null!;
    string _held = "";

    /// <summary>Lets a thing of the room be taken, in clips of these names.</summary>
    public static (ClipPlayer Player, SceneObject Shadow) Lay(SceneObject room, string thing, params string[] clips)
    {
        var lying = room.Transform.Find(thing)!;
        var holder = room.Child($"tableware_{thing}");
        (holder.Transform.LocalPosition, holder.Transform.LocalRotation) = (lying.LocalPosition, lying.LocalRotation);
        lying.SetParent(holder.Transform, Keep.World);
        var player = holder.Add<ClipPlayer>();
        foreach (var meal in Meal.Everything.Where(meal => clips.Contains(meal.UtensilClip)))
            player.Clips[meal.UtensilClip] = new AnimationClip(meal.UtensilClip, meal.Lifted.To + 0.1f).At(meal.Lifted.From, Takes).At(meal.Lifted.To, Lays);
        holder.Add<Tableware>(ware =>
        {
            (ware._lying, ware._held) = (lying.Object, $"Props/{thing}");
            player.Event += ware.Hear;
        });
        return (player, holder.CastContactShadow(0.03f, 0.14f, 0.3f));
    }

    void Hear(string call)
    {
        var girl = LumoRoot.GetInstance<LumoRoleControl>()!.CurRole!;
        _lying.ActiveSelf = call == Lays;
        if (call == Takes)
            girl.Hold(Grip.Spoon, Resources.Get<ObjectTemplate>(_held)!.Create());
        else
            girl.LetGo()?.Destroy();
    }
}
