/*
 * Names the hills and their stretches; hills are numbered in playing order, because the next one
 * is found by adding 1.
 */
namespace SnowTown.SkiJump.Hills;

public enum HillType
{
    None = 0,
    Small = 1,
    Middle = 2,
    Large = 3,
}

public enum HillPartType
{
    None = 0,
    Slide = 1,
    Fly = 2,
    End = 3,
}
