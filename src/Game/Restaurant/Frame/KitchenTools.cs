using SnowTown.Look;

namespace SnowTown.Restaurant.Frame;

/// <summary>Tools that several dishes are made with.</summary>
static class KitchenTools
{
    /// <summary>A grater with a block of cheese that slides on it; crumbs fall from it while it is rubbed.</summary>
    public static (SceneObject Grater, SceneObject Block) AddGrater(SceneObject parent, string name)
    {
        var root = parent.Child(name);
        Put(root, "Food/Grater");
        var block = root.Child("cheese_model");
        Put(block, "Food/CheeseBlock").Transform.LocalPosition = new(0, 2, 0);
        block.Child("Particle_cheese").Add<Particles>(crumbs => (crumbs.Loop, crumbs.Settings) = (true, Crumbs));
        return (root, block);
    }

    static ParticleSettings Crumbs => new()
    {
        Rate = 60, Life = new(0.4f, 0.7f), Speed = new(2, 10), Size = new(1.6f, 3.4f), Shape = Emitter.Box,
        Extent = new(12, 1, 8), Gravity = new(0, -260, 0),
        From = Palette.Yellow.Tint(0.35f).ToColor(), To = Palette.Yellow.Tint(0.35f).ToColor(), World = true,
    };

    /// <summary>Grated cheese. Its parts grow one after the other; before the clip there are none.</summary>
    public static ClipPlayer AddHeap(SceneObject parent, string model, string clip, float seconds)
    {
        var heap = Put(parent, model);
        var growing = new AnimationClip(clip, seconds);
        var each = seconds / heap.Transform.Children.Count;
        foreach (var (i, part) in heap.Transform.Children.Index())
        {
            part.LocalScale = Vector3.Zero;
            foreach (var side in new[] { Property.ScaleX, Property.ScaleY, Property.ScaleZ })
                growing.Track(part.Object.Name, side, new Curve(new Curve.Key(each * i, 0), new Curve.Key(each * (i + 1), 1)));
        }
        return heap.Add<ClipPlayer>(player => player.Clips[clip] = growing);
    }

    /// <summary>Its handle comes towards who looks along +z; turned round for who looks the other way.</summary>
    public static SceneObject AddKnife(SceneObject parent, string name, float yaw)
    {
        var knife = parent.Child(name);
        var shape = Put(knife, "Food/BananaBoard");
        shape.Transform.LocalAngles = new(0, yaw, 0);
        foreach (var part in shape.Transform.Children)
            part.Object.ActiveSelf = part.Object.Name is "Blade" or "Handle";
        return knife;
    }

    public static SceneObject Put(SceneObject parent, string model) =>
        Resources.Get<ObjectTemplate>(model)!.Create(parent.Transform);
}
