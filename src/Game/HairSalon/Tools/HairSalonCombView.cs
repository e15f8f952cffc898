/*
 * Lets a comb be dragged from its dish over the hair, with no step tied to it. Drag start swaps
 * the picture for a ToolInHand, each move carries that along and adds to the time on the hair, and
 * drag end destroys it and shows the picture again. One full second of combing sets off the effect
 * and the laugh.
 */
using SnowTown.HairSalon.Colours;
using SnowTown.Kit.Buttons;
using SnowTown.Look;

namespace SnowTown.HairSalon.Tools;

/// <summary>A comb lies by, to play with: whatever hair she wears, it makes it shine.</summary>
public sealed class HairSalonCombView : LumoUIDragButton
{
    const float speed = 1, tempValue = 1;   // seconds on her hair until it shines

    ToolInHand? m_IconTrans;
    float _combed;
    bool _canComb;

    public HairSalonRoleControl Salon { get; set; } = null!;
    public HairPaintColorControl Hair { get; set; } = null!;

    public static SceneObject AddTo(SceneObject sheet, HairSalonRoleControl salon, HairPaintColorControl hair)
    {
        var dish = Ui.Picture(sheet, "CombDish", Sprites.Disc, 108, 108);
        dish.Object.Add<BesideFace>(it => (it.Place, it.BelowFace) = (new(116, 376), new(250, 536)));
        dish.Color = Color.White.WithAlpha(0.9f);
        var comb = dish.Object.Child("Comb").Sized(84, 84);
        comb.Add<Picture>(picture => picture.Sprite = Sprites.Icon("comb", shadow: true));
        comb.Add<HairSalonCombView>(view => (view.Salon, view.Hair, view.m_EnableBackAnimation) = (salon, hair, true));
        return dish.Object;
    }

    protected override void OnQWDragStart(PointerEvent e)
    {
        base.OnQWDragStart(e);
        if (m_IconTrans.Exists())
            return;
        m_IconTrans = ToolInHand.Take("Comb");
        _canComb = true;
        Object.Get<Picture>()!.Color = Color.Clear;
    }

    protected override void OnQWDragMove(PointerEvent e)
    {
        base.OnQWDragMove(e);
        if (!m_IconTrans.Exists())
            return;
        m_IconTrans!.MoveTo(e.Position);
        var isOnHair = Hair.IsOnHair(e.Position);
        Salon.Hair.Feel(good: isOnHair);
        // Time grows only in a move event on the hair, by that frame's Clock.Delta. Leaving the
        // hair or letting go keeps what was gathered: 0.6 seconds in one drag and 0.4 in the next
        // make it shine. The full second sets it back to 0, and _canComb then holds off a second
        // effect until a new drag.
        if (!_canComb || !isOnHair || (_combed = Math.Clamp(_combed + speed * Clock.Delta, 0, tempValue)) < tempValue)
            return;
        (_combed, _canComb) = (0, false);
        Salon.PlayFinishedEffect();
        Salon.Laugh();
    }

    protected override void OnQWDragEnd(PointerEvent e)
    {
        m_IconTrans.OrNone()?.Object.Destroy();
        Object.Get<Picture>()!.Color = Color.White;
        Salon.Hair.Feel();
        base.OnQWDragEnd(e);
    }
}
