/*
 * Saves contact sheets of dressed girls: portraits, the girls from several sides, ski sets, tops
 * with bottoms, and moments from the clips. Unlike FaceSheets and HairSheet it lends no props, so
 * the darkroom's engine must already find the content. Single pictures go through Photograph,
 * which dresses a Doll, plays a clip, runs the engine for a while and aims the camera; Film does
 * the same with one doll for several moments. The pictures are listed inside Darkroom.Use, since
 * the queries and iterators behind them are lazy.
 */
using System.IO;
using SnowTown.Art.Making;
using SnowTown.Art.Wardrobe.SkiSets;

namespace SnowTown.Art.Wardrobe.Sheets;

/// <summary>Large pictures of the finished figures, to be judged by eye.</summary>
static class FigureSheets
{
    /// <summary>Height of the middle of the picture and what it shows of her, in metres.</summary>
    readonly record struct Frame(float Middle, float Height, int Width, int Tall);

    /// <summary>
    /// Whole reaches from 0.63 - 0.69 = -0.06 to 1.32 metres, so the feet have a little room below
    /// them; Face reaches from 0.82 to 1.30.
    /// </summary>
    static readonly Frame
        Whole = new(0.63f, 1.38f, 240, 380),
        Face = new(1.06f, 0.48f, 300, 300);

    /// <summary>Large enough to see every seam.</summary>
    public static void Portraits(string folder)
    {
        // The girls' own outfits come first and in the order of Girl.All, so that i % 4 below
        // gives each girl her own clothes before the mixed outfits go round again.
        string[][] outfits = [.. Girl.All.Select(g => g.Outfit), ["top_012", "shoes_004", "hat_001", "hair_002", "gloves_001"],
            ["top_006", "bottom_008", "hair_008", "scarfs_003"],
            ["top_009", "hair_004", "earmuffs_001"], ["top_016", "bottom_006", "hair_007", "hat_002"]];
        Frame near = new(0.80f, 0.95f, 560, 700);
        ContactSheet.Save(Path.Combine(folder, "portraits.png"), 4, Darkroom.Use(() =>
            outfits.Select((outfit, i) => ("", Photograph(Girl.All[i % 4], outfit, "wave", 0.9f, near, 6))).ToList()));
    }

    /// <summary>The four girls from head to foot, and their faces from three sides.</summary>
    public static void Girls(string folder) => ContactSheet.Save(Path.Combine(folder, "girls.png"), 4, Darkroom.Use(() =>
    {
        // With four columns each girl keeps her column, and each turn fills a row: three rows of
        // the whole figure, then three of the face.
        var pictures = new List<(string, Texture)>();
        foreach (var turn in new[] { 12f, 90, 180 })
            pictures.AddRange(Girl.All.Select(girl =>
                (girl.Role, Photograph(girl, girl.Outfit, "du_standby", 0.6f, Whole, turn))));
        foreach (var turn in new[] { 0f, 35, 80 })
            pictures.AddRange(Girl.All.Select(girl =>
                (girl.Role, Photograph(girl, girl.Outfit, "du_standby", 0.6f, Face, turn))));
        return pictures;
    }));

    /// <summary>What belongs together for the slope: from near, from the side, and as it is seen on the snow.</summary>
    public static void SkiSets(string folder) =>
        ContactSheet.Save(Path.Combine(folder, "ski sets.png"), Hats.Helmets.Length, Darkroom.Use(() =>
    {
        (string Clip, Frame Frame, float Turn, bool Skis)[] views =
        [
            ("du_standby", new(1.10f, 0.56f, 230, 250), 12, false), ("du_standby", new(1.10f, 0.56f, 230, 250), 75, false),
            ("freeski_slip", new(0.62f, 1.5f, 230, 330), 160, true),
        ];
        // Only sets with something to wear are kept, but by their index in SkiSet.All, because
        // SkiGear.PlaceOf needs that index to find the skis.
        int[] sets = [.. Enumerable.Range(0, SkiSet.All.Length).Where(i => SkiSet.All[i].Worn != null)];
        return views.SelectMany(view => sets.Select((set, i) =>
        {
            // Here i counts the kept sets, and set is the index in SkiSet.All. Helmets, gloves and
            // goggles are taken by i, so their lists must follow the order of the kept sets. There
            // is a column for each helmet, which makes a row of each view as long as both counts
            // agree.
            var girl = Girl.All[i % Girl.All.Length];
            string[] outfit = ["top_014", "shoes_009", girl.Outfit.First(o => o.StartsWith("hair")), Hats.Helmets[i].Model,
                Accessories.Gloves[i].Model, Accessories.Goggles[i].Model];
            return (Hats.Helmets[i].Model,
                Photograph(girl, outfit, view.Clip, 0.6f, view.Frame, view.Turn, view.Skis ? SkiGear.PlaceOf(set) : 0));
        })).ToList();
    }));

