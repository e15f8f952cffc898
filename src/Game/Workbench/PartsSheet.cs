/*
 * Fills five scenes with interface parts at fixed sample values, so that their looks can be judged
 * without any game data. Each scene method makes its own sheet and places the parts on it; the
 * first one passes its sheet to four helpers, each covering one region. The scenes share nothing
 * but the list of clothes, and the numbers are chosen by eye for a layout where parts belong
 * together, so neighbours should be moved together.
 */
using SkiaSharp;
using SnowTown.Look;
using static SnowTown.Look.Palette;

namespace SnowTown.Workbench;

/// <summary>Every part that screens are built from, on two sheets. For developers; the game never leads here.</summary>
static class PartsSheet
{
    /// <summary>
    /// The names serve both as object names and as icon names, so each entry needs an icon. Their
    /// order is the order in the tabs, the list and the wheel.
    /// </summary>
    static readonly string[] Clothes = ["dress", "hat", "shoe", "goggles", "skis", "poles", "magnet"];

    [Scene("PartsSheet")]
    static void Build()
    {
        var sheet = Ui.Sheet();
        sheet.Child("Ground").Filling().Add<Picture>(ground => ground.Color = SnowShade.ToColor());
        Buttons(sheet);
        Counting(sheet);
        Choosing(sheet);
        Speaking(sheet);
    }

    static void Buttons(SceneObject sheet)
    {
        Ui.Button(sheet, "Play", "Play", Rose, "play").At(Corner.TopLeft, 150, 60);
        Ui.Button(sheet, "Collect", "Collect", Leaf).At(Corner.TopLeft, 425, 60);
        // At returns the button itself, which lets the state be set in the same statement.
        Ui.Button(sheet, "Locked", "Locked", Leaf, "lock").At(Corner.TopLeft, 150, 160).Interactive = false;
        Ui.Button(sheet, "TryOn", "Try on", Sky).At(Corner.TopLeft, 425, 160);
        (string, SKColor)[] round =
        [
            ("home", Sky), ("back", Amber), ("next", Leaf), ("settings", Violet), ("music", Pink), ("sound", Mint),
            ("pause", Blue), ("restart", Coral),
        ];
        // The eight buttons stand 74 apart, with centres from 52 to 52 + 7 * 74 = 570. The first
        // part of each pair is both name and icon.
        for (var i = 0; i < round.Length; i++)
            Ui.RoundButton(sheet, round[i].Item1, round[i].Item1, round[i].Item2, 33).At(Corner.TopLeft, 52 + i * 74, 250);
    }

    static void Counting(SceneObject sheet)
    {
        var score = Ui.Bar(sheet, "Score", Pink, icon: "star").At(Corner.TopLeft, 250, 330);
        // The filling and the text are set separately, so 0.27 and "27/100" have to be changed
        // together.
        score.Value = 0.27f;
        score.Label.Text = "27/100";
        var coins = Ui.Counter(sheet, "Coins", "coin", 220).At(Corner.BottomLeft, 560, 125);
        coins.Value = 12450;
        Ui.Badge(coins.Object);
        // With 0.7 the bar has passed the stars at 0.33 and 0.66 but not the one at 1, so both
        // states of a star can be seen.
        Ui.Bar(sheet, "Way", Mint, 380).At(Corner.BottomLeft, 700, 50).AddStar(0.33f).AddStar(0.66f).AddStar(1).Value = 0.7f;
        Ui.Switch(sheet, "On", true).At(Corner.BottomLeft, 745, 125);
        Ui.Switch(sheet, "Off").At(Corner.BottomLeft, 865, 125);
        Ui.Slider(sheet, "Slider", Violet, 220).At(Corner.BottomLeft, 140, 40).Value = 0.6f;
        Ui.Input(sheet, "Name", 200).At(Corner.BottomLeft, 380, 44).Text = "Maddie";
    }

    static void Choosing(SceneObject sheet)
    {
        var panel = sheet.Child("Panel").Sized(690, 420).At(310, 130);
        Ui.Panel(panel, Pink);
        Ui.Ribbon(panel, "Title", "Choose your outfit", Pink);
        Ui.CloseButton(panel);
        // Takes the first five names, up to "skis"; "poles" and "magnet" appear only in the list
        // and on the wheel.
        Ui.Tabs(panel, "Tabs", Lilac, Clothes[..5]).At(0, 60);
        // Seven cells of 110 need at least 770, more than the width of 600, so there is something
        // to scroll.
        var list = Ui.List(panel, "List", new(600, 130), new(110, 110), horizontal: true).At(0, -90);
        foreach (var item in Clothes)
        {
            var dish = Ui.Items(list).Child(item);
            // The hat alone passes true, which puts one dish of the other kind among the plain
            // ones.
            dish.Add<Picture>(p => p.Sprite = Sprites.Dish(Lilac, item == "hat"));
            Ui.Icon(dish, "Icon", item, 70);
        }
    }

