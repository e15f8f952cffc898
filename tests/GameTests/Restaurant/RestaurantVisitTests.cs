using SnowTown.Kit;
using SnowTown.Places;
using SnowTown.Playing;
using SnowTown.Shell.Stars;

namespace GameTests.Restaurant;

/// <summary>A hungry evening, played with one finger.</summary>
public sealed class RestaurantVisitTests : IDisposable
{
    readonly Player _game = Player.Start(new() { Scene = "Restaurant" });
    readonly List<(int Coins, int Points)> _earned = [];

    public RestaurantVisitTests()
    {
        LumoRoot.GetInstance<GenerateStarSingal>()!.Add((coins, points) => _earned.Add((coins, points)));
        _game.Wait(2.5f);
    }

    public void Dispose() => _game.Dispose();

    void Order(string dish)
    {
        _game.Drag(dish, "Plate", 0.6f);
        _game.Wait(1.6f);
        _game.Expect("object GameClose");
    }

    void Stroke(string from, string to, float seconds, float wait)
    {
        _game.Drag(from, to, seconds);
        _game.Wait(wait);
    }

    void Put(string ingredient, string at) => Stroke(ingredient, at, 0.4f, 0.4f);

    /// <summary>She eats, and the menu is back.</summary>
    void Eaten()
    {
        var before = _earned.Count;
        for (var i = 0; i < 40 && _earned.Count == before; i++)
            _game.Wait(0.5f);
        Assert.Equal(before + 1, _earned.Count);
        _game.Wait(1.5f);
    }

    void Oatmeal()
    {
        Order("Oatmeal");
        Put("Oatmeal_001", "730,360");
        Put("Oatmeal_004", "800,330");
        _game.Tap("FinishGame");
        Eaten();
    }

    void Chocolate()
    {
        Order("Chocolate");
        Stroke("890,380", "600,380", 0.9f, 4.5f);
        Put("Chocolate_002", "750,380");
        _game.Wait(1.2f);
        Put("Chocolate_008", "750,380");
        _game.Tap("FinishGame");
        Eaten();
    }

    void Salad()
    {
        Order("Salad");
        for (var cut = 0; cut < 5; cut++)
            Stroke("740,480", cut < 3 ? "740,300" : "960,480", 0.3f, 0.8f);
        _game.Wait(1);
        for (var push = 0; push < 3; push++)
            Stroke("950,450", "700,420", 0.3f, 2);
        _game.Wait(1);
        for (var rub = 0; rub < 2; rub++)
            Stroke("640,400", "880,400", 1.4f, 0.2f);
        _game.Wait(1.5f);
        Stroke("900,500", "700,380", 0.6f, 2.5f);
        Put("Salad_001", "720,380");
        _game.Tap("FinishGame");
        Eaten();
    }

    void Pizza()
    {
        Order("Pizza");
        for (var y = 230; y <= 520; y += 40)
            Stroke($"470,{y}", $"1010,{y}", 0.6f, 0);
        _game.Wait(1.5f);
        for (var rub = 0; rub < 3; rub++)
            Stroke("640,400", "880,400", 1.2f, 0);
        _game.Wait(1.5f);
        Put("Pizza_001", "740,380");
        _game.Tap("NextStep");
        _game.Wait(9.5f);
        for (var cut = 0; cut < 3; cut++)
            Stroke("840,260", "600,400", 0.4f, 0.9f);
        Eaten();
    }

    void Banana()
    {
        Order("Banana");
        for (var stroke = 0; stroke < 14 && SceneObject.Find("GameClose") != null; stroke++)
            Stroke("700,480", "700,320", 0.3f, stroke == 3 ? 3 : 0.6f);
        Eaten();
    }

    [Fact]
    public void AllDishesAreMadeAndEatenAndWinAStar()
    {
        Oatmeal();
        Chocolate();
        Salad();
        _game.Until("object NextButton", 30);
        _game.Wait(3);
        _game.Expect("row state GameRecordState currentStar 1");
        Pizza();
        Banana();
        Assert.Equal([(3, 40), (3, 40), (3, 50), (5, 65), (5, 60)], _earned);
        Assert.Equal(1, LumoRoot.GetInstance<GameCenterRecordModel>()!.DrinkChocolateNum);
        Assert.Empty(_game.Journal.Errors);
    }

    [Fact]
    public void WhoLeavesADishGetsTheMenuBackAndNothingToEat()
    {
        Order("Pizza");
        _game.Press(Key.Escape);
        _game.Wait(1);
        _game.Expect("no object GameClose");
        Order("Oatmeal");
        _game.Tap("GameClose");
        _game.Wait(12);
        Assert.Empty(_earned);
        _game.Drag("Oatmeal", "300,600", 0.4f);   // beside the table
        _game.Wait(1);
        _game.Expect("no object GameClose");
        _game.Expect("scene Restaurant");
        Assert.Empty(_game.Journal.Errors);
    }
}
