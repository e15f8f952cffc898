/*
 * Fills a row from a RecordVideoData, with fans as the score, where the main part of the class
 * uses a GLDRankScoreData. CreateRankItem sets place and ownership before SetData, because the
 * shared Fill reads both to choose size, colours and number.
 */
using SnowTown.Data;
using SnowTown.Kit;
using SnowTown.Look;
using SnowTown.Rankings.Countries;

namespace SnowTown.Rankings.Lists;

// A row can also stand for one of the hundred whom she has to pass by her fans.
public sealed partial class RankItemButton
{
    RecordVideoData? m_ItemData;
    GameVideoData? m_SelfVideoData;

    [Inject] public GameVideoRecordModel recordModel { get; set; } = null!;

    public int videoDataIndex { get; private set; }

    public static RankItemButton CreateRankItem(Transform parent, RecordVideoData data, int itemIndex, string popName)
    {
        var row = LumoLoad.Instantiate<RankItemButton>(popName, parent)!;
        (row.Index, row.mIsMine) = (itemIndex, data.isMy);
        row.SetData(data);
        return row;
    }

    public void SetData(RecordVideoData data)
    {
        m_ItemData = data;
        SetData();
    }

    void SetData()
    {
        videoDataIndex = m_ItemData!.videoDataIndex;
        // An entry carries no country, so the player's own flag is drawn whoever the row stands
        // for.
        Fill(m_ItemData.showName, m_ItemData.fansNum, m_ItemData.avatarImage, CountryJsonData.Instance.GetRecordCountryIcon());
        Country.Object.ActiveSelf = mIsMine;   // nobody knows where the others live
        // Without a saved video m_SelfVideoData stays null on a new row, and the pattern below
        // then draws no badge.
        if (mIsMine && recordModel.MyNewestVideo != "")
            m_SelfVideoData = SavedJson.Read<GameVideoData>(recordModel.MyNewestVideo);
        if (m_SelfVideoData is { m_NewVideo: true })
            Ui.Badge(Object, "VideoNew");
    }
}
