using SnowTown.Art.Figures.Tailoring;

namespace SnowTown.Art.Wardrobe;

/// <summary>One of the girls to choose from. Her face and colours are the game's; here they serve to look at our work.</summary>
/// <param name="Role">Her name in the outfit lists.</param>
/// <param name="Face">Shapes of face, eyes, nose and mouth.</param>
sealed record Girl(string Role, int Skin, string Eyes, int Brows, string BrowColor,
    (int Face, int Eyes, int Nose, int Mouth) Face, string[] Outfit)
{
    static readonly Girl
        Maddie = new("lumo", 1, "#3F8AD8", 0, "#B98A4C", (1, 0, 2, 4), ["top_002", "hair_002", "bottom_004", "shoes_003"]),
        Mia = new("Ava", 5, "#8A5428", 0, "#33201A", (4, 0, 2, 4), ["top_003", "hair_003", "bottom_003", "shoes_008"]),
        Emma = new("Bella", 0, "#4FA06A", 9, "#A5532F", (2, 5, 0, 2), ["top_005", "hair_005", "bottom_002", "shoes_002"]),
        Isabel = new("Rose", 3, "#8C4F2A", 7, "#2B2230", (0, 2, 5, 5), ["top_013", "hair_010", "bottom_009", "shoes_005"]);

    public static readonly Girl[] All = [Maddie, Mia, Emma, Isabel];

    static readonly uint[] SkinColors = [0xFFF0E8, 0xFFE5D5, 0xFACACD, 0xECB697, 0xE5A788, 0xCE7F58, 0x925435, 0x6F3D24];

    public Color SkinColor => Color.Hex(SkinColors[Skin]);
    public Color EyeColor => Fabrics.Hex(Eyes);

    /// <summary>The blend shapes that make her face.</summary>
    public IEnumerable<string> Shapes =>
        [$"face {Face.Face}", $"eyes {Face.Eyes}", $"nose {Face.Nose}", $"mouth {Face.Mouth}", $"brow {Brows}"];
}
