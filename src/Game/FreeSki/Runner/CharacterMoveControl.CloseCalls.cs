namespace SnowTown.FreeSki;

// What she only just gets past takes everybody's breath.
public sealed partial class CharacterMoveControl
{
    // Seconds before the hit that make it close.
    const float CloseTurn = 0.4f, CloseJump = 0.24f, CloseDuck = 0.24f;
    const float AtKnees = 0.35f, AtHead = 1.3f;   // metres above the ground

    readonly List<RayHit> _ahead = [];

    public Action? OnCloseCall { get; set; }

    /// <summary>As she begins to get out of the way.</summary>
    void LookAhead(float height, float seconds)
    {
        Physics.RayAll(new(Transform.Position + new Vector3(0, height, 0), Vector3.UnitZ), _ahead, moveSpeed * seconds);
        foreach (var hit in _ahead)
            if (hit.Collider.Object.Tag.Contains("obstruct"))
            {
                Run(Pass(hit.Distance / moveSpeed));
                return;
            }
    }

    /// <summary>A fall ends all routines, this one too.</summary>
    IEnumerator Pass(float after)
    {
        yield return Wait.Seconds(after);
        Again(_sparkle);
        PlayInLane("sound_effect/whoosh");
        OnCloseCall?.Invoke();
    }
}
