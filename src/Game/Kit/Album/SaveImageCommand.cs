using System.IO;
using SnowTown.Presentation.Texts;

namespace SnowTown.Kit.Album;

// the path of a picture, and who wants to know whether it was saved
public sealed class SaveImageSignal : Signal<string, Action<bool>>;

/// <summary>Copies a picture into the album and says how it went. Only what is safe there is deleted here.</summary>
public sealed class SaveImageCommand : Command
{
    const string Saved = "txt_prompt_info_share_photo_album_succeed", Failed = "txt_prompt_info_share_photo_album_failed";

    enum ProcessResult
    {
        None = 0,
        ProcessSucceed = 1,
        ProcessFailed = 2,
        ProcessCancelled = 3,
    }

    ProcessResult mProcessResult;

    [Inject] public string ImagePath { get; set; } = "";
    [Inject] public Action<bool>? endAction { get; set; }

    public override void Execute()
    {
        Retain();
        LumoMainController.Instance!.Run(PhotoAlbumSaveImage());
    }

    IEnumerator PhotoAlbumSaveImage()
    {
        var saving = Background.Run(() => PhotoAlbum.Save(ImagePath, Path.GetFileNameWithoutExtension(ImagePath)));
        yield return saving;
        mProcessResult = saving.Value != null ? ProcessResult.ProcessSucceed : ProcessResult.ProcessFailed;
        var isSaved = mProcessResult == ProcessResult.ProcessSucceed;
        Toast.Show(GameLocalization.Localize(isSaved ? Saved : Failed), isSaved ? "tick" : "close");
        if (isSaved)
            App.Guard(() => File.Delete(ImagePath), "Tidying up after a saved picture");   // whoever waits must hear of it
        Release();
        endAction?.Invoke(isSaved);
    }
}
