/*
 * Lists the tops, jackets and dresses, and holds the pattern each is sewn from. An entry of All
 * ties an id and the names of what it covers to a method here, which runs only when a Tailor is
 * handed to it. The method chooses fabrics and a cut, then joins the parts the Tailor makes into
 * one sequence. Parts that must fit each other get the same cut, while heights are taken from the
 * Tailor's own marks, such as Chest, Waist and Hip.
 */
using SnowTown.Art.Figures;
using SnowTown.Art.Figures.Tailoring;
using static SnowTown.Art.Figures.Tailoring.Fabrics;

namespace SnowTown.Art.Wardrobe;

/// <summary>Tops, jackets and dresses. Tops hang over what is worn below; only dresses have a waist of their own.</summary>
static class Tops
{
    /// <summary>
    /// What a garment covers, as names parted by a comma and a blank. These must agree with what is
    /// sewn: short sleeves go without Top_Arm, and whatever takes Bottom_Pants brings its own cover
    /// for the legs, be it shorts, tights, dungarees or a long skirt.
    /// </summary>
    const string
        BareArms = "Top_Coat, Top_Skin",
        Sleeved = "Top_Coat, Top_Skin, Top_Arm",
        Dress = "Top_Coat, Top_Skin, Bottom_Pants",
        Everything = "Top_Coat, Top_Skin, Top_Arm, Bottom_Pants, Bottom_Skin";

    /// <summary>
    /// An entry may extend a constant, and then has to bring the separator too: Dress + ",
    /// Bottom_Skin" gives the same text as the one written out for Dungarees.
    /// </summary>
    public static readonly Garment[] All =
    [
        // The plain one is always there: it hides no skin, so it fits whatever else she wears.
        new("top_001", "Top_Coat", HeartShirt),
        new("top_002", BareArms, Blouse),
        new("top_003", BareArms, StarShirt),
        new("top_004", Sleeved, Hoodie),
        new("top_005", Sleeved, StripedJumper),
        new("top_006", Sleeved, SnowflakeJumper),
        new("top_007", Sleeved, PuffyJacket),
        new("top_008", Sleeved, SchoolVest),
        new("top_009", Dress, PartyDress),
        new("top_010", Dress + ", Bottom_Skin", StarryGown),
        new("top_011", "Top_Coat, Top_Skin, Bottom_Pants, Bottom_Skin", Dungarees),
        new("top_012", Everything, WinterCoat),
        new("top_013", BareArms, BalletTop),
        new("top_014", Everything, SkiSuit),
        new("top_015", Dress, FlowerDress),
        new("top_016", Sleeved, CollegeJacket),
        new("top_017", Sleeved, RainbowJumper),
        new("top_018", Sleeved, BearJumper),
        new("top_019", Sleeved, PolarLightJumper),
        new("top_020", Everything, SnowPrincessDress),
    ];

    static IEnumerable<Part> HeartShirt(Tailor t)
    {
        // A Sleeve of 0.32 to 0.42 goes with entries that leave out Top_Arm, one of 0.94 or 0.96
        // with entries that name it. Lengthen a sleeve and its entry in All has to change as well.
        TopCut cut = new() { Sleeve = 0.34f };
        return [
            .. t.Top(Cotton("#FFFFFF"), Rib("#7FB8E8"), cut),
            t.Emblem(p => Tailor.Heart(p, 0.044f), t.Chest - 0.030f, Cotton("#F2708E"), cut),
        ];
    }

    static IEnumerable<Part> Blouse(Tailor t)
    {
        TopCut cut = new() { Sleeve = 0.34f, Puff = 0.008f, Straight = 0.3f, Opening = 0.042f, Hem = -0.028f };
        // The buttons start 0.100 below the neck, as the bow sits at 0.052 and needs the room
        // above them. Collar and buttons get the cut of the blouse, so they follow when it
        // changes.
        return [
            .. t.Top(Satin("#F59ABB"), Satin("#FFF3F6"), cut),
            t.Collar(Satin("#FFFFFF"), cut),
            t.Bow(Satin("#DB4F7E"), new(0, t.NeckBase - 0.052f, 0.088f), 0.036f, "Spine2"),
            t.ButtonRow(Metal("#FFF4EC"), t.NeckBase - 0.100f, t.Hip + 0.010f, 4, cut, 0.0055f),
        ];
    }

    static IEnumerable<Part> StarShirt(Tailor t)
    {
        TopCut cut = new() { Sleeve = 0.32f };
        return [
            .. t.Top(Cotton("#FFD65E"), Rib("#F0603E"), cut),
            t.Emblem(p => Tailor.Star(p, 0.046f), t.Chest - 0.030f, Cotton("#F0603E"), cut),
        ];
    }

