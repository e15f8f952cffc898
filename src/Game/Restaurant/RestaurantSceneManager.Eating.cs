/*
 * Plays the meal after a dish has been finished. EatFood shows the eaten dish, starts her clip,
 * the camera and the cutlery, and waits for the length of the clip; OnEaten then clears up, brings
 * the menu back and pays out the stars. What the player added is carried over by moving the
 * objects themselves for oatmeal and chocolate, and by hiding unused parts for salad. _isEating is
 * true in between and keeps new dishes and the way on closed.
 */
using SnowTown.Characters.Motion;
using SnowTown.Kit;
using SnowTown.Records;
using SnowTown.Restaurant.Eating;
using SnowTown.Shell.Stars;

namespace SnowTown.Restaurant;

// She eats what the player made, decorations included.
public sealed partial class RestaurantSceneManager
{
    const float ComesClose = 0.9f;

    // Decorations lie on the eaten dish as they lay on the one that was made.
    const float OnOatmeal = 0.07f;
    /// <summary>
    /// The turn of -90 degrees fits the decorations to the axes of the chocolate model they are
    /// hung on.
    /// </summary>
    static readonly Vector3 OnChocolate = new(0, -0.0392f, 0), ChocolateTurn = new(-90, 0, 0);

    /// <summary>By what the player put on the salad: the parts that show it.</summary>
    static readonly (int Decoration, string[] Parts)[] SaladParts =
        [(1, ["salad_itme_02"]), (2, ["salad_itme_04"]), (3, ["salad_itme_01"]), (4, ["salad_itme_03", "salad_itme_005"])];

    /// <summary>
    /// Set by EatFood and cleared by OnEaten; OnfoodTriger and MayGoOn read it.
    /// </summary>
    bool _isEating;

    [Inject] public GenerateStarSingal generateStarSingal { get; set; } = null!;

    /// <summary>Where dishes stand while she eats them, and where she sees them being made.</summary>
    public SceneObject foodAnimPanel { get; set; } = null!;
    public Transform DishPlace { get; set; } = null!;

    // On the table until she takes them.
    public ClipPlayer tableware_Fork { get; set; } = null!;
    public ClipPlayer tableware_spoon { get; set; } = null!;
    public SceneObject forkShadow { get; set; } = null!;
    public SceneObject spoonShadow { get; set; } = null!;

    /// <summary>
    /// Called by OnCloseMiniGame while the finished dish still exists, because its decorations are
    /// taken from it here.
    /// </summary>
    void EatFood(FoodType type, int foodState)
    {
        var meal = Meal.Of(type, foodState);
        _isEating = true;
        CurRole.Animation.Play(meal.Clip);
        Eye.Show(DinerView.Eating, ComesClose);
        var eaten = LumoLoad.InstantiateOrCreate(meal.Model, foodAnimPanel.Transform, LumoLoad.TransStayOption.Local);
        TakeDecorations(type, eaten);
        eaten.Get<ClipPlayer>()?.Play();
        if (type == FoodType.Salad)
            ShowDecorations(eaten);
        Lift(meal);
        // Her clip sets the length of the meal. The dish's own clip and the cutlery run alongside
        // and don't delay the end.
        Run(LumoWait.WaitForTime(CurRole.Animation.GetAnimatinClipLength(meal.Clip), () => OnEaten(type, eaten)));
    }

    /// <summary>They leave the dish that was made before it goes.</summary>
    void TakeDecorations(FoodType type, SceneObject eaten)
    {
        // Both names are looked up before the type is checked, so place may be null and is tested
        // below.
        var place = eaten.Transform.Find(type == FoodType.Oatmeal ? "decoratepanel" : "decPanel");
        if (type is not (FoodType.Oatmeal or FoodType.Chocolate) || place == null || !gamedata.foodAddDecoreate.Exists())
            return;
        var all = gamedata.foodAddDecoreate;
        // The new parent comes first: the local values set below are measured from it.
        all.Transform.SetParent(place);
        all.SetLayer(eaten.Layer);
        (all.Transform.LocalPosition, all.Transform.LocalScale, all.Transform.LocalAngles) =
            type == FoodType.Oatmeal ? (default, new(OnOatmeal), default) : (OnChocolate, Vector3.One, ChocolateTurn);
    }

    void ShowDecorations(SceneObject salad)
    {
        // The model comes with its parts, and those not chosen are switched off. If the list holds
        // 1 and 4, then salad_itme_04 and salad_itme_01 go. A part the model lacks is passed over.
        foreach (var part in SaladParts.Where(row => !gamedata.saladDecorate.Contains(row.Decoration))
            .SelectMany(row => row.Parts))
            if (salad.Transform.Find(part) is { } found)
                found.Object.ActiveSelf = false;
    }

    void Lift(Meal meal)
    {
        // Food eaten by hand leaves fork and spoon on the table, shadows included.
        if (meal.Utensil == Utensil.Hands)
            return;
        var (player, shadow) = meal.Utensil == Utensil.Fork ? (tableware_Fork, forkShadow) : (tableware_spoon, spoonShadow);
        player.Play(meal.UtensilClip);
        Run(showShadowIEnumerator(meal.Lifted.From, meal.Lifted.To, shadow));
    }

    /// <summary>
    /// Hides the shadow while the utensil is in the air. Both times count from the start of the
    /// meal, so the second wait is their difference: with 1 and 3 it waits one second, hides, waits
    /// two more and shows it again.
    /// </summary>
    static IEnumerator showShadowIEnumerator(float hidetime, float showTime, SceneObject target)
    {
        yield return Wait.Seconds(hidetime);
        target.ActiveSelf = false;
        yield return Wait.Seconds(showTime - hidetime);
        target.ActiveSelf = true;
    }

    void OnEaten(FoodType type, SceneObject eaten)
    {
        eaten.Destroy();
        // For these two the decorations hang below the eaten dish and go with it, so the reference
        // must not outlive them.
        if (type is FoodType.Oatmeal or FoodType.Chocolate)
            gamedata.foodAddDecoreate = null;
        // Cleared before the menu returns, so that the next dish can be taken at once.
        _isEating = false;
        BackToMenu();
        OnEatOver(type);
        if (type == FoodType.Chocolate)
            GameCenterData.Instance.AddDrinkChocolateTimes();
    }

    void OnEatOver(FoodType type)
    {
        var (coins, points) = Meal.WorthOf(type);
        generateStarSingal.Dispatch(coins, points);
    }

    /// <summary>
    /// Destroys what she still holds in either hand; an empty hand gives null and is skipped.
    /// </summary>
    void EmptyHands()
    {
        CurRole.LetGo()?.Destroy();
        CurRole.LetGo(InHand.Left)?.Destroy();
    }
}
