/*
 * Plays each dish of the restaurant from the menu to the last bite, as extension methods on Player
 * that the tests call one after another. A dish starts with Order, which needs the menu on the
 * screen, goes on with strokes and pauses in a fixed order, and ends in Eaten, which leaves the
 * game at the menu for the next dish. Nothing is kept between calls; all state lives in the game
 * itself.
 */
using SnowTown.Kernel.Contexts;
using SnowTown.Playing;
using SnowTown.Shell.Stars;

namespace GameTests.Restaurant;

/// <summary>How a child cooks, with one finger.</summary>
static class RestaurantPlay
{
    public static void Order(this Player game, string dish)
    {
        game.Drag(dish, "Plate", 0.6f);
        game.Wait(1.6f);
        game.Expect("object GameClose");
    }

    static void Stroke(this Player game, string from, string to, float seconds, float wait)
    {
        game.Drag(from, to, seconds);
        game.Wait(wait);
    }

    static void Put(this Player game, string ingredient, string at) => game.Stroke(ingredient, at, 0.4f, 0.4f);

    /// <summary>She eats, and the menu is back.</summary>
    static void Eaten(this Player game)
    {
        // Notice hears only what is dispatched while it is registered, so Eaten has to be called
        // before the meal is paid. Add and Remove both get the named local function, because a
        // second lambda would not equal the first and would stay registered.
        var paid = LumoRoot.GetInstance<GenerateStarSingal>()!;
        var isEaten = false;
        void Notice(int coins, int points) => isEaten = true;
        paid.Add(Notice);
        game.Until(() => isEaten, 20);
        paid.Remove(Notice);
        game.Wait(1.5f);
    }

    public static void Oatmeal(this Player game)
    {
        game.Order("Oatmeal");
        game.Put("Oatmeal_001", "640,250");
        game.Put("Oatmeal_004", "700,220");
        game.Tap("FinishGame");
        game.Eaten();
    }

    public static void Chocolate(this Player game)
    {
        game.Order("Chocolate");
        game.Stroke("890,330", "600,330", 0.9f, 4.5f);
        game.Put("Chocolate_002", "620,380");
        game.Wait(1.2f);
        game.Put("Chocolate_008", "620,380");
        game.Tap("FinishGame");
        game.Eaten();
    }

    public static void Salad(this Player game)
    {
        game.Order("Salad");
        // Cuts 0 to 2 run along y, cuts 3 and 4 along x from the same point.
        for (var cut = 0; cut < 5; cut++)
            game.Stroke("740,480", cut < 3 ? "740,300" : "960,480", 0.3f, 0.8f);
        game.Wait(1);
        for (var push = 0; push < 3; push++)
            game.Stroke("950,450", "700,420", 0.3f, 2);
        game.Wait(1);
        for (var rub = 0; rub < 2; rub++)
            game.Stroke("640,400", "880,400", 1.4f, 0.2f);
        game.Wait(1.5f);
        game.Stroke("900,500", "700,380", 0.6f, 2.5f);
        game.Put("Salad_001", "690,320");
        game.Tap("FinishGame");
        game.Eaten();
    }

    public static void Pizza(this Player game)
    {
        game.Order("Pizza");
        // Fifteen strokes without a pause, at y = 100, 122 and so on up to 408, cover the surface
        // line by line.
        for (var y = 100; y <= 410; y += 22)
            game.Stroke($"420,{y}", $"940,{y}", 0.4f, 0);
        game.Wait(1.5f);
        for (var rub = 0; rub < 3; rub++)
            game.Stroke("640,400", "880,400", 1.2f, 0);
        game.Wait(1.5f);
        game.Put("Pizza_001", "640,240");
        game.Tap("NextStep");
        game.Wait(9.5f);
        for (var cut = 0; cut < 3; cut++)
            game.Stroke("840,260", "600,400", 0.4f, 0.9f);
        // she gets the piece with something on it
        game.Until(() => SceneObject.Find("decorate") is { Transform.Children.Count: > 0 }, 5);
        game.Eaten();
    }

    public static void Banana(this Player game)
    {
        game.Order("Banana");
        // Ends early once GameClose is gone, so 14 is only an upper limit; the fourth stroke is
        // followed by 3 seconds instead of 0.6.
        for (var stroke = 0; stroke < 14 && SceneObject.Find("GameClose") != null; stroke++)
            game.Stroke("700,480", "700,320", 0.3f, stroke == 3 ? 3 : 0.6f);
        game.Eaten();
    }
}
