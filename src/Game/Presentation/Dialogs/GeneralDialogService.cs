/*
 * Wraps dialog data in a popup handle and passes it to the modality manager, which decides when it
 * opens. InitService fetches that manager, so Show returns null until it has run.
 */
using SnowTown.Foundation.Tasks;
using SnowTown.Kernel.Services;
using SnowTown.Presentation.Modals;

namespace SnowTown.Presentation.Dialogs;

public interface IGeneralDialogService : IService
{
    /// <summary>Null when there is no way to show it yet.</summary>
    IModalHandle? Show(GeneralDialogData data, bool isOverriding = true, bool isCloseOnOutSideTap = false, bool stacking = false);
}

public sealed class GeneralDialogService : MonoService, IGeneralDialogService
{
    const string Template = "GamePopups/GenericDialog";

    IModalityManager? _modalityManager;

    public IModalHandle? Show(
        GeneralDialogData data, bool isOverriding = true, bool isCloseOnOutSideTap = false, bool stacking = false)
    {
        // The handle only stores the path and the data; the template is looked up when it opens,
        // which may be later.
        var handle = new AppModalHandle<GeneralDialogData>(Template, data)
        {
            MaskType = isCloseOnOutSideTap ? IModalMaskType.CloseOnOutSideTap : IModalMaskType.Masked,
        };
        // With the default arguments a popup already open goes to the background and comes back
        // once this one has closed.
        return _modalityManager?.Add(handle, isOverriding, stacking);
    }

    protected override IEnumerator InitService(IServiceResolver resolver)
    {
        _modalityManager = resolver.Get<IModalityManager>();
        return EnumerableAction.NullAction();
    }
}

public sealed class NullGeneralDialogService : NullService, IGeneralDialogService
{
    public IModalHandle? Show(
        GeneralDialogData data, bool isOverriding = true, bool isCloseOnOutSideTap = false, bool stacking = false) => null;
}
