/*
 * Checks skinned meshes on a tiny figure: a girl with two bones and a cape of one triangle.
 * Vertices are compared with places worked out by hand, for bones that moved, for a shape and for
 * a missing bone. The other tests draw several such pieces and look at the counters and at whether
 * the painter has finished.
 */
using System.IO;

public class FigureTests : EngineTest
{
    /// <summary>One triangle: two corners on the first bone, the third shared by both.</summary>
    static Mesh Cape() => new()
    {
        Figure =
        [
            new() { Place = new(0, 0, 0), Weight0 = 255 },
            new() { Place = new(0, 1, 0), Weight0 = 255 },
            new() { Place = new(1, 0, 0), Bone1 = 1, Weight0 = 127, Weight1 = 127 },
        ],
        Indices = [0, 1, 2],
        Skin = [new("hip", Matrix4x4.Identity), new("hand", Matrix4x4.CreateTranslation(-1, 0, 0))],
        Shapes = [new("wide", [2], [new(2, 0, 0)], [default])],
        Looks = [new(Surface.Cloth, Color.White)],
    };

    /// <summary>
    /// Bones are found by name below the transform given to Bind. The hand stands at (1, 0, 0),
    /// which its skin matrix of -1 undoes, so the mesh is unchanged at rest.
    /// </summary>
    static (SceneObject Girl, SkinnedRenderer Cape) Girl()
    {
        var girl = new SceneObject("girl");
        girl.Child("hip");
        girl.Child("hand").Transform.LocalPosition = new(1, 0, 0);
        var cape = girl.Child("cape").Add<SkinnedRenderer>(r => r.Mesh = Cape());
        cape.Bind(girl.Transform);
        return (girl, cape);
    }

    [Fact]
    public void ClothFollowsItsBones()
    {
        var (girl, cape) = Girl();
        girl.Transform.Position = new(0, 5, 0);
        // The third corner has equal weights, which count as half each: the hip leaves it at (1,
        // 0, 0), the hand takes it to (1, 2, 0), so it ends at (1, 1, 0), plus the girl's 5.
        girl.Transform.Find("hand")!.LocalPosition = new(1, 2, 0);
        Assert.Equal(new(0, 6, 0), cape.VertexAt(1));
        Assert.Equal(new(1, 6, 0), cape.VertexAt(2));   // half of the hand's way

        // Shape weights are in percent: 50 adds half of the shape's 2 to X.
        cape.SetShape(0, 50);
        var baked = new Mesh();
        cape.Bake(baked);
        Assert.Equal(new(2, 1, 0), baked.Figure[2].Place);   // in the girl's own space, with the shape
    }

    [Fact]
    public void BonesThatAreMissingKeepTheirRestPose()
    {
        var (girl, cape) = Girl();
        // Must be gone at once, because Bind looks for it on the next line.
        girl.Transform.Find("hand")!.Object.DestroyNow();
        cape.Bind(girl.Transform);
        girl.Transform.Position = new(0, 5, 0);
        Assert.Equal(new(1, 5, 0), cape.VertexAt(2));
    }

    [Fact]
    public void AnOutfitIsOneCallWhateverIsPutOn()
    {
        var (girl, _) = Girl();
        var camera = new SceneObject("Camera").Add<Camera>();
        camera.Transform.Position = new(0, 0, -5);
        Engine.Step(draw: true);
        // The baseline is one cape. Five more with the same look may add triangles, 1 + 5 = 6, but
        // no call.
        var calls = Graphics.Calls;
        for (var i = 0; i < 5; i++)
            girl.Child("more").Add<SkinnedRenderer>(r => r.Mesh = Cape()).Bind(girl.Transform);
        Engine.Step(draw: true);
        Assert.Equal(calls, Graphics.Calls);
        Assert.Equal(6, Graphics.Triangles);
        Assert.Empty(Errors);
    }

    /// <summary>Only players' games prepare outfits on other threads; scripted ones wait anyway.</summary>
    [Fact]
    public void APhotographShowsWhatWasJustPutOn()
    {
        var folder = Directory.CreateTempSubdirectory();
        // Starts anew without IsScripted, so that outfits are prepared on other threads. No step
        // comes before Render, which therefore has to wait for them itself.
        Engine.Start(new() { Data = folder.FullName });
        var (girl, _) = Girl();
        girl.Child("more").Add<SkinnedRenderer>(r => r.Mesh = Cape()).Bind(girl.Transform);
        new SceneObject("Camera").Add<Camera>(camera => camera.Target = new RenderTexture(32, 32)).Render();
        Assert.True(Graphics.Painter.IsComplete);
        folder.Delete(recursive: true);
    }
}
