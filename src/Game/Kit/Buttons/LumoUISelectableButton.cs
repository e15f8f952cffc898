using SnowTown.Kit.Values;

namespace SnowTown.Kit.Buttons;

/// <summary>A button with a second look for as long as it is selected.</summary>
public class LumoUISelectableButton : LumoUINormalButton
{
    public bool m_IsSelected;

    /// <summary>The second look takes the first one's place instead of lying over it.</summary>
    public bool m_HideMainOnSelected = true;

    /// <summary>Shown while it is selected.</summary>
    public SceneObject? m_SelectGo;
    public Picture? m_SelectImage;
    public LumoOptionalSpriteProperty selectPressSprite = new();

    Sprite? m_OriginSelectSprite;

    public bool IsSelected
    {
        get => m_IsSelected;
        set
        {
            m_IsSelected = value;
            Show();
        }
    }

    protected override void OnRegister()
    {
        base.OnRegister();
        m_SelectImage ??= m_SelectGo?.Get<Picture>(Search.Below | Search.Inactive);
        m_OriginSelectSprite = m_SelectImage?.Sprite;
        Show();
    }

    protected override void SwitchSpriteOnPress(bool press)
    {
        if (!m_IsSelected)
            base.SwitchSpriteOnPress(press);
        else if (selectPressSprite.Used && m_SelectImage.Exists())
            m_SelectImage.Sprite = press ? selectPressSprite.Value : m_OriginSelectSprite;
    }

    void Show()
    {
        if (m_SelectGo.Exists())
            m_SelectGo.ActiveSelf = m_IsSelected;
        if (!m_HideMainOnSelected || !m_MainImage.Exists())
            return;
        if (m_MainImage.Object == Object)
            m_MainImage.Enabled = !m_IsSelected;
        else
            m_MainImage.Object.ActiveSelf = !m_IsSelected;
    }
}
