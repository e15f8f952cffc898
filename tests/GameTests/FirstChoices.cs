using SnowTown.Playing;

namespace GameTests;

/// <summary>What a new player is asked before her first run.</summary>
static class FirstChoices
{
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
