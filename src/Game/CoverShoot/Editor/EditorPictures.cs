/*
 * Registers the editor's pictures under the names that CoverCategoryExtensions puts together from
 * a prefix and a number. Register has to run before the editor asks for them. It only stores
 * painters: a picture is painted when Resources calls the function stored for it. Painters of
 * grounds and sheets use the full page size, and Add scales the canvas for them.
 */
using SkiaSharp;
using SnowTown.CoverShoot.Covers;
using SnowTown.Look;
using SnowTown.Look.Icons;
using SnowTown.Look.Painting;

namespace SnowTown.CoverShoot.Editor;

/// <summary>Grounds, stickers, thin sheets and mastheads, by the names that the editor asks for.</summary>
static class EditorPictures
{
    const float W = CoverDesign.Width, H = CoverDesign.Height;

    /// <summary>
    /// Friends are stickers 1 to 4 and Signs follow from 5, which is the star. Together they make
    /// the 15 that the category's row counts, so a new one needs a change there too.
    /// </summary>
    static readonly string[] Friends = ["Snowman", "Penguin", "Bunny", "Bear"];
    static readonly string[] Signs =
        ["star", "heart", "crown", "gift", "medal", "snowflake", "music", "trophy", "camera", "skis", "flag"];
    /// <summary>
    /// One for each cover design, by position: with fewer entries than designs, Register would
    /// fail.
    /// </summary>
    static readonly string[] Scattered = ["snowflake", "star", "heart", "music", "gift", "crown"];

    public static void Register()
    {
        for (var i = 0; i < CoverDesign.All.Count; i++)
        {
            // Taken out of the loop's variable, because the painters run later: they would all see
            // the final i.
            var (design, sign) = (CoverDesign.All[i], Scattered[i]);
            // At scale 0.122 the icon shows a piece 1000 wide and about 705 high, from the page's
            // upper left.
            Add($"icon/_{i + 1}", 122, 86, 0.122f, design.Ground);
            AddSheet("style", i + 1, canvas => Scatter(canvas, sign));
            AddSheet("cover", i + 1, canvas => design.Heading(canvas, design.Title));
        }
        for (var i = 0; i < Friends.Length; i++)
        {
            var friend = Friends[i];
            Add($"icon/Sticker_{i + 1}", 131, 150, 1, canvas => DrawFriend(canvas, friend));
        }
        for (var i = 0; i < Signs.Length; i++)
        {
            var sign = Signs[i];
            Add($"icon/Sticker_{Friends.Length + i + 1}", 130, 130, 1, canvas => IconSet.Draw(canvas, sign, 65, 65, 120));
        }
    }

    /// <summary>Large for the photo, and small for the list.</summary>
    static void AddSheet(string name, int number, Action<SKCanvas> paint)
    {
        Add($"Pic/{name}_{number}", W, H, 1, paint);
        // The card is for the list only. The large sheet goes without, so that the photo shows
        // through.
        Add($"icon/{name}_{number}", W * 0.17f, H * 0.17f, 0.17f, canvas =>
        {
            canvas.Round(Brush.Box(0, 0, W, H), 60, Brush.Plain(Palette.Lilac.Tint(0.5f)));
            paint(canvas);
        });
    }

    static void Add(string path, float width, float height, float scale, Action<SKCanvas> paint) =>
        Resources.Add(path, () => Sprite.Draw(width, height, canvas =>
    {
        canvas.Scale(scale);
        paint(canvas);
    }));

    static void DrawFriend(SKCanvas canvas, string name)
    {
        // Read when the sticker is painted, not in Register; the friend's texture must exist by
        // then.
        using var friend = Resources.Get<Texture>($"Friends/{name}")!.ToBitmap();
        canvas.DrawBitmap(friend, Brush.Box(0, 0, 131, 150), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    }

    /// <summary>Along the edges: her face stays free.</summary>
    static void Scatter(SKCanvas canvas, string icon)
    {
        const int count = 16;
        for (var i = 0; i < count; i++)
        {
            // Half a step off, so no icon sits exactly at the top: the first is 11.25 degrees to
            // its right, on an oval 430 by 550 from the middle.
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / count);
            canvas.Save();
            canvas.Translate(W / 2 + 430 * sin, H / 2 - 550 * cos);
            // Tilts run -30, 17, 4 and so on, within -30 to 29; sizes repeat 80, 110, 140.
            canvas.RotateDegrees(i * 47 % 60 - 30);
            IconSet.Draw(canvas, icon, 0, 0, 80 + i % 3 * 30);
            canvas.Restore();
        }
    }
}
