/*
 * Checks which queue, transparency and keywords a material has after KQShaderUtil worked on it,
 * and which property names a group reports for the keywords switched on. xUnit builds the class
 * anew for each case, so each one starts its own game and material, and Dispose ends the game.
 * Within a case the material is carried along, so the order of the switches matters.
 */
using SnowTown.Kit.Shading;
using SnowTown.Playing;

namespace GameTests.Kit;

public sealed class ShadingTests : IDisposable
{
    readonly Player _game = Player.Start(new() { Scene = "Workbench" });
    readonly Material _material = new(Shader.Find("Kit")!);

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(KQShaderRenderingMode.Transparent, -1, 3000, true, false)]
    [InlineData(KQShaderRenderingMode.Cutout, 2460, 2460, false, true)]
    [InlineData(KQShaderRenderingMode.Cutout, -1, 2450, false, true)]
    [InlineData(KQShaderRenderingMode.Opaque, -1, -1, false, false)]
    public void AModeReplacesTheOneBefore(KQShaderRenderingMode mode, int wanted, int queue, bool isSeeThrough, bool isCut)
    {
        // Each mode takes a turn as the earlier one, so a queue or keyword that the first call
        // leaves behind would spoil the second result.
        foreach (var before in Enum.GetValues<KQShaderRenderingMode>())
        {
            KQShaderUtil.SetupMaterialWithRenderingMode(_material, before);
            // With -1 the mode picks the queue, such as 2450 for Cutout; a wanted 2460 is kept.
            KQShaderUtil.SetupMaterialWithRenderingMode(_material, mode, wanted);
            Assert.Equal(
                (queue, isSeeThrough, isCut),
                (_material.Queue, _material.IsSeeThrough, _material.IsOn(KQShaderUtil.KEYWORD_ALPHA_TEST_ON)));
        }
    }

    [Fact]
    public void AGroupNamesWhatItsKeywordBrings()
    {
        Assert.Null(KQShaderUtil.DecalLayerPropertyGroup.GetEnabledSubNames(_material));
        _material.Switch("_DECAL_LAYER_3", true);
        Assert.Equal(6, KQShaderUtil.DecalLayerPropertyGroup.GetEnabledSubNames(_material)!.Length);
        _material.Switch("_DECAL_LAYER_1", true);   // of two the first one counts
        Assert.Equal(["_DecalTex1", "_DecalTex1UV2"], KQShaderUtil.DecalLayerPropertyGroup.GetEnabledSubNames(_material)!);
        _material.Switch("_FOG_ON", true);
        Assert.Null(KQShaderUtil.FogPropertyGroup.GetEnabledSubNames(_material));   // it has none
    }
}
