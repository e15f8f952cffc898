using SnowTown.Kit.Buttons;
using SnowTown.Look;
using SnowTown.Shell.Map;

namespace SnowTown.Shell.Faces;

/// <summary>Leads to the other girls; it shows who the player is now.</summary>
public sealed class GameShapingRoleButton : LumoUINormalButton
{
    const float Radius = 40, ImageSize = 95;

    public Picture? m_RoleButton { get; set; }

    public static GameShapingRoleButton AddTo(SceneObject sheet)
    {
        var button = Ui.RoundButton<GameShapingRoleButton>(sheet, "selectRole", "girls", Palette.Violet, Radius);
        button.ButtonKey = "selectRole";
        return button;
    }

    protected override void OnStart()
    {
        base.OnStart();
        SetAvatarImage();
    }

    /// <summary>As she was photographed in town; until then the picture stays.</summary>
    public void SetAvatarImage()
    {
        if (m_RoleButton != null)
            CaptureAvatarManager.ShowAvatar(m_RoleButton, "characterAvatarImage", new(ImageSize));
    }

    /// <param name="index">Of the girls to choose from, from 1.</param>
    public void ChangeImage(int index)
    {
        if (m_RoleButton == null || Resources.Get<Sprite>($"characterAvatarImage_{index:D3}") is not { } girl)
            return;
        m_RoleButton.Sprite = girl;
        m_RoleButton.UseSpriteSize();
    }
}
