namespace SnowTown.Kit.Holders;

/// <summary>The parts of the body that a piece of clothing covers. Two pieces that share one can't be worn together.</summary>
[Flags]
public enum LumoDressCoverLayer
{
    None = 0,
    Head_Skin = 1 << 0,
    Head_Eyeball = 1 << 1,
    Head_Eyebrow = 1 << 2,
    Head_Eyelash = 1 << 3,
    Head_Hair = 1 << 4,
    Head_Hat = 1 << 5,
    Head_Glasses = 1 << 6,
    Head_Earring = 1 << 7,
    Top_Skin = 1 << 8,
    Top_Underwear = 1 << 9,
    Top_Coat = 1 << 10,
    Top_Necklace = 1 << 11,
    Top_Bracelet = 1 << 12,
    Top_Gloves = 1 << 13,
    Bottom_Skin = 1 << 14,
    Bottom_Underwear = 1 << 15,
    Bottom_Stocking = 1 << 16,
    Bottom_Pants = 1 << 17,
    Bottom_Shoes = 1 << 18,
    Ski_Board = 1 << 19,
    Ski_Poles = 1 << 20,
    Head_Hair_Hat = 1 << 21,
    Top_Neck = 1 << 22,
    Top_Arm = 1 << 23,
    Body = Top_Skin | Top_Neck,
    Dress = Top_Coat | Bottom_Pants,
    Spa_Hat = Head_Hair | Head_Hat,
    Top_Tights = Top_Skin | Top_Coat | Top_Arm,
    Bottom_Tights = Bottom_Skin | Bottom_Pants,
}