    static void Speaking(SceneObject sheet)
    {
        Ui.Bubble(sheet, "Bubble", "Brr, my ears are cold!\nShall we look for a warm hat?", Pink).At(Corner.BottomLeft, 300, 280);
        var task = sheet.Child("Task").Sized(380, 82).At(Corner.BottomLeft, 220, 125);
        Ui.Card(task);
        Ui.Icon(task, "Icon", "pizza", 62).At(Corner.Left, 52, 0);
        // The margins keep the text off its neighbours: the icon, centred at 52 and 62 wide, ends
        // at 83, inside the 100 left free for it, and 80 are kept for the tick.
        Ui.Text(task, "Text", "Bake a pizza", Ui.Body with { Align = Align.Left }).Filling(100, 6, 80, 6);
        Ui.Tick(task).At(Corner.Right, 46, 0);
        var result = sheet.Child("Result").Sized(340, 210).At(Corner.BottomRight, 200, 130);
        Ui.Panel(result, Ice);
        Ui.Ribbon(result, "Title", "New record!", Violet, 64);
        Ui.Stars(result, "Stars", 3).At(0, -10).Won = 2;
    }

    [Scene("WheelSheet")]
    static void BuildWheel()
    {
        var sheet = Ui.Sheet();
        sheet.Child("Ground").Filling().Add<Picture>(ground => ground.Color = SnowShade.ToColor());
        var wheel = Ui.Wheel(sheet, "Wheel", Pink);
        foreach (var name in Clothes)
        {
            var item = wheel.scaleParent.Child(name);
            // An item gets its wheel parts and its icon before it is handed to the wheel by
            // InitAgeItems.
            Ui.WheelItem(item).Icon.Sprite = Sprites.Icon(name);
            wheel.InitAgeItems(item);
        }
        Ui.Beckon(Ui.RoundButton(sheet, "Next", "next", Leaf, 52).At(Corner.BottomRight, 77, 80).Object);
        Ui.Logo(sheet, "Logo", "Snow Town", 150).At(-250, 180);
        Ui.Rays(sheet, "Rays", Yellow, 460).At(-330, -150);
        // Shares its position with the rays above, so that they spread from behind the star.
        Ui.Icon(sheet, "Star", "star", 170).At(-330, -150);
        Ui.Hand(sheet).Press(0, -100);
    }

    [Scene("NightSheet")]
    static void BuildNight()
    {
        var sheet = Ui.Sheet();
        Ui.WinterNight(sheet);
        Ui.Logo(sheet, "Logo", "Snow Town", 130).At(0, 150);
        var bar = Ui.Bar(sheet, "Bar", Pink, 540, 36).At(0, -262);
        bar.Value = 0.6f;
        // The bar reaches from -270 to 270, so a value of 0.6 ends at -270 + 324 = 54. The skier
        // at 60 stands about there; a new value needs a new place.
        Ui.Icon(sheet, "Skier", "skier", 84).At(60, -222);
        Ui.Text(sheet, "Hint", "Warm socks first, then the skis!").Sized(700, 50).At(0, -325);
    }

    [Scene("RewardSheet")]
    static void BuildReward()
    {
        var sheet = Ui.Sheet();
        Ui.WinterNight(sheet);
        Ui.HomeButton(sheet);
        Ui.PauseButton(sheet);
        var score = Ui.ScoreBar(sheet);
        // The same part as the stars, drawn with hearts: two of three are won.
        Ui.Stars(sheet, "Hearts", 3, 60, "heart").At(Corner.TopLeft, 130, 130).Won = 2;
        Ui.Portrait(sheet, "Portrait", Sprites.WinterNight.ToTexture(4), Pink, 56).At(Corner.Top, 60, 76);
        Ui.Story(sheet, "Story", "Yuri", "Welcome to Snow Town, Maddie!\nAre you ready for your first run?",
            Pink).Object.At(Corner.Bottom, 60, 140);
        Ui.Confetti(sheet);
        Ui.Shout(sheet, "Excellent!", 4).At(0, 60);
        // The coins fly to the score bar's icon, which must exist. Each call of the callback adds
        // a tenth to the score.
        Ui.Coins(sheet).Fly(new(100, -120), score.Icon!.Object, 5, () => score.Value += 0.1f);
        Ui.Beckon(Ui.NextButton(sheet).Object);
    }

    [Scene("SpotlightSheet")]
    static void BuildSpotlight()
    {
        var sheet = Ui.Sheet();
        Ui.WinterNight(sheet);
        Ui.Spotlight(sheet).Show(-158, -86, 110);
        // The hand presses 18 to the right of and 14 below the point given to the spotlight, so
        // the two belong together when either is moved.
        Ui.Hand(sheet).Press(-140, -100);
    }
}
