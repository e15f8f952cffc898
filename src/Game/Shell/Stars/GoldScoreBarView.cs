using SnowTown.Kit;
using SnowTown.Look;
using SnowTown.Look.Parts;
using SnowTown.Presentation;

namespace SnowTown.Shell.Stars;

/// <summary>The way to the star: each coin that lands fills the bar a little, and a full one brings the star.</summary>
public sealed class GoldScoreBarView : GameView
{
    const int MAX_VALUE = 100;
    const float FillSeconds = 25 / 60f, SlowestFill = 0.3f;   // the second one a second

    float value, fill;

    /// <summary>The fill changes so much a second until it is where the points are.</summary>
    float add_off;

    [Inject] public GoldFlyToScoreBarFinishSignal goldFlyToScoreBarFinishSignal { get; set; } = null!;
    [Inject] public GoldScoreBarResetSignal goldScoreBarResetSignal { get; set; } = null!;

    public Bar Progress { get; set; } = null!;

    /// <summary>From 0 to 1; set it before the bar starts.</summary>
    public float StartProgress { get; set; }
    public bool isStarFull => fill >= 1;

    float crt_pro => value / MAX_VALUE;

    public int CurScore() => (int)MathF.Round(fill * MAX_VALUE);

    public void setValue(int add)
    {
        Progress.Icon!.Object.Bump();
        if (value >= MAX_VALUE)
            return;
        value = Math.Clamp(value + add, 0, MAX_VALUE);
        if (value == MAX_VALUE)
            StarOnItsWay.Note();
        var way = crt_pro - fill;
        add_off = MathF.CopySign(Math.Max(MathF.Abs(way) / FillSeconds, SlowestFill), way);
    }

    public void resetHandler()
    {
        value = MathF.Round(StartProgress * MAX_VALUE);
        add_off = 0;
        Show(StartProgress);
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(goldFlyToScoreBarFinishSignal, setValue);
        Listen(goldScoreBarResetSignal, resetHandler);
    }

    protected override void OnStart()
    {
        base.OnStart();
        StartProgress = Math.Clamp(StartProgress, 0, 1);
        resetHandler();
    }

    protected override void OnFrame()
    {
        if (App.IsDeveloper && Keys.Pressed(Key.W))
        {
            StarOnItsWay.Note();
            ShowStar();
        }
        if (fill == crt_pro || add_off == 0)
            return;
        var step = add_off * Clock.Delta;
        Show(MathF.Abs(crt_pro - fill) <= MathF.Abs(step) ? crt_pro : fill + step);
        if (!isStarFull || step < 0)
            return;
        Log.Info("星星已满");
        ShowStar();
    }

    static void ShowStar() => LumoMainController.ShowPopup(GameFinishedStarView.Template);

    void Show(float share)
    {
        fill = share;
        Progress.Show(share);
        Progress.Label.Text = $"{Smooth(CurScore())}/{MAX_VALUE}";
    }

    // Three coins of uneven worth make 35 and 70; what lies one beside it would only look like a mistake.
    static int Smooth(int score) => score switch
    {
        34 or 36 => 35,
        69 or 71 => 70,
        _ => score,
    };
}
