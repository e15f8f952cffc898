/*
 * Binds both language signals and ties LumoLanguageSetSingal to LumoLanguageCommand;
 * LumoLanguageUpdateSingal gets no command here.
 */
using SnowTown.Presentation.Texts;

namespace SnowTown.Kit;

public sealed class LumoLocalizationModule : LumoModuleBase
{
    protected override void InitSignals()
    {
        base.InitSignals();
        Bind<LumoLanguageSetSingal>();
        Bind<LumoLanguageUpdateSingal>();
        BindCommand<LumoLanguageSetSingal, LumoLanguageCommand>();
    }
}
