/*
 * Registers the scenes and fills the shared container with signals, commands, records and data
 * that the rest of the game asks for or has injected. The work is spread over Init overrides,
 * which add the game's own entries after those of the base class. StartGame comes after them: it
 * creates the player's girl from the GameGlobalData that InitDatas has bound, and would fail
 * without it.
 */
using SnowTown.Characters.Faces;
using SnowTown.Characters.Looks;
using SnowTown.Characters.Outfits;
using SnowTown.Characters.Roles;
using SnowTown.Clinic;
using SnowTown.CoverShoot;
using SnowTown.CoverShoot.Editor;
using SnowTown.DressUp;
using SnowTown.FreeSki;
using SnowTown.HairSalon;
using SnowTown.Kernel.Contexts;
using SnowTown.Kit;
using SnowTown.Kit.Album;
using SnowTown.Kit.Sounds;
using SnowTown.MakeUp;
using SnowTown.Party;
using SnowTown.Phone.Model;
using SnowTown.Publishing.Services;
using SnowTown.Rankings;
using SnowTown.Rankings.Countries;
using SnowTown.Rankings.Lists;
using SnowTown.Records;
using SnowTown.Restaurant;
using SnowTown.Shaping;
using SnowTown.Shell.Map;
using SnowTown.Shell.Sounds;
using SnowTown.Shell.Stars;
using SnowTown.SkiJump;
using SnowTown.SkiJump.Data;
using SnowTown.SkiJump.Videos;
using SnowTown.SkiShop;
using SnowTown.Spa;
using SnowTown.Stories.Choosing;
using SnowTown.Stories.FirstTime;

namespace SnowTown;

/// <summary>What the whole game shares: its scenes, its saved records, and what lives longer than a scene.</summary>
public sealed class GameStartModule : LumoStartModule
{
    [Template("GameStartModule")]
    static void Template(SceneObject root) => root.Add<GameStartModule>();

    /// <summary>
    /// All places of the game; the first one opens it. A scene with wiring of its own names its module, and what is large
    /// enough to be read while the loading panel comes in.
    /// </summary>
    static LumoSceneModuleData[] Places =>
    [
        new(LumoSceneID.CoverPage, "CoverPage") { preload = ["Places/Cover"] },
        new(LumoSceneID.Map, "Map", typeof(MapSceneModule)) { preload = ["Places/Town"] },
        new(LumoSceneID.Restaurant, "Restaurant", typeof(RestaurantSceneModule)) { preload = ["Places/Restaurant", "Food"] },
        new(LumoSceneID.MakeUp, "MakeUp", typeof(GameMaekupSceneModule)),
        new(LumoSceneID.Jump, "Jump", typeof(JumpSceneModule)) { preload = ["Places/Jump"] },
        new(LumoSceneID.Spa, "Spa", typeof(SpaSceneModule)) { preload = ["Places/Spa", "Spa"], waitInit = true },
        new(LumoSceneID.HairSalon, "HairSalon", typeof(HairsalonSceneModule)) { preload = ["Places/HairSalon", "Places/Salon"] },
        new(LumoSceneID.Party, "Party", typeof(DanceSceneModule)) { waitInit = true, preload = ["Places/Party"] },
        new(LumoSceneID.CoverShoot, "CoverShoot", typeof(LumoCoverShootModule)) { preload = ["Places/CoverShoot", "Friends"] },
        new(LumoSceneID.DressUp, "DressUp", typeof(LumoDressupSceneModule)) { preload = ["Places/Room"] },
        new(LumoSceneID.FreeStyleSkiing, "FreeStypeSkiing", typeof(FreeSkiingSceneModule))
        {
            preload = ["Run", "Layouts"],
        },
        new(LumoSceneID.Clinic, "Clinic", typeof(LumoClinicModule)) { preload = ["Places/Clinic"] },
        new(LumoSceneID.Shaping, "Shaping", typeof(ShapingSceneModule)),
        new(LumoSceneID.SkiEquipment, "SkiEquipment", typeof(SkiEquipmentSceneModule)) { preload = ["Places/SkiShop"] },
        new(LumoSceneID.JumpVideo, "JumpVideo", typeof(JumpVideoSceneModule)) { preload = ["Places/Jump"] },
    ];

