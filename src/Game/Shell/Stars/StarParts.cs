using SnowTown.Look;
using SnowTown.Look.Parts;
using SnowTown.Presentation.Widgets;

namespace SnowTown.Shell.Stars;

/// <summary>What a place needs on its screen so that its player can earn a star.</summary>
public static class StarParts
{
    const float BarFits = 760;   // screen units: between the way home and a wheel
    const float CoinsLieAt = 92, CoinSlot = 92, FirstCoin = 76;

    /// <summary>The score bar and the coins, where all places have them.</summary>
    public static GoldScoreBarView AddTo(SceneObject sheet, float startProgress = 0)
    {
        var bar = ScoreBar(sheet, startProgress);
        Coins(sheet);
        return bar;
    }

    public static GoldScoreBarView ScoreBar(SceneObject sheet, float startProgress = 0)
    {
        var bar = Ui.ScoreBar(sheet);
        bar.Object.Add<NarrowFit>(fit => fit.Needed = BarFits);
        return Scored(bar, startProgress);
    }

    /// <summary>Lets any bar with an icon collect the coins.</summary>
    public static GoldScoreBarView Scored(Bar bar, float startProgress = 0)
    {
        bar.Icon!.Object.Name = GameGoldMoveView.TargetName;
        return bar.Object.Add<GoldScoreBarView>(view => (view.Progress, view.StartProgress) = (bar, startProgress));
    }

    /// <summary>Coins pop up in the lower left corner, where they hide nothing of her. Up to five at once.</summary>
    public static GameGenerateStarView Coins(SceneObject sheet)
    {
        var ground = sheet.Child("Anchor_Bottom").Sized(10, 10).At(Corner.BottomLeft, 0, 0);
        return ground.Add<GameGenerateStarView>(view =>
        {
            view.y = CoinsLieAt;
            view.starRange = CoinRow(float.PositiveInfinity);
        });
    }

    /// <summary>Where coins may lie left of something that begins at x: in little room they lie on each other.</summary>
    public static Vector2[] CoinRow(float x)
    {
        const int coins = 5;
        const float strays = 0.15f;   // share of the way to the next
        var pitch = Math.Clamp((x - FirstCoin - CoinSlot / 2) / (coins - 1 + strays), CoinSlot / 4, CoinSlot);
        return [.. Enumerable.Range(0, coins)
            .Select(slot => new Vector2(FirstCoin) + pitch * new Vector2(slot - strays, slot + strays))];
    }

    /// <summary>How many stars she has: one for each that is to be won, and the numbers beside them.</summary>
    public static ProgressBarControl Goals(SceneObject parent)
    {
        var bar = Ui.Bar(parent, "StarProgress", Palette.Yellow, 380, 40);
        bar.Label.Object.Filling(428, -10, -166, -10);
        bar.Label.Style = Ui.OnColor(Palette.Violet, 44) with { Align = Align.Left };
        bar.Object.Get<Picture>()!.Sprite = Sprites.Track(Palette.Violet);
        return bar.Object.Add<ProgressBarControl>(control => control.Bar = bar);
    }
}
