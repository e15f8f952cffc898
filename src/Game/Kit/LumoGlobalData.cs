using SnowTown.Kernel.Contexts;
using SnowTown.Kit.Records;

namespace SnowTown.Kit;

/// <summary>Where the player is, where she came from and where she wants to return to.</summary>
public class LumoGlobalData
{
    static readonly PerRun<LumoSceneID> _enterSceneID = new(() => LumoSceneID.None);
    static readonly PerRun<bool> _gamePlayIsStarted = new(() => false);

    LumoSceneID _curSceneID;

    public LumoGlobalData() => Init();

    /// <summary>Where the present or the last switch leads.</summary>
    public static LumoSceneID EnterSceneID { get => _enterSceneID.Value; set => _enterSceneID.Value = value; }

    /// <summary>The player has left the cover page for the first time in this run.</summary>
    public static bool m_GamePlayIsStarted { get => _gamePlayIsStarted.Value; set => _gamePlayIsStarted.Value = value; }

    public static LumoGlobalRecordModel globalRecordModel => LumoRoot.GetInstance<LumoGlobalRecordModel>()!;

    public LumoSceneID CurSceneID
    {
        get => _curSceneID;
        set => (FrontSceneID, _curSceneID) = (_curSceneID, value);
    }

    /// <summary>The scene before the current one.</summary>
    public LumoSceneID FrontSceneID { get; private set; }
    public LumoSceneID BackToSceneID { get; set; }

    public virtual void Init() => _curSceneID = FrontSceneID = LumoSceneID.None;

    public virtual bool CanShowInterstitialBetweenScene(LumoSceneID prevSceneId, LumoSceneID nextSceneId) =>
        prevSceneId != LumoSceneID.CoverPage;

    /// <summary>The game forgets here what clips have opened for a while.</summary>
    public virtual void ClearRvRelease()
    {
    }
}