    static IEnumerable<Part> Hoodie(Tailor t)
    {
        TopCut cut = new() { Loose = 0.015f, Hem = -0.044f, Opening = 0.052f, Band = 0.024f };
        // One wool for body, hood and details. The ribbing names the same colour again, so a new
        // colour has to go in at both places.
        var wool = Wool("#8E7BE8");
        return [
            .. t.Top(wool, Rib("#8E7BE8"), cut),
            .. t.Hood(wool),
            .. t.HoodieDetails(wool, Cotton("#FFFFFF"), cut),
            t.Emblem(p => Tailor.Star(p, 0.036f), t.Chest - 0.050f, Wool("#FFE27A"), cut),
        ];
    }

    static IEnumerable<Part> StripedJumper(Tailor t) =>
        t.Top(Knit("#FFFFFF", "#3FA38C", Pattern.Stripes, 0.034f, 0.0062f), Rib("#3FA38C"), new() { Sleeve = 0.96f });

    /// <summary>
    /// The turtleneck isn't told the cut: if Opening changes here, check that the two still meet.
    /// </summary>
    static IEnumerable<Part> SnowflakeJumper(Tailor t) =>
    [
        .. t.Top(Knit("#D8434E", "#FFFFFF", Pattern.Snow, 0.062f, 0.010f), Rib("#FFFFFF"),
            new() { Loose = 0.013f, Opening = 0.050f, Band = 0.020f }),
        t.Turtleneck(Rib("#FFFFFF")),
    ];

    static IEnumerable<Part> PuffyJacket(Tailor t)
    {
        CoatCut cut = new() { Length = 0.050f, Flare = 0.126f, Loose = 0.022f, Opening = 0.082f };
        // Only the coat and its front know the cut. Hood and cuffs are sized by their own figures,
        // so a looser coat doesn't carry them along.
        return [
            t.Coat(Padded("#4FB7AA"), cut),
            .. t.CoatFront(Patent("#F4D08A"), Metal("#F4D08A"), cut),
            .. t.Hood(Padded("#4FB7AA", 0.04f), Fur("#FFF3E2", 0.016f), 1.12f),
            .. t.FurCuffs(Fur("#FFF3E2"), 0.037f),
        ];
    }

    static IEnumerable<Part> SchoolVest(Tailor t)
    {
        // Two layers: the shirt's Loose of 0.009 stays under the vest's 0.014, or it would come
        // through. The shirt's Hem is positive and Joined is set, as in the other tops here whose
        // lower edge goes under something.
        TopCut shirt = new() { Sleeve = 0.94f, Hem = 0.02f, Loose = 0.009f, Opening = 0.050f, Straight = 0.3f, Joined = true },
            vest = new() { Loose = 0.014f, Hem = -0.034f, Opening = 0.100f, Straight = 0.7f };
        // UnderVest is given the vest's cut to fit the finished shirt parts beneath it. The collar
        // mixes both: it lies as far out as the vest but runs round the shirt's neck, 0.050 and
        // not 0.100. The copy made by with leaves vest as it was for the call that follows.
        return [
            .. t.UnderVest(vest, t.Top(Cotton("#FFFFFF"), Cotton("#FFFFFF"), shirt)),
            t.Collar(Cotton("#FFFFFF"), vest with { Opening = shirt.Opening }),
            .. t.Vest(Knit("#33508C", stitch: 0.008f), Rib("#C8404E"), vest),
            t.Bow(Satin("#C8404E"), new(0, t.NeckBase - 0.050f, 0.086f), 0.036f, "Spine2"),
        ];
    }

    static IEnumerable<Part> PartyDress(Tailor t)
    {
        TopCut cut = new()
        {
            Sleeve = 0.35f, Puff = 0.010f, Hem = 0.07f, Loose = 0.007f, Straight = 0, Opening = 0.066f,
            Drop = 0.006f, Joined = true
        };
        // Three skirts over each other; the second and third carry names of their own to tell the
        // layers apart. The petticoat begins only part of the way down, at 0.5. The entry covers
        // Bottom_Pants, so the shorts take their place in the colour of the dress.
        return [
            .. t.Top(Satin("#F287AC"), Satin("#FFF3F6"), cut),
            .. t.Skirt(Satin("#F287AC"), new(0.255f, 0.195f, 12, 0.010f)),
            .. t.Skirt(Tulle("#F287AC", "#FFFFFF", Pattern.Dots, 0.034f), new(0.275f, 0.218f, 12, 0.013f, Loose: 0.025f),
                name: "tulle"),
            .. t.Skirt(Tulle("#FFFFFF"), new(0.292f, 0.205f, 16, 0.011f, From: 0.5f), name: "petticoat"),
            t.Belt(Satin("#DB4F7E"), t.Waist, 0.030f, 0.018f),
            t.Bow(Satin("#DB4F7E"), new(0, t.Waist, 0.100f), 0.062f, "Spine"),
            t.Shorts(Cotton("#F287AC")),
        ];
    }

