/*
 * Setting Area projects the outline points of a FaceArea from the world to the screen and puts one
 * dot on each, repeated every frame while an area is set.
 */
using SnowTown.Look;

namespace SnowTown.MakeUp;

/// <summary>White dots round a place on her face; they stay there while she moves.</summary>
public sealed class FaceOutline : SceneComponent
{
    const float Dot = 13;

    readonly List<Picture> _dots = [];
    FaceArea? _area;

    /// <summary>Null: none.</summary>
    public FaceArea? Area
    {
        get => _area;
        set
        {
            _area = value;
            Draw();
        }
    }

    protected override void OnFrame()
    {
        if (_area != null)
            Draw();
    }

    void Draw()
    {
        var used = 0;
        foreach (var outline in _area?.Outlines ?? [])
            foreach (var point in outline)
            {
                // Dots are reused and added only when short: 12 points after 8 create four more.
                if (used == _dots.Count)
                    _dots.Add(Ui.Picture(Object, "Dot", Sprites.Disc, Dot, Dot));
                var seen = Camera.Main!.ToScreen(point);
                var place = Interface.PointOn(Transform, new(seen.X, seen.Y));
                _dots[used++].At(place.X, place.Y).Enabled = true;
            }
        // Surplus dots are hidden, not removed; a null area hides them all.
        for (; used < _dots.Count; used++)
            _dots[used].Enabled = false;
    }
}
