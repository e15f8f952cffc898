using SkiaSharp;
using SnowTown.Kit.Lists;
using SnowTown.Look;

namespace SnowTown.Styling;

/// <summary>One thing on the wheel: a picture on a dish, and a tick when it is chosen.</summary>
public abstract class StylingItemButton : LumoScrollDragButton
{
    const float PressedSize = 1.15f, PressSeconds = 0.12f;
    const float PhotoRadius = 66;

    LivePicture? _photo;

    public Picture m_Icon { get; private set; } = null!;
    public Picture m_Select { get; private set; } = null!;

    /// <summary>The tick appears with a little hop.</summary>
    public bool IsMarked
    {
        get => m_Select.Object.ActiveSelf;
        protected set
        {
            if (value && !IsMarked)
                m_Select.Object.Appear();
            m_Select.Object.ActiveSelf = value;
            WasTried |= value;
        }
    }

    /// <summary>Since it came onto the wheel.</summary>
    public bool WasTried { get; set; }

    /// <summary>Dresses a template.</summary>
    protected static void Look<T>(SceneObject root) where T : StylingItemButton, new()
    {
        var (icon, tick) = Ui.WheelItem(root);
        root.Add<T>(button =>
        {
            (button.m_Icon, button.m_Select, button.m_EnableMove) = (icon, tick, false);
            button.pressScale.Used = tick.Object.ActiveSelf = false;   // the wheel scales the whole
        });
    }

    /// <summary>What will become of her lies in the dish.</summary>
    public virtual void ShowPhoto(Texture photo, SKColor frame)
    {
        if (_photo == null)
        {
            _photo = Ui.Portrait(Object, "Photo", photo, frame, PhotoRadius);
            _photo.Transform.SiblingIndex = 0;
            m_Icon.Enabled = false;
        }
        _photo.Texture = photo;
    }

    protected override void OnButtonPress(bool press)
    {
        base.OnButtonPress(press);
        Tween.Scale(_photo?.Object ?? m_Icon.Object, new(press ? PressedSize : 1), PressSeconds).Unscaled();
    }
}
