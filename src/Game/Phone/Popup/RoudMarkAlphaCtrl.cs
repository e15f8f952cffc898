/*
 * Draws one dot of a row and makes it bright and large while its card is the chosen one.
 */
using SnowTown.Kit;
using SnowTown.Look;

namespace SnowTown.Phone.Popup;

/// <summary>A dot below the cards: the bright one tells which card is in the middle.</summary>
public sealed class RoudMarkAlphaCtrl : SceneComponent
{
    public int selfIndex;
    public SceneObject baffle = null!;

    [Template("RoudMark")]
    static void Look(SceneObject root)
    {
        root.Sized(16, 16);
        root.Add<Picture>(dot => (dot.Sprite, dot.TakesTouches) = (Sprites.Disc, false));
        var dim = Ui.Picture(root, "Baffle", Sprites.Disc, 16, 16);
        dim.Color = Palette.Pink.Mix(Palette.Violet, 0.25f).ToColor();
        root.Add<RoudMarkAlphaCtrl>(mark => mark.baffle = dim.Object);
    }

    public static RoudMarkAlphaCtrl Create(Transform parent) => LumoLoad.Instantiate<RoudMarkAlphaCtrl>("RoudMark", parent)!;

    public void InitInfo(int index, ContactCards cards)
    {
        selfIndex = index;
        // The row is centred on 4.5: index 0 lies at -121.5, index 9 at 121.5, with 27 between
        // neighbours.
        Object.At((index - 4.5f) * 27, 0);
        cards.onRelease += setAlpha;
        // The event tells of later releases, so the dot takes its first state from the current
        // card here.
        setAlpha(cards.Index);
    }

    public void setAlpha(int clickIndex)
    {
        // The dim disc lies over the bright one, so hiding it lights the dot.
        baffle.ActiveSelf = clickIndex != selfIndex;
        Transform.LocalScale = new(clickIndex == selfIndex ? 1.3f : 0.9f);
    }
}
