/*
 * Paints saved makeup back onto a face, piece by piece in the order given. SetAllMakeupData looks
 * up category and item of each piece, gets a kit for the category's layer from OpenKit, and lets
 * Cover paint the item's texture with it. Pieces on one layer share a kit.
 */
using SnowTown.Characters.Looks;
using SnowTown.Characters.Painting;
using SnowTown.Characters.Roles;

namespace SnowTown.Characters.Faces;

// What somebody wore on her face once is put on again, all of it at once. Nothing is saved.
public sealed partial class ShapingRoleData
{
    const float WholeFace = 1024;   // pixels, more than there are

    [Inject] public ILumoMakeupData makeupData { get; set; } = null!;

    /// <summary>On a clean face. What doesn't exist is left out.</summary>
    public void SetAllMakeupData(LumoRoleEntity role, IEnumerable<GameCharacterMakeupData> worn)
    {
        role.Appearance.PrepareForMakeup();
        var kits = new Dictionary<LumoMakeupPaintLayer, LumoMakeupPaintKit>();
        foreach (var piece in worn)
            if (makeupData.GetCategoryData(piece.m_CurMakeupCategory)
                is { PaintData: LumoMakeupCategoryPaintData_PaintTexture paint } category
                && makeupData.GetItemList(category.Category)?.Find(item => item.m_Index == piece.m_Index) is { } item)
            {
                // Opened at the first piece of a layer: two pieces on the same layer make one kit
                // and two calls of Cover.
                if (!kits.TryGetValue(category.PaintLayer, out var kit))
                    kit = kits[category.PaintLayer] = OpenKit(role, category.PaintLayer);
                Cover(kit, paint, Resources.Get<Texture>(item.m_TexturePath));
            }
    }

    /// <summary>
    /// Lashes have a renderer of their own; the other layers are painted on the head, and the body
    /// must have the renderer asked for.
    /// </summary>
    LumoMakeupPaintKit OpenKit(LumoRoleEntity role, LumoMakeupPaintLayer layer) => makeupData.OpenKit(
        role.Body.GetRenderer(layer == LumoMakeupPaintLayer.EyeLash ? LumoRoleRendererID.Eyelash : LumoRoleRendererID.Head)!, layer);

    static void Cover(LumoMakeupPaintKit kit, LumoMakeupCategoryPaintData_PaintTexture paint, Texture? picture)
    {
        // The kit may come from an earlier piece, so layer, mask, pattern and brush are all set
        // anew; an empty path clears the former mask.
        kit.SetCurrentCanvasLayer(paint.paintLayerId);
        kit.CurrentPaintMask = new(paint.paintMaskPath == "" ? null : Resources.Get<Texture>(paint.paintMaskPath));
        kit.CurrentPattern = new(picture, FillMode.CanvasArea);
        kit.CurrentBrush = new(null, size: new(WholeFace));
        kit.Paint(new(0.5f));
        kit.PaintEnd();
    }
}
