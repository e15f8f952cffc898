using SnowTown.Art.Geometry;

namespace SnowTown.Art.Figures.Tailoring;

// Where cloth stays (negative) and where it is cut off.
sealed partial class Tailor
{
    static Field And(params Field[] all) =>
        p =>
        {
            var d = -1e3f;
            foreach (var f in all)
                d = MathF.Max(d, f(p));
            return d;
        };

    static Field Or(params Field[] all) =>
        p =>
        {
            var d = 1e3f;
            foreach (var f in all)
                d = MathF.Min(d, f(p));
            return d;
        };

    static Field Not(Field f) => p => -f(p);

    static Field Above(float y) => p => y - p.Y;

    static Field Below(float y) => p => p.Y - y;

    Field Sleeve(float length) => p => body.AlongArm(p) - length;

    /// <summary>Round neckline: a ball cut out in front, a pipe around the neck behind, so that it closes at the nape.</summary>
    Field Neckline(float radius, float drop = 0)
    {
        var c = new Vector3(0, NeckBase + 0.012f - drop, 0.012f + drop * 0.35f);
        return p =>
        {
            var away = p - c;
            away.Y *= Math.Clamp((p.Z + 0.010f) / 0.035f, 0, 1);
            var besideNeck = radius + 0.010f - MathF.Abs(p.X);   // thick cloth on shoulders is as high
            return MathF.Max(radius - away.Length(), MathF.Min(p.Y - NeckBase - 0.036f, besideNeck));
        };
    }

    /// <summary>Pointed neckline, as deep as given; <paramref name="grow"/> moves the edge into the cloth.</summary>
    Field VNeck(float depth, float grow = 0)
    {
        var angle = MathF.Atan2(0.046f, depth);
        var x = MathF.Cos(angle);
        var y = MathF.Sin(angle);
        var low = NeckBase - depth;
        var round = Neckline(0.052f + grow);
        return p => MathF.Max(p.Z > 0 ? grow - MathF.Abs(p.X) * x + (p.Y - low) * y : -1, round(p));
    }

    /// <summary>Armhole for things without sleeves: a straight cut from the shoulder to the armpit.</summary>
    Field Armhole(float grow = 0)
    {
        var line = ArmholeLine(grow);
        return p => MathF.Max(line(p), body.AlongArm(p) / 40 + 0.001f + grow);
    }

    Field ArmholeLine(float grow = 0)
    {
        var armpit = new Vector3(_s.ChestHalf + 0.017f - grow, At("L UpperArm").Y - 0.040f, 0);
        return p => Vector3.Dot(p with { X = MathF.Abs(p.X) } - armpit, new(0.966f, 0.259f, 0));
    }

    /// <summary>Heart-shaped upper edge with thin straps over the shoulders.</summary>
    Field Straps(float width, float lower = 0) =>
        p =>
        {
            var x = MathF.Abs(p.X);
            var edge = NeckBase - 0.072f - lower + (p.Z > 0 ? 0.012f * MathF.Cos((x - 0.034f) * 60) : -0.012f);
            return MathF.Min(p.Y - edge, MathF.Max(MathF.Abs(x - 0.054f) - width, edge - 0.02f - p.Y));
        };
}
