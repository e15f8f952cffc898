using System.Globalization;
using SnowTown.Look;

namespace SnowTown.SkiJump.Popups;

/// <summary>Metres in letters: cut off rather than rounded, and small and grey when they don't count.</summary>
static class JumpNumber
{
    static readonly TextStyle Uncounted = Ui.Heading with { Size = 40 };

    public static string Whole(float metres) => MathF.Floor(metres).ToString("N0", CultureInfo.InvariantCulture);

    /// <param name="style">For a jump that counts.</param>
    public static void Show(this Label label, string text, TextStyle style, bool counts)
    {
        (label.Text, label.Style) = (text, counts ? style : Uncounted);
        label.Color = (!counts ? Palette.Stone : style.Outline > 0 ? Palette.White : Palette.Plum).ToColor();
    }
}
