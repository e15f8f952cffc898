using SnowTown.SkiJump.Hills;

namespace SnowTown.SkiJump.Popups;

/// <summary>What the card says that announces a hill.</summary>
public sealed record HillTitleInfo(HillType HillType, string IconAssetPath, string Text);
