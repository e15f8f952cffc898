/*
 * Builds the make-up tools as solid meshes, coloured from a Collection; Cloud needs none. Each
 * builder works inside SolidMesh.Of: With picks the colour and finish for the shapes that come
 * after it, and where a part changes colour along its height, Paint is set after With and before
 * the shape. Shaft and Hair are shared parts, and Blended serves the tools with running colours.
 * Profiles are pairs of radius and height from the bottom up, and neighbouring parts overlap a
 * little so that no gap shows at the joints.
 */
using SkiaSharp;
using SnowTown.Art.Places.Modelling;
using SnowTown.Look;

namespace SnowTown.Art.Makeup;

/// <summary>
/// What the player holds. All of them stand on their handle, the tip at the top; only that has the colour of the make-up.
/// </summary>
static class Tools
{
    const int Sides = 24;

    static readonly Finish Lacquer = new(0.7f, 0.15f), Metal = new(0.9f, 0.2f), Soft = new(0.1f, 0.25f);
    static readonly SKColor Handle = Palette.Violet, Gold = Palette.Yellow;

    /// <summary>From the lower end up to the ferrule that holds the tip at y = 0.</summary>
    static void Shaft(SolidMesh mesh, float length, float thick)
    {
        // The lower points scale with length but the upper ones are fixed, so length must stay
        // above about 0.72, or the point at 0.42 of it would rise past -0.30. The shortest in use
        // is 1.1, which puts it at -0.462.
        mesh.With(Handle, Lacquer).Lathe(Sides,
            (0, -length), (thick * 0.55f, -length), (thick * 0.8f, -length * 0.97f), (thick, -length * 0.75f),
            (thick * 0.72f, -length * 0.42f),
            (thick * 0.85f, -0.30f), (thick * 0.85f, -0.28f), (0, -0.28f));
        // Three hundredths wider than the handle's thickest place, which it encloses, so that the
        // band isn't buried in it.
        mesh.With(Palette.Lilac, Lacquer)
            .Lathe(Sides, (0, -length * 0.80f), (thick * 1.03f, -length * 0.80f), (thick * 1.03f, -length * 0.72f),
            (0, -length * 0.72f));
        mesh.With(Gold, Metal).Lathe(Sides,
            (0, -0.32f), (thick * 0.95f, -0.32f), (thick * 0.95f, -0.25f), (thick * 0.88f, -0.24f), (thick * 0.92f, 0), (0, 0));
    }

    /// <summary>Hair that is dark at the root and full of colour at the tip.</summary>
    static void Hair(SolidMesh mesh, SKColor color, float height, params (float Radius, float Height)[] profile)
    {
        mesh.With(color, Soft);
        // The profile starts a little below 0, hence Max. With height 0.46 the dark root ends at
        // 0.175: the share of colour climbs to 0.6 there, and above it the colour is full.
        mesh.Paint = place => place.Y < height * 0.38f
            ? Palette.Plum.Mix(color, Math.Max(0, place.Y) / (height * 0.38f) * 0.6f)
            : color;
        // Eleven waves of 3 percent make it look like hair; the number must be whole, or the
        // surface wouldn't meet itself after a full turn.
        mesh.Lathe(Sides, angle => 1 + 0.03f * MathF.Sin(angle * 11), profile);
    }

    /// <summary>Colours that run into each other, from 0 to 1.</summary>
    static SKColor Blended(SKColor[] colors, float at)
    {
        // Staying below 1 keeps a next colour within reach. With three colours, 0.75 becomes 1.5:
        // half of the second and half of the third. A single colour mixes with itself; an empty
        // array fails.
        at = Math.Clamp(at, 0, 0.999f) * (colors.Length - 1);
        return colors[(int)at].Mix(colors[Math.Min((int)at + 1, colors.Length - 1)], at % 1);
    }

    public static SolidMesh ShadowBrush(Collection colors) => SolidMesh.Of(mesh =>
    {
        Shaft(mesh, 1.5f, 0.105f);
        Hair(mesh, colors.Shadow[1], 0.46f, (0, -0.02f), (0.09f, 0), (0.15f, 0.14f), (0.165f, 0.28f), (0.12f, 0.41f),
            (0.05f, 0.46f), (0, 0.465f));
    });

