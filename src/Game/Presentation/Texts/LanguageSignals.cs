namespace SnowTown.Presentation.Texts;

public sealed class LumoLanguageSetSingal : Signal<LumoLanguage>;   // the player wants another language
public sealed class LumoLanguageUpdateSingal : Signal;              // all texts have changed: show yours anew

public sealed class LumoLanguageCommand : Command
{
    [Inject] public LumoLanguage languageType { get; set; }
    [Inject] public LumoLanguageUpdateSingal updateSignal { get; set; } = null!;

    public override void Execute()
    {
        if (languageType == LumoLanguageSetting.Language)
            return;
        LumoLanguageSetting.SetLanguage(languageType);
        updateSignal.Dispatch();
    }
}
