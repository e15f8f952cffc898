using SnowTown.Kit.Buttons;
using SnowTown.Look;

namespace SnowTown.Characters.Faces;

/// <summary>Leads to the other girls; it shows who the player is now.</summary>
public sealed class GameShapingRoleButton : LumoUINormalButton
{
    const float ImageSize = 95, Sign = 42;

    public LivePicture m_RoleButton { get; set; } = null!;

    public static GameShapingRoleButton AddTo(SceneObject sheet)
    {
        var root = sheet.Child("selectRole").Sized(ImageSize, ImageSize);
        root.Add<Picture>(ground => ground.Sprite = Sprites.Disc);
        var portrait = Ui.Portrait(root, "Portrait", null, Palette.Violet, ImageSize / 2);
        Ui.Picture(root, "Sign", Sprites.Dot(Palette.Violet), Sign, Sign).At(34, -32);
        Ui.Icon(root, "Others", "girls", Sign * 0.72f, shadow: false).At(34, -32);
        return root.Add<GameShapingRoleButton>(button => (button.ButtonKey, button.m_RoleButton) = ("selectRole", portrait));
    }

    protected override void OnStart()
    {
        base.OnStart();
        SetAvatarImage();
    }

    /// <summary>As she was photographed in town, until somebody has a newer picture.</summary>
    public void SetAvatarImage() => m_RoleButton.Texture ??= CaptureAvatarManager.ReadAvatar("characterAvatarImage");

    /// <param name="index">Of the girls to choose from, from 1.</param>
    public void ChangeImage(int index) =>
        m_RoleButton.Texture = Resources.Get<Texture>($"characterAvatarImage_{index:D3}") ?? m_RoleButton.Texture;
}