    /// <summary>A coloured pencil: its whole shaft tells the colour, for the tip is small.</summary>
    public static SolidMesh Pencil(Collection colors) => SolidMesh.Of(mesh =>
    {
        const int edges = 6;
        mesh.With(colors.Liner, Lacquer).Lathe(edges, (0, -1.6f), (0.145f, -1.6f), (0.145f, 0), (0, 0));
        mesh.With(Gold, Metal).Lathe(Sides, (0, -1.66f), (0.15f, -1.66f), (0.155f, -1.42f), (0, -1.42f));
        mesh.With(Palette.WoodLight, Soft).Lathe(Sides, (0, -0.01f), (0.14f, -0.01f), (0.065f, 0.25f), (0, 0.25f));
        // Starts below the end of the wood and a trace wider than it, so the lead comes out of the
        // cone without a gap.
        mesh.With(colors.Liner, Lacquer).Lathe(Sides, (0, 0.23f), (0.072f, 0.23f), (0.02f, 0.45f), (0, 0.46f));
    });

    public static SolidMesh Mascara(Collection colors) => SolidMesh.Of(mesh =>
    {
        mesh.With(Handle, Lacquer).Lathe(Sides, (0, -1.15f), (0.13f, -1.15f), (0.155f, -1.11f), (0.155f, -0.18f), (0.13f, -0.14f),
            (0, -0.14f));
        mesh.With(Gold, Metal).Lathe(Sides, (0, -0.24f), (0.162f, -0.24f), (0.162f, -0.14f), (0.07f, -0.09f), (0.05f, 0.05f),
            (0, 0.05f));
        mesh.With(colors.Lash.Tint(0.15f), Soft);
        for (var ring = 0; ring < 11; ring++)
        {
            // The sine is greatest at ring 5, so the brush is 0.12 thick in the middle and about
            // 0.09 at both ends.
            var (y, radius) = (0.06f + 0.052f * ring, 0.075f + 0.045f * MathF.Sin(MathF.PI * (ring + 1.5f) / 13));
            // Adding the ring number turns each ring's nine waves against those of its neighbour,
            // so the bristles don't stand in rows.
            mesh.Lathe(Sides, angle => 1 + 0.12f * MathF.Sin(angle * 9 + ring), (0.03f, y - 0.022f), (radius, y),
                (0.03f, y + 0.022f));
        }
    });

    public static SolidMesh Lipstick(Collection colors) => SolidMesh.Of(mesh =>
    {
        const float thick = 0.19f, top = 0.51f, slant = 0.34f;
        mesh.With(Handle, Lacquer).Lathe(Sides, (0, -0.95f), (0.25f, -0.95f), (0.27f, -0.91f), (0.27f, -0.33f), (0.24f, -0.30f),
            (0, -0.30f));
        mesh.With(Gold, Metal).Lathe(Sides, (0, -0.32f), (0.225f, -0.32f), (0.225f, -0.02f), (0.20f, 0), (0, 0));
        mesh.With(colors.Lips[0], new(0.55f, 0.2f));
        // The first colour is at the top. The divisor, 0.683, is above the highest point of the
        // slanted tip, about 0.62.
        mesh.Paint = place => Blended(colors.Lips, 1 - place.Y / (top * (1 + slant)));
        mesh.Surface(Sides, 20, (u, v) =>
        {
            var around = SolidMesh.Around(u * MathF.Tau, 1, 0);
            // Steps of v are 1/20: 0 closes the bottom, 0.05 to 0.70 climb the straight wall from
            // 0 to 0.40, and the rest round off the top.
            var (radius, height) = v switch
            {
                0 => (0, 0),
                < 0.72f => (thick, 0.40f * (v - 0.05f) / 0.65f),
                < 0.82f => (thick * 0.92f, 0.47f),
                < 0.92f => (thick * 0.65f, 0.50f),
                _ => (0, top)
            };
            // Tilts the tip: where around.X is 1 the wall ends at 0.536, where it is -1 at 0.264.
            // The foot stays flat because its height is 0, and the middle of the top stays at
            // 0.51.
            return new(around.X * radius, height * (1 + slant * around.X * radius / thick), around.Z * radius);
        }, wrap: true);
    });

