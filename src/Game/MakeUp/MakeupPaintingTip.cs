using SnowTown.Kit.Tools;
using SnowTown.Look;

namespace SnowTown.MakeUp;

/// <summary>
/// White dots round a place on her face. As long as their object is active they are seen, and stay there while she moves.
/// </summary>
public sealed class MakeupPaintingTip : SceneComponent
{
    const float Dot = 13;

    readonly List<Picture> _dots = [];

    public FaceArea? Area { get; set; }

    protected override void OnEnabled() => Draw();
    protected override void OnLateFrame() => Draw();

    void Draw()
    {
        var used = 0;
        foreach (var outline in Area?.Outlines ?? [])
            foreach (var point in outline)
            {
                if (used == _dots.Count)
                    _dots.Add(Ui.Picture(Object, "Dot", Sprites.Disc, Dot, Dot));
                _dots[used].Transform.Position = QWTool.GetSceneToUIWorldPos(point);
                _dots[used++].Enabled = true;
            }
        for (; used < _dots.Count; used++)
            _dots[used].Enabled = false;
    }
}
