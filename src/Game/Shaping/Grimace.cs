using SnowTown.Characters.Roles;

namespace SnowTown.Shaping;

/// <summary>What her face shows for a moment, whatever clip she plays. Her face is set anew for the next picture.</summary>
public sealed class Grimace(LumoRoleBody body)
{
    const float Smile = 85, Friendly = 30;   // as she looks when nothing happens

    static readonly LumoRoleRendererID[] Moving =
        [LumoRoleRendererID.Head, LumoRoleRendererID.Eyelash, LumoRoleRendererID.EyeLine, LumoRoleRendererID.EyeBrow,
            LumoRoleRendererID.Mouth];

    static readonly string[] Expressions =
        ["Blink", "Smile", "Laugh", "Surprised", "Sad", "Ouch", "Wink", "Kiss", "Sleepy", "Effort", "Chew", "Tender"];

    readonly List<(SkinnedRenderer Renderer, int Shape, float Weight)> _before = [];

    /// <summary>At least so much of it, up to 100.</summary>
    public void Show(string expression, float weight)
    {
        foreach (var (renderer, shape) in Find(expression))
            renderer.SetShape(shape, MathF.Max(renderer.GetShape(shape), weight));
    }

    public void Hide(string expression)
    {
        foreach (var (renderer, shape) in Find(expression))
            renderer.SetShape(shape, 0);
    }

    /// <summary>For a photograph. <see cref="GoOn"/> ends it.</summary>
    public void HoldStill()
    {
        foreach (var expression in Expressions)
            foreach (var (renderer, shape) in Find(expression))
            {
                _before.Add((renderer, shape, renderer.GetShape(shape)));
                renderer.SetShape(shape, expression switch { "Smile" => Smile, "Tender" => Friendly, _ => 0 });
            }
    }

    public void GoOn()
    {
        foreach (var (renderer, shape, weight) in _before)
            renderer.SetShape(shape, weight);
        _before.Clear();
    }

    IEnumerable<(SkinnedRenderer, int)> Find(string expression)
    {
        foreach (var id in Moving)
            if (body.GetRenderer(id) is { Mesh: { } mesh } renderer
                && Array.FindIndex(mesh.Shapes, shape => shape.Name == expression) is >= 0 and var shape)
                yield return (renderer, shape);
    }
}
