using SnowTown.Characters.Looks;

namespace SnowTown.Characters.Painting;

static class FaceKits
{
    /// <summary>What one layer of her make-up is painted with, by the child or anew from what is saved.</summary>
    public static LumoMakeupPaintKit OpenKit(this ILumoMakeupData makeup, Renderer renderer, LumoMakeupPaintLayer layer)
    {
        var kit = new LumoMakeupPaintKit(renderer.Materials[0], makeup.GetMaterialProperty(layer))
        {
            IsOnSkin = layer == LumoMakeupPaintLayer.Head,
        };
        if (layer == LumoMakeupPaintLayer.EyeLash)
            kit.SetMixMode(QWPaintMode.NonMixOrigin);
        return kit;
    }
}
