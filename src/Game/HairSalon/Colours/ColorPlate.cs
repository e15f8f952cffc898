using SnowTown.Characters.Looks;
using SnowTown.Look;

namespace SnowTown.HairSalon.Colours;

/// <summary>A painter's plate below her, with the dye that was used last.</summary>
public sealed class ColorPlate : SceneComponent
{
    const float Down = -32, Up = 90, SlideSeconds = 0.3f;

    Picture _dye = null!;

    /// <summary>Two arrows round the dye: she can be turned.</summary>
    public SceneObject TurnHint { get; private set; } = null!;

    public HairSalonRoleControl Salon { get; set; } = null!;

    public static ColorPlate AddTo(SceneObject sheet, HairSalonRoleControl salon)
    {
        var corner = sheet.Child("PlateCorner").At(Corner.Bottom, -198, -36);
        corner.Transform.SiblingIndex = 0;   // coins lie on it
        var plate = Ui.Picture(corner, "m_ColorPlate", SalonPictures.Plate, 330, 92).At(0, Down);
        return plate.Object.Add<ColorPlate>(it =>
        {
            (it.Salon, it._dye) = (salon, Ui.Picture(plate.Object, "Dye", null, 72, 50).At(0, 14));
            it.TurnHint = Ui.Picture(plate.Object, "TurnHint", SalonPictures.Turn, 230, 78).Object;
            it._dye.Object.ActiveSelf = false;
        });
    }

    public void Show() => Tween.MoveAxis(Object, Axis.Y, Up, SlideSeconds).With(Ease.OutBack);

    /// <summary>A fresh blob falls on it.</summary>
    public void Take(HairPaintingData dye)
    {
        (_dye.Sprite, _dye.Object.ActiveSelf) = (SalonPictures.Dye(dye, Salon.ColorBelow(dye)), true);
        _dye.Object.DropIn();
    }
}