    protected override void InitSceneModuleDatas()
    {
        // The order of the array is kept, and it matters, since the first place opens the game.
        // Places builds its data objects anew at each read, so it is read once here; changing an
        // object from a later read would not reach the registered ones.
        foreach (var place in Places)
            AddSceneModuleData(place);
    }

    protected override void InitSignals()
    {
        base.InitSignals();
        // The signal is bound so that others can get hold of it, and then tied to the command that
        // does the work when it is dispatched. Code that wants a picture saved needs to know only
        // the signal.
        Bind<SaveImageSignal>();
        BindCommand<SaveImageSignal, SaveImageCommand>();
    }

    protected override void InitDatas()
    {
        base.InitDatas();
        Bind<GameRecordStateModel>();
        Bind<GameRoleStateModel>();
        Bind<GameRankVideoStateModel>();
        Bind<GameVideoRecordModel>();
        Bind<GameCenterRecordModel>();
        Bind<GameCountryScoreStateModel>();
        Bind<GameContactRecordStateModel>();
        // One object is bound under two types. Code that asks for LumoGlobalData and code that
        // asks for GameGlobalData must share the same state; an object for each type would let
        // changes made through one go unseen through the other.
        var data = new GameGlobalData();
        BindValue<LumoGlobalData>(data);
        BindValue(data);
        Bind<ShapingRoleData>();
        Bind<ShapingNameChangeSignal>();
        Bind<RoleChosenSignal>();
        BindCommand<RequestGeneralLocalNotificationSignal, GLDNotificationCommand>();
        // Code that knows only the interface gets the game's own class: whoever asks for
        // ILumoAudioData receives a GameAudioData. To swap the implementation, change it here and
        // leave the users alone.
        BindType<ILumoAudioData, GameAudioData>();
        BindType<ILumoMakeupData, GameMakeupData>();
    }

    protected override void InitObjects()
    {
        base.InitObjects();
        // Takes the component that is already on the module's object, if there is one, so that
        // running this again adds no second one. It sits on that object and therefore lives as
        // long as the object does, whatever scene is open.
        LumoLoad.GetOrAddComponent<VisitedHouses>(Object);
    }

    protected override void InitSubModules()
    {
        base.InitSubModules();
        BindSubModule<LumoAssetModule>();
        BindSubModule<ProgressModule>();
        BindSubModule<FTUEModule>();
        BindSubModule<GLDModule>();
        BindSubModule<CountryModule>();
    }

    public override void StartGame()
    {
        // InitRole has to stay behind the set-up, since it takes the role control and the global
        // data from LumoRoot.
        base.StartGame();
        EditorPictures.Register();
        // This is a static setting, not one of a scene, so it holds from here on until other code
        // changes it.
        Pointers.MultiTouch = false;
        InitRole();
    }

    /// <summary>The player's girl is there before any scene asks for her, but hidden.</summary>
    static void InitRole()
    {
        LumoRoot.GetInstance<LumoAssetLoadConfigHolderSignal>()!.Dispatch("");
        // This lookup and the one for the role control must succeed: if either gave null, the next
        // use would throw and the start would break off.
        var data = LumoRoot.GetInstance<GameGlobalData>()!;
        // The player's girl is the first entry of MainRoleNames, so reordering that list changes
        // who she is. The entry's role leads to the configuration ID, while its name is passed on
        // as it stands.
        var (role, name) = data.MainRoleNames[0];
        var girl = LumoRoot.GetInstance<LumoRoleControl>()!.GetOrCreateMainRole(data.GetRoleConfigID(role), name,
            recordDress: true);
        // There may be no girl, and the start then goes on without her. If there is one, whoever
        // wants to show her has to make her object active again.
        if (girl != null)
            girl.Object.ActiveSelf = false;
    }
}
