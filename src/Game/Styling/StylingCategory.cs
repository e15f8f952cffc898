using SnowTown.Characters.Motion;

namespace SnowTown.Styling;

/// <summary>A kind of things to wear, and how she shows it off.</summary>
public abstract record StylingCategory(string CategoryID, string Icon, QWAnimationData m_Animation)
{
    public string m_IconNormalPath => $"Sprite/Category/{Icon}";
    public string m_IconSelectedPath => $"Sprite/Category/{Icon}_xz";
}
