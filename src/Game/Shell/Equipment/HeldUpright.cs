namespace SnowTown.Shell.Equipment;

/// <summary>Stands upright beside the hand that holds it, whatever the arm does.</summary>
public sealed class HeldUpright : SceneComponent
{
    public Transform Holder { get; set; } = null!;

    /// <summary>Seen from the holder: metres away from the hand, and degrees.</summary>
    public Vector3 Beside { get; set; }
    public Vector3 Turn { get; set; }

    /// <summary>Degrees to the side.</summary>
    public float Lean { get; set; }

    /// <summary>What stands on the ground keeps its middle so high; null: it hangs in the hand.</summary>
    public float? Height { get; set; }

    protected override void OnLateFrame()
    {
        var place = Holder.ToLocal(Transform.Parent!.Position) + Beside;
        Transform.Position = Holder.ToWorld(place with { Y = Height ?? place.Y });
        Transform.Rotation = Holder.Rotation * Turns.FromAngles(new(0, 0, Lean)) * Turns.FromAngles(Turn);
    }
}
