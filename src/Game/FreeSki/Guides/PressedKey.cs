using SnowTown.Look;
using SnowTown.Look.Parts;

namespace SnowTown.FreeSki.Guides;

/// <summary>A key with its arrow, always to be read. It goes down with the hand that shows the same stroke, and up again.</summary>
public sealed class PressedKey : SceneComponent
{
    const float Size = 92, Travel = 11;   // units

    Transform _cap = null!;

    public Hand Hand { get; set; } = null!;

    public static PressedKey Build(SceneObject parent, string icon)
    {
        var key = Ui.Picture(parent, "Key", Sprites.KeyBed, Size, Size).Object;
        var cap = Ui.Picture(key, "Cap", Sprites.KeyCap, Size, Size).Object;
        Ui.Icon(cap, "Way", icon, 62).At(0, 5);
        return key.Add<PressedKey>(pressed => pressed._cap = cap.Transform);
    }

    protected override void OnLateFrame() => _cap.LocalPosition = new(0, -Travel * Hand.Down, 0);
}
