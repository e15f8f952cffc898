using SnowTown.Data;
using SnowTown.Kernel.Contexts;
using SnowTown.Look;
using SnowTown.Presentation.Texts;

namespace SnowTown.Shell;

/// <summary>For grown-ups: what the child wins now would be gone tomorrow. Not seen as long as all is well.</summary>
sealed class NothingSavedSign : SceneComponent
{
    const float Width = 600, Height = 60;

    public static void Add(SceneObject sheet) =>
        sheet.Child("NothingSaved").Sized(Width, Height).At(Corner.BottomRight, Width / 2 + 16, 42).Add<NothingSavedSign>();

    // Not earlier: the game tries once more to save while a scene opens.
    protected override void OnStart()
    {
        if (LumoRoot.GetInstance<IGameDB>() is not { CanSave: false })
            return;
        Ui.Card(Object).TakesTouches = false;
        Ui.Icon(Object, "Lock", "lock", 44, shadow: false).At(Corner.Left, 42, 0);
        var words = Ui.Text(Object, "Words", "Progress can't be saved. Please check the disk.", Ui.Body with { Size = 24 });
        words.Object.Sized(Width - 90, Height - 8).At(30, 0);
        words.Localized();
    }
}
