namespace SnowTown.Kit.Buttons;

public sealed class LumoUIButtonClickSignal : Signal<LumoUINormalButton>;               // a button was clicked, anywhere
public sealed class LumoUIButtonTriggerClickSignal : Signal<LumoUIButtonIDProperty>;    // whoever has this name clicks itself

/// <summary>What all buttons share.</summary>
public sealed class LumoUIBasicModule : LumoModuleBase
{
    protected override void InitSignals()
    {
        base.InitSignals();
        Bind<LumoUIButtonClickSignal>();
        Bind<LumoUIButtonTriggerClickSignal>();
    }
}
