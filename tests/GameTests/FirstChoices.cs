using SnowTown.Playing;

namespace GameTests;

/// <summary>What a new player is asked before her first run.</summary>
static class FirstChoices
{
    /// <summary>From the cover page on. Her age is her own business.</summary>
    public static void Begin(this Player game)
    {
        game.Until("object GameAgeGatePopup", 20);
        game.Wait(0.6f);
        game.Tap("SkipButton");
        game.Wait(1.5f);
        game.Tap("StartButton");
    }

    /// <summary>She takes the flag that is offered. Ends when the girls stand there.</summary>
    public static void ConfirmCountry(this Player game)
    {
        game.Until(() => IsThere("SelectCountryPopup") || IsThere("RoleStage"), 30);
        if (IsThere("SelectCountryPopup"))
        {
            game.Wait(1);
            game.Tap("OkButton");
            game.Until(() => IsThere("RoleStage"));
        }
        game.Wait(2);
    }

    static bool IsThere(string name) => SceneObject.Find(name) != null;
}
