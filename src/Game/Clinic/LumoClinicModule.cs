using SnowTown.Clinic.Tools;
using SnowTown.Kit;

namespace SnowTown.Clinic;

/// <summary>The doctor's tools.</summary>
public enum GameClinicItemId
{
    None = 0,
    Injector = 1,
    Thermometer = 2,
    Stethoscope = 3,
    Pill = 4,
    Spray = 5,
    Cotton = 6,
    IceBag = 7,

    /// <summary>The X-ray frame.</summary>
    Perspective = 8,
}

static class GameClinicItems
{
    /// <summary>It helps little by little, for as long as it is there.</summary>
    public static bool IsRubbed(this GameClinicItemId id) => id is GameClinicItemId.Spray or GameClinicItemId.Cotton;
}

public sealed class ClinicTipsSignal : Signal<GameClinicItemId, bool>;    // where this tool belongs shall be seen, or no longer
public sealed class ClinicHandSignal : Signal<bool>;                      // a hand shows the way
public sealed class ClinicResetAnim : Signal<bool>;                       // she waits: still, or as she likes
public sealed class ClinicPlayAnim : Signal<GameClinicItemId>;            // this tool has found its place
public sealed class ClinicItemDragSingal : Signal<bool>;                  // tools may be taken
public sealed class ClinicPlayWinAnim : Signal;                           // she is well
public sealed class ClinicItemComplete : Signal;                          // a tool has got its tick
public sealed class UIScaleEffectSignal : Signal<ItemsDragScale>;         // this one is looked at

public sealed class LumoClinicModule : LumoSceneModuleBase
{
    protected override void InitSignals()
    {
        base.InitSignals();
        Bind<ClinicTipsSignal>();
        Bind<ClinicHandSignal>();
        Bind<ClinicResetAnim>();
        Bind<ClinicPlayAnim>();
        Bind<ClinicItemDragSingal>();
        Bind<ClinicPlayWinAnim>();
        Bind<ClinicItemComplete>();
        Bind<UIScaleEffectSignal>();
    }

    protected override void InitDatas()
    {
        base.InitDatas();
        Bind<LumoClinicData>();
    }
}