    static IEnumerable<Part> StarryGown(Tailor t)
    {
        TopCut cut = new() { Hem = 0.06f, Loose = 0.006f, Straight = 0, Neck = Neck.Straps, Band = 0.006f, Joined = true };
        // The bow goes to the back, which takes both the negative depth and behind. As the entry
        // covers Bottom_Skin too, Shins brings back bare skin for the lower legs.
        return [
            .. t.Top(Sequins("#3E63C8"), Satin("#CFE2FF"), cut),
            .. t.Skirt(Satin("#3E63C8"), new(0.740f, 0.250f, 9, 0.022f, Curve: 0.75f)),
            .. t.Skirt(Tulle("#86A8F0", "#FFFFFF", Pattern.Stars, 0.060f),
                new(0.600f, 0.244f, 9, 0.024f, Loose: 0.026f, Curve: 0.70f), name: "tulle"),
            t.Belt(Satin("#CFE2FF"), t.Waist, 0.026f, 0.018f),
            t.Bow(Satin("#CFE2FF"), new(0, t.Waist, -0.098f), 0.095f, "Spine", behind: true),
            t.Shins(BareLooks.Skin, 0.24f),
        ];
    }

    /// <summary>
    /// The call inside goes to the Tailor's method of the same name, not back to this one. That
    /// method isn't told the cut of the shirt, so a looser shirt may come through the bib.
    /// </summary>
    static IEnumerable<Part> Dungarees(Tailor t) =>
    [
        .. t.Top(Cotton("#FFFDF8", "#F2A93B", Pattern.Stripes, 0.026f), Rib("#F2A93B"),
            new() { Sleeve = 0.42f, Hem = 0.05f, Loose = 0.0095f, Straight = 0, Joined = true }),
        .. t.Dungarees(Denim("#5F8CC4"), Denim("#A9C6E8"), Metal("#F4C76A")),
    ];

    static IEnumerable<Part> WinterCoat(Tailor t)
    {
        CoatCut cut = new() { Opening = 0.074f };
        var fur = Fur("#FFF6EA");
        // The pockets are a shade darker than the coat, so that they stand out from it. The entry
        // covers legs and trousers, which the tights replace.
        return [
            t.Coat(Wool("#D23F4C"), cut),
            .. t.CoatFront(Wool("#D23F4C"), Metal("#F6C667"), cut),
            .. t.CoatPockets(Wool("#C53945"), cut),
            t.FurCollar(fur),
            .. t.FurCuffs(fur),
            t.Tights(Knit("#5A5470", stitch: 0.006f), t.Hip - 0.06f),
        ];
    }

    static IEnumerable<Part> BalletTop(Tailor t)
    {
        TopCut cut = new()
        {
            Sleeve = 0.34f, Puff = 0.004f, Hem = -0.024f, Loose = 0.010f, Opening = 0.066f, Drop = 0.010f,
            Straight = 0.1f
        };
        // A neck bow is tied to Spine2, like those of Blouse and SchoolVest; bows at the waist go
        // to Spine.
        return [
            .. t.Top(Satin("#9A7BE0"), Satin("#F9D5F2"), cut),
            t.Bow(Satin("#F9D5F2"), new(0, t.NeckBase - 0.072f, 0.086f), 0.028f, "Spine2"),
        ];
    }

    static IEnumerable<Part> SkiSuit(Tailor t) => t.SkiSuit(Sport("#35AFD6"), Sport("#F2588A"), Sport("#FFFFFF"));

    static IEnumerable<Part> FlowerDress(Tailor t)
    {
        var print = Cotton("#FFF6E0", "#F08A76", Pattern.Flowers, 0.040f);
        TopCut cut = new() { Hem = 0.06f, Loose = 0.007f, Straight = 0, Neck = Neck.Straps, Band = 0.006f, Joined = true };
        // Bodice and both skirts share one print, so the pattern keeps its colours and size from
        // top to hem. The flounce starts at 0.55 and is the only layer with an edging.
        return [
            .. t.Top(print, Cotton("#F08A76"), cut),
            .. t.Skirt(print, new(0.200f, 0.165f, 12, 0.009f)),
            .. t.Skirt(print, new(0.285f, 0.206f, 12, 0.012f, From: 0.55f), Cotton("#F08A76"), 0.010f, "flounce"),
            t.Belt(Cotton("#F08A76"), t.Waist, 0.018f, 0.017f),
            t.Shorts(Cotton("#FFF6E0")),
        ];
    }

