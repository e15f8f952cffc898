/*
 * Computes the outlines of a painter's marks as lists of points and hands them to FacePainter.Fill
 * with a colour and a softness. Along, which samples a function from 0 to 1, underlies the
 * outlines and the single signs; Pearl, Sparkle, Flake and Glitter are put together from those
 * signs. Dot, Star, Heart and Flake send their offsets through Off, whereas Round, Grown, Oval and
 * Drop take coordinates as they come.
 */
using SkiaSharp;
using SnowTown.Art.Figures.Faces;

namespace SnowTown.Art.Makeup;

/// <summary>
/// The strokes and signs that a face painter has at her fingers' ends. All places and sizes as on <see cref="FacePainter"/>.
/// </summary>
static class Strokes
{
    const float Edge = 0.004f;   // softness

    public static SKColor Hex(string color) => SKColor.Parse(color);

    /// <summary>As large on the head everywhere, whatever the map does there.</summary>
    static Vector2 Off(Vector2 at, Vector2 way) => at + way / FaceChart.Stretch(at);

    public static Vector2 At(float x, float y) => new(x, y);

    /// <summary>
    /// Angle 0 points along +y and a quarter turn along +x.
    /// </summary>
    static Vector2 Turned(float angle, float length = 1) => new(MathF.Sin(angle) * length, MathF.Cos(angle) * length);

    public static IEnumerable<Vector2> Along(int count, Func<float, Vector2> line) =>
        Enumerable.Range(0, count + 1).Select(i => line(i / (float)count));

