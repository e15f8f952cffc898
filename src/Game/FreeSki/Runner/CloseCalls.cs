namespace SnowTown.FreeSki.Runner;

/// <summary>What she only just gets past takes everybody's breath.</summary>
sealed class CloseCalls(CharacterMoveControl runner)
{
    /// <param name="Height">Metres above the ground, where it would have hit her.</param>
    /// <param name="Seconds">So shortly before the hit it is close.</param>
    public readonly record struct Escape(float Height, float Seconds);

    const float AtKnees = 0.35f, AtHead = 1.3f;

    public static readonly Escape Turn = new(AtKnees, 0.4f), Jump = new(AtKnees, 0.24f), Duck = new(AtHead, 0.24f);

    readonly List<RayHit> _ahead = [];

    /// <summary>As she begins to get out of the way.</summary>
    public void LookAhead(Escape escape)
    {
        var from = runner.Transform.Position + new Vector3(0, escape.Height, 0);
        Physics.RayAll(new(from, Vector3.UnitZ), _ahead, runner.moveSpeed * escape.Seconds);
        foreach (var hit in _ahead)
            if (hit.Collider.Object.Tag.Contains("obstruct"))
            {
                runner.Run(Pass(hit.Distance / runner.moveSpeed));
                return;
            }
    }

    /// <summary>A fall ends all routines, this one too.</summary>
    IEnumerator Pass(float after)
    {
        yield return Wait.Seconds(after);
        runner.Effects.Sparkle();
        runner.PlayInLane("sound_effect/whoosh");
        runner.OnCloseCall?.Invoke();
    }
}
