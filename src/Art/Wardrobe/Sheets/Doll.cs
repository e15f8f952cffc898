using SnowTown.Art.Figures.Faces;
using SnowTown.Art.Figures.Tailoring;

namespace SnowTown.Art.Wardrobe.Sheets;

/// <summary>A dressed girl from the finished content, alive and ready to be photographed.</summary>
sealed class Doll
{
    /// <summary>What a portrait shows of a body.</summary>
    public static readonly string[] BustOf = ["head", "body_neck"];

    readonly Girl _girl;
    readonly SceneObject _body;
    readonly StateMachine _machine;

    /// <param name="clothes">Models such as top_002.</param>
    public Doll(SceneObject parent, Girl girl, params IReadOnlyList<string> clothes) : this(parent, girl, isBust: false, clothes)
    {
    }

    public Doll(SceneObject parent, Girl girl, bool isBust, IReadOnlyList<string> clothes)
    {
        _girl = girl;
        _body = Resources.Get<ObjectTemplate>(Shelf.PathOf("player", "player"))!.Create(parent.Transform);
        _body.Add<LivingFigure>();
        var covered = Garment.All.Where(g => clothes.Contains(g.Model)).SelectMany(g => g.Covers.Split(", ")).ToHashSet();
        foreach (var nature in Nature.All.Where(n => !n.Covers.Split(", ").Any(covered.Contains) && n.Id != "foot" && (!isBust || BustOf.Contains(n.Id))))
            foreach (var (renderer, _) in nature.Renderers)
                Wear(renderer, $"{Shelf.PathOf(Shelf.CategoryOf(nature.Id), nature.Id)}/{renderer}");
        var hasHat = covered.Contains("Head_Hat");
        foreach (var model in clothes)
            Wear(model, model.StartsWith("hair") && hasHat ? Shelf.PathOf("hair_hat", model + "_t") : Shelf.PathOf(Shelf.CategoryOf(model), model));
        _machine = _body.Add<StateMachine>();
    }

    /// <summary>The face that she has while she shows nothing else, for pictures without a clip.</summary>
    public void Smile()
    {
        foreach (var renderer in _body.GetAll<SkinnedRenderer>(Search.Below))
            for (var i = 0; i < renderer.Mesh!.Shapes.Length; i++)
                renderer.SetShape(i, renderer.Mesh.Shapes[i].Name switch { "Smile" => 85, "Tender" => 30, _ => renderer.GetShape(i) });
    }

    /// <summary>What she shows without a clip.</summary>
    public Expression Mood
    {
        set
        {
            foreach (var renderer in _body.GetAll<SkinnedRenderer>(Search.Below))
                for (var i = 0; i < renderer.Mesh!.Shapes.Length; i++)
                    if (renderer.Mesh.Shapes[i].Name == $"{value}")
                        renderer.SetShape(i, 100);
        }
    }

    public void Play(string clip)
    {
        var graph = new StateGraph();
        graph.Clips[clip] = Resources.Get<AnimationClip>("clip/" + clip) ?? throw new InvalidOperationException($"No clip '{clip}'");
        graph.State(clip, clip);
        _machine.Graph = graph;
        _machine.Play(clip);
    }

    /// <summary>Skis on both feet and a pole in each hand.</summary>
    /// <param name="pair">As the shop counts them.</param>
    public void TakeSkis(int pair = 1)
    {
        foreach (var side in new[] { "L", "R" })
        {
            Hold($"Bip001 {side} Foot", $"skis/skis_{pair:D3}", $"bone_{side.ToLowerInvariant()}_board");
            Hold($"Bip001 {side} Hand", $"skipoles/ski_poles_{pair:D3}", $"bone_{side.ToLowerInvariant()}_poles");
        }
    }

    void Hold(string bone, string pair, string half) =>
        Resources.Get<ObjectTemplate>(pair)!.Create(_body.Transform).Transform.Find(half)!.SetParent(_body.Transform.Find(bone));

    void Wear(string name, string path) => _body.Child(name).Add<SkinnedRenderer>(renderer =>
    {
        renderer.Mesh = Resources.Get<Mesh>(path) ?? throw new InvalidOperationException($"No mesh '{path}'");
        renderer.Bind(_body.Transform);
        Paint(renderer, name);
        for (var i = 0; i < renderer.Mesh.Shapes.Length; i++)
            if (_girl.Shapes.Contains(renderer.Mesh.Shapes[i].Name))
                renderer.SetShape(i, 100);
        if (name != "head")
            return;
        var face = new Material(Shader.Find("Figure")!);
        face.Set("_MainTex", Resources.Get<Texture>("texture/face/skin"));
        face.Set("_LayerTex1", Resources.Get<Texture>("texture/face/blush" + (_girl.Skin switch { 2 => "_rosy", > 5 => "_deep", _ => "" })));
        face.Set("_LayerTex2", Resources.Get<Texture>("texture/face/clear"));
        renderer.Materials.Add(face);
    });

    void Paint(SkinnedRenderer renderer, string name)
    {
        var skin = _girl.SkinColor;
        foreach (ref var look in renderer.Looks.AsSpan())
            look = name switch
            {
                "eyeball" => look with { Color = skin, Second = _girl.EyeColor },
                "eyeline" => look with { Color = new(skin.R * 0.70f, skin.G * 0.50f, skin.B * 0.47f) },
                "eyebrow" => look with { Color = Fabrics.Hex(_girl.BrowColor) },
                "head" => look with { Color = skin, Second = skin, Thread = HairColor },
                _ => look.Surface == Surface.Skin ? look with { Color = skin, Second = skin } : look,
            };
    }

    Color HairColor => Fabrics.Hex(Hairdos.All.First(h => _girl.Outfit.Contains(h.Model)).Roots);
}
