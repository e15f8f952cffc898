/*
 * Builds the snowmobile and plays its motions. Build puts the model below a child named Sled, and
 * the graph from SnowmobileMoves moves that child, not the root. CreateSnowmobile makes one below
 * a parent, bends it and starts the standby; after that the Play methods and DoJump only name a
 * clip, and the graph leads back to standby. The belt runs apart from this, in OnFrame.
 */
using SnowTown.Kit;

namespace SnowTown.FreeSki.Course;

/// <summary>The snowmobile below her: it leans, ducks and jumps with her, and its belt runs.</summary>
public sealed class SnowmobileControl : SceneComponent
{
    const float BeltSpeed = 10;

    StateMachine anim = null!;
    SceneObject target = null!;
    Material UVAnimTarget = null!;
    float offsetX;

    [Template("Snowmobile")]
    static void Build(SceneObject root)
    {
        var model = CourseModels.Add(root.Child(SnowmobileMoves.Sled), "Snowmobile");
        root.Add<StateMachine>(machine => machine.Graph = SnowmobileMoves.Graph());
        // OnWake reads the renderer of target, so target has to be set here; the model must have a
        // child of that name with a renderer.
        root.Add<SnowmobileControl>(control => control.target = model.Transform.Find("target")!.Object);
    }

    public static SnowmobileControl CreateSnowmobile(SceneObject parent)
    {
        var snowmobile = LumoLoad.InstantiateOrCreate<SnowmobileControl>("Snowmobile", parent.Transform);
        EnvironmnetControl.Instance?.Bend(snowmobile.Object);
        snowmobile.PlayStandby();
        return snowmobile;
    }

    protected override void OnWake()
    {
        anim = Object.Get<StateMachine>()!;
        UVAnimTarget = target.Get<Renderer>()!.Own();
    }

    protected override void OnFrame()
    {
        // The remainder keeps the sign, so the offset stays between -1 and 0 and does not grow on
        // a long ride: -1.05 becomes -0.05, the same place in a repeating pattern.
        offsetX = (offsetX - Clock.Delta * BeltSpeed) % 1;
        UVAnimTarget.Set("_MainTex_Offset", new Vector4(offsetX, 0, 0, 0));
    }

    /// <summary>-1: to the left, 1: to the right.</summary>
    public void PlayChangeDir(int dir)
    {
        // Other values, 0 among them, leave the present motion running.
        if (dir is 1 or -1)
            anim.Play(dir > 0 ? "free_car_R" : "free_car_L");
    }

    public void PlaySide() => anim.Play("free_car_down");
    public void PlayEnd() => anim.Play("free_car_end");
    public void DoJump() => anim.Play("free_car_jump");
    public void PlayStandby() => anim.Play("free_car_standby");
}

/// <summary>As long as the girl's own motions of the same names.</summary>
static class SnowmobileMoves
{
    /// <summary>
    /// Names both the child that Build makes and the target of the tracks; the two must agree or
    /// nothing moves.
    /// </summary>
    public const string Sled = "Sled";
    const string Standby = "free_car_standby";

    // Degrees and metres.
    const float Lean = 10, Turn = 5, Rattle = 0.012f;

    public static StateGraph Graph()
    {
        var graph = new StateGraph();
        // The curve begins and ends at 0, so the loop closes without a jerk.
        Add(new AnimationClip(Standby, 0.4f) { Wrap = Wrap.Loop }
            .Track(Sled, Property.PositionY, Curve.Lines(0.4f, 0, Rattle, 0, Rattle / 2, 0)));
        Add(Steer("free_car_L", 1));
        Add(Steer("free_car_R", -1));
        Add(new AnimationClip("free_car_down", 0.9f).Track(Sled, Property.PositionY, Smooth(0.9f, 0, -0.05f, -0.04f, 0)));
        Add(new AnimationClip("free_car_jump", 1.1f).Track(Sled, Property.AngleX, Smooth(1.1f, 0, -16, -8, 10, -3, 0)));
        // Has no track: it moves nothing and only fills 1.25 seconds before standby.
        Add(new AnimationClip("free_car_end", 1.25f));
        return graph;

        void Add(AnimationClip clip)
        {
            graph.Clips[clip.ClipName] = clip;
            // Standby has no successor because it loops; the others fall back to it.
            graph.State($"Base Layer.{clip.ClipName}", clip.ClipName, next: clip.ClipName == Standby ? null : Standby);
        }
    }

    /// <summary>
    /// With side 1 the lean runs 0, 10, 6, -3, 0 degrees: over, half back, a little too far, level.
    /// Side -1 mirrors it.
    /// </summary>
    static AnimationClip Steer(string name, float side) => new AnimationClip(name, 0.66f)
        .Track(Sled, Property.AngleZ, Smooth(0.66f, 0, Lean * side, Lean * 0.6f * side, -3 * side, 0))
        .Track(Sled, Property.AngleY, Smooth(0.66f, 0, -Turn * side, 0, 0, 0));

    /// <summary>
    /// Spreads the values evenly: five over 0.66 seconds stand 0.165 apart. It takes at least two,
    /// as the count less one is the divisor.
    /// </summary>
    static Curve Smooth(float seconds, params float[] values)
    {
        var keys = new Curve.Key[values.Length];
        for (var i = 0; i < keys.Length; i++)
            keys[i] = new(seconds * i / (keys.Length - 1), values[i]);
        return new Curve(keys);
    }
}