    static IEnumerable<Part> CollegeJacket(Tailor t)
    {
        TopCut cut = new() { Loose = 0.016f, Hem = -0.040f, Opening = 0.051f, Band = 0.022f };
        // Sleeves of another fabric than the body. The heart is half the size of the one on
        // HeartShirt, and the only emblem here that is given a last figure after the cut.
        return [
            .. t.Top(Wool("#2F5FA8"), Rib("#F2C14E"), cut, sleeves: Leather("#FFF8EC")),
            t.ButtonRow(Metal("#FFFFFF"), t.NeckBase - 0.066f, t.Hip - 0.004f, 5, cut, 0.0062f),
            t.Emblem(p => Tailor.Heart(p, 0.022f), t.Chest - 0.012f, Wool("#F2708E"), cut, 0.046f),
        ];
    }

    static IEnumerable<Part> RainbowJumper(Tailor t)
    {
        var white = Knit("#FFFFFF", stitch: 0.009f);
        string[] rainbow = ["#F2607E", "#FFA24C", "#FFD65E", "#6CC98F", "#6FA5DC"];
        // White is passed twice, for the body and for the sleeves; the coloured bands follow as a
        // list. They use the same stitch of 0.009 as the white, so the knitting looks like one
        // piece.
        return t.Top(white, Rib("#B8A0F0"), new() { Loose = 0.013f, Opening = 0.051f, Band = 0.018f }, white,
            [.. rainbow.Select(color => Knit(color, stitch: 0.009f))]);
    }

    static IEnumerable<Part> BearJumper(Tailor t)
    {
        TopCut cut = new() { Loose = 0.013f, Opening = 0.051f, Band = 0.018f };
        // The face gets the cut of the jumper it lies on, and its height from the chest.
        return [
            .. t.Top(Wool("#7CC8E0"), Rib("#FFFFFF"), cut),
            .. t.BearFace(Wool("#B07A50"), Wool("#FFE9D0"), Patent("#4A3030"), t.Chest - 0.035f, cut),
        ];
    }

    /// <summary>The sky above the mountain, and one gold star.</summary>
    static IEnumerable<Part> PolarLightJumper(Tailor t)
    {
        TopCut cut = new() { Loose = 0.013f, Opening = 0.051f, Band = 0.018f };
        var night = Knit("#34358C", stitch: 0.009f);
        // The turquoise comes twice, on both sides of the green, so the lights fade in and out
        // again.
        string[] lights = ["#8A5AD8", "#4F8CE8", "#3FC8C0", "#6FE0A8", "#3FC8C0"];
        // The star sits above the chest mark, where the other emblems here sit below theirs.
        return [
            .. t.Top(night, Rib("#6FE0A8"), cut, night, [.. lights.Select(color => Knit(color, stitch: 0.009f))]),
            t.Emblem(p => Tailor.Star(p, 0.030f), t.Chest + 0.012f, Sequins("#FFD65E"), cut),
        ];
    }

    /// <summary>Long sleeves, fur and white tights: a princess who goes out to play.</summary>
    static IEnumerable<Part> SnowPrincessDress(Tailor t)
    {
        var (silk, fur) = (Satin("#86BDF2"), Fur("#FFFFFF", 0.013f));
        // Long sleeves as on a jumper, but Hem, Straight and Joined as on the other dresses, for
        // the skirt to meet the bodice.
        TopCut cut = new() { Sleeve = 0.94f, Hem = 0.06f, Loose = 0.008f, Straight = 0, Opening = 0.060f, Joined = true };
        // The part to be changed is found by its name: should Top call it anything but "top", all
        // parts would pass through unchanged and without an error. The others keep the detail they
        // came with. The plain silk of the skirt and the patterned satin of the bodice name the
        // same blue separately, so change both.
        return [
            .. t.Top(Satin("#86BDF2", "#FFFFFF", Pattern.Snow, 0.052f), Satin("#EAF6FF"), cut)
                .Select(part => part.Name == "top" ? part with { Detail = Detail.Exact } : part),   // or bent elbows look torn
            .. t.Skirt(silk, new(0.300f, 0.205f, 12, 0.011f)),
            .. t.Skirt(Tulle("#BFE0FF", "#FFFFFF", Pattern.Snow, 0.060f), new(0.320f, 0.226f, 12, 0.013f, Loose: 0.025f),
                Satin("#FFFFFF"), 0.016f, "tulle"),
            t.Belt(Sequins("#EAF6FF"), t.Waist, 0.026f, 0.018f),
            t.Bow(Satin("#EAF6FF"), new(0, t.Waist, 0.100f), 0.050f, "Spine"),
            t.FurCollar(fur),
            .. t.FurCuffs(fur, 0.035f),
            t.Tights(Rib("#FFFFFF"), t.Hip - 0.06f),
        ];
    }
}
