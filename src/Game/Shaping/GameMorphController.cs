using SnowTown.Characters.Looks;
using SnowTown.Characters.Roles;
using SnowTown.Presentation;

namespace SnowTown.Shaping;

/// <summary>Sets single shapes of her meshes, to try them: nothing is recorded or saved. No scene uses it.</summary>
public sealed class GameMorphController : GameView
{
    const int ShapesOfFeature = 6;

    [Inject] public LumoRoleControl roleControl { get; set; } = null!;

    public ShapingCategory curShapingCategory { get; set; } = ShapingCategory.Face;

    public void SetMorphValue(ShapingCategory category, int i)
    {
        (int Start, LumoRoleRendererID Mesh)[] runs = category switch
        {
            ShapingCategory.Eye => [(18, LumoRoleRendererID.Head), (0, LumoRoleRendererID.EyeBall), (0, LumoRoleRendererID.Eyelash)],
            ShapingCategory.Face => [(6, LumoRoleRendererID.Head)],
            ShapingCategory.Mouth => [(0, LumoRoleRendererID.Head)],
            ShapingCategory.Nose => [(12, LumoRoleRendererID.Head)],
            _ => [],
        };
        foreach (var (start, mesh) in runs)
            SetSignalMorphValue(i, start, mesh);
    }

    /// <summary>One of six, counted from the start of their run.</summary>
    public void SetSignalMorphValue(int i, int start, LumoRoleRendererID rendererId)
    {
        if (roleControl.CurRole?.Body.GetRenderer(rendererId) is not { } renderer)
            return;
        for (var shape = 0; shape < ShapesOfFeature; shape++)
            renderer.SetShape(start + shape, shape == i ? 100 : 0);
    }
}
