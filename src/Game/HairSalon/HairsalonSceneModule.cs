using SnowTown.Characters.Motion;
using SnowTown.Kit;

namespace SnowTown.HairSalon;

public sealed class HairSalonToNextStepSignal : Signal<HairsalonCategory>;               // a step is finished
public sealed class HairSalonPlayCompletePSSignal : Signal<HairsalonCategory>;           // and what it did can be seen
// she shall do that; whether she goes on by herself
public sealed class HairSalonSwitchAnimationSignal : Signal<QWAnimationData, bool>;
public sealed class HairSalonPutdownHairSignal : Signal<int>;                            // this lock, 1 to 4, was cut

public sealed class HairsalonSceneModule : LumoSceneModuleBase
{
    protected override void InitSignals()
    {
        base.InitSignals();
        Bind<HairSalonToNextStepSignal>();
        Bind<HairSalonPlayCompletePSSignal>();
        Bind<HairSalonSwitchAnimationSignal>();
        Bind<HairSalonPutdownHairSignal>();
    }
}
