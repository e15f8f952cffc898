using SkiaSharp;
using SnowTown.Kit.Lists;
using SnowTown.Look;

namespace SnowTown.Styling;

/// <summary>One kind of things beside the wheel. A scene's own button says which, and tells of a click.</summary>
public abstract class StylingCategoryButton : LumoScrollDragButton
{
    const float Large = 80, Small = 66, IconShare = 0.74f;

    public Picture m_CategoryIcon { get; private set; } = null!;
    public Picture m_CategoryBG { get; private set; } = null!;

    /// <summary>The list says so, and gives the colour.</summary>
    public bool m_IsSelect { get; private set; }

    /// <summary>What is chosen can't be chosen again.</summary>
    public override bool IsTouchEnabled => !m_IsSelect && base.IsTouchEnabled;

    protected abstract (string Normal, string Selected) Icons { get; }

    /// <summary>Dresses a template.</summary>
    protected static void Look<T>(SceneObject root) where T : StylingCategoryButton, new()
    {
        root.Sized(Large, Large);
        var dish = Ui.Picture(root, "Dish", null, Small, Small, takesTouches: true);
        var icon = Ui.Picture(root, "Icon", null, Small, Small);
        root.Add<T>(button => (button.m_CategoryBG, button.m_CategoryIcon, button.m_EnableMove) = (dish, icon, false));
    }

    public void ChangeStatus(bool isChosen, SKColor color)
    {
        m_IsSelect = isChosen;
        var size = isChosen ? Large : Small;
        m_CategoryIcon.Sprite = Resources.Get<Sprite>(isChosen ? Icons.Selected : Icons.Normal);
        m_CategoryBG.Sprite = Sprites.Dish(color, isChosen);
        m_CategoryBG.Sized(size, size);
        m_CategoryIcon.Sized(size * IconShare, size * IconShare);
    }
}
