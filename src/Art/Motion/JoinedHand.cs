namespace SnowTown.Art.Motion;

/// <summary>A hand on its way between keys. Also knows how fast it moves, so that a loose wrist can trail behind.</summary>
sealed record JoinedHand(Track Track, float Time) : HandGoal
{
    public override float[] Row(Body body, float side)
    {
        var now = Track.At(Time, body, side).ToArray();
        var before = Track.At(Time - 0.05f, body, side);
        var moved =
            ArmChart.ToDirection(new(now[Chart], now[Chart + 1])) * now[Distance]
            - ArmChart.ToDirection(new(before[Chart], before[Chart + 1])) * before[Distance];
        (now[DragAt], now[DragAt + 1], now[DragAt + 2]) = (moved.X, moved.Y, moved.Z);
        return now;
    }
}
