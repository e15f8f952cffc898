using SnowTown.Look;
using SnowTown.Presentation;

namespace SnowTown.Shell.Stories;

/// <summary>Lets people tell something over any scene, one after the other.</summary>
public sealed class LumoStoryDialogManager : GameView
{
    const int AboveTheScene = 60;

    SceneObject? _dialog;

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(LumoSignals.LumoCloseAllStoryDialog, CleanAllDialog);
    }

    /// <summary>Ends when she has gone again.</summary>
    public IEnumerator ShowDialog(LumoStoryDialogDataModel data)
    {
        CleanAllDialog();
        _dialog = Ui.Sheet("StoryDialog", order: AboveTheScene);
        yield return _dialog.Add<LumoStoryDialogItemControl>().Show(data);
        CleanAllDialog();
    }

    public void CleanAllDialog()
    {
        _dialog.OrNone()?.Destroy();
        _dialog = null;
    }
}
