/*
 * Defines the templates of what she has to slide under, jump over or dodge, along with the falling
 * tree, the snow plough and the ramp. Plain obstacles share one Build, which looks up model, tag
 * and box in Kinds by the root's name. The tree and the plough also get a trigger control that
 * sets them moving, while the ramp is solid and made of tilted boxes. All of them take their looks
 * from CourseModels.
 */
namespace SnowTown.FreeSki.Course;

/// <summary>What stands in a lane: its looks, and the box that hurts. The box is smaller than what is seen.</summary>
static class Obstacles
{
    const string Small = "obstruct", Big = "Bigobstruct";

    /// <summary>
    /// Height is that of the box's centre, not its top: a Bar 1 metre high at 1.55 spans 1.05 to
    /// 2.05, and a Hurdle at half its size stands on the ground.
    /// </summary>
    readonly record struct Kind(string Model, string Tag, Vector3 Size, float Height);

    // Under bars there is a metre of room, so nobody who ducks is caught.
    static readonly Kind
        Bar = new("", Small, new(2.3f, 1, 0.3f), 1.55f),
        Hurdle = new("", Small, new(2.2f, 0.7f, 0.6f), 0.35f);

    /// <summary>
    /// Keys are template names without their folder. A new obstacle needs both an entry here and a
    /// Template attribute on Build, or the lookup throws.
    /// </summary>
    static readonly Dictionary<string, Kind> Kinds = new()
    {
        ["Obstacle_001"] = Bar with { Model = "Slide1" },
        ["LogGate"] = Bar with { Model = "Slide2" },
        ["WashingLine"] = Bar with { Model = "Slide3" },
        ["Obstacle_002"] = Hurdle with { Model = "Jump1" },
        ["Fence"] = Hurdle with { Model = "Jump2" },
        ["Sledge"] = Hurdle with { Model = "Jump3" },
        ["Obstacle_003"] = new("Dodge1", Big, new(1.9f, 1.4f, 1.3f), 0.7f),
        ["Snowman"] = new("Dodge2", Big, new(1.6f, 2.4f, 1.2f), 1.2f),
        ["Pine"] = new("Dodge3", Big, new(1.5f, 3, 1.2f), 1.5f),
        ["Presents"] = new("Dodge4", Big, new(1.9f, 1.8f, 1.1f), 0.9f),
    };

    [Template("Obstacles/Obstacle_001"), Template("Obstacles/LogGate"), Template("Obstacles/WashingLine")]
    [Template("Obstacles/Obstacle_002"), Template("Obstacles/Fence"), Template("Obstacles/Sledge")]
    [Template("Obstacles/Obstacle_003"), Template("Obstacles/Snowman")]
    [Template("Obstacles/Pine"), Template("Obstacles/Presents")]
    static void Build(SceneObject root)
    {
        var kind = Kinds[root.Name];
        CourseModels.Add(root, kind.Model);
        root.Tag = kind.Tag;
        root.Add<BoxCollider>(box => (box.IsTrigger, box.Size, box.Center) = (true, kind.Size, new(0, kind.Height, 0)));
    }

    /// <summary>It stands beside the track, its trunk along x; the box lies across the outer lane once it has fallen.</summary>
    [Template("Obstacles/FallingTree")]
    static void FallingTree(SceneObject root)
    {
        // The model is laid along x so that angle 0 of the root means fallen. TreeTrigerAnim turns
        // the root itself, and the box goes with it.
        CourseModels.Add(root, "FallingTree").Transform.LocalAngles = new(0, 0, -90);
        root.Tag = Big;
        // Once fallen, the box covers x 0.8 to 5.6 from the root, leaving the foot of the trunk
        // free.
        root.Add<BoxCollider>(box => (box.IsTrigger, box.Size, box.Center) = (true, new(4.8f, 1.6f, 2), new(3.2f, 0, 0)));
        root.Add<TreeTrigerAnim>(tree => (tree.triggerDistance, tree.Snow) = (32, AddSnow(root)));
    }

