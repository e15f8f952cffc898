/*
 * Builds the visible runner from a bare player model plus separately loaded body parts and
 * clothes, and plays her motions with their sounds. Create makes the object and adds the
 * component; OnWake then loads and scales the body, dresses it and gives it the state machine.
 * Play and IsIn work on that machine, so they need OnWake to have run.
 */
using SnowTown.Characters;
using SnowTown.Kit.Sounds;

namespace SnowTown.FreeSki;

/// <summary>What is seen of the runner: larger than the room she takes, since the whole course is built for grown-ups.</summary>
public sealed class RunnerFigure : SceneComponent
{
    const float Size = 1.55f;

    static readonly string[] Worn =
    [
        "head/common/models/head", "body/common/models/body_neck", "body/common/models/hand", "body/common/models/arm", "body/common/models/leg",
        "hair/common/models/hair_002", "top/common/models/top_002", "bottom/common/models/bottom_004", "shoes/common/models/shoes_003",
        "hat/common/models/hat_002",
    ];

    StateMachine _moves = null!;

    public SceneObject Body { get; private set; } = null!;
    public Transform Spine { get; private set; } = null!;

    public static RunnerFigure Create(Transform? parent)
    {
        var role = new SceneObject("Lumo", parent);
        return role.Add<RunnerFigure>();
    }

    public void Play(QWAnimationData? motion)
    {
        // Null leaves the present motion running and makes no sound.
        if (motion == null)
            return;
        _moves.Play(motion.AnimName);
        if (motion.Audio != "")
            LumoAudio.PlayOnTarget(Object, motion.Audio);
    }

    public bool IsIn(string state) => _moves.IsIn(state);
    /// <summary>
    /// A motion without a clip has length 0.
    /// </summary>
    public float LengthOf(QWAnimationData motion) => Resources.Get<AnimationClip>($"clip/{motion.AnimName}")?.Seconds ?? 0;

    protected override void OnWake()
    {
        Body = Resources.Get<ObjectTemplate>("role/player/common/models/player")!.Create(Transform);
        // Only the body is scaled; the role object above it keeps its own scale. The worn parts
        // are created below the body.
        Body.Transform.LocalScale = new(Size);
        foreach (var path in Worn)
            Dress(path);
        Spine = Body.Transform.Find("Bip001 Spine")!;
        Body.Add<LivingFigure>();
        _moves = Body.Add<StateMachine>(machine => machine.Graph = SkiMoves.Graph());
    }

    void Dress(string path)
    {
        // A part that can't be loaded is passed over: she merely lacks it, while the player model
        // itself must exist.
        var part = Resources.Get<ObjectTemplate>("role/" + path)?.Create(Body.Transform);
        foreach (var renderer in part?.GetAll<SkinnedRenderer>(Search.Below) ?? [])
        {
            // Each part is bound to the one body, whose state machine is the only one added here.
            renderer.Bind(Body.Transform);
            if (renderer.Object.Name == "head")
                PaintFace(renderer);
        }
    }

    static void PaintFace(SkinnedRenderer head)
    {
        var face = new Material(Shader.Find("Figure")!);
        face.Set("_MainTex", Resources.Get<Texture>("texture/face/skin"));
        face.Set("_LayerTex1", Resources.Get<Texture>("texture/face/blush"));
        face.Set("_LayerTex2", Resources.Get<Texture>("texture/face/clear"));
        // The painted face replaces whatever materials the head brought along.
        head.Materials.Clear();
        head.Materials.Add(face);
    }
}
