using SnowTown.Restaurant.Frame;

namespace SnowTown.Restaurant.Oatmeal;

/// <summary>Berries, nuts and all else for the porridge.</summary>
static class OatmealDecoration
{
    const float Size = 0.5f;   // on a container of twice the size

    [Template("Oatmeal/Oatmeal_deco_001"), Template("Oatmeal/Oatmeal_deco_002"), Template("Oatmeal/Oatmeal_deco_003"),
        Template("Oatmeal/Oatmeal_deco_004")]
    [Template("Oatmeal/Oatmeal_deco_005"), Template("Oatmeal/Oatmeal_deco_006"), Template("Oatmeal/Oatmeal_deco_007"),
        Template("Oatmeal/Oatmeal_deco_008")]
    static void Build(SceneObject root) => Ingredient.Build(root, $"Food/Oatmeal_{root.Name[^3..]}", Size);
}