    /// <summary>What a falling crown throws up.</summary>
    static Particles AddSnow(SceneObject tree)
    {
        var snow = tree.Child("Snow").Add<Particles>();
        // Placed 4 metres along the trunk, the snow turns with the tree and comes down where the
        // crown does.
        snow.Transform.LocalPosition = new(4, -0.8f, 0);
        snow.Materials.Add(Resources.Get<Material>("Materials/Run/Puffs")!);
        // No steady rate, only one burst of 40, and Most has to allow for all of them.
        snow.Settings = new()
        {
            Rate = 0, Burst = 40, Seconds = 0.05f, Life = new(0.6f, 1.3f), Speed = new(1.5f, 5), Size = new(0.4f, 1),
            Growth = 2.2f, Drag = 1.5f, Gravity = new(0, -5, 0), Shape = Emitter.Ball, Extent = new(1.8f, 0.4f, 1),
            World = true, From = Color.White.WithAlpha(0.9f), To = Color.White.WithAlpha(0), Most = 40,
        };
        return snow;
    }

    [Template("moveSnowClearer")]
    static void SnowPlough(SceneObject root)
    {
        // The plough moves along the y axis of its holder, which lies along the course.
        var holder = root.Child("Holder");
        holder.Transform.LocalAngles = new(-90, 0, 0);
        var plough = holder.Child("target");
        // Undoes the holder's turn, so the plough stands level while its position still counts
        // along the holder's axes.
        plough.Transform.LocalAngles = new(90, 0, 0);
        // Tag and box sit on the moving plough, not on the root, so what hurts moves along with
        // what is seen.
        plough.Tag = Big;
        CourseModels.Add(plough, "SnowPlough").Transform.LocalAngles = new(0, 180, 0);
        plough.Add<BoxCollider>(box => (box.IsTrigger, box.Size, box.Center) = (true, new(1.9f, 2, 3.6f), new(0, 1, 0)));
        // The control stays on the root, which does not move, so the distance to the runner is
        // measured from where the plough first stood.
        root.Add<SnowClearMoveControl>(control => (control.target, control.Snow) = (plough, AddSnowJet(plough)));
    }

    /// <summary>A plough throws its snow to the side, in a high bow.</summary>
    static Particles AddSnowJet(SceneObject plough)
    {
        // As a child of the plough, the jet travels with it.
        var jet = plough.Child("Snow");
        (jet.Transform.LocalPosition, jet.Transform.LocalAngles) = (new(-1.1f, 0.8f, 2), new(-50, -80, 0));
        return jet.Add<Particles>(snow =>
        {
            snow.Materials.Add(Resources.Get<Material>("Materials/Run/Puffs")!);
            snow.Settings = new()
            {
                Rate = 45, Seconds = 3, Life = new(0.7f, 1.2f), Speed = new(5, 8), Size = new(0.3f, 0.7f), Growth = 2,
                Gravity = new(0, -9, 0), Shape = Emitter.Cone, Angle = 12, World = true,
                From = Color.White.WithAlpha(0.9f), To = Color.White.WithAlpha(0), Most = 60,
            };
        });
    }

    /// <summary>Solid, and steeper towards its end: she flies off it.</summary>
    [Template("Obstacles/Ramp")]
    static void Ramp(SceneObject root)
    {
        const int Pieces = 4;
        const float From = -2.6f, Length = 4.2f, Top = 1.05f, Thick = 0.5f;
        CourseModels.Add(root, "Ramp");
        for (var i = 0; i < Pieces; i++)
        {
            // Height grows with the square of the piece number: the ends lie at 0, 0.07, 0.26,
            // 0.59 and 1.05, while z goes on by 1.05 each time. So each piece is steeper than the
            // one before.
            Vector3 End(int piece) => new(0, Top * piece * piece / (Pieces * Pieces), From + Length * piece / Pieces);
            var (from, to) = (End(i), End(i + 1));
            var piece = root.Child("Slope");
            piece.Transform.LocalPosition = (from + to) / 2;
            // Looking from one end to the next tilts the box to the slope between them.
            piece.Transform.Forward = to - from;
            // As long as the slope and sunk by half its thickness, the box has its top exactly on
            // the line between the ends, so the pieces meet without a step.
            piece.Add<BoxCollider>(box =>
                (box.Size, box.Center) = (new(2.3f, Thick, Vector3.Distance(from, to)), new(0, -Thick / 2, 0)));
        }
    }
}

/// <summary>
/// Loads the course's models from the Run folder and places them under a parent.
/// </summary>
static class CourseModels
{
    public static SceneObject Add(SceneObject parent, string name)
    {
        // A missing model stops the build with its name, instead of leaving an obstacle that hurts
        // but cannot be seen.
        var model = Resources.Get<ObjectTemplate>("Run/" + name)
            ?? throw new InvalidOperationException($"No model '{name}' for the course");
        return model.Create(parent.Transform);
    }
}
