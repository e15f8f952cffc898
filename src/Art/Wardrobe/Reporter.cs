/*
 * Writes one family of pack entries called "story": a clip for each word of the story voices, then
 * the bones and meshes of a figure under story/romy. Family hands Make to whoever builds the pack.
 * Make gathers the part lists that Head and Clothes yield, each with its name and triangle limit,
 * and reduces and packs them one by one. Parts, bones and scale come from the one shared Workshop.
 */
using SnowTown.Art.Figures;
using SnowTown.Art.Figures.Tailoring;
using SnowTown.Art.Making;
using SnowTown.Art.Sounds;
using SnowTown.Art.Sounds.Effects;
using static SnowTown.Art.Figures.Tailoring.Fabrics;

namespace SnowTown.Art.Wardrobe;

/// <summary>
/// Romy of the Snow Town News, with her round glasses and a furry microphone; and how people sound who tell something.
/// </summary>
static class Reporter
{
    const string Skin = "#FACAB0", Eyes = "#4FA06A", Brows = "#5B3424", Hair = "#7A432B", Tips = "#B5744C";

    public static Family Family => new("story", Make);

    static void Make(PackWriter pack)
    {
        foreach (var word in StoryVoices.All)
            pack.Add("Sounds/" + word.Path, SoundFamily.ToClip(word.Render(), word.Spread));
        // The packer takes skeleton and scale from the same workshop that shapes the parts, so the
        // meshes fit the bones stored beside them.
        var w = Workshop.Shared;
        var packer = new FigurePacker(w.Skeleton, w.Shape.Scale);
        pack.Add("story/romy", packer.Bones("player"));
        foreach (var (name, parts, triangles) in Head(w).Concat(Clothes(w)))
            pack.Add($"story/romy/{name}", packer.Pack(FigurePacker.Reduce([.. parts], triangles)));
    }

    static IEnumerable<(string, IEnumerable<Part>, int)> Head(Workshop w)
    {
        var skin = Hex(Skin);
        // Flesh and line are base looks; the entries below copy them using "with", so a change
        // here reaches those that don't set that value themselves.
        FigureLook flesh = new(Surface.Skin, skin) { Second = skin }, line = new(Surface.Plain, Hex("#2E1C20"));
        yield return ("head", [new("head", w.Head.Head(), flesh with { Layered = true, Thread = Hex(Hair) },
            Detail: Detail.Fine)], 3400);
        yield return ("eyeball", [Part.Small("eyeball", w.Head.Eyes(), new(Surface.Eye, skin) { Second = Hex(Eyes) })], 400);
        yield return ("mouth", [Part.Small("mouth", w.Head.MouthInside(), new(Surface.Mouth, skin))], 400);
        yield return ("eyelash", [Part.Small("eyelash", w.Head.Lashes(), line)], 300);
        // The lid line is her skin made darker, green and blue more than red, which keeps it warm.
        // Doll.Paint uses the same factors for the girls.
        yield return ("eyeline", [Part.Small("eyeline", w.Head.EyeLines(),
            line with { Color = new(skin.R * 0.70f, skin.G * 0.50f, skin.B * 0.47f) })], 300);
        yield return ("eyebrow", [Part.Small("eyebrow", w.Head.Brows([new(1.15f, 1.2f, 0.012f, 0.01f)]),
            line with { Color = Hex(Brows) })], 300);
        yield return ("body_neck", [new("body_neck", w.Neck(), flesh, HasOutline: false)], 450);
    }

    static IEnumerable<(string, IEnumerable<Part>, int)> Clothes(Workshop w)
    {
        var t = w.Tailor;
        // Coat and coat front must get the same cut, or the fastenings would no longer lie on the
        // edges of the opening.
        CoatCut cut = new() { Length = 0.17f, Flare = 0.150f, Loose = 0.018f, Opening = 0.066f };
        yield return ("hair", w.Hair(h =>
            h.Bob(), new(Surface.Hair, Hex(Hair)) { Second = Hex(Tips) }, Satin("#F2607E"), false, false), 4100);
        yield return ("glasses", [t.Glasses(Patent("#E8405C"))], 3000);
        // Coat, front, collar and cuffs become one mesh, so they share the 3000 triangles.
        yield return ("coat", [t.Coat(Padded("#7F5CD2"), cut), .. t.CoatFront(Patent("#FFCF45"), Metal("#FFCF45"), cut),
            t.FurCollar(Fur("#FFF3E2", 0.016f)), .. t.FurCuffs(Fur("#FFF3E2"), 0.037f)], 3000);
        yield return ("gloves", [t.Gloves(Wool("#F2B632"))], 3000);
        yield return ("mic", t.Microphone(Fur("#FF7FB0", 0.014f), Patent("#4E3268"), Metal("#FFCF45")), 3000);
        yield return ("trousers", t.Trousers(Denim("#3E5688"), Denim("#86A3CE"), 0.070f, legs: 0.007f), 3000);
    }
}
