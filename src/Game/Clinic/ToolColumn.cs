using SnowTown.Clinic.Tools;
using SnowTown.Look;
using SnowTown.Shell.Stars;

namespace SnowTown.Clinic;

/// <summary>
/// Where the tools lie, at the right edge. A narrow window leaves them no gap to be missed in: they lie staggered, and larger.
/// </summary>
public sealed class ToolColumn : SceneComponent
{
    public const float Pitch = 89;

    const float Height = 748, Margin = 10, Outside = 20, SlideSeconds = 0.4f;
    const float Narrow = 900;   // screen units across

    /// <param name="Width">Of the column.</param>
    /// <param name="Icon">Its size.</param>
    /// <param name="Aside">From the column's middle, to the right and to the left in turns.</param>
    readonly record struct Form(float Width, float Icon, float Aside);

    static readonly Form InOneRow = new(120, 94, 0), Staggered = new(210, 126, 42);

    static Form Now => Screen.Width < Narrow ? Staggered : InOneRow;

    public bool IsThere { get; private set; }

    /// <summary>What is left of the window is for her and her bear.</summary>
    public static float Room => Screen.Width - Now.Width - Margin;

    float X => IsThere ? Now.Width / 2 + Margin : -Now.Width / 2 - Outside;

    protected override void OnStart()
    {
        Screen.Resized += Arrange;
        Arrange();
    }

    protected override void OnDestroyed() => Screen.Resized -= Arrange;

    /// <summary>It comes from the right, and each tool says hello; or it makes way for the button that leads on.</summary>
    public void Slide(bool comes)
    {
        var from = X;
        IsThere = comes;
        Tween.Value(Object, from, X, SlideSeconds, x => Object.At(Corner.Right, x, 0)).With(comes ? Ease.OutBack : Ease.InBack);
        if (!comes)
            return;
        var after = SlideSeconds;
        foreach (var tool in Object.GetAll<ClinicItemView>(Search.Below))
            tool.Object.Appear(after += 0.05f);
    }

    void Arrange()
    {
        var (width, icon, aside) = Now;
        Object.Sized(width, Height).At(Corner.Right, X, 0);
        foreach (var tool in Object.GetAll<ClinicItemView>(Search.Below))
        {
            var number = (int)tool.ItemID;
            var x = number % 2 == 0 ? -aside : aside;
            tool.Object.Sized(aside == 0 ? width : width / 2, aside == 0 ? Pitch : 2 * Pitch).At(x, (4.5f - number) * Pitch);
            tool.mainShowIcon.Sized(icon, icon);
        }
        Object.Get<Canvas>(Search.Above)!.Object.Get<GameGenerateStarView>(Search.Below)!.starRange = StarParts.CoinRow(Room);
    }
}
