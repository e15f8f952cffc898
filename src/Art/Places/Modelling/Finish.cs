namespace SnowTown.Art.Places.Modelling;

/// <summary>How a surface answers light, all values from 0 to 1. Half a picture is a mirror.</summary>
readonly record struct Finish(float Shine = 0, float Glow = 0, float Sparkle = 0, float Picture = 0)
{
    public static readonly Finish Matt = new(), Satin = new(0.25f), Shiny = new(0.8f), Snow = new(Sparkle: 1),
        Lit = new(Glow: 0.85f);
    public static readonly Finish Silver = new(0.15f, 0.92f, 0, 0.5f);

    /// <summary>Bright paint that stays fresh in the shade.</summary>
    public static readonly Finish Painted = new(Glow: 0.2f);

    public Rgba Packed => new(Byte(Shine), Byte(Glow), Byte(Sparkle), Byte(Picture));

    static byte Byte(float v) => (byte)(Math.Clamp(v, 0, 1) * 255);
}
