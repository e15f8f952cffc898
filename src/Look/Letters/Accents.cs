using SkiaSharp;

namespace SnowTown.Look.Letters;

/// <summary>Letters that are made from others: twins, low capitals, and letters with an accent.</summary>
static class Accents
{
    const float SmallTop = 22, Baseline = 70;

    /// <summary>Pairs of a letter and the one that it looks like.</summary>
    const string Twins = "АAВBЕEКKМMНHОOРPСCТTХXІIЈJЅSаaеeоoрpсcуyхxіiјjѕs";

    /// <summary>Small Cyrillic letters that are a low capital.</summary>
    const string LowCapitals = "вгджзийклмнптцчшщъыьэюяєґ";

    /// <summary>Triples of a letter, its base and its accent.</summary>
    const string Composed =
        "ÀA`ÁA´ÂA^ÃA~ÄA¨ÅA°ĂA˘ĀA¯ĄA˛ÇC¸ĆC´ČCˇĊC˙ĈC^ĎDˇÈE`ÉE´ÊE^ËE¨ĚEˇĒE¯ĖE˙ĘE˛ĞG˘ĢG¸ĠG˙ÌI`ÍI´ÎI^ÏI¨ĪI¯İI˙ĮI˛ĶK¸ĹL´ĽLˇĻL¸ÑN~ŃN´ŇNˇŅN¸" +
        "ÒO`ÓO´ÔO^ÕO~ÖO¨ŐO˝ŌO¯ŔR´ŘRˇŚS´ŠSˇŞS¸ȘS¸ŢT¸ȚT¸ŤTˇÙU`ÚU´ÛU^ÜU¨ŮU°ŰU˝ŪU¯ŬU˘ŲU˛ÝY´ŸY¨ŹZ´ŽZˇŻZ˙" +
        "àa`áa´âa^ãa~äa¨åa°ăa˘āa¯ąa˛çc¸ćc´čcˇċc˙ĉc^èe`ée´êe^ëe¨ěeˇēe¯ėe˙ęe˛ğg˘ġg˙ìı`íı´îı^ïı¨īı¯įi˛ķk¸ĺl´ļl¸ñn~ńn´ňnˇņn¸" +
        "òo`óo´ôo^õo~öo¨őo˝ōo¯ŕr´řrˇśs´šsˇşs¸șs¸ţt¸țt¸ùu`úu´ûu^üu¨ůu°űu˝ūu¯ŭu˘ųu˛ýy´ÿy¨źz´žzˇżz˙" +
        "ЁE¨ЙИ˘ЇI¨ЎУ˘ёe¨йи˘їı¨ўy˘ďd’ľl’ťt’";

    /// <summary>Centred on x = 0 with their foot at y = 0, or their top when they hang below the letter.</summary>
    static readonly Dictionary<char, string> Lines = new()
    {
        ['`'] = "M-6 -13 L4 -2",
        ['´'] = "M6 -13 L-4 -2",
        ['^'] = "M-11 -2 L0 -13 L11 -2",
        ['ˇ'] = "M-11 -13 L0 -2 L11 -13",
        ['~'] = "M-13 -4 C-8 -14 -3 -11 0 -8 S9 -3 13 -12",
        ['¨'] = "M-10 -7 h.1 M10 -7 h.1",
        ['˙'] = "M0 -7 h.1",
        ['¯'] = "M-11 -6 H11",
        ['°'] = "M0 -15 A6.5 6.5 0 1 0 0 -2 A6.5 6.5 0 1 0 0 -15 Z",
        ['˘'] = "M-12 -13 C-8 0 8 0 12 -13",
        ['˝'] = "M-4 -13 L-10 -2 M12 -13 L6 -2",
        ['¸'] = "M1 3 C10 8 6 17 -5 15",
        ['˛'] = "M8 0 C-2 8 2 17 11 14",
    };

    static readonly Dictionary<char, char> TwinOf = Twins.Chunk(2).ToDictionary(pair => pair[0], pair => pair[1]);
    static readonly Dictionary<char, (char Base, char Accent)> Parts =
        Composed.Chunk(3).ToDictionary(triple => triple[0], triple => (triple[1], triple[2]));

    /// <summary>The centre line of any letter that can be drawn.</summary>
    public static SKPath? Line(char letter)
    {
        letter = TwinOf.GetValueOrDefault(letter, letter);
        var own = LatinLetters.All.GetValueOrDefault(letter) ?? CyrillicLetters.All.GetValueOrDefault(letter)
            ?? Signs.All.GetValueOrDefault(letter);
        if (own != null)
            return SKPath.ParseSvgPathData(own);
        if (LowCapitals.Contains(letter))
            return Lower(Line(char.ToUpperInvariant(letter))!);
        return Parts.TryGetValue(letter, out var parts) ? Compose(parts.Base, parts.Accent) : null;
    }

    static SKPath Lower(SKPath capital)
    {
        capital.Transform(new SKMatrix(0.84f, 0, 0, 0, (Baseline - SmallTop) / Baseline, SmallTop, 0, 0, 1));
        return capital;
    }

    static SKPath Compose(char letter, char accent)
    {
        var body = Line(letter)!;
        var box = body.TightBounds;
        using var whole = new SKPathBuilder(body);
        var top = (box.Top < 12 ? 0 : SmallTop) - 15;
        if (accent == '’')
            whole.AddPath(SKPath.ParseSvgPathData("M4 0 L1 11"), box.Right + 14, 0, SKPathAddMode.Append);
        else
            whole.AddPath(SKPath.ParseSvgPathData(Lines[accent]), box.MidX, accent is '¸' or '˛' ? Baseline : top,
                SKPathAddMode.Append);
        return whole.Detach();
    }
}
