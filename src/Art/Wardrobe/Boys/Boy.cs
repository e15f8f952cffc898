/*
 * Describes the ten friends, the ski teacher's extra things and the guests' clothes as data with
 * sewing functions inside. BoysFamily runs those functions and packs the meshes; BoysLists turns
 * the same arrays into outfit lists and roles. A friend wears one suit that covers coat, trousers
 * and shoes together, while guests' tops, trousers and shoes are separate items. Ids tie the two
 * users together, and several of them are built from positions in the arrays, so the order here is
 * part of the data.
 */
using SnowTown.Art.Figures.Tailoring;
using static SnowTown.Art.Figures.Tailoring.Fabrics;
using static SnowTown.Art.Wardrobe.Boys.BoysCuts;

namespace SnowTown.Art.Wardrobe.Boys;

/// <summary>
/// One of the ten friends: a colour that no other has, hair that tells him in the dark, and clothes of his own.
/// </summary>
/// <param name="Name">His role in the game.</param>
/// <param name="Face">Shapes of face, eyes, nose and mouth.</param>
/// <param name="Skin">Among the game's skin colours, as <paramref name="Eyes"/> among those of eyes.</param>
/// <param name="Size">Of the whole figure.</param>
sealed record Boy(
    string Name, (int Face, int Eyes, int Nose, int Mouth) Face, int Skin, int Eyes, BoysHair Hair, BoysClothes Clothes,
    float Size = 1, bool HasFreckles = false)
{
    /// <summary>
    /// The kind under which the friends' suits are packed and listed. GuidesOwn uses it too, which
    /// settles where those meshes are stored, but BoysLists takes only the clothes of All into the
    /// suit category, so the teacher's things are packed without being listed there.
    /// </summary>
    public const string Suit = "boy_suit";

    /// <summary>
    /// A suit is one mesh from neck to shoes, so it claims all three slots and no separate top,
    /// trousers or shoes go with it.
    /// </summary>
    const string AllOver = "Top_Coat, Bottom_Pants, Bottom_Shoes";

    /// <summary>
    /// The name becomes the id of the suit, and with it the path of its mesh and the item that the
    /// role wears, so it must differ from boy to boy. The width goes on to BoysWorkshop.TailorFor,
    /// which applies it in full to the waist, by 0.6 to the chest and by half to the limbs: Paul's
    /// 1.55 gives a waist of 1.55, a chest of 1.33 and limbs of 1.275 times the slim measure.
    /// </summary>
    static BoysClothes Worn(string name, Func<Tailor, IEnumerable<Figures.Part>> sew, float wide = 1) =>
        new(Suit, name, AllOver, sew, wide);

    /// <summary>
    /// A boy's position is his number. BoysLists asks for body and hair items by position + 1 and
    /// for the eyebrow by position, so the third boy, Charlie, gets boy_head_003, boy_hair_003 and
    /// eyebrow 2. The hair id written here must therefore carry the same number, and
    /// BoysNature.Brows must keep the same order. The first boy also lends body and features to the
    /// NPC role. An emblem takes the cut of the top it sits on, Hooded for Evan and College for
    /// Brian; change both together.
    /// </summary>
    public static readonly Boy[] All =
    [
        new("Boy", (1, 5, 4, 2), 1, 6, new("boy_hair_001", h => h.Mop(), "#8A5A34", "#C08A54"), Worn("Boy", t =>
            [.. t.Top(Knit("#F4E6CC", "#D8434E", Pattern.Stripes, 0.045f, 0.010f), Rib("#D8434E"), Jumper), .. t.Jeans("#4A6796"),
                .. t.Trainers("#FFFFFF", "#7FB8E8")])),
        new("Evan", (0, 3, 2, 3), 1, 4, new("boy_hair_002", h => h.Pixie(), "#7E4C2C", "#B47C4C"), Worn("Evan", t =>
            [.. t.Hoodie("#FFB22E"), t.Emblem(p => Tailor.Star(p, 0.036f), t.Chest - 0.05f, Wool("#FFFFFF"), Hooded),
                .. t.Jeans("#3E5F95"), .. t.Trainers("#FFFFFF", "#7FB8E8")]),
            0.98f, HasFreckles: true),
        new("Charlie", (2, 4, 0, 3), 4, 10, new("boy_hair_003", h => h.SweptRight(), "#2C2226", "#54403E"), Worn("Charlie", t =>
            [.. t.ShirtAndVest("#33508C", "#C8404E"), .. t.Chinos("#33456E"), .. t.Trainers("#FFFFFF", "#7FB8E8"),
                t.Glasses(Patent("#D8434E"))], 0.92f),
            0.97f),
        new("Guide", (4, 1, 3, 2), 3, 1, new("boy_hair_004", h => h.Pixie(), "#6A3A22", "#A8643C", UnderHat: true),
            Worn("Guide", t =>
            [.. t.Jacket("#F0603E", "#FFFFFF"), t.Snood(Knit("#FFC94D", stitch: 0.013f)), .. t.Chinos("#474B66"),
                .. t.Trainers("#A9714B", "#6B4632")], 1.06f),
            1.03f),
        new("Paul", (1, 5, 4, 2), 0, 7, new("boy_hair_005", h => h.Curls(), "#B9502C", "#F0924A"), Worn("Paul", t =>
            [
                .. t.Top(Cotton("#FFFDF8", "#E0564A", Pattern.Stripes, 0.026f), Rib("#E0564A"),
                    new() { Sleeve = 0.9f, Hem = 0.05f, Loose = 0.0095f, Straight = 0, Joined = true }),
                .. t.Dungarees(Denim("#4F9A6A"), Denim("#9AD0A8"), Metal("#F4C76A")),
                .. t.Trainers("#F0603E", "#FFFFFF", high: true),
            ], 1.55f),
            0.96f, HasFreckles: true),
        new("Kurt", (3, 3, 3, 4), 1, 1, new("boy_hair_006", h => h.SweptLeft(), "#D8A24A", "#F8DC94"), Worn("Kurt", t =>
            [.. t.Jacket("#4A86E0", "#4A86E0", "#FFFFFF"), .. t.Jeans("#6F7BA3"), .. t.Trainers("#FFFFFF", "#7FB8E8")]),
            1.02f),
        new("Brian", (4, 1, 5, 5), 7, 10, new("boy_hair_007", h => h.RoundCurls(), "#2A1E1C", "#4A3430"), Worn("Brian", t =>
            [
                .. t.Top(Wool("#D23F4C"), Rib("#FFFFFF"), College, sleeves: Leather("#FFF8EC")),
                t.Emblem(p => Tailor.Star(p, 0.026f), t.Chest - 0.012f, Wool("#FFFFFF"), College, 0.046f),
                .. t.Chinos("#3A3F58"), .. t.Trainers("#F0603E", "#FFFFFF", high: true),
            ], 1.12f),
            1.02f),
        new("Scott", (5, 2, 1, 1), 3, 10, new("boy_hair_008", h => h.FringeAside(), "#241E2A", "#4A4458"), Worn("Scott", t =>
            [.. t.CheckedShirt("#3F8A86", "#F2D48E"), .. t.Chinos("#B8925A"), .. t.Trainers("#FFFFFF", "#7FB8E8")], 0.94f),
            0.98f),
        new("Yuri", (5, 0, 0, 4), 0, 8, new("boy_hair_009", h => h.Crop(), "#D8C49A", "#F6EAC8"), Worn("Yuri", t =>
            [.. t.Top(Knit("#A8D08A", stitch: 0.011f), Rib("#FFFFFF"), Jumper), t.Scarf(Knit("#FFC94D", stitch: 0.010f)),
                .. t.Chinos("#7A6A58"), .. t.Trainers("#FFFFFF", "#7FB8E8")], 0.88f),
            1.05f),
        new("Victor", (3, 2, 3, 0), 1, 5, new("boy_hair_010", h => h.SweptBack(), "#2E2740", "#5E4E84"), Worn("Victor", t =>
            [.. t.Top(Satin("#6A4FB0"), Satin("#C9B2F5"), Jumper), t.Turtleneck(Rib("#2E2740")), .. t.Chinos("#2E2A44"),
                .. t.Trainers("#FFFFFF", "#7FB8E8")], 0.96f),
            1.06f),
    ];

    /// <summary>The ski teacher puts these on whatever he wears.</summary>
    public static readonly BoysClothes[] GuidesOwn =
    [
        new(Suit, "guide_hat", "Head_Hat", t => t.FlapHat(Wool("#2E9079", "#FFCF45", Pattern.Tartan, 0.070f), Fur("#FFF0DA", 0.016f))),
        new(Suit, "guide_moustache", "None", t => [t.Moustache(Fur("#B8602E", 0.010f))]),
        new(Suit, "guide_shoes", "Bottom_Shoes", t => [.. t.Boots(Leather("#A9714B"), Leather("#6B4632"), Fur("#FFF6EA", 0.009f))], 1.06f),
    ];

    /// <summary>What guests wear, in any mixture; quieter colours than those of the friends.</summary>
    public static readonly BoysClothes[] Guests =
    [
        .. Numbered("boy_top", "Top_Coat",
            t => t.Top(Knit("#8FB4E0", "#FFFFFF", Pattern.Stripes, 0.045f, 0.010f), Rib("#FFFFFF"), Jumper),
            t => t.Hoodie("#9A8AC8"),
            t => t.CheckedShirt("#6C7FB8", "#F7F2F4"),
            t => t.Top(Wool("#5FA8A0"), Rib("#FFFFFF"), College, sleeves: Wool("#F4EFE6")),
            t => t.ShirtAndVest("#8A5A78", "#F2D48E")),
        .. Numbered("boy_bottom", "Bottom_Pants", t =>
            t.Jeans("#4A6796"), t => t.Chinos("#5A5470"), t =>
            t.Chinos("#A08C70"), t => t.Jeans("#6F7BA3"), t => t.Chinos("#3A3F58")),
        .. Numbered("boy_shoes", "Bottom_Shoes",
            t => t.Trainers("#FFFFFF", "#7FB8E8"), t => t.Trainers("#6C7FB8", "#FFFFFF"), t => t.Trainers("#F4C76A", "#FFFFFF"),
            t => t.Trainers("#5FA8A0", "#FFFFFF", high: true), t => t.Trainers("#D8606A", "#FFFFFF", high: true)),
    ];

    /// <summary>
    /// Ids count from one with three digits, so the second top is boy_top_002. New entries belong
    /// at the end: one put in between would shift the ids after it, and BoysLists names the first
    /// of each kind for the NPC role. Width is left at 1 for all of them, which lets any top,
    /// trousers and shoes be mixed.
    /// </summary>
    static IEnumerable<BoysClothes> Numbered(string kind, string covers, params Func<Tailor, IEnumerable<Figures.Part>>[] all) =>
        all.Select((sew, i) => new BoysClothes(kind, $"{kind}_{i + 1:D3}", covers, sew));
}
