/*
 * Shows one treatment's state through a ground, an icon and a tick. Create builds the pictures
 * first and hands them over in the component's initialiser, where SetSelected(false) gives the
 * ground its first sprite. SpaCategoryControl then calls SetSelected on its whole list when a
 * treatment is chosen, and SetFinished when one ends. The two states are independent, so a
 * finished button can be chosen again.
 */
using SnowTown.Kit.Buttons;
using SnowTown.Look;

namespace SnowTown.Spa;

/// <summary>One treatment in the column: waiting, chosen or done.</summary>
public sealed class SpaCategoryButton : LumoUINormalButton
{
    const float Small = 86, Large = 98, IconShare = 0.92f;

    Picture m_Bg = null!, m_Icon = null!, m_FinishedObj = null!;

    public SpaCategory m_Category { get; private set; }
    public bool InSelected { get; private set; }

    /// <summary>What can be touched of it.</summary>
    public SceneObject Dish => m_Bg.Object;

    /// <summary>
    /// A chosen button takes no touch, so tapping it can't start its own treatment anew.
    /// </summary>
    public override bool IsTouchEnabled => !InSelected && base.IsTouchEnabled;

    public static SpaCategoryButton Create(SceneObject column, SpaCategory category, float y)
    {
        var button = column.Child($"{category}").Sized(Large, Large).At(0, y);
        var (ground, icon) = (Ui.Picture(button, "Dish", null, Small, Small, takesTouches: true),
            Ui.Picture(button, "Icon", Resources.Get<Sprite>(category.GetSpriteName_Normal()), Small, Small));
        var tick = Ui.Tick(button, radius: 17).At(34, -28);
        tick.Object.ActiveSelf = false;
        return button.Add<SpaCategoryButton>(b =>
        {
            (b.m_Category, b.m_Bg, b.m_Icon, b.m_FinishedObj) = (category, ground, icon, tick);
            b.SetSelected(false);
        });
    }

    public void SetSelected(bool isChosen)
    {
        InSelected = isChosen;
        var size = isChosen ? Large : Small;
        m_Bg.Sprite = Sprites.Dish(Palette.Mint, isChosen);
        m_Bg.Sized(size, size);
        m_Icon.Sized(size * IconShare, size * IconShare);
    }

    public void SetFinished()
    {
        // A treatment can be finished twice; the tick makes its entrance only the first time.
        if (!m_FinishedObj.Object.ActiveSelf)
            m_FinishedObj.Object.Appear();
        m_FinishedObj.Object.ActiveSelf = true;
    }
}
