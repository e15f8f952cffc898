/*
 * Draws a blinking ring at each open place of the list last given to Show. Places are read again
 * every late frame, so a ring goes as soon as its place is reached. Rings are kept in m_Icons and
 * reused; surplus ones are disabled, not destroyed.
 */
using SnowTown.Look;

namespace SnowTown.Spa;

/// <summary>Rings on her face where a tool still has to go.</summary>
public sealed class SpaGuide : SceneComponent
{
    const float RingSize = 44, Blinks = 1.6f;   // a second

    readonly List<Picture> m_Icons = [];
    SpaItemData? _places;

    public SpaPlateControl Plate { get; set; } = null!;

    /// <summary>Null: none.</summary>
    public void Show(SpaItemData? places) => _places = places;

    protected override void OnLateFrame()
    {
        var used = 0;
        // Swings between 0.10 and 1.00, once in 0.625 seconds.
        var light = 0.55f + 0.45f * MathF.Sin(Clock.Now * Blinks * MathF.Tau);
        foreach (var uv in _places?.Open ?? [])
        {
            if (used == m_Icons.Count)
                m_Icons.Add(Ui.Picture(Object, "Ring", Sprites.Ring, RingSize, RingSize));
            m_Icons[used].Color = Color.White.WithAlpha(light);
            m_Icons[used].Transform.Position = Plate.SeenOn(Transform, uv);
            m_Icons[used++].Enabled = true;
        }
        for (; used < m_Icons.Count; used++)
            m_Icons[used].Enabled = false;
    }
}
