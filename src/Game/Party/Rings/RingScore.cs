namespace SnowTown.Party.Rings;

public enum RingGrade
{
    Miss,
    Good,
    Cool,
    Perfect,
}

/// <summary>What a tap is worth: the nearer the golden ring lies to the rim, the more.</summary>
public static class RingScore
{
    /// <param name="scale">Of the golden ring: it shrinks from 1.5 to 0, and lies on the rim at 0.5.</param>
    /// <param name="isDouble">One of two linked rings: there 0.3 is still perfect.</param>
    public static RingGrade GradeOf(float scale, bool isDouble) => scale switch
    {
        < 0 => RingGrade.Miss,
        < 0.2f => RingGrade.Good,
        < 0.3f => RingGrade.Cool,
        0.3f when !isDouble => RingGrade.Cool,
        < 0.7f => RingGrade.Perfect,
        < 1 => RingGrade.Cool,
        _ => RingGrade.Good,
    };

    public static int Points(RingGrade grade, bool isDouble) => grade switch
    {
        RingGrade.Perfect => isDouble ? 50 : 80,
        RingGrade.Cool => isDouble ? 45 : 70,
        RingGrade.Good => isDouble ? 40 : 60,
        _ => 0,
    };

    /// <summary>Only single rings bring gold; one that should have been left alone costs some.</summary>
    public static int Gold(int points) => points switch
    {
        80 => 4,
        70 => 3,
        60 => 2,
        < 0 => -1,
        _ => 0,
    };
}