    /// <summary>A smooth closed outline through some points.</summary>
    public static Vector2[] Round(params Vector2[] points) => [.. points.Index().SelectMany(point => Along(9, t =>
    {
        var (a, b) = (points[(point.Index + points.Length - 1) % points.Length], point.Item);
        var (c, d) = (points[(point.Index + 1) % points.Length], points[(point.Index + 2) % points.Length]);
        // Along includes its end, so this makes the ten steps 0, 0.1 ... 0.9; at 1 the curve would
        // reach c, with which the next point's piece begins.
        t *= 0.9f;
        return 0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t);
    }))];

    public static IEnumerable<Vector2> Grown(this Vector2[] outline, float by)
    {
        // The mean of the points, so a side with many of them draws the middle to itself.
        var middle = outline.Aggregate(Vector2.Zero, (a, b) => a + b) / outline.Length;
        return outline.Select(point => middle + (point - middle) * by);
    }

    public static IEnumerable<Vector2> Oval(Vector2 middle, Vector2 radius) =>
        Along(40, t => middle + Turned(t * MathF.Tau) * radius);

    /// <summary>A round belly that runs out into a hair: the stroke of a full brush that is lifted off.</summary>
    public static void Drop(
        this FacePainter p, Vector2 belly, Vector2 tip, float width, SKColor color, float bend = 0, float soft = Edge)
    {
        const float round = 0.18f;
        var way = tip - belly;
        var side = new Vector2(-way.Y, way.X);
        // side is as long as way, and 4t(1 - t) is 1 halfway, so a bend of 0.1 pushes the middle
        // aside by a tenth of the stroke's length.
        Vector2 Middle(float t) => belly + way * t + side * (bend * 4 * t * (1 - t));
        // Rises in a rounded arc from 0 to half the width at t = 0.18, then falls to 0 at the tip;
        // Max keeps a rounding error from going negative under the root.
        float Half(float t) => width / 2 * (t < round
            ? MathF.Sqrt(MathF.Max(0, 1 - MathF.Pow(1 - t / round, 2)))
            : MathF.Pow(1 - (t - round) / (1 - round), 0.85f));
        Vector2 Rim(float t, float to)
        {
            // The direction comes from two points close by, kept within the stroke at its ends;
            // belly and tip must differ for there to be one.
            var ahead = Vector2.Normalize(Middle(MathF.Min(1, t + 0.02f)) - Middle(MathF.Max(0, t - 0.02f)));
            return Middle(t) + new Vector2(-ahead.Y, ahead.X) * (to * Half(t));
        }
        p.Fill(Along(28, t => Rim(t, 1)).Concat(Along(28, t => Rim(1 - t, -1))), color, soft);
    }

    public static void Dot(this FacePainter p, Vector2 at, float radius, SKColor color) =>
        p.Fill(Along(20, t => Off(at, Turned(t * MathF.Tau, radius))), color, Edge);

    /// <summary>White with a rim that makes it round.</summary>
    public static void Pearl(this FacePainter p, Vector2 at, float radius, SKColor rim)
    {
        // The rim goes first, for the white must leave only a ring of it showing.
        p.Dot(at, radius * 1.25f, rim);
        p.Dot(at, radius, SKColors.White);
    }

    public static void Star(
        this FacePainter p, Vector2 at, float size, SKColor color, int points = 5, float inner = 0.48f, float turn = 0) =>
        p.Fill(Along(points * 2 - 1, t =>
        {
            // Rounding wins back the whole corner number: five points give corners 0 to 9, 36
            // degrees apart, the even ones outside.
            var corner = MathF.Round(t * (points * 2 - 1));
            return Off(at, Turned(corner * MathF.PI / points + turn, corner % 2 == 0 ? size : size * inner));
        }), color, Edge);

    public static void Sparkle(this FacePainter p, Vector2 at, float size, SKColor color) => p.Star(at, size, color, 4, 0.28f);

    public static void Heart(this FacePainter p, Vector2 at, float size, SKColor color, float turn = 0) => p.Fill(Along(40, t =>
    {
        var a = t * MathF.Tau;
        var x = MathF.Pow(MathF.Sin(a), 3);
        // Runs from 5/16 at the notch, where a = 0, down to -17/16 at the point, where a is half a
        // turn.
        var y = (13 * MathF.Cos(a) - 5 * MathF.Cos(2 * a) - 2 * MathF.Cos(3 * a) - MathF.Cos(4 * a)) / 16;
        var (s, c) = MathF.SinCos(turn);
        return Off(at, new Vector2(x * c - y * s, x * s + y * c) * size);
    }), color, Edge);

    /// <summary>Six arms with barbs; the strokes grow thinner outwards.</summary>
    public static void Flake(this FacePainter p, Vector2 at, float size, SKColor color, float turn = 0, float thick = 0.17f)
    {
        for (var arm = 0; arm < 6; arm++)
        {
            var (s, c) = MathF.SinCos(arm * MathF.PI / 3 + turn);
            // From the arm's own directions to the face; the stretch is taken at the flake's
            // centre, so all its strokes keep together.
            Vector2 On(float along, float aside) => Off(at, new Vector2(s * along + c * aside, c * along - s * aside) * size);
            p.Drop(On(0, 0), On(1.05f, 0), size * thick, color);
            foreach (var side in new[] { 1, -1 })
            {
                p.Drop(On(0.42f, 0), On(0.70f, 0.27f * side), size * thick * 0.75f, color);
                p.Drop(On(0.68f, 0), On(0.88f, 0.19f * side), size * thick * 0.6f, color);
            }
            p.Dot(On(1.06f, 0), size * thick * 0.42f, color);
        }
    }

    /// <summary>Fine specks, closest in the middle, with a few stars among them.</summary>
    public static void Glitter(this FacePainter p, Vector2 at, Vector2 reach, int count, SKColor color, int seed,
        float size = 0.006f)
    {
        var chance = new Random(seed);
        for (var i = 0; i < count; i++)
        {
            // An evenly drawn distance, without a square root, is what crowds the specks in the
            // middle. The seed fixes the sequence, so one more draw would change all later specks.
            var place = at + Turned(chance.NextSingle() * MathF.Tau, chance.NextSingle()) * reach;
            if (i % 7 == 0)
                p.Sparkle(place, size * 2.6f, color);
            else
                p.Dot(place, size * (0.5f + 0.8f * chance.NextSingle()), color);
        }
    }
}
