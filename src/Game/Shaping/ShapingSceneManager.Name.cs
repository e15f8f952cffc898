/*
 * Handles her name and the change to another girl. The rename button opens a popup with a fresh
 * portrait; the new name comes back through the signal to ChangeName, and ReadName writes it while
 * her eyes follow. When the popup for choosing a girl closes, the old one is hidden, the bar is
 * emptied and initCharacter sets up the one who is current then.
 */
using SnowTown.Characters.Faces;
using SnowTown.Characters.Motion;
using SnowTown.Kit;
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Sounds;
using SnowTown.Look;
using SnowTown.Presentation.Modals;
using SnowTown.Stories.Choosing;

namespace SnowTown.Shaping;

// What she is called, and who she is.
public sealed partial class ShapingSceneManager
{
    const float PopupGoes = 0.45f, ReadSeconds = 0.7f, ThinkSeconds = 0.3f;

    protected override void OnButtonClickWithButtonName(LumoUINormalButton button, string? pButtonName)
    {
        if (pButtonName is "rename" or "selectRole")
            LumoAudio.PlaySound(LumoAudioID.Button_Click_16);
        if (pButtonName == "rename")
            Rename();
        if (pButtonName == "selectRole")
            LumoMainController.ShowPopup(RoleSelectedPopup.Template, IModalMaskType.Masked);
        base.OnButtonClickWithButtonName(button, pButtonName);
    }

    /// <summary>Her portrait watches how the letters come.</summary>
    void Rename()
    {
        var popup = LumoMainController.ShowPopup<ShapingNamePopup>(ShapingNamePopup.Template, IModalMaskType.Masked);
        // Portrait destroys the picture it made before, which the button to the others still
        // shows. So both get the new one, not the popup alone.
        if (popup != null)
            popup.Portrait.Texture = Others.m_RoleButton.Texture = Object.Get<ShapePhotos>()!.Portrait(CurRole);
    }

    /// <summary>The way to the other girls shows who she is now.</summary>
    IEnumerator Portray()
    {
        yield return null;
        // Waits for the spring to come to rest, or the portrait would show a face halfway between
        // two shapes.
        yield return Wait.Until(() => !Object.Get<FaceSpring>()!.IsMoving);
        Others.m_RoleButton.Texture = Object.Get<ShapePhotos>()!.Portrait(CurRole);
        Others.m_RoleButton.Object.Bump();
    }

    void ChangeName(string name) => Run(ReadName(name));

    /// <summary>The letters fall onto the plate, she reads them, thinks, and nods: yes, that's me.</summary>
    IEnumerator ReadName(string name)
    {
        m_NameText.Text = "";
        yield return Wait.RealSeconds(PopupGoes);
        var writing = Run(m_NameText.Write(name));
        var plate = Interface.ToScreen(m_NameText.Transform.Position);
        // Her gaze runs from 200 left of the plate's middle to 400 right of it in 0.7 s.
        // LookAtOnce starts its timer anew in each frame, so she looks there for 0.9 s more after
        // the last one.
        for (var t = 0f; t < 1; t += Clock.Delta / ReadSeconds)
        {
            LookAtOnce(Camera.Main!.ToWorld(plate + new Vector2(float.Lerp(-200, 400, t), 0), BeforeHer * 2));
            yield return null;
        }
        // A long name takes longer than the gaze: ten letters need 0.74 s. She nods when the plate
        // is written.
        yield return writing;
        yield return Wait.Seconds(ThinkSeconds);
        CurRole.Animation.Play(new QWAnimationData("face_nod", "voice/player@face_nod", WrapMode.Once));
    }

    /// <summary>Somebody else stands here now.</summary>
    protected override void OnPopupClose(string key)
    {
        base.OnPopupClose(key);
        if (key != RoleSelectedPopup.Key)
            return;
        CurRole.Object.ActiveSelf = false;
        // initCharacter fills the bar again a frame later; without this the old buttons would stay
        // beside the new ones.
        List.CleanCategory();
        Run(LumoWait.WaitForFrame(1, initCharacter));
    }
}
