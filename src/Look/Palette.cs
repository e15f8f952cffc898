using SkiaSharp;

namespace SnowTown.Look;

/// <summary>The one palette of the game: places, screens and clothes take every colour from here.</summary>
public static class Palette
{
    // Ink: outlines and text. Never black.
    public static readonly SKColor Plum = Hex(0x4E3268), PlumSoft = Hex(0x7A5C98);

    // Paper: panels and snow.
    public static readonly SKColor White = Hex(0xFFFFFF), Cream = Hex(0xFFF6EA), Snow = Hex(0xF6FAFF);
    public static readonly SKColor SnowShade = Hex(0xCFE1F8), Mist = Hex(0xD9D3E6), Ice = Hex(0xA6DFF6);

    // Candy: actions, clothes, signs.
    public static readonly SKColor Pink = Hex(0xFF7FB0), Rose = Hex(0xEE4A83), Red = Hex(0xF0525F), Coral = Hex(0xFF8C6E);
    public static readonly SKColor Yellow = Hex(0xFFCF45), Amber = Hex(0xFFA336), Mint = Hex(0x62D9B6), Leaf = Hex(0x58BE6E);
    public static readonly SKColor Pine = Hex(0x2E9079), Sky = Hex(0x58BDF3), Blue = Hex(0x3E8FE0), Lilac = Hex(0xB99DF4);
    public static readonly SKColor Violet = Hex(0x7F5CD2), Skin = Hex(0xFFD3B5);

    // Earth: houses and food.
    public static readonly SKColor WoodLight = Hex(0xEDBE8C), Wood = Hex(0xCB8A58), WoodDark = Hex(0x94593C);
    public static readonly SKColor Stone = Hex(0x9AA6C4), StoneDark = Hex(0x6F7BA3), Chocolate = Hex(0x7B4632);
    public static readonly SKColor Crust = Hex(0xE9AE5F), Lamplight = Hex(0xFFE2A0);

    static SKColor Hex(uint rgb) => new(0xFF000000 | rgb);

    public static SKColor Mix(this SKColor a, SKColor b, float share) => new(
        Between(a.Red, b.Red, share), Between(a.Green, b.Green, share), Between(a.Blue, b.Blue, share),
            Between(a.Alpha, b.Alpha, share));

    /// <summary>Darker towards plum, never towards grey: shaded colours stay lively.</summary>
    public static SKColor Shade(this SKColor c, float amount) => c.Mix(Plum.WithAlpha(c.Alpha), amount);

    public static SKColor Tint(this SKColor c, float amount) => c.Mix(White.WithAlpha(c.Alpha), amount);

    public static SKColor Fade(this SKColor c, float alpha) => c.WithAlpha((byte)(c.Alpha * Math.Clamp(alpha, 0, 1)));

    public static Color ToColor(this SKColor c) => new(c.Red / 255f, c.Green / 255f, c.Blue / 255f, c.Alpha / 255f);

    static byte Between(byte a, byte b, float share) => (byte)(a + (b - a) * share);
}
