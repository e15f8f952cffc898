/*
 * Builds one clothed figure out of templates: a player body first, then the worn parts as its
 * children, each skinned renderer bound to the body's transform. The head gets a face material of
 * its own, and a standby clip starts by itself, so the figure moves without further calls.
 */
namespace SnowTown.Benchmarks;

/// <summary>A dressed girl who moves.</summary>
static class BenchmarkGirl
{
    static readonly string[] Worn =
    [
        "head/common/models/head", "body/common/models/body_neck", "body/common/models/arm", "body/common/models/hand", "body/common/models/leg",
        "hair/common/models/hair_001", "top/common/models/top_010", "shoes/common/models/shoes_002",
    ];

    public static SceneObject Make(Vector3 place, bool inCrowd)
    {
        var girl = Resources.Get<ObjectTemplate>("role/player/common/models/player")!.Create();
        girl.Transform.Position = place;
        foreach (var path in Worn)
        {
            var part = Resources.Get<ObjectTemplate>("role/" + path)!.Create(girl.Transform);
            foreach (var renderer in part.GetAll<SkinnedRenderer>(Search.Below))
            {
                // A crowd mesh stored under the part's path and the renderer's name wins over one
                // stored under the path alone. If neither exists, the renderer keeps the mesh of
                // its template.
                if (inCrowd && (Resources.Get<Mesh>($"crowd/role/{path}/{renderer.Object.Name}") ?? Resources.Get<Mesh>("crowd/role/" + path)) is { } small)
                    renderer.Mesh = small;
                renderer.Bind(girl.Transform);
                // The match is on the exact object name, so other renderers keep their materials.
                if (renderer.Object.Name == "head")
                    Paint(renderer);
            }
        }
        girl.Add<LivingFigure>();
        girl.Add<ClipPlayer>(player => (player.Default, player.PlayOnStart) = (Resources.Get<AnimationClip>("clip/du_standby"), true));
        return girl;
    }

    static void Paint(SkinnedRenderer head)
    {
        var face = new Material(Shader.Find("Figure")!);
        face.Set("_MainTex", Resources.Get<Texture>("texture/face/skin"));
        face.Set("_LayerTex1", Resources.Get<Texture>("texture/face/blush"));
        face.Set("_LayerTex2", Resources.Get<Texture>("texture/face/clear"));
        // Clearing first makes the face the head's sole material.
        head.Materials.Clear();
        head.Materials.Add(face);
    }
}
