/*
 * Lays one colour, or a fade from top to bottom, through a letter's coverage bytes onto a sheet.
 * The public Paint clips the letter to the sheet and takes one colour per row from At; the private
 * one blends that row into the premultiplied pixels in whole numbers.
 */
namespace Kiln;

/// <summary>A colour to paint letters with; it may fade into another one from the first row to the last.</summary>
readonly record struct Ink(Color Top, Color Bottom, float From, float To)
{
    /// <summary>
    /// Equal colours make At return before it divides, so 0 and 1 are not used.
    /// </summary>
    public static Ink Plain(Color color) => new(color, color, 0, 1);

    /// <param name="x">Where the letter's origin lies on the sheet.</param>
    public void Paint(Sheet sheet, LetterPicture letter, int x, int y)
    {
        var (left, top) = (x + letter.Box.Left, y + letter.Box.Top);
        // Columns of the letter that lie on the sheet: with left = -3 it starts at column 3. If
        // none remain, the loop slices no row.
        var (first, last) = (Math.Max(0, -left), Math.Min(letter.Box.Width, sheet.Width - left));
        for (var row = Math.Max(0, -top); row < Math.Min(letter.Box.Height, sheet.Height - top) && first < last; row++)
            Paint(sheet.Row(top + row)[(left + first)..], letter.Cover.AsSpan(row * letter.Box.Width)[first..last],
                At(top + row + 0.5f));
    }

    Color At(float row) => Top == Bottom ? Top : Color.Mix(Top, Bottom, Math.Clamp((row - From) / (To - From), 0, 1));

    static void Paint(Span<Rgba> pixels, ReadOnlySpan<byte> cover, Color color)
    {
        var alpha = color.A;
        var (r, g, b, a) = (Whole(color.R * alpha), Whole(color.G * alpha), Whole(color.B * alpha), Whole(alpha));
        for (var i = 0; i < cover.Length; i++)
        {
            int share = cover[i];
            if (share == 0)
                continue;
            ref var pixel = ref pixels[i];
            // What stays of the pixel below: for a = 255 and share = 128 Part gives 128, so 127
            // parts of 255 remain.
            var left = 255 - Part(a * share);
            pixel = new(Sum(r, pixel.R), Sum(g, pixel.G), Sum(b, pixel.B), Sum(a, pixel.A));

            byte Sum(int ink, byte below) => (byte)Part(ink * share + below * left);
        }
    }

    static int Whole(float share) => (int)(share * 255 + 0.5f);

    /// <summary>Divides by 255, rounded.</summary>
    static int Part(int product) => (product + 128 + (product + 128 >> 8)) >> 8;
}
