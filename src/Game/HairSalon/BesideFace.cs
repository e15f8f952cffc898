using SnowTown.Look;

namespace SnowTown.HairSalon;

/// <summary>Lies at the left of her face; where a narrow window leaves no room there, below it.</summary>
public sealed class BesideFace : SceneComponent
{
    const float Room = 900;   // screen units across that it takes to lie beside her

    /// <summary>From the upper left corner.</summary>
    public Vector2 Place { get; set; }
    public Vector2 BelowFace { get; set; }

    protected override void OnStart()
    {
        Screen.Resized += Lie;
        Lie();
    }

    protected override void OnDestroyed() => Screen.Resized -= Lie;

    void Lie()
    {
        var place = Screen.Width < Room ? BelowFace : Place;
        Object.At(Corner.TopLeft, place.X, place.Y);
    }
}
