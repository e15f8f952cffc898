using SnowTown.Kit;
using SnowTown.Kit.Sounds;
using SnowTown.Shell.FirstTime;
using SnowTown.Shell.Records;
using SnowTown.Shell.Sounds;
using SnowTown.Shell.Stars;

namespace SnowTown.Shell.StartUp;

/// <summary>What the whole game shares: its scenes, its saved records, and what lives longer than a scene.</summary>
public sealed class GameStartModule : LumoStartModule
{
    [Template("GameStartModule")]
    static void Template(SceneObject root) => root.Add<GameStartModule>();

    /// <summary>The first one opens the game. Without a module of its own a scene gets the plain one.</summary>
    protected override void InitSceneModuleDatas()
    {
        Add(LumoSceneID.CoverPage, "CoverPage", null, "Places/Cover");
        Add(LumoSceneID.Map, "Map", null, "Places/Town");
        Add(LumoSceneID.Restaurant, "Restaurant");
        Add(LumoSceneID.MakeUp, "MakeUp");
        Add(LumoSceneID.Jump, "Jump");
        Add(LumoSceneID.Spa, "Spa");
        Add(LumoSceneID.HairSalon, "HairSalon");
        Add(LumoSceneID.Party, "Party");
        Add(LumoSceneID.CoverShoot, "CoverShoot");
        Add(LumoSceneID.DressUp, "DressUp");
        Add(LumoSceneID.FreeStyleSkiing, "FreeStypeSkiing");
        Add(LumoSceneID.Clinic, "Clinic");
        Add(LumoSceneID.Shaping, "Shaping");
        Add(LumoSceneID.SkiEquipment, "SkiEquipment");
        Add(LumoSceneID.JumpVideo, "JumpVideo");
    }

    /// <param name="id">The key.</param>
    /// <param name="scene">As its builder names it.</param>
    /// <param name="module">What the scene binds.</param>
    /// <param name="preload">Large templates that are read while the loading panel comes in.</param>
    void Add(LumoSceneID id, string scene, Type? module = null, params string[] preload) =>
        AddSceneModuleData(new(id, scene, module) { preload = preload });

    protected override void InitDatas()
    {
        base.InitDatas();
        Bind<GameRecordStateModel>();
        Bind<GameRoleStateModel>();
        var data = new GameGlobalData();
        BindValue<LumoGlobalData>(data);
        BindValue(data);
        BindType<ILumoAudioData, GameAudioData>();
    }

    protected override void CleanDatas()
    {
        Unbind<LumoGlobalData>();
        Unbind<GameGlobalData>();
        Unbind<ILumoAudioData>();
        Unbind<GameRecordStateModel>();
        Unbind<GameRoleStateModel>();
        base.CleanDatas();
    }

    protected override void InitSubModules()
    {
        base.InitSubModules();
        BindSubModule<ProgressModule>();
        BindSubModule<FTUEModule>();
    }

    protected override void CleanSubModules()
    {
        UnbindSubModule<ProgressModule>();
        UnbindSubModule<FTUEModule>();
        base.CleanSubModules();
    }

    public override void StartGame()
    {
        base.StartGame();
        Pointers.MultiTouch = false;
    }
}