    /// <summary>Every top with every bottom, moving: what comes through shows here, most of all at the hips.</summary>
    public static void Outfits(string folder)
    {
        Matrix("outfits", Whole with { Width = 170, Tall = 250 });
        Matrix("outfits hips", new(0.56f, 0.46f, 190, 190));

        // One column for each bottom, so a row shows one top with all of them.
        void Matrix(string name, Frame frame) =>
            ContactSheet.Save(Path.Combine(folder, name + ".png"), Bottoms.All.Length,
                Darkroom.Use(() => Combinations(frame).ToList()));
    }

    static IEnumerable<(string, Texture)> Combinations(Frame frame)
    {
        // The counter i runs on over all pairs and is divided by the length of each list, so girl,
        // shoes, hair, move and angle change at different paces. For i = 8 the move is du_pants (8
        // % 7 = 1) and the turn is 16 degrees (376 % 360).
        string[] moves = ["walk", "du_pants", "happy", "freeski_slip", "shy", "run", "free_jump01"];
        var i = 0;
        foreach (var top in Tops.All.Where(t => !t.IsDress))
            foreach (var bottom in Bottoms.All)
            {
                string[] worn = [top.Model, bottom.Model, Shoes.All[i * 7 % Shoes.All.Length].Model,
                    Hairdos.All[i % Hairdos.All.Length].Model];
                var move = moves[i % moves.Length];
                yield return ($"{top.Model} {bottom.Model} {move}",
                    Photograph(Girl.All[i % 4], worn, move, 0.45f, frame, i * 47 % 360));
                i++;
            }
    }

    /// <summary>Six moments of every clip; skiers have their skis on.</summary>
    public static void Clips(string folder)
    {
        const int moments = 6;
        // Twelve columns put two clips into a row. In a group whose title contains "ski" she wears
        // skis, except in clips with "car" in their name.
        foreach (var (title, clips) in Motion.Library.Groups)
            ContactSheet.Save(Path.Combine(folder, $"clips {title.ToLowerInvariant()}.png"), moments * 2,
                Darkroom.Use(() => clips.SelectMany(clip =>
                Film(clip.Name, clip.Length, moments, skis: title.Contains("ski") && !clip.Name.Contains("car"))).ToList()));
    }

    static IEnumerable<(string, Texture)> Film(string clip, float seconds, int moments, bool skis)
    {
        // The studio lives as long as the pictures are being enumerated, so that one doll moves on
        // through the whole clip.
        using var studio = new Studio();
        var outfit = skis ? ["top_014", "hair_002", "hat_003", "shoes_009", "gloves_002"] : Girl.All[0].Outfit;
        var doll = new Doll(studio.Add(), Appearance.Of(Girl.All[0], outfit));
        if (skis)
            doll.TakeSkis();
        doll.Play(clip);
        Aim(studio, Whole with { Height = 1.5f, Middle = 0.66f }, skis ? 120 : 30);
        for (var i = 0; i < moments; i++)
        {
            // The first picture is taken almost at the start, to show the opening pose, and each
            // later one a sixth of the clip further on. The last therefore lies at about five
            // sixths, short of the end, where a loop would show the first pose again.
            Run(i == 0 ? 0.02f : seconds / moments);
            yield return (i == 0 ? clip : "", studio.Photograph(150, 170));
        }
    }

    /// <param name="skis">Which pair is on her feet; 0: none.</param>
    static Texture Photograph(Girl girl, IReadOnlyList<string> clothes, string clip, float second, Frame frame, float turn,
        int skis = 0)
    {
        // A studio for each picture, so no girl or pose of the one before is left in it.
        using var studio = new Studio();
        var doll = new Doll(studio.Add(), Appearance.Of(girl, clothes));
        if (skis > 0)
            doll.TakeSkis(skis);
        doll.Play(clip);
        // The engine has to run between Play and the photograph, as the clip moves her only while
        // it is stepped.
        Run(second);
        Aim(studio, frame, turn);
        return studio.Photograph(frame.Width, frame.Tall);
    }

    static void Run(float seconds)
    {
        // Reckons with 60 steps to a second, rounds a part of a step up and takes at least one:
        // 0.45 seconds are 27 steps, 0.02 seconds are 2, and 0 is still 1.
        for (var i = 0; i < MathF.Max(1, seconds * 60); i++)
            Engine.Step();
    }

    static void Aim(Studio studio, Frame frame, float turn)
    {
        const float far = 4;
        var (x, z) = MathF.SinCos(float.DegreesToRadians(turn));
        var middle = new Vector3(0, frame.Middle, 0);
        // The camera stays 4 metres off and only the angle follows the frame: for Whole it is 2 *
        // atan(1.38 / 2 / 4), about 19.6 degrees. Turn 0 is on the +z side, 90 on the +x side, and
        // the camera stands 0.2 metres above the middle.
        studio.Look(middle + new Vector3(x, 0.05f, z) * far, middle,
            2 * float.RadiansToDegrees(MathF.Atan(frame.Height / 2 / far)));
    }
}
