/*
 * Compares the surface found below a screen point with the place where a known point of her face
 * is drawn. Vertices of one cheek are picked by their texture coordinates, then followed through
 * animation and turning: the head is baked in its present pose, a vertex is projected to the
 * screen, and the surface looked up there must give nearly the same coordinates.
 */
using SnowTown.Characters.Painting;
using SnowTown.Characters.Roles;
using SnowTown.Kernel.Contexts;
using SnowTown.Playing;

namespace GameTests.Characters;

public sealed class PaintSurfaceTests : IDisposable
{
    readonly Player _game = Player.Start(new() { Scene = "DressUp" });

    public void Dispose() => _game.Dispose();

    /// <summary>She breathes, turns and smiles meanwhile.</summary>
    [Fact]
    public void TheFingerFindsTheSkinThatIsSeenBelowIt()
    {
        _game.Wait(1.5f);
        var girl = LumoRoot.GetInstance<LumoRoleControl>()!.CurRole!;
        var head = girl.Body.GetRenderer(LumoRoleRendererID.Head)!;
        var surface = PaintSurface.Of(head);
        // Asking again for the same renderer must return the same surface, not build another.
        Assert.Same(surface, PaintSurface.Of(head));
        int[] cheeks = [.. Enumerable.Range(0, head.Mesh!.Figure.Length).Where(i => IsOnCheek(head.Mesh.Figure[i].Uv))];
        Assert.NotEmpty(cheeks);
        girl.Animation.Play("du_hair");
        var now = new Mesh();
        for (var second = 0; second < 5; second++)
        {
            _game.Wait(0.7f);
            girl.Transform.Angles = new(0, 15 * second, 0);
            // Baking writes the posed places into a separate mesh; the texture coordinates are
            // still read from the head's own mesh.
            head.Bake(now);
            foreach (var vertex in cheeks)
            {
                var screen = Camera.Main!.ToScreen(head.Transform.ToWorld(now.Figure[vertex].Place));
                var off = (surface.Below(new(screen.X, screen.Y))!.Value.Uv - head.Mesh.Figure[vertex].Uv).Length();
                Assert.True(off < 0.012f, $"{off} beside it after {second} seconds");
            }
        }
    }

    static bool IsOnCheek(Vector2 uv) => Vector2.Distance(uv, new(0.72f, 0.27f)) < 0.06f;
}
