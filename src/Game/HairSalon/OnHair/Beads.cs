namespace SnowTown.HairSalon.OnHair;

/// <summary>Many small balls, drawn at once: foam, drops.</summary>
public sealed class Beads : SceneComponent
{
    readonly List<Copy> _shown = [];

    public static Beads Add(string name)
    {
        var beads = Resources.Get<ObjectTemplate>("Places/SalonBead")!.Create();
        beads.Name = name;
        return beads.Add<Beads>();
    }

    protected override void OnWake() => Object.Get<MeshRenderer>(Search.Below)!.Copies = _shown;

    /// <param name="middle">Moves with them, so that their shadows do too.</param>
    public void Begin(Vector3 middle)
    {
        Transform.Position = middle;
        _shown.Clear();
    }

    /// <param name="stretch">How much longer than wide it is.</param>
    public void Show(Vector3 place, float radius, Color tint, float stretch = 1) => _shown.Add(new(
        Matrix4x4.CreateScale(radius, radius * stretch, radius) * Matrix4x4.CreateTranslation(place - Transform.Position), tint));
}
