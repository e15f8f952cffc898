/*
 * Checks data of the salon rather than a visit: that dyes stay bright on the hair styles, and
 * which tuft lies below a point of the scissors. The first needs a running game for its meshes,
 * the second only calls Contains on the fields.
 */
using SnowTown.Characters.Looks;
using SnowTown.HairSalon.Tools;
using SnowTown.Playing;

namespace GameTests.HairSalon;

public sealed class HairDyeTests
{
    const string BelowTowel = "towel/common/models/towel_001";

    static readonly int[] Quiet = [4, 19, 20, 21];   // ash blonde, silver, dark brown, black

    [Fact]
    public void NoStyleIsSoDarkThatItSwallowsADye()
    {
        using var game = Player.Start(new() { Scene = "CoverPage" });
        // A dye is muddy if its strongest channel is below 0.6, or less than 0.35 above its
        // weakest: 0.7, 0.5, 0.4 fails by its spread of 0.3. The message lists style, dye and
        // colour.
        var muddy =
            from style in Enumerable.Range(1, 10).Select(style => $"hair/common/models/hair_{style:D3}").Append(BelowTowel)
            from look in Resources.Get<Mesh>($"role/{style}")!.Looks
            where look.Surface == Surface.Hair
            from dye in HairColorData.Instance.paintingDatas
            where dye.replaceHue && !Quiet.Contains(dye.index)
            let color = dye.Dye(look.Color)
            let light = MathF.Max(color.R, MathF.Max(color.G, color.B))
            where light < 0.6f || light - MathF.Min(color.R, MathF.Min(color.G, color.B)) < 0.35f
            select $"{style}, dye {dye.index}: {color}";
        Assert.Empty(muddy);
    }

    /// <summary>
    /// Tufts count from 1. FindIndex gives -1 where there is none, which becomes 0.
    /// </summary>
    [Theory]
    [InlineData(0, 1.40f, 1)]
    [InlineData(0, 1.42f, 0)]   // its edge doesn't belong to it
    [InlineData(-0.02f, 1.32f, 2)]
    [InlineData(0.1f, 1.36f, 3)]
    [InlineData(0.05f, 1.27f, 4)]
    [InlineData(0.15f, 1.32f, 0)]
    public void ScissorsFindTheTuftBelowThem(float x, float y, int tuft) =>
        Assert.Equal(tuft, Array.FindIndex(HairSalonScissorsView.Locks, field => field.Contains(new(x, y))) + 1);
}