    /// <summary>A wand with a soft drop at its end.</summary>
    public static SolidMesh Gloss(Collection colors) => SolidMesh.Of(mesh =>
    {
        mesh.With(Handle, Lacquer).Lathe(Sides, (0, -1.15f), (0.15f, -1.15f), (0.17f, -1.11f), (0.145f, -0.32f), (0, -0.32f));
        mesh.With(Gold, Metal).Lathe(Sides, (0, -0.34f), (0.155f, -0.34f), (0.155f, -0.24f), (0.05f, -0.20f), (0.04f, 0.12f),
            (0, 0.12f));
        mesh.With(colors.Gloss[0], new(1, 0.25f, 0.6f));
        mesh.Paint = place => Blended(colors.Gloss, 1 - place.Y / 0.51f);
        mesh.Lathe(Sides,
            (0, 0.04f), (0.055f, 0.06f), (0.105f, 0.17f), (0.125f, 0.28f), (0.105f, 0.40f), (0.05f, 0.49f), (0, 0.51f));
    });

    /// <summary>A ball of down on a short handle.</summary>
    public static SolidMesh Puff(Collection colors) => SolidMesh.Of(mesh =>
    {
        Shaft(mesh, 1.1f, 0.13f);
        mesh.With(colors.Cheek, Soft);
        // Full colour from 0.55 upwards; below that the tint grows, up to 0.45 at a height of
        // 0.10.
        mesh.Paint = place => colors.Cheek.Tint(Math.Clamp(0.55f - place.Y, 0, 0.45f));
        // Half a circle from pole to pole, around a middle at 0.31; the lowest point, -0.03, sinks
        // into the ferrule.
        mesh.Lathe(48, angle => 1 + 0.02f * MathF.Sin(angle * 12),
            [.. Enumerable.Range(0, 17).Select(i => MathF.SinCos(i / 16f * MathF.PI))
            .Select(at => (0.34f * at.Sin, 0.31f - 0.34f * at.Cos))]);
    });

    /// <summary>Long and pointed, with a drop of each colour on it.</summary>
    public static SolidMesh PaintBrush(Collection colors) => SolidMesh.Of(mesh =>
    {
        Shaft(mesh, 1.7f, 0.095f);
        mesh.With(colors.Lips[0], Soft);
        mesh.Paint = place => place.Y switch { < 0.17f => colors.Shadow[2], < 0.30f => colors.Shadow[1], _ => colors.Lips[0] };
        // The close pairs of rings around 0.17 and 0.30 hold each change of colour within a narrow
        // strip; move them together with the limits in Paint.
        mesh.Lathe(Sides, (0, -0.02f), (0.08f, 0), (0.125f, 0.12f), (0.125f, 0.165f), (0.125f, 0.175f), (0.10f, 0.295f),
            (0.095f, 0.305f), (0.05f, 0.42f), (0, 0.54f));
    });

    /// <summary>A small cloud that wipes everything off, and likes it.</summary>
    public static SolidMesh Cloud() => SolidMesh.Of(mesh =>
    {
        mesh.With(SKColors.White, new(0.1f, 0.35f));
        foreach (var (x, y, radius) in new[] { (0, 0, 0.42f), (-0.36f, -0.07f, 0.30f), (0.36f, -0.07f, 0.30f),
            (-0.18f, 0.22f, 0.30f), (0.20f, 0.20f, 0.28f), (0, -0.18f, 0.30f) })
            mesh.Ball(x, y, 0, radius, 0.92f, 28);
        mesh.With(Palette.Pink.Tint(0.25f), Soft);
        // Cheeks, eyes and mouth sit at a positive z, the side from which ToolFamily photographs.
        foreach (var x in new[] { -0.24f, 0.24f })
            mesh.Ball(x, -0.10f, 0.355f, 0.065f, 0.6f, 16);
        mesh.With(Palette.Plum, Lacquer);
        foreach (var x in new[] { -0.14f, 0.14f })
            mesh.Ball(x, 0.02f, 0.385f, 0.052f, 1.3f, 16);
        // t runs from -1 to 1; the mouth's middle hangs 0.04 below its corners, which makes the
        // smile.
        mesh.Tube([.. Enumerable.Range(0, 9).Select(i => i / 4f - 1)
            .Select(t => new Vector3(t * 0.075f, -0.085f - 0.040f * (1 - t * t), 0.43f))], 0.014f, 8);
    });
}
