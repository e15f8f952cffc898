/*
 * Builds the application object: the services are added to the root, then a child canvas with a
 * high order that holds the popups and their mask, which starts hidden.
 */
using SnowTown.Data;
using SnowTown.Look;
using SnowTown.Presentation.Dialogs;
using SnowTown.Presentation.Modals;
using SnowTown.Start.Bindings;

namespace SnowTown.Start.Application;

/// <summary>What the application object consists of: its services, its modules and the canvas for popups.</summary>
static class ApplicationTemplate
{
    const int AboveAllScenes = 1000;

    [Template("Framework/Norvale_Application")]
    static void Norvale_Application(SceneObject root)
    {
        root.Add<GameApplication>(application => application.targetFrameRate = 60);
        root.Add<ModalityManager>();
        root.Add<GeneralDialogService>();
        root.Add<GameDbInitializer>();
        root.Add<ContextRoot>();
        // The child takes its name from the method, so renaming the method renames the object.
        PopupCanvas(root.Child(nameof(PopupCanvas)));
    }

    static void PopupCanvas(SceneObject canvas)
    {
        canvas.Add<Canvas>(c => c.Order = AboveAllScenes);
        var mask = Ui.Dim(canvas, "Mask").Object;
        mask.Add<Button>();
        mask.ActiveSelf = false;
        canvas.Add<ModalsCanvas>(modals => modals.mask = mask);
    }
}
