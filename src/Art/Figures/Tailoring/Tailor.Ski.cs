/*
 * Builds the parts of a ski outfit by cutting volumes along fields, where a negative value means
 * inside or kept. The suit's colour blocks come from a single cloth field and exclude one another
 * through Not, so they meet without covering each other. The boots blend a shoe and a shaft into
 * one field, which the shell, the cuff and the buckles all read. Both methods are iterators and do
 * their work only while the parts are enumerated.
 */
using SnowTown.Art.Geometry;

namespace SnowTown.Art.Figures.Tailoring;

// Ski suit and boots.
sealed partial class Tailor
{
    /// <summary>Close-fitting suit in blocks of colour.</summary>
    public IEnumerable<Part> SkiSuit(FigureLook main, FigureLook side, FigureLook stripe)
    {
        var field = TwoLegs(new BlobField(body.Blobs(0.0085f, 0.0045f, feet: false)).Distance);
        var all = And(Neckline(0.043f), Above(0.10f), Sleeve(SleeveFull - 0.008f));
        // Colour blocks: shoulders and arms, a slanting chest stripe, body, side panels on the legs.
        Field yoke = p => (At("Neck").Y - 0.085f + 0.30f * MathF.Abs(p.X)) - p.Y;
        // The middle of the stripe lies 0.012 below the yoke line and it reaches 0.012 either way,
        // so its upper edge is the yoke line itself. Move both together.
        Field band = p => MathF.Abs(p.Y - (At("Neck").Y - 0.097f + 0.30f * MathF.Abs(p.X))) - 0.012f;
        Field panel = p => p.Y > Hip + 0.06f ? 1 : At("L Thigh").X + 0.030f - 0.02f * (Hip - p.Y) - MathF.Abs(p.X);
        Field armSide = p => 0.020f - body.AlongArm(p);
        Field top = p => MathF.Min(yoke(p), armSide(p));
        yield return new("ski suit", Shell(field, And(all, Not(top), Not(band), Not(panel)), 0.006f), main);
        yield return new("ski suit shoulders", Shell(field, And(all, top, Not(band)), 0.006f), side);
        yield return new("ski suit stripe", Shell(field, And(all, band), 0), stripe);
        yield return new("ski suit panel", Shell(field, And(all, panel, Not(top), Not(band)), 0.004f), side);
        yield return new(
            "ski suit collar",
            Shell(
                p => field(p) - 0.002f, And(Not(Neckline(0.045f)), Below(At("Neck").Y + 0.028f), p => MathF.Abs(p.X) - 0.08f),
                0.005f, 0.0095f, At("Neck").Y - 0.03f, At("Neck").Y + 0.05f, 0.10f, 0.10f),
            stripe);
    }

    public IEnumerable<Part> SkiBoots(FigureLook shell, FigureLook accent, FigureLook sole)
    {
        var foot = ShoeBody(0.011f, 0.10f);
        Field cuffField = p =>
        {
            // p is a copy; mirroring it lets one limb on the left foot make both cuffs.
            p.X = MathF.Abs(p.X);
            return Sdf.Limb(p, new(At("L Foot").X, 0.085f, -0.010f), new(At("L Foot").X, 0.215f, 0.004f), 0.044f, 0.050f);
        };
        Field boot = p => Sdf.SmoothMin(foot(p), cuffField(p), 0.018f);
        yield return new(
            "ski boot",
            ShoePiece(boot, And(Below(0.200f), Above(0.016f), p => p.Y - 0.118f - 0.25f * p.Z), 0.21f, 0.004f, 0.0105f), shell);
        yield return new(
            "ski boot cuff",
            ShoePiece(p => boot(p) - 0.004f, And(Below(0.195f), p => 0.108f + 0.25f * p.Z - p.Y), 0.21f, 0.009f, 0.0105f),
                accent);
        yield return Sole(foot, 0.026f, sole, 0.003f);
        var buckles = new WorkMesh();
        foreach (var x in Skeleton.Sides)
            foreach (var y in new[] { 0.088f, 0.145f, 0.175f })
            {
                var cx = At("L Foot").X * x;
                // Walks back from in front of the boot by 0.8 of the remaining distance, so that z
                // settles on its front at this height.
                var z = 0.2f;
                for (var k = 0; k < 30; k++)
                    z -= boot(new(cx, y, z)) * 0.8f;
                buckles.Turn(
                    new(cx - 0.021f, y, z + 0.003f), Vector3.UnitX, 6, (0, 0.001f), (0.001f, 0.0066f), (0.041f, 0.0066f),
                    (0.042f, 0.001f));
            }
        yield return new("buckles", body.Bind(buckles), sole, false);
    }
}
