/*
 * Plays whole visits to the restaurant and checks what is paid, when the star comes, and how the
 * helping hand behaves. xUnit makes a new instance for each test, so each has its own running game
 * and its own empty list of earnings, which a handler registered in the constructor fills. Some
 * tests cook with the fixed gestures of RestaurantPlay; others let a HandFollower do what the hand
 * shows until a condition holds.
 */
using SnowTown.Kernel.Contexts;
using SnowTown.Look.Parts;
using SnowTown.Playing;
using SnowTown.Records;
using SnowTown.Shell.Stars;

namespace GameTests.Restaurant;

/// <summary>A hungry evening, played with one finger.</summary>
public sealed class RestaurantVisitTests : IDisposable
{
    readonly Player _game = Player.Start(new() { Scene = "Restaurant" });
    readonly List<(int Coins, int Points)> _earned = [];

    public RestaurantVisitTests()
    {
        // Registered before the first wait, so that no meal can be paid unseen.
        LumoRoot.GetInstance<GenerateStarSingal>()!.Add((coins, points) => _earned.Add((coins, points)));
        _game.Wait(2.5f);
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void AllDishesAreMadeAndEatenAndWinAStar()
    {
        _game.Oatmeal();
        _game.Chocolate();
        _game.Salad();
        // Oatmeal and Chocolate bring 80 points, Salad makes it 130: past the 100 at which the
        // other tests look for the star. Two more dishes then follow in the same visit.
        _game.Until("object NextButton", 30);
        _game.Wait(3);
        _game.Expect("row state GameRecordState currentStar 1");
        _game.Pizza();
        _game.Banana();
        Assert.Equal([(3, 40), (3, 40), (3, 50), (5, 65), (5, 60)], _earned);
        Assert.Equal(1, LumoRoot.GetInstance<GameCenterRecordModel>()!.DrinkChocolateNum);
        Assert.Empty(_game.Journal.Errors);
    }

    [Fact]
    public void WhoDoesNotKnowHowSeesTheHandAgain()
    {
        // The hand has to go through the same round twice, on the menu and inside a dish: seen,
        // gone at a touch, and back within 7 seconds of idling.
        _game.Until(() => HandIsSeen, 2);
        _game.Tap("Pizza");   // it wants to be pulled
        Assert.False(HandIsSeen);
        _game.Until(() => HandIsSeen, 7);
        _game.Order("Pizza");
        _game.Drag("470,350", "900,350", 0.5f);   // some sauce
        Assert.False(HandIsSeen);
        _game.Until(() => HandIsSeen, 7);
    }

    [Theory]
    [InlineData("Oatmeal")]
    [InlineData("Banana")]
    [InlineData("Salad")]
    [InlineData("Pizza")]
    [InlineData("Chocolate")]
    public void HandsAloneLeadToTheStarAndOnWhicheverDishComesFirst(string dish)
    {
        _game.Order(dish);
        var child = new HandFollower(_game);
        // One dish is not enough, whichever comes first: Pizza, for instance, pays 65 and leaves
        // 35 to be earned by what the hand offers next.
        child.PlayUntil(() => _earned.Sum(meal => meal.Points) >= 100, seconds: 260);
        _game.Until("object NextButton", 30);
        _game.Wait(3);
        _game.Expect("row state GameRecordState currentStar 1");
        child.PlayUntil(() => Scenes.Current != "Restaurant", seconds: 20);   // no further dish
    }

    /// <summary>It takes the most precise way of the hand; the dish is smaller there.</summary>
    [Fact]
    public void HandsLeadThroughAPizzaInHalfAScreen()
    {
        _game.Order("Pizza");
        _game.Resize(640, 720);
        new HandFollower(_game).PlayUntil(() => _earned.Count == 1, seconds: 120);
    }

    /// <summary>It came from where the dish had been.</summary>
    [Fact]
    public void TheHandStaysWithItsDishWhenTheWindowChanges()
    {
        _game.Until(() => HandIsSeen, 2);
        _game.Resize(640, 720);
        new HandFollower(_game).PlayUntil(() => SceneObject.Find("GameClose") != null, seconds: 20);
    }

    [Fact]
    public void TheBowlTiltsWithTheFingerAndStopsAtItsEnds()
    {
        _game.Order("Oatmeal");
        var tilt = SceneObject.Find("Tilt")!.Transform;
        // Angles are read between 0 and 360, so a tilt just below zero shows as 359. Three equal
        // drags have to end at the same angle, which proves a stop and not a sum; the opposite
        // drag ends at 325.
        for (var i = 0; i < 3; i++)
        {
            _game.Drag("640,200", "640,330", 0.3f);
            Assert.Equal(359, tilt.LocalAngles.X, 0.1f);
        }
        _game.Drag("640,400", "640,150", 0.3f);
        Assert.Equal(325, tilt.LocalAngles.X, 0.1f);
    }

    static bool HandIsSeen => SceneObject.FindAll<Hand>().Any();

    [Fact]
    public void WhoLeavesADishGetsTheMenuBackAndNothingToEat()
    {
        _game.Order("Pizza");
        _game.Press(Key.Escape);
        _game.Wait(1);
        _game.Expect("no object GameClose");
        _game.Order("Oatmeal");
        _game.Tap("GameClose");
        // Long enough for a payment that was still under way to arrive and be noticed.
        _game.Wait(12);
        Assert.Empty(_earned);
        _game.Drag("Oatmeal", "300,600", 0.4f);   // beside the table
        _game.Wait(1);
        _game.Expect("no object GameClose");
        _game.Expect("scene Restaurant");
        Assert.Empty(_game.Journal.Errors);
    }

    /// <summary>The way on would throw the dish away.</summary>
    [Fact]
    public void AStarLeavesHerTimeToFinishTheNextDish()
    {
        _game.Order("Pizza");
        // Dispatches the 100 points by hand, so the star comes while the pizza is still
        // unfinished. NextButton has to wait until the dish is left.
        LumoRoot.GetInstance<GoldFlyToScoreBarFinishSignal>()!.Dispatch(100);
        _game.Until($"object {GameFinishedStarView.Template}");
        _game.Until($"no object {GameFinishedStarView.Template}");
        _game.Wait(1);
        _game.Expect("no object NextButton");
        _game.Tap("GameClose");
        _game.Until("object NextButton", 3);
    }
}
