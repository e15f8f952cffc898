/*
 * Puts together the girl on the cover from a bare player figure and separate pieces of body and
 * clothing. Stand places the figure at the mark, dresses it, paints the head and adds the parts
 * that move it. Without the player template it returns null, so callers must expect no girl.
 */
namespace SnowTown.Shell.Cover;

/// <summary>She greets whoever arrives.</summary>
static class CoverGirl
{
    const float Size = 1.6f;

    static readonly string[] Worn =
    [
        "head/common/models/head", "body/common/models/body_neck", "body/common/models/hand", "body/common/models/arm", "body/common/models/leg",
        "hair/common/models/hair_002", "top/common/models/top_002", "bottom/common/models/bottom_004", "shoes/common/models/shoes_003",
    ];

    public static SceneObject? Stand(Transform mark)
    {
        if (Resources.Get<ObjectTemplate>("role/player/common/models/player")?.Create() is not { } girl)
            return null;
        (girl.Transform.Position, girl.Transform.Rotation, girl.Transform.LocalScale) = (mark.Position, mark.Rotation, new(Size));
        foreach (var renderer in Worn.SelectMany(path => Dress(girl, path)))
        {
            renderer.Bind(girl.Transform);
            // Only the renderer whose object is named "head" gets the face; the others keep their
            // own materials.
            if (renderer.Object.Name == "head")
                PaintFace(renderer);
        }
        girl.Add<LivingFigure>();
        girl.Add<StateMachine>().Graph = Greeting();
        return girl;
    }

    /// <summary>
    /// A piece whose template isn't found gives an empty list, so she is built without it.
    /// </summary>
    static IReadOnlyList<SkinnedRenderer> Dress(SceneObject girl, string path) =>
        Resources.Get<ObjectTemplate>("role/" + path)?.Create(girl.Transform).GetAll<SkinnedRenderer>(Search.Below) ?? [];

    static void PaintFace(SkinnedRenderer head)
    {
        // A new material is made for each girl and replaces whatever the head came with.
        var face = new Material(Shader.Find("Figure")!);
        face.Set("_MainTex", Resources.Get<Texture>("texture/face/skin"));
        face.Set("_LayerTex1", Resources.Get<Texture>("texture/face/blush"));
        face.Set("_LayerTex2", Resources.Get<Texture>("texture/face/clear"));
        head.Materials.Clear();
        head.Materials.Add(face);
    }

    /// <summary>
    /// Each state names the other as its next, so waving and standing alternate without end.
    /// </summary>
    static StateGraph Greeting()
    {
        var graph = new StateGraph();
        foreach (var clip in new[] { "wave", "du_standby" })
            graph.Clips[clip] = Resources.Get<AnimationClip>($"clip/{clip}")!;
        return graph.State("Base Layer.wave", "wave", next: "du_standby").State("Base Layer.du_standby", "du_standby", next: "wave");
    }
}
