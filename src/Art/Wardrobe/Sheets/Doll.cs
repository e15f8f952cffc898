/*
 * Builds a figure in the scene from an Appearance and lets it take a mood, a clip or skis. The
 * constructor creates the body from the player template, adds life and then wears each renderer
 * with its mesh, shapes and colours; the state machine stays without a graph until Play gives it
 * one. Meshes, textures and clips are looked up by path in the present engine, so they have to be
 * lent or loaded before a Doll is made.
 */
using SnowTown.Art.Figures.Faces;

namespace SnowTown.Art.Wardrobe.Sheets;

/// <summary>A dressed girl from the finished content, alive and ready to be photographed.</summary>
sealed class Doll
{
    readonly Appearance _girl;
    readonly SceneObject _body;
    readonly StateMachine _machine;

    /// <summary>
    /// The body hangs below the given parent, which is where callers such as FaceSheets search for
    /// its LivingFigure.
    /// </summary>
    public Doll(SceneObject parent, Appearance girl)
    {
        _girl = girl;
        _body = Resources.Get<ObjectTemplate>(Shelf.PathOf("player", "player"))!.Create(parent.Transform);
        _body.Add<LivingFigure>();
        foreach (var (renderer, path) in girl.Worn)
            Wear(renderer, path);
        _machine = _body.Add<StateMachine>();
    }

    /// <summary>The face that she has while she shows nothing else, for pictures without a clip.</summary>
    public void Smile()
    {
        // Other shapes keep their weight, since Wear has already set those that make her face.
        // Resetting them to 0 would give her a different face.
        foreach (var renderer in _body.GetAll<SkinnedRenderer>(Search.Below))
            for (var i = 0; i < renderer.Mesh!.Shapes.Length; i++)
                renderer.SetShape(i, renderer.Mesh.Shapes[i].Name switch
                {
                    "Smile" => 85,
                    "Tender" => 30,
                    _ => renderer.GetShape(i)
                });
    }

    /// <summary>What she shows without a clip.</summary>
    public Expression Mood
    {
        set
        {
            // The shape is found by the name of the enum value. Only that shape is touched, so the
            // shapes of her face stay, and so does a mood that was set before.
            foreach (var renderer in _body.GetAll<SkinnedRenderer>(Search.Below))
                for (var i = 0; i < renderer.Mesh!.Shapes.Length; i++)
                    if (renderer.Mesh.Shapes[i].Name == $"{value}")
                        renderer.SetShape(i, 100);
        }
    }

    public void Play(string clip)
    {
        // The graph holds this one clip as its only state and replaces the graph of an earlier
        // call. A missing clip throws before the machine is touched.
        var graph = new StateGraph();
        graph.Clips[clip] = Resources.Get<AnimationClip>("clip/" + clip)
            ?? throw new InvalidOperationException($"No clip '{clip}'");
        graph.State(clip, clip);
        _machine.Graph = graph;
        _machine.Play(clip);
    }

    /// <summary>Skis on both feet and a pole in each hand.</summary>
    /// <param name="pair">As the shop counts them.</param>
    public void TakeSkis(int pair = 1)
    {
        // For pair 1 and side L, the foot takes bone_l_board from skis/skis_001 and the hand
        // bone_l_poles from skipoles/ski_poles_001, the paths and node names that Shelf.AddGear
        // writes.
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
        // Shapes are matched by name on each worn mesh, not only on the head, so whatever else
        // carries a shape of her face moves along with it.
        for (var i = 0; i < renderer.Mesh.Shapes.Length; i++)
            if (_girl.Shapes.Contains(renderer.Mesh.Shapes[i].Name))
                renderer.SetShape(i, 100);
        if (name != "head")
            return;
        // Only the head gets this extra material, which lays skin, blush and the clear paint over
        // the face. Props.HashesOf counts the same textures, so a texture added here belongs there
        // too.
        var face = new Material(Shader.Find("Figure")!);
        face.Set("_MainTex", Resources.Get<Texture>(Appearance.FaceSkin));
        face.Set("_LayerTex1", Resources.Get<Texture>(_girl.Blush));
        face.Set("_LayerTex2", Resources.Get<Texture>(Appearance.NoPaint));
        renderer.Materials.Add(face);
    });

    void Paint(SkinnedRenderer renderer, string name)
    {
        var skin = _girl.Skin;
        // Looks are changed in place through the ref. Named parts of the face get her own colours;
        // elsewhere only skin is recoloured, so bare skin in a garment's mesh matches her while
        // the cloth keeps its colour.
        foreach (ref var look in renderer.Looks.AsSpan())
            look = name switch
            {
                "eyeball" => look with { Color = skin, Second = _girl.Eyes },
                "eyeline" => look with { Color = new(skin.R * 0.70f, skin.G * 0.50f, skin.B * 0.47f) },
                "eyebrow" => look with { Color = _girl.Brows },
                "head" => look with { Color = skin, Second = skin, Thread = _girl.Hair },
                _ => look.Surface == Surface.Skin ? look with { Color = skin, Second = skin } : look,
            };
    }
}
