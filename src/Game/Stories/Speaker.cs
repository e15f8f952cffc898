using SkiaSharp;
using SnowTown.Look;
using SnowTown.Records;

namespace SnowTown.Stories;

/// <summary>How somebody sounds, and in which colour.</summary>
/// <param name="Voice">Of the words without meaning.</param>
/// <param name="Pace">Seconds of a long syllable.</param>
/// <param name="Color">Of the paper's edge, the name and the word that is heard.</param>
sealed record Speaker(string Voice, float Pace, SKColor Color)
{
    static readonly Speaker Romy = new("romy", 0.235f, Palette.Violet), Dave = new("dave", 0.28f, Palette.Amber),
        Girl = new("girl", 0.27f, Palette.Rose);

    public static Speaker Of(GameRoleID role) => role switch
    {
        GameRoleID.Report => Romy,
        GameRoleID.Judge => Dave,
        _ => Girl,
    };
}
