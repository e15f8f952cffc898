/*
 * Offers one button for each designers' table and, when pressed, sends that table to the server
 * row by row. Build makes the list and the outcome label and hands both to the view, whose OnStart
 * fills the list through Offer. Upload runs as a coroutine, waits for each row and writes its
 * progress into the label.
 */
using SnowTown.Backstage.Economy.Catalogue;
using SnowTown.Backstage.Economy.Rewards;
using SnowTown.Backstage.Online.Events;
using SnowTown.Backstage.Online.Sync;
using SnowTown.Data;
using SnowTown.Data.Parameters;
using SnowTown.Data.Progress;
using SnowTown.Look;
using SnowTown.Presentation;
using SnowTown.Publishing.Services;

namespace SnowTown.Workbench;

/// <summary>
/// Sends designers' tables to the game's server, from where all players get them. For developers; the game never leads here.
/// </summary>
sealed class UploadTables : MainView
{
    Label _outcome = null!;
    SceneObject _buttons = null!;

    [Inject] public IGameDB gameDB { get; set; } = null!;
    [Inject] public ModelSyncService modelSyncService { get; set; } = null!;

    [Scene("UploadTables")]
    static void Build()
    {
        var sheet = Ui.Sheet();
        sheet.Child("Ground").Filling().Add<Picture>(ground => ground.Color = Palette.Sky.Tint(0.4f).ToColor());
        var buttons = Ui.Items(Ui.List(sheet, "Tables", new(1100, 560), new(340, 66)).At(0, 40));
        var outcome = Ui.Text(sheet, "Outcome", "", Ui.Body).Sized(1100, 60).At(0, -300);
        sheet.Add<UploadTables>(view => (view._buttons, view._outcome) = (buttons, outcome));
    }

    protected override void OnStart()
    {
        base.OnStart();
        Offer<GeneralParameterConfigData>();
        Offer<TextConfigData>();
        Offer<EventConfigData>();
        Offer<LeaderboardConfigData>();
        Offer<AchievementsConfigData>();
        Offer<RankConfigData>();
        Offer<CategoryConfigData>();
        Offer<ItemGroupConfigData>();
        Offer<ItemConfigData>();
        Offer<CollectibleConfigData>();
        Offer<RewardConfigData>();
        Offer<RewardItemConfigData>();
    }

    void Offer<T>() where T : class, IConfigData, new()
    {
        // An empty row is made only to ask for the table's name. The rows themselves are loaded at
        // each press, not when the button is made.
        var table = new T().GetTableName();
        Ui.Button(_buttons, table, table, Palette.Mint).Sized(340, 66).Clicked += () =>
            Run(Upload(table, gameDB.LoadConfig<T>()));
    }

    IEnumerator Upload<T>(string table, List<T> rows) where T : IConfigData
    {
        modelSyncService.ResumeConnectionAfterHold();   // an earlier refusal doesn't count
        for (var sent = 0; sent < rows.Count; sent++)
        {
            _outcome.Text = $"{table}: {sent} of {rows.Count}";
            yield return modelSyncService.UploadConfig(rows[sent]);
            // Only a connection put on hold counts as a refusal. If that happens at the fourth
            // row, three have gone through, the label names the fourth by its id and the rest stay
            // unsent; another press begins again from the first row.
            if (modelSyncService.State != SyncLoopState.DisconnectedOnHold)
                continue;
            _outcome.Text = $"{table}: the server refused row {rows[sent].GetId()}";
            yield break;
        }
        // Reached only when no row was refused; an empty table comes straight here and reads "all
        // 0 sent".
        _outcome.Text = $"{table}: all {rows.Count} sent";
    }
}
